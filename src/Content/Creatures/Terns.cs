using System.Numerics;

namespace Vornhale.Content;

/// <summary>A flock of terns that flies in, quarrels over one spot, and stays behind. A backdrop asks for the flock by name.</summary>
static class Terns
{
    static readonly Colour s_white = Colour.Hex("#F4FBFF"), s_wing = Colour.Hex("#BCD4E6"), s_cap = Colour.Hex("#24305A");

    [Asset("Course/terns")]
    static SceneObject Flock() => Make.Template("terns").With<SkyObject>(sky =>
    {
        // The sky only brings the flock and takes it away again. What the terns do in between is their own affair.
        (sky.radius, sky.spawnEdge, sky.spawnDelay) = (60, SkyObject.SpawnEdge.Right, new FloatRange(12, 34));
        (sky.verticalRatio, sky.depth, sky.speed, sky.verticalSpeed) =
            (new FloatRange(0.5f, 0.56f), new FloatRange(44, 60), new FloatRange(3, 4), new FloatRange(0, 0));
    }).With<BoidSpawner>(flock =>
    {
        (flock.prefab, flock.count, flock.spawnRadius) = (Bird(), 9, 7);
        (flock.spawnDepth, flock.spawnTargetOffsetX) = (new FloatRange(0, 8), new FloatRange(-70, -40));
    });

    /// <summary>A tern. It looks along z, which is the way it flies.</summary>
    static Boid Bird()
    {
        const float beat = 0.5f;
        var bird = Make.Template("tern");
        bird.Node("all", Vector3.Zero).Mesh(m =>
        {
            m.Limb(new(0, 0, -0.9f), new(0, 0.04f, 0.5f), 0.1f, 0.26f, s_white, 6);
            m.Limb(new(0, 0.06f, 0.45f), new(0, 0.04f, 0.75f), 0.27f, 0.16f, s_cap, 6);
            m.Limb(new(0, 0.03f, 0.75f), new(0, 0, 1.15f), 0.12f, 0.02f, Palette.Ember, 5);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                Vector3 root = new(0, 0, 0.45f), back = new(0, 0, -0.4f), elbow = new(side * 1.05f, 0.45f, 0.5f), tip = new(side * 2.1f, 0.8f, -0.3f);
                foreach (var up in (ReadOnlySpan<float>)[0.02f, -0.02f])
                {
                    var shift = new Vector3(0, up, 0);
                    m.Quad(root + shift, elbow + shift, tip + shift, back + shift, up > 0 ? s_wing : s_white, shift);
                }
            }
        }, Make.Painted).LocalScale = new(1.9f);

        // To make the wings beat, the whole tern is scaled vertically. Its body is so thin that this does not show there.
        bird.Plays(new Clip("fly", beat, loops: true).Ease(EaseKind.SineInOut)
            .Scale("all", (0, Vector3.One), (beat * 0.45f, new(1, -0.7f, 1)), (beat, Vector3.One)));
        return bird.With<Boid>(boid =>
        {
            (boid.anim, boid.maxSpeed, boid.drag) = (bird.Get<ClipPlayer>(), 17, 0.004f);
            (boid.flockingRadius, boid.separationRadius, boid.separationStrength) = (9, 5, 34);
            (boid.alignmentStrength, boid.cohesionStrength, boid.carrotRadius, boid.carrotStrength) = (0.5f, 7, 26, 26);
        }).Get<Boid>()!;
    }
}
