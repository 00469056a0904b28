using System.Numerics;

namespace Vornhale.Engine;

/// <summary>
/// Bends an upper and a lower limb so that the end meets a target: legs stay on their skis whatever hips and skis do. Both limbs must be built hanging down.
/// Works after the poses. If the target is out of reach, the limbs are stretched.
/// </summary>
public sealed class LimbSolver : Component
{
    public SceneObject? upper, lower, target;
    public float upperLength = 1, lowerLength = 1;

    /// <summary>Direction in which the joint points, in the space of the upper limb's parent.</summary>
    public Vector3 bendTowards = Vector3.UnitX;

    protected override void OnAfterFrame() => Solve();

    public void Solve()
    {
        if (upper is null || lower is null || target is null || upper.Parent is not { } parent) return;
        var way = parent.InverseTransformPoint(target.Position) - upper.LocalPosition;
        var distance = way.Length();
        if (distance < 0.001f) return;
        var along = way / distance;
        var reach = upperLength + lowerLength;
        var stretch = MathF.Max(1, distance / reach);
        var a = upperLength * stretch;
        var b = lowerLength * stretch;
        distance = MathF.Max(distance, MathF.Abs(a - b) + 0.001f);

        var cos = Math.Clamp((a * a + distance * distance - b * b) / (2 * a * distance), -1, 1);
        var out_ = bendTowards - along * Vector3.Dot(bendTowards, along);
        out_ = out_.LengthSquared() < 1e-6f ? Vector3.UnitY : Vector3.Normalize(out_);
        var first = along * cos + out_ * MathF.Sqrt(1 - cos * cos);
        var second = Vector3.Normalize(way - first * a);

        var turn = FromDown(first);
        lower.SetLocalPoseUnmarked(lower.LocalPosition, FromDown(Vector3.Transform(second, Quaternion.Inverse(turn))), lower.LocalScale);
        upper.SetLocalPoseUnmarked(upper.LocalPosition, turn, new Vector3(1, stretch, 1));
        upper.MarkMoved();
    }

    static Quaternion FromDown(Vector3 direction)
    {
        var down = -Vector3.UnitY;
        var w = 1 + Vector3.Dot(down, direction);
        return w < 1e-5f ? Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI) : Quaternion.Normalize(new Quaternion(Vector3.Cross(down, direction), w));
    }
}
