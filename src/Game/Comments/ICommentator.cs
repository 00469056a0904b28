namespace Vornhale.Game;

/// <summary>Whoever shows the commentator: his face, his bubble, and the lines that wait.</summary>
public interface ICommentator
{
    bool IsShowing { get; }

    /// <summary>To his place on the current screen.</summary>
    void UpdatePosition();

    /// <param name="showDuration">0: as long as usual.</param>
    /// <param name="setColer">White letters.</param>
    /// <param name="isInvited">The screen itself asks him to speak: then he does so on those, too, where he has to be quiet.</param>
    void ShowMessage(CommentMessage message, float showDuration, bool setColer, bool isInvited = false);

    void ClearMessage();

    float Show(string from = "");

    float Hide();
}
