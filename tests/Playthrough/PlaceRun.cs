using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>A run in one place without menus around it: managers, location, camera and interface, then the rider and the avalanche.</summary>
static class PlaceRun
{
    static T Make<T>() where T : Component, new() => new SceneObject(typeof(T).Name).Add<T>();

    public static void SetUp(string place = "frost_peaks")
    {
        Layers.SetUp();
        TestMission.Begin();
        TestMission.RideAs(AssetStore.Load<PlayerReference>("Common/Players/player_skier"));
        Make<Pool>();
        Make<AssetManager>();
        AssetStore.Load<SceneObject>("Managers/BundleManager")!.Copy();
        Make<PhysicsManager>();
        Make<Terrain>();
        var things = Make<SpawnManager>();
        (things.isPrimaryTerrainSpawner, things.spawnDistance) = (true, 130);
        AssetStore.Load<SceneObject>("Managers/CollectableManager")!.Copy();
        AssetStore.Load<SceneObject>("Managers/StuntManager")!.Copy();
        var eye = new SceneObject("MainCamera");
        eye.Add<Camera>().far = 3000;
        eye.Add<MainCamera>();
        Canvas.MakeCamera(new SceneObject("Canvas"));
        var screens = Make<GUIScreenManager>();
        screens.initialScreen = new SceneObject("GUIScreen_Game", screens.Object) { Layer = Canvas.Layer }.Add<GUIScreen_Game>();
        CollectableManager.Instance!.AddChainPrefabs([AssetStore.Load<CollectableChain>("Chains/coins_low")!,
            AssetStore.Load<CollectableChain>("Chains/coins_high")!]);

        // Whoever has learnt everything rides the usual course.
        OrvikTutorialManager.Step = OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLEDone;
        AssetStore.Load<SceneObject>("Managers/Lessons")!.Copy();
        Location.Load("location_" + place);
    }

    /// <summary>Wants a moment after <see cref="SetUp"/>, in which the course is built.</summary>
    public static void Start()
    {
        var rider = AssetStore.Load<Player>("Players/skier")!;
        PhysicsManager.Instance!.GetGroundHeight(0, out var ground);
        PlayerManager.SpawnPlayer(rider, PlayerManager.PlayerType.Human_Local, new Vector3(0, ground + 1, 0), Quaternion.Identity);
        Location.Instance!.SpawnThreat(-60);

        // Nobody counts his metres here: the view would stay as near as it is at the start.
        TestMission.RideTo(100);
    }
}
