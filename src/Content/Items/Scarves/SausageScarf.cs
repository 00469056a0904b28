/*
 * Builds a scarf from a chain of sausages and registers it as an item that lures wolves, polar
 * bears and yetis, with its texts. Link() makes a single sausage between two points. Wrap calls it
 * six times around the neck, and Piece once for each hanging length, followed by a knot of string.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A scarf of sausages. Animals with a nose for them come by more often.</summary>
static class SausageScarf
{
    static readonly Colour s_skin = Colour.Hex("#C4452F"), s_second = Colour.Hex("#A83326"), s_shine = Colour.Hex("#F08A62"), s_string = Colour.Hex("#FFF0CF");

    static Scarf Scarf() => new(s_skin, s_second)
    {
        Wrap = m =>
        {
            for (var i = 0; i < 6; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6 + 0.3f);
                // Each sausage covers 0.82 of its 60 degrees, which leaves a gap of about 11
                // degrees before the next. SinCos returns the sine first, so next is the sine and
                // goes into z, as sin does.
                var (next, nextCos) = MathF.SinCos((i + 0.82f) * MathF.Tau / 6 + 0.3f);
                Link(m, new(0.14f + cos * 0.44f, 0, sin * 0.44f), new(0.14f + nextCos * 0.44f, 0, next * 0.44f), i);
            }
        },
        Piece = (m, number) =>
        {
            Link(m, new(-0.02f, 0, 0), new(-0.44f, 0, 0), number);
            // The knot lies just past the sausage's end at -0.44 and bridges the way to the next
            // piece.
            m.Boulder(new(-0.46f, 0, 0), new(0.055f, 0.07f, 0.07f), s_string, 1, 5, 7, 0);
            // From piece 4 on, two loose strings hang from the knot.
            if (number < 4) return;
            foreach (var end in (ReadOnlySpan<float>)[-0.09f, 0.09f]) m.Limb(new(-0.47f, 0, 0), new(-0.68f, end, end * 0.5f), 0.025f, 0.015f, s_string, 4);
        },
    };

    static void Link(FacetMesh m, Vector3 from, Vector3 to, int number)
    {
        var colour = number % 2 == 0 ? s_skin : s_second;
        // The first and last fifth taper to 0.05, and the middle keeps the full 0.155. A hanging
        // sausage from -0.02 to -0.44 is thus full between about -0.10 and -0.36.
        var (a, b) = (Vector3.Lerp(from, to, 0.2f), Vector3.Lerp(from, to, 0.8f));
        m.Limb(from, a, 0.05f, 0.155f, colour, 8);
        m.Limb(a, b, 0.155f, 0.155f, colour, 8);
        m.Limb(b, to, 0.155f, 0.05f, colour, 8);
        // The shine is about 0.142 off the axis and 0.035 thick, so it is mostly sunk into the
        // skin and only some 0.02 stands out.
        m.Limb(a + new Vector3(0, 0.11f, -0.09f), b + new Vector3(0, 0.11f, -0.09f), 0.035f, 0.035f, s_shine, 5);
    }

    [Asset("Items/scarf/sausage")]
    static SceneObject Item() => Goods.Scarf("Item_Scarf_Sausage", 500, Scarf).Lures("STAT_SAUSAGE", Wolf.Name, PolarBear.Name, Kinds.Yeti);

    [Asset("Texts/scarf_sausage")]
    static TextTable Texts() => new("""
        ITEM_SCARF_SAUSAGE_NAME | Missing Links | Wurstkette | Chaîne alimentaire | Anello mancante | Eslabón perdido | 香肠围巾
        ITEM_SCARF_SAUSAGE_DESC | Makes friends. Hungry ones. | Findet Freunde. Hungrige. | Attire des amis. Affamés. | Attira amici. Affamati. | Atrae amigos. Con hambre. | 能交到朋友，饿着肚子的那种。
        ITEM_SCARF_SAUSAGE_FLAVOUR | There were seven at the start. | Am Start waren es noch sieben. | Au départ, il y en avait sept. | Alla partenza erano sette. | En la salida eran siete. | 出发时还有七根。
        STAT_SAUSAGE | Lures wolves, bears, yetis | Lockt Wölfe, Bären, Yetis | Attire loups, ours et yétis | Attira lupi, orsi e yeti | Atrae lobos, osos y yetis | 引来狼、熊和雪怪
        """);
}
