using System.Numerics;

namespace Vornhale.Content;

/// <summary>Panels that show during a ride, and make room for each other.</summary>
public enum Spot
{
    /// <summary>All goals, when he sets out and while the game is paused.</summary>
    Goals,
    Score,
    Metres,
    Purse,

    /// <summary>How long a booster or a mount will last.</summary>
    Gauge,
    Clock,
    Dare,

    /// <summary>One goal on which there is progress.</summary>
    Goal,

    /// <summary>The next score to beat.</summary>
    ToBeat,

    /// <summary>The name of an event, and its rule.</summary>
    Event,
    Stunts,

    /// <summary>The boosters that he has.</summary>
    Boosters,

    /// <summary>The card of a photo that was taken on the way.</summary>
    Photo,
}

/// <summary>What decides where the panels go.</summary>
/// <param name="IsMirrored">He rides to the left.</param>
/// <param name="IsSkyFree">The upper left corner is free for the score. Otherwise, the hunter may come from there, or the rider may fly there.</param>
/// <param name="IsTitleThere">The game's name is still in the sky.</param>
public readonly record struct RunView(float Width, float Height, RunView.Page Shown = RunView.Page.Ride, bool IsMirrored = false, bool IsMatch = false,
    bool IsSkyFree = false, bool IsTitleThere = false)
{
    public enum Page
    {
        Ride, Pause, Result,

        /// <summary>A parcel, or the screen that counts stars. Either can also appear without a ride.</summary>
        Gifts,
    }

    /// <summary>From this width on there is room beside the panels in the middle.</summary>
    const float RoomyWidth = 3000;

    public bool IsNarrow => Width < RoomyWidth;

    public bool IsTall => Height > Width;
}

/// <summary>
/// Works out where each panel goes during a ride, without needing a game. Each panel has a column, and moves along it until it no longer overlaps what was
/// placed earlier. There is room in the sky above the rider, and in the half of the window ahead of him. <para>x is 0 in the middle of the window, and y at its
/// upper edge, so that everything on screen has a negative y.</para>
/// </summary>
public sealed class RunPlan
{
    public static readonly int Count = Enum.GetValues<Spot>().Length;

    /// <summary>Panels that share a column, in the order in which they are placed.</summary>
    static readonly Spot[] s_strips = [Spot.Clock, Spot.Dare, Spot.Goal, Spot.ToBeat, Spot.Event], s_chips = [Spot.Purse, Spot.Gauge],
        s_besidePanel = [Spot.Clock, Spot.Dare, Spot.Goals, Spot.Goal, Spot.ToBeat, Spot.Event];

    const float Gap = 16;

    /// <summary>Size of the pause panel, and the height of its middle, relative to the middle of the window.</summary>
    public const float PanelWidth = 1400, PanelHeight = 1050, PanelMiddle = -20;

    // Distances from the window's edges: to the score and the metres, to whatever keeps clear of the pause button, to the purse, and a narrow margin.
    const float Edge = 105, BesideButtons = 354, PurseEdge = 390, Margin = 25;

    // Distances from the upper edge.
    const float Figures = 60, Purse = 135, Strips = 30, Stunts = 490, Seats = 345;

    // Distances from the lower edge. Only the third one is from the side edge, to the panels beside the combo.
    const float AboveCombo = 450, Boosters = 85, BesideCombo = 415;

    /// <summary>Usual distance from the middle of the window to the middle of the strips.</summary>
    const float Ahead = 150;

    /// <summary>Width to keep free for the score and the metres, and half the width of the list of goals. No strip is wider.</summary>
    const float FiguresWidth = 960, HalfStrip = 591;

    /// <summary>The rider hardly ever gets this far beyond the middle of the window.</summary>
    const float OffTheRider = 60;

    /// <summary>The box that each panel fills, relative to the point where it hangs.</summary>
    public readonly Rect[] boxes = new Rect[Count];
    public readonly bool[] isThere = new bool[Count];

    /// <summary>Which panels are hidden for now.</summary>
    public readonly bool[] waits = new bool[Count];
    public readonly Rect[] areas = new Rect[Count];
    public readonly float[] scales = new float[Count];

    /// <summary>How far the pause panel moves up to make room for the panels below it, if the window is neither wide nor tall.</summary>
    public static float PanelLift(in RunView view) => view.IsNarrow && view.Height < 2300 ? 140 : 0;

    /// <summary>
    /// Distance from the upper edge to the middle of the hunter's sign. While paused, the sign is below the rider: above the panel in a tall window, otherwise
    /// above the combo.
    /// </summary>
    public static float HunterFrom(in RunView view) => view.Shown != RunView.Page.Pause ? view.Height / 2 - 130
        : view.IsTall ? view.Height / 2 - PanelMiddle - PanelHeight / 2 - 110 : view.Height - 520;

    /// <summary>
    /// Size of the hunter's sign. While paused, it has to fit beside the panel, where there is least room in a 4:3 window. In such a window, it is also a
    /// little smaller during a ride, as it gets close to the rider.
    /// </summary>
    public static float HunterScale(in RunView view) => view.Shown == RunView.Page.Pause ? 0.77f : view is { IsNarrow: true, IsTall: false } ? 0.88f : 1;

    /// <summary>Where a panel has to hang for its box to fill its area.</summary>
    public Vector2 PlaceOf(Spot spot) => areas[(int)spot].Min - boxes[(int)spot].Min * scales[(int)spot];

    public void Arrange(in RunView view)
    {
        Array.Clear(waits);
        Array.Clear(areas);
        Array.Fill(scales, 1);
        if (view.Shown == RunView.Page.Ride) PlaceOnRide(view);
        else if (view.Shown == RunView.Page.Pause) PlaceOnPause(view);
        else PlaceOnResult(view);
        PlaceBelow(view);
    }

    /// <summary>
    /// Places the boosters and the photo's card beside the combo and behind the rider, where there is only the inside of the mountain. Players who need a
    /// booster have to find it at once.
    /// </summary>
    void PlaceBelow(in RunView view)
    {
        var (from, pin) = view.IsMirrored ? (view.Width / 2 - BesideCombo, 1) : (BesideCombo - view.Width / 2, 0);
        Put(Spot.Boosters, from, pin, view.Height - Boosters, isRising: true);

        // The photo's card stays clear of the boosters. They are hidden while the camera is open, but are back before the card has gone.
        from = view.IsMirrored ? areas[(int)Spot.Boosters].X : areas[(int)Spot.Boosters].Right;
        Put(Spot.Photo, from, pin, view.Height - Gap, isRising: true);
    }

    // ---- the ride ----

    void PlaceOnRide(in RunView view)
    {
        var (half, top) = (view.Width / 2, view.IsMatch ? Seats : 0);
        var beside = half - BesideButtons;

        // The goals are ahead of him, as he is far behind the middle of the window while they are shown.
        var widest = boxes[(int)Spot.Goals].Width;
        Put(Spot.Goals, view.IsMirrored ? MathF.Max(-OffTheRider - widest, Margin - half) : MathF.Min(OffTheRider, beside - widest), 0, top + Strips);

        var isLow = !view.IsMirrored && !view.IsSkyFree;
        if (isLow)
        {
            Put(Spot.Metres, Edge - half, 0, view.Height - AboveCombo, isRising: true);
            Put(Spot.Score, Edge - half, 0, view.Height - AboveCombo, isRising: true);
        }
        else
        {
            waits[(int)Spot.Score] = waits[(int)Spot.Metres] = view.IsTitleThere || isThere[(int)Spot.Goals];
            Put(Spot.Score, Edge - half, 0, top + Figures);
            Put(Spot.Metres, Edge - half, 0, top + Figures);
        }

        // Purse and gauge usually hang at the upper right. There are two cases in which they hang at the left: when he rides to the left, as he then flies
        // through the upper right corner, and in a match, as the slate may hang there.
        foreach (var spot in s_chips)
        {
            if (view.IsMatch && isLow) Put(spot, Edge - half, 0, view.Height - AboveCombo, isRising: true);
            else if (view.IsMatch || view.IsMirrored) Put(spot, Edge - half, 0, top + Figures);
            else Put(spot, half - PurseEdge, 1, Purse);
        }

        // The strips are near the middle. The score, the metres and the purse may push them a little to one side.
        var furthest = (view.IsMirrored ? beside : half - PurseEdge - boxes[(int)Spot.Purse].Width - Gap) - HalfStrip;
        var middle = MathF.Min(furthest, isLow ? Ahead : MathF.Max(0, Edge - half + FiguresWidth + Gap + HalfStrip));
        waits[(int)Spot.Event] = isThere[(int)Spot.Dare] || isThere[(int)Spot.Goals] || isThere[(int)Spot.Goal] || isThere[(int)Spot.ToBeat];
        foreach (var spot in s_strips)
        {
            Put(spot, middle, 0.5f, top + Strips);
            if (areas[(int)spot].Y >= -FreeSky(view)) continue;

            if (spot != Spot.Event)
            {
                PutAhead(view, spot, beside, top + Strips);
                continue;
            }

            // Players read the event's rule in the first seconds, when he is far behind the middle, so it is ahead of him. The clock stays above it.
            var ahead = view.IsMirrored ? -Ahead : Ahead;
            Put(Spot.Event, ahead, 0.5f, top + Strips);
            Put(Spot.Clock, ahead, 0.5f, top + Strips);
        }

        // Below the buttons, there is room almost up to the edge.
        PutAhead(view, Spot.Stunts, MathF.Max(half - PurseEdge, MathF.Min(half - Edge, OffTheRider + boxes[(int)Spot.Stunts].Width)), Stunts);
    }

    /// <summary>How far down the sky is free: the rider hardly ever comes that high.</summary>
    static float FreeSky(in RunView view) => view.IsTall ? 0.3f * view.Height : 410;

    /// <summary>Places a panel further down, where usually only the half ahead of him is free. A panel that is wider than that shrinks.</summary>
    void PutAhead(in RunView view, Spot spot, float rightEnd, float from)
    {
        var (left, right) = view.IsMirrored ? (Margin - view.Width / 2, -OffTheRider) : (view.IsTall ? Margin - view.Width / 2 : OffTheRider, rightEnd);
        Put(spot, right, 1, from, (right - left) / boxes[(int)spot].Width);
    }

    // ---- around a panel ----

    void PlaceOnPause(in RunView view)
    {
        var (half, isSquare) = (view.Width / 2, view.IsNarrow && !view.IsTall);
        var above = view.Height / 2 - PanelMiddle - PanelHeight / 2 - PanelLift(view);
        var below = above + PanelHeight;

        waits[(int)Spot.Score] = waits[(int)Spot.Metres] = view.IsTitleThere;
        var high = isSquare ? Margin : Figures;
        Put(Spot.Score, Edge - half, 0, high, (above - high - Gap) / boxes[(int)Spot.Score].Height);

        // While paused, the camera is close to him. He fills one side of the window or, in a tall window, the middle of its upper part.
        waits[(int)Spot.Purse] = view.IsMatch;
        waits[(int)Spot.Gauge] = true;
        if (view.IsTall) Put(Spot.Purse, half - 55, 1, 375);
        else if (isSquare) Put(Spot.Purse, 55 - half, 0, 400);
        else Put(Spot.Purse, half - PurseEdge, 1, Purse);

        // The other panels go beside the pause panel, on the side he is riding towards. In a narrow window, they go below it.
        var middle = view.IsNarrow ? 0 : (view.IsMirrored ? -1 : 1) * (PanelWidth / 2 + half) / 2;
        var from = view.IsNarrow ? below + Gap : 470;
        foreach (var spot in s_besidePanel)
        {
            var box = boxes[(int)spot];
            var scale = view.IsNarrow ? (view.Height - Margin - from) / box.Height : MathF.Min(0.9f, (half - PanelWidth / 2 - 2 * Margin) / (2 * HalfStrip));
            Put(spot, middle, 0.5f, from, scale);
            waits[(int)spot] = areas[(int)spot].Y < Margin - view.Height;
        }
    }

    void PlaceOnResult(in RunView view)
    {
        // Above the result, the goat may need the room where the purse usually is.
        if (view is { Shown: RunView.Page.Result, IsNarrow: true, IsTall: false }) Put(Spot.Purse, 55 - view.Width / 2, 0, 400);
        else Put(Spot.Purse, view.Width / 2 - PurseEdge, 1, Purse);
    }

    // ---- one after another ----

    /// <param name="at">Where the column is, relative to the middle of the window.</param>
    /// <param name="pin">Which part of the panel's width is there: 0 for its left end, 1 for the right one.</param>
    /// <param name="from">Distance from the upper edge. From there the column goes on downwards, or upwards if it is rising.</param>
    /// <param name="scale">Scale of the panel. It never grows beyond its usual size.</param>
    void Put(Spot spot, float at, float pin, float from, float scale = 1, bool isRising = false)
    {
        scale = scales[(int)spot] = MathF.Min(1, scale);
        var (width, height) = (boxes[(int)spot].Width * scale, boxes[(int)spot].Height * scale);
        var area = new Rect(at - pin * width, isRising ? -from : -from - height, width, height);
        for (var i = 0; i < Count; i++)
        {
            var other = areas[i];
            if (i == (int)spot || !isThere[i] || waits[i] || other.Width == 0 || !Meet(area, other)) continue;
            area = area with { Y = isRising ? other.Top + Gap : other.Y - Gap - height };
            i = -1;
        }
        areas[(int)spot] = area;
    }

    static bool Meet(Rect a, Rect b) => a.X < b.Right && b.X < a.Right && a.Y < b.Top + Gap - 1 && b.Y < a.Top + Gap - 1;
}
