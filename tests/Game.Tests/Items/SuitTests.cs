/*
 * Checks two rules about what is worn: a suit takes effect while all its parts are on, and one
 * reindeer at a time carries the red nose. The first test changes costume and scarf by index and
 * follows a counter that the suit raises and lowers. The second sets the mission running and lets
 * reindeer appear one after another, reading the variant each was given.
 */
using System.Reflection;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>What belongs together, and who wears the red nose.</summary>
public sealed class SuitTests : RideTest
{
    /// <summary>
    /// Goes up when applied and down when removed, so a suit applied twice shows as 2 and one
    /// removed twice as a negative number.
    /// </summary>
    sealed class Counter : EquipmentSuit_PlayerBase
    {
        public int effects;

        public override void ApplyToPlayer(Player player) => effects++;

        public override void RemoveFromPlayer(Player player) => effects--;
    }

    static Item Thing(string name, SuitManager.SuitType suit = SuitManager.SuitType.None)
    {
        var item = SceneObject.NewTemplate(name).Add<Item_Plain>();
        item.SuitType = suit;
        return item;
    }

    [Fact]
    public void A_suit_works_once_while_all_of_it_is_worn()
    {
        Make<SaveGameManager>();
        var items = Make<ItemManager>();
        Item robot = Thing("robot", SuitManager.SuitType.SixOne), coat = Thing("coat"), flags = Thing("flags", SuitManager.SuitType.SixOne),
            shawl = Thing("shawl", SuitManager.SuitType.NewYear);
        items.itemSets = [new() { name = "costume", itemsList = [coat, robot] }, new() { name = "scarf", itemsList = [shawl, flags] }];
        // A set makes its equipped item live while something refers to it, so the test holds a
        // reference to both.
        foreach (var set in items.itemSets) set.AddReference("test");
        items.Load(false);
        var suits = Make<SuitManager>();
        // The second suit has its shawl, but its group of alternatives is empty. As None is
        // expected while the shawl is worn, an empty group counts as not fulfilled.
        suits.Suits =
        [
            new() { SuitType = SuitManager.SuitType.SixOne, RequiredItems = [robot], OneLeastItems = [new() { OneLeastItems = [flags] }] },
            new() { SuitType = SuitManager.SuitType.NewYear, RequiredItems = [shawl], OneLeastItems = [new()] },
        ];
        var effect = Make<Counter>();
        (effect.costumeItemName, effect.scarfItemName) = ("robot", "flags");
        Spawn(Skier());
        Frames(2);
        // The numbers are places in the two lists: costume 1 is the robot, scarf 1 the flags. The
        // complete pair comes twice, to show that the suit returns after being broken.
        foreach (var (costume, scarf, suit) in new[]
        {
            (0, 0, SuitManager.SuitType.None), (1, 0, SuitManager.SuitType.None), (1, 1, SuitManager.SuitType.SixOne), (0, 1, SuitManager.SuitType.None),
                (1, 1, SuitManager.SuitType.SixOne),
        })
        {
            items.itemSets[0].EquipItem(costume);
            items.itemSets[1].EquipItem(scarf);
            Assert.Equal(suit, suits.GetPackageSuit());
            Assert.Equal(suit == SuitManager.SuitType.SixOne ? 1 : 0, effect.effects);
        }
        // Changing the skier must take the effect off the old body and put it on the new one, so
        // the count stays at 1.
        Become(Skier("other"));
        Assert.Equal(1, effect.effects);
        PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
        Assert.Equal(0, effect.effects);
    }

    [Fact]
    public void Only_one_reindeer_has_the_red_nose_and_keeps_it_when_it_is_harnessed()
    {
        TestMission.Begin();
        // The state machine is private, so it is fetched by reflection. That lets the test start
        // the run at a moment of its own choosing.
        var states = (SimpleStateMachine<Mission.MissionState>)typeof(Mission)
            .GetField("m_stateMachine", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(Mission.Instance)!;
        var chooser = Make<RudolfManager>();
        // Both ends of the delay are 1, which leaves nothing to chance. Switching the chooser off
        // and on makes it start over with that delay.
        chooser.randomRudolfDelay = new(1, 1);
        chooser.Enabled = false;
        chooser.Enabled = true;
        // Two seconds are more than the delay, yet the reindeer is plain because the mission is
        // not running.
        Seconds(2);
        Assert.Equal("plain", Appear().CurrentVariantName);

        // The wait begins with the run.
        states.SetState(Mission.MissionState.Running, false);
        Assert.Equal("plain", Appear().CurrentVariantName);
        Seconds(1);
        var first = Appear();
        Assert.Equal("rudolf", first.CurrentVariantName);
        Assert.Equal("plain", Appear().CurrentVariantName);
        first.Object.SetActive(false);
        // The bearer has just gone, and the next to appear takes over the nose without a new wait.
        var harnessed = Appear();
        Assert.Equal("rudolf", harnessed.CurrentVariantName);
        harnessed.Object.SetActive(false);
        // This time a frame passes without a bearer before another reindeer comes, and the nose is
        // not handed on.
        Frames(1);
        Assert.Equal("plain", Appear().CurrentVariantName);
    }

    static ModelMakeup Appear()
    {
        var reindeer = new SceneObject("reindeer");
        // Category and variants are set while the object is off, so they are there when it wakes.
        // Plain is the one variant listed, so the name rudolf does not come from this list.
        reindeer.SetActive(false);
        var makeup = reindeer.Add<ModelMakeup>();
        (makeup.category, makeup.variants) = ("reindeer", [new() { name = "plain" }]);
        reindeer.SetActive(true);
        Frames(1);
        return makeup;
    }
}
