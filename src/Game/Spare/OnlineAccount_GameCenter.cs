namespace Vornhale.Game;

/// <inheritdoc/>
public sealed class OnlineAccount_GameCenter : OnlineAccount;
