/*
 * Builds the hats of a hat match: the one to pick up, the rows it hangs in, and the effects and
 * sounds for gaining and losing some. The parts find each other by asset path: rows are made of
 * "Match/hat", which loads its effect from "Effects/hat_taken". Draw() shapes both the hat on the
 * course and those that fly off, so a change there shows in both.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>Woolly hats that somebody has lost along the way. Players collect them in matches without dares.</summary>
static class Hats
{
    /// <summary>
    /// One hat flies off per colour. Lost() centres them for exactly five, and LostSound() plays
    /// five notes.
    /// </summary>
    static readonly Colour[] s_wools = [Palette.Coat, Palette.Token, Colour.Hex("#FF9EB5"), Colour.Hex("#B48CFF"), Palette.Sun];

    [Asset("Match/hat")]
    static SceneObject Hat()
    {
        var hat = Make.Template("hat", Layers.Trigger_Player).Circle(1.9f, isTrigger: true)
            .With<Collectable_Point>(point => (point.category, point.collectEffect) = ("hat", AssetStore.Load<SceneObject>("Effects/hat_taken")));
        // The clip below moves only this child, so the trigger on the root stays still.
        hat.Node("wool", Vector3.Zero).Scaled(1.5f).Mesh(m => Draw(m, Palette.Coat), Make.Painted);
        return hat.Plays(new Clip("sway", 1.6f, loops: true).Ease(EaseKind.SineInOut).Turn("wool", (0, -12), (0.8f, 12), (1.6f, -12))
            .Move("wool", (0, Vector3.Zero), (0.8f, new(0, 0.3f, 0)), (1.6f, Vector3.Zero)));
    }

    /// <summary>
    /// Only the body takes the given wool; brim, lining and bobble keep their colours.
    /// </summary>
    static void Draw(FacetMesh m, Colour wool)
    {
        m.Limb(new(0, -0.62f, 0), new(0, -0.22f, 0), 0.86f, 0.84f, Palette.Cream, 12);
        m.Boulder(new(0, -0.1f, 0), new(0.78f, 0.72f, 0.78f), wool, 1, 8, 12, 0);
        m.Limb(new(0, 0, 0), new(0, 0.18f, 0), 0.82f, 0.78f, Palette.Cream, 12);
        m.Boulder(new(0.06f, 0.78f, 0), new(0.32f), Palette.FreshSnow, 3, 6, 9, 0.12f);
    }

    /// <summary>Hats along the snow, for anyone who only rides. Longer rows hang where a jump is needed.</summary>
    [Asset("Match/hats_low")]
    static SceneObject Low() => Row("hats_low", 3, 1.9f, 320, 560);

    /// <summary>More frequent rows, for slopes so crowded that only some of the rows fit. Usually, it takes a jump to reach them.</summary>
    [Asset("Match/hats_more")]
    static SceneObject More() => Row("hats_more", 3, 5.4f, 260, 460);

    [Asset("Match/hats_high")]
    static SceneObject High() => Row("hats_high", 4, 6, 450, 800);

    /// <summary>
    /// Line() gives the chain component, so its radius can be set before the object is returned.
    /// </summary>
    static SceneObject Row(string name, int count, float height, float minGap, float maxGap)
    {
        var row = CoinChains.Line(name, count, height, minGap, maxGap, "Match/hat");
        row.radius = 4.6f;
        return row.Object;
    }

    [Asset("Effects/hat_taken")]
    static SceneObject Taken() => SnowEffects.Burst("hat_taken", Palette.Cream, Palette.Coat, 0.5f, 9).Sounds("hat_taken");

    /// <summary>The hats that a rider loses. They fly off, each its own way.</summary>
    [Asset("Effects/hats_lost")]
    static SceneObject Lost()
    {
        var o = Make.Template("hats_lost").With<PooledParticles>().Particles("flakes", Vector3.Zero, p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 0; p.burst = p.maxParticles = 10; p.duration = 0.1f; p.lifetime = (1.8f, 2);
            p.size = (0.1f, 0.3f); p.scale = (1, 1, 0); p.spread = 90; p.speed = (3, 9); p.gravity = 14;
            (p.startColour, p.endColour) = (Palette.FreshSnow, Palette.SnowShade);
        });
        for (var i = 0; i < s_wools.Length; i++)
        {
            // For five hats, way runs from -2 to 2. Both locals are new in each round, so every
            // lambda keeps its own wool.
            var (wool, way) = (s_wools[i], i - 2f);
            o.Child("hat_" + i, new(way, 2.5f, -1 - 0.3f * i), hat => hat.Scaled(1.5f).Mesh(m => Draw(m, wool), Make.Painted));
        }
        var fly = new Clip("fly", 2);
        for (var i = 0; i < s_wools.Length; i++)
        {
            // Later hats fly further but lower: the first peaks at 11 and the last at 5.8, ending
            // 31.2 to the side. Even ones spin one way, odd ones the other.
            float out_ = 6 + 5 * i, up = 11 - 1.3f * i;
            fly.Ease(EaseKind.SineOut).Move("hat_" + i, (0, Vector3.Zero), (0.5f, new(out_ * 0.5f, up, 0)), (1.2f, new(out_, up * 0.2f, 0)),
                (2, new(out_ * 1.2f, -24, 0))).Turn("hat_" + i, (0, 0), (2, (i % 2 == 0 ? -1 : 1) * (400 + 90 * i)));
        }
        return o.Plays(fly).Sounds("hats_lost");
    }

    [Asset("Sounds/hat_taken")]
    static Sound TakenSound() => Track.Cook("hat_taken", 0.4f, -19, t => t.Noise(0, 0.1f, 900, 500, 0.5f, 0.3f, 0.004f, 5)
        .Note(0.02f, 0.3f, Scale.Pitch(16), 0.5f, Wave.Pluck, 0.002f, 5).Note(0.08f, 0.3f, Scale.Pitch(18), 0.4f, Wave.Pluck, 0.002f, 5));

    [Asset("Sounds/hats_lost")]
    static Sound LostSound() => Track.Cook("hats_lost", 1, -15, t =>
    {
        // The last note starts at 0.44 and ends at 0.74 seconds.
        for (var i = 0; i < 5; i++) t.Note(i * 0.11f, 0.3f, Scale.Pitch(18 - 2 * i), 0.5f, Wave.Pluck, 0.002f, 5);
        t.Noise(0, 0.7f, 1400, 500, 0.3f, 0.4f, 0.02f, 4);
    });
}
