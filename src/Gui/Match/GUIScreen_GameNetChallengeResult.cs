namespace Vornhale.Gui;

/// <summary>Who has won the dare, one player after the other.</summary>
public sealed class GUIScreen_GameNetChallengeResult : GUIScreen
{
    public enum State { SlowTime = 0, ShowPoints = 1 }

    public float showPointsDelay = 0.4f, showPointsDuration = 1, finalWaitDuration = 2, timeTransitionDuration = 0.5f;

    public float TotalShowDuration => showPointsDelay + showPointsDuration + finalWaitDuration;
}
