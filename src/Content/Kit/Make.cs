using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Builds templates with a chain of calls: <c>Make.Template("pad", Layers.Platform_Player).Mesh(m => m.Box(...)).Edge(Surfaces.Ice, (0, 0), (6,
/// 0)).With&lt;BoostTrigger&gt;(pad => ...)</c>.
/// </summary>
static class Make
{
    /// <summary>Lit by the sun. Most things in the world use this material, as things with the same material are drawn together.</summary>
    public static readonly Material Lit = new("Lit");

    /// <summary>Keeps its colours in the shade: for things such as gold, lamps and eyes.</summary>
    public static readonly Material Shining = new("Shining", Shading.Unlit);

    /// <summary>Still bright when seen against the light: for signs, gates and whatever else has to stand out.</summary>
    public static readonly Material Painted = new("Painted") { Emission = 0.45f };

    public static SceneObject Template(string name, int layer = 0)
    {
        var o = SceneObject.NewTemplate(name);
        o.Layer = layer;
        return o;
    }

    /// <summary>Adds a child object on the parent's layer, and hands it to the delegate, which completes it. Returns the parent.</summary>
    public static SceneObject Child(this SceneObject o, string name, Vector3 at, Action<SceneObject>? fill = null)
    {
        var child = o.Node(name, at);
        fill?.Invoke(child);
        return o;
    }

    /// <summary>Adds a child object and returns the child, for figures and whatever else is built from joint to joint.</summary>
    public static SceneObject Node(this SceneObject o, string name, Vector3 at) => new(name, o) { Layer = o.Layer, LocalPosition = at };

    /// <summary>
    /// Centres something long that was built from its left end, as the course checks for free room on both sides of the origin. Call this last: it moves only
    /// what has been added already.
    /// </summary>
    /// <param name="raise">How far to lift it as well, for things that stand upright on sloping ground.</param>
    public static SceneObject Centred(this SceneObject o, float length, float raise = 0)
    {
        var shift = new Vector2(-length / 2, raise);
        foreach (var child in o.Children) child.LocalPosition += new Vector3(shift, 0);
        if (o.Get<EdgeCollider>() is { } edge) edge.points = Array.ConvertAll(edge.points, point => point + shift);
        if (o.Get<CollectableClearRegion>() is { } region) region.offset += shift;
        return o;
    }

    /// <summary>Scales the whole object, and its colliders with it.</summary>
    public static SceneObject Scaled(this SceneObject o, float scale)
    {
        o.LocalScale *= scale;
        return o;
    }

    /// <summary>Adds the shapes of another template or figure as a child.</summary>
    public static SceneObject Place(this SceneObject o, string asset, Vector3 at, float turn = 0, float scale = 1)
    {
        var part = AssetStore.Load<SceneObject>(asset) ?? throw new ArgumentException($"There is no \"{asset}\".");
        var holder = o.Node(part.Name, at);
        holder.LocalEulerAngles = new Vector3(0, turn, 0);
        holder.LocalScale = new Vector3(scale);
        Graft(part, holder);
        return o;
    }

    // Copies the shapes, as a template cannot have two parents. Decoration needs nothing else.
    static void Graft(SceneObject from, SceneObject to)
    {
        if (from.Get<MeshRenderer>() is { } renderer)
        {
            var copy = to.Add<MeshRenderer>();
            copy.mesh = renderer.mesh;
            copy.materials = renderer.materials;
        }
        foreach (var child in from.Children)
        {
            var node = to.Node(child.Name, child.LocalPosition);
            node.LocalRotation = child.LocalRotation;
            node.LocalScale = child.LocalScale;
            node.SetActive(child.ActiveSelf);
            Graft(child, node);
        }
    }

    public static SceneObject Mesh(this SceneObject o, Action<FacetMesh> draw, Material? material = null)
    {
        var mesh = new FacetMesh();
        draw(mesh);
        return o.Mesh(mesh.Build(o.Name), material);
    }

    public static SceneObject Mesh(this SceneObject o, Mesh mesh, Material? material = null)
    {
        var renderer = o.Add<MeshRenderer>();
        renderer.mesh = mesh;
        renderer.SharedMaterial = material ?? Lit;
        return o;
    }

    public static SceneObject With<T>(this SceneObject o, Action<T>? tune = null) where T : Component, new()
    {
        var component = o.Add<T>();
        tune?.Invoke(component);
        return o;
    }

    /// <summary>Adds a solid line, such as ground to ride on. Give its points from left to right.</summary>
    public static SceneObject Edge(this SceneObject o, SurfaceMaterial material, params (float X, float Y)[] points) => o.With<EdgeCollider>(edge =>
    {
        edge.points = Array.ConvertAll(points, p => new Vector2(p.X, p.Y));
        edge.material = material;
    });

    public static SceneObject Circle(this SceneObject o, float radius, bool isTrigger = false, Vector2 at = default) => o.With<CircleCollider>(circle =>
    {
        circle.radius = radius;
        circle.isTrigger = isTrigger;
        circle.offset = at;
    });

    /// <summary>Adds a child that emits particles.</summary>
    public static SceneObject Particles(this SceneObject o, string name, Vector3 at, Action<ParticleSystem> tune, Material? material = null) =>
        o.Child(name, at, child => child.With<ParticleSystem>(particles =>
        {
            if (material is not null) particles.SharedMaterial = material;
            tune(particles);
        }));

    /// <summary>Adds these clips. The first one plays whenever the object is enabled.</summary>
    public static SceneObject Plays(this SceneObject o, params Clip[] clips) => o.With<ClipPlayer>(player =>
    {
        player.clips = [.. clips];
        player.playOnEnable = clips[0].Name;
    });
}
