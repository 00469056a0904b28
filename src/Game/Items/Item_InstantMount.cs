using System.Numerics;

namespace Vornhale.Game;

/// <summary>Puts the player on a mount, wherever he is: the second chance, and rides from the shop.</summary>
public sealed class Item_InstantMount : Item_Booster
{
    /// <summary>Asset below "Players/".</summary>
    public string playerReferenceName = "";

    /// <summary>Speed along the mount's nose that the player gets at least.</summary>
    public float minSpeed = 10;
    public bool startIgnited;

    /// <summary>Degrees.</summary>
    public float minPitch = -60, maxPitch = 60;

    Player? m_player;

    /// <summary>A body that stays needs no help.</summary>
    public override float CurrentProgress => m_player.OrNull() is { HasTimeToLive: true } player && player == Player.Instance ? player.TimeToLiveRatio : 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Player.Instance is not { } current) return;
        if (AssetManager.LoadAsset<PlayerReference>("Players/" + playerReferenceName) is not { } reference) return;
        if (reference.playerPrefab is { } template)
        {
            var angle = Math.Clamp(GeometryUtils.NormaliseAngle180(current.Object.EulerAngles.Z), minPitch, maxPitch);
            var rotation = Rotations.AboutZ(angle);
            var speed = Vector2.Dot(GeometryUtils.DirFromAngle(angle), current.Actor?.Velocity ?? Vector2.Zero);
            var push = speed < minSpeed ? new Vector2(minSpeed, 0) : Vector2.Zero;
            m_player = current.Mount(template, current.Object.Position, rotation, startIgnited, push, null, true);
        }
        AssetManager.UnloadAsset(reference);
    }
}
