namespace Vornhale.Game;

/// <summary>Spawns an effect, such as breath or a snort, whenever the figure sends a certain event, unless it would be off screen.</summary>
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
