using System.Globalization;

namespace Vornhale.Engine;

/// <summary>
/// States of a figure and what leads from one to the next. Conditions read like "on_ground", "!on_ground" or "speed&gt;0.4", several
/// joined by "&amp;". Written once, shared by all copies.
/// </summary>
public sealed class AnimatorRules(string name) : Asset(name)
{
    internal struct Condition
    {
        public string parameter;
        public char relation;
        public float value;

        public readonly bool Holds(float actual) => relation switch
        {
            '>' => actual > value,
            '<' => actual < value,
            '=' => actual == value,
            _ => actual != value,
        };
    }

    internal sealed class Link
    {
        public StateRule? from;
        public StateRule to = null!;
        public Condition[] conditions = [];
        public float blend, after;
    }

    internal sealed class StateRule
    {
        public string name = "";
        public Clip[] clips = [];

        /// <summary>Value of the parameter at which each clip is shown alone.</summary>
        public float[] places = [];
        public string? blendBy;
    }

    internal sealed class Layer
    {
        public readonly List<StateRule> states = [];
        public readonly List<Link> links = [];
        public string? weightBy;
    }

    internal readonly List<Layer> m_layers = [new()];
    internal readonly HashSet<string> m_parameters = [];

    Layer Top => m_layers[^1];

    /// <summary>Declares a parameter that no condition uses.</summary>
    public AnimatorRules Parameter(string name)
    {
        m_parameters.Add(name);
        return this;
    }

    /// <summary>Adds a state that shows one clip. A layer starts in its first state.</summary>
    public AnimatorRules State(string name, Clip clip) => Add(new StateRule { name = name, clips = [clip], places = [0] });

    /// <summary>Adds a state that blends from clip to clip as a parameter rises.</summary>
    public AnimatorRules State(string name, string blendBy, params (float At, Clip Clip)[] clips)
    {
        m_parameters.Add(blendBy);
        return Add(new StateRule { name = name, blendBy = blendBy, clips = Array.ConvertAll(clips, c => c.Clip), places = Array.ConvertAll(clips, c => c.At) });
    }

    AnimatorRules Add(StateRule state)
    {
        Top.states.Add(state);
        return this;
    }

    /// <summary>
    /// Adds a way from one state to another. If the conditions of several ways hold, the first of these is taken. If <paramref name="from"/> is null, the way
    /// starts in every other state.
    /// </summary>
    /// <param name="after">Share of the state's clip that must have played.</param>
    public AnimatorRules Go(string? from, string to, string when = "", float blend = 0.15f, float after = 0)
    {
        Top.links.Add(new Link { from = from is null ? null : Find(from), to = Find(to), conditions = Parse(when), blend = blend, after = after });
        return this;
    }

    /// <summary>Begins a new layer for the states that follow. Its pose is added to that of the earlier layers.</summary>
    public AnimatorRules AddLayer(string? weightBy = null)
    {
        if (weightBy is not null) m_parameters.Add(weightBy);
        m_layers.Add(new Layer { weightBy = weightBy });
        return this;
    }

    StateRule Find(string name) => Top.states.Find(s => s.name == name) ?? throw new ArgumentException($"{Name} has no state \"{name}\".");

    Condition[] Parse(string text)
    {
        var parts = text.Split('&', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var conditions = new Condition[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            var at = part.IndexOfAny(['>', '<', '=']);
            conditions[i] = at > 0 ? new Condition
            {
                parameter = part[..at].Trim(), relation = part[at],
                value = float.Parse(part[(at + 1)..], CultureInfo.InvariantCulture)
            }
                : part[0] == '!' ? new Condition { parameter = part[1..], relation = '=' }
                : new Condition { parameter = part, relation = '!' };
            m_parameters.Add(conditions[i].parameter);
        }
        return conditions;
    }
}
