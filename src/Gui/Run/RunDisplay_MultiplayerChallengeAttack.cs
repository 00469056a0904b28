/*
 * Keeps the dare panel in step with the mission's active challenge, both when that changes and
 * when the game screen opens. The panel is hidden through Clear, which the base class calls when
 * the podium opens and when the run stops. The coin counter's block lasts from the start of the
 * run to its stop.
 */
namespace Vornhale.Gui;

/// <summary>
/// In addition to a match's usual display, shows the dare that counts now. It stays in sight until the next one, and the coin counter keeps out of its way.
/// </summary>
public sealed class RunDisplay_MultiplayerChallengeAttack : RunDisplay_Multiplayer
{
    static GUIPiece_GameNetChallenge? Panel => GUIPiece.Get<GUIPiece_GameNetChallenge>();

    protected override void OnCreated()
    {
        base.OnCreated();
        Mission_MultiplayerChallengeAttack.ActiveChallengeChanged += OnActiveChallengeChanged;
    }

    protected override void OnDestroyed()
    {
        Mission_MultiplayerChallengeAttack.ActiveChallengeChanged -= OnActiveChallengeChanged;
        base.OnDestroyed();
    }

    static void OnActiveChallengeChanged(Challenge? challenge)
    {
        // Null means that no dare is active. Between two dares, with no winner yet, the panel
        // therefore keeps the old one; it is hidden here only once the client's blackboard reports
        // a winner.
        if (challenge is not null) Panel?.ShowChallenge(challenge);
        else if (NetClient.Instance is { } client && client.ClientBlackboard.IsAnyPlayerWinner()) Panel?.Hide();
    }

    static void BlockCoins(bool isBlocked)
    {
        if (GUIPiece.Get<GUIPiece_GameCoinCount>() is { } coins) coins.BlockAutoShow = isBlocked;
    }

    protected override void OnRunStarted(Mission mission)
    {
        base.OnRunStarted(mission);
        BlockCoins(true);
    }

    protected override void OnGameScreenOpening(GUIScreen screen)
    {
        base.OnGameScreenOpening(screen);
        // Covers a dare that became active before the screen opened, for which no further change
        // event would come.
        if (Mission.Instance is Mission_MultiplayerChallengeAttack { ActiveChallenge: { } dare }) Panel?.ShowChallenge(dare);
    }

    protected override void OnPauseScreenOpening(GUIScreen screen)
    {
        base.OnPauseScreenOpening(screen);
        // Only a multiplayer mission paused alone skips this; a null mission passes the test too.
        if (Mission.Instance is not Mission_Multiplayer { IsPausedAlone: true }) Panel?.ShowPauseTransition();
    }

    protected override void OnPauseScreenClosing(GUIScreen screen)
    {
        base.OnPauseScreenClosing(screen);
        Panel?.HidePauseTransition();
    }

    protected override void OnRunStopped()
    {
        base.OnRunStopped();
        // The panel needs no line here, as the base call has already run the Clear override below.
        BlockCoins(false);
    }

    protected override void Clear()
    {
        base.Clear();
        Panel?.Hide();
    }
}
