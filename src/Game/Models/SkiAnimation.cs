namespace Vornhale.Game;

/// <summary>Holds skis still from the moment they are frozen in ice, or put on show, until they are thawed.</summary>
public sealed class SkiAnimation : Component
{
    public string freezeModelEvent = "freeze", thawModelEvent = "thaw", attachedModelEvent = "attached", shopEvent = "shop";

    ModelMesh? m_modelMesh;

    protected override void OnCreated() => m_modelMesh = Object.Get<ModelMesh>();

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        if (modelEvent.name == freezeModelEvent || modelEvent.name == shopEvent) m_modelMesh?.SetBool(freezeModelEvent, true);
        else if (modelEvent.name == thawModelEvent) m_modelMesh?.SetBool(freezeModelEvent, false);
    }
}
