/*
 * Counts mounts, passengers or both, depending on the mode. OnEnabled attaches the handlers that
 * the mode calls for: OnMount judges a change of mount through Counts, OnAttach judges a new
 * passenger, and OnPlayerSpawn credits a mount the rider starts on. With chain set, a mount that
 * does not count or a touch of the ground off a mount resets the count.
 */
namespace Vornhale.Game;

/// <summary>Get on a number of mounts, or take on a number of passengers.</summary>
public sealed class Challenge_Mount : Challenge_Count
{
    /// <summary>
    /// MountOrAttach has all eight low bits set, so HasFlag finds both Mount and Attach in it.
    /// </summary>
    [Flags]
    public enum Mode { Mount = 1, Attach = 2, MountOrAttach = 255 }

    public sealed class MountRequirements
    {
        public string existingMountCategory = "";
        public string playerCategory = "", playerSubCategory = "";
        public Mode mode = Mode.Mount;
        public bool airOnly;

        /// <summary>Whether the rider must get from one mount to the next without touching the ground in between.</summary>
        public bool chain;
        public bool playerBurning, mounteeBurning;
        public bool countSpawnMount = true;
    }

    public MountRequirements mountRequirements = new();

    /// <summary>
    /// Tells OnPlayerLanded whether a landing happens on a mount that counted, which must not break
    /// the chain.
    /// </summary>
    bool m_isMounted;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (mountRequirements.mode.HasFlag(Mode.Mount)) Player.Mounted += OnMount;
        if (mountRequirements.mode.HasFlag(Mode.Attach)) Player.AttachmentAdded += OnAttach;
        if (mountRequirements.countSpawnMount) Mission.PlayerSpawned += OnPlayerSpawn;
        Player.Dismounted += OnDismount;
        Player.Landed += OnPlayerLanded;
    }

    protected override void OnDisabled()
    {
        // Removing a handler that was not attached does nothing, so the conditions of OnEnabled
        // need not be repeated.
        Player.Mounted -= OnMount;
        Player.AttachmentAdded -= OnAttach;
        Mission.PlayerSpawned -= OnPlayerSpawn;
        Player.Dismounted -= OnDismount;
        Player.Landed -= OnPlayerLanded;
    }

    void OnMount(Player previous, Player player, Actor? source, bool wasDamageDone)
    {
        if (Counts(previous, player, source))
        {
            m_isMounted = true;
            IncrementCount(1);
        }
        else if (mountRequirements.chain)
        {
            ResetCount();
        }
    }

    bool Counts(Player previous, Player player, Actor? source)
    {
        var wanted = mountRequirements;
        if (!CheckPlayerCategory(previous, wanted.existingMountCategory) || !CheckPlayerCategory(player, wanted.playerCategory)
            || !CheckPlayerSubCategory(player, wanted.playerSubCategory)) return false;
        // Neither the old nor the new body may be on the ground; a missing actor does not count as
        // grounded.
        if (wanted.airOnly && (player.Actor is { OnGround: true } || previous.Actor is { OnGround: true })) return false;
        // Fire on either body is enough, before or after the change.
        if (wanted.playerBurning && previous.Actor is not { IsBurning: true } && player.Actor is not { IsBurning: true }) return false;
        if (wanted.mounteeBurning && source is not { IsBurning: true }) return false;
        // If the starting mount is not to count, the run must have covered a distance of at least
        // 1.
        return wanted.countSpawnMount || Mission.Instance is { CurrentDistance: >= 1 };
    }

    void OnDismount(Player previous, Player player)
    {
        m_isMounted = false;
        // Getting off in the air keeps the chain alive until OnPlayerLanded finds the rider
        // without a mount.
        if (mountRequirements.chain && player.Actor is { OnGround: true }) ResetCount();
    }

    void OnPlayerLanded(Player player)
    {
        if (mountRequirements.chain && !m_isMounted) ResetCount();
    }

    void OnAttach(Player player, Attachment attachment)
    {
        var wanted = mountRequirements;
        // The roles differ from OnMount: the carrier is matched with existingMountCategory and the
        // passenger with playerCategory.
        if (!CheckPlayerCategory(player, wanted.existingMountCategory) || !IsWanted(wanted.playerCategory, attachment.attachmentCategory)) return;
        if ((wanted.airOnly && player.Actor is { OnGround: true }) || (wanted.playerBurning && player.Actor is not { IsBurning: true })) return;
        if (!wanted.mounteeBurning || attachment.interactionTrigger?.Actor is { IsBurning: true }) IncrementCount(1);
    }

    void OnPlayerSpawn(Player player)
    {
        var wanted = mountRequirements;
        // A spawn has no previous mount, jump or source to judge, so any demand on these rules it
        // out.
        if (!wanted.mode.HasFlag(Mode.Mount) || wanted.existingMountCategory.Length > 0 || wanted.airOnly || wanted.playerBurning || wanted.mounteeBurning)
            return;
        if (!CheckPlayerCategory(player, wanted.playerCategory)) return;
        m_isMounted = true;
        IncrementCount(1);
    }
}
