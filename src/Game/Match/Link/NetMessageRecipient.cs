namespace Vornhale.Game;

/// <summary>Whom the host addresses. This makes no difference: every message reaches everybody.</summary>
public enum NetMessageRecipient { All = 0, Server = 1 }
