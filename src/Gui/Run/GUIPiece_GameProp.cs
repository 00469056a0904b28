using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The bar with the boosters that can be used during a run.</summary>
public sealed class GUIPiece_GameProp : GUIPiece
{
    /// <summary>An item with this name is left off the bar. No item has it: the magnet in the shop has another name.</summary>
    const string CoinMagnet = "Item_Booster_CoinMagnet";

    const float HintDelay = 10;

    /// <summary>For this many seconds after a booster has been used, another press neither uses the next one nor opens the camera.</summary>
    const float DoubleClickTime = 1;

    /// <summary>
    /// Seconds for which the pad's booster button opens no camera once a rocket has burnt out: players who hammer on it do not want the camera.
    /// </summary>
    const float HammerTime = 0.3f;

    /// <summary>Seconds for which the icons wobble when a booster could not be used.</summary>
    const float RefusalTime = 0.5f;

    /// <summary>Seconds that a wobbling icon takes from upright to one side, and how many degrees it leans.</summary>
    public float duration = 0.08f, wobble = 8;

    /// <summary>Two positions of the bar, the first for moments when a goal shows its progress. Nothing sets them, so both are the same.</summary>
    public Vector3 ShowPos, ShowUpPos;
    public GUIElementList? boosterList;
    public GUITransition? transition;

    readonly List<GUIElement_Base> m_owned = [];
    GUIElement_GameBooster? m_most;
    bool m_hasSelectedBooster, m_hasShownHint;
    float m_restTimer, m_refusalTimer;

    /// <summary>Whether the pause screen is open, or the screen for a rider who has been caught.</summary>
    public bool ShouldCycle => IsOpen<GUIScreen_GamePause>() || IsOpen<GUIScreen_GameDead>();

    /// <summary>How many kinds of boosters are on the bar; 0 if this ride has no bar.</summary>
    public int OwnedCount => IsShowing ? m_owned.Count : 0;

    public bool AutoGameStarted => Mission.Instance is { StartAutomatically: true };

    static bool IsOpen<T>() where T : GUIScreen => GUIScreen.Get<T>() is { IsOpen: true };

    /// <summary>The boosters that the mission offers, in the mission's order.</summary>
    public static IEnumerable<Item_Booster> Offered =>
        (Mission.Instance?.startingBoosters ?? []).Where(static booster => !booster.Name.Equals(CoinMagnet, StringComparison.OrdinalIgnoreCase));

    protected override void OnShowing()
    {
        m_hasShownHint = false;
        transition?.SnapHide();
        Refresh();
    }

    protected override void OnHiding() => CancelCall(ShowHint);

    /// <summary>Called when a booster has been chosen before the run. The player can then use no other from the bar until that one has ended.</summary>
    public void UseTarget(Item_Booster booster)
    {
        (m_hasSelectedBooster, m_restTimer) = (true, DoubleClickTime);
        ReSetTargetUesd();
    }

    public void ReSetTargetUesd()
    {
        boosterList?.ClearElements();
        m_most = null;
        foreach (var booster in Offered) boosterList?.AddElement<GUIElement_GameBooster>()?.Offer(booster, ClickBooster);
        Refresh();
    }

    /// <summary>
    /// Counts the boosters again, shows those that the player has, and after a while points at the kind that the player has most of, unless it has already done
    /// so.
    /// </summary>
    public void Refresh()
    {
        m_owned.Clear();
        if (boosterList is not { ElementCount: > 0 } list)
        {
            Hide();
            return;
        }
        if (m_most is { BoosterItem.CurrentCount: < 1 }) m_most = null;
        list.ForEachElement<GUIElement_GameBooster>(element =>
        {
            if (element is not { BoosterItem: { } booster }) return;
            element.BoosterItem = booster;
            element.headIcon?.SetActive(false);
            element.Object.SetActive(booster.CurrentCount > 0);
            if (booster.CurrentCount > 0) m_owned.Add(element);
            if (booster.CurrentCount > (m_most?.BoosterItem?.CurrentCount ?? 0)) m_most = element;
        });
        list.ForEachElement<GUIElement_GameBooster>(element => element?.keySign?.SetActive(element == m_most));
        list.UpdateElementPositions(m_owned);
        CancelCall(ShowHint);
        if (!m_hasShownHint && m_most is not null) CallLater(ShowHint, HintDelay);
    }

    void ShowHint()
    {
        m_most?.headIcon?.SetActive(true);
        m_hasShownHint = true;
    }

    /// <summary>
    /// Called for a key or a button of the pad: uses the booster that the player has most of. Returns false if there is none to use now, so that the key can do
    /// something else. Also returns true, without using anything, if the booster could not help the rider, right after another was used, and while a rocket
    /// burns.
    /// </summary>
    public bool UseMostOwned()
    {
        if (!IsShowing) return false;
        if (m_hasSelectedBooster) return m_restTimer > 0;
        if (transition is not { IsShowing: true } || m_most?.button is not { } button || m_most.BoosterItem is not { CurrentCount: > 0 })
            return false;
        ClickBooster(button);
        return true;
    }

    void ClickBooster(GUIButton button)
    {
        if (m_hasSelectedBooster || boosterList?.FindElement<GUIElement_GameBooster>(element => element.button == button)?.BoosterItem is not { } booster)
            return;
        m_most?.headIcon?.SetActive(false);
        if (booster.CurrentCount < 1) return;
        if (!UseBooster(booster))
        {
            m_refusalTimer = RefusalTime;
            return;
        }
        OrvikDataAnalytics.TrackItemUse(booster.Name, 1, booster.CoinCost);
        Refresh();
    }

    /// <summary>Uses a booster. If it could not help the rider now, returns false, and the player keeps it.</summary>
    public bool UseBooster(Item_Booster booster)
    {
        // Before a run has begun, the booster is kept for its start.
        if (Player.Instance is null) Mission.Instance?.SelectStartingBooster(booster);
        else if (!booster.UseUp()) return false;
        else Get<GUIPiece_GameBooster>()?.Show();
        (m_hasSelectedBooster, m_restTimer) = (true, DoubleClickTime);
        OrvikSDKManager.EventWithJson("USE_ITEM_PLAYING", booster.DisplayName);
        return true;
    }

    protected override void OnUpdate()
    {
        if (Mission.Instance is not { IsRunningOrStopped: true } || IsOpen<GUIScreen_GameOver>() || IsOpen<GUIScreen_Rank>())
        {
            Hide();
            return;
        }
        if (Player.Instance is not null) m_restTimer -= Time.Delta;
        if (Item_Booster.Instance is Item_InstantMount { duration: > 0 }) m_restTimer = MathF.Max(m_restTimer, HammerTime);
        m_refusalTimer -= Time.Delta;
        if (!HasRoom())
        {
            transition?.Hide();
            return;
        }

        // The booster that was used has ended.
        if (m_hasSelectedBooster && m_restTimer <= 0 && Item_Booster.Instance is null)
        {
            m_hasSelectedBooster = false;
            Refresh();
        }
        if (transition is null) return;
        transition.showPos = Get<GUIPiece_GameChallengeList>() is { IsShowingProgress: true } && Get<GUIPiece_GameCoinCount>() is { BlockAutoShow: true }
            ? ShowPos : ShowUpPos;
        transition.Show();
        Wobble(m_refusalTimer > 0 || Get<GUIPiece_GameNotification>() is { threatVisibleTransition.IsShowing: true });
    }

    /// <summary>
    /// Whether the bar can be shown: the player has a booster, and nothing else needs its place, such as a lesson that comes back after a pause.
    /// </summary>
    bool HasRoom() => m_most is not null && !ShouldCycle && !OrvikTutorialManager.isShow()
        && Get<GUIPiece_GameChallengeList>() is not { IsShowingList: true } && Get<GUIPiece_GameBooster>() is not { IsShowing: true }
        && Get<GUIPiece_GameHint>() is not { IsShowingHint: true } && Get<GUIPiece_GameNetPoints>() is not { IsShowing: true }
        && !IsOpen<GUIScreen_GameRestart>() && !IsOpen<GUIScreen_GamePhoto>() && !IsOpen<GUIScreen_GameLoad>() && !IsOpen<GUIScreen_HubShop>()
            && !IsOpen<GUIScreen_HubMainMissions>();

    /// <summary>Makes the icons wobble if the threat is close or a booster could not be used. Otherwise keeps them upright.</summary>
    void Wobble(bool isAlarmed)
    {
        var lean = isAlarmed && duration > 0 ? wobble * MathF.Sin(Time.RealNow * MathF.PI / duration / 2) : 0;
        for (var i = 0; i < boosterList!.ElementCount; i++)
            if (boosterList.GetElementAt<GUIElement_GameBooster>(i)?.iconSprite is { } icon) icon.Object.LocalRotation = Rotations.AboutZ(lean);
    }
}
