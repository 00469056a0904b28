/*
 * Equips costumes, scarves, boards and vehicles through the item manager and checks what they
 * change: looks, size, speed, jumps, flames, sounds and shop data. The constructor builds the
 * managers that the tests share. Tests that dress a rider take a reference on the sets they need,
 * equip items by name or index, and spawn the rider before or after that. Frames have to pass
 * before a check, as the change is taken over while the game runs. Several tests go back to the
 * default item to see that an effect ends with the wearing.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What is sold to be worn.</summary>
public sealed class WardrobeTests : GameTest
{
    static readonly string[] s_sets = ["costume", "scarf", "equipment", "vehicle"];

    /// <summary>
    /// Bundles come before items, and Load(false) runs last, once the item manager's instance is
    /// there.
    /// </summary>
    public WardrobeTests()
    {
        Layers.SetUp();
        Make<SaveGameManager>();
        Make<Pool>();
        Make<AssetManager>();
        AssetStore.Load<SceneObject>("Managers/BundleManager")!.Copy();
        AssetStore.Load<SceneObject>("Managers/ItemManager")!.Copy();
        ItemManager.Instance!.Load(false);
    }

    /// <summary>
    /// Two figures are taken to wear the same costume if this one part has the same mesh. Inactive
    /// parts are searched as well, and First throws when a figure has no part named chest.
    /// </summary>
    static Mesh Coat(SceneObject figure) => figure.GetAllBelow<MeshRenderer>(includeInactive: true).First(part => part.Name == "chest").mesh!;

    [Fact]
    public void A_costume_dresses_everybody_who_is_the_rider_and_works_only_while_it_is_worn()
    {
        var costumes = ItemManager.Instance!.GetItemSet("costume")!;
        costumes.AddReference("test");
        var tumbling = AssetStore.Load<SceneObject>("Players/skier_tumble")!;
        // One tumbling body is put in the pool beforehand, so that a figure nobody is using can be
        // checked for the change of clothes.
        Pool.Instance!.DoPreallocate(tumbling, 1);
        var rider = PlayerManager.SpawnPlayer(AssetStore.Load<Player>("Players/skier")!, PlayerManager.PlayerType.Human_Local, Vector3.Zero,
            Quaternion.Identity);
        Frames(5);
        float slow = rider.Actor!.basePhysics.maxSpeed;
        var jacket = Coat(rider.Object);
        // Three rounds show that the bonus does not pile up: with a plain speed of 50 it has to be
        // 56 each time, not 62 in the second round.
        for (var i = 0; i < 3; i++)
        {
            costumes.EquipItem("Item_Costume_Glacier");
            Frames(5);
            Assert.Equal(slow + 6, rider.Actor.basePhysics.maxSpeed.Value);
            var worn = Coat(AssetStore.Load<Model>("Worn/rider")!.mesh!.Object);
            Assert.NotEqual(jacket, worn);
            Assert.Equal(worn, Coat(rider.Object));

            // Who rests in the pool has changed, too: nobody does that in the middle of a fall.
            var resting = SceneRoots.All.Single(o => o.Name == tumbling.Name);
            Assert.Equal(worn, Coat(resting));
            costumes.EquipItem("Item_Costume_Skier");
            Frames(5);
            Assert.Equal(slow, rider.Actor.basePhysics.maxSpeed.Value);
            Assert.NotEqual(worn, Coat(rider.Object));
        }
    }

    [Fact]
    public void The_flower_on_the_planks_nods_on_the_way_down_and_holds_still_on_show_and_in_the_ice()
    {
        var boards = ItemManager.Instance!.GetItemSet("equipment")!;
        boards.AddReference("test");
        boards.EquipItem("Item_Equipment_Ski_Planks");
        var rider = PlayerManager.SpawnPlayer(AssetStore.Load<Player>("Players/skier")!, PlayerManager.PlayerType.Human_Local, Vector3.Zero,
            Quaternion.Identity);
        Frames(5);
        // Each event asks for the opposite of the one before, so an event that did nothing would
        // be caught. Nodding means that two readings of the flower's rotation, 0.1 seconds apart,
        // differ; the half second before them gives the change time to take hold.
        foreach (var (happens, nods) in new[] { ("attached", true), ("shop", false), ("thaw", true), ("freeze", false) })
        {
            rider.model!.SendEvents([new() { name = happens }]);
            Seconds(0.5f);
            var before = Flower();
            Seconds(0.1f);
            Assert.Equal((happens, nods), (happens, Flower() != before));
        }

        Quaternion Flower() => rider.Object.GetAllBelow<SkiAnimation>()[0].Object.FindBelow("flower")!.LocalRotation;
    }

    /// <summary>The yawn is a sound of his own voice, and while he stretches his head lets go of the viewer.</summary>
    [Fact]
    public void Who_stretches_is_heard_and_looks_at_nobody_meanwhile()
    {
        Make<SoundManager>();
        var stand = AssetStore.Load<GUIModel>("Stands/costume")!.Object.Copy().Get<GUIModel>()!;
        Frames(2);
        var figure = stand.ModelRenderers.Single(model => model.Mesh?.AnimEventHandler is not null).Mesh!;
        var head = figure.Object.Get<ModelLookNode>()!;
        Assert.True(head.IsLookAtEnabled);
        // With a chance of 1 the yawn cannot be left out by luck.
        foreach (var sound in figure.AnimEventHandler!.soundEvents) sound.chance = 1;
        stand.SetInteger("idle", 2);
        // The frame in which the stretching begins is not fixed, so the loop waits up to 600
        // frames for the head to let go, and the check after it fails if that never happened.
        for (var i = 0; i < 600 && head.IsLookAtEnabled; i++) Frames(1);
        Assert.False(head.IsLookAtEnabled);
        // Times count from the moment the head let go: the yawn has to be playing 0.8 seconds
        // later, and after 2 more seconds the head has to look at the viewer again.
        Seconds(0.8f);
        Assert.Contains(figure.Object.GetAllBelow<AudioSource>(), voice => voice is { IsPlaying: true, clip.Name: "warm yawn" });
        Seconds(2);
        Assert.True(head.IsLookAtEnabled);
    }

    [Fact]
    public void What_is_put_on_in_the_middle_of_a_ride_is_as_large_as_he_and_nothing_of_the_old_things_remains()
    {
        foreach (var set in s_sets) ItemManager.Instance!.GetItemSet(set)!.AddReference("test");
        var rider = PlayerManager.SpawnPlayer(AssetStore.Load<Player>("Players/skier")!, PlayerManager.PlayerType.Human_Local, Vector3.Zero,
            Quaternion.Identity);
        Frames(3);
        foreach (var set in s_sets.Select(name => ItemManager.Instance!.GetItemSet(name)!))
        {
            // Starting at 1 and wrapping round ends on index 0: three items are put on in the
            // order 1, 2, 0, so each set is left on its first item before the next set has its
            // turn.
            for (var i = 1; i <= set.itemsList.Count; i++)
            {
                set.EquipItem(i % set.itemsList.Count);
                Frames(3);
                // Single throws if the model of the last item still hangs beside the new one, or
                // if there is none at all. The scale has to be 1.7, give or take 0.01, for hidden
                // renderers too.
                foreach (var worn in rider.Object.GetAllBelow<ModelRenderer>(includeInactive: true))
                    Assert.True(worn.Object.Children.Single().WorldScale.X is > 1.69f and < 1.71f, $"{set.EquippedItem!.Name}: {worn.Name}");
            }
        }
    }

    /// <summary>
    /// The cast throws for a rider whose actor is of another kind, so measures that use this belong
    /// to bodies with an Actor_Skier.
    /// </summary>
    static Actor_Skier Slider(Player rider) => (Actor_Skier)rider.Actor!;

    /// <summary>
    /// Each row names a body, an item, a way to measure and the change expected while the item is
    /// worn. A change of 0 says that the item must leave this body alone, as the snowboard springs
    /// do in a vehicle and the bathtub does on skis.
    /// </summary>
    [Fact]
    public void What_is_worn_does_what_the_shop_says_and_no_longer_than_it_is_worn()
    {
        AssetStore.Load<SceneObject>("Managers/StuntManager")!.Copy();
        foreach (var set in s_sets) ItemManager.Instance!.GetItemSet(set)!.AddReference("test");
        (string Body, string Item, Func<Player, float> Measure, float Change)[] things =
        [
            ("skier", "Item_Costume_Chicken", rider => Slider(rider).airPhysics.maxLateralDrag, 4),
            ("skier", "Item_Costume_Chilli", rider => rider.FlamePowerup!.redFlame.duration, 1),
            ("skier", "Item_Costume_Pots", rider => ((Player_Skier)rider).hardLandingSettings.speed, 15),
            ("skier", "Item_Costume_Owl", rider => Slider(rider).airPhysics.maxInputRotationSpeed, 60),
            ("skier", "Item_Costume_Sunday", _ => Stunt_Trick.Instance!.scoreMultiplier, 1),
            ("skier", "Item_Scarf_Sausage", _ => Modifier_SpawnParamsSeparationMultiplier.GetValue("wolf"), -0.5f),
            ("skier", "Item_Equipment_Ski_Planks", _ => Modifier_SpawnParamsSeparationMultiplier.GetValue("reindeer"), -0.5f),
            ("boarder", "Item_Equipment_Snowboard_Springs", rider => Slider(rider).maxJumpImpulse, 5),
            ("vehicle", "Item_Equipment_Snowboard_Springs", rider => Slider(rider).maxJumpImpulse, 0),
            ("skier_tumble", "Item_Costume_Silk", rider => Slider(rider).maxJumpImpulse, 0),
            ("vehicle", "Item_Vehicle_Bathtub", rider => rider.Actor!.basePhysics.maxSpeed, 10),
            ("vehicle", "Item_Vehicle_Sofa", rider => rider.attachmentSettings.seats.Count(seat => seat.nodes[0].IsAvailable()), 2),
            ("skier", "Item_Vehicle_Bathtub", rider => rider.Actor!.basePhysics.maxSpeed, 0),
        ];
        foreach (var (body, name, measure, change) in things)
        {
            var rider = PlayerManager.SpawnPlayer(AssetStore.Load<Player>("Players/" + body)!, PlayerManager.PlayerType.Human_Local, Vector3.Zero,
                Quaternion.Identity);
            Frames(3);
            // The value before the item goes on is the base, so the rows hold differences: a base
            // of 10 and a change of 5 have to give 15, and 10 again once the default item is back.
            var plain = measure(rider);
            var set = ItemManager.Instance!.itemSets.First(set => set.itemsList.Exists(item => item.Name == name));
            foreach (var isWorn in new[] { true, false })
            {
                if (isWorn) set.EquipItem(name);
                else set.EquipItem(set.defaultIndex);
                Frames(3);
                Assert.Equal(plain + (isWorn ? change : 0), measure(rider), 0.001f);
            }
        }
    }

    /// <summary>
    /// A yellow flame has to come out red with both items equipped. If the second effect undid the
    /// first, the level would not be red.
    /// </summary>
    [Theory]
    [InlineData("skier")]
    [InlineData("vehicle")]
    public void Two_things_that_start_flames_red_do_not_cancel_each_other(string body)
    {
        foreach (var name in new[] { "Item_Equipment_Ski_Bread", "Item_Vehicle_Crackers" })
        {
            var set = ItemManager.Instance!.itemSets.First(set => set.itemsList.Exists(item => item.Name == name));
            set.AddReference("test");
            set.EquipItem(name);
        }
        var rider = PlayerManager.SpawnPlayer(AssetStore.Load<Player>("Players/" + body)!, PlayerManager.PlayerType.Human_Local, Vector3.Zero,
            Quaternion.Identity);
        Frames(3);
        rider.Ignite(FlamePowerup.Level.Yellow);
        Assert.Equal(FlamePowerup.Level.Red, rider.IgnitionLevel);
    }

    [Theory]
    [InlineData("skier")]
    [InlineData("vehicle")]
    public void A_flame_that_was_paid_for_burns_blue_for_its_full_time_whatever_is_worn(string body)
    {
        AssetStore.Load<SceneObject>("Managers/SuitManager")!.Copy();
        var items = ItemManager.Instance!;
        foreach (var set in s_sets) items.GetItemSet(set)!.AddReference("test");
        var flame = AssetStore.Load<Item_Booster>("Items/booster/super_blue")!;
        // Outfits are first each item alone and then the items of each suit together, so that
        // single and combined effects are both met.
        foreach (var outfit in s_sets.SelectMany(set => items.GetItemSet(set)!.itemsList).Select(item => new List<Item> { item })
            .Concat(SuitManager.Instance!.Suits.Select(suit => suit.RequiredItems)))
        {
            // Without going back to the defaults, pieces of the last outfit would still be worn
            // with this one.
            items.EquipDefaults();
            foreach (var item in outfit) items.EquipItem(item);
            var rider = PlayerManager.SpawnPlayer(AssetStore.Load<Player>("Players/" + body)!, PlayerManager.PlayerType.Human_Local, Vector3.Zero,
                Quaternion.Identity);
            Frames(3);
            flame.FreeUse();
            // A weaker flame or a duration under 5 fails and names the outfit; a longer duration
            // is allowed.
            Assert.True(rider is { IgnitionLevel: FlamePowerup.Level.SuperBlue, FlamePowerup.superBlueFlame.duration.Value: >= 5 },
                string.Join(", ", outfit.Select(item => item.Name)));
        }
    }

    [Fact]
    public void Of_the_ghosts_that_his_tricks_raise_one_in_ten_seconds_lights_his_flames()
    {
        var costumes = ItemManager.Instance!.GetItemSet("costume")!;
        costumes.AddReference("test");
        costumes.EquipItem("Item_Costume_Box");
        var rider = PlayerManager.SpawnPlayer(AssetStore.Load<Player>("Players/skier")!, PlayerManager.PlayerType.Human_Local, Vector3.Zero,
            Quaternion.Identity);
        Frames(3);
        var lit = 0;
        Player.Ignited += (_, _) => lit++;
        // A ghost rises every second, 24 in all. With ten seconds between flames, those at 0, 10
        // and 20 light them, which makes 3. A wait of 11 would still give 0, 11 and 22, so a few
        // frames more do not upset the count.
        for (var second = 0; second < 24; second++)
        {
            Pool.Spawn(AssetStore.Load<GhostBehaviour>("Creatures/bedsheet")!, rider.Object.Position, Quaternion.Identity);
            Seconds(1);
        }
        Assert.Equal(3, lit);
    }

    /// <summary>
    /// The costume goes on while the rocket is in use. After one second the top speed is still in
    /// the rocket's range; after four it has to be the plain one plus the costume's 6, so the end
    /// of the rocket must not take the bonus with it.
    /// </summary>
    [Fact]
    public void What_makes_him_faster_still_does_when_his_rocket_has_burnt_out()
    {
        var rider = PlayerManager.SpawnPlayer(AssetStore.Load<Player>("Players/skier_rocket")!, PlayerManager.PlayerType.Human_Local, Vector3.Zero,
            Quaternion.Identity);
        var costumes = ItemManager.Instance!.GetItemSet("costume")!;
        costumes.AddReference("test");
        costumes.EquipItem("Item_Costume_Glacier");
        Seconds(1);
        Assert.InRange(rider.Actor!.basePhysics.maxSpeed.Value, 84, 95);
        Seconds(3);
        // This rider has had his rocket from the start, so the plain speed is read from the
        // ordinary skier's template.
        Assert.Equal(AssetStore.Load<Player>("Players/skier")!.Actor!.basePhysics.maxSpeed + 6, rider.Actor.basePhysics.maxSpeed.Value);
    }

    [Fact]
    public void Everything_that_can_be_worn_has_its_picture_its_words_and_its_price_and_counts_everywhere()
    {
        foreach (var item in s_sets.SelectMany(set => ItemManager.Instance!.GetItemSet(set)!.itemsList))
        {
            Assert.True(SpriteAtlas.Has(item.IconName) && item.model is not null && item.valueData is not null, item.Name);
            if (item is Item_Costume costume) Assert.True(AssetManager.LoadAsset<Texture>("Textures/" + costume.CurrentImageName) is not null, item.Name);
            // The description's term is built from the item's name: Item_Scarf_Sausage gives
            // ITEM_SCARF_SAUSAGE_DESC.
            foreach (var term in item.statLines.Concat(item.negativeStatLines)
                .Concat([item.DisplayName, item.Name.ToUpperInvariant() + "_DESC", item.FlavourText]))
            {
                Localisation.Language = Localisation.Languages[0];
                Assert.True(Localisation.TryGet(term, out var english), term);
                // A term counts as translated if the last language has a text that differs from
                // the first one's; the languages between are not looked at.
                Localisation.Language = Localisation.Languages[^1];
                Assert.True(Localisation.TryGet(term, out var last) && last != english, $"{term} is not translated");
            }
        }
        // Subset takes the larger set first: each location has to name all four sets, and may name
        // more.
        foreach (var location in AssetStore.LoadAll<Location>("Common/Locations/"))
            Assert.Subset(location.assetSettings.actorItemSetNames.ToHashSet(), s_sets.ToHashSet());
    }
}
