using System.Numerics;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

/// <summary>Puts a mountain together. Whatever is not set here has its usual value.</summary>
/// <param name="name">Begins with "location_"; its bundle has the same name.</param>
sealed class Place(string name)
{
    /// <summary>Folder of all places, for <c>[Asset]</c>: the rules load them from there.</summary>
    public const string Folder = "Common/Locations/";

    const string Prefix = "location_";

    /// <summary>Gravity of a place that has none of its own.</summary>
    public const float Gravity = -60;

    public required Lighting Light { get; init; }

    /// <summary>Distances behind the track at which far things begin to fade, and at which they are gone in the fog.</summary>
    public FloatRange Fog { get; init; } = new(40, 1400);

    /// <summary>Tint of much that flies up, for example when a rider falls; white leaves it as it is.</summary>
    public Colour Powder { get; init; } = Colour.White;

    /// <summary>Thin mist behind the rider during a run, so that he stands out against trees and rocks. Null if the place has no air.</summary>
    public Colour? AroundRider { get; init; }

    /// <summary>Colour of the lines that skis press into the ground.</summary>
    public Colour Track { get; init; } = Colour.Hex("#8FA2E4");

    /// <summary>Path of the ball that riders are rolled up in. Most of these figures are in <see cref="Balls"/>.</summary>
    public string Ball { get; init; } = "Figures/ball_snow";

    /// <summary>Top speed of the ball that riders are rolled up in: low enough for the ball to be a mishap, not a way to escape.</summary>
    public float BallSpeed { get; init; } = 56;

    /// <summary>Made with <see cref="Courses.Lay"/>.</summary>
    public required TerrainChunkSet Course { get; init; }

    public required string Hunter { get; init; }

    // Rules for what stands, walks and drifts on the mountain. Usually, the first one that fits a spot gets it.
    public SpawnParams[] Things { get; init; } = [];
    public SpawnParams[] Creatures { get; init; } = [];
    public SpawnParams[] Clouds { get; init; } = [];

    /// <summary>Paths of the scenery that riders pass, behind the course; made with <see cref="Passing"/>.</summary>
    public string[] Scenery { get; init; } = [];

    /// <summary>Whatever passes by while the title is open.</summary>
    public SpawnParams[] Parade { get; init; } = [];

    /// <summary>Backdrop, falling snow, and whatever else is created along with the place.</summary>
    public SceneObject[] Around { get; init; } = [];

    /// <summary>Sets what changes on the mountain when the player wears certain suits. Null if nothing does.</summary>
    public Wardrobe? Dresses { get; init; }

    /// <summary>
    /// With this delegate, a place's files need not name the modifier's class. Its name contains "FrostPeaks", which is replaced when the files are copied for
    /// a new mountain, and the copies would no longer find the class.
    /// </summary>
    public delegate void Wardrobe(FrostPeaksEnvironmentModifier dress);

    public CameraSettings Framing { get; init; } = StandardFraming();

    /// <summary>Sets whatever else this place needs in its location.</summary>
    public Action<Location>? With { get; init; }

    public SceneObject Build()
    {
        var location = SceneObject.NewTemplate(name).Add<Location>();
        location.assetSettings.environmentBundles = [AssetStore.Load<Bundle>("Bundles/" + name)!];
        location.assetSettings.ownAssets = [Folder + name, "Courses/" + name[Prefix.Length..],
            .. AssetStore.Paths.Where(path => path.StartsWith(name + "/", StringComparison.Ordinal))];
        location.assetSettings.actorItemSetNames = [.. Worn.ItemSets];
        location.deadPlayerPrefab = AssetStore.Load<Player>("Players/skier_dead");

        var spawns = location.spawnSettings;
        spawns.initialChunkSet = Course;
        spawns.spawnParams = Usable(Things);
        spawns.npcSpawnParams = Usable(Creatures);

        // These rules apply to all slopes, even to those where things were laid by hand: creatures that only walk past need no free spot. They come from beyond
        // the edge of a wide screen, and pass behind the rider's bed, but in front of the penguin beside it. The penguin cannot stand further back, as the ice
        // of the North Pole ends there.
        spawns.npcTitleSpawnParams = [.. Parade.Where(rule => rule.prefabs.Length > 0)
            .Select(rule => rule.With(r => r.depthOffset = new FloatRange(2.6f, 2.6f)))];
        (spawns.npcTitleSpawnDelay, spawns.npcTitleSpawnPosition) = (new FloatRange(0.5f, 5), -36);
        spawns.cloudSpawnParams = [.. Clouds];
        spawns.backgroundObjects = [.. Scenery.Select(path => AssetStore.Load<BackgroundObject>(path)!)];
        spawns.distanceMarkerSpawnParams = Sign("Course/sign");
        spawns.bestDistanceSign = Sign("Course/flag");
        spawns.threatPrefab = AssetStore.Load<Threat>(Hunter);
        spawns.powerups = AssetStore.LoadAll<Powerup>(Powerups.Folder);

        var surroundings = location.environmentSettings;
        surroundings.gravity = Gravity;
        surroundings.cameraSettings = Framing;
        surroundings.titlePivotOffset = new Vector3(9.5f, 13.4f, 5);
        surroundings.skyDomePrefab = Sky();
        surroundings.otherPrefabs = [.. Around, HighWind(), Make.Template("paint")
            .With<Paint>(paint => paint.ground = new(Powder, Track.WithAlpha(0.75f), Colour.White.WithAlpha(AroundRider is null ? 0 : 1),
                AssetStore.Load<ModelMesh>(Ball), BallSpeed))];
        if (AroundRider is { } air) surroundings.otherPrefabs.Add(PaleAir.New(air));
        if (Dresses is { } dresses) location.Object.With<FrostPeaksEnvironmentModifier>(dress =>
        {
            dresses(dress);
            if (AroundRider is not null) dress.bundlesModifier = [FestiveWind.By(name)];
            dress.stock = RunSupplies.For;
            Usable([.. dress.trees, .. dress.rocks_01.m_rocks, .. dress.rocks_02.m_rocks]);
        });
        With?.Invoke(location);
        location.preallocations = RunSupplies.For(location);
        return location.Object;
    }

    List<SpawnParams> Usable(SpawnParams[] rules)
    {
        // Keeps the rules off slopes where things were laid by hand: everything there has its place already.
        string[] laid = [.. Course.GetAllChunks().Where(chunk => chunk.variants.Exists(variant => variant.mesh!.Find(Slope.LaidName) is not null))
            .Select(chunk => chunk.Name)];
        return [.. rules.Where(rule => rule.prefabs.Length > 0).Select(rule => rule.NotOn(laid))];
    }

    /// <summary>The wind that riders hear when they fly high. Where there is no air, they hear themselves breathe instead, and only much higher up.</summary>
    SceneObject HighWind() => Make.Template("high wind").With<AmbienceWind>(wind =>
    {
        (wind.audioSourceSettings, wind.windSound) = (AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider"), SoundTemplates.Load("wind"));

        // Starts lower down and fades in faster than usual: jumps last only a few seconds, and the higher jumps should have some wind.
        if (AroundRider is null) return;
        (wind.activationHeight, wind.heightRange, wind.fadeInDuration, wind.fadeOutDuration) = (10, new FloatRange(6, 40), 0.7f, 0.6f);
    });

    SkyDome Sky()
    {
        var sky = SceneObject.NewTemplate("sky").Add<SkyDome>();
        (sky.light, sky.ambientAmount) = (Light, Light.ambientStrength);
        (sky.fogEnabled, sky.fogColour, sky.fogStartDistance, sky.fogEndDistance) = (true, Light.fogColour, Fog.min, Fog.max);
        return sky;
    }

    /// <summary>
    /// While the place is loaded, much of what flies up around riders has the place's colours, and they are rolled up in its own kind of ball.
    /// </summary>
    sealed class Paint : Component
    {
        public Ground ground;

        Ground m_before;

        protected override void OnCreated() => (m_before, Ground.Everywhere) = (Ground.Everywhere, ground);

        protected override void OnDestroyed() => Ground.Everywhere = m_before;
    }

    /// <summary>What a place changes about things that all places share.</summary>
    readonly record struct Ground(Colour Powder, Colour Track, Colour Wind, ModelMesh? Ball, float BallSpeed)
    {
        static Model BallModel => AssetStore.Load<Model>("Models/ball")!;

        // Changing the template is enough: all bodies are copied anew in each place.
        static Actor RolledBody => AssetStore.Load<Player>("Players/skier_rolled")!.Actor!;

        public static Ground Everywhere
        {
            get => new(SnowEffects.Loose.Colour, RideEffects.TrackShade.Colour, RideEffects.Wind.Colour, BallModel.mesh, RolledBody.basePhysics.maxSpeed);
            set
            {
                (SnowEffects.Loose.Colour, RideEffects.TrackShade.Colour, RideEffects.Wind.Colour) = (value.Powder, value.Track, value.Wind);
                (BallModel.mesh, RolledBody.basePhysics.maxSpeed) = (value.Ball, value.BallSpeed);
            }
        }
    }

    /// <param name="above">How far the camera is above the rider: for level ground, so that its surface can be seen.</param>
    /// <param name="horizon">Height of eye level on screen during a ride.</param>
    /// <param name="away">How far back the camera stands. Too far, and rocks and huts become toys.</param>
    public static CameraSettings StandardFraming(float above = 0, float horizon = 0.66f, float away = 118)
    {
        var framing = SceneObject.NewTemplate("framing").Add<CameraSettings>();
        framing.loading = framing.groundIntro = framing.airIntro = View(-55, 0.4f, 0.45f);

        // The view widens as he sets off, or players would see the first danger too late.
        framing.introDistanceTransition = new(0, 30);

        // Shows more of what is ahead of him than of what is behind, whether he is on the ground or above it.
        framing.groundThreatFar = framing.airThreatFar = View(-away, 0.28f, horizon);

        // Leaves room for the hunter, behind and above him.
        framing.groundThreatClose = framing.airThreatClose = View(-away - 22, 0.5f, horizon - 0.14f);
        (framing.threatCloseDistance, framing.threatFarDistance) = (30, 60);
        framing.threat = View(-70, 0.5f, 0.4f);
        return framing;

        CameraTargetSettings View(float distance, float x, float y) =>
            new() { offset = new Vector3(0, above * distance / -away, distance), centre = new Vector2(x, y) };
    }
}
