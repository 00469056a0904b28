namespace Vornhale.Game;

/// <summary>Looks friends up by their ids.</summary>
public sealed class OnlineTask_LookupFriendsById : OnlineTask;
