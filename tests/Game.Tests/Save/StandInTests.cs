using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>A player whose file is held now and then ends up with what he would have had otherwise.</summary>
public sealed class StandInTests : GameTest
{
    const string FileName = "default.savegame";

    static readonly (string Name, int Price)[] s_goods = [("hat", 30), ("scarf", 20), ("mountain", 100)];

    sealed class Matches : Item_Booster;

    FileStream? m_holder;

    public StandInTests() => Open();

    static void Open()
    {
        Make<AnalyticsManager_None>();
        var goods = s_goods.Select(static thing => SceneObject.NewTemplate(thing.Name).Add<Item_Costume>()).ToList<Item>();
        goods[0].challenges =
        [
            Goal<Challenge_Jump>("jumps", static goal => goal.countRequirements = new() { count = 999, persistentMode = Challenge_Count.PersistentMode.MultipleRuns }),
            Goal<Challenge_Jump>("best", static goal => goal.countRequirements = new() { count = 999 }),
        ];
        goods.Add(SceneObject.NewTemplate("matches").Add<Matches>());
        Make<ItemManager>().itemSets = [new() { name = "goods", itemsList = goods }];
        Make<SaveGameManager>();
    }

    static T Goal<T>(string name, Action<T> set) where T : Challenge, new()
    {
        var goal = SceneObject.NewTemplate(name).Add<T>();
        set(goal);
        return goal;
    }

    void Restart()
    {
        NextGame();
        Open();
    }

    void Hold(bool isHeld)
    {
        m_holder?.Dispose();
        m_holder = isHeld && DataFolder.Exists(FileName)
            ? new(Path.Combine(Platform.DataPath, FileName), FileMode.Open, FileAccess.ReadWrite, FileShare.None) : null;
    }

    public static IEnumerable<object[]> Seeds => Enumerable.Range(0, 30).Select(static seed => new object[] { seed });

    [Theory, MemberData(nameof(Seeds))]
    public void In_whatever_order_he_earns_buys_and_starts_again_his_wealth_is_the_same(int seed)
    {
        var chance = new Random(seed);
        int earned = 0, jumps = 0, best = 0;
        var owned = new HashSet<string>();
        for (var step = 0; step < 30; step++)
        {
            switch (chance.Next(8))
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
                    if (SaveGameManager.GetItem(name).Count > 0 || price > SaveGameManager.Coins || (price > Left() && !owned.Contains(name))) break;
                    SaveGameManager.CoinBuyItem(price, name, 1);
                    owned.Add(name);
                    break;
                case 4: SaveGameManager.Save(); break;
                case 5: Hold(m_holder is null); break;
                case 6: SaveGameManager.TakeBack(); break;
                default: Restart(); break;
            }
        }
        Hold(false);
        for (var start = 0; start < 2; start++)
        {
            Restart();
            Assert.All(s_goods, thing => Assert.Equal(owned.Contains(thing.Name) ? 1 : 0, SaveGameManager.GetItem(thing.Name).Count));
            Assert.Equal((Left(), jumps, best), (SaveGameManager.Coins, SaveGameManager.GetChallengeValue("jumps"), SaveGameManager.GetChallengeValue("best")));
        }

        int Left() => earned - s_goods.Sum(thing => owned.Contains(thing.Name) ? thing.Price : 0);
    }

    [Fact]
    public void What_he_has_already_costs_nothing_and_what_helps_once_is_there_twice()
    {
        SaveGameManager.AddCoinsToCurrentDevice(5000);
        SaveGameManager.Save();
        Buy();
        SaveGameManager.Save();
        DataFolder.Finish();
        Hold(true);
        Restart();
        Buy();
        Hold(false);
        SaveGameManager.TakeBack();
        Assert.Equal((3900, 1, 2), (SaveGameManager.Coins, SaveGameManager.GetItem("hat").Count, SaveGameManager.GetItem("matches").Count));

        static void Buy()
        {
            SaveGameManager.CoinBuyItem(900, "hat", 1);
            SaveGameManager.CoinBuyItem(100, "matches", 1);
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
        var obstacle = Directory.CreateDirectory(Path.Combine(Platform.DataPath, FileName + ".new"));
        for (var start = 1; start <= 3; start++)
        {
            SaveGameManager.LocalPlayerName = "Eve " + start;
            SaveGameManager.PlayGameCount = start;
            SaveGameManager.SetProperty("gift", -start);
            SaveGameManager.DeleteProperty("drink");
            SaveGameManager.AddCoinsToCurrentDevice(10);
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
