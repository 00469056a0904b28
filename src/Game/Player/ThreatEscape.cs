using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Helps a rider who was dug out of the threat. While the threat still surrounds him, he stays fast, high and on the viewer's side of it, so that he is never
/// out of sight. Only afterwards does he sink to his cruising height.
/// </summary>
public sealed class ThreatEscape : Component
{
    /// <summary>The rider's figure, which is moved in depth.</summary>
    public SceneObject? lane;
    public float laneDepth = -10, laneFilter = 2.5f;
    public float heightAboveGround = 17, forwardSpeed = 78, slowDown = 14;

    /// <summary>The rider has escaped once the threat is this far behind him.</summary>
    public float clearDistance = 9;

    Player_SecondChance? m_player;
    float m_cruisingHeight, m_cruisingMinSpeed, m_cruisingMaxSpeed;
    bool m_isClear;

    protected override void OnCreated()
    {
        if ((m_player = Object.Get<Player_SecondChance>()) is not { } player) return;
        (m_cruisingHeight, m_cruisingMinSpeed, m_cruisingMaxSpeed) = (player.targetHeightAboveGround, player.minForwardSpeed, player.maxForwardSpeed);
    }

    protected override void OnEnabled()
    {
        if (m_player is not { } player) return;
        m_isClear = false;
        player.targetHeightAboveGround = heightAboveGround;
        player.minForwardSpeed = player.maxForwardSpeed = forwardSpeed;
        if (lane is { } seen) seen.LocalPosition = new Vector3(0, 0, laneDepth);
    }

    protected override void OnFixedStep()
    {
        if (m_player is not { } player) return;
        if (!m_isClear)
        {
            if (Threat.Instance is { } threat && Object.Position.X < threat.Object.Position.X + clearDistance) return;
            m_isClear = true;
            player.targetHeightAboveGround = m_cruisingHeight;
            player.minForwardSpeed = m_cruisingMinSpeed;
        }
        player.maxForwardSpeed = MathF.Max(m_cruisingMaxSpeed, player.maxForwardSpeed - slowDown * Time.FixedDelta);
    }

    protected override void OnFrame()
    {
        if (m_isClear && lane is { } seen) seen.LocalPosition = Vector3.Lerp(seen.LocalPosition, Vector3.Zero, Math.Clamp(laneFilter * Time.Delta, 0, 1));
    }
}
