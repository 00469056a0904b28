namespace Vornhale.Gui;

/// <summary>What a match shows on screen during a run: everybody's points, the slot for a powerup, and labels on things that others have sent.</summary>
public class RunDisplay_Multiplayer : RunDisplay
{
    protected static GUIPiece_GameNetPoints? Strip => GUIPiece.Get<GUIPiece_GameNetPoints>();

    static GUIPiece_GamePowerup? Slot => GUIPiece.Get<GUIPiece_GamePowerup>();

    static GUIPiece_GameNetPowerupLabels? Labels => GUIPiece.Get<GUIPiece_GameNetPowerupLabels>();

    protected override void OnCreated()
    {
        base.OnCreated();
        Mission_Multiplayer.LocalLoadCompleted += ShowStrip;
        Mission.PlayerKilled += HideSlot;
        if (GUIScreen.Get<GUIScreen_GameNetPodium>() is { } podium)
        {
            podium.Opening += OnPodiumOpening;
            podium.FinishedShowingPodium += OnFinishedShowingPodium;
        }
        if (PowerupManager.Instance is { } powerups) powerups.ClientPowerupUsed += OnClientPowerupUsed;
    }

    protected override void OnDestroyed()
    {
        Mission_Multiplayer.LocalLoadCompleted -= ShowStrip;
        Mission.PlayerKilled -= HideSlot;
        if (GUIScreen.Get<GUIScreen_GameNetPodium>() is { } podium)
        {
            podium.Opening -= OnPodiumOpening;
            podium.FinishedShowingPodium -= OnFinishedShowingPodium;
        }
        if (PowerupManager.Instance is { } powerups) powerups.ClientPowerupUsed -= OnClientPowerupUsed;
        base.OnDestroyed();
    }

    static void ShowStrip() => Strip?.Show();

    static void HideSlot() => Slot?.Hide();

    /// <summary>Shows the slot for a powerup, unless the rider is caught.</summary>
    internal static void ShowSlot()
    {
        if (Mission.Instance is { IsRunning: true } && Player.Instance is not Player_Dead) Slot?.Show();
    }

    protected override void OnRunStarted(Mission mission)
    {
        base.OnRunStarted(mission);
        Slot?.Reset();
        Slot?.Show();
        Labels?.Reset();
        Labels?.Show();
    }

    protected override void OnGameScreenOpening(GUIScreen screen)
    {
        base.OnGameScreenOpening(screen);
        if (Mission.Instance is not { IsRunning: true }) return;
        ShowSlot();
        ShowStrip();
    }

    protected override void OnPauseScreenOpening(GUIScreen screen)
    {
        base.OnPauseScreenOpening(screen);
        HideSlot();
        Strip?.ShowNames();
    }

    protected override void OnPauseScreenClosing(GUIScreen screen)
    {
        base.OnPauseScreenClosing(screen);
        Strip?.HideNames();

        // The pause screen also closes when the player leaves the run.
        if (Mission.Instance is { IsRunning: true }) ShowSlot();
    }

    protected override void OnPhotoScreenOpening(GUIScreen screen) => GUIPiece.Get<GUIPiece_GamePauseToggle>()?.Hide();

    protected override void OnPhotoScreenClosing(GUIScreen screen) => GUIPiece.Get<GUIPiece_GamePauseToggle>()?.Show();

    /// <summary>Clears away the display of the ride when the podium opens.</summary>
    void OnPodiumOpening(GUIScreen screen)
    {
        Clear();
        Labels?.Hide();
        GUIPiece.Get<GUIPiece_Commentator>()?.Hide();
    }

    static void OnFinishedShowingPodium() => Mission.Instance?.GoOnFrom(Station.Podium);

    protected override void OnRunStopped()
    {
        base.OnRunStopped();
        Clear();
        Slot?.Reset();
        Labels?.Hide();
        Labels?.Reset();
    }

    /// <summary>Hides the panels that belong to the ride.</summary>
    protected virtual void Clear()
    {
        Strip?.HideNames();
        Strip?.Hide();
        HideSlot();
    }

    /// <summary>Lets a powerup fly from the slot to the player for whom it is meant.</summary>
    static void OnClientPowerupUsed(int targetPlayerUID, Powerup powerup)
    {
        if (Slot?.powerupIcon is { } icon) Strip?.FindPlayer(targetPlayerUID)?.ReceivePowerup(powerup, icon);
    }
}
