/*
 * Puts together the polar place: its light, its course, what stands and lives along it, and the
 * scenery around it. Location fills in a Place and then builds it, loading the light and the
 * course by keys made from Id; Night supplies the light under that same key. Water, Snowfall and
 * StartSnow are called from its Around list.
 */
using System.Numerics;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

/// <summary>Polar night. The course crosses water, and the water is coming, too.</summary>
static partial class NorthPole
{
    /// <summary>
    /// Id is part of the keys for the light, course and music, and Name of those for the place and
    /// its own sounds. Both must stay constants, because attributes use them.
    /// </summary>
    const string Id = "north_pole", Name = "location_" + Id;

    [Asset(Place.Folder + Name)]
    static SceneObject Location() => new Place(Name)
    {
        Light = AssetStore.Load<Lighting>("Light/" + Id)!,
        Fog = new(70, 900),
        AroundRider = Colour.Hex("#58BCC0"),
        Powder = Colour.Hex("#EAFFFC"),
        Track = Colour.Hex("#5FA8CC"),
        Ball = "Figures/ball_igloo",
        BallSpeed = 46,
        Course = AssetStore.Load<TerrainChunkSet>("Courses/" + Id)!,
        Hunter = "Threats/tsunami",
        Things =
        [
            BallTraps.BallTrap(Scenery + "tea_house").Slope(-5, 8),
            Thing("Course/boost", 320, 640).From(240).Room(2, 9).Slope(-6, 10),
            LineDress()[0],
            Thing(Scenery + "mast", 300, 600).From(300).Room(8, 23).Level(34, 9).Slope(-5, 6).NotOn("ice steps"),
            Danger("Course/spikes", 160, 380).From(500).Slope(-6, 8).Tilted(),
            IceDress()[0],
            Danger("Course/campfire", 400, 800).From(500).Room(8, 20).Slope(-5, 6),
            Thing("Course/buoy", 90, 190).Afloat().With(r => r.depthOffset = new FloatRange(30, 58)),
            Thing(Scenery + "leaper", 500, 1100).Afloat().With(r => (r.depthOffset, r.cullBehindDistance) = (new FloatRange(80, 110), 130)),
        ],
        Creatures =
        [
            Creature("polar_bear", 1300, 2400).From(450).AtMost(1).Slope(-6, 10),
            Creature("walrus", 1500, 2600).From(900).AtMost(1).Slope(-6, 10),
            Creature("chick", 500, 1100).From(320).AtMost(3).Groups(0.4f).Slope(-6, 10),
            Creature("seal_pup", 160, 420).From(200).AtMost(3).Groups(0.4f).Slope(-6, 10),
            SleighDriver.Rule().From(900).Slope(-6, 10),
        ],
        Parade = Passing("polar_bear", "walrus", "seal_pup"),
        Around = [Aurora(), Veils(), Airship(), Water(), Snowfall(), StartSnow()],
        Dresses = Dresses(),
        Framing = Sea.Framing(),

        // The height at which riders start is measured from the water, and the track is higher than that.
        With = ground => ground.spawnSettings.playerSpawnHeightOffset += Ice,
    }.Build();

    /// <summary>
    /// The disc of the sun is clear, so none is seen in the night sky, though the sun's colour
    /// still lights the scene, warm against blue shade.
    /// </summary>
    [Asset("Light/" + Id)]
    static Lighting Night() => new()
    {
        sunDirection = Vector3.Normalize(new(0.42f, 0.5f, -0.76f)), sunColour = new(1.20f, 1.08f, 0.98f),
        shadeBelow = new(0.18f, 0.26f, 0.50f), shadeAbove = new(0.34f, 0.56f, 0.74f), ambientStrength = 0.8f,
        skyTop = Colour.Hex("#0B1030"), skyMiddle = Colour.Hex("#1C5C7C"), skyHorizon = Colour.Hex("#2A7C8C"), fogColour = Colour.Hex("#1F6E86"),
        sunDiscColour = Colour.Clear,
    };

    /// <summary>
    /// The icebergs, the ship and its lamps share one rate and one period, so that they drift as
    /// one. The lamps are a layer of their own because they need the shining material; change their
    /// numbers apart from the ship's and they would leave it.
    /// </summary>
    static SceneObject Water() => Sea.New(Sea.Polar, Sea.Ripples(), Sea.Chop(), Sea.Swell(), Sea.Rollers(from: 800))
        .Drifting("floes", 1, FloePeriod, Floes, s_ice)
        .Drifting("icebergs", 0.4f, BergPeriod, Icebergs, s_ice)
        .Drifting("ship", 0.4f, BergPeriod, Ship, s_ice)
        .Drifting("ship's lamps", 0.4f, BergPeriod, Lamps, Make.Shining);

    /// <summary>Snow that is dry and fine, as it is so cold.</summary>
    static SceneObject Snowfall() => Make.Template("snowfall").With<SkyParticles>().Particles("flakes", new Vector3(14, 4, -4), p =>
    {
        // The rate and the lifetime together decide how many flakes are alive: 42 times an average
        // of 2.1 is about 88, below the limit of 100. Raise the limit along with either of them.
        p.rate = 42; p.maxParticles = 100; p.lifetime = (1.6f, 2.6f);
        p.size = (0.05f, 0.13f); p.scale = (0, 1, 0); p.stretch = 0.02f;
        // The flakes travel towards negative x and fall at about 19 degrees. At these speeds and
        // lifetimes a flake covers between 8 and 29 units, far less than the box is wide, so the
        // box has to span the view.
        p.direction = new Vector3(-1, -0.35f, 0); p.spread = 16; p.speed = (5, 11); p.box = new Vector3(90, 44, 26);
        (p.startColour, p.endColour) = (Colour.Hex("#E8FFFB"), Colour.Hex("#BFF4E8"));
    });

    /// <summary>Snow that the wind blows across the ice until somebody sets out.</summary>
    static SceneObject StartSnow() => Yard.Wind("start_snow", 1, p =>
    {
        // Even if each flake lived the full 2.8, there would be 308 at once, so the limit of 320
        // does not thin out the wind.
        p.rate = 110; p.maxParticles = 320; p.lifetime = (1.8f, 2.8f); p.size = (0.05f, 0.15f); p.stretch = 0.1f;
        p.spread = 6; p.speed = (7, 16); p.box = new Vector3(76, 1.6f, 7);
        (p.startColour, p.endColour) = (Colour.Hex("#F2FFFB"), Colour.Hex("#C8F0F2"));
    });
}
