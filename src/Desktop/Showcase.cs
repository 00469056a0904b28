using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Desktop;

/// <summary>Puts one piece of content in front of a camera, whatever kind it is: models under the sky, interface on its canvas.</summary>
public sealed class Showcase : Component
{
    public float turn, zoom = 1;

    /// <summary>Degrees per second that the piece seems to turn; 0 if nobody is watching.</summary>
    public float spin;

    readonly List<Renderer> m_renderers = [];
    SceneObject? m_subject;
    Camera m_camera = null!;
    Lighting m_light = new();
    Vector3 m_centre, m_half;

    /// <summary>Makes a live object from an asset. Null if that is not possible, for example because there is no asset of this name.</summary>
    public static SceneObject? Place(string path)
    {
        if (CourseStrip.Place(path) is { } strip) return strip;
        if (AssetStore.Load<SceneObject>(path) is { } template)
        {
            var copy = template.Copy();
            copy.SetActive(true);

            // Shows screens and pieces of the interface, which would otherwise stay hidden until the game opened them.
            copy.Send("ShowAlone");
            return copy;
        }
        if (AssetStore.Load<SpriteDrawing>(path) is { } drawing)
        {
            SpriteAtlas.Add(path, drawing);
            var sprite = new SceneObject(path);
            sprite.Add<Panel>();
            sprite.AddSprite(path, 0, 0, 900, 900);
            return sprite;
        }
        if (AssetStore.Load<Mesh>(path) is { } mesh) return PlaceMesh(mesh, new Material("Lit"));
        if (AssetStore.Load<Texture>(path) is { } texture)
        {
            var size = new Vector2(texture.Width, texture.Height) / Math.Max(texture.Width, texture.Height);
            return PlaceMesh(Card(size), new Material("Picture", Shading.Picture) { MainTexture = texture, IsTransparent = true });
        }
        if ((AssetStore.Load<SoundClip>(path) ?? AssetStore.Load<Game.Sound>(path)?.clip) is { } clip)
        {
            var source = new SceneObject(clip.Name).Add<AudioSource>();
            source.clip = clip;
            source.Play();
            return source.Object;
        }
        return null;
    }

    /// <summary>Whether there is anything to see. Sounds and rules have nothing to show.</summary>
    public static bool IsVisible(SceneObject subject) =>
        subject.GetBelow<Renderer>(includeInactive: true) is not null || subject.GetBelow<Widget>(includeInactive: true) is not null
        || subject.GetBelow<Game.ModelRenderer>() is not null;

    static SceneObject PlaceMesh(Mesh mesh, Material material)
    {
        var renderer = new SceneObject(mesh.Name).Add<MeshRenderer>();
        renderer.mesh = mesh;
        renderer.SharedMaterial = material;
        return renderer.Object;
    }

    static Mesh Card(Vector2 size)
    {
        var card = new Mesh("card")
        {
            positions = [new(-size.X, -size.Y, 0), new(-size.X, size.Y, 0), new(size.X, size.Y, 0), new(size.X, -size.Y, 0)],
            texCoords = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            triangles = [0, 1, 2, 0, 2, 3],
        };
        card.RecalculateBounds();
        return card;
    }

    /// <summary>Aims a camera at the object and keeps it in view.</summary>
    /// <param name="place">
    /// The place whose light falls on the object. By default, a course has the light of its own place, and anything else that of a clear morning.
    /// </param>
    public static Showcase Open(SceneObject subject, float turn = 0, float zoom = 1, float spin = 0, string? place = null)
    {
        var showcase = new SceneObject("Showcase").Add<Showcase>();
        showcase.m_subject = subject;
        showcase.turn = turn;
        showcase.zoom = zoom;
        showcase.spin = spin;
        if (subject.Get<CourseStrip>() is not null) place ??= subject.Name.Split('/')[1];
        if (AssetStore.Load<Lighting>("Light/" + place) is { } light) showcase.m_light = light;
        showcase.m_camera.light = showcase.m_light.Copy();
        if (subject.GetBelow<Widget>(includeInactive: true) is not null) OpenCanvas(subject);
        return showcase;
    }

    static void OpenCanvas(SceneObject subject)
    {
        if (Canvas.Camera.OrNull() is null) Canvas.MakeCamera(new SceneObject("Canvas"));
        SetLayer(subject, Canvas.Layer);
    }

    static void SetLayer(SceneObject o, int layer)
    {
        o.Layer = layer;
        foreach (var child in o.Children) SetLayer(child, layer);
    }

    protected override void OnCreated()
    {
        m_camera = Object.Add<Camera>();
        m_camera.clear = ClearMode.Sky;
        m_camera.order = -100;
        m_camera.mask = new LayerMask(~(1u << Canvas.Layer));
        if (Camera.Main.OrNull() is null) Camera.Main = m_camera;

        // Lets keys and pad control the interface, as they do in a whole game.
        Object.Add<GUICustomInput>();
    }

    protected override void OnAfterFrame()
    {
        if (m_subject.OrNull() is not { } subject) return;
        turn += spin * Time.RealDelta;
        Measure(subject);

        var look = Rotations.FromEuler(6, turn, 0);
        var radius = m_half.Length();
        var distance = FindDistance(look) / zoom;
        Object.SetPose(m_centre - Vector3.Transform(Vector3.UnitZ, look) * distance, look);

        // Sun and sky turn with the camera, so that it looks as if the piece itself were turning.
        var round = Rotations.FromEuler(0, turn, 0);
        var light = m_camera.light!;
        light.sunDirection = Vector3.Transform(m_light.sunDirection, round);
        light.sunDiscDirection = Vector3.Transform(m_light.sunDiscDirection, round);
        m_camera.near = Math.Max(0.05f, distance / 50);
        m_camera.far = distance * 4 + 2500;
        light.fogStart = distance + radius * 2;
        light.fogEnd = light.fogStart + 600;
    }

    /// <summary>Distance from which the whole box just fits into view. If the piece spins, the box must fit from every side.</summary>
    float FindDistance(Quaternion look)
    {
        var half = m_half;
        if (spin != 0) half.X = half.Z = new Vector2(half.X, half.Z).Length();
        float Along(Vector3 axis) => Vector3.Dot(Vector3.Abs(Vector3.Transform(axis, look)), half);
        var height = Math.Max(Along(Vector3.UnitY), Along(Vector3.UnitX) / m_camera.Aspect);
        return height * 1.08f / MathF.Tan(m_camera.fieldOfView * MathF.PI / 360) + Along(Vector3.UnitZ);
    }

    /// <summary>
    /// Finds the box that should be in view. Its size only grows, so that the view does not zoom in and out with each movement, but it follows what falls or
    /// runs away.
    /// </summary>
    void Measure(SceneObject subject)
    {
        m_renderers.Clear();
        subject.GetAllBelow(m_renderers);
        var box = subject.Get<CourseStrip>()?.Track;
        if (box is not null) m_renderers.Clear();
        foreach (var renderer in m_renderers)
        {
            var bounds = renderer.Bounds;
            if (!renderer.Enabled || bounds.Size == Vector3.Zero) continue;
            if (box is { } sum) bounds.Add(sum);
            box = bounds;
        }
        m_centre = box?.Centre ?? subject.Position;
        m_half = Vector3.Max(m_half, box is { } b ? b.Size / 2 : m_half == Vector3.Zero ? Vector3.One : m_half);
    }

    protected override void OnDestroyed() => m_subject.OrNull()?.DestroyNow();
}
