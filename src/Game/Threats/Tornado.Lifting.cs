namespace Vornhale.Game;

// What it catches, and how that leaves it again.
public sealed partial class Tornado
{
    /// <summary>Half the width that catches, and the closest that lifted things come to the middle.</summary>
    public float destroyDistanceTolerance = 2;
    public float destroyHeightBelowTolerance = 2, destroyHeightAboveTolerance = 2;

    /// <summary>How quickly the circle of a lifted thing widens.</summary>
    public FloatRange liftAxisRadiusSpeed = new(2, 5);
    public FloatRange liftVerticalSpeedRange = new(5, 10);
    public float liftVerticalAlignmentFilter = 5;

    /// <summary>Degrees a second, round the funnel and about itself.</summary>
    public FloatRange liftAxisAngularSpeedRange = new(360, 720);
    public Vector3Range liftSelfAngularVelocityRange = new(30, 30, 0, 90, 90, 30);

    /// <summary>Where on its circle a thing may leave.</summary>
    public FloatRange liftLaunchAxisAngle = new(160, 200);

    /// <summary>How far above the funnel it must have climbed.</summary>
    public float launchConeHeightRatio = 0.5f;

    /// <summary>Gone once it is this close to the camera, or this deep in the picture.</summary>
    public float launchDespawnCameraOffsetZ = -2, launchDespawnBackgroundOffsetZ = 150;

    /// <summary>A rider whom it has caught stays in sight: he climbs to this share of its height, and circles no wider than this.</summary>
    public float riderHeightRatio = 0.4f, riderRadius = 7;

    readonly List<TornadoDebris> m_debrisList = [];
    readonly Stack<TornadoDebris> m_spareDebris = new();

    protected override void OnLiftDestroyable(ThreatDestroyable destroyable)
    {
        var debris = m_spareDebris.Count > 0 ? m_spareDebris.Pop() : new TornadoDebris(this);
        debris.Begin(destroyable);
        m_debrisList.Add(debris);
    }

    void UpdateDebris()
    {
        for (var i = m_debrisList.Count - 1; i >= 0; i--)
        {
            if (m_debrisList[i].Update()) continue;
            m_spareDebris.Push(m_debrisList[i]);
            m_debrisList.RemoveAt(i);
        }
    }

    /// <summary>Nothing stays hanging in the air when the tornado is gone.</summary>
    void LetGo()
    {
        foreach (var debris in m_debrisList)
            if (debris.Target != null) debris.Target.Despawn();
        m_debrisList.Clear();
    }
}
