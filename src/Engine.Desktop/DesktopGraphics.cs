using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>Draws what each camera sees, with Rlgl. Neighbours in a camera's list that share mesh and material usually become one draw call.</summary>
sealed unsafe partial class DesktopGraphics : IGraphics
{
    [StructLayout(LayoutKind.Sequential)]
    struct Instance
    {
        public Vector4 x, y, z, tint;
    }

    const int InstanceSize = 64;
    const int CullFront = 0, CullBack = 1;

    // Copies not used for this many seconds are freed from the card, and made again when needed. Those that could not be made again stay.
    const int SecondsUnused = 15;

    static readonly Colour s_ink = Colour.Hex("#2B3268");

    // A copy is freed once the garbage collector has taken its original, if not earlier.
    readonly List<(WeakReference<GraphicsAsset> Original, GpuCopy Copy)> m_copies = [];
    readonly Dictionary<int, ShaderProgram> m_programs = [];
    readonly Func<(int Width, int Height)> m_windowSize;

    readonly Mesh m_skyMesh = MakeSkyMesh();
    readonly Texture m_white = new("white", 1, 1) { Pixels = [uint.MaxValue] }, m_nothing = new("nothing", 1, 1) { Pixels = [0] };
    Texture? m_cracks;

    // Several buffers are used in turn, as the card may still be reading the last one.
    readonly uint[] m_instanceBuffers = new uint[3];
    Instance[] m_instances = new Instance[512];
    int m_instanceRoom;
    long m_frame, m_view;

    ShaderProgram? m_sky, m_program;
    Material? m_material;
    int m_width, m_height;

    // Whether the window and the depth buffer still have to be cleared. That takes time, so it is put off until something needs it.
    bool m_isUntouched, m_owesDepth;

    // The window has only one sample per pixel, so smooth edges are drawn here first.
    readonly RenderTexture m_smooth = new("window", 1, 1, samples: 4);
    bool m_isSmooth, m_isHidden;

    public DesktopGraphics(Func<(int, int)> windowSize)
    {
        m_windowSize = windowSize;

        // All materials share this blend mode. It is not changed between draws, as that would unbind the shader.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    public bool IsSoftware { get; } = GlExtras.IsSoftware;

    public bool SmoothsEdges { get; set; }

    /// <summary>Whether to skip drawing in the window, as nobody will see the next frames. Render textures are drawn all the same.</summary>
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

    // ---- what the card holds ----

    GpuMesh Find(Mesh mesh)
    {
        var copy = mesh.PlatformCopy as GpuMesh ?? Hold(mesh, new GpuMesh());
        copy.lastUsed = Time.RealNowExact;
        copy.Update(mesh);
        return copy;
    }

    GpuTexture Find(Texture texture)
    {
        var copy = texture.PlatformCopy as GpuTexture ?? Hold(texture, new GpuTexture());
        copy.lastUsed = Time.RealNowExact;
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
        var oldest = Time.RealNowExact - SecondsUnused;
        for (var i = m_copies.Count - 1; i >= 0; i--)
        {
            var (weak, copy) = m_copies[i];
            if (weak.TryGetTarget(out var original))
            {
                // Copies that were used a moment ago stay. So do those that could not be made again, because the original has given up its data, or because
                // they were drawn here.
                if (copy.lastUsed >= oldest || original.isFinished || original is RenderTexture) continue;
                original.PlatformCopy = null;
            }
            copy.Free();
            m_copies.RemoveAt(i);
        }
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
