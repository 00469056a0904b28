namespace Vornhale.Gui;

/// <summary>One of the pages about a mission.</summary>
public abstract class MissionTab
{
    public GUIButton? button;
    public GUITransition? transition;
    public Action? Selected;

    /// <summary>Shows a page instead of the current one, or none if it is null.</summary>
    internal static void Select<T>(ref T? current, T? next, bool force) where T : MissionTab
    {
        if (next == current && !force) return;
        if (current is not null && current != next)
        {
            current.transition?.Hide();
            if (current.button is not null) current.button.IsSelected = false;
        }
        current = next;
        if (next is null) return;
        next.transition?.Show();
        if (next.button is not null) next.button.IsSelected = true;
        next.Selected?.Invoke();
    }
}
