namespace Vornhale.Game;

/// <summary>A link to a web page, which opens in the player's own browser.</summary>
public sealed class DeepLink_URL(string url) : DeepLink(url)
{
    // Seconds before the page can be opened again. A browser takes a moment to come up, and an impatient player would get the page twice.
    const float Pause = 1;

    float m_nextOpening;

    public override string Text => "SUPPORT_WEBSITE";

    public override bool IsValid => Url.Length > 0;

    public override bool CanOpen => Time.RealNow >= m_nextOpening;

    public override void Open()
    {
        if (!CanOpen) return;
        m_nextOpening = Time.RealNow + Pause;
        OrvikSDKManager.OpenWebPage(Url);
    }
}
