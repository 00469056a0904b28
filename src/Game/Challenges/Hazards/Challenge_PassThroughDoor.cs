namespace Vornhale.Game;

/// <summary>Go through a number of doors.</summary>
public sealed class Challenge_PassThroughDoor : Challenge_Count
{
    public sealed class PassThroughDoorRequirements
    {
        public string playerCategory = "", doorCategory = "";
    }

    /// <summary>Doors count only from this many metres on, so that nobody earns a star by starting in a doorway.</summary>
    const int FirstDistance = 10;

    public PassThroughDoorRequirements passThroughDoorRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        DoorTrigger.OnPlayerOpenDoor += OnPlayerOpenDoor;
    }

    protected override void OnDisabled() => DoorTrigger.OnPlayerOpenDoor -= OnPlayerOpenDoor;

    void OnPlayerOpenDoor(Player player, DoorTrigger door)
    {
        if (Mission.Instance is not { CurrentDistance: >= FirstDistance }) return;
        if (CheckPlayerCategory(player, passThroughDoorRequirements.playerCategory) && IsWanted(passThroughDoorRequirements.doorCategory, door.doorCategory))
            IncrementCount(1);
    }
}
