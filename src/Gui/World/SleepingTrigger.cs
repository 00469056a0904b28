namespace Vornhale.Gui;

/// <summary>Somebody asleep, who stirs when anything passes and is gone once the run begins.</summary>
public sealed class SleepingTrigger : Component
{
    enum State { Asleep, Noticing, Stirring, Awake }

    public ModelRenderer? model;
    public string stirAnimationBool = "sleep_stir";

    /// <summary>Seconds until the sleeper stirs, and seconds that the stirring lasts.</summary>
    public float stirDelay = 0.15f, stirDuration = 0.25f;

    /// <summary>Particles of breath and snoring.</summary>
    public List<ParticleSystem> particles = [];
    public List<SoundEffect> sounds = [];

    State m_state;
    float m_timer;
    bool m_isTriggered, m_isAboutToStart;

    protected override void OnEnabled()
    {
        // Begins as if he were stirring, so that he settles down in the first frame, when his figure and his sounds are there.
        (m_state, m_timer) = (State.Stirring, 0);
        m_isTriggered = m_isAboutToStart = false;
        if (GUIScreen.Get<GUIScreen_GameLoad>() is { } cover) cover.Opened += OnGameLoadScreenOpened;
        Mission.PlayerSpawned += OnPlayerSpawned;
    }

    protected override void OnDisabled()
    {
        if (GUIScreen.Get<GUIScreen_GameLoad>() is { } cover) cover.Opened -= OnGameLoadScreenOpened;
        Mission.PlayerSpawned -= OnPlayerSpawned;
    }

    protected override void OnTriggerEnter(Collider own, Collider other) => m_isTriggered = true;

    public void OnGameLoadScreenOpened(GUIScreen screen) => m_isAboutToStart = true;

    // Switched off a moment later, and not while the event is being raised.
    public void OnPlayerSpawned(Player player) => CallLater(Deactivate, 0);

    public void Deactivate() => Object.SetActive(false);

    protected override void OnFrame()
    {
        m_timer -= Time.Delta;
        switch (m_state)
        {
            case State.Asleep when m_isTriggered || m_isAboutToStart:
                (m_state, m_timer) = (State.Noticing, stirDelay);
                break;
            case State.Noticing when m_timer <= 0:
                SetStirring(true);
                (m_state, m_timer) = (m_isAboutToStart ? State.Awake : State.Stirring, stirDuration);
                break;
            case State.Stirring when m_timer <= 0:
                SetStirring(false);
                m_isTriggered = false;
                m_state = State.Asleep;
                break;
        }
    }

    void SetStirring(bool isStirring)
    {
        foreach (var system in particles) system.Emission = !isStirring;
        foreach (var sound in sounds)
            if (isStirring) sound.StopSound();
            else sound.PlaySound();
        model?.SetBool(stirAnimationBool, isStirring);
    }
}
