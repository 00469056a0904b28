namespace Vornhale.Game;

/// <summary>How to get up sooner.</summary>
public sealed class Comment_TapToRecover : Comment;
