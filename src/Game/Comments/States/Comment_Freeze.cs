namespace Vornhale.Game;

/// <summary>On a frozen rider.</summary>
public sealed class Comment_Freeze : Comment;
