namespace Vornhale.Gui;

/// <summary>Shows an advertiser's offer, and closes when it is over.</summary>
public sealed class GUIScreen_HubOffer : GUIScreen
{
    public float offerFinishedCloseDelay = 0.5f;

    string m_zoneId = "";
    float m_offerFinishedCloseTimer;

    public void ShowForZone(string zoneId)
    {
        m_zoneId = zoneId;
        GUIScreen_HubScreenTransition.TransitionTo(this, "shop");
    }

    public override void OnOpening()
    {
        base.OnOpening();
        m_offerFinishedCloseTimer = 0;
    }

    public override void OnOpened()
    {
        base.OnOpened();
        AdManager.ShowAd(m_zoneId, AdType.Offer, OnShowOfferFinished);
    }

    void OnShowOfferFinished(bool shown) => m_offerFinishedCloseTimer = offerFinishedCloseDelay;

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (m_offerFinishedCloseTimer <= 0) return;
        m_offerFinishedCloseTimer -= Time.RealDelta;
        if (m_offerFinishedCloseTimer <= 0)
        {
            // If the screen cannot be closed right now, this is tried again in the next frame.
            if (!GUIScreenManager.PopScreen()) m_offerFinishedCloseTimer = float.Epsilon;
        }
        else if (AdManager.HasPendingRewards())
        {
            Get<GUIScreen_HubGift>()?.ShowPendingAdRewards(true);
        }
    }

    /// <summary>The view stays where the shop has put it.</summary>
    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget) =>
        Get<GUIScreen_HubShop>()?.UpdateCameraTarget(deltaTime, elapsedTime, initialTarget, currentTarget) ?? false;
}
