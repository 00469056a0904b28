using System.Numerics;

namespace Vornhale.Game;

// The great wave as the sea feels it: all water behind its front is as high as its back. Its looks belong to the threat of that name.
public sealed partial class Ocean
{
    /// <summary>From where it begins to rise to where it is at its highest.</summary>
    public float tsunamiHeadLength = 10;

    /// <summary>Stretch before the wave over which the sea lies flat.</summary>
    public float tsunamiSmoothDistance = 20;

    /// <summary>Foam and spray where the wave meets the ground.</summary>
    public SceneObject? tsunamiFrontEffects;

    /// <summary>The rising front, from its back to where it begins.</summary>
    Segment[] m_head = [];

    /// <summary>Segment at which the head begins; below 0 while it is left of the view.</summary>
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

    /// <summary>Puts the spray where the wave rises out of the land, which lies somewhere behind its foot.</summary>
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
