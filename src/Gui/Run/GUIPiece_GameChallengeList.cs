namespace Vornhale.Gui;

/// <summary>The goals of a run and how they come along.</summary>
public sealed class GUIPiece_GameChallengeList : GUIPiece
{
    public void SetChallenges(List<Challenge> challenges, bool showAtStart) { }

    public void ShowForGame() { }

    public void ShowForPause() { }

    public void SetHide() => SnapHide();
}
