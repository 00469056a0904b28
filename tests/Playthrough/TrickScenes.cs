/*
 * Throws the skier into the air once for each trick direction and pictures the trick under way.
 * Spawning and the threat are switched off, so that nothing disturbs the jumps.
 */
using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

/// <summary>Every trick of the skier, as it looks half-way.</summary>
public sealed class TrickScenes : SceneTest
{
    [Scene]
    public void Each_direction_has_a_pose_of_its_own()
    {
        PlaceRun.SetUp();
        SpawnManager.GetInstance(SpawnLayer.Game)!.Object.SetActive(false);
        Stage.Step(0.2);
        PlaceRun.Start();
        Threat.Instance!.Object.SetActive(false);
        Stage.Step(2.5);
        foreach (var direction in Enum.GetValues<Player.TrickDirection>())
        {
            var player = Player.Instance!;
            // The upward speed gives the trick its airtime; the three seconds at the end let the
            // jump finish before the next.
            player.Actor!.Velocity = new(40, 32);
            Stage.Step(0.5);
            player.StartTrick(direction);
            Stage.Step(0.35);
            Assert.True(player.IsPerformingTrick, $"no trick to the {direction}");
            Picture($"{direction}");
            Stage.Step(3);
        }
    }
}
