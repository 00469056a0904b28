/*
 * Builds the parcel that riders collect on the slope, along with its looks, its collecting effect
 * and its sounds. The pieces find each other by asset name: the row is laid out from the parcel
 * template, which loads the torn-paper burst, and both name the sounds cooked at the end. One
 * drawing method serves the collectable and the plain figure, so a change to it shows in both.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The parcel in which powerups lie on the slope: nobody knows which one is inside until it is opened. It does not hold still.</summary>
static class BrownParcel
{
    static readonly Colour s_paper = Colour.Hex("#C98A5A"), s_shade = Colour.Hex("#9C6242"), s_string = Colour.Hex("#FFE9C0");

    [Asset("Match/parcel")]
    static SceneObject Build()
    {
        var o = Make.Template("brown_parcel", Layers.Trigger_Player).Circle(2.3f, isTrigger: true).With<Collectable_RandomPowerup>(parcel =>
            (parcel.category, parcel.affectedByMagnet, parcel.collectEffect) = ("parcel", false, AssetStore.Load<SceneObject>("Effects/parcel_torn")));
        // The mesh sits on its own node, so the clip shakes only the box while the trigger circle
        // on the root stays put.
        o.Node("box", Vector3.Zero).Scaled(1.5f).Mesh(Draw, Make.Painted);
        // Clip and sound both last 1.3 seconds, and the first and last keys match (-7 degrees, no
        // offset), so the loop has no jump.
        return o.Sounds("parcel_rattle", loop: true, isPlaced: true, volume: 0.6f).Plays(new Clip("rattle", 1.3f, loops: true)
            .Turn("box", (0, -7), (0.07f, 9), (0.14f, -11), (0.21f, 8), (0.28f, -7), (0.8f, -7), (0.87f, 8), (0.94f, -9), (1.02f, -4), (1.3f, -7))
            .Move("box", (0, Vector3.Zero), (0.1f, new(0, 0.35f, 0)), (0.2f, Vector3.Zero), (0.28f, new(0, 0.2f, 0)), (0.36f, Vector3.Zero),
                (0.8f, Vector3.Zero), (0.9f, new(0, 0.4f, 0)), (1, Vector3.Zero), (1.3f, Vector3.Zero)));
    }

    public static SceneObject Figure() => Make.Template("brown parcel").Mesh(Draw);

    static void Draw(FacetMesh m)
    {
        m.Box(Vector3.Zero, new(2, 1.5f, 1.6f), s_paper);
        // Each layer is slightly larger than the one beneath, 2.04 against 2 wide here, so that
        // their faces don't coincide and flicker.
        m.Box(new(0, -0.6f, 0), new(2.04f, 0.3f, 1.64f), s_shade);
        m.Box(Vector3.Zero, new(0.16f, 1.56f, 1.66f), s_string);
        m.Box(Vector3.Zero, new(2.06f, 0.16f, 1.66f), s_string);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Limb(new(0, 0.78f, -0.1f), new(side * 0.55f, 1.12f, -0.1f), 0.05f, 0.16f, s_string, 6);

        // Holes, for whatever has to breathe.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-0.62f, 0.42f), (-0.4f, 0.5f), (0.5f, -0.4f)])
            m.Boulder(new(x, y, -0.8f), new(0.08f, 0.08f, 0.04f), Palette.Dark, 1, 4, 7, 0);
    }

    /// <summary>Parcels come one at a time, and just above the snow, so that nobody has to jump for one while a dare forbids jumping.</summary>
    [Asset("Match/parcels")]
    static SceneObject Row() => CoinChains.Line("parcels", 1, 2.2f, 420, 760, "Match/parcel").Object;

    [Asset("Effects/parcel_torn")]
    static SceneObject Torn() => SnowEffects.Burst("parcel_torn", s_paper, s_shade, 0.7f, 14).Sounds("parcel_open");

    [Asset("Sounds/parcel_rattle")]
    static Sound Rattle() => Track.Cook("parcel_rattle", 1.3f, -24, t =>
    {
        // The knocks follow the clip's two shakes, four before 0.28 and three after 0.8; retime
        // both together.
        foreach (var at in (ReadOnlySpan<float>)[0.02f, 0.09f, 0.16f, 0.23f, 0.82f, 0.89f, 0.96f])
            t.Noise(at, 0.05f, 900, 420, 0.8f, 0.5f, 0.001f, 7).Tone(at, 0.05f, 260, 180, 0.4f, Wave.Triangle, 0.001f, 7);
    });

    [Asset("Sounds/parcel_open")]
    static Sound Open() => Track.Cook("parcel_open", 0.6f, -16, t => t.Noise(0, 0.18f, 2600, 5200, 0.8f, 0.5f, 0.01f, 3)
        .Noise(0.2f, 0.1f, 3400, 2200, 0.5f, 0.5f, 0.004f, 5).Note(0.16f, 0.4f, Scale.Pitch(19), 0.3f, Wave.Pluck, 0.002f, 5));
}
