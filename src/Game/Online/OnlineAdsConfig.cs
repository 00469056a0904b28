namespace Vornhale.Game;

/// <summary>Whose adverts come when. The game's own server says nothing about it.</summary>
public sealed class OnlineAdsConfig
{
    /// <summary>Ids of the networks, in the order in which they take turns.</summary>
    public List<string> Queue { get; set; } = [];

    public bool Cycle { get; set; } = true;

    public Dictionary<string, OnlineAdManagerConfig> ManagerConfigDict { get; set; } = [];

    public List<string> IgnoredZones { get; set; } = [];

    public OnlineAdsConfig() { }

    /// <summary>Nothing is read from the table.</summary>
    public OnlineAdsConfig(Dictionary<string, object?> table) => Cycle = false;
}
