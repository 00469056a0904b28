using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vornhale.Engine;

/// <summary>One thing to draw, ready for the platform.</summary>
public struct DrawItem
{
    public Mesh mesh;
    public Material material;
    public Matrix4x4 world;
    public Colour tint;
}

/// <summary>What the platform needs to know about a camera before it draws.</summary>
public struct CameraView
{
    public Matrix4x4 view, projection;
    public Vector3 eye;
    public ClearMode clear;
    public Colour clearColour;
    public RenderTexture? target;
    public Lighting light;

    /// <summary>The view is mirrored, so front and back of triangles change places.</summary>
    public bool flipsCulling;
}

/// <summary>Collects what the cameras see, and hands it to the platform. Can also draw a mesh for a single frame, without an object.</summary>
public static class Drawing
{
    struct Loose
    {
        public Mesh mesh;
        public Material material;
        public Matrix4x4 world;
        public int layer;
    }

    static readonly List<Renderer> s_renderers = new(2048);
    static readonly List<Camera> s_cameras = [];
    static readonly List<Loose> s_loose = [];

    // Buffers for what one camera sees. They grow when needed, and are used again.
    static DrawItem[] s_found = new DrawItem[256], s_sorted = new DrawItem[256];
    static long[] s_keys = new long[256];
    static int[] s_places = new int[256];
    static int s_count;
    static Vector3 s_eye, s_forward;

    static readonly Mesh s_cover = MakeCover();

    const string EdgesKey = "SmoothEdges";

    /// <summary>
    /// Whether edges are smoothed, as chosen by the player. The default is yes with a graphics card, and no without one, as the processor would have more than
    /// twice the work.
    /// </summary>
    public static bool SmoothsEdges
    {
        get => Preferences.GetInt(EdgesKey, Runtime.Platform.Graphics.IsSoftware ? 0 : 1) != 0;
        set
        {
            Preferences.SetInt(EdgesKey, value ? 1 : 0, isChosen: true);
            Runtime.Platform.Graphics.SmoothsEdges = value;
        }
    }

    /// <summary>How many things the cameras drew in the last frame.</summary>
    public static int ItemsDrawn { get; private set; }

    /// <summary>Draws a mesh for this frame only, in every camera that sees the layer.</summary>
    public static void Mesh(Mesh mesh, Material material, in Matrix4x4 world, int layer = 0) =>
        s_loose.Add(new Loose { mesh = mesh, material = material, world = world, layer = layer });

    /// <summary>Paints a material over the whole window or target, now.</summary>
    public static void Cover(Material material, RenderTexture? target = null)
    {
        var view = new CameraView
        {
            view = Matrix4x4.Identity, projection = Matrix4x4.Identity, clear = ClearMode.Nothing, target = target,
            light = Lighting.World
        };
        s_sorted[0] = new DrawItem { mesh = s_cover, material = material, world = Matrix4x4.Identity, tint = Colour.White };
        Runtime.Platform.Graphics.Draw(view, s_sorted.AsSpan(0, 1));
    }

    internal static void Add(Renderer renderer)
    {
        renderer.m_drawIndex = s_renderers.Count;
        s_renderers.Add(renderer);
    }

    internal static void Remove(Renderer renderer)
    {
        var last = s_renderers[^1];
        s_renderers[renderer.m_drawIndex] = last;
        last.m_drawIndex = renderer.m_drawIndex;
        s_renderers.RemoveAt(s_renderers.Count - 1);
    }

    internal static void Add(Camera camera) => s_cameras.Add(camera);

    internal static void Remove(Camera camera) => s_cameras.Remove(camera);

    internal static void DrawFrame()
    {
        var graphics = Runtime.Platform.Graphics;
        ItemsDrawn = 0;
        graphics.BeginFrame();
        SortCameras();
        for (var i = 0; i < s_cameras.Count; i++)
        {
            try { DrawCamera(s_cameras[i]); }
            catch (Exception e) { Log.Exception(e); }
        }
        graphics.EndFrame();
    }

    /// <summary>
    /// Clears the meshes of this frame. Called late, as photos and screen transitions draw the scene again after the window, and need these meshes, too.
    /// </summary>
    internal static void EndFrame() => s_loose.Clear();

    // An insertion sort, as there are few cameras, and they are nearly always in order already. Cameras with equal orders keep their places.
    static void SortCameras()
    {
        for (var i = 1; i < s_cameras.Count; i++)
        {
            var camera = s_cameras[i];
            var k = i;
            for (; k > 0 && s_cameras[k - 1].order > camera.order; k--) s_cameras[k] = s_cameras[k - 1];
            s_cameras[k] = camera;
        }
    }

    internal static void DrawCamera(Camera camera)
    {
        camera.TellBeforeDraw();
        var view = new CameraView
        {
            view = camera.ViewMatrix,
            projection = camera.ProjectionMatrix,
            eye = camera.Object.Position,
            clear = camera.clear,
            clearColour = camera.clearColour,
            target = camera.target,
            light = camera.light ?? Lighting.World,
        };
        view.flipsCulling = view.projection.M11 * view.projection.M22 < 0;

        Collect(camera, view);
        Sort();
        ItemsDrawn += s_count;
        Runtime.Platform.Graphics.Draw(view, s_sorted.AsSpan(0, s_count));
        camera.TellAfterDraw();
    }

    static void Collect(Camera camera, in CameraView view)
    {
        s_count = 0;
        s_eye = view.eye;
        s_forward = camera.Object.Forward;
        if (camera.mask.IsEmpty) return;
        var frustum = new Frustum(view.view * view.projection);

        for (var i = 0; i < s_renderers.Count; i++)
        {
            var renderer = s_renderers[i];
            if (!camera.mask.Has(renderer.Object.Layer)) continue;
            var bounds = renderer.Bounds;
            if (!frustum.Sees(bounds) || renderer.MeshFor(camera) is not { } mesh) continue;
            var depth = DepthOf(bounds.Centre);
            var materials = renderer.materials;
            for (var k = 0; k < materials.Length; k++)
                if (PaintFor(camera, materials[k]) is { } material) Emit(mesh, material, renderer.DrawMatrix, renderer.tint, depth);
        }
        for (var i = 0; i < s_loose.Count; i++)
        {
            var loose = s_loose[i];
            if (!camera.mask.Has(loose.layer) || PaintFor(camera, loose.material) is not { } material) continue;

            // A mesh that is rewritten each frame may have an empty box: then it is always drawn.
            if (loose.mesh.bounds.Size != Vector3.Zero && !frustum.Sees(loose.mesh.bounds.Transformed(loose.world))) continue;
            Emit(loose.mesh, material, loose.world, Colour.White, DepthOf(Vector3.Transform(loose.mesh.bounds.Centre, loose.world)));
        }
    }

    static Material? PaintFor(Camera camera, Material? material) =>
        camera.replacement is not { } replacement ? material : material is { IsTransparent: false, Shading: < Shading.Glow } ? replacement : null;

    static float DepthOf(Vector3 point) => Math.Max(0, Vector3.Dot(point - s_eye, s_forward));

    static void Emit(Mesh mesh, Material material, in Matrix4x4 world, Colour tint, float depth)
    {
        if (s_count == s_found.Length) Grow();

        // Sorted by draw order, then solid before transparent. Transparent things go from far to near. Solid ones are grouped by material and mesh, so that the
        // platform can draw equal ones at once. Whatever is still equal keeps its order.
        var key = (long)Math.Clamp(material.DrawOrder, 0, 32767) << 48;
        if (material.IsTransparent) key |= (1L << 47) | ((long)(int.MaxValue - BitConverter.SingleToInt32Bits(depth)) << 16);
        else key |= ((long)(RuntimeHelpers.GetHashCode(material) & 0x7FFF) << 32) | ((long)(RuntimeHelpers.GetHashCode(mesh) & 0xFFFF) << 16);
        key |= (long)Math.Min(s_count, 0xFFFF);

        ref var item = ref s_found[s_count];
        item.mesh = mesh;
        item.material = material;
        item.world = world;
        item.tint = tint;
        s_keys[s_count] = key;
        s_places[s_count] = s_count++;
    }

    static void Grow()
    {
        var size = s_found.Length * 2;
        Array.Resize(ref s_found, size);
        Array.Resize(ref s_sorted, size);
        Array.Resize(ref s_keys, size);
        Array.Resize(ref s_places, size);
    }

    static void Sort()
    {
        Array.Sort(s_keys, s_places, 0, s_count);
        for (var i = 0; i < s_count; i++) s_sorted[i] = s_found[s_places[i]];
    }

    static Mesh MakeCover() => new("cover")
    {
        positions = [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)],
        texCoords = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        triangles = [0, 1, 2, 0, 2, 3],
        bounds = new Bounds(new(-1, -1, 0), new(1, 1, 0)),
    };
}

/// <summary>
/// The space that a camera sees, between four sides, a near plane and a far plane. The four sides are tested together, so one vector holds the x of all four,
/// another the y, and so on.
/// </summary>
readonly struct Frustum
{
    readonly Vector4 m_x, m_y, m_z, m_w, m_near, m_far;

    public Frustum(in Matrix4x4 m)
    {
        m_x = Sides(m.M11, m.M12, m.M14);
        m_y = Sides(m.M21, m.M22, m.M24);
        m_z = Sides(m.M31, m.M32, m.M34);
        m_w = Sides(m.M41, m.M42, m.M44);
        var depth = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        m_near = w + depth;
        m_far = w - depth;
    }

    /// <summary>Left, right, bottom, top.</summary>
    static Vector4 Sides(float across, float up, float w) => new(w + across, w - across, w + up, w - up);

    public bool Sees(in Bounds b)
    {
        Vector3 centre = b.Centre, half = b.Size * 0.5f;
        var inside = m_x * centre.X + m_y * centre.Y + m_z * centre.Z + m_w
            + Vector4.Abs(m_x) * half.X + Vector4.Abs(m_y) * half.Y + Vector4.Abs(m_z) * half.Z;
        return Vector4.GreaterThanOrEqualAll(inside, Vector4.Zero) && Touches(m_near, centre, half) && Touches(m_far, centre, half);
    }

    static bool Touches(Vector4 plane, Vector3 centre, Vector3 half) =>
        Vector4.Dot(plane, new Vector4(centre, 1)) + Vector4.Dot(Vector4.Abs(plane), new Vector4(half, 0)) >= 0;
}
