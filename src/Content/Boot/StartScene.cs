using System.Numerics;

namespace Vornhale.Content;

/// <summary>The scene that the game runs in: managers, cameras and screens. Locations come and go in it.</summary>
static class StartScene
{
    [Asset("Scenes/Start")]
    static SceneObject Build()
    {
        // Builds these in parallel, on all cores.
        string[] folders = ["Managers/", "Pieces/", "Screens/"];
        Parallel.ForEach(folders.SelectMany(AssetStore.NamesIn, (folder, name) => folder + name), path => AssetStore.Load<SceneObject>(path));

        var o = Make.Template("Start");
        var start = o.Add<GameStart>();
        start.canvas = o.Node("Canvas", Vector3.Zero);
        List<SceneObject> managers =
        [
            Manager<ScriptWarmer>(),
            Manager<AnalyticsManager_None>(),
            Manager<FileManager_Local>(),
            Manager<SaveGameManager>(),
            Manager<TimeScaleManager>(),
            Manager<Pool>(),
            Manager<AssetManager>(),
            Manager<BundleManager>(),
            Manager<LocManager>(texts => texts.forcedLanguage = ""),
            Manager<SoundManager>(),
            Manager<OrvikSDKManager>(),
            Manager<OnlineClient>(),
            Manager<OnlineManager>(),
            Manager<NotificationManager_None>(),
            Manager<LeaderboardManager>(boards => boards.unitsStrings =
            [
                new() { units = LeaderboardUnits.Point, singularString = "POINT", pluralString = "POINTS" },
                new() { units = LeaderboardUnits.Second, singularString = "SECOND", pluralString = "SECONDS" },
                new() { units = LeaderboardUnits.Metre, singularString = "METRE", pluralString = "METRES" },
            ]),
            Manager<PhysicsManager>(),
            View(),
            Manager<Terrain>(),
            // Things appear this far ahead, earlier than coins, which are placed 85 units ahead and must not be put where long things leave no room.
            Manager<SpawnManager>(game => (game.isPrimaryTerrainSpawner, game.spawnDistance) = (true, 130)),
            Manager<SpawnManager>(npcs => npcs.spawnLayer = SpawnLayer.NPCs, "NPCs"),
            // Clouds drift far behind the course, where the view is wider.
            Manager<SpawnManager>(clouds => (clouds.spawnLayer, clouds.spawnDistance) = (SpawnLayer.Clouds, 260), "Clouds"),
            Manager<DistanceMarkerSpawner>(),
            Manager<CollectableManager>(),
            Manager<StuntManager>(),
            Manager<ScreenTransitionManager>(),

            // Swipes may be slower than usual, as players move a mouse less quickly than a finger.
            Manager<GUIScreenManager>(screens => (screens.initialScreen, screens.gestureSpeed) = (AssetStore.Load<GUIScreen>("Screens/Launcher"), 2.5f)),
            Manager<GUICustomInput>(),
            Manager<ItemManager>(),
            Manager<RankManager>(),
            Manager<ChallengeManager>(),
            Manager<CommentManager>(),
            Manager<TutorialManager>(),
            Manager<TrickShotManager>(),
            Manager<MissionManager>(),
            Manager<GameManager>(),
        ];

        // Managers whose order does not matter need no line above: being registered is enough.
        foreach (var other in AssetStore.LoadAll<SceneObject>("Managers/"))
            if (!managers.Contains(other)) managers.Add(other);
        start.managers = [.. managers, AssetStore.Load<SceneObject>("World/Title")];
        start.screens = [.. AssetStore.LoadAll<SceneObject>("Pieces/"), .. AssetStore.LoadAll<SceneObject>("Screens/")];
        return o;
    }

    /// <summary>A manager of this type. Content may provide one with its tables, as "Managers/" and the type's name; otherwise it is bare.</summary>
    static SceneObject Manager<T>(Action<T>? tune = null, string? name = null) where T : Component, new()
    {
        name ??= typeof(T).Name;
        if (AssetStore.Load<SceneObject>("Managers/" + name) is { } known) return known;
        var o = Make.Template(name);
        if (typeof(T) == typeof(GUIScreenManager)) o.Layer = Canvas.Layer;
        var manager = o.Add<T>();
        tune?.Invoke(manager);
        return o;
    }

    static SceneObject View()
    {
        var o = Make.Template("MainCamera");
        var camera = o.Add<Camera>();
        camera.far = 3000;

        // Stages of the interface have cameras of their own.
        camera.mask = new LayerMask(camera.mask.Bits & ~(1u << Layers.GUI_Scene));
        var view = o.Add<MainCamera>();

        // How far back the camera can go. Together with the widest lens, this decides how much of the course has to exist.
        (view.minOffsetZ, view.maxFOV) = (-200, 40);
        view.transitionHelper = o.With<ClipPlayer>().Add<CameraTransitionHelper>();
        view.audioListener = o.Node("Ears", Vector3.Zero).Add<AudioListener>();
        return o;
    }
}
