namespace Vornhale.Game;

/// <summary>Photos of tricks: offers one, slows time, and lets it run again.</summary>
public sealed class TrickShotManager : Component
{
    public enum State { None = 0, Offering = 1, WaitingForTrick = 2, Entering = 3, Photographing = 4, Exiting = 5 }

    /// <summary>What offers a photo when it is collected; empty means anything.</summary>
    public string collectableCategory = "trickshot";
    public float offeringDuration = 1.5f;

    /// <summary>Seconds in which time slows down, and in which it returns.</summary>
    public float timeEffectDuration = 0.3f;

    static TrickShotManager? s_instance;

    /// <summary>The photo's id, and whether nobody asked for it.</summary>
    public static event Action<int, bool>? PhotoTaken;

    public static event Action? TrickShotTaken;

    public static TrickShotManager? Instance => s_instance.OrNull();

    public State CurrentState => State.None;

    public bool IsTakingPauseTrickShot => false;

    /// <summary>Seconds for which a photo has been on offer; without an offer its whole duration.</summary>
    public float OfferingTimer => offeringDuration;

    public float StateTime => 0;

    public static bool DisableAutomaticPhotos
    {
        get => Preferences.GetInt("disable_automatic_photos") == 1;
        set => Preferences.SetInt("disable_automatic_photos", value ? 1 : 0);
    }

    protected override void OnCreated() => s_instance = this;

    public void TakePauseTrickShot() { }
}
