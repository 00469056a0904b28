namespace Vornhale.Gui;

/// <summary>Something in the interface from which keys or a game pad can move the selection on.</summary>
public interface IGUINavigatable
{
    SceneObject GetTransform();

    /// <summary>Returns whether the move was accepted.</summary>
    bool Navigate(GUINavigationDir navigationDir, bool isRepeat);
}
