using System.Numerics;

namespace Vornhale.Game;

/// <summary>What hunts the player. A level has at most one, and it goes with the location.</summary>
public abstract partial class Threat : Component
{
    public FXCameraShake? cameraShake;

    /// <summary>Kind of threat. Its sign, its headline and its narrow escape are found by this word.</summary>
    public string category = "";

    /// <summary>How it holds whoever it has caught; without one the location's own.</summary>
    public Player? deadPlayerPrefab;

    static Threat? s_instance;

    public static Threat? Instance => s_instance.OrNull();

    /// <summary>Whether a point is caught.</summary>
    public abstract bool Contains(Vector3 point);

    /// <summary>Where the closing views look.</summary>
    public virtual Vector3 GetCameraTarget() => Object.Position;

    public virtual float GetDistanceToPoint(Vector3 point) => Vector3.Distance(Object.Position, point);

    protected override void OnCreated()
    {
        s_instance = this;
        Location.Unloaded += OnLocationUnloaded;
    }

    protected override void OnDestroyed() => Location.Unloaded -= OnLocationUnloaded;

    void OnLocationUnloaded() => Object.Destroy();

    /// <summary>Rolls on silently behind the closing screen.</summary>
    protected static void FadeSound(AudioSource? audio)
    {
        if (audio is null) return;
        var target = Screens.Current.IsAt(Station.Result) ? 0 : 1;
        audio.volume = MathUtils.Lerp(audio.volume, target, 5 * Time.Delta);
    }
}
