namespace Vornhale.Game;

/// <summary>A piece of music that the player can choose for a mission.</summary>
public sealed class MusicTrack : Component
{
    public string displayName = "";
    public Bundle[] bundles = [];
}
