using System.Numerics;

namespace Vornhale.Content;

/// <summary>What shows during a ride, and makes room for each other.</summary>
public enum Spot
{
    /// <summary>All goals, as he sets out and on the pause.</summary>
    Goals,
    Score,
    Metres,
    Purse,

    /// <summary>How long a booster or a mount will last.</summary>
    Gauge,
    Clock,
    Dare,

    /// <summary>One goal that has come further.</summary>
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

/// <summary>What decides where they stand.</summary>
/// <param name="IsMirrored">He rides to the left.</param>
/// <param name="IsSkyFree">The hunter does not come from the upper corner, and he does not fly there.</param>
/// <param name="IsTitleThere">The name of the game still stands in the sky.</param>
public readonly record struct RunView(float Width, float Height, RunView.Page Shown = RunView.Page.Ride, bool IsMirrored = false, bool IsMatch = false,
    bool IsSkyFree = false, bool IsTitleThere = false)
{
    public enum Page
    {
        Ride, Pause, Result,

        /// <summary>Stars and parcels, with or without a ride.</summary>
        Gifts,
    }

    /// <summary>From here on there is room beside the panels in the middle.</summary>
    const float RoomyWidth = 3000;

    public bool IsNarrow => Width < RoomyWidth;

    public bool IsTall => Height > Width;
}

/// <summary>
/// Where all that shows during a ride has its place, reckoned without a game. Each thing has a column, and moves on along it as long as it would meet
/// somebody who was placed before. The sky above the rider and the half of the window ahead of him are free.
/// <para>x counts from the middle of the window, y from its upper edge: all that can be seen lies below 0.</para>
/// </summary>
public sealed class RunPlan
{
    public static readonly int Count = Enum.GetValues<Spot>().Length;

    /// <summary>From the top.</summary>
    static readonly Spot[] s_strips = [Spot.Clock, Spot.Dare, Spot.Goal, Spot.ToBeat, Spot.Event], s_chips = [Spot.Purse, Spot.Gauge],
        s_besidePanel = [Spot.Clock, Spot.Dare, Spot.Goals, Spot.Goal, Spot.ToBeat, Spot.Event];

    const float Gap = 16;

    /// <summary>The panel of the pause, as seen from the middle of the window.</summary>
    public const float PanelWidth = 1400, PanelHeight = 1050, PanelMiddle = -20;

    // From the window's edges to the figures, and to whatever keeps off the button of the pause.
    const float Edge = 105, BesideButtons = 354, PurseEdge = 390, Margin = 25;

    // From the upper edge.
    const float Figures = 60, Purse = 135, Strips = 30, Stunts = 490, Seats = 345;

    // From the lower edge, and from that of the window to what stands beside the combo.
    const float AboveCombo = 450, Boosters = 85, BesideCombo = 415;

    /// <summary>From the middle to the strips, where there is room.</summary>
    const float Ahead = 150;

    /// <summary>As far as figures usually reach, and half of the widest strip.</summary>
    const float FiguresWidth = 960, HalfStrip = 591;

    /// <summary>So far beyond the middle he never comes.</summary>
    const float OffTheRider = 60;

    /// <summary>What there is to see of each, around the place where it hangs.</summary>
    public readonly Rect[] boxes = new Rect[Count];
    public readonly bool[] isThere = new bool[Count];

    /// <summary>Not to be seen for now.</summary>
    public readonly bool[] waits = new bool[Count];
    public readonly Rect[] areas = new Rect[Count];
    public readonly float[] scales = new float[Count];

    /// <summary>How far the panel of the pause makes room for what stands below it, where the window is neither wide nor high.</summary>
    public static float PanelLift(in RunView view) => view.IsNarrow && view.Height < 2300 ? 140 : 0;

    /// <summary>How far below the upper edge the middle of the hunter's sign lies. On the pause that is below the rider: above the combo, or above the
    /// panel.</summary>
    public static float HunterFrom(in RunView view) => view.Shown != RunView.Page.Pause ? view.Height / 2 - 130
        : view.IsTall ? view.Height / 2 - PanelMiddle - PanelHeight / 2 - 110 : view.Height - 520;

    /// <summary>There it has the width beside the panel, which is least at 4:3. On the ride it comes near the rider in such a window.</summary>
    public static float HunterScale(in RunView view) => view.Shown == RunView.Page.Pause ? 0.77f : view is { IsNarrow: true, IsTall: false } ? 0.88f : 1;

    /// <summary>Where it hangs, so that its box fills its area.</summary>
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

    /// <summary>Beside the combo and behind the rider, where there is only the inside of the mountain. Whoever needs a booster now must find it.</summary>
    void PlaceBelow(in RunView view)
    {
        var (from, pin) = view.IsMirrored ? (view.Width / 2 - BesideCombo, 1) : (BesideCombo - view.Width / 2, 0);
        Put(Spot.Boosters, from, pin, view.Height - Boosters, isRising: true);

        // While the camera is open they are away, and back before the card that flies there now has gone.
        from = view.IsMirrored ? areas[(int)Spot.Boosters].X : areas[(int)Spot.Boosters].Right;
        Put(Spot.Photo, from, pin, view.Height - Gap, isRising: true);
    }

    // ---- the ride ----

    void PlaceOnRide(in RunView view)
    {
        var (half, top) = (view.Width / 2, view.IsMatch ? Seats : 0);
        var beside = half - BesideButtons;

        // Ahead of him, as he is far behind the middle then.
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

        // To the left he flies through the upper right corner, and in a match the slate may hang there.
        foreach (var spot in s_chips)
        {
            if (view.IsMatch && isLow) Put(spot, Edge - half, 0, view.Height - AboveCombo, isRising: true);
            else if (view.IsMatch || view.IsMirrored) Put(spot, Edge - half, 0, top + Figures);
            else Put(spot, half - PurseEdge, 1, Purse);
        }

        // As near to the middle as figures and purse allow.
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

            // Its rule is read in the first seconds, when he is far behind the middle. The clock stays above it.
            var ahead = view.IsMirrored ? -Ahead : Ahead;
            Put(Spot.Event, ahead, 0.5f, top + Strips);
            Put(Spot.Clock, ahead, 0.5f, top + Strips);
        }

        // Below the buttons there is room to the very edge.
        PutAhead(view, Spot.Stunts, MathF.Max(half - PurseEdge, MathF.Min(half - Edge, OffTheRider + boxes[(int)Spot.Stunts].Width)), Stunts);
    }

    /// <summary>How far down the sky is free: the rider never comes that high.</summary>
    static float FreeSky(in RunView view) => view.IsTall ? 0.3f * view.Height : 410;

    /// <summary>Further down only the half ahead of him is free. What is wider than that shrinks.</summary>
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

        // He is seen from nearby, and fills one side, or in a high window all of the upper edge but its right end.
        waits[(int)Spot.Purse] = view.IsMatch;
        waits[(int)Spot.Gauge] = true;
        if (view.IsTall) Put(Spot.Purse, half - 55, 1, 375);
        else if (isSquare) Put(Spot.Purse, 55 - half, 0, 400);
        else Put(Spot.Purse, half - PurseEdge, 1, Purse);

        // Ahead of him, beside the panel, or below it.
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
        // Over the result the goat needs the other corner.
        if (view is { Shown: RunView.Page.Result, IsNarrow: true, IsTall: false }) Put(Spot.Purse, 55 - view.Width / 2, 0, 400);
        else Put(Spot.Purse, view.Width / 2 - PurseEdge, 1, Purse);
    }

    // ---- one after the other ----

    /// <param name="at">The point of the window at which the column stands.</param>
    /// <param name="pin">Which part of the width lies there: 0 the left end, 1 the right one.</param>
    /// <param name="from">Down from the upper edge. From there it goes on downwards, or rises.</param>
    /// <param name="scale">Nothing grows beyond its usual size.</param>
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
