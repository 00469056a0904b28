using System.Collections;

namespace Vornhale.Gui;

/// <summary>
/// Shows rewards one at a time, in parcels that the player has to open. What a rank or a goal has brought belongs to the player already, and the parcel only
/// shows it. After a run, players may leave the rest wrapped for later.
/// </summary>
public sealed partial class GUIPiece_Gift : GUIDialog
{
    /// <summary>Clips of the parcel: it drops in and listens, knocks from inside, and holds its breath.</summary>
    public const string ArriveClip = "arrive", WaitClip = "wait", BreathClip = "breath";

    public sealed class QueuedGift
    {
        public required Reward reward;
        public string transactionId = "";
        public string reason = "";

        /// <summary>Whether the reward is shown without a parcel.</summary>
        public bool isAlreadyUnlocked;

        /// <summary>Whether the reward belongs to the player already, even if the parcel is still wrapped.</summary>
        internal bool isGiven;

        /// <summary>Whether the player has left the parcel wrapped. It then waits behind newer ones. Its coins are already in the purse.</summary>
        internal bool wasLeft;

        /// <summary>Whether the player had this item before.</summary>
        internal bool wasOwned;
    }

    const float Breath = 0.1f, Opening = 0.5f, ReadingTime = 0.3f;

    public GUITransition? rootTransition, rewardGiftTransition, reasonTransition;
    public Label? reasonLabel;
    public GUIButton? giftButton;
    public ClipPlayer? giftAnimation;
    public SceneObject? giftOpenEffect;
    public Widget? giftEffectWidget;
    public Sound?[] giftShowSounds = [];
    public GUITransition? continueButtonTransition;
    public GUIButton? continueButton;

    /// <summary>The parcel once it is open: players who press it again have seen enough, and go on.</summary>
    public GUIDragProxy? openParcel;

    /// <summary>Raised when nothing is left to show for now.</summary>
    public event Action? FinishedShowingGifts;

    readonly List<QueuedGift> m_queuedGifts = [];
    readonly List<SceneObject> m_activeEffects = [];
    readonly List<Reward_Item> m_collectionRewards = [];
    QueuedGift? m_gift;
    Reward? m_reward;
    Routine? m_reveal;

    /// <summary>The text on the tag of the parcel that was opened last; empty once the show is over.</summary>
    string m_openReason = "";

    bool m_isShowingGift, m_isInFront, m_isOpened, m_giftButtonClicked, m_continueButtonClicked;

    public bool IsAnythingLeft => m_queuedGifts.Count > 0;

    /// <summary>Whether a gift is waiting that has not been left wrapped before.</summary>
    public bool IsAnythingNew => m_queuedGifts.Exists(static gift => !gift.wasLeft);

    /// <summary>
    /// Set once a parcel has been opened. The title then offers nothing else for now: it only clears this, and makes its offer the next time.
    /// </summary>
    public bool HasOpenedAny { get; set; }

    /// <summary>The button that leads on now; null if there is none.</summary>
    public GUIButton? NextButton => !IsShown || !m_isShowingGift ? null
        : continueButtonTransition is { IsShowing: true } ? continueButton
        : !m_isOpened && rewardGiftTransition is { IsShown: true } ? giftButton : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var button in new[] { giftButton, continueButton, rewardItemSelectButton }) GUIUtils.Listen(button, OnButtonClick);
        if (openParcel is not null) openParcel.Pressed += isPressed => m_continueButtonClicked |= isPressed && NextButton == continueButton;
    }

    // ---- giving something ----

    public void ShowGift(Reward reward, string rewardTransactionId, string reason)
    {
        // A reward that is still waiting to be opened may be requested again, and is not queued twice.
        if (rewardTransactionId.Length == 0 || !m_queuedGifts.Exists(gift => gift.transactionId == rewardTransactionId))
            m_queuedGifts.Add(Wrap(reward, rewardTransactionId, reason));
        ShowNext();
    }

    public void ShowGiftsForPendingRewards(List<PendingReward> pendingRewards)
    {
        foreach (var pending in pendingRewards)
            if (pending.reward is { } reward) m_queuedGifts.Add(Wrap(reward, pending.transactionId, pending.reason));
        ShowNext();
    }

    /// <summary>Gives a reward at once, and shows it along with the next gifts.</summary>
    public void Give(Reward reward, string rewardTransactionId, string reason)
    {
        var gift = Wrap(reward, rewardTransactionId, reason);
        m_queuedGifts.Add(gift);
        Grant(gift);
    }

    /// <summary>Shows the next waiting gift.</summary>
    public void ShowNext()
    {
        if (m_isShowingGift || m_queuedGifts.Count == 0) return;
        Title.Hide();
        if (!IsShowing) Show();
        else if (!m_isInFront) GUIScreenManager.Instance?.Open(this);
        m_isInFront = true;
        ShowQueuedGift();
    }

    /// <summary>Shows the items that a collection has brought. The player owns them already. Places are left out.</summary>
    public void ShowCollection(Item_Collection collection)
    {
        if (m_isShowingGift) return;
        foreach (var item in collection.Reward.items)
        {
            if (item is Mission) continue;
            var reward = Object.Add<Reward_Item>();
            reward.Create(item);
            m_collectionRewards.Add(reward);
            m_queuedGifts.Add(new QueuedGift { reward = reward, isAlreadyUnlocked = true, isGiven = true });
        }
        if (m_queuedGifts.Count > 0) ShowNext();
        else FinishedShowingGifts?.Invoke();
    }

    // Makes the entry for the queue. An item that this very transaction has just brought does not count as owned before.
    static QueuedGift Wrap(Reward reward, string transactionId, string reason) => new()
    {
        reward = reward, transactionId = transactionId, reason = reason,
        wasOwned = reward is Reward_Item { Item.Unlocked: true } && !SaveGameManager.HasTransaction(transactionId),
    };

    /// <summary>
    /// Gives the reward to the player. Its entry is removed from the pending rewards first, as the presents of the calendar add an entry of their own while
    /// they are given. That entry marks them as taken, and has to stay.
    /// </summary>
    static void Grant(QueuedGift gift)
    {
        if (gift.isGiven) return;
        gift.isGiven = true;
        if (gift.transactionId.Length > 0) SaveGameManager.RemovePendingReward(gift.transactionId);
        gift.reward.GiveToPlayer(gift.transactionId);
        SaveGameManager.Save();
    }

    // ---- one after another ----

    void ShowQueuedGift()
    {
        if (m_queuedGifts.Count == 0) return;
        var next = Math.Max(0, m_queuedGifts.FindIndex(static gift => !gift.wasLeft));
        m_gift = m_queuedGifts[next];
        m_queuedGifts.RemoveAt(next);
        m_reveal = StartRoutine(AnimateReward(m_gift));
    }

    IEnumerator AnimateReward(QueuedGift gift)
    {
        (m_isShowingGift, m_isOpened, m_reward) = (true, false, gift.reward);
        rootTransition?.Show();
        if (reasonLabel is not null) reasonLabel.text = gift.reason;
        LoadModel(gift.reward);
        CountOnTheirWay(gift.isGiven ? MoneyIn(gift.reward) : default);

        // What one occasion has brought lies in one parcel, and comes out thing by thing.
        var isInOpenParcel = gift.reason.Length > 0 && gift.reason == m_openReason;
        var isWrapped = !gift.isAlreadyUnlocked && !isInOpenParcel;
        if (isWrapped) yield return WaitForPress(gift.reason.Length > 0);

        // The model has been loading since the parcel dropped in.
        for (var patience = LongestLoading; !BundleManager.IsLoaded(BundlesOf(gift.reward)) && patience > 0; patience -= Time.RealDelta) yield return null;
        BundleManager.ForceLink(BundlesOf(gift.reward), -1);

        // The next thing from an open parcel has to move into view first, but this does not make the opening any longer.
        var opening = new WaitForRealtimeSeconds(Opening);
        if (!isWrapped) yield return new WaitForRealtimeSeconds(rewardModelTransition?.Show() ?? 0);
        Open(gift);
        yield return opening;
        m_rewardModel.OrNull()?.SendVOEvent2D(VOEvent.Select, ignoreChance: true);
        m_continueButtonClicked = false;
        continueButtonTransition?.Show();
        UiInput.Selected = continueButton?.Object;
        OfferClothes();
        while (!m_continueButtonClicked) yield return null;
        var isLast = m_queuedGifts.Count == 0;
        if (isLast) Intent.LetPointerRest();

        // Players who go on during the counting still get to read the whole number.
        continueButtonTransition?.SnapHide();
        var isCounting = m_counting is { IsDone: false };
        StopCounting();
        if (isCounting) yield return new WaitForRealtimeSeconds(ReadingTime);
        rewardDetailsTransition?.SnapHide();
        if (isLast) LeaveFront();
        yield return new WaitForRealtimeSeconds(Math.Max(rewardModelTransition?.Hide() ?? 0, isLast ? rootTransition?.Hide() ?? 0 : 0));
        UnloadModel();
        (m_gift, m_reward) = (null, null);
        if (m_queuedGifts.Count > 0) ShowQueuedGift();
        else Finish();
    }

    IEnumerator WaitForPress(bool hasReason)
    {
        rewardGiftTransition?.Show();
        if (hasReason) reasonTransition?.Show();
        giftAnimation?.Play(ArriveClip);
        if (giftShowSounds.Length > 0) SoundManager.Instance?.PlaySound(giftShowSounds[Random.Shared.Next(giftShowSounds.Length)], SoundGroup.UI);
        UiInput.Selected = giftButton?.Object;
        m_giftButtonClicked = false;
        while (!m_giftButtonClicked)
        {
            if (giftAnimation is { IsPlaying: false }) giftAnimation.Play(WaitClip, 0.1f);
            yield return null;
        }
        giftAnimation?.Play(BreathClip, 0.05f);
        yield return new WaitForRealtimeSeconds(Breath);
    }

    void Open(QueuedGift gift)
    {
        (m_isOpened, HasOpenedAny, m_openReason) = (true, true, gift.reason);
        Counter?.Show();
        Grant(gift);
        GUIUtils.SetTerm(unlockedLabel, gift.wasOwned ? "REWARD_OWN" : gift.reward is MissionStartingMount ? "REWARD_MOUNT" : "REWARD_UNLOCKED");
        SaveGameManager.Save();
        rewardGiftTransition?.SnapHide();
        reasonTransition?.SnapHide();
        ShowModel();
        if (!gift.isAlreadyUnlocked && GUIUtils.Instantiate(giftOpenEffect, giftEffectWidget) is { } effect)
        {
            // The shreds fly up where the parcel is, and do not follow it to the side.
            if (rewardModelNode is not null) effect.Position = effect.Position with { X = rewardModelNode.Position.X };
            m_activeEffects.Add(effect);
        }
        rewardDetailsTransition?.Show();
        ShowDetails(gift.reward);
    }

    void Finish()
    {
        (m_isShowingGift, m_openReason) = (false, "");
        Counter?.OnTheirWay = default;
        foreach (var reward in m_collectionRewards) reward.Destroy();
        m_collectionRewards.Clear();
        Counter?.Hide();
        if (GUIScreenManager.CurrentScreen is GUIScreen_Title) Title.Show(false);
        FinishedShowingGifts?.Invoke();
    }

    /// <summary>Leaves the front of the screen, so that what lies behind can be pressed while the last shreds fall.</summary>
    void LeaveFront()
    {
        m_isInFront = false;
        GUIScreenManager.Instance?.Close(this);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        for (var i = m_activeEffects.Count - 1; i >= 0; i--)
            if (m_activeEffects[i].OrNull() is null) m_activeEffects.RemoveAt(i);
        if (!m_isShowingGift && m_activeEffects.Count == 0) Hide();
    }

    /// <summary>If the dialog closes before a parcel is opened, the parcel comes back later, still wrapped.</summary>
    protected override void OnHiding()
    {
        base.OnHiding();
        m_isInFront = false;
        foreach (var effect in m_activeEffects) effect.OrNull()?.Destroy();
        m_activeEffects.Clear();
        if (!m_isShowingGift) return;
        StopRoutine(m_reveal);
        if (m_gift is { } gift && !m_isOpened) m_queuedGifts.Insert(0, gift);
        foreach (var left in m_queuedGifts) left.wasLeft = left.isGiven;
        (m_gift, m_reward) = (null, null);
        foreach (var part in new[] { rewardGiftTransition, reasonTransition, rewardModelTransition, rewardDetailsTransition, continueButtonTransition })
            part?.SnapHide();
        rootTransition?.Hide();
        StopCounting();
        UnloadModel();
        Finish();
    }

    // ---- buttons ----

    public void OnButtonClick(GUIButton button)
    {
        if (button == continueButton) m_continueButtonClicked = true;
        else if (button == giftButton) m_giftButtonClicked = true;
        else if (button == rewardItemSelectButton) PutOn();
    }

    /// <summary>
    /// After a run, or if this parcel had been left wrapped before, Back leaves the rest wrapped and leads on. Otherwise, Back does the same as the button that
    /// leads on.
    /// </summary>
    public override bool OnBack()
    {
        if (GUIScreenManager.CurrentScreen is GUIScreen_Rank || m_gift is { wasLeft: true }) Hide();
        else if (NextButton is { } next) OnButtonClick(next);
        return true;
    }
}
