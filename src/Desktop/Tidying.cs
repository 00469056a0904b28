using Vornhale.Engine;

namespace Vornhale.Desktop;

/// <summary>
/// The start leaves more garbage behind than the game keeps, and so does every run and every change of place. To clear it thoroughly takes a
/// few frames: that is done behind a cover, while it stands still. What the start leaves is cleared beside the game, as its cover shall not last longer.
/// </summary>
sealed class Tidying : Component
{
    const long Much = 20_000_000;
    const float StartSeconds = 3;

    long m_allocatedBefore;

    protected override void OnFrame()
    {
        var isStart = m_allocatedBefore == 0;
        if (isStart ? Time.RealNow < StartSeconds : ScreenTransitionManager.Instance is not { IsStill: true }) return;
        var allocated = GC.GetTotalAllocatedBytes();
        if (allocated - m_allocatedBefore < Much) return;
        m_allocatedBefore = allocated;
        GC.Collect(GC.MaxGeneration, isStart ? GCCollectionMode.Forced : GCCollectionMode.Aggressive, blocking: !isStart, compacting: !isStart);
    }
}
