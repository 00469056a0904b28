using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Rails for minecarts on low trestles: carts roll on them, skis grind them, and anyone who slides below them gets past. <c>new
/// Slope("mine").To(...).End(...).Track(10, 120).Track(130, 240)</c> lays two tracks with a gap that needs a jump; 6 to 12 units are fair. Put a cart on the
/// first track of a row. After the last one, the cart slows down, whatever the ground is.
/// </summary>
static class Tracks
{
    /// <summary>
    /// Height of the rails above the ground, how far they dip at their beginning, and over what length. Only a jump leads onto them, but a cart that is a
    /// little too low still gets on there.
    /// </summary>
    const float Height = 1.15f, Dip = 0.5f, DipLength = 6;

    const float Step = 2;

    /// <summary>The first sleeper with posts, and how many sleepers it is to the next one.</summary>
    const int FirstPost = 2, PostEvery = 4;

    /// <summary>How far back the middle of the rails is. Carts roll there, behind anyone who slides along below.</summary>
    public const float Depth = 1.3f;

    const float Gauge = 0.95f;

    static readonly Colour s_rail = Colour.Hex("#DCE0F8"), s_side = Colour.Hex("#A9A6D8"), s_sleeper = Colour.Hex("#8A5450"), s_post = Colour.Hex("#70444E");

    /// <param name="from">Where on the piece the track begins. The next value says where it ends.</param>
    /// <param name="hasCart">Whether a cart waits at its beginning.</param>
    /// <param name="isBridge">Whether it runs straight from its beginning to its end, whatever the ground does below.</param>
    public static Slope Track(this Slope slope, float from, float to, bool hasCart = false, bool isBridge = false) => slope.Along((piece, line) =>
    {
        var count = (int)MathF.Round((to - from) / Step);
        var start = line.Point(from);
        var points = new Vector2[count + 1];
        for (var i = 0; i <= count; i++)
        {
            var x = from + (to - from) * i / count;
            var ground = isBridge ? MathF.Max(line.At(x), MathUtils.Lerp(start.Y, line.At(to), (float)i / count)) : line.At(x);
            points[i] = new Vector2(x, ground + Height - Dip * MathF.Max(0, 1 - (x - from) / DipLength)) - start;
        }
        var track = piece.Node(Slope.LaidName, new Vector3(start, 0));
        track.Layer = Layers.Platform_PlayerRail;
        Lay(track, points).Mesh(m => Draw(m, points, x => line.At(from + x) - start.Y));
        if (!hasCart || Rules.Find("Creatures/" + Minecart.Name) is not { } cart) return;

        // The cart is after the dip, turned along the rails.
        var at = (int)(DipLength / Step) + 1;
        var node = track.Node("cart", new Vector3(points[at], 0) + new Vector3(0, Minecart.Radius, 0));
        node.LocalEulerAngles = new Vector3(0, 0, GeometryUtils.RotationFromRight(points[at + 1] - points[at - 1]));
        node.With<RandomPrefab>(one => one.prefabs = [cart]);
    });

    public const float SidingLength = 48;

    /// <summary>A short track that the rules can put on slopes where none was laid by hand.</summary>
    [Asset("Course/track")]
    static SceneObject Siding()
    {
        var points = new Vector2[(int)(SidingLength / Step) + 1];
        for (var i = 0; i < points.Length; i++) points[i] = new Vector2(i * Step, Height - Dip * MathF.Max(0, 1 - i * Step / DipLength));
        var track = Make.Template(Kinds.Track, Layers.Platform_PlayerRail);
        var trestle = Lay(track, points).Mesh(m => Draw(m, points));

        // The rails are tilted like the slope, but their posts stand upright.
        for (var i = FirstPost; i < points.Length; i += PostEvery)
        {
            var top = (points[i - 1] + points[i]) / 2;
            trestle.Node("posts", new(top, 0)).With<Upright>().Mesh(m => AddPosts(m, Vector3.Zero, -2.8f - top.Y));
        }
        return track.SweptAway("Effects/splinters").Centred(SidingLength).With<Bedded>();
    }

    /// <summary>Tilts the siding like the slope between its two ends, but keeps it above all bumps in between.</summary>
    sealed class Bedded : Component
    {
        protected override void OnEnabled()
        {
            const int steps = 12;
            var from = Object.Position.X - SidingLength / 2;
            if (PhysicsManager.Instance is not { } physics || !physics.GetGroundHeight(from, out var first)
                || !physics.GetGroundHeight(from + SidingLength, out var last)) return;
            var bump = 0f;
            for (var i = 1; i < steps; i++)
                if (physics.GetGroundHeight(from + SidingLength * i / steps, out var ground))
                    bump = MathF.Max(bump, ground - MathUtils.Lerp(first, last, (float)i / steps));
            Object.SetPose(Object.Position with { Y = (first + last) / 2 + bump },
                Rotations.AboutZ(MathF.Atan2(last - first, SidingLength) * 180 / MathF.PI));
        }
    }

    /// <summary>Makes the track's edge, and returns the object that shows its trestle.</summary>
    static SceneObject Lay(SceneObject track, Vector2[] points)
    {
        var end = points[^1];
        track.Edge(Surfaces.Metal, Array.ConvertAll(points, point => (point.X, point.Y)))
            .With<PassableCollisionHandler>(handler => (handler.category, handler.isRail, handler.oneWay) = (Kinds.Track, true, true))
            .With<CollectableClearRegion>(region => (region.offset, region.size) = (end / 2, new Vector2(end.X, MathF.Abs(end.Y) + 8)));
        return track.Node("trestle", new(0, 0, Depth));
    }

    /// <param name="ground">Height of the ground at each x. Without it, the rails have no posts.</param>
    static void Draw(FacetMesh m, Vector2[] points, Func<float, float>? ground = null)
    {
        for (var i = 1; i < points.Length; i++)
        {
            Vector3 a = new(points[i - 1], 0), b = new(points[i], 0), up = new(0, 0.12f, 0), half = new(0, 0, 0.1f);
            foreach (var side in (ReadOnlySpan<float>)[-Gauge, Gauge])
            {
                Vector3 rail = new(0, 0, side), near = rail - half, far = rail + half;
                m.Quad(a + near, b + near, b + far, a + far, s_rail, Vector3.UnitY);
                m.Quad(a + near, b + near, b + near - 2 * up, a + near - 2 * up, s_side, -Vector3.UnitZ);
            }
            var middle = (a + b) / 2;
            m.Box(middle - 2 * up, new(0.55f, 0.2f, 2 * Gauge + 0.9f), s_sleeper, MathF.Atan2(b.Y - a.Y, b.X - a.X));
            if (ground is not null && i % PostEvery == FirstPost) AddPosts(m, middle, ground(middle.X) - 0.8f);
        }
    }

    /// <summary>Adds two posts under a sleeper, with a strut between them where the trestle is high.</summary>
    static void AddPosts(FacetMesh m, Vector3 top, float foot)
    {
        foreach (var side in (ReadOnlySpan<float>)[-Gauge, Gauge])
            m.Limb(top + new Vector3(0, -0.3f, side), new(top.X, foot, side * 1.25f), 0.13f, 0.16f, s_post, 5);
        if (top.Y - foot > 4) m.Limb(new(top.X, top.Y - 0.6f, -Gauge), new(top.X, foot + 0.6f, Gauge * 1.2f), 0.09f, 0.09f, s_post, 5);
    }

    [Asset("Stunts/track")]
    static Stunt_RailSlide.LineDescriptor Ridden()
    {
        // Fewer points per metre, as tracks tend to be longer than other rails.
        var row = StuntTemplates.Grind(Kinds.Track, "STUNT_GRIND_TRACK");
        foreach (var rider in row.playerDescriptors) rider.scorePerMetre = 5;
        return row;
    }

    [Asset("Texts/track")]
    static TextTable Texts() => new("""
        STUNT_GRIND_TRACK | Off the timetable! | Außerplanmäßig! | Hors horaires ! | Fuori orario! | ¡Fuera de horario! | 加开专列！
        """);
}
