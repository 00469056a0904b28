using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The screen for a caught rider. Time slows down, and a second chance is on offer until a ring has run out.</summary>
public sealed partial class GUIScreen_GameDead : GUIScreen
{
    public enum State { SlowingDown, ShowVideo, WaitingForSecondChance, WaitingForABit, SpeedingUp, Finishing }

    const string TimeScaleId = "game_dead";
    const float ResetDuration = 5, PausedDuration = 10000, ReadingTime = 0.3f;

    public float timeScale = 0.15f;
    public float slowDownDuration = 1;
    public float secondChanceDuration = 3;
    public float waitDuration = 1;
    public float speedUpDuration = 1;
    public float finishDuration = 1;
    public float timerShakeAngle = 7;
    public float timerShakeOffset = 5;

    /// <summary>Volume of the world while the offer is open, as if heard from under the snow. Until then, the roar of being caught can be heard.</summary>
    public float buriedVolume = 1;

    /// <summary>How many revivals are free in each save game.</summary>
    public int DefaultCount = 1;

    /// <summary>From this score on, tokens no longer buy a revival.</summary>
    public int LimitScore = 100000;
    public int useTokenCoin = 20;

    public TermLabel? headline;

    /// <summary>Shows that the player gets a flame as well: a booster that comes with every rescue.</summary>
    public SceneObject? blueBoost;
    public SceneObject? iOS_Obj, Android_Obj, tokenIcon;
    public GUITransition? secondChanceTransition;
    public Sprite? fillSprite, fillSpriteAndroid;
    public SceneObject? timerPivotAndroid;

    /// <summary>Has no effect: the ring that is shown belongs to <see cref="timerPivotAndroid"/>.</summary>
    public SceneObject? timerPivot;
    public TextureResourceLoader? iconTexture;
    public Picture? bubulaBackGroundTexture, bubulaDesTexture;
    public Label? bulaBulaLabelDes, tokenLabel;
    public GUIButton? buyButton, CloseButton;

    /// <summary>How many tokens are missing, if the player cannot pay.</summary>
    public Label? missingLabel;

    /// <summary>Takes the place of the buy button when a rescue is no longer for sale.</summary>
    public Label? tooFarLabel;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    bool m_hasToldMission;
    float m_ringTime;

    /// <summary>Whether the second chance of this run is spent.</summary>
    public bool UseResurge { get; set; }

    public State CurrentState => m_stateMachine.State;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateUpdated = OnStateUpdated;
        UseiOSUI(false);
        GUIUtils.Listen(CloseButton, OnCloseButton);
        GUIUtils.Listen(buyButton, OnAndroidReliveButtonClick);
    }

    public void UseiOSUI(bool use)
    {
        iOS_Obj?.SetActive(use);
        Android_Obj?.SetActive(!use);
    }

    public override void OnOpening()
    {
        base.OnOpening();
        Intent.MarkPointer();
        m_hasToldMission = false;
        m_ringTime = secondChanceDuration;
        m_stateMachine.SetState(State.SlowingDown, true);
        OrvikSDKManager.EventWithJson("SHOW_AD_DOOR", "GAME_DEAD");
        if (ItemManager.Instance?.GetItem("Item_Product_Func_relive_2") is { TokenCost: > 0 } price) useTokenCoin = price.TokenCost;
        GUIPiece.Get<GUIPiece_Commentator>()?.UpdatePosition();
        ListenToVideos(true);

        // Tokens that the rider has found on this ride may pay for his rescue.
        Mission.Instance?.CommitCoinsAndTokens();
        ShowCaught();
        ShowOffer();
    }

    public override void OnClosing()
    {
        base.OnClosing();
        ListenToVideos(false);
        ShowPurse(false);

        // However the screen ends, the game must not stay slow or quiet.
        SoundManager.Instance?.DuckChannel(DuckGroup.World, AudioDuckGroupName, 1);
        SetTimeScale(1);
    }

    /// <summary>Clears the pictures only now, as the panel is visible until it has faded.</summary>
    public override void OnClosed()
    {
        base.OnClosed();
        if (bubulaBackGroundTexture is not null) bubulaBackGroundTexture.texture = null;
        if (bubulaDesTexture is not null) bubulaDesTexture.texture = null;
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget) =>
        Player.Instance is null;

    // ---- time ----

    static void SetTimeScale(float scale) => TimeScaleManager.SetTimeScale(TimeScaleId, scale);

    public void ResetTime()
    {
        m_ringTime = ResetDuration;
        m_stateMachine.ResetStartTime();
        SetTimeScale(1);
    }

    public void PauseTime()
    {
        m_ringTime = PausedDuration;
        SetTimeScale(0);
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (!IsOpen || m_stateMachine.State != State.WaitingForSecondChance) return;
        if (focused) ResetTime();
        else PauseTime();
    }

    public override void OnUpdate()
    {
        // A press ends the run if nothing is on offer, or if the offer is over: there is nothing to wait for.
        if (GUICustomInput.WasJumpPressed && (m_stateMachine.State > State.WaitingForSecondChance
            || (IsOfferless && TimeSinceOpen > slowDownDuration + ReadingTime))) EndRun();

        // If this press has closed the screen, its state is no longer updated, as that could slow down what comes next.
        if (IsOpen) m_stateMachine.UpdateState();
    }

    void OnStateUpdated(State state, float t, float gameTime)
    {
        switch (state)
        {
            case State.SlowingDown:
                SetTimeScale(MathUtils.Lerp(1, timeScale, MathUtils.Ratio(t, slowDownDuration)));
                if (t < slowDownDuration) break;
                SoundManager.Instance?.DuckChannel(DuckGroup.World, AudioDuckGroupName, buriedVolume);

                // Fills in the offer again: coins that were still on their way to the rider may have added to his score.
                ShowOffer();
                secondChanceTransition?.Show();
                ShowPurse(Rescue.CurrentPrice == Rescue.Price.Tokens);
                if (fillSprite is not null) fillSprite.fillAmount = 1;
                if (fillSpriteAndroid is not null) fillSpriteAndroid.fillAmount = 1;
                m_stateMachine.SetState(State.WaitingForSecondChance, false);
                if (!Runtime.IsFocused) PauseTime();
                break;
            case State.WaitingForSecondChance:
                if (fillSpriteAndroid is not null) fillSpriteAndroid.fillAmount = 1 - MathUtils.Ratio(t, m_ringTime);
                Shake(timerPivotAndroid);
                if (t < m_ringTime) break;
                secondChanceTransition?.Hide();
                m_stateMachine.SetState(State.WaitingForABit, false);
                break;
            case State.WaitingForABit:
                if (t >= waitDuration) m_stateMachine.SetState(State.SpeedingUp, false);
                break;
            case State.SpeedingUp:
                SetTimeScale(MathUtils.Lerp(timeScale, 1, MathUtils.Ratio(t, speedUpDuration)));
                if (t >= speedUpDuration) m_stateMachine.SetState(State.Finishing, false);
                break;
            case State.Finishing:
                if (t >= finishDuration) EndRun();
                break;
        }
    }

    void Shake(SceneObject? pivot)
    {
        if (pivot is null) return;
        pivot.LocalEulerAngles = new Vector3(0, 0, Wobble(timerShakeAngle));
        pivot.LocalPosition = new Vector3(Wobble(timerShakeOffset), Wobble(timerShakeOffset), 0);
    }

    // Not from Rng, so that the same seed still gives the same course.
    static float Wobble(float reach) => (Random.Shared.NextSingle() * 2 - 1) * reach;

    /// <summary>Ends the run without a second chance, once for each time the player is caught.</summary>
    void EndRun()
    {
        if (m_hasToldMission || !IsOpen) return;
        m_hasToldMission = true;
        SetTimeScale(1);
        Mission.Instance?.OnDeadScreenFinished();
    }

    void OnCloseButton(GUIButton button) => EndRun();

    /// <summary>Declines the second chance, even before the button for that has appeared.</summary>
    public override bool OnBack()
    {
        EndRun();
        return true;
    }
}
