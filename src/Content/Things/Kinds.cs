namespace Vornhale.Content;

static partial class Kinds
{
    // What breaks, or disappears when touched.
    public const string Rock = "rock", Spikes = "spikes", Fence = "fence", Snowman = "snowman", Hat = "snowman_hat";

    // Things to slide along or over.
    public const string Rail = "rail", Roof = "roof", Wire = "wire", Track = "track", Boost = "boost", Campfire = "campfire";

    public const string Coin = "coin", Token = "token";
}
