using System.Numerics;

namespace Vornhale.Game;

/// <summary>A thing that the lava has thrown up. Burning and spinning, it flies straight on until it is above the screen.</summary>
public readonly struct LavaFlowDebris
{
    readonly Vector3 m_velocity;
    readonly float m_spinSpeed;
    readonly SceneObject m_body;
    readonly SceneObject? m_flames;

    // Loan numbers of the thing and its flames, as the pool may have lent either of them to others before this record is used again.
    readonly int m_targetLoan, m_flamesLoan;

    /// <param name="target">What flies.</param>
    /// <param name="velocity">Its direction and speed.</param>
    /// <param name="spinSpeed">Degrees a second.</param>
    /// <param name="flames">Flames for a thing that has no fire of its own.</param>
    public LavaFlowDebris(ThreatDestroyable target, Vector3 velocity, float spinSpeed, SceneObject? flames = null)
    {
        (Target, m_velocity, m_spinSpeed) = (target, velocity, spinSpeed);
        m_body = target.target ?? target.Object;
        m_targetLoan = Pool.LoanOf(target.Object);
        if (target.Actor?.Effects is { } effects)
        {
            effects.SetBurnAmount(1);
        }
        else if (flames is not null)
        {
            m_flames = Pool.Spawn(flames, m_body.Position, Quaternion.Identity);
            m_flamesLoan = Pool.LoanOf(m_flames);
        }
    }

    public ThreatDestroyable Target { get; }

    bool IsFlying => m_body != null && m_body.IsActive && Pool.LoanOf(Target.Object) == m_targetLoan;

    /// <summary>Returns false once the debris is gone.</summary>
    public bool Update()
    {
        if (IsFlying)
        {
            var next = m_body.Position + m_velocity * Time.Delta;
            if (MainCamera.Instance?.Camera is not { } camera || camera.WorldToViewport(next).Y <= 1)
            {
                m_body.SetPose(next, Rotations.AboutZ(m_spinSpeed * Time.Delta) * m_body.Rotation);
                if (m_flames is not null) m_flames.Position = next;
                return true;
            }
        }
        End();
        return false;
    }

    /// <summary>Removes the thing without the splinters that it usually leaves, as nobody sees it up there.</summary>
    public void End()
    {
        if (IsFlying && Target.target is null) Pool.Despawn(Target.Object);
        else if (IsFlying) m_body.SetActive(false);
        Pool.Despawn(m_flames, m_flamesLoan);
    }
}
