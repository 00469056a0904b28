using System.Numerics;

namespace Vornhale.Game;

// How it bounds: along the ground while it touches it, over every lip, and back down. It never passes whoever it hunts for long.
public sealed partial class Chomper
{
    protected override void OnFixedStep()
    {
        if (Time.FixedDelta == 0) return;
        Run(Time.FixedDelta);

        // The contacts of this step tell whether it still is.
        m_isOnGround = false;
    }

    void Run(float seconds)
    {
        var place = m_body.Position;
        var way = GeometryUtils.Normalised(m_body.Velocity + new Vector2(0, gravity * seconds));
        var player = Player.Instance;
        var isHunting = player is not null and not Player_Dead;
        if (!isHunting) m_currentSpeed = closeSpeed;
        else if (player!.Object.Position.X - place.X is var lead && lead >= 0) m_currentSpeed = GetSpeedForLead(MathF.Max(0, lead - m_coreRadius));
        else if (m_isOnGround) m_currentSpeed = MathUtils.Lerp(m_currentSpeed, 0, stopSpeedFilter * seconds);
        else way = -Vector2.UnitY;

        var ground = 0f;
        var normal = Vector2.UnitY;
        if (FindGround(place, ref ground, ref normal))
        {
            if (place.Y < ground)
            {
                m_body.Position = new Vector2(place.X, ground + radius);
                (m_isOnGround, m_groundNormal) = (true, normal);
            }
            if (m_isOnGround) way = GeometryUtils.RotateRight(m_groundNormal);
        }
        else if (isHunting)
        {
            var target = player!.Object.Position;
            way = GeometryUtils.Normalised(new Vector2(target.X, target.Y) - place);
        }
        else if (PhysicsManager.Instance?.GetDynamicHeightAndNormal(place.X, groundLayerMask, ref ground, ref normal) == true)
        {
            m_body.Position = new Vector2(place.X, ground + radius);
            way = GeometryUtils.RotateRight(normal);
        }
        m_body.AddImpulse(m_body.mass * (way * m_currentSpeed - m_body.Velocity));
    }

    /// <summary>The ground below it or, once it has sunk through, the lowest there is. Only where the course is built.</summary>
    bool FindGround(Vector2 place, ref float ground, ref Vector2 normal) =>
        Terrain.Instance?.IsPositionInBounds(place.X) == true && PhysicsManager.Instance is { } physics
        && (physics.GetDynamicHeightAndNormal(place + new Vector2(0, 2), groundLayerMask, ref ground, ref normal)
            || physics.GetLowestDynamicHeight(place.X, ref ground));

    protected override void OnCollisionEnter(Collision collision) => Touch(collision);

    protected override void OnCollisionStay(Collision collision) => Touch(collision);

    void Touch(Collision collision)
    {
        foreach (var contact in collision.Points)
            if (contact.normal.Y > 0) (m_isOnGround, m_groundNormal) = (true, contact.normal);
    }
}
