namespace Vornhale.Game;

/// <summary>Whom the host means. Each message reaches everybody all the same.</summary>
public enum NetMessageRecipient { All = 0, Server = 1 }
