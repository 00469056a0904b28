namespace Vornhale.Game;

/// <summary>On a slide along roofs and ropes.</summary>
public sealed class Comment_LineSlide : Comment
{
    public string[] playerCategories = [], collisionHandlerCategories = [];
    public float chance = 0.25f;
}
