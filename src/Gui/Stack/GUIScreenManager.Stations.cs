/*
 * Answers the requests of the rules by turning stations into screens and pieces. ScreenOf, with
 * MatchScreenOf as its fallback, is the table that both IsAt and GoTo read. A request that the
 * stack refuses, for example during a transition, returns false and is not queued, so the caller
 * has to ask again. Where a piece is missing, a request either does nothing or takes effect
 * without it.
 */
namespace Vornhale.Gui;

// What the rules ask of the screens. The rules only name stations; here, each station is given its screen.
public sealed partial class GUIScreenManager : IScreens
{
    bool IScreens.IsBlocked => IsBlocked;

    bool IScreens.IsIntroOver => GUIScreen_Launcher.LauncherDone;

    bool IScreens.CanBeginRun => GUIScreen.Get<GUIScreen_Tutorials>() is { IsOpen: true } || IsAt(Station.Front) || IsAt(Station.Title) || IsAt(Station.Hub)
        || IsAt(Station.Result);

    bool IScreens.IsAt(Station station) => IsAt(station);

    /// <summary>
    /// Only the current screen counts, not one that is merely in the stack. With the pause screen
    /// above the run, Paused is true and Riding is false, because the run's screen was closed when
    /// the other was pushed.
    /// </summary>
    static bool IsAt(Station station) => ScreenOf(station) is { IsOpen: true };

    static GUIScreen? ScreenOf(Station station) => station switch
    {
        Station.Front => GUIScreen.Get<GUIScreen_TitleLoad>(),
        Station.Title => GUIScreen.Get<GUIScreen_Title>(),
        Station.Hub => GUIScreen.Get<GUIScreen_Hub>(),
        Station.Loading => GUIScreen.Get<GUIScreen_GameLoad>(),
        Station.Riding => GUIScreen.Get<GUIScreen_Game>(),
        Station.Paused => GUIScreen.Get<GUIScreen_GamePause>(),
        Station.Caught => GUIScreen.Get<GUIScreen_GameDead>(),
        Station.Result => GUIScreen.Get<GUIScreen_GameOver>(),
        Station.Stars => GUIScreen.Get<GUIScreen_Rank>(),
        Station.Credits => GUIScreen.Get<GUIScreen_GameCredits>(),
        Station.Clearing => GUIScreen.Get<GUIScreen_GameRestart>(),
        _ => MatchScreenOf(station),
    };

    bool IScreens.GoTo(Station station)
    {
        switch (station)
        {
            // The run's own screen stays below the pause screen.
            case Station.Paused:
                return PushScreen<GUIScreen_GamePause>();
            case Station.Hub:
                return GUIScreen_TitleLoad.ShowAndTranisitionToHub();
            case Station.Stars:
                return GUIScreen_Rank.Show();
            // Depends on the order of the enum: a value from Lobby upward that has no case above
            // is a station of a match. A match station placed below Lobby would still find its
            // screen, but without the run's screen beneath it.
            case >= Station.Lobby:
                return GoToInMatch(station);
        }
        if (!SetScreens(ScreenOf(station))) return false;
        if (station == Station.Result) TellResult();
        return true;
    }

    static void TellResult()
    {
        if (GUIScreen.Get<GUIScreen_GameOver>() is not { } screen || Mission.Instance is not { Result: { } result } mission) return;
        // A result without a leaderboard entry is shown as a failure, with its reason instead of a
        // score.
        if (result.LeaderboardEntry is { } entry)
            screen.Setup(result.Score, result.Distance, result.CoinsGained, mission.MissionId, entry, mission.badScoreThreshold);
        else screen.SetupFail(result.FailReason);
    }

    /// <summary>
    /// False only if the run's screen exists and has seen no steering. Without that screen the
    /// answer is true, so nobody waits for it.
    /// </summary>
    bool IScreens.HasSteered => GUIScreen.Get<GUIScreen_Game>() is not { HasSteered: false };

    bool IScreens.OfferSecondChance() => GUIScreen.Get<GUIScreen_GameDead>() is { UseResurge: false } screen && PushScreen(screen);

    bool IScreens.OfferExtras(Action start, Action? stay) => GUIPiece_OrvikVideo.Offer(start, stay);

    void IScreens.TellMissingTokens(int price) => GUIPiece_HubGetCoins.ShowForTokens(price);

    bool IScreens.TakeOutCamera(bool isAutomatic)
    {
        if (GUIScreen.Get<GUIScreen_GamePhoto>() is not { } camera || IsBlocked) return false;
        camera.IsAutomaticPhoto = isAutomatic;

        // If the game takes the photo by itself, the panels of the ride stay on screen, as the rider may be in the middle of a jump.
        camera.pieces = isAutomatic && CurrentScreen is { } riding ? riding.pieces : [];
        // The pieces must be set before the push, as the transition compares them by name: those
        // that both screens list are neither hidden nor shown again, while an empty list hides all
        // of the ride's pieces.
        return PushScreen(camera);
    }

    /// <summary>
    /// True if the camera is not the current screen, so repeated calls do not pop anything else.
    /// </summary>
    bool IScreens.PutCameraAway() => CurrentScreen is not GUIScreen_GamePhoto || PopScreen();

    void IScreens.Cover(Action then, string transition)
    {
        if (ScreenTransitionManager.Instance is { } cover) cover.FadeOut(then, transition, ScreenTransitionManager.Mode.BlurOutIn);
        else then();
    }

    void IScreens.CountStunt(int points, int combo, string text, bool ignited, Action<int, int> add)
    {
        // The score piece is given the callback along with the points; without it, they are added
        // at once so that they are not lost.
        if (GUIPiece.Get<GUIPiece_GameScore>() is { } score) score.AddStuntPoints(points, combo, text, ignited, add);
        else add(points, combo);
    }

    void IScreens.FinishCounting() => GUIPiece.Get<GUIPiece_GameScore>()?.FinishCounting();

    ICommentator? IScreens.Commentator => GUIPiece.Get<GUIPiece_Commentator>();

    ICameraGuide? IScreens.CameraGuide(int depth) => GetScreen(depth);
}
