namespace Vornhale.Game;

/// <summary>A tuning number that active modifiers change while it is read; the stored number stays.</summary>
public sealed class ModifiableFloat
{
    public delegate void CallbackDelegate(ref float value);

    /// <summary>As with every event, copies begin without what is hooked here.</summary>
    public event CallbackDelegate? addCallback;
    public event CallbackDelegate? multiplyCallback;

    readonly float m_value;

    public ModifiableFloat() { }

    ModifiableFloat(float value) => m_value = value;

    /// <summary>Whatever is hooked to add comes first, then what is hooked to multiply.</summary>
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
