using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// Places what comes and goes during a ride; nobody else moves any of it. Each piece hangs what it shows below a <see cref="Slot"/>, says how large that is,
/// and lets it come and go by transitions of its own. Who stands where is told by <see cref="RunPlan"/>. What has a corner to itself, like the combo, needs
/// none of this.
/// </summary>
public sealed class RunLayout : Component
{
    const float Speed = 14;

    /// <summary>There the name of the game has left the sky.</summary>
    const int MetresToTitle = 55;

    static RunLayout? s_instance;

    readonly List<Slot> m_slots = [];
    readonly RunPlan m_plan = new();
    RunView m_view;

    static bool IsOpen<T>() where T : GUIScreen => GUIScreen.Get<T>() is { IsOpen: true };

    /// <summary>What is going on around the ride.</summary>
    internal static RunView View => new(Canvas.Width, Canvas.Height, Shown, Mirrored.Side < 0, MatchPieces.IsShown,
        IsTall || Ocean.Instance is not null || IsSheetThere, Mission.Instance is { CurrentDistance: < MetresToTitle });

    static RunView.Page Shown => IsOpen<GUIScreen_GamePause>() ? RunView.Page.Pause
        : IsOpen<GUIScreen_GameOver>() ? RunView.Page.Result
        : IsOpen<GUIScreen_Rank>() || GUIPiece.Get<GUIPiece_Gift>() is { IsShowing: true } ? RunView.Page.Gifts
        : RunView.Page.Ride;

    /// <summary>In a narrow window the offer to be dug out lies over the place of the figures.</summary>
    static bool IsSheetThere => IsNarrow && GUIScreen.Get<GUIScreen_GameDead>() is { IsOpen: true, secondChanceTransition.IsHidden: false };

    /// <summary>Panels in the middle leave no room beside them.</summary>
    internal static bool IsNarrow => new RunView(Canvas.Width, Canvas.Height).IsNarrow;

    /// <summary>The first who wants a place brings it along, so that pieces can be looked at alone.</summary>
    internal static void Join(Slot slot)
    {
        s_instance = s_instance.OrNull() ?? new SceneObject("Run layout").Add<RunLayout>();
        s_instance.m_slots.Add(slot);
    }

    internal static void Leave(Slot slot) => s_instance.OrNull()?.m_slots.Remove(slot);

    /// <summary>Whoever flies to a place that has just been opened has to know at once where it is.</summary>
    internal static void Open(Slot slot)
    {
        if (s_instance.OrNull() is not { } layout) return;
        layout.Arrange(View);
        layout.Move(slot, 0);
    }

    void Arrange(in RunView view)
    {
        Array.Clear(m_plan.isThere);
        foreach (var slot in m_slots)
        {
            if (slot.box is null) continue;
            m_plan.boxes[(int)slot.spot] = slot.box();
            m_plan.isThere[(int)slot.spot] = slot.IsThere;
        }
        m_plan.Arrange(view);
    }

    void Move(Slot slot, float left)
    {
        var spot = (int)slot.spot;
        if ((m_plan.areas[spot].Width > 0 || m_plan.waits[spot]) && !slot.IsLeaving)
            slot.Move(m_plan.PlaceOf(slot.spot) + new Vector2(0, Canvas.Height / 2), m_plan.scales[spot], m_plan.waits[spot], left);
    }

    // Pieces and transitions have decided by now what there is to see.
    protected override void OnAfterFrame()
    {
        var view = View;
        Arrange(view);

        // Way and title change on the way, and nothing jumps for that.
        var isAnother = view with { IsTitleThere = false } != m_view;
        m_view = view with { IsTitleThere = false };
        var left = isAnother ? 0 : MathF.Exp(-Speed * Time.RealDelta);
        foreach (var slot in m_slots) Move(slot, left);
    }

    /// <summary>The lower end of all that hangs from the upper edge, until it has gone. The goat speaks below it.</summary>
    internal static float LowestInSky
    {
        get
        {
            var lowest = Canvas.Height / 2;
            if (s_instance.OrNull() is not { } layout) return lowest;
            foreach (var slot in layout.m_slots)
                if (slot.spot is not (Spot.Score or Spot.Metres or Spot.Stunts or Spot.Boosters) && (slot.IsThere || slot.IsLeaving))
                    lowest = MathF.Min(lowest, slot.Lowest);
            return lowest;
        }
    }
}
