/*
 * Builds the brass cannon out of plain meshes and hands its moving parts to
 * MountainLauncherTrigger. Cannon gives courses the spawn rule, which refers by path to the asset
 * that Build makes. Build keeps the carriage apart from the barrel, while the rocket, the fuse and
 * the shot are children of the barrel and so turn with it. The trigger comes last, as it is given
 * those nodes. Fuse and Cannon, further down, cook the sounds whose names the fuse and shot nodes
 * carry.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A brass cannon behind a rock. It lets riders pass, swings round, and sends something after them.</summary>
static class Launcher
{
    /// <summary>
    /// Ends the asset path both in the spawn rule and on Build, so that the two cannot drift apart.
    /// It names the template as well.
    /// </summary>
    const string Kind = "launcher";

    static readonly Colour s_brass = Colour.Hex("#F2B93A"), s_dark = Colour.Hex("#B8782E"), s_light = Colour.Hex("#FFE08A");

    /// <summary>Places cannons. Each stays until it is far behind the screen, so that its rocket has time to catch up with a fast rider.</summary>
    public static SpawnParams Cannon(float minGap, float maxGap) =>
        Rules.Thing("Course/" + Kind, minGap, maxGap).Room(7, 10).Slope(5, 34).With(r => r.cullBehindDistance = 400);

    [Asset("Course/" + Kind)]
    static SceneObject Build()
    {
        var launcher = Make.Template(Kind).SweptAway("Effects/metal_burst");
        // All that is drawn hangs below this node and grows by 1.2: the muzzle, 3.64 along the
        // barrel, ends up 4.37 from the pivot.
        var upright = launcher.Node("upright", new(0, 0, 2.8f)).With<Upright>().Scaled(1.2f);
        upright.Node("carriage", Vector3.Zero).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                Vector3 hub = new(0, 1.6f, side * 1.3f);
                for (var i = 0; i < 8; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
                    // A piece of the rim runs from its own spoke to the next, 45 degrees further
                    // on. For i = 7 that is a full turn, where the first piece began, so the ring
                    // closes.
                    var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / 8);
                    m.Limb(hub, hub + new Vector3(cos, sin, 0) * 1.7f, 0.12f, 0.12f, WoodLight, 5);
                    m.Limb(hub + new Vector3(cos, sin, 0) * 1.75f, hub + new Vector3(cosB, sinB, 0) * 1.75f, 0.24f, 0.24f, WoodDark, 6);
                }
                m.Boulder(hub, new(0.4f, 0.4f, 0.3f), s_brass, 1, 5, 8, 0);
            }
            m.Limb(new(0, 1.8f, 0), new(-4, -0.6f, 0), 0.4f, 0.3f, Wood, 6);

            // Rocks, behind which the cannon thinks that nobody sees it.
            m.Boulder(new(-4.6f, 1.6f, -0.6f), new(2.5f, 3.3f, 1.6f), Rock, 7, 5, 8, 0.16f);
            m.Boulder(new(-2.2f, 0.4f, -1.8f), new(2, 1.9f, 1), RockDark, 3, 5, 7, 0.16f);
            m.Boulder(new(-4.7f, 4.5f, -0.6f), new(1.7f, 0.6f, 1.3f), Snow, 5, 4, 8, 0.1f);
        });

        var barrel = upright.Node("barrel", new(0, 2.9f, 0));
        // The barrel is modelled along +x and then turned about z. At 148 degrees the muzzle
        // points towards -x and 180 - 148 = 32 degrees upwards. Positions of its children are
        // still given along the unturned barrel.
        barrel.LocalEulerAngles = new(0, 0, 148);
        barrel.Mesh(m =>
        {
            m.Limb(new(-1.6f, 0, 0), new(2.2f, 0, 0), 1.05f, 0.86f, s_brass, 12);
            m.Limb(new(2.2f, 0, 0), new(3.6f, 0, 0), 0.86f, 1.25f, s_brass, 12);
            m.Boulder(new(-1.7f, 0, 0), new(0.9f, 1.05f, 1.05f), s_brass, 2, 6, 10, 0);
            m.Boulder(new(-2.7f, 0, 0), new(0.36f, 0.36f, 0.36f), s_light, 1, 5, 8, 0);
            // The bands have to be wider than the barrel to show: 1.14 and 1.1, against a tube
            // that narrows from 1.05 to 0.86.
            foreach (var x in (ReadOnlySpan<float>)[-1.1f, 0.6f, 2.1f]) m.Limb(new(x, 0, 0), new(x + 0.34f, 0, 0), 1.14f, 1.1f, s_dark, 12);
            // Stands 0.04 proud of the brass lip at 3.6 but is narrower, 1.1 against 1.25, which
            // leaves a ring of brass around a dark bore.
            m.Limb(new(3.5f, 0, 0), new(3.64f, 0, 0), 1.1f, 1.1f, Dark, 12);
        });

        // The rocket's nose sticks out.
        var rocket = barrel.Node("rocket", new(1.2f, 0, 0));
        // The tip lies at 1.2 + 2.75 * 1.2 = 4.5 along the barrel, 0.86 past the muzzle. Only the
        // hull is scaled, so the rocket node that the trigger gets keeps its own scale.
        rocket.Node("hull", Vector3.Zero).Mesh(m =>
        {
            Rocket.DrawBody(m);
            m.Limb(new(1.5f, 0, 0), new(2.75f, 0, 0), 0.58f, 0.05f, DeepIce, 10);
        }).Scaled(1.2f);

        var fuse = barrel.Node("fuse", new(-1.9f, 1.2f, 0));
        fuse.Particles("sparks", Vector3.Zero, p =>
        {
            p.rate = 70; p.maxParticles = 60; p.lifetime = (0.15f, 0.5f); p.size = (0.14f, 0.34f); p.scale = (1, 1, 0);
            p.spread = 80; p.speed = (6, 16); p.gravity = 24;
            (p.startColour, p.endColour) = (Flame, Ember); p.SharedMaterial = Make.Shining;
        }).Sounds("fuse", isPlaced: true);
        var shot = barrel.Node("shot", new(3.8f, 0, 0));
        shot.Particles("cloud", Vector3.Zero, p =>
        {
            p.shape = ParticleShape.Lump;
            // Without a steady rate the whole cloud comes from one burst. The chained assignment
            // keeps the burst and the limit equal, so that the limit cannot cut the burst short.
            p.rate = 0; p.burst = p.maxParticles = 26; p.duration = 0.1f; p.lifetime = (0.5f, 1.2f);
            p.size = (1, 2.4f); p.scale = (0.5f, 1, 0); p.direction = Vector3.UnitX; p.spread = 40; p.speed = (8, 30);
            (p.startColour, p.endColour) = (Cream, Rock);
        }).Sounds("cannon", isPlaced: true);

        return launcher.With<MountainLauncherTrigger>(trigger =>
        {
            (trigger.pivot, trigger.projectile, trigger.ignitionEffects, trigger.launchEffects) = (barrel, rocket, fuse, shot);
            (trigger.playerPrefab, trigger.fizzleEffectPrefab) =
                (AssetStore.Load<Player_Mounted>("Players/rocket"), AssetStore.Load<SceneObject>("Effects/rocket_puff"));

            // The rocket is slow enough to be seen coming.
            trigger.launchSpeed = 130;
        });
    }

    [Asset("Sounds/fuse")]
    static Sound Fuse() => Track.Cook("fuse", 0.9f, -19, t => t.Noise(0, 0.9f, 4200, 5600, 0.6f, 0.3f, 0.02f, 0.6f, 0.5f)
        .Noise(0, 0.9f, 1800, 2400, 0.2f, 0.5f, 0.02f, 0.6f, 0.6f));

    /// <summary>
    /// A falling tone gives the thump, noise the blast and its tail, and a bell the ring of brass.
    /// The longest layer ends at 0.02 + 1.1 = 1.12 seconds, just inside the 1.2 that are cooked, so
    /// a longer tail needs a longer track.
    /// </summary>
    [Asset("Sounds/cannon")]
    static Sound Cannon() => Track.Cook("cannon", 1.2f, -14.5f, t =>
        t.Tone(0, 0.6f, 120, 38, 1, fall: 5).Noise(0, 0.5f, 900, 200, 1, 0.1f, 0.001f, 6).Noise(0.02f, 1.1f, 1700, 3600, 0.4f, 0.4f, 0.02f, 3)
            .Note(0.01f, 0.8f, 310, 0.16f, Wave.Bell, 0.001f, 5));
}
