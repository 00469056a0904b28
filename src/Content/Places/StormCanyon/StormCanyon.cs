/*
 * Describes the canyon as a place to ride: its light, fog, obstacles, creatures and drifting dust.
 * Location gathers all of it into a Place and builds the scene, loading the course and the light
 * by the paths under which Slopes and Dusk are registered. The remaining methods each make one
 * ingredient, either a Lighting for a part of the day or a particle scene for the air.
 */
using System.Numerics;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

/// <summary>Dusk, and silent lightning. A mesa splits the way: over its roof, or through the mine below.</summary>
static partial class StormCanyon
{
    /// <summary>
    /// Both must stay constants, since attributes use them and accept nothing else. The id differs
    /// from the class name: the course is "Courses/storm_valley" and the light
    /// "Light/storm_valley". Paths built from Id change together, but text that spells the id out
    /// does not.
    /// </summary>
    const string Id = "storm_valley", Name = "location_" + Id;

    /// <summary>
    /// Inside the braces a name left of = belongs to Place, while the same name on the right
    /// belongs to this class, as in Scenery and Dresses. LineDress and CactusDress must each give
    /// at least one entry, because the first is taken by index. Tumbleweed is listed twice, among
    /// the creatures and in the parade, and needs its height offset of 1.5 in both.
    /// </summary>
    [Asset(Place.Folder + Name)]
    static SceneObject Location() => new Place(Name)
    {
        Light = AssetStore.Load<Lighting>("Light/" + Id)!,
        Fog = new(88, 1900),
        AroundRider = Colour.Hex("#FFE6CC"),
        Powder = Colour.Hex("#FFE6C4"),
        Track = Colour.Hex("#B98468"),
        Ball = "Figures/ball_tumbleweed",
        Course = AssetStore.Load<TerrainChunkSet>("Courses/" + Id)!,
        Hunter = "Threats/tornado",
        Things =
        [
            BallTraps.BallTrap(Scenery + "cow_wheel").Slope(5, 32),
            Thing("Course/train", 1500, 2600).From(1100).Room(2, 10),
            Thing("Course/saloon", 700, 1300).From(620).Room(8, 30).Level(26, 8).Slope(5, 28),
            LineDress()[0],
            Thing(Scenery + "telegraph", 260, 520).From(400).Room(8, 22).Level(34, 10).Slope(5, 30),
            Thing("Course/track", 500, 1000).From(700).Room(4, 24).Level(48, 9).Slope(5, 30).NotOn("diggings", "red steps"),
            Thing("Course/pylon", 700, 1400).From(1300).Room(8, 30).Slope(5, 30),
            Thing("Course/boost", 260, 560).From(300).Room(2, 9),
            Danger("Course/gate", 300, 620).From(450).Slope(5, 30),
            CactusDress()[0],
            Danger(Scenery + Kinds.Fence, 60, 160).Room(8, 44).From(420).Slope(5, 30),
            Danger("Course/cactus", 50, 140).Room(8, 44).From(700),
            Danger("Course/campfire", 450, 900).From(600).Room(8, 20),
            Thing("Course/updraft", 800, 1500).From(700).Room(4, 30),
        ],
        Creatures =
        [
            Creature("horse", 800, 1700).From(380).AtMost(1),
            Creature("eagle", 2800, 5200).From(900).AtMost(1),
            Creature("hen", 480, 1100).From(330).AtMost(3).Groups(0.3f),
            Thing("Course/tumbleweed", 140, 420).From(250).AtMost(3).With(r => r.terrainHeightOffset = 1.5f),
            Thing("Course/cow", 400, 900).From(500).AtMost(2),
        ],
        Parade = [.. Passing("horse", "hen"), Thing("Course/tumbleweed", 0, 0).With(r => r.terrainHeightOffset = 1.5f)],
        Scenery = [Scenery + "arch", Scenery + "wind_pump"],
        Around = [Horizon(), Dust(), StartDust(), Festive.Fireworks()],
        Dresses = Dresses(),
    }.Build();

    /// <summary>
    /// The light and the visible sun are set apart from each other. Once normalised, sunDirection
    /// stands about 21 degrees above the horizon, while the disc sits less than 2 degrees above it
    /// and on the opposite side in z. Dusk alone sets sunDirection, ambientStrength and
    /// sunDiscSize; the three lights below leave them at their defaults.
    /// </summary>
    [Asset("Light/" + Id)]
    static Lighting Dusk() => new()
    {
        sunDirection = Vector3.Normalize(new(0.60f, 0.34f, -0.62f)), sunColour = new(1.06f, 0.84f, 0.60f),
        shadeBelow = new(0.40f, 0.31f, 0.50f), shadeAbove = new(0.58f, 0.56f, 0.70f), ambientStrength = 0.76f,
        skyTop = Colour.Hex("#4A3A80"), skyMiddle = Colour.Hex("#C98A94"), skyHorizon = Colour.Hex("#F7B184"), fogColour = Colour.Hex("#F6BE96"),
        sunDiscColour = Colour.Hex("#FFE9BE"), sunDiscDirection = new(0.3f, 0.03f, 1), sunDiscSize = 0.05f,
    };

    /// <summary>The light in the canyon, whose walls hold on to the day a little longer.</summary>
    static Lighting Embers() => new()
    {
        sunColour = new(1.1f, 0.88f, 0.6f), shadeBelow = new(0.41f, 0.29f, 0.47f), shadeAbove = new(0.57f, 0.57f, 0.66f),
        skyTop = Colour.Hex("#4E2C70"), skyMiddle = Colour.Hex("#C86C78"), skyHorizon = Colour.Hex("#FF9A60"), fogColour = Colour.Hex("#F8A274"),
        sunDiscColour = Colour.Hex("#FFD090"), sunDiscDirection = new(0.3f, 0.02f, 1),
    };

    /// <summary>The light along the railway, where the rails still shine.</summary>
    static Lighting BlueHour() => new()
    {
        sunColour = new(0.92f, 0.74f, 0.70f), shadeBelow = new(0.34f, 0.32f, 0.60f), shadeAbove = new(0.56f, 0.57f, 0.88f),
        skyTop = Colour.Hex("#2C2A6E"), skyMiddle = Colour.Hex("#8C78B8"), skyHorizon = Colour.Hex("#F4AC90"), fogColour = Colour.Hex("#D2A0B4"),
        sunDiscColour = Colour.Hex("#FFD4B4"), sunDiscDirection = new(0.3f, -0.01f, 1),
    };

    /// <summary>Yellow, as the sky gets just before a storm. Whoever knows that sky has left town.</summary>
    static Lighting StormLight() => new()
    {
        sunColour = new(1.12f, 0.94f, 0.58f), shadeBelow = new(0.33f, 0.34f, 0.48f), shadeAbove = new(0.52f, 0.58f, 0.68f),
        skyTop = Colour.Hex("#3A4470"), skyMiddle = Colour.Hex("#A89C94"), skyHorizon = Colour.Hex("#F8D488"), fogColour = Colour.Hex("#EECB92"),
        sunDiscColour = Colour.Hex("#FFF2C4"), sunDiscDirection = new(0.3f, 0.045f, 1),
    };

    /// <summary>The storm has not arrived yet, but its dust has.</summary>
    static SceneObject Dust() => Make.Template("dust").With<SkyParticles>().Particles("grains", new Vector3(14, 4, -4), p =>
    {
        // At 46 grains a second that live 2.4 seconds at most, about 110 are in the air, just
        // under the limit of 120. Raise the limit along with the rate or the lifetime, or the
        // stream will thin out.
        p.rate = 46; p.maxParticles = 120; p.lifetime = (1.4f, 2.4f);
        p.size = (0.05f, 0.14f); p.scale = (0, 1, 0); p.stretch = 0.05f;
        // The grains drift towards negative x and sink a little. Even the fastest travels only 20
        // × 2.4 = 48, about half the width of the box, so it is the box that fills the view and
        // not the flight.
        p.direction = new Vector3(-1, -0.1f, 0); p.spread = 12; p.speed = (8, 20); p.box = new Vector3(90, 44, 26);
        (p.startColour, p.endColour) = (Colour.Hex("#FFE9C4"), Colour.Hex("#F2B88C"));
    });

    /// <summary>Sand that the wind blows across the start until somebody sets out.</summary>
    static SceneObject StartDust() => Yard.Wind("start_dust", 1, p =>
    {
        // The same sum as for the other dust: 60 × 2.6 = 156, just within 160.
        p.rate = 60; p.maxParticles = 160; p.lifetime = (1.6f, 2.6f); p.size = (0.05f, 0.09f); p.stretch = 0.2f;
        // The box is only 1.6 high, against 44 for the dust in the air, which keeps this sand in a
        // thin sheet. No direction is set here, so it is left to Yard.Wind.
        p.spread = 9; p.speed = (7, 16); p.box = new Vector3(76, 1.6f, 7);
        (p.startColour, p.endColour) = (Colour.Hex("#FFEFD2"), Colour.Hex("#EFC29A"));
    });
}
