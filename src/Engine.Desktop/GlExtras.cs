using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>The few graphics calls that Raylib does not offer. Without them, render textures have only one sample per pixel, and clearing is slower.</summary>
static unsafe class GlExtras
{
    public const uint Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, Renderbuffer = 0x8D41;
    const uint Colour0 = 0x8CE0, Depth = 0x8D00, Rgba8 = 0x8058, Depth24 = 0x81A6, ColourBit = 0x4000, DepthBit = 0x100, StencilBit = 0x400,
        RendererName = 0x1F01, Nearest = 0x2600;

    static readonly delegate* unmanaged<int, uint*, void> s_genRenderbuffers, s_deleteRenderbuffers;
    static readonly delegate* unmanaged<uint, uint, void> s_bindRenderbuffer, s_bindFramebuffer;
    static readonly delegate* unmanaged<uint, int, uint, int, int, void> s_storage;
    static readonly delegate* unmanaged<uint, uint, uint, uint, void> s_attach;
    static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> s_blit;
    static readonly delegate* unmanaged<uint, void> s_clear;
    static readonly delegate* unmanaged<uint, byte*> s_getString;

    public static bool IsAvailable { get; }

    /// <summary>Whether the processor draws, in place of a graphics card.</summary>
    public static bool IsSoftware
    {
        get
        {
            var name = s_getString == null ? "" : Marshal.PtrToStringUTF8((nint)s_getString(RendererName)) ?? "";
            return name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("Software") || name.Contains("SwiftShader")
                || name.Contains("Basic Render") || name.Contains("GDI Generic");
        }
    }

    static GlExtras()
    {
        var file = OperatingSystem.IsWindows() ? "opengl32.dll" : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
            : "libGL.so.1";
        if (!NativeLibrary.TryLoad(file, out var library)) return;
        delegate* unmanaged<byte*, nint> find = null;
        if (NativeLibrary.TryGetExport(library, OperatingSystem.IsWindows() ? "wglGetProcAddress" : "glXGetProcAddressARB", out var finder))
            find = (delegate* unmanaged<byte*, nint>)finder;

        nint Get(string name)
        {
            if (find != null)
                fixed (byte* text = System.Text.Encoding.ASCII.GetBytes(name + "\0"))
                    if (find(text) is var found and (< -1 or > 3)) return found; // Windows has several ways to say no
            return NativeLibrary.TryGetExport(library, name, out var exported) ? exported : 0;
        }

        s_genRenderbuffers = (delegate* unmanaged<int, uint*, void>)Get("glGenRenderbuffers");
        s_deleteRenderbuffers = (delegate* unmanaged<int, uint*, void>)Get("glDeleteRenderbuffers");
        s_bindRenderbuffer = (delegate* unmanaged<uint, uint, void>)Get("glBindRenderbuffer");
        s_bindFramebuffer = (delegate* unmanaged<uint, uint, void>)Get("glBindFramebuffer");
        s_storage = (delegate* unmanaged<uint, int, uint, int, int, void>)Get("glRenderbufferStorageMultisample");
        s_attach = (delegate* unmanaged<uint, uint, uint, uint, void>)Get("glFramebufferRenderbuffer");
        s_blit = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)Get("glBlitFramebuffer");
        s_clear = (delegate* unmanaged<uint, void>)Get("glClear");
        s_getString = (delegate* unmanaged<uint, byte*>)Get("glGetString");
        IsAvailable = s_genRenderbuffers != null && s_deleteRenderbuffers != null && s_bindRenderbuffer != null && s_bindFramebuffer != null
            && s_storage != null && s_attach != null && s_blit != null;
    }

    /// <summary>
    /// Clears depth, and colour if wanted. Also clears the unused stencil bits, which share their words with depth: leaving them alone would take three times
    /// as long on a computer without a graphics card.
    /// </summary>
    public static void Clear(bool colour)
    {
        if (s_clear != null)
        {
            s_clear(DepthBit | StencilBit | (colour ? ColourBit : 0));
            return;
        }
        if (!colour) Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        if (!colour) Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>Gives a framebuffer a colour and a depth buffer with several samples per pixel; returns the colour buffer.</summary>
    public static uint AttachBuffers(uint framebuffer, int samples, int width, int height)
    {
        s_bindFramebuffer(Framebuffer, framebuffer);
        var buffers = stackalloc uint[2];
        s_genRenderbuffers(2, buffers);
        for (var i = 0; i < 2; i++)
        {
            s_bindRenderbuffer(Renderbuffer, buffers[i]);
            s_storage(Renderbuffer, samples, i == 0 ? Rgba8 : Depth24, width, height);
            s_attach(Framebuffer, i == 0 ? Colour0 : Depth, Renderbuffer, buffers[i]);
        }
        s_bindFramebuffer(Framebuffer, 0);
        return buffers[0];
    }

    public static void DeleteBuffer(uint buffer) => s_deleteRenderbuffers(1, &buffer);

    /// <summary>Blends the samples of one framebuffer into the pixels of another.</summary>
    public static void Resolve(uint from, uint to, int width, int height)
    {
        s_bindFramebuffer(ReadFramebuffer, from);
        s_bindFramebuffer(DrawFramebuffer, to);
        s_blit(0, 0, width, height, 0, 0, width, height, ColourBit, Nearest);
        s_bindFramebuffer(Framebuffer, 0);
    }
}
