namespace Vornhale.Game;

/// <summary>Watches for one kind of feat and reports it to its manager.</summary>
public abstract class Stunt : Component
{
    public StuntManager Manager { get; internal set; } = null!;

    protected abstract override void OnEnabled();

    protected abstract override void OnDisabled();

    public virtual void OnReset() { }

    /// <summary>Whether the player has been caught. A feat that was interrupted by this must not earn points after the rescue.</summary>
    protected static bool WasCaught => Player.Instance is Player_Dead;

    protected void Report(int score, string description, int comboIncrease = 1, bool ignited = false) =>
        Manager.AddScore(score, description, comboIncrease, ignited);

    /// <summary>Returns the first entry of this category.</summary>
    protected static T? Find<T>(T[] entries, string category, Func<T, string> categoryOf) where T : class
    {
        foreach (var entry in entries)
            if (categoryOf(entry) == category) return entry;
        return null;
    }
}
