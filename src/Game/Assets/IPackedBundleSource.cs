namespace Vornhale.Game;

/// <summary>Downloads packed bundles, keeps them and opens them. A download is kept only when it is complete.</summary>
public interface IPackedBundleSource
{
    bool IsCached(Bundle.PlatformDescriptor bundle);

    IPackedBundleRequest Open(Bundle.PlatformDescriptor bundle);

    IPackedBundleRequest Download(Bundle.PlatformDescriptor bundle);

    void DeleteCached(Bundle.PlatformDescriptor bundle);
}
