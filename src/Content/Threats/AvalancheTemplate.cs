using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The avalanche, which hunts on Frost Peaks: a towering cloud of powder, with torn-out spruces in it and lumps of snow that leap out of its foot.
/// </summary>
static class AvalancheTemplate
{
    const float Height = 12, FrontLength = 10;

    internal static readonly Colour Light = Colour.Hex("#FFFAFC"), Shade = Colour.Hex("#C4C6F4");

    /// <summary>The lumps are snow, not stone, so they glow in their own shade.</summary>
    internal static readonly Material Lumps = new("Avalanche lumps") { Emission = 0.72f };

    /// <summary>The avalanche's colours in its own shade: dark under the overhang, paler at the foot.</summary>
    static readonly Colour s_gloom = Colour.Hex("#6468CC"), s_foot = Colour.Hex("#A0A4EC");

    static readonly Material s_cloud = Billows.Cloud("Avalanche powder", Colour.Hex("#FFFAF8"), Colour.Hex("#F4E8FA"), Colour.Hex("#8C92E0"), order: 2440);

    [Asset("Threats/avalanche")]
    static SceneObject Avalanche()
    {
        var avalanche = Hunter.Make<Avalanche>(Kinds.Avalanche, caught: "skier_dead");
        avalanche.trailMaterial = new Material("Avalanche", Shading.Unlit) { IsTwoSided = true, MainTexture = Heaps() };
        (avalanche.footColour, avalanche.backColour) = (s_foot, s_gloom);

        // It soon gets impatient with a rider who does nothing, and then speeds up more quickly than other hunters.
        var impatience = avalanche.Object.Get<Impatience>()!;
        (impatience.patience, impatience.growth) = (12, 10);
        avalanche.uTileDistance = 24;
        avalanche.uvScrollSpeed = new(-0.12f, 0);
        avalanche.effectsPrefab = Powder();
        avalanche.trailHeight = Height;
        avalanche.seenHeight = 17;

        // The avalanche's far end must be outside even the widest window when the view rests on its front.
        (avalanche.trailSegmentCount, avalanche.trailHeadSegmentCount, avalanche.trailSegmentSeparation) = (120, 10, 1);

        // It gives a beginner time. Later it is faster, but slows down when it is close behind a rider: one fall brings it into view, and the next one may be
        // the last.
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

    /// <summary>
    /// A texture of heaps of powder, one behind the other. It tiles from left to right; its lower half covers the wall, its upper half the top.
    /// </summary>
    static Texture Heaps()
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

    /// <summary>A stage of the hunt, each one taller and wilder than the one before.</summary>
    static Avalanche.DistanceModifier Stage(float length, float closeSpeed, float farSpeed) =>
        new() { distance = length, closeSpeedIncrease = closeSpeed, farSpeedIncrease = farSpeed, trailHeightIncrease = 1.2f };

    /// <summary>
    /// The powder, which is what players see of the avalanche. It hides the wall, towers over it and hangs over whoever is fleeing. Lumps leap out of its foot.
    /// </summary>
    static SceneObject Powder()
    {
        var powder = SceneObject.NewTemplate("snow");
        var front = powder.Node("front", Vector3.Zero);
        AddBillows(front, "haze", Haze(), new(5, 5, 0), 2.8f);
        AddBillows(front, "crest", Crest(), new(3, 4, 0), 3.2f);
        AddSpruces(front);
        AddBillows(front, "wall", Wall(), new(-2, 3.5f, 0), 2.2f, growsOverLedges: true);

        // Each second of this clip covers one stage of the hunt.
        powder.Add<ClipPlayer>().clips = [new Clip("rage", 4).Ease(EaseKind.Linear)
            .Scale("front", (0, Vector3.One), (4, new Vector3(1.4f)))
            .Field<ParticleSystem>("lumps", (p, rate) => p.rate = rate, (0, 50), (4, 110))];
        return powder.Particles("lumps", new Vector3(-2, 2, -5.5f), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 50; p.maxParticles = 140; p.lifetime = (0.5f, 1.3f);
            p.size = (0.2f, 1.1f); p.scale = (0.3f, 1, 0); p.spin = 220;
            p.direction = new Vector3(0.6f, 1, 0); p.spread = 36; p.speed = (5, 17); p.box = new Vector3(6, 3, 6);
            p.gravity = 26; p.drag = 0.6f; p.inheritVelocity = 0.95f;
            (p.startColour, p.endColour) = (Palette.FreshSnow, Shade);
        });
    }

    static void AddBillows(SceneObject front, string name, Billows.Puff[] puffs, Vector3 drift, float seconds, bool growsOverLedges = false) =>
        front.Node(name, Vector3.Zero).With<Billows>(b =>
            (b.puffs, b.drift, b.seconds, b.material, b.growsOverLedges) = (puffs, drift, seconds, s_cloud, growsOverLedges));

    /// <summary>
    /// Thin air full of snow, ahead of the avalanche and above it. All of it is behind the track, or nobody would see whom the avalanche chases.
    /// </summary>
    static Billows.Puff[] Haze()
    {
        var puffs = new Billows.Puff[20];
        for (var i = 0; i < puffs.Length; i++)
        {
            float along = i / (puffs.Length - 1f), dice = FacetMesh.Hash(i, 21);
            var place = along < 0.45f ? new Vector3(3 + 5 * dice, 1 + 46 * along, 8) : new Vector3(6 - 60 * (along - 0.45f), 22 + 10 * along + 4 * dice, 9);
            puffs[i] = new(place, 5 + 4 * FacetMesh.Hash(i, 22), Light.WithAlpha(0.2f));
        }
        return puffs;
    }

    /// <summary>The heaps that tower over the wall, behind the track. They are dark under their overhang.</summary>
    static Billows.Puff[] Crest()
    {
        const int columns = 13, rows = 5;
        var puffs = new Billows.Puff[columns * rows];
        for (var i = 0; i < puffs.Length; i++)
        {
            var (column, row) = (columns - 1 - i % columns, rows - 1 - i / columns);
            var behind = 90 * MathF.Pow((column + FacetMesh.Hash(i, 1)) / columns, 1.5f);
            var top = 16 + 9 * MathF.Sin(MathF.Min(1, behind / 30) * MathF.PI / 2);
            var height = 1.5f + (top - 1.5f) * (row + 0.5f * FacetMesh.Hash(i, 2)) / (rows - 0.5f);

            // The crest leans over its own foot.
            var lean = 6.5f * MathF.Sin(MathF.PI / 2 * MathUtils.Clamp01(height / 14)) - 4;
            puffs[i] = new(new(lean - behind, height, 6 + FacetMesh.Hash(i, 3)), 4.8f + 3 * FacetMesh.Hash(i, 4) + 0.05f * behind,
                Colour.Lerp(s_gloom, Colour.White, MathUtils.Clamp01((height - 2) / 12)));
        }
        return puffs;
    }

    /// <summary>The heaps in front of the wall, along its rounded front.</summary>
    static Billows.Puff[] Wall()
    {
        const int columns = 15, rows = 4;
        var puffs = new Billows.Puff[columns * rows];
        for (var i = 0; i < puffs.Length; i++)
        {
            var (column, row) = (columns - 1 - i % columns, rows - 1 - i / columns);

            // The heaps that are furthest behind are put across the front instead.
            var isFront = column == columns - 1;
            if (isFront) column = 0;
            var share = (row + 0.6f * FacetMesh.Hash(i, 11)) / rows;
            var behind = FrontLength * (1 - MathF.Sqrt(1 - share * share)) + 90 * MathF.Pow((column + 0.7f * FacetMesh.Hash(i, 12)) / columns, 1.6f);
            var size = 3.4f + 2.2f * FacetMesh.Hash(i, 13) + 0.03f * behind;
            puffs[i] = new(new(-behind - (isFront ? 0 : 0.35f * size), 0.8f + share * Height, isFront ? 1 : -5.4f), size,
                Colour.Lerp(s_foot, Colour.White, MathUtils.Clamp01(share * 1.5f)));
        }
        return puffs;
    }

    /// <summary>Adds spruces that were torn out with their roots.</summary>
    static void AddSpruces(SceneObject front)
    {
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(-3, 15, -52), (-17, 22, -24), (-33, 20, 40)])
        {
            var spruce = front.Node("spruce", new Vector3(x, y, 4.2f)).Mesh(m =>
            {
                Trees.AddSpruce(m, new(0, -4, 0), 1.15f, 1.15f, x);
                for (var i = 0; i < 6; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6 + x);
                    m.Limb(new(0, -3.9f, 0), new(1.1f * cos, -4.9f - 0.5f * (i % 2), 1.1f * sin), 0.26f, 0.07f, Palette.Trunk, 5);
                }
            });
            spruce.LocalEulerAngles = new Vector3(0, 0, turn);
            spruce.With<Hover>(hover => (hover.useRealTime, hover.hoverMagnitude, hover.hoverFrequencyMin, hover.hoverFrequencyMax) =
                (false, 1.6f, 0.5f, 0.9f));
        }
    }
}
