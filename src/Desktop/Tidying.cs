using Vornhale.Engine;

namespace Vornhale.Desktop;

/// <summary>The start leaves more garbage behind than the game keeps. It is cleared once, when the title stands still: nobody misses that frame.</summary>
sealed class Tidying : Component
{
    protected override void OnFrame()
    {
        if (GUIScreen.Get<GUIScreen_Title>() is not { IsOpen: true, TimeSinceOpen: > 1 }) return;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        Object.Destroy();
    }
}
