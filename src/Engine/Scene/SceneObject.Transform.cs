using System.Numerics;

namespace Vornhale.Engine;

// Where an object stands. Left-handed: x right, y up, z into the screen.
public sealed partial class SceneObject
{
    // Setting one of these to the value it already has does not count as a move, so code may do it in every frame: no children, bodies or widgets are updated.
    Vector3 m_localPosition;
    Quaternion m_localRotation = Quaternion.Identity;
    Vector3 m_localScale = Vector3.One;
    Matrix4x4 m_world = Matrix4x4.Identity;
    bool m_worldIsStale;

    /// <summary>This object has colliders, which physics must measure again after a move.</summary>
    internal bool m_carriesColliders;

    /// <summary>Counts up whenever the world pose may have changed.</summary>
    internal int PoseVersion { get; private set; }

    public Vector3 LocalPosition
    {
        get => m_localPosition;
        set
        {
            if (m_localPosition == value) return;
            m_localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => m_localRotation;
        set
        {
            if (m_localRotation == value) return;
            m_localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => m_localScale;
        set
        {
            if (m_localScale == value) return;
            m_localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => m_parent is null ? m_localPosition : WorldMatrix.Translation;
        set => LocalPosition = m_parent is null ? value : m_parent.InverseTransformPoint(value);
    }

    public Quaternion Rotation
    {
        get => m_parent is null ? m_localRotation : Quaternion.Normalize(m_parent.Rotation * m_localRotation);
        set => LocalRotation = m_parent is null ? value : Quaternion.Normalize(Quaternion.Inverse(m_parent.Rotation) * value);
    }

    /// <summary>Scale along the object's own axes, all parents included; exact as long as no parent is scaled unevenly.</summary>
    public Vector3 WorldScale
    {
        get => m_parent is null ? m_localScale : m_parent.WorldScale * m_localScale;
        set
        {
            if (m_parent is null) { LocalScale = value; return; }
            var p = m_parent.WorldScale;
            LocalScale = new Vector3(p.X == 0 ? 0 : value.X / p.X, p.Y == 0 ? 0 : value.Y / p.Y, p.Z == 0 ? 0 : value.Z / p.Z);
        }
    }

    /// <summary>Degrees, turned about z, then x, then y.</summary>
    public Vector3 EulerAngles
    {
        get => Rotations.ToEuler(Rotation);
        set => Rotation = Rotations.FromEuler(value);
    }

    public Vector3 LocalEulerAngles
    {
        get => Rotations.ToEuler(m_localRotation);
        set => LocalRotation = Rotations.FromEuler(value);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>From local space to the world; row vectors, so a point is transformed as p × matrix.</summary>
    public ref readonly Matrix4x4 WorldMatrix
    {
        get
        {
            if (m_worldIsStale)
            {
                m_world = Matrix4x4.CreateScale(m_localScale) * Matrix4x4.CreateFromQuaternion(m_localRotation);
                m_world.Translation = m_localPosition;
                if (m_parent is not null) m_world *= m_parent.WorldMatrix;
                m_worldIsStale = false;
            }
            return ref m_world;
        }
    }

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    public Vector3 InverseTransformPoint(Vector3 world) =>
        Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Turns a direction from local space into world space; its length stays the same.</summary>
    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    public Vector3 InverseTransformDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Inverse(Rotation));

    public void SetPose(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    /// <summary>
    /// Sets the local pose without marking anything as moved. Code that poses a whole tree calls <see cref="MarkMoved"/> on its root afterwards, once.
    /// </summary>
    internal void SetLocalPoseUnmarked(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        m_localPosition = position;
        m_localRotation = rotation;
        m_localScale = scale;
    }

    internal void MarkMoved()
    {
        m_worldIsStale = true;
        PoseVersion++;
        if (m_carriesColliders) Physics.MarkCollidersStale(this);
        for (var i = 0; i < m_children.Count; i++) m_children[i].MarkMoved();
    }
}

/// <summary>Rotations as the game writes them: degrees about z, then x, then y.</summary>
public static class Rotations
{
    const float ToRadians = MathF.PI / 180f;

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees.Y * ToRadians)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, degrees.X * ToRadians)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees.Z * ToRadians);

    public static Quaternion FromEuler(float x, float y, float z) => FromEuler(new Vector3(x, y, z));

    /// <summary>A turn in the plane of the course, counter-clockwise.</summary>
    public static Quaternion AboutZ(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * ToRadians);

    /// <summary>Each angle from 0 to 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        var sinX = Math.Clamp(2f * (q.W * q.X - q.Y * q.Z), -1f, 1f);
        float x, y, z;
        if (MathF.Abs(sinX) > 0.9999f)
        {
            x = MathF.CopySign(90f * ToRadians, sinX);
            y = 2f * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            x = MathF.Asin(sinX);
            y = MathF.Atan2(2f * (q.W * q.Y + q.X * q.Z), 1f - 2f * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2f * (q.W * q.Z + q.X * q.Y), 1f - 2f * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Wrap(x), Wrap(y), Wrap(z));

        static float Wrap(float radians)
        {
            var d = radians / ToRadians % 360f;
            return d < 0 ? d + 360f : d;
        }
    }

    /// <summary>Returns the rotation that points the z axis along a direction, with the top towards <paramref name="up"/>.</summary>
    public static Quaternion LookAlong(Vector3 forward, Vector3 up)
    {
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        x = x.LengthSquared() < 1e-10f ? Vector3.UnitX : Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
