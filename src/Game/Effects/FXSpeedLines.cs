using System.Numerics;

namespace Vornhale.Game;

/// <summary>Lines that rush past a body at high speed.</summary>
public sealed class FXSpeedLines : Component
{
    public ParticleSystem? lines;

    /// <summary>Speeds at which the first lines appear, and at which there are most.</summary>
    public FloatRange speed = new(54, 68);
    public float maxRate = 40;

    /// <summary>The lines begin all around a point this far ahead of the rider.</summary>
    public float lead = 28;

    Actor? m_actor;

    protected override void OnCreated() => m_actor = Object.Get<Actor>();

    protected override void OnEnabled()
    {
        if (lines is not null) lines.Emission = false;
    }

    protected override void OnFrame()
    {
        if (lines is null || m_actor is null) return;

        // While time stands still for a photo, the lines would hang there as white sticks.
        if (Time.Delta == 0) lines.Clear();
        var velocity = m_actor.Velocity;
        var ratio = speed.GetNormalisedValue(velocity.Length());
        lines.Emission = ratio > 0;
        if (ratio <= 0) return;
        lines.rate = ratio * maxRate;

        // The lines run against the direction in which he moves, whichever way up he is.
        var way = Vector2.Normalize(velocity);
        lines.Object.SetPose(Object.Position + new Vector3(way * lead, 0), GeometryUtils.QuaternionFromUp(new Vector2(-way.Y, way.X)));
    }
}
