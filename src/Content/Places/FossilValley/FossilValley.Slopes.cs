/*
 * Lays the course of this valley from four looks of land and four lists of hill shapes. Slopes()
 * passes them to Courses.Lay behind an opening part, in the order meadow, springs, jungle, ashes.
 * The later three lands are copies of s_meadow, so what they don't set, such as Paint and Buried,
 * comes from the meadow, and a change there reaches them as well. Meadow(), Springs(), Jungle()
 * and Ashes() build new Slope objects at every call. Location() also calls Meadow() and Ashes() to
 * say where things and creatures may appear, so a slope added to either list changes those rules
 * too.
 */
namespace Vornhale.Content;

static partial class FossilValley
{
    /// <summary>
    /// Static fields are set from top to bottom, so this has to stay above s_meadow: further down,
    /// Paint would be filled in before the material exists. The three lands copied from the meadow
    /// take Paint over from it, which means that all four name the same material. The same order
    /// holds between the lands: s_meadow must come before the others, as they copy it while they
    /// are being set up, and s_jungle even picks the first entry out of its Beside.
    /// </summary>
    static readonly Material s_ground = new("Fossil Valley");

    /// <summary>A path of sand through ferns, gentle and wide: something to look at.</summary>
    static readonly Land s_meadow = new()
    {
        Ground = new(Surfaces.Sand, Light: Colour.Hex("#F4DCA8"), Shade: Colour.Hex("#E3BC84"), Lip: Colour.Hex("#FFF0C8")),
        Hill = new(Surfaces.Sand, Light: Colour.Hex("#7DA65C"), Shade: Colour.Hex("#568A52"), Lip: Colour.Hex("#FFF0C8")),
        Layers = [Colour.Hex("#F6D48C"), Colour.Hex("#D8A24E"), Colour.Hex("#B27A42"), Colour.Hex("#8E5A3E"), Colour.Hex("#6E4840")],
        Paint = s_ground, Shadow = Colour.Hex("#9AA063"), Air = Colour.Hex("#A8C088"), Growth = 30,
        Behind = hill => hill.Groups(Grow).Crest(TreeFern),
        Beside =
        [
            new(new(-4.7f, -4.2f), new(9, 26), 0.6f, Scenery + "tuft"),
            new(new(9, 11), new(40, 90), 0.6f, Scenery + "curls"),
            new(new(11, 13), new(70, 150), 0.6f, Scenery + "ribs") { Room = 8 },
        ],
        Inside = face => face.Seams(Colour.Hex("#8C5C40"), Colour.Hex("#F0C478")).Pebbles(Colour.Hex("#6E4A3C"), Colour.Hex("#9C6C46")),

        // Small fossils near the surface, large ones far below and further apart: the same skeleton three times on one screen would look like wallpaper.
        Buried =
        [
            new(new(7, 9), new(42, 88), 0.8f, Scenery + "ammonite", Scenery + "ammonite", Scenery + "egg"),
            new(new(16, 20), new(90, 150), 0.9f, Scenery + "old_fish", Scenery + "long_neck"),
        ],
        InFront = [new(new(52, 56), new(100, 220), 0.45f, Scenery + "near_fern", Scenery + "near_curls")],
    };

    /// <summary>Pale and bare where the ground boils, with basins in shades of turquoise.</summary>
    static readonly Land s_springs = s_meadow with
    {
        Ground = new(Surfaces.Sand, Light: Colour.Hex("#FFEBD2"), Shade: Colour.Hex("#F4CDAE"), Lip: Colour.Hex("#FFFBEE")),
        Hill = new(Surfaces.Sand, Light: Colour.Hex("#F2BE92"), Shade: Colour.Hex("#E0A07E"), Lip: Colour.Hex("#FFFBEE")),
        Layers = [Colour.Hex("#FFE2C0"), Colour.Hex("#F0AE84"), Colour.Hex("#D0806E"), Colour.Hex("#9E5E68"), Colour.Hex("#68465C")],
        Shadow = Colour.Hex("#D09A84"),
        Growth = 4,
        Behind = hill => hill.Rills(60, Colour.Hex("#E8905C"), Colour.Hex("#7FD4D2")).Prisms().Groups(Grow),
        Beside =
        [
            new(new(16, 24), new(30, 56), 0.85f, Scenery + "basins") { Room = 12 },
            new(new(32, 46), new(36, 80), 0.8f, Scenery + "spout"),
            new(new(10, 12), new(70, 150), 0.7f, Scenery + "ribs"),
        ],
        Inside = face => face.Seams(Colour.Hex("#A0606A"), Colour.Hex("#FFD4A8")).Caves(90, Colour.Hex("#8A5264"), Colour.Hex("#7FD4D2"))
            .Bubbles(Colour.Hex("#BFEDEA")).Cracks(Colour.Hex("#8FDCD8")),
        InFront = [new(new(52, 56), new(110, 240), 0.45f, Scenery + "near_ribs")],
    };

    /// <summary>A dense, deep green jungle.</summary>
    static readonly Land s_jungle = s_meadow with
    {
        Ground = new(Surfaces.Sand, Light: Colour.Hex("#E9C8A0"), Shade: Colour.Hex("#CFA07E"), Lip: Colour.Hex("#FFE6BE")),
        Hill = new(Surfaces.Sand, Light: Colour.Hex("#468A6E"), Shade: Colour.Hex("#2C6459"), Lip: Colour.Hex("#FFE6BE")),
        Layers = [Colour.Hex("#F0BE78"), Colour.Hex("#C4844A"), Colour.Hex("#9A6240"), Colour.Hex("#74483E"), Colour.Hex("#543A42")],
        Shadow = Colour.Hex("#2F5E4C"),
        Air = Colour.Hex("#7FBFA4"),
        Growth = 38,
        Behind = hill => hill.Groups(Overgrow).Crest(Overgrow),
        Beside = [s_meadow.Beside[0], new(new(9, 12), new(18, 40), 0.8f, Scenery + "curls")],
        Inside = face => face.Roots(Colour.Hex("#8A6A48")).Seams(Colour.Hex("#7A4C40"), Colour.Hex("#E0A468"))
            .Cracks(Colour.Hex("#6E8A4E")).Pebbles(Colour.Hex("#4A343C"), Colour.Hex("#70503E")),
        InFront = [new(new(51, 57), new(56, 120), 0.65f, Scenery + "near_fern", Scenery + "near_curls")],
    };

    /// <summary>Where the last lava stopped. It has not cooled down yet.</summary>
    static readonly Land s_ashes = s_meadow with
    {
        Ground = new(Surfaces.Sand, Light: Colour.Hex("#DCC6C4"), Shade: Colour.Hex("#B8A0AA"), Lip: Colour.Hex("#FFEAD8")),
        Hill = new(Surfaces.Sand, Light: Colour.Hex("#A08490"), Shade: Colour.Hex("#7E6678"), Lip: Colour.Hex("#FFEAD8")),
        Layers = [Colour.Hex("#D8A08A"), Colour.Hex("#A86A68"), Colour.Hex("#865468"), Colour.Hex("#6A4564"), Colour.Hex("#543A5C")],
        Shadow = Colour.Hex("#6A5468"),
        Air = Colour.Hex("#F0C0A0"),
        Growth = 9,
        Behind = hill => hill.Rills(26, Colour.Hex("#54405A"), Colour.Hex("#FF9A34"))
            .Towers(34, 13, Colour.Hex("#54405A"), Colour.Hex("#907282"), Colour.Hex("#E8C0A8")).Groups(Snag),
        Beside = [],
        Inside = face => face.Seams(Colour.Hex("#5E4060"), Colour.Hex("#C88A84"))
            .Cracks(Colour.Hex("#FF8A2E")).Cracks(Colour.Hex("#FFC04A")).Pebbles(Colour.Hex("#3A283C"), Colour.Hex("#5E4256")),
        InFront = [new(new(52, 56), new(90, 190), 0.5f, Scenery + "near_snag")],
    };

    /// <summary>
    /// The ground that both variants of the tar pit lay with On. It has to begin behind the lip,
    /// where riders come down. In the first variant the pieces up to the lip's end add up to 50 +
    /// 30 + 12 = 92 and the tar starts at 104; in the second they add up to 44 + 26 + 10 = 80 and
    /// it starts at 90. Whoever changes the length of the run-up or of the lip has to move the tar
    /// by as much, or it slides under the jump or out of reach.
    /// </summary>
    static readonly Ground s_tar = new(Surfaces.Mud, Light: Colour.Hex("#4A3A48"), Shade: Colour.Hex("#3A2C3C"), Lip: Colour.Hex("#9C7C86"));

    /// <summary>
    /// TarPit is the name of a slope in Springs() and also what Location() passes to NotOn to keep
    /// ball traps and eggs off it. Both use this constant, so the name can change without the rule
    /// losing its slope. The other three are paths of assets that the slopes put on the track.
    /// Location() uses Geyser too, but spells out the path of the jump pad, so a new path for Pad
    /// has to be entered there as well.
    /// </summary>
    const string TarPit = "tar pit", Geyser = "Course/geyser", Pad = "Course/jump_pad", Bridge = "Course/rope_bridge";

    /// <summary>
    /// First() puts one of these on the track in its two longer variants, and both times 107 behind
    /// the geyser: 345 - 238 in the first, 331 - 224 in the second. That distance is what leaves
    /// the track free where thrown riders come down, so a geyser that moves should take its hurdle
    /// along. Both places also lie within their slopes, which are 390 and 372 long.
    /// </summary>
    static readonly string[] s_hurdles = [Scenery + "stone", Scenery + "skull", Scenery + "eggs"];

    /// <summary>
    /// Location() loads the result under this path as a TerrainChunkSet, so path and Id have to
    /// agree on both sides. The slice [..5] gives the start the first five meadow slopes and leaves
    /// out the sixth, "old dragon", which lays bones across the track. It counts by position: a
    /// slope inserted further up pushes "fern kicker" out of the start. The lengths of the four
    /// stretches add up to between 900 + 1200 + 1000 + 700 = 3800 and 1300 + 1600 + 1400 + 1100 =
    /// 5400. The ashes are the one stretch without a gate.
    /// </summary>
    [Asset("Courses/" + Id)]
    static SceneObject Slopes() => Courses.Lay(Id, s_meadow, Yard.Start([First()], before: Meadow()[..5]),
        new Stretch("meadow", s_meadow, Meadow()) { Length = new(900, 1300), Gate = Scenery + "gate" },
        new Stretch("springs", s_springs, Springs()) { Length = new(1200, 1600), Gate = Scenery + "gate" },
        new Stretch("jungle", s_jungle, Jungle()) { Length = new(1000, 1400), Gate = Scenery + "gate" },
        new Stretch("ashes", s_ashes, Ashes()) { Length = new(700, 1100) });

    /// <summary>
    /// An opening slope with what only this valley has: a bone to jump onto, and a geyser that throws riders up. Up there, riders have time to see what lies
    /// ahead, and the track is free where they come down. The shortest variant has no hurdle of its own, as stones appear by themselves soon after it.
    /// </summary>
    static Slope First() => new Slope("first geyser")
        .To(80, -34, -0.42f).To(60, -23, -0.34f).To(80, -36, -0.46f).To(60, -24, -0.36f).End(110, -45).Put(166, Scenery + "backbone").Put(238, Geyser)
            .PutOneOf(345, s_hurdles)
        .Or().To(60, -25, -0.42f).To(80, -31, -0.36f).To(80, -35, -0.46f).To(60, -25, -0.38f).End(92, -38).Put(166, Scenery + "backbone").Put(224, Geyser)
            .PutOneOf(331, s_hurdles)
        .Or().To(90, -40, -0.46f).To(50, -17, -0.32f).To(70, -30, -0.44f).To(60, -24, -0.36f).End(64, -27).Put(130, Scenery + "tusk").Put(182, Geyser);

    /// <summary>
    /// To takes the length of a piece, its change in height and the gradient at its end; negative
    /// numbers lead down. Or begins another variant of the same slope. Often and From stand once
    /// for the whole slope, while Growth is given again after Or, as "lookout" shows with 8 and 6.
    /// Put and CoinsOver count from the start of the variant, not from the piece before: in "fern
    /// kicker" the coins begin at 92, which is 50 + 30 + 12, the very end of the lip. Change one of
    /// those pieces and the 92 has to follow. New slopes belong at the end, as Slopes() cuts off
    /// the first five.
    /// </summary>
    static Slope[] Meadow() =>
    [
        new Slope("fern path").Often(3)
            .To(60, -28, -0.5f).End(60, -28)
            .Or().To(50, -27, -0.58f).To(40, -18, -0.4f).End(50, -23),
        new Slope("humps").Often(2)
            .To(32, -11, -0.14f).To(26, -12, -0.66f).To(28, -10, -0.14f).To(26, -12, -0.66f).End(36, -14)
            .Or().To(30, -10, -0.1f).To(22, -9, -0.68f).To(24, -8, -0.1f).To(22, -9, -0.68f).To(24, -8, -0.1f).End(32, -12),
        new Slope("fern slope").Often(3)
            .To(44, -26, -0.74f).To(56, -40, -0.7f).End(60, -33)
            .Or().To(44, -25, -0.76f).To(36, -23, -0.54f).To(40, -27, -0.76f).End(60, -34),
        new Slope("lookout")
            .Growth(8).To(46, -12, -0.08f).To(48, -4, -0.08f).End(48, -15)
            .Or().Growth(6).To(50, -14, -0.1f).To(36, -5, -0.1f).End(52, -18),
        new Slope("fern kicker").Often(2)
            .To(50, -27, -0.6f).To(30, -11, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.8f).To(54, -36, -0.6f).End(40, -20).CoinsOver(92)
            .Or().To(44, -24, -0.6f).To(26, -9, -0.05f).Lip(10, 0.5f, 0.14f, -1.1f).To(16, -14, -0.75f).To(44, -28, -0.58f).End(40, -19),
        new Slope("old dragon").From(500)
            .To(50, -26, -0.56f).To(60, -32, -0.54f).To(60, -31, -0.5f).End(50, -23).Put(84, Scenery + "backbone")
            .Or().To(60, -31, -0.56f).To(70, -37, -0.52f).End(50, -23).Put(61, Scenery + "tusk").Put(113, Scenery + "tusk"),
    ];

    /// <summary>Geysers and drums throw riders into the air again and again.</summary>
    static Slope[] Springs() =>
    [
        new Slope("geyser and bones").Often(3)
            .To(40, -22, -0.6f).To(80, -46, -0.58f).To(70, -38, -0.5f).End(50, -24).Put(44, Geyser).Put(94, Scenery + "backbone").Put(138, Bridge)
                .Put(184, Geyser)
            .Or().To(50, -28, -0.6f).To(80, -46, -0.56f).End(90, -46).Put(40, Geyser).Put(84, Scenery + "tusk").Put(114, Geyser).Put(186, "Course/boost"),
        new Slope("three geysers").Often(2)
            .To(50, -28, -0.6f).To(90, -52, -0.58f).To(90, -50, -0.55f).End(50, -24).Put(50, Geyser).Put(102, Geyser).Put(156, Geyser).Put(234, "Course/boost")
            .Or().To(50, -28, -0.62f).To(80, -49, -0.6f).To(80, -45, -0.52f).End(40, -19).Put(46, Geyser).Put(98, Geyser).Put(152, Geyser),
        new Slope("drum and tusk").Often(2)
            .To(50, -27, -0.58f).To(70, -40, -0.58f).To(60, -33, -0.5f).End(40, -18).Put(44, Pad).Put(89, Scenery + "tusk").Put(126, Pad)
            .Or().To(50, -28, -0.6f).To(80, -46, -0.56f).End(60, -30).Put(40, Pad).Put(100, Scenery + "backbone").Put(148, "Course/boost"),
        new Slope("terraces")
            .To(44, -18, -0.3f).Lip(16, -3, -0.08f, -1.3f).To(16, -16, -0.75f).Lip(36, -15, -0.08f, -1.3f).To(16, -16, -0.75f).End(50, -27)
            .Or().To(40, -19, -0.4f).Lip(20, -4, -0.04f, -1.4f).To(18, -19, -0.8f).To(50, -32, -0.52f).End(40, -19),
        new Slope("spring run").Often(2)
            .To(50, -30, -0.75f).To(60, -41, -0.65f).To(40, -17, -0.3f).End(40, -15)
            .Or().To(60, -38, -0.74f).To(50, -25, -0.34f).To(40, -20, -0.58f).End(40, -20),

        // A rider who lands short is slowed down by the tar. The lava is not.
        new Slope(TarPit).From(1200)
            .On(s_tar, 104, 136).To(50, -27, -0.6f).To(30, -11, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.6f).To(54, -26, -0.4f).To(30, -14, -0.5f).End(40, -18)
            .Or().On(s_tar, 90, 120).To(44, -24, -0.6f).To(26, -9, -0.05f).Lip(10, 0.5f, 0.14f, -1.1f).To(14, -12, -0.6f).To(46, -22, -0.45f).End(40, -18),

        // For those who thought that they had seen everything.
        new Slope("skyway").From(12000).Often(3)
            .To(40, -20, -0.5f).To(100, -52, -0.55f).To(100, -52, -0.5f).To(100, -50, -0.5f).End(60, -27)
            .Put(40, Geyser).Put(90, Scenery + "backbone").Put(136, Geyser).Put(186, Scenery + "backbone").Put(232, Geyser).Put(282, Scenery + "backbone"),
    ];

    /// <summary>
    /// Shapes alone make these slopes hard: nothing is put on the track by hand. What stands here
    /// comes from the Things of Location(), and since its geysers and jump pads are barred only
    /// from the ashes, they may turn up in the jungle as well. "roots" gets its bumps from
    /// gradients that swing between -0.12 and -0.7. The first variant of "dell" falls at -0.75,
    /// then bottoms out at 0.05, slightly uphill, before it drops again. In "jungle jump" the coins
    /// start at 86, the sum of 46 + 28 + 12, and must move with the end of the lip.
    /// </summary>
    static Slope[] Jungle() =>
    [
        new Slope("jungle path").Often(2)
            .To(50, -21, -0.4f).To(40, -22, -0.6f).End(50, -24)
            .Or().To(40, -23, -0.62f).To(44, -18, -0.36f).End(46, -22),
        new Slope("roots").Often(2)
            .To(34, -11, -0.12f).To(26, -12, -0.7f).To(34, -12, -0.12f).End(46, -24)
            .Or().To(28, -9, -0.14f).To(22, -10, -0.68f).To(26, -9, -0.14f).To(22, -10, -0.68f).To(26, -9, -0.14f).End(36, -17),
        new Slope("gorge").Often(2)
            .To(40, -26, -0.75f).To(70, -50, -0.7f).End(50, -27)
            .Or().To(44, -30, -0.82f).To(30, -16, -0.45f).To(40, -29, -0.8f).End(50, -29),
        new Slope("jungle jump").Often(2)
            .To(46, -24, -0.55f).To(28, -10, 0).Lip(12, 1, 0.22f, -1.3f).To(16, -16, -0.8f).To(58, -38, -0.6f).End(40, -20).CoinsOver(86)
            .Or().To(40, -20, -0.5f).To(24, -8, -0.04f).Lip(10, 0.6f, 0.16f, -1.1f).To(16, -14, -0.75f).To(50, -32, -0.58f).End(40, -19),
        new Slope("dell")
            .To(44, -30, -0.75f).To(44, -18, 0.05f).To(34, -6, -0.3f).End(50, -23)
            .Or().To(50, -32, -0.7f).To(36, -13, -0.05f).To(40, -17, -0.6f).End(44, -22),
    ];

    /// <summary>Rough, and never quiet: vents bang, and everybody runs the same way.</summary>
    static Slope[] Ashes() =>
    [
        new Slope("cinders").Often(3)
            .To(40, -22, -0.62f).To(40, -20, -0.42f).End(50, -25)
            .Or().To(30, -16, -0.62f).To(30, -13, -0.36f).To(30, -17, -0.66f).End(40, -19),
        new Slope("lava tongue").Often(2)
            .To(46, -26, -0.6f).To(26, -9, 0.02f).Lip(12, 1.8f, 0.24f, -1.4f).To(18, -20, -0.9f).To(60, -44, -0.62f).End(40, -20)
            .Or().To(40, -21, -0.55f).To(24, -8, 0).Lip(10, 1, 0.18f, -1.3f).To(16, -16, -0.85f).To(50, -34, -0.6f).End(40, -20),
        new Slope("stampede")
            .To(50, -29, -0.7f).To(80, -54, -0.66f).To(40, -19, -0.36f).End(40, -16)
            .Or().To(60, -37, -0.7f).To(70, -42, -0.52f).End(50, -23),
        new Slope("crust steps")
            .To(40, -18, -0.4f).Lip(14, -2, -0.02f, -1.3f).To(16, -16, -0.75f).Lip(32, -12, -0.02f, -1.3f).To(16, -16, -0.75f).End(50, -27)
            .Or().To(44, -22, -0.45f).Lip(18, -3, 0, -1.4f).To(18, -20, -0.85f).End(50, -29),
    ];
}
