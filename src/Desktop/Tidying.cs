using Vornhale.Engine;

namespace Vornhale.Desktop;

/// <summary>
/// The start leaves more garbage behind than the game keeps, and every run cooks and paints something new. It is cleared while the title
/// stands still, and behind the cover before the next run: that takes a frame or two, which nobody shall miss.
/// </summary>
sealed class Tidying : Component
{
    const long Much = 20_000_000;

    long m_allocatedBefore;

    protected override void OnFrame()
    {
        if (GUIScreenManager.CurrentScreen is not (GUIScreen_GameLoad or GUIScreen_Title { IsTransitioning: false, TimeSinceOpen: > 1 })) return;
        var allocated = GC.GetTotalAllocatedBytes();
        if (allocated - m_allocatedBefore < Much) return;
        m_allocatedBefore = allocated;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }
}
