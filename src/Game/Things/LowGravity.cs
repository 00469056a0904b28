/*
 * Runs a timed effect that starts when the player sets off a trigger of the right category.
 * Activate hooks Lighten into the location's gravity and changes the sound, OnFrame fades the
 * shake and the disorientation by the effect's age, and Deactivate undoes it all. Another touch
 * while it is active restarts the clock without activating again. The end comes when the time is
 * up, the location is unloaded or the component is disabled.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Lowers gravity and muffles the music for a while after the player has touched a gravitron, a fairground ring.</summary>
public sealed class LowGravity : Singleton<LowGravity>
{
    public string multiEffectTriggerCategory = "gravitron";
    public float duration = 12;

    /// <summary>Gravity pulls no harder than this while it is low.</summary>
    public float gravity = -20;
    public Sound? soundOnEnable, soundBeforeDisable;
    public float soundBeforeDisableTime = 11;

    /// <summary>Shown while gravity is low, and kept in front of the camera.</summary>
    public SceneObject? effectsNode;
    public FXCameraShake? cameraShake;
    public EaseKind cameraShakeEaseFunc = EaseKind.QuartIn;
    public ParticleSystem? particleSystem;
    /// <summary>
    /// Seconds since the last touch, like soundBeforeDisableTime. With the defaults, the particles
    /// change at 10, the warning sounds at 11 and the effect ends after 12.
    /// </summary>
    public float particleGravityBeforeDisable = -30, particleGravityBeforeDisableTime = 10;
    public DisorientAcceleration? disorientAccel;
    public EaseKind disorientAccelEaseFunc = EaseKind.QuartIn;

    public static event Action? Activated, Deactivated;

    float m_shakeMagnitude, m_usualDrag, m_usualParticleGravity, m_startTime;
    bool m_hasWarned;
    /// <summary>
    /// The gravity that Lighten was added to, kept so that Deactivate removes it from the same
    /// object even if the location has changed since.
    /// </summary>
    ModifiableFloat? m_heldGravity;

    public bool IsActive { get; private set; }

    /// <summary>
    /// Goes below zero once the time is up, so it means something only while IsActive is true.
    /// </summary>
    public float TimeRemaining => duration - Age;

    public string AudioDuckGroupName => Name;

    float Age => Time.Now - m_startTime;

    protected override void OnCreated()
    {
        base.OnCreated();
        // The usual values are read once, before OnFrame overwrites them. By the end the shake has
        // faded to about 0, so its own field could not serve the next run.
        m_shakeMagnitude = cameraShake?.magnitude ?? 0;
        (m_usualDrag, m_usualParticleGravity) = (particleSystem?.drag ?? 0, particleSystem?.gravity ?? 0);
    }

    protected override void OnEnabled()
    {
        MultiEffectTrigger.PlayerTriggeredMultiEffect += OnPlayerTriggered;

        // A new run begins with the usual gravity.
        Location.Unloaded += Deactivate;
        Location.OriginChanged += MoveEffects;
        effectsNode?.SetActive(false);
    }

    protected override void OnDisabled()
    {
        MultiEffectTrigger.PlayerTriggeredMultiEffect -= OnPlayerTriggered;
        Location.Unloaded -= Deactivate;
        Location.OriginChanged -= MoveEffects;
        Deactivate();
    }

    void MoveEffects(Vector3 offset)
    {
        if (effectsNode is not null) effectsNode.Position += offset;
    }

    void OnPlayerTriggered(Player player, MultiEffectTrigger trigger)
    {
        if (trigger.category != multiEffectTriggerCategory) return;
        m_startTime = Time.Now;
        m_hasWarned = false;
        // Needed when the touch comes during the last seconds, after OnFrame has already changed
        // the particles.
        LetParticlesRise();
        // Activating twice would add Lighten twice, while Deactivate removes it once.
        if (!IsActive) Activate();
    }

    void Activate()
    {
        IsActive = true;
        m_heldGravity = Location.Instance?.environmentSettings.gravity;
        if (m_heldGravity is not null) m_heldGravity.addCallback += Lighten;
        SoundManager.Instance?.PlaySound(soundOnEnable, SoundGroup.UI);
        SoundManager.Instance?.DuckChannel(DuckGroup.Music, AudioDuckGroupName, 0.8f);
        SoundManager.Instance?.SetMusicLowpass(AudioDuckGroupName, true, false);

        // Moved in front of the camera before they are shown, as some effects start at once.
        KeepBeforeView();
        effectsNode?.SetActive(true);
        Activated?.Invoke();
    }

    void KeepBeforeView()
    {
        if (effectsNode is not null && MainCamera.Instance is { } view) effectsNode.Position = view.Object.Position with { Z = effectsNode.Position.Z };
    }

    /// <summary>
    /// Gravity is negative, so the larger value is the weaker pull: -35 becomes -20, while -10
    /// stays as it is.
    /// </summary>
    void Lighten(ref float value) => value = MathF.Max(value, gravity);

    void LetParticlesRise()
    {
        if (particleSystem is not null) (particleSystem.drag, particleSystem.gravity) = (m_usualDrag, m_usualParticleGravity);
    }

    protected override void OnFrame()
    {
        if (!IsActive) return;
        var part = MathUtils.Clamp01(Age / duration);
        KeepBeforeView();
        // With QuartIn the shake holds long and drops late: at half time the eased value is 0.5 to
        // the fourth, 0.0625, which leaves about 94% of the magnitude.
        if (cameraShake is not null) cameraShake.magnitude = (1 - Easing.Evaluate(cameraShakeEaseFunc, part)) * m_shakeMagnitude;
        if (disorientAccel is not null) disorientAccel.Strength = 1 - Easing.Evaluate(disorientAccelEaseFunc, part);
        // The sign is turned round, so the default of -30 sets a particle gravity of 30.
        if (Age > particleGravityBeforeDisableTime && particleSystem is not null)
            (particleSystem.drag, particleSystem.gravity) = (0, -particleGravityBeforeDisable);
        if (Age >= soundBeforeDisableTime && !m_hasWarned)
        {
            m_hasWarned = true;
            SoundManager.Instance?.PlaySound(soundBeforeDisable, SoundGroup.UI);
        }
        if (Age > duration) Deactivate();
    }

    void Deactivate()
    {
        // Lets callers end the effect at any time, and keeps Deactivated to one call for each
        // activation.
        if (!IsActive) return;
        IsActive = false;
        effectsNode?.SetActive(false);
        particleSystem?.Clear();
        SoundManager.Instance?.DuckChannel(DuckGroup.Music, AudioDuckGroupName, 1);
        SoundManager.Instance?.SetMusicLowpass(AudioDuckGroupName, false, false);
        if (m_heldGravity is not null) m_heldGravity.addCallback -= Lighten;
        m_heldGravity = null;
        Deactivated?.Invoke();
    }
}
