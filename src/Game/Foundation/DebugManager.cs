namespace Vornhale.Game;

/// <summary>The switch of all debugging aids.</summary>
public sealed class DebugManager : Component
{
    static DebugManager? s_instance;

    public static DebugManager? Instance => s_instance.OrNull();

    public static bool DebugEnabled => false;
}
