/*
 * Keeps a match's points moving: collecting a point adds one to Match, and a change into
 * Player_Tumble takes pointsLostOnTumble away. Both reach the mission through static events, which
 * Listen attaches at the start and detaches on stop and on destruction. On the server, the
 * blackboard's screen state decides when riding goes on and when the match ends.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Points hang along the way, and whoever falls loses some.</summary>
public sealed class Mission_MultiplayerPointRush : Mission_Multiplayer
{
    public int pointsLostOnTumble = 5;
    public SceneObject? losePointsEffect;

    protected override void OnStartMission()
    {
        base.OnStartMission();
        Listen(true);
    }

    protected override void OnStopMission(StopMissionResult result)
    {
        Listen(false);
        base.OnStopMission(result);
    }

    protected override void OnDestroyed()
    {
        Listen(false);
        base.OnDestroyed();
    }

    void Listen(bool listen)
    {
        // Detaching first means a repeated start cannot leave a handler attached twice, which
        // would count each point double.
        Collectable_Point.OnCollectPoint -= OnCollectPoint;
        PlayerManager.PlayerAdded -= OnPlayerAdded;
        if (!listen) return;
        Collectable_Point.OnCollectPoint += OnCollectPoint;
        PlayerManager.PlayerAdded += OnPlayerAdded;
    }

    static void OnCollectPoint(Collectable_Point point) => Match?.AddPoints(1);

    void OnPlayerAdded(Player player, Player? previous)
    {
        if (player is not Player_Tumble || Match is not { } match) return;
        // Read before the deduction: with 3 points the effect appears, with 0 it does not, though
        // 5 are deducted either way.
        var points = match.GetPoints();
        match.AddPoints(-pointsLostOnTumble);
        if (points > 0 && losePointsEffect is not null) Pool.Spawn(losePointsEffect, player.Object.Position, Quaternion.Identity);
    }

    protected override void OnUpdateServer(ServerBlackboard host)
    {
        base.OnUpdateServer(host);
        if (host.ScreenState is BlackboardScreenState.Challenge or BlackboardScreenState.Points) GoOnRiding(host);
        else if (host.ScreenState == BlackboardScreenState.Game) EndMatch(host);
    }
}
