/*
 * Builds the moonlit mountain course: Location gathers light, fog, colours, course pieces,
 * creatures and backdrop into a Place and calls Build on it. It loads its light and terrain
 * through asset paths made from Id, and Moonlight is registered under that same light path.
 * GroundMist, StartLeaves and the OutOfFocus component join as surroundings through Around.
 * WillOTheWisp and Witching set neither sun direction nor ambient strength, so those keep the
 * defaults of Lighting.
 */
using System.Numerics;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

/// <summary>A moonlit night, and mud on the way. Wolves do not mind it, and neither does anyone who hops from one coffin lid to the next.</summary>
static partial class BeastMountain
{
    /// <summary>
    /// Id goes into the asset paths for the light and the course, so changing it moves what
    /// Location loads and what Moonlight is registered as together.
    /// </summary>
    const string Id = "beast_mountain", Name = "location_" + Id;

    /// <summary>
    /// Wolves are listed twice, once with OnlyOn(Marsh()) and once with NotOn(Marsh()), so each
    /// ground has its own numbers; coffins keep to the crypt, and owls keep off it. Only the first
    /// entry of LineDress() and GraveDress() is taken, so both must return at least one.
    /// </summary>
    [Asset(Place.Folder + Name)]
    static SceneObject Location() => new Place(Name)
    {
        Light = AssetStore.Load<Lighting>("Light/" + Id)!,
        Fog = new(76, 900),
        AroundRider = Colour.Hex("#F4F0FF"),
        Powder = Colour.Hex("#8E80CC"),
        Track = Colour.Hex("#4A4078"),
        Ball = "Figures/ball_pumpkin",
        Course = AssetStore.Load<TerrainChunkSet>("Courses/" + Id)!,
        Hunter = "Threats/chomper",
        Things =
        [
            Thing("Course/lanterns", 500, 1100).From(280).Room(14, 16).Level(26, 13).Slope(5, 30).NotOn(Marsh()),
            Thing("Course/tower", 700, 1500).From(500).Room(6, 10).Slope(5, 34).NotOn(Marsh()),
            LineDress()[0],
            Thing("Course/owl", 220, 560).From(320).Room(3, 5).NotOn(Crypt()),
            Thing(Scenery + "root", 260, 520).From(300).Room(8, 27).Level(34, 11).Slope(5, 30),
            Thing("Course/boost", 190, 430).From(900).Room(2, 9),
            BallTraps.BallTrap(Scenery + "yawner").Slope(5, 32),
            Danger(Scenery + "thorns", 130, 340).From(600).Tilted(),
            GraveDress()[0],
            Danger("Course/campfire", 500, 1000).From(700).Room(8, 20),
        ],
        Creatures =
        [
            Creature("wolf", 160, 420).From(300).AtMost(3).Groups(0.5f).OnlyOn(Marsh()),
            Creature("wolf", 900, 1700).From(400).AtMost(1).NotOn(Marsh()),
            Creature("coffin", 1500, 3500).From(900).AtMost(1).OnlyOn(Crypt()),
            Creature("bat", 260, 620).From(200).AtMost(3).Groups(0.5f),
        ],
        Parade = Passing("wolf", "bat"),
        Scenery = [Scenery + "church", Scenery + "town", Scenery + "oak"],
        Around = [Horizon(), GroundMist(), StartLeaves(), Make.Template("out of focus").With<OutOfFocus>()],
        Dresses = Dresses(),
    }.Build();

    [Asset("Light/" + Id)]
    static Lighting Moonlight() => new()
    {
        sunDirection = Vector3.Normalize(new(0.50f, 0.62f, -0.60f)), sunColour = new(0.92f, 0.90f, 1.02f),
        shadeBelow = new(0.30f, 0.24f, 0.48f), shadeAbove = new(0.48f, 0.44f, 0.74f), ambientStrength = 0.88f,
        skyTop = Colour.Hex("#17103A"), skyMiddle = Colour.Hex("#7A5FB8"), skyHorizon = Colour.Hex("#8E78C8"), fogColour = Colour.Hex("#7F6CC0"),
        sunDiscColour = Colour.Clear,
    };

    /// <summary>Whatever glows down there, it is not the moon.</summary>
    static Lighting WillOTheWisp() => new()
    {
        sunColour = new(0.84f, 0.98f, 0.94f), shadeBelow = new(0.24f, 0.30f, 0.46f), shadeAbove = new(0.42f, 0.54f, 0.72f),
        skyTop = Colour.Hex("#0E1C3C"), skyMiddle = Colour.Hex("#4C7CA4"), skyHorizon = Colour.Hex("#6CA0B0"), fogColour = Colour.Hex("#6A84B0"),
        sunDiscColour = Colour.Clear,
    };

    /// <summary>The hour at which you should be in bed.</summary>
    static Lighting Witching() => new()
    {
        sunColour = new(1.04f, 0.86f, 0.94f), shadeBelow = new(0.35f, 0.23f, 0.46f), shadeAbove = new(0.55f, 0.43f, 0.70f),
        skyTop = Colour.Hex("#240E38"), skyMiddle = Colour.Hex("#9C5CA4"), skyHorizon = Colour.Hex("#CC84A8"), fogColour = Colour.Hex("#9068B0"),
        sunDiscColour = Colour.Clear,
    };

    /// <summary>Faint shreds of greenish mist, which drift past behind the track.</summary>
    static SceneObject GroundMist() => Make.Template("mist").With<SkyParticles>().Particles("shreds", new Vector3(20, -6, 22), p =>
    {
        p.SharedMaterial = s_haze;
        // Five shreds a second, living 5 seconds at most, make 25 at once, just under the limit of
        // 26. If rate or lifetime goes up, the limit must too.
        p.rate = 5; p.maxParticles = 26; p.lifetime = (3.4f, 5); p.size = (5, 11); p.scale = (0.3f, 1, 0.6f);
        p.direction = new Vector3(-1, 0.04f, 0); p.spread = 10; p.speed = (1, 4); p.box = new Vector3(110, 26, 12);
        (p.startColour, p.endColour) = (Colour.Hex("#B8F08A").WithAlpha(0.10f), Colour.Hex("#B8A8F0").WithAlpha(0));
    });

    /// <summary>
    /// DrawOrder 2440 lies above the 2200 of OutOfFocus, so the shreds are painted over the blurred
    /// background.
    /// </summary>
    static readonly Material s_haze = new("Mist shreds", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2440, MainTexture = SoftDisc() };

    static Texture SoftDisc() => Sea.Paint("soft disc", 64, 64, (u, v) =>
    {
        var away = 2 * Vector2.Distance(new(u, v), new(0.5f, 0.5f));
        // The distance is 0 in the centre, 1 at the middle of each edge and about 1.41 in the
        // corners. Without the clamp, the corners would reach -0.41, which the next line turns
        // into an alpha of about 0.66.
        var light = MathUtils.Clamp01(1 - away);
        // An S-curve, flat at both ends, so that the disc shows no rim: 0.25 gives 0.16, and 0.5
        // gives 0.5.
        return Colour.White.WithAlpha(light * light * (3 - 2 * light));
    });

    /// <summary>Last year's leaves have the yard to themselves, until somebody sets out.</summary>
    static SceneObject StartLeaves() => Yard.Wind("start_leaves", 1.6f, p =>
    {
        // 26 a second for at most 3 seconds is 78 leaves, below the limit of 90.
        p.rate = 26; p.maxParticles = 90; p.lifetime = (1.8f, 3); p.size = (0.14f, 0.3f); p.spin = 260;
        p.spread = 12; p.speed = (6, 13); p.box = new Vector3(76, 3, 7);
        (p.startColour, p.endColour) = (Colour.Hex("#FF9A3E"), Colour.Hex("#A8508A"));
    });
}
