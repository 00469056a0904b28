using System.Numerics;

namespace Vornhale.Game;

/// <summary>A reporter by the track who never takes his eyes off the player.</summary>
public sealed class FootballReporerController : Component
{
    const string Stands = "IsStand";

    public Animator? _animator;

    /// <summary>The reporter's pose, chosen at random: 1 is standing.</summary>
    public int index;

    /// <summary>If set, the reporter never sits.</summary>
    public bool m_forceStand;

    protected override void OnEnabled()
    {
        if (!m_forceStand) index = Rng.Range(0, 2);
        _animator?.SetBool(Stands, m_forceStand || index == 1);
    }

    protected override void OnFixedStep()
    {
        if (Player.Instance is not { } player) return;
        var away = Object.Position - player.Object.Position;
        if (away.LengthSquared() < 1e-6f) return;
        Object.Rotation = Rotations.LookAlong(Vector3.Normalize(away), Vector3.UnitY);

        // He turns, but does not nod. Without its x, the rotation has to be normalised again.
        var turn = Object.LocalRotation with { X = 0 };
        Object.LocalRotation = turn.LengthSquared() > 0 ? Quaternion.Normalize(turn) : Quaternion.Identity;
    }
}
