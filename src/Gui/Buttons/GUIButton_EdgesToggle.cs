namespace Vornhale.Gui;

/// <summary>Switches smooth edges on and off.</summary>
public sealed class GUIButton_EdgesToggle : GUIButton_SettingToggle
{
    protected override bool IsOn { get => Drawing.SmoothsEdges; set => Drawing.SmoothsEdges = value; }
}
