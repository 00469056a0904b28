namespace Vornhale.Game;

/// <summary>One line of the commentator: a term and the face that goes with it.</summary>
public sealed class CommentMessage
{
    public string text = "";
    public int expression;
}
