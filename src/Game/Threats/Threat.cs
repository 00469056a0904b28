using System.Numerics;

namespace Vornhale.Game;

/// <summary>What hunts the player. There is at most one threat at a time, and it is destroyed together with the location.</summary>
public abstract partial class Threat : Component
{
    public FXCameraShake? cameraShake;

    /// <summary>Kind of threat. Its warning sign, its headline and the stunt of narrowly escaping it are found by this word.</summary>
    public string category = "";

    /// <summary>The body that a rider gets once he is caught; if null, the location's own is used.</summary>
    public Player? deadPlayerPrefab;

    /// <summary>Visible height of the threat, measured from its position.</summary>
    public float seenHeight = 10;

    /// <summary>Roughly where the threat's eyes are, if it has any.</summary>
    public Vector3 Face => Object.Position + new Vector3(0, 0.7f * seenHeight, 0);

    static Threat? s_instance;

    AudioSource? m_audioSource;
    Impatience? m_impatience;

    public static Threat? Instance => s_instance.OrNull();

    /// <summary>Whether the threat catches a rider at this point.</summary>
    public abstract bool Contains(Vector3 point);

    /// <summary>The point that the camera follows once the run is over.</summary>
    public virtual Vector3 GetCameraTarget() => Object.Position;

    public virtual float GetDistanceToPoint(Vector3 point) => Vector3.Distance(Object.Position, point);

    protected override void OnCreated()
    {
        s_instance = this;
        Location.Unloaded += OnLocationUnloaded;
        Location.OriginChanged += OnLocationOriginChanged;
    }

    protected override void OnStarted()
    {
        m_audioSource = Object.Get<AudioSource>();
        m_impatience = Object.Get<Impatience>();
        (m_initialCloseSpeed, m_initialFarSpeed) = (closeSpeed, farSpeed);
    }

    protected override void OnDestroyed()
    {
        Location.Unloaded -= OnLocationUnloaded;
        Location.OriginChanged -= OnLocationOriginChanged;

        // The static reference must not keep the whole location in memory.
        if (ReferenceEquals(s_instance, this)) s_instance = null;
    }

    void OnLocationUnloaded() => Object.Destroy();

    /// <summary>Moves the threat with everything that it drags along.</summary>
    public void Move(Vector3 offset) => OnLocationOriginChanged(offset);

    /// <summary>Moves the threat to this distance behind the rider.</summary>
    public void PlaceBehind(Player rider, float gap)
    {
        if (PhysicsManager.Instance is not { } physics) return;
        Vector3 place = Object.Position, to = place with { X = rider.Object.Position.X - gap };

        // The course far behind him may already be gone, and then there is no height to measure.
        if (this is not FrontThreat && physics.GetGroundHeight(to.X, out var ground))
            to.Y = ground + (physics.GetGroundHeight(place.X, out var old) ? place.Y - old : 3);
        Move(to - place);
    }

    protected virtual void OnLocationOriginChanged(Vector3 offset) => Object.Position += offset;

    /// <summary>Fades the sound out while the result is shown, and in again afterwards.</summary>
    protected void FadeSound() => Fade(m_audioSource);

    protected static void Fade(AudioSource? source)
    {
        if (source is null) return;
        var target = Screens.Current.IsAt(Station.Result) ? 0 : 1;
        source.volume = MathUtils.Lerp(source.volume, target, 5 * Time.Delta);
    }
}
