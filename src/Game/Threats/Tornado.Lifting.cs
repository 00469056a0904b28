namespace Vornhale.Game;

// How the tornado picks things up and flings them out again.
public sealed partial class Tornado
{
    /// <summary>Half the width of the part that catches things, and also the minimum distance between lifted things and the middle.</summary>
    public float destroyDistanceTolerance = 2;
    public float destroyHeightBelowTolerance = 2, destroyHeightAboveTolerance = 2;

    /// <summary>How quickly the circle of a lifted thing widens.</summary>
    public FloatRange liftAxisRadiusSpeed = new(2, 5);
    public FloatRange liftVerticalSpeedRange = new(5, 10);
    public float liftVerticalAlignmentFilter = 5;

    /// <summary>Degrees a second that a lifted thing turns: the first round the funnel, the second about itself.</summary>
    public FloatRange liftAxisAngularSpeedRange = new(360, 720);
    public Vector3Range liftSelfAngularVelocityRange = new(30, 30, 0, 90, 90, 30);

    /// <summary>Angle on its circle at which a thing may leave, in degrees; 180 is straight ahead.</summary>
    public FloatRange liftLaunchAxisAngle = new(160, 200);

    /// <summary>How far above the top of the funnel a thing must have climbed before it may leave.</summary>
    public float launchConeHeightRatio = 0.5f;

    /// <summary>A flung thing is gone once it is this far in front of the camera (behind it, if negative), or this far in the background.</summary>
    public float launchDespawnCameraOffsetZ = -2, launchDespawnBackgroundOffsetZ = 150;

    /// <summary>Keeps a caught rider in sight: he climbs no higher than this share of the funnel's height, and circles no wider than this.</summary>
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

    /// <summary>Removes whatever is still being carried, so that nothing stays hanging in the air when the tornado is gone.</summary>
    void LetGo()
    {
        foreach (var debris in m_debrisList)
            if (debris.Target != null) debris.Target.Despawn();
        m_debrisList.Clear();
    }
}
