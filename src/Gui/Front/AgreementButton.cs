namespace Vornhale.Gui;

/// <summary>Depending on the name of its object, opens the terms, or a web page with a notice.</summary>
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
