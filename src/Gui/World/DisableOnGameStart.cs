namespace Vornhale.Gui;

/// <summary>Decoration around the start: its particles and sounds stop when a run begins. The particles also stop while somebody is inside the cabin.</summary>
public sealed class DisableOnGameStart : Component
{
    public List<ParticleSystem> particles = [];
    public List<SoundEffect> sounds = [];

    protected override void OnEnabled()
    {
        SetEmission(true);
        if (GUIScreen.Get<GUIScreen_GameLoad>() is { } cover) cover.Opened += OnGameLoadOpened;
        if (GUIScreen.Get<GUIScreen_Hub>() is { } cabin)
        {
            cabin.Opening += OnHubOpening;
            cabin.Closing += OnHubClosing;
        }
        Mission.PlayerSpawned += OnPlayerSpawned;
    }

    protected override void OnDisabled()
    {
        if (GUIScreen.Get<GUIScreen_GameLoad>() is { } cover) cover.Opened -= OnGameLoadOpened;
        if (GUIScreen.Get<GUIScreen_Hub>() is { } cabin)
        {
            cabin.Opening -= OnHubOpening;
            cabin.Closing -= OnHubClosing;
        }
        Mission.PlayerSpawned -= OnPlayerSpawned;
    }

    void SetEmission(bool on)
    {
        foreach (var system in particles)
            if (system.OrNull() is { } live) live.Emission = on;
    }

    void OnHubOpening(GUIScreen screen) => SetEmission(false);

    void OnHubClosing(GUIScreen screen) => SetEmission(true);

    void OnGameLoadOpened(GUIScreen screen)
    {
        SetEmission(false);
        foreach (var sound in sounds) sound.OrNull()?.StopSound();
    }

    // Switched off a moment later, and not while the event is being raised.
    void OnPlayerSpawned(Player player) => CallLater(Deactivate, 0);

    public void Deactivate() => Object.SetActive(false);
}
