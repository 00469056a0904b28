namespace Vornhale.Game;

/// <summary>Which networks show adverts, and how often. The game's own server says nothing about this.</summary>
public sealed class OnlineAdsConfig
{
    /// <summary>Ids of the networks, in the order in which they are asked for an advert.</summary>
    public List<string> Queue { get; set; } = [];

    public bool Cycle { get; set; } = true;

    public Dictionary<string, OnlineAdManagerConfig> ManagerConfigDict { get; set; } = [];

    public List<string> IgnoredZones { get; set; } = [];

    public OnlineAdsConfig() { }

    /// <summary>Nothing is read from the table.</summary>
    public OnlineAdsConfig(Dictionary<string, object?> table) => Cycle = false;
}
