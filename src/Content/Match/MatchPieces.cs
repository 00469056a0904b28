using System.Numerics;

namespace Vornhale.Content;

/// <summary>The panels on screen during a run in a match.</summary>
static partial class MatchPieces
{
    /// <summary>Makes room for the strip at the upper edge, and for a dare below it: the ride moves down a little, and the goat speaks from below.</summary>
    public static void MakeRoom(GUIScreen_Game screen)
    {
        (screen.multiplayerScoresOnlyCameraCentreOffset, screen.multiplayerChallengeCameraCentreOffset) = (new Vector2(0, -0.06f), new Vector2(0, -0.16f));

        // The goat's words keep clear of the hint that tells new players about the keys, and of the name of a new powerup.
        screen.multiplayerCommentatorPosition = GoatPlace(screen.Object)
            .When(static () => GUIPiece.Get<GUIPiece_GameHint>() is { IsShowingHint: true }
                || GUIPiece.Get<GUIPiece_GamePowerup>() is { nameTransition.IsShowing: true }, 0, 0, 330, 490);
    }

    public static bool IsShown => GUIPiece.Get<GUIPiece_GameNetPoints>() is { IsShowing: true };

    /// <summary>How much lower the pause panel hangs, so that it is below the slate, or at least below the names.</summary>
    public static float PauseLower => GUIPiece.Get<GUIPiece_GameNetChallenge>() is { IsShowing: true } ? 325 : 70;

    public static SceneObject GoatPlace(SceneObject screen) => ScreenKit.Corner(screen, 0, 0, 330, 330, "Goat in a match");
}
