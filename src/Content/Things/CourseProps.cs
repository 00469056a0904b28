using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>Rocks, a fence, a hut, and the coins of all places. Whatever stands on the ground has its feet at the origin, and the slope runs along x.</summary>
static class CourseProps
{
    static readonly Colour s_foot = Colour.Hex("#2A2450");

    /// <summary>Makes a thing that is drawn by a child object, so that the figure can vanish while the thing itself lives on.</summary>
    static SceneObject Prop(string name, int layer, Action<FacetMesh> draw, float size = 1, Material? material = null) =>
        Make.Template(name, layer).Child("figure", Vector3.Zero, figure => figure.Mesh(draw, material).Scaled(size));

    /// <summary>A rock. It is steep towards riders who run into it, and flat on top, so that those who come from above slide over it.</summary>
    [Asset("Props/rock")]
    static SceneObject Rock() => Rock("rock", 1, 1, 3);

    [Asset("Props/rock_high")]
    static SceneObject HighRock() => Rock("rock_high", 0.85f, 1.45f, 14);

    [Asset("Props/rock_long")]
    static SceneObject LongRock() => Rock("rock_long", 1.5f, 0.75f, 31);

    /// <summary>A block of ice that has fallen from a glacier, and is just as hard as a rock.</summary>
    [Asset("Props/rock_ice")]
    static SceneObject IceRock() => Rock("rock_ice", 1.05f, 1.15f, 8, Colour.Hex("#5FB2E6"));

    /// <param name="tint">The rock's colour, if it is not made of the usual stone.</param>
    static SceneObject Rock(string name, float width, float height, int seed, Colour? tint = null) => Rock(name, width, height, m =>
    {
        m.Haze = (tint ?? default, tint is null ? 0 : 0.6f);
        NatureProps.DrawStone(m, new Vector3(1.6f * width, 1.35f * height, 1.3f), seed);
    });

    /// <summary>Makes anything that is as hard as a rock. It is about 3 units wide and 1.6 high, times the given width and height.</summary>
    internal static SceneObject Rock(string name, float width, float height, Action<FacetMesh> draw)
    {
        (float X, float Y)[] outline = [(-1.4f, -0.8f), (-1.25f, 1.4f), (-0.9f, 1.6f), (0.6f, 1.6f), (1.6f, 1), (2, -0.8f)];
        var rock = Prop(name, Layers.Hazard, m =>
        {
            m.Origin = new Vector3(0, -0.2f, 0);
            draw(m);

            // Everything that is as hard as a rock has a dark foot, whatever it looks like. Nothing harmless has one.
            m.Haze = default;
            m.Boulder(new(0.1f * width, -0.1f, -0.3f), new(1.75f * width, 0.85f, 1.4f), s_foot, name.Length, 4, 9, 0.14f);
        }, DrawnSize.Thing).Edge(Surfaces.Stone, Array.ConvertAll(outline, corner => (corner.X * width, corner.Y * height)));
        var hazard = rock.Add<Hazard>();
        hazard.category = Kinds.Rock;
        hazard.hitEffect = AssetStore.Load<SceneObject>("Effects/rubble");
        var handler = rock.Add<BreakableCollisionHandler>();
        (handler.category, handler.hazard, handler.maxNormalAngle) = (Kinds.Rock, hazard, 40);

        // A rider who comes down hard on the rock falls, or breaks it: it must never just stop him.
        handler.maxNormalSpeed = 25;

        // Softens the landing, as the ice has worn the top round.
        handler.normalSoftenSpeed = 8;
        return rock.BurstsUnderSnow();
    }

    [Asset("Stunts/smash_rock")]
    static Stunt_SmashHazard.HazardDescriptor RockSmashed() => StuntTemplates.Smash(Kinds.Rock, "STUNT_SMASH_ROCK");

    [Asset("Stunts/smash_fence")]
    static Stunt_SmashHazard.HazardDescriptor FenceSmashed() => StuntTemplates.Smash(Kinds.Fence, "STUNT_BREAK_FENCE");

    [Asset("Props/fence")]
    static SceneObject Fence() => Prop("fence", Layers.Hazard, PeopleProps.DrawFence, DrawnSize.Thing)
        .With<Hazard_Rect>(hazard => (hazard.category, hazard.width, hazard.height, hazard.hitEffect) =
            (Kinds.Fence, 4, 3, AssetStore.Load<SceneObject>("Effects/splinters")))
        .BurstsUnderSnow().AddHurdle(Kinds.Fence, 2.6f);

    [Asset("Stunts/slide_roof")]
    static Stunt_LineSlide.LineDescriptor OnRoof() => StuntTemplates.Slide(Kinds.Roof, "STUNT_SLIDE_ROOF", 150);

    /// <summary>A hut whose roof is the better slope.</summary>
    [Asset("Props/hut")]
    static SceneObject Hut()
    {
        const float length = 14, height = 5, near = 0.4f;
        float[] windows = [3.4f, 10.4f];

        // A gentle roof, easy to get onto, under a thick blanket of snow that hangs over its edge.
        Vector2 a = new(-1, height - 0.1f), b = new(length / 2, height + 1.6f), c = new(length + 1, height - 0.1f);
        var hut = Prop("hut", Layers.Platform_Player, m =>
        {
            m.Box(new(length / 2, height / 2, 3.2f), new(length - 2.4f, height, 5), WoodDark);
            for (var i = 0; i < 8; i++)
                m.Limb(new(0.7f, 0.35f + i * 0.62f, near), new(length - 0.7f, 0.35f + i * 0.62f, near), 0.34f, 0.34f, i % 2 == 0 ? Wood : WoodLight, 6);
            m.Box(new(6.9f, 1.5f, near - 0.3f), new(1.7f, 3, 0.2f), Trousers);
            m.Box(new(7.4f, 1.4f, near - 0.45f), new(0.18f, 0.18f, 0.16f), Sun);
            foreach (var x in windows)
            {
                m.Box(new(x, 2.5f, near - 0.3f), new(2.3f, 1.8f, 0.2f), Cream);
                foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Box(new(x + side * 0.52f, 2.5f, near - 0.4f), new(0.92f, 1.4f, 0.1f), Trousers);
                m.Box(new(x, 1.5f, near - 0.45f), new(2.6f, 0.24f, 0.5f), Snow);
            }
            foreach (var (from, to) in (ReadOnlySpan<(Vector2, Vector2)>)[(a, b), (b, c)])
            {
                Vector2 snow = new(0, 0.85f), beam = new(0, 1.35f);
                m.Prism([from, to, to - snow, from - snow], 8.4f, Snow, 3);
                m.Prism([from - snow, to - snow, to - beam, from - beam], 7.6f, Coat, 3);
            }
            for (var i = 0; i < 13; i++)
            {
                var x = -0.6f + i * 1.25f;
                var eave = MathUtils.Lerp(a.Y, b.Y, 1 - MathF.Abs(x - b.X) / (b.X - a.X)) - 0.8f;
                m.Limb(new(x, eave, -1.05f), new(x, eave - 0.4f - 0.7f * FacetMesh.Hash(i, 2), -1.05f), 0.13f, 0.01f, Ice, 5);
            }
            m.Box(new(10, height + 1.9f, 4), new(1.3f, 2.6f, 1.3f), Palette.Rock);
            m.Box(new(10, height + 3.3f, 4), new(1.6f, 0.3f, 1.6f), Snow);
        }).Edge(Surfaces.Wood, (a.X, a.Y), (b.X, b.Y), (c.X, c.Y));

        // Some windows are lit, as somebody is at home, and some huts have skis against the wall, as somebody has been out already.
        foreach (var x in windows)
            hut.Node("light", Vector3.Zero).With<RandomObject>(lamp => lamp.chance = 0.7f).Mesh(m =>
            {
                foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Box(new(x + side * 0.52f, 2.5f, near - 0.46f), new(0.92f, 1.4f, 0.1f), Flame);
            }, Make.Shining);
        hut.Node("skis", Vector3.Zero).With<RandomObject>().Mesh(m =>
        {
            foreach (var (x, lean) in (ReadOnlySpan<(float, float)>)[(5.1f, 0.24f), (5.35f, 0.1f)])
            {
                m.Limb(new(x, 0.1f, near - 1), new(x + lean, 3.5f, near - 0.5f), 0.13f, 0.13f, Sun, 5, 0.4f);
                m.Limb(new(x + lean, 3.5f, near - 0.5f), new(x + lean, 3.9f, near - 0.75f), 0.13f, 0.06f, Coat, 5, 0.4f);
            }
        });

        // Moves the hut back a little, so that riders who pass below the roof are in front of the wall, not inside it.
        var behind = new Vector3(0, 0, 0.8f);
        foreach (var part in hut.Children) part.LocalPosition = behind;

        // A rider who comes down too hard goes through the roof. Coins are kept out of the hut; those above the roof may stay.
        hut.With<PassableCollisionHandler>(handler => (handler.category, handler.oneWay, handler.passEffect) =
            (Kinds.Roof, true, AssetStore.Load<SceneObject>("Effects/splinters")))
            .With<CollectableClearRegion>(region => (region.offset, region.size) = (new Vector2(length / 2, -7), new Vector2(length + 6, 25)));

        hut.Pigeons(x => MathUtils.Lerp(a.Y, b.Y, 1 - MathF.Abs(x - b.X) / (b.X - a.X)), 4.2f, 12);

        // The stove is in the first room, so the chimney smokes only while that window is lit.
        hut.Garland(new(0.2f, height - 0.6f, -0.6f), new(length - 0.2f, height - 0.6f, -0.6f)).ChimneySmoke(new(10, height + 3.5f, 4))
            .HungWithIcicles(new(-0.6f, height - 0.6f, -0.3f), new(length + 0.6f, height - 0.6f, -0.3f), 6, sag: -1.4f, sizes: 1);
        hut.FindBelow("light")!.Get<RandomObject>()!.linkedObjects.Add(hut.FindBelow("smoke")!);

        // Whatever carries the hut off leaves the stones on which it stood.
        return hut.CarriedOff("Effects/splinters", new(length / 2, height / 2, 2))
            .Child("footing", behind, footing => footing.Mesh(m =>
            {
                for (var i = 0; i < 9; i++)
                    m.Boulder(new(1 + i * 1.5f, -0.5f - i * 0.25f, near + 0.1f), new(1.1f, 0.8f + i * 0.24f, 0.8f), i % 2 == 0 ? Palette.Rock : RockDark, i, 4,
                        7, 0.15f);
                m.Box(new(length / 2, -6, 3.2f), new(length - 2, 12, 5), RockDark);
            })).Centred(length, 2.2f);
    }

    [Asset("Props/coin")]
    static SceneObject Coin() => Coin("coin", 1, 1);

    /// <summary>A thick coin, the last of a row that the rider has to fly for.</summary>
    [Asset("Props/coin_thick")]
    static SceneObject ThickCoin() => Coin("coin_thick", 1.6f, 3);

    static SceneObject Coin(string name, float size, int worth)
    {
        Colour gold = Colour.Hex("#FFBE28"), light = Colour.Hex("#FFDE6E"), dark = Colour.Hex("#D6821E"), ring = Colour.Hex("#A8540F");
        var coin = Prop(name, Layers.Trigger_Player, m =>
        {
            const int sides = 14;
            for (var i = 0; i < sides; i++)
            {
                var (sinA, cosA) = MathF.SinCos(i * MathF.Tau / sides);
                var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / sides);
                Vector3 a = new(cosA, sinA, 0), b = new(cosB, sinB, 0), rim = new(0, 0, 0.18f);
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                {
                    var z = new Vector3(0, 0, side * 0.14f);
                    m.Triangle(a * 0.6f + z, b * 0.6f + z, z, light, z);
                    m.Quad(a * 0.6f + z, b * 0.6f + z, b * 0.73f + z * 1.16f, a * 0.73f + z * 1.16f, gold, z);

                    // A dark ring sets the coin off from sand and snow, which are as bright as gold in the sun.
                    m.Quad(a * 0.73f + z * 1.16f, b * 0.73f + z * 1.16f, b * 0.85f + z * 1.3f, a * 0.85f + z * 1.3f, ring, z);
                }
                m.Quad(a * 0.85f + rim, b * 0.85f + rim, b * 0.85f - rim, a * 0.85f - rim, dark, a + b);
            }
        }, size: size, material: Make.Shining);
        coin[0].With<Rotator>(turn => (turn.speed, turn.lead) = (150, 12));
        return coin.Circle(1.6f * size, isTrigger: true).With<Collectable_Coin>(collectable =>
        {
            (collectable.count, collectable.coinCount) = (worth, worth);
            (collectable.category, collectable.attractSpeed, collectable.collectEffect) =
                (Kinds.Coin, 45, AssetStore.Load<SceneObject>("Effects/coin_glitter"));
        });
    }
}
