using System.Numerics;

namespace Vornhale.Content;

// The crypt: a way through the hill for those who stay low, with bats in it.
static partial class BeastMountain
{
    const float Ceiling = 12, Crust = 0.7f;

    /// <summary>How far back the rock begins: behind the riders, so that anyone who hops in there, or rides something tall, can still be seen.</summary>
    const float Front = 2.2f;

    static readonly Colour s_rock = Colour.Hex("#7A5488"), s_rockDark = Colour.Hex("#4A3060"), s_inside = Colour.Hex("#241238");

    /// <summary>
    /// Rock above the track. Its underside is the ceiling; anyone who comes through the air lands on its top, which leads away over the hill.
    /// </summary>
    /// <param name="rise">How much flatter its top is than the slope, in height per unit.</param>
    static Slope Cave(this Slope slope, float from, float to, float rise = 0.13f) => slope.Along((piece, line) =>
    {
        const float step = 4;
        var count = (int)((to - from) / step);
        var (below, above) = (new Vector2[count + 1], new Vector2[count + 1]);
        for (var i = 0; i <= count; i++)
        {
            var x = from + i * step;
            below[i] = line.Point(x) + new Vector2(0, Ceiling);
            above[i] = below[i] + new Vector2(0, Crust + rise * i * step);
        }
        var rock = piece.Node(Slope.LaidName, Vector3.Zero).With<EdgeCollider>(edge => (edge.points, edge.material) = (below, Surfaces.Stone));
        rock.Layer = Layers.Cave;
        rock.Node("top", Vector3.Zero).With<EdgeCollider>(edge => (edge.points, edge.material) = (above, Surfaces.Snow))
            .Mesh(m => DrawRock(m, line, below, above));
        Furnish(rock, line, below, above);
        AddEyesInTheDark(rock, line, from, to);
        rock.Node("hook", new(line.Point(MathUtils.Lerp(from, to, 0.7f)), 0))
            .With<RandomPrefab>(one => one.prefabs = [AssetStore.Load<SceneObject>("Course/" + Chandelier)!]);
    });

    static void DrawRock(FacetMesh m, SlopeLine line, Vector2[] below, Vector2[] above)
    {
        const float near = Front, far = 30, wall = 5.5f;
        for (var i = 0; i + 1 < below.Length; i++)
        {
            Vector3 a = new(below[i], near), b = new(below[i + 1], near), c = new(above[i + 1], near), d = new(above[i], near), deep = new(0, 0, far - near),
                back = new(0, 0, wall - near);
            float ground = line.At(below[i].X), groundNext = line.At(below[i + 1].X);

            // The rock is cut open towards the viewer, with teeth that hang from its lower edge.
            var tooth = new Vector3(0, -0.5f - 1.3f * FacetMesh.Hash(i, 3), 0);
            DrawWall(m, a, b, c, d, i);
            m.Triangle(a, b, (a + b) / 2 + tooth, s_rock, -Vector3.UnitZ);
            m.Quad(d, c, c + deep, d + deep, Colour.Hex("#A87C9E"), Vector3.UnitY);
            m.Quad(d, c, c - new Vector3(0, 0.5f, 0.04f), d - new Vector3(0, 0.5f, 0.04f), Colour.Hex("#F4CCDC"), -Vector3.UnitZ);
            m.Quad(a, b, b + back, a + back, s_rockDark, -Vector3.UnitY);
            m.Quad(new(below[i].X, ground - 1, wall), new(below[i + 1].X, groundNext - 1, wall), new(below[i + 1], wall), new(below[i], wall), s_inside,
                -Vector3.UnitZ);
        }

        // Pillars at both ends, behind the track.
        foreach (var at in (ReadOnlySpan<int>)[0, below.Length - 1])
        {
            Vector3 foot = new(below[at].X, line.At(below[at].X) - 2, 4.6f);
            m.Limb(foot, foot + new Vector3(0, Ceiling + 2, 0), 2.2f, 1.5f, s_rock, 7);
            m.Boulder(foot + new Vector3(0, Ceiling + 1, -2), new(2.6f, 2.2f, 3), s_rock, at, 5, 8, 0.2f);
        }
    }

    /// <summary>Rows of hewn stone, every other one shifted a little. Where the wall is high, somebody has left a stone out and a light on.</summary>
    static void DrawWall(FacetMesh m, Vector3 a, Vector3 b, Vector3 c, Vector3 d, int number)
    {
        const float course = 1.7f;
        m.Quad(a, b, c, d, s_rockDark, -Vector3.UnitZ);
        var rows = (int)MathF.Ceiling((c.Y - b.Y) / course);
        for (var row = 0; row < rows; row++)
        {
            float low = row / (float)rows, high = (row + 0.9f) / rows, from = 0.3f * (row % 2), to = from + 0.66f;
            var isOpen = row == 2 && rows > 4 && number % 3 == 1;
            m.Quad(On(from, low), On(to, low), On(to, high), On(from, high), isOpen ? s_lamplight
                : Colour.Lerp(s_rock, Colour.Hex("#9A6E9C"), FacetMesh.Hash(number, row)), -Vector3.UnitZ);

            Vector3 On(float along, float up) => Vector3.Lerp(Vector3.Lerp(a, b, along), Vector3.Lerp(d, c, along), up) - new Vector3(0, 0, 0.03f);
        }
    }

    /// <summary>Pairs of eyes. When somebody passes, they turn out to have wings.</summary>
    static void AddEyesInTheDark(SceneObject rock, SlopeLine line, float from, float to)
    {
        for (var x = from + 10; x < to - 8; x += 15)
        {
            var group = rock.Node("watchers", new(line.Point(x), 0));
            group.Layer = Layers.Trigger_Player;
            var eyes = group.Node("eyes", Vector3.Zero);
            for (var i = 0; i < 3; i++)
                AddEyes(eyes.Node("pair_" + i, Vector3.Zero), new(i * 3.4f - 3 + FacetMesh.Hash(x, i), 5.4f + 4.4f * FacetMesh.Hash(i, x), 5.2f),
                    0.34f + 0.2f * FacetMesh.Hash(i, 2), 2.3f + i);
            group.With<PolygonCollider>(box => (box.isTrigger, box.points) = (true, [new(-1, -2), new(1, -2), new(1, Ceiling), new(-1, Ceiling)]))
                .With<MultiEffectTrigger>(startle => (startle.disableOnTrigger, startle.spawnOnTrigger) =
                    ([eyes], [new() { spawnPrefab = AssetStore.Load<SceneObject>("Effects/startled_bats") }]));
        }
    }

    [Asset("Effects/startled_bats")]
    static SceneObject StartledBats()
    {
        const float length = 1.6f;
        var swarm = Make.Template("startled_bats").With<TimedDestroy>(end => end.duration = length);
        var fly = new Clip("fly", length);
        for (var i = 0; i < 6; i++)
        {
            var name = "bat_" + i;
            var bat = swarm.Node(name, new(i * 1.3f - 3, 5 + 3 * FacetMesh.Hash(i, 1), 3));
            AddOutline(bat.Node("wings", Vector3.Zero), 1 + 0.6f * FacetMesh.Hash(i, 2));
            Vector3 swoop = new(12 + 9 * FacetMesh.Hash(i, 3), -2.5f + 2 * FacetMesh.Hash(i, 4), -5),
                away = new(34 + 12 * FacetMesh.Hash(i, 5), -5 + 14 * FacetMesh.Hash(i, 6), -9);
            fly.Ease(EaseKind.SineInOut).Move(name, (0, Vector3.Zero), (0.6f, swoop), (length, away))
                .Scale(name, (0, Vector3.Zero), (0.15f, Vector3.One), (length - 0.2f, Vector3.One), (length, Vector3.Zero));
            bat.Plays(new Clip("flap", 0.26f, loops: true).Scale("wings", (0, Vector3.One), (0.13f, new(1, -0.6f, 1)), (0.26f, Vector3.One)));
        }
        return swarm.Sounds("bats", isPlaced: true).Plays(fly);
    }

    [Asset("Sounds/bats")]
    static Sound Squeaks() => Track.Cook("bats", 1.3f, -20, t =>
    {
        for (var i = 0; i < 13; i++)
            t.Noise(i * 0.08f, 0.07f, 700, 1400, 0.4f, 0.4f, 0.01f, 4)
                .Tone(0.03f + i * 0.09f, 0.05f, 3100 + i * 271 % 900, 4200, 0.12f, Wave.Sine, 0.004f, 4, i % 3 * 0.5f - 0.5f);
    });
}
