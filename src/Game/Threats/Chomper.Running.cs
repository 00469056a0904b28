using System.Numerics;

namespace Vornhale.Game;

// How the chomper moves: along the ground while touching it, and in an arc through the air where the ground drops away. If it passes its prey, it soon stops.
public sealed partial class Chomper
{
    protected override void OnFixedStep()
    {
        if (Time.FixedDelta == 0) return;
        Run(Time.FixedDelta);

        // Set again by the contacts of this step if it is still on the ground.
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

    /// <summary>
    /// Finds the ground below the chomper or, if it has sunk through, the lowest ground there is. Only searches where the course has been built.
    /// </summary>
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
