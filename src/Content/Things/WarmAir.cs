using System.Numerics;

namespace Vornhale.Content;

/// <summary>Columns of warm air, which lift anything with wings. Rising leaves show where they are.</summary>
static class WarmAir
{
    /// <summary>Size of a column, which is high enough for flights far above the slope.</summary>
    const float Height = 64, HalfWidth = 11;

    [Asset("Course/updraft")]
    static SceneObject Build()
    {
        var air = Make.Template("updraft").With<Updraft>(lift => (lift.speed, lift.height, lift.halfWidth) = (38, Height, HalfWidth));
        var upright = air.Node("upright", new(0, 0, 2)).With<Upright>();

        // The leaves come from arms that turn, so that they rise in a spiral.
        for (var i = 0; i < 3; i++)
        {
            var arm = upright.Node("arm", Vector3.Zero);
            arm.LocalEulerAngles = new(0, i * 120, 0);
            arm.With<Rotator>(turn => (turn.speed, turn.useRealtime) = (150, false)).Particles("leaves", new(HalfWidth * 0.45f, 0.5f, 0), p =>
            {
                p.shape = ParticleShape.Lump;
                p.rate = 17; p.maxParticles = 54; p.lifetime = (2.4f, 3.2f);
                p.size = (0.9f, 1.9f); p.scale = (0, 1, 0); p.spin = 420;
                p.spread = 7; p.speed = (Height / 3.4f, Height / 2.8f); p.box = new(2.4f, 0.5f, 2.4f);
                (p.startColour, p.endColour) = i == 0 ? (Colour.Hex("#FFBE34"), Colour.Hex("#E8783A")) : i == 1 ? (Colour.Hex("#C6D45E"), Colour.Hex("#5E9150"))
                    : (Colour.Hex("#FFE6B0"), Colour.Hex("#DDA86C"));
            });
        }
        return air.Particles("dust", new(0, 0.6f, 1), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 16; p.maxParticles = 26; p.lifetime = (0.9f, 1.5f);
            p.size = (0.4f, 1.1f); p.scale = (0.2f, 1, 0); p.spin = 120;
            p.spread = 20; p.speed = (3, 7); p.box = new(HalfWidth * 1.3f, 0, 4);
            (p.startColour, p.endColour) = (Colour.Hex("#FFF0CC"), Colour.Hex("#E9C48C"));
        }).Sounds("warm_air", loop: true, isPlaced: true);
    }

    /// <summary>Puts a column of warm air ahead of a rider who has just got on this mount, for him to find while he is still in the air.</summary>
    public static SceneObject FindsWarmAir(this SceneObject ride) => ride.With<SpawnSeed>(ahead =>
        (ahead.spawnParams, ahead.count) = (Rules.Thing("Course/updraft", 300, 300).Room(4, 30), 1));

    static readonly Material s_paper = new("Paper") { Emission = 0.6f, IsTwoSided = true };

    /// <summary>A low hum, like blowing across the neck of a bottle.</summary>
    [Asset("Sounds/warm_air")]
    static Sound Breath() => Track.Cook("warm_air", 4, -26, t => t.Noise(0, 5, 260, 260, 0.4f, 0.85f, 0, 0, 0.6f).Noise(0, 5, 390, 390, 0.2f, 0.88f, 0, 0, 0.8f)
        .Noise(0, 5, 1500, 1500, 0.08f, 0.3f, 0, 0, 0.7f), seam: 1);

    /// <summary>
    /// A paper plane: somebody has lost a letter. It only appears on the trial ground. Its asset has the same name as that of the warm air, so that it comes
    /// along when the warm air is tried out there. It shows what the air does, as a rider on skis cannot fly.
    /// </summary>
    [Asset("Creatures/updraft")]
    static SceneObject PaperPlane()
    {
        var plane = Make.Template("paper_plane", Layers.Actor_NPC).Circle(0.7f).With<Body>();
        plane.Get<CircleCollider>()!.material = Surfaces.Snow;
        plane.With<AI_Flyer>(pilot => pilot.whiskerLayerMask = Layers.Ground).With<Actor_Flyer>(flyer =>
        {
            (flyer.defaultSpeed, flyer.acceleration, flyer.groundAcceleration) = (18, 14, 20);
            (flyer.basePhysics.maxSpeed, flyer.basePhysics.initialVelocity, flyer.basePhysics.groundRaycastLayerMask) = (34, new(18, 12), Layers.Ground);
        });
        return plane.Child("paper", Vector3.Zero, paper => paper.Mesh(m =>
        {
            Vector3 nose = new(2.6f, 0, 0), keel = new(-1.8f, -0.9f, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Triangle(nose, new(-1.8f, 0.35f, side * 1.7f), new(-1.8f, 0.1f, side * 0.2f), Palette.Cream, Vector3.UnitY);
                m.Triangle(nose, new(-1.8f, 0.1f, side * 0.2f), keel, Palette.SnowShade, new(0, 0, side));
            }
        }, s_paper)).With<ThreatDestroyable>(taken => taken.allowLavaBurn = true);
    }
}
