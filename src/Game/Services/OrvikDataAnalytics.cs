namespace Vornhale.Game;

/// <summary>What the publisher would like to know. Most of these methods do nothing, as nobody listens.</summary>
public static class OrvikDataAnalytics
{
    public enum CurrencyType { TOKEN = 0, COIN = 1 }

    public enum VideoStatus { Video_ScreenTitle = 1, Video_GameOver = 2, Video_HubVersus = 3 }

    static readonly Dictionary<string, int> s_missionHighScore = [];

    /// <summary>The player's best score on each mountain, as of the last <see cref="InitMissionHighScore"/>.</summary>
    public static IReadOnlyDictionary<string, int> MissionHighScore => s_missionHighScore;

    public static void InitMissionHighScore()
    {
        foreach (var mission in MissionManager.Instance?.mainMissions ?? [])
            if (SaveGameManager.GetLeaderboard(mission.MissionId) is { EntryCount: > 0 } board) s_missionHighScore[mission.MissionId] = board.GetEntry(0).Score;
    }

    public static void AddBaseData(string eventName, Dictionary<string, object?>? property) { }

    public static void TrackCustomEvent(string eventName) => AnalyticsManager.Remember(eventName);

    /// <summary>Records only the event's name, not its properties.</summary>
    public static void TrackCustomEvent<T>(string eventName, Dictionary<string, T>? property) => TrackCustomEvent(eventName);

    public static void TrackAccountLevel(int level) { }

    public static void TrackReward(double amount, string reason, CurrencyType currency) { }

    public static void TrackItemPurchase(string item, int number, double price, CurrencyType currency) { }

    public static void TrackItemUse(string item, int number, int coins) { }

    public static void TrackMissionBegin(string missionId) { }

    public static void TrackMissionCompleted(string missionId) { }

    public static void TrackMissionFailed(string missionId, string cause) { }

    public static void TrackVideoReward(int reward, string rewardType, VideoStatus status, CurrencyType currency) { }
}
