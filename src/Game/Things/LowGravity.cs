namespace Vornhale.Game;

/// <summary>For a while after the gravitron everything weighs little, sways and sounds dull.</summary>
public sealed class LowGravity : Singleton<LowGravity>
{
    public string multiEffectTriggerCategory = "gravitron";
    public float duration = 12;

    /// <summary>The lowest that the place's gravity may be meanwhile.</summary>
    public float gravity = -20;
    public Sound? soundOnEnable, soundBeforeDisable;
    public float soundBeforeDisableTime = 11;

    /// <summary>Shown meanwhile, and kept before the camera.</summary>
    public SceneObject? effectsNode;
    public FXCameraShake? cameraShake;
    public EaseKind cameraShakeEaseFunc = EaseKind.QuartIn;
    public ParticleSystem? particleSystem;
    public float particleGravityBeforeDisable = -30, particleGravityBeforeDisableTime = 10;
    public DisorientAcceleration? disorientAccel;
    public EaseKind disorientAccelEaseFunc = EaseKind.QuartIn;

    public static event Action? Activated, Deactivated;

    public bool IsActive => false;

    public float TimeRemaining => 0;

    public string AudioDuckGroupName => Name;
}
