using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

/// <summary>The endless course as it is played: built ahead of the camera, with all that stands on it and the avalanche behind.</summary>
public sealed class RunScenes : SceneTest
{
    [Scene]
    public void Riding_away_from_the_avalanche_until_the_rider_stops()
    {
        RandomUtils.InitialSeed = 4711;
        PlaceRun.SetUp();
        Stage.Step(0.2);
        PlaceRun.Start();
        var coins = 0;
        Collectable_Coin.Collected += _ => coins++;
        for (var second = 0; second < 16; second++)
        {
            // A hop every other second.
            Player.Instance!.LiftInput = second % 2;
            Stage.Step(0.1);
            Player.Instance!.LiftInput = 0;
            Stage.Step(0.9);
            if (second % 5 == 4) Picture($"ride {second:00}");
        }
        var position = Player.Instance!.Object.Position;
        Assert.True(position.X > 400, $"only {position.X} far");
        Assert.True(coins > 0);

        Player.Instance.Object.Get<Body>()!.Simulated = false;
        for (var i = 0; i < 30 && !Threat.Instance!.Contains(position); i++)
        {
            Stage.Step(0.3);
            if (Threat.Instance.Object.Position.X > position.X - 40) Picture($"caught {i:00}");
        }
        Assert.True(Threat.Instance!.Contains(position), $"{Threat.Instance.Object.Position} {position}");
    }
}
