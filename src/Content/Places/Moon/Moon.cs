/*
 * Sets up the Moon as a place to ride. Location gathers light, colours, course, spawn rules and
 * creatures in one initialiser and ends with Build, which turns them into the scene object. Sun
 * makes the lighting, but Location does not call it: it loads the result by asset key, so the two
 * are tied together only by a string built from Id.
 */
using System.Numerics;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

/// <summary>No wind, and hardly any weight. Anyone who goes up has time to think about it.</summary>
static partial class Moon
{
    /// <summary>
    /// These have to stay constants, because attribute arguments must be known at compile time.
    /// Changing Id moves "Light/moon" for Sun and Location alike, but the course data must then
    /// exist under the new "Courses/" key too.
    /// </summary>
    const string Id = "moon", Name = "location_" + Id;

    const float Weight = -25;

    /// <summary>
    /// PipeDress and StoneDress return arrays, and only their first entry is used here, so neither
    /// may come back empty. Entries with OnlyOn(Dark()) are held to those stretches, while the rest
    /// have no such limit.
    /// </summary>
    [Asset(Place.Folder + Name)]
    static SceneObject Location() => new Place(Name)
    {
        Light = AssetStore.Load<Lighting>("Light/" + Id)!,
        Fog = new(90, 1900),
        Powder = Colour.Hex("#D8DAE6"),
        Track = Colour.Hex("#6E7690"),
        Ball = "Figures/ball_dust",
        BallSpeed = 62,
        Course = AssetStore.Load<TerrainChunkSet>("Courses/" + Id)!,
        Hunter = "Threats/spaceship",

        // Riders fly far there, and fast: the view shows more of what lies below and ahead.
        Framing = Place.StandardFraming(away: 126),
        Things =
        [
            Thing(Scenery + "meteor", 70, 170).From(300).Room(2, 4).Slope(-10, 42).OnlyOn(Dark()),
            Thing("Course/gravitron", 1800, 4000).From(1500).Room(8, 36).Slope(5, 30).OnlyOn(Dark()),
            Launcher.Cannon(900, 1900).From(900).OnlyOn(Dark()),
            Thing("Course/spring_plate", 500, 1000).From(500).Room(10, 60).Slope(5, 28),
            PipeDress()[0],
            Thing("Course/pylon", 500, 1100).From(700).Room(8, 40).Slope(3, 32).Upright(),
            Thing("Course/boost", 250, 550).From(200).Room(2, 9),
            BallTraps.BallTrap(Scenery + "cleaner").Slope(3, 32),
            Danger("Course/spray", 420, 900).From(600),
            StoneDress()[0],
            Danger("Course/hurdle", 500, 1200).From(900),
            Opener(430, Scenery + "stone", Scenery + "probe").Until(900),
            Thing("Course/reporter", 900, 2200).From(500).Room(2, 2).Slope(3, 26).Upright(),
        ],
        Creatures =
        [
            Creature("buggy", 700, 1300).From(380).AtMost(1),
            Creature("astronaut", 160, 420).From(200).AtMost(3),
        ],
        Parade = Passing("buggy", "astronaut"),
        Around = [Space()],
        Dresses = Dresses(),
        With = place =>
        {
            // Gravity belongs to the environment settings of the place, so it is set in this
            // callback.
            place.environmentSettings.gravity = Weight;
            place.environmentSettings.lateralDragMultiplier = 0.5f;
        },
    }.Build();

    /// <summary>The hardest light of all places: nothing softens it.</summary>
    [Asset("Light/" + Id)]
    static Lighting Sun() => new()
    {
        sunDirection = Vector3.Normalize(new(0.56f, 0.58f, -0.60f)), sunColour = new(1.46f, 1.36f, 1.24f),
        shadeBelow = new(0.12f, 0.17f, 0.33f), shadeAbove = new(0.25f, 0.34f, 0.49f), ambientStrength = 0.8f,
        skyTop = Colour.Hex("#05060C"), skyMiddle = Colour.Hex("#080B18"), skyHorizon = Colour.Hex("#0B1024"), fogColour = Colour.Hex("#1A2244"),
        sunDiscColour = Colour.Clear,
    };
}
