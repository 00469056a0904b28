using System.Numerics;

namespace Vornhale.Game;

/// <summary>Stands its object upright, however steep the ground is.</summary>
public sealed class Upright : Component
{
    protected override void OnEnabled() => Object.Rotation = Quaternion.Identity;
}
