namespace Vornhale.Game;

/// <summary>Tells the server what friends may see: name, portrait, rank, stars, coins and medals.</summary>
public sealed class OnlineTask_UpdateProfile : OnlineTask
{
    const string GoldMedal = "medal_3", SilverMedal = "medal_2", BronzeMedal = "medal_1";

    /// <summary>The player as the server now knows them.</summary>
    public OnlinePlayer? UpdatedPlayer { get; private set; }

    public override OnlineTaskPriority Priority => OnlineTaskPriority.UpdateProfile;

    public override string Url => "/profile/update";

    protected override void DoStart()
    {
        if (GameManager.Instance is not null) Process();
    }

    public override Dictionary<string, object?> GetPostData()
    {
        var player = new OnlinePlayer();
        if (OnlineManager.Instance is { } online)
        {
            player = online.Player;

            // The player may have chosen a name and a face before the first login.
            player.name = online.PlayerName is { Length: > 0 } name ? name : SaveGameManager.LocalPlayerName;
            player.avatar = online.PlayerAvatar is { Length: > 0 } avatar ? avatar : SaveGameManager.LocalPlayerAvatar?.Name ?? "";
        }
        player.rank = RankManager.Instance?.CurrentRank ?? player.rank;
        player.stars = ChallengeManager.Instance?.TotalCurrentStars ?? player.stars;
        player.coins = SaveGameManager.Coins;
        if (MissionManager.Instance is { } missions)
            (player.goldMedals, player.silverMedals, player.bronzeMedals) =
                (missions.GetMedalCount(GoldMedal), missions.GetMedalCount(SilverMedal), missions.GetMedalCount(BronzeMedal));
        var body = player.ToHashtable();
        body["device_player_name"] = SaveGameManager.LocalPlayerName;
        return body;
    }

    protected override void Read() => UpdatedPlayer = new OnlinePlayer(AnswerTable);
}
