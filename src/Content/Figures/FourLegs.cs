using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Legs of two parts for anything that walks on four. They are called "fore_l" to "hind_r", and their lower halves "fore_knee_l" to "hind_knee_r".
/// </summary>
static class FourLegs
{
    /// <param name="Thigh">Length of the thigh. The other values are the length of the shin, and how thick each joint is.</param>
    public readonly record struct Leg(float Thigh, float Shin, float Hip, float Knee, float Ankle);

    /// <summary>Adds a left and a right leg. The far one is in the shade, so that four legs look like four.</summary>
    /// <param name="hip">Hip of the far leg; the near one mirrors it.</param>
    /// <param name="drawFoot">Draws the foot around the ankle.</param>
    public static void AddLegs(this SceneObject all, string pair, Vector3 hip, Leg leg, Colour near, Colour far, Action<FacetMesh> drawFoot)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var (end, colour) = side < 0 ? ("_l", near) : ("_r", far);
            all.Node(pair + end, hip with { Z = side * hip.Z }).Mesh(m => m.Limb(new(0, 0.1f, 0), new(0, -leg.Thigh, 0), leg.Hip, leg.Knee, colour, 7))
                .Node(pair + "_knee" + end, new(0, -leg.Thigh, 0)).Mesh(m =>
                {
                    m.Limb(new(0, 0.04f, 0), new(0, -leg.Shin, 0), leg.Knee, leg.Ankle, colour, 7);
                    m.Origin = new(0, -leg.Shin, 0);
                    drawFoot(m);
                });
        }
    }

    /// <summary>Moves one leg through its stride.</summary>
    /// <param name="phase">Share of a stride by which this leg is ahead.</param>
    /// <param name="forward">How far the leg swings forward, in degrees. The other angles are in degrees, too.</param>
    public static Clip Stride(this Clip clip, string leg, float phase, float forward, float back, float knee)
    {
        var (swing, bend) = (new (float, float)[9], new (float, float)[9]);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos((i / 8f + phase) * MathF.Tau);
            swing[i] = (i / 8f * clip.Length, (forward - back) / 2 + (forward + back) / 2 * cos);

            // The leg is folded while it swings forward, and straight while it carries.
            bend[i] = (i / 8f * clip.Length, -knee * Math.Max(0, -sin));
        }

        // Linear, or the leg would stop at each key.
        return clip.Ease(EaseKind.Linear).Turn(leg, swing).Turn(Knee(leg), bend).Ease(EaseKind.SineInOut)
            .Steps(leg.StartsWith("fore", StringComparison.Ordinal) ? Footsteps.Front : Footsteps.Back, (1 - phase) % 1 * clip.Length);
    }

    /// <summary>"fore_knee_l" for "fore_l".</summary>
    public static string Knee(string leg) => leg.Insert(4, "_knee");

    /// <summary>Holds a pair of legs in nearly the same pose: the far leg swings a little less, and its knee bends a little more.</summary>
    public static Clip Hold(this Clip clip, string pair, float turn, float knee) =>
        clip.Turn(pair + "_l", turn).Turn(pair + "_knee_l", knee).Turn(pair + "_r", turn * 0.8f).Turn(pair + "_knee_r", knee * 1.2f);

    /// <summary>No ground anywhere, but the legs keep looking for it.</summary>
    public static Clip Flail() => new Clip("flail", 0.5f, loops: true).Turn("all", (0, 0), (0.25f, 12), (0.5f, 0))
        .Turn("head", (0, 16), (0.25f, 30), (0.5f, 16))
        .Stride("fore_l", 0, 70, 20, 40).Stride("fore_r", 0.5f, 70, 20, 40).Stride("hind_l", 0.25f, 20, 70, 40).Stride("hind_r", 0.75f, 20, 70, 40);
}
