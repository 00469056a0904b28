using System.Numerics;

namespace Vornhale.Content;

/// <summary>Things that stand on the snow of every course. Their feet are at the origin, the slope runs along x.</summary>
static class CourseProps
{
    static readonly Material s_material = new("Props");

    /// <summary>Gold must not darken in the shade.</summary>
    static readonly Material s_shining = new("Gold", Shading.Unlit);
    static readonly Colour s_rock = Colour.Hex("#70749A"), s_snow = Colour.Hex("#F0F2FF"), s_darkWood = Colour.Hex("#5C3E42");
    static readonly Colour s_roof = Colour.Hex("#E8483A"), s_gold = Colour.Hex("#FFBE28"), s_lightGold = Colour.Hex("#FFDE6E"), s_darkGold = Colour.Hex("#D6821E");

    static SceneObject Make(string name, int layer, FacetMesh mesh, float size = 1)
    {
        var o = SceneObject.NewTemplate(name);
        o.Layer = layer;

        // Below the object itself, so that it can vanish while its owner lives on.
        var figure = new SceneObject("figure", o) { Layer = layer, LocalScale = new Vector3(size) }.Add<MeshRenderer>();
        figure.mesh = mesh.Build(name);
        figure.SharedMaterial = s_material;
        return o;
    }

    /// <summary>Steep towards whoever runs into it, flat for whoever comes from above: he slides over.</summary>
    [Asset("Props/rock")]
    static SceneObject Rock() => Rock("rock", 1, 1, 3);

    [Asset("Props/rock_high")]
    static SceneObject HighRock() => Rock("rock_high", 0.85f, 1.45f, 14);

    [Asset("Props/rock_long")]
    static SceneObject LongRock() => Rock("rock_long", 1.5f, 0.75f, 31);

    /// <summary>Fallen from a glacier, and just as hard.</summary>
    [Asset("Props/rock_ice")]
    static SceneObject IceRock() => Rock("rock_ice", 1.05f, 1.15f, 8, Colour.Hex("#5FB2E6"));

    /// <param name="tint">Of what it is made, if not of the usual stone.</param>
    static SceneObject Rock(string name, float width, float height, int seed, Colour? tint = null) => Rock(name, width, height, m =>
    {
        m.Haze = (tint ?? default, tint is null ? 0 : 0.6f);
        NatureProps.DrawStone(m, new Vector3(1.6f * width, 1.35f * height, 1.3f), seed);
    });

    /// <summary>Whatever else is as hard, and of this size: about 3 wide and 1.6 high, times these.</summary>
    internal static SceneObject Rock(string name, float width, float height, Action<FacetMesh> draw)
    {
        var mesh = new FacetMesh { Origin = new Vector3(0, -0.2f, 0) };
        draw(mesh);
        (float X, float Y)[] outline = [(-1.4f, -0.8f), (-1.25f, 1.4f), (-0.9f, 1.6f), (0.6f, 1.6f), (1.6f, 1), (2, -0.8f)];
        var rock = Make(name, Layers.Hazard, mesh, DrawnSize.Thing).Edge(Surfaces.Stone, Array.ConvertAll(outline, corner => (corner.X * width, corner.Y * height)));
        var hazard = rock.Add<Hazard>();
        hazard.category = Kinds.Rock;
        hazard.hitEffect = AssetStore.Load<SceneObject>("Effects/rubble");
        var handler = rock.Add<BreakableCollisionHandler>();
        (handler.category, handler.hazard, handler.maxNormalAngle) = (Kinds.Rock, hazard, 40);

        // Whoever comes down hard on it falls, or breaks it: it must never just stop him.
        handler.maxNormalSpeed = 25;

        // What is worn round by the ice is kinder to land on.
        handler.normalSoftenSpeed = 8;
        rock.BurstsUnderSnow();
        return rock;
    }

    [Asset("Stunts/smash_rock")]
    static Stunt_SmashHazard.HazardDescriptor RockSmashed() => StuntTemplates.Smash(Kinds.Rock, "STUNT_SMASH_ROCK");

    [Asset("Stunts/smash_fence")]
    static Stunt_SmashHazard.HazardDescriptor FenceSmashed() => StuntTemplates.Smash(Kinds.Fence, "STUNT_BREAK_FENCE");

    [Asset("Props/fence")]
    static SceneObject Fence()
    {
        var mesh = new FacetMesh();
        PeopleProps.DrawFence(mesh);
        var fence = Make("fence", Layers.Hazard, mesh, DrawnSize.Thing);
        var hazard = fence.Add<Hazard_Rect>();
        hazard.category = Kinds.Fence;
        hazard.width = 4;
        hazard.height = 3;
        hazard.hitEffect = AssetStore.Load<SceneObject>("Effects/splinters");
        fence.BurstsUnderSnow();
        return fence.IsJumped(Kinds.Fence, 2.6f);
    }

    [Asset("Stunts/slide_roof")]
    static Stunt_LineSlide.LineDescriptor OnRoof() => StuntTemplates.Slide(Kinds.Roof, "STUNT_SLIDE_ROOF", 150);

    /// <summary>A hut whose roof is the better slope.</summary>
    [Asset("Props/hut")]
    static SceneObject Hut()
    {
        const float length = 14, height = 5, near = 0.4f;
        FacetMesh mesh = new(), footing = new();
        mesh.Box(new Vector3(length / 2, height / 2, 3.2f), new Vector3(length - 2.4f, height, 5), s_darkWood);
        for (var i = 0; i < 8; i++) mesh.Limb(new Vector3(0.7f, 0.35f + i * 0.62f, near), new Vector3(length - 0.7f, 0.35f + i * 0.62f, near), 0.34f, 0.34f, i % 2 == 0 ? Palette.Wood : Palette.WoodLight, 6);
        for (var i = 0; i < 9; i++)
            footing.Boulder(new Vector3(1 + i * 1.5f, -0.5f - i * 0.25f, near + 0.1f), new Vector3(1.1f, 0.8f + i * 0.24f, 0.8f), i % 2 == 0 ? s_rock : Palette.RockDark, i, 4, 7, 0.15f);
        footing.Box(new Vector3(length / 2, -6, 3.2f), new Vector3(length - 2, 12, 5), Palette.RockDark);
        mesh.Box(new Vector3(6.9f, 1.5f, near - 0.3f), new Vector3(1.7f, 3, 0.2f), Palette.Trousers);
        mesh.Box(new Vector3(7.4f, 1.4f, near - 0.45f), new Vector3(0.18f, 0.18f, 0.16f), Palette.Sun);
        Span<float> windows = [3.4f, 10.4f];
        foreach (var x in windows)
        {
            mesh.Box(new Vector3(x, 2.5f, near - 0.3f), new Vector3(2.3f, 1.8f, 0.2f), Palette.Cream);
            mesh.Box(new Vector3(x, 1.5f, near - 0.45f), new Vector3(2.6f, 0.24f, 0.5f), s_snow);
        }

        // A gentle roof, easy to get onto, under a thick blanket of snow that hangs over its edge.
        Vector2 a = new(-1, height - 0.1f), b = new(length / 2, height + 1.6f), c = new(length + 1, height - 0.1f);
        foreach (var (from, to) in (ReadOnlySpan<(Vector2, Vector2)>)[(a, b), (b, c)])
        {
            Vector2 snow = new(0, 0.85f), beam = new(0, 1.35f);
            mesh.Prism([from, to, to - snow, from - snow], 8.4f, s_snow, 3);
            mesh.Prism([from - snow, to - snow, to - beam, from - beam], 7.6f, s_roof, 3);
        }
        for (var i = 0; i < 13; i++)
        {
            var x = -0.6f + i * 1.25f;
            var eave = MathUtils.Lerp(a.Y, b.Y, 1 - MathF.Abs(x - b.X) / (b.X - a.X)) - 0.8f;
            mesh.Limb(new Vector3(x, eave, -1.05f), new Vector3(x, eave - 0.4f - 0.7f * FacetMesh.Hash(i, 2), -1.05f), 0.13f, 0.01f, Palette.Ice, 5);
        }
        mesh.Box(new Vector3(10, height + 1.9f, 4), new Vector3(1.3f, 2.6f, 1.3f), s_rock);
        mesh.Box(new Vector3(10, height + 3.3f, 4), new Vector3(1.6f, 0.3f, 1.6f), s_snow);
        var hut = Make("hut", Layers.Platform_Player, mesh).Edge(Surfaces.Wood, (a.X, a.Y), (b.X, b.Y), (c.X, c.Y));

        var light = new FacetMesh();
        foreach (var x in windows)
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) light.Box(new Vector3(x + side * 0.52f, 2.5f, near - 0.4f), new Vector3(0.92f, 1.4f, 0.1f), Palette.Flame);
        hut.Node("light", Vector3.Zero).Mesh(light.Build("light"), Content.Make.Shining);

        // Whoever slides past below the roof does it in front of the wall, not within.
        foreach (var part in hut.Children) part.LocalPosition = new Vector3(0, 0, 0.8f);

        // Whoever comes down too hard goes through it.
        var handler = hut.Add<PassableCollisionHandler>();
        (handler.category, handler.oneWay, handler.passEffect) = (Kinds.Roof, true, AssetStore.Load<SceneObject>("Effects/splinters"));

        // No coins within its walls; those above the roof may stay.
        hut.With<CollectableClearRegion>(region => (region.offset, region.size) = (new Vector2(length / 2, -7), new Vector2(length + 6, 25)));

        // What takes the hut leaves the stones on which it stood.
        return hut.Garland(new(0.2f, height - 0.6f, -0.6f), new(length - 0.2f, height - 0.6f, -0.6f)).ChimneySmoke(new Vector3(10, height + 3.5f, 4)).CarriedOff("Effects/splinters", new Vector3(length / 2, height / 2, 2))
            .Child("footing", new Vector3(0, 0, 0.8f), o => o.Mesh(footing.Build("footing"), s_material)).Centred(length, 2.2f);
    }

    [Asset("Props/coin")]
    static SceneObject Coin()
    {
        var mesh = new FacetMesh();
        const int sides = 14;
        for (var i = 0; i < sides; i++)
        {
            var (sinA, cosA) = MathF.SinCos(i * MathF.Tau / sides);
            var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / sides);
            Vector3 a = new(cosA, sinA, 0), b = new(cosB, sinB, 0), out_ = a + b;
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                var z = new Vector3(0, 0, side * 0.14f);
                mesh.Triangle(a * 0.6f + z, b * 0.6f + z, z, s_lightGold, z);
                mesh.Quad(a * 0.6f + z, b * 0.6f + z, b * 0.85f + z * 1.3f, a * 0.85f + z * 1.3f, s_gold, z);
            }
            mesh.Quad(a * 0.85f + new Vector3(0, 0, 0.18f), b * 0.85f + new Vector3(0, 0, 0.18f), b * 0.85f - new Vector3(0, 0, 0.18f), a * 0.85f - new Vector3(0, 0, 0.18f), s_darkGold, out_);
        }
        var coin = Make("coin", Layers.Trigger_Player, mesh);
        coin[0].Get<MeshRenderer>()!.SharedMaterial = s_shining;
        var circle = coin.Add<CircleCollider>();
        circle.isTrigger = true;
        circle.radius = 1.6f;
        var collectable = coin.Add<Collectable_Coin>();
        (collectable.category, collectable.attractSpeed, collectable.collectEffect) = (Kinds.Coin, 45, AssetStore.Load<SceneObject>("Effects/coin_glitter"));
        coin[0].With<Rotator>(turn => (turn.speed, turn.lead) = (150, 12));
        return coin;
    }
}
