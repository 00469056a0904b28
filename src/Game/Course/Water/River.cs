using System.Numerics;

namespace Vornhale.Game;

/// <summary>Running water along the course.</summary>
public sealed class River : Component
{
    /// <summary>Depth and bank of the river at one point. The height of the water is in the <see cref="WaterLine"/>.</summary>
    struct Segment
    {
        public float depth;

        /// <summary>Where the bank is, relative to the water line.</summary>
        public Vector2 bank;
    }

    public float riverDepth = 0.5f, maxPoolDepth = 10;
    public float segmentWidth = 1;

    /// <summary>Has no effect: the front face reaches down by <see cref="maxPoolDepth"/>.</summary>
    public float segmentHeight = 40;

    /// <summary>How far above its real surface the water is drawn.</summary>
    public float surfaceOffset = 0.25f;

    /// <summary>How far the water reaches towards the viewer, and away from him.</summary>
    public float surfaceFrontWidth = 2.4f, surfaceBackWidth = 5;
    public float surfaceDistance = 30;
    public float surfaceTextureTileDistance = 100, backgroundTextureTileDistance = 20;

    /// <summary>Height and width of the bank behind the water.</summary>
    public float backgroundHeight = 1, backgroundWidth = 2;

    /// <summary>Segments kept beyond those in view.</summary>
    public int lookAheadSegmentCount = 100;
    public Material? material, surfaceTopMaterial, surfaceBottomMaterial, backgroundMaterial;
    public float surfaceSpeed = 10;

    static River? s_instance;

    readonly ViewPlane m_view = new("River");
    readonly WaterLine m_line = new();
    readonly WaterSheet m_face = new("WaterMesh", 2), m_surface = new("WaterSurfaceMesh", 2), m_bank = new("BackgroundMesh", 3);
    Segment[] m_segments = [];
    int m_visibleCount, m_filled;

    /// <summary>The x at which the river ends in the sea, once that is known.</summary>
    float m_oceanX;
    bool m_hasReachedOcean;
    float m_textureOffset;

    public static River? Instance => s_instance.OrNull();

    protected override void OnEnabled()
    {
        s_instance = this;
        (m_line.first, m_filled, m_oceanX, m_hasReachedOcean, m_textureOffset) = (0, 0, float.MaxValue, false, 0);
        m_line.left = Object.Position.X;
        Location.OriginChanged += OnLocationOriginChanged;
    }

    protected override void OnDisabled()
    {
        if (ReferenceEquals(s_instance, this)) s_instance = null;
        Location.OriginChanged -= OnLocationOriginChanged;
    }

    void OnLocationOriginChanged(Vector3 offset)
    {
        Object.Position += new Vector3(offset.X, 0, 0);
        m_line.left += offset.X;
        if (m_hasReachedOcean) m_oceanX += offset.X;
    }

    /// <summary>Gives the height of the water at an x. Returns false where there is no river.</summary>
    public bool GetHeight(float posX, out float height)
    {
        height = 0;
        return m_line.GetHeight(posX, ref height);
    }

    /// <summary>Gives the height and normal of the water at an x. Where there is no river, it returns false, and the caller's values stay.</summary>
    public bool GetHeightAndNormal(float posX, ref float height, ref Vector3 normal)
    {
        var upward = Vector2.UnitY;
        if (!m_line.GetHeightAndNormal(posX, ref height, ref upward)) return false;
        normal = new Vector3(upward, 0);
        return true;
    }

    /// <summary>Position of the bank at an x, relative to the bed of the river. Returns false where there is no river.</summary>
    public bool GetBackgroundOffset(float posX, out Vector3 offset)
    {
        offset = Vector3.Zero;
        if (!m_line.Find(posX, out var i, out var share)) return false;
        Segment a = m_segments[Slot(i)], b = m_segments[Slot(i + 1)];
        offset = new Vector3(Vector2.Lerp(a.bank, b.bank, share), surfaceBackWidth);
        offset.Y += MathUtils.Lerp(a.depth, b.depth, share);
        return true;
    }

    /// <summary>How far the ground below a point lies under height 0.</summary>
    public float GetDepth(Vector2 pos) => PhysicsManager.Instance is { } physics && physics.GetGroundHeight(pos, out var ground) ? MathF.Max(0, -ground) : 0;

    /// <inheritdoc cref="Ocean.Raycast"/>
    public bool Raycast(Vector3 start, Vector3 end, Vector3 boundsMin, Vector3 boundsMax, out float waterDistance) =>
        m_line.Raycast(start, end, boundsMin.X, boundsMax.X, out waterDistance);

    int Slot(int index) => (m_line.first + index) % m_segments.Length;

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance is not { } camera) return;
        if (m_view.Fit(this, camera, surfaceDistance, surfaceDistance, 0, null)) Build();
        FollowCamera(camera.Object.Position.X);
        Fill();
        UpdateMeshes();
    }

    void Build()
    {
        m_visibleCount = (int)MathF.Ceiling((m_view.NearLeft + m_view.NearRight) / segmentWidth);
        var count = m_visibleCount + lookAheadSegmentCount;
        (m_line.segmentWidth, m_line.heights, m_segments) = (segmentWidth, new float[count], new Segment[count]);
        (m_line.first, m_filled) = (0, 0);
        m_line.heights[^1] = Object.Position.Y;
        m_face.Build(Object, m_visibleCount, [material]);
        m_surface.Build(Object, m_visibleCount, [surfaceTopMaterial, surfaceBottomMaterial]);
        m_bank.Build(Object, m_visibleCount, [backgroundMaterial]);
    }

    /// <summary>Moves the river's segments along with the camera: only downstream, and no further than into the sea.</summary>
    void FollowCamera(float cameraX)
    {
        var target = MathF.Min(cameraX - m_view.NearLeft, m_oceanX - segmentWidth * m_visibleCount);
        var steps = (int)MathF.Max(0, MathF.Ceiling((target - m_line.left) / segmentWidth));
        m_line.left += steps * segmentWidth;
        m_line.first = (m_line.first + steps) % m_segments.Length;
        m_filled = Math.Max(0, m_filled - steps);
        Object.Position = Object.Position with { X = m_line.left };
    }

    /// <summary>
    /// Asks the ground for the height of the water. The ground never knows one at present, so all heights stay as <see cref="Build"/> has set them.
    /// </summary>
    void Fill()
    {
        for (; m_filled < m_segments.Length - 1; m_filled++)
        {
            var (height, depth, normal, segment) = (0f, 0f, Vector3.UnitY, default(Segment));
            if (!m_hasReachedOcean)
            {
                var x = m_line.left + m_filled * segmentWidth;
                if (Terrain.Instance?.GetMinWaterHeight(x, riverDepth, ref height, ref normal, ref depth) != true) return;
                segment = new Segment { depth = depth, bank = backgroundHeight * new Vector2(normal.X, normal.Y) };
                if (height <= 0) (m_hasReachedOcean, m_oceanX) = (true, x);
            }
            m_line[m_filled] = height;
            m_segments[Slot(m_filled)] = segment;
        }
    }

    void UpdateMeshes()
    {
        m_textureOffset -= surfaceSpeed * Time.Delta;
        var bottom = Object.Position.Y;
        var bankShare = 0.5f * riverDepth / (riverDepth + backgroundHeight);
        for (var i = 0; i < m_visibleCount; i++)
        {
            var segment = m_segments[Slot(i)];
            var (x, height) = (i * segmentWidth, m_line[i] - bottom);
            var top = new Vector3(x, height + surfaceOffset, -surfaceFrontWidth);
            m_face.Positions[2 * i] = top;
            m_face.Positions[2 * i + 1] = top with { Y = height - maxPoolDepth };
            m_surface.Positions[2 * i] = top with { Z = surfaceBackWidth };
            m_surface.Positions[2 * i + 1] = top;
            var bank = new Vector3(x + segment.bank.X, height + segment.bank.Y, surfaceBackWidth);
            m_bank.Positions[3 * i] = bank with { Z = surfaceBackWidth + backgroundWidth };
            m_bank.Positions[3 * i + 1] = bank;
            m_bank.Positions[3 * i + 2] = new Vector3(x, height - segment.depth, surfaceFrontWidth);
            m_bank.TexCoords[3 * i + 2].Y = bankShare * (1 - segment.depth / riverDepth);
        }
        var course = m_line.left - (Location.Instance?.AccumulatedOriginOffset.X ?? 0);
        m_surface.Tile(course + m_textureOffset, segmentWidth, surfaceTextureTileDistance);
        m_bank.Tile(course, segmentWidth, backgroundTextureTileDistance);
        m_face.Finish();
        m_surface.Finish();
        m_bank.Finish();
    }
}
