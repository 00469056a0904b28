/*
 * Chooses where drawing goes, clears it, and reads finished pixels back. Bind also sets m_width
 * and m_height, from which materials and sky take pixel size and aspect, so it must run before
 * them. When edges are smoothed, drawing for the window goes into m_smooth instead, and ReadPixels
 * has to finish that before it can read it.
 */
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

// The targets to draw into, and what can be read back from them.
sealed unsafe partial class DesktopGraphics
{
    /// <summary>
    /// Returns null for the window, even if m_smooth takes its place.
    /// </summary>
    GpuTexture? Bind(RenderTexture? target)
    {
        if (target is null)
        {
            (m_width, m_height) = m_windowSize();
            if (m_isSmooth)
            {
                // The smooth target follows the window's size, checked at each bind.
                if (m_smooth.Width != m_width || m_smooth.Height != m_height) m_smooth.Resize(m_width, m_height);
                Rlgl.EnableFramebuffer(Find(m_smooth).DrawFramebuffer);
            }
            else
            {
                Rlgl.DisableFramebuffer();
            }
            Rlgl.Viewport(0, 0, m_width, m_height);
            return null;
        }
        var held = Find(target);
        (m_width, m_height) = (Math.Max(1, target.Width), Math.Max(1, target.Height));
        Rlgl.EnableFramebuffer(held.DrawFramebuffer);
        Rlgl.Viewport(0, 0, m_width, m_height);
        return held;
    }

    static void Clear(ClearMode mode, Colour colour)
    {
        if (mode == ClearMode.Nothing) return;
        // OpenGL leaves depth uncleared while depth writing is off, as it is after blended
        // materials. It stays on afterwards.
        Rlgl.EnableDepthMask();
        if (mode == ClearMode.ColourAndDepth)
        {
            // The colour goes straight into the picture, where all colours are multiplied by their alpha.
            var c = (colour with { R = colour.R * colour.A, G = colour.G * colour.A, B = colour.B * colour.A }).ToRgba32();
            Rlgl.ClearColor((byte)c, (byte)(c >> 8), (byte)(c >> 16), (byte)(c >> 24));
        }
        GlExtras.Clear(colour: mode == ClearMode.ColourAndDepth);
    }

    /// <summary>
    /// Counts y from the bottom, but returns the top row first. Whatever lies outside the source
    /// stays 0, as does everything if reading fails.
    /// </summary>
    public uint[] ReadPixels(RenderTexture? source, int x, int y, int width, int height)
    {
        var result = new uint[width * height];
        if (source is null && m_isSmooth)
        {
            // Blends the samples into the texture that is read below. For the window, this is not done after each frame.
            source = m_smooth;
            Find(source).Finish();
        }
        int fullWidth, fullHeight;
        uint* pixels;
        if (source is null)
        {
            (fullWidth, fullHeight) = m_windowSize();
            Rlgl.DisableFramebuffer();
            pixels = (uint*)Rlgl.ReadScreenPixels(fullWidth, fullHeight);
        }
        else
        {
            (fullWidth, fullHeight) = (source.Width, source.Height);
            pixels = (uint*)Rlgl.ReadTexturePixels(Find(source).Id, fullWidth, fullHeight, PixelFormat.UncompressedR8G8B8A8);
        }
        if (pixels is null) return result;
        for (var row = 0; row < height; row++)
        {
            var up = y + height - 1 - row;
            if (up < 0 || up >= fullHeight) continue;
            var line = (source is not null ? up : fullHeight - 1 - up) * fullWidth;
            // Skips columns left of the source: with x = -3, copying starts at column 3.
            for (var column = Math.Max(0, -x); column < width && x + column < fullWidth; column++)
                result[row * width + column] = pixels[line + x + column];
        }
        // The buffer was allocated by the native library, so the garbage collector does not free
        // it.
        Raylib.MemFree(pixels);
        return result;
    }

    /// <summary>Writes plain letters over the finished picture: captions for people who look at many things at once.</summary>
    public void Caption(string text, int size)
    {
        Bind(null);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        // The letters' colours are not multiplied by their alpha, unlike all others, so the usual
        // mode is restored below.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        var width = Raylib.MeasureText(text, size);
        // Shrinks long text to fit: 1000 wide at size 40 becomes size 20 in a window of 516. Below
        // size 10 it may run over the edge.
        if (width > m_width - 16) size = Math.Max(10, size * (m_width - 16) / width);
        Raylib.DrawRectangle(0, m_height - size - 12, m_width, size + 12, new Color(35, 42, 92, 200));
        Raylib.DrawText(text, 8, m_height - size - 6, size, Color.White);
        // Shapes and text are only queued until now; they must reach the picture before Show.
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Show();
    }
}
