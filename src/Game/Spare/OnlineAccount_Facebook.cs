namespace Vornhale.Game;

/// <inheritdoc/>
public sealed class OnlineAccount_Facebook : OnlineAccount;
