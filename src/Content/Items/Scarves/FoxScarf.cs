/*
 * Builds a scarf in the shape of a sleeping fox and registers it as an item with its texts. Wrap
 * models the neck ring, the head and a shut eye, while Piece models the body and tail, one length
 * at a time. Complete then adds the open eye as a hidden node, which events switch on and off
 * while the rest of the fox stays as it is. All parts of the head are placed relative to s_head,
 * so moving that one point moves the head with its open and shut eyes.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A scarf that is a fox: it sleeps around the rider's neck, and opens an eye when he falls.</summary>
static class FoxScarf
{
    static readonly Colour s_fur = Colour.Hex("#F07A2C"), s_shade = Colour.Hex("#D25E22"), s_white = Colour.Hex("#FFF6E6"), s_sock = Colour.Hex("#3A2A3A");

    /// <summary>Place of the fox's head, on the shoulder that the viewer sees.</summary>
    static readonly Vector3 s_head = new(0.36f, -0.02f, -0.44f);

    static Scarf Scarf() => new(s_fur, s_shade)
    {
        Wrap = m =>
        {
            m.Limb(new(0.12f, -0.14f, 0), new(0.14f, 0.14f, 0), 0.5f, 0.44f, s_fur, 10);
            m.Boulder(s_head, new(0.24f, 0.2f, 0.2f), s_fur, 2, 6, 9, 0);
            m.Limb(s_head + new Vector3(0.1f, -0.05f, -0.06f), s_head + new Vector3(0.4f, -0.14f, -0.1f), 0.13f, 0.05f, s_white, 7);
            m.Boulder(s_head + new Vector3(0.42f, -0.13f, -0.1f), new(0.06f, 0.05f, 0.05f), s_sock, 1, 5, 7, 0);
            foreach (var ear in (ReadOnlySpan<float>)[-0.14f, 0.08f])
            {
                m.Limb(s_head + new Vector3(-0.08f, 0.1f, ear), s_head + new Vector3(-0.16f, 0.36f, ear * 1.5f), 0.09f, 0.01f, s_shade, 5);
                // The dark tip follows the ear's own line from about three fifths of the way up.
                // It is slightly thicker there, 0.045 against about 0.041, and ends 0.01 higher,
                // so it covers the ear instead of sinking into it.
                m.Limb(s_head + new Vector3(-0.13f, 0.26f, ear * 1.3f), s_head + new Vector3(-0.16f, 0.37f, ear * 1.5f), 0.045f, 0.01f, s_sock, 5);
            }

            // The eye is shut: the fox is fast asleep.
            m.Curve(s_head + new Vector3(0.03f, 0.07f, -0.2f), s_head + new Vector3(0.07f, 0, -0.23f), s_head + new Vector3(0.13f, 0, -0.22f),
                s_head + new Vector3(0.18f, 0.06f, -0.18f), 0.022f, 0.022f, s_sock, 4);
        },
        Piece = (m, number) =>
        {
            // First the fox's body, then its tail: thin at the root, and bushy, with a white tip that curls up.
            ReadOnlySpan<float> width = [0.19f, 0.13f, 0.1f, 0.27f, 0.29f];
            // Each piece tapers from its own width to the next one's, so neighbours match at the
            // joint: piece 2 goes from 0.1 to 0.27, and piece 3 starts at 0.27. The fifth width is
            // only an end, which is why number must stay below 4 here.
            if (number < 4)
            {
                m.Limb(new(0.04f, 0, 0), new(-0.48f, 0, 0), width[number], width[number + 1], s_fur, 8, depth: 0.75f);
                return;
            }

            m.Limb(new(0.04f, 0, 0), new(-0.2f, 0.05f, 0), 0.29f, 0.24f, s_fur, 8, depth: 0.75f);
            // Each part of the tail starts a little inside the one before and slightly thicker,
            // here 0.245 over 0.24, so the bends show no gap.
            m.Limb(new(-0.17f, 0.04f, 0), new(-0.4f, 0.18f, 0), 0.245f, 0.16f, s_white, 8, depth: 0.75f);
            m.Limb(new(-0.38f, 0.16f, 0), new(-0.5f, 0.4f, 0), 0.17f, 0.02f, s_white, 8, depth: 0.75f);
        },
        Complete = figure =>
        {
            // The open eye needs a node of its own, since a part of the wrap's mesh could not be
            // switched alone. The shut eye stays drawn, and this one bulges out over it.
            var eye = figure.Node("eye", Vector3.Zero).Mesh(m =>
            {
                m.Boulder(s_head + new Vector3(0.1f, 0.06f, -0.19f), new(0.11f, 0.12f, 0.06f), s_white, 1, 6, 9, 0);
                m.Boulder(s_head + new Vector3(0.13f, 0.07f, -0.25f), new(0.05f, 0.065f, 0.03f), s_sock, 1, 5, 7, 0);
            });
            // Hidden until "crash" enables it; "unharmed" hides it again.
            eye.SetActive(false);
            figure.With<ModelFixture>(lid => (lid.objects, lid.enableEventName, lid.disableEventName) = ([eye], "crash", "unharmed"));
        },
    };

    [Asset("Items/scarf/fox")]
    static SceneObject Item() => Goods.Scarf("Item_Scarf_Fox", 900, Scarf).Does<Modifier_PlayerEscapeBoost>("STAT_FEAR");

    [Asset("Texts/scarf_fox")]
    static TextTable Texts() => new("""
        ITEM_SCARF_FOX_NAME | Outfoxed | Ausgefuchst | Rusé renard | Volpone | Zorro viejo | 老狐狸
        ITEM_SCARF_FOX_DESC | Not dead. Just not impressed. | Nicht tot. Nur nicht beeindruckt. | Pas mort. Juste pas impressionné. | Non è morta. È che non la impressioni. | No está muerto. Es que no lo impresionas. | 没死，只是没被你打动。
        ITEM_SCARF_FOX_FLAVOUR | Opens one eye for a good crash. | Für einen schönen Sturz macht er ein Auge auf. | Ouvre un œil pour une belle chute. | Apre un occhio per una bella caduta. | Abre un ojo si la caída es buena. | 摔得精彩，它才睁一只眼。
        STAT_FEAR | Faster when hunted | Angst macht schneller | Plus vite si on te traque | Più veloce se inseguito | Más rápido si lo persiguen | 被追时更快
        """);
}
