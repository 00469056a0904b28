using System.Numerics;

namespace Vornhale.Game;

/// <summary>What each part of a mesh spline is made of.</summary>
public sealed class MeshSplineConfig : Component
{
    public sealed class MeshConfig
    {
        public Mesh? mesh;
        public Material? material;

        /// <summary>Position in the part, and rotation in degrees.</summary>
        public Vector3 position, rotation;
        public Vector3 scale = Vector3.One;
        public bool destroyable;

        /// <summary>Greatest random rotation either way, in degrees.</summary>
        public Vector3 randomAngleOffset;
    }

    public List<MeshConfig> meshes = [];
}
