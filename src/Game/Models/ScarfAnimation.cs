using System.Numerics;

namespace Vornhale.Game;

/// <summary>Lets a scarf trail behind its wearer.</summary>
public sealed class ScarfAnimation : Component
{
    public SceneObject? pivot;
    public string freezeModelEvent = "freeze", thawModelEvent = "thaw", attachedModelEvent = "attached";
    public FloatRange animationSpeedRange = new(0.1f, 2), movementSpeedRange = new(0, 50);
    public float secondaryRotationSpeedThreshold = 5, secondaryRotationFilter = 5;
    public float lookAtYaw = 45, lookAtYawFilter = 15;
    public Vector3 rotationOffset;

    public void SetNeedFixRotation() { }

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent) { }
}
