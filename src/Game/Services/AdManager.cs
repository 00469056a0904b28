namespace Vornhale.Game;

/// <summary>Adverts of other networks. There are none.</summary>
public sealed class AdManager : Component
{
    public static bool IsShowingAd => false;

    public static bool CanShowAd(string zoneId, AdType adType) => false;

    public static void ShowAd(string zoneId, AdType adType, Action<bool>? onFinished) => onFinished?.Invoke(false);

    public static bool HasPendingRewards() => false;

    /// <summary>Hands over what adverts have brought; it is gone from here then.</summary>
    public static List<Reward> GetRewards() => [];
}
