using System.Collections;

namespace Vornhale.Gui;

// The parcel at the door, the calendar, and what the next rank brings.
public sealed partial class GUIScreen_Title
{
    /// <summary>A door can be opened, and nobody has looked at it today, be it by himself or because it was shown to him. The game may have ended
    /// meanwhile.</summary>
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

    /// <summary>Shows the parcels and the badge of the next rank, or lets them make room for an open column.</summary>
    void ShowGifts(bool isShown)
    {
        // A newcomer wants to ride.
        if (isShown && Mission.OverallRunCount > 0) GUIPiece_GiftBagButton.ShowFor(this);
        else GUIPiece.Get<GUIPiece_GiftBagButton>()?.Hide();
        GradeAwardButton?.Object.Get<GUITransition>()?.SetVisible(isShown && HasNextRank, snap: false);
    }

    /// <summary>Below the last rank, and while a star is left.</summary>
    static bool HasNextRank => RankManager.Instance is { } ranks && ranks.CurrentRank < ranks.rankDescriptors.Length
        && ChallengeManager.Instance is { HasAllStars: false };

    /// <summary>An award has been given: the title puts its things away until it has been seen.</summary>
    void OnNoviceItemsChanged()
    {
        UpdateNotifications();
        OnClosing();
        OnClosed();
    }

    /// <summary>Opens the title again after an award was shown, with all that has changed meanwhile. Another screen may be in front by now.</summary>
    public void OpenAgain()
    {
        if (IsOpen || GUIScreenManager.CurrentScreen != this) return;
        OnOpening();
        GUITransitionUtils.AutoShowAll(LocalTransitions);
        OnOpened();
    }

    /// <summary>
    /// Opens the calendar by itself, once a day. Gifts only do so if a switch of the publisher says it. Whoever has just unwrapped what a ride brought wants
    /// to be home first: then it waits until he comes the next time.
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

    /// <summary>Opens a gift as soon as the title can be seen.</summary>
    static IEnumerator PushGift()
    {
        while (ScreenTransitionManager.Instance is { IsRunning: true }) yield return null;
        GUIPiece.Get<GUIPiece_GiftPack>()?.PushItem(null);
    }

    /// <summary>Shows what is on offer before a run. True: the run waits for that.</summary>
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
