namespace Vornhale.Game;

/// <summary>A part of a vehicle's figure that feels the ground.</summary>
public abstract class ModelPhysics : ModelDecoration
{
    public LayerMask groundRaycastLayerMask;
    public string modelEventEngineStart = "engine_start";

    public override ModelDecorationCategory Category => ModelDecorationCategory.Physics;

    public abstract bool IsOnGround { get; }

    public ModelMesh? ModelMesh => Object.Get<ModelMesh>();

    /// <summary>All nodes that it needs were found.</summary>
    public bool ModelIsValid => false;

    public bool IsEngineStarted => false;

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent) { }

    protected virtual bool FindNodeTransforms() => false;

    protected virtual void CacheInitialTransformStates() { }

    protected virtual void InitialiseVariables() { }

    protected virtual void UpdateTransforms(float deltaTime) { }
}
