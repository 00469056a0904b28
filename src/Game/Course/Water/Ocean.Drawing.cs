using System.Numerics;

namespace Vornhale.Game;

// Draws the sea: the upright face in front of the course, the surface from there into the distance, and an upright back where the surface ends.
public sealed partial class Ocean
{
    readonly WaterSheet m_face = new("ForegroundMesh", 2), m_surface = new("SurfaceMesh", 3), m_back = new("BackgroundMesh", 2);

    void Build()
    {
        var count = (int)MathF.Ceiling((m_view.NearLeft + m_view.NearRight) / segmentWidth);
        (m_line.segmentWidth, m_line.heights, m_segments) = (segmentWidth, new float[count], new Segment[count]);
        m_face.Build(Object, count, [material]);
        m_surface.Build(Object, count, [surfaceMaterial]);
        m_back.Build(Object, 2, [backgroundMaterial]);
        for (var i = 0; i < 4; i++)
            m_back.Positions[i] = new Vector3(i < 2 ? -m_view.NearLeft : m_view.NearRight, i % 2 == 0 ? 0 : -segmentDepth, surfaceDistance);
        m_back.Finish();

        // Spreads the texture evenly from front to back: the strip of water along the course gets about the same share of it as it has of the whole surface.
        for (var i = 0; i < count; i++)
        {
            m_surface.TexCoords[3 * i + 1].Y = 2 * surfaceExtrudeHalfWidth / surfaceDistance;
            m_face.Positions[2 * i].Y = m_surface.Positions[3 * i + 1].Y = m_surface.Positions[3 * i + 2].Y = MaxWaveHeight;
        }
        m_head = new Segment[(int)MathF.Ceiling(tsunamiHeadLength / segmentWidth) + 1];
    }

    void UpdateMeshes()
    {
        for (var i = 0; i < m_segments.Length; i++)
        {
            var segment = m_segments[i].isTsunami ? default : m_segments[i];
            var x = i * segmentWidth - m_view.NearLeft;
            var top = new Vector3(x + segment.offset, segment.height + surfaceOffset, -surfaceExtrudeHalfWidth);
            m_face.Positions[2 * i] = top;
            m_face.Positions[2 * i + 1] = new Vector3(x, -segmentHeight, -surfaceExtrudeHalfWidth);
            m_surface.Positions[3 * i] = new Vector3(x, 0, surfaceDistance);
            m_surface.Positions[3 * i + 1] = top with { Z = surfaceExtrudeHalfWidth };
            m_surface.Positions[3 * i + 2] = top;
        }
        m_surface.Tile(m_line.left - (Location.Instance?.AccumulatedOriginOffset.X ?? 0), segmentWidth, surfaceTextureTileDistance);
        m_face.Finish();
        m_surface.Finish();
    }
}
