/*
 * Builds and runs the scene behind the podium's screen. Build fills the public fields with camera,
 * bench, wheel, penguin and rockets; it has to run before OnCreated, which hands GiveCup to the
 * chairlift. On each frame Fit adapts the camera to the window, wheel and fireworks move on, and
 * the players whose turn has come are seated according to the rows of the screen's list. The
 * placement in a row also decides which cup GiveCup draws, and whether there is a crown. The
 * remaining methods draw the scenery around the bench at the origin, with z growing away from the
 * camera.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The lift's top station, behind the podium's screen: the bench has arrived, with the best player highest. There are lamps, a moon, and a penguin who has made
/// the cocoa.
/// </summary>
sealed class PodiumStage : Component
{
    /// <summary>
    /// Distance is how far the camera stands from the bench. Fit uses it for the position and for
    /// the field of view, and the two must agree, or UnitsPerMetre no longer holds at the bench.
    /// Ground is the height on which the summit and the penguin are placed.
    /// </summary>
    const float Distance = 34, Ground = -7.6f, Askew = -6;

    static readonly Colour s_beam = Colour.Hex("#C97C50"), s_beamDark = Colour.Hex("#A55F48"), s_snow = Colour.Hex("#D6D2FF"), s_gold = Colour.Hex("#FFCB3E");

    public SceneObject? stage, eye, bench, wheel, cook;
    public List<SceneObject> rockets = [];

    static GUIScreen_GameNetPodium? Screen => GUIScreen.Get<GUIScreen_GameNetPodium>();

    /// <summary>
    /// How many units of the canvas one metre takes up at the bench. In a wide window it grows with
    /// the space left beside the list: a width of 2560 gives 1410 / 11.2, about 126. Below a width
    /// of about 2360 it stays at 108, and above about 2808 at 148.
    /// </summary>
    static float UnitsPerMetre => ScreenKit.IsTall ? 150 : Math.Clamp((Canvas.Width - 1150) / 11.2f, 108, 148);

    public void Build()
    {
        stage = Object.Node("Stage", new Vector3(0, -9400, 0));
        stage.Layer = Layers.GUI_Scene;
        LiftStation.AddSky(stage);
        AddMoon(stage);
        AddSummit(stage);
        AddRoof(stage);
        LiftStation.AddWheel(stage);
        // The wheel is looked up by its name, so this has to come after AddWheel. It is the one
        // part that OnFrame checks for null.
        wheel = stage.FindBelow("wheel");
        bench = Chairlift.Build(stage, Vector3.Zero);
        cook = AddCook(stage);
        for (var i = 0; i < 3; i++) rockets.Add(AddRocket(stage, i));
        eye = stage.Node("eye", new(0, 0, -Distance));
        // This camera draws the layer GUI_Scene and nothing else, which is why things added later,
        // such as cups and crowns, have to be put into that layer to be seen.
        var camera = eye.Add<Camera>();
        (camera.order, camera.mask, camera.near, camera.far, camera.clearColour) = (50, LayerMask.Of(Layers.GUI_Scene), 2, 140, Colour.Hex("#202A7A"));
    }

    protected override void OnCreated()
    {
        eye!.Get<Camera>()!.light = LiftStation.Light;
        var lift = bench!.Get<Chairlift>()!;
        (lift.tilt, lift.welcome) = (Askew, GiveCup);
        lift.Creaked += LobbyStage.Creak;
    }

    protected override void OnEnabled() => Fit();

    /// <summary>
    /// Takes back the fixed point that OnFrame sets, so that models do not go on looking at this
    /// camera once the stage is hidden.
    /// </summary>
    protected override void OnDisabled() => MainCamera.Instance?.ClearModelLookAtFixed();

    protected override void OnFrame()
    {
        // Comes first, as the next line passes on the position of the camera that Fit has just
        // set.
        Fit();
        MainCamera.Instance?.SetModelLookAtFixed(eye!.Position);
        // 24 degrees a second make a full turn in 15 seconds.
        if (wheel is not null) wheel.LocalEulerAngles += new Vector3(0, Time.RealDelta * 24, 0);
        for (var i = 0; i < rockets.Count; i++) Burst(rockets[i], i);
        // Wheel and fireworks go on regardless, but nobody is seated until the screen is open and
        // has its list.
        if (Screen is not { IsOpen: true, playerPlacementList: { } list }) return;
        // With four players, the last (i = 3) comes after 0.3 seconds and the first (i = 0) after
        // 0.3 + 3 * 0.35 = 1.35. Rows beyond the seats get no figure, yet they count for the delay
        // of the others. Once a seat is due, Sit is called for it on each further frame, so it
        // must bear being repeated with the same avatar.
        for (var i = 0; i < Math.Min(list.ElementCount, Chairlift.Seats); i++)
        {
            // Players drop in one after another, beginning with the one in last place.
            if (Screen.TimeSinceOpen < 0.3f + 0.35f * (list.ElementCount - 1 - i)) continue;
            bench!.Get<Chairlift>()!.Sit(i, list.GetElementAt<GUIElement_GameNetPodiumPlacement>(i)!.Avatar);
        }
    }

    /// <summary>Puts the bench in the space that the list leaves free.</summary>
    void Fit()
    {
        var units = UnitsPerMetre;
        // Half the canvas, turned into metres, and the distance form a right-angled triangle whose
        // angle is half the field of view. A height of 1080 at 108 units per metre gives 5 metres,
        // and 2 * atan(5 / 34) is about 16.7 degrees.
        eye!.Get<Camera>()!.fieldOfView = 2 * MathF.Atan(Canvas.Height / 2 / units / Distance) * 180 / MathF.PI;
        // The camera moves, and the bench appears to go the other way. In a wide window it ends up
        // 470 units left of the middle and 480 above it; in a tall one it is centred, 300 units
        // below the upper edge.
        eye.LocalPosition = new(ScreenKit.IsTall ? 0 : 470 / units, (ScreenKit.IsTall ? 300 - Canvas.Height / 2 : -480) / units, -Distance);

        // The penguin is beside the bench, and never behind the list.
        cook!.LocalPosition = new(ScreenKit.IsTall ? 6.7f : (Canvas.Width / 2 - 480) / units - 0.9f, Ground, 1);
    }

    // ---- cups, and a crown ----

    static void GiveCup(int seat, SceneObject figure)
    {
        // The placement in the row counts, and not the seat. Without a screen or a row for this
        // seat, the seat's number stands in: seat 0 gets the cup for place 1.
        var place = Screen?.playerPlacementList is { } list && seat < list.ElementCount ? list.GetElementAt<GUIElement_GameNetPodiumPlacement>(seat)!.Placement
            : seat + 1;
        // Takes a rider from the clip "sit" to "hold", in which both arms reach forward. A figure
        // without a ModelMesh, such as some beast, just keeps its pose.
        figure.Get<ModelMesh>()?.SetBool("holds", true);
        var cup = figure.Node("cup", new(1.25f, 1.05f, 0)).Mesh(m => DrawCup(m, place), new Material("cup") { Emission = 0.3f, IsTwoSided = true });
        cup.Layer = Layers.GUI_Scene;
        if (place != 1) return;
        var head = figure.FindBelow("head") ?? figure;

        // An animal that sits there without a jacket has a smaller head, so it gets a smaller crown.
        var isWhole = figure.FindBelow("hand_l") is null;
        // The crown hangs on the head and so follows its nods. For a figure without a head,
        // GiveCup has fallen back on the figure itself.
        head.Node("crown", new(0.05f, isWhole ? 0.5f : 1.35f, 0)).Scaled(isWhole ? 0.6f : 1)
            .Mesh(DrawCrown, new Material("paper crown") { Emission = 0.35f, IsTwoSided = true }).Layer = Layers.GUI_Scene;
    }

    /// <summary>
    /// The cups shrink with the place: about 1.25 high with two handles for the first, 0.7 with one
    /// handle for the second, 0.54 for the third, and 0.22 for any other number.
    /// </summary>
    static void DrawCup(FacetMesh m, int place)
    {
        switch (place)
        {
            case 1:
                m.Limb(new(0, -0.75f, 0), new(0, -0.62f, 0), 0.42f, 0.38f, s_gold, 10);
                m.Limb(new(0, -0.62f, 0), new(0, -0.3f, 0), 0.12f, 0.14f, Palette.Amber, 8);
                m.Limb(new(0, -0.3f, 0), new(0, 0.5f, 0), 0.34f, 0.72f, s_gold, 10);
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                {
                    m.Limb(new(0, 0.36f, side * 0.62f), new(0, 0.3f, side * 1.02f), 0.07f, 0.07f, Palette.Amber, 6);
                    m.Limb(new(0, 0.3f, side * 1.02f), new(0, -0.14f, side * 0.5f), 0.07f, 0.07f, Palette.Amber, 6);
                }
                break;
            case 2:
                m.Limb(new(0, -0.34f, 0), new(0, 0.36f, 0), 0.4f, 0.4f, Colour.Hex("#7A9CF4"), 10);
                // The white band is a little wider than the mug, 0.415 against 0.4, or it would
                // vanish inside the wall.
                m.Limb(new(0, -0.06f, 0), new(0, 0.1f, 0), 0.415f, 0.415f, Palette.FreshSnow, 10);
                m.Limb(new(0, 0.2f, 0.38f), new(0, 0.16f, 0.66f), 0.06f, 0.06f, Colour.Hex("#5A78E6"), 6);
                m.Limb(new(0, 0.16f, 0.66f), new(0, -0.2f, 0.38f), 0.06f, 0.06f, Colour.Hex("#5A78E6"), 6);
                break;
            case 3:
                m.Limb(new(0, -0.34f, 0), new(0, -0.1f, 0), 0.2f, 0.07f, Palette.FreshSnow, 8);
                m.Limb(new(0, -0.1f, 0), new(0, 0.2f, 0), 0.08f, 0.25f, Palette.FreshSnow, 8);
                break;
            default:
                m.Limb(new(0, -0.06f, 0), new(0, 0.16f, 0), 0.13f, 0.09f, Colour.Hex("#DDE2FA"), 8);
                break;
        }
    }

    static void DrawCrown(FacetMesh m)
    {
        const int points = 7;
        for (var i = 0; i < points; i++)
        {
            // Corner i + 1 of one piece is corner i of the next, and the last one, at 7, is a full
            // turn and meets the first, so the ring closes. The sum of two corners points outwards
            // from the axis and tells the mesh which way the piece faces. As seven is odd, the
            // first and the last point are both gold, side by side.
            var (from, to) = (On(i, 0), On(i + 1, 0));
            m.Sheet(from, to, On(i + 1, 0.34f), On(i, 0.34f), s_gold, (from + to) with { Y = 0 });
            m.Triangle(On(i, 0.34f), On(i + 1, 0.34f), On(i + 0.5f, 0.95f), i % 2 == 0 ? s_gold : Palette.Flame, (from + to) with { Y = 0 });
        }

        static Vector3 On(float point, float height)
        {
            // The radius grows with the height, from 0.72 at the rim to about 0.83 at the tips, so
            // the crown opens upwards. A half number, as for the tips, lies midway between two
            // corners.
            var (sin, cos) = MathF.SinCos(point * MathF.Tau / points);
            return new Vector3(cos, 0, sin) * (0.72f + 0.12f * height) + new Vector3(0, height, 0);
        }
    }

    // ---- the summit ----

    static void AddMoon(SceneObject o)
    {
        // The halo is one unit behind the moon, and the craters below are 0.1 in front of it, so
        // that they cover each other in the right order.
        SoftLight.AddHalo(o, "moonlight", new(-8, -1.2f, 31), new(15, 15), Colour.Hex("#A9AAF8"), 0.5f);
        o.Node("moon", new(-8, -1.2f, 30)).Mesh(m =>
        {
            Disc(m, Vector2.Zero, 7, 0, Colour.Hex("#E9DFF8"));
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-4, 1.5f, 1.2f), (1, 4.6f, 0.9f), (4.6f, 0.5f, 0.8f), (-1.5f, -3.6f, 1.4f),
                (3.2f, 3.4f, 0.6f)]) Disc(m, new(x, y), size, -0.1f, Colour.Hex("#D2C6EE"));
        }, new Material("moon", Shading.Plain));

        static void Disc(FacetMesh m, Vector2 at, float radius, float z, Colour colour)
        {
            // A fan of 40 triangles around the middle, 9 degrees each, facing the camera.
            for (var i = 0; i < 40; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 40);
                var (nextSin, nextCos) = MathF.SinCos((i + 1) * MathF.Tau / 40);
                m.Triangle(new(at, z), new(at.X + cos * radius, at.Y + sin * radius, z), new(at.X + nextCos * radius, at.Y + nextSin * radius, z), colour,
                    -Vector3.UnitZ);
            }
        }
    }

    static void AddSummit(SceneObject o) => o.Node("summit", Vector3.Zero).Mesh(m =>
    {
        for (var row = 0; row < 3; row++)
        {
            // The ridges run from far to near, at z 22, 14 and 6, and each stands 1.7 lower than
            // the one behind, which therefore shows above it.
            float z = 22 - row * 8, foot = Ground + 3.4f - row * 1.7f;
            for (var i = 0; i < 18; i++)
            {
                // The right height of a piece uses the same Hash arguments as the left height of
                // the next one, so that neighbours meet without gaps.
                float x = -54 + i * 6, rise = 2.6f * FacetMesh.Hash(i, row), next = 2.6f * FacetMesh.Hash(i + 1, row);
                var paint = Colour.Lerp(Colour.Hex("#6672E2"), Colour.Hex("#9A9CF6"), row * 0.42f + 0.14f * FacetMesh.Hash(i, row + 5));
                m.Quad(new(x, foot + rise, z), new(x + 6, foot + next, z), new(x + 6, foot - 12, z - 3), new(x, foot - 12, z - 3), paint, new(0, 0.3f, -1));
            }
        }
        // The snow in front slopes towards the camera, from z 4 to -5, and then drops 30 further,
        // so that no lower edge comes into view.
        for (var i = 0; i < 16; i++)
        {
            var x = -40 + i * 5;
            m.Quad(new(x, Ground + 0.5f * FacetMesh.Hash(i, 3), 4), new(x + 5, Ground + 0.5f * FacetMesh.Hash(i + 1, 3), 4), new(x + 5, Ground - 1.6f, -5),
                new(x, Ground - 1.6f, -5), Colour.Lerp(Colour.Hex("#C9BEFA"), Colour.Hex("#E4CDF6"), FacetMesh.Hash(i, 8)), new(0, 1, -0.4f));
            m.Quad(new(x, Ground - 1.6f, -5), new(x + 5, Ground - 1.6f, -5), new(x + 5, Ground - 30, -6), new(x, Ground - 30, -6),
                Colour.Lerp(Colour.Hex("#B4ABF4"), Colour.Hex("#C4B4F4"), FacetMesh.Hash(i, 6)), new(0, 1, -0.4f));
        }
    }, new Material("summit", Shading.Plain));

    static void AddRoof(SceneObject o)
    {
        o.Node("roof", Vector3.Zero).Mesh(m =>
        {
            m.Box(new(0, 2.3f, 1.6f), new(60, 1, 1.1f), s_beam);
            m.Box(new(0, 1.75f, 1.5f), new(60, 0.14f, 1.2f), s_beamDark);
        }, new Material("top station") { Emission = 0.16f });
        o.Node("roof snow", Vector3.Zero).Mesh(m =>
        {
            for (var i = 0; i < 9; i++)
                m.Boulder(new(-24 + i * 5.6f, 2.9f, 1.4f), new(3.5f, 0.45f + 0.2f * FacetMesh.Hash(i, 2), 0.8f), s_snow, i, 5, 11, 0.08f);
        }, new Material("top snow") { Emission = 0.3f });

        // Somebody has hung up lamps for the occasion.
        o.Node("line", Vector3.Zero).Mesh(m =>
        {
            for (var i = -24; i < 24; i++) m.Limb(Hang(i), Hang(i + 1), 0.03f, 0.03f, Colour.Hex("#2A2458"), 4);
        }, new Material("lamp line"));
        o.Node("lamps", Vector3.Zero).Mesh(m =>
        {
            for (var i = -24; i <= 24; i++) m.Boulder(Hang(i) - new Vector3(0, 0.24f, 0), new(0.15f, 0.22f, 0.15f), Colour.Hex("#FFE08A"), i, 5, 7, 0);
        }, Make.Shining);

        static Vector3 Hang(int i)
        {
            // The line hangs in arcs of six steps. In C# the remainder of a negative number is
            // negative, so 6 is added before the second one: -1 gives 5, and the arcs go on evenly
            // left of the middle. The height is 1.6 at the ends of an arc and 1.6 - 3.4 / 4 = 0.75
            // halfway.
            var share = ((i % 6) + 6) % 6 / 6f;
            return new(i * 1.05f, 1.6f - 3.4f * share * (1 - share), 0.7f);
        }
    }

    static SceneObject AddCook(SceneObject o)
    {
        var cook = o.Node("cook", Vector3.Zero);
        cook.Place("Figures/shop_penguin", new(0, -0.2f, 0), turn: 205, scale: 0.85f);
        // The kettle belongs to the cook's node and not to the stage, so it comes along when Fit
        // moves the penguin.
        cook.Node("kettle", new(-2.3f, 0.3f, -0.6f)).Scaled(0.75f).Mesh(m =>
        {
            m.Limb(new(0, -0.6f, 0), new(0, 0.5f, 0), 0.85f, 0.55f, Palette.Coat, 10);
            m.Limb(new(0, 0.5f, 0), new(0, 0.64f, 0), 0.5f, 0.3f, Palette.CoatShade, 10);
            m.Boulder(new(0, 0.76f, 0), new(0.14f), Palette.Dark, 1, 5, 7, 0);
            m.Limb(new(-0.6f, -0.1f, 0), new(-1.3f, 0.55f, 0), 0.2f, 0.11f, Palette.Coat, 7);
            m.Limb(new(-0.5f, 0.5f, 0), new(-0.36f, 1.3f, 0), 0.06f, 0.06f, Palette.Dark, 5);
            m.Limb(new(-0.36f, 1.3f, 0), new(0.36f, 1.3f, 0), 0.06f, 0.06f, Palette.Dark, 5);
            m.Limb(new(0.36f, 1.3f, 0), new(0.5f, 0.5f, 0), 0.06f, 0.06f, Palette.Dark, 5);
        }, new Material("kettle") { Emission = 0.2f });
        return cook;
    }

    // ---- fireworks ----

    static readonly Colour[] s_sparks = [Colour.Hex("#FFD257"), Colour.Hex("#FF7AA8"), Colour.Hex("#8AF0D8")];
    /// <summary>
    /// A rocket's number is its index here and in s_sparks, so a fourth rocket in Build would need
    /// an entry in both.
    /// </summary>
    static readonly Vector3[] s_sky = [new(8.4f, -0.4f, 20), new(8.2f, -5.4f, 21), new(-14.5f, -3.4f, 21)];

    /// <summary>
    /// Drawn once, with long rays of length 1 and every second one at 0.72. Burst then does the
    /// rest through scale and position.
    /// </summary>
    static SceneObject AddRocket(SceneObject o, int number) => o.Node("rocket", s_sky[number]).Mesh(m =>
    {
        const int rays = 16;
        for (var i = 0; i < rays; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / rays);
            var way = new Vector3(cos, sin, 0) * (i % 2 == 0 ? 1 : 0.72f);
            m.Limb(way * 0.3f, way, 0.008f, 0.028f, s_sparks[number], 4);
            m.Boulder(way * 1.06f, new(0.045f), Palette.FreshSnow, i, 4, 6, 0);
        }
    }, Make.Shining);

    static void Burst(SceneObject rocket, int number)
    {
        const float round = 3.4f, life = 1.3f;
        // The remainder is taken first and then divided, so age runs from 0 to about 2.6, and a
        // rocket is seen only during the first 1.3 of its 3.4 seconds. The shift by number
        // staggers them: in a round that rocket 0 begins, rocket 2 follows after 0.8 seconds and
        // rocket 1 after 2.1.
        var age = (Time.RealNow + number * 1.3f) % round / life;
        rocket.SetActive(age < 1);
        if (age >= 1) return;
        // Opens fast and then slows down: at half its age a burst has 1 - 0.125 = 87.5 percent of
        // its size. The full sizes are 3.4, 2.8 and 2.2.
        var size = (3.4f - number * 0.6f) * (1 - MathF.Pow(1 - age, 3));

        // The burst shrinks as it goes out.
        rocket.LocalScale = new Vector3(size) * (age < 0.75f ? 1 : (1 - age) * 4);
        // Set from the fixed spot in s_sky and not from the last position, so the sinking, 1.2 at
        // the end, does not add up over the rounds.
        rocket.LocalPosition = s_sky[number] + new Vector3(0, -age * age * 1.2f, 0);
    }
}
