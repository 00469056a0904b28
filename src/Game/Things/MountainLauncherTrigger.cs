namespace Vornhale.Game;

/// <summary>A cannon that sends a rocket after the player, for him to ride.</summary>
public sealed class MountainLauncherTrigger : Component
{
    public enum State { Idle, Aiming, Following, Disabled }

    /// <summary>The barrel.</summary>
    public SceneObject? pivot;
    public SceneObject? ignitionEffects, launchEffects;
    public SceneObject? projectile;

    /// <summary>Lead of the player at which it wakes.</summary>
    public float triggerThresholdDistance = 10;

    /// <summary>Degrees.</summary>
    public float minLaunchAngle = 20, maxLaunchAngle = 70;
    public float launchSpeed = 200;

    /// <summary>This close, the rocket has caught him.</summary>
    public float mountRadius = 3;
    public float aimTime = 0.75f;
    public Player_Mounted? playerPrefab;
    public SceneObject? fizzleEffectPrefab;
}
