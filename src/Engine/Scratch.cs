namespace Vornhale.Engine;

/// <summary>
/// Lends large arrays for a moment. Recipes use the same memory one after another, or each of them would leave megabytes behind. While the memory is not lent,
/// the garbage collector may take it.
/// </summary>
public static class Scratch<T> where T : unmanaged
{
    [SurvivesRestart] static readonly WeakReference<T[]?> s_spare = new(null);

    /// <summary>Returns an array that is at least this long. The part that was asked for is all zeros.</summary>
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
