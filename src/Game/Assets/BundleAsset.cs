namespace Vornhale.Game;

/// <summary>One piece of content, and the shared assets that use it while its bundle is loaded.</summary>
public abstract class BundleAsset : IComparable<BundleAsset>
{
    public Asset? obj;

    public virtual int CompareTo(BundleAsset? other) => string.CompareOrdinal(obj?.Name, other?.obj?.Name);

    public abstract void Link();

    public abstract void Unlink();

    public T? GetObject<T>() where T : class => obj as T;
}
