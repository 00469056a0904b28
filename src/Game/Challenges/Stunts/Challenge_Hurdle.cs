/*
 * Counts hurdles that the rider passes in the air. Each fixed step, the line from his last
 * position to the present one is tested against the hurdles: crossing the first line makes a
 * hurdle active, and crossing the second, if it uses one, finishes it. Finish counts it at once
 * or, if a trick is wanted and still under way, leaves it pending for OnTrickFinished. Damage,
 * disabling or no longer being in the air drops both lists and the last position.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Get over a number of hurdles.</summary>
public sealed class Challenge_Hurdle : Challenge_Count
{
    public sealed class HurdleRequirements
    {
        public string hurdleCategory = "", playerCategory = "";
        public bool insideCave;
        public bool performTrick;
    }

    public HurdleRequirements hurdleRequirements = new();

    /// <summary>Active: hurdles whose first line the rider has crossed. Pending: those whose last line he has crossed in the middle of a trick.</summary>
    readonly List<Hurdle> m_activeHurdles = [], m_pendingTrickHurdles = [];
    Vector3 m_lastPos;
    bool m_hasLastPos;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Landed += OnLanded;
        Player.DamageTaken += OnDamageTaken;
        Location.OriginChanged += OnOriginChanged;
        if (hurdleRequirements.performTrick) Player.TrickFinished += OnTrickFinished;
    }

    protected override void OnDisabled()
    {
        Player.Landed -= OnLanded;
        Player.DamageTaken -= OnDamageTaken;
        Location.OriginChanged -= OnOriginChanged;
        Player.TrickFinished -= OnTrickFinished;
        FailAll();
    }

    void OnLanded(Player player)
    {
        // A rider who skips across water gets over hurdles, too.
        if (player.Actor is not { InAir: true, HeightAboveWater: < 2 }) FailAll();
    }

    void OnDamageTaken(Player previous, Player player) => FailAll();

    /// <summary>
    /// The last position must move along with the world, or the next step would test a line that
    /// includes the shift.
    /// </summary>
    void OnOriginChanged(Vector3 offset) => m_lastPos += offset;

    void FailAll()
    {
        m_activeHurdles.Clear();
        m_pendingTrickHurdles.Clear();
        // Otherwise the next jump would begin with a line drawn from the end of this one.
        m_hasLastPos = false;
    }

    protected override void OnFixedStep()
    {
        if (Player.Instance is not { Actor: { InAir: true } } player || !CheckPlayerCategory(player, hurdleRequirements.playerCategory))
        {
            FailAll();
            return;
        }
        var position = player.Object.Position;
        // The first step in the air has no line to test yet, and only movement towards greater X
        // can cross a hurdle.
        if (m_hasLastPos && position.X > m_lastPos.X) Cross(player, position);
        (m_lastPos, m_hasLastPos) = (position, true);
    }

    void Cross(Player player, Vector3 position)
    {
        foreach (var hurdle in Hurdle.Instances)
        {
            var points = hurdle.GetWorldPoints();
            if (m_activeHurdles.Contains(hurdle))
            {
                // Points 0 and 1 make the first line, points 2 and 3 the second.
                if (Crosses(points, 2, position)) Finish(player, hurdle);
            }
            else if (IsMeant(player, hurdle, points[0]) && Crosses(points, 0, position))
            {
                m_activeHurdles.Add(hurdle);
                if (!hurdle.useLine2) Finish(player, hurdle);
            }
        }
        RemoveGone(m_activeHurdles);
        RemoveGone(m_pendingTrickHurdles);
    }

    static void RemoveGone(List<Hurdle> hurdles)
    {
        // Goes backwards, because RemoveAt shifts only the entries behind, which have been checked
        // already.
        for (var i = hurdles.Count - 1; i >= 0; i--)
            if (hurdles[i].OrNull() is not { Object.IsActive: true }) hurdles.RemoveAt(i);
    }

    bool IsMeant(Player player, Hurdle hurdle, Vector3 start)
    {
        if (!IsWanted(hurdleRequirements.hurdleCategory, hurdle.category)) return false;
        // A hurdle without the cave check is ruled out if the challenge wants a cave. For the
        // others, rider and hurdle must both be inside a cave or both outside.
        if (!hurdle.checkPlayerIsInsideCave) return !hurdleRequirements.insideCave;
        return IsInCave(player.Object) == (PhysicsManager.Instance?.IsPointInCave(new(start.X, start.Y)) == true);
    }

    bool Crosses(Vector3[] points, int line, Vector3 position)
    {
        var crossing = Vector3.Zero;
        return line + 1 < points.Length && GeometryUtils.LineLineIntersection2D(m_lastPos, position, points[line], points[line + 1], ref crossing);
    }

    void Finish(Player player, Hurdle hurdle)
    {
        m_activeHurdles.Remove(hurdle);
        // If a trick is wanted but neither done nor under way, the hurdle is dropped uncounted.
        if (!hurdleRequirements.performTrick || hurdle.HasPlayerPerformedTrick) IncrementCount(1);
        else if (player.IsPerformingTrick) m_pendingTrickHurdles.Add(hurdle);
    }

    void OnTrickFinished(Player player, Player.Trick trick, bool success)
    {
        // Hurdles that are not finished yet remember the trick, so that Finish counts them at
        // their last line.
        foreach (var hurdle in m_activeHurdles) hurdle.HasPlayerPerformedTrick = true;
        var finished = m_pendingTrickHurdles.Count;
        // Emptied before counting, so that the loop does not depend on the list, whatever
        // IncrementCount sets off.
        m_pendingTrickHurdles.Clear();
        for (var i = 0; i < finished; i++) IncrementCount(1);
    }
}
