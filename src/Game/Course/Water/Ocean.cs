using System.Numerics;

namespace Vornhale.Game;

/// <summary>The sea of a location: its surface lies at height 0 and moves along with the camera.</summary>
public sealed partial class Ocean : Component
{
    struct Segment
    {
        public float height;

        /// <summary>How far this point of the surface is pulled sideways, towards the wave's crest.</summary>
        public float offset;

        /// <summary>Whether this segment is raised by the great wave. It is drawn flat, as the great wave has a body of its own.</summary>
        public bool isTsunami;
    }

    public float segmentWidth = 1;

    /// <summary>How far below the sea the front face reaches.</summary>
    public float segmentHeight = 40;

    /// <summary>Has no effect: the waves overwrite this height before the surface is first drawn.</summary>
    public float MaxWaveHeight = 50;

    /// <summary>How far above its real surface the water is drawn.</summary>
    public float surfaceOffset = 0.25f;

    /// <summary>Half the width of the strip of water along the course, from front to back.</summary>
    public float surfaceExtrudeHalfWidth = 2.5f;

    /// <summary>surfaceDistance: how far behind the course the surface ends. planeDistance: how far behind the course the horizon is.</summary>
    public float surfaceDistance = 30, planeDistance = 180;
    public float surfaceTextureTileDistance = 100;

    /// <summary>How far below the sea the back face reaches.</summary>
    public float segmentDepth = 10;
    public Material? material, surfaceMaterial, backgroundMaterial;

    static Ocean? s_instance;

    // Only measures the view, whose width changes with the shape of the window.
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

        // Moves by whole segments, so that the surface does not swim. It can also move backwards, as the view goes back to the hunter at the end of a run.
        var position = Object.Position;
        position.X += segmentWidth * MathF.Ceiling((camera.Object.Position.X - position.X) / segmentWidth);
        Object.Position = position;
        m_line.left = position.X - m_view.NearLeft;
        UpdateWaves();
        UpdateTsunami();
        UpdateSegments();
        UpdateMeshes();
    }

    /// <summary>Finds the height of the water: that of a river, if one runs there, otherwise that of the sea. Returns false if there is neither.</summary>
    public bool GetHeight(float posX, out float height)
    {
        height = 0;
        return River.Instance is { } river && river.GetHeight(posX, out height) || m_line.GetHeight(posX, ref height);
    }

    /// <summary>Height and normal of the sea alone, without rivers. Outside the sea, the caller's values stay as they are.</summary>
    public bool GetHeightAndNormal(float posX, ref float height, ref Vector2 normal) => m_line.GetHeightAndNormal(posX, ref height, ref normal);

    /// <summary>Height of the surface for swimmers. Out of sight, and under the great wave, where nobody can swim, it is the height of still water.</summary>
    public float GetCalmSurface(float posX, out Vector2 normal)
    {
        normal = Vector2.UnitY;
        var height = 0f;
        if (m_line.Find(posX, out var i, out _) && !m_segments[i].isTsunami && !m_segments[i + 1].isTsunami)
            m_line.GetHeightAndNormal(posX, ref height, ref normal);
        return height;
    }

    /// <summary>Whether a line meets the surface of the sea or a river, and how far from its start. The bounds are those of the line.</summary>
    public bool Raycast(Vector3 start, Vector3 end, Vector3 boundsMin, Vector3 boundsMax, out float waterDistance) =>
        River.Instance is { } river && river.Raycast(start, end, boundsMin, boundsMax, out waterDistance)
            || m_line.Raycast(start, end, boundsMin.X, boundsMax.X, out waterDistance);
}
