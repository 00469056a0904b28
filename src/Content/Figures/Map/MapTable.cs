using System.Numerics;
using static Vornhale.Content.SoftLight;

namespace Vornhale.Content;

/// <summary>The world map: a lamp-lit table with a small world for each place, in a dark room.</summary>
static partial class MapTable
{
    /// <summary>Degrees round the table from one place to the next.</summary>
    static float Step => 360f / s_worlds.Length;

    const float Radius = 9.2f;

    /// <summary>Field of view in degrees that shows the whole table.</summary>
    public const float FieldOfView = 30;

    static readonly Colour s_wood = Colour.Hex("#9A5F48"), s_lightWood = Colour.Hex("#C0805C"), s_darkWood = Colour.Hex("#5E3644"),
        s_brass = Colour.Hex("#FFC25A");

    /// <summary>
    /// The worlds, named like the camera nodes of their missions, in the order of the price table. Cover draws the cloth over a world and, on the second
    /// object, what disappears as soon as the cloth flies off. Paint lists the colours of its painted ground.
    /// </summary>
    static readonly (string Name, Action<SceneObject> Build, Action<SceneObject, SceneObject>? Cover, string[] Paint)[] s_worlds =
    [
        ("frost_peaks", FrostPeaks, null, ["#EEF0FF", "#C9D4F6", "#9DB6EC", "#8C9CEC"]),
        ("fossil_valley", FossilValley, Leaves, ["#F0C67C", "#C9C072", "#7FA65A", "#58A7A8"]),
        ("storm_valley", StormCanyon, Poncho, ["#F2B07A", "#D9825A", "#B8603E", "#8C9A62"]),
        ("beast_mountain", BeastMountain, Quilt, ["#9480CC", "#705EAA", "#7FB06A", "#54468A"]),
        ("north_pole", NorthPole, Cap, ["#D8F6F6", "#7CCAD8", "#2A7C9C", "#1A4E78"]),
        ("moon", Moon, Night, ["#CACEE0", "#A0A6BE", "#747CA0", "#505880"]),
    ];

    static Vector3 SpotOf(int world)
    {
        var (sin, cos) = MathF.SinCos(world * Step * MathF.PI / 180);
        return new Vector3(sin * Radius, 0, -cos * Radius);
    }

    [Asset("Figures/map")]
    static SceneObject Build()
    {
        var o = Make.Template("map", Layers.GUI_Scene);
        var paint = new Material("Map", Shading.Blend);
        o.With<GUIMap>(map => (map.mapMaterial, map.locations) = (paint, Array.ConvertAll(s_worlds, world => new GUIMap.LocationConfig
        {
            name = world.Name,
            labelNodeName = "location_" + world.Name,
            cameraNodeName = "view_" + world.Name,
            cameraZoomNodeName = $"camera_{world.Name}_zoom",
            mapTexture = Painted(world.Name, world.Paint),
        })));
        AddRoom(o);
        AddTable(o, paint);
        AddTrail(o);
        for (var i = 0; i < s_worlds.Length; i++) AddWorld(o, i);
        AddViews(o);
        return o.With<ModelMesh>(mesh => mesh.nodes = FigureParts.Nodes(o, ["camera", "camera_offset", "camera_none", "camera_intro",
            .. s_worlds.SelectMany(world => (string[])["view_" + world.Name, $"camera_{world.Name}_zoom", "location_" + world.Name])]));
    }

    /// <summary>A picture of each small world, for screens that show where a mission is.</summary>
    [AssetForEach("Common/Textures/gui_place_", new[] { "Light/" })]
    static Texture Picture(string place) => Likeness.Of("picture of " + place, () =>
    {
        var o = Make.Template(place);
        (Array.Find(s_worlds, world => world.Name == place).Build ?? FrostPeaks)(o);
        return o;
    }, 256, turn: 0, tilt: 14);

    // ---- the views ----

    static void AddViews(SceneObject o)
    {
        Pose(o.Node("camera_none", default), 30, 40, -44, 42);
        Pose(o.Node("camera_intro", default), 21, 28.5f, -43.5f, 31.5f);
        for (var i = 0; i < s_worlds.Length; i++)
        {
            Pose(o.Node("view_" + s_worlds[i].Name, default), -i * Step, 31.5f, -38.5f, 38);
            Pose(o.Node($"camera_{s_worlds[i].Name}_zoom", default), -i * Step, 8.5f, -22, 25);
        }
        var camera = o.Node("camera", default);
        Pose(camera, 30, 40, -44, 42);
        camera.Node("camera_offset", default).With<Camera>(eye =>
        {
            (eye.order, eye.mask, eye.near, eye.far) = (50, LayerMask.Of(Layers.GUI_Scene), 2, 400);
            (eye.clear, eye.clearColour, eye.lensCentre) = (ClearMode.ColourAndDepth, Colour.Hex("#2A1F4C"), new Vector2(0.635f, 0.53f));
        }).With<Lamp>();
    }

    static void Pose(SceneObject node, float yaw, float height, float back, float pitch)
    {
        var turn = Rotations.FromEuler(0, yaw, 0);
        node.SetPose(Vector3.Transform(new Vector3(0, height, back), turn), turn * Rotations.FromEuler(pitch, 0, 0));
    }

    /// <summary>
    /// Turns the light with the view, so that every world is seen at its best, and fits the table into the window. In windows that are taller than wide, the
    /// table is above the sheet. In all others, it is as large as the sheet beside it allows, and makes way for any tab that is open below.
    /// </summary>
    sealed class Lamp : Component
    {
        /// <summary>
        /// In canvas units: <see cref="Middle"/> is how far the table's middle is from the right edge of a window 3200 wide. <see cref="WithSheet"/> and
        /// <see cref="Sheetless"/> are how much room is taken beside the table with and without the sheet.
        /// </summary>
        const float Middle = 1168, WithSheet = 1010, Sheetless = 385;

        /// <summary>
        /// In a tall window: <see cref="Above"/> is the room kept above the table, and <see cref="Below"/> the room for the sheet below it. <see cref="High"/>
        /// and <see cref="Wide"/> are how much room the table needs at full size, and <see cref="Lift"/> is how far the view's middle is above the table's.
        /// </summary>
        const float Above = 190, Below = 1240, High = 1573, Wide = 2150, Lift = 130;

        /// <summary>
        /// While a tab is open: <see cref="TabEnd"/> is how high on the canvas the table's lower rim is, <see cref="Rim"/> how far the rim of a table at full
        /// size is below the view's middle, and <see cref="AboveTab"/> how large the table may be.
        /// </summary>
        const float TabEnd = 390, Rim = 920, AboveTab = 0.76f;

        /// <summary>
        /// On the first visit nothing lies beside the table, but the goat speaks below it. <see cref="Welcoming"/> is how large the table may be then,
        /// <see cref="BesideWelcome"/> how much of the width stays free, <see cref="WelcomeWidth"/> how much of the width the table needs at full size,
        /// <see cref="WelcomeMiddle"/> where its middle is across the window, and <see cref="WelcomeLift"/> how much higher it is than usual.
        /// </summary>
        const float Welcoming = 0.98f, BesideWelcome = 385, WelcomeWidth = 2300, WelcomeMiddle = 0.44f, WelcomeLift = 0.042f;

        static readonly Vector3 s_from = Vector3.Normalize(new Vector3(-0.36f, 0.68f, -0.64f));

        readonly Lighting m_light = new()
        {
            sunColour = new(1.40f, 1.08f, 0.80f), shadeBelow = new(0.30f, 0.24f, 0.50f), shadeAbove = new(0.52f, 0.46f, 0.72f), ambientStrength = 0.82f,
            fogColour = Colour.Hex("#2A1F4C"), fogStart = 62, fogEnd = 130,
        };

        Camera m_eye = null!;
        float m_beside = Sheetless, m_raised, m_welcome;

        protected override void OnEnabled() => (m_eye = Object.Get<Camera>()!).light = m_light;

        protected override void OnAfterFrame()
        {
            // The table keeps its place while one sheet replaces another.
            var screen = GUIScreen.Get<GUIScreen_HubMainMissions>();
            var hasSheet = screen is { CurrentMission: not null };
            var share = MathF.Min(1, 5 * Time.RealDelta);
            m_beside += ((hasSheet ? WithSheet : Sheetless) - m_beside) * share;
            m_raised += ((screen is { HasOpenTab: true } ? 1 : 0) - m_raised) * share;
            var width = Canvas.Width < MapScreen.RoomyWidth ? Canvas.LeastWidth : Canvas.Width;
            var usual = MathF.Min(1, (width - m_beside) / (3200 - WithSheet));
            var room = MathF.Min(float.Lerp(1, AboveTab, m_raised), usual);
            m_welcome += ((screen is { IsWelcoming: true } ? 1 : 0) - m_welcome) * share;
            room = float.Lerp(room, MathF.Min(Welcoming, (Canvas.Width - BesideWelcome) / WelcomeWidth), m_welcome);
            m_eye.lensCentre = new(float.Lerp(1 - Middle * usual / MathF.Min(Canvas.Width, 3200), WelcomeMiddle, m_welcome),
                float.Lerp(0.53f, MathF.Max(0.53f, (TabEnd + Rim * room) / Canvas.Height), m_raised) + WelcomeLift * m_welcome);
            if (ScreenKit.IsTall)
            {
                var below = hasSheet ? Below : 300;
                room = MathF.Min((Canvas.Height - Above - below) / High, Canvas.Width / Wide);
                m_eye.lensCentre = new(0.5f, 0.5f + ((below - Above) / 2 + Lift * room) / Canvas.Height);
            }
            var half = MathF.Tan(FieldOfView / 2 * MathF.PI / 180) * Canvas.Height / Canvas.LeastHeight / room;
            m_eye.fieldOfView = 2 * MathF.Atan(half) * 180 / MathF.PI;
            var ahead = Vector3.Transform(Vector3.UnitZ, Object.Rotation);
            m_light.sunDirection = Vector3.Transform(s_from, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(ahead.X, ahead.Z)));
        }
    }

    // ---- room and table ----

    static void AddRoom(SceneObject o)
    {
        o.Node("floor", new(0, -9, 0)).Mesh(m =>
        {
            for (var i = -9; i < 9; i++)
                for (var k = -5; k < 5; k++)
                {
                    var (x, z) = (i * 6f, k * 13 + (i & 1) * 6.5f);
                    m.Quad(new(x + 0.12f, 0, z + 0.1f), new(x + 5.88f, 0, z + 0.1f), new(x + 5.88f, 0, z + 12.9f), new(x + 0.12f, 0, z + 12.9f),
                        Colour.Lerp(Colour.Hex("#4A2F58"), Colour.Hex("#36244E"), FacetMesh.Hash(i, k)), Vector3.UnitY);
                }
        });
        AddPool(o, "shade", new(0, -8.8f, 0), 24, Colour.Hex("#120A24"), 0.8f, 2100, Shading.Plain);
        AddPool(o, "stove", new(30, -8.6f, 22), 26, Colour.Hex("#FF9A3C"), 0.34f, 2110, Shading.Glow);
        AddPool(o, "night", new(-30, -8.6f, 16), 24, Colour.Hex("#6C8CFF"), 0.26f, 2110, Shading.Glow);
    }

    static void AddTable(SceneObject o, Material paint)
    {
        o.Node("table", default).Mesh(m =>
        {
            m.Cone(new(0, -9, 0), 3.4f, 8, s_darkWood, 10, 0, 2.6f);
            m.Cone(new(0, -1.5f, 0), 13.9f, 1, s_darkWood, 40, 0, 14.7f);
            m.Ring(new(0, -0.1f, 0), 14.7f, 14.6f, 0.9f, s_wood, 40);
            for (var i = 0; i < 40; i++)
            {
                var plank = Colour.Lerp(s_lightWood, s_wood, 0.7f * FacetMesh.Hash(i / 2, 3));
                m.Quad(Rim(i, 14.62f, 0.36f), Rim(i + 1, 14.62f, 0.36f), Rim(i + 1, 13.5f, 0.36f), Rim(i, 13.5f, 0.36f), plank, Vector3.UnitY);
                m.Quad(Rim(i, 13.5f, 0.36f), Rim(i + 1, 13.5f, 0.36f), Rim(i + 1, 13.4f, 0), Rim(i, 13.4f, 0), s_darkWood, -Rim(i, 1, 0));
            }
        });
        o.Node("painted", new(0, 0.02f, 0)).Mesh(Disc(), paint);
        AddPool(o, "lamplight", new(0, 0.09f, 0), 14, Colour.Hex("#FFB85C"), 0.32f, 2390, Shading.Glow);
        o.Node("mug", new(4.4f, 0.1f, -11.4f)).Mesh(m =>
        {
            var red = Colour.Hex("#E8483A");
            m.Cone(default, 0.95f, 1.7f, red, 12, 0, 1.05f);
            m.Cone(new(0, 1.72f, 0), 0.9f, 0.02f, Colour.Hex("#5A2E2C"), 12);
            m.Limb(new(1, 1.3f, 0), new(1.65f, 1.1f, 0), 0.16f, 0.16f, red, 6);
            m.Limb(new(1.65f, 1.1f, 0), new(1.6f, 0.6f, 0), 0.16f, 0.16f, red, 6);
            m.Limb(new(1.6f, 0.6f, 0), new(0.95f, 0.4f, 0), 0.16f, 0.16f, red, 6);
            m.Boulder(new(0.2f, 1.78f, -0.2f), new(0.34f, 0.2f, 0.3f), Colour.Hex("#FFFDF8"), 2, 4, 6, 0.1f);
        });

        static Vector3 Rim(int plank, float radius, float y)
        {
            var (sin, cos) = MathF.SinCos(plank * MathF.Tau / 40);
            return new Vector3(cos * radius, y, sin * radius);
        }
    }

    static Mesh Disc()
    {
        const int Sides = 40;
        var disc = new Mesh("painted")
        {
            positions = new Vector3[Sides + 1], normals = new Vector3[Sides + 1], texCoords = new Vector2[Sides + 1],
            triangles = new int[3 * Sides]
        };
        Array.Fill(disc.normals, Vector3.UnitY);
        disc.texCoords[Sides] = new(0.5f);
        for (var i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            (disc.positions[i], disc.texCoords[i]) = (new(cos * 13.45f, 0, sin * 13.45f), new(0.5f + cos / 2, 0.5f + sin / 2));
            (disc.triangles[3 * i], disc.triangles[3 * i + 1], disc.triangles[3 * i + 2]) = (Sides, (i + 1) % Sides, i);
        }
        disc.RecalculateBounds();
        return disc;
    }

    /// <summary>A ground that looks like cut paper in four colours.</summary>
    static Texture Painted(string name, string[] colours) => new PaintedTexture("map_" + name, PaintSize, PaintSize, () => Task.Run(() => CutPaper(colours)));

    const int PaintSize = 512;

    /// <summary>Scraps of paper with straight edges, each around a point of its own. Neighbours are often cut from the same sheet.</summary>
    static uint[] CutPaper(string[] colours)
    {
        const int scraps = 13, cell = PaintSize / scraps + 1;
        var sheets = Array.ConvertAll(colours, Colour.Hex);
        var middles = new Vector2[scraps + 2, scraps + 2];
        var paint = new Colour[scraps + 2, scraps + 2];
        for (var row = 0; row < scraps + 2; row++)
            for (var column = 0; column < scraps + 2; column++)
            {
                middles[column, row] = new Vector2(column - 1 + FacetMesh.Hash(column, row), row - 1 + FacetMesh.Hash(row + 20, column)) * cell;
                var wave = MathF.Sin(column * 0.78f + colours[0][1]) * MathF.Cos(row * 0.7f + 0.4f) + 0.45f * MathF.Sin(column * 0.4f - row * 1.1f);
                var sheet = sheets[wave > 0.6f ? 2 : wave > 0.2f ? 1 : wave > -0.62f ? 0 : 3];
                paint[column, row] = Colour.Lerp(sheet, Colour.White, 0.16f * FacetMesh.Hash(column + 7, row));
            }
        var pixels = new uint[PaintSize * PaintSize];
        for (var y = 0; y < PaintSize; y++)
            for (var x = 0; x < PaintSize; x++)
            {
                (float Distance, Colour Paint) nearest = (float.MaxValue, default), next = nearest;
                for (var row = y / cell; row <= y / cell + 2; row++)
                    for (var column = x / cell; column <= x / cell + 2; column++)
                    {
                        var scrap = (Distance: Vector2.Distance(middles[column, row], new Vector2(x, y)), paint[column, row]);
                        if (scrap.Distance < nearest.Distance) (nearest, next) = (scrap, nearest);
                        else if (scrap.Distance < next.Distance) next = scrap;
                    }

                // Smooth edges.
                pixels[y * PaintSize + x] = Colour.Lerp(next.Paint, nearest.Paint, MathUtils.Clamp01(0.5f + (next.Distance - nearest.Distance) / 2)).ToRgba32();
            }
        return pixels;
    }

    /// <summary>Dots that lead from world to world, bowing towards the middle.</summary>
    static void AddTrail(SceneObject o) => o.Node("trail", new(0, 0.04f, 0)).Mesh(m =>
    {
        for (var i = 0; i + 1 < s_worlds.Length; i++)
            for (var t = 0.2f; t < 0.85f; t += 0.12f)
            {
                Vector3 from = SpotOf(i), to = SpotOf(i + 1), bend = (from + to) * 0.36f;
                var at = from * (1 - t) * (1 - t) + bend * 2 * t * (1 - t) + to * t * t;
                if (Vector3.Distance(at, from) < 4 || Vector3.Distance(at, to) < 4) continue;
                m.Cone(at, 0.52f, 0.03f, Colour.Hex("#A4563C"), 12);
                m.Cone(at + new Vector3(0, 0.04f, 0), 0.38f, 0.03f, Colour.Hex("#FFFDF8"), 12);
            }
    });

    // ---- the worlds ----

    static void AddWorld(SceneObject o, int i)
    {
        var (name, build, cover, _) = s_worlds[i];
        var spot = o.Node("world", SpotOf(i));
        spot.LocalEulerAngles = new Vector3(0, -i * Step, 0);
        spot.Node("light", new(0, 0.08f, 0)).Mesh(m => m.Cone(default, 4.3f, 0.05f, Colour.Hex("#FFE9A8"), 28), s_glow)
            .With<RingOfLight>(light => light.place = name);
        AddPool(spot, "shadow", new(0.6f, 0.06f, 0.4f), 4.4f, Colour.Hex("#3A1C3A"), 0.75f, 2395, Shading.Plain);
        var plinth = spot.Node("plinth", default);
        plinth.Mesh(m =>
        {
            m.Cone(default, 3.25f, 0.42f, s_darkWood, 22, 0, 3.15f);
            m.Ring(new(0, 0.48f, 0), 3.28f, 3.28f, 0.16f, s_brass, 22);
        });
        build(plinth);
        plinth.Node("location_" + name, default);
        if (cover is null) return;
        var cloth = plinth.Node("cloth", default);
        cover(cloth, cloth.Node("promise", default));
        plinth.With<Cloth>(lies => lies.place = name);
    }

    static readonly Material s_glow = new("Ring of light", Shading.Plain);

    /// <summary>A ring of light round the world in view or, if there is none, the world of the current mission.</summary>
    sealed class RingOfLight : Component
    {
        const float Quickness = 9;

        public string place = "";

        protected override void OnFrame()
        {
            var shown = GUIScreen.Get<GUIScreen_HubMainMissions>()?.CurrentMission ?? MissionManager.Instance?.CurrentMainMission;
            var isInView = shown?.mapCameraNode == place;
            Object.LocalScale = Vector3.Lerp(Object.LocalScale, new Vector3(isInView ? 1 : 0.7f), MathF.Min(1, Time.RealDelta * Quickness));
        }
    }

    /// <summary>Covers a world until the player owns its place. Then the cloth flies off.</summary>
    sealed class Cloth : Component
    {
        public string place = "";

        SceneObject m_cloth = null!, m_promise = null!;
        Mission? m_mission;
        bool m_lies;

        /// <summary>Share of its height to which the world below has grown: 1 except while the cloth flies off.</summary>
        float m_height = 1;

        protected override void OnEnabled()
        {
            m_cloth ??= Object.Children.First(static child => child.Name == "cloth");
            m_promise ??= m_cloth.Children.First(static child => child.Name == "promise");
            m_mission = MissionManager.Instance?.mainMissions.Find(mission => mission.mapCameraNode == place);
            Tween.StopAll(m_cloth);
            (m_cloth.LocalPosition, m_cloth.LocalScale, m_cloth.LocalRotation) = (Vector3.Zero, Vector3.One, Quaternion.Identity);
            m_lies = m_mission is not { Unlocked: true };
            m_cloth.SetActive(m_lies);
            m_promise.SetActive(true);
            ShowWorld(!m_lies, height: 1);
        }

        void ShowWorld(bool isShown, float height)
        {
            m_height = height;
            foreach (var part in Object.Children)
            {
                if (part == m_cloth) continue;
                part.SetActive(isShown);
                part.LocalScale = new Vector3(1, height, 1);
            }
        }

        protected override void OnFrame()
        {
            if (m_lies && m_mission is { Unlocked: true }) FlyOff();

            // The world grows only as the cloth rises. Otherwise its tall parts, such as ribs or the funnel of a tornado, would stick through the cloth.
            if (m_height < 1) ShowWorld(true, MathF.Min(1, 0.1f + 0.05f * m_cloth.LocalPosition.Y * m_cloth.LocalPosition.Y));
        }

        void FlyOff()
        {
            m_lies = false;
            m_height = 0;
            m_promise.SetActive(false);
            Tween.LocalPosition(m_cloth, new Vector3(-9, 26, 6), 0.9f).Ease(EaseKind.QuadIn);
            Tween.LocalRotation(m_cloth, new Vector3(40, 120, 30), 0.9f).Ease(EaseKind.QuadIn).Then(() => m_cloth.SetActive(false));
            SoundManager.Instance?.PlaySound(SoundTemplates.Load("sheet_off"), SoundGroup.UI);
        }
    }

    [Asset("Sounds/sheet_off")]
    static Sound SheetOff() => Track.Cook("sheet_off", 0.9f, -18, t => t.Noise(0, 0.8f, 700, 3600, 0.5f, 0.6f, 0.18f, 3)
        .Noise(0.1f, 0.3f, 300, 900, 0.3f, 0.5f, 0.05f, 4));
}
