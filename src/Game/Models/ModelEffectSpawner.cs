namespace Vornhale.Game;

/// <summary>An effect whenever the figure gives a certain signal: breath, a snort, a clap. Not when nobody sees it.</summary>
public sealed class ModelEffectSpawner : Component
{
    public string eventName = "";
    public SceneObject? effectPrefab;
    public bool inheritRotation = true;

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        if (effectPrefab is null || modelEvent.name != eventName || MainCamera.Instance?.Camera is not { } camera) return;
        var place = camera.WorldToViewport(Object.Position);
        if (place is { X: >= 0 and <= 1, Y: >= 0 and <= 1 })
            Pool.Spawn(effectPrefab, Object.Position, inheritRotation ? Object.Rotation : System.Numerics.Quaternion.Identity);
    }
}
