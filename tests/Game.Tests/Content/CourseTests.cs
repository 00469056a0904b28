/*
 * Rides the same course four times from one seed and compares what was laid out. Each run resets
 * the seed and the camera, loads the location and notes chunks, coin chains and spawned things in
 * order of appearance up to 1500 metres. The first ride only warms up; the second is the model for
 * the rest.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class CourseTests : GameTest
{
    [Fact]
    public void A_seed_lays_the_same_course_every_time()
    {
        AssetStore.Register(System.Reflection.Assembly.Load("Vornhale.Content"));
        FrostRun.SetUp();
        List<string>? first = null;
        for (var run = 0; run < 4; run++)
        {
            // The seed must be set before the location loads, as loading may already draw from it.
            RandomUtils.InitialSeed = 4711;
            MainCamera.Instance!.Object.Position = Vector3.Zero;
            Location.Load("location_frost_peaks");
            Frames(12);
            FrostRun.Start();
            Threat.Instance!.Object.SetActive(false);
            var course = new List<string>();
            // The same things are met again in every frame, so only the first sighting enters the
            // course. Lines are told apart by name and rounded position, chains by their last
            // spawned position.
            var seen = new HashSet<object>();
            while (Player.Instance!.Object.Position.X < 1500)
            {
                Player.Instance.InvulnerabilityTimer = 1;
                // What else draws by chance in between must not matter.
                for (var i = 0; i < run; i++) Rng.Range(0, 10);
                Frames(1);
                foreach (var chunk in Terrain.Instance!.Chunks)
                {
                    var line = $"{chunk.chunk.Name} {chunk.position.X:0}";
                    if (seen.Add(line)) course.Add(line);
                }
                foreach (var chain in CollectableManager.Instance!.SpawnedChains)
                    if (seen.Add(chain.LastSpawnedPosition)) course.Add($"{chain.Name} {chain.LastSpawnedPosition.X:0}");
                foreach (var thing in SpawnManager.GetInstance(SpawnLayer.Game)!.Object.Children[0].Children)
                {
                    var line = $"{thing.Name} {thing.Position.X:0}";
                    if (seen.Add(line)) course.Add(line);
                }
            }
            PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);

            // Coins hang just ahead of the view, which is still settling in the very first ride.
            if (run == 0) continue;
            first ??= course;
            // Two empty courses would be equal as well, so coins and rocks must be there before
            // the comparison means anything.
            Assert.Contains(course, line => line.StartsWith("coins", StringComparison.Ordinal));
            Assert.Contains(course, line => line.StartsWith("rock", StringComparison.Ordinal));
            Assert.Equal(first, course);
        }
    }
}
