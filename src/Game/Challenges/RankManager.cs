namespace Vornhale.Game;

/// <summary>The player's rank, worked out from the stars.</summary>
public sealed class RankManager : Singleton<RankManager>
{
    public static event Action? Loaded;

    public static event Action<Difficulty>? DifficultyChanged;

    public int CurrentRank { get; private set; } = 1;

    public Difficulty CurrentDifficulty { get; private set; } = Difficulty.Easy;

    public void Load() => Loaded?.Invoke();
}
