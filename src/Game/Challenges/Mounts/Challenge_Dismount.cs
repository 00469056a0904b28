/*
 * Counts departures from a mount. A rider may leave by getting off or by changing straight to
 * another mount, so both Player.Dismounted and Player.Mounted lead to CheckMountChange.
 */
namespace Vornhale.Game;

/// <summary>Get off a number of mounts.</summary>
public sealed class Challenge_Dismount : Challenge_Count
{
    public enum Area { Any = 0, InsideCave = 1 }

    public sealed class DismountRequirements
    {
        public string playerCategory = "";
        public Area area;
    }

    public DismountRequirements dismountRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Mounted += OnMounted;
        Player.Dismounted += CheckMountChange;
    }

    protected override void OnDisabled()
    {
        Player.Mounted -= OnMounted;
        Player.Dismounted -= CheckMountChange;
    }

    void OnMounted(Player previous, Player player, Actor? source, bool wasDamageDone) => CheckMountChange(previous, player);

    void CheckMountChange(Player previous, Player player)
    {
        var wanted = dismountRequirements.playerCategory;
        // With "yeti" wanted, going from a yeti to an eagle passes, but from one yeti to another
        // does not.
        if (wanted.Length > 0 && (previous.Category != wanted || player.Category == wanted)) return;
        // The place is judged by the player's new object, after the change.
        if (dismountRequirements.area == Area.Any || IsInCave(player.Object)) IncrementCount(1);
    }
}
