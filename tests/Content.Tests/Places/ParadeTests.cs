/*
 * Tests the title screens, where figures walk past a sleeper who stirs in his bed until the player
 * sets out. Each test opens the whole game, with OpenTitleOf when it needs a certain place, and
 * then follows live objects frame by frame. Missions, mounts and walkers are reached through
 * shared instances such as Mission.Instance, so the game has to be open before they are touched.
 * What depends on who happens to walk by is polled for, not expected at a fixed moment.
 */
namespace Vornhale.Content.Tests;

/// <summary>Everybody is up, except one.</summary>
public sealed class ParadeTests : GameTest
{
    [Theory]
    [InlineData("FrostPeaks")]
    [InlineData("FossilValley")]
    [InlineData("StormCanyon")]
    [InlineData("BeastMountain")]
    [InlineData("NorthPole")]
    [InlineData("Moon")]
    public void Somebody_walks_past_each_title_soon_may_remark_on_it_and_the_sleeper_stirs(string place)
    {
        OpenTitleOf(place);
        var sleeper = Assert.Single(All<SleepingTrigger>(includeInactive: false));
        var remarks = 0;
        sleeper.Object.Get<VOTrigger>()!.Triggered += _ => remarks++;
        var stirs = false;
        // Gives them 1200 frames, which is 20 seconds at 60 frames a second, and stops early once
        // both have been seen.
        for (var i = 0; i < 20 * 60 && !(stirs && remarks > 0); i++)
        {
            Frames(1);
            // Kept with |=, because the flag may fall again before the first remark comes.
            stirs |= sleeper.model!.GetBool(sleeper.stirAnimationBool);
        }
        Assert.Equal((true, true), (stirs, remarks > 0));
    }

    [Fact]
    public void He_lies_down_again_as_gently_as_he_starts_up_and_only_then_snores()
    {
        OpenGame();
        var trigger = Assert.Single(All<SleepingTrigger>(includeInactive: false));
        var (sleeper, letters) = (trigger.model!, trigger.particles[0].Object);
        var back = sleeper.Object.FindBelow("torso")!;
        Seconds(0.5f);
        foreach (var stirs in new[] { true, false })
        {
            sleeper.SetBool("sleep_stir", stirs);
            var (before, most) = (back.LocalEulerAngles.Z, 0f);
            for (var i = 0; i < 30; i++)
            {
                Frames(1);
                // Letters that still show in the first frame after the switch must be below half
                // size. Hidden ones do not matter.
                if (i == 0) Assert.All(Enumerable.Range(0, letters.ChildCount), k => Assert.True(!letters[k].IsActive || letters[k].LocalScale.X < 0.5f));
                // Angles wrap round: a step from 359 to 1 gives -358, which is normalised to 2.
                most = MathF.Max(most, MathF.Abs(GeometryUtils.NormaliseAngle180(back.LocalEulerAngles.Z - before)));
                before = back.LocalEulerAngles.Z;
            }
            // A step of at least 2 degrees proves that he moves at all, and none above 6 that he
            // does not snap into place.
            Assert.InRange(most, 2, 6);
        }
    }

    static void OpenTitleOf(string place)
    {
        OpenGame();
        if (Mission.Instance!.Name == "Mission_Main_" + place) return;
        MissionManager.Instance!.SelectMainMission(MissionManager.Instance.GetMissionByMissionName("Mission_Main_" + place)!, false);
        // Both are awaited, since the name alone does not tell that loading is over.
        Until(() => Mission.Instance!.Name == "Mission_Main_" + place && !MissionManager.Instance.IsLoadingMission);
        WaitFor<GUIScreen_Title>(8);
    }

    [Fact]
    public void An_astronaut_who_drifts_past_is_enough_to_make_him_stir()
    {
        OpenTitleOf("Moon");
        // With only the astronaut rules left, no other kind of walker can be what wakes him.
        Location.Instance!.spawnSettings.npcTitleSpawnParams.RemoveAll(rule => rule.category != "astronaut");
        var sleeper = Assert.Single(All<SleepingTrigger>(includeInactive: false));
        Until(() => sleeper.model!.GetBool(sleeper.stirAnimationBool));
    }

    [Theory]
    [InlineData("skis", true)]
    [InlineData("bed", false)]
    public void Whoever_sets_out_lies_in_his_bed_in_not_a_single_picture_more_and_leaves_it_there_unless_he_rides_in_it(string mount, bool isLeft)
    {
        OpenGame();
        var rider = Assert.Single(All<SleepingTrigger>(includeInactive: false)).model!.Object;
        var bed = Assert.Single(All<ModelRenderer>(includeInactive: false), figure => figure.Name == "bed").Object;
        Until(() => rider.IsActive);
        Mission.Instance!.SelectStartingMount(Mission.Instance.startingMounts.Find(one => one.Name == mount)!);
        Mission.Instance.InvokeSpawnPlayer();
        Until(() => Player.Instance is not null);
        // The sleeper must be gone as soon as the player exists. The bed stays for "skis" and goes
        // for "bed", and a second later that must still hold.
        Assert.Equal((false, isLeft), (rider.IsActive, bed.IsActive));
        Seconds(1);
        Assert.Equal(isLeft, bed.IsActive);
    }

    [Fact]
    public void No_yeti_walks_past_a_waiting_yeti()
    {
        OpenGame();
        var yeti = Mission.Instance!.startingMounts.Find(mount => mount.Name == "yeti")!;
        SaveGameManager.SetStartingMountIsFinalised(Mission.Instance.MissionId, yeti.Name, true);
        yeti.GiveToPlayer("");
        // Without the yeti as current mount, the minute of watching below would prove nothing.
        Assert.Equal("yeti", Mission.Instance.GetCurrentStartingMount()!.Name);
        var passers = new HashSet<string>();
        for (var i = 0; i < 60; i++)
        {
            Seconds(1);
            foreach (var actor in All<Actor>(includeInactive: false)) passers.Add(actor.Name);
        }
        // The set drops repeats and is sorted by name, so this fails for a yeti and also when one
        // of the three stays away.
        Assert.Equal(["chick", "penguin", "reindeer"], passers.Order());
    }
}
