namespace Vornhale.Game;

/// <summary>Where bundles come from that are not part of the game. None are published yet, so there is no source.</summary>
public static class PackedBundles
{
    public static IPackedBundleSource? Source { get; set; }
}
