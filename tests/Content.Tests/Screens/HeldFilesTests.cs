/*
 * Holds or damages the files in the data folder across a restart and checks that the game starts
 * all the same and picks them up later. NextGame ends one run and OpenGame or the start scene
 * begins the next, so files are locked between the two. A lock is a FileStream with
 * FileShare.None, which refuses every other opening until it is disposed. The last test counts how
 * often a failing disk is asked.
 */
namespace Vornhale.Content.Tests;

/// <summary>Settings and progress that cannot be read while the game starts, mostly because another program holds them.</summary>
public sealed class HeldFilesTests : GameTest
{
    /// <summary>In a ride nothing changes under him, and the mountain that he has chosen meanwhile stays.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Language_clothes_and_way_of_setting_out_are_back_at_the_title(bool isRiding)
    {
        OpenGame();
        foreach (var mount in Mission.Instance!.startingMounts) SaveGameManager.SetStartingMountIsFinalised(Mission.Instance.MissionId, mount.Name, true);
        // All costumes and mountains are given to him, since one that he does not own could not be
        // put on or chosen.
        foreach (var thing in ItemManager.Instance!.GetItemSet("costume")!.itemsList.Concat<Item>(MissionManager.Instance!.mainMissions))
            SaveGameManager.AddRewardItem(thing.Name, 1);
        Mission.Instance.SelectStartingMount(2);
        Mission.Instance.MirrorMode = true;
        ItemManager.Instance.GetItemSet("costume")!.EquipItem(3);
        LocManager.SetLanguage("German");
        // Kept from the first run, to compare with what the second shows before and after the file
        // can be read.
        var (home, had) = (Location.Instance!.Name, Shown());
        NextGame();
        using (new FileStream(Path.Combine(Platform.DataPath, "preferences.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            OpenGame();
            WantNoOtherPlace();
            // Proves that the lock works: without it the second run would show the old choices at
            // once.
            Assert.NotEqual(had, Shown());
            if (isRiding)
            {
                // A different mountain is picked while the settings are out of reach. This choice
                // must win over the saved one later.
                MissionManager.Instance!.SelectMainMission(MissionManager.Instance.mainMissions[1], startAutomatically: false);
                Until(static () => !MissionManager.Instance.IsLoadingMission);
                WaitFor<GUIScreen_Title>(9);
                Seconds(1);
                Go();
            }
        }
        if (isRiding)
        {
            var riding = (Location.Instance!.Name, Shown());
            // The file is free again by now, but during the ride neither saving nor two seconds of
            // waiting may change what he sees.
            SaveGameManager.Save();
            Seconds(2);
            Assert.Equal(riding, (Location.Instance.Name, Shown()));
            Mission.Instance!.Abort();
        }
        Seconds(2);
        WaitFor<GUIScreen_Title>(9);
        // Whoever rode must not be at the old home, so both sides are false for him, and both are
        // true for one who stayed at the title. Language and costume return in either case.
        Assert.Equal((!isRiding, had.Language, had.Costume), (Location.Instance!.Name == home, Shown().Language, Shown().Costume));
        if (!isRiding) Assert.Equal(had, Shown());

        static (string Language, int Costume, string? Mount, bool IsMirrored) Shown() => (Localisation.Language,
            ItemManager.Instance!.GetItemSet("costume")!.EquippedIndex, Mission.Instance!.GetCurrentStartingMount()?.Name, MainCamera.Instance!.FlipHorizontal);
    }

    [Theory, InlineData("SAVE_DAMAGED"), InlineData("SAVE_OUT_OF_REACH")]
    public void Players_are_told_that_their_progress_cannot_be_read_and_get_it_back(string notice)
    {
        string[] names = ["default.savegame", "default.savegame.bak"];
        OpenGame();
        SaveGameManager.AddCoinsToCurrentDevice(5000);
        // Saves once for each of the two names, with a change in between so that there is
        // something new to write.
        foreach (var _ in names)
        {
            SaveGameManager.AddExternalModification();
            SaveGameManager.Save();
        }
        NextGame();
        List<FileStream> held = [];
        // Damage hits only the first file and leaves the backup whole, while the other case locks
        // both. Either way the coins must come back.
        if (notice == "SAVE_DAMAGED") DataFolder.Write(names[0], "nonsense"u8);
        else held.AddRange(names.Select(name => File.Open(Path.Combine(Platform.DataPath, name), FileMode.Open, FileAccess.ReadWrite, FileShare.None)));
        GUIScreen_Tutorials.SkipIntro();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        Seconds(4);
        Assert.Equal(Terms.Translate(notice), Assert.IsType<GUIPiece_Tip>(GUIScreenManager.TopDialog).desLabel!.text);
        Click(GUIPiece.Get<GUIPiece_Tip>()!.doButton);
        held.ForEach(file => file.Dispose());

        // The slower the disk, the longer the game waits before it looks again.
        Until(static () => SaveGameManager.Coins == 5000);
        WaitFor<GUIScreen_Title>(9);
    }

    [Fact]
    public void Looks_at_a_slow_disk_leave_most_of_the_time_to_the_player()
    {
        OpenGame();
        NextGame();
        var looks = 0;
        // Each look at the settings takes 100 milliseconds and then fails. Other files are read as
        // usual.
        FileFolder.Reading = path =>
        {
            if (!path.EndsWith("preferences.json", StringComparison.Ordinal)) return;
            looks++;
            Thread.Sleep(100);
            throw new IOException("The network does not answer.", 59);
        };
        OpenGame();
        WantNoOtherPlace();
        // Looks made during the start do not count, only those at the title.
        looks = 0;
        Seconds(11);
        // Ten looks of 100 milliseconds would block one second out of eleven. At least one is
        // needed, or the settings would never come back.
        Assert.InRange(looks, 1, 10);
    }
}
