namespace Vornhale.Game;

/// <summary>A whole tuning number that active modifiers change while it is read; the stored number stays.</summary>
public sealed class ModifiableInt
{
    public delegate void CallbackDelegate(ref int value);

    /// <summary>As with every event, copies begin without what is hooked here.</summary>
    public event CallbackDelegate? addCallback;
    public event CallbackDelegate? multiplyCallback;

    readonly int m_value;

    public ModifiableInt() { }

    ModifiableInt(int value) => m_value = value;

    /// <inheritdoc cref="ModifiableFloat.Value"/>
    public int Value
    {
        get
        {
            var value = m_value;
            addCallback?.Invoke(ref value);
            multiplyCallback?.Invoke(ref value);
            return value;
        }
    }

    public static implicit operator ModifiableInt(int value) => new(value);

    public static implicit operator int(ModifiableInt modifiable) => modifiable.Value;
}
