using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// A piece laid by hand, to show in a few seconds what the mountain has: coins along the arc of a jump, a log to land before, a
/// surprise, and a row of snowmen. Nothing else stands on it.
/// </summary>
static class Playground
{
    public const string Name = "playground";

    const float Lip = 76;

    static readonly SlopeLine s_line = new SlopeLine()
        .To(40, -22, -0.6f).To(26, -8, 0).Lip(10, 1, 0.2f, -1.2f).To(14, -13, -0.7f).To(50, -28, -0.5f)
        .To(110, -55, -0.5f).End(40, -19);

    public static TerrainChunk Make()
    {
        var chunk = SlopeBaker.Bake(Name, s_line, setUp: s => s.requiredDistance = 250);
        var mesh = chunk.variants[0].mesh!;
        mesh.Node("coins", new Vector3(Lip + 8, s_line.At(Lip) + 1.2f, 0)).With<CollectableChainSpawner>(coins =>
            (coins.prefab, coins.spawnChance) = (AssetStore.Load<CollectableChain>("Chains/coins_arc"), 1))
            .With<CollectableClearRegion>(region => (region.offset, region.size) = (new Vector2(10, -10), new Vector2(50, 60)));

        // A log keeps other coins away by itself.
        Stand(mesh, "log", 160).With<RandomPrefab>(log => log.prefabs = [AssetStore.Load<SceneObject>("Course/rail")!]);
        Stand(mesh, "surprise", 204).With<RandomSpawner>(surprise =>
        {
            surprise.items = [Item("Props/rock", 2), Item("Course/snowman", 1), Item("Course/boost", 2)];
            surprise.spawnFlags = SpawnManager.SpawnFlags.IgnoreAll;
        });
        Stand(mesh, "snowmen", 222).With<TrajectorySpawner>(row =>
        {
            (row.spawnParams, row.totalDistance, row.randomChance) = (Rule("Course/snowman", 3), 30, 1);
            row.spawnFlags = SpawnManager.SpawnFlags.IgnoreAll;
        });
        return chunk;
    }

    static SceneObject Stand(SceneObject mesh, string name, float x)
    {
        var node = mesh.Node(name, new Vector3(s_line.Point(x), 0));
        node.LocalEulerAngles = new Vector3(0, 0, MathF.Atan2(s_line.At(x + 1) - s_line.At(x - 1), 2) * 180 / MathF.PI);
        return node;
    }

    static RandomSpawner.Item Item(string path, int weighting) => new() { spawnParams = Rule(path, 8), weighting = weighting };

    static SpawnParams Rule(string path, int room)
    {
        var prop = AssetStore.Load<SceneObject>(path)!;
        var rule = SceneObject.NewTemplate("laid " + prop.Name).Add<SpawnParams>();
        (rule.category, rule.prefabs, rule.leftClearance, rule.rightClearance) = (prop.Name, [prop], 1, room - 1);
        return rule;
    }
}
