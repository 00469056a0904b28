using System.Numerics;

namespace Vornhale.Game;

/// <summary>The sea of a location: its surface lies at height 0 and goes along with the camera.</summary>
public sealed partial class Ocean : Component
{
    public float segmentWidth = 1;

    /// <summary>How far below the sea the front face reaches.</summary>
    public float segmentHeight = 40;

    /// <summary>How far above its surface the water is drawn.</summary>
    public float surfaceOffset = 0.25f;

    /// <summary>Half the thickness of the water at the course.</summary>
    public float surfaceExtrudeHalfWidth = 2.5f;

    /// <summary>Depth of the far edge of the surface.</summary>
    public float surfaceDistance = 30;
    public float surfaceTextureTileDistance = 100;

    /// <summary>How far below the sea the back reaches.</summary>
    public float segmentDepth = 10;
    public Material? material, surfaceMaterial, backgroundMaterial;

    static Ocean? s_instance;

    public static Ocean? Instance => s_instance.OrNull();

    protected override void OnCreated() => s_instance = this;

    /// <summary>False where the sea does not reach.</summary>
    public bool GetHeight(float posX, out float height)
    {
        height = 0;
        return false;
    }

    public bool GetHeightAndNormal(float posX, ref float height, ref Vector2 normal) => false;

    /// <summary>Whether a line meets the surface, and how far from its start. The bounds are those of the line.</summary>
    public bool Raycast(Vector3 start, Vector3 end, Vector3 boundsMin, Vector3 boundsMax, out float waterDistance)
    {
        waterDistance = 0;
        return false;
    }
}
