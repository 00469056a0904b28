namespace Vornhale.Game;

/// <summary>A switch that active modifiers change while it is read; the stored value stays.</summary>
public sealed class ModifiableBool
{
    public delegate void CallbackDelegate(ref bool value);

    /// <summary>As with every event, copies begin without what is hooked here.</summary>
    public event CallbackDelegate? callback;

    readonly bool m_value;

    public ModifiableBool() { }

    ModifiableBool(bool value) => m_value = value;

    /// <summary>The last hooked modifier has the say.</summary>
    public bool Value
    {
        get
        {
            var value = m_value;
            callback?.Invoke(ref value);
            return value;
        }
    }

    public static implicit operator ModifiableBool(bool value) => new(value);

    public static implicit operator bool(ModifiableBool modifiable) => modifiable.Value;
}
