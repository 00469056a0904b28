namespace Vornhale.Game;

/// <summary>A run of up to four at once. The host's blackboard decides, everybody follows his own copy of it.</summary>
public abstract class Mission_Multiplayer : Mission
{
    public const float MAX_LOADING_WAIT_TIME = 10;

    public int startingPoints = 3;

    /// <summary>Whoever has so many has won.</summary>
    public int maxPoints = 6;
    public SpeechBag? speechOnPause;

    /// <summary>Seconds between the end and the podium.</summary>
    public float showWinnerDuration = 3.5f;

    /// <summary>Why there is no match any more.</summary>
    public NetDisconnectReason DisconnectReason { get; protected set; }

    public float TimeUntilPodium { get; set; }

    public override bool HasLeaderboard => false;

    public override bool IsMultiplayer => true;

    public override bool EnablePowerups => NetClient.Instance?.ClientBlackboard.EnablePowerups ?? false;

    public override bool ShowDistanceSigns => true;

    public override bool ShowBestDistanceSign => false;

    public override bool AllowRestart => false;

    public override bool AllowPhotos => false;

    protected override void OnStartMission() => TimeUntilPodium = showWinnerDuration;

    protected override void OnUpdateMission() { }

    protected override void OnPauseMission() { }

    protected override void OnResumeMission() { }

    protected override void OnGameLoaded() { }

    protected override void OnPlayerSpawned() { }

    protected override void OnPlayerKilled() { }
}
