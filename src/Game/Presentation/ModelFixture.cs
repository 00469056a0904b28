namespace Vornhale.Game;

/// <summary>Objects of a figure that events show and hide.</summary>
public sealed class ModelFixture : Component
{
    public SceneObject?[] objects = [];
    public bool startEnabled;
    public string enableEventName = "coal_enable";
    public string disableEventName = "coal_disable";

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent) { }
}
