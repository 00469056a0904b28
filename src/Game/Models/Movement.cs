/*
 * Animates objects by themselves while they are switched on: by rotation, by texture offset or by
 * scale. The components do not depend on each other. Those with a realtime flag choose between
 * Time.RealDelta and Time.Delta in each frame.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Turns its object about a local axis. The axis need not have length 1, but must not be zero, as
/// it is normalised.
/// </summary>
public sealed class Rotator : Component
{
    public Vector3 axis = Vector3.UnitY;

    /// <summary>Degrees a second.</summary>
    public float speed = 90;
    public bool useRealtime = true;

    /// <summary>
    /// Degrees by which the object is turned at the start, for each unit of its position along the course. This makes a row of them turn like a wave.
    /// </summary>
    public float lead;

    protected override void OnEnabled()
    {
        // Replaces the object's rotation instead of adding to it. With a lead of 10, an object at
        // 50 along the course starts at 500 % 360 = 140 degrees.
        if (lead != 0) Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), Object.Position.X * lead % 360 * MathF.PI / 180);
    }

    protected override void OnFrame()
    {
        var angle = speed * (useRealtime ? Time.RealDelta : Time.Delta) * MathF.PI / 180;
        // Normalising after each product stops rounding errors from building up over many frames.
        Object.LocalRotation = Quaternion.Normalize(Object.LocalRotation * Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle));
    }
}

/// <summary>Moves a texture in steps, like the lights of a sign.</summary>
public sealed class UVStepper : Component
{
    public Vector2 step = new(0.5f, 0);
    public float interval = 0.5f;
    public bool useRealTime = true;
    public bool wrap = true;
    public int materialIndex;
    public MeshRenderer? overrideMeshRenderer;

    Material? m_material;
    Vector2 m_initialOffset;
    float m_timer;

    protected override void OnStarted()
    {
        var renderer = overrideMeshRenderer ?? Object.Get<Renderer>();
        if (renderer is null || renderer.materials.Length == 0) return;
        // The chosen material is replaced by a copy in its slot, so that other users of it do not
        // move too. Index 0 or one beyond the array takes the renderer's own material instead.
        m_material = materialIndex > 0 && materialIndex < renderer.materials.Length
            ? renderer.materials[materialIndex] = renderer.materials[materialIndex]?.MakeCopy()
            : renderer.OwnMaterial;
        m_initialOffset = m_material?.MainTextureOffset ?? Vector2.Zero;
    }

    protected override void OnEnabled() => m_timer = 0;

    protected override void OnDisabled()
    {
        // Restores the starting offset, from which the steps begin again when it is next switched
        // on.
        if (m_material is not null) m_material.MainTextureOffset = m_initialOffset;
    }

    protected override void OnFrame()
    {
        m_timer += useRealTime ? Time.RealDelta : Time.Delta;
        if (m_timer <= interval || m_material is null) return;
        // Subtracting keeps the time left over, so the steps do not drift. At most one step is
        // made in a frame, and a long frame is caught up in the next ones.
        m_timer -= interval;
        var offset = m_material.MainTextureOffset + step;
        if (wrap) offset = new Vector2(Reset(offset.X), Reset(offset.Y));
        m_material.MainTextureOffset = offset;

        // Jumps to the other end instead of keeping the excess: from 0 with a step of 0.5, the
        // offsets are 0.5, 1 and then 0.
        static float Reset(float v) => v > 1 ? 0 : v < 0 ? 1 : v;
    }
}

/// <summary>
/// Scrolls the Picture on the same object smoothly. It works from its own copy of the rectangle, so
/// changes made to uv elsewhere while it runs are overwritten.
/// </summary>
public sealed class UVTextureScroller : Component
{
    public Vector2 speed = new(1, 0);
    public bool useRealTime = true;
    public bool wrap = true;

    Picture? m_picture;
    Rect m_rect;

    protected override void OnEnabled()
    {
        m_picture = Object.Get<Picture>();
        if (m_picture is not null) m_rect = m_picture.uv;
    }

    protected override void OnFrame()
    {
        if (m_picture is null) return;
        var moved = m_rect.Min + speed * (useRealTime ? Time.RealDelta : Time.Delta);
        if (wrap) moved = new Vector2(Wrap(moved.X), Wrap(moved.Y));
        m_rect = m_rect with { X = moved.X, Y = moved.Y };
        m_picture.uv = m_rect;

        // Keeps the excess, so the motion has no jump: 1.3 becomes 0.3 and -0.2 becomes 0.8.
        static float Wrap(float v)
        {
            while (v > 1) v--;
            while (v < 0) v++;
            return v;
        }
    }
}

/// <summary>Scales its object from one size to another whenever it is switched on.</summary>
public sealed class ScaleTween : Component
{
    public float duration = 0.5f;
    public float fromScale, toScale = 1;

    Tween? m_tween;

    protected override void OnEnabled()
    {
        // Set at once, so that the object does not appear at its previous size before the tween
        // begins.
        Object.LocalScale = new Vector3(fromScale);
        m_tween = Tween.Scale(Object, new Vector3(toScale), duration).Ease(EaseKind.QuadOut);
    }

    /// <summary>
    /// Ends a tween that is still running, so that it does not go on scaling an object that is
    /// switched off.
    /// </summary>
    protected override void OnDisabled() => m_tween?.Stop();
}
