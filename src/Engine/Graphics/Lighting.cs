using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Sun, shade, fog and sky of a place or a stage. A new one has the light of a clear morning.</summary>
public sealed class Lighting
{
    /// <summary>The light for every camera that has no <see cref="Camera.light"/> of its own. The game changes it, or puts another one here.</summary>
    [field: SurvivesRestart]
    public static Lighting World { get; set; } = new();

    public Colour fogColour = Colour.Hex("#FFC4A0");

    /// <summary>Distances from the eye.</summary>
    public float fogStart = 52, fogEnd = 600;

    /// <summary>Points to the sun.</summary>
    public Vector3 sunDirection = Vector3.Normalize(new Vector3(0.62f, 0.42f, -0.45f));
    public Colour sunColour = new(1.20f, 0.80f, 0.56f);
    public Colour shadeBelow = new(0.34f, 0.36f, 0.64f);
    public Colour shadeAbove = new(0.60f, 0.66f, 0.95f);

    /// <summary>Strength of the light in the shade.</summary>
    public float ambientStrength = 0.8f;

    public Colour skyTop = Colour.Hex("#5870CE");
    public Colour skyMiddle = Colour.Hex("#BEA8E2");
    public Colour skyHorizon = Colour.Hex("#FFC4A0");

    /// <summary>The disc in the sky and its glow. Alpha 0 hides both.</summary>
    public Colour sunDiscColour = Colour.Hex("#FFF0D6");

    /// <summary>
    /// Where the disc stands, as a direction from the eye. The light comes from elsewhere: if this sun gave the light, every figure would show its dark side.
    /// </summary>
    public Vector3 sunDiscDirection = new(0.22f, 0.075f, 1);

    /// <summary>Radius of the disc as a share of its distance.</summary>
    public float sunDiscSize = 0.03f;

    /// <summary>Sets the colours of sun, shade and sky to a mix of those of two lightings. This one may be one of the two.</summary>
    /// <param name="share">0: only the first, 1: only the second.</param>
    public void Mix(Lighting first, Lighting second, float share)
    {
        sunColour = Colour.Lerp(first.sunColour, second.sunColour, share);
        shadeBelow = Colour.Lerp(first.shadeBelow, second.shadeBelow, share);
        shadeAbove = Colour.Lerp(first.shadeAbove, second.shadeAbove, share);
        skyTop = Colour.Lerp(first.skyTop, second.skyTop, share);
        skyMiddle = Colour.Lerp(first.skyMiddle, second.skyMiddle, share);
        skyHorizon = Colour.Lerp(first.skyHorizon, second.skyHorizon, share);
    }

    /// <summary>A copy that can be changed without changing this one.</summary>
    public Lighting Copy() => (Lighting)MemberwiseClone();
}
