using System.Numerics;

namespace Vornhale.Game;

/// <summary>Throws whoever comes in.</summary>
public sealed class JumpPad : Component
{
    /// <summary>As seen from the pad; added to the body's speed.</summary>
    public Vector2 pushVelocity = new(0, 10);

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        var body = other.Object;
        if (body.Get<Actor>() is { } actor)
        {
            var push = Object.TransformDirection(new Vector3(pushVelocity, 0));
            actor.Velocity += new Vector2(push.X, push.Y);
        }

        // What breaks at a touch does not fly.
        body.Get<AvalancheDestroyable>()?.Destroy(body.Get<Player>());
    }
}
