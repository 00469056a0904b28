namespace Vornhale.Gui;

/// <summary>Opens the terms of service when clicked.</summary>
public sealed class GUIButton_TermsLink : Component, IUiEvents
{
    public void OnClick() => OrvikSDKManager.GetTermsLink();
}
