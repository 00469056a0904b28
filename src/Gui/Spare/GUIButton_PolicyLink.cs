namespace Vornhale.Gui;

/// <summary>Opens the privacy policy when clicked.</summary>
public sealed class GUIButton_PolicyLink : Component, IUiEvents
{
    public void OnClick() => OrvikSDKManager.GetPolicyLink();
}
