/*
 * Plays whole matches on a headless platform and prints what came of them. Run counts tokens,
 * plays one named match several times, or does both, as the options ask. The runs of a match share
 * one sorted dictionary, so that the times for the same dare end up on one line. Play hands Ride a
 * callback that is asked before each frame, and there it notices when a dare begins and when it is
 * decided. A ride has to lie between Ride.Begin, which starts the runtime, and Ride.End, which
 * stops it and deletes its data.
 */
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>
/// A match as one of four plays it: how long it takes, what it brings, and for each dare after how many seconds he has done it.
/// <c>Match name=FrostPeaks runs=8</c>. The other three are made up; with <c>others=no</c> they leave at once, and nobody is quicker than he.
/// <c>hand=daring</c> wants to win each of them, <c>hand=idle</c> has let go, and <c>hand=newcomer</c> tries out the
/// button. <c>tokens=yes</c> only rides past the first tokens, in all missions, and tells who got none.
/// </summary>
static class MatchFigures
{
    /// <summary>
    /// Factories, so that a run starts with a fresh hand. Run takes them in turn: the fifth run is
    /// back at the first hand, but on another course.
    /// </summary>
    static readonly Func<Hand>[] s_hands =
        [() => new CarefulHand { Delay = 0.28f, Misses = 0.07f }, () => new CarefulHand { Delay = 0.18f, ShowsOff = true }, () => new NewcomersHand(1), () =>
            new DaringHand()];

    /// <summary>Wants to win each dare, however silly.</summary>
    sealed class DaringHand : Hand
    {
        readonly CarefulHand m_careful = new() { Delay = 0.28f }, m_acrobat = new() { Delay = 0.28f, ShowsOff = true, Hops = true };

        /// <summary>
        /// Null in any other mission; then Trick presses nothing and Holds falls through to the
        /// careful hand.
        /// </summary>
        static Challenge? Dare => (Mission.Instance as Mission_MultiplayerChallengeAttack)?.ActiveChallenge;

        /// <summary>
        /// The key has to come up again between two tricks, so it is down for the first half of
        /// each 0.4 seconds: at 1.3 s it is pressed, at 1.5 s it is not.
        /// </summary>
        public override Key? Trick(Player rider, float time) =>
            Dare is Challenge_Trick && IsFlying(rider) && !rider.IsPerformingTrick && time % 0.4f < 0.2f ? Key.Left : null;

        /// <summary>
        /// To tumble or dive he keeps turning for as long as he flies, and taps on the ground to
        /// get there. For hazards and jumps he leaves the button alone while upright, and taps five
        /// times a second once he is down.
        /// </summary>
        public override bool Holds(Player rider, Sight sight, float time) => Dare switch
        {
            Challenge_Tumble or Challenge_Piledrive => IsFlying(rider) || time % 0.6f < 0.3f,
            Challenge_HitHazard or Challenge_Jump => rider is Player_Tumble && time % 0.2f < 0.1f,
            Challenge_Backflip or Challenge_Trick or Challenge_AirTime => m_acrobat.Holds(rider, sight, time),
            _ => m_careful.Holds(rider, sight, time),
        };
    }

    public static void Run()
    {
        if (Figure.Option("tokens") is not null) CountTokens();
        if (Figure.Option("name") is not { } name) return;
        // The course depends on the run alone (1, 7920, 15839 and so on), so different hands can
        // be compared on the same ones.
        var dares = new SortedDictionary<string, List<string>>();
        for (var run = 0; run < int.Parse(Figure.Option("runs") ?? "4"); run++)
            Play(name, Figure.Option("hand") switch
            {
                "daring" => new DaringHand(),
                "idle" => new RhythmicHand(0, 1),
                "newcomer" => new NewcomersHand(run),
                _ => s_hands[run % s_hands.Length](),
            }, (uint)(run * 7919 + 1), dares);
        foreach (var (dare, times) in dares) Console.WriteLine($"{dare}\t{string.Join(", ", times)}");
    }

    static void CountTokens()
    {
        foreach (var name in (ReadOnlySpan<string>)["FrostPeaks", "BeastMountain", "Moon", "Hats", "FossilValley", "StormCanyon", "NorthPole"])
        {
            // Twelve numbers in the order of the runs. The hands take turns by threes, so the
            // first, fourth, seventh and tenth number are the newcomer's.
            var found = new List<int>();
            for (uint run = 0; run < 12; run++)
            {
                var platform = new HeadlessPlatform();
                Ride.Begin(platform, run * 7919 + 1, "Scenes/Match/" + name);
                var ride = new Ride(run % 3 == 0 ? new NewcomersHand((int)run) : run % 3 == 1 ? new CarefulHand { Delay = 0.18f, ShowsOff = true }
                    : new RhythmicHand(0, 1), platform);
                ride.Play(() => ride.Tokens < 3 && ride.Seconds < 60);
                found.Add(ride.Tokens);
                Ride.End(platform);
            }
            Console.WriteLine($"{name}\t{string.Join(" ", found)}");
        }
    }

    static void Play(string name, Hand hand, uint course, SortedDictionary<string, List<string>> dares)
    {
        var platform = new HeadlessPlatform();
        Ride.Begin(platform, course, "Scenes/Match/" + name);
        var ride = new Ride(hand, platform);
        int parcels = 0, blows = 0;
        var (dare, begun, end) = ("", 0f, 0f);
        Collectable_RandomPowerup.Collected += _ => parcels++;
        NetClient.Instance!.BlackboardMessageReceived += message => blows += message.type == BlackboardMessageType.ApplyPowerup ? 1 : 0;
        ride.Play(() =>
        {
            var match = NetClient.Instance.ClientBlackboard;
            // Asked again before each frame, so whoever connects later is sent away as well.
            if (Figure.Option("others") == "no" && match.ScreenState == BlackboardScreenState.Game)
                foreach (var other in match.Players)
                    if (other.uid != NetManager.LocalPlayerUID && other.connectionState == BlackboardPlayer.ConnectionState.Connected)
                        NetServer.Instance!.ServerBlackboard.RemovePlayer(other.uid);
            // A dare is known by its end time, not its name, so the same one twice in a row still
            // counts as two. Because the end time is kept after the result is noted, a dare that
            // is still shown does not begin again.
            if (match.HasChallenge && match.ChallengeEndTime != end) (dare, begun, end) = (match.ChallengeName, ride.Seconds, match.ChallengeEndTime);
            if (dare.Length > 0 && (match.GetLocalPlayer().challengePlacement > 0 || match.IsChallengeResolved()))
            {
                if (!dares.TryGetValue(dare, out var times)) dares[dare] = times = [];
                // A dash means that he was not placed, or that he failed a dare where completing
                // it is not what fails one. Otherwise it is the time since the dare came up: begun
                // at 41.5 and placed at 53.0 gives 11.5.
                times.Add(match.GetLocalPlayer().challengePlacement == 0 || match.GetLocalPlayer().challengeStatus == BlackboardPlayer.ChallengeStatus.Failed
                    && !match.ChallengeFailOnComplete ? "-" : $"{ride.Seconds - begun:0.0}");
                dare = "";
            }
            return match.ScreenState != BlackboardScreenState.Podium;
        });
        Console.WriteLine($"{hand.GetType().Name}\t{ride.Seconds:0} s\t{ride.Metres:0} m\t{string.Join(" ", NetClient.Instance.ClientBlackboard.Players.Select(player => player.gamePoints))} points\t{parcels} parcels\t{blows} blows\t{ride.Falls.Count} falls\t{ride.Tokens} tokens");
        // Times and bytes are sorted separately, so the two medians may belong to different
        // frames. Of 6000 frames, the indexes are 3000 for both medians, 5940 for the time and
        // 5400 for the bytes.
        var (times, bytes) = (ride.Work.Select(frame => frame.Time).Order().ToList(), ride.Work.Select(frame => frame.Bytes).Order().ToList());
        Console.WriteLine($"  frames: {times[times.Count / 2]:0.00} ms, 99 of 100 within {times[times.Count * 99 / 100]:0.00}, the longest {times[^1]:0.0}; {bytes[bytes.Count / 2]} bytes, 9 of 10 within {bytes[bytes.Count * 9 / 10]}");
        Ride.End(platform);
    }
}
