using System.Numerics;

namespace Vornhale.Content;

/// <summary>Moves wings that have two parts each: "wing_l" and "wing_r", and at their ends "tip_l" and "tip_r".</summary>
static class WingClips
{
    /// <summary>Moves both wings at once. The angles are in degrees, upwards.</summary>
    public static Clip Wings(this Clip clip, params (float Time, float Root, float Tip)[] keys)
    {
        foreach (var (end, side) in (ReadOnlySpan<(string, float)>)[("_l", 1), ("_r", -1)])
            clip.Turn("wing" + end, Array.ConvertAll(keys, k => (k.Time, new Vector3(side * k.Root, 0, 0))))
                .Turn("tip" + end, Array.ConvertAll(keys, k => (k.Time, new Vector3(side * k.Tip, 0, 0))));
        return clip;
    }
}
