using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>A texture in the graphics card's memory; for a target also the buffers that it is drawn in.</summary>
sealed unsafe class GpuTexture : GpuCopy
{
    const int WrapS = 0x2802, WrapT = 0x2803, MagFilter = 0x2800, MinFilter = 0x2801;
    const int Nearest = 0x2600, Linear = 0x2601, Trilinear = 0x2703, Repeat = 0x2901, Clamp = 0x812F;

    // Large pictures go over in bands, or the longest of them would hold its memory twice for good.
    const int LargestBand = 256 * 1024;

    static uint[] s_rows = [];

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

    // Optimised from the first call: the interface's atlas has millions of pixels and is wanted in the first frame.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Upload(Texture texture)
    {
        int width = Math.Max(1, texture.Width), height = Math.Max(1, texture.Height), size = width * height;
        var distances = texture.Distances;
        var pixels = distances is null ? texture.Pixels : [];
        var format = distances is null ? PixelFormat.UncompressedR8G8B8A8 : PixelFormat.UncompressedGrayscale;
        if (Id == 0 || width != m_width || height != m_height)
        {
            Free();
            Id = Rlgl.LoadTexture(null, width, height, format, 1);
        }

        // The card wants the lowest row first. Colours are multiplied by their alpha, so that no fringe shows around pictures that are drawn smaller.
        var band = Math.Clamp(LargestBand / width, 1, height);
        if (s_rows.Length < band * width) s_rows = new uint[band * width];
        for (var first = 0; first < height; first += band)
        {
            var rows = Math.Min(band, height - first);
            for (var y = 0; y < rows; y++)
            {
                var from = (height - 1 - first - y) * width;
                if (distances is not null)
                {
                    distances.AsSpan(from, width).CopyTo(MemoryMarshal.AsBytes(s_rows.AsSpan()).Slice(y * width, width));
                    continue;
                }
                var row = s_rows.AsSpan(y * width, width);
                if (pixels.Length < from + width) row.Fill(uint.MaxValue);
                else Premultiply(pixels.AsSpan(from, width), row);
            }
            fixed (uint* data = s_rows) Rlgl.UpdateTexture(Id, 0, first, width, rows, format, data);
        }
        (m_width, m_height) = (width, height);
        texture.GiveBack();
        var filter = texture.Smooth ? Linear : Nearest;
        if (texture.Smooth && size > 64)
        {
            int levels;
            Rlgl.GenTextureMipmaps(Id, width, height, format, &levels);
            filter = Trilinear;
        }
        SetParameters(texture, filter);
    }

    void SetParameters(Texture texture, int minFilter)
    {
        var wrap = texture.Repeats ? Repeat : Clamp;
        Rlgl.TextureParameters(Id, WrapS, wrap);
        Rlgl.TextureParameters(Id, WrapT, wrap);
        Rlgl.TextureParameters(Id, MagFilter, texture.Smooth ? Linear : Nearest);
        Rlgl.TextureParameters(Id, MinFilter, minFilter);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Premultiply(ReadOnlySpan<uint> from, Span<uint> to)
    {
        for (var i = 0; i < from.Length; i++)
        {
            var c = from[i];
            var a = c >> 24;
            to[i] = a switch
            {
                0 => 0,
                255 => c,
                _ => ((c & 255) * a + 127) / 255 | ((c >> 8 & 255) * a + 127) / 255 << 8 | ((c >> 16 & 255) * a + 127) / 255 << 16 | a << 24,
            };
        }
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

        // The collector sees a few bytes where there are megabytes: without a word it would let forgotten targets lie for minutes.
        m_pressure = width * height * 4L * (m_sampleFramebuffer != 0 ? 9 : 2);
        GC.AddMemoryPressure(m_pressure);
    }

    /// <summary>After drawing: makes the texture show it.</summary>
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
        if (m_framebuffer != 0) Rlgl.UnloadFramebuffer(m_framebuffer); // takes the depth buffer along
        if (m_sampleFramebuffer != 0) FreeSamples();
        Rlgl.UnloadTexture(Id);
        if (m_pressure > 0) GC.RemoveMemoryPressure(m_pressure);
        m_pressure = 0;
        Id = m_framebuffer = m_depth = m_sampleFramebuffer = 0;
    }
}
