namespace Vornhale.Game;

/// <summary>News during a run: scores to beat, and how near the threat is.</summary>
public sealed class GUIPiece_GameNotification : GUIPiece
{
    public void SetScore(int score) { }

    public void ShowForGame() { }

    public void ShowForPause() { }

    public void ClearTargetScores() { }
}
