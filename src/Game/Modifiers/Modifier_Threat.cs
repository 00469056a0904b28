using System.Numerics;

namespace Vornhale.Game;

/// <summary>Replaces the threat on the player's heels with another one.</summary>
public sealed class Modifier_Threat : Modifier_OnArrival
{
    public Threat? threat;

    /// <summary>Where the new threat starts, relative to the player.</summary>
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
