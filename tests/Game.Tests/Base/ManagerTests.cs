/*
 * Checks the long-lived managers: that each is made once, how save data and the player's name are
 * filled and wiped, how a mission rating is sent, and how a prefab reference makes its copies.
 * Managers are reached through static instances, so a test makes those it needs first and then
 * works through the static methods. Nothing answers the online task here, which is what the rating
 * test relies on.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ManagerTests : GameTest
{
    static SceneObject Template<T>() where T : Component, new()
    {
        var template = SceneObject.NewTemplate(typeof(T).Name);
        template.Add<T>();
        return template;
    }

    [Fact]
    public void Managers_are_made_once_whoever_asks_for_them()
    {
        var pool = Template<Pool>();
        var time = Template<TimeScaleManager>();
        var platform = SceneObject.NewTemplate("PlatformManager");
        // The empty entry must be skipped, and the manager listed twice must be made once.
        platform.Add<PlatformManager>().commonManagers = [null, time, time];
        var game = SceneObject.NewTemplate("GameManager");
        // The time manager is listed here again, but the platform's copy comes first and has
        // already made it.
        game.Add<GameManager>().managerTemplates = [time, pool];

        platform.Copy();
        game.Copy();
        Assert.Same(PlatformManager.Instance!.Object, TimeScaleManager.Instance!.Object.Parent);
        Assert.Null(Pool.Instance!.Object.Parent);
        // Three roots (platform, game and pool) and one child (time) make 4. A second time manager
        // would make 5.
        Assert.Equal(4, SceneRoots.All.Count + PlatformManager.Instance.Object.ChildCount);
        Assert.True(GameManager.Instance!.Initialising);
        Frames(2);
        Assert.True(GameManager.Instance.Initialising);
    }

    [Fact]
    public void Everything_the_player_did_can_be_forgotten()
    {
        Make<SaveGameManager>();
        Make<OnlineManager>();
        var game = Make<GameManager>();
        game.SetNickName(null);
        // With no nickname given, one of the default names is taken.
        Assert.Contains(OnlineManager.Instance!.PlayerName, game.defaultNames);
        game.OnAccountManager(new CommunityUser("7", "Eve", false), null);
        Assert.Equal("Eve", OnlineManager.Instance.PlayerName);
        // The first account's name replaced the default one, but a second account must not replace
        // that.
        game.OnAccountManager(new CommunityUser("8", "Ann", false), null);
        Assert.Equal("Eve", OnlineManager.Instance.PlayerName);

        SaveGameManager.AddCoins(5);
        Preferences.SetInt("SFXDisabled", 1);
        game.NukeSaveGame();
        Assert.Equal((0, false, ""), (SaveGameManager.Coins, Preferences.Has("SFXDisabled"), OnlineManager.Instance.PlayerName));
    }

    [Fact]
    public void A_rating_that_nobody_takes_waits_for_another_day()
    {
        Make<SaveGameManager>();
        var online = Make<OnlineManager>();
        SaveGameManager.CreateMission("ice", LeaderboardUnits.Point, LeaderboardSorting.Descending);
        SaveGameManager.SetMissionRating("ice", 3);
        // Rated twice before anything is sent: the task carries the later value, 4.
        SaveGameManager.SetMissionRating("ice", 4);
        var task = online.FindTask<OnlineTask_SubmitMissionRating>()!;
        Assert.Equal(4, task.Rating);
        online.Init();
        Frames(2);
        Assert.Equal((OnlineTaskStatus.Finished, OnlineClient.Result.CouldNotConnect), (task.Status, task.LastResult));
        // A finished task leaves the manager even when it failed, so the one found below has to be
        // a new one.
        Assert.Null(online.FindTask<OnlineTask_SubmitMissionRating>());

        // Later calls try again: the rating is still only here.
        SaveGameManager.CurrentSaveGame.SubmitMissionRatings();
        Assert.NotNull(online.FindTask<OnlineTask_SubmitMissionRating>());
    }

    [Fact]
    public void A_reference_becomes_a_copy_of_its_template()
    {
        var tree = SceneObject.NewTemplate("tree");
        tree.Add<ObjectReference>();
        var place = new SceneObject("place");
        // The object sleeps while it is set up, because the replacement starts once it is active
        // and needs the prefab, the mode and the position by then.
        place.SetActive(false);
        place.Position = new Vector3(5, 0, 0);
        var reference = place.Add<PrefabReference>();
        reference.prefab = tree;
        reference.instantiateMode = PrefabReference.InstantiateMode.Replace;
        place.SetActive(true);
        Frames(1);
        Assert.True(place.IsDestroyed);
        Assert.Equal(new Vector3(5, 0, 0), SceneObject.FindActive("tree")!.Position);

        var nest = Make<PrefabReference>();
        nest.prefab = tree;
        // No frame passes after the prefab is set, so GetInstance cannot count on an earlier
        // update to have made the copy.
        Assert.NotNull(nest.GetInstance<ObjectReference>());
        Assert.Equal(("Instance", nest.Object), (nest.Instance!.Name, nest.Instance.Parent));
        Assert.Equal("tree-Duplicate", nest.SpawnDuplicate()!.Name);
    }
}
