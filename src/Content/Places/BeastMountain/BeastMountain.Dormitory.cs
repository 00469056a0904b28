/*
 * Furnishes the inside of the rock and builds the lanterns that stand elsewhere. Cave calls
 * Furnish once for each piece of rock, with the same outline that DrawRock has used, so beds,
 * lamps and end walls follow the ceiling and the ground. Furnish places things by their distance
 * from the two ends, and its local functions draw them at the height the track has there.
 * StreetLamp is separate: both lanterns share its shape and differ in their light.
 */
using System.Numerics;

namespace Vornhale.Content;

// The crypt as a dormitory: beds along its back wall, and lanterns.
static partial class BeastMountain
{
    /// <summary>
    /// A bed is 5.8 long, so 8.4 leaves 2.6 of wall between neighbours in a row.
    /// </summary>
    const float BedGap = 8.4f, LampGap = 17;

    static readonly Colour s_lamplight = Colour.Hex("#FFC24A");
    static readonly Colour[] s_blankets = [Colour.Hex("#3E9A5C"), Colour.Hex("#8A4CC8"), Colour.Hex("#8CCC62"), Colour.Hex("#5E3CA8")];
    static readonly Colour[] s_caps = [Colour.Hex("#FFB23C"), Colour.Hex("#E8483A")];

    /// <summary>Beds in two rows along the back wall, lamps under the ceiling, and a wall at either end of the rock.</summary>
    static void Furnish(SceneObject rock, SlopeLine line, Vector2[] below, Vector2[] above)
    {
        // DrawRock puts the back wall at 5.5; the beds have to lie a little before it to be seen.
        const float wall = 5.3f;
        float from = below[0].X, to = below[^1].X;
        rock.Node("beds", Vector3.Zero).Mesh(m =>
        {
            var number = 0;
            // The margins keep whole beds inside the rock. An upper bed is shifted by 1.8 and
            // reaches 2.9 further, so its foot ends at least 5 - 1.8 - 2.9 = 0.3 before the end.
            // Rock 60 long gets six pairs.
            for (var x = from + 5; x < to - 5; x += BedGap)
                for (var row = 0; row < 2; row++) DrawBed(m, x + 1.8f * row, row, number++);
        }, s_pale);
        rock.Node("lamps", Vector3.Zero).Mesh(m =>
        {
            foreach (var lamp in Lamps()) m.Boulder(lamp, new(0.5f, 0.62f, 0.5f), s_lamplight, 1, 5, 8, 0);
        }, Make.Shining).Node("glow", new(0, 0, -0.6f)).Mesh(m =>
        {
            foreach (var lamp in Lamps()) Halo.Draw(m, lamp, 4.4f, Colour.Hex("#FF9A4A"));
        }, Halo.Light);
        rock.Node("ends", Vector3.Zero).Mesh(m =>
        {
            DrawEnd(m, 0, -1);
            DrawEnd(m, below.Length - 1, 1);
        });
        Snores.Add(rock, new((from + to) / 2, line.At((from + to) / 2) + 7, 3));

        // Runs afresh for the bulbs and again for their glow, so both get the same places.
        IEnumerable<Vector3> Lamps()
        {
            for (var x = from + 9; x < to - 4; x += LampGap) yield return new Vector3(x, line.At(x) + Ceiling - 2.6f, 3);
        }

        void DrawBed(FacetMesh m, float x, int row, int number)
        {
            const float half = 2.9f;
            // The lower hole reaches from 1.2 to 4.1 above the ground and the upper one from 4.8
            // to 7.7. Head and foot each take their own ground height, so the bed tilts with the
            // slope.
            var up = 1.2f + 3.6f * row;
            Vector3 head = new(x - half, line.At(x - half) + up, wall), foot = new(x + half, line.At(x + half) + up, wall), high = new(0, 2.9f, 0),
                near = new(0, 0, -1.1f);

            // A hole in the wall, a board, and whoever has found it first.
            m.Quad(head, foot, foot + high, head + high, Colour.Hex("#170F34"), -Vector3.UnitZ);
            m.Quad(head + near, foot + near, foot, head, Colour.Hex("#7A5AA8"), Vector3.UnitY);
            m.Quad(head + near - new Vector3(0, 0.35f, 0), foot + near - new Vector3(0, 0.35f, 0), foot + near, head + near, Colour.Hex("#5A4488"),
                -Vector3.UnitZ);
            var rest = new Vector3(0, 0.75f, -0.5f);
            // Numbers go up lower bed first, then the one above it, so the row settles the cap's
            // colour while blankets repeat after two pairs.
            m.Limb(Vector3.Lerp(head, foot, 0.34f) + rest, Vector3.Lerp(head, foot, 0.93f) + rest, 0.72f, 0.42f, s_blankets[number % s_blankets.Length], 6);
            var skull = Vector3.Lerp(head, foot, 0.2f) + new Vector3(0, 0.95f, -0.5f);
            m.Boulder(skull, new(0.62f, 0.56f, 0.55f), Colour.Hex("#EDE6FF"), number, 5, 8, 0);
            m.Limb(skull + new Vector3(-0.3f, 0.15f, 0), skull + new Vector3(-1.3f, 0.5f, -0.1f), 0.5f, 0.06f, s_caps[number % 2], 6);
            m.Boulder(skull + new Vector3(-1.4f, 0.5f, -0.1f), new(0.2f), Colour.Hex("#FFF6DA"), 1, 4, 6, 0);
            m.Boulder(skull + new Vector3(0.36f, 0.02f, -0.45f), new(0.13f), Colour.Hex("#170F34"), 1, 4, 6, 0);
        }

        // Hewn stones from the ground up to the top, so that no slab hangs in the air.
        void DrawEnd(FacetMesh m, int at, int side)
        {
            const int rows = 9;
            const float near = Front + 0.1f, far = 30;
            float x = below[at].X + 0.05f * side, ground = line.At(below[at].X) - 1.5f, top = above[at].Y;
            for (var row = 0; row < rows; row++)
            {
                float low = MathUtils.Lerp(ground, top, row / (float)rows), high = MathUtils.Lerp(ground, top, (row + 1f) / rows);
                // Rows that end below the ceiling begin at the back wall, which leaves the way in
                // open; only those that end above it come forward. With the ground at 0, the first
                // end runs from -1.5 to 12.7 in rows of about 1.58, so just the top row, from
                // 11.1, closes the edge of the slab.
                var begin = high > below[at].Y ? near : wall;
                for (var z = begin; z < far; z += 4.5f)
                    m.Quad(new(x, low, z), new(x, low, MathF.Min(far, z + 4.4f)), new(x, high - 0.1f, MathF.Min(far, z + 4.4f)), new(x, high - 0.1f, z),
                        Colour.Lerp(s_rock, s_rockDark, 0.7f * FacetMesh.Hash(row, z)), new(side, 0, 0));
            }
        }
    }

    [Asset(Scenery + "lantern")]
    static SceneObject Lantern() => StreetLamp("lantern", s_lamplight, Colour.Hex("#FF9A4A"));

    /// <summary>A lantern with a green light.</summary>
    [Asset(Scenery + "lantern_green")]
    static SceneObject GreenLantern() => StreetLamp("lantern_green", Colour.Hex("#B8F08A"), Colour.Hex("#8CE86A"));

    static SceneObject StreetLamp(string name, Colour light, Colour glow)
    {
        // The middle of the flame, which reaches 0.75 up and down from here. The roof and the
        // plate beneath are set from the same point and close it at both ends.
        var (iron, lamp) = (Colour.Hex("#241C40"), new Vector3(2, 7, 0));
        var o = Make.Template(name).Mesh(m =>
        {
            m.Limb(new(0, -1.5f, 0), new(0, 8.3f, 0), 0.22f, 0.15f, iron, 6);
            m.Boulder(new(0, 0, 0), new(0.5f, 0.4f, 0.5f), iron, 1, 4, 7, 0);
            m.Limb(new(0, 8.2f, 0), new(2, 8.5f, 0), 0.13f, 0.11f, iron, 5);
            m.Limb(new(0, 6.9f, 0), new(1.3f, 8.3f, 0), 0.08f, 0.08f, iron, 4);
            m.Cone(lamp + new Vector3(0, 0.72f, 0), 0.85f, 0.6f, iron, 6);
            m.Limb(lamp - new Vector3(0, 0.85f, 0), lamp - new Vector3(0, 0.72f, 0), 0.5f, 0.5f, iron, 6);
        });
        o.Node("flame", lamp).Mesh(m => m.Limb(new(0, -0.75f, 0), new(0, 0.75f, 0), 0.42f, 0.62f, light, 6), Make.Shining);
        o.Node("glow", lamp + new Vector3(0, 0, -0.8f)).Mesh(m => Halo.Draw(m, Vector3.Zero, 4.6f, glow), Halo.Light);
        return o;
    }
}
