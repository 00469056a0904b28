/*
 * Builds the downhill course of the storm canyon from four lands and the slopes that may be laid
 * in each. A Land holds the colours, the rock behind and the rows of scenery; the later lands are
 * copies of an earlier one with some members replaced, so a change to s_plain reaches the others
 * wherever they don't override it. Plain, Canyon, Railway and Town each make new Slope objects
 * when called, and Firsts makes the openings. Slopes hands all of these to Courses.Lay, which
 * gives the scene that is registered as an asset and that Location loads by the same path.
 */
using System.Numerics;

namespace Vornhale.Content;

static partial class StormCanyon
{
    /// <summary>
    /// Static fields in one file are set in the order they are written, so this must stay above
    /// s_plain, which reads it for Paint; moved below, it would still be unset when copied. The
    /// same holds for s_below and for each land that another copies from. The s_bands in the
    /// canyon's Behind is different: it sits in a lambda and is read when that runs. The other
    /// three lands don't set Paint, so they share this one material.
    /// </summary>
    static readonly Material s_ground = new("Storm Canyon");

    /// <summary>Large scenes in the cut face: a mine and a lifeguard.</summary>
    static readonly Land.Row s_below = new(new(9, 11), new(150, 260), 0.4f, Scenery + "gallery", Scenery + "lifeguard") { Room = 16 };

    /// <summary>Pale sand and sage: wide, and quiet before the storm.</summary>
    static readonly Land s_plain = new()
    {
        Ground = new(Surfaces.Sand, Light: Colour.Hex("#F4DDB4"), Shade: Colour.Hex("#E4BE94"), Lip: Colour.Hex("#FFE9C4")),
        Hill = new(Surfaces.Sand, Light: Colour.Hex("#EED6A6"), Shade: Colour.Hex("#D6A27E"), Lip: Colour.Hex("#FFE9C4")),
        Layers = [Colour.Hex("#F2C096"), Colour.Hex("#CE7452"), Colour.Hex("#A64E4A"), Colour.Hex("#783C52"), Colour.Hex("#4A2C54")],
        Paint = s_ground, Shadow = Colour.Hex("#C08E84"), Air = Colour.Hex("#EDBE9E"), Growth = 22,
        Behind = hill => hill.Terraces(17, 2.4f, Colour.Hex("#C27254"), Colour.Hex("#F2D2A0"))
            .Crags(Colour.Hex("#D27A58"), Colour.Hex("#B45C4C"), Colour.Hex("#F0B88C"))
            .Towers(64, 12, Colour.Hex("#B8685A"), Colour.Hex("#DC9A78"), Colour.Hex("#F4C8A0")).Groups(Grow),
        Beside =
        [
            new(new(-4.7f, -4.2f), new(14, 38), 0.6f, Scenery + "tuft"),
            new(new(9, 12), new(60, 130), 0.6f, Scenery + "bones", Scenery + "wheel"),
            new(new(18, 24), new(110, 220), 0.7f, Scenery + "wagon", Scenery + "balanced_rock") { Room = 10 },
        ],
        Inside = face => face.Seams(Colour.Hex("#8C4450"), Colour.Hex("#E8A078")).Pebbles(Colour.Hex("#7A3A4A"), Colour.Hex("#B4604E")),
        Buried =
        [
            new(new(8, 12), new(40, 76), 0.7f, Scenery + "skull", Scenery + "snake", Scenery + "skull", Scenery + "snake", Scenery + "horseshoe") { Room = 5 },
            s_below,
        ],
        InFront = [new(new(52, 56), new(100, 220), 0.45f, Scenery + "near_agave", Scenery + "near_post")],
    };

    /// <summary>Red rock all around, as if the mountain had stood up.</summary>
    static readonly Land s_canyon = s_plain with
    {
        Ground = new(Surfaces.Sand, Light: Colour.Hex("#F8DFBE"), Shade: Colour.Hex("#E8B998"), Lip: Colour.Hex("#FFEFD2")),
        Hill = new(Surfaces.Sand, Light: Colour.Hex("#F6E0B8"), Shade: Colour.Hex("#E2BC94"), Lip: Colour.Hex("#FFEFD2")),
        Layers = [Colour.Hex("#EDA872"), Colour.Hex("#CF7048"), Colour.Hex("#B65A42"), Colour.Hex("#94484A"), Colour.Hex("#4A2C54")],
        Growth = 6,
        Behind = hill => hill.Terraces(24, 3, s_bands[1], Colour.Hex("#F0C292")).Buttes(38).Groups(Grow),
        Beside = [.. s_plain.Beside[..2], new(new(12, 19), new(42, 90), 0.8f, Scenery + "balanced_rock", Scenery + "balanced_rock",
            Scenery + "wagon") { Room = 8 }],
        Inside = face => face.Seams(Colour.Hex("#8A4248"), Colour.Hex("#F0A472"), 1.3f).Cracks(Colour.Hex("#FFD257"))
            .Pebbles(Colour.Hex("#6E344A"), Colour.Hex("#A85248")),
        Buried = [new(new(8, 12), new(44, 90), 0.75f, Scenery + "gold", Scenery + "gold", Scenery + "pick", Scenery + "snake") { Room = 5 }, s_below],
        InFront = [new(new(52, 56), new(110, 230), 0.45f, Scenery + "near_rock")],
    };

    /// <summary>A wire, a signal, and nobody at either end.</summary>
    static readonly Land s_railway = s_canyon with { Growth = 4, InFront = [new(new(52, 56), new(80, 180), 0.55f, Scenery + "near_post")] };

    /// <summary>People lived here for as long as they found gold.</summary>
    static readonly Land s_town = s_plain with
    {
        Ground = new(Surfaces.Sand, Light: Colour.Hex("#F0D8BC"), Shade: Colour.Hex("#DDB69C"), Lip: Colour.Hex("#FFE9CE")),
        Layers = [Colour.Hex("#E6B898"), Colour.Hex("#B87662"), Colour.Hex("#8E5058"), Colour.Hex("#683C56"), Colour.Hex("#422A50")],
        Growth = 12,
        Beside =
        [
            s_plain.Beside[0],
            new(new(9, 13), new(34, 80), 0.75f, Scenery + "bones", Scenery + "wheel", Scenery + "trough"),
            new(new(22, 27), new(25, 46), 0.85f, Scenery + "store", Scenery + "bank", Scenery + "hotel", Scenery + "store", Scenery + "bank", Scenery + "hotel",
                Scenery + "chapel") { Room = 13 },
        ],
        Inside = face => face.Seams(Colour.Hex("#784456"), Colour.Hex("#DCA48C")).Pebbles(Colour.Hex("#6A384E"), Colour.Hex("#9C5A5C")),
        Buried = [new(new(8, 12), new(44, 90), 0.75f, Scenery + "boot", Scenery + "bottle", Scenery + "horseshoe", Scenery + "gold") { Room = 5 }, s_below],
        InFront = [new(new(52, 56), new(80, 180), 0.55f, Scenery + "near_post")],
    };

    /// <summary>
    /// The stretches are listed in riding order, and their Length ranges add up to between 3400 and
    /// 4800. The start yard gets the first four plain slopes, which leaves out the broken bridge
    /// and the dune. Railway gives one Slope with its followers chained on, where the other
    /// stretches give a list to pick from.
    /// </summary>
    [Asset("Courses/" + Id)]
    static SceneObject Slopes() => Courses.Lay(Id, s_plain, Yard.Start(Firsts(), growth: 10, Plain()[..4]),
        new Stretch("plain", s_plain, Plain()) { Length = new(800, 1200), Gate = Scenery + "gate" },
        new Stretch("canyon", s_canyon, Canyon()) { Length = new(1300, 1800) },
        new Stretch("railway", s_railway, Railway()) { Length = new(600, 700) },
        new Stretch("town", s_town, Town()) { Length = new(700, 1100) });

    /// <summary>Opening slopes with what this canyon is known for: the mine and the bridge. Whichever comes first, the other soon follows.</summary>
    static Slope[] Firsts()
    {
        // Each of the two leads with one attraction and has the other in its list of followers,
        // with sand, washes and long fall as the plain slopes. Both are made once and used again
        // below: as openings of their own, and as followers of the siding, the old line and the
        // saloon. That is how these three also come to the mine and the bridge.
        Slope mine = Yard.Lead(FirstMesa(), [Bridge()], Plain()[..3]), bridge = Yard.Lead(Bridge(), [FirstMesa()], Plain()[..3]);
        return
        [
            mine, bridge,
            Siding("first siding").Then(mine).Then(bridge),
            OldLine("first line").Then(mine).Then(bridge),
            new Slope("first saloon").To(50, -27, -0.5f).To(24, -8, -0.2f).To(40, -8, -0.2f).To(14, -3.4f, -0.3f).End(50, -22)
                .Home(94, "Course/saloon", 30, 34).Then(mine).Then(bridge),
        ];

        // A function and not a variable, because it is needed twice, once to lead and once to
        // follow, and each call makes its own slope. The separate name and isFirst set it apart
        // from the mesa in Canyon.
        static Slope FirstMesa() => Mesa(new Slope("first mesa"), isFirst: true);
    }

    /// <summary>A slope with a broken bridge over a hole. Anyone who falls short finds out how deep the hole is.</summary>
    static Slope Bridge() => new Slope("broken bridge")
        .To(56, -23.5f, -0.42f).To(10, -12, -0.42f).To(12, 2.8f, -0.42f).End(72, -30.5f).Bridged(40)
        .Or().To(46, -20, -0.44f).To(10, -13, -0.44f).To(12, 3.2f, -0.44f).To(50, -22, -0.44f).End(50, -22).Bridged(30);

    /// <summary>Puts a bridge from bank to bank, whatever lies between them.</summary>
    static Slope Bridged(this Slope slope, float from) => slope.Along((piece, line) =>
    {
        // Only the two bank points are read, so the hole may have any shape. In both forms of the
        // broken bridge, from lies 16 before the edge: 40 for an edge at 56, and 30 for one at 46.
        // The hole is 22 wide there, and the first form goes down 12 and up 2.8, a net fall of
        // 9.2, which is about 22 times 0.42: the far bank carries on the line of the near one. If
        // you move the hole, move from with it.
        Vector2 a = line.Point(from), b = line.Point(from + SlowGap.End);
        // The node goes midway between the banks, so the turn below swings both ends by the same
        // amount. A bridge whose origin is not in its middle would miss one bank and overshoot the
        // other.
        var place = piece.Node(Slope.LaidName, new Vector3((a + b) / 2, 0));
        // The tilt follows the straight line from bank to bank. With a fall of 0.42 for each 1
        // forward it is about 23 degrees downhill.
        place.LocalEulerAngles = new Vector3(0, 0, GeometryUtils.RotationFromRight(b - a));
        // With a single prefab in the list there is nothing left to chance. The ! only quiets the
        // compiler, so the path has to name an asset that exists.
        place.With<RandomPrefab>(one => one.prefabs = [AssetStore.Load<SceneObject>("Course/slow_gap")!]);
    });

    /// <summary>
    /// The order matters: Firsts takes the first three by position and Slopes the first four, so a
    /// slope added at the top changes the openings too. To takes a distance forward, a change in
    /// height and a gradient, and Or begins another form of the same slope. Fence and coin
    /// positions are counted along the whole form, so they must move when a piece changes length.
    /// In the first dune, 50 + 30 + 12 puts the end of the lip at 92, which is where CoinsOver has
    /// its coins.
    /// </summary>
    static Slope[] Plain() =>
    [
        new Slope("sand").Often(3)
            .To(60, -28, -0.5f).End(60, -28).Fenced("Fences/pickets", 10, 96)
            .Or().To(50, -27, -0.58f).To(40, -18, -0.4f).End(50, -23),
        new Slope("washes").Often(2)
            .To(32, -11, -0.14f).To(26, -12, -0.66f).To(28, -10, -0.14f).To(26, -12, -0.66f).End(36, -14)
            .Or().To(30, -10, -0.1f).To(22, -9, -0.68f).To(24, -8, -0.1f).To(22, -9, -0.68f).To(24, -8, -0.1f).End(32, -12),
        new Slope("long fall").Often(3)
            .To(44, -26, -0.74f).To(56, -40, -0.7f).End(60, -33)
            .Or().To(44, -25, -0.76f).To(36, -23, -0.54f).To(40, -27, -0.76f).End(60, -34),
        new Slope("pasture")
            .Growth(6).To(46, -17, -0.16f).To(40, -7, -0.16f).End(48, -19).Fenced("Fences/pickets", 20, 120)
            .Or().Growth(6).To(50, -18, -0.18f).To(30, -6, -0.18f).End(52, -22).Fenced("Fences/pickets", 16, 110),
        Bridge().From(1500).Often(2),
        new Slope("dune").Often(2)
            .To(50, -27, -0.6f).To(30, -11, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.8f).To(54, -36, -0.6f).End(40, -20).CoinsOver(92)
            .Or().To(44, -24, -0.6f).To(26, -9, -0.05f).Lip(10, 0.5f, 0.14f, -1.1f).To(16, -14, -0.75f).To(44, -28, -0.58f).End(40, -19),
    ];

    /// <summary>Over the mesas or through them, again and again.</summary>
    static Slope[] Canyon() =>
    [
        Mesa(new Slope("mesa").Often(4)),
        new Slope("red steps").Often(2)
            .To(44, -18, -0.3f).Lip(16, -3, -0.08f, -1.3f).To(16, -16, -0.75f).Lip(36, -15, -0.08f, -1.3f).To(16, -16, -0.75f).End(50, -27)
            .Or().To(40, -19, -0.4f).Lip(20, -4, -0.04f, -1.4f).To(18, -19, -0.8f).To(50, -32, -0.52f).End(40, -19),
        new Slope("gulch").Often(3)
            .To(40, -26, -0.75f).To(70, -50, -0.7f).End(50, -27)
            .Or().To(44, -30, -0.82f).To(30, -16, -0.45f).To(40, -29, -0.8f).End(50, -29),
        OldLine("old line").From(900).Often(2),

        // Whoever got this far wants to fly.
        new Slope("double kicker").From(12000).Often(2)
            .To(46, -26, -0.6f).To(26, -9, 0.02f).Lip(12, 1.8f, 0.24f, -1.4f).To(18, -20, -0.9f).To(46, -27, -0.5f).To(24, -8, 0).Lip(12, 1.8f, 0.24f, -1.4f)
                .To(18, -20, -0.9f).To(60, -42, -0.6f).End(40, -20).CoinsOver(84),
    ];

    /// <summary>
    /// The name is a parameter because the same shape serves as an opening and as a canyon slope.
    /// The pieces add up to 180, and the ground levels out between 50 and 90, so the bridge track
    /// from 40 to 130 carries the rails over the hollow. Gaps of 10 on either side of it have to be
    /// jumped.
    /// </summary>
    static Slope OldLine(string name) => new Slope(name).To(50, -28, -0.64f).To(40, -5, 0.06f).To(40, -12, -0.46f).End(50, -22)
        .Track(6, 30, hasCart: true).Track(40, 130, isBridge: true).Track(140, 174);

    /// <summary>
    /// The ground falls steadily here, by 93 over a length of 220, so no track needs a bridge. The
    /// gaps between the rails are 8 and 10, and the last rail stops 14 before the end. Firsts and
    /// Town both use this shape, each under its own name.
    /// </summary>
    static Slope Siding(string name) => new Slope(name).To(120, -54, -0.44f).To(40, -14, -0.3f).End(60, -25)
        .Track(10, 90, hasCart: true).Track(98, 150).Track(160, 206);

    /// <summary>About seven hundred metres on rails, partly over a gulch. A minecart that does not jump from track to track loses speed in the sand.</summary>
    static Slope Railway() => new Slope("railway")
        .To(100, -49, -0.5f).End(110, -53).AlongRails(true, (10, 104), (116, 204)).Track(10, 104, hasCart: true).Track(116, 204)
        .Then(new Slope("railway bridge")
            .To(50, -31, -0.66f).To(40, -7, 0).To(40, -14, -0.5f).End(110, -53).AlongRails(true, (6, 130), (142, 234)).Track(6, 130, isBridge: true)
                .Track(142, 234)
            .Then(new Slope("railway end")
                .To(100, -48, -0.48f).To(70, -33, -0.46f).End(110, -52).AlongRails(false, (6, 128), (140, 274)).Track(6, 128).Track(140, 274)));

    /// <summary>
    /// The names are more than labels: Location keeps its loose track off "diggings" and "red
    /// steps" by the same strings, so rename them in both places. The diggings switch between
    /// gradients of about -0.13 and -0.7, which makes steps. On the main street the pickets end at
    /// 40, together with the first piece.
    /// </summary>
    static Slope[] Town() =>
    [
        new Slope("main street").Often(3)
            .To(40, -18, -0.44f).To(50, -22, -0.42f).End(40, -18).Fenced("Fences/pickets", 6, 40)
            .Or().To(50, -23, -0.46f).To(44, -19, -0.42f).End(46, -21),
        new Slope("diggings").Often(2)
            .To(34, -11, -0.12f).To(26, -12, -0.7f).To(34, -12, -0.12f).End(46, -24)
            .Or().To(28, -9, -0.14f).To(22, -10, -0.68f).To(26, -9, -0.14f).To(22, -10, -0.68f).To(26, -9, -0.14f).End(36, -17),
        Siding("siding").Often(2),
        new Slope("way out").Often(2)
            .To(40, -22, -0.62f).To(40, -20, -0.42f).End(50, -25)
            .Or().To(50, -30, -0.75f).To(60, -41, -0.65f).To(40, -17, -0.3f).End(40, -15),
    ];
}
