/*
 * Builds the river asset: a `River` component with its sizes and four materials, and a looping
 * sound that `Murmur` cooks. Three of the materials come from `Clear`, which paints a texture from
 * a colour function. Their rising draw orders, 2410 to 2412, lay the bright threads of `Streaks`
 * over the water.
 */
namespace Vornhale.Content;

/// <summary>A strip of running water over the track. It moves along with the view, so a place needs only one, in its <see cref="Place.Around"/>.</summary>
static class Stream
{
    [Asset("Course/river")]
    static SceneObject Build() => Make.Template("river").With<River>(river =>
    {
        (river.segmentWidth, river.maxPoolDepth, river.surfaceFrontWidth, river.surfaceBackWidth, river.surfaceSpeed) = (2, 3, 4.9f, 7, 16);
        river.material = Clear("River face", 2410, (_, _) => Colour.Hex("#5FD8CC6A"));
        river.surfaceBottomMaterial = Clear("River", 2411, (_, up) => Colour.Lerp(Colour.Hex("#8FF0E070"), Colour.Hex("#2A93A0A0"), up));
        river.surfaceTopMaterial = Clear("Current", 2412, Streaks);
        river.backgroundMaterial = new Material("River bank", Shading.Unlit) { IsTwoSided = true, Colour = Colour.Hex("#64C4D2") };
    }).Sounds("river", loop: true);

    static Material Clear(string name, int order, Func<float, float, Colour> colourAt) =>
        new(name, Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = order, MainTexture = Sea.Paint(name, 512, 64, colourAt) };

    /// <summary>Bright threads that the current draws out.</summary>
    static Colour Streaks(float along, float up)
    {
        var row = MathF.Floor(up * 13);
        // The row's hash shifts its 14 cells, so threads in neighbouring rows don't line up. With
        // a cell hash of 0.5 the divisor below is 0.45: the thread fills the first 45% of the cell
        // and tapers at both ends, where the sine is 0.
        var at = along * 14 + 5 * FacetMesh.Hash(row, 1);
        var part = (at - MathF.Floor(at)) / (0.25f + 0.4f * FacetMesh.Hash(row, MathF.Floor(at)));
        var thin = MathF.Abs(up * 13 - row - 0.5f) * 2;
        return Colour.Hex("#F2FFFB").WithAlpha(part < 1 && thin < MathF.Sin(MathF.PI * part) * 0.7f ? 0.7f : 0);
    }

    /// <summary>A brook under thin ice.</summary>
    [Asset("Sounds/river")]
    static Sound Murmur() => Track.Cook("river", 5, -27, t =>
    {
        // Lasts 6, which is the sound's length of 5 plus the seam of 1.
        t.Noise(0, 6, 900, 900, 0.3f, 0.5f, 0, 0, 0.5f);
        for (var i = 0; i < 70; i++)
        {
            var pitch = 420 + 900 * FacetMesh.Hash(i, 31);
            t.Tone(5.8f * FacetMesh.Hash(i, 32), 0.07f, pitch, pitch * 1.4f, 0.2f, Wave.Sine, 0.01f, 4, FacetMesh.Hash(i, 33) - 0.5f);
        }
    }, seam: 1);
}
