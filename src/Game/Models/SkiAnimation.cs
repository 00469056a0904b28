namespace Vornhale.Game;

/// <summary>Holds skis still in the ice and on show.</summary>
public sealed class SkiAnimation : Component
{
    public string freezeModelEvent = "freeze", thawModelEvent = "thaw", attachedModelEvent = "attached", shopEvent = "shop";

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent) { }
}
