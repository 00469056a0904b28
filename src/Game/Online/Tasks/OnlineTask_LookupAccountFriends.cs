namespace Vornhale.Game;

/// <summary>Looks friends up through linked accounts.</summary>
public sealed class OnlineTask_LookupAccountFriends : OnlineTask;
