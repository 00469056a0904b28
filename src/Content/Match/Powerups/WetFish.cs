/*
 * Builds the powerup that slaps with a fish, and the effect that it shows on its victim. Draw
 * makes the fish for both the icon and the effect. In the effect the fish hangs from an arm node,
 * and a single clip swings, squashes and finally shrinks that arm. The sound has its own times,
 * which are chosen to match those of the clip.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The powerup that slaps somebody with a fish, which comes from nowhere and is gone at once.</summary>
static class WetFish
{
    static readonly Colour s_back = Colour.Hex("#4C86C8"), s_side = Colour.Hex("#8FC8EC"), s_belly = Colour.Hex("#EAF6FF"), s_lip = Colour.Hex("#FF9D8E");

    [Asset(Powerups.Folder + "Powerup_Slap", Order = 2)]
    static SceneObject Powerup() => Powerups.New<Powerup_Slap>("Slap", Powerups.Icon("slap", () => Make.Template("fish").Mesh(Draw), turn: 12),
        PowerupTarget.SingleOther, "fish_sent",
        powerup => powerup.effect = AssetStore.Load<SceneObject>("Effects/fish"));

    /// <summary>The fish keeps pace with its victim, so that players can see what has hit them.</summary>
    [Asset("Effects/fish")]
    static SceneObject Slap()
    {
        // End is both the length of the clip and the life of the object, so the fish disappears
        // just as it has shrunk to nothing. The slap sound starts at 0.05, close to Hit, and lasts
        // 0.9, so it fits into that life.
        const float Hit = 0.07f, Leave = 0.62f, End = 1;
        var o = Make.Template("fish").With<PlayerFollower>().With<TimedDestroy>(end => end.duration = End);
        // The fish sits 3.4 above the arm, so turning the arm swings it in an arc. Its own turn of
        // 90 degrees points the nose away from the pivot.
        o.Node("arm", new(0, 1.6f, -3.4f)).Node("fish", new(0, 3.4f, 0)).Scaled(1.9f).Mesh(Draw).LocalEulerAngles = new(0, 0, 90);
        o.Particles("drops", new(0, 1.4f, -2.6f), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 0; p.burst = p.maxParticles = 34; p.duration = 0.1f; p.lifetime = (0.3f, 0.8f); p.size = (0.2f, 0.7f); p.scale = (1, 1, 0);
            p.spread = 180; p.speed = (8, 24); p.gravity = 30; p.worldSpace = false;
            (p.startColour, p.endColour) = (s_belly, s_side);
        });
        return o.Sounds("fish_slap").Plays(new Clip("slap", End)
            .Ease(EaseKind.SineOut).Turn("arm", (0, -70), (Hit, 8), (0.2f, 96), (0.32f, 60), (0.44f, 84), (Leave, 74), (End, 250))
            .Scale("arm", (0, new(0.9f, 1.35f, 1)), (Hit, new(1.5f, 0.72f, 1)), (0.18f, Vector3.One), (Leave, Vector3.One), (End, Vector3.Zero)));
    }

    /// <summary>Draws the fish, with its nose towards x. It looks as surprised as anybody.</summary>
    static void Draw(FacetMesh m)
    {
        // Three bodies overlap, and their offsets decide which colour shows: the back reaches
        // highest, to 0.9, the side bulges furthest towards the viewer, and the belly reaches
        // lowest, to -0.8.
        m.Boulder(new(0, 0.12f, 0), new(2, 0.78f, 0.46f), s_back, 2, 8, 12, 0);
        m.Boulder(new(0.05f, -0.08f, -0.03f), new(1.94f, 0.68f, 0.48f), s_side, 2, 8, 12, 0);
        m.Boulder(new(0.25f, -0.3f, 0), new(1.5f, 0.5f, 0.44f), s_belly, 3, 7, 11, 0);
        m.Prism([new(-1.7f, 0), new(-2.9f, 1), new(-2.5f, 0), new(-2.9f, -1)], 0.16f, s_back);
        m.Prism([new(-0.6f, 0.7f), new(-0.9f, 1.4f), new(0.5f, 0.82f)], 0.14f, s_back);
        m.Prism([new(0.3f, -0.1f), new(-0.6f, -0.55f), new(-0.3f, 0.12f)], 0.1f, s_back, -0.5f);
        m.Boulder(new(1.98f, -0.12f, 0), new(0.2f, 0.3f, 0.26f), s_lip, 1, 5, 8, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Boulder(new(1.22f, 0.26f, side * 0.38f), new(0.34f, 0.36f, 0.16f), Colour.White, 1, 6, 10, 0);
            m.Boulder(new(1.3f, 0.24f, side * 0.52f), new(0.16f, 0.19f, 0.08f), Palette.Dark, 1, 5, 8, 0);
        }
    }

    [Asset("Sounds/fish_sent")]
    static Sound Sent() => Track.Cook("fish_sent", 0.9f, -17, t => t.Tone(0, 0.12f, 300, 900, 0.5f, Wave.Sine, 0.004f, 4)
        .Noise(0.06f, 0.7f, 1900, 500, 0.7f, 0.5f, 0.03f, 4).Tone(0.1f, 0.1f, 420, 1100, 0.4f, Wave.Sine, 0.004f, 4));

    /// <summary>The fish slaps twice, as it is so long.</summary>
    [Asset("Sounds/fish_slap")]
    static Sound Slapped() => Track.Cook("fish_slap", 0.9f, -16.5f, t =>
    {
        // The second slap is quieter and comes at 0.33, when the arm has swung back to 60 degrees
        // and turns round again.
        foreach (var (at, volume) in (ReadOnlySpan<(float, float)>)[(0.05f, 1), (0.33f, 0.45f)])
            t.Noise(at, 0.09f, 2400, 1300, volume, 0.3f, 0.001f, 6).Noise(at, 0.2f, 700, 300, volume * 0.8f, 0.3f, 0.001f, 6)
                .Tone(at, 0.1f, 210, 90, volume * 0.7f, Wave.Sine, 0.001f, 6);
        t.Tone(0.6f, 0.08f, 700, 1500, 0.3f, Wave.Sine, 0.004f, 4).Tone(0.7f, 0.1f, 900, 1900, 0.2f, Wave.Sine, 0.004f, 4);
    });
}
