namespace Vornhale.Game;

/// <summary>An item that stands for another look of a thing.</summary>
public sealed class Item_ReplacePrefab : Item
{
    public SceneObject? oldPrefab, newPrefab;
    public string materialName = "", oldTextureName = "", newTextureName = "";
}
