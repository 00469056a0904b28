/*
 * Counts mounts ridden in an unbroken chain. Count doubles as the position in playerCategories, so
 * IsNext compares a new mount with the entry at that index. A wrong mount, damage or the ground
 * resets the count, and with it the place in the list.
 */
namespace Vornhale.Game;

/// <summary>Ride a number of mounts in a row, without touching the ground in between.</summary>
public sealed class Challenge_Transfer : Challenge_Count
{
    public sealed class TransferRequirements
    {
        public string[] playerCategories = [];
        public bool airOnly;
    }

    public TransferRequirements transferRequirements = new();

    /// <summary>
    /// Lets OnPlayerLanded tell a landing on a mount, which keeps the chain, from one on foot.
    /// </summary>
    bool m_isMounted;

    protected override void OnLoad()
    {
        base.OnLoad();
        m_isMounted = false;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Mounted += OnMount;
        Player.Dismounted += OnDismount;
        Player.Landed += OnPlayerLanded;
        Mission.PlayerSpawned += OnPlayerSpawn;
    }

    protected override void OnDisabled()
    {
        Player.Mounted -= OnMount;
        Player.Dismounted -= OnDismount;
        Player.Landed -= OnPlayerLanded;
        Mission.PlayerSpawned -= OnPlayerSpawn;
    }

    /// <summary>Whether this mount is the next on the list. After the end of the list, any mount will do.</summary>
    bool IsNext(Player player) => Count >= transferRequirements.playerCategories.Length
        || CheckPlayerCategory(player, transferRequirements.playerCategories[Count]);

    void OnMount(Player previous, Player player, Actor? source, bool wasDamageDone)
    {
        m_isMounted = true;
        // A body without an actor passes as airborne.
        var isInAir = player.Actor is not { OnGround: true } && previous.Actor is not { OnGround: true };
        // With "yeti", "eagle" listed and Count at 1, a second yeti is compared with "eagle" and
        // resets the chain; it is not counted as a new start.
        if (!wasDamageDone && IsNext(player) && (isInAir || !transferRequirements.airOnly)) IncrementCount(1);
        else ResetCount();
    }

    void OnDismount(Player previous, Player player)
    {
        m_isMounted = false;
        // The body left behind is tested, so getting off a grounded mount breaks the chain at
        // once, while a jump off in the air leaves it to the landing.
        if (previous.Actor is { OnGround: true }) ResetCount();
    }

    void OnPlayerLanded(Player player)
    {
        if (!m_isMounted) ResetCount();
    }

    void OnPlayerSpawn(Player player)
    {
        // A starting mount is credited when a list exists and its next entry fits.
        if (transferRequirements.playerCategories.Length == 0 || !IsNext(player)) return;
        m_isMounted = true;
        IncrementCount(1);
    }
}
