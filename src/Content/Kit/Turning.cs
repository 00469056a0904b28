using System.Numerics;

namespace Vornhale.Content;

/// <summary>Goes round and round, whatever the game's clock does.</summary>
sealed class Turning : Component
{
    public Vector3 degreesASecond;

    protected override void OnFrame() => Object.LocalEulerAngles = degreesASecond * (Time.RealNow % 360);
}
