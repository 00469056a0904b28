namespace Vornhale.Game;

/// <summary>A reporter by the track who never takes his eyes off the player.</summary>
public sealed class FootballReporerController : Component
{
    public Animator? _animator;

    /// <summary>The pose drawn.</summary>
    public int index;

    /// <summary>Never sits.</summary>
    public bool m_forceStand;
}
