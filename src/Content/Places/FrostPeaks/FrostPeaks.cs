/*
 * Puts the mountain together as a place to ride in. Location is the centre: it loads the light and
 * the course by paths made from Id, lists what may stand on the track and who lives there, and
 * adds the surroundings that the other methods build. Dawn is the light that Location begins with,
 * and Ranges ties it and the three later lights to the lists of slopes, so that the look follows
 * the kind of slope. Snowfall and StartSnow only set up particles, each with a limit that has to
 * fit its rate and lifetime.
 */
using System.Numerics;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

/// <summary>The first mountain: early morning, soft snow, and an avalanche that was woken too early.</summary>
static partial class FrostPeaks
{
    /// <summary>
    /// Id is the last part of the paths of the light, the course and the music, as in
    /// "Light/frost_peaks", and Name begins those of the place's own sounds, as in
    /// "location_frost_peaks/wind". Attributes and calls to Load both build their paths from these
    /// constants, which keeps them in step; a name typed out in one of those places would break the
    /// link without any error from the compiler.
    /// </summary>
    const string Id = "frost_peaks", Name = "location_" + Id;

    /// <summary>
    /// The order of Things is part of the design, as entries are tried from the top. The spikes for
    /// Glacier, from 300 on and 120 to 280 apart, therefore stand above the general ones, from 900
    /// on and 160 to 380 apart. A new entry belongs among those about as rare as itself, unless it
    /// is long. IceDress, StoneDress and RoadsideDress each lend the first entry of their list, so
    /// these lists must not be empty, and reordering them changes what appears here. Loading Light
    /// and Course runs through the assets that Dawn and Slopes provide under the same Id.
    /// </summary>
    [Asset(Place.Folder + Name)]
    static SceneObject Location() => new Place(Name)
    {
        Light = AssetStore.Load<Lighting>("Light/" + Id)!,
        Course = AssetStore.Load<TerrainChunkSet>("Courses/" + Id)!,
        Fog = new(150, 2600),
        AroundRider = Colour.Hex("#FFEFF6"),
        Hunter = "Threats/avalanche",
        Things =
        [
            // Not all rides begin alike.
            Opener(150, "Props/rock", "Course/snowman"),
            Opener(205, "Course/snowman", "Props/rock", "Props/fence"),

            // Long things are tried first, and need no more free ground uphill than dangers do. Otherwise a danger would usually fit first.
            Thing("Course/rail", 260, 520).From(260).Room(8, 27).Level(30, 10),
            Thing("Course/rope", 250, 500).From(200).Room(8, 33).Level(36, 12).Slope(5, 30),
            Thing("Props/hut", 300, 700).From(200).Room(8, 11).Level(14, 8).Slope(5, 28).Upright(),

            Thing("Course/cabin", 600, 1300).From(420).Room(13, 20).Level(24, 13).Slope(5, 26),
            Thing("Course/tower", 900, 2000).From(650).Room(6, 10).Slope(5, 34),
            Launcher.Cannon(1600, 3200).From(1400),
            Thing("Course/spin_sign", 400, 900).From(250).Room(2, 3),
            Thing("Course/echo", 900, 2000).From(550).Room(8, 8).Slope(5, 30),
            Thing("Course/reporter", 700, 1900).From(350).Room(2, 2).Slope(5, 26).Upright(),

            // Of the rest, most of the rare things are tried first, or those that come every few metres would leave no room for them.
            Thing("Course/parked", 2600, 6000).From(1900).Room(6, 12).Slope(5, 26),
            Danger("Course/gravitron", 3500, 8000).From(3000).Slope(5, 30),
            Danger("Course/cornice", 1200, 2600).From(900).Slope(8, 34),
            Danger("Course/spray", 900, 2200).From(1600),
            Danger("Course/crate", 350, 900).From(2500),
            Danger("Course/hurdle", 500, 1100).From(800),
            IceDress()[0],
            Danger("Course/spikes", 120, 280).From(300).Tilted().OnlyOn(Glacier()),
            Danger("Props/fence", 120, 300).From(500).Slope(5, 29),
            StoneDress()[0],
            Danger("Course/spikes", 160, 380).From(900).Tilted(),
            Thing("Course/snowman", 100, 280).From(240).Room(2, 3).Groups(0.35f).Upright(),
            Thing("Course/boost", 450, 900).From(200).Room(2, 9),
            Danger("Course/campfire", 450, 900).From(450).Room(8, 20),
            Thing("Course/cow", 2500, 6500).From(1500).Room(3, 4).Groups(0.8f),
            RoadsideDress()[0],
        ],
        Creatures =
        [
            Creature("chick", 300, 650).From(200).AtMost(3).Groups(0.4f),
            Creature("penguin", 900, 1600).From(200).AtMost(1),
            Creature("yeti", 1000, 1900).From(400).AtMost(1),
            Creature("ice_cube", 1800, 3600).From(1100).AtMost(1),
            Creature("reindeer", 1300, 2300).From(600).AtMost(3).Groups(0.7f),
        ],
        Parade = Passing("penguin", "yeti", "reindeer", "chick"),
        Clouds = [Cloud("Props/cloud_1", 50, 130), Cloud("Props/cloud_2", 70, 160)],
        Scenery = [Scenery + "lift", Scenery + "chapel", Scenery + "balloon"],
        Around = [Ranges(), Snowfall(), StartSnow()],
        Dresses = Dresses(),
    }.Build();

    /// <summary>
    /// The direction of the sun is written as a convenient vector of length 0.87 and normalised to
    /// about (0.71, 0.48, -0.52), so its numbers can be changed freely as long as they are not all
    /// zero. Of the four lights, only this one sets sunDirection, ambientStrength and sunDiscSize;
    /// the others keep the defaults of Lighting for them. The height of the disc tells the time of
    /// day: 0.075 here, then 0.1, 0.13 at noon, and 0.045 in the evening.
    /// </summary>
    [Asset("Light/" + Id)]
    static Lighting Dawn() => new()
    {
        sunDirection = Vector3.Normalize(new(0.62f, 0.42f, -0.45f)), sunColour = new(1.20f, 0.80f, 0.56f),
        shadeBelow = new(0.34f, 0.36f, 0.64f), shadeAbove = new(0.60f, 0.66f, 0.95f), ambientStrength = 0.8f,
        skyTop = Colour.Hex("#5870CE"), skyMiddle = Colour.Hex("#BEA8E2"), skyHorizon = Colour.Hex("#FFC4A0"), fogColour = Colour.Hex("#FFD2BE"),
        sunDiscColour = Colour.Hex("#FFF0D6"), sunDiscDirection = new(0.22f, 0.075f, 1), sunDiscSize = 0.03f,
    };

    /// <summary>The sun has found its way between the trees.</summary>
    static Lighting Morning() => new()
    {
        sunColour = new(1.24f, 0.92f, 0.62f), shadeBelow = new(0.28f, 0.38f, 0.62f), shadeAbove = new(0.54f, 0.70f, 0.94f),
        skyTop = Colour.Hex("#4C86D6"), skyMiddle = Colour.Hex("#B4C2EA"), skyHorizon = Colour.Hex("#FFDCA4"), fogColour = Colour.Hex("#FFE2BE"),
        sunDiscColour = Colour.Hex("#FFF6DC"), sunDiscDirection = new(0.2f, 0.1f, 1),
    };

    /// <summary>Clear as glass, and as cold.</summary>
    static Lighting Noon() => new()
    {
        sunColour = new(1.12f, 0.94f, 0.80f), shadeBelow = new(0.24f, 0.42f, 0.70f), shadeAbove = new(0.50f, 0.74f, 1.02f),
        skyTop = Colour.Hex("#2E74CE"), skyMiddle = Colour.Hex("#9CCBF0"), skyHorizon = Colour.Hex("#E8F0F4"), fogColour = Colour.Hex("#D4E8F8"),
        sunDiscColour = Colour.Hex("#FFFDF0"), sunDiscDirection = new(0.18f, 0.13f, 1),
    };

    /// <summary>High up, the rocks still glow in the last of the sun.</summary>
    static Lighting Evening() => new()
    {
        sunColour = new(1.24f, 0.72f, 0.48f), shadeBelow = new(0.34f, 0.31f, 0.62f), shadeAbove = new(0.57f, 0.57f, 0.91f),
        skyTop = Colour.Hex("#3C3C98"), skyMiddle = Colour.Hex("#B07CC0"), skyHorizon = Colour.Hex("#FF9C78"), fogColour = Colour.Hex("#F6A8A0"),
        sunDiscColour = Colour.Hex("#FFD9A8"), sunDiscDirection = new(0.24f, 0.045f, 1),
    };

    /// <summary>
    /// The layers are added from the farthest to the nearest, at 640, 600, 420 and 340, so each
    /// mist lies just in front of or beyond the clouds it belongs with. The pairs at the end follow
    /// the order of the stretches in Slopes. A list of slopes that is added there needs a pair here
    /// as well, or it has no light of its own.
    /// </summary>
    static SceneObject Ranges() => WithInn(Backdrop.New("ridges", "Course/birds")
        .Massif("peaks", 640, -70, 0.14f, 235, 3, Colour.Hex("#FFF4FA"), Colour.Hex("#7C80CC"))
        .Mist(600, -16, 60, Colour.Hex("#F0CFDD"))
        .CloudSea("clouds", 420, -14, 0.3f, Colour.Hex("#FFF4F0"), Colour.Hex("#DCC8EE"))
        .Mist(340, -62, 46, Colour.Hex("#E6CDE8"))).Through((Open(), Dawn()), (Forest(), Morning()), (Glacier(), Noon()), (Crags(), Evening()));

    /// <summary>A few flakes, most of them between the rider and the viewer, carried by the wind.</summary>
    static SceneObject Snowfall() => Make.Template("snowfall").With<SkyParticles>().Particles("flakes", new Vector3(14, 4, -4), p =>
    {
        // Rate and lifetime decide how many flakes there are: 70 a second, living 1.9 seconds on
        // average, make about 133, which is below the limit of 150. Raise the rate to 80 and it
        // would be 152, so the limit has to rise with it.
        p.rate = 70; p.maxParticles = 150; p.lifetime = (1.4f, 2.4f);
        p.size = (0.07f, 0.17f); p.scale = (0, 1, 0); p.stretch = 0.03f;
        // The flakes drift two units sideways for each one that they fall. At speeds of 7 to 13
        // they cover between 10 and 31 units in a lifetime, well within a box 90 wide, so the snow
        // doesn't visibly gather at one side.
        p.direction = new Vector3(-1, -0.5f, 0); p.spread = 12; p.speed = (7, 13); p.box = new Vector3(90, 44, 26);
        (p.startColour, p.endColour) = (Palette.FreshSnow, Palette.FreshSnow);
    });

    /// <summary>The wind has the start to itself, and lifts the snow off the ground, until somebody sets out.</summary>
    static SceneObject StartSnow() => Yard.Wind("start_snow", 0.9f, p =>
    {
        // Here even the longest lifetime fits the limit: 60 a second for 2.8 seconds make 168, and
        // 170 are allowed. The flakes are about half as large as those of Snowfall but stretched
        // much more, which turns them into streaks.
        p.rate = 60; p.maxParticles = 170; p.lifetime = (1.8f, 2.8f); p.size = (0.05f, 0.09f); p.stretch = 0.2f;
        // The box is only 1.4 high and the spread a third of that in Snowfall, which keeps the
        // snow in a thin sheet; a larger spread would make it look like falling snow. The
        // direction is not set here, so it stays as Yard.Wind leaves it.
        p.spread = 4; p.speed = (8, 18); p.box = new Vector3(90, 1.4f, 7);
        (p.startColour, p.endColour) = (Palette.FreshSnow, Palette.FreshSnow);
    });
}
