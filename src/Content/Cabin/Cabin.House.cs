/*
 * Builds the cabin's body in two sets: walls, floor and ceiling for the room, and roof, snow,
 * surroundings and front for the view from outside. HalfWidthAt gives both log gables their
 * outline, and DrawBoards and DrawEdge draw the roof once for each set. AddRoof has to run before
 * AddOutside, which needs the snow that it returns. AddFront also connects the sign, the door and
 * a large touch area to the hub, so that pointing at the house opens the door.
 */
using System.Numerics;

namespace Vornhale.Content;

// The cabin's logs and roof, and the wall that can be seen from where the riders set out.
static partial class Cabin
{
    /// <summary>Half the house's width at height y.</summary>
    static float HalfWidthAt(float y) => y < WallHeight ? HalfWidth : HalfWidth * (Ridge - y) / (Ridge - WallHeight) + 0.3f;

    /// <summary>
    /// The parts that close the room: logs at the back and sides, boards behind them, and the floor
    /// with its rug.
    /// </summary>
    static void AddWalls(SceneObject room)
    {
        room.Part("back", Vector3.Zero, m =>
        {
            m.HasNoBack = true;
            for (var i = 0; i < 13; i++)
            {
                // The rows lie 0.54 apart, less than twice the radius of about 0.3, so
                // neighbouring logs overlap. The check below leaves out logs near the ridge whose
                // half width is 0.5 or less, and those above it, where the width turns negative.
                // The right end is 0.04 lower, level or 0.04 higher in turn.
                var y = 0.28f + i * 0.54f;
                if (HalfWidthAt(y) is > 0.5f and var half)
                    m.Limb(new(-half, y, Depth + 0.2f), new(half, y + 0.04f * (i % 3 - 1), Depth + 0.2f), 0.31f, 0.3f, i % 2 == 0 ? s_log : s_logDark, 8);
            }
            // The two shades are swapped against the back wall, so that logs which meet in a
            // corner at the same height differ in colour.
            foreach (var side in Sides) AddSideWall(m, side * (HalfWidth + 0.22f), 0.31f, s_logDark, s_log);
        });

        // The boards reach into the side walls, or the evening would shine in between the logs of a corner.
        const float behind = HalfWidth + 0.5f;
        room.Part("boards behind", Vector3.Zero, m =>
            m.Prism([new(-behind, 0), new(behind, 0), new(behind, WallHeight + 0.45f), new(0, Ridge + 0.5f), new(-behind, WallHeight + 0.45f)], 0.1f, s_logDark,
            Depth + 0.3f));
        room.Part("floor", Vector3.Zero, m =>
        {
            // Planks 0.94 wide at steps of 0.985 leave narrow gaps. The count and the step don't
            // follow HalfWidth, so a wider house needs more planks here. The remainders make
            // heights and front ends uneven; the highest plank reaches 0.03, still below the top
            // of the rug.
            for (var i = 0; i < 15; i++)
                m.Box(new(-HalfWidth + 0.5f + i * 0.985f, -0.12f + 0.02f * (i % 3), 2.75f - 0.1f * (i % 2)), new(0.94f, 0.22f, 6.7f), i % 2 == 0 ? s_plank
                    : s_plankDark);
            // A strip along each side wall covers the ends of the row of planks.
            foreach (var side in Sides) m.Box(new(side * (HalfWidth - 0.12f), 0.03f, 2.8f), new(0.3f, 0.16f, 6.5f), s_logDark);
            m.Limb(new(-HalfWidth - 0.5f, -0.28f, -0.5f), new(HalfWidth + 0.5f, -0.28f, -0.5f), 0.24f, 0.24f, s_logDark, 8);
            m.Box(new(0, -0.5f, -0.45f), new(2 * HalfWidth + 1, 0.5f, 0.2f), s_plankDark);

            // An oval rug, with red and pale rings.
            for (var ring = 0; ring < 4; ring++)
                m.Limb(new(-1.3f, 0.02f + ring * 0.012f, 2.2f), new(-1.3f, 0.05f + ring * 0.012f, 2.2f), 2.5f - ring * 0.55f, 2.5f - ring * 0.55f, ring % 2 == 0
                    ? s_red : Colour.Hex("#F6DCA8"), 22, depth: 0.62f);
        });
    }

    /// <summary>The roof as seen from inside. Its red front edge is drawn again here, so that the lamps light it.</summary>
    static void AddCeiling(SceneObject room) => room.Part("ceiling", Vector3.Zero, m =>
    {
        // These offsets keep the inner roof out of the planes of the one that AddRoof draws: the
        // boards are 0.03 lower, and the edge is at -1.14 instead of -1.1. Faces in the same plane
        // would flicker.
        DrawBoards(m, -0.03f);
        DrawEdge(m, -1.14f);
        m.Limb(new(0, Ridge + 0.12f, -1.2f), new(0, Ridge + 0.12f, Depth), 0.24f, 0.24f, s_logDark, 8);
    });

    /// <summary>
    /// Lays seven boards from the ridge to the eave on either side. The raise shifts them up or
    /// down without changing the slope.
    /// </summary>
    static void DrawBoards(FacetMesh m, float raise)
    {
        foreach (var side in Sides)
            for (var i = 0; i < 7; i++)
            {
                // A board takes 97 hundredths of its seventh of the slope, and the rest stays open
                // as a groove. Board 0 runs from 0 to 0.139 of the way, and board 1 starts at
                // 0.143.
                Vector2 ridge = new(0, Ridge + 0.3f + raise), eave = new(side * 9.1f, 3.55f + raise), a = Vector2.Lerp(ridge, eave, i / 7f),
                    b = Vector2.Lerp(ridge, eave, (i + 0.97f) / 7f);
                m.Prism([a, b, b + new Vector2(0, 0.24f), a + new Vector2(0, 0.24f)], 8.2f, i % 2 == 0 ? s_logDark : s_plank, 3.1f);
            }
    }

    /// <summary>
    /// Uses the same ridge and eave as DrawBoards, so change them together. The strip reaches from
    /// 0.16 below that line to 0.32 above it, and so hides the front ends of the boards, which are
    /// 0.24 thick.
    /// </summary>
    static void DrawEdge(FacetMesh m, float depth)
    {
        foreach (var side in Sides)
        {
            Vector2 ridge = new(0, Ridge + 0.3f), eave = new(side * 9.1f, 3.55f);
            m.Prism([ridge - new Vector2(0, 0.16f), eave - new Vector2(0, 0.16f), eave + new Vector2(0, 0.32f), ridge + new Vector2(0, 0.32f)], 0.24f, s_red,
                depth);
        }
    }

    /// <summary>
    /// Stacks eight logs that run from front to back. AddWalls uses it for both sides of the room,
    /// and AddOutside for a slightly thicker wall on the right, a little further out.
    /// </summary>
    static void AddSideWall(FacetMesh m, float x, float radius, Colour a, Colour b)
    {
        for (var i = 0; i < 8; i++)
        {
            // The heights follow the same formula as the front and back walls, so that the rows
            // line up at the corners. Even logs end at -0.35 and odd ones at -0.49.
            var (y, end) = (0.28f + i * 0.54f, -0.35f - 0.14f * (i % 2));
            m.Limb(new(x, y, end), new(x, y, Depth), radius, radius - 0.01f, i % 2 == 0 ? a : b, 9);
            // The pale cut face stands 0.02 in front of the log, and its darker or lighter heart
            // 0.035, so that the smaller disc isn't buried in the larger one.
            m.Limb(new(x, y, end - 0.02f), new(x, y, end), 0.25f, 0.25f, s_logEnd, 9);
            m.Limb(new(x, y, end - 0.035f), new(x, y, end), 0.12f, 0.12f, s_log, 8);
        }
    }

    /// <summary>Adds the roof, and returns the snow that lies on it.</summary>
    static SceneObject AddRoof(SceneObject shell)
    {
        var snow = Colour.Hex("#F4F4FF");
        shell.Part("roof", Vector3.Zero, m =>
        {
            DrawBoards(m, 0);
            DrawEdge(m, -1.1f);
        });
        return shell.Part("snow", Vector3.Zero, m =>
        {
            foreach (var side in Sides)
            {
                const int parts = 11;
                for (var i = 0; i < parts; i++)
                {
                    // Cuts the slope into eleven strips. Corners a and b lie on the underside, c
                    // and d above them. The next strip computes its first corners from the same i
                    // + 1, so the strips join without gaps.
                    var (a, b) = (Under(i), Under(i + 1));
                    var (c, d) = (b + new Vector2(0, Thickness(i + 1)), a + new Vector2(0, Thickness(i)));
                    m.Quad(new(a, -1.35f), new(b, -1.35f), new(c.X, c.Y - 0.14f, -1.3f), new(d.X, d.Y - 0.14f, -1.3f), snow, -Vector3.UnitZ);
                    // Bevels the front: from 0.14 below the top at z = -1.3 up to the full
                    // thickness at z = -0.9.
                    m.Quad(new(d.X, d.Y - 0.14f, -1.3f), new(c.X, c.Y - 0.14f, -1.3f), new(c, -0.9f), new(d, -0.9f), snow, new(0, 1, -1));
                    m.Quad(new(d, -0.9f), new(c, -0.9f), new(c, 7.4f), new(d, 7.4f), snow, Vector3.UnitY);
                    // The underside is drawn just as far back as z = -1, since the roof hides the
                    // rest.
                    m.Quad(new(a, -1.35f), new(b, -1.35f), new(b, -1), new(a, -1), snow, -Vector3.UnitY);
                }

                // The snow hangs over the eaves, and icicles hang from it.
                m.Limb(new(side * 9.2f, 4.08f, -1.34f), new(side * 9.2f, 4.08f, 7.2f), 0.33f, 0.33f, snow, 12);
                // The roots follow the slope upwards and inwards. Odd icicles have their tips 0.3
                // higher, so long and short ones alternate: the first is 0.67 long, the second
                // 0.34.
                for (var i = 0; i < 5; i++)
                    m.Limb(new(side * (9.4f - i * 0.5f), 3.72f + i * 0.19f, -1.22f), new(side * (9.4f - i * 0.5f), 3.05f + i * 0.22f + 0.3f * (i % 2), -1.22f),
                        0.09f, 0.01f, Colour.Hex("#CFE4FF"), 5);

                // The snow starts at Ridge + 0.5, a little below the top of the boards at Ridge +
                // 0.54, so no gap shows. The cast matters: dividing two integers would give 0 for
                // all points but the last.
                Vector2 Under(int i) => Vector2.Lerp(new(0, Ridge + 0.5f), new(side * 9.2f, 3.75f), i / (float)parts);

                // Thickness at distance i from the ridge. It is 0.46 at i = 0 whatever the side,
                // so both slopes meet evenly. The wave has opposite signs left and right, and at
                // the eaves it comes to about 0.71 and 0.61.
                float Thickness(int i) => 0.46f + 0.13f * side * MathF.Sin(i * 9f / parts) + 0.2f * i / parts;
            }
        });
    }

    /// <summary>Adds a flurry of snow for players who shake the window. They find out that they have been looking at a snow globe all along.</summary>
    static void AddSnowGlobe(SceneObject shell) => shell.Particles("shaken", new Vector3(0, 6, -4), p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 260; p.maxParticles = 800; p.lifetime = (3, 5);
        p.size = (0.09f, 0.25f); p.scale = (0, 1, 0.6f); p.gravity = 1.6f; p.drag = 0.7f; p.spin = 90;
        p.direction = Vector3.UnitY; p.spread = 180; p.speed = (1, 5); p.box = new Vector3(22, 9, 3);
        (p.startColour, p.endColour) = (Palette.FreshSnow, Palette.FreshSnow);
    }).Find("shaken")!.With<ShakeEmitter>(globe => globe.emitStopDelay = 1.5f);

    static void AddOutside(SceneObject shell, SceneObject snow)
    {
        // This side wall is lit by the sun, and not by the lamps.
        shell.Part("side", new(0, 0, 0.12f), m => AddSideWall(m, HalfWidth + 0.3f, 0.32f, s_logDark, s_log));
        shell.Part("pipe", Vector3.Zero, m =>
        {
            m.Limb(new(-1.55f, 7.1f, 3), new(-1.55f, 8.3f, 3), 0.3f, 0.3f, s_iron, 9);
            m.Limb(new(-1.55f, 8.36f, 3), new(-1.55f, 8.48f, 3), 0.46f, 0.4f, s_ironDark, 9);
        });
        shell.Particles("smoke", new Vector3(-0.8f, 8.7f, 3), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 1.5f; p.maxParticles = 16; p.lifetime = (6, 8); p.size = (0.9f, 1.5f); p.scale = (0.35f, 1, 0);
            p.direction = new Vector3(0.25f, 1, 0); p.spread = 8; p.speed = (0.9f, 1.3f); p.spin = 20; p.box = new Vector3(0.2f, 0, 0.2f);
            (p.startColour, p.endColour) = (Colour.Hex("#D8D4F4"), Colour.Hex("#EFEAFF"));
        });
        AddSnowGlobe(shell);
        foreach (var side in Sides)
        {
            // Flame and halo are children of this lantern, so their positions are relative to it
            // and they move along with it.
            var lantern = shell.Part("lantern", new(side * 7.9f, 3, -1.15f), m =>
            {
                m.Limb(new(0, 0.3f, 0), new(0, 0.9f, 0.2f), 0.03f, 0.03f, s_iron, 5);
                m.Limb(new(0, 0.2f, 0), new(0, 0.34f, 0), 0.22f, 0.05f, s_ironDark, 8);
                m.Limb(new(0, -0.26f, 0), new(0, -0.18f, 0), 0.2f, 0.2f, s_ironDark, 8);
            });
            lantern.Shining("flame", Vector3.Zero, m => m.Limb(new(0, -0.18f, 0), new(0, 0.2f, 0), 0.15f, 0.17f, s_lamp, 8));
            lantern.Halo(new(0, 0, -0.3f), 1.1f, Colour.Hex("#FFBD5C"), 0.6f);
        }

        // The light that the room spills onto the snow, which slopes down a little to the right.
        foreach (var size in (ReadOnlySpan<float>)[8, 12, 19])
            shell.Halo(new(-0.5f, -0.4f, -3), size, Colour.Hex("#FFB4A0"), 0.9f, flat: 0.5f).LocalRotation =
                Rotations.AboutZ(-0.5f) * Rotations.FromEuler(90, 0, 0);
        var trees = shell.Part("trees", Vector3.Zero, m =>
        {
            // Beyond z = 9 the ground rises by 0.08 per unit: a tree at z = 15 stands at -0.5 +
            // 0.48 = -0.02, while the one at z = 7 stays at -0.5.
            foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-11.5f, 7, 1.15f), (-14.5f, 12, 1.5f), (-10.6f, 15, 1.3f), (10.9f, 9, 1.2f),
                (10.2f, 15, 1.45f)])
                Trees.AddSpruce(m, new(x, -0.5f + MathF.Max(0, z - 9) * 0.08f, z), size, size * 1.1f, x);
        });
        // AtHomeAnywhere uses both objects without a null check when it is enabled, and needs a
        // Renderer on the snow.
        shell.With<AtHomeAnywhere>(dress => (dress.snow, dress.trees) = (snow, trees));
    }

    static void AddFront(SceneObject front, GUIWorldHub hub)
    {
        front.Part("logs", Vector3.Zero, m =>
        {
            m.HasNoBack = true;
            for (var i = 0; i < 13; i++)
            {
                var y = 0.28f + i * 0.54f;
                if (HalfWidthAt(y) is > 0.5f and var half) m.Limb(new(-half, y, 0.1f), new(half, y, 0.1f), 0.32f, 0.32f, i % 2 == 0 ? s_log : s_logDark, 8);
            }
        });
        front.Part("frames", Vector3.Zero, m =>
        {
            m.Box(new(1.9f, 2.35f, -0.26f), new(3.1f, 2.5f, 0.16f), Palette.Cream);
            m.Box(new(1.9f, 1.06f, -0.4f), new(3.5f, 0.16f, 0.4f), Palette.Cream);
            m.Box(new(5.5f, 1.55f, -0.26f), new(2.1f, 3.3f, 0.14f), s_red);
        });
        front.Shining("window", new(1.9f, 2.35f, -0.37f), m =>
        {
            // The panes are 1.2 by 0.9, but their centres are 1.32 and 1 apart. The cream panel
            // behind shows through the gaps as a cross.
            foreach (var side in Sides)
                for (var row = 0; row < 2; row++)
                    m.Box(new(side * 0.66f, row * 1 - 0.5f, 0), new(1.2f, 0.9f, 0.04f), Colour.Hex(row == 0 ? "#FFD257" : "#FFE48C"));
        });
        front.Halo(new(1.9f, 2.3f, -0.7f), 3.6f, Colour.Hex("#FFB04A"), 0.42f);

        // Warm light behind the door, which opens halfway for anyone who is thinking of coming in.
        front.Shining("warm gap", new(5.5f, 1.5f, -0.34f), m => m.Box(Vector3.Zero, new(1.7f, 2.9f, 0.02f), Colour.Hex("#FFB84E")));
        // This node is the hinge, as DoorAjar turns it about its upright axis. The leaf hangs 0.85
        // to its left, which centres it at x = 5.5 in the frame. It is slightly larger than the
        // warm gap, and so covers it when closed.
        var door = front.Node("door", new(6.35f, 1.5f, -0.42f));
        door.Part("leaf", new(-0.85f, 0, 0), m =>
        {
            m.Box(Vector3.Zero, new(1.72f, 2.94f, 0.1f), Palette.Wood);
            foreach (var y in (ReadOnlySpan<float>)[-0.9f, 0.9f]) m.Box(new(0, y, -0.07f), new(1.6f, 0.2f, 0.05f), Palette.WoodDark);
            m.Boulder(new(-0.62f, -0.1f, -0.12f), new(0.11f, 0.11f, 0.09f), Palette.Sun, 1, 4, 7, 0);
        });

        // The origin is where the irons hang, and the board lies below it, so the sign swings from
        // its top.
        var sign = front.Node("sign", new(5.5f, 4.05f, -0.62f));
        sign.Part("board", Vector3.Zero, m =>
        {
            foreach (var side in Sides) m.Limb(new(side * 0.75f, 0, 0), new(side * 0.75f, -0.55f, 0), 0.035f, 0.035f, s_iron, 5);
            m.Box(new(0, -1, 0), new(2.2f, 0.95f, 0.12f), Palette.WoodLight);
            m.Box(new(0, -1, -0.05f), new(1.96f, 0.72f, 0.06f), Palette.Cream);
        });
        hub.flipNodes = [Lettering(sign, "CABIN_COME_IN", new(0, -1, -0.1f), 180, 64, Colour.Hex("#8A3A34"))];
        front.With<GUIWorldHubHint>(hint => hint.transition = Swing(sign));

        // The touch area spans the front of the house, not the door alone. DoorAjar looks for the
        // button on its own object, so both belong on this node, and the door is handed over
        // separately.
        var way = front.Node("way in", new(0, 3, -1.5f));
        way.With<TouchArea>(area => area.size = new Vector2(17, 7));
        way.With<GUIButton_WorldHub>().With<DoorAjar>(ajar => ajar.door = door);
        hub.hubButton = way;
    }

    /// <summary>Lets a sign sway, and grow into place when it is shown.</summary>
    static GUITransition Swing(SceneObject sign)
    {
        // Needs the board to be the sign's first child. The swaying turns that child while the
        // transition is given the sign itself, so the two don't overwrite each other.
        sign.Children[0].With<Sways>(sways => (sways.degrees, sways.seconds) = (4, 2.4f));
        var transition = ScreenKit.Hidden(ScreenKit.PopWithFigure(sign));
        transition.showDuration = 0.5f;
        return transition;
    }
}
