using System.Numerics;
using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>One run, from the title until it ends, played by a hand as by a person: through keys and by what the picture shows.</summary>
sealed class Ride(Hand hand, HeadlessPlatform platform)
{
    const int FramesPerSecond = Sight.FramesPerSecond;
    static readonly int LongestMinutes = int.Parse(Figure.Option("minutes") ?? "10");

    /// <summary>Lower than this he is on the snow, or skips over a bump.</summary>
    const float Skips = 0.6f;

    /// <summary>Seconds between what he sees and the press of the camera's button.</summary>
    const float Reaction = 0.2f;

    bool m_hasLandedHard;
    float m_lastWithoutMotif;
    SceneObject? m_mount;

    /// <summary>What he stops the time for, to take a photo of it.</summary>
    public Func<Player, bool>? IsMotif { get; init; }

    public Sight Sight { get; } = new();

    public float Seconds { get; private set; }

    public float SecondsOnGround { get; private set; }

    /// <summary>Milliseconds that the game took for each frame, and bytes that it left behind.</summary>
    public List<(double Time, long Bytes)> Work { get; } = new(LongestMinutes * 60 * FramesPerSecond);

    /// <summary>With the hunter in the picture.</summary>
    public float SecondsHunted { get; private set; }

    /// <summary>With the hunter twenty metres behind him or a little more, and with its face in the picture meanwhile.</summary>
    public float SecondsChased { get; private set; }

    public float SecondsFaced { get; private set; }

    public float Metres { get; private set; }

    public int Points { get; private set; }

    public int Coins { get; private set; }

    public int Tokens { get; private set; }

    /// <summary>Names of the goals that he reached on his first run.</summary>
    public string[] Goals { get; private set; } = [];

    /// <summary>Seconds and metres on each body: skis, mounts, in the snow.</summary>
    public Dictionary<string, (float Seconds, float Metres)> Bodies { get; } = [];

    /// <summary>Points by what he got them for.</summary>
    public Dictionary<string, int> Earned { get; } = [];

    /// <summary>What brought him down each time.</summary>
    public List<string> Falls { get; } = [];

    /// <summary>What the goat had to say.</summary>
    public List<string> Said { get; } = [];

    /// <summary>On a new save, as his first run.</summary>
    public static Ride Play(Hand hand, uint course)
    {
        var platform = new HeadlessPlatform();
        if (Figure.Option("size")?.Split('x') is [var width, var height]) (platform.Width, platform.Height) = (int.Parse(width), int.Parse(height));
        Begin(platform, course);
        Journey.Travel();
        var ride = new Ride(hand, platform);
        ride.Play();
        ride.Goals = [.. ChallengeManager.Instance!.GetAllUnfinalisedObjectives().Select(goal => goal.UniqueId)];
        End(platform);
        return ride;
    }

    /// <summary>Opens the title of a new save.</summary>
    public static void Begin(HeadlessPlatform platform, uint course)
    {
        Begin(platform, course, "Scenes/Start");
        Until<GUIScreen_Title>();
        RankManager.Instance!.CurrentDifficulty = Figure.Option("difficulty") == "hard" ? Difficulty.Hard : Difficulty.Easy;
        foreach (var name in (Figure.Option("wear") ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            SaveGameManager.AddRewardItem(name, 1);
            ItemManager.Instance!.EquipItem(ItemManager.Instance.itemSets.SelectMany(set => set.itemsList).First(item => item.Name == name));
        }
    }

    public static void Begin(HeadlessPlatform platform, uint course, string scene)
    {
        // Left there by a measurement that was broken off.
        if (Directory.Exists(platform.DataPath)) Directory.Delete(platform.DataPath, recursive: true);
        StaticFields.Keep();
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        TrialValues.Apply();
        Runtime.Start(platform, ScriptOrder.Options);
        Rng.State = course;
        GUIScreen_Tutorials.SkipIntro();
        AssetStore.Load<SceneObject>(scene)!.Copy();
    }

    public static void End(HeadlessPlatform platform)
    {
        Runtime.Stop();
        Directory.Delete(platform.DataPath, recursive: true);
    }

    /// <summary>From the title until he is caught for good.</summary>
    public void Play()
    {
        Listen();
        if (Figure.Option("event") is { } ride)
        {
            MissionManager.Instance!.StartTemporaryMission(MissionManager.Instance.eventMissions.Find(mission =>
                mission.Name.EndsWith(ride, StringComparison.Ordinal))!);
        }
        else
        {
            Figure.Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button!);

            // Hands drink nothing: what it does would be measured, too.
            if (GUIPiece.Get<GUIPiece_OrvikVideo>() is { IsShowing: true, m_GOButton: { } onwards })
            {
                for (var i = 0; i < FramesPerSecond; i++) Runtime.Frame(1.0 / FramesPerSecond);
                Figure.Press(onwards);
            }
        }
        Until<GUIScreen_Game>();
        while (Seconds < LongestMinutes * 60 && GUIScreenManager.CurrentScreen is GUIScreen_Game or GUIScreen_GamePhoto) Frame();
    }

    /// <summary>For as long as this goes on, whatever screens come meanwhile.</summary>
    public void Play(Func<bool> goesOn)
    {
        Listen();
        while (Seconds < LongestMinutes * 60 && goesOn()) Frame();
    }

    void Listen()
    {
        if (Figure.Option("hunter") is { } hunter) Location.Instance!.spawnSettings.threatPrefab = Load<Threat>("Threats/" + hunter);

        Location.OriginChanged += Sight.Shift;
        StuntManager.Instance!.PointsAdded += (points, combo, what, _) => Earned[what] = Earned.GetValueOrDefault(what) + points * Math.Max(1, combo);
        Player.LandedHard += _ => m_hasLandedHard = true;
        Player.DamageTaken += (_, body) =>
        {
            if (m_hasLandedHard && body is Player_Tumble) Falls.Add("landing");
            m_hasLandedHard = false;
        };
        Player.HitHazard += (_, hazard, _) =>
        {
            if (Player.Instance is Player_Tumble) Falls.Add(hazard.category);
        };
    }

    static T Load<T>(string path) where T : class => AssetStore.Load<T>(path) ?? throw new ArgumentException($"There is no {path}.");

    void Frame()
    {
        // A camera with wings stops the time for its picture.
        if (GUIScreenManager.CurrentScreen is GUIScreen_GamePhoto photo)
        {
            if (photo is { IsAutomaticPhoto: false, CurrentState: GUIScreen_GamePhoto.State.WaitingForUser }) Figure.Press(photo.takePhotoButton!);

            // It is developed beside the game, which gives it up after three of its seconds.
            if (photo.CurrentState == GUIScreen_GamePhoto.State.WaitingForShot) Thread.Sleep(1000 / FramesPerSecond);
            Runtime.Frame(1.0 / FramesPerSecond);
            return;
        }
        Seconds += 1f / FramesPerSecond;
        if (Player.Instance is { } rider)
        {
            Sight.Look(rider, Seconds);
            if (rider.Actor is { } body && (body.OnGroundRightNow || body.HeightAboveGround < Skips)) SecondsOnGround += 1f / FramesPerSecond;
            if (Threat.Instance is { } hunter) LookBack(hunter, rider);
            var (seconds, metres) = Bodies.GetValueOrDefault(rider.Name);
            Bodies[rider.Name] = (seconds + 1f / FramesPerSecond, metres + (rider.Actor?.Velocity.X ?? 0) / FramesPerSecond);
            GiveMount(rider);
            platform.Devices.keys[(int)Key.Space] = hand.Holds(rider, Sight, Seconds);
            TakePhoto(rider);
            var trick = hand.Trick(rider, Seconds);
            foreach (var key in (ReadOnlySpan<Key>)[Key.Left, Key.Right, Key.Up, Key.Down]) platform.Devices.keys[(int)key] = trick == key;
        }
        if (GUIPiece.Get<GUIPiece_Commentator>() is { IsShowing: true, messageText.text: { } line } && (Said.Count == 0 || Said[^1] != line)) Said.Add(line);
        if (Mission.Instance is { } mission)
            (Metres, Points, Coins, Tokens) = (mission.CurrentDistance, mission.Score, mission.PendingCoinCount, mission.PendingTokenCount);
        var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), System.Diagnostics.Stopwatch.GetTimestamp());
        Runtime.Frame(1.0 / FramesPerSecond);
        Work.Add((System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - bytes));
    }

    void TakePhoto(Player rider)
    {
        if (IsMotif?.Invoke(rider) != true) m_lastWithoutMotif = Seconds;
        if (Seconds - m_lastWithoutMotif < Reaction) return;
        m_lastWithoutMotif = Seconds;
        Figure.Press(GUIPiece.Get<GUIPiece_GamePauseToggle>()!.photoButton!);
    }

    void LookBack(Threat hunter, Player rider)
    {
        var place = hunter.Object.Position;
        if (Sight.Shows(place)) SecondsHunted += 1f / FramesPerSecond;
        if (rider.Object.Position.X - place.X is > 18 and < 25)
        {
            SecondsChased += 1f / FramesPerSecond;
            if (Sight.Shows(hunter.Face)) SecondsFaced += 1f / FramesPerSecond;
        }
        if (Figure.Option("held") is not { } gap) return;
        hunter.PlaceBehind(rider, float.Parse(gap));
        rider.InvulnerabilityTimer = 1;
    }

    /// <summary>Whoever has none meets one, until he is on it.</summary>
    void GiveMount(Player rider)
    {
        if (Figure.Option("mount") is not { } name || rider.Name == name || rider is not Player_Skier or Player_Mounted or Player_Tumble) return;
        if (AssetStore.Load<SceneObject>("Creatures/" + name) is null)
        {
            // What nobody meets: his own vehicle, his bed.
            rider.Mount(Load<Player>("Players/" + name), rider.Object.Position, rider.Object.Rotation, false, Vector2.Zero, null, sendEvents: true);
            return;
        }
        if (m_mount is not { IsActive: true }) m_mount = Pool.Spawn(Load<SceneObject>("Creatures/" + name), rider.Object.Position, Quaternion.Identity);
        m_mount!.Position = rider.Object.Position;
        foreach (var part in m_mount.Children) part.Get<InteractionTrigger>()?.HandlePlayerTrigger(rider);
    }

    static void Until<T>() where T : GUIScreen
    {
        for (var frame = 0; GUIScreenManager.CurrentScreen is not T { IsTransitioning: false }; frame++)
        {
            if (frame > 60 * FramesPerSecond)
                throw new InvalidOperationException($"{GUIScreenManager.CurrentScreen} with {GUIScreenManager.TopDialog} instead of {typeof(T).Name}.");
            Runtime.Frame(1.0 / FramesPerSecond);
        }
    }
}
