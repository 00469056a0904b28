/*
 * Builds a spraying pipe out of a freezing trigger, a drawn pipe behind it, ice on the ground, two
 * particle streams and a looping hiss. Only the trigger acts on riders: the water is for show, so
 * moving or resizing the jet does not move the place where a rider freezes, and both have to be
 * changed together.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A burst water pipe. A rider on his own feet can freeze solid in its water.</summary>
static class BurstPipe
{
    /// <summary>
    /// Shared by the jet and the drops, so a change to it shows in both.
    /// </summary>
    static readonly Material s_water = new("Water jet", Shading.Unlit);

    [Asset("Course/spray")]
    static SceneObject Build()
    {
        var pipe = Make.Template("spray", Layers.Hazard);
        pipe.With<FreezeTrigger>(cold => (cold.category, cold.width, cold.height) = ("spray", 3.4f, 6));
        pipe.Child("pipe", new(0, 0, 3.2f), o => o.Mesh(Draw).Scaled(DrawnSize.Thing));
        pipe.Child("sheet", Vector3.Zero, o => o.Mesh(m =>
        {
            // What has run over the track is ice already.
            for (var i = 0; i < 5; i++)
                m.Boulder(new(i * 1.3f - 2.4f, -0.1f, 1.4f - i % 2 * 2.2f), new(1.3f, 0.2f, 1.1f), i % 2 == 0 ? Ice : Colour.Hex("#D8F6FF"), i, 3, 7, 0.1f);
            // Spikes grow with their distance from the middle: 1.01 high at x = -0.7, but 1.4 at x
            // = 2.
            foreach (var x in (ReadOnlySpan<float>)[-1.9f, -0.7f, 1.2f, 2])
                m.Cone(new(x, 0, 1.9f), 0.24f, 0.8f + MathF.Abs(x) * 0.3f, Colour.Hex("#D8F6FF"), 5);
        }));
        pipe.Particles("jet", new(0, 4.5f, 3), p =>
        {
            p.shape = ParticleShape.Lump;
            // At 120 a second and at most one second of life, no more than about 120 lumps are in
            // the air, which the limit of 130 leaves room for. Raise the limit along with the rate
            // or the lifetime.
            p.rate = 120; p.maxParticles = 130; p.lifetime = (0.7f, 1); p.size = (0.3f, 0.75f); p.scale = (0.6f, 1, 0.8f);
            // The negative z carries the water up and over from the pipe at z = 3 towards the
            // trigger; the drops below start at z = -0.6, where it comes down.
            p.direction = new Vector3(0, 1, -0.62f); p.spread = 20; p.speed = (8, 10.5f); p.gravity = 26; p.stretch = 0.03f;
            (p.startColour, p.endColour) = (Colour.Hex("#E6FDFF"), Colour.Hex("#62BEEA"));
        }, s_water).Particles("drops", new(0, 0.3f, -0.6f), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 60; p.maxParticles = 40; p.lifetime = (0.25f, 0.5f); p.size = (0.16f, 0.4f); p.scale = (1, 1, 0);
            p.spread = 65; p.speed = (3, 8); p.gravity = 26; p.box = new Vector3(2.4f, 0, 1.6f);
            (p.startColour, p.endColour) = (Colour.Hex("#F2FCFF"), Colour.Hex("#8FD3F2"));
        }, s_water);
        return pipe.Sounds("spray", loop: true, isPlaced: true).SweptAway("Effects/splinters");
    }

    static void Draw(FacetMesh m)
    {
        Colour iron = Colour.Hex("#5A78B4"), rust = Colour.Hex("#C8684A");
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // It has burst in the middle of its upper part.
            Vector3 foot = new(1.3f * side, -1.5f, 0), corner = new(1.3f * side, 2.8f, 0), end = new(0.16f * side, 2.95f, 0);
            // The post runs 0.3 past the corner, which closes the joint with the upper part. The
            // two upper ends stop at x = 0.16 on either side, and the gap between them is the
            // burst.
            m.Limb(foot, corner + new Vector3(0, 0.3f, 0), 0.3f, 0.3f, iron, 9);
            m.Limb(corner, end, 0.3f, 0.36f, iron, 9);
            m.Limb(Vector3.Lerp(corner, end, 0.36f), Vector3.Lerp(corner, end, 0.53f), 0.42f, 0.42f, rust, 9);
            foreach (var y in (ReadOnlySpan<float>)[0.3f, 2.2f]) m.Limb(new(foot.X, y, 0), new(foot.X, y + 0.2f, 0), 0.42f, 0.42f, rust, 9);
            // A negative height makes the cone hang down. The lengths are 0.5, 0.9 and 0.5.
            for (var i = 0; i < 3; i++) m.Cone(new((0.25f + i * 0.25f) * side, 2.65f, -0.1f), 0.09f, -0.5f - i % 2 * 0.4f, Colour.Hex("#E6FDFF"), 5);
        }

        // A wheel that nobody can turn any more.
        m.Limb(new(-1.3f, 1.55f, 0), new(-1.3f, 1.55f, -0.55f), 0.1f, 0.1f, iron, 6);
        // Rim(8) is a full turn and so lands on Rim(0), which closes the wheel. The spokes below
        // take every second point, four in all.
        for (var i = 0; i < 8; i++) m.Limb(Rim(i), Rim(i + 1), 0.07f, 0.07f, Coat, 5);
        for (var i = 0; i < 8; i += 2) m.Limb(new(-1.3f, 1.55f, -0.55f), Rim(i), 0.05f, 0.05f, Coat, 4);

        static Vector3 Rim(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            // The centre repeats the end of the axle above, so move both together.
            return new(cos * 0.5f - 1.3f, 1.55f + sin * 0.5f, -0.55f);
        }
    }

    /// <summary>
    /// The noises last 3.6, the length of 3 plus the seam of 0.6, so there is still sound to blend
    /// where the loop closes.
    /// </summary>
    [Asset("Sounds/spray")]
    static Sound Hiss() => Track.Cook("spray", 3, -22, t => t.Noise(0, 3.6f, 3800, 3800, 0.5f, 0.1f, 0, 0, 0.15f)
        .Noise(0, 3.6f, 700, 700, 0.4f, 0.3f, 0, 0, 0.4f), seam: 0.6f);
}
