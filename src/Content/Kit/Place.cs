using System.Numerics;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

/// <summary>A mountain, put together. What is not named here is as on every other one.</summary>
/// <param name="name">Begins with "location_"; its bundle is called the same.</param>
sealed class Place(string name)
{
    /// <summary>Where it lies, for <c>[Asset]</c>: the rules load it from there.</summary>
    public const string Folder = "Common/Locations/";

    const string Prefix = "location_";

    /// <summary>Gravity of a place that has none of its own.</summary>
    public const float Gravity = -60;

    public required Lighting Light { get; init; }

    /// <summary>From where to where the far things fade, behind the track.</summary>
    public FloatRange Fog { get; init; } = new(40, 1400);

    /// <summary>Over white: what flies up where somebody falls.</summary>
    public Colour Powder { get; init; } = Colour.White;

    /// <summary>Lies behind the rider during a run, so that he stands out before trees and rocks. Where there is no air, nothing does.</summary>
    public Colour? AroundRider { get; init; }

    /// <summary>Colour of the lines that skis press into the ground.</summary>
    public Colour Track { get; init; } = Colour.Hex("#8FA2E4");

    /// <summary>What one is rolled up in: a figure of <see cref="Balls"/>.</summary>
    public string Ball { get; init; } = "Figures/ball_snow";

    /// <summary>How fast it gets. Any faster, and being rolled up is a way to escape, not a mishap.</summary>
    public float BallSpeed { get; init; } = 56;

    /// <summary>As <see cref="Courses.Lay"/> lays it.</summary>
    public required TerrainChunkSet Course { get; init; }

    public required string Hunter { get; init; }

    // What stands, walks and drifts there. The first rule that fits a spot has it.
    public SpawnParams[] Things { get; init; } = [];
    public SpawnParams[] Creatures { get; init; } = [];
    public SpawnParams[] Clouds { get; init; } = [];

    /// <summary>Paths of what one passes behind the course, as <see cref="Passing"/> makes it.</summary>
    public string[] Scenery { get; init; } = [];

    /// <summary>Who passes by while the title is open.</summary>
    public SpawnParams[] Parade { get; init; } = [];

    /// <summary>Backdrop, falling snow, and whatever else goes along.</summary>
    public SceneObject[] Around { get; init; } = [];

    /// <summary>What changes there with the player's suit, if anything does.</summary>
    public Wardrobe? Dresses { get; init; }

    /// <summary>A place's folder does not name the class itself, so that it can be copied under another name.</summary>
    public delegate void Wardrobe(FrostPeaksEnvironmentModifier dress);

    public CameraSettings Framing { get; init; } = StandardFraming();

    /// <summary>Sets whatever else this place wants of its location.</summary>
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

        // The title always lies where things are laid by hand, and whoever walks past needs no place of his own. He keeps behind the bed, but before the
        // penguin beside it, who cannot stand further back: there the ice of the North Pole ends. He comes from beyond the edge of a wide picture.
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
        // Where somebody has laid things by hand, everything has its place already.
        string[] laid = [.. Course.GetAllChunks().Where(chunk => chunk.variants.Exists(variant => variant.mesh!.Find(Slope.LaidName) is not null))
            .Select(chunk => chunk.Name)];
        return [.. rules.Where(rule => rule.prefabs.Length > 0).Select(rule => rule.NotOn(laid))];
    }

    /// <summary>Heard by whoever flies high. Where there is no air, one hears oneself breathe, and much higher up.</summary>
    SceneObject HighWind() => Make.Template("high wind").With<AmbienceWind>(wind =>
    {
        (wind.audioSourceSettings, wind.windSound) = (AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider"), SoundTemplates.Load("wind"));

        // A long jump is over after three seconds, and the higher ones want to be heard.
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

    /// <summary>Gives what riders throw up everywhere the colours of the place, and their balls its stuff, for as long as the place is there.</summary>
    sealed class Paint : Component
    {
        public Ground ground;

        Ground m_before;

        protected override void OnCreated() => (m_before, Ground.Everywhere) = (Ground.Everywhere, ground);

        protected override void OnDestroyed() => Ground.Everywhere = m_before;
    }

    /// <summary>What the ground of a place does to things that all places share.</summary>
    readonly record struct Ground(Colour Powder, Colour Track, Colour Wind, ModelMesh? Ball, float BallSpeed)
    {
        static Model BallModel => AssetStore.Load<Model>("Models/ball")!;

        // All bodies are copied anew in each place.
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

    /// <param name="above">How far above the rider the eye is: over level ground, so that one sees its surface.</param>
    /// <param name="horizon">Height of the eye's level in the picture during a ride.</param>
    /// <param name="away">How far back it stands. Any further, and rocks and huts become toys.</param>
    public static CameraSettings StandardFraming(float above = 0, float horizon = 0.66f, float away = 118)
    {
        var framing = SceneObject.NewTemplate("framing").Add<CameraSettings>();
        framing.loading = framing.groundIntro = framing.airIntro = View(-55, 0.4f, 0.45f);

        // The picture opens as he sets off. Any later, and somebody sees the first danger too late.
        framing.introDistanceTransition = new(0, 30);

        // More than a second of slope ahead, on the snow and above it.
        framing.groundThreatFar = framing.airThreatFar = View(-away, 0.28f, horizon);

        // Room for whoever comes from behind and above.
        framing.groundThreatClose = framing.airThreatClose = View(-away - 22, 0.5f, horizon - 0.14f);
        (framing.threatCloseDistance, framing.threatFarDistance) = (30, 60);
        framing.threat = View(-70, 0.5f, 0.4f);
        return framing;

        CameraTargetSettings View(float distance, float x, float y) =>
            new() { offset = new Vector3(0, above * distance / -away, distance), centre = new Vector2(x, y) };
    }
}
