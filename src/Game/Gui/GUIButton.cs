namespace Vornhale.Game;

/// <summary>Something to press.</summary>
public class GUIButton : Component
{
    /// <summary>Selects the button where keys and pad begin.</summary>
    public static void SelectDefault() { }
}
