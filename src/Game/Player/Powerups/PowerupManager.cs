namespace Vornhale.Game;

/// <summary>Knows the powerups of the place, tells the host which ones this player uses, and lets those that are meant for this player work here.</summary>
public sealed class PowerupManager : Singleton<PowerupManager>
{
    /// <summary>Raised on the device of the player who has used a powerup, with the id of the player whom it is meant for, and the powerup.</summary>
    public event Action<int, Powerup>? ClientPowerupUsed;

    static readonly List<Powerup> s_none = [];

    /// <summary>The powerups of the place; empty while no place is loaded.</summary>
    public List<Powerup> PowerupList { get; internal set; } = s_none;

    static ClientBlackboard? Match => NetClient.Instance?.ClientBlackboard;

    protected override void OnCreated()
    {
        base.OnCreated();
        Location.Loaded += OnLocationLoaded;
        Location.Unloaded += OnLocationUnloaded;
        Mission.Stopped += EndAll;
    }

    protected override void OnStarted()
    {
        if (NetClient.Instance is { } client) client.BlackboardMessageReceived += OnClientBlackboardMessage;
    }

    protected override void OnDestroyed()
    {
        Location.Loaded -= OnLocationLoaded;
        Location.Unloaded -= OnLocationUnloaded;
        Mission.Stopped -= EndAll;
        if (NetClient.Instance is { } client) client.BlackboardMessageReceived -= OnClientBlackboardMessage;
        base.OnDestroyed();
    }

    void OnLocationLoaded()
    {
        PowerupList = Location.Instance?.spawnSettings.powerups ?? s_none;
        if (Mission.Instance is not { IsMultiplayer: true } || Location.Instance is not { } location) return;
        foreach (var powerup in PowerupList) powerup.AddWishes(location.preallocations);
    }

    void OnLocationUnloaded() => PowerupList = s_none;

    public Powerup? FindPowerup(string name) => ListUtils.FindByName(PowerupList, name);

    public void ClientPickUpPowerup(Powerup powerup)
    {
        if (Mission.Instance is { IsMultiplayer: true }) Match?.SetPowerupPickedUp(powerup);
    }

    public void ClientUsePowerup(Powerup powerup)
    {
        var targetPlayerUID = ChooseTarget(powerup.target);
        Match?.SetPowerupUsed(targetPlayerUID);
        powerup.OnPowerupUsed();
        ClientPowerupUsed?.Invoke(targetPlayerUID, powerup);
    }

    /// <summary>Returns the id of the opponent whom the powerup is meant for, or 0 if it is not meant for a particular one.</summary>
    static int ChooseTarget(PowerupTarget target)
    {
        if (Match is not { } match) return BlackboardPlayer.INVALID_UID;
        var self = match.GetLocalPlayer().uid;
        switch (target)
        {
            case PowerupTarget.Leader: return match.GetLeaderUID(self);
            case PowerupTarget.SingleOther:
                var marked = Screens.Current.TakePowerupTarget();
                return marked != BlackboardPlayer.INVALID_UID ? marked : match.GetRandomPlayerUID(self);
            default: return BlackboardPlayer.INVALID_UID;
        }
    }

    /// <summary>
    /// Lets a powerup work on this device, whoever has sent it. No powerup works on a rider who has been caught, or he could escape on a bed that somebody has
    /// sent him.
    /// </summary>
    public void OnClientBlackboardMessage(BlackboardMessage message)
    {
        if (message.type != BlackboardMessageType.ApplyPowerup || Player.Instance is Player_Dead || FindPowerup(message.dataString) is not { } template) return;
        template.Object.Copy(Object).Get<Powerup>()!.OnPowerupApplied(message.dataInt);
    }

    /// <summary>Ends all powerups, so that nothing from a match follows anybody out of it.</summary>
    void EndAll()
    {
        for (var i = Object.ChildCount - 1; i >= 0; i--) Object[i].Destroy();
    }
}
