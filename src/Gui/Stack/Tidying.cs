namespace Vornhale.Gui;

/// <summary>
/// The start leaves more garbage behind than the game keeps, and so does every run and every change of place. To clear it takes a few frames:
/// that is done behind a cover, while it stands still, or the collector would come in the middle of what follows. What the start leaves is
/// cleared beside the game, as its cover shall not last longer.
/// </summary>
public sealed class Tidying : Component
{
    /// <summary>Bytes after which the young are cleared, and after which everything is.</summary>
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
