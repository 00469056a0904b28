namespace Vornhale.Engine;

/// <summary>A picture in memory, one <see cref="Colour.ToRgba32"/> a pixel, top row first.</summary>
public class Texture(string name, int width, int height) : GraphicsAsset(name)
{
    /// <summary>Cannot be seen. Widgets and surfaces without any texture are plain white instead.</summary>
    public static readonly Texture Nothing = new("Nothing", 1, 1) { Pixels = [0] };

    public int Width { get; protected set; } = width;

    public int Height { get; protected set; } = height;

    public virtual uint[] Pixels { get; set; } = [];

    /// <summary>One byte a pixel instead, which shaders read as red: for fields of distances.</summary>
    public virtual byte[]? Distances => null;

    /// <summary>False while it is still being painted: whoever draws it then waits for that.</summary>
    public virtual bool IsReady => true;

    public override long ByteCount => Distances?.Length ?? (long)Pixels.Length * sizeof(uint);

    public bool Smooth { get; set; } = true;

    public bool Repeats { get; set; }

    protected override void DropOriginal() => Pixels = [];
}

/// <summary>A texture that cameras draw into; colour, depth, and several samples a pixel.</summary>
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
