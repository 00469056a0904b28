using System.Numerics;

namespace Vornhale.Game;

/// <summary>A front that comes straight along the course and takes nothing but the rider.</summary>
public abstract class FrontThreat : Threat
{
    /// <summary>How far behind its front it catches.</summary>
    public float destroyToleranceDistance = 2;

    protected abstract DistanceModifier[] Stages { get; }

    /// <summary>All that is behind the front is caught.</summary>
    public override bool Contains(Vector3 point) => point.X <= Object.Position.X - destroyToleranceDistance;

    protected override void OnFrame()
    {
        if (Time.Delta == 0) return;
        UpdateDistanceModifiers(Stages, Mission.Instance?.CurrentDistance ?? 0);
        Object.Position += new Vector3(GetSpeed() * Time.Delta, 0, 0);
        FadeSound();
    }
}
