using System.Numerics;

namespace Vornhale.Content;

/// <summary>Three letters that rise from whoever sleeps, each larger than the one before, and the sawing that goes with them.</summary>
static class Snores
{
    const int Letters = 3;
    const float Length = 2.4f;

    /// <summary>Adds snores to an object. Other code can switch them on and off, as for somebody who falls asleep now and then.</summary>
    public static ParticleSystem Add(SceneObject body, Vector3 at) => Fill(body.Node("snores", at)).Get<ParticleSystem>()!;

    /// <summary>Makes a separate object with snores. It stays above the rider for as long as his body is of this category.</summary>
    public static SceneObject Above(string category, Vector3 at)
    {
        var o = Make.Template("snores").With<PlayerFollower>().With<RequirePlayerCategory>(only => only.playerCategory = category);
        Fill(o.Node("letters", at));
        return o;
    }

    static SceneObject Fill(SceneObject o)
    {
        var clip = new Clip("snore", Length, loops: true);
        for (var i = 0; i < Letters; i++)
        {
            var (name, start) = ("z_" + (i + 1), i * Length / Letters * 0.7f);
            var end = start + Length * 0.52f;
            o.Node(name, Vector3.Zero).ReadBothWays(Draw, Make.Shining);
            clip.Ease(EaseKind.SineOut).Move(name, (0, Vector3.Zero), (start, Vector3.Zero), (end, new(-3 - i, 3 + i * 1.2f, 0)))
                .Scale(name, (0, Vector3.Zero), (start, Vector3.Zero), (start + 0.25f, new(1.1f + i * 0.5f)), (end - 0.2f, new(1.7f + i * 0.6f)),
                    (end, Vector3.Zero))
                .Turn(name, (start, -14), (end, 16));
        }
        return o.Plays(clip).With<ParticleSystem>(p =>
        {
            // The sleeper's breath in the cold.
            p.shape = ParticleShape.Lump;
            p.rate = 3; p.maxParticles = 8; p.lifetime = (0.8f, 1.4f); p.size = (0.2f, 0.5f); p.scale = (0.2f, 1, 0);
            p.direction = new Vector3(-0.6f, 1, 0); p.spread = 20; p.speed = (1, 2);
            (p.startColour, p.endColour) = (Palette.Snow, Palette.SnowShade);
        }).Sounds("snore", loop: true, isPlaced: true);
    }

    static void Draw(FacetMesh m, int side)
    {
        // Dark ink behind the letter, or it would be lost in front of snow.
        AddLetter(m, side, 0.12f, 0.3f, ScreenKit.DarkInk);
        AddLetter(m, side, 0, 0, Palette.FreshSnow);
    }

    internal static void AddLetter(FacetMesh m, int turn, float behind, float edge, Colour colour)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) m.Box(new(0, side * 0.42f, behind), new(0.9f + edge, 0.2f + edge, 0.14f), colour);
        m.Box(new(0, 0, behind), new(1.02f + edge, 0.2f + edge, 0.14f), colour, 0.82f * turn);
    }

    /// <summary>A snore: in like a saw, out like a kettle.</summary>
    [Asset("Sounds/snore")]
    static Sound Saw() => Track.Cook("snore", Length, -20, t =>
        t.Tone(0.05f, 0.95f, 74, 96, 0.4f, Wave.Saw, 0.25f, 0.6f, tremble: 0.2f).Noise(0.05f, 0.95f, 480, 700, 0.5f, 0.5f, 0.3f, 0.6f, 0.5f)
            .Tone(1.3f, 0.8f, 900, 640, 0.05f, Wave.Sine, 0.2f, 2).Noise(1.25f, 0.9f, 1500, 900, 0.12f, 0.5f, 0.15f, 2));
}
