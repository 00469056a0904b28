namespace Vornhale.Game;

/// <summary>Takes photos of the ride. For those that the game takes by itself, slows time to a stop, and then lets it run again. Works in real time.</summary>
public sealed class TrickShotManager : Component
{
    public enum State { None = 0, Offering = 1, WaitingForTrick = 2, Entering = 3, Photographing = 4, Exiting = 5 }

    const string TimeScaleId = "game_trickshot";

    /// <summary>Category of the collectables that offer a photo; empty means any.</summary>
    public string collectableCategory = "trickshot";
    public float offeringDuration = 1.5f;

    /// <summary>Seconds in which time slows down, and in which it speeds up again.</summary>
    public float timeEffectDuration = 0.3f;

    static TrickShotManager? s_instance;

    /// <summary>Raised with the photo's id, and whether it was taken without the player asking for it.</summary>
    public static event Action<int, bool>? PhotoTaken;

    public static event Action? TrickShotTaken;

    public static event Action<State>? StateChanged;

    State m_state;
    float m_stateBeginTime, m_waitForTrickDuration;
    bool m_isPauseTrickShot, m_hasPerformedTrick, m_owesCatch;

    public static TrickShotManager? Instance => s_instance.OrNull();

    public State CurrentState => m_state;

    public bool IsTakingPauseTrickShot => m_isPauseTrickShot;

    /// <summary>Seconds for which a photo has been on offer. If none is, this is <see cref="offeringDuration"/>.</summary>
    public float OfferingTimer => m_state == State.Offering ? StateTime : offeringDuration;

    public float StateTime => Time.RealNow - m_stateBeginTime;

    public static bool DisableAutomaticPhotos
    {
        get => Preferences.GetInt("disable_automatic_photos") == 1;
        set
        {
            Preferences.SetInt("disable_automatic_photos", value ? 1 : 0, isChosen: true);
            CollectableManager.Instance?.RefreshCanSpawnStates();
        }
    }

    protected override void OnCreated()
    {
        s_instance = this;
        Collectable.OnPlayerCollect += OnPlayerCollect;
        Player.TrickStarted += OnTrickStarted;
        Mission.Stopped += OnRunStopped;
    }

    protected override void OnDestroyed()
    {
        Collectable.OnPlayerCollect -= OnPlayerCollect;
        Player.TrickStarted -= OnTrickStarted;
        Mission.Stopped -= OnRunStopped;
    }

    static void SetTimeScale(float scale) => TimeScaleManager.SetTimeScale(TimeScaleId, scale);

    void SetState(State state)
    {
        if (state == m_state) return;
        if (m_state == State.Photographing) Screens.Insist(this, Screens.Current.PutCameraAway);
        if (state == State.Photographing && !Screens.Current.TakeOutCamera(isAutomatic: !m_isPauseTrickShot))
        {
            SetTimeScale(1);
            state = State.None;
        }
        Enter(state);
    }

    void Enter(State state)
    {
        m_state = state;
        m_stateBeginTime = Time.RealNow;
        if (state is State.None or State.Offering && MainCamera.Instance is { } camera) camera.EnableModelLookAt = state == State.Offering;
        StateChanged?.Invoke(state);
    }

    // ---- what happens ----

    public void TakePauseTrickShot()
    {
        if (m_state != State.None) return;
        m_isPauseTrickShot = true;
        SetState(State.Photographing);
    }

    void OnPlayerCollect(Player player, Collectable collectable)
    {
        if (m_state != State.None || (collectableCategory.Length > 0 && collectable.category != collectableCategory)) return;
        m_isPauseTrickShot = m_hasPerformedTrick = false;
        SetState(State.Offering);
    }

    void OnTrickStarted(Player player, Player.Trick trick)
    {
        if (m_state != State.Offering) return;
        SetState(State.WaitingForTrick);

        // Not from Rng, so that the same seed still gives the same course.
        m_waitForTrickDuration = MathUtils.Lerp(trick.trickShotDelay.min, trick.trickShotDelay.max, Random.Shared.NextSingle());
    }

    public void OnPhotoTaken(int photoId)
    {
        if (m_state != State.Photographing) return;
        SetState(State.Exiting);
        PhotoTaken?.Invoke(photoId, !m_isPauseTrickShot);
        if (!m_isPauseTrickShot && m_hasPerformedTrick) TrickShotTaken?.Invoke();
    }

    public void OnPhotoCancelled()
    {
        if (m_state == State.Photographing) SetState(State.Exiting);
    }

    public void OnPauseOpening()
    {
        SetTimeScale(1);
        SetState(State.None);
    }

    /// <summary>Called when a run has ended. The camera's screen need not be closed, as the screen that follows takes its place by itself.</summary>
    void OnRunStopped()
    {
        m_owesCatch = false;
        SetTimeScale(1);
        if (m_state != State.None) Enter(State.None);
    }

    /// <summary>Delays what follows a catch while a photo is being offered or taken. Returns false if there is no photo to wait for.</summary>
    public bool DelaysCatch()
    {
        if (m_state is State.None or State.Exiting) return false;
        return m_owesCatch = true;
    }

    // ---- each frame ----

    protected override void OnFrame()
    {
        switch (m_state)
        {
            case State.Offering when StateTime >= offeringDuration:
                TakePhoto();
                break;
            case State.WaitingForTrick when StateTime >= m_waitForTrickDuration:
                m_hasPerformedTrick = true;
                TakePhoto();
                break;
            case State.Entering when StateTime >= timeEffectDuration:
                SetTimeScale(0);
                SetState(State.Photographing);
                break;
            case State.Entering:
                SetTimeScale(1 - StateTime / timeEffectDuration);
                break;
            case State.Exiting when m_isPauseTrickShot:
                SetState(State.None);
                break;
            case State.Exiting when StateTime >= timeEffectDuration:
                SetTimeScale(1);
                SetState(State.None);
                break;
            case State.Exiting:
                SetTimeScale(StateTime / timeEffectDuration);

                // The camera's screen holds time while it closes. Until it lets go, there is nothing to speed up.
                if (Time.Scale == 0) m_stateBeginTime = Time.RealNow;
                break;
        }
        if (!m_owesCatch || m_state is not (State.None or State.Exiting) || Screens.Current.IsBlocked || Screens.Current.IsAt(Station.Paused)) return;
        m_owesCatch = false;
        Mission.Instance?.AfterCatch();
    }

    void TakePhoto()
    {
        SetTimeScale(0);
        SetState(State.Entering);
    }
}
