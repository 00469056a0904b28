using System.Numerics;

namespace Vornhale.Content;

/// <summary>Lays sidings where a run begins, and lifts the rider onto them: on bare snow a minecart would tip him out at once.</summary>
sealed class LaysRails : Modifier_OnArrival
{
    const int Sidings = 5;

    /// <summary>Metres between two sidings. The minecart has to jump this gap.</summary>
    const float Gap = 8;

    /// <summary>How far behind the rider the first siding begins, and how far he is lifted to come down on it.</summary>
    const float Behind = 4, Lift = 2;

    protected override void Act(Player player)
    {
        var x = player.Object.Position.X - Behind + Tracks.SidingLength / 2;
        for (var i = 0; i < Sidings; i++, x += Tracks.SidingLength + Gap)
            Pool.Spawn(AssetStore.Load<SceneObject>("Course/track"), new(x, 0, 0), Quaternion.Identity);
        player.Object.Position += new Vector3(0, Lift, 0);
    }
}
