namespace Vornhale.Game;

/// <summary>The switch of all debugging aids.</summary>
public static class DebugManager
{
    public static bool DebugEnabled => false;
}
