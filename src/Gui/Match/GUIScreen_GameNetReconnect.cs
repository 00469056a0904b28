namespace Vornhale.Gui;

/// <summary>The connection is gone: try again, or go.</summary>
public sealed class GUIScreen_GameNetReconnect : GUIScreen
{
    public GUITransition[] buttonTransitions = [];
    public GUIButton? retryButton, cancelButton;
}
