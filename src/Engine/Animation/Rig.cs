using System.Numerics;
using System.Runtime.InteropServices;

namespace Vornhale.Engine;

/// <summary>How a node differs from its rest pose: its turn in degrees, its move in units, and its scale less 1.</summary>
struct JointPose
{
    public Vector3 turn, move, size;
}

/// <summary>The nodes that some clips move, with their rest pose. Poses are plain numbers, so blending and adding them is arithmetic.</summary>
sealed class Rig
{
    struct Joint
    {
        public SceneObject node;
        public Vector3 position, scale;
        public Quaternion rotation;
    }

    sealed class Binding
    {
        public int[] joints = [];
        public Component?[] fields = [];
    }

    readonly List<Joint> m_joints = [];
    readonly Dictionary<Clip, Binding> m_bindings = [];
    readonly SceneObject m_root;

    sealed class Layer
    {
        /// <summary>What the layer adds now, and what it added when its blend began.</summary>
        public JointPose[] pose = [], from = [];
        public float weight = 1;
    }

    readonly Layer[] m_layers;

    /// <summary>The pose that is being worked out.</summary>
    JointPose[] m_work = [];

    public Rig(SceneObject root, int layers = 1)
    {
        m_root = root;
        m_layers = new Layer[layers];
        for (var i = 0; i < layers; i++) m_layers[i] = new Layer();
    }

    /// <summary>Looks up the nodes of a clip. Call this while they are in their rest pose.</summary>
    public void Bind(Clip clip)
    {
        if (m_bindings.ContainsKey(clip)) return;
        var binding = new Binding { joints = new int[clip.m_tracks.Count], fields = new Component?[clip.m_fields.Count] };
        for (var i = 0; i < binding.joints.Length; i++) binding.joints[i] = JointOf(FindNode(clip.m_tracks[i].node));
        for (var i = 0; i < binding.fields.Length; i++)
            if (FindNode(clip.m_fields[i].node) is { } node) binding.fields[i] = clip.m_fields[i].Bind(node);
        m_bindings[clip] = binding;
        if (m_work.Length < m_joints.Count) MakeRoom();
    }

    void MakeRoom()
    {
        Array.Resize(ref m_work, m_joints.Count);
        foreach (var layer in m_layers)
        {
            Array.Resize(ref layer.pose, m_joints.Count);
            Array.Resize(ref layer.from, m_joints.Count);
        }
    }

    int JointOf(SceneObject? node)
    {
        if (node is null) return -1;
        for (var i = 0; i < m_joints.Count; i++)
            if (ReferenceEquals(m_joints[i].node, node)) return i;
        m_joints.Add(new Joint { node = node, position = node.LocalPosition, rotation = node.LocalRotation, scale = node.LocalScale });
        return m_joints.Count - 1;
    }

    SceneObject? FindNode(string path)
    {
        if (path.Length == 0) return m_root;
        return m_root.Find(path) ?? m_root.FindBelow(path[(path.LastIndexOf('/') + 1)..]);
    }

    /// <summary>Adds the clip's pose, times a weight, to the pose that is being worked out.</summary>
    public void Add(Clip clip, float time, float weight)
    {
        if (!m_bindings.TryGetValue(clip, out var binding)) return;
        for (var i = 0; i < binding.joints.Length; i++)
        {
            var joint = binding.joints[i];
            if (joint < 0) continue;
            var track = clip.m_tracks[i];
            var (key, share) = Clip.Place(track.times, track.ease, time);
            var value = track.values[key];
            if (share != 0) value += (track.values[key + 1] - value) * share;
            value *= weight;
            if (track.channel == Clip.Channel.Turn) m_work[joint].turn += value;
            else if (track.channel == Clip.Channel.Move) m_work[joint].move += value;
            else m_work[joint].size += value;
        }
    }

    public void WriteFields(Clip clip, float time)
    {
        if (clip.m_fields.Count == 0 || !m_bindings.TryGetValue(clip, out var binding)) return;
        for (var i = 0; i < binding.fields.Length; i++)
        {
            if (binding.fields[i].OrNull() is not { } component) continue;
            var track = clip.m_fields[i];
            var (key, share) = Clip.Place(track.times, track.ease, time);
            var value = track.values[key];
            if (share != 0) value += (track.values[key + 1] - value) * share;
            track.Write(component, value);
        }
    }

    public void BeginPose() => Array.Clear(m_work);

    /// <summary>Remembers the layer's pose; <see cref="EndPose"/> starts from it.</summary>
    public void StartBlend(int layer = 0) => Array.Copy(m_layers[layer].pose, m_layers[layer].from, m_work.Length);

    /// <param name="blend">Share of the way from the remembered pose to the new one.</param>
    public void EndPose(float blend, int layer = 0, float weight = 1)
    {
        var pose = m_layers[layer].pose;
        m_layers[layer].weight = weight;
        if (blend >= 1) { Array.Copy(m_work, pose, pose.Length); return; }
        for (var i = 0; i < pose.Length; i++)
        {
            ref var from = ref m_layers[layer].from[i];
            ref var to = ref m_work[i];
            pose[i].turn = from.turn + new Vector3(Short(to.turn.X - from.turn.X), Short(to.turn.Y - from.turn.Y), Short(to.turn.Z - from.turn.Z)) * blend;
            pose[i].move = Vector3.Lerp(from.move, to.move, blend);
            pose[i].size = Vector3.Lerp(from.size, to.size, blend);
        }
    }

    // Takes the short way round, so that a finished somersault does not unwind when the next pose comes.
    static float Short(float degrees) => degrees - 360 * MathF.Round(degrees / 360);

    /// <summary>Moves the nodes to where the sum of all layers puts them.</summary>
    public void Show()
    {
        var joints = CollectionsMarshal.AsSpan(m_joints);
        for (var i = 0; i < joints.Length; i++)
        {
            ref var joint = ref joints[i];
            if (joint.node.m_isDestroyed) continue;
            Vector3 turn = default, move = default, size = Vector3.One;
            for (var k = 0; k < m_layers.Length; k++)
            {
                var layer = m_layers[k];
                turn += layer.pose[i].turn * layer.weight;
                move += layer.pose[i].move * layer.weight;
                size += layer.pose[i].size * layer.weight;
            }
            var rotation = turn == Vector3.Zero ? joint.rotation
                : joint.rotation * (turn.X == 0 && turn.Y == 0 ? Rotations.AboutZ(turn.Z) : Rotations.FromEuler(turn));
            joint.node.SetLocalPoseUnmarked(joint.position + move, rotation, joint.scale * size);
        }
        m_root.MarkMoved();
    }
}
