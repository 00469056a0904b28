namespace Vornhale.Game;

/// <inheritdoc/>
public sealed class OnlineAccount_GooglePlayGames : OnlineAccount;
