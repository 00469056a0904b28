namespace Vornhale.Game;

/// <summary>Something that the commentator may say.</summary>
public abstract class Comment : Component;
