using System.Numerics;

namespace Vornhale.Game;

/// <summary>Moves its object at a constant speed, in game time.</summary>
public sealed class Translator : Component
{
    public Vector3 velocity;

    protected override void OnFrame() => Object.Position += velocity * Time.Delta;
}
