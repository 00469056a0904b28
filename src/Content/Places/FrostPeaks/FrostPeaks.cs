using System.Numerics;

namespace Vornhale.Content;

/// <summary>The first mountain: early morning, soft snow, and an avalanche that was woken too early.</summary>
static class FrostPeaks
{
    [Asset("Common/Locations/location_frost_peaks")]
    static SceneObject Location()
    {
        var o = SceneObject.NewTemplate("location_frost_peaks");
        var location = o.Add<Location>();
        var spawns = location.spawnSettings;
        spawns.initialChunkSet = Slopes();
        spawns.spawnParams =
        [
            // Each ride begins in another way.
            Opener(150, "Props/rock", "Course/snowman"),
            Opener(205, "Course/snowman", "Props/rock", "Props/fence"),
            Danger("fence", "Props/fence", 120, 300, 500, r => r.maxSlope = 29),
            Danger("rock", "Props/rock", 5, 40, 240, r => r.maxSlope = 34),
            Danger("spikes", "Course/spikes", 160, 380, 900, r => r.matchSlopeRotation = true),
            Rule("snowman", "Course/snowman", 100, 280, r => { r.requiredDistance = 240; r.groupable = true; r.groupChance = 0.35f; r.matchSlopeRotation = false; (r.leftClearance, r.rightClearance) = (2, 3); }),
            Rule("rail", "Course/rail", 260, 520, r => { r.requiredDistance = 260; r.rightClearance = 34; r.useWidthCheck = true; r.spawnWidth = 30; r.SlopDelta = 10; }),
            Rule("boost", "Course/boost", 450, 900, r => { r.requiredDistance = 350; (r.leftClearance, r.rightClearance) = (2, 9); }),
            Danger("campfire", "Course/campfire", 450, 900, 600, r => r.rightClearance = 20),
            Rule("wire", "Props/wire", 250, 500, r => { r.requiredDistance = 200; r.rightClearance = 40; r.useWidthCheck = true; r.spawnWidth = 36; r.SlopDelta = 12; r.maxSlope = 30; }),
            Rule("hut", "Props/hut", 300, 700, r => { r.requiredDistance = 300; r.rightClearance = 18; r.useWidthCheck = true; r.spawnWidth = 14; r.SlopDelta = 8; r.maxSlope = 28; r.matchSlopeRotation = false; }),
        ];
        spawns.npcSpawnParams =
        [
            Creature("chick", 300, 650, 200, 3, r => { r.groupable = true; r.groupChance = 0.4f; }),
            Creature("penguin", 900, 1600, 500, 1),
            Creature("yeti", 1000, 1900, 900, 1),
            Creature("reindeer", 1300, 2300, 1500, 3, r => { r.groupable = true; r.groupChance = 0.7f; }),
        ];
        spawns.cloudSpawnParams = [Rule("cloud", "Props/cloud_1", 50, 130, Cloud), Rule("cloud", "Props/cloud_2", 70, 160, Cloud)];
        spawns.distanceMarkerSpawnParams = Rule("sign", "Course/sign", 0, 0, Sign);
        spawns.bestDistanceSign = Rule("flag", "Course/flag", 0, 0, Sign);
        spawns.threatPrefab = AssetStore.Load<Threat>("Threats/avalanche");
        location.preallocations = FrostPeaksStock.For(spawns.initialChunkSet);
        location.assetSettings.environmentBundles = [AssetStore.Load<Bundle>("Bundles/location_frost_peaks")!];
        location.deadPlayerPrefab = AssetStore.Load<Player>("Players/skier_dead");
        location.environmentSettings.cameraSettings = Framing();
        location.environmentSettings.titlePivotOffset = new Vector3(2, 6.5f, 5);
        location.environmentSettings.skyDomePrefab = Sky();
        location.environmentSettings.otherPrefabs = [Ridges(), Snowfall(), StartSnow()];
        return o;
    }

    static TerrainChunkSet Slopes()
    {
        var set = SceneObject.NewTemplate("frost_peaks").Add<TerrainChunkSet>();
        set.initialChunk = FrostPeaksSlopes.Start;
        SetUpStretch(set, FrostPeaksSlopes.All);

        // Runs begin where the first piece ends, and that is height 0.
        set.startingHeight = -FrostPeaksSlopes.Start.variants[0].heightDelta;

        // The open slope is left and found again for ever, without the start's piece.
        var forest = SetUpStretch(SceneObject.NewTemplate("frost_peaks_forest").Add<TerrainChunkSet>(), FrostPeaksSlopes.Forest);
        var open = SetUpStretch(SceneObject.NewTemplate("frost_peaks_open").Add<TerrainChunkSet>(), FrostPeaksSlopes.All);
        set.nextChunkSets = open.nextChunkSets = [forest];
        forest.nextChunkSets = [open];
        return set;
    }

    static TerrainChunkSet SetUpStretch(TerrainChunkSet set, TerrainChunk[] chunks)
    {
        set.chunks = [.. chunks];
        set.averageGradient = -0.5f;
        set.checkDistance = true;
        set.endDistanceRange = new FloatRange(2000, 3000);
        return set;
    }

    static SpawnParams Rule(string category, string path, float minSeparation, float maxSeparation, Action<SpawnParams> setUp)
    {
        var rule = SceneObject.NewTemplate("spawn " + category).Add<SpawnParams>();
        rule.category = category;
        rule.prefabs = AssetStore.Load<SceneObject>(path) is { } prop ? [prop] : [];
        rule.minSeparation = minSeparation;
        rule.maxSeparation = maxSeparation;
        rule.minSlope = 5;
        rule.maxSlope = 42;
        setUp(rule);

        // There everything has its place already.
        if (rule.maxSlope < 90) (rule.blackListCurves, rule.blackListCurveDistance) = ([Playground.Name], Math.Max(1, rule.rightClearance));
        return rule;
    }

    /// <summary>With so much room around it that nobody lands in two at once.</summary>
    static SpawnParams Danger(string category, string path, float minSeparation, float maxSeparation, int requiredDistance, Action<SpawnParams> setUp) =>
        Rule(category, path, minSeparation, maxSeparation, r =>
        {
            (r.requiredDistance, r.leftClearance, r.rightClearance, r.matchSlopeRotation) = (requiredDistance, 8, 14, false);
            setUp(r);
        });

    /// <summary>One of several things, once, at the beginning of a run.</summary>
    static SpawnParams Opener(int distance, params string[] paths) => Danger("opener", paths[0], 1000, 1000, distance, r =>
    {
        r.prefabs = Array.ConvertAll(paths, path => AssetStore.Load<SceneObject>(path)!);
        (r.checkMaxDistance, r.maxDistance, r.maxSlope, r.matchSlopeRotation) = (true, distance + 40, 30, false);
    });

    /// <summary>Between the course and the ridges, well above everybody's head.</summary>
    static void Cloud(SpawnParams r)
    {
        (r.minSlope, r.maxSlope, r.matchSlopeRotation, r.depthOffset) = (-90, 90, false, new FloatRange(45, 130));
        (r.terrainHeightOffset, r.randomTerrainHeightOffset, r.cullBehindDistance) = (38, 30, 160);
    }

    /// <summary>Wherever its distance is, at the far edge of the track.</summary>
    static void Sign(SpawnParams r) => (r.minSlope, r.maxSlope, r.matchSlopeRotation, r.depthOffset) = (-90, 90, false, new FloatRange(2.5f, 2.5f));

    /// <summary>Dropped a little above the snow, so that it slides off by itself.</summary>
    static SpawnParams Creature(string name, float minSeparation, float maxSeparation, int requiredDistance, int most, Action<SpawnParams>? setUp = null) =>
        Rule(name, "Creatures/" + name, minSeparation, maxSeparation, r =>
        {
            (r.requiredDistance, r.maxActiveSpawns, r.terrainHeightOffset, r.leftClearance, r.rightClearance) = (requiredDistance, most, 1.2f, 3, 3);
            setUp?.Invoke(r);
        });

    static CameraSettings Framing()
    {
        var framing = SceneObject.NewTemplate("framing").Add<CameraSettings>();
        framing.loading = framing.groundIntro = framing.airIntro = View(-55, 0.4f, 0.45f);
        framing.groundThreatFar = View(-62, 0.36f, 0.5f);
        framing.groundThreatClose = View(-66, 0.46f, 0.5f);
        framing.airThreatFar = View(-95, 0.36f, 0.62f);
        framing.airThreatClose = View(-95, 0.44f, 0.62f);
        framing.threat = View(-70, 0.5f, 0.4f);
        return framing;

        static CameraTargetSettings View(float distance, float x, float y) => new() { offset = new Vector3(0, 0, distance), centre = new Vector2(x, y) };
    }

    static SkyDome Sky()
    {
        var sky = SceneObject.NewTemplate("sky").Add<SkyDome>();
        sky.fogEnabled = true;
        sky.fogColour = Colour.Hex("#FFC4A0");
        sky.fogStartDistance = 40;
        sky.fogEndDistance = 1400;
        sky.ambientAmount = 0.8f;
        return sky;
    }

    /// <summary>A few flakes between the rider and the viewer; the wind has them.</summary>
    static SceneObject Snowfall() => Make.Template("snowfall").With<SkyParticles>().Particles("flakes", new Vector3(14, 4, -4), p =>
    {
        (p.rate, p.maxParticles, p.minLifetime, p.maxLifetime, p.minSize, p.maxSize) = (70, 150, 1.4f, 2.4f, 0.07f, 0.17f);
        (p.startScale, p.middleScale, p.endScale, p.stretch) = (0, 1, 0, 0.03f);
        (p.direction, p.spread, p.minSpeed, p.maxSpeed, p.box) = (new Vector3(-1, -0.5f, 0), 12, 7, 13, new Vector3(90, 44, 26));
        (p.startColour, p.endColour) = (Colour.Hex("#FFFDFF"), Colour.Hex("#FFFDFF"));
    });

    /// <summary>The wind has the start to itself, and lifts the snow off the slope, until somebody sets out.</summary>
    static SceneObject StartSnow()
    {
        var o = Make.Template("start_snow").Particles("drift", new Vector3(-6, 1.3f, -1), p =>
        {
            (p.rate, p.maxParticles, p.minLifetime, p.maxLifetime, p.minSize, p.maxSize) = (150, 420, 1.8f, 2.8f, 0.05f, 0.17f);
            (p.startScale, p.middleScale, p.endScale, p.stretch) = (0, 1, 0, 0.11f);
            (p.direction, p.spread, p.minSpeed, p.maxSpeed, p.box) = (Vector3.UnitX, 7, 8, 18, new Vector3(76, 2.2f, 7));
            (p.startColour, p.endColour) = (Colour.Hex("#FFFDFF"), Colour.Hex("#FFFDFF"));
        }).Sounds("wind", loop: true, volume: 0.35f);
        o.Children[0].LocalEulerAngles = new Vector3(0, 0, -20);
        return o.With<DisableOnGameStart>(start =>
        {
            start.particles = [o.Children[0].Get<ParticleSystem>()!];
            start.sounds = [o.Get<SoundEffect>()!];
        });
    }

    /// <summary>Two ranges that stay on the horizon, whatever the camera does.</summary>
    static SceneObject Ridges()
    {
        var o = SceneObject.NewTemplate("ridges");
        var box = o.Add<SkyBox>();
        box.maxOffsetUp = 0;

        // Birds fly before the ridges and over the hillside.
        box.planeDistance = 60;
        o.Add<SkyObjectSpawner>().prefabs = [AssetStore.Load<SkyObject>("Course/birds")!];
        AddRidge(o, "near ridge", 3, 430, -45, 95, Colour.Hex("#CEC8EE"), Colour.Hex("#8086C4")).With<PassingScenery>(near => (near.period, near.share) = (RidgePeriod, 0.4f));
        AddRidge(o, "far ridge", 8, 760, -40, 170, Colour.Hex("#D6CEF0"), Colour.Hex("#A0A4D8")).With<PassingScenery>(far => (far.period, far.share) = (RidgePeriod, 0.2f));
        AddMist(o, 700, 18, 60, Colour.Hex("#E8C2D2"));
        AddMist(o, 395, -22, 46, Colour.Hex("#DDBEDD"));
        return o;
    }

    /// <summary>Fills a valley: the ranges seem to stand in clouds.</summary>
    static void AddMist(SceneObject parent, float depth, float top, float fade, Colour colour)
    {
        const float reach = 1400, step = 70;
        var columns = (int)(2 * reach / step);
        var mesh = new Mesh("mist") { positions = new Vector3[3 * (columns + 1)], colours = new uint[3 * (columns + 1)], triangles = new int[12 * columns] };
        for (var i = 0; i <= columns; i++)
        {
            var x = i * step - reach;
            var wave = 7 * MathF.Sin(x * 0.013f + depth) + 4 * MathF.Sin(x * 0.031f);
            for (var row = 0; row < 3; row++)
            {
                mesh.positions[3 * i + row] = new Vector3(x, row == 2 ? -400 : top + wave - row * fade, 0);
                mesh.colours[3 * i + row] = colour.WithAlpha(row == 0 ? 0 : 1).ToRgba32();
            }
            if (i == columns) break;
            var v = 3 * i;
            ReadOnlySpan<int> corners = [v, v + 3, v + 1, v + 1, v + 3, v + 4, v + 1, v + 4, v + 2, v + 2, v + 4, v + 5];
            corners.CopyTo(mesh.triangles.AsSpan(12 * i));
        }
        mesh.RecalculateBounds();
        var renderer = new SceneObject("mist", parent) { LocalPosition = new Vector3(0, 0, depth) }.Add<MeshRenderer>();
        renderer.mesh = mesh;
        renderer.SharedMaterial = new Material("Mist", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2100 };
    }

    const float RidgePeriod = 760;

    internal static SceneObject AddRidge(SceneObject parent, string name, int seed, float depth, float foot, float height, Colour light, Colour shade)
    {
        const float step = 19, reach = 950, period = RidgePeriod;
        var mesh = new FacetMesh();
        for (var x = -reach; x < reach + period; x += step)
        {
            Vector3 a = new(x, Peak(x), 0), b = new(x + step, Peak(x + step), 0);
            Vector3 c = new(x + 3, a.Y * 0.62f - 6, -14), d = new(x + step + 3, b.Y * 0.62f - 6, -14);
            mesh.Triangle(a, c, b, light, -Vector3.UnitZ);
            mesh.Triangle(c, d, b, Colour.Lerp(light, shade, 0.45f), -Vector3.UnitZ);
            mesh.Quad(c, new Vector3(x, -400, -30), new Vector3(x + step, -400, -30), d, shade, -Vector3.UnitZ);
        }
        var renderer = new SceneObject(name, parent) { LocalPosition = new Vector3(0, foot, depth) }.Add<MeshRenderer>();
        renderer.mesh = mesh.Build(name);
        renderer.SharedMaterial = new Material(name);
        return renderer.Object;

        // The same again after each period.
        float Peak(float x)
        {
            var way = x / period * MathF.Tau;
            var massif = 0.5f + 0.32f * MathF.Sin(way + seed) + 0.18f * MathF.Sin(3 * way + 2 * seed);
            var (wide, narrow) = (MathF.Round(x / 38) % (period / 38), MathF.Round(x / 19) % (period / 19));
            if (wide < 0) wide += period / 38;
            if (narrow < 0) narrow += period / 19;
            return height * massif * (0.6f + 0.4f * FacetMesh.Hash(wide, seed)) + height * 0.25f * FacetMesh.Hash(narrow, seed + 5);
        }
    }
}
