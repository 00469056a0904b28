namespace Vornhale.Game;

/// <summary>Takes directions of keys and pad.</summary>
public interface IGUINavigatable
{
    SceneObject GetTransform();

    /// <summary>True when the direction was of use.</summary>
    bool Navigate(GUINavigationDir direction, bool isRepeat);
}
