namespace Vornhale.Game;

/// <summary>A bool that active modifiers change whenever it is read. The stored value stays the same.</summary>
public sealed class ModifiableBool
{
    public delegate void CallbackDelegate(ref bool value);

    /// <summary>Lets modifiers change the value. As with every event, copies start without subscribers.</summary>
    public event CallbackDelegate? callback;

    readonly bool m_value;

    public ModifiableBool() { }

    ModifiableBool(bool value) => m_value = value;

    /// <summary>The value with all modifiers applied. The last one to subscribe has the last word.</summary>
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
