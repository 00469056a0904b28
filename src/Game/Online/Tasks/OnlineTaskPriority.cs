namespace Vornhale.Game;

/// <summary>Which task comes first: the one with the lowest number.</summary>
public enum OnlineTaskPriority
{
    ServerStatus = 0, Login = 1, SubmitSupportTicket = 2, LinkAccount = 3, DownloadSaveGame = 4, UploadSaveGame = 5, NetworkTime = 6, LoadEvents = 7,
    LoadNews = 8, LookupFriendsById = 9, LookupFriends = 10, UpdateDevice = 11, UpdateProfile = 12, SubmitHighScore = 13, LoadLeaderboard = 14,
    RankPrediction = 15, SubmitRating = 16, SubmitCountlyRequest = 17,
}
