using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A bench with a view, to be cleared in one flight. Goals recognise such a jump by two lines, one on either side of whatever is jumped.</summary>
static class Bench
{
    const string Kind = "hurdle";

    [Asset("Course/" + Kind)]
    static SceneObject Build() => Make.Template(Kind, Layers.Hazard)
        .With<Hazard_Rect>(hazard => (hazard.category, hazard.width, hazard.height, hazard.hitEffect) =
            (Kind, 4.6f, 3, AssetStore.Load<SceneObject>("Effects/splinters")))
        .AddHurdle(Kind, 3)
        .CarriedOff("Effects/splinters", new(0, 1, 0), body => body.Mesh(m =>
        {
            m.Origin = new(0, -1, 0);
            for (var i = 0; i < 2; i++) m.Box(new(0, 0.98f, -0.5f + i * 0.55f), new(3.8f, 0.16f, 0.48f), i == 0 ? WoodLight : Wood);
            for (var i = 0; i < 2; i++) m.Box(new(0, 1.5f + i * 0.56f, 0.42f + i * 0.08f), new(3.8f, 0.44f, 0.16f), i == 0 ? Wood : WoodLight);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Box(new(side * 1.45f, 0.2f, -0.5f), new(0.24f, 1.6f, 0.24f), Dark);
                m.Box(new(side * 1.45f, 0.8f, 0.42f), new(0.24f, 2.8f, 0.24f), Dark, side * 0.02f);
                m.Box(new(side * 1.8f, 1.4f, -0.1f), new(0.2f, 0.16f, 1.1f), Dark);
            }
            m.Box(new(-0.2f, 2.4f, 0.5f), new(3.2f, 0.2f, 0.34f), Snow, 0.02f);

            // Things left on the seat. Somebody will come back for them.
            m.Limb(new(0.9f, 1.06f, -0.3f), new(0.9f, 1.46f, -0.3f), 0.2f, 0.2f, Coat, 8);
            m.Boulder(new(-0.8f, 1.2f, -0.3f), new(0.42f, 0.14f, 0.3f), Sun, 4, 5, 8, 0.1f);
        }));

    /// <summary>Lets goals ask for jumps over this thing.</summary>
    /// <param name="half">Distance of each line from the middle of the thing.</param>
    public static SceneObject AddHurdle(this SceneObject thing, string category, float half) => thing.With<Hurdle>(hurdle =>
    {
        hurdle.category = category;
        (hurdle.line1Start, hurdle.line1End, hurdle.line2Start, hurdle.line2End) = (new(-half, -2), new(-half, 20), new(half, -2), new(half, 20));
    });

    /// <summary>Draws the lines of everything that can be jumped, for trying such things out.</summary>
    public static SceneObject Lines() => Make.Template("hurdle lines").With<HurdleLines>();

    sealed class HurdleLines : Component
    {
        readonly List<RibbonRenderer> m_lines = [];

        protected override void OnAfterFrame()
        {
            var used = 0;
            foreach (var hurdle in Hurdle.Instances)
            {
                var points = hurdle.GetWorldPoints();
                for (var i = 0; i < points.Length; i += 2) Draw(used++, points[i], points[i + 1]);
            }
            for (; used < m_lines.Count; used++) m_lines[used].SetCount(0);
        }

        void Draw(int index, Vector3 from, Vector3 to)
        {
            if (index == m_lines.Count)
            {
                var ribbon = Object.Node("line", Vector3.Zero).Add<RibbonRenderer>();
                (ribbon.maxPoints, ribbon.startWidth, ribbon.endWidth, ribbon.SharedMaterial) = (2, 0.4f, 0.4f, Halo.Light);
                ribbon.startColour = ribbon.endColour = Token;
                m_lines.Add(ribbon);
            }
            m_lines[index].SetCount(2);
            (m_lines[index].Points[0], m_lines[index].Points[1]) = (from, to);
        }
    }

    [Asset("Stunts/smash_" + Kind)]
    static Stunt_SmashHazard.HazardDescriptor Smashed() => StuntTemplates.Smash(Kind, "STUNT_SMASH_BENCH");

    [Asset("Texts/" + Kind)]
    static TextTable Words() => new("""
        STUNT_SMASH_BENCH | Take a seat! | Platz genommen! | Prenez place ! | Si accomodi! | ¡Tome asiento! | 请坐！
        """);
}
