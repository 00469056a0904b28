namespace Vornhale.Game;

/// <summary>An area of water that is cold enough to freeze a rider.</summary>
public sealed class Water : Component
{
    public float width = 1, height = 1;

    /// <summary>How far the surface is below the upper edge of this area; less than 0 if it is above that edge.</summary>
    public float wading;

    /// <summary>Raised in each frame in which the rider is in this area and his feet are below the surface, with how deep they are.</summary>
    public static event Action<Player, float>? Submerged;

    protected override void OnFrame()
    {
        if (Player.Instance is not { } player) return;
        var away = Object.Position - player.Object.Position;
        if (MathF.Abs(away.X) > width / 2 || MathF.Abs(away.Y) > height / 2) return;
        if (away.Y + height / 2 - wading + (player.Actor?.MinHeightAboveGround ?? 0) is > 0 and var depth) Submerged?.Invoke(player, depth);
        player.Freeze();
    }
}
