namespace Vornhale.Game;

/// <summary>Links an account elsewhere to the player. When it belongs to somebody else already, the player decides.</summary>
public sealed class OnlineTask_LinkAccount(OnlineAccount account) : OnlineTask
{
    public enum ConflictResolution { None = 0, Abort = 1, CurrentPlayer = 2, OtherPlayer = 3 }

    public OnlineAccount Account { get; } = account;

    public OnlinePlayer? ResultPlayer { get; private set; }

    public bool HasConflict { get; private set; }

    public OnlinePlayer? CurrentConflictPlayer { get; private set; }

    public OnlinePlayer? OtherConflictPlayer { get; private set; }

    public ConflictResolution CurrentConflictResolution { get; private set; }

    public override OnlineTaskPriority Priority => OnlineTaskPriority.LinkAccount;

    public override string Url => "/linkaccount";

    public void ResolveConflict(ConflictResolution resolution) => CurrentConflictResolution = resolution;
}
