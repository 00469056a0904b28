/*
 * Loads the player that goes with the equipped item and brings him onto the course. OnItemEquipped
 * swaps the loaded reference when the equipment changes. SpawnPlayer runs as a routine over
 * several frames: it may show a waiting figure, then spawns the player, adds the mount's
 * attachments, uses the starting booster and the drinks, and raises PlayerSpawned last. The mount
 * and the player reference have to be loaded before it needs them.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Game;

// Who rides, and how he gets onto the course.
public abstract partial class Mission
{
    public static event Action<Player>? PlayerSpawned;

    /// <summary>Whether the football was equipped when the run started. Figures then show it in place of a board.</summary>
    public static bool m_equipedFootball;

    public List<Item_Booster> startingBoosters = [];

    /// <summary>
    /// Owned by the mission: it is loaded through AssetManager and has to be unloaded there before
    /// it is replaced.
    /// </summary>
    PlayerReference? m_defaultPlayerReference;
    Item_Booster? m_startingBooster;

    public ItemSet? GetCurrentEquipmentSet() => ItemManager.Instance?.GetItemSet("equipment");

    public Item_Equipment? GetCurrentEquipment() => GetCurrentEquipmentSet()?.EquippedItem as Item_Equipment;

    public Player? GetDefaultPlayerPrefab() => m_defaultPlayerReference?.playerPrefab;

    public Attachment? GetPlayerAttachment() => m_defaultPlayerReference is { playerPrefab: not null } reference ? reference.playerAttachment : null;

    void LoadDefaultPlayerReference()
    {
        // Without equipment or a reference name, the player loaded earlier stays. The same name
        // again causes no reload.
        if (GetCurrentEquipment() is not { playerReferenceName: { Length: > 0 } name } || m_defaultPlayerReference?.Name == name) return;
        UnloadDefaultPlayerReference();
        m_defaultPlayerReference = AssetManager.LoadAsset<PlayerReference>("Players/" + name, true);
    }

    void UnloadDefaultPlayerReference()
    {
        if (m_defaultPlayerReference is not null) AssetManager.UnloadAsset(m_defaultPlayerReference);
        m_defaultPlayerReference = null;
    }

    void OnItemEquipped(Item? item)
    {
        if (item is Item_Equipment) LoadDefaultPlayerReference();
    }

    public void SelectStartingBooster(Item_Booster booster)
    {
        m_startingBooster = booster;
        AnalyticsManager.SendEvent("booster_use", "name", booster.Name, "mode", "initial");
    }

    public virtual void InvokeSpawnPlayer() => StartRoutine(SpawnPlayer());

    IEnumerator SpawnPlayer()
    {
        // Held in a local, so that the delays and attachments come from one mount even if the
        // selection changes during the waits.
        var mount = m_currentStartingMount;
        if (mount is not null)
        {
            // The mount's own figure comes first, then the default player's if the mount asks for
            // it. With neither, only the delay remains.
            var figure = mount.npc ?? (mount.useDefaultPlayerNPC ? m_defaultPlayerReference?.npcPrefab : null);
            if (figure is not null)
            {
                yield return new WaitSeconds(mount.npcSpawnDelay);
                m_currentStartingMountNPC = Pool.Spawn(figure, StartPos + new Vector3(mount.npcOffset, 0), Quaternion.Identity);
                // Both delays count from the start: with 1 and 3 seconds, this waits the remaining
                // 2, so the player appears after 3 as he would without a figure.
                yield return new WaitSeconds(mount.playerSpawnDelay - mount.npcSpawnDelay);
                ReturnStartingMountNPC();
            }
            else
            {
                yield return new WaitSeconds(mount.playerSpawnDelay);
            }
        }
        if ((mount?.playerPrefab ?? GetDefaultPlayerPrefab()) is not { } template)
        {
            // Stopping here leaves the booster and the drinks unused, and PlayerSpawned is not
            // raised.
            Log.Error($"{Name} has no player to spawn.");
            yield break;
        }
        var player = PlayerManager.SpawnPlayer(template, PlayerManager.PlayerType.Human_Local, StartPos, Quaternion.Identity);
        if (mount is not null)
            foreach (var attachment in mount.playerAttachments) player.TryAttach(attachment, false, false);
        if (m_startingBooster is not null)
        {
            m_startingBooster.Use();
            // Using the booster may change who the current player is, so he is looked up again for
            // the listeners.
            player = Player.Instance ?? player;
        }
        UseUpExtras();
        OnPlayerSpawned();
        PlayerSpawned?.Invoke(player);
    }
}
