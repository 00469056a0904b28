/*
 * Builds the template of a powerup aimed at one other player, with its icon, effect and sounds.
 * Powerups.New makes the object and takes the crossed plugs from Draw for the icon. A sparks node
 * then gets a follower, particles set up by Sparks, and meshes from Bolt at the places in s_bolts.
 * One looping clip on that node flashes the bolts by name, so the names of the nodes and the
 * tracks of the clip have to agree.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The powerup that reverses somebody's controls. Sparks fly around him for as long as it lasts.</summary>
static class ReversedControls
{
    [Asset(Powerups.Folder + "Powerup_ReverseControls", Order = 3)]
    static SceneObject Powerup()
    {
        var o = Powerups.New<Powerup_ReverseControls>("ReverseControls", Powerups.Icon("wires", () => Make.Template("wires").Mesh(Draw), turn: 0),
            PowerupTarget.SingleOther, "wires_sent", powerup =>
            (powerup.soundOnEnable, powerup.soundOnDisable) = (SoundTemplates.Load("wires_crossed"), SoundTemplates.Load("wires_mended")));
        var sparks = o.Node("sparks", Vector3.Zero).With<PlayerFollower>(at => at.copyRotation = true).Particles("drops", new(0.3f, 1.8f, -2), Sparks);

        // The bolts flash one after the other, each for a blink.
        var flicker = new Clip("flicker", 0.5f, loops: true).Ease(EaseKind.Linear);
        for (var i = 0; i < s_bolts.Length; i++)
        {
            var (x, y, turn) = s_bolts[i];
            // The outer node holds the place and is what the clip scales. The inner one holds the
            // mesh and its turn.
            var bolt = sparks.Node("bolt_" + i, new(x, y, -2.2f)).Node("bolt", Vector3.Zero).Mesh(Bolt, Make.Shining);
            bolt.LocalEulerAngles = new(0, 0, turn);
            // The last bolt starts at 0.3 and is gone at 0.48, just inside the clip's 0.5. A fifth
            // would start at 0.4 and need keys up to 0.58, so the clip would have to be longer.
            var start = i * 0.1f;
            flicker.Scale("bolt_" + i, (0, Vector3.Zero), (start + 0.01f, Vector3.Zero), (start + 0.02f, new(2.3f)), (start + 0.17f, new(1.8f)),
                (start + 0.18f, Vector3.Zero), (0.5f, Vector3.Zero));
        }
        sparks.Plays(flicker);
        return o;
    }

    /// <summary>Where around him the bolts flash, and at which angle.</summary>
    static readonly (float X, float Y, float Turn)[] s_bolts = [(1.8f, 2.3f, -50), (-1.6f, 1.5f, 70), (0.8f, 4.2f, 10), (2.2f, 0.6f, -110)];

    static void Bolt(FacetMesh m)
    {
        Vector3[] way = [Vector3.Zero, new(0.5f, 0.9f, 0), new(0.05f, 1, 0), new(0.6f, 2.2f, 0)];
        for (var i = 0; i + 1 < way.Length; i++)
        {
            // The blue limb is wider and lies 0.2 behind the yellow one, so it shows as a rim.
            // Both get thinner from step to step.
            m.Limb(way[i] + new Vector3(0, 0, 0.2f), way[i + 1] + new Vector3(0, 0, 0.2f), 0.3f - i * 0.05f, 0.27f - i * 0.06f, Colour.Hex("#2E5BE8"), 5);
            m.Limb(way[i], way[i + 1], 0.15f - i * 0.03f, 0.13f - i * 0.03f, Colour.Hex("#FFF3A0"), 5);
        }
    }

    static void Sparks(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.rate = 40; p.maxParticles = 30; p.lifetime = (0.2f, 0.5f); p.size = (0.24f, 0.6f); p.scale = (1, 1, 0);
        p.spread = 180; p.speed = (5, 13); p.gravity = 20; p.worldSpace = false; p.spin = 600; p.box = new Vector3(3, 1, 0);
        (p.startColour, p.endColour) = (Palette.Sun, Colour.Hex("#2E7BFF")); p.SharedMaterial = Make.Shining;
    }

    /// <summary>Draws two plugs with their wires crossed.</summary>
    static void Draw(FacetMesh m)
    {
        foreach (var (side, colour, z) in (ReadOnlySpan<(int, Colour, float)>)[(-1, Palette.Coat, 0), (1, Palette.Token, -0.5f)])
        {
            var last = new Vector3(side * 1.3f, -1.5f, z);
            for (var i = 1; i <= 8; i++)
            {
                // The cosine runs from 1 to -1, so a wire that starts at x 1.3 ends at -1.3.
                // Halfway up, at y -0.3, both wires are at x 0, and the second passes in front
                // because its z is -0.5.
                var t = i / 8f;
                var next = new Vector3(side * 1.3f * MathF.Cos(t * MathF.PI), -1.5f + 2.4f * t, z);
                m.Limb(last, next, 0.2f, 0.2f, colour, 7);
                last = next;
            }
            // After the loop, last is the upper end of the wire, where the plug begins. The pins
            // start 0.05 inside the plug, so no gap shows.
            m.Limb(last, last + new Vector3(0, 0.75f, 0), 0.42f, 0.46f, colour, 9);
            foreach (var pin in (ReadOnlySpan<float>)[-0.2f, 0.2f])
                m.Limb(last + new Vector3(pin, 0.7f, 0), last + new Vector3(pin, 1.2f, 0), 0.09f, 0.09f, Palette.Sun, 6);
        }
    }

    [Asset("Sounds/wires_sent")]
    static Sound Sent() => Track.Cook("wires_sent", 0.6f, -17, t => t.Noise(0, 0.04f, 2600, 1500, 0.8f, 0.5f, 0.001f, 7)
        .Noise(0.16f, 0.04f, 3000, 1700, 0.8f, 0.5f, 0.001f, 7).Tone(0.2f, 0.34f, 880, 440, 0.3f, Wave.Square, 0.004f, 4));

    [Asset("Sounds/wires_crossed")]
    static Sound Crossed() => Track.Cook("wires_crossed", 0.9f, -15, t =>
    {
        // The square of i stretches the pauses: the crackles come at 0, 0.016, 0.064 and so on up
        // to 0.576, ever lower and quieter.
        for (var i = 0; i < 7; i++) t.Noise(i * i * 0.016f, 0.06f, 5200 - i * 400, 2400, 0.7f - i * 0.06f, 0.8f, 0.001f, 6);
        t.Tone(0, 0.8f, 118, 59, 0.5f, Wave.Square, 0.004f, 2, tremble: 0.3f);
    });

    [Asset("Sounds/wires_mended")]
    static Sound Mended() => Track.Cook("wires_mended", 0.45f, -18, t => t.Noise(0, 0.05f, 2200, 1300, 0.8f, 0.5f, 0.001f, 7)
        .Note(0.08f, 0.3f, Scale.Pitch(14), 0.3f, Wave.Bell, 0.002f, 6));
}
