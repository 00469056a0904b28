/*
 * Turns applying and removing into one call of Hook, with isOn true or false. A subclass finds its
 * settings there and gives them to the helpers with a callback, so that one path picks what to
 * subscribe and what to unsubscribe.
 */
namespace Vornhale.Game;

/// <summary>Changes settings of a body by subscribing to them, and unsubscribes from the same ones afterwards.</summary>
public abstract class Modifier_PlayerValue : Modifier_PlayerBase
{
    protected sealed override void ApplyToPlayer(Player player) => Hook(player, true);

    protected sealed override void RemoveFromPlayer(Player player) => Hook(player, false);

    protected abstract void Hook(Player player, bool isOn);

    /// <summary>
    /// Both calls must pass the same method of the same object. Removing a callback that was never
    /// added does nothing, so unhooking an unchanged body has no effect.
    /// </summary>
    protected static void HookAdd(ModifiableFloat value, ModifiableFloat.CallbackDelegate callback, bool isOn)
    {
        if (isOn) value.addCallback += callback;
        else value.addCallback -= callback;
    }

    protected static void HookMultiply(ModifiableFloat value, ModifiableFloat.CallbackDelegate callback, bool isOn)
    {
        if (isOn) value.multiplyCallback += callback;
        else value.multiplyCallback -= callback;
    }

    protected static void HookBool(ModifiableBool value, ModifiableBool.CallbackDelegate callback, bool isOn)
    {
        if (isOn) value.callback += callback;
        else value.callback -= callback;
    }
}
