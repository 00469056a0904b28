using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A bat that flutters low over the slope, and hitches a ride on somebody's back.</summary>
static class Bat
{
    const string Name = "bat";
    const float Size = 0.55f;

    static readonly Colour s_fur = Colour.Hex("#F0A8DC"), s_wing = Colour.Hex("#C8488C"), s_ear = Colour.Hex("#FFD8EC"), s_eye = Colour.Hex("#FFE06A");

    [Asset("Creatures/bat")]
    static SceneObject Alone() => Passengers.Alone(Name, "Figures/bat", Name, Size);

    [Asset("Attachments/bat")]
    static SceneObject Aboard() => Passengers.Aboard(Name, "Figures/bat", Name, Size, isUpright: true);

    [Asset("Stunts/attach_bat")]
    static Stunt_Attach.AttachmentDescriptor Hopped() => Passengers.Hop(Name);

    [Asset("Texts/bat")]
    static TextTable Words() => new("""
        STUNT_ATTACH_BAT | Just hanging out! | Gut abgehangen! | Tête en bas ! | A testa in giù! | ¡Boca abajo! | 倒挂乘客！
        """);

    [Asset("Figures/bat")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Name);
        var all = figure.Node("all", new(0, 0.6f, 0)).Mesh(m => m.Boulder(new(-0.1f, 0, 0), new(0.66f, 0.48f, 0.46f), s_fur, 1, 6, 9, 0.06f));
        var head = all.Node("head", new(0.45f, 0.12f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.12f, 0.1f, 0), new(0.42f, 0.42f, 0.42f), s_fur, 2, 6, 9, 0.03f);
            m.Boulder(new(0.52f, 0.02f, 0), new(0.1f, 0.08f, 0.12f), s_ear, 1, 5, 7, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(0, 0.36f, side * 0.2f), new(-0.16f, 1.1f, side * 0.42f), 0.24f, 0.01f, s_fur, 5);
                m.Limb(new(0.08f, 0.4f, side * 0.22f), new(-0.08f, 0.94f, side * 0.4f), 0.15f, 0.01f, s_ear, 5);
                m.Cone(new(0.42f, -0.3f, side * 0.1f), 0.01f, 0.18f, Snow, 4, topRadius: 0.06f);
            }
        });
        head.Node("eyes", Vector3.Zero).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(0.38f, 0.2f, side * 0.26f), new(0.12f, 0.14f, 0.1f), s_eye, 1, 5, 7, 0);
        }, Make.Shining);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            all.Node(side < 0 ? "wing_l" : "wing_r", new(0, 0.2f, side * 0.35f)).Mesh(m =>
            {
                Vector3 root = new(0.3f, 0, 0), back = new(-0.5f, 0, 0), wrist = new(0.45f, 0.1f, side * 0.95f), tip = new(-0.25f, 0, side * 2),
                    fold = new(-0.6f, 0, side * 0.95f);
                foreach (var up in (ReadOnlySpan<float>)[0.02f, -0.02f])
                {
                    var shift = new Vector3(0, up, 0);
                    m.Quad(root + shift, wrist + shift, fold + shift, back + shift, s_wing, shift);
                    m.Triangle(wrist + shift, tip + shift, fold + shift, s_wing, shift);
                }
                m.Limb(root, wrist, 0.07f, 0.06f, s_fur, 5);
                m.Limb(wrist, tip, 0.06f, 0.02f, s_fur, 5);
                m.Limb(wrist, fold, 0.04f, 0.02f, s_fur, 5);
            });
        var flutter = new Clip("flutter", 0.24f, loops: true).Move("all", (0, new(0, 1.3f, 0)), (0.12f, new(0, 1.7f, 0)), (0.24f, new(0, 1.3f, 0)))
            .Turn("all", 16).Turn("head", -10)
            .Turn("wing_l", (0, new(-56, 0, 0)), (0.12f, new(44, 0, 0)), (0.24f, new(-56, 0, 0)))
                .Turn("wing_r", (0, new(56, 0, 0)), (0.12f, new(-44, 0, 0)), (0.24f, new(56, 0, 0)));

        // Wrapped in itself; only the ears know what is going on.
        var aboard = new Clip("aboard", 1.2f, loops: true).Turn("all", 30).Turn("head", (0, -20), (0.5f, -20), (0.6f, 6), (1.1f, 6), (1.2f, -20))
            .Turn("wing_l", (0, new(-66, 0, 0)), (0.6f, new(-52, 0, 0)), (1.2f, new(-66, 0, 0)))
                .Turn("wing_r", (0, new(66, 0, 0)), (0.6f, new(52, 0, 0)), (1.2f, new(66, 0, 0)));
        return figure.AddPassengerParts(Name, flutter, aboard);
    }

    static Sound Squeak(string name, float from, float to) => Track.Cook(name, 0.36f, -21, t =>
    {
        for (var i = 0; i < 3; i++) t.Tone(i * 0.1f, 0.07f, from, to, 0.3f, Wave.Sine, 0.006f, 3, pan: i - 1);
    });

    [Asset("Sounds/bat_joy")]
    static Sound Joy() => Squeak("bat_joy", 1900, 2700);

    [Asset("Sounds/bat_woe")]
    static Sound Woe() => Squeak("bat_woe", 2600, 1300);
}
