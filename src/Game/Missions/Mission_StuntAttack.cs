/*
 * Counts down from gameDuration and finishes the run at zero, while the base class turns stunts
 * into score because AllowStuntPoints is true.
 */
namespace Vornhale.Game;

/// <summary>Do as many stunts as possible in a given time. Nothing else counts.</summary>
public sealed class Mission_StuntAttack : Mission_Singleplayer, ITimedMission
{
    public float gameDuration = 60;
    public int maxCombo = 12;

    /// <summary>
    /// Can end just below zero, as a whole frame is subtracted before the check: 0.01 minus 0.02
    /// leaves -0.01.
    /// </summary>
    public float SecondsLeft { get; private set; }

    public override bool ShowDistanceSigns => false;

    public override bool ShowBestDistanceSign => false;

    public override bool AllowStuntPoints => true;

    protected override void OnStartMission()
    {
        base.OnStartMission();
        SecondsLeft = gameDuration;
        // Holds for this run only; OnStopMission clears it.
        StuntManager.Instance?.SetTemporaryMaxCombo(maxCombo);
    }

    protected override void OnUpdateMission()
    {
        SecondsLeft -= Time.Delta;
        if (SecondsLeft <= 0) Finish();
    }

    protected override void OnStopMission(StopMissionResult result)
    {
        StuntManager.Instance?.ClearTemporaryMaxCombo();
        base.OnStopMission(result);
    }
}
