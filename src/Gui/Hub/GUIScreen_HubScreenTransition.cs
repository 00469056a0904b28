namespace Vornhale.Gui;

/// <summary>The way between the hub's pages: it lies under each and changes the backdrop.</summary>
public sealed class GUIScreen_HubScreenTransition : GUIScreen
{
    /// <summary>Whether the request was taken.</summary>
    /// <param name="screen">The page to open.</param>
    /// <param name="backgroundName">Its backdrop.</param>
    /// <param name="snap">At once, without a transition.</param>
    /// <param name="preserveScreenStack">On top of the screens that are open now; otherwise it takes their place.</param>
    public static bool TransitionTo(GUIScreen? screen, string backgroundName, bool snap = false, bool preserveScreenStack = false) => false;
}
