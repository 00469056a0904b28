namespace Vornhale.Gui;

/// <summary>The goals of a run: all of them at first, then each one that comes along.</summary>
public sealed class GUIPiece_GameChallengeList : GUIPiece
{
    public new enum State { Hidden = 0, ShowingList = 1, HidingList = 2, ShowingProgress = 3, HidingProgress = 4, Task_Finsh = 5, Task_Hide = 6 }

    public GUIElementList? list;
    public Widget? listWindow;
    public int listWindowHeightPadding = 75;
    public GUITransition? listTransition;
    public float listShowDuration = 4;
    public GUITransition? pauseTransition;
    public GUIElement_GameChallenge? progress;
    public GUITransition? progressTransition;
    public float progressShowDuration = 2;

    public bool IsShowingList => false;

    public bool IsShowingProgress => false;

    public void SetChallenges(List<Challenge> challenges, bool autoShow) { }

    public void ShowForGame() { }

    public void ShowForPause() { }

    public void SetHide() => SnapHide();
}
