namespace Vornhale.Gui;

/// <summary>Something in the interface that receives the arrow keys and the game pad's directions.</summary>
public interface IGUINavigatable
{
    SceneObject GetTransform();

    /// <summary>Returns whether the move was accepted.</summary>
    bool Navigate(GUINavigationDir navigationDir, bool isRepeat);
}
