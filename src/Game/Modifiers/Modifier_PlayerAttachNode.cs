/*
 * Overrides the lock of the attach node named attachNodeName; without a match nothing is hooked.
 */
namespace Vornhale.Game;

/// <summary>Locks or frees a seat.</summary>
public sealed class Modifier_PlayerAttachNode : Modifier_PlayerValue
{
    public string attachNodeName = "";
    public bool locked;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.FindLastAttachNode(node => node.Name == attachNodeName) is { } node) HookBool(node.locked, Modify, isOn);
    }

    /// <summary>
    /// Replaces the value whatever it was, so false frees a locked seat.
    /// </summary>
    void Modify(ref bool value) => value = locked;
}
