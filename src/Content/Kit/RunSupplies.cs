using System.Collections;
using System.Reflection;

namespace Vornhale.Content;

/// <summary>
/// Works out how many copies of each thing a run may need at the same time, so that they can be made while the place loads. It follows what the rules and
/// slopes of a place refer to: a rock leads to its rubble, a yeti to its rider, and the rider to what he leaves behind.
/// </summary>
static class RunSupplies
{
    /// <summary>
    /// This much of the course exists at once: what was passed, the widest view, and what waits ahead of it. Clouds live longer, slopes begin earlier, and
    /// behind the course the view is wider.
    /// </summary>
    const float Things = 330, Clouds = 600, Slopes = 650, Behind = 430;

    public static List<Pool.Preallocation> For(Location location)
    {
        var counts = new Dictionary<SceneObject, int>();
        var unseen = new Queue<SceneObject>();
        var spawns = location.spawnSettings;

        // Needed everywhere: the rider himself, and rows of coins.
        foreach (var name in AssetStore.NamesIn("Common/Players/").Except(PocketMounts.OnlyInMatches))
        {
            var rider = AssetStore.Load<PlayerReference>("Common/Players/" + name)!;
            Want(rider.playerPrefab?.Object, 1);

            // Two, as both animals have him on their backs while he changes from one to the next.
            Want(rider.playerAttachment?.Object, 2);
        }
        foreach (var body in StartingMounts.Bodies) Want(body, 1);
        foreach (var chain in AssetStore.LoadAll<CollectableChain>("Chains/")) Want(chain.Object, 3);
        Want(AssetStore.Load<SceneObject>("Props/coin"), 40);
        Want(location.deadPlayerPrefab?.Object, 1);

        foreach (var rule in spawns.spawnParams.Concat(spawns.npcSpawnParams)) WantAll(rule, Things);
        foreach (var rule in spawns.cloudSpawnParams) WantAll(rule, Clouds);
        Want(spawns.distanceMarkerSpawnParams?.prefabs[0], 2);
        Want(spawns.bestDistanceSign?.prefabs[0], 1);
        var ruled = new Dictionary<SceneObject, int>(counts);
        var grounds = AssetStore.LoadAll<SurfaceEffect>("Surfaces/");
        foreach (var variant in spawns.initialChunkSet!.GetAllChunks().SelectMany(chunk => chunk.variants))
        {
            Want(variant.mesh, 3);
            foreach (var edge in variant.mesh!.GetAllBelow<EdgeCollider>(includeInactive: true))
                Want(grounds.Find(ground => ground.material == edge.material)?.impactEffect, 4);

            // What was laid by hand comes on top of what the rules bring.
            foreach (var row in variant.mesh.GetAllBelow<TrajectorySpawner>(includeInactive: true))
                foreach (var prefab in row.spawnParams!.prefabs)
                    Want(prefab, ruled.GetValueOrDefault(prefab) + row.totalDistance / (2 * row.spawnParams.Radius) + 1);

            // More than twice the average, as chance has its days.
            var beside = variant.mesh.GetAllBelow<RandomPrefab>(includeInactive: true)
                .SelectMany(one => one.prefabs, (one, prefab) => (Prefab: prefab, Chance: one.chance / one.prefabs.Count));
            foreach (var thing in beside.GroupBy(one => one.Prefab)) Want(thing.Key, 2 + 2 * Slopes * thing.Sum(one => one.Chance) / variant.length);
        }
        foreach (var passed in spawns.backgroundObjects) Want(passed.Object, 1 + Behind / Math.Max(passed.LocalBounds.Size.X, passed.separation.min));
        foreach (var other in location.environmentSettings.otherPrefabs) Follow(other);

        while (unseen.TryDequeue(out var template)) Follow(template);
        return [.. counts.Select(wish => new Pool.Preallocation { name = wish.Key.Name, prefab = wish.Key, count = wish.Value })];

        void WantAll(SpawnParams rule, float length)
        {
            var count = Math.Min(rule.maxActiveSpawns, 1 + length / Math.Max(rule.minSeparation, rule.Radius)) * (rule.groupable ? 1 + rule.groupChance : 1);
            foreach (var prefab in rule.prefabs) Want(prefab, count);
        }

        void Want(SceneObject? template, float count)
        {
            if (template is null) return;
            if (!counts.TryGetValue(template, out var known)) unseen.Enqueue(template);

            // There is one player.
            counts[template] = template.Get<Player>() is not null ? 1 : Math.Max(known, (int)MathF.Ceiling(count));
        }

        void Follow(SceneObject template)
        {
            // What comes out of a thing is gone sooner than the thing itself.
            var count = 3 + counts.GetValueOrDefault(template) / 4f;
            foreach (var component in template.GetAllBelow<Component>(includeInactive: true)) Look(component);

            void Look(object owner)
            {
                foreach (var field in owner.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
                    if (!field.FieldType.IsValueType) See(field.GetValue(owner));
            }

            // All that hangs on a line exists at the same time, and may fall at the same time.
            void Hang(Rope rope)
            {
                Want(rope.Object, count);
                foreach (var piece in rope.attachmentPrefabs)
                {
                    var each = MathF.Ceiling(rope.usualWidth * rope.maxAttachmentDensity / 100 / rope.attachmentPrefabs.Count) + 2;
                    Want(piece.Object, count * each);
                    Want(piece.detachReplacementPrefab, each);
                }
                foreach (var who in rope.npcConfigs) Want(who.prefab?.Object, count * who.spawnCount.max);
            }

            void See(object? value)
            {
                switch (value)
                {
                    case SceneObject other: if (other.Root != template.Root) Want(other, count); break;

                    // What refers to one of these components, or to a rope, takes it from the pool. Other components are copied together with what refers to
                    // them.
                    case Player or Follower or Attachment or Collectable or CollectableChain or SkyObject: See(((Component)value).Object); break;
                    case SpawnParams rule: See(rule.prefabs); break;
                    case Rope rope: Hang(rope); break;

                    // A figure is copied with its body, but not what it leaves in the air.
                    case Model model:
                        foreach (var puff in model.mesh?.Object.GetAllBelow<ModelEffectSpawner>(includeInactive: true) ?? []) Want(puff.effectPrefab, 3);
                        break;
                    case Component or Asset or string: break;
                    case IEnumerable list: foreach (var item in list) See(item); break;
                    case not null when value.GetType().Assembly == typeof(Location).Assembly: Look(value); break;
                }
            }
        }
    }
}
