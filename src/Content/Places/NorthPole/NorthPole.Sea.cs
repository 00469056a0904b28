namespace Vornhale.Content;

// Where the ice ends. Whoever goes on taps each time that he touches the water.
static partial class NorthPole
{
    const string OpenWater = "open water", WideWater = "wide water", WidestWater = "widest water";

    /// <summary>Before this distance nobody meets the wide ones, unless he wants it hard.</summary>
    const float FarOut = 4000;

    /// <summary>The way of the first hop. A row over each of them would light all flames, and those carry him across by themselves.</summary>
    [Asset("Chains/coins_first_hop")]
    static SceneObject FirstHop() => CoinChains.Hung("coins_first_hop", 7, 4, 0.78f, 0.0275f);

    static Slope Crossing(Slope slope, float width, params (float Out, string Creature)[] swimmers) => Crossing(slope, 0, width, swimmers);

    /// <param name="lead">Of usual ice before it.</param>
    static Slope Crossing(Slope slope, float lead, float width, (float Out, string Creature)[] swimmers) => slope
        .To(50, 0, 0).Sea(width, Ice, "Chains/coins_first_hop", swimmers).End(50, 0).PutOneOf(lead + 14, s_hurdles).PutOneOf(lead + width + 132, s_hurdles);

    /// <summary>Everybody comes to this one, and somebody is there already who shows how it is done.</summary>
    static Slope FirstSea() =>
        Crossing(new Slope("first sea").Dress(Empty).To(60, 0.8f, 0).To(60, -0.8f, 0), 120, 44, [(13, Bathers.Chick)]).PutOneOf(70, s_hurdles);

    static Slope Narrow() => Crossing(new Slope(OpenWater).Dress(Empty), 44);

    static Slope[] Sailing() =>
    [
        Crossing(Crossing(new Slope("open sea").Often(3), 44, (12, Bathers.Pup)).Or(), 60, (14, Bathers.Chick), (19, Bathers.Chick)),
        Crossing(Crossing(new Slope(WideWater).From(FarOut).Often(2), 76, (14, Bathers.Pup), (20, Bathers.Chick)).Or(), 92, (46, Bathers.Bear)),
        Crossing(new Slope(WidestWater).From(FarOut), 120, (60, Bathers.Bear), (16, Bathers.Pup)),
    ];
}
