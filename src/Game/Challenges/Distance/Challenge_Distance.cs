/*
 * Measures how far the player goes while a set of conditions holds, with some stricter variants
 * and a separate goal for height. On each fixed step OnFixedStep asks Counts whether the player
 * qualifies; if so, IncrementDistance adds the way since the last step and saves or completes, and
 * if not, ClearDistance breaks the run. Subclasses add their own reasons to call ClearDistance,
 * from events or in place of the step. Challenge_Height shares none of this and keeps only the
 * greatest height.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Go a certain distance in a certain way.</summary>
public class Challenge_Distance : Challenge
{
    /// <summary>
    /// None sets the count to 0 at every break. SingleRun keeps it through breaks but starts at 0
    /// on loading, and MultipleRuns also carries on from the saved value. With a target of 100,
    /// stretches of 60 and 50 reach it in the last two modes but leave a best of 60 in None.
    /// </summary>
    public enum PersistentMode { None = 0, SingleRun = 1, MultipleRuns = 2 }

    public enum TravelMode { Any = 0, Ground = 1, Air = 2, InsideCave = 3, AboveCave = 4, AirInsideCave = 5 }

    public sealed class DistanceRequirements
    {
        public int distance = 1;

        /// <summary>Whether only metres along the course count, as on the display, and not those up or down.</summary>
        public bool isLevel;
        public PersistentMode persistentMode;
        public TravelMode travelMode;
        public LayerMask groundLayerMask = LayerMask.All;
        public SurfaceMaterial? physicsMaterial;
        public string playerCategory = "", attachmentCategory = "";
        /// <summary>
        /// An attachmentCount of 0 and a maxAttachmentCount below 0 switch these checks off. A
        /// maximum of 0 does apply: it allows no attachments.
        /// </summary>
        public int attachmentCount, maxAttachmentCount = -1;
        public int followerCount;
        public bool frozen;
        public bool resetOnMount, resetOnBurn;
        public int ghostCount;
    }

    public DistanceRequirements distanceRequirements = new();

    /// <summary>
    /// m_bestDistance isn't updated on every step, only on loading, at a break in None mode and on
    /// reaching the target, so OnSave takes the larger of the two.
    /// </summary>
    float m_currentDistance, m_bestDistance;
    Vector3 m_lastPosition;
    bool m_lastPositionValid;

    public override string Description => DescriptionWith(distanceRequirements.distance);

    public override float CompletionRatio => m_currentDistance / distanceRequirements.distance;

    public override float BestCompletionRatio => m_bestDistance / distanceRequirements.distance;

    public override bool AddsUp => distanceRequirements.persistentMode == PersistentMode.MultipleRuns;

    public override (int SoFar, int Target) Tally =>
        AddsUp ? (Math.Min(SavedValue, distanceRequirements.distance), distanceRequirements.distance) : default;

    public override bool IsComplete => SavedValue >= distanceRequirements.distance;

    protected override void OnComplete() => m_currentDistance = distanceRequirements.distance;

    protected override void OnLoad()
    {
        m_bestDistance = SavedValue;
        m_currentDistance = AddsUp ? m_bestDistance : 0;
        // The player may be somewhere else after loading, so the first step must only note the
        // position.
        m_lastPositionValid = false;
    }

    /// <summary>
    /// The cast drops the fraction, so 99.9 is saved as 99 and doesn't yet pass for 100 in
    /// IsComplete.
    /// </summary>
    protected override void OnSave() => SavedValue = (int)MathF.Max(m_currentDistance, m_bestDistance);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (distanceRequirements.resetOnMount) Player.Mounted += OnMounted;
        if (distanceRequirements.resetOnBurn) Player.Burned += OnBurned;
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDisabled()
    {
        Player.Mounted -= OnMounted;
        Player.Burned -= OnBurned;
        Location.OriginChanged -= OnOriginChanged;
    }

    void OnMounted(Player previous, Player player, Actor? source, bool wasDamageDone) => ClearDistance();

    void OnBurned(Player player) => ClearDistance();

    /// <summary>
    /// Moves the remembered position along with the origin. Otherwise the shift itself would be
    /// counted as distance on the next step.
    /// </summary>
    void OnOriginChanged(Vector3 offset) => m_lastPosition += offset;

    protected void ClearDistance()
    {
        // The last position is dropped in all modes, so that the way covered during a break isn't
        // added afterwards. If counting stops at 12 and resumes at 20, the step at 20 only notes
        // the position and a step to 21 adds 1.
        m_lastPositionValid = false;
        if (distanceRequirements.persistentMode != PersistentMode.None) return;
        m_bestDistance = MathF.Max(m_bestDistance, m_currentDistance);
        m_currentDistance = 0;
    }

    protected override void OnFixedStep()
    {
        if (Player.Instance is { } player && Counts(player)) IncrementDistance(player.Object.Position);
        else ClearDistance();
    }

    bool Counts(Player player)
    {
        var wanted = distanceRequirements;
        if (!CheckPlayerCategory(player, wanted.playerCategory) || !CheckAttachmentCategory(player, wanted.attachmentCategory)) return false;
        if (wanted.attachmentCount != 0 && player.GetAttachmentCount() < wanted.attachmentCount) return false;
        if (wanted.maxAttachmentCount >= 0 && player.GetAttachmentCount() > wanted.maxAttachmentCount) return false;
        if (player.Followers.Count < wanted.followerCount || (wanted.frozen && player is not Player_Frozen)
            || GhostBehaviour.Instances.Count < wanted.ghostCount) return false;
        // Without an Actor the travel mode can't be judged and the player counts.
        return player.Actor is not { } actor || Travels(actor, new Vector2(player.Object.Position.X, player.Object.Position.Y));
    }

    bool Travels(Actor actor, Vector2 position)
    {
        var physics = PhysicsManager.Instance;
        // Ground that fails the layer or material test counts as air, so touching it doesn't
        // interrupt an Air run. Without a PhysicsManager the three cave modes are never met.
        return distanceRequirements.travelMode switch
        {
            TravelMode.Ground => actor.OnGround && IsWantedGround(actor),
            TravelMode.Air => actor.InAir || (actor.OnGround && !IsWantedGround(actor)),
            TravelMode.InsideCave => physics is not null && physics.IsPointInCave(position),
            TravelMode.AboveCave => physics is not null && physics.IsPointAboveCave(new Vector3(position, 0)),
            TravelMode.AirInsideCave => actor.InAir && physics is not null && physics.IsPointInCave(position),
            _ => true,
        };
    }

    /// <summary>
    /// With no known contact collider the answer is no, even if every layer and material is
    /// allowed.
    /// </summary>
    bool IsWantedGround(Actor actor) => actor.LastGroundContactCollider is { } ground && distanceRequirements.groundLayerMask.Has(ground.Object.Layer)
        && (distanceRequirements.physicsMaterial is null || distanceRequirements.physicsMaterial == ground.material);

    void IncrementDistance(Vector3 position)
    {
        if (!m_lastPositionValid)
        {
            m_lastPosition = position;
            m_lastPositionValid = true;
            return;
        }
        // A step from (0, 0) to (3, 4) adds 3 if isLevel is set and 5 otherwise. Going backwards
        // adds as well.
        m_currentDistance += distanceRequirements.isLevel ? MathF.Abs(position.X - m_lastPosition.X) : Vector3.Distance(position, m_lastPosition);
        m_lastPosition = position;
        if (m_currentDistance >= distanceRequirements.distance)
        {
            m_bestDistance = distanceRequirements.distance;
            Complete();
        }
        else
        {
            Save();
        }
    }
}

/// <summary>Go a certain distance without collecting certain things.</summary>
public sealed class Challenge_AvoidCollect : Challenge_Distance
{
    public string[] collectableCategories = [];

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Collectable.OnPlayerCollect += OnPlayerCollect;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Collectable.OnPlayerCollect -= OnPlayerCollect;
    }

    void OnPlayerCollect(Player player, Collectable collectable)
    {
        if (Array.IndexOf(collectableCategories, collectable.category) >= 0) ClearDistance();
    }
}

/// <summary>Go a certain distance without touching the controls: a jump or a trick starts the count again.</summary>
public sealed class Challenge_NoInputDistance : Challenge_Distance
{
    protected override void OnFixedStep()
    {
        // Takes the place of the base step, so nothing is added while input or a trick goes on.
        // Without a player the base step runs and clears the distance itself.
        if (Player.Instance is { LiftInput: > 0 } or { IsPerformingTrick: true }) ClearDistance();
        else base.OnFixedStep();
    }
}

/// <summary>Fly to a certain height.</summary>
public sealed class Challenge_Height : Challenge
{
    public sealed class HeightRequirements
    {
        public int height = 1;
        public string playerCategory = "";
    }

    public HeightRequirements heightRequirements = new();

    float m_currentHeight, m_bestHeight;

    public override string Description => DescriptionWith(heightRequirements.height);

    public override float CompletionRatio => m_currentHeight / heightRequirements.height;

    public override float BestCompletionRatio => m_bestHeight / heightRequirements.height;

    public override bool IsComplete => SavedValue >= heightRequirements.height;

    protected override void OnComplete() => m_bestHeight = heightRequirements.height;

    protected override void OnLoad() => m_bestHeight = SavedValue;

    protected override void OnSave() => SavedValue = (int)m_bestHeight;

    protected override void OnFixedStep()
    {
        // Falls to 0 without a player, with the wrong category or without an Actor, which leaves
        // m_bestHeight alone.
        m_currentHeight = Player.Instance is { } player && CheckPlayerCategory(player, heightRequirements.playerCategory) ? player.Actor?.HeightAboveGround ?? 0
            : 0;
        // With a best of 30, a height of 28 stops here and 35 is saved.
        if (m_currentHeight <= m_bestHeight) return;
        m_bestHeight = m_currentHeight;
        if (m_bestHeight >= heightRequirements.height) Complete();
        else Save();
    }
}
