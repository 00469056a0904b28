namespace Vornhale.Game;

/// <summary>Photos of tricks.</summary>
public sealed class TrickShotManager : Component
{
    public enum State { None = 0, Offering = 1, WaitingForTrick = 2, Entering = 3, Photographing = 4, Exiting = 5 }

    static TrickShotManager? s_instance;

    /// <summary>The photo's id, and whether nobody asked for it.</summary>
    public static event Action<int, bool>? PhotoTaken;

    public static event Action? TrickShotTaken;

    public static TrickShotManager? Instance => s_instance.OrNull();

    public State CurrentState => State.None;

    public static bool DisableAutomaticPhotos
    {
        get => Preferences.GetInt("disable_automatic_photos") == 1;
        set => Preferences.SetInt("disable_automatic_photos", value ? 1 : 0);
    }

    protected override void OnCreated() => s_instance = this;

    public void TakePauseTrickShot() { }
}
