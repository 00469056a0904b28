/*
 * Makes a sky plane with two layers of drifting clouds. Veils gives each layer two cloud prefabs
 * from Veil, and its local function Layer adds the spacing that both share. The higher layer moves
 * more slowly, 0.0009 against 0.0016, which makes it seem further away.
 */
using System.Numerics;

namespace Vornhale.Content;

// Thin clouds in front of the northern lights, which shine through them.
static partial class NorthPole
{
    static SceneObject Veils()
    {
        var sky = Make.Template("veils").With<SkyPlane>(plane => plane.cloudLayers =
        [
            Layer(0.55f, 0.59f, 0.0016f, -30, Veil("low veil", 130, 15, Colour.Hex("#3F8FA6"), 0.85f), Veil("short veil", 80, 10, Colour.Hex("#3F8FA6"), 0.8f)),
            Layer(0.62f, 0.72f, 0.0009f, -10, Veil("high veil", 160, 20, Colour.Hex("#5B86B8"), 0.7f), Veil("thin veil", 100, 12, Colour.Hex("#5B86B8"), 0.7f)),
        ]);
        sky.LocalScale = new Vector3(1500, 300, 1);
        return sky;

        static SkyPlane.CloudLayer Layer(float low, float high, float speed, float depth, params SceneObject[] clouds) => new()
        {
            prefabs = clouds, minHeight = low, maxHeight = high, minSeparation = 0.11f, maxSeparation = 0.26f, moveSpeed = speed, depthOffset = depth,
        };
    }

    /// <summary>A cloud of two streaks, the shorter one a little higher and further to the right.</summary>
    static SceneObject Veil(string name, float length, float thickness, Colour colour, float strength)
    {
        var veil = Make.Template(name);
        SoftLight.AddHalo(veil, name, Vector3.Zero, new(length, thickness), colour, strength, 2135, Shading.Plain);
        // The tail is measured from the cloud's own size. A veil of 130 by 15 gets one of 91 by
        // 10.5, moved by the same amounts, and a strength of 0.85 drops to 0.68.
        SoftLight.AddHalo(veil, name + "'s tail", new(0.7f * length, 0.7f * thickness, 0), new(0.7f * length, 0.7f * thickness), colour, 0.8f * strength, 2135,
            Shading.Plain);
        return veil;
    }
}
