using System.Collections;

namespace Vornhale.Gui;

// The parcels near the big button, the calendar, and the badge of the next rank.
public sealed partial class GUIScreen_Title
{
    /// <summary>
    /// Whether the calendar should open by itself: one of its doors can be opened, and the player has not seen the calendar today, not even before a restart of
    /// the game.
    /// </summary>
    static bool IsCalendarDue => SaveGameManager.CanAppendingReward && !GUIPiece_NoviceAward.WasSeenOn(DateOnly.FromDateTime(Time.Clock()))
        && NoviceAwardManager.Instance?.CanReceive() == true;

    void OpenGifts()
    {
        if (NoviceAwardManager.Instance is not { } awards) return;
        awards.NoviceItemsLoaded -= OnNoviceItemsChanged;
        awards.NoviceItemsLoaded += OnNoviceItemsChanged;
    }

    void CloseGifts()
    {
        if (NoviceAwardManager.Instance is { } awards) awards.NoviceItemsLoaded -= OnNoviceItemsChanged;
        GUIPiece.Get<GUIPiece_GiftBagButton>()?.Hide();
    }

    /// <summary>Shows the parcels and the badge of the next rank, or hides them to make room for an open column or panel.</summary>
    void ShowGifts(bool isShown)
    {
        // A newcomer wants to ride, and gets no parcels yet.
        if (isShown && Mission.OverallRunCount > 0) GUIPiece_GiftBagButton.ShowFor(this);
        else GUIPiece.Get<GUIPiece_GiftBagButton>()?.Hide();
        GradeAwardButton?.Object.Get<GUITransition>()?.SetVisible(isShown && HasNextRank, snap: false);
    }

    /// <summary>Whether the player is below the last rank, and there is still a star to win.</summary>
    static bool HasNextRank => RankManager.Instance is { } ranks && ranks.CurrentRank < ranks.rankDescriptors.Length
        && ChallengeManager.Instance is { HasAllStars: false };

    /// <summary>Closes the title when an award is given, until the player has seen the award.</summary>
    void OnNoviceItemsChanged()
    {
        UpdateNotifications();
        OnClosing();
        OnClosed();
    }

    /// <summary>
    /// Opens the title again after an award was shown, with all that has changed meanwhile. Does nothing if another screen is in front by now.
    /// </summary>
    public void OpenAgain()
    {
        if (IsOpen || GUIScreenManager.CurrentScreen != this) return;
        OnOpening();
        GUITransitionUtils.AutoShowAll(LocalTransitions);
        OnOpened();
    }

    /// <summary>
    /// Opens the calendar by itself, once a day. If the calendar is not due, shows a gift instead, but only if the publisher has switched this on. Players who
    /// have just unwrapped something are left in peace until the next time they come here.
    /// </summary>
    void OfferGifts()
    {
        if (GUIPiece.Get<GUIPiece_Gift>() is { HasOpenedAny: true } gifts)
        {
            gifts.HasOpenedAny = false;
            return;
        }
        if (IsCalendarDue) GUIPiece.Get<GUIPiece_NoviceAward>()?.Show();
        else if (OrvikSDKManager.IsOpenPushGiftAtTheTitle) StartRoutine(PushGift());
    }

    /// <summary>Offers a gift as soon as the title can be seen.</summary>
    static IEnumerator PushGift()
    {
        while (ScreenTransitionManager.Instance is { IsRunning: true }) yield return null;
        GUIPiece.Get<GUIPiece_GiftPack>()?.PushItem(null);
    }

    /// <summary>Shows what is on offer before a run. Returns true if the run has to wait for that.</summary>
    internal bool OfferBeforeRun()
    {
        if (!IsOpen) return false;
        if (!OrvikSDKManager.IsOpenLuckyView || !OrvikSDKManager.IsOpenPushGiftBeforeStartGame || GUIPiece.Get<GUIPiece_GiftPack>() is not { } gifts)
            return ShowOrvikVideo();
        gifts.PushItem(() =>
        {
            if (!ShowOrvikVideo()) Ride();
        });
        return true;
    }

    static bool ShowOrvikVideo() => GUIPiece_OrvikVideo.Offer(Ride, isFromHome: true);

    static void Ride() => Mission.Instance?.Begin();
}
