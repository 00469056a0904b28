namespace Vornhale.Engine;

/// <summary>
/// Poses a figure, depending on floats, bools, whole numbers and triggers that the game sets by name. Setting an unknown name does nothing, and reading it
/// gives 0 or false.
/// </summary>
public sealed class Animator : Component
{
    struct LayerState
    {
        public AnimatorRules.StateRule? state;
        public float time, blendTime, blendLeft;
    }

    /// <summary>States, conditions and blends; shared by all copies.</summary>
    public AnimatorRules? rules;

    /// <summary>Keeps going while the game is paused, for lessons.</summary>
    public bool realTime;

    readonly Dictionary<string, float> m_values = [];
    readonly HashSet<string> m_triggers = [];
    LayerState[] m_layers = [];
    Rig? m_rig;

    /// <summary>Raised with the name of the state that the base layer has left.</summary>
    public event Action<string>? StateLeft;

    public float Speed { get; set; } = 1;

    public bool Has(string name) => rules is not null && rules.m_parameters.Contains(name);

    public void SetFloat(string name, float value)
    {
        if (!Has(name)) return;
        SetUp();
        m_values[name] = value;
    }

    public float GetFloat(string name) => m_values.GetValueOrDefault(name);

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    public bool GetBool(string name) => GetFloat(name) != 0;

    public void SetInteger(string name, int value) => SetFloat(name, value);

    public int GetInteger(string name) => (int)GetFloat(name);

    /// <summary>Sets a switch that stays true until a change of state has used it.</summary>
    public void SetTrigger(string name)
    {
        if (!Has(name)) return;
        SetFloat(name, 1);
        m_triggers.Add(name);
    }

    /// <summary>Goes to a state of the base layer whatever the conditions say.</summary>
    public void Play(string state)
    {
        if (rules is null) return;
        SetUp();
        foreach (var candidate in rules.m_layers[0].states)
            if (candidate.name == state) { Enter(0, candidate, 0); return; }
    }

    protected override void OnCreated() => SetUp();

    protected override void OnEnabled()
    {
        Animation.s_animators.Add(this);
        SetUp();
    }

    // A figure from the pool starts like a new one. It is reset here and not when it is enabled, since its first values are set before that, and must stay.
    protected override void OnDisabled()
    {
        Animation.s_animators.Remove(this);
        if (m_rig is not null) Reset();
    }

    void SetUp()
    {
        if (m_rig is not null || rules is null) return;
        m_rig = new Rig(Object, rules.m_layers.Count);
        foreach (var layer in rules.m_layers)
            foreach (var state in layer.states)
                foreach (var clip in state.clips) m_rig.Bind(clip);
        m_layers = new LayerState[rules.m_layers.Count];
        m_values.EnsureCapacity(rules.m_parameters.Count);
        m_triggers.EnsureCapacity(rules.m_parameters.Count);
        Reset();
    }

    void Reset()
    {
        m_values.Clear();
        m_triggers.Clear();
        for (var i = 0; i < m_layers.Length; i++)
            m_layers[i] = new LayerState { state = rules!.m_layers[i].states.Count > 0 ? rules.m_layers[i].states[0] : null };
    }

    internal void Step()
    {
        if (rules is null) return;
        SetUp();
        var delta = (realTime ? Time.RealDelta : Time.Delta) * Speed;
        for (var i = 0; i < m_layers.Length; i++)
        {
            Choose(i);
            Advance(i, delta);
        }
        m_rig!.Show();
    }

    void Choose(int index)
    {
        var links = rules!.m_layers[index].links;
        for (var i = 0; i < links.Count; i++)
        {
            var link = links[i];
            ref var layer = ref m_layers[index];
            if (link.to == layer.state || (link.from is not null && link.from != layer.state)) continue;
            if (link.after > 0 && layer.state is { } now && layer.time < now.clips[0].Length * link.after) continue;
            if (!Holds(link.conditions)) continue;
            for (var k = 0; k < link.conditions.Length; k++)
                if (m_triggers.Remove(link.conditions[k].parameter)) m_values[link.conditions[k].parameter] = 0;
            Enter(index, link.to, link.blend);
            return;
        }
    }

    bool Holds(AnimatorRules.Condition[] conditions)
    {
        for (var i = 0; i < conditions.Length; i++)
            if (!conditions[i].Holds(GetFloat(conditions[i].parameter))) return false;
        return true;
    }

    void Enter(int index, AnimatorRules.StateRule state, float blend)
    {
        ref var layer = ref m_layers[index];
        var left = layer.state;
        m_rig!.StartBlend(index);
        layer = new LayerState { state = state, blendTime = blend, blendLeft = blend };
        if (index == 0 && left is not null) StateLeft?.Invoke(left.name);
    }

    void Advance(int index, float delta)
    {
        ref var layer = ref m_layers[index];
        if (layer.state is not { } state) return;
        var before = layer.time;
        layer.time += delta;
        layer.blendLeft = Math.Max(0, layer.blendLeft - delta);
        m_rig!.BeginPose();
        var main = AddClips(state, layer.time);
        m_rig.EndPose(layer.blendTime > 0 ? 1 - layer.blendLeft / layer.blendTime : 1, index, rules!.m_layers[index].weightBy is { } weight ? GetFloat(weight)
            : 1);
        m_rig.WriteFields(main, main.Wrap(layer.time));
        Animation.Tell(Object, main, main.Wrap(before), before + delta >= main.Length && !main.Loops ? layer.time : main.Wrap(layer.time), 1);
    }

    /// <returns>The clip with the greatest share.</returns>
    Clip AddClips(AnimatorRules.StateRule state, float time)
    {
        var clips = state.clips;
        if (state.blendBy is null || clips.Length == 1)
        {
            m_rig!.Add(clips[0], clips[0].Wrap(time), 1);
            return clips[0];
        }
        var at = GetFloat(state.blendBy);
        var places = state.places;
        var i = 0;
        while (i < places.Length - 2 && at > places[i + 1]) i++;
        var share = Math.Clamp((at - places[i]) / (places[i + 1] - places[i]), 0, 1);
        m_rig!.Add(clips[i], clips[i].Wrap(time), 1 - share);
        m_rig.Add(clips[i + 1], clips[i + 1].Wrap(time), share);
        return share < 0.5f ? clips[i] : clips[i + 1];
    }
}
