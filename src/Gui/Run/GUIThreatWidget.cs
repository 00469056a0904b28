namespace Vornhale.Gui;

/// <summary>The sign for one kind of threat. The name of its object is the threat's category.</summary>
public sealed class GUIThreatWidget : Component
{
    /// <summary>Pulses during the alarm.</summary>
    public Widget? glow;
}
