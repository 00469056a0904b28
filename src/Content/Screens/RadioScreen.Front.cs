/*
 * Builds the solid and moving side of the radio screen: the case with its dial, keys, penguin and
 * line, and the cabin wall behind it. AddDial comes first; it draws the key sprites, makes one key
 * per tab and hands needle, penguin and keys to Tunes, which looks up the selected key on each
 * frame and steers the needle to it. AddLine has to follow, because it searches the dial for the
 * node "tip" that AddAerial puts on the penguin's wing. Tunes turns that wing, and Held ties the
 * line to it. Tunes and Floats both follow the music switch in SoundManager. Backdrop stands apart
 * from this and builds the wall alone.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The radio itself: a case of old wood, a dial with a mountain in it, four ivory keys, and somebody on top who catches the waves.
static partial class RadioScreen
{
    /// <summary>Canvas units per unit of the case's model.</summary>
    const float Fine = 100;

    static readonly Colour s_wood = Colour.Hex("#A45E40"), s_woodDark = Colour.Hex("#6E3A30"), s_pale = Colour.Hex("#FFF2D8"), s_amber = Colour.Hex("#FFA63E"),
        s_peaks = Colour.Hex("#7A3A3A");

    /// <summary>
    /// These four names must match the ones that AddSprites registers. A disabled key borrows the
    /// normal faces, and the zero offset keeps the icon still when the key goes down, so only the
    /// face shows the press.
    /// </summary>
    static readonly GUIButtonTheme s_key = new("radio key")
    {
        normalSpriteName = "radio key", normalFocusedSpriteName = "radio key focused", pressedSpriteName = "radio key on",
        pressedFocusedSpriteName = "radio key on focused",
        normalDisabledSpriteName = "radio key", pressedDisabledSpriteName = "radio key on", pressedContentOffset = Vector2.Zero,
    };

    static void AddDial(SceneObject place, GUIScreen_HubSettings screen)
    {
        // The theme of the keys refers to its sprites by name, so they are registered before the
        // first key is made.
        AddSprites();
        var radio = place.AddGroup("Radio", 0, 0, 1300, 940).Object;
        Slide(radio, -1900, 0);

        // All solid parts are drawn just in front of this sprite.
        var ground = radio.AddSprite("glow", -40, 180, 2500, 2300, s_amber.WithAlpha(0.32f), "Light");
        // The case is modelled in small units and scaled by Fine: a body of 13 by 9.4 becomes 1300
        // by 940 on the canvas, the size of the group around it. Everything placed under this node
        // is measured in model units.
        var set = radio.AddNode("Case");
        (set.LocalPosition, set.LocalScale) = (new Vector3(0, 0, -500), new Vector3(Fine));
        set.With<SetUIRenderQueue>(order => order.m_target = ground);
        AddCase(set);
        var needle = AddScale(set);
        var aerial = AddAerial(set);

        var front = radio.AddNode("Keys");
        front.Add<Panel>().depth = 2;
        // The order counts three times: it pairs each tab with its icon, places the keys from left
        // to right, and gives Tunes the index from which it works out the needle's station. Tabs
        // and icons must stay equally long.
        GUIScreen_HubSettings.Tab[] tabs = [screen.infoTab, screen.generalSettingsTab, screen.onlineSettingsTab, screen.languageSettingsTab];
        string[] icons = ["icon info", "icon sliders", "icon person", "icon language"];
        for (var i = 0; i < tabs.Length; i++)
        {
            // Subtracting 1.5 centres four keys on zero: they stand at -429, -143, 143 and 429,
            // with 24 units between keys of 262. The key is also stored in its tab, from where the
            // list for Tunes is gathered after the loop.
            var key = tabs[i].tabButton = Button<GUIButton>(front, "usual", (i - 1.5f) * 286, -128, 262, 205, name: icons[i]);
            (key.Theme, key.toggleMode, key.soundType) = (s_key, GUIButton.ToggleMode.StickyToggle, ButtonSoundType.Switch);
            key.content!.AddSprite(icons[i], 0, 6, 108, 108, s_peaks.WithAlpha(0.85f));
        }
        radio.With<Tunes>(tunes => (tunes.needle, tunes.aerial, tunes.keys) = (needle, aerial, [.. tabs.Select(tab => tab.tabButton!)]));
        AddNotes(set);
    }

    static void AddCase(SceneObject set)
    {
        // A smaller z lies nearer to the viewer, so the parts are stacked from the dark body at
        // 0.6 to the slats at -1.45. The feet reach down to -4.95 - 0.3 = -5.25, which is 525
        // canvas units; Layout relies on that number to stand the radio on the table. The slats
        // run from -2.75 to -4.25 and so stay centred on the cloth at -3.5.
        set.Node("body", Vector3.Zero).Mesh(m =>
        {
            m.Prism(Rounded(13, 9.4f, 1.5f), 3, s_woodDark, 0.6f);
            m.Prism(Rounded(12.5f, 8.9f, 1.3f), 0.4f, s_wood, -1);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1]) m.Box(new(side * 4.2f, -4.95f, 0), new(1.5f, 0.6f, 1.6f), Colour.Hex("#3C2228"));

            // The cloth in front of the speaker, and the slats in front of the cloth.
            m.Prism(Rounded(11.3f, 2, 0.4f), 0.2f, Colour.Hex("#E8B070"), -1.25f, new(0, -3.5f));
            for (var i = 0; i < 4; i++) m.Box(new(0, -2.75f - i * 0.5f, -1.45f), new(11.2f, 0.16f, 0.16f), s_woodDark);
        }, new Material("radio") { Emission = 0.25f });
        // The side mirrors both the place and the turn of the knob, so the marks on the two knobs
        // tilt in opposite directions.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var knob = set.Node("knob", new(side * 5.15f, 2.1f, -1.3f));
            knob.LocalEulerAngles = new(0, 0, side * 28);
            knob.Mesh(m =>
            {
                m.Limb(new(0, 0, 0.2f), new(0, 0, -0.5f), 0.86f, 0.78f, s_pale, 14);
                m.Limb(new(0, 0, -0.45f), new(0, 0, -0.62f), 0.52f, 0.5f, s_amber, 12);
                m.Box(new(0, 0.5f, -0.68f), new(0.11f, 0.6f, 0.08f), s_peaks);
            }, new Material("knob") { Emission = 0.3f });
        }
    }

    /// <summary>
    /// Walks counter-clockwise around a rectangle centred on zero, with six points to each corner.
    /// The corner must not exceed half of the shorter side, or the arcs would cross.
    /// </summary>
    static Vector2[] Rounded(float width, float height, float corner)
    {
        const int steps = 5;
        var outline = new Vector2[4 * (steps + 1)];
        for (var i = 0; i < outline.Length; i++)
        {
            var quarter = i / (steps + 1);
            // The quarter picks the corner, and the remainder moves through its 90 degrees in
            // fifths; without the cast to float, the division would drop the fractions. For
            // Rounded(13, 9.4, 1.5), point 0 is (6.5, 3.2), point 5 is (5, 4.7) and point 6 is
            // (-5, 4.7), so the straight top edge is simply the step from 5 to 6.
            var (sin, cos) = MathF.SinCos((quarter + i % (steps + 1) / (float)steps) * MathF.PI / 2);
            outline[i] = new Vector2((quarter is 0 or 3 ? 1 : -1) * (width / 2 - corner) + cos * corner,
                (quarter < 2 ? 1 : -1) * (height / 2 - corner) + sin * corner);
        }
        return outline;
    }

    /// <summary>
    /// Moves the outline before drawing it. The points are changed in place, so pass an array that
    /// nobody else needs, such as a fresh one from Rounded.
    /// </summary>
    static void Prism(this FacetMesh m, Vector2[] outline, float depth, Colour colour, float z, Vector2 at)
    {
        for (var i = 0; i < outline.Length; i++) outline[i] += at;
        m.Prism(outline, depth, colour, z);
    }

    /// <summary>Adds the scale of the dial: half a sun behind a mountain. Returns the needle.</summary>
    static SceneObject AddScale(SceneObject set)
    {
        var scale = set.Node("scale", new(0, 0.42f, -1.3f));
        scale.Mesh(m =>
        {
            ReadOnlySpan<(float Radius, string Colour)> rings = [(4.05f, "#C8742E"), (3.8f, "#FFA63E"), (3.05f, "#FFC46A"), (2.3f, "#FFD98E"),
                (1.55f, "#FFF6CE")];
            // The half discs shrink while each lies 0.05 nearer to the viewer than the last. Each
            // one covers the middle of the one before and leaves only a band of it, so the radii
            // must keep falling.
            for (var i = 0; i < rings.Length; i++) m.Prism(Half(rings[i].Radius), 0.06f, Colour.Hex(rings[i].Colour), -0.05f * i);
            // Marks stand every 7.5 degrees, without the two on the flat edge. Those at 45, 90 and
            // 135 degrees are longer and thicker. The needle's four stations, 45 and 15 degrees to
            // either side of upright, each point towards a mark.
            for (var i = 1; i < 24; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 24);
                var (from, to, half) = (i % 6 == 0 ? 2.85f : 3.2f, 3.6f, i % 6 == 0 ? 0.06f : 0.035f);
                // One vector runs outwards along the mark and the other across it, already scaled
                // to half the mark's width, so the four corners are sums and differences of the
                // two.
                Vector2 along = new(cos, sin), aside = new Vector2(-sin, cos) * half;
                m.Prism([along * from - aside, along * to - aside, along * to + aside, along * from + aside], 0.05f, s_peaks, -0.3f);
            }
        }, new Material("scale", Shading.Plain) { IsTwoSided = true });

        // The needle is drawn upwards from its own origin, so turning the node swings it around
        // its foot. It lies in front of the marks at -0.3 and behind the peaks at -0.5, which hide
        // the foot.
        var needle = scale.Node("needle", new(0, 0.1f, -0.4f))
            .Mesh(m => m.Prism([new(-0.06f, 0), new(0.06f, 0), new(0.025f, 3.3f), new(-0.025f, 3.3f)], 0.05f, Colour.Hex("#F0443A")),
            new Material("needle", Shading.Plain) { IsTwoSided = true });
        scale.Node("peaks", new(0, 0, -0.5f)).Mesh(m =>
            m.Prism([new(-3.7f, 0), new(-2.6f, 0.62f), new(-2.2f, 0.5f), new(-1.1f, 1.5f), new(-0.3f, 0.72f), new(0.5f, 1.2f), new(1.4f, 0.55f),
                new(2.3f, 0.95f), new(3.7f, 0)], 0.05f, s_peaks), new Material("peaks", Shading.Plain) { IsTwoSided = true });
        return needle;
    }

    /// <summary>
    /// Returns 25 points from the right end over the top to the left end. Dividing by Length - 1
    /// puts the last point at exactly 180 degrees, and the closing edge from there to the first is
    /// the flat base.
    /// </summary>
    static Vector2[] Half(float radius)
    {
        var outline = new Vector2[25];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / (outline.Length - 1));
            outline[i] = new Vector2(cos, sin) * radius;
        }
        return outline;
    }

    /// <summary>Adds the penguin on top. He holds up a coat hanger, and the line that the page hangs on.</summary>
    static SceneObject AddAerial(SceneObject set)
    {
        // The top of the case lies at 9.4 / 2 = 4.7, so at 4.65 his feet sink in a little and
        // leave no gap.
        var aerial = set.Node("aerial", new(0.2f, 4.65f, -0.4f));
        aerial.LocalScale = new Vector3(1.42f);
        aerial.Place("Figures/shop_penguin", Vector3.Zero, 90);
        // The wing comes with the figure, so this must follow Place. The node is a child of the
        // wing and moves with it, which gives the line a point to follow.
        aerial.FindBelow("wing_r")!.Node("tip", new(0.05f, -1.05f, 0.5f));
        aerial.Node("hanger", new(-1.75f, 2.75f, -0.2f)).Mesh(m =>
        {
            var steel = Colour.Hex("#D8DCF4");
            // The first point is repeated at the end to close the triangle, as each bar joins a
            // point to the one before. The hook starts at its peak, (0, 0.62).
            ReadOnlySpan<Vector3> bend = [new(-0.95f, 0, 0), new(0.95f, 0, 0), new(0, 0.62f, 0), new(-0.95f, 0, 0)];
            for (var i = 1; i < bend.Length; i++) m.Limb(bend[i - 1], bend[i], 0.045f, 0.045f, steel, 6);
            ReadOnlySpan<Vector3> hook = [new(0, 0.62f, 0), new(0.02f, 0.85f, 0), new(0.2f, 1.02f, 0), new(0.1f, 1.24f, 0), new(-0.12f, 1.2f, 0)];
            for (var i = 1; i < hook.Length; i++) m.Limb(hook[i - 1], hook[i], 0.045f, 0.045f, steel, 6);
        }, new Material("steel") { Emission = 0.4f });
        return aerial;
    }

    /// <summary>Adds the line that the page hangs on. It runs from the penguin's wing over the page and off the screen.</summary>
    static void AddLine(SceneObject pages, SceneObject dial)
    {
        // Points in the space of the pages. Those at -480 and 480 pass close to the pegs of a
        // page, so move them together with the pegs in Panel.
        Vector2[] way = [new(-1000, 606), new(-740, 588), new(-480, 600), new(0, 574), new(480, 596), new(800, 640), new(1600, 800)];
        var pieces = new Widget[way.Length];
        var line = pages.AddGroup("Line").Object;
        Fade(line);
        // Piece i joins point i - 1 to point i. Piece 0 has no point before it and is left to
        // Held, which stretches it from the wing to the first point.
        for (var i = 0; i < way.Length; i++)
        {
            pieces[i] = line.AddBox("pill", 0, 0, 10, 9, Colour.Hex("#FFF0D0"), "Piece");
            pieces[i].depth = -5;
            if (i > 0) Stretch(pieces[i], way[i - 1], way[i]);
        }
        pages.With<Held>(held => (held.line, held.end, held.wing) = (pieces[0], way[0], dial.FindBelow("tip")!));
    }

    /// <summary>
    /// Lays a piece between two points by its middle, length and angle. The extra 8 lets neighbours
    /// overlap by 4 at each end, so no gap opens at a bend. From (-480, 600) to (0, 574) the middle
    /// is (-240, 587), the width about 489 and the angle about -3.1 degrees.
    /// </summary>
    static void Stretch(Widget piece, Vector2 from, Vector2 to)
    {
        var along = to - from;
        piece.width = along.Length() + 8;
        piece.Object.LocalPosition = new Vector3((from + to) / 2, 0);
        piece.Object.LocalRotation = Rotations.AboutZ(MathF.Atan2(along.Y, along.X) * 180 / MathF.PI);
    }

    /// <summary>
    /// Ties the line to the penguin's wing while he sways. In a tall, narrow window he is too far above, so the line comes from beyond the edge of the screen.
    /// </summary>
    sealed class Held : Component
    {
        public Widget line = null!;
        public Vector2 end;
        public SceneObject wing = null!;

        /// <summary>
        /// Tunes turns the wings in OnFrame, so the line is fitted afterwards to the pose they have
        /// in this frame.
        /// </summary>
        protected override void OnAfterFrame()
        {
            // Radio and pages are placed and scaled separately by Layout, so the tip is taken from
            // world space into that of the pages, where the line is drawn.
            var tip = Object.InverseTransformPoint(wing.Position);
            Stretch(line, IsTall ? end + new Vector2(-700, 110) : new Vector2(tip.X, tip.Y), end);
        }
    }

    static void AddNotes(SceneObject set)
    {
        // The notes are built once and used again and again. Their place here hardly matters,
        // because Floats sets position, scale and angle on every frame.
        var notes = new SceneObject[3];
        for (var i = 0; i < notes.Length; i++)
        {
            notes[i] = set.Node("note", new(7, 0, -1)).Mesh(m =>
            {
                var colour = Colour.Hex("#FFD98E");
                m.Boulder(new(-0.32f, -0.4f, 0), new(0.24f, 0.18f, 0.06f), colour, 1, 5, 9, 0);
                m.Boulder(new(0.36f, -0.3f, 0), new(0.24f, 0.18f, 0.06f), colour, 1, 5, 9, 0);
                m.Box(new(-0.12f, 0.05f, 0), new(0.08f, 0.9f, 0.05f), colour);
                m.Box(new(0.56f, 0.15f, 0), new(0.08f, 0.9f, 0.05f), colour);
                m.Prism([new(-0.16f, 0.34f), new(0.6f, 0.44f), new(0.6f, 0.62f), new(-0.16f, 0.52f)], 0.06f, colour);
            }, new Material("note", Shading.Plain) { IsTwoSided = true });
        }
        set.With<Floats>(floats => floats.notes = notes);
    }

    /// <summary>Lets notes float up while music is switched on.</summary>
    sealed class Floats : Component
    {
        public SceneObject[] notes = [];

        protected override void OnFrame()
        {
            // The pattern also covers a missing SoundManager, which counts as music switched off.
            var isOn = SoundManager.Instance is { MusicEnabled: true };
            for (var i = 0; i < notes.Length; i++)
            {
                // Progress from 0 to 1 in about 3.3 seconds. The offset of i / 3 spreads exactly
                // three notes evenly, so it has to change along with their number.
                var way = (Time.RealNow * 0.3f + i / 3f) % 1;
                notes[i].LocalPosition = new Vector3(6.6f + 1.3f * way + 0.5f * MathF.Sin(way * 9 + i), -3.6f + 7 * way, -1);
                // A note grows in the first fifth of its way and shrinks in the last: at 0.1 its
                // scale is 0.55, from 0.2 to 0.8 it is 1.1. The jump from the top back to the
                // bottom thus happens at size zero. Without music the notes are too tiny to see,
                // but they keep moving.
                notes[i].LocalScale = new Vector3(isOn ? 1.1f * MathF.Min(1, 5 * MathF.Min(way, 1 - way)) : 0.0001f);
                notes[i].LocalEulerAngles = new Vector3(0, 0, 14 * MathF.Sin(way * 7 + i));
            }
        }
    }

    /// <summary>
    /// Moves the needle to the chosen key, a little too far at first, and lets it tremble there. The penguin leans to the other side for the next station.
    /// While music is switched off, his wings droop.
    /// </summary>
    sealed class Tunes : Component
    {
        public SceneObject needle = null!, aerial = null!;
        public GUIButton[] keys = [];

        SceneObject[] m_wings = [];
        /// <summary>
        /// Turn, speed and lean are in degrees, speed per second; droop runs from 0 for raised
        /// wings to 1 for hanging ones. They carry over from frame to frame.
        /// </summary>
        float m_turn, m_speed, m_lean, m_droop;

        /// <summary>
        /// Needs the aerial in place already, with the penguin below it. The left wing comes first,
        /// as OnFrame mirrors the turn by index.
        /// </summary>
        protected override void OnCreated() => m_wings = [aerial.FindBelow("wing_l")!, aerial.FindBelow("wing_r")!];

        protected override void OnFrame()
        {
            var chosen = Array.FindIndex(keys, static key => key.IsSelected);
            // The cap keeps the spring below steady: after a long frame, one big step would fling
            // the needle far past its mark.
            var seconds = MathF.Min(0.03f, Time.RealDelta);
            // A spring with friction. Keys 0 to 3 have their stations at 45, 15, -15 and -45
            // degrees, and no selection (-1) counts as key 0. Friction of 13 is about half of what
            // a pull of 150 would need to settle without overshooting, hence the swing beyond the
            // mark.
            m_speed += (((1.5f - Math.Max(0, chosen)) * 30 - m_turn) * 150 - m_speed * 13) * seconds;
            m_turn += m_speed * seconds;
            // The trembling is added only to the angle shown. Stored in m_turn, it would feed back
            // into the spring.
            needle.LocalEulerAngles = new(0, 0, m_turn + 0.5f * MathF.Sin(Time.RealNow * 21));

            var isOn = SoundManager.Instance is { MusicEnabled: true };
            // The share of the remaining distance covered in this frame, about 11 percent at 60
            // frames per second. The exponential makes the pace the same at other frame rates.
            var catchUp = 1 - MathF.Exp(-7 * seconds);
            m_lean += ((chosen % 2 == 0 ? 9 : -9) - m_lean) * catchUp;
            m_droop += ((isOn ? 0 : 1) - m_droop) * catchUp;
            var beat = isOn ? MathF.Sin(Time.RealNow * 4.2f) : 0;
            aerial.LocalEulerAngles = new(0, 0, m_lean + 2.5f * beat);
            // Raised wings stand at 112 degrees and swing by 5 with the beat; fully drooped ones
            // rest at 112 - 70 = 42.
            for (var i = 0; i < m_wings.Length; i++) m_wings[i].LocalEulerAngles = new((i == 0 ? 1 : -1) * (112 - 70 * m_droop + 5 * beat), 0, 0);
        }
    }

    static void AddSprites()
    {
        // All four sprites are registered in one go, so finding one name means that the others
        // exist, and opening the screen again draws nothing twice.
        if (SpriteAtlas.Has("radio key")) return;
        Colour edge = Colour.Hex("#5A2E2A"), shade = Colour.Hex("#D8B890"), ink = DarkInk;
        foreach (var isOn in (ReadOnlySpan<bool>)[false, true])
        {
            var name = isOn ? "radio key on" : "radio key";
            SpriteAtlas.Add(name, Face(new SpriteDrawing(260, 200), isOn));
            // Negative insets reach outside the key: white by 14 and ink by 21, which leaves an
            // ink rim of 7 around the white. Face is drawn last and covers their middle.
            SpriteAtlas.Add(name + " focused", Face(new SpriteDrawing(260, 200).Box(56, ink, ink, left: -21, above: -21, right: -21, below: -21)
                .Box(50, Colour.White, Colour.White, left: -14, above: -14, right: -14, below: -14), isOn));
        }

        // Three boxes, one upon the other. The top face of a raised key ends 15 above the lower
        // end of the shaded box, so its front shows below; on a pressed key the face starts 11
        // lower instead, and the shade shows above.
        SpriteDrawing Face(SpriteDrawing key, bool isOn) => key.Box(36, edge, edge)
            .Box(32, isOn ? Colour.Hex("#E8963A") : shade, isOn ? Colour.Hex("#E8963A") : shade, left: 5, above: 5, right: 5, below: 5)
            .Box(30, isOn ? Colour.Hex("#FFD88A") : s_pale, isOn ? Colour.Hex("#FFC860") : Colour.Hex("#F0DDBC"), left: 5, above: isOn ? 16 : 5, right: 5,
                below: isOn ? 5 : 20);
    }

    // ---- behind the radio ----

    /// <summary>The wall of the cabin, lit by the dial.</summary>
    internal static GUIPiece_HubScreenBackground.Background Backdrop(SceneObject piece)
    {
        var wall = piece.AddGroup("settings").Object;
        wall.Add<Panel>().depth = -500;
        var ground = Ground(wall, 1);
        ground.colour = Colour.Hex("#38283C");
        // The logs are 166 high at steps of 172, so a gap of 6 lets the dark ground show as a
        // joint. The 21 rows reach about 1800 units up and down.
        for (var i = -10; i <= 10; i++)
        {
            ground.Object.AddBox("pill", 0, i * 172, 5600, 166, Colour.Lerp(Colour.Hex("#54404E"), Colour.Hex("#5E4650"), FacetMesh.Hash(i, 5)), "Log")
                .depth = 1;
            ground.Object.AddBox("pill", 0, i * 172 + 50, 5500, 22, Colour.Hex("#8A6860").WithAlpha(0.3f), "Light").depth = 2;
        }
        // The table's top lies at -1300 + 500 = -800, and its depth of 3 hides the logs behind it.
        // The edge strip covers the seam. TableEdge in Layout is chosen to suit this height, so
        // change both together.
        ground.Object.AddBox("box", 0, -1300, 5600, 1000, Colour.Hex("#6E4238"), "Table").depth = 3;
        ground.Object.AddBox("box", 0, -812, 5600, 26, Colour.Hex("#9A6250"), "Edge").depth = 4;
        var light = ground.Object.AddSprite("glow", -950, 150, 4000, 3200, Colour.Hex("#FFB45A").WithAlpha(0.4f), "Lamp");
        light.depth = 5;
        return new() { name = "settings", transition = Hidden(Fade(wall, 0.3f)), screenOverlay = ground };
    }
}
