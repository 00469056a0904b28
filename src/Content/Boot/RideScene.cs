using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Starts a run without the menus, for a look at something. "Scenes/Ride/NAME" puts the hunter, thing, body or creature of this name on bare ground. If NAME is
/// a mission's name without "Mission_", that mission begins in its own place.
/// </summary>
static class RideScene
{
    [Asset("Scenes/Ride")]
    static SceneObject Usual() => With("");

    [Asset("Scenes/Ride/" + Tendril.Name)]
    static SceneObject Reaching() => With(Tendril.Name);

    [AssetForEach("Scenes/Ride/", new[] { "Threats/", "Course/", "Players/", "Creatures/", "Missions/" })]
    static SceneObject With(string subject) => Make.Template("Ride").With<RideBench>(bench => bench.subject = subject);
}

/// <summary>
/// Starts the game, begins a run at once, and has keys for what otherwise comes only now and then. F sets the rider on fire, T makes him fall, M seats him on
/// the mount again, and B uses the next booster. G takes the hunter away or sends it again. H, J and K, held down, keep the hunter 20, 5 or 45 metres behind
/// him. V shows effects that are otherwise left out without a graphics card. N, held down, carries the rider on, to see what comes far out. R turns the view
/// round, and the next run asks for the goals of that direction. F1 to F4 change his costume, scarf, board and vehicle.
/// </summary>
sealed class RideBench : Component
{
    public string subject = "";

    int m_boosters;

    protected override void OnCreated()
    {
        GUIScreen_Tutorials.SkipIntro();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy(Object);
        Mission.PlayerSpawned += Mount;
        if (subject.Length > 0) MissionManager.Instance!.mainMissions = [AssetStore.Load<Mission>("Missions/" + subject) ?? TrialGround.RunWith(subject)];
    }

    protected override void OnDestroyed() => Mission.PlayerSpawned -= Mount;

    void Mount(Player rider)
    {
        if (AssetStore.Load<Player>("Players/" + subject) is { } mount && mount.Name != rider.Name && rider.TryFollow(mount, rider.Object) is null)
            rider.Mount(mount, rider.Object.Position, rider.Object.Rotation, false, Vector2.Zero, null, true);
    }

    protected override void OnFrame()
    {
        if (subject.StartsWith("Main_", StringComparison.Ordinal)
            && MissionManager.Instance is { mainMissions: { Count: 1 } missions, CurrentMainMission: not null }) OpenAll(missions);
        if (GUIScreenManager.CurrentScreen is GUIScreen_Title { IsTransitioning: false } && !GUIScreenManager.IsBlocked
            && GUIPiece.Get<GUIPiece_CommonGoButton>()?.button is { } go)
        {
            go.OnPress(true);
            go.OnPress(false);
        }
        if (GUIScreenManager.CurrentScreen is not GUIScreen_Game || Player.Instance is not { } rider) return;
        if (Input.WasPressed(Key.F)) rider.Ignite();
        if (Input.WasPressed(Key.T)) rider.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
        if (Input.WasPressed(Key.M)) Mount(rider);
        if (Input.WasPressed(Key.R) && Mission.Instance is { } run) run.MirrorMode = !run.MirrorMode;
        if (Input.WasPressed(Key.B) && Mission.Instance is { startingBoosters: { Count: > 0 } boosters }) boosters[m_boosters++ % boosters.Count].FreeUse();
        var isOnTheWay = ThingToMeet.Sought is not null;
        if (Input.IsHeld(Key.N) || !ThingToMeet.IsAhead(rider.Object.Position.X)) CarryOn(rider);
        else if (isOnTheWay) SetDown(rider);
        if (Input.WasPressed(Key.G)) SendHunter(rider.Object.Position.X - 150);
        if (Input.IsHeld(Key.H)) HoldHunter(rider, 20);
        if (Input.WasPressed(Key.V)) ExtraPicture.IsForced = !ExtraPicture.IsForced;
        if (Input.IsHeld(Key.J)) HoldHunter(rider, 5);
        if (Input.IsHeld(Key.K)) HoldHunter(rider, 45);
        for (var i = 0; i < Worn.ItemSets.Length; i++)
            if (Input.WasPressed(Key.F1 + i) && ItemManager.Instance?.GetItemSet(Worn.ItemSets[i]) is { } set)
                set.EquipItem((set.EquippedIndex + 1) % set.itemsList.Count);
    }

    protected override void OnAfterFrame()
    {
        if (subject != "ghost") return;

        // When ghosts are the subject, they can be seen without a camera.
        foreach (var ghost in GhostBehaviour.Instances)
            if (ghost.Object.GetBelow<Gui.GhostAlpha>()?.Object.Get<MeshRenderer>()?.OwnMaterial is { } cloth) cloth.Colour = Colour.White;
    }

    /// <summary>Opens all places, for goals that wait for them.</summary>
    static void OpenAll(List<Mission> missions)
    {
        missions.AddRange(AssetStore.LoadAll<Mission>("Missions/Main_").Except(missions));
        foreach (var mission in missions)
            if (!mission.Unlocked) mission.OnPurchase("");
    }

    static void CarryOn(Player rider)
    {
        const float way = 8, height = 3;
        var place = rider.Object.Position + new Vector3(way, 0, 0);
        if (rider.Object.Get<Body>() is not { } body || PhysicsManager.Instance?.GetGroundHeight(place.X, out var ground) != true) return;
        (body.Position, body.Velocity, rider.InvulnerabilityTimer) = (new Vector2(place.X, ground + height), new Vector2(40, -20), 1);
    }

    /// <summary>
    /// Puts the rider back on his own feet, without flames. On the way here he was carried past many things, and may have ended up on a mount or on fire.
    /// Passengers on his back stay.
    /// </summary>
    static void SetDown(Player rider)
    {
        // Drops remarks about things that he was carried past.
        CommentManager.Instance?.ClearMessage();
        if (AssetStore.Load<Player>("Players/skier") is not { } skier || rider.Actor is not { } actor) return;
        var passengers = rider.PopAttachments();
        PlayerManager.ReplacePlayer(rider, skier, rider.Object.Position, rider.Object.Rotation, actor.Velocity, FlamePowerup.Level.None)
            .PushAttachments(passengers);
    }

    /// <summary>Keeps the hunter this far behind him: it neither falls back nor catches him, so that it can be looked at.</summary>
    static void HoldHunter(Player rider, float gap)
    {
        rider.InvulnerabilityTimer = 1;
        Threat.Instance?.PlaceBehind(rider, gap);
    }

    static void SendHunter(float posX)
    {
        if (Threat.Instance is { } threat)
        {
            threat.Object.Destroy();
        }
        else if (Location.Instance is { } location)
        {
            // Places without a hunter get the avalanche, to show what it does to things.
            location.spawnSettings.threatPrefab ??= AssetStore.Load<Threat>("Threats/avalanche");
            location.SpawnThreat(posX);
        }
    }
}
