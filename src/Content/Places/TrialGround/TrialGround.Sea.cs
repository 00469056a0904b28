using System.Numerics;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

// Floes, channels and a night sky, to try out what belongs to the sea.
static partial class TrialGround
{
    /// <summary>Height of the track above the water.</summary>
    const float Ice = 3;

    /// <summary>The hillside sinks into the sea at once, and the ice stays bright under water.</summary>
    static readonly Land s_floe = new()
    {
        Ground = new(Surfaces.Ice, Light: Colour.Hex("#E4FAFA"), Shade: Colour.Hex("#A9DCE8"), Lip: Colour.Hex("#F2FFFB")),
        Layers = [Colour.Hex("#A6E6EA"), Colour.Hex("#64C4D2"), Colour.Hex("#57CBD0"), Colour.Hex("#2F9DB0"), Colour.Hex("#1A5F80"), Colour.Hex("#123E66")],
        Shadow = Colour.Hex("#7CBCD4"),
        Air = Colour.Hex("#6FB4CC"),
        Joint = 0,
        Rise = -0.8f,
    };

    /// <summary>Whether the thing to be tried belongs to the sea: the great wave, something that floats, or the river.</summary>
    static bool IsOfTheSea => AssetStore.Load<Threat>("Threats/" + s_subject) is Tsunami
        || (AssetStore.Load<SceneObject>("Course/" + s_subject) is { } thing && (thing.Get<Buoy>() is not null || thing.Get<River>() is not null));

    static SceneObject Coast()
    {
        var river = AssetStore.Load<River>("Course/" + s_subject);
        return new Place(Name)
        {
            Light = PolarNight(),
            Course = river is null ? Floes() : Ford(),
            Hunter = "Threats/" + s_subject,

            // Boosts, without which a rider is slow on level ground. For a wave, also rocks to fall over, so that it can catch him.
            Things = [Thing("Course/boost", 700, 700).Slope(-5, 5), .. AssetStore.Exists("Threats/" + s_subject)
                ? [Danger("Props/rock_ice", 5, 30).From(100).Slope(-6, 8)] : Array.Empty<SpawnParams>(), .. river is null
                ? [Thing("Course/buoy", 70, 130).Afloat().With(r => r.depthOffset = new FloatRange(15, 40))] : Array.Empty<SpawnParams>()],
            Around = [river?.Object ?? Sea.New(Sea.Polar, Sea.Ripples(), Sea.Chop(), Sea.Swell(), Sea.Rollers())],
            Framing = Sea.Framing(),
            With = ground =>
            {
                ground.assetSettings.environmentBundles = [AssetStore.Load<Bundle>("Bundles/location_frost_peaks")!];

                // The height at which riders start is measured from the water, and the floes are higher than that.
                ground.spawnSettings.playerSpawnHeightOffset += Ice;
            },
        }.Build();
    }

    /// <summary>Level ice just above the sea, with ramps from which riders get over a wave.</summary>
    static TerrainChunkSet Floes()
    {
        // Buoys are tried where the ice leaves a wide stretch of water.
        var floes = s_subject == "buoy" ? Lay(s_floe, new Slope("start").End(160, 0), new Slope("open water").To(50, 0, 0)
            .Sea(92, Ice, "Chains/coins_first_hop", (46, BathingAnimals.Bear), (14, BathingAnimals.Pup), (19, BathingAnimals.Chick)).End(50, 0))
            : Lay(s_floe, new Slope("start").End(220, 0),
            new Slope("plain").To(40, 1.4f, 0).To(40, -1.4f, 0).End(40, 0),
            new Slope("ramp").To(50, -0.6f, 0).Lip(26, 4.4f, 0.4f, -0.7f).To(14, -4.2f, -0.1f).End(30, 0.4f),
            new Slope("channel").To(30, 0, 0).Channel(12, Ice).End(50, 0),
            new Slope("stones").To(30, 0, 0).Channel(18, Ice, "Course/ice_lump").End(50, 0));
        floes.startingHeight += Ice;
        return floes;
    }

    /// <summary>A bank of ice that lies so low that a river runs over it.</summary>
    static TerrainChunkSet Ford()
    {
        var ford = Lay(s_floe with { Rise = 0.12f }, new Slope("start").End(220, 0), new Slope("ford").To(40, 0.5f, 0).To(40, -0.5f, 0).End(40, 0));
        ford.startingHeight -= 0.9f;
        return ford;
    }

    static Lighting PolarNight() => new()
    {
        sunDirection = Vector3.Normalize(new(0.42f, 0.5f, -0.76f)), sunColour = new(1.20f, 1.08f, 0.98f),
        shadeBelow = new(0.18f, 0.26f, 0.50f), shadeAbove = new(0.34f, 0.56f, 0.74f), ambientStrength = 0.8f,
        skyTop = Colour.Hex("#0B1030"), skyMiddle = Colour.Hex("#2E93A0"), skyHorizon = Colour.Hex("#2A7C8C"), fogColour = Colour.Hex("#1F6E86"),
        sunDiscColour = Colour.Clear,
    };
}
