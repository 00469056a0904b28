namespace Vornhale.Game;

/// <summary>Water so cold that whoever falls in freezes.</summary>
public sealed class Water : Component
{
    public float width = 1, height = 1;

    /// <summary>How far below its upper edge the surface lies.</summary>
    public float wading;

    /// <summary>How deep the player's feet are below the surface, in each frame in which they are.</summary>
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
