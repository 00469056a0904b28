using System.Numerics;

namespace Vornhale.Content;

/// <summary>Big, near and white: a wall of billowing powder with lumps of snow rolling down its front.</summary>
static class AvalancheTemplate
{
    const float Height = 12, FrontLength = 10;

    internal static readonly Colour Light = Colour.Hex("#FFFAFC"), Shade = Colour.Hex("#C4C6F4");

    /// <summary>Snow, not stone: it glows in its own shade.</summary>
    internal static readonly Material Lumps = new("Avalanche lumps") { Emission = 0.72f };

    static readonly Material s_heaps = new("Avalanche heaps") { Emission = 0.4f };

    [Asset("Threats/avalanche")]
    static SceneObject Avalanche()
    {
        var avalanche = Hunter.Make<Avalanche>(Kinds.Avalanche, caught: "skier_dead");
        avalanche.trailMaterial = new Material("Avalanche", Shading.Unlit) { IsTwoSided = true, MainTexture = Billows() };
        avalanche.uTileDistance = 24;
        avalanche.uvScrollSpeed = new(-0.12f, 0);
        avalanche.effectsPrefab = Boulders();
        avalanche.trailHeight = Height;
        avalanche.seenHeight = 17;

        // Its end must lie beyond the widest window, when the view rests on its front.
        (avalanche.trailSegmentCount, avalanche.trailHeadSegmentCount, avalanche.trailSegmentSeparation) = (120, 10, 1);

        // It gives a beginner time. Later it catches up with everybody and slows down behind him: one fall brings it into view, and the next
        // one may be the last.
        (avalanche.closeSpeed, avalanche.farSpeed, avalanche.farDistance) = (29.2f, 52, 89);
        avalanche.distanceModifiers = [Stage(1000, 2, 2), Stage(2600, 6.2f, 9), Stage(14000, 11, 12)];

        // Heavy, so that it hugs the slope: a rider must not slip through below it.
        avalanche.gravity = -400;

        // Over ledges it pours down at once: nothing hangs in the air for long.
        avalanche.tailFallGrowthSpeed = 110;
        avalanche.rotationFilter = 10;

        return avalanche.Darkens().Trembles(0.6f, radius: 70).Sounds("avalanche").ReachesOut().Object;
    }

    [Asset("Stunts/escape_avalanche")]
    static Stunt_NarrowEscape.ThreatDescriptor Escaped() => Hunter.Escape(Kinds.Avalanche);

    [Asset("Texts/avalanche")]
    static TextTable Words() => new("""
        GAME_DEAD_AVALANCHE | Snowed under! | Eingeschneit! | Sous la neige ! | Sotto la neve! | ¡Bajo la nieve! | 被雪埋了！
        STUNT_NARROWESCAPE_AVALANCHE | Cold breath! | Kalter Hauch! | Souffle glacé ! | Fiato gelido! | ¡Aliento helado! | 寒气逼人！
        """);

    /// <summary>A billow that curls over a fir, and the fir has noticed.</summary>
    [Asset("Signs/avalanche")]
    static SpriteDrawing Sign()
    {
        var billow = Shape.Circle(-34, 18, 24).And(Shape.Circle(-12, 27, 17)).And(Shape.Circle(6, 21, 12)).And(Shape.Circle(-36, -14, 22))
            .And(Shape.Circle(-16, -24, 13));
        var fir = Shape.Polygon(1.5f, new(14, -26), new(23, 13), new(32, -26)).And(Shape.Box(23, -30, 4, 10)).Turn(-16);
        return Hunter.Sign(Colour.Hex("#5870CE"), Colour.Hex("#FFC4A0"))
            .Inside(fir, Palette.SpruceLight, Palette.Spruce)
            .Inside(billow, Light, Colour.Hex("#9698E4"))
            .Inside(Shape.Box(0, -62, 120, 60, 12).Turn(-10), Light, Shade);
    }

    /// <summary>Heaps of powder before heaps of powder; it joins itself from left to right. Its lower half covers the wall, its upper half the top.</summary>
    static Texture Billows()
    {
        const int size = 384, rows = 4;
        var painting = new Painting(size, size, Light);
        for (var row = rows; row >= 0; row--)
            for (var i = 0; i < 6; i++)
            {
                float Dice(int n) => FacetMesh.Hash(row * 7 + i, n);
                var radius = 40 + 16 * Dice(1);
                var at = new Vector2((i + row % 2 * 0.5f + 0.5f * Dice(2)) * size / 6, (row - 0.4f + 0.6f * Dice(3)) * size / 2 / rows);
                var shade = Colour.Lerp(Colour.Hex("#A9AEEA"), Light, 0.6f * row / rows);
                foreach (var side in (ReadOnlySpan<int>)[-size, 0, size])
                    painting.Paint(Lump(at + new Vector2(side, 0), radius, row + i), Light, shade)
                        .Paint(Lump(at + new Vector2(side + radius * 0.16f, radius * 0.24f), radius * 0.62f, row + i + 3), Colour.Hex("#FFFFFF"),
                            Colour.Lerp(shade, Light, 0.6f));
            }
        var texture = painting.Texture("billows");
        texture.Repeats = true;
        return texture;
    }

    static Shape Lump(Vector2 at, float radius, int seed)
    {
        var corners = new Vector2[8];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f * FacetMesh.Hash(seed, i)) * MathF.Tau / corners.Length);
            corners[i] = at + new Vector2(cos, sin * 0.86f) * radius * (0.88f + 0.12f * FacetMesh.Hash(i, seed));
        }
        return Shape.Polygon(3, corners);
    }

    /// <summary>Each one taller and wilder than the one before.</summary>
    static Avalanche.DistanceModifier Stage(float length, float closeSpeed, float farSpeed) =>
        new() { distance = length, closeSpeedIncrease = closeSpeed, farSpeedIncrease = farSpeed, trailHeightIncrease = 1.2f };

    static SceneObject Boulders()
    {
        var boulders = SceneObject.NewTemplate("snow");
        var front = boulders.Node("front", Vector3.Zero);
        var meshes = new Mesh[4];
        for (var i = 0; i < meshes.Length; i++)
        {
            var facets = new FacetMesh();
            facets.Boulder(Vector3.Zero, new Vector3(1.1f, 1, 1), Colour.Lerp(Light, Shade, i / 8f), i, 5, 8, 0.16f);
            meshes[i] = facets.Build("boulder " + i);
        }
        for (var i = 0; i < 60; i++)
        {
            // Packed along the rounded front; behind it a few roll down the wall, below its crest.
            var behind = 34 * MathF.Pow(i / 60f, 2.2f);
            var crest = behind < FrontLength ? MathF.Sqrt(1 - MathF.Pow(1 - behind / FrontLength, 2)) : 0.72f;
            var share = MathF.Sqrt(FacetMesh.Hash(i, 4));
            var place = new Vector3(-behind - 3, crest * share * (Height - 1) + 0.5f, share > 0.8f && behind < FrontLength ? 8 * FacetMesh.Hash(i, 1) - 5 : -5);
            Roll(i, place, 1 + 1.8f * FacetMesh.Hash(i, 2));
        }

        // Across the front: whoever looks the rider in the face looks at it, too.
        const int rows = 5, columns = 5;
        for (var i = 0; i < rows * columns; i++)
        {
            var height = (i / columns + 0.8f * FacetMesh.Hash(i, 7)) / rows;
            var depth = (i % columns + FacetMesh.Hash(i, 8) + 0.5f * (i / columns % 2)) / columns;
            var size = 1.5f + 1.1f * FacetMesh.Hash(i, 9);
            Roll(i, new Vector3(-FrontLength * (1 - MathF.Sqrt(1 - height * height)) - 0.8f * size, height * Height, 10 * depth - 4.5f), size);
        }

        AddCrest(boulders);

        // A second of it is a stage.
        boulders.Add<ClipPlayer>().clips = [new Clip("rage", 4).Ease(EaseKind.Linear)
            .Scale("front", (0, Vector3.One), (4, new Vector3(1.4f)))
            .Field<ParticleSystem>("powder", (p, rate) => p.rate = rate, (0, 50), (4, 110))];

        // Powder that the front pushes before it.
        return boulders.Particles("powder", new Vector3(-0.5f, 3, -4.5f), p =>
        {
            p.shape = ParticleShape.Lump;
            (p.rate, p.maxParticles, p.minLifetime, p.maxLifetime, p.minSize, p.maxSize) = (50, 140, 0.5f, 1.4f, 0.6f, 3);
            (p.startScale, p.middleScale, p.endScale, p.spin) = (0.3f, 1, 0, 160);
            (p.direction, p.spread, p.minSpeed, p.maxSpeed, p.box) = (new Vector3(0.7f, 1, 0), 40, 3, 11, new Vector3(5, 7, 8));
            (p.gravity, p.drag, p.inheritVelocity) = (9, 0.8f, 0.95f);
            (p.startColour, p.endColour) = (Palette.FreshSnow, Shade);
        });

        void Roll(int i, Vector3 place, float size)
        {
            var boulder = new SceneObject("boulder", front) { LocalPosition = place, LocalScale = new Vector3(size) };
            var renderer = boulder.Add<MeshRenderer>();
            renderer.mesh = meshes[i % meshes.Length];
            renderer.SharedMaterial = Lumps;
            var roll = boulder.Add<Rotator>();
            roll.axis = -Vector3.UnitZ;
            roll.speed = 120 + 240 * FacetMesh.Hash(i, 3);
            roll.useRealtime = false;
        }
    }

    /// <summary>What towers over the wall, behind the track: heaps upon heaps, dark where they overhang, with whole spruces in them.</summary>
    static void AddCrest(SceneObject snow)
    {
        const int parts = 4, heaps = 17;
        const float low = 4, length = 62;
        for (var part = 0; part < parts; part++)
        {
            var swell = snow.Node("crest_" + part, new Vector3(0, 0, part))
                .With<Hover>(hover => (hover.useRealTime, hover.hoverMagnitude, hover.hoverFrequencyMin, hover.hoverFrequencyMax) = (false, 0.8f, 0.7f, 1.3f));
            swell.Mesh(m =>
            {
                m.HasNoBack = true;
                for (var i = 0; i < heaps; i++)
                {
                    // The nearest of them form the front, which leans over its own foot.
                    var behind = length * MathF.Pow((i + FacetMesh.Hash(i, part)) / heaps, 1.5f);
                    var size = 2.6f + 2.2f * FacetMesh.Hash(part, i) + 0.05f * behind;
                    var top = 17 + 9 * MathF.Sin(MathF.Min(1, behind / 30) * MathF.PI / 2);
                    var height = low + (top - low) * FacetMesh.Hash(i, part + 9);
                    var lean = 5 * MathF.Sin(MathF.PI * MathUtils.Clamp01(height / 20)) - 7;
                    var colour = Colour.Lerp(Colour.Hex("#9698E4"), Light, MathUtils.Clamp01((height - 3) / 15));
                    var at = new Vector3(lean - behind, height - 0.5f * size, 7 + 3 * FacetMesh.Hash(i + 5, part));
                    m.Boulder(at, new Vector3(1.1f, 1, 1) * size, colour, i + part * heaps, 6, 10, 0.03f);
                    m.Boulder(at + new Vector3(0.72f, 0.5f, -0.4f) * size, new Vector3(0.55f * size), Colour.Lerp(colour, Light, 0.4f), i + part * heaps + 5, 5,
                        8, 0.04f);
                }
            }, s_heaps);
        }
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(-8, 12, -58), (-16, 23, -28), (-33, 20, 40)])
        {
            var spruce = snow.Node("spruce", new Vector3(x, y, 4.6f)).Mesh(m => Trees.AddSpruce(m, new(0, -4, 0), 1.1f, 1.3f, x));
            spruce.LocalEulerAngles = new Vector3(0, 0, turn);
            spruce.With<Hover>(hover => (hover.useRealTime, hover.hoverMagnitude, hover.hoverFrequencyMin, hover.hoverFrequencyMax) =
                (false, 1.6f, 0.5f, 0.9f));
        }
    }
}
