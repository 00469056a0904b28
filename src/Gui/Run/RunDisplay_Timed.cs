/*
 * Shows the timer when the game screen opens, refreshes it from any ITimedMission, and hides it
 * when the run stops.
 */
namespace Vornhale.Gui;

/// <summary>In addition to the usual display, shows how many seconds are left.</summary>
public sealed class RunDisplay_Timed : RunDisplay_Singleplayer
{
    static GUIPiece_GameTimer? Timer => GUIPiece.Get<GUIPiece_GameTimer>();

    protected override GUIPiece? Own => Timer;

    protected override void OnGameScreenOpening(GUIScreen screen)
    {
        base.OnGameScreenOpening(screen);
        Timer?.Show();
    }

    protected override void OnFrame()
    {
        // At zero or below nothing is passed on, so the last time the timer receives is above
        // zero.
        if (Mission.Instance is ITimedMission { SecondsLeft: > 0 } mission) Timer?.SetTime(mission.SecondsLeft, roundUpToSeconds: true);
    }

    protected override void OnRunStopped()
    {
        base.OnRunStopped();
        Timer?.Hide();
    }
}
