using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>Draws the lists of the cameras with Rlgl. Neighbours in a list that share mesh and material become one call.</summary>
sealed unsafe class DesktopGraphics : IGraphics
{
    [StructLayout(LayoutKind.Sequential)]
    struct Instance
    {
        public Vector4 x, y, z, tint;
    }

    const int InstanceSize = 64;
    const int CullFront = 0, CullBack = 1;

    // What was not drawn for this many frames leaves the card's memory; it comes back when needed.
    const int FramesUnused = 900;

    static readonly Colour s_ink = Colour.Hex("#2B3268");

    // Each stays as long as somebody knows its original.
    readonly List<(WeakReference<GraphicsAsset> Original, GpuCopy Copy)> m_copies = [];
    readonly Dictionary<int, ShaderProgram> m_programs = [];
    readonly Func<(int Width, int Height)> m_windowSize;

    readonly Mesh m_skyMesh = MakeSkyMesh();
    readonly Texture m_white = new("white", 1, 1) { Pixels = [uint.MaxValue] }, m_nothing = new("nothing", 1, 1) { Pixels = [0] };
    Texture? m_cracks;

    // Several buffers in turn: the card may still read the last frame's.
    readonly uint[] m_instanceBuffers = new uint[3];
    Instance[] m_instances = new Instance[512];
    int m_instanceRoom;
    long m_frame, m_view;

    ShaderProgram? m_sky, m_program;
    Material? m_material;
    int m_width, m_height;

    // To clear a whole picture is work, too: it is put off until something needs it.
    bool m_isUntouched, m_owesDepth;

    // The window has one sample a pixel; smooth edges are drawn here first.
    readonly RenderTexture m_smooth = new("window", 1, 1, samples: 4);
    bool m_isSmooth, m_isHidden;

    public DesktopGraphics(Func<(int, int)> windowSize) => m_windowSize = windowSize;

    public bool IsSoftware { get; } = GlExtras.IsSoftware;

    public bool SmoothsEdges { get; set; }

    /// <summary>Nobody will see the next frames in the window. Targets are drawn all the same.</summary>
    public bool SkipsWindow { get; set; }

    public void BeginFrame()
    {
        m_frame++;
        m_isSmooth = SmoothsEdges && GlExtras.IsAvailable;
        m_isHidden = SkipsWindow;
        m_isUntouched = true;
        if (m_frame % 64 == 0) FreeUnused();
    }

    public void EndFrame()
    {
        Bind(null);
        if (m_isUntouched && !m_isHidden) Clear(ClearMode.ColourAndDepth, s_ink);
        Show();
    }

    void Show()
    {
        if (m_isSmooth && !m_isHidden) GlExtras.Resolve(Find(m_smooth).DrawFramebuffer, 0, m_width, m_height);
    }

    public void Draw(in CameraView view, ReadOnlySpan<DrawItem> items)
    {
        if (m_isHidden && view.target is null) return;
        if (m_isSmooth && view.target is null && IsFlat(items))
        {
            // Lettering and icons are smooth by themselves: they go straight into the window, where a pixel has one sample.
            Bind(null);
            if (!m_isUntouched) Show();
            m_isSmooth = false;
        }
        m_view++;
        var target = Bind(view.target);
        if (m_isUntouched && target is null)
        {
            m_isUntouched = false;
            if (view.clear is ClearMode.Depth or ClearMode.Nothing) Clear(ClearMode.ColourAndDepth, s_ink);
            else Clear(view.clear, view.clearColour);
        }
        else if (view.clear == ClearMode.Depth)
        {
            m_owesDepth = true;
        }
        else
        {
            Clear(view.clear, view.clearColour);
        }

        var owesSky = view.clear == ClearMode.Sky;
        if (items.Length > 0)
        {
            var buffer = WriteInstances(items);
            var viewProjection = view.view * view.projection;
            m_material = null;
            m_program = null;
            for (var i = 0; i < items.Length;)
            {
                ref readonly var first = ref items[i];
                var mirrored = IsMirrored(first.world);
                var end = i + 1;
                while (end < items.Length && ReferenceEquals(items[end].mesh, first.mesh) && ReferenceEquals(items[end].material, first.material)
                    && IsMirrored(items[end].world) == mirrored) end++;

                var mesh = Find(first.mesh);
                if (mesh.Count > 0)
                {
                    if (owesSky && IsBlended(first.material))
                    {
                        DrawSky(view);
                        owesSky = false;
                        m_material = null;
                        m_program = null;
                    }
                    Use(first.material, view, viewProjection);
                    if (first.material.Shading == Shading.Ice) SetBlock(m_program!, first.mesh.bounds);
                    Rlgl.SetCullFace(mirrored != view.flipsCulling ? CullBack : CullFront);
                    mesh.Draw(buffer, i, end - i, InstanceSize);
                }
                i = end;
            }
        }
        if (owesSky) DrawSky(view);
        m_owesDepth = false;
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        target?.Finish();
        if (target is not null) Bind(null);
    }

    static bool IsFlat(ReadOnlySpan<DrawItem> items)
    {
        foreach (ref readonly var item in items)
            if (item.material.Shading is not (Shading.Picture or Shading.DistanceField or Shading.Transition or Shading.Blur)) return false;
        return items.Length > 0;
    }

    static bool IsMirrored(in Matrix4x4 m) =>
        Vector3.Dot(Vector3.Cross(new Vector3(m.M11, m.M12, m.M13), new Vector3(m.M21, m.M22, m.M23)), new Vector3(m.M31, m.M32, m.M33)) < 0;

    uint WriteInstances(ReadOnlySpan<DrawItem> items)
    {
        if (m_instances.Length < items.Length) m_instances = new Instance[items.Length * 2];
        for (var i = 0; i < items.Length; i++)
        {
            ref readonly var item = ref items[i];
            ref readonly var m = ref item.world;
            ref var instance = ref m_instances[i];
            instance.x = new Vector4(m.M11, m.M21, m.M31, m.M41);
            instance.y = new Vector4(m.M12, m.M22, m.M32, m.M42);
            instance.z = new Vector4(m.M13, m.M23, m.M33, m.M43);
            instance.tint = (item.tint * item.material.Colour).ToVector4();
        }
        if (m_instanceRoom < items.Length) MakeInstanceBuffers();
        var buffer = m_instanceBuffers[m_view % m_instanceBuffers.Length];
        fixed (Instance* data = m_instances) Rlgl.UpdateVertexBuffer(buffer, data, items.Length * InstanceSize, 0);
        return buffer;
    }

    void MakeInstanceBuffers()
    {
        m_instanceRoom = m_instances.Length;
        for (var i = 0; i < m_instanceBuffers.Length; i++)
        {
            if (m_instanceBuffers[i] != 0) Rlgl.UnloadVertexBuffer(m_instanceBuffers[i]);
            m_instanceBuffers[i] = Rlgl.LoadVertexBuffer(null, m_instanceRoom * InstanceSize, true);
        }
    }

    // ---- materials ----

    void Use(Material material, in CameraView view, in Matrix4x4 viewProjection)
    {
        if (ReferenceEquals(material, m_material)) return;
        m_material = material;
        var texture = material.MainTexture;
        var program = ProgramFor(material.Shading, texture is not null || material.Shading == Shading.Blend);
        if (!ReferenceEquals(program, m_program)) Rlgl.EnableShader(program.id);
        m_program = program;
        if (program.viewNumber != m_view)
        {
            program.viewNumber = m_view;
            SetView(program, view, viewProjection);
        }

        program.Set("texTransform", new Vector4(material.MainTextureOffset, material.MainTextureScale.X, material.MainTextureScale.Y));
        switch (material.Shading)
        {
            case Shading.Lit:
                program.Set("emission", material.GetFloat("_Emission"));
                program.Set("twoSided", material.IsTwoSided ? 1 : 0);
                break;
            case Shading.Blend:
                program.Set("ratio", material.GetFloat("_Ratio"));
                program.SetTexture("otherTexture", 1, Find(material.GetTexture("_OtherTex") ?? m_white).Id);
                goto case Shading.Lit;
            case Shading.Ice:
                var point = material.GetVector("_CrackPoint", new Vector4(0.62f, 0.6f, 0, 0));
                program.Set("emission", material.GetFloat("_Emission", 0.6f));
                program.Set("crackPoint", new Vector2(point.X, point.Y));
                program.Set("cracks", new Vector3(1 - material.GetFloat("_Cutoff", 1), 1 - material.GetFloat("_OverlayCutoff", 1), material.GetFloat("_OverlayAlpha")));
                program.SetTexture("crackTexture", 1, Find(m_cracks ??= IceCracks.Draw()).Id);
                break;
            case Shading.Water:
                program.Set("foamColour", material.GetColour("_FoamColor", Colour.White).ToVector4());
                program.Set("pixel", Vector2.One / new Vector2(m_width, m_height));
                program.Set("foamWidth", material.GetFloat("_FoamWidth", 1) / MaxDepth(material));
                program.SetTexture("depthTexture", 1, material.GetTexture("_DepthTexture") is { } depth ? Find(depth).Id : Find(m_nothing).Id);
                goto case Shading.Depth;
            case Shading.Depth:
                program.Set("depthScale", 1 / MaxDepth(material));
                break;
            case Shading.Transition:
                var pattern = material.GetTexture("_PatternTex");
                program.Set("transition", new Vector4(material.GetFloat("_Cutoff"), material.GetFloat("_Softness"), pattern is null ? 0 : 1, m_width / (float)m_height));
                program.SetTexture("patternTexture", 1, Find(pattern ?? m_white).Id);
                break;
            case Shading.Blur:
                program.Set("blurStep", new Vector2(material.GetFloat("_Radius", 12)) / new Vector2(m_width, m_height));
                break;
        }
        program.SetTexture("mainTexture", 0, Find(texture ?? m_white).Id);

        // Interface and covers lie in their draw order alone; models between them may poke out as far as they like.
        if ((material.Shading is Shading.Picture or Shading.DistanceField or Shading.Transition or Shading.Blur) && material.GetFloat("_DepthTest") == 0) Rlgl.DisableDepthTest();
        else
        {
            if (m_owesDepth) Clear(ClearMode.Depth, default);
            m_owesDepth = false;
            Rlgl.EnableDepthTest();
        }
        if (IsBlended(material))
        {
            Rlgl.EnableColorBlend();
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
            Rlgl.DisableDepthMask();
        }
        else
        {
            Rlgl.DisableColorBlend();
            Rlgl.EnableDepthMask();
        }
        if (material.IsTwoSided) Rlgl.DisableBackfaceCulling();
        else Rlgl.EnableBackfaceCulling();
    }

    static float MaxDepth(Material material) => Math.Max(0.001f, material.GetFloat("_MaxDepth", 50));

    /// <summary>Cracks run once across a block, however large it is.</summary>
    static void SetBlock(ShaderProgram program, in Bounds bounds)
    {
        program.Set("blockMin", bounds.Min);
        program.Set("blockSize", Vector3.Max(bounds.Size, new Vector3(0.001f)));
    }

    static bool IsBlended(Material material) => material.IsTransparent || material.Shading >= Shading.Glow;

    static void SetView(ShaderProgram program, in CameraView view, in Matrix4x4 viewProjection)
    {
        program.Set("viewProjection", viewProjection);
        program.Set("eye", view.eye);
        program.Set("forward", -new Vector3(view.view.M13, view.view.M23, view.view.M33));
        program.Set("sunDirection", Vector3.Normalize(view.light.sunDirection));
        program.Set("sunColour", view.light.sunColour, 0.74f);
        program.Set("shadeBelow", view.light.shadeBelow, view.light.ambientStrength);
        program.Set("shadeAbove", view.light.shadeAbove, view.light.ambientStrength);
        program.Set("fogColour", view.light.fogColour);

        // High up the haze takes on the colour of the shade.
        program.Set("fogAbove", Colour.Lerp(view.light.fogColour, view.light.shadeAbove, 0.8f));

        // No haze on figures of the interface: an orthographic camera stands anywhere.
        var isFlat = view.projection.M44 == 1;
        program.Set("fogRange", new Vector2(view.light.fogStart, isFlat ? 0 : 1 / Math.Max(0.001f, view.light.fogEnd - view.light.fogStart)));
    }

    ShaderProgram ProgramFor(Shading shading, bool textured)
    {
        var key = (int)shading * 2 + (textured ? 1 : 0);
        if (m_programs.TryGetValue(key, out var program)) return program;
        var fragment = shading switch
        {
            Shading.DistanceField => Shaders.DistanceField,
            Shading.Transition => Shaders.Transition,
            Shading.Blur => Shaders.Blur,
            Shading.Ice => Shaders.Ice,
            Shading.Water => Shaders.Water,
            Shading.Depth => Shaders.Depth,
            _ => Shaders.Surface,
        };
        var defines = shading switch
        {
            Shading.Lit => "#define LIT\n#define FOG\n",
            Shading.Unlit => "#define FOG\n",
            Shading.Blend => "#define LIT\n#define FOG\n#define BLEND\n",
            Shading.Ice => "#define LIT\n#define FOG\n#define ICE\n",
            Shading.Water => "#define FOG\n#define DEPTH\n",
            Shading.Depth => "#define DEPTH\n",
            Shading.Glow => "#define GLOW\n",
            Shading.DistanceField => "#define DISTANCE\n",
            _ => "",
        };
        if (textured) defines += "#define TEXTURED\n";
        try { program = new ShaderProgram(shading.ToString(), Shaders.Vertex, fragment, defines); }
        catch (InvalidOperationException e) when (shading != Shading.Plain)
        {
            // Told once; a plain surface is better than none.
            Log.Error(e.Message);
            program = ProgramFor(Shading.Plain, textured);
        }
        return m_programs[key] = program;
    }

    /// <summary>Fills what the solid things have left free; before those that shine through.</summary>
    void DrawSky(in CameraView view)
    {
        if (m_instanceRoom == 0) MakeInstanceBuffers();
        m_sky ??= new ShaderProgram("Sky", Shaders.SkyVertex, Shaders.Sky, "");
        Rlgl.EnableShader(m_sky.id);

        // The ray through a point of the picture is the middle one plus shares of these two. An orthographic eye paints the sky of a usual lens.
        ref readonly var p = ref view.projection;
        var isFlat = p.M34 == 0;
        var scaleX = isFlat ? 4.5f * m_height / m_width : MathF.CopySign(MathF.Max(MathF.Abs(p.M11), 0.01f), p.M11);
        var scaleY = isFlat ? 4.5f : MathF.CopySign(MathF.Max(MathF.Abs(p.M22), 0.01f), p.M22);
        ref readonly var v = ref view.view;
        var right = new Vector3(v.M11, v.M21, v.M31) / scaleX;
        var up = new Vector3(v.M12, v.M22, v.M32) / scaleY;
        var forward = -new Vector3(v.M13, v.M23, v.M33);
        m_sky.Set("rayMiddle", isFlat ? forward : forward + right * p.M31 + up * p.M32);
        m_sky.Set("rayRight", right);
        m_sky.Set("rayUp", up);
        m_sky.Set("viewProjection", view.view * view.projection);
        m_sky.Set("eye", view.eye);
        m_sky.Set("skyTop", view.light.skyTop);
        m_sky.Set("skyMiddle", view.light.skyMiddle);
        m_sky.Set("skyHorizon", view.light.skyHorizon);
        m_sky.Set("discColour", view.light.sunDiscColour.ToVector4());
        m_sky.Set("disc", new Vector4(Vector3.Normalize(view.light.sunDiscDirection), view.light.sunDiscSize));

        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        Find(m_skyMesh).Draw(m_instanceBuffers[0], 0, 1, InstanceSize);
    }

    static Mesh MakeSkyMesh()
    {
        const int Columns = 32, Rows = 24, Edges = 48;
        var positions = new List<Vector3>();
        var triangles = new List<int>();
        for (var y = 0; y <= Rows; y++)
            for (var x = 0; x <= Columns; x++)
            {
                var corner = positions.Count;
                positions.Add(new Vector3(x * 2f / Columns - 1, y * 2f / Rows - 1, 0));
                if (x < Columns && y < Rows) triangles.AddRange([corner, corner + Columns + 1, corner + Columns + 2, corner, corner + Columns + 2, corner + 1]);
            }
        var middle = positions.Count;
        positions.Add(new Vector3(0, 0, 1));
        for (var i = 0; i < Edges; i++)
        {
            positions.Add(new Vector3(MathF.Cos(i * MathF.Tau / Edges), MathF.Sin(i * MathF.Tau / Edges), 1));
            triangles.AddRange([middle, middle + 1 + i, middle + 1 + (i + 1) % Edges]);
        }
        return new Mesh("sky") { positions = [.. positions], triangles = [.. triangles] };
    }

    // ---- what the card holds ----

    GpuMesh Find(Mesh mesh)
    {
        var copy = mesh.PlatformCopy as GpuMesh ?? Hold(mesh, new GpuMesh());
        copy.lastUsed = m_frame;
        copy.Update(mesh);
        return copy;
    }

    GpuTexture Find(Texture texture)
    {
        var copy = texture.PlatformCopy as GpuTexture ?? Hold(texture, new GpuTexture());
        copy.lastUsed = m_frame;
        copy.Update(texture);
        return copy;
    }

    T Hold<T>(GraphicsAsset asset, T copy) where T : GpuCopy
    {
        asset.PlatformCopy = copy;
        m_copies.Add((new WeakReference<GraphicsAsset>(asset), copy));
        return copy;
    }

    public void Prepare(Texture texture) => Find(texture);

    public void Release(Asset asset)
    {
        if (asset is not GraphicsAsset { PlatformCopy: GpuCopy copy } original) return;
        copy.Free();
        original.PlatformCopy = null;
        m_copies.RemoveAll(entry => ReferenceEquals(entry.Copy, copy));
    }

    void FreeUnused()
    {
        var oldest = m_frame - FramesUnused;
        for (var i = m_copies.Count - 1; i >= 0; i--)
        {
            var (weak, copy) = m_copies[i];
            if (weak.TryGetTarget(out var original))
            {
                // What has no original left, or was drawn here, could not come back.
                if (copy.lastUsed >= oldest || original.isFinished || original is RenderTexture) continue;
                original.PlatformCopy = null;
            }
            copy.Free();
            m_copies.RemoveAt(i);
        }
    }

    // ---- targets ----

    GpuTexture? Bind(RenderTexture? target)
    {
        if (target is null)
        {
            (m_width, m_height) = m_windowSize();
            if (m_isSmooth)
            {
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
        Rlgl.EnableDepthMask();
        if (mode == ClearMode.ColourAndDepth)
        {
            // Straight into the picture, where colours are multiplied by their alpha.
            var c = (colour with { R = colour.R * colour.A, G = colour.G * colour.A, B = colour.B * colour.A }).ToRgba32();
            Rlgl.ClearColor((byte)c, (byte)(c >> 8), (byte)(c >> 16), (byte)(c >> 24));
        }
        GlExtras.Clear(colour: mode == ClearMode.ColourAndDepth);
    }

    public uint[] ReadPixels(RenderTexture? source, int x, int y, int width, int height)
    {
        var result = new uint[width * height];
        if (source is null && m_isSmooth)
        {
            // Read directly, some drivers would hand out one of the samples.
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
            for (var column = Math.Max(0, -x); column < width && x + column < fullWidth; column++)
                result[row * width + column] = pixels[line + x + column];
        }
        Raylib.MemFree(pixels);
        return result;
    }

    /// <summary>Writes plain letters over the finished picture: captions for those who look at many things at once.</summary>
    public void Caption(string text, int size)
    {
        Bind(null);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        var width = Raylib.MeasureText(text, size);
        if (width > m_width - 16) size = Math.Max(10, size * (m_width - 16) / width);
        Raylib.DrawRectangle(0, m_height - size - 12, m_width, size + 12, new Color(35, 42, 92, 200));
        Raylib.DrawText(text, 8, m_height - size - 6, size, Color.White);
        Rlgl.DrawRenderBatchActive();
        Show();
    }

    public void Free()
    {
        foreach (var (weak, copy) in m_copies)
        {
            copy.Free();
            if (weak.TryGetTarget(out var original)) original.PlatformCopy = null;
        }
        foreach (var program in m_programs.Values) Rlgl.UnloadShaderProgram(program.id);
        if (m_sky is not null) Rlgl.UnloadShaderProgram(m_sky.id);
        foreach (var buffer in m_instanceBuffers)
            if (buffer != 0) Rlgl.UnloadVertexBuffer(buffer);
        m_copies.Clear();
        m_programs.Clear();
    }
}
