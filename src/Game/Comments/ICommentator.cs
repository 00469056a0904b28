namespace Vornhale.Game;

/// <summary>Shows the commentator and what he says.</summary>
public interface ICommentator
{
    bool IsShowing { get; }

    /// <summary>Moves the commentator to his place on the current screen.</summary>
    void UpdatePosition();

    /// <param name="showDuration">0: as long as usual.</param>
    /// <param name="setColer">Whether the text is white.</param>
    /// <param name="isInvited">Whether the screen itself asks him to speak. If so, he speaks even on screens where he is otherwise quiet.</param>
    void ShowMessage(CommentMessage message, float showDuration, bool setColer, bool isInvited = false);

    void ClearMessage();

    float Show(string from = "");

    float Hide();
}
