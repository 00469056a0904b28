using System.Numerics;

namespace Vornhale.Game;

/// <summary>Knows who is playing. Only this class can swap one body for another.</summary>
public sealed class PlayerManager : Component
{
    public enum PlayerType { Human_Local = 0, AI_1 = 1, COUNT = 2, None = 2 }

    public enum PlayerGroup { Human = 0, All = 1 }

    static readonly Dictionary<PlayerType, Player> s_players = [];
    static readonly Dictionary<PlayerType, Attachment> s_attachments = [];
    static readonly List<Player> s_humanPlayers = [];
    static readonly RayHit[] s_circleCastResults = new RayHit[1];

    /// <summary>Raised with the new body and the one that it has replaced, if any.</summary>
    public static event Action<Player, Player?>? PlayerAdded;

    /// <summary>Raised when a body is about to be removed.</summary>
    public static event Action<Player>? PlayerRemoved;

    public static Player? GetPlayer(PlayerType type) => s_players.GetValueOrDefault(type);

    public static bool IsHumanPlayer(Player player) => ReferenceEquals(player, Player.Instance);

    public static IReadOnlyCollection<Player> GetPlayers(PlayerGroup group) => group == PlayerGroup.Human ? s_humanPlayers : s_players.Values;

    public static Player SpawnPlayer(Player template, PlayerType type, Vector3 position, Quaternion rotation)
    {
        // Removes the previous rider, or there would be two on the slope.
        RemovePlayer(type);
        var player = Pool.Spawn(template, position, rotation)!;
        AttachMissionAttachment(player);
        s_players[type] = player;
        if (type == PlayerType.Human_Local)
        {
            s_humanPlayers.Add(player);
            Player.Instance = player;
        }
        PlayerAdded?.Invoke(player, null);
        return player;
    }

    static void AttachMissionAttachment(Player player)
    {
        if (Mission.Instance?.GetPlayerAttachment() is { } attachment) player.TryAttach(attachment, true, false);
    }

    /// <summary>
    /// Swaps a player's body for a new one at the given position. If nobody is playing with the old body, it is returned, and nothing changes.
    /// </summary>
    public static Player ReplacePlayer(Player current, Player template, Vector3 position, Quaternion rotation, Vector2 velocity, FlamePowerup.Level ignition)
    {
        if (FindSlot(s_players, current) is not { } slot) return current;
        PlayerRemoved?.Invoke(current);
        var way = current.Object.Get<Body>()?.Way ?? default;
        Pool.Despawn(current);

        var player = Pool.Spawn(template, SnapToGround(template, position), rotation)!;
        if (player.Object.Get<Body>() is { } body)
        {
            body.ComeAlong(way);

            // An actor passes its speed on only in its next step. Until then, the new body would stand still.
            body.Velocity = velocity;
        }
        if (player.Actor is { } actor) actor.Velocity = velocity;
        if (ignition > FlamePowerup.Level.None) player.Ignite(ignition);
        AttachMissionAttachment(player);
        s_players[slot] = player;
        for (var i = 0; i < s_humanPlayers.Count; i++)
            if (ReferenceEquals(s_humanPlayers[i], current)) s_humanPlayers[i] = player;
        if (ReferenceEquals(Player.Instance, current)) Player.Instance = player;
        PlayerAdded?.Invoke(player, current);
        return player;
    }

    static Vector3 SnapToGround(Player template, Vector3 position)
    {
        if (template.Object.Get<CircleCollider>() is not { } circle) return position;
        var mask = template.Object.Get<Actor>()?.basePhysics.groundRaycastLayerMask ?? LayerMask.None;
        var from = new Vector2(position.X, position.Y + 1);
        return Physics.CircleCast(from, circle.radius, -Vector2.UnitY, 1, mask, s_circleCastResults) > 0 ? new Vector3(s_circleCastResults[0].centre, 0)
            : position;
    }

    static PlayerType? FindSlot<T>(Dictionary<PlayerType, T> slots, T body) where T : class
    {
        foreach (var (type, candidate) in slots)
            if (ReferenceEquals(candidate, body)) return type;
        return null;
    }

    public static void RemovePlayer(PlayerType type)
    {
        if (!s_players.TryGetValue(type, out var player)) return;
        PlayerRemoved?.Invoke(player);
        Pool.Despawn(player);
        s_players.Remove(type);
        if (type == PlayerType.Human_Local) s_humanPlayers.Remove(player);
        if (ReferenceEquals(Player.Instance, player)) Player.Instance = null;
    }

    /// <summary>Notes that the player now rides on as an attachment.</summary>
    public static void ReplacePlayer(Player player, Attachment attachment)
    {
        if (FindSlot(s_players, player) is not { } slot) return;
        s_attachments[slot] = attachment;
        s_players.Remove(slot);
        if (slot == PlayerType.Human_Local) s_humanPlayers.Remove(player);
    }

    public static void ReplacePlayer(Attachment attachment, Player player)
    {
        if (FindSlot(s_attachments, attachment) is not { } slot) return;
        s_players[slot] = player;
        s_attachments.Remove(slot);
        if (slot == PlayerType.Human_Local) s_humanPlayers.Add(player);
    }
}
