namespace Vornhale.Game;

/// <summary>Watches for one kind of feat and reports it to the manager that made it.</summary>
public abstract class Stunt : Component
{
    public StuntManager Manager { get; internal set; } = null!;

    protected abstract override void OnEnabled();

    protected abstract override void OnDisabled();

    public virtual void OnReset() { }

    /// <summary>The player was caught in the middle of a feat, which must not be paid after the rescue.</summary>
    protected static bool WasCaught => Player.Instance is Player_Dead;

    protected void Report(int score, string description, int comboIncrease = 1, bool ignited = false) =>
        Manager.AddScore(score, description, comboIncrease, ignited);

    /// <summary>The first entry of this kind.</summary>
    protected static T? Find<T>(T[] entries, string category, Func<T, string> categoryOf) where T : class
    {
        foreach (var entry in entries)
            if (categoryOf(entry) == category) return entry;
        return null;
    }
}
