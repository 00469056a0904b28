using System.Numerics;

namespace Vornhale.Game;

// What the great wave does to the sea: all water behind its front is as high as the top of the front. What the wave looks like is up to the hunter.
public sealed partial class Ocean
{
    /// <summary>Length of the great wave's front, from where it begins to rise to where it is highest.</summary>
    public float tsunamiHeadLength = 10;

    /// <summary>Distance in front of the great wave over which the other waves flatten out.</summary>
    public float tsunamiSmoothDistance = 20;

    /// <summary>Foam and spray at the front of the great wave.</summary>
    public SceneObject? tsunamiFrontEffects;

    /// <summary>The segments of the rising front, the highest first.</summary>
    Segment[] m_head = [];

    /// <summary>Index of the segment at which <see cref="m_head"/> begins; below 0 while the front begins to the left of the view.</summary>
    int m_headStart;
    SceneObject? m_frontEffects;

    void UpdateTsunami()
    {
        var tsunami = Tsunami.Instance;
        var reach = tsunami is null ? -m_view.FarLeft : MathF.Min(tsunami.Object.Position.X - m_line.left, m_view.FarRight);
        var height = tsunami is null ? 0 : tsunami.CurrentHeight + tsunami.CurrentHeightOffset;
        var end = (int)MathF.Ceiling(reach / segmentWidth);
        m_headStart = end - m_head.Length;
        var share = 1 - (end - reach / segmentWidth) / m_head.Length;
        for (var i = 0; i < m_head.Length; i++)
        {
            m_head[i] = new Segment { height = height * (0.5f - 0.5f * MathF.Cos(share * MathF.PI)), isTsunami = true };
            share = MathF.Max(0, share - 1f / m_head.Length);
        }
        m_frontEffects?.SetActive(end >= 1);
        if (end >= 1 && m_frontEffects is not null) PlaceFrontEffects(m_line.left + end * segmentWidth);
    }

    /// <summary>
    /// Puts the spray at the front edge of the wave. If there is land at that point, the spray is further back, where the wave rises out of the ground.
    /// </summary>
    void PlaceFrontEffects(float frontX)
    {
        var last = new Vector3(frontX, 0, 0);
        var lastGround = GroundAt(frontX);
        if (lastGround <= 0)
        {
            m_frontEffects!.Position = last;
            return;
        }
        for (var i = m_head.Length - 1; i >= 0; i--)
        {
            var here = new Vector3(last.X - segmentWidth, m_head[i].height, 0);
            var ground = GroundAt(here.X);
            if (here.Y >= ground)
            {
                var meeting = here;
                GeometryUtils.LineLineIntersection2D(last, here, last with { Y = lastGround }, here with { Y = ground }, ref meeting);
                m_frontEffects!.Position = meeting;
                return;
            }
            (last, lastGround) = (here, ground);
        }
    }

    static float GroundAt(float x) => PhysicsManager.Instance is { } physics && physics.GetGroundHeight(x, out var height) ? height : 0;
}
