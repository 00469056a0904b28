/*
 * Keeps the gift button in step with what GiftManager has to take, and clears the result away when
 * RideAgain reports an offer, with ShowAfterOffer as the callback that brings it back.
 */
namespace Vornhale.Gui;

// The parcel beside the photos, and what is on offer before the next run.
public sealed partial class GUIScreen_GameOver
{
    public Title_Button? giftButton;
    public GUITransition? giftButtonTransition;

    /// <summary>The button that leads on from here and costs nothing.</summary>
    GUIButton? FreeButton => nextButtonTransition is { IsShowing: true } ? nextButton
        : restartButtonTransition is { IsShowing: true } ? restartButton : homeButton;

    /// <summary>
    /// Whatever is hidden here returns only through ShowAgain, which picks the fail window or the
    /// leaderboard by whether there is an entry.
    /// </summary>
    GUITransition?[] GivingWay => [missionTitleTransition, leaderboardTransition, failWindowTransition, photosButtonTransition, restartButtonTransition,
        homeButtonTransition, giftButtonTransition];

    void WireGifts()
    {
        if (giftButton is not { } button) return;
        button.Type = GUIPiece_GiftBag.GiftType.LuxuryGiftBag;
        button.action = OnNobilityGiftButtonClicked;
        // The event is static and would keep this screen alive, so OnDestroyed has to unsubscribe.
        Item_Product_Gift.Taken += OnGiftTaken;
    }

    protected override void OnDestroyed()
    {
        // Harmless if WireGifts returned early without subscribing.
        Item_Product_Gift.Taken -= OnGiftTaken;
        base.OnDestroyed();
    }

    void ShowGiftButton()
    {
        giftButtonTransition?.Show();
        UpdateGiftButton();
    }

    void UpdateGiftButton()
    {
        var hasAny = GiftManager.Instance.HasAnythingToTake;
        giftButton?.Calls(hasAny);
        giftButton?.Sleeps(!hasAny);
    }

    void OnGiftTaken(Item_Product_Gift gift) => UpdateGiftButton();

    void OnNobilityGiftButtonClicked() => GUIPiece_GiftList.ShowBeside(FreeButton, "GameOver");

    void HideForOffer()
    {
        foreach (var part in GivingWay) part?.Hide();
    }

    void ShowAfterOffer()
    {
        // A callback that comes after closing must not show the parts again.
        if (IsOpen) ShowAgain();
    }
}
