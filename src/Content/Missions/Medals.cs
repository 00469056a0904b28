using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// Three scores to beat on every mountain, for one, two and three stars: players who try for them should have the first after two runs, the second after seven,
/// and the third after twenty-five. Events have three medals, too, but for coins.
/// </summary>
static class Medals
{
    static readonly (Colour Light, Colour Shade)[] s_metals =
        [(Colour.Hex("#E09A62"), Colour.Hex("#B46A40")), (Colour.Hex("#E4ECFA"), Colour.Hex("#A4B2D8")), (Colour.Hex("#FFD65A"), Colour.Hex("#F09628"))];

    public static SceneObject AddMedals(this SceneObject mission, params int[] scores)
    {
        for (var i = 0; i < scores.Length; i++)
        {
            var (name, number) = ("medal_" + (i + 1), i);
            var medal = mission.Node(name, Vector3.Zero).Add<MissionMedal>();
            (medal.mission, medal.score, medal.rewardStars, medal.iconName, medal.description) =
                (mission.Get<Mission>(), scores[i], i + 1, name, name.ToUpperInvariant());
            if (!SpriteAtlas.Has(name)) SpriteAtlas.Add(name, Likeness.Of(name, () => Figure(number), turn: 90, tilt: 0));
            medal.mission!.medals.Add(medal);
        }
        mission.Get<Mission>()!.dummyScores = Rivals.Between(scores[0], scores[1], scores[2]);
        return mission;
    }

    [Asset("Figures/medal_1")]
    static SceneObject Bronze() => Figure(0);

    [Asset("Figures/medal_2")]
    static SceneObject Silver() => Figure(1);

    [Asset("Figures/medal_3")]
    static SceneObject Gold() => Figure(2);

    static SceneObject Figure(int number) => Goods.Thing("medal", m => Draw(m, number));

    /// <summary>A medal on a ribbon, with as many stars as it is worth on a mountain. Its front faces along x.</summary>
    static void Draw(FacetMesh m, int number)
    {
        var (light, shade) = s_metals[number];
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Quad(new(0, 0.5f, side * 0.2f), new(0, 0.5f, side * 0.62f), new(0, 1.75f, side * 0.95f), new(0, 1.75f, side * 0.4f), side < 0 ? Coat : CoatShade,
                Vector3.UnitX);
        m.Limb(new(0, 0, 0), new(0.2f, 0, 0), 1, 1, shade, 20);
        m.Limb(new(0.2f, 0, 0), new(0.26f, 0, 0), 0.8f, 0.78f, light, 20);
        for (var i = 0; i <= number; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / (number + 1));
            var away = number == 0 ? 0 : 0.36f;
            AddStar(m, new(0.3f, cos * away, sin * away), number == 0 ? 0.5f : 0.3f, shade);
        }
    }

    static void AddStar(FacetMesh m, Vector3 middle, float size, Colour colour)
    {
        for (var i = 0; i < 10; i++) m.Triangle(middle, Point(i), Point(i + 1), colour, Vector3.UnitX);

        Vector3 Point(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            return middle + new Vector3(0, cos, sin) * (i % 2 == 0 ? size : size * 0.45f);
        }
    }

    [Asset("Texts/medals")]
    static TextTable Texts() => new("""
        MEDAL_1 | Bronze | Bronze | Bronze | Bronzo | Bronce | 铜牌
        MEDAL_2 | Silver | Silber | Argent | Argento | Plata | 银牌
        MEDAL_3 | Gold | Gold | Or | Oro | Oro | 金牌
        """);
}
