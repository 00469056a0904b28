namespace Vornhale.Gui;

/// <summary>An account elsewhere, with its switch and what can be done there.</summary>
public sealed class GUIElement_HubSettingsAccount : GUIElement_Base
{
    public enum State { None = 0, Disconnected = 1, Processing = 2, Linked = 3, Error = 4 }

    public Sprite? iconSprite;
    public GUIButton? toggleButton;

    public event Action<GUIElement_HubSettingsAccount>? ShowLinkErrorClicked;

    public OnlineAccount? Account
    {
        get;
        set
        {
            field = value;
            GUIUtils.SetSprite(iconSprite, value?.iconName);
        }
    }

    internal void AskForLinkError() => ShowLinkErrorClicked?.Invoke(this);
}
