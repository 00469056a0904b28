namespace Vornhale.Engine;

/// <summary>
/// Large arrays for a moment: one recipe after the other works in the same memory, where each would leave megabytes behind. The
/// collector may have it whenever nobody cooks or paints.
/// </summary>
public static class Scratch<T> where T : unmanaged
{
    [SurvivesRestart] static readonly WeakReference<T[]?> s_spare = new(null);

    /// <summary>At least as long as asked for, and empty.</summary>
    public static T[] Borrow(int length)
    {
        lock (s_spare)
        {
            if (!s_spare.TryGetTarget(out var spare) || spare.Length < length) return new T[length];
            s_spare.SetTarget(null);
            Array.Clear(spare, 0, length);
            return spare;
        }
    }

    public static void Return(T[] array)
    {
        lock (s_spare) s_spare.SetTarget(array);
    }
}
