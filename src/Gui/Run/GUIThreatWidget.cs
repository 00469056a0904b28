namespace Vornhale.Gui;

/// <summary>The sign of one kind of threat; its object bears the threat's category.</summary>
public sealed class GUIThreatWidget : Component
{
    /// <summary>Pulses during the alarm.</summary>
    public Widget? glow;
}
