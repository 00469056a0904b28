/*
 * Lays out the Moon's course: what the ground looks like, which slopes it is made of and which
 * coins hang over them. Three lands hold colours and scenery; s_craters and s_dark are copies of
 * s_plain that replace only what they name. First, Plain, Craters and Dark supply the slopes, and
 * Slopes pairs them with the lands and passes everything to Courses.Lay. Slopes ask for their
 * coins by asset path through CoinsOver, and the chain builders at the end answer to those paths.
 */
namespace Vornhale.Content;

static partial class Moon
{
    /// <summary>
    /// Has to stay above s_plain, which reads it for Paint while being built. Static fields are set
    /// from top to bottom, so further down it would still be unset at that moment.
    /// </summary>
    static readonly Material s_ground = new("Moon");

    /// <summary>Dust that nobody has swept for four billion years.</summary>
    static readonly Land s_plain = new()
    {
        Gravity = Weight,
        Ground = new(Surfaces.Dust, Light: Colour.Hex("#D8DAE6"), Shade: Colour.Hex("#BEC3D2"), Lip: Colour.Hex("#FBFDFF")),
        Layers = [Colour.Hex("#B0B8D6"), Colour.Hex("#7E88BA"), Colour.Hex("#5C669C"), Colour.Hex("#424B7C")],
        Paint = s_ground, Shadow = Colour.Hex("#59628A"), Air = Colour.Hex("#59628A"), Joint = -0.34f, Rise = 0.05f, Growth = 6,
        Behind = hill =>
        {
            // Only the plain has wheel tracks. The other two lands replace Behind as a whole, so a
            // call added here does not reach them.
            Wheels(hill, Colour.Hex("#A2A8C2"));
            Wrinkles(hill, 50, s_dust, Colour.Hex("#7A84AA"));
            // The second colour repeats this land's Shadow and Air by hand, as the craters do with
            // #6C6270. Recolour the land and the bowls have to be changed as well.
            Bowls(hill, 46, s_white, Colour.Hex("#59628A"));
            Dents(hill.Groups(Pebble), 4);
        },
        Beside =
        [
            new(new(24, 30), new(60, 130), 0.7f, Scenery + "garden", Scenery + "garden", Scenery + "lander", Scenery + "dish") { Room = 16 },
            new(new(8, 12), new(46, 100), 0.8f, Scenery + "flag", Scenery + "steps", Scenery + "golf", Scenery + "satellite",
                Scenery + "dust_angel") { Room = 6 },
        ],
        Inside = static face => face.Seams(Colour.Hex("#5A6498"), Colour.Hex("#B0BAE2")).Pebbles(Colour.Hex("#333B68"), Colour.Hex("#56609A"))
            .Caves(120, Colour.Hex("#3C4676"), Colour.Hex("#7C8ECC")),
        Buried =
        [
            new(new(8, 13), new(34, 70), 0.8f, Scenery + "cheese", Scenery + "robot", Scenery + "glove", Scenery + "monolith") { Room = 5 },
            new(new(8, 10), new(150, 260), 0.4f, Scenery + "clockwork", Scenery + "burrow") { Room = 17 },
        ],
        InFront = [new(new(52, 56), new(110, 240), 0.5f, Scenery + "near_stones", Scenery + "near_mast")],
    };

    /// <summary>Crater after crater, and each rim throws riders into the air.</summary>
    static readonly Land s_craters = s_plain with
    {
        Ground = new(Surfaces.Dust, Light: Colour.Hex("#DAD2CA"), Shade: Colour.Hex("#B8AEA8"), Lip: Colour.Hex("#FFF8EE")),
        Layers = [Colour.Hex("#B4A8A8"), Colour.Hex("#887E8A"), Colour.Hex("#645E72"), Colour.Hex("#46445A")],
        Shadow = Colour.Hex("#6C6270"),
        Air = Colour.Hex("#6C6270"),
        Behind = hill =>
        {
            // Nothing is merged with the plain's Behind, so wrinkles, bowls and dents are all
            // called again. Gravity, Paint, Joint, Rise, Growth, Buried and InFront are not named
            // in this land and stay as in s_plain; a change there is felt here too.
            Wrinkles(hill, 44, Colour.Hex("#E8DED2"), Colour.Hex("#8A7E84"));
            Bowls(hill, 28, Colour.Hex("#FFF4E6"), Colour.Hex("#6C6270"));
            Dents(hill.Groups(Pebble).Crags(Colour.Hex("#C0B2A8"), Colour.Hex("#7E7278"), Colour.Hex("#E6DCD0")), 6);
        },
        Inside = static face => face.Seams(Colour.Hex("#625A6C"), Colour.Hex("#C8BCBA"), 1.2f).Pebbles(Colour.Hex("#3C3646"), Colour.Hex("#726676")),
        Beside =
        [
            new(new(24, 30), new(70, 150), 0.7f, Scenery + "garden", Scenery + "lander", Scenery + "dish") { Room = 16 },
            new(new(9, 14), new(50, 110), 0.8f, Scenery + "satellite", Scenery + "golf", Scenery + "dust_angel", Scenery + "steps") { Room = 6 },
        ],
    };

    /// <summary>The dark patches that you can see from home. Things fall out of the sky there.</summary>
    static readonly Land s_dark = s_plain with
    {
        Ground = new(Surfaces.Dust, Light: Colour.Hex("#7694B0"), Shade: Colour.Hex("#607C9C"), Lip: Colour.Hex("#BCEBFF")),
        Layers = [Colour.Hex("#5C7FA2"), Colour.Hex("#3F5C82"), Colour.Hex("#2A4264"), Colour.Hex("#1D2E4A")],
        Shadow = Colour.Hex("#3D4E70"),
        Air = Colour.Hex("#0050A4"),
        Growth = 10,
        Behind = hill =>
        {
            // This land copies s_plain, not s_craters, so changes to the craters do not show up
            // here.
            Wrinkles(hill, 44, Colour.Hex("#8BAAC6"), Colour.Hex("#455C84"));
            Bowls(hill, 60, Colour.Hex("#9FCCEA"), Colour.Hex("#374C74"));
            // The towers join the pebble groups before Dents receives them. Their #5CE1FF is also
            // the colour of the cracks in Inside; change both to keep them matching.
            Dents(hill.Groups(Pebble).Towers(54, 8, Colour.Hex("#2F5C94"), Colour.Hex("#5CE1FF"), Colour.Hex("#C8F6FF")), 5);
        },
        Beside = [new(new(10, 15), new(70, 150), 0.7f, Scenery + "satellite", Scenery + "dust_angel") { Room = 6 }],
        Inside = face => face.Seams(Colour.Hex("#34466A"), Colour.Hex("#7C96C0")).Pebbles(Colour.Hex("#1E2440"), Colour.Hex("#3C4468"))
            .Wedges(70, Colour.Hex("#3A6A9C"), Colour.Hex("#5CB4DC")).Caves(90, Colour.Hex("#28385C"), Colour.Hex("#58C4E4")).Cracks(Colour.Hex("#5CE1FF")),
    };

    /// <summary>
    /// Constants, because an attribute accepts nothing else, and because CoinsOver and the builders
    /// then share one path. The last part is still typed again in each Jump call.
    /// </summary>
    const string Arc = "Chains/coins_moon_arc", Hop = "Chains/coins_moon_hop";

    /// <summary>
    /// The start uses First on the plain's land, with plain slopes before it. The stretches then
    /// follow in this order, and their lengths add up to between 3000 and 4300. Plain is called
    /// twice and builds new slopes each time, so the start and the first stretch share none.
    /// </summary>
    [Asset("Courses/" + Id)]
    static SceneObject Slopes() => Courses.Lay(Id, s_plain, Yard.Start([First()], before: Plain()),
        new Stretch("plain", s_plain, Plain()) { Length = new(900, 1300), Gate = Scenery + "gate" },
        new Stretch("craters", s_craters, Craters()) { Length = new(1300, 1800) },
        new Stretch("dark side", s_dark, Dark()) { Length = new(800, 1200) });

    /// <summary>Shows what only this place has: riders leave the ground, and do not come down for a while.</summary>
    static Slope First() => new Slope("first crater")
        .To(60, -30, -0.55f).To(66, -21, -0.08f).Lip(20, 1.2f, 0.2f, -1).To(20, -17, -0.6f).To(100, -50, -0.46f).End(70, -27).CoinsOver(146, Hop)
        .Or().To(70, -35, -0.54f).To(60, -19, -0.08f).Lip(18, 1, 0.19f, -1).To(20, -16, -0.6f).To(90, -46, -0.48f).End(70, -28).CoinsOver(148, Hop);

    /// <summary>
    /// Steps are relative: length first, then height, negative for downhill. Or begins another form
    /// of the same slope, with its own steps and its own coins. The number in CoinsOver is the
    /// distance from the slope's start to the end of the lip that the coins belong to: for the
    /// small step, 50 + 30 + 12 = 92. In "two craters" it counts up to the second lip, 346. Change
    /// a length before the lip and this number must change too, or the coins no longer begin where
    /// riders take off.
    /// </summary>
    static Slope[] Plain() =>
    [
        new Slope("dust plain").Often(3)
            .To(60, -24, -0.42f).End(60, -22)
            .Or().To(50, -22, -0.48f).To(40, -14, -0.3f).End(50, -18),
        new Slope("soft waves").Often(2)
            .To(40, -13, -0.16f).To(34, -14, -0.56f).To(40, -13, -0.16f).End(46, -19)
            .Or().To(36, -11, -0.1f).To(30, -12, -0.6f).To(36, -11, -0.1f).To(30, -12, -0.6f).End(40, -14),
        new Slope("old crater").Often(2)
            .To(50, -25, -0.5f).To(60, -16, -0.04f).To(40, -6, -0.3f).End(60, -24)
            .Or().To(56, -28, -0.5f).To(50, -13, -0.04f).To(40, -9, -0.4f).End(50, -19),
        new Slope("lookout")
            .To(50, -13, -0.1f).To(40, -5, -0.12f).End(60, -22),
        new Slope("small step").Often(2)
            .To(50, -23, -0.48f).To(30, -9, -0.04f).Lip(12, 1, 0.18f, -0.9f).To(18, -13, -0.6f).To(70, -36, -0.46f).End(50, -20).CoinsOver(92, Arc),
    ];

    /// <summary>Jumps with time for several tricks.</summary>
    static Slope[] Craters() =>
    [
        new Slope("crater").Often(4)
            .To(56, -29, -0.56f).To(70, -22, -0.08f).Lip(22, 1.3f, 0.2f, -1.1f).To(22, -20, -0.7f).To(110, -62, -0.5f).End(80, -32).CoinsOver(148, Arc)
            .Or().To(50, -26, -0.56f).To(62, -20, -0.08f).Lip(18, 1.1f, 0.2f, -1.1f).To(20, -17, -0.66f).To(100, -54, -0.5f).End(60, -24),
        new Slope("two craters").Often(2)
            .To(50, -26, -0.56f).To(60, -19, -0.08f).Lip(18, 1.1f, 0.2f, -1.1f).To(20, -17, -0.66f).To(110, -63, -0.56f).To(66, -21, -0.08f)
                .Lip(22, 1.3f, 0.2f, -1.1f).To(22, -21, -0.7f).To(120, -68, -0.5f).End(80, -32).CoinsOver(346, Arc),
        new Slope("wide rim").Often(2)
            .To(60, -32, -0.58f).To(70, -23, -0.08f).To(30, -1, 0.06f).Lip(10, 1.2f, 0.16f, -1.3f).To(22, -20, -0.74f).To(90, -50, -0.52f).End(60, -25)
            .Or().To(60, -32, -0.57f).To(60, -19, -0.06f).Lip(16, 1, 0.18f, -1.2f).To(24, -20, -0.7f).To(90, -50, -0.52f).End(60, -25),
        new Slope("long run").Often(2)
            .To(70, -40, -0.66f).To(70, -42, -0.54f).End(60, -26),

        // For those who thought that they had seen everything.
        new Slope("giant crater").From(12000).Often(4)
            .To(80, -50, -0.7f).To(120, -46, -0.08f).Lip(34, 3.6f, 0.3f, -1.2f).To(30, -32, -0.8f).To(240, -150, -0.6f).End(140, -62).CoinsOver(234, Arc),
    ];

    /// <summary>Basalt, rilles and fresh craters: whatever falls here has come a long way.</summary>
    static Slope[] Dark() =>
    [
        new Slope("basalt").Often(3)
            .To(40, -20, -0.52f).To(40, -16, -0.32f).End(50, -20)
            .Or().To(36, -18, -0.56f).To(34, -12, -0.26f).To(34, -17, -0.56f).End(44, -18),
        new Slope("fresh crater").Often(2)
            .To(50, -26, -0.55f).To(50, -15, -0.08f).Lip(16, 0.9f, 0.18f, -1.1f).To(20, -17, -0.7f).To(80, -44, -0.5f).End(50, -21),
        new Slope("rille")
            .To(44, -30, -0.7f).To(50, -18, 0.06f).To(34, -2, -0.24f).End(60, -25)
            .Or().To(56, -36, -0.66f).To(60, -26, -0.26f).End(60, -24),
    ];

    // ---- coins for flights as slow as everything here ----

    [Asset(Arc)]
    static SceneObject LongArc() => CoinChains.Jump("coins_moon_arc", 0, 5.6f, 0.0072f, 0, 0, 12, rise: 0.2f);

    /// <summary>Coins for riders who press the key just as the lip throws them up; the others pass below the coins.</summary>
    [Asset(Hop)]
    static SceneObject HighArc() => CoinChains.Jump("coins_moon_hop", 0, 5.6f, 0.0072f, 0, 0, 12, rise: 0.66f);

    /// <summary>
    /// No slope above asks for this chain, the high one or the hoop by path, unlike Arc and Hop, so
    /// their names are written out in place, twice each.
    /// </summary>
    [Asset("Chains/coins_moon_low")]
    static SceneObject Low() => CoinChains.Jump("coins_moon_low", 2, 4.4f, 0.0092f, 130, 250, 11);

    [Asset("Chains/coins_moon_high")]
    static SceneObject High() => CoinChains.Jump("coins_moon_high", 0, 6.6f, 0.009f, 120, 240, 11);

    /// <summary>A hoop of coins that sets nobody on fire. Riders fly through so many hoops here that they would never stop burning otherwise.</summary>
    [Asset("Chains/coins_moon_hoop")]
    static SceneObject Hoop()
    {
        var hoop = CoinChains.Hoop("coins_moon_hoop", 7, 14, 8, 90, 190);
        // Relies on CoinChains.Hoop having put a CollectableChain on the object. The exclamation
        // mark only quiets the compiler; without the component, this line throws while the asset
        // is being built.
        hoop.Get<CollectableChain>()!.chainSettings.chainIgnitionLevel = FlamePowerup.Level.None;
        return hoop;
    }
}
