/*
 * Checks that coins, goods, challenge counts, the player's name and settings come through when the
 * save file is locked, unreadable or away with its whole folder. Open builds the managers of one
 * game, Restart ends that game and starts the next, and Hold locks a file with a stream of its
 * own. The tests play through the static SaveGameManager, keep their own account in local
 * variables and compare the two after a new start. DataFolder.Finish has to come before a file is
 * locked or the folder is moved, so Earn and Hold call it themselves.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>A player whose file is held now and then ends up with what he would have had otherwise.</summary>
public sealed class StandInTests : GameTest
{
    /// <summary>The newest state lies beside the file that somebody held when the game ended.</summary>
    const string FileName = "default.savegame", Newest = FileName + ".meanwhile0", Settings = "preferences.json";

    /// <summary>
    /// Open prices the goods from this table and Left works out the expected balance from it, so a
    /// changed price reaches both sides.
    /// </summary>
    static readonly (string Name, int Price)[] s_goods = [("Item_hat", 30), ("Item_scarf", 20), ("mountain", 100)];

    /// <summary>
    /// The one thing here that adds up: bought once on each side of a held file it counts 2
    /// afterwards, while a hat bought twice stays one hat.
    /// </summary>
    sealed class Matches : Item_Booster
    {
        protected override bool CanBeBoughtAgain => true;
    }

    /// <summary>
    /// The key is the name that was asked for, not the one found on disk, since Newest may match a
    /// longer name. An entry means that the lock is in force, which the random test relies on to
    /// toggle it.
    /// </summary>
    readonly Dictionary<string, FileStream> m_held = [];

    public StandInTests() => Open();

    /// <summary>
    /// SaveGameManager is made last, when the goods and the two challenges it is asked about
    /// already exist.
    /// </summary>
    static void Open()
    {
        Make<AnalyticsManager_None>();
        var goods = s_goods.Select(static thing => Thing<Item_Costume>(thing.Name, thing.Price)).ToList<Item>();
        // Both goals stay out of reach: 30 steps of 3 jumps make at most 90, and coins for "best"
        // stay below 100. Only "jumps" counts over multiple runs, so one value is expected to add
        // up and the other to keep its maximum.
        goods[0].challenges =
        [
            Goal<Challenge_Jump>("jumps", static goal => goal.countRequirements = new() { count = 999, persistentMode = Challenge_Count.PersistentMode.MultipleRuns }),
            Goal<Challenge_Jump>("best", static goal => goal.countRequirements = new() { count = 999 }),
        ];
        goods.Add(Thing<Matches>("matches", 100));
        // The set costs 40, less than hat and scarf for 30 and 20. The last test with purchases
        // needs that difference to see what a hat he has already is worth.
        goods.Add(Thing<Item_Collection>("outfit", 40, """{"items": [{"itemid": "Item_hat", "count": 1}, {"itemid": "Item_scarf", "count": 1}]}"""));
        Make<ItemManager>().itemSets = [new() { name = "goods", itemsList = goods }];
        Make<SaveGameManager>();
    }

    static T Thing<T>(string name, int price, string rewards = "") where T : Item, new()
    {
        var thing = SceneObject.NewTemplate(name).Add<T>();
        thing.ownValueData = new() { Name = name, CoinCost = price, Rewards = rewards };
        return thing;
    }

    static T Goal<T>(string name, Action<T> set) where T : Challenge, new()
    {
        var goal = SceneObject.NewTemplate(name).Add<T>();
        set(goal);
        return goal;
    }

    /// <param name="faults">How often the disk fails to read each file before it can.</param>
    void Restart(int faults = 0)
    {
        // The old game ends before the faults are set, so they strike the reads of the new start
        // and not the last work of the old one.
        NextGame();
        var left = new Dictionary<string, int>();
        FileFolder.Reading = path =>
        {
            // Each path has its own count. With faults = 2 the first read finds 2 and fails, the
            // second finds 1 and fails, the third finds 0 and goes through, and later ones find
            // negative numbers and go through as well.
            var count = left.GetValueOrDefault(path, faults);
            left[path] = count - 1;
            if (count > 0) throw new IOException("Try again.", FileFolder.DiskError);
        };
        Open();
        FileFolder.Reading = null;
    }

    /// <summary>
    /// Ends an earlier lock on the same name first, so asking twice does not collide with itself.
    /// If no such file exists nothing is locked and no entry is made, and the next toggle tries
    /// again.
    /// </summary>
    void Hold(bool isHeld, string name = FileName)
    {
        if (m_held.Remove(name, out var holder)) holder.Dispose();
        DataFolder.Finish();
        // Newest is matched by its beginning, other names exactly. FileShare.None then refuses
        // every further opening of the file, for reading too, until the stream is disposed.
        if (isHeld && DataFolder.Names.FirstOrDefault(file => file == name || (name == Newest && file.StartsWith(name, StringComparison.Ordinal))) is { } found)
            m_held[name] = new(Path.Combine(Platform.DataPath, found), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
    }

    /// <summary>
    /// The seed fixes the whole order of steps, so a failing case can be run again by its number.
    /// </summary>
    public static IEnumerable<object[]> Seeds => Enumerable.Range(0, 30).Select(static seed => new object[] { seed });

    [Theory, MemberData(nameof(Seeds))]
    public void In_whatever_order_he_earns_buys_and_starts_again_he_has_the_same_in_the_end(int seed)
    {
        var chance = new Random(seed);
        // earned is not reduced by purchases. What is left is worked out from owned, so something
        // bought twice is paid for once.
        int earned = 0, jumps = 0, best = 0, track = 0;
        var ownName = "skier";
        var owned = new HashSet<string>();
        for (var step = 0; step < 30; step++)
        {
            // The numbers run from 0 to 11. Earning and buying have two each and come twice as
            // often as the rest, and 11 starts a new game with up to 2 faults per file.
            switch (chance.Next(12))
            {
                case 0 or 1:
                    var coins = chance.Next(100);
                    (earned, jumps, best) = (earned + coins, jumps + 3, Math.Max(best, coins));
                    SaveGameManager.AddCoinsToCurrentDevice(coins);
                    SaveGameManager.SetChallengeValue("jumps", SaveGameManager.GetChallengeValue("jumps") + 3);
                    SaveGameManager.SetChallengeValue("best", Math.Max(SaveGameManager.GetChallengeValue("best"), coins));
                    break;
                case 2 or 3:
                    // What he has he buys once more as long as it is out of sight, but never what his own coins would not pay for.
                    var (name, price) = s_goods[chance.Next(s_goods.Length)];
                    // Three reasons to buy nothing: the game shows the thing already, the game
                    // sees too few coins, or the true account would go below zero. With 100 earned
                    // and the hat owned 70 are left, so the mountain for 100 is passed over even
                    // if the game shows more.
                    if (SaveGameManager.GetItem(name).Count > 0 || price > SaveGameManager.Coins || (price > Left() && !owned.Contains(name))) break;
                    SaveGameManager.CoinBuyItem(price, name, 1);
                    owned.Add(name);
                    break;
                case 4: SaveGameManager.Save(); break;
                case 5: Hold(!m_held.ContainsKey(FileName)); break;
                // Comes at any moment, also while the files are still held, and must do no harm
                // then.
                case 6: SaveGameManager.TakeBack(); break;
                case 7:
                    // The step makes each new name different, so an older one that wins over a
                    // newer one is noticed.
                    ownName = "Eve " + step;
                    SaveGameManager.AddRecentPlayerName(ownName);
                    SaveGameManager.LocalPlayerName = ownName;
                    break;
                case 8: Hold(!m_held.ContainsKey(Newest), Newest); break;
                case 9: Hold(!m_held.ContainsKey(Settings), Settings); break;
                case 10: Preferences.SetInt("track", track = step, isChosen: true); break;
                default: Restart(chance.Next(3)); break;
            }
        }
        // While a lock remains its file cannot be read or replaced, and the comparison below would
        // miss what lies in it.
        foreach (var name in (string[])[FileName, Newest, Settings]) Hold(false, name);
        // The second start shows whether the first one has counted something that the next counts
        // again.
        for (var start = 0; start < 2; start++)
        {
            Restart();
            Assert.All(s_goods, thing => Assert.Equal(owned.Contains(thing.Name) ? 1 : 0, SaveGameManager.GetItem(thing.Name).Count));
            Assert.Equal((Left(), jumps, best, ownName, track), (SaveGameManager.Coins, SaveGameManager.GetChallengeValue("jumps"),
                SaveGameManager.GetChallengeValue("best"), SaveGameManager.LocalPlayerName, Preferences.GetInt("track")));
        }

        int Left() => earned - s_goods.Sum(thing => owned.Contains(thing.Name) ? thing.Price : 0);
    }

    /// <summary>
    /// One ride: coins, one more jump, a save, and the wait for it. After the return a test may
    /// lock or move the files at once.
    /// </summary>
    static void Earn(int coins)
    {
        SaveGameManager.AddCoinsToCurrentDevice(coins);
        SaveGameManager.SetChallengeValue("jumps", SaveGameManager.GetChallengeValue("jumps") + 1);
        SaveGameManager.Save();
        DataFolder.Finish();
    }

    /// <summary>A folder that is away fails like a disk with bad spots, and is often back with the very next question.</summary>
    [Fact]
    public void A_folder_that_comes_back_during_the_start_or_later_has_lost_nothing()
    {
        // Each file is asked for so often. The last time is among the moments.
        const int PerFile = Disk.Tries + 1;
        // Without this the many failed reads would each cost a real pause.
        FileFolder.PauseBetweenTries = 0;
        var away = Platform.DataPath + "-away";
        int questions = -1, rides = 0;
        // Each round lets the folder return later in the start. A start that asks fewer questions
        // than moment leaves questions at 0 or more, and that round is the last.
        for (var moment = PerFile / 3 - 1; questions < 0; moment += PerFile / 3)
        {
            // What was saved last lies beside the file.
            Preferences.SetInt("track", moment, isChosen: true);
            Ride();
            Hold(true);
            Ride();
            // The game has to be over and the lock released before the folder can be moved away.
            NextGame();
            Hold(false);
            Directory.Move(Platform.DataPath, away);
            // Reads are counted below, but changes fail as long as the folder is away.
            FileFolder.Changing = static () => throw new IOException("Away.", FileFolder.DiskError);
            questions = moment;
            FileFolder.Reading = _ =>
            {
                if (questions < 0) return;
                // With questions = 2 the first two reads fail, the third brings the folder back
                // and still fails, and the fourth goes through. So a read can fail although the
                // folder is there again.
                if (questions-- == 0) ComeBack();
                throw new IOException("Away.", FileFolder.DiskError);
            };
            Open();
            // The start is through and the folder still away: it returns during the game instead.
            if (questions >= 0) ComeBack();
            FileFolder.Reading = null;
            Ride();
            // What lies beside the file has to be taken in by the running game at even moments and
            // by a new start at odd ones.
            if (moment % 2 == 0) SaveGameManager.TakeBack();
            else Restart();
            Assert.Equal((rides * 10, rides, moment), (SaveGameManager.Coins, SaveGameManager.GetChallengeValue("jumps"), Preferences.GetInt("track")));
            Assert.DoesNotContain(DataFolder.Names, static name => name.Contains("damaged"));
        }

        void Ride()
        {
            Earn(10);
            rides++;
        }

        void ComeBack()
        {
            FileFolder.Changing = null;
            // Not recursive, so it throws if the game has written anything into a folder of its
            // own meanwhile. Directory.Move needs the target to be gone.
            if (Directory.Exists(Platform.DataPath)) Directory.Delete(Platform.DataPath);
            Directory.Move(away, Platform.DataPath);
        }
    }

    /// <summary>Without the drive there is no folder, and he begins as a new player.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(5)]
    public void A_drive_that_is_plugged_in_after_the_start_keeps_what_it_holds(int savesBefore)
    {
        // These lines put 510 coins, 2 jumps and one drink on the drive before it goes.
        Earn(500);
        SaveGameManager.SetProperty("drink", 1);
        Earn(10);
        NextGame();
        var drive = Platform.DataPath + "-drive";
        Directory.Move(Platform.DataPath, drive);
        Open();
        for (var save = 0; save < savesBefore; save++) Earn(1);
        // A game that has saved nothing has made no folder, and deleting a missing one would
        // throw.
        if (savesBefore > 0) Directory.Delete(Platform.DataPath, recursive: true);
        Directory.Move(drive, Platform.DataPath);
        var held = Progress();

        // Scanners like to look at new drives.
        Hold(true);
        Earn(1);
        Hold(false);
        for (var save = 1; save < 3; save++) Earn(1);
        // Three saves of a game that began without the drive must leave both files on it as they
        // were, byte for byte.
        Assert.Equal(held, Progress());
        for (var start = 0; start < 2; start++)
        {
            Restart();
            // 510 from the drive, 3 from the rides after its return and 1 for each save before.
            // The jumps add up likewise: 2 + 3 + savesBefore.
            Assert.Equal((513 + savesBefore, 5 + savesBefore, 1), (SaveGameManager.Coins, SaveGameManager.GetChallengeValue("jumps"),
                SaveGameManager.GetProperty("drink")));
        }

        // Hex text makes the tuples compare by content, since arrays inside them would be compared
        // by reference. A missing file makes the conversion throw and fails the test.
        static (string, string) Progress() =>
            (Convert.ToHexString(DataFolder.Read(FileName)!), Convert.ToHexString(DataFolder.Read(FileName + ".bak")!));
    }

    /// <summary>Without it the game finds what it has left in the folder below on another morning.</summary>
    [Fact]
    public void A_drive_that_is_late_every_morning_keeps_what_it_holds_and_gets_the_rest()
    {
        Earn(4600);
        string drive = Platform.DataPath + "-drive", below = Platform.DataPath + "-below";
        // Begins at 1, because the 4600 coins came with a jump of their own. The first morning
        // ends with 4 rides and so 4630 coins.
        var rides = 1;
        for (var morning = 0; morning < 4; morning++)
        {
            NextGame();
            Directory.Move(Platform.DataPath, drive);
            // The folder below returns with rides that an earlier morning has already added to the
            // drive. They must not be added again.
            if (morning > 0) Directory.Move(below, Platform.DataPath);
            Open();
            Ride();
            if (morning == 0) Restart();
            Ride();
            // The drive changes places with the folder below while the game is running, and the
            // rides that follow are saved with the drive in place.
            Directory.Move(Platform.DataPath, below);
            Directory.Move(drive, Platform.DataPath);
            for (var ride = 0; ride <= morning; ride++) Ride();
            Restart();
            Assert.Equal((4600 + (rides - 1) * 10, rides), (SaveGameManager.Coins, SaveGameManager.GetChallengeValue("jumps")));
        }

        void Ride()
        {
            Earn(10);
            rides++;
        }
    }

    /// <summary>
    /// False lets a game that has read the file go on beside it, true lets one that was started
    /// with the file held do so.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_lies_beside_a_held_file_can_be_held_as_well(bool isStandIn)
    {
        Earn(10);
        Hold(true);
        if (isStandIn) Restart();
        Earn(10);
        var beside = DataFolder.Names.Single(static name => name.StartsWith(FileName + ".meanwhile", StringComparison.Ordinal));
        // A directory under this name keeps the file beside from being replaced, so the third ride
        // needs yet another place.
        var obstacle = Directory.CreateDirectory(Path.Combine(Platform.DataPath, beside + ".new"));
        Earn(10);
        NextGame();
        Hold(false);
        obstacle.Delete();
        Restart();
        Assert.Equal((30, 3), (SaveGameManager.Coins, SaveGameManager.GetChallengeValue("jumps")));
        Earn(10);
        // Once everything is taken in, the next save has to leave nothing beside the file.
        Assert.DoesNotContain(DataFolder.Names, static name => name.Contains("meanwhile"));
    }

    /// <summary>They know the record of another game, in which he must not go on earning.</summary>
    [Fact]
    public void Settings_that_come_back_with_the_drive_cost_no_coins()
    {
        Earn(100);
        NextGame();
        var drive = Platform.DataPath + "-drive";
        Directory.Move(Platform.DataPath, drive);
        Open();
        Earn(1);
        for (var start = 0; start < 2; start++)
        {
            NextGame();
            Hold(true, Settings);
            Open();
            Earn(1);
        }
        Hold(false, Settings);
        // The three rides without the drive now live on in the running game, which has to bring
        // them to the drive: 100 + 3 + 50 makes 153.
        Directory.Delete(Platform.DataPath, recursive: true);
        Directory.Move(drive, Platform.DataPath);
        SaveGameManager.TakeBack();
        Earn(50);
        Restart();
        Assert.Equal((153, 5), (SaveGameManager.Coins, SaveGameManager.GetChallengeValue("jumps")));
    }

    /// <summary>Its folder fails or is missing, from one moment of the start to another of the game. Without one the game may make a new one meanwhile.</summary>
    [Theory, MemberData(nameof(Seeds))]
    public void In_whatever_order_a_drive_comes_and_goes_nothing_is_lost_or_counts_twice(int seed)
    {
        var chance = new Random(seed);
        var away = Platform.DataPath + "-away";
        int state = 0, next = 0, questions = -1, rides = 0;
        Ride();
        for (var start = 0; start < 8; start++)
        {
            // The ride with the drive in place comes before the game ends, because Change deletes
            // the folder made meanwhile and the running game has to hand over what was in it.
            Change(0);
            Ride();
            NextGame();
            FileFolder.PauseBetweenTries = 0;
            FileFolder.Reading = _ =>
            {
                // The change comes before the answer, so the read that sets it off is answered by
                // the new state. A negative count goes on falling and sets nothing off.
                if (questions-- == 0) Change(next);
                Answer();
            };
            FileFolder.Changing = Answer;
            // On a failing folder the change falls after 0 to 5 times half of Disk.Tries reads, in
            // the middle of the repeated attempts or between them. Otherwise it falls on the first
            // or second read.
            Change(chance.Next(3));
            (questions, next) = (state == 1 ? chance.Next(6) * Disk.Tries / 2 : chance.Next(2), chance.Next(3));
            Open();
            // A change that the start did not reach is called off, or a later read would set it
            // off.
            questions = -1;
            for (var step = chance.Next(8); step > 0; step--)
            {
                if (chance.Next(2) == 0) Ride();
                else Change(chance.Next(3));
                if (chance.Next(3) == 0) SaveGameManager.TakeBack();
            }
        }
        Change(0);
        Ride();
        Restart();
        Assert.Equal((rides * 10, rides), (SaveGameManager.Coins, SaveGameManager.GetChallengeValue("jumps")));

        void Ride()
        {
            Earn(10);
            rides++;
        }

        void Answer()
        {
            if (state == 1) throw new IOException("Away.", FileFolder.DiskError);
        }

        // 0: it is there, 1: it fails, 2: it is missing.
        void Change(int to)
        {
            // Saves under way have to land in the folder of the old state before it moves. Going
            // between 1 and 2 moves nothing, as the folder is away in both.
            DataFolder.Finish();
            if (state == 0 && to != 0) Directory.Move(Platform.DataPath, away);
            if (state != 0 && to == 0)
            {
                if (Directory.Exists(Platform.DataPath)) Directory.Delete(Platform.DataPath, recursive: true);
                Directory.Move(away, Platform.DataPath);
            }
            state = to;
        }
    }

    [Fact]
    public void A_new_players_own_drive_that_was_unplugged_for_a_while_is_no_strangers()
    {
        Earn(10);
        var older = DataFolder.Read(FileName)!;
        Earn(10);
        // The file is set back by one ride, like a drive that missed it. The running game still
        // knows that ride and has to save it again.
        DataFolder.Write(FileName, older);
        Earn(10);
        Hold(true);
        Earn(10);
        Hold(false);

        // Nor is what a bad spot has spoilt.
        FileFolder.PauseBetweenTries = 0;
        // Names with an ending such as .bak can still be read. Restart puts its own hook in place
        // of this one, so the bad spot is gone at the next start.
        FileFolder.Reading = static path => { if (path.EndsWith(FileName, StringComparison.Ordinal)) throw new IOException("A bad spot.", FileFolder.DiskError); };
        Earn(10);
        Restart();
        Assert.Equal((50, 5), (SaveGameManager.Coins, SaveGameManager.GetChallengeValue("jumps")));
    }

    /// <summary>Without the backup he plays as a stranger, who has nothing.</summary>
    [Fact]
    public void What_he_has_already_costs_nothing_and_what_helps_once_is_there_twice()
    {
        SaveGameManager.AddCoinsToCurrentDevice(1000);
        Buy("Item_hat", "matches");
        DataFolder.Finish();
        // With the file held and the backup gone, the next start finds nothing of his.
        DataFolder.Delete(FileName + ".bak");
        Hold(true);
        Restart();
        SaveGameManager.AddCoinsToCurrentDevice(1000);
        Buy("matches", "outfit");
        Hold(false);
        SaveGameManager.TakeBack();
        // Plain addition would leave 870 + 860 = 1730. The hat in the outfit was his already, so
        // 20 of the outfit's 40 come back and 1750 remain. Both matches are paid for and both
        // count.
        Assert.Equal((2000 - 30 - 200 - 20, 2), (SaveGameManager.Coins, SaveGameManager.GetItem("matches").Count));

        static void Buy(params string[] names)
        {
            foreach (var name in names) Assert.True(ItemManager.Instance!.GetItem(name)!.Buy());
        }
    }

    [Fact]
    public void What_a_damaged_file_says_it_knows_is_looked_at_all_the_same()
    {
        SaveGameManager.AddCoinsToCurrentDevice(10);
        SaveGameManager.Save();
        DataFolder.Finish();
        Hold(true);
        Restart();
        SaveGameManager.AddCoinsToCurrentDevice(5);
        Restart();
        Hold(false);
        var standIn = DataFolder.Names.Single(static name => name.Contains("meanwhile"));
        // The file claims to have counted the one beside it, but its list of devices holds a bare
        // number. The claim must not hide the 5 coins that were earned beside it.
        DataFolder.Write(FileName, CompressionUtils.CompressTextGzip($"{{\"folded_in\": [\"{standIn}\"], \"devices\": [7]}}"));
        Restart();
        Assert.Equal(5, SaveGameManager.Coins);
    }

    [Fact]
    public void A_save_game_from_elsewhere_deletes_no_other_files()
    {
        DataFolder.Write("photo.png", [1]);
        DataFolder.Write(FileName, CompressionUtils.CompressTextGzip("{\"folded_in\": [\"photo.png\", \"../photo.png\"], \"coins\": 0}"));
        Restart();
        SaveGameManager.AddCoinsToCurrentDevice(5);
        Restart();
        Assert.Equal((5, true), (SaveGameManager.Coins, DataFolder.Exists("photo.png")));
    }

    [Fact]
    public void A_file_that_can_be_read_but_not_replaced_does_not_bring_older_answers_back()
    {
        SaveGameManager.LocalPlayerName = "Eve";
        SaveGameManager.AddCoinsToCurrentDevice(10);
        SaveGameManager.SetProperty("gift", 0);
        SaveGameManager.SetProperty("drink", 1);
        SaveGameManager.Save();
        Restart();
        // The directory blocks the replacement while the old file stays readable, so each start
        // sees old answers in it and newer ones beside it.
        var obstacle = Directory.CreateDirectory(Path.Combine(Platform.DataPath, FileName + ".new"));
        for (var start = 1; start <= 3; start++)
        {
            SaveGameManager.LocalPlayerName = "Eve " + start;
            SaveGameManager.PlayGameCount = start;
            // The newer number is the smaller one, so taking the larger of two would bring back an
            // old answer. The deleted drink must stay deleted for the same reason, though the file
            // still has 1.
            SaveGameManager.SetProperty("gift", -start);
            SaveGameManager.DeleteProperty("drink");
            SaveGameManager.AddCoinsToCurrentDevice(10);
            // The last start can replace the file again and has to end with the newest answers:
            // "Eve 3", 3, -3 and 40 coins.
            if (start == 3) obstacle.Delete();
            Restart();
            Assert.Equal(("Eve " + start, start, -start, 10 + start * 10), (SaveGameManager.LocalPlayerName, SaveGameManager.PlayGameCount,
                SaveGameManager.GetProperty("gift"), SaveGameManager.Coins));
            Assert.Equal(0, SaveGameManager.GetProperty("drink"));
        }
        SaveGameManager.AddExternalModification();
        SaveGameManager.Save();
        Assert.DoesNotContain(DataFolder.Names, static name => name.Contains("meanwhile"));
    }
}
