using System.Numerics;

namespace Vornhale.Content;

/// <summary>What stands around a run in a match.</summary>
static partial class MatchPieces
{
    /// <summary>The strip hangs from the upper edge, a dare below it; the ride moves down a little, and the goat speaks from below.</summary>
    public static void MakeRoom(GUIScreen_Game screen)
    {
        (screen.multiplayerScoresOnlyCameraCentreOffset, screen.multiplayerChallengeCameraCentreOffset) = (new Vector2(0, -0.06f), new Vector2(0, -0.16f));
        screen.multiplayerCommentatorPosition = ScreenKit.Corner(screen.Object, 0, 0, 330, 330, "Goat in a match");
    }

    /// <summary>Where the seats reach to the left edge, what stands there makes way.</summary>
    public sealed class BelowSeats : Component
    {
        const float HalfRope = 1.5f * 510 + 150, Needed = 620, Down = -150;

        protected override void OnAfterFrame() =>
            Object.LocalPosition = new(0, GUIPiece.Get<GUIPiece_GameNetPoints>() is { IsShowing: true } && Canvas.Width / 2 < HalfRope + Needed ? Down : 0, 0);
    }
}
