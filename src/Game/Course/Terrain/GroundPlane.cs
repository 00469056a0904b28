using System.Numerics;

namespace Vornhale.Game;

/// <summary>A flat sheet behind the course, between two depths, that follows the camera sideways.</summary>
public sealed class GroundPlane : Singleton<GroundPlane>
{
    public float surfaceDistance = 40, planeDistance = 180;
    public Material? planeMaterial;

    readonly ViewPlane m_plane = new("PlaneMesh");

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance is not { } camera) return;
        m_plane.Fit(this, camera, surfaceDistance, planeDistance, 0, planeMaterial);
        var position = Object.Position;
        Object.Position = position with { X = camera.Object.Position.X };
    }
}

/// <summary>A quad behind the course, as wide as the widest view; built again when the window changes its shape.</summary>
sealed class ViewPlane(string name)
{
    float m_aspect;
    Mesh? m_mesh;

    public float NearLeft { get; private set; }
    public float NearRight { get; private set; }
    public float FarLeft { get; private set; }
    public float FarRight { get; private set; }

    /// <summary>
    /// Fits the quad to the window. Without a material there is no quad, and only the widths are measured. Returns true if the window's shape had changed.
    /// </summary>
    public bool Fit(Component owner, MainCamera camera, float nearDepth, float farDepth, float height, Material? material)
    {
        var aspect = Canvas.Width / Canvas.Height;
        if (aspect == m_aspect) return false;
        m_aspect = aspect;
        camera.GetMaximumWorldWidth(nearDepth, out var nearLeft, out var nearRight);
        camera.GetMaximumWorldWidth(farDepth, out var farLeft, out var farRight);
        (NearLeft, NearRight, FarLeft, FarRight) = (nearLeft, nearRight, farLeft, farRight);
        if (material is null) return true;

        if (m_mesh is null)
        {
            m_mesh = new Mesh(name)
            {
                positions = new Vector3[4],
                normals = [Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY],
                texCoords = [new(0, 0), new(0, 1), new(1, 0), new(1, 1)],
                colours = [uint.MaxValue, uint.MaxValue, uint.MaxValue, uint.MaxValue],
                triangles = [0, 1, 2, 1, 3, 2],
            };
            var renderer = new SceneObject(name, owner.Object) { Layer = owner.Object.Layer }.Add<MeshRenderer>();
            renderer.mesh = m_mesh;
            renderer.SharedMaterial = material.MakeCopy();
        }
        m_mesh.positions[0] = new Vector3(-nearLeft, height, nearDepth);
        m_mesh.positions[1] = new Vector3(-farLeft, height, farDepth);
        m_mesh.positions[2] = new Vector3(nearRight, height, nearDepth);
        m_mesh.positions[3] = new Vector3(farRight, height, farDepth);
        m_mesh.RecalculateBounds();
        m_mesh.MarkChanged();
        return true;
    }
}
