/*
 * Builds a grand piano as a vehicle, together with the sound of its landings. Item joins the
 * parts: Figure gives the drawing, and Rattles names the chord that Chord supplies under
 * Sounds/chord. Chord makes four variants through Cook, which plucks the notes of each into a
 * clip. In the figure the case, keys and stool are one mesh, and only the lid is a separate node,
 * because it moves. The rider sits behind the keys at negative X, and the nose points forward.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A grand piano to ride on: he sits on its stool, and every landing is a chord.</summary>
static class GrandPiano
{
    static readonly Colour s_black = Colour.Hex("#34345C"), s_gloss = Colour.Hex("#5A5E96"), s_ivory = Colour.Hex("#FFFBF0"), s_gold = Colour.Hex("#FFC347"),
        s_felt = Colour.Hex("#D63A4E"), s_wood = Colour.Hex("#D68A4A");

    /// <summary>
    /// The trick effect is the same coin_glitter asset that the shopping trolley uses for smashed
    /// rocks, so a change to that asset shows on both vehicles. The nameof makes a renamed Moon
    /// class a compile error here, unlike the plain string "chord".
    /// </summary>
    [Asset("Items/vehicle/piano")]
    static SceneObject Item() => Goods.Vehicle("Item_Vehicle_Piano", 5000, Figure)
        .Does<Modifier_PlayerTrickCoins>("STAT_TRICK_COINS", m => m.effect = AssetStore.Load<SceneObject>("Effects/coin_glitter"))
        .Rattles("chord").Fits(nameof(Moon));

    internal static SceneObject Figure()
    {
        var piano = Make.Template("piano").Mesh(m =>
        {
            // The case narrows towards its nose; the strings are gold.
            ReadOnlySpan<Vector2> body = [new(-0.42f, -0.72f), new(0.5f, -0.72f), new(1.3f, -0.44f), new(1.78f, 0.02f), new(1.7f, 0.44f), new(1.3f, 0.66f),
                new(-0.42f, 0.72f)];
            // The case starts at Y 0.78 and is 0.4 high, so its top is at 1.18. The wooden board
            // lies on that with 0.03, up to 1.21, and the strings run at 1.22 just clear of it. A
            // change of the case's height has to be carried through all three.
            m.Slab(body, 0.78f, 0.4f, s_black);
            m.Slab([new(-0.2f, -0.62f), new(0.5f, -0.62f), new(1.24f, -0.36f), new(1.64f, 0.04f), new(1.56f, 0.38f), new(1.24f, 0.56f), new(-0.2f, 0.62f)],
                1.18f, 0.03f, s_wood);
            for (var i = 0; i < 5; i++)
                m.Limb(new(-0.1f, 1.22f, -0.46f + i * 0.2f), new(1.1f + i * 0.06f, 1.22f, -0.3f + i * 0.17f), 0.018f, 0.018f, s_gold, 4);

            // The keys, and the sheet music.
            m.Box(new(-0.62f, 0.86f, 0), new(0.44f, 0.16f, 1.5f), s_black);
            for (var i = 0; i < 10; i++) m.Box(new(-0.64f, 0.96f, -0.63f + i * 0.14f), new(0.38f, 0.05f, 0.125f), s_ivory);
            // Each black key sits halfway between white key i and the next. Leaving out 2 and 6
            // gives groups of two, three and two, as on a real keyboard that runs from C up to E.
            foreach (var i in (ReadOnlySpan<int>)[0, 1, 3, 4, 5, 7, 8]) m.Box(new(-0.56f, 1, -0.56f + i * 0.14f), new(0.22f, 0.05f, 0.07f), Palette.Dark);
            m.Box(new(-0.3f, 1.44f, 0), new(0.05f, 0.46f, 0.7f), s_ivory, 0.25f);

            // Legs on runners, and the stool.
            foreach (var at in (ReadOnlySpan<Vector3>)[new(-0.3f, 0, -0.5f), new(-0.3f, 0, 0.5f), new(1.24f, 0, 0)])
            {
                // Only X and Z of the three points count; each use puts in its own Y.
                m.Limb(at with { Y = 0.8f }, at with { Y = 0.2f }, 0.13f, 0.08f, s_gloss, 7);
                m.Boulder(at with { Y = 0.16f }, new(0.12f, 0.12f, 0.1f), s_gold, 1, 5, 7, 0);
            }
            foreach (var side in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            {
                m.Box(new(0.1f, 0.06f, side), new(3, 0.09f, 0.16f), s_gold);
                m.Limb(new(1.56f, 0.06f, side), new(1.9f, 0.34f, side), 0.07f, 0.05f, s_gold, 6);
            }
            m.Limb(new(-1.18f, 0.1f, 0), new(-1.18f, 0.66f, 0), 0.1f, 0.1f, s_gloss, 7);
            m.Box(new(-1.18f, 0.1f, 0), new(0.2f, 0.08f, 1), s_gold);
            m.Limb(new(-1.18f, 0.66f, 0), new(-1.18f, 0.82f, 0), 0.4f, 0.4f, s_felt, 12);
        });

        // The lid stands open, and flaps.
        var hinge = piano.Node("hinge", new(0.6f, 1.2f, 0.62f));
        hinge.Node("lid", Vector3.Zero).Mesh(m =>
        {
            m.Prism([new(-0.98f, 0), new(0.62f, 0), new(1.1f, 0.3f), new(1.12f, 0.62f), new(0.5f, 1.1f), new(-0.98f, 1.3f)], 0.07f, s_black);
            // The glossy panel has a smaller outline but is 0.02 thicker than the black lid, so it
            // shows on both faces with a black border around it.
            m.Prism([new(-0.9f, 0.08f), new(0.58f, 0.08f), new(1, 0.34f), new(1.02f, 0.6f), new(0.46f, 1.02f), new(-0.9f, 1.2f)], 0.09f, s_gloss);
        });
        hinge.Plays(new Clip("clap", 0.5f, loops: true).Turn("lid", (0, new Vector3(-14, 0, 0)), (0.25f, new(-22, 0, 0)), (0.5f, new(-14, 0, 0))));
        return piano.AddVehicleParts(new(-1.14f, 1, 0));
    }

    /// <summary>The chords of its landings. Whatever the piano lands on, it lands in key.</summary>
    [Asset("Sounds/chord")]
    static Sound Chord() => new("chord", Cook("chord_1", 0, 2, 4)) { others = [Cook("chord_2", 3, 5, 7), Cook("chord_3", 1, 4, 6), Cook("chord_4", -2, 2, 5)] };

    /// <summary>
    /// Makes one chord from scale steps, plus a bass note an octave below the first step. Each note
    /// starts 0.006 seconds later per step above the first, like a quick strum: 0, 2, 4 start at 0,
    /// 0.012 and 0.024. The first step must be the lowest, or a note would start before zero, and
    /// at least one step is needed, since steps[0] is read. Steps may be negative, as in chord_4.
    /// </summary>
    static SoundClip Cook(string name, params int[] steps) => Track.Cook(name, 1.6f, -19, t =>
    {
        foreach (var step in steps) t.Note(0.006f * (step - steps[0]), 1.5f, Scale.Pitch(step + 5), 0.24f, Wave.Pluck, fall: 3);
        t.Note(0, 1.5f, Scale.Pitch(steps[0]) / 2, 0.3f, Wave.Pluck, fall: 3).Noise(0, 0.14f, 500, 180, 0.5f, 0.3f, 0.002f, 5);
    }).clip!;

    /// <summary>
    /// STAT_TRICK_COINS belongs to the effect named in Item; the other three keys are the item's
    /// name in capitals with an ending.
    /// </summary>
    [Asset("Texts/vehicle_piano")]
    static TextTable Texts() => new("""
        ITEM_VEHICLE_PIANO_NAME | Grand Slam | Flügelschlag | Queue de poisson | Piano, piano | Cola de piano | 三角钢琴大满贯
        ITEM_VEHICLE_PIANO_DESC | Concert tonight. Venue to be confirmed. | Konzert heute Abend. Ort wird noch gesucht. | Concert ce soir. Salle à trouver. | Concerto stasera. Sala da trovare. | Concierto esta noche. Sala por encontrar. | 今晚演出，场地待定。
        ITEM_VEHICLE_PIANO_FLAVOUR | In tune until the first log. | Gestimmt bis zum ersten Baumstamm. | Accordé jusqu’au premier tronc. | Accordato fino al primo tronco. | Afinado hasta el primer tronco. | 音准保持到第一根木头为止。
        STAT_TRICK_COINS | Tricks pay coins | Tricks bringen Münzen | Les figures paient | I trick fruttano monete | Los trucos dan monedas | 特技得金币
        """);
}
