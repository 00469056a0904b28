using System.Numerics;

namespace Vornhale.Game;

// The great wave, drawn where the threat of that name is.
public sealed partial class Ocean
{
    /// <summary>Depth at which the wave's body ends.</summary>
    public float planeDistance = 180;
    public Material? tsunamiPlaneMaterial;
    public float tsunamiHeadLength = 10;
    public float tsunamiSkewOffset;

    /// <summary>Stretch before the wave over which the sea lies flat.</summary>
    public float tsunamiSmoothDistance = 20;

    /// <summary>Height at the far end, compared with the near one.</summary>
    public float tsunamiFarScale = 0.5f;

    /// <summary>Foam and spray where the wave meets the ground.</summary>
    public SceneObject? tsunamiFrontEffects;

    readonly WaterSheet m_tsunamiPlane = new("TsunamiMesh", 2);

    /// <summary>The rising front, from its back to where it begins.</summary>
    Segment[] m_head = [];

    /// <summary>Segment at which the head begins; below 0 while it is left of the view.</summary>
    int m_headStart;
    float m_tsunamiX;
    SceneObject? m_frontEffects;

    void BuildTsunami()
    {
        m_head = new Segment[(int)MathF.Ceiling(tsunamiHeadLength / segmentWidth) + 1];
        m_tsunamiPlane.Build(Object, m_head.Length + 1, [tsunamiPlaneMaterial]);
    }

    void UpdateTsunami()
    {
        var tsunami = Tsunami.Instance;
        var reach = tsunami is null ? -m_view.FarLeft : MathF.Min(tsunami.Object.Position.X - m_line.left, m_view.FarRight);
        var farHeight = tsunami?.CurrentHeight ?? 0;
        var nearHeight = farHeight + (tsunami?.CurrentHeightOffset ?? 0);
        m_tsunamiX = m_line.left + reach;
        var end = (int)MathF.Ceiling(reach / segmentWidth);
        m_headStart = end - m_head.Length;

        var x = segmentWidth * m_headStart - m_view.NearLeft;
        SetPair(0, -m_view.FarLeft, nearHeight, nearHeight, 0);
        var share = 1 - (end - reach / segmentWidth) / m_head.Length;
        for (var i = 0; i < m_head.Length; i++)
        {
            var rise = 0.5f - 0.5f * MathF.Cos(share * MathF.PI);
            m_head[i] = new Segment { height = nearHeight * rise, offset = share * share * tsunamiSkewOffset, farHeight = farHeight * rise, tsunamiRatio = rise };
            SetPair(i + 1, x + m_head[i].offset, m_head[i].farHeight, m_head[i].farHeight, 1 - rise);
            x += segmentWidth;
            share = MathF.Max(0, share - 1f / m_head.Length);
        }
        m_tsunamiPlane.Finish();
        if (m_tsunamiPlane.Renderer is { } renderer) renderer.Enabled = tsunami is not null && x > -m_view.FarLeft;

        m_frontEffects?.SetActive(end >= 1);
        if (end >= 1 && m_frontEffects is not null) PlaceFrontEffects(Object.Position.X + x);

        void SetPair(int pair, float posX, float near, float far, float across)
        {
            m_tsunamiPlane.Positions[2 * pair] = new Vector3(posX, far * tsunamiFarScale, planeDistance);
            m_tsunamiPlane.Positions[2 * pair + 1] = new Vector3(posX, near, surfaceDistance);
            m_tsunamiPlane.TexCoords[2 * pair].X = m_tsunamiPlane.TexCoords[2 * pair + 1].X = across;
        }
    }

    /// <summary>From the foot of the wave back to where it rises out of the land.</summary>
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
