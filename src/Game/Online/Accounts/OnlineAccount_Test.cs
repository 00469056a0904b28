namespace Vornhale.Game;

/// <summary>Signs in by itself, to try the rest without any service.</summary>
public sealed class OnlineAccount_Test : OnlineAccount;
