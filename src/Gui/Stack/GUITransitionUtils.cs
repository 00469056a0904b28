namespace Vornhale.Gui;

/// <summary>Shows and hides groups of transitions. The seconds returned are those of the longest one.</summary>
public static class GUITransitionUtils
{
    /// <summary>
    /// Shows a screen's back button, unless the player is using keys or a pad. Call it again in each frame: then the button appears as soon as they use the
    /// mouse.
    /// </summary>
    public static void ShowUnlessByKeys(GUITransition? backButton)
    {
        if (UiInput.Scheme != ControlScheme.Controller) backButton?.Show();
    }

    public static float ShowAll(IReadOnlyList<GUITransition> transitions)
    {
        var longest = 0f;
        for (var i = 0; i < transitions.Count; i++) longest = Math.Max(longest, transitions[i].Show());
        return longest;
    }

    public static float AutoShowAll(IReadOnlyList<GUITransition> transitions)
    {
        var longest = 0f;
        for (var i = 0; i < transitions.Count; i++)
            if (transitions[i].autoShow) longest = Math.Max(longest, transitions[i].Show());
        return longest;
    }

    public static float HideAll(IReadOnlyList<GUITransition> transitions)
    {
        var longest = 0f;
        for (var i = 0; i < transitions.Count; i++) longest = Math.Max(longest, transitions[i].Hide());
        return longest;
    }

    public static void SnapShowAll(IReadOnlyList<GUITransition> transitions)
    {
        for (var i = 0; i < transitions.Count; i++) transitions[i].SnapShow();
    }

    public static void SnapHideAll(IReadOnlyList<GUITransition> transitions)
    {
        for (var i = 0; i < transitions.Count; i++) transitions[i].SnapHide();
    }

    public static void SetVisibleAll(IReadOnlyList<GUITransition> transitions, bool visible)
    {
        if (visible) ShowAll(transitions);
        else HideAll(transitions);
    }

    public static void SetActiveAll(IReadOnlyList<GUITransition> transitions, bool active)
    {
        for (var i = 0; i < transitions.Count; i++) transitions[i].Object.SetActive(active);
    }

    public static bool AreAnyShowing(IReadOnlyList<GUITransition> transitions)
    {
        for (var i = 0; i < transitions.Count; i++)
            if (transitions[i].IsShowing) return true;
        return false;
    }

    public static bool AreAllHidden(IReadOnlyList<GUITransition> transitions)
    {
        for (var i = 0; i < transitions.Count; i++)
            if (!transitions[i].IsHidden) return false;
        return true;
    }
}
