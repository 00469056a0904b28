namespace Vornhale.Game;

/// <summary>On a photo that is offered.</summary>
public sealed class Comment_TrickShot : Comment;
