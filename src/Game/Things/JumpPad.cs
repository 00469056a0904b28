using System.Numerics;

namespace Vornhale.Game;

/// <summary>Throws bodies that enter it.</summary>
public sealed class JumpPad : Component
{
    /// <summary>Velocity that the body gains, in the pad's local space.</summary>
    public Vector2 pushVelocity = new(0, 10);

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        var body = other.Object;
        if (body.Get<Actor>() is { } actor)
        {
            var push = Object.TransformDirection(new Vector3(pushVelocity, 0));
            actor.Velocity += new Vector2(push.X, push.Y);
        }

        // Things that can be destroyed break instead of flying.
        body.Get<AvalancheDestroyable>()?.Destroy(body.Get<Player>());
    }
}
