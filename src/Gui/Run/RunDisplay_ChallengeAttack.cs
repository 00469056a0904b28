/*
 * Feeds the challenge panel from the static events of Mission_ChallengeAttack and, while the
 * mission runs, from its remaining time in OnFrame. The panel is shown when the run starts and
 * hidden when it stops, and the coin counter's BlockAutoShow is set for the same span.
 */
namespace Vornhale.Gui;

/// <summary>In addition to the usual display, shows the goal that counts now. The coin counter keeps out of its way.</summary>
public sealed class RunDisplay_ChallengeAttack : RunDisplay_Singleplayer
{
    static GUIPiece_GameChallengeAttack? Panel => GUIPiece.Get<GUIPiece_GameChallengeAttack>();

    /// <summary>
    /// Through this the base class hides the panel for a photo that is not automatic, and shows it
    /// again afterwards unless the rider is gone or caught.
    /// </summary>
    protected override GUIPiece? Own => Panel;

    protected override void OnCreated()
    {
        base.OnCreated();
        Mission_ChallengeAttack.ChallengeBegan += OnBegan;
        Mission_ChallengeAttack.ChallengeScored += OnScored;
        Mission_ChallengeAttack.ChallengeLeft += OnLeft;
    }

    protected override void OnDestroyed()
    {
        Mission_ChallengeAttack.ChallengeBegan -= OnBegan;
        Mission_ChallengeAttack.ChallengeScored -= OnScored;
        Mission_ChallengeAttack.ChallengeLeft -= OnLeft;
        base.OnDestroyed();
    }

    static void OnBegan(Challenge challenge) => Panel?.SetChallenge(challenge);

    static void OnScored(int points) => Panel?.ShowChallengePoints(points);

    static void OnLeft() => Panel?.HideChallenge();

    protected override void OnRunStarted(Mission mission)
    {
        base.OnRunStarted(mission);
        Panel?.Show();
        BlockCoins(true);
    }

    protected override void OnFrame()
    {
        // The pattern also fails on a null mission, so no time is passed on before the start or
        // after the end.
        if (Mission.Instance is Mission_ChallengeAttack { IsRunning: true } mission) Panel?.UpdateTimer(mission.TimeLeft);
    }

    protected override void OnPauseScreenOpening(GUIScreen screen)
    {
        base.OnPauseScreenOpening(screen);
        Panel?.HideAttention();
    }

    protected override void OnRunStopped()
    {
        base.OnRunStopped();
        Panel?.HideChallenge();
        Panel?.Hide();
        // Lifts the block set in OnRunStarted. The counter is looked up, not owned by this
        // display, so the flag would otherwise outlast the run.
        BlockCoins(false);
    }

    static void BlockCoins(bool isBlocked)
    {
        if (GUIPiece.Get<GUIPiece_GameCoinCount>() is { } coins) coins.BlockAutoShow = isBlocked;
    }
}
