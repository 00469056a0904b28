using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A backdrop far behind the course with layers of clouds that drift and come round again. Distances and speeds are in local space, where the plane is 1 wide
/// and 1 high. Heights are measured from its lower edge.
/// </summary>
public sealed class SkyPlane : Singleton<SkyPlane>
{
    public sealed class CloudLayer
    {
        public SceneObject[] prefabs = [];
        public float minSeparation = 100, maxSeparation = 200;
        public float minHeight = 0.75f, maxHeight = 0.75f;
        public float moveSpeed = 100;
        public float depthOffset = -200;
        public float scale = 1;

        internal readonly List<SceneObject> m_instances = [];
        internal float m_minX, m_maxX;
    }

    public CloudLayer[] cloudLayers = [];

    protected override void OnStarted()
    {
        // Moves the clouds with the ground plane if there is one: the sea moves in whole segments, which would make them jump.
        if (GroundPlane.Instance is { } ground) Attach(ground.Object, ground.planeDistance);
        else if (Ocean.Instance is { } ocean) Attach(ocean.Object, ocean.planeDistance);
        foreach (var layer in cloudLayers) Generate(layer);
    }

    void Attach(SceneObject parent, float depth)
    {
        Object.SetParent(parent);
        Object.LocalPosition = new Vector3(0, 0, depth);
    }

    void Generate(CloudLayer layer)
    {
        // A layer without clouds, or without room between them, stays empty.
        if (layer.prefabs.Length == 0 || layer.minSeparation <= 0 || layer.maxSeparation <= 0) return;
        layer.m_minX = -0.5f - layer.minSeparation;
        layer.m_maxX = layer.minSeparation + 0.5f;
        var x = -layer.minSeparation * (1 - Rng.Value) - 0.5f;
        var end = layer.minSeparation * Rng.Value + 0.5f;
        while (x < end)
        {
            var template = layer.prefabs[Rng.Range(0, layer.prefabs.Length)];
            var cloud = template.Copy();
            cloud.LocalScale = template.LocalScale * layer.scale;
            cloud.SetParent(Object);
            cloud.LocalPosition = new Vector3(x, Rng.Range(layer.minHeight, layer.maxHeight) - 0.5f, layer.depthOffset);
            layer.m_instances.Add(cloud);
            x += Rng.Range(layer.minSeparation, layer.maxSeparation);
        }
    }

    protected override void OnFrame()
    {
        foreach (var layer in cloudLayers)
        {
            foreach (var cloud in layer.m_instances)
            {
                var position = cloud.LocalPosition;
                position.X -= layer.moveSpeed * Time.Delta;
                if (position.X <= layer.m_minX) position.X += layer.m_maxX - layer.m_minX;
                cloud.LocalPosition = position;
            }
        }
    }
}
