namespace Vornhale.Game;

/// <summary>Dresses Frost Peaks: lanterns, cabins, trees, rocks and ice.</summary>
public sealed class FrostPeaksEnvironmentModifier : MissionEnvironmentModifierSingleton<FrostPeaksEnvironmentModifier>
{
    public sealed class IceCube
    {
        public Material? m_material;
        public Texture[] m_cubmaps = [];
    }

    public sealed class LiftPylonModifier
    {
        /// <summary>The lanterns hang somewhere below it.</summary>
        public SceneObject? m_lanternObj;
    }

    public sealed class BundlesModifier
    {
        /// <summary>A part of the name of the bundle that is exchanged.</summary>
        public string m_bundlesType = "";
        public Bundle[] m_bundles = [];
    }

    public sealed class RocksModifier
    {
        public SpawnParams[] m_rocks = [];
    }

    public IceCube[] iceCubes = [];
    public LiftPylonModifier liftPylonModifier = new();
    public SceneObject[] cabin = [];
    public SpawnParams[] trees = [];
    public BundlesModifier[] bundlesModifier = [];
    public RocksModifier rocks_Starting = new(), rocks_01 = new(), rocks_02 = new();
}
