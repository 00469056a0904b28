namespace Vornhale.Game;

/// <summary>Hooks itself into tuning values of a body, and out of the same ones again.</summary>
public abstract class Modifier_PlayerValue : Modifier_PlayerBase
{
    protected sealed override void ApplyToPlayer(Player player) => Hook(player, true);

    protected sealed override void RemoveFromPlayer(Player player) => Hook(player, false);

    protected abstract void Hook(Player player, bool isOn);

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
