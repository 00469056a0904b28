using System.Numerics;

namespace Vornhale.Content;

// How the lava holds the rider: he sinks in up to his hips, smoke rises from him, and his hat floats on.
static partial class LavaFlowTemplate
{
    const string Sunk = "sunk";

    /// <summary>
    /// His z position: nearer to the viewer than the crust, which passes behind him. The division turns metres into units of his figure, which is drawn at a
    /// larger scale.
    /// </summary>
    const float Near = -8.5f / DrawnSize.Figure;

    [Asset("Players/skier_sunk")]
    static SceneObject Caught()
    {
        var player = Hunter.Holds("skier_sunk", "Figures/skier_caught", does: Sunk);
        var stuck = player.Object.Add<SnowedUnder>();
        (stuck.sound, stuck.lift, stuck.liftDuration) = (SoundTemplates.Load("sizzle"), 2.6f, 0.5f);
        return player.Object.Child("melt", new(0.4f, 2.6f, -9.2f), melt => melt.Mesh(m =>
        {
            // A bulge of lava that has closed around him.
            for (var i = 0; i < 19; i++)
            {
                int row = i < 5 ? 0 : i < 10 ? 1 : i < 14 ? 2 : i < 17 ? 3 : 4, first = row switch { 0 => 0, 1 => 5, 2 => 10, 3 => 14, _ => 17 },
                    count = row switch { < 2 => 5, 2 => 4, 3 => 3, _ => 2 };
                var along = i - first - (count - 1) / 2f;
                m.Boulder(new(along * 1.15f, -0.3f - row * 0.85f - MathF.Abs(along) * 0.2f, -0.5f - 0.25f * (i % 2)), new(1.15f, 0.95f, 1), i % 3 == 0 ? Bright
                    : i % 3 == 1 ? Yellow : Orange, i, 5, 8, 0.1f);
            }
        }, Molten).Plays(new Clip("simmer", 1.3f, loops: true).Ease(EaseKind.SineInOut)
            .Scale("", (0, Vector3.One), (0.65f, new(1.05f, 0.9f, 1)), (1.3f, Vector3.One))))
            .Particles("smoke", new(0.8f, 4.8f, -8.6f), p =>
            {
                p.shape = ParticleShape.Lump;
                p.rate = 16; p.maxParticles = 34; p.lifetime = (0.9f, 1.7f);
                p.size = (0.5f, 1.3f); p.scale = (0.3f, 1, 0); p.spin = 90;
                p.spread = 14; p.speed = (3, 6); p.box = new(1.4f, 1, 0.6f);
                (p.startColour, p.endColour) = (s_crust, s_paleSmoke);
            });
    }

    /// <summary>Adds the movement with which he sinks into the lava: up for a moment, then slowly down.</summary>
    internal static AnimatorRules SinksIn(this AnimatorRules rules)
    {
        var sinking = Lost(new Clip("sinking", 1.1f)).Ease(EaseKind.SineOut)
            .Move("all", (0, new(0, 0.9f, Near)), (0.2f, new(0, 1.5f, Near)), (1.1f, new(0, 0.75f, Near))).Turn("torso", (0, -18), (0.25f, 16), (1.1f, 4))
                .Turn("head", (0, 10), (0.5f, -24), (1.1f, 12))
            .Turn("arm_l", (0, new(14, 0, 12)), (0.25f, new(20, 0, 160)), (1.1f, new(30, 0, 120)))
                .Turn("arm_r", (0, new(-14, 0, 12)), (0.25f, new(-20, 0, 170)), (1.1f, new(-30, 0, -110)))
            .Turn("elbow_l", 16).Turn("elbow_r", 16)
            .Move("helmet", (0, new(0.08f, 1.2f, Near)), (0.35f, new(1, 3.4f, Near)), (1.1f, new(2.6f, 0.3f, Near - 0.9f)))
                .Turn("helmet", (0, 0), (1.1f, -350));

        // He tries to shake off the lava, and his hat rocks on it in front of him.
        var sunk = Lost(new Clip(Sunk, 3, loops: true)).Ease(EaseKind.SineInOut)
            .Move("all", (0, new(0, 0.75f, Near)), (1.5f, new(0, 0.6f, Near)), (3, new(0, 0.75f, Near))).Turn("torso", (0, 4), (1.5f, -9), (3, 4))
            .Turn("head", (0, new Vector3(0, 0, 12)), (0.7f, new(0, 20, -8)), (2, new(0, -24, -10)), (3, new(0, 0, 12)))
            .Turn("arm_l", (0, new(30, 0, 120)), (0.75f, new(44, 0, 70)), (1.5f, new(30, 0, 120)), (2.25f, new(44, 0, 70)), (3, new(30, 0, 120)))
            .Turn("arm_r", (0, new(-30, 0, -110)), (0.75f, new(-44, 0, -64)), (1.5f, new(-30, 0, -110)), (2.25f, new(-44, 0, -64)), (3, new(-30, 0, -110)))
                .Turn("elbow_l", 16).Turn("elbow_r", 16)
            .Move("helmet", (0, new(2.6f, 0.3f, Near - 0.9f)), (1, new(3.4f, 0.5f, Near - 0.9f)), (2, new(3.6f, 0.2f, Near - 0.9f)),
                (3, new(2.6f, 0.3f, Near - 0.9f)))
            .Turn("helmet", (0, 10), (1.5f, -14), (3, 10));
        return rules.State("sinking", sinking).State(Sunk, sunk).Go("flung", "sinking", Sunk, 0).Go("sinking", Sunk, after: 1);
    }

    /// <summary>No snow anywhere, one ski sticks out behind him, and the poles have melted.</summary>
    static Clip Lost(Clip clip)
    {
        foreach (var node in (ReadOnlySpan<string>)["heap", "lost_pole_l", "lost_pole_r"]) clip.Scale(node, (0, Vector3.Zero));
        return clip.Move("lost_ski", -2.4f, 0.3f, Near).Turn("lost_ski", 104);
    }

    [Asset("Sounds/sizzle")]
    static Sound Sizzle() => Track.Cook("sizzle", 1.8f, -18, t =>
        t.Tone(0, 0.16f, 120, 300, 0.5f, Wave.Sine, 0.03f, 2).Noise(0.05f, 1.7f, 5200, 2600, 0.5f, 0.2f, 0.02f, 3, 0.5f)
            .Noise(0.05f, 1.2f, 900, 500, 0.3f, 0.3f, 0.03f, 4));
}
