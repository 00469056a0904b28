namespace Vornhale.Gui;

/// <summary>
/// Runs the garbage collector when nobody will notice: behind a cover, while nothing moves, as it takes a few frames. Just after launch it runs in the
/// background instead, so that the first cover does not stay up longer.
/// </summary>
public sealed class Tidying : Component
{
    /// <summary>Young objects are collected after <see cref="Little"/> allocated bytes, and all objects after <see cref="Much"/>.</summary>
    const long Little = 2_000_000, Much = 20_000_000;
    const float StartSeconds = 3;

    long m_allocatedBefore, m_allocatedBeforeAll;

    protected override void OnFrame()
    {
        var isStart = m_allocatedBefore == 0;
        if (isStart ? Time.RealNow < StartSeconds : ScreenTransitionManager.Instance is not { IsStill: true }) return;
        var allocated = GC.GetTotalAllocatedBytes();
        if (allocated - m_allocatedBefore < Little) return;
        m_allocatedBefore = allocated;
        if (allocated - m_allocatedBeforeAll < Much)
        {
            GC.Collect(1);
            return;
        }
        m_allocatedBeforeAll = allocated;
        GC.Collect(GC.MaxGeneration, isStart ? GCCollectionMode.Forced : GCCollectionMode.Aggressive, blocking: !isStart, compacting: !isStart);
    }
}
