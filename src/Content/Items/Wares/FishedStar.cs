/*
 * Makes three buyable stars, each hanging from a fishing line with a face to suit its mood. Star
 * registers a ware from a number and a mood, and gives it two views: Figure, with the rod in a
 * snow pile, and a bare Catch without the rod. Catch draws the line and the star below it and is
 * used by both, while AddFace picks the expression. AddStar knows nothing of moods, and the coin
 * jar uses it too.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// Stars that players can buy instead of reaching a goal. Somebody has caught them with a rod: the first was only passing, the second was asleep, the third
/// will complain.
/// </summary>
static class FishedStar
{
    /// <summary>
    /// The mood changes only the face. Surprised has open eyes and a round mouth, Asleep has closed
    /// lids and the same mouth, and Cross has open eyes, slanting brows and a straight mouth.
    /// </summary>
    enum Mood { Surprised, Asleep, Cross }

    /// <summary>
    /// Both the end of the rod and the origin of the line, so the two stay joined when it is moved.
    /// </summary>
    static readonly Vector3 s_tip = new(0.42f, 2.5f, 0);
    static readonly Colour s_light = Colour.Hex("#FFE27A"), s_shade = Colour.Hex("#F2A02C"), s_line = Colour.Hex("#EAF2FF");

    [Asset("Items/challenge_star/1")]
    static SceneObject First() => Star(1, Mood.Surprised);

    [Asset("Items/challenge_star/2")]
    static SceneObject Second() => Star(2, Mood.Asleep);

    [Asset("Items/challenge_star/3")]
    static SceneObject Third() => Star(3, Mood.Cross);

    /// <summary>
    /// The number goes into the item's id, and the id in capitals begins its keys in Texts. Figure
    /// is wrapped in a lambda here because it needs the mood.
    /// </summary>
    static SceneObject Star(int number, Mood mood) =>
        Goods.Ware<Item_ChallengeStar>($"Item_ChallengeStar_{number}", $"ware_star_{number}", () => Figure(mood), 0, 25, look: () =>
        Catch(Make.Template("catch"), mood));

    [Asset("Figures/fished_star")]
    static SceneObject Figure() => Figure(Mood.Cross);

    static SceneObject Figure(Mood mood)
    {
        var figure = Make.Template("fished_star").Mesh(m =>
        {
            // A snow pile holds the rod. The rod bends: the star does not come of its own accord.
            m.Boulder(new(-0.95f, 0.1f, 0), new(0.55f, 0.3f, 0.5f), Snow, 5, 6, 9, 0.1f);
            Vector3[] rod = [new(-1.05f, 0.1f, 0), new(-0.92f, 1, 0), new(-0.62f, 1.85f, 0), new(-0.12f, 2.4f, 0), s_tip];
            // Each limb is as thick at its start as the last one was at its end. The radius falls
            // from 0.071 at the bottom to 0.015 at the tip.
            for (var i = 1; i < rod.Length; i++) m.Limb(rod[i - 1], rod[i], 0.085f - i * 0.014f, 0.071f - i * 0.014f, i == 1 ? WoodDark : WoodLight, 7);
            m.Limb(new(-1, 0.62f, -0.1f), new(-1, 0.62f, -0.26f), 0.17f, 0.17f, Coat, 10);
            m.Limb(new(-1, 0.62f, -0.26f), new(-0.86f, 0.62f, -0.32f), 0.035f, 0.035f, Dark, 5);
        });
        // Catch draws downwards from its node's origin, so the whole line swings about the tip of
        // the rod.
        Catch(figure.Node("line", s_tip), mood);
        // The clip finds its nodes by the names "line" and "star", which must match those given
        // here and in Catch. The keys at 0 and 3.2 are equal, so the swing repeats without a jump.
        return figure.With<ModelMesh>().Plays(new Clip("swing", 3.2f, loops: true).Turn("line", (0, -5), (1.6f, 5), (3.2f, -5))
            .Turn("star", (0, new Vector3(0, -14, 4)), (1.6f, new(0, 14, -4)), (3.2f, new(0, -14, 4))));
    }

    static SceneObject Catch(SceneObject line, Mood mood)
    {
        line.Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0, -0.62f, 0), 0.014f, 0.014f, s_line, 4);
            m.Limb(new(0, -0.3f, 0), new(0, -0.42f, 0), 0.05f, 0.07f, Coat, 7);
            m.Limb(new(0, -0.42f, 0), new(0, -0.5f, 0), 0.07f, 0.03f, Snow, 7);
        });
        // The star's top point is at -1.18 + 0.66 = -0.52 and the line ends at -0.62, so they
        // overlap and no gap shows. As a node of its own, the star can turn apart from the line
        // and have a shining material.
        return line.Child("star", new(0, -1.18f, 0), star => star.Mesh(m =>
        {
            AddStar(m, 0.66f, 0.22f);
            AddFace(m, mood);
        }, Make.Shining));
    }

    static void AddFace(FacetMesh m, Mood mood)
    {
        // The star can be seen from both sides, so the whole face is drawn twice, once for each
        // direction of z.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            foreach (var eye in (ReadOnlySpan<float>)[-1, 1])
            {
                if (mood == Mood.Asleep)
                {
                    // Three limbs through four points make a lid that sags from 0.08 at the
                    // corners to 0.01 in the middle. The depth changes along the way because the
                    // star gets thinner towards its edge.
                    Vector3[] lid = [new(eye * 0.06f, 0.08f, side * 0.2f), new(eye * 0.1f, 0.01f, side * 0.22f), new(eye * 0.2f, 0.01f, side * 0.19f),
                        new(eye * 0.25f, 0.08f, side * 0.16f)];
                    for (var i = 1; i < lid.Length; i++) m.Limb(lid[i - 1], lid[i], 0.026f, 0.026f, Dark, 6);
                    // A closed eye has no white, pupil or brow.
                    continue;
                }
                m.Boulder(new(eye * 0.15f, 0.06f, side * 0.17f), new(0.095f, 0.12f, 0.05f), Snow, 3, 6, 9, 0);
                // The pupil reaches 0.235 in depth and the white 0.22, so it stands out by 0.015.
                // It also sits a little nearer the middle of the face.
                m.Boulder(new(eye * 0.13f, 0.03f, side * 0.215f), new(0.045f, 0.06f, 0.02f), Dark, 4, 5, 8, 0);
                // The brow is low near the middle, at 0.12, and rises to 0.22 on the outside,
                // which gives the frown.
                if (mood == Mood.Cross) m.Limb(new(eye * 0.05f, 0.12f, side * 0.23f), new(eye * 0.26f, 0.22f, side * 0.19f), 0.04f, 0.03f, Dark, 6);
            }
            if (mood != Mood.Cross) m.Boulder(new(0, -0.17f, side * 0.17f), new(0.05f, 0.065f, 0.03f), Dark, 2, 5, 8, 0);
            else m.Limb(new(-0.08f, -0.2f, side * 0.16f), new(0.08f, -0.16f, side * 0.16f), 0.026f, 0.026f, Dark, 6);
        }
    }

    /// <summary>Adds a star with five points, thickest in the middle, which can be seen from both sides.</summary>
    public static void AddStar(FacetMesh m, float radius, float depth)
    {
        // Ten corners make five points. On each side, a triangle runs from the raised middle to
        // each pair of neighbouring corners. The two colours make every point look folded. The rim
        // is at z = 0, so a depth of 0.22 gives a star 0.44 thick in the middle.
        for (var i = 0; i < 10; i++)
        {
            Vector3 a = Corner(i), b = Corner(i + 1);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Triangle(new(0, 0, side * depth), a, b, i % 2 == 0 ? s_light : s_shade, new(0, 0, side));
        }

        Vector3 Corner(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            // Even corners are points and odd ones notches at half the radius: with 0.66 they lie
            // at 0.66 and 0.33. Corner 0 points straight up, and corner 10 falls on it again and
            // closes the star.
            return new Vector3(sin, cos, 0) * radius * (i % 2 == 0 ? 1 : 0.5f);
        }
    }

    /// <summary>
    /// The {0} is a slot to be filled in, so keep it in every language of that row.
    /// </summary>
    [Asset("Texts/challenge_stars")]
    static TextTable Texts() => new("""
        CHALLENGE_STAR_BUYS | Completes this goal: {0} | Damit gilt als geschafft: {0} | Avec elle, ceci compte comme réussi : {0} | Con questa vale come fatto: {0} | Con ella cumples este reto: {0} | 买下它，这个目标就算完成：{0}
        ITEM_CHALLENGESTAR_1_NAME | Catch of the Day | Fang des Tages | Pêche du jour | Pescato del giorno | Pesca del día | 今日渔获
        ITEM_CHALLENGESTAR_1_FLAVOUR | It was only passing. | Er kam nur zufällig vorbei. | Elle ne faisait que passer. | Era solo di passaggio. | Solo pasaba por aquí. | 它只是路过。
        ITEM_CHALLENGESTAR_2_NAME | Night Fishing | Nachtangeln | Pêche de nuit | Pesca notturna | Pesca nocturna | 夜钓
        ITEM_CHALLENGESTAR_2_FLAVOUR | Caught in its sleep. Please whisper. | Im Schlaf gefangen. Bitte flüstern. | Pêchée en plein sommeil. Chuchotez. | Pescata nel sonno. Parlare piano. | Pescada mientras dormía. Habla bajito. | 睡着时钓上来的，请小声。
        ITEM_CHALLENGESTAR_3_NAME | The Big One | Der dicke Fisch | La grosse prise | Il pesce grosso | El pez gordo | 大鱼
        ITEM_CHALLENGESTAR_3_FLAVOUR | It wants a word with the angler. | Er will den sprechen, der die Angel hält. | Elle veut parler à celui qui tient la canne. | Vuole parlare col pescatore. | Quiere hablar con quien sujeta la caña. | 它要跟拿鱼竿的人谈谈。
        """);
}
