using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The cabin beside the start: one crooked room, amber against the blue outside. Its floor is at height 0, its open front at depth 0. Seen from outside, that
/// front is closed by a wall, which sinks into the snow when somebody comes in.
/// </summary>
static partial class Cabin
{
    /// <summary>How much larger the cabin is in the world than the numbers here say: riders are large, too.</summary>
    const float Size = 1.3f;

    const float HalfWidth = 7.3f, WallHeight = 4.1f, Ridge = 6.85f, Depth = 6;

    static readonly Colour s_log = Colour.Hex("#C0A080"), s_logDark = Colour.Hex("#A6886C"), s_logEnd = Colour.Hex("#F2DAB0"), s_plank = Colour.Hex("#B89878"),
        s_plankDark = Colour.Hex("#A08468");
    static readonly Colour s_iron = Colour.Hex("#5A5670"), s_ironDark = Colour.Hex("#3C3850"), s_steel = Colour.Hex("#8A86A8"), s_red = Colour.Hex("#D8503E"),
        s_lamp = Colour.Hex("#FFE9A0");

    /// <summary>For things that shine by themselves, such as flames, lamps and lit windows.</summary>
    static readonly Material s_neon = new("Neon", Shading.Plain) { IsTwoSided = true };

    /// <summary>Where the floor is, relative to where the riders set out.</summary>
    static readonly Vector3 s_place = new(Yard.CabinX, -1.85f, Yard.CabinDepth);

    /// <summary>The view into the open front, with a strip of snow in front of it at the lower edge of the screen.</summary>
    public static CameraTargetSettings View =>
        new() { offset = s_place + new Vector3(0.35f, 3.5f, -28) * Size, rotation = new Vector3(1.05f, 0, 0), fovScale = 0.904f };

    /// <summary>The camera's way from the title into the cabin, in a slight curve.</summary>
    public static Clip WayIn
    {
        get
        {
            var (from, to) = (new Vector3(8, 3, -68), View.offset);
            var near = Vector3.Lerp(from, to, 0.45f) + new Vector3(-4, 0.8f, -4);
            return new Clip("way in", 1.8f).Ease(EaseKind.SineInOut)
                .Field<CameraTransitionHelper>("", (view, x) => view.offset.X = x, (0, from.X), (0.9f, near.X), (1.8f, to.X))
                .Field<CameraTransitionHelper>("", (view, y) => view.offset.Y = y, (0, from.Y), (0.9f, near.Y), (1.8f, to.Y))
                .Field<CameraTransitionHelper>("", (view, z) => view.offset.Z = z, (0, from.Z), (0.9f, near.Z), (1.8f, to.Z))
                .Field<CameraTransitionHelper>("", (view, x) => view.rotation.X = x, (0, 0), (1.8f, View.rotation.X))
                .Field<CameraTransitionHelper>("", (view, y) => view.rotation.Y = y, (0, 0), (0.7f, -9), (1.8f, 0))
                .Field<CameraTransitionHelper>("", (view, scale) => view.fovScale = scale, (0, 1), (1.8f, View.fovScale));
        }
    }

    static ReadOnlySpan<int> Sides => [-1, 1];

    [Asset("Managers/GUIWorldHub")]
    static SceneObject Build()
    {
        var o = Make.Template("GUIWorldHub");
        var hub = o.Add<GUIWorldHub>();
        var house = hub.root = o.Node("Cabin", Vector3.Zero);

        // The snow around the cabin lies a little lower than its floor.
        hub.rootPositonOffset = new Vector3(0, 0.5f * Size, 0);
        var light = NewLight("cabin");

        var shell = house.Node("Shell", Vector3.Zero);
        AddOutside(shell, AddRoof(shell));
        var front = house.Node("Front", Vector3.Zero);
        AddFront(front, hub);
        AddFestoon(o, front);
        var room = house.Node("Room", Vector3.Zero);
        AddWalls(room);
        AddCeiling(room);
        AddStove(room);
        AddComfort(room);
        AddThings(room, hub);
        Lean(shell);
        Lean(front, hub.flipNodes);
        Lean(room, hub.flipNodes);
        Paint(room, light);
        light.AddShade(shell);
        AddFigures(room, house);
        house.LocalScale = new Vector3(Size);
        var stars = Stars(house);
        FarRockets.Build(stars);
        return o.With<CabinDoor>(threshold => (threshold.front, threshold.room, threshold.light, threshold.stars, threshold.snow) =
            (front, room, light, stars, SnowOff(house)));
    }

    static LampLight NewLight(string name) => new(name)
    {
        lamps =
        [
            new(new(-0.55f, 1.35f, 2.3f), new(2.7f, 1.5f, 0.55f), 2.7f, 0.35f),
            new(new(0.6f, 4.55f, 1.6f), new(2.1f, 1.5f, 0.76f), 3.2f, 0.3f),
            new(new(5, 2.5f, 0.9f), new(0.12f, 0.6f, 0.8f), 1.8f, 0.3f),
            new(new(5.7f, 4.05f, 1.3f), new(0.8f, 0.24f, 0.5f), 1.2f, 0.2f),
            new(new(-7.9f, 3.05f, -2), new(1.7f, 1.05f, 0.5f), 2.2f, 0.25f),
            new(new(7.9f, 2.75f, -2), new(1.7f, 1.05f, 0.5f), 2, 0.25f),

            // A little light on everything, from in front of the house.
            new(new(-0.5f, 4.6f, -5.5f), new(0.26f, 0.22f, 0.2f), 9, 0.8f),
        ],
        skyBelow = new(0.28f, 0.32f, 0.7f),
        skyAbove = new(0.5f, 0.62f, 1.2f),
        eyes = [new(0.35f, 3.5f, -28), new(24, 4, -50), new(-12, 4, -40)],
    };

    static SceneObject Stars(SceneObject house) => house.Node("Stars", Vector3.Zero).Mesh(m =>
    {
        for (var i = 0; i < 90; i++)
        {
            float x = (FacetMesh.Hash(i, 1) - 0.5f) * 560, y = 40 + 110 * FacetMesh.Hash(i, 2),
                size = 0.25f + 0.5f * FacetMesh.Hash(i, 3) * FacetMesh.Hash(i, 3);
            m.Quad(new(x - size, y, 600), new(x, y + size, 600), new(x + size, y, 600), new(x, y - size, 600), Colour.Hex("#E8ECFF"), -Vector3.UnitZ);
        }
    }, new Material("Stars", Shading.Plain) { IsTransparent = true, DrawOrder = 2050 });

    /// <summary>The snow that the sinking wall throws up.</summary>
    static ParticleSystem SnowOff(SceneObject house)
    {
        house.Particles("snow", new(0, -0.2f, -0.4f), p =>
        {
            p.shape = ParticleShape.Lump;
            p.playOnEnable = false; p.rate = 170; p.duration = 0.7f; p.maxParticles = 130;
            p.lifetime = (0.4f, 0.9f); p.size = (0.2f, 0.7f); p.scale = (0.6f, 1, 0);
            p.direction = new Vector3(0, 1, -0.5f); p.spread = 40; p.speed = (1.5f, 4.5f); p.gravity = 9;
            (p.startColour, p.endColour) = (Palette.FreshSnow, Palette.SnowShade); p.box = new Vector3(15, 0.1f, 0.6f);
        });
        return house.Children[^1].Get<ParticleSystem>()!;
    }

    /// <summary>Bends a point: nothing in this house has ever seen a spirit level.</summary>
    static Vector3 Crooked(Vector3 p) => new(
        p.X + 0.1f * p.Y + 0.2f * MathF.Sin(p.Y * 0.95f + 0.2f) * Math.Clamp(p.X / 5, -1, 1),
        p.Y + p.Y * 0.04f * MathF.Sin(p.X * 0.5f + 0.9f) - 0.024f * p.X * Math.Clamp(p.Y, 0, 1),
        p.Z);

    static void Lean(SceneObject o, params SceneObject[] straight)
    {
        if (o.Get<MeshRenderer>() is { mesh: { texCoords.Length: > 0 } } || o.Get<Widget>() is not null || Array.IndexOf(straight, o) >= 0)
        {
            // Pictures and writing move with the crooked walls, but stay straight themselves. So do the nodes that turn them back on a mirrored screen.
            var at = o.WorldMatrix.Translation;
            o.LocalPosition += (Crooked(at) - at) / (o.Parent?.WorldScale ?? Vector3.One);
            return;
        }
        if (o.Get<MeshRenderer>() is { mesh: { } mesh })
        {
            var place = o.WorldMatrix;
            Matrix4x4.Invert(place, out var back);
            for (var i = 0; i < mesh.positions.Length; i++) mesh.positions[i] = Vector3.Transform(Crooked(Vector3.Transform(mesh.positions[i], place)), back);
            mesh.RecalculateBounds();
        }
        foreach (var child in o.Children) Lean(child, straight);
    }

    /// <summary>Paints the lamps' light onto everything that does not shine by itself.</summary>
    static void Paint(SceneObject o, LampLight light)
    {
        if (o.Get<MeshRenderer>() is { SharedMaterial: { Shading: Shading.Lit } material } part) light.Add(part, material.Emission);
        foreach (var child in o.Children) Paint(child, light);
    }

    /// <summary>Adds a part at this position, and draws it.</summary>
    /// <param name="ownLight">Share of the part's colour that shows even in the dark.</param>
    static SceneObject Part(this SceneObject o, string name, Vector3 at, Action<FacetMesh> draw, float ownLight = 0, Vector3 turn = default)
    {
        var part = o.Node(name, at);
        part.LocalEulerAngles = turn;
        var material = Make.Lit;
        if (ownLight > 0) material = new Material("Bright") { Emission = ownLight };
        return part.Mesh(draw, material);
    }

    static SceneObject Shining(this SceneObject o, string name, Vector3 at, Action<FacetMesh> draw, Vector3 turn = default)
    {
        var part = o.Node(name, at);
        part.LocalEulerAngles = turn;
        return part.Mesh(draw, s_neon);
    }

    /// <summary>A soft glow, such as that in the air around a lamp, or on the snow outside.</summary>
    static SceneObject Halo(this SceneObject o, Vector3 at, float size, Colour colour, float strength, float flat = 1)
    {
        var halo = o.Node("halo", at);
        SoftLight.AddHalo(halo, "light", Vector3.Zero, new(size, size * flat), colour, strength, order: 2300, Shading.Plain);
        return halo;
    }
}
