namespace Vornhale.Game;

/// <summary>Startle a number of creatures that sit on ropes.</summary>
public sealed class Challenge_InteractRopeNPC : Challenge_Count
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        RopeNPC.PlayerInteracted += OnPlayerInteracted;
    }

    protected override void OnDisabled() => RopeNPC.PlayerInteracted -= OnPlayerInteracted;

    void OnPlayerInteracted() => IncrementCount(1);
}
