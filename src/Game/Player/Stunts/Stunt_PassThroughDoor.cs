namespace Vornhale.Game;

/// <summary>The player rode through somebody's house.</summary>
public sealed class Stunt_PassThroughDoor : Stunt
{
    public sealed class MountDescriptor
    {
        public string modelCategory = "";
        public string description = "Mounted!";
        public int score = 100;

        /// <summary>Whether the mount is too big for the door: the house does not survive it.</summary>
        public bool destroy;
    }

    /// <summary>Houses closer to the start than this do not count.</summary>
    const int MinDistance = 10;

    public MountDescriptor[] mountDescriptors = [];

    public static event Action<Player, MountDescriptor>? OnPassThroughDoor;

    protected override void OnEnabled() => DoorTrigger.OnPlayerOpenDoor += OnOpenDoor;

    protected override void OnDisabled() => DoorTrigger.OnPlayerOpenDoor -= OnOpenDoor;

    void OnOpenDoor(Player player, DoorTrigger door)
    {
        if (Mission.Instance is not { CurrentDistance: >= MinDistance }) return;
        if (Find(mountDescriptors, player.ModelCategory, static d => d.modelCategory) is not { } match) return;
        OnPassThroughDoor?.Invoke(player, match);
        Report(match.score, match.description);
        if (match.destroy) door.ownerDestroyable.OrNull()?.Destroy(player);
    }
}
