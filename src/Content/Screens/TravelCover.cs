/*
 * Builds the overlay shown during a journey and paints the pictures it can carry: a badge for each
 * hunter and a ground in matching colours. NameFor turns a place into the asset name of a badge,
 * and the ground has the same name with "_bg" after it. A new hunter therefore needs an entry in
 * s_hunters and two asset methods with exactly these names. Badge and Wheel do the painting for
 * them, layer upon layer, so later shapes hide earlier ones.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// The cover that spins into place over the screen during a journey: the badge of the destination's usual hunter, on a background in matching colours.
/// </summary>
static class TravelCover
{
    /// <summary>
    /// Sizes in pixels. The badges are drawn in units of 100 and scaled up, but the grounds are
    /// drawn directly in pixels, so changing GroundSize also changes how large the hole in Wheel is
    /// against the rest.
    /// </summary>
    const int BadgeSize = 384, GroundSize = 256;

    /// <summary>The hunters on the badges of these places. All other places have the avalanche.</summary>
    static readonly Dictionary<string, string> s_hunters = new()
    {
        ["fossil_valley"] = "lava", ["storm_valley"] = "tornado", ["beast_mountain"] = "chomper", ["north_pole"] = "tsunami", ["moon"] = "saucer",
    };

    /// <param name="place">Name of the place's location, without "location_".</param>
    public static string NameFor(string place) => "gui_transition_" + s_hunters.GetValueOrDefault(place, "avalanche");

    [Asset("Pieces/ScreenOverlay")]
    static SceneObject Overlay()
    {
        // The ground's fade below waits 0.26 before it shows and takes 0.2 to hide. Both fit into
        // these minimum times of 0.5 and 0.75, and should still do so after a change.
        var piece = Piece<GUIPiece_ScreenOverlay>("ScreenOverlay", depth: 900);
        (piece.minShowDuration, piece.minHideDuration) = (0.5f, 0.75f);

        // Whatever the badge does, this ends up covering the whole screen.
        var ground = Fade(piece.Object.AddGroup("Ground").Object, 0.16f);
        (ground.showDelay, ground.hideDuration) = (0.26f, 0.2f);
        var dark = Ground(ground.Object, 1);
        dark.depth = -5;
        dark.Object.Add<TouchArea>();

        // Both pictures hang on this one node, so turning or scaling it moves badge and ground
        // together.
        piece.container = piece.Object.AddNode("Wheel");
        piece.iconBackgroundLoader = NamedPicture(piece.container, "", 0, 0, 5200, 5200);
        piece.iconLoader = NamedPicture(piece.container, "", 0, 0, 900, 900);
        // The two pictures share one centre, so the badge needs the higher depth to lie in front
        // of the ground.
        piece.iconLoader.Object.Get<Widget>()!.depth = 2;
        return piece.Object;
    }

    // ---- grounds: a wheel with a hole, which closes as the wheel shrinks into place ----

    static Texture Wheel(string name, string light, string dark)
    {
        var centre = GroundSize / 2f;
        // Overlay shows the 256 pixels at 5200 units, so this radius becomes 17 / 256 * 5200 = 345
        // units. The badge's outer disc is 0.49 * 900 = 441 units in radius and covers the hole
        // when both have the same scale.
        var hole = Shape.Circle(centre, centre, 17);
        var ground = Shape.Box(centre, centre, GroundSize, GroundSize).Without(hole);

        // A swirl, so that the wheel can be seen turning. Straight rays round a disc would look like a flag of war, if they are red.
        var swirl = new Shape(p => Likeness.Swirl(p - new Vector2(centre), 9, 0.024f), ground.Bounds);
        // The dark colour fills everything but the hole, and the light one goes over it. The swirl
        // has to be cut to the same shape, or it would paint the hole shut.
        return new Painting(GroundSize, GroundSize).Paint(ground, Colour.Hex(dark)).Paint(swirl.Within(ground), Colour.Hex(light)).Texture(name + " ground");
    }

    /// <summary>
    /// Also the ground for each place that s_hunters does not list.
    /// </summary>
    [Asset("Common/Textures/gui_transition_avalanche_bg")]
    static Texture SnowGround() => Wheel("avalanche", "#B9CBF8", "#96B2EC");

    [Asset("Common/Textures/gui_transition_lava_bg")]
    static Texture LavaGround() => Wheel("lava", "#E8672E", "#B83A26");

    [Asset("Common/Textures/gui_transition_tornado_bg")]
    static Texture SandGround() => Wheel("tornado", "#E8A25E", "#C87A44");

    [Asset("Common/Textures/gui_transition_chomper_bg")]
    static Texture MistGround() => Wheel("chomper", "#6FAE5A", "#4A3A86");

    [Asset("Common/Textures/gui_transition_tsunami_bg")]
    static Texture SeaGround() => Wheel("tsunami", "#3FA6BE", "#1E6E92");

    [Asset("Common/Textures/gui_transition_saucer_bg")]
    static Texture NightGround() => Wheel("saucer", "#4A5088", "#2A2E5E");

    // ---- badges, 100 units from side to side ----

    static Texture Badge(string name, string top, string bottom, params (Shape Shape, string Colour)[] drawing)
    {
        // From badge units to pixels: 384 / 100 = 3.84, so the middle at 50 lands on pixel 192.
        var scale = BadgeSize / 100f;
        // Three discs, each smaller than the last, leave a dark rim 4 units wide and a paper ring
        // 5 units wide around the coloured middle.
        var painting = new Painting(BadgeSize, BadgeSize)
            .Paint(Shape.Circle(50, 50, 49).Scale(scale), DarkInk)
            .Paint(Shape.Circle(50, 50, 45).Scale(scale), Paper)
            .Paint(Shape.Circle(50, 50, 40).Scale(scale), Colour.Hex(top), Colour.Hex(bottom));
        var round = Shape.Circle(50, 50, 40);
        // Cut to the middle disc before scaling, as both shapes are still in badge units here.
        // Drawings may therefore run past the rim, as the saucer's beam and the tornado's hill do.
        foreach (var (shape, colour) in drawing) painting.Paint(shape.Within(round).Scale(scale), Colour.Hex(colour));
        return painting.Texture(name + " badge");
    }

    /// <summary>
    /// The value apart is half the distance between the eyes: Eyes(46, 48, 8, 3.4f) puts them at x
    /// = 38 and x = 54.
    /// </summary>
    static Shape Eyes(float x, float y, float apart, float size) => Shape.Circle(x - apart, y, size).And(Shape.Circle(x + apart, y, size));

    /// <summary>
    /// Each white circle is 3 units smaller than its blue one and sits 3 to 5 units higher, which
    /// leaves blue showing as shade along the bottom.
    /// </summary>
    [Asset("Common/Textures/gui_transition_avalanche")]
    static Texture Avalanche() => Badge("avalanche", "#5870CE", "#BEA8E2",
        (Shape.Circle(40, 42, 25).And(Shape.Circle(64, 34, 20)).And(Shape.Circle(24, 24, 18)).And(Shape.Circle(54, 18, 22)), "#A9C0F4"),
        (Shape.Circle(42, 46, 22).And(Shape.Circle(65, 37, 17)).And(Shape.Circle(24, 29, 15)), "#FFFFFF"),
        (Eyes(46, 48, 8, 3.4f), "#2B3268"),
        (Shape.Path("M32 57L41 53M60 57L51 53", 2), "#2B3268"),
        (Shape.Path("M38 36C42 31 50 31 54 36", 2.4f), "#2B3268"));

    [Asset("Common/Textures/gui_transition_lava")]
    static Texture Lava() => Badge("lava", "#5A2A48", "#C8462E",
        (Shape.Filled("M50 88C58 70 78 60 74 38C72 22 62 14 50 14C36 14 26 24 26 38C26 52 38 56 40 70C46 64 50 76 50 88", 1.5f), "#FF8A2E"),
        (Shape.Filled("M50 62C55 50 64 44 62 32C60 22 56 18 50 18C42 18 37 24 38 32C38 42 46 46 50 62", 1.5f), "#FFD257"),
        (Eyes(50, 34, 6, 2.8f), "#4A1E2E"));

    [Asset("Common/Textures/gui_transition_tornado")]
    static Texture Tornado()
    {
        var (funnel, stripes) = TornadoTemplate.Drawn();
        // The hill is the top of a huge circle: it peaks at y = -58 + 80 = 22, and the badge cuts
        // off the rest.
        return Badge("tornado", "#F2C07A", "#D8783E",
            (OnBadge(funnel), "#5E4A86"), (OnBadge(stripes), "#FFEBD0"),
            (Shape.Circle(46, -58, 80), "#FFEBD0"), (Plank(76, 52, 32).And(Plank(27, 43, -40)).And(Plank(70, 34, -14)), "#8A5A50"));

        // Funnel and stripes must go through the same scale and move, or the stripes would slip
        // off the funnel.
        static Shape OnBadge(Shape shape) => shape.Scale(0.84f).Move(50, 52);

        // Made around the origin and turned before it is moved, so that a plank turns about its
        // own middle.
        static Shape Plank(float x, float y, float turn) => Shape.Box(0, 0, 13, 4.4f, 1).Turn(turn).Move(x, y);
    }

    /// <summary>
    /// The mouth reaches from y = 21 to y = 51, and the teeth stand on those two edges. Their tips
    /// at 41 and 30 leave a gap of 11 units.
    /// </summary>
    [Asset("Common/Textures/gui_transition_chomper")]
    static Texture Chomper() => Badge("chomper", "#8FD05A", "#3F8A54",
        (Shape.Circle(50, 44, 31).And(Shape.Circle(28, 66, 9)).And(Shape.Circle(72, 66, 9)), "#6A44B8"),
        (Shape.Box(50, 36, 46, 30, 13), "#3A1E52"),
        (Shape.Polygon(0.6f, new(30, 51), new(40, 51), new(35, 41)).And(Shape.Polygon(0.6f, new(45, 51), new(55, 51), new(50, 41)))
            .And(Shape.Polygon(0.6f, new(60, 51), new(70, 51), new(65, 41)))
            .And(Shape.Polygon(0.6f, new(37, 21), new(47, 21), new(42, 30))).And(Shape.Polygon(0.6f, new(53, 21), new(63, 21), new(58, 30))), "#FFFDF4"),
        (Eyes(50, 62, 12, 6), "#FFFDF4"),
        (Eyes(50, 61, 11, 2.8f), "#2B3268"));

    [Asset("Common/Textures/gui_transition_tsunami")]
    static Texture Tsunami() => Badge("tsunami", "#0F2A5A", "#2E93A0",
        (Shape.Filled("M8 8C8 50 26 82 60 80C78 78 84 62 74 54C70 62 58 62 54 50C50 36 64 22 92 20C92 12 92 8 92 8L8 8", 1), "#3FB6CC"),
        (Shape.Path("M24 40C30 68 48 80 62 78C76 76 80 64 74 57", 3.4f), "#E8FFFF"),
        (Eyes(42, 44, 6, 3.2f), "#0F2A5A"));

    /// <summary>
    /// Painted from the back: the hull hides the top of the beam and the lower half of the dome.
    /// </summary>
    [Asset("Common/Textures/gui_transition_saucer")]
    static Texture Saucer() => Badge("saucer", "#10122E", "#3A4068",
        (Shape.Polygon(0, new(36, 46), new(64, 46), new(80, 4), new(20, 4)), "#8A9A6A"),
        (Shape.Circle(50, 58, 17), "#A8E8F0"),
        (Shape.Box(50, 50, 66, 17, 8.5f), "#B8BEDC"),
        (Shape.Circle(28, 50, 3).And(Shape.Circle(42, 50, 3)).And(Shape.Circle(58, 50, 3)).And(Shape.Circle(72, 50, 3)), "#FFD257"));
}
