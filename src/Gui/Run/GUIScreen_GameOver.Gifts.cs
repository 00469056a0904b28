namespace Vornhale.Gui;

// The parcel beside the photos, and what is on offer before the next run.
public sealed partial class GUIScreen_GameOver
{
    public Title_Button? giftButton;
    public GUITransition? giftButtonTransition;

    GUITransition?[] GivingWay => [missionTitleTransition, leaderboardTransition, failWindowTransition, photosButtonTransition, restartButtonTransition, homeButtonTransition, giftButtonTransition];

    void WireGifts()
    {
        if (giftButton is not { } button) return;
        button.Type = GUIPiece_GiftBag.GiftType.LuxuryGiftBag;
        button.action = OnNobilityGiftButtonClicked;
    }

    void ShowGiftButton()
    {
        giftButtonTransition?.Show();
        giftButton?.Calls(GiftManager.Instance.HasAnythingToTake);
    }

    void OnNobilityGiftButtonClicked()
    {
        if (IsOpen && !m_isLeaving) GUIPiece.Get<GUIPiece_GiftList>()?.Show("GameOver");
    }

    void HideForOffer()
    {
        foreach (var part in GivingWay) part?.Hide();
    }

    void ShowAfterOffer()
    {
        if (IsOpen) ShowAgain();
    }
}
