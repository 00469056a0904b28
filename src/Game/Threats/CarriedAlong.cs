using System.Numerics;

namespace Vornhale.Game;

/// <summary>Goes where the threat goes that caught it, limp and swaying.</summary>
public sealed class CarriedAlong : Component
{
    /// <summary>Where it hangs in the threat, as the threat lies.</summary>
    public Vector2 place = new(-5, 6);
    public float filter = 5;
    public float swayHeight = 1.2f, swayAngle = 25;

    float m_time;

    protected override void OnEnabled()
    {
        m_time = 0;
        if (Object.Get<Body>() is { } body) body.Simulated = false;
    }

    protected override void OnFrame()
    {
        if (Threat.Instance is not { } threat) return;
        m_time += Time.Delta;
        var target = threat.Object.TransformPoint(new Vector3(place.X, place.Y + swayHeight * MathF.Sin(3 * m_time), 0)) with { Z = Object.Position.Z };
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, swayAngle * MathF.Sin(2 * m_time) * MathF.PI / 180);
        var share = MathUtils.Clamp01(filter * Time.Delta);
        Object.SetPose(Vector3.Lerp(Object.Position, target, share), Quaternion.Slerp(Object.Rotation, turn, share));
    }
}
