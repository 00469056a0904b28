using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Vornhale.Server;

// Who the players are, and what their friends may know about them.
sealed partial class GameServer
{
    const string PlayersFile = "players.json", Cookie = "vornhale=";
    const int MostPlayers = 10_000, MostNewPlayersADay = 250, MostDevices = 50, MostLookedUp = 200, LongestName = 64;

    static readonly string[] s_texts = ["player_name", "player_avatar"];
    static readonly string[] s_numbers = ["player_rank", "player_stars", "player_coins", "player_medals_gold", "player_medals_silver", "player_medals_bronze"];

    sealed class Player
    {
        [JsonRequired]
        public string Id = "";

        /// <summary>Fingerprints of the player's devices. A device's own id is as good as a password, so it is neither stored nor passed on.</summary>
        public HashSet<string> Devices = [];
        public Dictionary<string, string> Texts = [];
        public Dictionary<string, int> Numbers = [];
        public string SaveToken = "";

        /// <summary>The day of the last login.</summary>
        public DateOnly Seen;
    }

    readonly Table<Player> m_players;

    // By cookie. Each device has at most one visit.
    readonly Dictionary<string, (string Device, string PlayerId)> m_visits = [];

    static string Fingerprint(string device) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(device)));

    static string NewId(int bytes) => Convert.ToHexString(RandomNumberGenerator.GetBytes(bytes)).ToLowerInvariant();

    void FindPlayer(Call call)
    {
        // The game sends back the whole header that set the cookie, with everything that followed the cookie.
        var text = call.context.Request.Headers.Cookie.ToString();
        if (!text.StartsWith(Cookie, StringComparison.Ordinal)) return;
        if (!m_visits.TryGetValue(text[Cookie.Length..].Split(';')[0], out var visit)) return;
        call.player = m_players.Rows.GetValueOrDefault(visit.PlayerId);
    }

    Player? FindByDevice(string device) => m_players.Rows.Values.FirstOrDefault(player => player.Devices.Contains(device));

    object LogIn(Call call)
    {
        var (device, last) = (call.Text("dev_id", 200), call.Text("last_dev_id", 200));
        if (device.Length < 16) throw Refusal.Wrong;
        device = Fingerprint(device);
        var player = FindByDevice(device) ?? (last.Length >= 16 ? FindByDevice(Fingerprint(last)) : null);
        player ??= AddPlayer(call, device);

        // The date of this login is only saved along with the next change, so that known players can log in even if the file cannot be written.
        player.Seen = DateOnly.FromDateTime(DateTime.Now);
        if (!player.Devices.Contains(device))
        {
            if (player.Devices.Count >= MostDevices)
            {
                var old = player.Devices.First();
                player.Devices.Remove(old);
                EndVisit(old);
            }
            player.Devices.Add(device);
            m_players.Save();
        }
        Visit(call, device, player);
        return new JsonObject { ["player"] = Describe(player), ["config"] = JsonNode.Parse(m_almanac.Config()) };
    }

    Player AddPlayer(Call call, string device)
    {
        var refusal = new Refusal(503, "err_maintenance");
        if (!m_today.Allows(call.Household, "players", device, MostNewPlayersADay)) throw refusal;
        if (m_players.Rows.Count >= MostPlayers)
        {
            // Makes room for a new player. Of those without a score, the one who has stayed away longest goes.
            var scorers = m_scores.Rows.Values.SelectMany(static scores => scores.Keys).ToHashSet();
            var idle = m_players.Rows.Values.Where(player => !scorers.Contains(player.Id)).MinBy(static player => player.Seen) ?? throw refusal;
            m_players.Rows.Remove(idle.Id);
            m_players.Save();
            m_files.Delete(Path.Combine(SavesFolder, idle.Id));
        }

        // The id follows from the device, so that friends find each other again if the server loses its files.
        var id = device[..16].ToLowerInvariant();
        var player = new Player { Id = m_players.Rows.ContainsKey(id) ? NewId(8) : id };
        return m_players.Rows[player.Id] = player;
    }

    void EndVisit(string device)
    {
        foreach (var (cookie, _) in m_visits.Where(visit => visit.Value.Device == device).ToList()) m_visits.Remove(cookie);
    }

    void Visit(Call call, string device, Player player)
    {
        EndVisit(device);
        var cookie = NewId(16);
        m_visits[cookie] = (device, player.Id);
        call.context.Response.Headers.SetCookie =
            $"{Cookie}{cookie}; Path={Root}; HttpOnly; SameSite=Strict{(m_options.certificate is null ? "" : "; Secure")}";
    }

    static JsonObject Describe(Player player)
    {
        var table = new JsonObject { ["player_id"] = player.Id };
        foreach (var (key, text) in player.Texts) table[key] = text;
        foreach (var (key, number) in player.Numbers) table[key] = number;
        return table;
    }

    object UpdateProfile(Call call)
    {
        var player = call.player!;

        // Reads all the texts first. If one cannot be read, the profile is refused before anything has changed.
        player.Texts = s_texts.ToDictionary(static key => key, key => call.Text(key, LongestName));
        player.Numbers = s_numbers.ToDictionary(static key => key, call.Number);
        m_players.Save();
        return Describe(player);
    }

    static List<string> Texts(JsonNode? list) =>
        [.. (list as JsonArray ?? []).Where(static entry => entry?.GetValueKind() == JsonValueKind.String).Select(static entry => entry!.GetValue<string>())
            .Take(MostLookedUp)];

    object LookUpIds(Call call) => new JsonArray([.. Texts(call.table["player_ids"]).Select(id =>
        m_players.Rows.TryGetValue(id, out var player) ? new JsonObject { ["player"] = Describe(player) }
            : new JsonObject { ["error"] = "err_player_not_found" })]);
}
