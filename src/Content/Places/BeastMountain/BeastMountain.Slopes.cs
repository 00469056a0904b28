/*
 * Lays out one downhill course as data. Three Lands hold the look of the ground: s_yard is written
 * in full, and s_marsh and s_crypt copy it with some members replaced, so whatever they leave out
 * changes along with s_yard. Churchyard(), Marsh() and Crypt() each build the slopes for one of
 * these lands, and Slopes() joins lands and slopes into stretches for Courses.Lay. Static fields
 * are set in the order they are written, so s_ground and s_below have to stay above s_yard, and
 * s_yard above the two lands that copy it. Arch() builds the gate that the yard stretch asks for
 * by name.
 */
using System.Numerics;

namespace Vornhale.Content;

static partial class BeastMountain
{
    /// <summary>How steeply the hillside climbs: gently, or it would hide the moon.</summary>
    const float Rise = 0.09f;

    /// <summary>
    /// Neither s_marsh nor s_crypt sets Paint, so all three lands are drawn with this one material,
    /// and a change to it shows on the whole course.
    /// </summary>
    static readonly Material s_ground = new("Beast Mountain");

    /// <summary>
    /// Stands last in the Buried list of s_yard. The marsh and the crypt keep that list as it is,
    /// so this row belongs to them as well. The crypt also picks entries 0, 1 and 3 out of
    /// s_yard.Beside by number, which leaves out the graves; a row put in or moved there changes
    /// what the crypt gets.
    /// </summary>
    static readonly Land.Row s_below = new(new(8, 10), new(150, 260), 0.25f, Scenery + "ballroom") { Room = 16 };

    /// <summary>The churchyard. Somebody looks after it, but only at night.</summary>
    static readonly Land s_yard = new()
    {
        Ground = new(Surfaces.Snow, Light: Colour.Hex("#7C74A8"), Shade: Colour.Hex("#625A92"), Lip: Colour.Hex("#B3ABDC")),
        Hill = new(Surfaces.Snow, Light: Colour.Hex("#6E8A86"), Shade: Colour.Hex("#56688A"), Lip: Colour.Hex("#B3ABDC")),
        Layers = [Colour.Hex("#7DB45E"), Colour.Hex("#6A5C9C"), Colour.Hex("#54447F"), Colour.Hex("#403266"), Colour.Hex("#2C2150")],
        Paint = s_ground, Shadow = Colour.Hex("#4E4484"), Air = Colour.Hex("#8E7CC8"), Rise = Rise, Growth = 18,
        Behind = hill => hill.Groups(Grow).Crest(BareTree),
        Beside =
        [
            new(new(-4.7f, -4.2f), new(10, 28), 0.6f, Scenery + "tuft"),
            new(new(7, 8.5f), new(50, 110), 0.7f, Scenery + "candles") { Room = 4 },
            new(new(10, 14), new(26, 60), 0.7f, Scenery + "graves") { Room = 7 },
            new(new(5.6f, 6), new(60, 130), 0.8f, Scenery + "lantern", Scenery + "lantern", Scenery + "lantern_green"),
        ],
        Inside = face => face.Roots(Colour.Hex("#7A6CA8")).Seams(Colour.Hex("#4C3E78"), Colour.Hex("#8C7EC0"))
            .Pebbles(Colour.Hex("#33275A"), Colour.Hex("#7A6AAE")),
        Buried = [new(new(9, 17), new(50, 100), 0.75f, Scenery + "eyes", Scenery + "den", Scenery + "many_eyes", Scenery + "card_game", Scenery + "skeleton"),
            s_below],
        InFront = [new(new(52, 56), new(110, 230), 0.5f, Scenery + "near_tree", Scenery + "near_cat", Scenery + "near_railings")],
    };

    /// <summary>Wet, green at its edges, and never quite still.</summary>
    static readonly Land s_marsh = s_yard with
    {
        Ground = new(Surfaces.Snow, Light: Colour.Hex("#6A8C90"), Shade: Colour.Hex("#4E7078"), Lip: Colour.Hex("#B4E0BC")),
        Hill = new(Surfaces.Snow, Light: Colour.Hex("#5C9478"), Shade: Colour.Hex("#40706C"), Lip: Colour.Hex("#B4E0BC")),
        Layers = [Colour.Hex("#8CBC98"), Colour.Hex("#4E7E84"), Colour.Hex("#3E6476"), Colour.Hex("#344E68"), Colour.Hex("#2A3C5A")],
        Inside = face => face.Seams(Colour.Hex("#36566C"), Colour.Hex("#84B4AC")).Caves(80, Colour.Hex("#2C4662"), Colour.Hex("#8CDC9C"))
            .Pebbles(Colour.Hex("#2C4A62"), Colour.Hex("#6FA0A4")),
        Shadow = Colour.Hex("#345860"),
        Air = Colour.Hex("#84B4A8"),
        Growth = 30,
        Beside = [new(new(-4.7f, -4.2f), new(6, 16), 0.8f, Scenery + "tuft"), new(new(7, 13), new(30, 76), 0.8f, Scenery + "wisps") { Room = 5 },
            new(new(12, 15), new(50, 110), 0.6f, Scenery + "graves") { Room = 7 }],
        InFront = [new(new(52, 56), new(90, 190), 0.6f, Scenery + "near_tree")],
    };

    /// <summary>The old part of the churchyard, where the stones are as high as houses.</summary>
    static readonly Land s_crypt = s_yard with
    {
        Ground = new(Surfaces.Snow, Light: Colour.Hex("#A87C9E"), Shade: Colour.Hex("#845C88"), Lip: Colour.Hex("#F4CCDC")),
        Hill = new(Surfaces.Snow, Light: Colour.Hex("#A0749C"), Shade: Colour.Hex("#7A5486"), Lip: Colour.Hex("#F4CCDC")),
        Layers = [Colour.Hex("#D8A4BC"), Colour.Hex("#8E5884"), Colour.Hex("#6E4272"), Colour.Hex("#52305E"), Colour.Hex("#3A224A")],
        Inside = face => face.Seams(Colour.Hex("#5C3866"), Colour.Hex("#C08AAC")).Pebbles(Colour.Hex("#44285A"), Colour.Hex("#B07CA0")),
        Shadow = Colour.Hex("#64406E"),
        Air = Colour.Hex("#B88CC0"),
        Growth = 10,
        Behind = hill => hill.Towers(70, 11, Colour.Hex("#5A3E78"), Colour.Hex("#9A74AC"), Colour.Hex("#DCB4CC")).Groups(Grow),
        Beside = [s_yard.Beside[0], s_yard.Beside[1], s_yard.Beside[3], new(new(15, 19), new(60, 120), 0.85f, Scenery + "vault") { Room = 9 }],
    };

    /// <summary>
    /// First() hands this list to PutOneOf in two of its three variants; the third puts a boost
    /// there instead. Grave may be declared further down because it is a constant and needs no
    /// setting up.
    /// </summary>
    static readonly string[] s_hurdles = [Grave, Scenery + "skis", Scenery + "pumpkin"];

    const string Grave = "Course/gravestone", Railings = "Fences/railings";

    /// <summary>
    /// Churchyard() is called twice and builds new slopes each time, so those given to Yard.Start
    /// are not the ones in the yard stretch. The range [..3] takes avenue, mounds and moonlit
    /// slope, the ones without pumpkins or mud. Putting another slope among the first three changes
    /// the start, and an array of fewer than three would throw. The gate is found by its asset
    /// name, so that string has to match the one on Arch().
    /// </summary>
    [Asset("Courses/" + Id)]
    static SceneObject Slopes() => Courses.Lay(Id, s_yard, Yard.Start([First()], before: Churchyard()[..3]),
        new Stretch("yard", s_yard, Churchyard()) { Length = new(800, 1200), Gate = Scenery + "gate" },
        new Stretch("marsh", s_marsh, Marsh()) { Length = new(1100, 1500) },
        new Stretch("crypt", s_crypt, Crypt()) { Length = new(700, 1100) });

    /// <summary>The first mud, with lids to hop along.</summary>
    static Slope First() => new Slope("first mud")
        .To(80, -34, -0.42f).To(60, -25, -0.4f).To(90, -37, -0.42f).End(70, -29).Muddy(88, 156).Lids(94, 4).PutOneOf(214, s_hurdles)
        .Or().To(70, -29, -0.42f).To(70, -30, -0.44f).To(90, -37, -0.4f).End(70, -30).Muddy(92, 152).Lids(100, 3).PutOneOf(208, s_hurdles)
        .Or().To(90, -39, -0.44f).To(60, -24, -0.38f).To(80, -34, -0.42f).End(70, -29).Muddy(84, 152).Lids(90, 4).Put(190, "Course/boost");

    /// <summary>
    /// Positions such as those in Railed or Muddy are measured along the slope and count from zero
    /// again after each Or(). They have to fit into the sum of the first numbers of To, Lip and
    /// End: avenue is 60 + 60 = 120 long, and its railings run from 12 to 104. In tomb the coins
    /// are at 92 because the lip ends there, at 50 + 30 + 12; move one and the other has to follow.
    /// Order matters to Slopes(), which takes the first three, and names matter to Muddy(), which
    /// finds puddle by its name.
    /// </summary>
    static Slope[] Churchyard() =>
    [
        new Slope("avenue").Often(3)
            .To(60, -28, -0.5f).End(60, -28).Railed(12, 104)
            .Or().To(50, -27, -0.58f).To(40, -18, -0.4f).End(50, -23).Railed(20, 76),
        new Slope("mounds").Often(2)
            .To(32, -11, -0.14f).To(26, -12, -0.66f).To(28, -10, -0.14f).To(26, -12, -0.66f).End(36, -14).Railed(4, 140)
            .Or().To(30, -10, -0.1f).To(22, -9, -0.68f).To(24, -8, -0.1f).To(22, -9, -0.68f).To(24, -8, -0.1f).End(32, -12),
        new Slope("moonlit slope").Often(3)
            .To(44, -26, -0.74f).To(56, -40, -0.7f).End(60, -33).Railed(60, 156)
            .Or().To(44, -25, -0.76f).To(36, -23, -0.54f).To(40, -27, -0.76f).End(60, -34).Railed(8, 90),
        // One hop clears two pumpkins, and ends before the next two.
        new Slope("pumpkin field")
            .To(46, -17, -0.3f).To(48, -14, -0.3f).End(48, -19).PutRow(24, 14, 13, Scenery + "pumpkin").PutRow(86, 14, 13, Scenery + "pumpkin")
            .Or().To(50, -19, -0.32f).To(36, -11, -0.3f).End(52, -21).PutRow(28, 14, 13, Scenery + "pumpkin").PutRow(88, 14, 13, Scenery + "pumpkin"),
        new Slope("tomb").Often(2)
            .To(50, -27, -0.6f).To(30, -11, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.8f).To(54, -36, -0.6f).End(40, -20).CoinsOver(92)
            .Or().To(44, -24, -0.6f).To(26, -9, -0.05f).Lip(10, 0.5f, 0.14f, -1.1f).To(16, -14, -0.75f).To(44, -28, -0.58f).End(40, -19),
        new Slope("puddle").From(400)
            .To(50, -25, -0.52f).To(60, -31, -0.5f).End(60, -28).Muddy(60, 104).Lids(64, 3, 15),
    ];

    /// <summary>The slopes with mud, which are left out when the road has to be dry.</summary>
    static IEnumerable<Slope> Muddy() => Churchyard().Concat(Marsh()).Append(First())
        .Where(slope => slope.Name is "first mud" or "puddle" or "lids" or "root over mud" or "wolf run" or "mud jump" or "long way home");

    /// <summary>From lid to lid, from wolf to wolf. The thorns wait at the end.</summary>
    static Slope[] Marsh() =>
    [
        new Slope("lids").Often(4)
            .To(60, -31, -0.56f).To(80, -46, -0.58f).End(60, -30).Muddy(26, 122).Lids(32, 6).Put(148, Scenery + "thorns")
            .Or().To(50, -27, -0.56f).To(90, -52, -0.58f).End(60, -30).Muddy(20, 104).Lids(27, 5).Put(132, Scenery + "thorns"),
        new Slope("root over mud").Often(2)
            .To(50, -26, -0.56f).To(90, -50, -0.55f).End(50, -24).Muddy(40, 108).Put(61, Scenery + "root").Lids(94, 1)
            .Or().To(60, -31, -0.55f).To(70, -38, -0.54f).End(60, -29).Muddy(34, 112).Lids(38, 2).Put(87, Scenery + "root"),
        new Slope("wolf run").Often(2)
            .To(60, -35, -0.66f).To(70, -44, -0.6f).End(50, -25).Muddy(50, 120)
            .Or().To(70, -41, -0.64f).To(60, -34, -0.52f).End(50, -24).Muddy(40, 100),
        new Slope("dry land").Often(2)
            .To(40, -21, -0.55f).To(40, -20, -0.48f).End(40, -19)
            .Or().To(46, -26, -0.62f).To(30, -13, -0.36f).End(44, -22),
        new Slope("mud jump").From(900).Often(2)
            .To(50, -27, -0.6f).To(30, -11, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.6f).To(54, -27, -0.45f).End(60, -28).Muddy(112, 160).Lids(132, 2)
                .CoinsOver(92)
            .Or().To(44, -24, -0.6f).To(26, -9, -0.05f).Lip(10, 0.5f, 0.14f, -1.1f).To(14, -12, -0.6f).To(46, -23, -0.45f).End(56, -26).Muddy(98, 142)
                .Lids(116, 2),

        // For those who thought that they had seen everything.
        new Slope("long way home").From(12000).Often(3)
            .To(80, -42, -0.56f).To(110, -62, -0.58f).To(80, -46, -0.56f).End(60, -30).Muddy(20, 256).Lids(26, 13, 18).Put(284, Scenery + "thorns"),
    ];

    /// <summary>Through the hill or over it. Anyone who breaks a stone may not be alone any more.</summary>
    static Slope[] Crypt() =>
    [
        new Slope("tunnel").Often(3)
            .To(60, -27, -0.44f).To(90, -39, -0.43f).End(60, -25).Cave(52, 128)
            .Or().To(50, -25, -0.5f).To(80, -36, -0.44f).End(70, -30).Cave(46, 114),
        new Slope("old stones").Often(2)
            .To(50, -29, -0.66f).To(60, -37, -0.58f).End(50, -24)
            .Or().To(44, -25, -0.64f).To(40, -18, -0.34f).To(40, -24, -0.66f).End(50, -26),
        new Slope("crypt steps").Often(2)
            .To(40, -18, -0.4f).Lip(14, -2, -0.02f, -1.3f).To(16, -16, -0.75f).Lip(32, -12, -0.02f, -1.3f).To(16, -16, -0.75f).End(50, -27)
            .Or().To(44, -22, -0.45f).Lip(18, -3, 0, -1.4f).To(18, -20, -0.85f).End(50, -29),
        new Slope("last rest")
            .To(60, -30, -0.52f).To(60, -30, -0.5f).End(40, -19).PutRow(36, 16, 15, Grave).PutRow(100, 16, 15, Grave),
    ];

    /// <summary>Two stone posts, joined by an arch with a pumpkin on it.</summary>
    [Asset(Scenery + "gate")]
    static SceneObject Arch()
    {
        const float height = 10;
        // The first drawing is a bare post, the second a post with the arch on it. The arch starts
        // on top of its own post and ends Gate.Across away, so it meets the other one only while
        // the posts stand exactly that far apart. Both posts take the same height, or the arch
        // would end above or below one of them.
        return Gate.New("gate", m => DrawPost(m, height), m =>
        {
            DrawPost(m, height);
            Vector3 from = new(0, height, 0), to = from + Gate.Across;
            // Has to stay even, with the pumpkin on piece number parts / 2: Along(4) is the top of
            // the arch only because there are eight parts.
            const int parts = 8;
            for (var i = 0; i < parts; i++)
            {
                // The end of one piece is the start of the next, so the limbs join without gaps.
                // The thinner rail below uses the same two points, lowered by 1, and so keeps the
                // same curve.
                Vector3 a = Along(i), b = Along(i + 1);
                m.Limb(a, b, 0.2f, 0.2f, s_bark, 5);
                m.Limb(a - new Vector3(0, 1, 0), b - new Vector3(0, 1, 0), 0.12f, 0.12f, s_bark, 4);
                // The spike stands on the far end of its piece. That puts the last one over the
                // other post, at Along(8), and leaves the near end without any.
                m.Cone(b, 0.24f, 0.9f, i % 2 == 0 ? Palette.Sun : s_barkLight, 4);
            }
            // Halfway, the sine is 1 and the arch is lifted by its full 1.8. With a height of 10
            // and level ground between the posts, the pumpkin sits at 10 + 1.8 + 0.1 = 11.9.
            DrawPumpkin(m, Along(4) + new Vector3(0, 0.1f, 0), 0.8f);

            // A straight line from post to post, with half a sine wave added to its height. The
            // sine is zero at i = 0 and i = parts, so both ends rest on the posts. Without the
            // cast to float, i / parts would be a whole-number division and give 0 for each point
            // but the last.
            Vector3 Along(int i) => Vector3.Lerp(from, to, i / (float)parts) + new Vector3(0, 1.8f * MathF.Sin(MathF.PI * i / parts), 0);
        });
    }

    static void DrawPost(FacetMesh m, float height)
    {
        // Starts at -1 to set one block below the ground, so that the post doesn't float where the
        // snow is uneven. In C# -1 % 2 is -1, which makes this lowest block the widest at 1.38,
        // while the others take turns at 1.3 and 1.22. Each block is 0.04 taller than the step
        // between them, so they overlap a little and show no gaps.
        for (var i = -1; i < 6; i++)
            m.Box(new(0, (i + 0.5f) * height / 6, 0), new(1.3f - 0.08f * (i % 2), height / 6 + 0.04f, 1.3f), i % 2 == 0 ? s_stone : s_stoneShade);
        // The slab reaches from 0.1 below the given height to 0.3 above it. It covers the top of
        // the last block, and also the point where the arch begins.
        m.Box(new(0, height + 0.1f, 0), new(1.7f, 0.4f, 1.7f), s_stone);
        m.Boulder(new(0, height + 0.9f, 0), new(0.6f), s_stoneShade, 2, 6, 9, 0);
    }
}
