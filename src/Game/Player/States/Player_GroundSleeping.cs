namespace Vornhale.Game;

/// <summary>Falls asleep when it stops, until something hits it.</summary>
public sealed class Player_GroundSleeping : Player_Skier
{
    public ParticleSystem? sleepingEffect;

    /// <summary>Whoever is slower falls asleep.</summary>
    public float sleepSpeed = 1;
}
