/*
 * Checks the places that RunPlan reckons, with no game running. For each window, side, page and
 * cast, Arrange hands box sizes and presence to one shared plan, lets it place them and gives back
 * the areas of those that need not wait. Others adds what has a fixed place. The test compares
 * them in pairs and against the window, and gathers all faults before it fails. Across, the window
 * runs from minus half its width to plus half; upwards, from minus its height to 0 at the top.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>Where things stand during a ride, reckoned without one: nothing lies on anything else, on the rider or beyond the window.</summary>
public sealed class RunLayoutTests
{
    /// <summary>
    /// The last window alone is higher than wide, so it alone is tested with IsSkyFree set.
    /// </summary>
    static readonly (float Width, float Height)[] s_windows = [(3200, 1800), (2880, 1800), (2400, 1800), (6400, 1800), (2400, 4267)];

    /// <summary>All that can be there at once.</summary>
    static readonly (string Ride, Spot[] There)[] s_casts =
    [
        ("start", [Spot.Score, Spot.Metres, Spot.Goals, Spot.Gauge, Spot.Stunts]),
        ("goals", [Spot.Score, Spot.Metres, Spot.Goal, Spot.ToBeat, Spot.Stunts, Spot.Boosters, Spot.Photo]),
        ("coins", [Spot.Score, Spot.Metres, Spot.Purse, Spot.Gauge, Spot.ToBeat, Spot.Stunts]),
        ("event begins", [Spot.Score, Spot.Purse, Spot.Clock, Spot.Event]),
        ("clock", [Spot.Score, Spot.Purse, Spot.Gauge, Spot.Clock, Spot.Event, Spot.Stunts]),
        ("last seconds", [Spot.Score, Spot.Purse, Spot.Gauge, Spot.Clock, Spot.ToBeat, Spot.Event, Spot.Stunts]),
        ("dares", [Spot.Score, Spot.Metres, Spot.Gauge, Spot.Dare, Spot.ToBeat, Spot.Event]),
        ("photo", [Spot.Score, Spot.Metres, Spot.Gauge, Spot.Goal, Spot.ToBeat, Spot.Stunts, Spot.Photo]),
        ("match", [Spot.Metres, Spot.Gauge]),
    ];

    /// <summary>
    /// Taken out of each cast for the pause page, where these are not shown.
    /// </summary>
    static readonly Spot[] s_onlyOnTheWay = [Spot.Metres, Spot.Stunts, Spot.Gauge, Spot.Boosters, Spot.Photo];

    /// <summary>
    /// Boxes are given around the spot's own point: left, bottom, width, height. Clock reaches 210
    /// to either side of its point, while Goals hangs wholly below it, from -548 to 0. The ride's
    /// name picks the size where it changes: Score is 550 wide at the start, 686 on the three rides
    /// with a clock and 861 otherwise. The cases with a condition must stand before the plain ones
    /// of the same spot.
    /// </summary>
    static Rect BoxOf(Spot spot, string ride) => spot switch
    {
        Spot.Goals => new(-591, -548, 1182, 548),
        Spot.Score when ride is "event begins" or "clock" or "last seconds" => new(0, -210, 686, 300),
        Spot.Score => new(0, -90, ride == "start" ? 550 : 861, 180),
        Spot.Metres => new(-5, -50, 535, 100),
        Spot.Purse or Spot.Gauge => new(-200, -65, 400, 130),
        Spot.Clock => new(-210, -85, 420, 170),
        Spot.Dare => new(-545, -235, 1090, 370),
        Spot.Goal => new(-545, -71, 1090, 142),
        Spot.ToBeat => new(-525, -75, 1050, 150),
        Spot.Event when ride == "event begins" => new(-575, -235, 1150, 305),
        Spot.Event => new(-450, -70, 900, 140),
        Spot.Boosters => new(-105, -105, 720, 210),
        Spot.Photo => new(-209, -223, 418, 418),
        Spot.Stunts => new(-780, -260, 1030, 310),
        _ => throw new ArgumentOutOfRangeException(nameof(spot), $"{spot} wants its size here, and a place among those who can be there at once."),
    };

    /// <summary>
    /// Shared by all calls, so each Arrange overwrites the result of the one before.
    /// </summary>
    static readonly RunPlan s_plan = new();

    /// <summary>
    /// The result is a query that reads the shared plan only when it is walked through. Callers
    /// must use it up, with ToList or First, before they call this again.
    /// </summary>
    static IEnumerable<(string Name, Rect Area)> Arrange(RunView view, string ride, Spot[] there)
    {
        // Each spot gets a box, whether it is there or not, so a spot without a size in BoxOf
        // throws even if no cast names it.
        for (var spot = Spot.Goals; (int)spot < RunPlan.Count; spot++)
            (s_plan.boxes[(int)spot], s_plan.isThere[(int)spot]) = (BoxOf(spot, ride), there.Contains(spot));
        s_plan.Arrange(view);
        return from spot in there where !s_plan.waits[(int)spot] select (spot.ToString(), s_plan.areas[(int)spot]);
    }

    /// <summary>At the edge behind the rider. On the ride it grows and shakes once the hunter is close.</summary>
    static (string Name, Rect Area) Hunter(RunView view)
    {
        var (half, scale) = (view.Width / 2, RunPlan.HunterScale(view));
        var (width, height) = view.Shown == RunView.Page.Pause ? (580 * scale, 200 * scale) : (775 * scale, 438 * scale);
        // The box touches the window's left edge, or its right edge when mirrored: at scale 1 in a
        // window of 3200 the ride's box then begins at 1600 - 775 = 825. HunterFrom is the
        // distance from the top down to its middle.
        return ("hunter", new(view.IsMirrored ? half - width : -half, -RunPlan.HunterFrom(view) - height / 2, width, height));
    }

    /// <summary>What stands there in any case.</summary>
    static IEnumerable<(string Name, Rect Area)> Others(RunView view, string ride)
    {
        // The sign turns places round for a mirrored view. On the pause page the rider's middle is
        // at -1175 times this sign, but in a window of 2400 it is 225 - 1200 = -975, nearer the
        // middle.
        var (half, height, side) = (view.Width / 2, view.Height, view.IsMirrored ? -1 : 1);
        // On the right in both views, from 330 to 100 before the edge.
        yield return ("pause", new(half - 330, -315, 230, 230));
        if (view.Shown == RunView.Page.Pause)
        {
            yield return ("panel", new(-RunPlan.PanelWidth / 2, -height / 2 + RunPlan.PanelMiddle - RunPlan.PanelHeight / 2 + RunPlan.PanelLift(view),
                RunPlan.PanelWidth, RunPlan.PanelHeight));
            yield return ("combo", new(side < 0 ? half - 350 : 100 - half, -height + 50, 250, 350));

            // Whatever he rides on: the camera sees all of it as large.
            yield return ("rider", view.IsTall ? new(-400, -1430, 800, 1150) : new(MathF.Max(-1175, 225 - half) * side - 415, -1200, 830, 660));
            // The pause page ends here; the hunter is added to it by the test itself.
            yield break;
        }
        yield return ("camera", new(half - 265, -485, 160, 160));
        yield return ("combo", new(side < 0 ? half - 350 : 100 - half, -height + 50, 250, 350));
        // The lowest two fifths of the window from 400 off the middle to the edge, 720 high in a
        // window of 1800, must stay free on the side he rides towards.
        yield return ("way ahead", new(side < 0 ? -half : 400, -height, half - 400, 0.4f * height));
        yield return Hunter(view);
        if (view.IsMatch)
        {
            yield return ("seats", new(-900, -340, 1800, 340));
            // Ends 25 before the right edge, as -560 + half + 535 = half - 25.
            yield return ("slate", new(-560, -808, half + 535, 368));
            yield return ("powerup's name", new(415 - half, 255 - height, 900, 110));
        }

        // Nineteen frames of twenty. As he sets out he keeps behind the middle.
        else if (view.IsTall) yield return ("rider", new(side < 0 ? 300 : -700, -2000, 400, 700));
        else if (ride is "start" or "event begins") yield return ("rider", new(side < 0 ? 460 : -770, -1000, 310, 590));
        else yield return ("rider", new(side < 0 ? -10 : -706, -917, 714, 507));
    }

    [Fact]
    public void Nobody_stands_on_anybody()
    {
        var faults = new List<string>();
        foreach (var (width, height) in s_windows)
            foreach (var isMirrored in (ReadOnlySpan<bool>)[false, true])
                foreach (var page in (ReadOnlySpan<RunView.Page>)[RunView.Page.Ride, RunView.Page.Pause])
                    foreach (var (ride, there) in s_casts)
                    {
                        var view = new RunView(width, height, page, isMirrored, ride == "match", IsSkyFree: height > width);
                        // The list is made at once, because the next round fills the same plan
                        // anew.
                        var things = Arrange(view, ride, page == RunView.Page.Pause ? [.. there.Except(s_onlyOnTheWay)] : there).ToList();
                        // On the pause page the hunter counts among the things that must lie
                        // within the window. During the ride it comes from Others, where only
                        // overlaps with the placed things are looked for.
                        if (page == RunView.Page.Pause) things.Add(Hunter(view));
                        // The placed things come first, so an index into things is the same in
                        // this list.
                        var all = things.Concat(Others(view, ride)).ToList();
                        var where = $"{width}x{height}, {(isMirrored ? "left" : "right")}, {page}, {ride}";
                        for (var i = 0; i < things.Count; i++)
                        {
                            var (name, area) = things[i];
                            // A spot that is meant to be there and does not wait, yet has no
                            // width, was never placed.
                            if (area.Width == 0) faults.Add($"{where}: {name} has no place");
                            if (area.X < -width / 2 || area.Right > width / 2 || area.Top > 0 || area.Y < -height) faults.Add($"{where}: {name} is cut off, {area}");
                            // Starting behind i takes each pair once. Things with a fixed place
                            // are not compared with one another.
                            for (var k = i + 1; k < all.Count; k++)
                                if (Overlap(area, all[k].Area) is { X: > 1, Y: > 1 } both)
                                    faults.Add($"{where}: {name} and {all[k].Name}, {both.X:0} wide and {both.Y:0} high");
                        }
                    }
        // A new spot that is in no cast would otherwise go untested without a word.
        faults.AddRange(Enum.GetValues<Spot>().Except(s_casts.SelectMany(static cast => cast.There))
            .Select(static spot => $"Nobody knows when {spot} is there"));
        Assert.True(faults.Count == 0, $"{faults.Count}\n" + string.Join('\n', faults));

        // The size of the common part; a negative number is the gap between the two. Spans 0 to
        // 100 and 90 to 200 give 10. The caller objects only if both numbers exceed 1, so edges
        // may touch.
        static Vector2 Overlap(Rect a, Rect b) => Vector2.Min(a.Max, b.Max) - Vector2.Max(a.Min, b.Min);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_photo_flies_beside_the_boosters_that_wait_until_the_camera_has_closed(bool isMirrored)
    {
        var view = new RunView(3200, 1800, IsMirrored: isMirrored);
        // First reads the photo's area before the next Arrange replaces it. Photo is named first,
        // so it comes first as long as it does not wait itself.
        var among = Arrange(view, "photo", [Spot.Photo, Spot.Boosters]).First();
        Assert.Equal(among, Arrange(view, "photo", [Spot.Photo]).First());
    }
}
