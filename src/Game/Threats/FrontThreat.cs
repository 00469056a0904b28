using System.Numerics;

namespace Vornhale.Game;

/// <summary>A threat whose front comes straight along the course. Like any threat it breaks signs and fences, but it does not carry things off.</summary>
public abstract class FrontThreat : Threat
{
    /// <summary>How far behind the front a point has to be to be caught.</summary>
    public float destroyToleranceDistance = 2;

    protected abstract DistanceModifier[] Stages { get; }

    /// <summary>Whether a point is far enough behind the front to be caught.</summary>
    public override bool Contains(Vector3 point) => point.X <= Object.Position.X - destroyToleranceDistance;

    protected override void OnFrame()
    {
        if (Time.Delta == 0) return;
        UpdateDistanceModifiers(Stages, Mission.Instance?.CurrentDistance ?? 0);
        Object.Position += new Vector3(GetSpeed() * Time.Delta, 0, 0);
        FadeSound();
    }
}
