namespace Vornhale.Game;

/// <summary>A rocket on the skier's back that unfolds, waits a moment and launches.</summary>
public sealed class PocketRocket : Component
{
    const float MaxSpeedForAirPushBefore = 10;

    /// <summary>
    /// Speed that the rocket adds for a rider who is already about as fast as the rocket, and the top speed up to which it does so: several rockets must not
    /// shoot anybody out of the world.
    /// </summary>
    const float Kick = 20, TopSpeed = 105;

    public float launchDelay = 0.5f;
    public Sound? unfoldSound;
    public Player_Skier? playerSkier;

    /// <summary>Has no effect: the clip that unfolds the rocket moves it.</summary>
    public SceneObject? rocketScaleNode;

    /// <summary>Shown from the launch on.</summary>
    public SceneObject? effects;
    public float speed = 80;

    float m_launchTimer;
    bool m_hasUnfolded;

    protected override void OnEnabled()
    {
        m_launchTimer = launchDelay;
        m_hasUnfolded = false;
        playerSkier!.pushAccelerationSettings.maxSpeedForAirPush = MaxSpeedForAirPushBefore;
        effects?.SetActive(false);
        SoundManager.StopSFX += StopSound;
    }

    protected override void OnDisabled() => SoundManager.StopSFX -= StopSound;

    void StopSound() => Object.Get<AudioSource>()?.Stop();

    protected override void OnFixedStep()
    {
        if (!m_hasUnfolded)
        {
            m_hasUnfolded = true;
            if (unfoldSound?.AnyClip is { } clip) Object.Get<AudioSource>()?.PlayOnce(clip);
        }
        if (m_launchTimer <= 0) return;
        m_launchTimer -= Time.FixedDelta;
        if (m_launchTimer > 0) return;

        // A rider in flames is already about as fast as the rocket, and wants to feel it, too.
        var velocity = playerSkier!.Actor!.Velocity;
        var before = velocity.Length();
        playerSkier.Actor.Velocity = GeometryUtils.Normalised(velocity) * MathF.Max(MathF.Max(speed, before), MathF.Min(before + Kick, TopSpeed));
        playerSkier.pushAccelerationSettings.maxSpeedForAirPush = speed;
        if (effects is not null) SceneObjectUtils.SetActiveRecursively(effects, true);
    }
}
