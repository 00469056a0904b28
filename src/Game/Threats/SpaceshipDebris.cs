using System.Numerics;

namespace Vornhale.Game;

/// <summary>A thing on its way up the saucer's beam.</summary>
public sealed class SpaceshipDebris(Spaceship spaceship, Action<SpaceshipDebris> finishedCallback)
{
    ThreatDestroyable m_destroyable = null!;
    SceneObject m_target = null!;
    Player? m_player;
    Vector3 m_originalScale, m_finalScale;

    /// <summary>Height above the foot of the beam that the thing should have reached by now. It lags behind a little.</summary>
    float m_liftVerticalOffset;
    float m_liftVerticalSpeed;
    Vector3 m_liftSelfAngularVelocity;

    public ThreatDestroyable Target => m_destroyable;

    /// <summary>Whether the thing is the player.</summary>
    public bool PlayerRef => m_player is not null;

    public void Begin(ThreatDestroyable destroyable)
    {
        m_destroyable = destroyable;
        m_target = destroyable.target ?? destroyable.Object;
        m_player = destroyable.Object.Get<Player>();
        m_originalScale = m_target.LocalScale;
        m_finalScale = m_originalScale * spaceship.scaleTarget.GetRandomValue();
        var height = m_target.Position.Y;
        m_liftVerticalOffset = height - spaceship.Object.Position.Y;
        m_liftVerticalSpeed = (spaceship.SaucerPosition.Y - height) / spaceship.liftDuration.GetRandomValue();
        m_liftSelfAngularVelocity = spaceship.liftSelfAngularVelocityRange.GetRandomValue();
    }

    /// <summary>Returns false once the debris is gone.</summary>
    public bool Update()
    {
        if (m_target == null) return false;
        if (!m_target.IsActive)
        {
            m_target.LocalScale = m_originalScale;
            return false;
        }
        var seconds = Time.Delta;
        var foot = spaceship.GroundPosition;
        m_liftVerticalOffset += m_liftVerticalSpeed * seconds;
        var height = MathUtils.Lerp(m_target.Position.Y, foot.Y + m_liftVerticalOffset, MathF.Min(1, spaceship.liftVerticalAlignmentFilter * seconds));

        // If only a part is lifted, the object that it belongs to travels along. Left behind, that object would be cleared away with the course.
        if (m_target != m_destroyable.Object) m_destroyable.Object.Position = new Vector3(foot.X, height, 0);
        m_target.Position = foot with { Y = height };
        m_target.Rotation *= Rotations.FromEuler(m_liftSelfAngularVelocity * seconds);
        m_target.LocalScale = Vector3.Lerp(m_originalScale, m_finalScale,
            MathUtils.Ease(0, 1, spaceship.scaleEaseType, m_liftVerticalOffset, spaceship.beamHeight));
        if (m_liftVerticalOffset < spaceship.beamHeight) return true;
        finishedCallback(this);
        End();
        return false;
    }

    /// <summary>Removes the thing, and gives it back its old size for the next use.</summary>
    public void End()
    {
        m_target.LocalScale = m_originalScale;
        m_destroyable.Despawn();
    }
}
