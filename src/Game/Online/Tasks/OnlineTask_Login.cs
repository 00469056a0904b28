namespace Vornhale.Game;

/// <summary>Tells the server who is playing. The answer contains the player as the server knows them, and the configuration for all players.</summary>
public sealed class OnlineTask_Login : OnlineTask
{
    public const string LastDevIdKey = "last_dev_id";

    string m_recentLoginIdentifier = "";

    public static string LoginIdentifier => UUIDUtils.GetUniqueDeviceId();

    public OnlinePlayer Player { get; private set; } = new();

    public OnlineConfig? Config { get; private set; }

    /// <summary>Earliest time of the login, in real time.</summary>
    public float TimeToLogin { get; set; }

    public override OnlineTaskPriority Priority => OnlineTaskPriority.Login;

    public override string Url => "/login";

    protected override void DoStart()
    {
        // Gives up if the server no longer accepts this version of the game, as the tasks behind this one must not wait for ever.
        if (OnlineManager.IsGameUpdateRequiredForLogin) Abort(OnlineClient.Result.GameUpdateRequiredForLogin);
        else if (Time.RealNow >= TimeToLogin) Process();
    }

    public override Dictionary<string, object?> GetPostData()
    {
        m_recentLoginIdentifier = LoginIdentifier;
        var body = new Dictionary<string, object?> { ["game_ver"] = AppInfo.Version, ["dev_id"] = m_recentLoginIdentifier };
        if (Preferences.GetText(LastDevIdKey) is { Length: > 0 } last) body["last_dev_id"] = last;
        body["sec"] = OnlineClient.ServerSecData;

        // The real model and name of a computer say more about its owner than a game has to know.
        body["dev_model"] = "PC";
        body["dev_name"] = "PC";
        body["dev_os"] = PlatformUtils.SystemName;
        body["dev_store"] = AppInfo.StoreName;
        body["language"] = Localisation.LanguageCode;
        NotificationManager.AppendDeviceData(body);
        return body;
    }

    protected override void Read()
    {
        var answer = AnswerTable;
        var player = new OnlinePlayer(HashtableUtils.GetHashtable(answer, "player"));
        var config = new OnlineConfig(HashtableUtils.GetHashtable(answer, "config"));
        (Player, Config) = (player, config);
        Preferences.SetText(LastDevIdKey, m_recentLoginIdentifier);
    }

    public override string ToString() => $"{base.ToString()} - {MathF.Max(0, TimeToLogin - Time.RealNow)}";
}
