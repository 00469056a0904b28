using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>
/// One save over many runs: what somebody has by then who tries simple goals, buys each mountain as soon as he can and rides it at once. He learns
/// as he goes. <c>Curve runs=60 hand=newcomer seed=2 place=Moon</c> lets him stay a newcomer, and stay there; others are <c>careful</c>
/// or even <c>expert</c> from the first run, or stay <c>idle</c>.
/// </summary>
static class CurveFigures
{
    /// <summary>Until he rides carefully in most runs.</summary>
    const float RunsToLearn = 50;

    static readonly HeadlessPlatform s_platform = new();

    /// <summary>Runs in vain on each mountain, each way.</summary>
    static readonly Dictionary<(Mission Place, bool IsMirrored), int> s_inVain = [];

    public static void Run()
    {
        var runs = int.Parse(Figure.Option("runs") ?? "30");
        var seed = uint.Parse(Figure.Option("seed") ?? "1");
        var dice = new Random((int)seed);
        Ride.Begin(s_platform, seed * 7919);
        Journey.Travel();
        for (var run = 1; run <= runs; run++)
        {
            var place = MissionManager.Instance!.CurrentMainMission!;
            var goals = Goals();
            var open = place.GenerateChallengeList();
            var before = open.ConvertAll(Share);
            var ride = new Ride(MakeHand(dice, run), s_platform);
            ride.Play();
            var clicks = GoHome(s_platform);
            goals = [.. Goals().Except(goals)];
            var shares = open.ConvertAll(Share);
            var way = (place, place.MirrorMode);
            s_inVain[way] = goals.Length > 0 ? 0 : s_inVain.GetValueOrDefault(way) + 1;
            var bought = Spend();

            // A calendar may open where he has just arrived.
            if (bought.Count > 0) GoHome(s_platform);
            Console.WriteLine($"{run}\t{place.Name["Mission_Main_".Length..]}{(way.MirrorMode ? " to the left" : "")}\t{ride.Seconds:0} s\t{ride.Points} points\t{ride.Coins} coins\t{ride.Tokens} tokens\thas {SaveGameManager.Coins} and {SaveGameManager.Tokens}\t"
                + $"{ChallengeManager.Instance!.TotalCurrentStars} stars\trank {RankManager.Instance!.CurrentRank}\t{string.Join(", ", goals)}\t"
                + $"{(shares.SequenceEqual(before) ? "stands at" : "comes to")} {string.Join(", ", shares.Select(share => $"{100 * share:0} %"))}\t{clicks} clicks\tgoat: {string.Join(" / ", ride.Said)}{(bought.Count > 0 ? "\tBUYS " + string.Join(", ", bought) : "")}");
        }
        Ride.End(s_platform);
    }

    static Hand MakeHand(Random dice, int run)
    {
        var luck = dice.NextSingle();
        return Figure.Option("hand") switch
        {
            "idle" => new RhythmicHand(0, 1),
            "careful" => Careful(showsOff: luck < 0.5f),
            "expert" => new CarefulHand { Delay = 0.18f, ShowsOff = true, KnowsTheSea = true },
            null when luck <= run / RunsToLearn => Careful(showsOff: luck < run / RunsToLearn / 2),
            _ => new NewcomersHand(dice.Next()) { ReadsTheList = true },
        };

        static CarefulHand Careful(bool showsOff) => new() { Delay = 0.28f, Misses = 0.07f, ShowsOff = showsOff };
    }

    /// <summary>How far a goal has come in all runs together.</summary>
    static float Share(Challenge goal)
    {
        goal.Load();
        return goal.BestCompletionRatio;
    }

    static string[] Goals() =>
        [.. MissionManager.Instance!.mainMissions.SelectMany(place => place.challenges)
            .Concat(ItemManager.Instance!.itemSets.SelectMany(set => set.itemsList).SelectMany(item => item.challenges))
            .Where(goal => goal.IsComplete).Select(goal => goal.Name)];

    /// <summary>Looks at everything that he is shown, and takes every gift. So many clicks lie between his run and the next.</summary>
    internal static int GoHome(HeadlessPlatform platform)
    {
        var clicks = 0;
        Array.Clear(platform.Devices.keys);
        for (int frame = 0, quiet = 0; quiet < 90; frame++)
        {
            if (frame > 10 * 60 * 60)
                throw new InvalidOperationException($"No way home from {GUIScreenManager.CurrentScreen}, as {Player.Instance?.Name} after {Mission.Instance?.CurrentDistance} m.");
            Runtime.Frame(1 / 60.0);
            if (frame % 30 == 0 && WhatIsNext() is { } button)
            {
                clicks++;
                Figure.Press(button);
            }

            // Presents wait until the title stands. What else opens there by itself, like the calendar, is closed again.
            var isHome = GUIScreenManager.CurrentScreen is GUIScreen_Title { IsTransitioning: false };
            var dialog = GUIScreenManager.TopDialog;
            if (isHome && frame % 30 == 0 && dialog is not null and not GUIPiece_Gift) dialog.OnBack();
            quiet = isHome && dialog is null && GUIPiece.Get<GUIPiece_Gift>() is not { IsShowing: true } ? quiet + 1 : 0;
        }
        return clicks;
    }

    static GUIButton? WhatIsNext()
    {
        if (GUIPiece.Get<GUIPiece_Gift>()?.NextButton is { } gift) return gift;
        return GUIScreenManager.CurrentScreen switch
        {
            GUIScreen_GameOver { submitButtonTransition.IsShown: true } over => over.submitButton,
            GUIScreen_GameOver { nextButtonTransition.IsShown: true } over => over.nextButton,
            GUIScreen_GameOver { homeButtonTransition.IsShown: true } over => over.homeButton,
            GUIScreen_Rank { continueButtonTransition.IsShown: true } rank => rank.continueButton,
            GUIScreen_Rank { homeButtonTransition.IsShown: true } rank => rank.homeButton,
            GUIScreen_Tutorials { CurrentState: GUIScreen_Tutorials.State.ShowingPage } drawings => drawings.continueButton,
            _ => null,
        };
    }

    /// <summary>The next mountain, or else something to wear. Then he goes where most is left to reach, and that way round.</summary>
    static List<string> Spend()
    {
        var bought = new List<string>();
        if (Figure.Option("place") is not null) return bought;
        var places = MissionManager.Instance!.mainMissions;
        if (places.Find(place => !place.Unlocked) is { } wish) Buy(wish);
        else
            foreach (var thing in ItemManager.Instance!.itemSets.SelectMany(set => set.itemsList).Where(thing => thing.MaxStars > 0 && !thing.IsPaidWithTokens)
                .OrderBy(thing => thing.Price)) Buy(thing);

        // What he has just bought comes first, and nobody tries the same in vain for ever.
        var (next, isMirrored) = places.Where(place => place.Unlocked).SelectMany(place => new[] { (place, false), (place, true) })
            .MaxBy(way => Offered(way.place, way.Item2) - 2 * s_inVain.GetValueOrDefault(way) + (bought.Contains(way.place.Name) && !way.Item2 ? 100 : 0));
        if (next != MissionManager.Instance.CurrentMainMission) Journey.Travel(next);
        next.MirrorMode = isMirrored;
        return bought;

        static int Offered(Mission place, bool isMirrored) =>
            place.challenges.Count(goal => !goal.IsComplete && goal.mirrorMode == isMirrored && goal.CheckUnlockChallenge());

        void Buy(Item thing)
        {
            if (!thing.Buy()) return;
            bought.Add(thing.Name);
            if (thing is not Mission) ItemManager.Instance!.EquipItem(thing);
        }
    }
}
