/*
 * Picks one of four scores for each mounting, by whether it began on the ground and whether the
 * player came from another mount. A mounting that did damage, or a model without an entry, pays
 * nothing.
 */
namespace Vornhale.Game;

/// <summary>The player got onto something; from the air or from another mount it counts for more.</summary>
public sealed class Stunt_Mount : Stunt
{
    public sealed class MountScore
    {
        public string description = "Mounted!";
        public int score = 100;
    }

    public sealed class MountDescriptor
    {
        public string modelCategory = "";
        public MountScore ground = new(), groundTransfer = new(), air = new(), airTransfer = new();
    }

    public MountDescriptor[] mountDescriptors = [];

    protected override void OnEnabled() => Player.Mounted += OnMounted;

    protected override void OnDisabled() => Player.Mounted -= OnMounted;

    void OnMounted(Player previous, Player mounted, Actor? source, bool wasDamageDone)
    {
        if (wasDamageDone || Find(mountDescriptors, mounted.ModelCategory, static d => d.modelCategory) is not { } match) return;
        var isTransfer = previous is Player_Mounted;
        MountScore result;
        // One of the two bodies on the ground is enough for a ground score; a leap from one mount
        // to another with both in the air takes airTransfer.
        if (previous.Actor is { OnGround: true } || mounted.Actor is { OnGround: true }) result = isTransfer ? match.groundTransfer : match.ground;
        else result = isTransfer ? match.airTransfer : match.air;
        Report(result.score, result.description, ignited: mounted.IgnitionLevel != FlamePowerup.Level.None);
    }
}
