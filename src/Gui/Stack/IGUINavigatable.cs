namespace Vornhale.Gui;

/// <summary>Something that a controller's directions can move on from.</summary>
public interface IGUINavigatable
{
    SceneObject GetTransform();

    /// <summary>Whether the move was taken.</summary>
    bool Navigate(GUINavigationDir navigationDir, bool isRepeat);
}
