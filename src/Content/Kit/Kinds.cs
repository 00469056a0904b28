namespace Vornhale.Content;

/// <summary>Words by which the rules know bodies and things. They are compared letter by letter, so they are written here only.</summary>
static class Kinds
{
    public const string Skier = "skier", Penguin = "penguin", Yeti = "yeti", Reindeer = "reindeer";

    public const string Rock = "rock", Spikes = "spikes", Fence = "fence", Snowman = "snowman", Hat = "snowman_hat";

    public const string Rail = "rail", Roof = "roof", Wire = "wire", Boost = "boost", Campfire = "campfire";

    public const string Coin = "coin", Token = "token", Avalanche = "avalanche";
}
