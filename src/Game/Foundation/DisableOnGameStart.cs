namespace Vornhale.Game;

/// <summary>Decoration of the start that falls silent when a run begins.</summary>
public sealed class DisableOnGameStart : Component
{
    public List<ParticleSystem> particles = [];
    public List<SoundEffect> sounds = [];

    public void Deactivate() => Object.SetActive(false);
}
