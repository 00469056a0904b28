/*
 * Accepts a run's figures through Setup or a reason through SetupFail; both bodies are empty.
 */
namespace Vornhale.Game;

/// <summary>The result of a run.</summary>
public sealed class GUIScreen_GameOver : GUIScreen
{
    public void Setup(int score, int distance, int coinsGained, string leaderboardId, SaveGameLeaderboardEntry leaderboardEntry, int badScoreThreshold) { }

    public void SetupFail(string reason) { }
}
