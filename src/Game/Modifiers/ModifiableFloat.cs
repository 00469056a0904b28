namespace Vornhale.Game;

/// <summary>A setting that active modifiers change whenever it is read. The stored number stays the same.</summary>
public sealed class ModifiableFloat
{
    public delegate void CallbackDelegate(ref float value);

    /// <summary>As with every event, copies start without subscribers.</summary>
    public event CallbackDelegate? addCallback;
    public event CallbackDelegate? multiplyCallback;

    readonly float m_value;

    public ModifiableFloat() { }

    ModifiableFloat(float value) => m_value = value;

    /// <summary>The number after all subscribers have changed it: first those that add, then those that multiply.</summary>
    public float Value
    {
        get
        {
            var value = m_value;
            addCallback?.Invoke(ref value);
            multiplyCallback?.Invoke(ref value);
            return value;
        }
    }

    public static implicit operator ModifiableFloat(float value) => new(value);

    public static implicit operator float(ModifiableFloat modifiable) => modifiable.Value;
}
