namespace Vornhale.Content;

static partial class Kinds
{
    // What breaks, or is gone once it was touched.
    public const string Rock = "rock", Spikes = "spikes", Fence = "fence", Snowman = "snowman", Hat = "snowman_hat";

    // What one slides on.
    public const string Rail = "rail", Roof = "roof", Wire = "wire", Track = "track", Boost = "boost", Campfire = "campfire";

    public const string Coin = "coin", Token = "token";
}
