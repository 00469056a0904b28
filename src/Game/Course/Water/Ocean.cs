using System.Numerics;

namespace Vornhale.Game;

/// <summary>The sea of a location: its surface lies at height 0 and goes along with the camera.</summary>
public sealed partial class Ocean : Component
{
    struct Segment
    {
        public float height;

        /// <summary>How far its crest leans over.</summary>
        public float offset;

        /// <summary>Raised by the great wave, which has a body of its own.</summary>
        public bool isTsunami;
    }

    public float segmentWidth = 1;

    /// <summary>How far below the sea the front face reaches.</summary>
    public float segmentHeight = 40;

    /// <summary>Where the crests are until the first wave has shaped them.</summary>
    public float MaxWaveHeight = 50;

    /// <summary>How far above its surface the water is drawn.</summary>
    public float surfaceOffset = 0.25f;

    /// <summary>Half the thickness of the water at the course.</summary>
    public float surfaceExtrudeHalfWidth = 2.5f;

    /// <summary>Depth of the far edge of the surface, and of whatever stands on the horizon.</summary>
    public float surfaceDistance = 30, planeDistance = 180;
    public float surfaceTextureTileDistance = 100;

    /// <summary>How far below the sea the back reaches.</summary>
    public float segmentDepth = 10;
    public Material? material, surfaceMaterial, backgroundMaterial;

    static Ocean? s_instance;

    // Only measures: the widths change with the shape of the window.
    readonly ViewPlane m_view = new("Sea");
    readonly WaterLine m_line = new();
    Segment[] m_segments = [];

    public static Ocean? Instance => s_instance.OrNull();

    protected override void OnCreated()
    {
        s_instance = this;
        m_currentSpeed = initialSpeed;
        Location.OriginChanged += OnLocationOriginChanged;
    }

    protected override void OnDestroyed() => Location.OriginChanged -= OnLocationOriginChanged;

    void OnLocationOriginChanged(Vector3 offset)
    {
        Object.Position += new Vector3(offset.X, 0, 0);
        m_line.left += offset.X;
        ShiftWaves(offset.X);
    }

    protected override void OnStarted()
    {
        if (tsunamiFrontEffects is not { } template) return;
        m_frontEffects = template.Copy(Object);
        m_frontEffects.SetActive(false);
    }

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance is not { } camera) return;
        if (m_view.Fit(this, camera, surfaceDistance, planeDistance, 0, null)) Build();

        // In whole segments, so that the surface does not swim; backwards, too, when a closing view looks at what has hunted the rider.
        var position = Object.Position;
        position.X += segmentWidth * MathF.Ceiling((camera.Object.Position.X - position.X) / segmentWidth);
        Object.Position = position;
        m_line.left = position.X - m_view.NearLeft;
        UpdateWaves();
        UpdateTsunami();
        UpdateSegments();
        UpdateMeshes();
    }

    /// <summary>False where the sea does not reach. A river that runs there is asked first.</summary>
    public bool GetHeight(float posX, out float height)
    {
        height = 0;
        return River.Instance is { } river && river.GetHeight(posX, out height) || m_line.GetHeight(posX, ref height);
    }

    /// <summary>Of the sea alone. Outside it the caller's values stay.</summary>
    public bool GetHeightAndNormal(float posX, ref float height, ref Vector2 normal) => m_line.GetHeightAndNormal(posX, ref height, ref normal);

    /// <summary>Height for whoever swims: still water out of sight, and below the great wave, which is no water to swim in.</summary>
    public float GetCalmSurface(float posX, out Vector2 normal)
    {
        normal = Vector2.UnitY;
        var height = 0f;
        if (m_line.Find(posX, out var i, out _) && !m_segments[i].isTsunami && !m_segments[i + 1].isTsunami)
            m_line.GetHeightAndNormal(posX, ref height, ref normal);
        return height;
    }

    /// <summary>Whether a line meets the surface, and how far from its start. The bounds are those of the line.</summary>
    public bool Raycast(Vector3 start, Vector3 end, Vector3 boundsMin, Vector3 boundsMax, out float waterDistance) =>
        River.Instance is { } river && river.Raycast(start, end, boundsMin, boundsMax, out waterDistance)
            || m_line.Raycast(start, end, boundsMin.X, boundsMax.X, out waterDistance);
}
