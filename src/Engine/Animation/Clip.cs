using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vornhale.Engine;

/// <summary>
/// Poses over time on named nodes. Turns, moves and scales are changes from the node's rest pose, so an empty clip shows the figure as it was built. A node is
/// named by its path or, when no such path exists, by its own name, wherever it is in the figure.
/// </summary>
public sealed class Clip(string name, float length, bool loops = false) : Asset(name)
{
    internal enum Channel { Turn, Move, Size }

    internal sealed class Track
    {
        public string node = "";
        public Channel channel;
        public float[] times = [];
        public Vector3[] values = [];
        public EaseKind ease;
    }

    internal abstract class FieldTrack
    {
        public string node = "";
        public float[] times = [], values = [];
        public EaseKind ease;

        public abstract Component? Bind(SceneObject node);

        public abstract void Write(Component component, float value);
    }

    sealed class FieldTrack<T>(Action<T, float> write) : FieldTrack where T : Component
    {
        public override Component? Bind(SceneObject node) => node.Get<T>();

        public override void Write(Component component, float value) => write((T)component, value);
    }

    internal struct Moment
    {
        public float time;
        public string message;
        public object? argument;
    }

    internal readonly List<Track> m_tracks = [];
    internal readonly List<FieldTrack> m_fields = [];
    internal readonly List<Moment> m_moments = [];
    EaseKind m_ease = EaseKind.SineInOut;

    public float Length { get; } = length;

    public bool Loops { get; } = loops;

    /// <summary>Sets how the tracks that are added after this call move from key to key.</summary>
    public Clip Ease(EaseKind ease)
    {
        m_ease = ease;
        return this;
    }

    /// <summary>Turns a node by this many degrees about z, for the whole clip.</summary>
    public Clip Turn(string node, float degrees) => Add(node, Channel.Turn, [0], [new Vector3(0, 0, degrees)]);

    public Clip Turn(string node, float x, float y, float z) => Add(node, Channel.Turn, [0], [new Vector3(x, y, z)]);

    /// <summary>Keys of time and degrees about z. Turns of more than 180 degrees are kept as written.</summary>
    public Clip Turn(string node, params (float Time, float Degrees)[] keys) =>
        Add(node, Channel.Turn, Array.ConvertAll(keys, k => k.Time), Array.ConvertAll(keys, k => new Vector3(0, 0, k.Degrees)));

    // Preferred, as a bare new(x, y, z) could mean either overload.
    [OverloadResolutionPriority(1)]
    public Clip Turn(string node, params (float Time, Vector3 Degrees)[] keys) =>
        Add(node, Channel.Turn, Array.ConvertAll(keys, k => k.Time), Array.ConvertAll(keys, k => k.Degrees));

    public Clip Move(string node, float x, float y, float z = 0) => Add(node, Channel.Move, [0], [new Vector3(x, y, z)]);

    public Clip Move(string node, params (float Time, Vector3 By)[] keys) =>
        Add(node, Channel.Move, Array.ConvertAll(keys, k => k.Time), Array.ConvertAll(keys, k => k.By));

    /// <summary>Keys of time and scale; 1 is the rest pose.</summary>
    public Clip Scale(string node, params (float Time, Vector3 Factor)[] keys) =>
        Add(node, Channel.Size, Array.ConvertAll(keys, k => k.Time), Array.ConvertAll(keys, k => k.Factor - Vector3.One));

    /// <summary>Writes a number into a component of the node.</summary>
    public Clip Field<T>(string node, Action<T, float> write, params (float Time, float Value)[] keys) where T : Component
    {
        m_fields.Add(new FieldTrack<T>(write)
        {
            node = node, times = Array.ConvertAll(keys, k => k.Time), values = Array.ConvertAll(keys, k => k.Value),
            ease = m_ease
        });
        return this;
    }

    /// <summary>Calls the method of this name on the components of the object that plays the clip, when the clip passes this moment.</summary>
    public Clip At(float time, string method, object? argument = null)
    {
        m_moments.Add(new Moment { time = time, message = method, argument = argument });
        return this;
    }

    Clip Add(string node, Channel channel, float[] times, Vector3[] values)
    {
        m_tracks.Add(new Track { node = node, channel = channel, times = times, values = values, ease = m_ease });
        return this;
    }

    /// <summary>The key before a time and the eased share of the way to the next one.</summary>
    internal static (int Key, float Share) Place(float[] times, EaseKind ease, float time)
    {
        var last = times.Length - 1;
        if (last <= 0 || time <= times[0]) return (0, 0);
        if (time >= times[last]) return (last, 0);
        var key = 0;
        while (times[key + 1] <= time) key++;
        return (key, Easing.Evaluate(ease, (time - times[key]) / (times[key + 1] - times[key])));
    }

    /// <summary>The time within the clip after this many seconds.</summary>
    internal float Wrap(float time)
    {
        if (!Loops || Length <= 0) return Math.Clamp(time, 0, Length);
        time %= Length;
        return time < 0 ? time + Length : time;
    }
}
