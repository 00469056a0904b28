namespace Vornhale.Game;

/// <summary>Holds skis still while they are frozen in ice or on show.</summary>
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
