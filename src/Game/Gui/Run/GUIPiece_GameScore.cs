namespace Vornhale.Game;

/// <summary>The score of a run, the stunts that are being counted into it, and the combo.</summary>
public sealed class GUIPiece_GameScore : GUIPiece
{
    public void SetScore(int score, bool highlight) { }

    public void AddStuntPoints(int points, int combo, string stuntName, bool ignited, Action<int, int>? pointsAddedCallback) => pointsAddedCallback?.Invoke(points, combo);

    public void BreakCombo() { }

    /// <summary>Adds at once whatever is still being counted.</summary>
    public void FinishCounting() { }

    public void SetVideoBufferComboMax(bool hasBuffer) { }
}
