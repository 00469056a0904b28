namespace Vornhale.Content;

/// <summary>On a scroll view: whatever keys or pad select in it comes into view.</summary>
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
