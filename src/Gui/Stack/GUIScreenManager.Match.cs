/*
 * Gives the stations of a match their screens and answers what a match asks of the interface. GoTo
 * sends stations from Lobby upward to GoToInMatch, which takes the lobby through the hub's own
 * transition and otherwise puts the station's screen above that of the run. The other methods read
 * a screen or piece, and give 0 or null if it does not exist.
 */
using System.Numerics;

namespace Vornhale.Gui;

// What a match needs from the screens.
public sealed partial class GUIScreenManager
{
    /// <summary>
    /// Also the fallback of ScreenOf, so null here means that the station has no screen at all.
    /// </summary>
    static GUIScreen? MatchScreenOf(Station station) => station switch
    {
        Station.Lobby => GUIScreen.Get<GUIScreen_HubVersus>(),
        Station.Dared => GUIScreen.Get<GUIScreen_GameNetChallengeIntro>(),
        Station.Scored => GUIScreen.Get<GUIScreen_GameNetChallengeResult>(),
        Station.Podium => GUIScreen.Get<GUIScreen_GameNetPodium>(),
        Station.Reconnecting => GUIScreen.Get<GUIScreen_GameNetReconnect>(),
        Station.Disconnected => GUIScreen.Get<GUIScreen_GameNetDisconnected>(),
        _ => null,
    };

    static bool GoToInMatch(Station station)
    {
        if (station == Station.Lobby)
        {
            if (!GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubVersus>(), "versus", snap: true)) return false;
            ScreenTransitionManager.Instance?.FadeIn();
            return true;
        }

        // If a station has no screen, the match goes on without it.
        if (MatchScreenOf(station) is not { } screen) return Screens.None.GoTo(station);

        // The run's own screen stays below all others.
        if (!SetScreens(screen, GUIScreen.Get<GUIScreen_Game>())) return false;

        // The screen may still be covered, for example if the connection was lost while the course was loading.
        if (station is Station.Disconnected or Station.Reconnecting) ScreenTransitionManager.Instance?.FadeIn();
        if (station == Station.Disconnected && Mission.Instance is Mission_Multiplayer match)
        {
            NetManager.GetNetPopupStrings(match.DisconnectReason, out var title, out var content);
            // Running out of tokens replaces the texts for the disconnect reason, whatever that
            // reason was.
            if (match.IsOutOfTokens) (title, content) = ("MATCH_NO_TOKEN", "MATCH_NO_TOKEN_HINT");
            GUIScreen.Get<GUIScreen_GameNetDisconnected>()?.Setup(title, content, "", GUIScreen.Get<GUIScreen_GameRestart>());
        }
        return true;
    }

    float IScreens.ChallengeIntroDuration => GUIScreen.Get<GUIScreen_GameNetChallengeIntro>()?.TotalShowDuration ?? 0;

    float IScreens.ChallengeResultDuration => GUIScreen.Get<GUIScreen_GameNetChallengeResult>()?.TotalShowDuration ?? 0;

    /// <summary>
    /// Reading the target also clears it, so one choice of the player serves one powerup. A second
    /// call gives 0, the same as when nobody was chosen.
    /// </summary>
    int IScreens.TakePowerupTarget()
    {
        if (GUIPiece.Get<GUIPiece_GameNetPoints>() is not { } strip) return 0;
        var target = strip.PowerupTargetPlayerUID;
        strip.PowerupTargetPlayerUID = 0;
        return target;
    }

    IOwnerLabel? IScreens.LabelOwner(BlackboardPlayer owner, string powerupIconName, SceneObject thing, Vector3 offset) =>
        GUIPiece.Get<GUIPiece_GameNetPowerupLabels>()?.AddLabel(owner.GetAvatarIconName(), owner.displayName, powerupIconName, thing, offset);
}
