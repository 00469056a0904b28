using System.Numerics;

namespace Vornhale.Game;

/// <summary>Attracts coins and other things that can be collected. Copies that overlap share one backpack.</summary>
public sealed class Powerup_Magnet : Powerup_Lasting
{
    public MagnetBackpack? magnetBackpackPrefab;

    static int s_count;
    static MagnetBackpack? s_backpack;

    protected override ref int Count => ref s_count;

    protected override void OnBegun(bool isFirst) => CallLater(PutOn, 0);

    void PutOn()
    {
        if (s_backpack is null && magnetBackpackPrefab is not null)
            s_backpack = Pool.Spawn(magnetBackpackPrefab, Player.Instance?.Object.Position ?? Vector3.Zero, Quaternion.Identity);
    }

    protected override void OnEnded()
    {
        Pool.Despawn(s_backpack);
        s_backpack = null;
    }
}
