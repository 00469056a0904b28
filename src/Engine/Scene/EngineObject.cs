namespace Vornhale.Engine;

/// <summary>
/// A scene object or a component. Call <see cref="EngineObjectExtensions.OrNull{T}"/> before <c>?.</c> and <c>is null</c>: a destroyed object equals null, but
/// they do not notice.
/// </summary>
public abstract class EngineObject
{
    // Templates outlive a game, so their numbers must never be used again.
    [SurvivesRestart] static int s_lastId;

    internal bool m_isDestroyed;

    protected EngineObject() => TakeNewId();

    /// <summary>A unique number, never used again in the same process.</summary>
    public int Id { get; private set; }

    public bool IsDestroyed => m_isDestroyed;

    // Safe to call from several threads, as templates may be built in the background.
    internal void TakeNewId() => Id = Interlocked.Increment(ref s_lastId);

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        if (ReferenceEquals(a, b)) return true;
        if (a is null) return b!.m_isDestroyed;
        return b is null && a.m_isDestroyed;
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => Id;
}

public static class EngineObjectExtensions
{
    /// <summary>A real null for a destroyed object, so that <c>?.</c> and <c>??</c> can be trusted.</summary>
    public static T? OrNull<T>(this T? value) where T : EngineObject => value is null || value.m_isDestroyed ? null : value;
}
