/*
 * Applies one call to each GUITransition of an array, in array order. ShowAll, AutoShowAll and
 * HideAll start the whole group in one pass and return the largest value they got, not the sum, so
 * one wait covers the group.
 */
namespace Vornhale.Game;

/// <summary>Many transitions at once. Durations are those of the longest.</summary>
public static class GUITransitionUtils
{
    public static float ShowAll(GUITransition[] transitions)
    {
        var longest = 0f;
        // Show runs for each element, whatever the maximum is so far; results of 0.2, 0.5 and 0.3
        // give 0.5, and an empty array gives 0.
        foreach (var transition in transitions) longest = Math.Max(longest, transition.Show());
        return longest;
    }

    public static float AutoShowAll(GUITransition[] transitions)
    {
        var longest = 0f;
        // Transitions without autoShow stay as they are and add nothing to the result.
        foreach (var transition in transitions)
            if (transition.autoShow) longest = Math.Max(longest, transition.Show());
        return longest;
    }

    public static float HideAll(GUITransition[] transitions)
    {
        var longest = 0f;
        foreach (var transition in transitions) longest = Math.Max(longest, transition.Hide());
        return longest;
    }

    public static void SnapShowAll(GUITransition[] transitions)
    {
        foreach (var transition in transitions) transition.SnapShow();
    }

    public static void SnapHideAll(GUITransition[] transitions)
    {
        foreach (var transition in transitions) transition.SnapHide();
    }

    public static void SetVisibleAll(GUITransition[] transitions, bool visible)
    {
        // The duration is dropped here; a caller that must wait needs ShowAll or HideAll.
        if (visible) ShowAll(transitions);
        else HideAll(transitions);
    }

    public static void SetActiveAll(GUITransition[] transitions, bool active)
    {
        foreach (var transition in transitions) transition.Object.SetActive(active);
    }

    public static bool AreAnyShowing(GUITransition[] transitions)
    {
        foreach (var transition in transitions)
            if (transition.IsShowing) return true;
        return false;
    }

    /// <summary>
    /// True for an empty array, while AreAnyShowing is false for one.
    /// </summary>
    public static bool AreAllHidden(GUITransition[] transitions)
    {
        foreach (var transition in transitions)
            if (!transition.IsHidden) return false;
        return true;
    }
}
