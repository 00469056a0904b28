using System.Numerics;

namespace Vornhale.Content;

/// <summary>What stands around a run in a match.</summary>
static partial class MatchPieces
{
    /// <summary>The strip hangs from the upper edge, a dare below it; the ride moves down a little, and the goat speaks from below.</summary>
    public static void MakeRoom(GUIScreen_Game screen)
    {
        (screen.multiplayerScoresOnlyCameraCentreOffset, screen.multiplayerChallengeCameraCentreOffset) = (new Vector2(0, -0.04f), new Vector2(0, -0.08f));
        screen.multiplayerCommentatorPosition = ScreenKit.Corner(screen.Object, 0, 0, 330, 330, "Goat in a match");
    }
}
