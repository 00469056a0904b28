/*
 * Sends a rider one powerup after another in the name of another player, and sorts what becomes of
 * each by outcome. Run plays the rides and prints how often each outcome came and its average
 * seconds. Strike works in the callback that it hands to the ride, where next and sent tell
 * whether it waits, looks for the object or watches it.
 */
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>
/// What becomes of a powerup that is sent to somebody, what has saved him, and after how many seconds one knows.
/// <c>Blow name=FrostPeaks sent=Snowball runs=4</c>, or <c>sent=Obelisk</c>.
/// </summary>
static class BlowFigures
{
    const int Sender = 11;

    /// <summary>Seconds: until the first, from one to the next, and after which one never comes.</summary>
    const float First = 25, Pause = 3, Longest = 25, End = 200;

    public static void Run()
    {
        if (Figure.Option("sent") is not { } sent || Figure.Option("name") is not { } name) return;
        var results = new SortedDictionary<string, List<float>>();
        // Even runs get the careful hand, odd ones a newcomer. The course follows from the run,
        // 7920 for run 1, so the same command repeats the same courses.
        for (uint run = 0; run < int.Parse(Figure.Option("runs") ?? "4"); run++)
            Strike(name, "Powerup_" + sent, run % 2 == 0 ? new CarefulHand { Delay = 0.28f, Misses = 0.07f } : new NewcomersHand((int)run), run * 7919 + 1,
                results);
        foreach (var (result, seconds) in results) Console.WriteLine($"{name}\t{result}\t{seconds.Count}\t{seconds.Average():0.0} s");
    }

    static void Strike(string name, string powerup, Hand hand, uint course, SortedDictionary<string, List<float>> results)
    {
        var platform = new HeadlessPlatform();
        Ride.Begin(platform, course, "Scenes/Match/" + name);
        var ride = new Ride(hand, platform);
        SentObject? sent = null;
        var (isHurt, isTouched, shield) = (false, false, "");
        var (thrown, next) = (0f, First);
        Player.DamageTaken += (_, _) => isHurt = true;
        Player.HitHazard += (_, hazard, _) => isTouched |= hazard.Object == sent?.Object;
        ride.Play(() =>
        {
            if (NetServer.Instance!.ServerBlackboard is not { ScreenState: BlackboardScreenState.Game } match || Player.Instance is not { } rider)
                return ride.Seconds < End;
            // Leaves only the sender and the rider in the match. FindAll returns a list of its
            // own, so removing players does not disturb the loop.
            foreach (var other in match.Players.FindAll(static other => other.IsConnected && other.uid != Sender && other.uid != NetManager.LocalPlayerUID))
                match.RemovePlayer(other.uid);
            // Infinity in next means that a powerup is on its way, and holds back another until
            // its result is noted. Sent at 25 s and over at 31 s, it counts 6 s, and the next goes
            // at 34 s.
            if (ride.Seconds >= next)
            {
                (thrown, next, sent) = (ride.Seconds, float.PositiveInfinity, null);
                PowerupManager.Instance!.OnClientBlackboardMessage(new BlackboardMessage
                {
                    type = BlackboardMessageType.ApplyPowerup, dataString = powerup,
                    dataInt = Sender
                });
            }
            if (!float.IsPositiveInfinity(next)) return ride.Seconds < End;
            // Searches again at each call until the object is there. Until then the flags are
            // cleared, too, so that earlier damage is not put down to it.
            if (sent is null)
            {
                sent = Find(rider);
                (isHurt, isTouched) = (false, false);
            }
            var isOver = sent is { Object.IsActive: false } || sent is ObeliskBehaviour && sent.Object.Position.X < rider.Object.Position.X - 2;
            if (isOver || ride.Seconds > thrown + Longest)
            {
                // Damage decides first, so a touch counts as saved only if he was not hurt.
                var result = isHurt ? "hit" : sent is null ? "never came" : isTouched ? "saved by " + shield : "missed";
                if (!results.TryGetValue(result, out var seconds)) results[result] = seconds = [];
                seconds.Add(ride.Seconds - thrown);
                next = ride.Seconds + Pause;
            }
            // Noted last, so that the result above names what he had one call earlier, before the
            // blow could take it from him.
            shield = ShieldOf(rider);
            return ride.Seconds < End;
        });
        Ride.End(platform);
    }

    /// <summary>A monument that he has passed may still stand there.</summary>
    static SentObject? Find(Player rider)
    {
        var all = new List<SentObject>();
        foreach (var root in SceneRoots.All) root.GetAllBelow(all, includeInactive: false);
        return all.Find(one => one is MissileBehaviour || one.Object.Position.X > rider.Object.Position.X + 5);
    }

    /// <summary>
    /// If several apply, the first is named.
    /// </summary>
    static string ShieldOf(Player rider) =>
        rider.IgnitionLevel != FlamePowerup.Level.None ? "flames" : rider.GetAttachmentCount() > 0 ? "a passenger"
            : rider.InvulnerabilityTimer > 0 ? "a fresh start" : rider.Name;
}
