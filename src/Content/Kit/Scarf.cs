using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// A scarf: a wrap around the neck, and a tail that trails behind the wearer however he turns. The tail is a chain of pieces, called "scarf_1", "scarf_2" and
/// so on, on which other things can hang. The scarf's origin is the nape of the neck, and its wearer looks along x.
/// </summary>
sealed class Scarf(Colour colour, Colour second)
{
    /// <summary>How many pieces it has, each 0.46 long.</summary>
    public int Pieces { get; init; } = 5;

    /// <summary>Draws one piece of the tail, instead of plain cloth. The piece reaches from its joint 0.48 backwards along x.</summary>
    public Action<FacetMesh, int>? Piece { get; init; }

    /// <summary>Draws the wrap around the neck, instead of plain cloth.</summary>
    public Action<FacetMesh>? Wrap { get; init; }

    /// <summary>Adds what moves by itself or listens to signals.</summary>
    public Action<SceneObject>? Complete { get; init; }

    public SceneObject Figure()
    {
        var figure = Make.Template("scarf");
        figure.Mesh(Wrap ?? (m => AddWrap(m, colour)));
        var pivot = figure.Node("pivot", Vector3.Zero);
        var joint = pivot;
        for (var i = 0; i < Pieces; i++)
        {
            var number = i;
            joint = joint.Node("scarf_" + (i + 1), i == 0 ? new(-0.3f, 0, -0.12f) : new(-0.46f, 0, 0)).Mesh(m =>
            {
                if (Piece is not null) Piece(m, number);
                else Cloth(m, number, 0.19f, 0.015f, number % 2 == 0 ? colour : second);
            });
        }
        Complete?.Invoke(figure);
        figure.With<ScarfAnimation>(trail => (trail.pivot, trail.rotationOffset, trail.lookAtYaw) = (pivot, new(0, 0, 180), -45)).Add<Draught>();
        return figure.With<Animator>(a => a.rules = Flutter(Pieces)).With<ModelMesh>(mesh =>
        {
            mesh.animator = figure.Get<Animator>();
            mesh.nodes = FigureParts.Nodes(figure, "pivot", "scarf_1", joint.Name);
        });
    }

    /// <summary>The scarf laid in a curl, so that all of it fits into a small picture.</summary>
    public SceneObject Curled()
    {
        var figure = Figure();
        for (var i = 1; i <= Pieces; i++) figure.FindBelow("scarf_" + i)!.LocalEulerAngles = new(0, 5, i == 1 ? 48 : 26 + 90f / (i + 2));
        return figure;
    }

    public static void AddWrap(FacetMesh m, Colour colour) => m.Limb(new(0.12f, -0.12f, 0), new(0.16f, 0.14f, 0), 0.47f, 0.42f, colour, 9);

    /// <param name="width">Half the width at the neck.</param>
    /// <param name="widening">What each piece adds to half the width.</param>
    public static void Cloth(FacetMesh m, int number, float width, float widening, Colour paint)
    {
        float from = width + number * widening, to = from + widening;
        m.Prism([new(0.04f, -from), new(0.04f, from), new(-0.48f, to), new(-0.48f, -to)], 0.09f, paint);
    }

    /// <summary>Keeps the scarf trailing behind a wearer who only stands there, on a stage or in a picture.</summary>
    sealed class Draught : Component
    {
        ScarfAnimation m_scarf = null!;
        float m_leastSpeed;

        protected override void OnCreated()
        {
            m_scarf = Object.Get<ScarfAnimation>()!;
            m_leastSpeed = m_scarf.secondaryRotationSpeedThreshold;
        }

        // Looks for the rider a moment later, as a figure on somebody's back is switched on first, and seated afterwards.
        protected override void OnEnabled()
        {
            m_scarf.secondaryRotationSpeedThreshold = float.MaxValue;
            CallLater(Feel, 0);
        }

        protected override void OnDisabled() => CancelCalls();

        void Feel()
        {
            if (Object.GetAbove<Player>() is not null || Object.GetAbove<Follower>() is not null) m_scarf.secondaryRotationSpeedThreshold = m_leastSpeed;
        }
    }

    /// <summary>
    /// A wave that runs down the scarf and grows towards its end. The faster the rider is, the faster and wider the wave gets. While he is frozen, the scarf is
    /// stiff.
    /// </summary>
    static AnimatorRules Flutter(int pieces) => new AnimatorRules("scarf")
        .State("flutter", "speed", (0.1f, Wave("sway", 1.7f, pieces, 0.45f)), (1.2f, Wave("flutter", 0.42f, pieces, 1)))
        .State("stiff", Wave("stiff", 0, pieces, 1.3f)).Go("flutter", "stiff", "freeze", 0.05f).Go("stiff", "flutter", "!freeze", 0.2f);

    /// <param name="length">Seconds that one wave takes; with 0 it stands still.</param>
    static Clip Wave(string name, float length, int pieces, float size)
    {
        var clip = new Clip(name, length, loops: length > 0).Ease(EaseKind.Linear);
        for (var i = 1; i <= pieces; i++)
        {
            var keys = new (float, Vector3)[length > 0 ? 9 : 1];
            for (var k = 0; k < keys.Length; k++)
            {
                var phase = k / 8f * MathF.Tau - i * 1.15f;

                // Limited, so that the end of a long scarf does not whip.
                var reach = 7 + Math.Min(i, 5) * 3.4f;
                keys[k] = (k / 8f * length, new Vector3(0, MathF.Sin(phase + 1) * 7, MathF.Sin(phase) * reach + (i == 1 ? -6 : 2)) * size);
            }
            clip.Turn("scarf_" + i, keys);
        }
        return clip;
    }
}
