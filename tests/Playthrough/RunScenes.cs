using System.Numerics;
using Vornhale.Engine;
using Vornhale.Game;
using Vornhale.Game.Tests;

namespace Vornhale.Playthrough;

/// <summary>The endless course as it is played: built ahead of the camera, with all that stands on it and the avalanche behind.</summary>
public sealed class RunScenes : SceneTest
{
    static T Make<T>() where T : Component, new() => new SceneObject(typeof(T).Name).Add<T>();

    static void SetUp()
    {
        Layers.SetUp();
        TestMission.Begin();
        Make<Pool>();
        Make<AssetManager>();
        var bundles = new SceneObject("Bundles");
        bundles.SetActive(false);
        bundles.Add<BundleManager>().bundles = [new Bundle("all") { platforms = [new() { mode = Bundle.Mode.CommonResources }] }];
        bundles.SetActive(true);
        Make<PhysicsManager>();
        Make<Terrain>();
        Make<SpawnManager>().isPrimaryTerrainSpawner = true;
        AssetStore.Load<SceneObject>("Managers/CollectableManager")!.Copy();
        var eye = new SceneObject("MainCamera");
        eye.Add<Camera>().far = 3000;
        eye.Add<MainCamera>();
        Canvas.MakeCamera(new SceneObject("Canvas"));
        var screens = Make<GUIScreenManager>();
        screens.initialScreen = new SceneObject("GUIScreen_Game", screens.Object) { Layer = Canvas.Layer }.Add<GUIScreen_Game>();
        Location.Load("location_frost_peaks");
        CollectableManager.Instance!.AddChainPrefabs([AssetStore.Load<CollectableChain>("Chains/coins_low")!, AssetStore.Load<CollectableChain>("Chains/coins_high")!]);
        Stage.Step(0.2);
    }

    [Scene]
    public void Riding_away_from_the_avalanche_until_the_rider_stops()
    {
        SetUp();
        var rider = AssetStore.Load<Player>("Players/skier")!;
        AssetStore.Load<Player_Tumble>("Players/skier_tumble")!.getUpSettings.playerPrefab = rider;
        Assert.True(PhysicsManager.Instance!.GetGroundHeight(0, out var ground));
        PlayerManager.SpawnPlayer(rider, PlayerManager.PlayerType.Human_Local, new Vector3(0, ground + 1, 0), Quaternion.Identity);
        Location.Instance!.SpawnThreat(-60);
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
