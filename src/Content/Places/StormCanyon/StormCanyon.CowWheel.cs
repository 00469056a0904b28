/*
 * Builds the hazard of a cow running inside a ball of twigs, with its effect and sounds. CowWheel
 * puts two views under one template: "middle" loops the run, and "amazed" is handed to RollsUp for
 * the moment a rider is caught. Twigs, Crackle and Gallop are assets which are reached by path or
 * name, so a string changed in an attribute must change where it is used as well.
 */
using System.Numerics;

namespace Vornhale.Content;

// A cow inside a tumbleweed, which rolls riders up.
static partial class StormCanyon
{
    [Asset(Scenery + "cow_wheel")]
    static SceneObject CowWheel()
    {
        const float radius = 3.8f;
        var thing = Make.Template("cow_wheel", Layers.Hazard);

        // The cow runs uphill, and turns the tumbleweed as she goes. Neither gets anywhere.
        var middle = thing.Node("middle", new(0, radius, 0));
        var wheel = middle.Node("wheel", Vector3.Zero).Mesh(m => Balls.AddTangle(m, 23)).Scaled(radius)
            .With<Rotator>(roll => (roll.axis, roll.speed, roll.useRealtime) = (Vector3.UnitZ, 210, false));
        // She hangs on the middle and not on the wheel, or the Rotator would turn her head over
        // heels with the twigs.
        var cow = middle.Node("cow", new(0, -0.5f, 0));
        cow.LocalEulerAngles = new(0, 180, 0);
        cow.Shows(isRunning: true);
        middle.Plays(new Clip("run", 0.5f, loops: true)
            .Move("cow", (0, Vector3.Zero), (0.12f, new(0, 0.35f, 0)), (0.25f, Vector3.Zero), (0.37f, new(0, 0.35f, 0)), (0.5f, Vector3.Zero))
            .Turn("cow", (0, 7), (0.25f, -7), (0.5f, 7)));

        // The cow after she has rolled up a rider: now she has seen everything.
        var amazed = thing.Node("amazed", new(0, 1.85f, 0)).Sounds("moo");
        amazed.Node("cow", Vector3.Zero).Shows(isRunning: false);
        amazed.Node("twigs", new(1.9f, 1.6f, 0)).Mesh(m => Balls.AddTangle(m, 7)).Scaled(0.75f);
        amazed.Plays(new Clip("land", 0.9f).Ease(EaseKind.BounceOut).Move("cow", (0, new(0, 2.4f, 0)), (0.9f, Vector3.Zero))
            .Move("twigs", (0, new(0, 4.6f, 0)), (0.9f, Vector3.Zero)));
        return thing.RollsUp(amazed, "cow_wheel", "Effects/twigs").SweptAway("Effects/twigs");
    }

    [Asset("Effects/twigs")]
    static SceneObject Twigs() => SnowEffects.Burst("twigs", Colour.Hex("#E8C07C"), Colour.Hex("#A06C44"), 0.6f, 50, SnowEffects.Loose)
        .Sounds("twigs", isPlaced: true);

    [Asset("Sounds/twigs")]
    static Sound Crackle() => Track.Cook("twigs", 0.8f, -15, t =>
    {
        t.Tone(0, 0.16f, 160, 80, 0.5f, fall: 6);
        // The remainder is taken before the sum, so i = 4 gives 1500 + 252 = 1752: the pitches
        // jump about without any randomness.
        for (var i = 0; i < 16; i++) t.Noise(i * 0.035f, 0.05f, 1500 + i * 613 % 2200, 900, 0.7f - i * 0.035f, 0.5f, 0.001f, 6);
    });

    /// <summary>Four hooves on dry wood, and an opinion.</summary>
    [Asset("Sounds/cow_wheel")]
    static Sound Gallop() => Track.Cook("cow_wheel", 1.7f, -15.5f, t =>
    {
        // Four beats take 0.5 seconds, as long as one round of the "run" clip. The pitch goes 620,
        // 490, 360 and starts again.
        for (var i = 0; i < 12; i++)
            t.Tone(i * 0.125f, 0.07f, 620 - i % 3 * 130, 320, 0.5f, Wave.Triangle, 0.001f, 5)
                .Noise(i * 0.125f + 0.03f, 0.08f, 2600, 1500, 0.3f, 0.4f, 0.002f, 5);
        t.Tone(0.3f, 1.2f, 240, 300, 0.5f, Wave.Saw, 0.1f, 1, tremble: 0.14f).Tone(0.3f, 1.2f, 480, 610, 0.15f, Wave.Saw, 0.1f, 1, tremble: 0.14f);
    });
}
