using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The sea of a place whose track stays just above height 0: <c>Around = [Sea.New(Sea.Polar, Sea.Ripples(), Sea.Rollers(from: 2000))]</c>. Its land needs a
/// <c>Joint</c> of 0 and a <c>Rise</c> below 0, so that the hillside sinks into the water. At -0.8 it sinks at once, and the track becomes a floe.
/// </summary>
static class Sea
{
    /// <param name="Deep">Colour of the water where no light gets in.</param>
    /// <param name="Bright">Colour of the brightest facets.</param>
    /// <param name="Glint">Colour of the sky's reflection on the water, here and there.</param>
    /// <param name="Face">Colours through which things below the waterline are seen, from top to bottom, each layer thicker than the last.</param>
    public sealed record Dress(Colour Deep, Colour Bright, Colour Glint, Colour[] Face);

    public static readonly Dress Polar = new(Colour.Hex("#0C2348"), Colour.Hex("#1B6C84"), Colour.Hex("#6FE8CE"),
        [Colour.Hex("#B4F8E4F0"), Colour.Hex("#5FD8CC5C"), Colour.Hex("#2A93A08C"), Colour.Hex("#1A5F80C4"), Colour.Hex("#123E66EC"), Colour.Hex("#0B2148FF")]);

    // How far below the waterline each colour of the face begins, and where the face ends.
    static readonly float[] s_face = [0, 0.22f, 1.5f, 3.8f, 7.5f, 13];
    const float Bottom = 46;

    /// <summary>
    /// How far in front of the track's middle the water begins. The cut face of the ground is behind that, so the foot of the ice shows under water, like a
    /// keel.
    /// </summary>
    const float Front = 6.7f;

    /// <summary>Width of a bright strip along the water's front edge, which looks like foam at the foot of the ice.</summary>
    const float Skin = 1.5f;

    /// <summary>How far back the moving water becomes a still sheet, and how far back that sheet ends, at the horizon.</summary>
    const float Middle = 70, Horizon = 640;

    /// <summary>How far behind and ahead of the rider things near the horizon can be seen.</summary>
    const float Behind = 260, Ahead = 480;
    const float Tile = 110;

    /// <summary>There is foam where something solid is less than this far behind the water, along the line of sight.</summary>
    const float FoamWidth = 7;

    public static SceneObject New(Dress dress, params OceanWaveParams[] waves)
    {
        var o = Make.Template("sea").With<SeaView>().With<Ocean>(sea =>
        {
            (sea.segmentWidth, sea.segmentHeight, sea.segmentDepth, sea.surfaceExtrudeHalfWidth) = (2, Bottom, Bottom, Front);
            (sea.surfaceDistance, sea.surfaceTextureTileDistance, sea.planeDistance) = (Middle, Tile, Horizon);
            (sea.waveParamsList, sea.initialSpeed, sea.waveOffsetScale) = (waves, 3.5f, 0.5f);

            // Over shallows, waves stay too low to wash over the ice.
            sea.maxShallowWaveAmplitude = 0.7f;
            sea.material = new Material("Sea face", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2450, MainTexture = Face(dress) };
            sea.surfaceMaterial = new Material("Sea", Shading.Unlit) { IsTwoSided = true, MainTexture = Facets(dress) };
            sea.backgroundMaterial = new Material("Deep sea", Shading.Unlit) { IsTwoSided = true, Colour = dress.Deep };
            (sea.tsunamiHeadLength, sea.tsunamiSmoothDistance) = (8, 30);
            sea.tsunamiFrontEffects = Surf();
        });
        var plane = o.Node("far", Vector3.Zero).With<GroundPlane>(far =>
        {
            (far.surfaceDistance, far.planeDistance) = (Middle, Horizon);
            far.planeMaterial = new Material("Far sea", Shading.Unlit) { IsTwoSided = true, MainTexture = Distance(dress) };
        }).Get<GroundPlane>()!;
        var near = o.Get<Ocean>()!;
        o.With<SeaFoam>(foam => (foam.water, foam.depths) = ([plane.planeMaterial!, near.surfaceMaterial!], [near.backgroundMaterial!]));
        foreach (var water in o.Get<SeaFoam>()!.water)
        {
            water.SetFloat("_FoamWidth", FoamWidth);
            water.SetColour("_FoamColor", dress.Face[0]);
        }
        var schools = o[0].Node("schools", new(0, 0, -Front - 0.2f)).With<PassingScenery>(passing => (passing.share, passing.period) = (1, SchoolPeriod));
        for (var i = -2; i < 6; i++) AddSchool(schools, i * SchoolPeriod / 2, i & 1);
        o[0].Dances(Front + 0.1f, dress.Glint);
        return o;
    }

    /// <summary>Adds something that floats or stands in the water behind the course, and comes round again.</summary>
    /// <param name="pace">How far the thing falls behind, as a share of the distance that the rider covers. With 1, it stays where it is.</param>
    public static SceneObject Drifting(this SceneObject sea, string name, float pace, float period, Action<FacetMesh> draw, Material material)
    {
        // On the far part of the sea, which moves with the camera; the rest moves in steps.
        sea[0].Node(name, Vector3.Zero).With<PassingScenery>(passing => (passing.share, passing.period) = (pace, period)).Mesh(m =>
        {
            m.HasNoBack = true;
            for (var x = -period * MathF.Ceiling(Behind / period); x < Ahead + period; x += period)
            {
                m.Origin = new Vector3(x, 0, 0);
                draw(m);
            }
        }, material);
        return sea;
    }

    /// <summary>Keeps the camera above the water, and leaves enough sky for a great wave.</summary>
    public static CameraSettings Framing() => Place.StandardFraming(above: 9, horizon: 0.5f);

    // ---- four kinds of waves ----

    public static OceanWaveParams Ripples(int often = 3, int from = 0) => Waves("ripples", often, from, new(5, 9), new(0.06f, 0.16f), 20);

    public static OceanWaveParams Chop(int often = 2, int from = 0) => Waves("chop", often, from, new(8, 13), new(0.18f, 0.36f), 12);

    public static OceanWaveParams Swell(int often = 2, int from = 0) => Waves("swell", often, from, new(22, 34), new(0.3f, 0.55f), 6);

    /// <summary>Rollers need open water: over ice and shallows they stay low.</summary>
    public static OceanWaveParams Rollers(int often = 1, int from = 0) => Waves("rollers", often, from, new(26, 40), new(0.7f, 1.3f), 4);

    static OceanWaveParams Waves(string name, int often, int from, FloatRange length, FloatRange height, int inARow)
    {
        var kind = SceneObject.NewTemplate(name).Add<OceanWaveParams>();
        (kind.waveName, kind.occurances, kind.requiredDistance) = (name, often, from);
        (kind.lengthMin, kind.lengthMax, kind.amplitudeMin, kind.amplitudeMax) = ((int)length.min, (int)length.max, height.min, height.max);
        (kind.countMin, kind.countMax) = (inARow, inARow * 2);
        return kind;
    }

    // ---- how it is painted ----

    /// <summary>
    /// Paints a picture. <paramref name="colourAt"/> returns the colour of a pixel, given how far across and how far up the pixel is, from 0 to 1.
    /// </summary>
    internal static Texture Paint(string name, int width, int height, Func<float, float, Colour> colourAt) =>
        new PaintedTexture(name, width, height, () => Task.Run(() =>
    {
        var pixels = new uint[width * height];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = colourAt((i % width + 0.5f) / width, 1 - (i / width + 0.5f) / height).ToRgba32();
        return pixels;
    }))
        { isFinished = true };

    /// <summary>The water cut open, in layers like every cut face in this world. Light falls through the top, and the bottom is as dark as ink.</summary>
    static Texture Face(Dress dress) => Paint("sea face", 4, 512, (_, up) =>
    {
        var below = (1 - up) * Bottom;
        var layer = 0;
        while (layer + 1 < s_face.Length && s_face[layer + 1] <= below) layer++;
        return dress.Face[layer];
    });

    /// <summary>Large flat facets that lean this way and that. Further out, more of them reflect the sky.</summary>
    static Texture Facets(Dress dress) => Paint("sea", 1024, 512, (u, v) => v * (Middle + Front) < Skin ? dress.Face[0].WithAlpha(1)
        : FacetAt(dress, u * Tile, v * (Middle + Front), 0.16f));

    static Colour FacetAt(Dress dress, float x, float z, float glints)
    {
        const float wide = 6.5f, deep = 5;
        x += 1.3f * MathF.Sin(z * 0.55f) + 0.8f * MathF.Sin(z * 0.23f + x * 0.3f);
        z += 0.9f * MathF.Sin(x * 0.47f + 1);
        var row = MathF.Floor(z / deep);
        var (across, up) = (x / wide + 0.5f * (row % 2), z / deep - row);
        var column = MathF.Floor(across);
        var half = across - column + up > 1 ? 0.5f : 0;
        var shine = FacetMesh.Hash(column + half, row);
        var colour = Colour.Lerp(dress.Deep, dress.Bright, shine * shine * (1 - 0.4f * z / Middle) + 0.36f * z / Middle);
        return FacetMesh.Hash(row, column + half) > 1 - glints * MathUtils.Clamp01(z / 60) ? Colour.Lerp(colour, dress.Glint, 0.55f * shine) : colour;
    }

    /// <summary>The water far away. On it, the sky's light is a broken path that follows the viewer.</summary>
    static Texture Distance(Dress dress) => Paint("far sea", 512, 512, (u, v) =>
    {
        var row = MathF.Floor(MathF.Pow(v, 0.45f) * 70);
        var strip = MathF.Floor(u * 46 + 9 * FacetMesh.Hash(row, 3));
        var road = MathF.Exp(-MathF.Pow((u - 0.56f) / 0.1f, 2));
        var shine = FacetMesh.Hash(strip, row);
        return Colour.Lerp(Colour.Lerp(dress.Deep, dress.Bright, 0.3f + 0.5f * shine), dress.Glint, shine > 0.45f
            ? road * 0.75f * shine * MathF.Min(1, 0.2f + 12 * v) : 0);
    });

    /// <summary>Foam where the great wave meets the ground.</summary>
    static SceneObject Surf() => Make.Template("surf").Particles("foam", new(0, 0.5f, -Front - 0.4f), p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 60; p.maxParticles = 70; p.lifetime = (0.4f, 1);
        p.size = (0.5f, 1.7f); p.scale = (0.3f, 1, 0); p.spin = 200;
        p.direction = new Vector3(0.8f, 1, 0); p.spread = 50; p.speed = (5, 15); p.gravity = 24; p.inheritVelocity = 0.85f;
        (p.startColour, p.endColour) = (Colour.Hex("#F6FFFC"), Colour.Hex("#8FE0D2")); p.box = new Vector3(4, 1, 9);
    });

    // ---- who lives in it ----

    const float SchoolPeriod = 130;

    static readonly Material s_fish = new("Fish", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2460 };

    /// <summary>A school of small fish near the surface, or of larger ones below.</summary>
    static void AddSchool(SceneObject schools, float x, int kind) => schools.Node("school", new(x, -5.5f - 3 * kind, 0)).With<FishSchool>(school =>
        (school.prefab, school.minFishCount, school.maxFishCount, school.bounds, school.moveSpeed) =
            (Fish(0.5f + 0.2f * kind), 7, 13, new Vector3(10, 1.5f, 0), 2.2f - 0.6f * kind));

    static SceneObject Fish(float length) => Make.Template("fish").Mesh(m =>
    {
        var colour = Colour.Hex("#9FF2E6").WithAlpha(0.7f);
        m.Quad(new(-length, 0, 0), new(0, 0.2f, 0), new(length, 0, 0), new(0, -0.2f, 0), colour, -Vector3.UnitZ);
        m.Triangle(new(-length * 0.8f, 0, 0), new(-length * 1.5f, 0.22f, 0), new(-length * 1.5f, -0.22f, 0), colour, -Vector3.UnitZ);
    }, s_fish);
}
