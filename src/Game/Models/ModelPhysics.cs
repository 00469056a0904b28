using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Moves a part of a figure, such as a wheel, with the ground below it. This has no effect on the ride. The part only begins to move after a certain event, so
/// that a parked vehicle stands still.
/// </summary>
public abstract class ModelPhysics : ModelDecoration
{
    public LayerMask groundRaycastLayerMask;
    public string modelEventEngineStart = "engine_start";

    public override ModelDecorationCategory Category => ModelDecorationCategory.Physics;

    public abstract bool IsOnGround { get; }

    public ModelMesh? ModelMesh { get; private set; }

    /// <summary>Whether all the necessary nodes were found.</summary>
    public bool ModelIsValid { get; private set; }

    public bool IsEngineStarted { get; private set; }

    protected override void OnCreated()
    {
        ModelMesh = Object.Get<ModelMesh>();
        ModelIsValid = ModelMesh is not null && FindNodeTransforms();
        if (ModelIsValid) CacheInitialTransformStates();
    }

    protected override void OnEnabled() => InitialiseVariables();

    protected override void OnDisabled() => IsEngineStarted = false;

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        if (modelEvent.name == modelEventEngineStart) IsEngineStarted = true;
    }

    protected override void OnFixedStep()
    {
        if (ModelIsValid && IsEngineStarted) UpdateTransforms(Time.FixedDelta);
    }

    protected SceneObject? FindNode(string name) => ModelMesh!.FindNode(name, allowNullReturn: true);

    protected abstract bool FindNodeTransforms();

    protected abstract void CacheInitialTransformStates();

    protected abstract void InitialiseVariables();

    protected abstract void UpdateTransforms(float deltaTime);

    public Vector3 GetModelPos(Vector3 worldPos) => Object.InverseTransformPoint(worldPos);

    public Vector3 GetModelDir(Vector3 worldDir) => Object.InverseTransformDirection(worldDir);

    /// <summary>Finds the nearest ground along a direction, between two distances from the start. If there is none, the values stay as they were.</summary>
    protected bool GetGroundDistanceAndNormal(Vector3 start, Vector3 dir, FloatRange range, ref float distance, ref Vector2 normal)
    {
        if (!GetGroundDistanceAndNormal(start + dir * range.min, dir, range.max - range.min, ref distance, ref normal)) return false;
        distance = Math.Clamp(distance + range.min, range.min, range.max);
        return true;
    }

    protected bool GetGroundDistanceAndNormal(Vector3 start, Vector3 dir, float length, ref float distance, ref Vector2 normal)
    {
        if (PhysicsManager.Instance is not { RaycastResults: var hits }) return false;
        if (Physics.Ray(new Vector2(start.X, start.Y), new Vector2(dir.X, dir.Y), length, groundRaycastLayerMask, hits) == 0) return false;
        (distance, normal) = (hits[0].fraction * length, hits[0].normal);
        return true;
    }

    /// <summary>Returns the new length of a spring, which is compressed at once but stretches slowly.</summary>
    protected static float Stretch(float current, float wanted, float rate) => wanted > current ? MathUtils.Lerp(current, wanted, rate) : wanted;

    protected static Quaternion Turn(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);
}
