using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// Dresses up a mountain when the player wears a whole suit. Each decoration takes the place of something else, and is just as frequent. So a suit makes no
/// ride harder, and everybody in a match still gets the same course.
/// </summary>
static class Dressed
{
    /// <summary>Colour of the home side, and of everybody who shouts for it.</summary>
    public static readonly Colour Home = Colour.Hex("#7A4BD6");

    /// <summary>
    /// Makes three versions of a rule: for plain days, for the new year, and for a football match. The first one belongs among the rules of the place.
    /// </summary>
    /// <param name="name">Name of the rule. No other rule of the place may have it.</param>
    public static SpawnParams[] As(string name, Func<string[], SpawnParams> rule, string[] plain, string[] newYear, string[] football) =>
        [rule(plain).Called(name), rule(newYear).Called(name + " newyear"), rule(football).Called(name + " football")];

    /// <summary>Names a rule, so that it is found again when the suit changes.</summary>
    public static SpawnParams Called(this SpawnParams rule, string name)
    {
        rule.Object.Name = name;
        return rule;
    }

    // ---- for the new year ----

    public static SceneObject HangingLantern(string name, float size = 0.62f)
    {
        var lantern = Ropes.Hanging(name, 1.1f, m => Festive.Lantern(m, new(0, -1.6f * size, 0), size), Make.Shining);
        lantern.FindBelow("cloth")!.Node("glow", new(0, -1.6f * size, 0.4f)).Mesh(Festive.Shine, Halo.Light).LocalScale = new(size);
        return lantern;
    }

    public static SceneObject HangingStreamer(string name, float pace) => Ropes.Hanging(name, pace, m =>
    {
        for (var i = 0; i < 3; i++) Festive.Streamer(m, new(0.5f * (i - 1), 0, 0.05f * i), i, 6 + 2 * (i % 2));
    });

    // ---- for a football match ----

    /// <summary>An old-fashioned football, with dark patches and a bladder full of wet sand.</summary>
    public static void Ball(FacetMesh m, Vector3 at, float size)
    {
        m.Boulder(at, new(size), Cream, 1, 9, 14, 0);
        foreach (var (x, y, z) in (ReadOnlySpan<(float, float, float)>)[(0, 0.1f, -1), (0.92f, 0.35f, -0.3f), (-0.92f, 0.35f, -0.3f), (0.55f, -0.75f, -0.5f),
            (-0.55f, -0.75f, -0.5f), (0, 0.96f, -0.3f)])
            m.Boulder(at + Vector3.Normalize(new(x, y, z)) * 0.8f * size, new Vector3(0.32f, 0.32f, 0.25f) * size, Dark, 2, 5, 7, 0);
    }

    /// <summary>A scarf hung over a line, in the colours of the home side.</summary>
    public static SceneObject HangingScarf(string name, float pace = 1) => Ropes.Hanging(name, pace, m =>
    {
        Scarf(m, new(-0.36f, 0, 0), 6);
        Scarf(m, new(0.36f, 0, 0.1f), 4);
    });

    /// <param name="top">The upper end, from which it hangs down.</param>
    public static void Scarf(FacetMesh m, Vector3 top, int stripes, float width = 0.66f)
    {
        const float stripe = 0.42f;
        for (var i = 0; i < stripes; i++) m.Box(top - new Vector3(0, (i + 0.5f) * stripe, 0), new(width, stripe, 0.12f), i % 2 == 0 ? Home : FreshSnow);
        for (var i = -1; i <= 1; i++) m.Box(top - new Vector3(-i * width / 3, stripes * stripe + 0.12f, 0), new(width / 6, 0.24f, 0.08f), FreshSnow);
    }
}
