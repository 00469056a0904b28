using System.Numerics;

namespace Vornhale.Game;

/// <summary>Sets its object upright, however steep the ground is that the parent stands on.</summary>
public sealed class Upright : Component
{
    protected override void OnEnabled() => Object.Rotation = Quaternion.Identity;
}
