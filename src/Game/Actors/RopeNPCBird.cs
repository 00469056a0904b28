namespace Vornhale.Game;

/// <summary>A bird on a rope, which flies off when it is disturbed.</summary>
public sealed class RopeNPCBird : RopeNPC
{
    public enum State { Idle = 0, TakeOff = 1, Fly = 2 }

    public FloatRange idleDelay = new(1, 3);

    /// <summary>Turns towards where it flies.</summary>
    public SceneObject? rotateNode;
    public SceneObject? takeOffEffect;
    public RandomSoundEffect? takeOffSound;
    public ClipPlayer? anim;
    public Clip[] idleClips = [];
    public Clip? takeOffClip, flyClip;

    /// <summary>Degrees from the right, counter-clockwise.</summary>
    public FloatRange flyAngle;
    public FloatRange flySpeed;

    /// <summary>Speed into the picture.</summary>
    public FloatRange flyZVel;
    public float takeOffDuration = 0.5f;
    public float flyAccelerationDuration = 0.5f, flyRotationDuration = 0.5f;
    public float flyLifetime = 6;

    public void StartFlying() { }
}
