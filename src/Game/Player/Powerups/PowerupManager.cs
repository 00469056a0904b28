namespace Vornhale.Game;

/// <summary>Knows the powerups of the place, tells the host of those that are used, and lets those of others work here.</summary>
public sealed class PowerupManager : Singleton<PowerupManager>
{
    /// <summary>On the device of whoever used it: whom it was meant for, and what it was.</summary>
    public event Action<int, Powerup>? ClientPowerupUsed;

    public List<Powerup> PowerupList => [];

    public Powerup? FindPowerup(string name) => ListUtils.FindByName(PowerupList, name);

    public void ClientPickUpPowerup(Powerup powerup) { }

    public void ClientUsePowerup(Powerup powerup) => ClientPowerupUsed?.Invoke(0, powerup);
}
