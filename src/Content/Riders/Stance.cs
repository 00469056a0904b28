using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Puts the rider's feet onto what he has chosen: side by side on skis, one in front of the other on a board, on top of a ball. On display and in bed,
/// <see cref="OnFoot"/> takes skis, board or ball away.
/// </summary>
sealed class Stance : Component
{
    /// <summary>Values of <see cref="Item_Equipment.modelBooleanName"/>.</summary>
    public const string Skis = "ski", Board = "snowboard", Ball = "football";

    /// <summary>The signal that makes him step off whatever he stands on.</summary>
    public const string OnFoot = "on_foot";

    /// <summary>The signal that puts him beside his ball instead of on top of it.</summary>
    public const string BesideBall = "beside_ball";

    public const float BallRadius = 0.65f;

    /// <summary>How high he stands on a ball: his feet are side by side, a little below its top.</summary>
    const float OnTop = 1.12f;

    public sealed class Leg
    {
        public LimbSolver? solver;
        public SceneObject? skiFoot, boardFoot;
    }

    public List<Leg> legs = [];

    /// <summary>
    /// The parts that are shown while he stands on skis, on a board or on a ball, boots and all. Those for skis are also shown on a ball, and on foot.
    /// </summary>
    public List<SceneObject> onSkis = [], onBoard = [], onBall = [];

    public List<SceneObject> skis = [], poles = [];

    /// <summary>The rider and all that he stands on, except for the ball.</summary>
    public SceneObject? lifted;

    /// <summary>The joints that are turned to the viewer while he stands sideways on a board.</summary>
    public SceneObject[] twisted = [];

    bool m_isOnFoot, m_isBesideBall;

    protected override void OnCreated()
    {
        ItemManager.ItemEquipped += OnItemEquipped;
        Take();
    }

    protected override void OnDestroyed() => ItemManager.ItemEquipped -= OnItemEquipped;

    protected override void OnEnabled() => Take();

    void OnItemEquipped(Item? item)
    {
        if (item is Item_Equipment) Take();
    }

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        m_isOnFoot |= modelEvent.name == OnFoot;
        m_isBesideBall |= modelEvent.name == BesideBall;
        Take();
    }

    void Take()
    {
        var kind = m_isOnFoot ? "" : (ItemManager.Instance?.GetItemSet("equipment")?.EquippedItem as Item_Equipment)?.modelBooleanName ?? Skis;
        bool isOnBoard = kind == Board, isOnBall = kind == Ball;
        Show(onSkis, !isOnBoard);
        Show(onBoard, isOnBoard);
        Show(onBall, isOnBall);
        Show(skis, kind == Skis);
        Show(poles, kind == Skis);
        if (lifted is not null) lifted.LocalPosition = !isOnBall ? Vector3.Zero : m_isBesideBall ? new(2.2f * BallRadius, 0, 0) : new(0, OnTop, 0);
        foreach (var joint in twisted) joint.LocalEulerAngles = new Vector3(0, isOnBoard ? 62 : 0, 0);
        foreach (var leg in legs) leg.solver!.target = isOnBoard ? leg.boardFoot : leg.skiFoot;
        if (Object.Get<Animator>() is not { } animator) return;
        animator.SetBool(Skis, kind == Skis);
        animator.SetBool(Board, isOnBoard);
        animator.SetBool(Ball, isOnBall);
        animator.SetBool(OnFoot, m_isOnFoot);
    }

    static void Show(List<SceneObject> parts, bool isShown)
    {
        foreach (var part in parts) part.SetActive(isShown);
    }
}
