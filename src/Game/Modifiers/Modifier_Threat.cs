using System.Numerics;

namespace Vornhale.Game;

/// <summary>Sets another threat on the player's heels.</summary>
public sealed class Modifier_Threat : Modifier_OnArrival
{
    public Threat? threat;

    /// <summary>Where it starts, seen from the player.</summary>
    public float startDistance = -200;

    protected override void Act(Player player)
    {
        if (threat is null) return;
        if (Threat.Instance is { } old) old.Object.Destroy();
        var x = player.Object.Position.X + startDistance;
        var height = 0f;
        PhysicsManager.Instance?.GetGroundHeight(x, out height);
        threat.Object.Copy(new Vector3(x, height, 0), Quaternion.Identity, GameManager.Instance?.Object);
    }
}
