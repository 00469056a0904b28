namespace Vornhale.Gui;

/// <summary>A button for one account elsewhere, with a panel of its own.</summary>
public sealed class GUIElement_TitleAccount : GUIElement_Base
{
    public enum State { None = 0, Disconnected = 1, Processing = 2, Linked = 3, Error = 4 }

    public void SetAccount(OnlineAccount account) { }
}
