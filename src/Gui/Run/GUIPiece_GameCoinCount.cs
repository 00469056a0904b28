using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// The counter of coins and tokens. During a run, it appears whenever their number changes, unless <see cref="BlockAutoShow"/> is set. On the pause screen and
/// beside the result, it shows coins and tokens in turn, but no tokens if the player has none.
/// </summary>
public sealed class GUIPiece_GameCoinCount : GUIPiece
{
    public new enum State { Hidden = 0, ShowingCoins = 1, HideCoinsToShowTokens = 2, ShowingTokens = 3, HideTokensToShowCoins = 4 }

    public float autoHideDelay = 2;
    public GUITransition? transition;
    public SceneObject? coinsContainer, tokensContainer;
    public Label? coinCountText, tokenCountText;
    public float cycleTransitionDuration = 0.3f;
    public EaseKind cycleHideEaseType = EaseKind.QuintOut, cycleShowEaseType = EaseKind.QuintOut;
    public Vector3 cycleHideScale = new(1, 0, 1);

    // The number that flies to the counter from a coin that was worth several.
    public SceneObject? addedCoinsPivot, addedCoinsContainer;
    public Label? addedCoinCountText;
    public Vector3 addedCoinsStartOffset = new(0, 150, 0);
    public float addedCoinsContainerAngleMax = 20;
    public float addedCoinsScaleUpDuration = 0.5f;
    public float addedCoinsEndScale = 0.5f;
    public float addedCoinsEndAlpha = 0.25f;
    public float addedCoinsShowDuration = 1;
    public EaseKind addedCoinsShowEaseType = EaseKind.QuintIn;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    int m_lastCoinCount, m_lastTokenCount;
    float m_autoHideTime;
    bool m_hasCoinCountChanged, m_hasAddedCoins, m_hasTokenCountChanged;

    /// <summary>Whether the counter stays hidden when coins or tokens change.</summary>
    public bool BlockAutoShow { get; set; }

    /// <summary>Whether the counter keeps showing the tokens, as it does while the player is asked to pay with some.</summary>
    public bool KeepsToTokens { get; set; }

    public bool IsShowingCoinsOrTokens => m_stateMachine.State != State.Hidden;

    public static bool ShouldCycle => GUIScreen.Get<GUIScreen_GamePause>() is { IsOpen: true } || GUIScreen.Get<GUIScreen_GameOver>() is { IsOpen: true };

    /// <summary>Coins and tokens that belong to the player already, but have not reached the counter yet. They are counted as they land.</summary>
    public (int Coins, int Tokens) OnTheirWay
    {
        get;
        set
        {
            // Without a change, the counter must not appear.
            if (field == value) return;
            field = value;
            CountAnew();
        }
    }

    // Pending coins come on top of the balance. They are moved into it when the run is paused or ends, and when the rider is caught.
    int Coins => SaveGameManager.Coins + (Mission.Instance?.PendingCoinCount ?? 0) - OnTheirWay.Coins;

    int Tokens => SaveGameManager.Tokens + (Mission.Instance?.PendingTokenCount ?? 0) - OnTheirWay.Tokens;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.SetState(State.Hidden, true);
        m_stateMachine.StateEntered = OnStateEntered;
        m_stateMachine.StateExited = OnStateExited;
        m_stateMachine.StateUpdated = OnStateUpdated;
        Mission.GainsChanged += OnGainsChanged;
        Collectable_Coin.Collected += OnCoinCollected;
    }

    protected override void OnDestroyed()
    {
        Mission.GainsChanged -= OnGainsChanged;
        Collectable_Coin.Collected -= OnCoinCollected;
        base.OnDestroyed();
    }

    void OnGainsChanged(Mission mission) => CountAnew();

    void CountAnew()
    {
        SetCoinCount(Coins);
        SetTokenCount(Tokens);
    }

    void OnCoinCollected(Collectable_Coin coin)
    {
        // A single coin needs no words, not even where it counts twice.
        if (coin.coinCount >= 2 && Mission.Instance is { IsRunning: true } mission)
            ShowAddedCoinCount(coin.Object.Position, coin.count * mission.CoinFactor);
    }

    protected override void OnShowing()
    {
        Write(coinCountText, m_lastCoinCount = Coins);
        Write(tokenCountText, m_lastTokenCount = Tokens);
        m_hasCoinCountChanged = m_hasTokenCountChanged = m_hasAddedCoins = false;
        m_autoHideTime = autoHideDelay;
        addedCoinsContainer?.SetActive(false);
    }

    /// <summary>Sets the counter back to hidden, so that it appears again after a photo.</summary>
    protected override void OnHiding() => Go(State.Hidden);

    protected override void OnUpdate()
    {
        // Parcels beside the result bring coins, too, and no mission reports those.
        if (ShouldCycle) CountAnew();
        if (BlockAutoShow && !ShouldCycle && !KeepsToTokens) m_stateMachine.SetState(State.Hidden, false);
        m_stateMachine.UpdateState();
    }

    static void Write(Label? label, int count) => label?.Write($"{count:N0}");

    public void SetCoinCount(int coinCount)
    {
        if (coinCount == m_lastCoinCount) return;
        Write(coinCountText, m_lastCoinCount = coinCount);
        m_hasCoinCountChanged = true;
    }

    public void SetTokenCount(int tokenCount)
    {
        if (tokenCount == m_lastTokenCount) return;
        Write(tokenCountText, m_lastTokenCount = tokenCount);
        m_hasTokenCountChanged = true;
    }

    // ---- the two halves ----

    void Go(State state) => m_stateMachine.SetState(state, false);

    void OnStateUpdated(State state, float t, float gameTime)
    {
        switch (state)
        {
            case State.Hidden:
                if (KeepsToTokens) Go(State.ShowingTokens);
                else if (ShouldCycle) Go(State.ShowingCoins);
                else if (BlockAutoShow) break;
                else if (m_hasTokenCountChanged) Go(State.ShowingTokens);
                else if (m_hasCoinCountChanged || m_hasAddedCoins) Go(State.ShowingCoins);
                break;
            case State.ShowingCoins:
                if (KeepsToTokens)
                {
                    Go(State.HideCoinsToShowTokens);
                }
                else if (m_hasCoinCountChanged || m_hasAddedCoins)
                {
                    m_hasCoinCountChanged = m_hasAddedCoins = false;
                    m_autoHideTime = t + autoHideDelay;
                }
                else if (t >= m_autoHideTime && !(ShouldCycle && Tokens == 0))
                {
                    Go(ShouldCycle || m_hasTokenCountChanged ? State.HideCoinsToShowTokens : State.Hidden);
                }
                break;
            case State.HideCoinsToShowTokens:
                if (t >= cycleTransitionDuration) Go(State.ShowingTokens);
                break;
            case State.ShowingTokens:
                if (KeepsToTokens)
                {
                    m_autoHideTime = t;
                }
                else if (m_hasAddedCoins)
                {
                    Go(State.HideTokensToShowCoins);
                }
                else if (m_hasTokenCountChanged)
                {
                    m_hasTokenCountChanged = false;
                    m_autoHideTime = t + autoHideDelay;
                }
                else if (t >= m_autoHideTime)
                {
                    Go(ShouldCycle || m_hasCoinCountChanged ? State.HideTokensToShowCoins : State.Hidden);
                }
                break;
            case State.HideTokensToShowCoins:
                if (t >= cycleTransitionDuration) Go(State.ShowingCoins);
                break;
        }
    }

    void OnStateEntered(State state)
    {
        switch (state)
        {
            case State.Hidden:
                transition?.Hide();
                break;
            case State.ShowingCoins:
                Write(coinCountText, Coins);
                Unfold(coinsContainer, tokensContainer);
                break;
            case State.HideCoinsToShowTokens:
                Fold(coinsContainer);
                break;
            case State.ShowingTokens:
                Write(tokenCountText, Tokens);
                Unfold(tokensContainer, coinsContainer);
                break;
            case State.HideTokensToShowCoins:
                Fold(tokensContainer);
                break;
        }
    }

    void OnStateExited(State state, State next)
    {
        if (state == State.HideCoinsToShowTokens) coinsContainer?.SetActive(false);
        else if (state == State.HideTokensToShowCoins) tokensContainer?.SetActive(false);
    }

    void Unfold(SceneObject? half, SceneObject? other)
    {
        transition?.Show();
        other?.SetActive(false);
        if (half is null) return;
        half.SetActive(true);
        Tween.StopAll(half);
        half.LocalScale = cycleHideScale;
        Tween.Scale(half, Vector3.One, cycleTransitionDuration).Ease(cycleShowEaseType);
    }

    void Fold(SceneObject? half)
    {
        if (half is null) return;
        Tween.StopAll(half);
        Tween.Scale(half, cycleHideScale, cycleTransitionDuration).Ease(cycleHideEaseType);
    }

    // ---- coins that were worth several ----

    public void ShowAddedCoinCount(Vector3 worldPosition, int addedCoinCount)
    {
        if (addedCoinsContainer is not { } popup || addedCoinsPivot is null || addedCoinCountText is not { } text) return;
        text.text = GUIUtils.GetTermTranslation("MISSION_PRESENT_ADDCOIN", addedCoinCount.ToString("N0", Localisation.NumberFormat));
        Tween.StopAll(text);
        text.Alpha = 1;
        Tween.StopAll(popup);
        popup.LocalPosition = GUIUtils.WorldToLocalPosition(worldPosition, addedCoinsPivot) + addedCoinsStartOffset;
        popup.LocalEulerAngles = new Vector3(0, 0, (Random.Shared.NextSingle() * 2 - 1) * addedCoinsContainerAngleMax);
        popup.LocalScale = Vector3.Zero;
        popup.SetActive(true);
        Tween.Scale(popup, Vector3.One, addedCoinsScaleUpDuration).Ease(EaseKind.BackOut).Then(() =>
        {
            var rest = addedCoinsShowDuration - addedCoinsScaleUpDuration;
            Tween.Scale(popup, new Vector3(addedCoinsEndScale), rest).Ease(addedCoinsShowEaseType);
            Tween.Alpha(text, addedCoinsEndAlpha, rest).Ease(addedCoinsShowEaseType);
        });
        Tween.LocalPosition(popup, Vector3.Zero, addedCoinsShowDuration).Ease(addedCoinsShowEaseType).Then(() => popup.SetActive(false));
        m_hasAddedCoins = true;
    }
}
