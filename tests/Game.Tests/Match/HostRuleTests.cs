/*
 * Checks the rules a host keeps for dares, points, seats and powerups, straight on a
 * ServerBlackboard and without any network. A test seats its players with Join, mostly starts a
 * match with Begin, lets them act by their uid and reads the outcome from Players. That list is in
 * seat order, so an expected array such as [1, 6, 5, 4] says who sits where. Sitting down takes
 * two steps, AddPlayer and then the connection state. Time is moved on by hand, with Seconds or
 * Frames.
 */
using Vornhale.Engine;
using static Vornhale.Game.BlackboardPlayer;

namespace Vornhale.Game.Tests;

public sealed class HostRuleTests : GameTest
{
    readonly ServerBlackboard m_match = Make<ServerBlackboard>("host");

    /// <summary>
    /// Also brings back somebody who was lost: AddPlayer answers true for a uid that still has its
    /// seat, and the second step marks him as present again.
    /// </summary>
    void Join(params int[] uids)
    {
        foreach (var uid in uids)
        {
            Assert.True(m_match.AddPlayer(uid));
            m_match.SetPlayerConnectionState(uid, ConnectionState.Connected);
        }
    }

    /// <summary>
    /// The defaults leave room on both sides: from 3 points a dare can pay or cost one without
    /// touching 0 or the limit of 6. A second call on the same match starts the points anew.
    /// </summary>
    void Begin(int startingPoints = 3, int maxPoints = 6)
    {
        var mission = SceneObject.NewTemplate("match").Add<Mission_MultiplayerPointRush>();
        (mission.startingPoints, mission.maxPoints) = (startingPoints, maxPoints);
        m_match.PrepareForNewGame(mission);
    }

    int[] Points => [.. m_match.Players.Select(player => player.gamePoints)];

    // Who completes it, in this order; who leaves afterwards; and what each of the four gains.
    [Theory]
    [InlineData(false, new[] { 2, 1, 3 }, 0, new[] { 0, 1, 0, -1 })]
    [InlineData(false, new[] { 2 }, 0, new[] { 0, 1, 0, 0 })]
    [InlineData(false, new[] { 2, 1 }, 2, new[] { 0, 1, 0, 0 })]
    [InlineData(false, new[] { 2, 1 }, 3, new[] { 0, 1, 0, -1 })]
    [InlineData(true, new[] { 2 }, 0, new[] { 1, 0, 1, 1 })]
    [InlineData(true, new[] { 2 }, 3, new[] { 1, 0, 0, 1 })]
    public void A_dare_pays_the_first_and_costs_the_last_and_to_hold_out_pays_all_who_do(bool isForbidden, int[] done, int leaver, int[] gains)
    {
        // Only those still present can be last. With 2 and 1 done and 3 gone, 4 alone is open and
        // pays: 0, 1, 0, -1. If 2 goes instead, 3 and 4 are both open, so nobody pays, and 2 keeps
        // the point he has earned.
        Join(1, 2, 3, 4);
        Begin();
        m_match.SetChallenge("dare", 20, isForbidden, false);
        foreach (var uid in done) m_match.SetPlayerChallengeComplete(uid, "dare");
        // Neither of these two reports may count: 4 names a dare that is not the current one, and
        // the first repeats his own. If the former counted, 4 would escape his loss in the first
        // row.
        m_match.SetPlayerChallengeComplete(4, "another");
        m_match.SetPlayerChallengeComplete(done[0], "dare");
        if (leaver > 0) m_match.RemovePlayer(leaver);
        m_match.CalculateChallengeResults();
        m_match.AddChallengePointsAndReset();
        Assert.Equal(gains, Points.Select(points => points - 3));
        Assert.False(m_match.HasChallenge);
    }

    /// <summary>
    /// A dare is settled once a single player is left open: four players need three, two need one.
    /// Who plays alone must do it himself, and a forbidden dare stays open until the third of three
    /// has failed.
    /// </summary>
    [Theory]
    [InlineData(4, false, 3)]
    [InlineData(2, false, 1)]
    [InlineData(1, false, 1)]
    [InlineData(3, true, 3)]
    public void Nobody_waits_for_the_last_one_unless_all_must_fail(int players, bool isForbidden, int needed)
    {
        Join([.. Enumerable.Range(1, players)]);
        Begin();
        m_match.SetChallenge("dare", 20, isForbidden, false);
        for (var uid = 1; uid < needed; uid++) m_match.SetPlayerChallengeComplete(uid, "dare");
        Assert.False(m_match.IsChallengeResolved());
        m_match.SetPlayerChallengeComplete(needed, "dare");
        Assert.True(m_match.IsChallengeResolved());
    }

    [Fact]
    public void Points_end_the_match_at_their_limit_and_the_last_dare_ends_it_without()
    {
        Join(1, 2, 3);
        // Points that come before any match has begun make no winner.
        m_match.AddPoints(1, 5);
        Assert.False(m_match.IsAnyPlayerWinner());
        Begin(0, 30);
        // Taking away more than he has leaves him at 0, as the check of the points below shows.
        m_match.AddPoints(1, int.MinValue);
        m_match.AddPoints(2, 20);
        m_match.AddPoints(3, 20);
        // The last argument marks the final dare. All three fail it, so it pays nobody, and the
        // two with 20 points win although the limit is 30.
        m_match.SetChallenge("last", 0, true, true);
        m_match.SetPlayerChallengeComplete(1, "last");
        m_match.SetPlayerChallengeComplete(2, "last");
        m_match.SetPlayerChallengeComplete(3, "last");
        m_match.CalculateChallengeResults();
        m_match.AddChallengePointsAndReset();
        Assert.Equal([false, true, true], m_match.Players.Select(player => player.isWinner));
        // After the end points stand still: 40 more leave player 1 at 0. A tie shares its place
        // and the next one is skipped, so 0, 20, 20 gives 3, 1, 1.
        m_match.AddPoints(1, 40);
        m_match.CalculateGamePlacements();
        Assert.Equal([0, 20, 20], Points);
        Assert.Equal([3, 1, 1], m_match.Players.Select(player => player.gamePlacement));

        // A new match takes points again and has forgotten the old ones. A gain beyond the limit
        // is cut to 30, and reaching it wins without a dare.
        Begin(0, 30);
        m_match.AddPoints(3, int.MaxValue);
        Assert.Equal([0, 0, 30], Points);
        Assert.True(m_match.Players[2].isWinner);

        // Somebody always stands on top, also when the best has lost his way.
        m_match.RemovePlayer(3);
        m_match.CalculateGamePlacements();
        Assert.Equal([1, 1], m_match.Players.Take(2).Select(player => player.gamePlacement));
    }

    [Fact]
    public void A_seat_is_kept_for_whoever_was_lost_until_somebody_needs_it()
    {
        Join(1, 2, 3, 4);
        Begin();
        // The screen is never set to Game in this test, so a lost seat may be given away at once.
        // During a ride it is kept for longer.
        Assert.False(m_match.HasFreePlayerSlot());
        Assert.False(m_match.AddPlayer(5));
        m_match.RemovePlayer(2);
        // Points still reach a lost player, 3 + 2 = 5, but words do not wait for him: on his
        // return his queue holds nothing but Initialise.
        m_match.AddPoints(2, 2);
        m_match.HandleSpeech(1, 0, "HELLO", "");
        Assert.Empty(m_match.Players[1].messages);
        Join(2);
        Assert.Equal((5, "Initialise"), (m_match.Players[1].gamePoints, string.Join(" ", m_match.Players[1].messages.Select(message => message.type))));

        // Whoever has said good-bye goes first, and his successor sits in his place.
        m_match.RemovePlayer(2);
        m_match.SetPlayerConnectionState(3, ConnectionState.ManualQuit);
        Join(5);
        Assert.Equal([1, 2, 5, 4], m_match.Players.Select(player => player.uid));
        Join(6);
        Assert.Equal([1, 6, 5, 4], m_match.Players.Select(player => player.uid));
    }

    // Seconds since two lines broke, and what a fifth player is called.
    [Theory]
    [InlineData(59, "Eve", 0)]
    [InlineData(61, "Eve", 1)]
    [InlineData(1, "Cat", 2)]
    public void During_a_ride_a_lost_seat_waits_for_a_minute_or_for_a_game_that_was_started_anew(int seconds, string newcomer, int seat)
    {
        Join(1, 2, 3, 4);
        m_match.SetPlayerDisplayName(2, "Bob");
        m_match.SetPlayerDisplayName(3, "Cat");
        Begin();
        m_match.SetScreenState(BlackboardScreenState.Game);
        m_match.RemovePlayer(2);
        m_match.RemovePlayer(3);
        Seconds(seconds);
        // The slot is asked for first, since AddPlayer may fill it. The two answers differ for
        // Cat: after one second no seat is free for just anybody, but a newcomer with the name of
        // a lost player gets that player's seat.
        Assert.Equal((seat == 1, seat > 0), (m_match.HasFreePlayerSlot(), m_match.AddPlayer(5, newcomer)));
        // FindIndex gives -1 for somebody who was turned away. Max makes that 0, which can stand
        // for nobody because player 1 stays in that seat.
        Assert.Equal(seat, Math.Max(0, m_match.Players.FindIndex(static player => player.uid == 5)));

        // Whoever is back, or has left on purpose, is not waited for.
        Join(seat == 1 ? 3 : 2);
        m_match.SetPlayerConnectionState(4, ConnectionState.ManualQuit);
        Assert.True(m_match.HasFreePlayerSlot() && m_match.AddPlayer(6, "Eve"));
        Assert.Equal(6, m_match.Players[3].uid);
    }

    [Fact]
    public void Whoever_sits_down_anew_gives_up_one_lost_seat_that_bears_his_name()
    {
        foreach (var uid in new[] { 1, 2, 3 }) Sit(uid, "Moss");
        Begin();
        m_match.SetScreenState(BlackboardScreenState.Game);
        m_match.RemovePlayer(2);
        m_match.RemovePlayer(3);
        // He takes the empty fourth seat and so frees the first lost one that is called Moss, that
        // of 2. Eve gets it, while the seat of 3 stays kept and Bob finds none.
        Sit(4, "Moss");
        Assert.True(m_match.HasFreePlayerSlot());
        Sit(5, "Eve");
        Assert.Equal([1, 5, 3, 4], m_match.Players.Select(player => player.uid));
        Assert.False(m_match.HasFreePlayerSlot() || m_match.AddPlayer(6, "Bob"));

        // Whoever was lost for a moment still finds his own seat, and his points.
        m_match.AddPoints(3, 2);
        Join(3);
        Assert.Equal(5, m_match.Players[2].gamePoints);

        // At a full table one's own seat comes before one that was left on purpose.
        m_match.SetPlayerConnectionState(1, ConnectionState.ManualQuit);
        m_match.RemovePlayer(5);
        Sit(7, "Eve");
        Assert.Equal([1, 7, 3, 4], m_match.Players.Select(player => player.uid));

        void Sit(int uid, string name)
        {
            Assert.True(m_match.AddPlayer(uid, name));
            m_match.SetPlayerConnectionState(uid, ConnectionState.Connected);
            m_match.SetPlayerDisplayName(uid, name);
        }
    }

    [Theory]
    [InlineData(PowerupTarget.Myself, 3, "1")]
    [InlineData(PowerupTarget.AllOthers, 0, "2 3")]
    [InlineData(PowerupTarget.SingleOther, 3, "3")]
    [InlineData(PowerupTarget.Leader, 3, "2")]
    [InlineData(PowerupTarget.All, 0, "1 2 3")]
    public void A_powerup_reaches_whom_it_is_meant_for_and_is_gone(PowerupTarget target, int chosen, string reached)
    {
        Make<PowerupManager>();
        var powerup = SceneObject.NewTemplate("Powerup_Test").Add<Powerup>();
        powerup.target = target;
        PowerupManager.Instance!.PowerupList = [powerup];
        Join(1, 2, 3);
        Begin();
        // Makes 2 the leader with 4 points against 3, so the Leader row must reach him although 3
        // was chosen. The queues are then emptied, for joining has left messages there and the
        // check below wants exactly one.
        m_match.AddPoints(2, 1);
        foreach (var player in m_match.Players) player.messages.Clear();
        m_match.GivePowerupToPlayer(1, "Powerup_Test");
        m_match.ApplyPlayerPowerup(1, chosen);
        m_match.ApplyPlayerPowerup(1, chosen);
        Assert.Equal(reached, string.Join(" ", m_match.Players.Where(player => player.messages is [{ dataString: "Powerup_Test", dataInt: 1 }])
            .Select(player => player.uid)));

        // Whoever has been caught gets nothing more, whatever his points.
        m_match.SetPlayerDead(2);
        // Player 2 has the most points but is out. With the asking player 1 left aside only 3
        // remains, so even the random choice is certain.
        Assert.Equal((3, 3), (m_match.GetLeaderUID(1), m_match.GetRandomPlayerUID(1)));
        m_match.FindPlayerByUID(2)!.isDead = false;

        // Nobody throws faster than the slot spins.
        var blows = m_match.Players.Sum(player => player.messages.Count);
        // Ninety frames are a second and a half. A powerup is given and thrown in each of them,
        // yet the messages only double: one more throw has got through.
        for (var i = 0; i < 90; i++)
        {
            m_match.GivePowerupToPlayer(1, "Powerup_Test");
            m_match.ApplyPlayerPowerup(1, chosen);
            Frames(1);
        }
        Assert.Equal(2 * blows, m_match.Players.Sum(player => player.messages.Count));
    }
}
