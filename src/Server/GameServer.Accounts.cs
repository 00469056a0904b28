/*
 * Links players to accounts of other services and finds players by them. Accounts are kept by
 * lower-case type, so a player has at most one of each type. LinkAccount looks for another owner
 * with FindByAccount and settles that conflict before it writes, so that an account leads to one
 * player.
 */
using System.Text.Json.Nodes;

namespace Vornhale.Server;

// Accounts elsewhere. Nobody can prove here that one is his, and whoever took another's word for it would give players away: only tests can link any.
sealed partial class GameServer
{
    sealed class Account
    {
        public string Id = "", Name = "";
    }

    /// <summary>
    /// Ignores the case of the type, but the id must match exactly.
    /// </summary>
    Player? FindByAccount(string type, string id) =>
        m_players.Rows.Values.FirstOrDefault(player => player.Accounts.TryGetValue(type.ToLowerInvariant(), out var account) && account.Id == id);

    object LinkAccount(Call call)
    {
        if (!m_options.faults) throw new Refusal(503, "provider_unavailable");
        var (player, type, id) = (call.player!, call.Text("acc_type", LongestName).ToLowerInvariant(), call.Text("acc_id", LongestName));
        // A missing field, or one that is not a text, also arrives here as empty.
        if (type.Length == 0 || id.Length == 0) throw Refusal.Wrong;
        var owner = FindByAccount(type, id);
        if (owner is not null && owner != player)
        {
            if (call.table["resolve_use_other"] is not null)
            {
                // The device goes over to the other player.
                player.Devices.Remove(call.device);
                owner.Devices.Add(call.device);
                // Replaces the device's cookie, so that its next requests count as the owner's.
                Visit(call, call.device, owner);
                player = owner;
            }
            else if (call.table["resolve_use_mine"] is not null)
            {
                // Must come before the account is added below, or two players would hold it.
                owner.Accounts.Remove(type);
            }
            else
            {
                // Nothing has changed yet: the caller gets both players and can ask again with a
                // choice.
                return new JsonObject { ["error"] = "user_resolve_account_conflict", ["player"] = Describe(player), ["other_player"] = Describe(owner) };
            }
        }
        player.Accounts[type] = new Account { Id = id, Name = call.Text("acc_name", LongestName) };
        m_players.Save();
        return new JsonObject { ["player"] = Describe(player) };
    }

    object LookUpAccounts(Call call)
    {
        var answer = new JsonArray();
        foreach (var entry in (call.table["players"] as JsonArray ?? []).OfType<JsonObject>().Take(MostLookedUp))
        {
            var (type, id) = (entry["acc_type"]?.GetValue<string>() ?? "", entry["acc_id"]?.GetValue<string>() ?? "");
            // A failed search still adds an entry, so that answers keep the order of the objects
            // asked about.
            answer.Add(FindByAccount(type, id) is { } player ? new JsonObject { ["player"] = Describe(player), ["acc_type"] = type, ["acc_id"] = id }
                : new JsonObject { ["error"] = "err_account_not_found" });
        }
        return answer;
    }
}
