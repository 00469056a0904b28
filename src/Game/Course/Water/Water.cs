namespace Vornhale.Game;

/// <summary>Water so cold that whoever falls in freezes.</summary>
public sealed class Water : Component
{
    public float width = 1, height = 1;

    protected override void OnFrame()
    {
        if (Player.Instance is not { } player) return;
        var away = Object.Position - player.Object.Position;
        if (MathF.Abs(away.X) <= width / 2 && MathF.Abs(away.Y) <= height / 2) player.Freeze();
    }
}
