namespace Vornhale.Game;

/// <summary>A switch for debugging. It is always off, and only <see cref="LogCapture"/> reads it.</summary>
public static class DebugManager
{
    public static bool DebugEnabled => false;
}
