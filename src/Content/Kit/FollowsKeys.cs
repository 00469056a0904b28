namespace Vornhale.Content;

/// <summary>Belongs on a scroll view. Scrolls to whatever players select in it with keys or game pad.</summary>
sealed class FollowsKeys : Component
{
    SceneObject? m_shown;

    protected override void OnFrame()
    {
        var selected = UiInput.Scheme == ControlScheme.Mouse ? null : UiInput.Selected;
        if (selected == m_shown) return;
        m_shown = selected;
        for (var o = selected; o is not null; o = o.Parent)
            if (o == Object) Object.Get<ScrollView>()!.Reveal(selected!);
    }
}
