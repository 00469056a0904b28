namespace Vornhale.Game;

/// <summary>Plays a sound whenever a strip of arrows ignites the rider.</summary>
public sealed class BoostSound : Component
{
    public Sound? sound;

    protected override void OnEnabled() => BoostTrigger.Boosted += Play;

    protected override void OnDisabled() => BoostTrigger.Boosted -= Play;

    void Play() => SoundManager.Instance?.PlaySound(sound, SoundGroup.World_2D);
}
