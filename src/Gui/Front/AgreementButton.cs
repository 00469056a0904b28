namespace Vornhale.Gui;

/// <summary>Leads to what its object's name says: the terms on their sheet, or a notice that an authority wants to be read.</summary>
public sealed class AgreementButton : GUIButton
{
    const string NoticePath = "/auto255/201007/t20100730_20781.html";

    public SceneObject? _agreementPanel;

    protected override void DoClick() => OnClick();

    public void OnClick()
    {
        if (Object.Name == "b_openAgreement") _agreementPanel?.SetActive(true);
        else if (Object.Name == "b_url" && PublisherServices.GetLink("notice") is { Length: > 0 } host)
            OrvikSDKManager.OpenWebPage(host.TrimEnd('/') + NoticePath);
    }
}
