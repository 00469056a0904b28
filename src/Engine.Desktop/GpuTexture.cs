using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>A texture in the graphics card's memory; for a render texture, also the buffers that cameras draw into.</summary>
sealed unsafe class GpuTexture : GpuCopy
{
    const int WrapS = 0x2802, WrapT = 0x2803, MagFilter = 0x2800, MinFilter = 0x2801;
    const int Nearest = 0x2600, Linear = 0x2601, Trilinear = 0x2703, Repeat = 0x2901, Clamp = 0x812F;

    int m_version = -1, m_width, m_height;
    uint m_framebuffer, m_depth, m_sampleFramebuffer, m_sampleColour;

    long m_pressure;

    public uint Id { get; private set; }

    /// <summary>What cameras draw into.</summary>
    public uint DrawFramebuffer => m_sampleFramebuffer != 0 ? m_sampleFramebuffer : m_framebuffer;

    public void Update(Texture texture)
    {
        if (m_version == texture.Version) return;
        m_version = texture.Version;
        if (texture is RenderTexture target) MakeTarget(target);
        else Upload(texture);
    }

    void Upload(Texture texture)
    {
        Free();
        int width = Math.Max(1, texture.Width), height = Math.Max(1, texture.Height);
        var distances = texture.Distances;
        var (format, channels) = distances is null ? (PixelFormat.UncompressedR8G8B8A8, 4) : (PixelFormat.UncompressedGrayscale, 1);
        var levels = texture.Smooth && width * height > 64 ? 1 + (int)Math.Log2(Math.Max(width, height)) : 1;
        var room = 0;
        for (var level = 0; level < levels; level++) room += Math.Max(1, width >> level) * Math.Max(1, height >> level) * channels;

        // Allocated outside the garbage collector's heap, as this is a lot of memory, and only needed for a moment.
        var memory = NativeMemory.Alloc((nuint)room);
        var data = new Span<byte>(memory, room);
        if (distances is null) Premultiply(texture.Pixels, MemoryMarshal.Cast<byte, uint>(data), width, height);
        else for (var y = 0; y < height; y++) distances.AsSpan((height - 1 - y) * width, width).CopyTo(data[(y * width)..]);
        AddLevels(data, width, height, channels, levels);
        Id = Rlgl.LoadTexture(memory, width, height, format, levels);
        NativeMemory.Free(memory);
        SetParameters(texture, levels > 1 ? Trilinear : texture.Smooth ? Linear : Nearest);
        texture.GiveBack();
    }

    // The loops over pixels are optimised from their first call: the interface's atlas has millions of pixels, and is needed while the title opens.

    /// <summary>
    /// Puts the lowest row first, as the card expects it. Multiplies colours by their alpha, so that no fringe shows around pictures that are drawn smaller.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Premultiply(ReadOnlySpan<uint> from, Span<uint> to, int width, int height)
    {
        for (var y = 0; y < height; y++)
        {
            var row = to.Slice(y * width, width);
            var start = (height - 1 - y) * width;
            if (from.Length < start + width)
            {
                row.Fill(uint.MaxValue);
                continue;
            }
            for (var x = 0; x < width; x++)
            {
                var c = from[start + x];
                var a = c >> 24;
                row[x] = a switch
                {
                    0 => 0,
                    255 => c,
                    _ => ((c & 255) * a + 127) / 255 | ((c >> 8 & 255) * a + 127) / 255 << 8 | ((c >> 16 & 255) * a + 127) / 255 << 16 | a << 24,
                };
            }
        }
    }

    /// <summary>
    /// Writes smaller copies of the picture right behind it in memory, each half as wide and high as the last. The driver could do this as well, but without a
    /// graphics card it would take a tenth of a second before it even began.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void AddLevels(Span<byte> data, int width, int height, int channels, int levels)
    {
        for (; levels > 1; levels--)
        {
            var next = data[(width * height * channels)..];
            int line = width * channels, right = width > 1 ? channels : 0, up = height > 1 ? line : 0;
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            for (var y = 0; y < height; y++)
                for (var x = 0; x < width; x++)
                    for (var k = 0; k < channels; k++)
                    {
                        var i = 2 * y * line + 2 * x * channels + k;
                        next[(y * width + x) * channels + k] = (byte)((data[i] + data[i + right] + data[i + up] + data[i + up + right] + 2) / 4);
                    }
            data = next;
        }
    }

    void SetParameters(Texture texture, int minFilter)
    {
        var wrap = texture.Repeats ? Repeat : Clamp;
        Rlgl.TextureParameters(Id, WrapS, wrap);
        Rlgl.TextureParameters(Id, WrapT, wrap);
        Rlgl.TextureParameters(Id, MagFilter, texture.Smooth ? Linear : Nearest);
        Rlgl.TextureParameters(Id, MinFilter, minFilter);
    }

    void MakeTarget(RenderTexture target)
    {
        Free();
        int width = m_width = Math.Max(1, target.Width), height = m_height = Math.Max(1, target.Height);
        Id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        SetParameters(target, target.Smooth ? Linear : Nearest);
        m_framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(m_framebuffer, Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (target.Samples > 1 && GlExtras.IsAvailable)
        {
            m_sampleFramebuffer = Rlgl.LoadFramebuffer();
            m_sampleColour = GlExtras.AttachBuffers(m_sampleFramebuffer, Math.Min(target.Samples, 4), width, height);

            // Rough edges are better than a black picture.
            if (!Rlgl.FramebufferComplete(m_sampleFramebuffer)) FreeSamples();
        }
        if (m_sampleFramebuffer == 0)
        {
            m_depth = Rlgl.LoadTextureDepth(width, height, true);
            Rlgl.FramebufferAttach(m_framebuffer, m_depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        }

        // The garbage collector sees a few bytes where there are megabytes: without this hint, it would leave forgotten targets in memory for minutes.
        m_pressure = width * height * 4L * (m_sampleFramebuffer != 0 ? 9 : 2);
        GC.AddMemoryPressure(m_pressure);
    }

    /// <summary>Makes the texture show what has been drawn into it. Call this after drawing.</summary>
    public void Finish()
    {
        if (m_sampleFramebuffer != 0) GlExtras.Resolve(m_sampleFramebuffer, m_framebuffer, m_width, m_height);
    }

    void FreeSamples()
    {
        GlExtras.DeleteBuffer(m_sampleColour);
        Rlgl.UnloadFramebuffer(m_sampleFramebuffer);
        m_sampleFramebuffer = 0;
    }

    public override void Free()
    {
        if (Id == 0) return;
        if (m_framebuffer != 0) Rlgl.UnloadFramebuffer(m_framebuffer); // also frees the depth buffer
        if (m_sampleFramebuffer != 0) FreeSamples();
        Rlgl.UnloadTexture(Id);
        if (m_pressure > 0) GC.RemoveMemoryPressure(m_pressure);
        m_pressure = 0;
        Id = m_framebuffer = m_depth = m_sampleFramebuffer = 0;
    }
}
