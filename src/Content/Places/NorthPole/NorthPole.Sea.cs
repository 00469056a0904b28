namespace Vornhale.Content;

// Where the ice ends. Skiers skip across the water if they tap each time they touch it.
static partial class NorthPole
{
    const string OpenWater = "open water", WideWater = "wide water", WidestWater = "widest water";

    /// <summary>Nobody meets the wide waters before this distance, except in hard mode.</summary>
    const float FarOut = 4000;

    /// <summary>
    /// Coins along the first hop only. Each complete row makes a rider's flames hotter, and with a row along every hop, they would carry him across by
    /// themselves.
    /// </summary>
    [Asset("Chains/coins_first_hop")]
    static SceneObject FirstHop() => CoinChains.Hung("coins_first_hop", 7, 4, 0.78f, 0.0275f);

    static Slope Crossing(Slope slope, float width, params (float Out, string Creature)[] swimmers) => slope
        .To(50, 0, 0).Sea(width, Ice, "Chains/coins_first_hop", swimmers).End(50, 0).PutOneOf(14, s_hurdles).PutOneOf(width + 132, s_hurdles);

    /// <summary>
    /// The first sea, a part of every course. A chick that is bathing there shows how to hop across. The wide ice narrows to a floe before the sea and widens
    /// again after it. Otherwise, the ground behind the track, which falls away gently, would show under water.
    /// </summary>
    static Slope FirstSea() => new Slope("ice breaks up").Dress(land => land.Into(s_floe)).To(60, 0.8f, 0).End(60, -0.8f)
        .Then(Crossing(new Slope("first sea").Dress(_ => s_floe), 44, (13, BathingAnimals.Chick))
            .Then(new Slope("ice closes").Dress(land => s_floe.Into(land)).To(40, 0.8f, 0).End(50, -0.8f)));

    static Slope Narrow() => Crossing(new Slope(OpenWater).Dress(Empty), 44);

    static Slope[] Sailing() =>
    [
        Crossing(Crossing(new Slope("open sea").Often(3), 44, (12, BathingAnimals.Pup)).Or(), 60, (14, BathingAnimals.Chick), (19, BathingAnimals.Chick)),
        Crossing(Crossing(new Slope(WideWater).From(FarOut).Often(2), 76, (14, BathingAnimals.Pup), (20, BathingAnimals.Chick)).Or(), 92,
            (46, BathingAnimals.Bear)),
        Crossing(new Slope(WidestWater).From(FarOut), 120, (60, BathingAnimals.Bear), (16, BathingAnimals.Pup)),
    ];
}
