namespace Vornhale.Gui;

/// <summary>Takes a picture of the ride.</summary>
public sealed class GUIScreen_GamePhoto : GUIScreen
{
    public bool IsAutomaticPhoto { get; set; }
}
