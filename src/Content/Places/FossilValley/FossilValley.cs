/*
 * Puts the valley together as a Place: light, fog, course, hazards, creatures and the things in
 * the sky. Location() loads the course and the daylight by Id from the assets that Slopes() and
 * Afternoon() provide, and uses the slope lists and the name of the tar pit to decide what may
 * appear where. Steaming(), GreenShade() and Glow() describe other moods of the same sky, and set
 * neither sunDirection, ambientStrength nor sunDiscSize. Motes() and StartDust() add the drifting
 * dust.
 */
using System.Numerics;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

/// <summary>Late afternoon among bones and ferns. The geysers throw whoever rides over them, and the volcano has had enough of visitors.</summary>
static partial class FossilValley
{
    /// <summary>
    /// Constants, because the Asset attributes build their paths from them. A new Id renames
    /// location, course, light and music together.
    /// </summary>
    const string Id = "fossil_valley", Name = "location_" + Id;

    /// <summary>
    /// The ashes have rules of their own: vents appear only there, while geysers, jump pads,
    /// ball-free eggs and lone hornbacks stay away. Hornbacks are listed twice for that reason, in
    /// groups of up to four on the ashes and one at a time elsewhere. Geyser stands twice among
    /// three entries, which makes it twice as likely as the herd if each entry counts the same. The
    /// course and light must exist under these paths, as the exclamation marks only silence the
    /// compiler.
    /// </summary>
    [Asset(Place.Folder + Name)]
    static SceneObject Location() => new Place(Name)
    {
        Light = AssetStore.Load<Lighting>("Light/" + Id)!,
        Fog = new(85, 2600),
        AroundRider = Colour.Hex("#FFEBC8"),
        Powder = Colour.Hex("#FFE2AE"),
        Track = Colour.Hex("#C08A54"),
        Ball = "Figures/ball_mud",
        Course = AssetStore.Load<TerrainChunkSet>("Courses/" + Id)!,
        Hunter = "Threats/lava_flow",
        Things =
        [
            Thing("Course/vent", 90, 240).From(300).Room(2, 4).Slope(-10, 42).OnlyOn(Ashes()),
            OneOf("geyser", 500, 1000, Geyser, Geyser, "Course/geyser_herd").From(1100).Room(4, 60).Slope(5, 30).NotOn(Ashes()),
            Thing("Course/jump_pad", 500, 1000).From(900).Room(10, 50).Slope(5, 28).NotOn(Ashes()),
            LineDress()[0],
            Thing(Scenery + "tusk", 280, 560).From(400).Room(8, 27).Level(34, 10).Slope(5, 30),
            Thing("Course/boost", 250, 550).From(300).Room(2, 9),
            BallTraps.BallTrap(Scenery + "beetle").Tilted().Slope(5, 32).NotOn(TarPit),
            Danger(Scenery + "eggs", 140, 360).Room(8, 40).From(400).Slope(5, 30).NotOn(Ashes()).NotOn(TarPit),
            StoneDress()[0],
            Danger("Course/campfire", 450, 900).From(600).Room(8, 20),
            Thing("Course/updraft", 900, 1800).From(900).Room(4, 30),
        ],
        Creatures =
        [
            Creature("hornback", 120, 420).From(300).AtMost(4).Groups(0.8f).OnlyOn(Ashes()),
            Creature("hornback", 900, 1800).From(720).AtMost(1).NotOn(Ashes()),
            Creature("roller", 900, 1700).From(700).AtMost(1).OnlyOn(Meadow()),
            Creature("flapper", 1200, 2200).From(850).AtMost(1),
            Creature("egg_thief", 300, 700).From(330).AtMost(2),
        ],
        Parade = Passing("hornback", "egg_thief"),
        Clouds = [Cloud(Scenery + "cloud", 90, 220)],
        Around = [Horizon(), Motes(), StartDust(), Festive.Fireworks()],
        Dresses = Dresses(),
    }.Build();

    /// <summary>
    /// The light and the visible sun are set apart: sunDirection points to negative z, the disc to
    /// positive z. Turning one leaves the other where it is. Only the first is normalised here, to
    /// about (0.72, 0.43, -0.54).
    /// </summary>
    [Asset("Light/" + Id)]
    static Lighting Afternoon() => new()
    {
        sunDirection = Vector3.Normalize(new(0.66f, 0.40f, -0.50f)), sunColour = new(1.18f, 0.86f, 0.54f),
        shadeBelow = new(0.46f, 0.38f, 0.48f), shadeAbove = new(0.66f, 0.70f, 0.80f), ambientStrength = 0.8f,
        skyTop = Colour.Hex("#3E86A8"), skyMiddle = Colour.Hex("#A9C9B8"), skyHorizon = Colour.Hex("#FFD08A"), fogColour = Colour.Hex("#F6CF9A"),
        sunDiscColour = Colour.Hex("#FFF2CC"), sunDiscDirection = new(0.46f, 0.085f, 1), sunDiscSize = 0.028f,
    };

    /// <summary>So much steam that the sun looks washed out.</summary>
    static Lighting Steaming() => new()
    {
        sunColour = new(1.18f, 0.92f, 0.66f), shadeBelow = new(0.44f, 0.40f, 0.52f), shadeAbove = new(0.66f, 0.74f, 0.86f),
        skyTop = Colour.Hex("#3F9CBC"), skyMiddle = Colour.Hex("#BCDCD4"), skyHorizon = Colour.Hex("#FFE6B8"), fogColour = Colour.Hex("#FBE2BE"),
        sunDiscColour = Colour.Hex("#FFFAE6"), sunDiscDirection = new(0.46f, 0.11f, 1),
    };

    /// <summary>The light that gets through the leaves.</summary>
    static Lighting GreenShade() => new()
    {
        sunColour = new(1.10f, 0.94f, 0.58f), shadeBelow = new(0.32f, 0.40f, 0.44f), shadeAbove = new(0.56f, 0.74f, 0.74f),
        skyTop = Colour.Hex("#2A7890"), skyMiddle = Colour.Hex("#8CC6B0"), skyHorizon = Colour.Hex("#F4DC94"), fogColour = Colour.Hex("#DCDEA6"),
        sunDiscColour = Colour.Hex("#FFF6C8"), sunDiscDirection = new(0.46f, 0.075f, 1),
    };

    /// <summary>The volcano lights its own evening.</summary>
    static Lighting Glow() => new()
    {
        sunColour = new(1.20f, 0.74f, 0.46f), shadeBelow = new(0.46f, 0.31f, 0.46f), shadeAbove = new(0.65f, 0.56f, 0.70f),
        skyTop = Colour.Hex("#553A68"), skyMiddle = Colour.Hex("#C48478"), skyHorizon = Colour.Hex("#FFA05E"), fogColour = Colour.Hex("#F4AA7C"),
        sunDiscColour = Colour.Hex("#FFD49A"), sunDiscDirection = new(0.46f, 0.045f, 1),
    };

    /// <summary>Golden dust that hangs in the low light.</summary>
    static SceneObject Motes() => Make.Template("motes").With<SkyParticles>().Particles("dust", new Vector3(14, 4, -4), p =>
    {
        // At the average lifetime of 2.9 about 99 motes are in the air, so the limit of 110 is
        // felt only when many live long.
        p.rate = 34; p.maxParticles = 110; p.lifetime = (2.2f, 3.6f); p.size = (0.06f, 0.16f); p.scale = (0, 1, 0);
        // A wide spread and a tall box let the motes wander through the whole view.
        p.direction = new Vector3(-1, 0.25f, 0); p.spread = 50; p.speed = (1, 5); p.box = new Vector3(90, 44, 26);
        (p.startColour, p.endColour) = (Colour.Hex("#FFE9A8"), Colour.Hex("#FFD27A"));
    });

    /// <summary>Sand that the wind blows across the start until somebody sets out.</summary>
    static SceneObject StartDust() => Yard.Wind("start_dust", 0.9f, p =>
    {
        // Even at the longest lifetime, 46 * 2.8 gives 129 grains, just below the limit. Raise the
        // limit along with the rate.
        p.rate = 46; p.maxParticles = 130; p.lifetime = (1.8f, 2.8f); p.size = (0.05f, 0.09f); p.stretch = 0.2f;
        // The box is only 1.4 high and the spread narrow, which keeps the sand in a flat stream.
        p.spread = 5; p.speed = (5, 12); p.box = new Vector3(90, 1.4f, 7);
        (p.startColour, p.endColour) = (Colour.Hex("#FFEFC4"), Colour.Hex("#F2C98A"));
    });
}
