namespace Vornhale.Gui;

/// <summary>Every run ends here: this covers the screen, takes the rider away, and lets the mission prepare what comes next.</summary>
public sealed class GUIScreen_GameRestart : GUIScreen
{
    bool m_hasStartedScreenCapture;

    /// <summary>On the way home, snow slides over the ride first. If the player wants to ride again, that is left out to save time.</summary>
    static ScreenTransitionManager.Mode Way =>
        Mission.Instance is { StartAutomatically: true } ? ScreenTransitionManager.Mode.SwipeIn : ScreenTransitionManager.Mode.SwipeOutIn;

    public override bool UseCameraShake() => false;

    public override void OnOpening()
    {
        base.OnOpening();
        TimeScaleManager.SetTimeScale("game_restart", 0);
        RandomUtils.InitialSeed = (int)Rng.State;
        m_hasStartedScreenCapture = false;
        if (GUIPiece.Get<GUIPiece_GiftBagButton>() is { } gifts) gifts.isShowHandIcon = true;
    }

    public override void OnUpdate()
    {
        if (m_hasStartedScreenCapture || IsTransitioning) return;
        m_hasStartedScreenCapture = true;
        if (ScreenTransitionManager.Instance is { } cover) cover.FadeOut(OnFadedOut, Mission.Instance?.transitionName ?? "", Way);
        else OnFadedOut();
    }

    void OnFadedOut()
    {
        PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
        SoundManager.Instance?.StopMusic();
        CommentManager.Instance?.IncrementRuns();
        Mission.Instance?.GoOnFrom(Station.Clearing);
    }

    public override void OnClosed()
    {
        base.OnClosed();
        TimeScaleManager.SetTimeScale("game_restart", 1);
    }
}
