namespace Vornhale.Game;

/// <summary>A packed bundle that is being downloaded or opened.</summary>
public interface IPackedBundleRequest
{
    bool IsDone { get; }

    /// <summary>0 to 1.</summary>
    float Progress { get; }

    /// <summary>Null if the request has failed, and for downloads.</summary>
    IPackedBundle? Bundle { get; }

    void Cancel();
}
