using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The boosters that can be used during a run.</summary>
public sealed class GUIPiece_GameProp : GUIPiece
{
    /// <summary>What bears this name stays off the bar. Nothing on sale does: the magnet of the shop has another one.</summary>
    const string CoinMagnet = "Item_Booster_CoinMagnet";

    const float HintDelay = 10;

    /// <summary>Seconds after a booster is used in which another press neither uses the next one nor opens the camera.</summary>
    const float DoubleClickTime = 1;

    /// <summary>Seconds for which the key stays taken once a rocket has burnt out: players who hammer on it do not want the camera.</summary>
    const float HammerTime = 0.3f;

    /// <summary>Seconds for which the icons shake when nothing could be used.</summary>
    const float RefusalTime = 0.5f;

    /// <summary>Seconds of each leg of an icon's wobble, and how far it leans.</summary>
    public float duration = 0.08f, wobble = 8;

    /// <summary>Where the bar stands while a goal shows its progress, and otherwise.</summary>
    public Vector3 ShowPos, ShowUpPos;
    public GUIElementList? boosterList;
    public GUITransition? transition;

    readonly List<GUIElement_Base> m_owned = [];
    GUIElement_GameBooster? m_most;
    bool m_hasSelectedBooster, m_hasShownHint;
    float m_restTimer, m_refusalTimer;

    /// <summary>The player is paused or caught.</summary>
    public bool ShouldCycle => IsOpen<GUIScreen_GamePause>() || IsOpen<GUIScreen_GameDead>();

    /// <summary>How many stand in the bar: one for each kind that he has. Not every ride has a bar.</summary>
    public int OwnedCount => IsShowing ? m_owned.Count : 0;

    public bool AutoGameStarted => Mission.Instance is { StartAutomatically: true };

    static bool IsOpen<T>() where T : GUIScreen => GUIScreen.Get<T>() is { IsOpen: true };

    /// <summary>The boosters that a mission offers, in its order.</summary>
    public static IEnumerable<Item_Booster> Offered =>
        (Mission.Instance?.startingBoosters ?? []).Where(static booster => !booster.Name.Equals(CoinMagnet, StringComparison.OrdinalIgnoreCase));

    protected override void OnShowing()
    {
        m_hasShownHint = false;
        transition?.SnapHide();
        Refresh();
    }

    protected override void OnHiding() => CancelCall(ShowHint);

    /// <summary>Uses a booster that was chosen.</summary>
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

    /// <summary>Counts anew, shows what there is, and points out in a while of which there are most.</summary>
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
        list.UpdateElementPositions(m_owned);
        CancelCall(ShowHint);
        if (!m_hasShownHint && m_most is not null) CallLater(ShowHint, HintDelay);
    }

    void ShowHint()
    {
        m_most?.headIcon?.SetActive(true);
        m_hasShownHint = true;
    }

    /// <summary>Uses the booster of which there are most, by key or pad. False when there is none, and the key is free for something else.</summary>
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

    /// <summary>False when it could not help him now, and is still his.</summary>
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

        // What was used has ended.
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

    /// <summary>Whether the bar may show: there is something to use, and nothing else is in its place. After a pause a lesson still is.</summary>
    bool HasRoom() => m_most is not null && !ShouldCycle && !OrvikTutorialManager.isShow()
        && Get<GUIPiece_GameChallengeList>() is not { IsShowingList: true } && Get<GUIPiece_GameBooster>() is not { IsShowing: true }
        && Get<GUIPiece_GameHint>() is not { IsShowingHint: true } && Get<GUIPiece_GameNetPoints>() is not { IsShowing: true }
        && !IsOpen<GUIScreen_GameRestart>() && !IsOpen<GUIScreen_GamePhoto>() && !IsOpen<GUIScreen_GameLoad>() && !IsOpen<GUIScreen_HubShop>()
            && !IsOpen<GUIScreen_HubMainMissions>();

    /// <summary>Lets the icons wobble when the threat is close, or when nothing could be used.</summary>
    void Wobble(bool isAlarmed)
    {
        var lean = isAlarmed && duration > 0 ? wobble * MathF.Sin(Time.RealNow * MathF.PI / duration / 2) : 0;
        for (var i = 0; i < boosterList!.ElementCount; i++)
            if (boosterList.GetElementAt<GUIElement_GameBooster>(i)?.iconSprite is { } icon) icon.Object.LocalRotation = Rotations.AboutZ(lean);
    }
}
