/*
 * Builds the course in two halves: four lands, which set the look of the ground and what stands
 * around it, and four lists of slopes, which give its shape. Slopes pairs each land with its list
 * and hands them to Courses.Lay as stretches. Three of the lands are copies of s_snow with some
 * properties replaced, so what none of them replaces, such as Shadow and Paint, changes in all
 * four when s_snow is edited. Open, Forest, Glacier and Crags build a new array at each call:
 * Ranges calls them too, to tie a light to each list, and Location calls Glacier to limit where
 * some spikes may stand.
 */
namespace Vornhale.Content;

static partial class FrostPeaks
{
    /// <summary>Paints the whole mountain, whose colours change when it dresses up.</summary>
    static readonly Material s_ground = new("Frost Peaks");

    /// <summary>
    /// Stands above s_snow because static fields are initialised from top to bottom: further down,
    /// s_snow would read it before it had a value. For the same reason s_snow has to stay above the
    /// lands that copy from it. Those take Buried[1..], which drops the first row of s_snow and
    /// keeps the skier and this train, so the train comes last in all four lands. Positions matter
    /// here: a row added after the first in s_snow.Buried reaches the other three lands as well,
    /// while the first is replaced by each. In the same way they rely on Beside[0] being the row of
    /// poles.
    /// </summary>
    static readonly Land.Row s_lateTrain = new(new(9, 11), new(170, 300), 0.16f, Scenery + "late_train") { Room = 17 };

    /// <summary>Wide and pale, with few trees: this is where beginners learn to ride.</summary>
    static readonly Land s_snow = new()
    {
        Ground = new(Surfaces.Snow, Light: Colour.Hex("#ECEEFC"), Shade: Colour.Hex("#CDD6F6"), Lip: Colour.Hex("#FAF8FF")),
        Layers = [Colour.Hex("#DEE8FF"), Colour.Hex("#96B2EC"), Colour.Hex("#708CD6"), Colour.Hex("#566CB8"), Colour.Hex("#465AA4")],
        Shadow = Colour.Hex("#A2ACE8"), Growth = 14, Paint = s_ground,
        Behind = hill => hill.Terraces(30, 1.9f, Colour.Hex("#B4BCEC"), Palette.Snow).Groups(Trees.AddSpruce).Crest(Trees.AddSpruce)
            .Crags(Colour.Hex("#DCD4F2"), Colour.Hex("#C8C0E8"), Palette.Snow),
        Beside =
        [
            new(new(4.3f, 4.3f), new(45, 85), 0.55f, "Course/pole", "Course/pole", "Course/arrow"),
            new(new(12, 16), new(22, 48), 0.5f, "Course/young_spruce", "Course/young_spruce", "Course/broad_spruce"),
            new(new(20, 24), new(350, 800), 0.5f, "Course/far_cabin") { Room = 13 },
        ],
        Inside = face => face.Seams(Colour.Hex("#5468B8"), Colour.Hex("#B4CAF6")).Pebbles(Colour.Hex("#3E4C98"), Colour.Hex("#5A6ABA"))
            .Caves(110, Colour.Hex("#4456A8"), Colour.Hex("#9CBCF4")).Bubbles(Colour.Hex("#C4D8FF")),
        Buried =
        [
            new(new(10, 14), new(50, 100), 0.7f, Scenery + "mammoth", Scenery + "marmots", Scenery + "boot", Scenery + "marmots") { Room = 7 },
            new(new(10, 12), new(110, 190), 0.04f, Scenery + "first_skier") { Room = 8 },
            s_lateTrain,
        ],
        InFront = [new(new(52, 56), new(110, 230), 0.4f, Scenery + "near_spruces", Scenery + "near_goat")],
    };

    /// <summary>A wall of trees behind the track, and a few more in front of it.</summary>
    static readonly Land s_wood = s_snow with
    {
        Growth = 64,
        Inside = face => face.Roots(Colour.Hex("#7482C8")).Seams(Colour.Hex("#5468B8"), Colour.Hex("#B4CAF6"))
            .Pebbles(Colour.Hex("#3E4C98"), Colour.Hex("#5A6ABA")).Bubbles(Colour.Hex("#C4D8FF")),
        Buried = [new(new(9, 13), new(40, 80), 0.75f, Scenery + "hoard", Scenery + "marmots", Scenery + "boot") { Room = 6 }, .. s_snow.Buried[1..]],
        Beside = [.. s_snow.Beside[..1], new(new(7, 12), new(12, 30), 0.7f, "Course/broad_spruce", "Course/young_spruce")],
        InFront = [new(new(51, 57), new(60, 130), 0.6f, Scenery + "near_spruces", Scenery + "near_spruce")],
    };

    /// <summary>Bright blue ice, with whatever once swam here frozen into it.</summary>
    static readonly Land s_glacier = s_snow with
    {
        Ground = new(Surfaces.Ice, Light: Colour.Hex("#8FD3F2"), Shade: Colour.Hex("#5FB2E6"), Lip: Colour.Hex("#F2FCFF")),
        Hill = s_snow.Ground,
        Layers = [Colour.Hex("#D8F6FF"), Colour.Hex("#7CC8F0"), Colour.Hex("#4E9CE0"), Colour.Hex("#3C76CC"), Colour.Hex("#365CB0")],
        Growth = 5,
        Behind = hill => hill.Shine(Colour.Hex("#FFF6F0")).Towers(34, 15, Colour.Hex("#8AD8FC"), Colour.Hex("#F2FDFF"), Colour.Hex("#FFF6FC"))
            .Groups(Trees.AddSpruce),
        Beside = [s_snow.Beside[0]],
        Inside = face => face.Seams(Colour.Hex("#4C90DA"), Colour.Hex("#A4E0FA")).Wedges(46, Colour.Hex("#5CB0EC"), Colour.Hex("#A0E2FC"))
            .Caves(80, Colour.Hex("#3468BC"), Colour.Hex("#A4ECFF")).Cracks(Colour.Hex("#BCE6FF")).Bubbles(Colour.Hex("#C8F0FF")),
        Buried = [new(new(9, 13), new(50, 100), 0.7f, Scenery + "fish", Scenery + "mammoth", Scenery + "boot") { Room = 8 }, .. s_snow.Buried[1..]],
        InFront = [new(new(52, 56), new(90, 200), 0.5f, Scenery + "near_ice")],
    };

    /// <summary>Among towers of rock, with few trees.</summary>
    static readonly Land s_crags = s_snow with
    {
        Ground = new(Surfaces.Snow, Light: Colour.Hex("#E0E0F4"), Shade: Colour.Hex("#A9ABD8"), Lip: Colour.Hex("#F6F2FC")),
        Layers = [Colour.Hex("#D6D6F2"), Colour.Hex("#9A9AD4"), Colour.Hex("#8084C6"), Colour.Hex("#696DB6"), Colour.Hex("#585CA6")],
        Growth = 7,
        Behind = hill => hill.Terraces(34, 2.6f, Colour.Hex("#9494C8"), Colour.Hex("#DAD8F0"))
            .Towers(30, 17, Colour.Hex("#8888BA"), Colour.Hex("#C4C2E4"), Palette.Snow)
            .Crags(Colour.Hex("#CCC8E8"), Colour.Hex("#B4B2DC"), Palette.Snow).Groups(Trees.AddSpruce),
        Beside = [s_snow.Beside[0]],
        Inside = face => face.Seams(Colour.Hex("#6266AE"), Colour.Hex("#BCBCE6")).Wedges(64, Colour.Hex("#8C90D0"), Colour.Hex("#B8C2F0"))
            .Cracks(Colour.Hex("#A4A2CC")).Pebbles(Colour.Hex("#45447A"), Colour.Hex("#7E7CB2")),
        Buried = [new(new(9, 13), new(45, 90), 0.7f, Scenery + "geode", Scenery + "geode", Scenery + "mammoth", Scenery + "boot") { Room = 8 },
            .. s_snow.Buried[1..]],
        InFront = [new(new(52, 56), new(90, 190), 0.5f, Scenery + "near_goat", Scenery + "near_crag")],
    };

    /// <summary>
    /// Ice for a dip within the snow: "icy dip" in Open lies on it, by way of On. Its lip is
    /// #FAF8FF, the same as that of s_snow, so the edge keeps its colour where snow gives way to
    /// ice; if one of the two changes, the other has to follow. s_glacier has a paler blue lip
    /// instead, and differs in Light and Shade, which are one and the same colour here.
    /// </summary>
    static readonly Ground s_ice = new(Surfaces.Ice, Light: Colour.Hex("#9FD4F2"), Shade: Colour.Hex("#9FD4F2"), Lip: Colour.Hex("#FAF8FF"));

    /// <summary>
    /// Location loads its course by this same path. Positions on a slope are counted from its
    /// beginning, by adding up the first numbers of To and Lip: in "playground" the lip ends at 40
    /// + 26 + 10 = 76, hence CoinsOver(76), and in "homestead" the third step runs from 50 + 24 =
    /// 74 to 114, with the cabin in its middle at 94. After changing a step, add these up again.
    /// "homestead" also cuts Beside to two rows, which needs a land with at least two: s_snow has
    /// three and s_wood two, but s_glacier and s_crags only one.
    /// </summary>
    [Asset("Courses/" + Id)]
    static SceneObject Slopes() => Courses.Lay(Id, s_snow, Yard.Start([FirstFlip()], growth: 62),
        new Stretch("open", s_snow, Open()) { Length = new(800, 1200), Gate = Scenery + "gate" },
        new Stretch("forest", s_wood, Forest()) { Length = new(900, 1300), Gate = Scenery + "gate" },
        new Stretch("glacier", s_glacier, Glacier()) { Length = new(900, 1300), Gate = Scenery + "gate" },
        new Stretch("crags", s_crags, Crags()) { Length = new(900, 1300) });

    /// <summary>The open slopes, roughly in the order in which players get to know them.</summary>
    static Slope[] Open() =>
    [
        new Slope("straight").Often(3)
            .To(60, -25, -0.38f).End(60, -25)
            .Or().To(50, -24, -0.5f).To(40, -17, -0.36f).End(50, -22),
        new Slope("rollers").Often(2)
            .To(30, -10, -0.1f).To(20, -8, -0.7f).To(20, -8, -0.1f).To(20, -8, -0.7f).To(20, -8, -0.1f).End(30, -11)
            .Or().To(30, -11, -0.16f).To(26, -12, -0.72f).To(28, -10, -0.12f).To(24, -11, -0.7f).End(32, -12),
        new Slope("steep").Often(2)
            .To(40, -22, -0.75f).To(60, -45, -0.75f).End(60, -34)
            .Or().To(44, -26, -0.8f).To(36, -24, -0.56f).To(40, -28, -0.8f).End(60, -35),
        new Slope("meadow")
            .Growth(8).To(44, -11, -0.05f).To(50, -2.5f, -0.05f).End(46, -13).Fenced("Fences/pickets", 30, 112)
            .Or().Growth(5).To(50, -13, -0.08f).To(36, -3, -0.08f).End(54, -18),

        // A terrace with somebody's cabin, which stands right on the track.
        new Slope("homestead").From(400).Often(2).Dress(land => land with { Beside = land.Beside[..2] })
            .To(50, -27, -0.5f).To(24, -8, -0.2f).To(40, -8, -0.2f).To(14, -3.4f, -0.3f).End(50, -22).Home(94, "Course/cabin", 30, 34)
            .Or().To(40, -20, -0.45f).To(20, -7, -0.24f).To(44, -10.5f, -0.24f).To(40, -22, -0.7f).End(46, -24).Home(82, "Course/cabin", 30, 34),
        new Slope("kicker").Often(2)
            .To(50, -27, -0.6f).To(30, -11, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.8f).To(54, -36, -0.6f).End(40, -20)
            .Or().To(44, -24, -0.6f).To(26, -9, -0.05f).Lip(10, 0.5f, 0.14f, -1.1f).To(16, -14, -0.75f).To(44, -28, -0.58f).End(40, -19),
        new Slope("ledge").From(400).With(s => s.startSpawnAvoidanceRadius = 20)
            .To(50, -18, -0.3f).Lip(20, -5, -0.2f, -7).Lip(2, -14, -7, -0.5f).To(48, -30, -0.65f).End(60, -32)
            .Or().To(40, -19, -0.4f).Lip(24, -4, -0.04f, -6).Lip(2, -11, -6, -0.6f).To(44, -31, -0.7f).End(50, -25),
        new Slope("hollow").From(300)
            .To(50, -34, -0.7f).To(50, -22, 0.1f).To(30, 4, 0.12f).To(40, -6, -0.45f).End(50, -22)
            .Or().To(44, -30, -0.7f).To(56, -22, 0.05f).To(50, -8, -0.4f).End(40, -17),
        new Slope("icy dip").From(600).On(s_ice)
            .To(40, -26, -0.7f).To(40, -16, -0.05f).To(30, -4, -0.3f).End(40, -18)
            .Or().To(50, -30, -0.65f).To(50, -18, -0.05f).End(50, -17),

        // A taste of the mountain in a few seconds: coins along a jump, a log after the landing, a surprise, and a row of snowmen.
        new Slope("playground").From(250)
            .To(40, -22, -0.6f).To(26, -8, 0).Lip(10, 1, 0.2f, -1.2f).To(14, -13, -0.7f).To(50, -28, -0.5f).To(110, -55, -0.5f).End(40, -19)
            .CoinsOver(76).Put(175, "Course/rail").PutOneOf(212, "Props/rock", "Props/rock", "Course/snowman", "Course/boost", "Course/boost")
            .PutRow(236, 30, 6, "Course/snowman"),
        new Slope("double jump").From(800)
            .To(40, -20, -0.5f).To(24, -7, 0.05f).Lip(10, 1.5f, 0.22f, -1.2f).To(16, -15, -0.8f).To(40, -27, -0.55f)
            .To(24, -7, 0.05f).Lip(10, 1.5f, 0.22f, -1.2f).To(16, -15, -0.8f).To(60, -40, -0.6f).End(40, -20)
            .Or().To(44, -25, -0.6f).To(20, -6, 0).Lip(8, 0.8f, 0.16f, -1).To(14, -12, -0.75f).To(50, -34, -0.6f)
            .To(30, -10, 0).Lip(12, 2, 0.28f, -1.3f).To(18, -19, -0.9f).To(70, -49, -0.62f).End(40, -20),
    ];

    /// <summary>Slopes between dense trees.</summary>
    static Slope[] Forest() =>
    [
        new Slope("forest path").Often(2)
            .To(50, -18, -0.3f).To(40, -19, -0.55f).End(50, -22)
            .Or().Growth(70).To(40, -21, -0.56f).To(44, -15, -0.28f).End(46, -20),
        new Slope("forest waves").Often(2)
            .To(34, -11, -0.12f).To(26, -12, -0.7f).To(34, -12, -0.12f).End(46, -24)
            .Or().Growth(54).To(28, -9, -0.14f).To(22, -10, -0.68f).To(26, -9, -0.14f).To(22, -10, -0.68f).To(26, -9, -0.14f).End(36, -17),
        new Slope("forest drop")
            .Growth(58).To(40, -26, -0.75f).To(70, -50, -0.7f).End(50, -27)
            .Or().Growth(58).To(44, -30, -0.82f).To(30, -16, -0.45f).To(40, -29, -0.8f).End(50, -29),
        new Slope("forest jump").Often(2)
            .Growth(54).To(46, -24, -0.55f).To(28, -10, 0).Lip(12, 1, 0.22f, -1.3f).To(16, -16, -0.8f).To(58, -38, -0.6f).End(40, -20)
            .Or().Growth(54).To(40, -20, -0.5f).To(24, -8, -0.04f).Lip(10, 0.6f, 0.16f, -1.1f).To(16, -14, -0.75f).To(50, -32, -0.58f).End(40, -19),
        new Slope("forest hollow")
            .To(44, -30, -0.75f).To(44, -18, 0.05f).To(34, -6, -0.3f).End(50, -23)
            .Or().To(50, -32, -0.7f).To(36, -13, -0.05f).To(40, -17, -0.6f).End(44, -22),
        new Slope("forester's").Growth(24).Often(2)
            .To(46, -24, -0.5f).To(22, -8, -0.26f).To(42, -11, -0.26f).End(54, -26).Home(90, "Course/cabin", 30, 34),
        new Slope("clearing").Growth(10).With(s => s.requiredDistance = 1500)
            .To(50, -18, -0.25f).To(60, -13, -0.2f).End(60, -28)
            .Or().To(40, -20, -0.45f).To(50, -12, -0.12f).To(40, -16, -0.5f).End(40, -18),
    ];

    /// <summary>Long and smooth, with steps where the ice has broken.</summary>
    static Slope[] Glacier() =>
    [
        new Slope("ice field").Often(2)
            .To(60, -21, -0.3f).To(60, -27, -0.52f).End(50, -22)
            .Or().To(50, -24, -0.5f).To(70, -24, -0.26f).End(60, -28),
        new Slope("ice steps").Often(2)
            .To(44, -18, -0.3f).Lip(16, -3, -0.08f, -1.3f).To(16, -16, -0.75f).Lip(36, -15, -0.08f, -1.3f).To(16, -16, -0.75f).End(50, -27)
            .Or().To(40, -19, -0.4f).Lip(20, -4, -0.04f, -1.4f).To(18, -19, -0.8f).To(50, -32, -0.52f).End(40, -19),
        new Slope("ice bowl")
            .To(50, -34, -0.65f).To(40, -11, 0.15f).Lip(12, 2.6f, 0.28f, -1.3f).To(18, -19, -0.85f).To(50, -35, -0.6f).End(40, -19)
            .Or().To(44, -29, -0.65f).To(44, -14, 0.05f).Lip(10, 1.2f, 0.18f, -1.2f).To(16, -16, -0.8f).To(44, -30, -0.6f).End(40, -19),
        new Slope("ice run")
            .To(50, -33, -0.8f).To(60, -45, -0.7f).To(40, -17, -0.25f).End(40, -14)
            .Or().To(60, -42, -0.82f).To(50, -26, -0.3f).To(40, -20, -0.6f).End(40, -20),
        new Slope("ice waves")
            .To(36, -12, -0.14f).To(30, -13, -0.66f).To(36, -13, -0.14f).To(30, -13, -0.66f).End(40, -16)
            .Or().To(30, -10, -0.1f).To(24, -11, -0.74f).To(40, -15, -0.1f).To(24, -11, -0.74f).End(36, -16),
        new Slope("ice edge").With(s => s.startSpawnAvoidanceRadius = 20)
            .To(50, -19, -0.32f).Lip(24, -5, -0.1f, -6).Lip(2, -13, -6, -0.6f).To(50, -33, -0.68f).End(60, -32)
            .Or().To(44, -21, -0.42f).Lip(20, -4, -0.1f, -6).Lip(2, -12, -6, -0.6f).To(40, -26, -0.65f).To(40, -18, -0.3f).End(40, -15),
    ];

    /// <summary>Rough and steep: riders spend much of their time in the air.</summary>
    static Slope[] Crags() =>
    [
        new Slope("scree").Often(2)
            .To(30, -14, -0.6f).To(24, -9, -0.25f).To(26, -14, -0.7f).To(24, -9, -0.2f).End(36, -16)
            .Or().To(40, -24, -0.7f).To(26, -10, -0.2f).To(30, -15, -0.62f).End(40, -17),
        new Slope("gully").Often(2)
            .To(36, -27, -0.88f).To(50, -36, -0.55f).To(30, -9, -0.12f).End(50, -19)
            .Or().To(44, -34, -0.85f).To(30, -15, -0.3f).To(40, -28, -0.8f).End(50, -29),
        new Slope("saddle")
            .To(50, -29, -0.65f).To(44, -16, 0.12f).To(30, 1, -0.12f).To(30, -14, -0.7f).End(46, -24)
            .Or().To(44, -24, -0.6f).To(36, -11, 0.02f).To(34, -5, -0.35f).End(50, -25),
        new Slope("pulpit").Often(2)
            .To(46, -26, -0.6f).To(26, -9, 0.02f).Lip(12, 1.8f, 0.26f, -1.5f).To(18, -21, -0.95f).To(60, -46, -0.65f).End(40, -20)
            .Or().To(40, -21, -0.55f).To(24, -8, 0).Lip(10, 1, 0.18f, -1.4f).To(16, -17, -0.85f).To(50, -35, -0.62f).End(40, -20),
        new Slope("rock stairs")
            .To(40, -18, -0.4f).Lip(14, -2, -0.02f, -1.3f).To(16, -16, -0.75f).Lip(32, -12, -0.02f, -1.3f).To(16, -16, -0.75f).Lip(32, -12, -0.02f, -1.3f)
                .To(16, -17, -0.8f).End(50, -29)
            .Or().To(44, -22, -0.45f).Lip(18, -3, 0, -1.4f).To(18, -20, -0.85f).Lip(40, -18, 0, -1.4f).To(18, -20, -0.85f).End(50, -30),
        new Slope("cliff").From(2000).With(s => s.startSpawnAvoidanceRadius = 20)
            .To(50, -22, -0.4f).Lip(22, -3, 0, -6).Lip(4, -18, -6, -0.8f).To(60, -46, -0.72f).End(60, -34)
            .Or().To(44, -20, -0.4f).Lip(26, -4, 0.02f, -6).Lip(4, -17, -6, -0.8f).To(50, -38, -0.7f).End(50, -27),
        new Slope("long steep").From(1200)
            .To(60, -36, -0.85f).To(140, -120, -0.85f).End(80, -48)
            .Or().To(70, -45, -0.9f).To(50, -37, -0.6f).To(80, -62, -0.9f).To(50, -38, -0.6f).End(40, -20),

        // A big jump, always followed by a long slope to come down on.
        new Slope("big air").From(1500).Then(new Slope("long landing")
            .To(60, -46, -0.78f).End(70, -40)
            .Or().To(50, -38, -0.78f).To(50, -30, -0.5f).End(40, -18))
            .To(80, -56, -0.8f).To(50, -24, 0).Lip(18, 3, 0.35f, -1.5f).To(22, -27, -1).End(40, -29)
            .Or().To(70, -50, -0.8f).To(46, -20, 0).Lip(16, 2.5f, 0.3f, -1.5f).To(22, -26, -1).End(40, -28),

        // For those who thought that they had seen everything: three steps, each higher than the last, or two for giants.
        new Slope("giant stairs").From(12000).Often(3)
            .To(60, -40, -0.7f).To(30, -9, 0).Lip(14, 2, 0.3f, -1.4f).To(16, -18, -0.9f).To(50, -36, -0.6f)
            .To(30, -9, 0).Lip(16, 3, 0.36f, -1.5f).To(18, -22, -1).To(60, -48, -0.65f)
            .To(30, -9, 0).Lip(18, 4, 0.42f, -1.6f).To(22, -29, -1.1f).To(120, -104, -0.75f).End(80, -42)
            .Or().To(80, -58, -0.8f).To(36, -12, 0).Lip(18, 3.5f, 0.38f, -1.5f).To(20, -25, -1.1f).To(80, -68, -0.7f)
            .To(36, -11, 0).Lip(20, 4.5f, 0.45f, -1.6f).To(24, -32, -1.1f).To(130, -114, -0.78f).End(80, -43),
    ];
}
