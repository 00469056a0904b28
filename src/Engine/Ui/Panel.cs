using System.Numerics;

namespace Vornhale.Engine;

/// <summary>
/// Groups widgets: they share one alpha, one depth among all panels, and soft clipping. The depth of a panel inside another is added to that of the outer one.
/// </summary>
public sealed class Panel : Component
{
    public int depth;
    public float alpha = 1;
    public bool clips;

    /// <summary>The area that shows: its size, and its middle in local space.</summary>
    public Vector2 clipSize, clipOffset;

    /// <summary>Over how many units the content fades towards the edges.</summary>
    public Vector2 clipSoftness;

    internal readonly UiPlace m_place = new();
    internal int m_ownDepth;
    internal bool hasChangedClip;

    (bool, Vector2, Vector2, Vector2) m_shownClip;
    Vector3 m_springTarget;
    float m_springStrength;

    public Rect ClipArea => new(clipOffset.X - clipSize.X / 2, clipOffset.Y - clipSize.Y / 2, clipSize.X, clipSize.Y);

    /// <summary>Glides to a local position as if on a spring; the clip area stays in place.</summary>
    public void SpringTo(Vector3 localPosition, float strength)
    {
        m_springTarget = localPosition;
        m_springStrength = Math.Max(0.01f, strength);
    }

    public void StopSpring() => m_springStrength = 0;

    /// <summary>Moves the content under the clip area.</summary>
    public void Shift(Vector2 units)
    {
        if (units == Vector2.Zero) return;
        Object.LocalPosition += new Vector3(units, 0);
        clipOffset -= units;
    }

    protected override void OnEnabled() => UiRenderer.Add(this);

    protected override void OnDisabled()
    {
        m_springStrength = 0;
        UiRenderer.Remove(this);
    }

    protected override void OnFrame()
    {
        if (m_springStrength <= 0) return;
        var way = m_springTarget - Object.LocalPosition;
        var step = way * (1 - MathF.Exp(-m_springStrength * Time.RealDelta));
        if (way.Length() < 0.5f)
        {
            step = way;
            m_springStrength = 0;
        }
        Shift(new Vector2(step.X, step.Y));
    }

    internal void Look()
    {
        var clip = (clips, clipSize, clipOffset, clipSoftness);
        hasChangedClip = clip != m_shownClip;
        m_shownClip = clip;
    }
}
