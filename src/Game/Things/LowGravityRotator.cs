/*
 * Follows LowGravity frame by frame: it spins the object about its vertical axis and stretches the
 * material while gravity is low, then eases both back. The ease timer doubles as the state, since
 * a full timer means that the object is at rest.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Whirls while gravity is low, and swings to a stop.</summary>
public sealed class LowGravityRotator : Component
{
    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = -55;
    public EaseKind easeOutFunc = EaseKind.BackOut;
    public float easeOutDuration = 1;
    public Renderer? stretchMaterialRenderer;
    public Vector2 stretchMaterialTargetTiling = new(1, 15);

    Material? m_material;
    Vector2 m_usualTiling;
    float m_easeOutTimer, m_angle, m_easeOutAngle;

    protected override void OnCreated()
    {
        m_material = stretchMaterialRenderer?.OwnMaterial;
        m_usualTiling = m_material?.MainTextureScale ?? Vector2.One;
    }

    protected override void OnEnabled()
    {
        m_easeOutTimer = easeOutDuration;
        Show(0, m_usualTiling);
    }

    protected override void OnFrame()
    {
        // The swing back begins easeOutDuration before the end, so the object comes to rest about
        // when gravity returns.
        if (LowGravity.Instance is { IsActive: true } low && low.TimeRemaining > easeOutDuration)
        {
            m_easeOutTimer = 0;
            // Kept within half a turn of zero, so the swing back never unwinds whole turns: -220
            // degrees becomes 140.
            m_easeOutAngle = GeometryUtils.NormaliseAngle180(m_angle + rotationSpeed * Time.Delta);
            Show(m_easeOutAngle, stretchMaterialTargetTiling);
        }
        else if (m_easeOutTimer < easeOutDuration)
        {
            m_easeOutTimer += Time.Delta;
            var eased = m_easeOutTimer < easeOutDuration ? Easing.Evaluate(easeOutFunc, m_easeOutTimer / easeOutDuration) : 1;
            // BackOut goes past 1 before it settles, which carries the angle beyond zero and back.
            // The tiling is clamped so that it does not overshoot.
            Show(m_easeOutAngle * (1 - eased), Vector2.Lerp(stretchMaterialTargetTiling, m_usualTiling, MathUtils.Clamp01(eased)));
        }
    }

    void Show(float angle, Vector2 tiling)
    {
        m_angle = angle;
        Object.LocalRotation = Rotations.FromEuler(0, angle, 0);
        if (m_material is not null) m_material.MainTextureScale = tiling;
    }
}
