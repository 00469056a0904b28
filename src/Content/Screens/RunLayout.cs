using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// Places the panels that come and go during a ride. Each piece puts its panel in a <see cref="Slot"/>, tells the slot how large the panel is, and decides when
/// the panel shows. Only this layout moves the slots. <see cref="RunPlan"/> works out where the panels go. Those that have a corner to themselves, like the
/// combo, need none of this.
/// </summary>
public sealed class RunLayout : Component
{
    const float Speed = 14;

    /// <summary>Metres after which the name of the game has left the sky.</summary>
    const int MetresToTitle = 55;

    static RunLayout? s_instance;

    readonly List<Slot> m_slots = [];
    readonly RunPlan m_plan = new();
    RunView m_view;

    static bool IsOpen<T>() where T : GUIScreen => GUIScreen.Get<T>() is { IsOpen: true };

    /// <summary>What the plan needs to know at the moment: the size of the window, the page on show, and what is going on around the ride.</summary>
    internal static RunView View => new(Canvas.Width, Canvas.Height, Shown, Mirrored.Side < 0, MatchPieces.IsShown,
        IsTall || Ocean.Instance is not null || IsSheetThere, Mission.Instance is { CurrentDistance: < MetresToTitle });

    static RunView.Page Shown => IsOpen<GUIScreen_GamePause>() ? RunView.Page.Pause
        : IsOpen<GUIScreen_GameOver>() ? RunView.Page.Result
        : IsOpen<GUIScreen_Rank>() || GUIPiece.Get<GUIPiece_Gift>() is { IsShowing: true } ? RunView.Page.Gifts
        : RunView.Page.Ride;

    /// <summary>Whether the window is narrow and shows the offer to dig the rider out, which covers the usual place of score and distance.</summary>
    static bool IsSheetThere => IsNarrow && GUIScreen.Get<GUIScreen_GameDead>() is { IsOpen: true, secondChanceTransition.IsHidden: false };

    /// <summary>Whether the window is so narrow that panels in the middle leave no room beside them.</summary>
    internal static bool IsNarrow => new RunView(Canvas.Width, Canvas.Height).IsNarrow;

    /// <summary>Adds a slot to the layout. The first one creates the layout, so that pieces can be looked at on their own.</summary>
    internal static void Join(Slot slot)
    {
        s_instance = s_instance.OrNull() ?? new SceneObject("Run layout").Add<RunLayout>();
        s_instance.m_slots.Add(slot);
    }

    internal static void Leave(Slot slot) => s_instance.OrNull()?.m_slots.Remove(slot);

    /// <summary>Puts a slot in its place as soon as it opens, as something may be about to fly there, such as a "+5" on its way to the purse.</summary>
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

    // By now, pieces and transitions have decided which panels are visible.
    protected override void OnAfterFrame()
    {
        var view = View;
        Arrange(view);

        // Panels jump to their places when the view changes. The title does not count as a change: it leaves in mid-ride, when nothing may jump.
        var isAnother = view with { IsTitleThere = false } != m_view;
        m_view = view with { IsTitleThere = false };
        var left = isAnother ? 0 : MathF.Exp(-Speed * Time.RealDelta);
        foreach (var slot in m_slots) Move(slot, left);
    }

    /// <summary>
    /// Lower edge of the lowest panel that hangs from the top of the screen, not counting the score, the metres and the stunts. Panels on their way out count
    /// until they have gone. The goat speaks below this edge.
    /// </summary>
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
