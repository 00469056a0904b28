using System.Numerics;

namespace Vornhale.Game;

/// <summary>Water that runs down the course until it reaches the sea.</summary>
public sealed class River : Component
{
    public float riverDepth = 0.5f, maxPoolDepth = 10;
    public float segmentWidth = 1, segmentHeight = 40;

    /// <summary>How far above its surface the water is drawn.</summary>
    public float surfaceOffset = 0.25f;

    /// <summary>How far the water reaches towards the viewer, and away from him.</summary>
    public float surfaceFrontWidth = 2.4f, surfaceBackWidth = 5;
    public float surfaceDistance = 30;
    public float surfaceTextureTileDistance = 100, backgroundTextureTileDistance = 20;

    /// <summary>The bank behind the water.</summary>
    public float backgroundHeight = 1, backgroundWidth = 2;

    /// <summary>Segments kept beyond those in view.</summary>
    public int lookAheadSegmentCount = 100;
    public Material? material, surfaceTopMaterial, surfaceBottomMaterial, backgroundMaterial;
    public float surfaceSpeed = 10;

    static River? s_instance;

    public static River? Instance => s_instance.OrNull();

    protected override void OnEnabled() => s_instance = this;

    protected override void OnDisabled()
    {
        if (ReferenceEquals(s_instance, this)) s_instance = null;
    }

    /// <summary>False where the river does not reach.</summary>
    public bool GetHeight(float posX, out float height)
    {
        height = 0;
        return false;
    }

    public bool GetHeightAndNormal(float posX, ref float height, ref Vector3 normal) => false;

    /// <summary>Where the bank lies, from the river's own height.</summary>
    public bool GetBackgroundOffset(float posX, out Vector3 offset)
    {
        offset = Vector3.Zero;
        return false;
    }

    /// <summary>How far the ground below a point lies under height 0.</summary>
    public float GetDepth(Vector2 pos) => 0;

    /// <inheritdoc cref="Ocean.Raycast"/>
    public bool Raycast(Vector3 start, Vector3 end, Vector3 boundsMin, Vector3 boundsMax, out float waterDistance)
    {
        waterDistance = 0;
        return false;
    }
}
