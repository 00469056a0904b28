namespace Vornhale.Game;

/// <summary>One dare after another, the same for everybody.</summary>
public sealed class Mission_MultiplayerChallengeAttack : Mission_Multiplayer
{
    /// <summary>The last of each match; it is one of the challenges, too.</summary>
    public Challenge? finalChallenge;
    public float finalChallengeThreatOffset = -100;

    /// <summary>Seconds until it comes.</summary>
    public float gameDuration = 120;
    public float initialChallengeDelay = 5;

    /// <summary>This device's copy of the dare that counts now.</summary>
    public Challenge? ActiveChallenge { get; private set; }
}
