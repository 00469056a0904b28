namespace Vornhale.Game;

/// <summary>The commentator's face: a mouth and how far his eyes are open. With None he keeps the face that he has.</summary>
public enum CommentExpression
{
    None = -1,
    Blank_Blink = 0, Blank_Half = 1, Blank_Wide = 2,
    Grrr_Blink = 3, Grrr_Half = 4, Grrr_Wide = 5,
    Roar_Blink = 6, Roar_Half = 7, Roar_Wide = 8,
    Talk_Blink = 9, Talk_Half = 10, Talk_Wide = 11,
}

/// <summary>
/// The expressions for which one part of the commentator's picture is shown. Each bit's position is the number of its <see cref="CommentExpression"/>.
/// </summary>
[Flags]
public enum CommentExpressionFlags
{
    Blank_Blink = 1, Blank_Half = 2, Blank_Wide = 4,
    Grrr_Blink = 8, Grrr_Half = 16, Grrr_Wide = 32,
    Roar_Blink = 64, Roar_Half = 128, Roar_Wide = 256,
    Talk_Blink = 512, Talk_Half = 1024, Talk_Wide = 2048,
}

/// <summary>One line of the commentator: a term and the face that goes with it.</summary>
public sealed class CommentMessage
{
    public string text = "";
    public CommentExpression expression;
}
