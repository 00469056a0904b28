using System.Numerics;

namespace Vornhale.Game;

/// <summary>Stands straight, however steep the ground is that its parent lies on.</summary>
public sealed class Upright : Component
{
    protected override void OnEnabled() => Object.Rotation = Quaternion.Identity;
}
