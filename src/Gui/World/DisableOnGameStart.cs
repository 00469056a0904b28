namespace Vornhale.Gui;

/// <summary>Decoration of the start that falls silent when a run begins. Around the cabin the wind lies down while somebody is inside.</summary>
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

    // A moment later: others still hear of the same player.
    void OnPlayerSpawned(Player player) => CallLater(Deactivate, 0);

    public void Deactivate() => Object.SetActive(false);
}
