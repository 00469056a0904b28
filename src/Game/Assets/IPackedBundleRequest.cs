namespace Vornhale.Game;

/// <summary>A packed bundle on its way.</summary>
public interface IPackedBundleRequest
{
    bool IsDone { get; }

    /// <summary>0 to 1.</summary>
    float Progress { get; }

    /// <summary>Null when it failed, and for downloads.</summary>
    IPackedBundle? Bundle { get; }

    void Cancel();
}
