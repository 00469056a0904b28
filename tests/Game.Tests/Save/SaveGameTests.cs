/*
 * Plays whole games against a data folder on disk and checks what a player still owns after
 * restarts, damaged or held files, a full disk, kills and merged copies. The constructor starts a
 * game; Restart ends it and starts another over the same folder, so that the next manager loads
 * what the last one left. ReadFile and WriteFile go past the manager to the bytes, while
 * FileFolder's static hooks and Hold bring about the faults. Saving can go on in the background,
 * so DataFolder.Finish, or asking for the file, has to come before a look at the outcome.
 */
using System.Text;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class SaveGameTests : GameTest
{
    const string FileName = "default.savegame";

    public SaveGameTests()
    {
        Make<AnalyticsManager_None>();
        Make<SaveGameManager>();
    }

    static SaveGame Game => SaveGameManager.CurrentSaveGame;

    /// <summary>
    /// Ending a game also writes what has not been saved yet, so a test may earn, call this without
    /// Save and find the coins again.
    /// </summary>
    void Restart()
    {
        NextGame();
        Make<AnalyticsManager_None>();
        Make<SaveGameManager>();
    }

    /// <summary>
    /// Reads the file as it stands on disk, so it must exist already. Unmixing works in the array
    /// itself and has to come before unpacking. Numbers arrive as doubles, hence comparisons with
    /// 3.0.
    /// </summary>
    static Dictionary<string, object?> ReadFile()
    {
        var bytes = DataFolder.Read(FileName)!;
        SaveGame.UnmixUpData(bytes);
        return (Dictionary<string, object?>)Json.Parse(CompressionUtils.DecompressTextGzip(bytes))!;
    }

    /// <summary>
    /// Leaves out MixUpData: a file that is only packed loads as well, which lets the tests put
    /// hand-made tables in front of the game.
    /// </summary>
    static void WriteFile(Dictionary<string, object?> table) => DataFolder.Write(FileName, CompressionUtils.CompressTextGzip(Json.Write(table)));

    // ---- the ledger ----

    [Fact]
    public void A_transaction_happens_once()
    {
        SaveGameManager.AddCoins(50, "gift");
        // With the mark cleared, the second gift, ignored for its known id, shows that it does not
        // count as a change. A transaction of 0 coins without an id does.
        Game.ClearIsModified();
        SaveGameManager.AddCoins(50, "gift");
        Assert.Equal((50, false), (SaveGameManager.Coins, SaveGameManager.IsModified));
        SaveGameManager.AddCoins(0);
        Assert.True(SaveGameManager.IsModified);
        Assert.Matches("^ad_[0-9A-F]{8}$", SaveGameManager.GenerateUniqueTransactionId("ad_"));
    }

    [Fact]
    public void Nothing_is_overdrawn_and_nothing_wraps_round()
    {
        SaveGameManager.AddCoins(100);
        // With 100 coins, these four calls are refused whole: neither 150 can be paid, there is no
        // sled to use up, and removing a negative amount does not add coins.
        SaveGameManager.RemoveCoins(150);
        SaveGameManager.CoinBuyItem(150, "sled", 1);
        SaveGameManager.ConsumeItem("sled", 1);
        SaveGameManager.RemoveCoins(-5);
        Assert.Equal((100, 0), (SaveGameManager.Coins, SaveGameManager.GetItem("sled").Count));

        // What could not be paid is offered again at the next start.
        SaveGameManager.AddCoins(100, "late");
        SaveGameManager.CoinBuyItem(60, "hat", 2);
        Assert.Equal((140, 2), (SaveGameManager.Coins, SaveGameManager.GetItem("hat").Count));

        // 140 plus the largest int stops at the largest int instead of turning negative, and so do
        // the hats, of which there are two already.
        SaveGameManager.AddCoinsToCurrentDevice(int.MaxValue);
        Assert.Equal(int.MaxValue, SaveGameManager.Coins);
        SaveGameManager.AddRewardItem("hat", int.MaxValue);
        Assert.Equal(int.MaxValue, SaveGameManager.GetItem("hat").Count);
        Assert.Equal(int.MaxValue, SaveGameManager.BuyItemInfo["hat"]);
    }

    [Fact]
    public void Balances_come_from_the_ledger_whatever_the_file_says()
    {
        SaveGameManager.AddCoinsToCurrentDevice(100);
        SaveGameManager.AddTokens(7);
        SaveGameManager.AddRewardItem("hat", 3);
        SaveGameManager.Save();
        var table = ReadFile();
        // Loading adds the balance up from the records and does not take the stored total, so
        // 999999 has no effect.
        table["coins"] = 999999;
        WriteFile(table);
        Restart();
        Assert.Equal((100, 7, 3), (SaveGameManager.Coins, SaveGameManager.Tokens, SaveGameManager.GetItem("hat").Count));

        // A new installation on the same computer keeps what was earned and earns in a record of its own.
        Preferences.Delete("device_instance_id");
        SaveGameManager.AddCoinsToCurrentDevice(5);
        SaveGameManager.Save();
        Restart();
        Assert.Equal(105, SaveGameManager.Coins);
        Assert.Equal(2, ((List<object?>)ReadFile()["devices"]!).Count);
    }

    [Fact]
    public void What_one_game_after_another_earns_stands_in_one_record()
    {
        for (var game = 1; game <= 3; game++)
        {
            SaveGameManager.AddCoinsToCurrentDevice(5);
            Restart();
            Assert.Equal((5 * game, 1), (SaveGameManager.Coins, ((List<object?>)ReadFile()["devices"]!).Count));
        }
    }

    // ---- the file ----

    [Fact]
    public void A_profile_comes_back_whole()
    {
        SaveGameManager.LocalPlayerName = "Jörg 😀";
        SaveGameManager.SetProperty("runs", 0);
        SaveGameManager.SetString("b", "two");
        SaveGameManager.SetString("a", "one");
        SaveGameManager.SetChallengeValue("jump", 9);
        SaveGameManager.CreateMission("ice", LeaderboardUnits.Point, LeaderboardSorting.Descending);
        SaveGameManager.UpdateBestDistance("ice", 1234);
        SaveGameManager.AddLeaderboardEntry("ice", SaveGameManager.GenerateLeaderboardEntry("icon", "Jörg", 77, Difficulty.Hard, "x"));
        SaveGameManager.AddPendingReward("r1", "hat", 1, "because");
        SaveGameManager.AddEventReward(new SaveEventRewardData(0, "a", "b", 3, "hat", 1));
        SaveGameManager.AddGiftItemBought("Item_Gift_Fresh");
        SaveGameManager.GiftTime = "noon";
        SaveGameManager.AddRecentPlayerName("Eve");
        SaveGameManager.ThirtyDay = 12;
        OrvikTutorialManager.Step = OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_RotateDone;
        // Written into the profile's own table, this key must outlast loading and saving by a game
        // that does not know it.
        Game.ToHashtable()["from_the_future"] = "kept";
        SaveGameManager.Save();
        var before = ReadFile();
        Restart();

        Assert.Equal("Jörg ", SaveGameManager.LocalPlayerName);
        Assert.Equal((1234, 77), (SaveGameManager.GetBestDistance("ice"), SaveGameManager.GetLeaderboard("ice")!.GetEntry(0).Score));
        Assert.Equal(("one", 9, 12, "noon"), (SaveGameManager.GetString("a"), SaveGameManager.GetChallengeValue("jump"), SaveGameManager.ThirtyDay,
            SaveGameManager.GiftTime));
        Assert.True(SaveGameManager.HasProperty("runs") && SaveGameManager.QGiftBag && SaveGameManager.HasPendingReward("r1"));
        // The step is not restored as it was set: RotateDone is loaded as Up_Down_Left_Right_Pre,
        // which the second file then holds as 4.
        Assert.Equal(OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right_Pre, OrvikTutorialManager.Step);
        Assert.False(SaveGameManager.IsModified);

        // Nothing has changed since loading, so Save would have nothing to write without this
        // mark. The two files may then differ only in the tutorial step and in save_count.
        SaveGameManager.AddExternalModification();
        SaveGameManager.Save();
        (before["orvik_tutorial_progress"], before["save_count"]) = (4.0, 2.0);
        Assert.Equal(Json.Write(before), Json.Write(ReadFile()));
    }

    [Fact]
    public void The_file_is_written_only_for_changes_and_before_the_window_goes()
    {
        Frames(1);
        Platform.IsFocused = false;
        Frames(1);
        Assert.False(DataFolder.Exists(FileName));
        Platform.IsFocused = true;
        // These two do not mark the profile as changed, so minimising writes nothing. Assigning
        // ThirtyDay marks it even with its old value, and the file written on closing then holds
        // FreeResurge's 3 as well.
        SaveGameManager.FreeResurge = 3;
        SaveGameManager.CurrentMissionTotalCoins = 3;
        Platform.IsMinimised = true;
        Frames(1);
        Assert.False(DataFolder.Exists(FileName));
        SaveGameManager.ThirtyDay = SaveGameManager.ThirtyDay;
        Platform.CloseRequested = true;
        Platform.IsMinimised = false;
        Frames(1);
        Assert.True(DataFolder.Exists(FileName));
        Assert.Equal(3.0, ReadFile()["FreeResurgeCount"]);
    }

    /// <summary>
    /// Two saves leave 20 coins in the file and 10 in the backup, so 10 shows that the backup was
    /// used. The cases fail at different stages: in unpacking, at a list where a table belongs, at
    /// text where a number belongs, and at 1e999, which is too large for a double.
    /// </summary>
    [Theory]
    [InlineData("half"), InlineData("letters"), InlineData("empty"), InlineData("no table"), InlineData("wrong value"), InlineData("no sum")]
    public void A_damaged_file_gives_way_to_the_one_before(string damage)
    {
        SaveGameManager.AddCoins(10);
        SaveGameManager.Save();
        SaveGameManager.AddCoins(10);
        SaveGameManager.Save();
        var whole = DataFolder.Read(FileName)!;
        var damaged = damage switch
        {
            "half" => whole[..(whole.Length / 2)],
            "letters" => Encoding.UTF8.GetBytes("these are letters and no save game"),
            "empty" => [],
            "no table" => CompressionUtils.CompressTextGzip("[1, 2]"),
            "no sum" => CompressionUtils.CompressTextGzip("{\"transactions\": [{\"id\": \"t\", \"coins\": 1e999}]}"),
            _ => CompressionUtils.CompressTextGzip("{\"properties\": {\"runs\": \"many\"}}"),
        };
        DataFolder.Write(FileName, damaged);

        // Not even while the disk is full.
        var obstacle = Directory.CreateDirectory(Path.Combine(Platform.DataPath, FileName + ".new"));
        Restart();
        Assert.Equal(10, SaveGameManager.Coins);
        Assert.Equal(damaged, DataFolder.Read(FileName + ".damaged"));
        Assert.Contains(AnalyticsManager.RecentEvents, e => e.Name.StartsWith("save_game_load_fail"));
        Restart();
        obstacle.Delete();
        Assert.Equal(10, SaveGameManager.Coins);

        SaveGameManager.AddCoins(1);
        SaveGameManager.Save();
        Restart();
        Assert.Equal(11, SaveGameManager.Coins);
    }

    [Theory]
    [InlineData("bad spot"), InlineData("too long"), InlineData("no disk")]
    public void What_the_disk_cannot_read_to_its_end_gives_way_to_the_one_before(string fault)
    {
        SaveGameManager.AddCoins(10);
        SaveGameManager.Save();
        SaveGameManager.AddCoins(10);
        SaveGameManager.Save();
        NextGame();
        // 65 << 20 is 68,157,440 bytes, which loading does not accept. The reading fault goes by
        // the end of the name, so the .bak beside the file can still be read.
        if (fault == "too long") using (var file = File.OpenWrite(Path.Combine(Platform.DataPath, FileName))) file.SetLength(65 << 20);
        else FileFolder.Reading = path => { if (path.EndsWith(FileName)) throw new IOException("A bad spot.", FileFolder.DiskError); };
        if (fault == "no disk") FileFolder.Changing = static () => throw new IOException("No disk.");
        Make<SaveGameManager>();

        // Nothing can be done about a disk that is away as a whole, but it can come back.
        var isAway = fault == "no disk";
        Assert.Equal((10, isAway, !isAway), (SaveGameManager.Coins, SaveGameManager.IsStandIn, SaveGameManager.WasDamaged));
        Assert.False(SaveGameManager.CanTakeBack);
        FileFolder.Reading = null;
        FileFolder.Changing = null;
        Assert.Equal(!isAway, DataFolder.Exists(FileName + ".damaged"));
        // A bad file was set aside for good, so the backup's 10 remain; once an absent disk is
        // back, the file itself is read and gives 20. The second start shows that this lasts.
        for (var start = 0; start < 2; start++)
        {
            Restart();
            Assert.Equal((isAway ? 20 : 10, false), (SaveGameManager.Coins, SaveGameManager.WasDamaged));
        }
    }

    [Theory]
    [InlineData("challenges"), InlineData("transactions")]
    public void A_damaged_entry_without_a_backup_costs_no_coins(string table)
    {
        SaveGameManager.AddCoinsToCurrentDevice(10);
        SaveGameManager.AddRewardItem("hat", 1);
        var profile = Game.ToHashtable();
        if (table == "challenges") profile[table] = new Dictionary<string, object?> { ["jump"] = 1 };
        else ((List<object?>)profile[table]!).Add("no transaction");
        DataFolder.Write(FileName, CompressionUtils.CompressTextGzip(Json.Write(profile)));
        Restart();
        Assert.Equal((10, 1), (SaveGameManager.Coins, SaveGameManager.GetItem("hat").Count));
        SaveGameManager.Save();
        Restart();
        Assert.Equal(10, SaveGameManager.Coins);
    }

    /// <summary>The folder as a kill would leave it, before each step that changes the disk.</summary>
    List<string> RememberMoments()
    {
        var moments = new List<string>();
        FileFolder.Changing = () =>
        {
            var moment = Platform.DataPath + "-" + moments.Count;
            Directory.CreateDirectory(moment);
            foreach (var file in Directory.GetFiles(Platform.DataPath))
            {
                // A new file is cut off at its beginning.
                var copy = Path.Combine(moment, Path.GetFileName(file));
                if (file.EndsWith(".new", StringComparison.Ordinal)) File.Create(copy).Close();
                else File.Copy(file, copy);
            }
            moments.Add(moment);
        };
        return moments;
    }

    void CheckMoments(List<string> moments, int coins)
    {
        // A save in the background still adds to the list.
        DataFolder.Finish();
        var (path, count) = (Platform.DataPath, moments.Count);
        // Taken away before the restarts, whose own writes would otherwise add to the list while
        // it is walked through.
        FileFolder.Changing = null;
        foreach (var moment in moments)
        {
            Platform.DataPath = moment;
            // The first start may have to recover; the second shows that what it left on disk can
            // be loaded too.
            for (var start = 0; start < 2; start++)
            {
                Restart();
                Assert.Equal(coins, SaveGameManager.Coins);
            }
            Runtime.Stop();
            Directory.Delete(moment, recursive: true);
        }
        Platform.DataPath = path;
        // A count below 4 would mean that hardly a step was caught and the loop above had little
        // or nothing to check.
        Assert.InRange(count, 4, 20);
    }

    [Fact]
    public void A_save_and_a_recovery_can_be_killed_at_every_step()
    {
        SaveGameManager.AddCoins(10);
        SaveGameManager.Save();
        // The second save carries the same 10 coins, so the answer is the same whether a kill
        // leaves the old file or the new one. Asking for the file waits until the first save is
        // over and keeps its steps out of the list.
        SaveGameManager.AddExternalModification();
        DataFolder.Exists(FileName);
        var moments = RememberMoments();
        SaveGameManager.Save();
        DataFolder.Exists(FileName);
        CheckMoments(moments, 10);

        Restart();
        // Now the backup has to take the place of a ruined file. NextGame comes before the hook so
        // that only the recovery is recorded.
        DataFolder.Write(FileName, "nonsense"u8);
        NextGame();
        moments = RememberMoments();
        Make<SaveGameManager>();
        CheckMoments(moments, 10);
    }

    /// <summary>
    /// Exists waits for a save under way, which the lock would otherwise disturb. FileShare.None
    /// then keeps others from opening the file until the caller disposes the stream.
    /// </summary>
    FileStream Hold(string name)
    {
        Assert.True(DataFolder.Exists(name));
        return new(Path.Combine(Platform.DataPath, name), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
    }

    [Fact]
    public async Task A_file_that_somebody_holds_for_a_moment_is_waited_for()
    {
        SaveGameManager.AddCoins(10);
        SaveGameManager.Save();
        NextGame();
        FileFolder.PauseBetweenTries = 20;
        var holder = Hold(FileName);
        var release = Task.Delay(200).ContinueWith(_ => holder.Dispose(), TaskScheduler.Default);
        Make<SaveGameManager>();
        Assert.Equal((10, false), (SaveGameManager.Coins, SaveGameManager.IsStandIn));
        await release;
    }

    /// <summary>
    /// The newest file holds 100 - 90 = 10 coins and a hat, its backup 100 and no hat. Meanwhile
    /// the player gets to 0 + 30 - 25 = 5 with both files held, or to 100 + 30 - 125 = 5 on the
    /// backup. On top of the newest file this gives 10 + 30 - 25 = 15, or 10 + 30 - 125, which is
    /// below zero and ends at 0.
    /// </summary>
    [Theory]
    [InlineData(true, true), InlineData(true, false), InlineData(false, true), InlineData(false, false)]
    public void What_could_not_be_read_comes_back_and_what_was_earned_meanwhile_comes_on_top(bool isBackupHeld, bool isSameGame)
    {
        SaveGameManager.AddCoinsToCurrentDevice(100);
        SaveGameManager.Save();
        SaveGameManager.CoinBuyItem(90, "hat", 1);
        SaveGameManager.SetString("face", "own");
        SaveGameManager.Save();
        var newest = DataFolder.Read(FileName);
        using (Hold(FileName))
        using (isBackupHeld ? Hold(FileName + ".bak") : null)
        {
            Restart();
            Assert.Equal((isBackupHeld ? 0 : 100, true, false), (SaveGameManager.Coins, SaveGameManager.IsStandIn, SaveGameManager.CanTakeBack));
            SaveGameManager.SetString("face", "of a stranger");
            SaveGameManager.AddCoinsToCurrentDevice(30);
            SaveGameManager.CoinBuyItem(isBackupHeld ? 25 : 125, "scarf", 1);
            SaveGameManager.Save();

            // For longer than one game, even.
            Restart();
            Assert.Equal((5, 1), (SaveGameManager.Coins, SaveGameManager.GetItem("scarf").Count));
            SaveGameManager.AddTokens(2);
        }
        Assert.Equal(newest, DataFolder.Read(FileName));
        var moments = RememberMoments();
        if (isSameGame) SaveGameManager.TakeBack();
        else Restart();

        // With the backup he had coins to spend that were spent already: all that he has left is taken for it.
        var coins = isBackupHeld ? 15 : 0;
        Assert.Equal((coins, 2, 1, 1), (SaveGameManager.Coins, SaveGameManager.Tokens, SaveGameManager.GetItem("hat").Count, SaveGameManager.GetItem("scarf")
            .Count));
        Assert.Equal((false, "own"), (SaveGameManager.IsStandIn, SaveGameManager.GetString("face")));
        SaveGameManager.Save();
        Assert.DoesNotContain(DataFolder.Names, name => name.Contains("meanwhile") || name.Contains("damaged"));
        CheckMoments(moments, coins);
    }

    [Fact]
    public void On_a_full_disk_nobody_begins_again_with_less_than_he_has()
    {
        SaveGameManager.AddCoins(100);
        SaveGameManager.Save();
        using (Hold(FileName)) Restart();
        SaveGameManager.AddCoinsToCurrentDevice(5);
        FileFolder.Changing = static () => throw new IOException("No room.");
        SaveGameManager.Save();
        DataFolder.Finish();
        // Taking back is refused until the 5 have been written, and calling it anyway leaves the
        // balance alone.
        Assert.Equal((false, true), (SaveGameManager.CanTakeBack, DataFolder.CannotWrite));
        SaveGameManager.TakeBack();
        Assert.Equal(5, SaveGameManager.Coins);

        FileFolder.Changing = null;
        SaveGameManager.Save();
        DataFolder.Finish();
        Assert.Equal((true, false), (SaveGameManager.CanTakeBack, DataFolder.CannotWrite));
        SaveGameManager.TakeBack();
        Assert.Equal(105, SaveGameManager.Coins);
    }

    [Fact]
    public void What_was_earned_last_is_kept_when_somebody_holds_the_file_until_the_game_has_ended()
    {
        SaveGameManager.AddCoinsToCurrentDevice(100);
        SaveGameManager.Save();
        Frames(1);
        using (Hold(FileName))
        {
            SaveGameManager.AddCoinsToCurrentDevice(50);
            SaveGameManager.CoinBuyItem(120, "hat", 1);
            // The game ends while the file is held, so the 50 earned and 120 spent must wait in a
            // file of their own. The next game folds them in: 100 + 50 - 120 = 30.
            NextGame();
        }
        Restart();
        Assert.Equal((30, 1, false), (SaveGameManager.Coins, SaveGameManager.GetItem("hat").Count, SaveGameManager.IsStandIn));
        SaveGameManager.Save();
        Assert.DoesNotContain(DataFolder.Names, name => name.Contains("meanwhile"));
    }

    [Fact]
    public void A_computer_keeps_its_number_while_that_cannot_be_read()
    {
        var id = UUIDUtils.GetUniqueDeviceId();
        // A new game has to read the number from its file. While that is held another one is given
        // out, but it is neither stored nor remembered, so the next call returns the old one.
        NextGame();
        using (Hold("device.id")) Assert.NotEqual(id, UUIDUtils.GetUniqueDeviceId());
        Assert.Equal(id, UUIDUtils.GetUniqueDeviceId());
    }

    [Fact]
    public void What_could_not_be_written_is_saved_once_there_is_room()
    {
        // A directory of this name keeps the save from creating its new file. The failed save
        // leaves the profile marked as changed, and so the later Save writes although nothing was
        // earned since.
        var obstacle = Directory.CreateDirectory(Path.Combine(Platform.DataPath, FileName + ".new"));
        SaveGameManager.AddCoins(10);
        SaveGameManager.Save();
        Assert.False(DataFolder.Exists(FileName));
        Assert.True(DataFolder.CannotWrite && SaveGameManager.IsModified);
        obstacle.Delete();
        SaveGameManager.Save();
        Restart();
        Assert.Equal((10, false), (SaveGameManager.Coins, DataFolder.CannotWrite));
    }

    [Fact]
    public void A_disk_that_was_full_while_somebody_held_the_file_leaves_neither_a_warning_nor_a_file()
    {
        Earn();
        using (Hold(FileName))
        {
            // This one ends up in a file beside the held one, and the next fails altogether. A
            // later save that goes through must clear the warning and remove the side file.
            Earn();
            FileFolder.Changing = static () => throw new IOException("No room.");
            Earn();
            FileFolder.Changing = null;
            Assert.True(DataFolder.CannotWrite);
        }
        Earn();
        Assert.False(DataFolder.CannotWrite || DataFolder.Names.Any(static name => name.Contains("meanwhile")));

        static void Earn()
        {
            SaveGameManager.AddCoins(10);
            SaveGameManager.Save();
            DataFolder.Finish();
        }
    }

    [Fact]
    public void Without_any_readable_file_a_new_player_begins()
    {
        DataFolder.Write(FileName, "nonsense"u8);
        Restart();
        Assert.Equal((0, "skier"), (SaveGameManager.Coins, SaveGameManager.LocalPlayerName));
        SaveGameManager.AddCoins(3);
        SaveGameManager.Save();
        Restart();
        Assert.Equal(3, SaveGameManager.Coins);
    }

    [Fact]
    public void The_scramble_undoes_itself_at_any_length()
    {
        foreach (var length in (int[])[0, 7, 10, 16, 119, 500])
        {
            var bytes = Enumerable.Range(0, length).Select(i => (byte)i).ToArray();
            // Both methods work in the array itself, so the comparison needs a copy. At length 0
            // there is nothing to change, and the check for a difference is left out.
            var mixed = (byte[])bytes.Clone();
            SaveGame.MixUpData(mixed);
            if (length > 0) Assert.NotEqual(bytes, mixed);
            SaveGame.UnmixUpData(mixed);
            Assert.Equal(bytes, mixed);
        }
    }

    // ---- progress ----

    [Fact]
    public void The_latest_five_names_are_kept_once_each()
    {
        // The second b moves to the front instead of standing twice: b, e, d, c, a. Then f pushes
        // out a, the oldest.
        foreach (var name in (string[])["a", "b", "c", "d", "e", "b"]) SaveGameManager.AddRecentPlayerName(name);
        Game.ClearIsModified();
        SaveGameManager.AddRecentPlayerName("f");
        Assert.Equal(["f", "b", "e", "d", "c"], SaveGameManager.RecentPlayerNames);
    }

    [Fact]
    public void Event_rewards_begin_anew_with_the_first_of_a_list()
    {
        // The reward numbered 0 clears the list, so old goes. Modifying number 0 updates its sign
        // count, and modifying number 1, which is missing by then, adds it.
        SaveGameManager.AddEventReward(new SaveEventRewardData(1, "old", "x", 3, "hat", 1));
        SaveGameManager.AddEventReward(new SaveEventRewardData(0, "new", "x", 3, "hat", 1));
        var data = new SaveEventRewardData(0, "new", "x", 3, "hat", 1) { signTimes = 2 };
        SaveGameManager.ModifyEventRewardData(data);
        Assert.Equal(2, Assert.Single(SaveGameManager.GetEventRewardData()).SignTimes);
        SaveGameManager.ModifyEventRewardData(new SaveEventRewardData(1, "second", "x", 3, "hat", 1) { signTimes = 1 });
        Assert.Equal(2, SaveGameManager.GetEventRewardData().Count);
    }

    [Fact]
    public void What_has_no_record_answers_no()
    {
        Assert.False(SaveGameManager.AddLeaderboardEntry("none", new SaveGameLeaderboardEntry()));
        Assert.False(SaveGameManager.GetMedalIsFinalised("none", "gold") || SaveGameManager.GetStartingMountIsFinalised("none", "yeti"));
        Assert.Null(SaveGameManager.CreateMedal("none", "gold"));
        SaveGameManager.UpdateBestDistance("none", 5);
        Assert.Equal(0, SaveGameManager.GetBestDistance("none"));
        Assert.False(SaveGameManager.IsModified);
    }

    [Fact]
    public void The_figures_of_a_run_in_one_line()
    {
        var text = SaveGameManager.GenerateScoreExtraData(500, 255, 61.9f, 10, 0, false, 0, 3, 1);
        // Figures are in hexadecimal: 255 gives FF, 61.9 is cut to 61 and gives 3D, 10 gives A.
        // The false flag becomes N.
        Assert.Matches("^1[0-9A-F]+-FF-3D-A-0-N-0-3-1[0-9A-F]+-" + AppInfo.Version + "$", text);
        Assert.NotEqual(text, SaveGameManager.GenerateScoreExtraData(501, 255, 61.9f, 10, 0, false, 0, 3, 1));
    }

    [Fact]
    public void An_account_cannot_lead_out_of_the_data_folder()
    {
        SaveGameManager.AddCoins(10);
        SaveGameManager.Save();
        // The next start takes the account from the preferences and begins another profile, hence
        // 0 coins. Its file lies inside the data folder under a name of over 60 characters, so
        // default.savegame, with 16, cannot be mistaken for it.
        SaveGameManager.setGamePath("../../secret");
        Preferences.Save();
        Restart();
        Assert.Equal(0, SaveGameManager.Coins);
        SaveGameManager.AddCoins(1);
        SaveGameManager.Save();
        Assert.Contains(DataFolder.Names, n => n.EndsWith(".savegame") && n.Length > 60);
    }

    // ---- a copy from elsewhere ----

    [Fact]
    public void Two_copies_fold_into_one_without_losing_money()
    {
        SaveGameManager.AddCoinsToCurrentDevice(300);
        SaveGameManager.Save();
        var elsewhere = new SaveGame();
        Assert.True(elsewhere.Load(Game.CompressedBytes!));
        elsewhere.SetId("me");
        elsewhere.AddTokens(2, "there");
        elsewhere.SetProperty("runs", 5);

        // Here the player earned, spent what he had and was given more.
        SaveGameManager.AddCoinsToCurrentDevice(200);
        SaveGameManager.RemoveCoins(450);
        SaveGameManager.AddCoins(100, "here");
        SaveGameManager.SetProperty("runs", 3);

        // Here the player has 300 + 200 - 450 + 100 = 150, and the 300 that both copies share
        // count once. The tokens come from the other copy, and of the runs 5 and 3 the 5 stays.
        // Applying the same changes again finds nothing new.
        elsewhere.ApplyLocalChanges(Game);
        Assert.Equal((150, 2, 5), (elsewhere.Coins, elsewhere.Tokens, elsewhere.GetProperty("runs")));
        elsewhere.ClearIsModified();
        elsewhere.ApplyLocalChanges(Game);
        Assert.False(elsewhere.IsModified);
    }

    [Fact]
    public void What_is_taken_from_elsewhere_in_place_of_the_own_one_is_not_added_to_it()
    {
        SaveGameManager.AddCoinsToCurrentDevice(300);
        SaveGameManager.Save();
        var elsewhere = new SaveGame();
        elsewhere.AddCoins(7, "there");
        // Replaces the profile instead of folding the two together, so the 300 must not return as
        // local changes at the next start.
        SaveGameManager.OverwriteLocalWithDownloadedSaveGame(new() { SaveGame = elsewhere });
        Restart();
        Assert.Equal(7, SaveGameManager.Coins);
    }
}
