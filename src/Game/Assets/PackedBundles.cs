namespace Vornhale.Game;

/// <summary>The source of bundles that are not part of the game. No such bundles are published yet, so there is no source.</summary>
public static class PackedBundles
{
    public static IPackedBundleSource? Source { get; set; }
}
