namespace Vornhale.Game;

/// <summary>An effect whenever the figure gives a certain signal: breath, a snort, a clap.</summary>
public sealed class ModelEffectSpawner : Component
{
    public string eventName = "";
    public SceneObject? effectPrefab;
    public bool inheritRotation = true;

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent) { }
}
