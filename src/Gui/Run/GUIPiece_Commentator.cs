using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The commentator and what he says.</summary>
public sealed class GUIPiece_Commentator : GUIPiece
{
    /// <summary>A part of his face.</summary>
    public sealed class ExpressionSprite
    {
        public Sprite? sprite;
        public CommentExpressionFlags flags;
    }

    /// <summary>Moved to his place on the screen.</summary>
    public SceneObject? screenOffsetRoot;

    /// <summary>The height of that place when the screen names none.</summary>
    public float defaultOffset = 70;
    public ExpressionSprite[] expressionSprites = [];

    /// <summary>By the number of the face.</summary>
    public Sound[] expressionSounds = [];
    public Label? messageText;
    public Vector3 messageTextPosition = new(-125, 114, 0);
    public SceneObject? speechBubbleRoot;
    public Sprite? bubbleBackground;
    public float messageShowDuration = 3;
    public int bubbleBackgroundPadding = 120;

    /// <summary>0 seconds: as long as usual.</summary>
    public void ShowMessage(CommentMessage message, float showDuration, bool setColer) { }

    public void ClearMessage() { }

    public void UpdatePosition() { }

    public void ShowBubble(float delay) { }

    public void HideBubble() { }
}
