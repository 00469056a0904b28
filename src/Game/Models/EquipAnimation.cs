namespace Vornhale.Game;

/// <summary>Moves what is worn, and holds it still in the ice.</summary>
public sealed class EquipAnimation : Component
{
    public string freezeModelEvent = "freeze", thawModelEvent = "thaw", attachedModelEvent = "attached";

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent) { }
}
