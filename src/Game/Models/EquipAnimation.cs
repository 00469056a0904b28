namespace Vornhale.Game;

/// <summary>Animates something that the rider wears or stands on, and holds it still while it is frozen in ice.</summary>
public sealed class EquipAnimation : Component
{
    const float Speed = 5;

    public string freezeModelEvent = "freeze", thawModelEvent = "thaw", attachedModelEvent = "attached";

    ModelMesh? m_modelMesh;
    bool m_isAttached;

    protected override void OnCreated() => m_modelMesh = Object.Get<ModelMesh>();

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        if (modelEvent.name == attachedModelEvent) m_isAttached = true;
        else if (modelEvent.name == freezeModelEvent) m_modelMesh?.SetBool(freezeModelEvent, true);
        else if (modelEvent.name == thawModelEvent) m_modelMesh?.SetBool(freezeModelEvent, false);
    }

    protected override void OnAfterFrame()
    {
        if (m_isAttached && Time.Delta > 0) m_modelMesh?.SetFloat("speed", Speed);
    }
}
