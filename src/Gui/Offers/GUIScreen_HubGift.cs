/*
 * Opens for one of three reasons, which OnOpening checks in this order: a collection to show,
 * rewards already taken from adverts, or else the offer of an advert. The offer runs as the
 * routine OfferAdvert, which waits for a button and then for the advert. Each path ends by setting
 * m_hasFinishedGifting, and OnUpdate then closes the screen or starts a mission that the
 * collection brought. Advert rewards are given and saved in TakeAdRewards, before anything is
 * shown, so the display only tells of them.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// Offers players a present for watching an advert, and hands over all the rewards that adverts have earned them. This edition has neither adverts nor this
/// screen.
/// </summary>
public sealed class GUIScreen_HubGift : GUIScreen
{
    public GUITransition? adPromptTransition;
    public GUIButton? watchVideoButton, playGameButton;
    public SceneObject? buttonBaseNode;
    /// <summary>
    /// Vertical shift of the game button, used only when the video button is shown, too.
    /// </summary>
    public int buttonOffset = -335;
    public Picture? window;
    public int windowBaseHeight = 458, windowButtonHeightOffset = 328;
    public GUITransition? backButtonTransition;
    public CommentMessageBag? promptComments;
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.CubicOut;
    public float cameraEaseDuration = 0.5f;

    const float PauseAfterChoice = 0.5f;

    /// <summary>
    /// Rewards the player already has but hasn't been told of. OnFinishedGifting empties it, not
    /// OnClosing.
    /// </summary>
    readonly List<PendingReward> m_pendingRewards = [];
    /// <summary>
    /// The first holds for one opening and makes OfferAdvert end without a prompt. The second tells
    /// OnUpdate that the screen may be left.
    /// </summary>
    bool m_skipPrompt, m_hasFinishedGifting;
    GUIButton? m_selectedAdButton;
    string m_zoneId = "";
    Item_Collection? m_collection;
    Mission? m_queuedMissionToLoad;

    public override bool ShouldLookAtUICamera => true;

    // ---- how others open it ----

    public static bool HasPendingRewards() => SaveGameManager.HasPendingRewards();

    /// <summary>Gives the player the rewards earned with adverts, and opens this screen to show them.</summary>
    public void ShowPendingAdRewards(bool replaceCurrentScreen)
    {
        // TakeAdRewards has to come last, as it gives out the rewards. While the manager is
        // blocked, it isn't reached, and nothing is handed over without a screen to show it.
        if (GUIScreenManager.IsBlocked || !AdManager.HasPendingRewards() || !TakeAdRewards()) return;
        if (replaceCurrentScreen) GUIScreenManager.PopAndPushScreen(this);
        else GUIScreen_HubScreenTransition.TransitionTo(this, "shop");
    }

    bool TakeAdRewards()
    {
        var rewards = AdManager.GetRewards();
        foreach (var reward in rewards)
        {
            // Each reward gets its own id, which is kept with it, so that ShowGift can look up the
            // same transaction later.
            var id = SaveGameManager.GenerateUniqueTransactionId("ad_");
            reward.GiveToPlayer(id);
            m_pendingRewards.Add(new PendingReward { reward = reward, transactionId = id });
        }
        if (rewards.Count > 0) SaveGameManager.Save();
        return rewards.Count > 0;
    }

    public void ShowPendingRewards()
    {
        // Asks for both a pending reward in the saved game and one in this screen's own list, as
        // OnOpening looks only at the latter.
        if (!GUIScreenManager.IsBlocked && HasPendingRewards() && m_pendingRewards.Count > 0) GUIScreen_HubScreenTransition.TransitionTo(this, "shop");
    }

    /// <summary>Sets the part of the game for which the next advert is requested.</summary>
    public void SetZoneId(string zoneId) => m_zoneId = zoneId;

    public void SkipPrompt() => m_skipPrompt = true;

    public void ShowCollection(Item_Collection collection)
    {
        // Stored before the push, as OnOpening chooses its path by it.
        m_collection = collection;
        if (GUIScreenManager.Instance is { } manager) Screens.Insist(manager, () => GUIScreenManager.PushScreen(this));
    }

    // ---- life ----

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var button in new[] { watchVideoButton, playGameButton }) GUIUtils.Listen(button, OnButtonClicked);
    }

    public override void OnOpening()
    {
        base.OnOpening();
        m_hasFinishedGifting = false;
        if (m_collection is { } collection)
        {
            // If the collection holds several missions, the last one is started. With none this is
            // null, and OnUpdate just closes the screen.
            m_queuedMissionToLoad = collection.Reward.items.OfType<Mission>().LastOrDefault();
            GiftManager.ShowCollection(collection, OnFinishedGifting);
        }
        else if (m_pendingRewards.Count > 0)
        {
            TellOfRewards();
        }
        else
        {
            StartRoutine(OfferAdvert());
        }
    }

    public override void OnOpened()
    {
        base.OnOpened();
        // The prompt belongs to the advert path, so the comments stay silent when rewards are
        // being shown.
        if (adPromptTransition is { IsShowing: true }) promptComments?.Speak(false);
    }

    /// <summary>
    /// Resets what was set for this opening only. Stopping the routines ends an OfferAdvert that is
    /// still waiting for a choice or an advert.
    /// </summary>
    public override void OnClosing()
    {
        base.OnClosing();
        GUIPiece.Get<GUIPiece_HubCoinCount>()?.Hide();
        (m_skipPrompt, m_zoneId, m_collection, m_queuedMissionToLoad) = (false, "", null, null);
        StopAllRoutines();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        // During a transition the flag stays set, so leaving is only put off to a later frame.
        if (!m_hasFinishedGifting || IsTransitioning) return;
        if (m_queuedMissionToLoad is not { } mission)
        {
            GUIScreenManager.PopScreen();
            return;
        }
        // Cleared first, so that later updates don't select the mission again.
        m_hasFinishedGifting = false;
        MissionManager.Instance?.SelectMainMission(mission, false);
    }

    /// <summary>
    /// The back button shows only while OfferAdvert waits for a choice, so Back does nothing here
    /// during the advert or the gifts.
    /// </summary>
    public override bool OnBack() => backButtonTransition is { IsShowing: true } && GUIScreenManager.PopScreen();

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        // Returns false, with currentTarget untouched, unless both screens are in the stack and a
        // mission exists.
        if (!GUIScreenManager.IsScreenInStack(Get<GUIScreen_Rank>()) || !GUIScreenManager.IsScreenInStack(Get<GUIScreen_Hub>())
            || Mission.Instance is not { } mission) return false;
        currentTarget.Copy(initialTarget);
        currentTarget.pos = mission.StartPos;
        // The duration is at least 0.1, so a setting of 0 still gives a short move.
        currentTarget.EaseToSettings(cameraTargetSettings, cameraEaseType, elapsedTime, MathF.Max(0.1f, cameraEaseDuration));
        return true;
    }

    // ---- the advert ----

    void OnButtonClicked(GUIButton button) => m_selectedAdButton = button;

    /// <summary>Lets the player choose an advert, shows it, hands over the reward, and closes the screen.</summary>
    IEnumerator OfferAdvert()
    {
        if (m_skipPrompt)
        {
            m_hasFinishedGifting = true;
            yield break;
        }
        adPromptTransition?.Show();
        backButtonTransition?.Show();
        LayOutButtons(AdManager.CanShowAd(m_zoneId, AdType.Video), AdManager.CanShowAd(m_zoneId, AdType.Playable));
        // Forgets a press from an earlier opening, which would otherwise end the wait below at
        // once.
        m_selectedAdButton = null;
        while (m_selectedAdButton is null) yield return null;
        adPromptTransition?.Hide();
        backButtonTransition?.Hide();
        yield return new WaitForRealtimeSeconds(PauseAfterChoice);

        var isOver = false;
        // The callback's argument is ignored. Whether the advert earned anything is decided by
        // TakeAdRewards afterwards.
        AdManager.ShowAd(m_zoneId, m_selectedAdButton == watchVideoButton ? AdType.Video : AdType.Playable, _ => isOver = true);
        while (!isOver) yield return null;
        if (TakeAdRewards()) TellOfRewards();
        else m_hasFinishedGifting = true;
    }

    /// <summary>
    /// With both adverts, the game button goes 335 below the video button, and the window grows
    /// from 458 to 786. A single button takes the base place, and the window stays at 458.
    /// </summary>
    void LayOutButtons(bool hasVideo, bool hasGame)
    {
        var place = buttonBaseNode?.LocalPosition ?? Vector3.Zero;
        Put(watchVideoButton, hasVideo, place);
        Put(playGameButton, hasGame, hasVideo ? place + new Vector3(0, buttonOffset, 0) : place);
        if (window is not null) window.height = windowBaseHeight + (hasVideo && hasGame ? windowButtonHeightOffset : 0);

        static void Put(GUIButton? button, bool isShown, Vector3 at)
        {
            if (button is null) return;
            button.Object.LocalPosition = at;
            button.Object.SetActive(isShown);
        }
    }

    // ---- what it brought ----

    void TellOfRewards()
    {
        // Without the dialog only the telling is lost, as the rewards were given before.
        if (GUIPiece.Get<GUIPiece_Gift>() is not { } gifts)
        {
            OnFinishedGifting(false);
            return;
        }
        gifts.FinishedShowingGifts += Finish;
        gifts.ShowGiftsForPendingRewards(m_pendingRewards);

        void Finish()
        {
            // Detaches itself, so that gifts shown later for others don't end this screen's
            // gifting.
            gifts.FinishedShowingGifts -= Finish;
            OnFinishedGifting(true);
        }
    }

    /// <summary>
    /// Runs the same way whatever success says. Emptying the list keeps the next opening from
    /// telling of the same rewards again.
    /// </summary>
    void OnFinishedGifting(bool success)
    {
        m_hasFinishedGifting = true;
        m_pendingRewards.Clear();
    }
}
