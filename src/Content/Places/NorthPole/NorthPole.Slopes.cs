namespace Vornhale.Content;

static partial class NorthPole
{
    /// <summary>Height of the track above the water.</summary>
    const float Ice = 3;

    static readonly Material s_ground = new("North Pole");

    /// <summary>Wide ice with snow on it, which ends somewhere out there.</summary>
    static readonly Land s_plain = new()
    {
        Ground = new(Surfaces.Snow, Light: Colour.Hex("#E4FAFA"), Shade: Colour.Hex("#B4E0EC"), Lip: Colour.Hex("#F2FFFB")),
        Layers = [Colour.Hex("#C4F0F0"), Colour.Hex("#7CD2DC"), Colour.Hex("#57CBD0"), Colour.Hex("#2F9DB0"), Colour.Hex("#1A5F80"), Colour.Hex("#123E66")],
        Paint = s_ground, Shadow = Colour.Hex("#86C0D8"), Air = Colour.Hex("#4E9CB4"), Joint = 0, Rise = -0.09f, Growth = 7,
        Behind = hill => hill.Groups(Shard).Shine(Colour.Hex("#8FE6D8")),
        Beside =
        [
            new(new(10.5f, 12), new(70, 150), 0.6f, Scenery + "igloo", Scenery + "flags", Scenery + "hole") { Room = 7 },
            new(new(14, 16), new(240, 420), 0.6f, Scenery + "pole") { Room = 8 },
            new(new(12, 13), new(200, 420), 0.35f, Scenery + "deep_frozen") { Room = 4 },
            new(new(19, 22), new(44, 70), 0.8f, Scenery + "frozen_ship", Scenery + "frozen_tug") { Room = 17 },
        ],
        Inside = face => face.Bubbles(Colour.Hex("#E8FFFB")).Cracks(Colour.Hex("#D8FFF8")),
        Below = face => face.Afloat(Ice, 3.4f, Colour.Hex("#123A62")),
        Buried = [new(new(6, 9), new(70, 150), 0.7f, Scenery + "narwhal", Scenery + "anchor", Scenery + "bottle", Scenery + "octopus")],
        InFront = [new(new(52, 56), new(120, 260), 0.5f, Scenery + "near_berg", Scenery + "near_rigging")],
    };

    /// <summary>Floes just wide enough to ride on. Everything else is water.</summary>
    static readonly Land s_floe = s_plain with
    {
        Ground = new(Surfaces.Ice, Light: Colour.Hex("#D6F6F8"), Shade: Colour.Hex("#96D2E4"), Lip: Colour.Hex("#F2FFFB")),
        Layers = [Colour.Hex("#A6E6EA"), Colour.Hex("#64C4D2"), Colour.Hex("#57CBD0"), Colour.Hex("#2F9DB0"), Colour.Hex("#1A5F80"), Colour.Hex("#123E66")],
        Rise = -0.8f,
        Growth = 0,
        Behind = static _ => { },
        Beside = [],
    };

    /// <summary>Where floes have pushed each other up.</summary>
    static readonly Land s_ridge = s_plain with
    {
        Ground = new(Surfaces.Ice, Light: Colour.Hex("#D2EEF8"), Shade: Colour.Hex("#90C6E6"), Lip: Colour.Hex("#F2FFFB")),
        Layers = [Colour.Hex("#98DCEC"), Colour.Hex("#54AFCF"), Colour.Hex("#4ABCCB"), Colour.Hex("#2A8FAD"), Colour.Hex("#1A5F80"), Colour.Hex("#123E66")],
        Rise = -0.05f,
        Growth = 12,
        Behind = hill =>
        {
            ShovedUp(hill);
            hill.Towers(40, 11, Colour.Hex("#3C8AA4"), Colour.Hex("#9FE2E6"), Colour.Hex("#F2FFFB")).Shine(Colour.Hex("#8FE6D8"));
        },
        Beside = [],
    };

    const string Boost = "Course/boost", Lump = "Course/ice_lump", Mast = Scenery + "mast";

    static readonly string[] s_hurdles = [Scenery + "hummock", Scenery + "hummock_high", Scenery + "barrels"];

    [Asset("Courses/" + Id)]
    static SceneObject Slopes()
    {
        var course = Courses.Lay(Id, s_plain, Yard.LevelStart([First()], Plain()[3..7]),
            new Stretch("plain", s_plain, Plain()) { Length = new(700, 1000), Gate = Scenery + "gate" },
            new Stretch("floes", s_floe, Floating()) { Length = new(1100, 1500) },
            new Stretch("open sea", s_floe, Sailing()) { Length = new(500, 750) },
            new Stretch("ridges", s_ridge, Ridges()) { Length = new(700, 1000) });
        course.Get<TerrainChunkSet>()!.startingHeight += Ice;
        return course;
    }

    /// <summary>Leaves out what stands beside the track: nobody builds an igloo where the ice breaks.</summary>
    static Land Empty(Land land) => land with { Beside = [] };

    const string Leap = "Chains/coins_over_water";

    /// <summary>Coins over a channel. Riders who do nothing are thrown across, and get about half of them.</summary>
    [Asset(Leap)]
    static SceneObject Leaping() => CoinChains.Hung("coins_over_water", 8, 3.5f, 0.45f, 0.0265f);

    /// <summary>The first channel is a narrow one.</summary>
    static Slope First() => new Slope("first channel").Dress(Empty)
        .To(60, 0.8f, 0).To(70, -0.8f, 0).Channel(10, Ice).To(70, 0.6f, 0).End(80, -0.6f).CoinsOver(148, Leap).PutOneOf(222, s_hurdles)
            .Put(258.5f, Mast).PutOneOf(312, s_hurdles)
        .Or().To(70, 1.2f, 0).To(70, -1.2f, 0).Channel(12, Ice).To(60, 0, 0).End(90, 0).CoinsOver(158, Leap).Put(228, Boost)
            .PutOneOf(278, s_hurdles)
        .Or().To(50, 0.6f, 0).To(90, -0.6f, 0).Channel(10, Ice).To(80, 1, 0).End(70, -1).CoinsOver(158, Leap).PutOneOf(222, s_hurdles)
            .PutOneOf(284, s_hurdles)
        .Then(Second());

    /// <summary>
    /// Three hurdles in a row: players who have not found the button by now will not get much further. Anyone who holds it down for too long still lands short
    /// of the next hurdle.
    /// </summary>
    static Slope Second() => new Slope("first hummocks")
        .To(60, 0.8f, 0).To(60, -0.8f, 0).End(60, 0).PutOneOf(54, s_hurdles).PutOneOf(115, s_hurdles).PutOneOf(176, s_hurdles)
        .Or().To(50, -0.6f, 0).To(70, 0.6f, 0).End(60, 0).PutOneOf(54, s_hurdles).PutOneOf(115, s_hurdles).PutOneOf(176, s_hurdles)
        .Then(FirstSea());

    // ---- hard slopes: far out, or from the start in hard mode ----

    const string Row = "row of hummocks", Pool = "melt pool";
    const float Late = 7000;

    /// <summary>Slopes that <see cref="Mission"/> brings from the start in hard mode.</summary>
    static readonly string[] s_hard = [Row, Pool];

    /// <summary>A row of hummocks, one hop each, with little more room between them than a hop needs.</summary>
    static Slope Hummocks() => new Slope(Row).Dress(Empty).From(Late).Often(3)
        .To(60, 0.8f, 0).To(60, -0.8f, 0).End(60, 0).PutOneOf(10, s_hurdles).PutOneOf(52, s_hurdles).PutOneOf(94, s_hurdles).PutOneOf(136, s_hurdles)
        .Or().To(60, -0.8f, 0).To(60, 0.8f, 0).End(60, 0).PutOneOf(14, s_hurdles).PutOneOf(58, s_hurdles).PutOneOf(102, s_hurdles);

    /// <summary>
    /// A pool of melt water. A hop carries riders across if they begin it in the last quarter of a second before the pool. Skis that go through the pool are
    /// slow for a while, paws are not.
    /// </summary>
    static Slope Thaw() => new Slope(Pool).Dress(Empty).From(Late).Often(7)
        .To(40, 0.4f, 0).To(40, -0.4f, 0).End(30, 0).Melted(28, 50).PutOneOf(90, s_hurdles)
        .Or().To(40, 0.4f, 0).To(40, -0.4f, 0).End(30, 0).Melted(59, 81).PutOneOf(10, s_hurdles);

    const string IcyLeap = "burst pipe";

    /// <summary>
    /// Two channels after a burst pipe. A rider who is soaked at full speed flies across the first one as a block of ice, slides on, and flies across the
    /// second. The slope comes early for players with a goal that needs it.
    /// </summary>
    static Slope Pipe() => new Slope(IcyLeap).Dress(Empty).From(Late)
        .To(70, 0, 0).Channel(12, Ice).To(40, 0, 0).Channel(16, Ice).End(110, 0).Put(53, "Course/spray")
        .Or().To(40, 0.6f, 0).To(40, -0.6f, 0).Channel(14, Ice).To(50, 0, 0).Channel(14, Ice).End(110, 0).Put(63, "Course/spray");

    static Slope[] Plain() =>
    [
        Hummocks(), Thaw(), Pipe(),
        new Slope("wide ice").Often(4)
            .To(40, 1.4f, 0).To(40, -1.4f, 0).End(40, 0)
            .Or().To(50, 0.8f, 0).To(30, -0.8f, 0).End(60, 0),
        new Slope("snow waves").Often(2)
            .To(28, 2.2f, 0).To(20, -2.6f, 0).To(28, 2.8f, 0).To(22, -2.4f, 0).End(30, 0)
            .Or().To(24, 1.8f, 0).To(18, -2.2f, 0).To(24, 2.4f, 0).To(18, -2.4f, 0).To(24, 2.4f, 0).To(18, -2, 0).End(26, 0),
        new Slope("snow bank").Often(2)
            .To(44, -0.6f, 0).Lip(26, 4.2f, 0.38f, -0.7f).To(14, -4, -0.1f).End(40, 0.4f).CoinsOver(70)
            .Or().To(36, -0.4f, 0).Lip(22, 3.4f, 0.34f, -0.6f).To(14, -3.4f, -0.1f).End(44, 0.4f).CoinsOver(58),
        new Slope("long hill")
            .To(60, 5, 0).To(30, -0.4f, -0.06f).To(50, -4.6f, 0).End(30, 0)
            .Or().To(50, 4.4f, 0).To(60, -4.4f, 0).End(40, 0),
        new Slope("crack").Dress(Empty)
            .To(40, 0.4f, 0).To(36, -0.4f, 0).Channel(10, Ice).End(60, 0).PutOneOf(24, s_hurdles),
    ];

    /// <summary>From floe to floe.</summary>
    static Slope[] Floating() =>
    [
        Hummocks(), Thaw(), Pipe(), Narrow(),

        // The only piece in this list with nothing laid by hand, so the spawn rules put things on this one only.
        new Slope("floe").Often(3)
            .To(40, 0.8f, 0).To(40, -0.8f, 0).End(30, 0)
            .Or().To(30, -0.4f, 0).Lip(24, 3.6f, 0.36f, -0.6f).To(14, -3.6f, -0.1f).End(36, 0.4f),
        new Slope("channel").Often(4)
            .To(70, 0, 0).Channel(12, Ice).End(50, 0).PutOneOf(20, s_hurdles).CoinsOver(88).Arch(120, 36)
            .Or().To(40, 0.6f, 0).To(30, -0.6f, 0).Channel(16, Ice).End(50, 0).PutOneOf(22, s_hurdles)
            .Or().To(86, 0, 0).Channel(14, Ice).End(60, 0).Put(10, Boost).PutOneOf(34, s_hurdles).Arch(70, 50),
        new Slope("two channels").Often(3)
            .To(70, 0, 0).Channel(10, Ice).To(34, 0, 0).Channel(14, Ice).End(50, 0).PutOneOf(18, s_hurdles).CoinsOver(88)
            .Or().To(66, 0, 0).Channel(14, Ice).To(40, 0, 0).Channel(10, Ice).End(50, 0).PutOneOf(18, s_hurdles).CoinsOver(176).Arch(140, 40),
        new Slope("stepping stone").Often(3)
            .To(66, 0, 0).Channel(18, Ice, Lump).End(60, 0).PutOneOf(18, s_hurdles).Arch(110, 44)
            .Or().To(66, 0, 0).Channel(18, Ice, Lump).To(36, 0, 0).Channel(12, Ice).End(50, 0).PutOneOf(18, s_hurdles),
        new Slope("mast over water").From(1000)
            .To(70, 0, 0).Channel(16, Ice).End(60, 0).Put(51.5f, Mast)
            .Or().To(60, 0, 0).Channel(18, Ice).End(60, 0).Put(43.5f, Mast),
        new Slope("three channels").From(1800).Often(2)
            .To(30, 0, 0).Channel(12, Ice).To(30, 0, 0).Channel(14, Ice).To(30, 0, 0).Channel(16, Ice).End(50, 0).Put(8, Boost),

        // For those who thought that they had seen everything: four wide channels in a row.
        new Slope("broken sea").From(12000).Often(4)
            .To(30, 0, 0).Channel(18, Ice, Lump).To(20, 0, 0).Channel(18, Ice, Lump).To(20, 0, 0).Channel(18, Ice, Lump).To(20, 0, 0).Channel(18, Ice, Lump)
                .End(60, 0).Put(8, Boost),
    ];

    /// <summary>Among others, hills of ice, a wreck, and whales.</summary>
    static Slope[] Ridges() =>
    [
        Hummocks(), Thaw(), Pipe(),
        new Slope("pushed up").Often(3)
            .To(34, 3, 0.1f).Lip(10, 1.2f, 0.16f, -0.7f).To(14, -4.4f, -0.1f).To(40, 0.2f, 0).End(30, 0)
            .Or().To(26, 2, 0.05f).Lip(10, 1, 0.16f, -0.4f).To(16, -1.6f, 0).To(24, 2.8f, 0.1f).Lip(10, 1, 0.14f, -0.7f).To(14, -5.2f, -0.1f).End(50, 0),
        new Slope("whale").Often(3)
            .To(70, 0, 0).Channel(28, Ice, Scenery + "whale").End(60, 0).PutOneOf(20, s_hurdles)
            .Or().To(40, 0.6f, 0).To(30, -0.6f, 0).Channel(28, Ice, Scenery + "whale").End(70, 0),
        new Slope("wreck").Often(2)
            .To(60, 0, 0).End(130, 0).Put(72.5f, Scenery + "wreck").PutOneOf(132, s_hurdles),
        new Slope("ice steps").Often(2)
            .To(40, 5, 0).Lip(14, 0, 0.05f, -0.7f).To(12, -2.4f, 0).Lip(16, 0, 0.05f, -0.7f).To(12, -2.6f, 0).End(46, 0)
            .Or().To(44, 5, 0).Lip(20, 0.2f, 0.08f, -0.9f).To(16, -5.2f, 0).End(50, 0),
    ];
}
