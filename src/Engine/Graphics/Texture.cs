namespace Vornhale.Engine;

/// <summary>A picture in memory, one <see cref="Colour.ToRgba32"/> per pixel, top row first.</summary>
public class Texture(string name, int width, int height) : GraphicsAsset(name)
{
    /// <summary>A texture that shows nothing. Widgets and surfaces without any texture are plain white instead.</summary>
    public static readonly Texture Nothing = new("Nothing", 1, 1) { Pixels = [0] };

    public int Width { get; protected set; } = width;

    public int Height { get; protected set; } = height;

    public virtual uint[] Pixels { get; set; } = [];

    /// <summary>For distance fields: one byte per pixel, used instead of <see cref="Pixels"/>. Shaders read it as red.</summary>
    public virtual byte[]? Distances => null;

    /// <summary>False while the picture is still being painted. Drawing it earlier means waiting until that is done.</summary>
    public virtual bool IsReady => true;

    public override long ByteCount => Distances?.Length ?? (long)Pixels.Length * sizeof(uint);

    public bool Smooth { get; set; } = true;

    public bool Repeats { get; set; }

    protected override void DropOriginal() => Pixels = [];
}

/// <summary>A texture that cameras draw into. It has colour and depth, and several samples per pixel if wanted.</summary>
public sealed class RenderTexture(string name, int width, int height, int samples = 1) : Texture(name, width, height)
{
    public int Samples { get; } = samples;

    public void Resize(int width, int height)
    {
        Width = width;
        Height = height;
        MarkChanged();
    }
}
