/*
 * Lays mud on slopes and builds what riders meet there: lids and a root to ride on, and graves,
 * pumpkins and thorns to jump over. Muddy and Lids extend Slope and return it, so a slope can
 * chain them, and Lids places the template that Lid registers under the same path. The meshes are
 * built from code, with the viewer on the side of negative z, so whatever must show in front gets
 * a smaller z. Hazards are tied to goals, stunts and effects by strings: the grave with skis has
 * the category "gravestone", which the grave goal in Mission asks for, and "pumpkin" leads to its
 * own burst, sound and stunt.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// Mud, which slows skis down, and the coffin lids that lie in it, to hop along.
static partial class BeastMountain
{
    /// <summary>
    /// Surfaces.Mud is also the material that the mud dive in Mission asks for, so mud with another
    /// surface would no longer count for that goal.
    /// </summary>
    static readonly Ground s_mud = new(Surfaces.Mud, Light: Colour.Hex("#4A3E80"), Shade: Colour.Hex("#2E2650"), Lip: Colour.Hex("#6A5CA8"));

    static readonly Colour s_slime = Colour.Hex("#B6F06A"), s_lid = Colour.Hex("#7A4A86"), s_lidLight = Colour.Hex("#A46A9C"),
        s_lidDark = Colour.Hex("#4C2E62");

    /// <summary>
    /// Puts mud on a part of the piece. Players see little of its surface, as they look at the track from the side, so it also runs down over the edge, with
    /// the moon reflected in it.
    /// </summary>
    static Slope Muddy(this Slope slope, float from, float to) => slope.On(s_mud, from, to)
        .Along((piece, line) => piece.Node("mud", new(0, 0, SlopeBaker.FaceAt(1) - 0.15f)).Mesh(m =>
    {
        // The last strip may reach past the end by less than one step. From 0 to 1 the strips
        // start at 0, 0.4 and 0.8, and the last ends at 1.2, where DepthAt gives 0, so the mud
        // still tapers off.
        const float step = 0.4f;
        for (var x = from; x < to; x += step)
        {
            // a and b lie on the track, left and right as far below them as the mud runs down
            // there. top lifts the upper edge so that the mud begins at the brink and not at the
            // line itself.
            Vector3 a = new(line.Point(x), 0), b = new(line.Point(x + step), 0), left = a - new Vector3(0, DepthAt(x), 0),
                right = b - new Vector3(0, DepthAt(x + step), 0), top = new(0, 0.12f - SlopeSurface.Brink * 0.3f, 0);
            // The lighter band takes the upper 45 percent of the depth and the darker one below it
            // the rest: where the mud runs down 2 units, they meet 0.9 below the track.
            m.Quad(a + top, b + top, Vector3.Lerp(b, right, 0.45f), Vector3.Lerp(a, left, 0.45f), Colour.Hex("#55479A"), -Vector3.UnitZ);
            m.Quad(Vector3.Lerp(a, left, 0.45f), Vector3.Lerp(b, right, 0.45f), right, left, Colour.Hex("#332A60"), -Vector3.UnitZ);
            // A bright lip along the brink. Its lower edge is 0.02 nearer to the viewer than the
            // band behind it, so the two don't flicker through each other.
            m.Quad(a + top, b + top, b + top + new Vector3(0, -0.16f, -0.02f), a + top + new Vector3(0, -0.16f, -0.02f), Colour.Hex("#8C7CD4"), -Vector3.UnitZ);
        }
        // One gleam for every 5 units begun, as the limit is a fraction: 12 units give 2.4, so i
        // runs through 0, 1 and 2.
        for (var i = 0; i < (to - from) / 5; i++)
        {
            // Keeps a gleam 3 units away from both ends. With 0.5 from each hash and mud from 0 to
            // 40, it is 9 long and starts halfway between 3 and 28, at 15.5. Length and place
            // depend on where the mud starts, so that pieces differ, but the depth depends on the
            // index alone.
            float length = 5 + 8 * FacetMesh.Hash(i, from), x = MathUtils.Lerp(from + 3, to - length - 3, FacetMesh.Hash(from, i)),
                depth = 0.5f + 1.1f * FacetMesh.Hash(i, 7);
            AddStreak(m, line, x, length, depth, 0.24f, Colour.Hex("#9C8EE0"), 0.05f);
            // The core of the gleam covers the stretch from 25 to 70 percent of the wide streak.
            // It has to be nearer, 0.08 against 0.05, or the wide one would hide it.
            AddStreak(m, line, x + length * 0.25f, length * 0.45f, depth - 0.04f, 0.1f, i % 3 == 0 ? Colour.Hex("#FFFBEA") : Colour.Hex("#D8D2FF"), 0.08f);

            // Bubbles: something down there is breathing.
            if (i % 3 != 0) continue;
            // Only gleams 0, 3, 6 and so on get here, because of the continue above; put anything
            // that each gleam needs before it. The second bubble sits 0.7 further along and is
            // twice as wide.
            for (var k = 0; k < 2; k++) m.Boulder(new(line.Point(x + k * 0.7f), -0.2f), new(0.2f + 0.2f * k, 0.18f + 0.16f * k, 0.2f), s_slime, i, 4, 7, 0);
        }

        // The mud is deepest in the middle, and runs down in drops.
        float DepthAt(float x)
        {
            // Rises from 0 at either end to 1 at 12 units inwards. At 3 units it is 0.25, and the
            // root below makes that half the full depth. The clamp also keeps the root from
            // getting a negative number just past the end.
            var edge = MathUtils.Clamp01(MathF.Min(x - from, to - x) / 12);
            // The sine lets the depth swing between 1.4 and 2.4, and two rows of drops hang from
            // that: long ones about 5.9 units apart and short ones about 3.4 apart. Adding from
            // shifts the short row, so its drops fall differently from piece to piece.
            return MathF.Sqrt(edge) * (1.9f + 0.5f * MathF.Sin(x * 0.31f) + Drop(x * 0.17f, 2.6f) + Drop(x * 0.29f + from, 1.5f));

            // The drops are round at the bottom, and not all have run equally far.
            static float Drop(float at, float length)
            {
                // Splits the position into the number of the drop and the place across it, from -1
                // to 1: 3.75 is drop 3 at 0.5.
                var (drop, side) = (MathF.Floor(at), 2 * (at - MathF.Floor(at)) - 1);
                // Gives half an ellipse that is zero once side is beyond about 0.45, which leaves
                // gaps between the drops. At 0.2 the root is 0.89, and at 0.5 the term would be
                // -0.25, so Max has to cut it off before the root turns it into NaN.
                return length * FacetMesh.Hash((int)drop, 11) * MathF.Sqrt(MathF.Max(0, 1 - 5 * side * side));
            }
        }
    }, Make.Shining));

    /// <summary>A gleam along the mud, on the side that faces the viewer.</summary>
    static void AddStreak(FacetMesh m, SlopeLine line, float x, float length, float below, float half, Colour colour, float near)
    {
        // The sine makes the streak 0 high at both ends and 0.95 of its full height at parts 2 and
        // 3, so it comes to a point on either side.
        const int parts = 5;
        for (var i = 0; i < parts; i++) m.Quad(Edge(i, -1), Edge(i + 1, -1), Edge(i + 1, 1), Edge(i, 1), colour, -Vector3.UnitZ);

        // Asks the line for its height at each part, so the streak bends with the slope. The
        // multiplication by a float comes before the division, which is why part / parts isn't cut
        // down to whole numbers.
        Vector3 Edge(int part, int side) => new(line.Point(x + length * part / parts)
            + new Vector2(0, side * half * MathF.Sin(MathF.PI * part / parts) - below), -near);
    }

    // ---- what to hop on ----

    /// <summary>A coffin lid that lies in the mud, and carries anyone who hops onto it.</summary>
    [Asset(Scenery + "lid")]
    static SceneObject Lid()
    {
        // Half the length of the wood. The edge that carries the rider is longer, from -5.6 to
        // 5.1, and dips to -0.25 at both ends, so skis glide up onto the lid. It doesn't follow
        // the mesh by itself: both are derived from this number.
        const float half = 4.2f;
        var lid = Make.Template("lid", Layers.Platform_Player)
            .Edge(Surfaces.Wood, (-half - 1.4f, -0.25f), (-half + 0.4f, 0.42f), (half - 0.3f, 0.42f), (half + 0.9f, -0.25f)).SweptAway("Effects/splinters");

        // The lid leans towards the viewer, who would otherwise see only its edge.
        var wood = lid.Node("wood", new(0, 0.5f, 0.5f)).Mesh(m =>
        {
            // The lid seen from above, with the second number as z: broadest at the shoulders and
            // narrower towards both ends.
            Vector2[] outline = [new(-half, -0.9f), new(-half, 0.9f), new(half * 0.5f, 1.7f), new(half, 0.9f), new(half, -0.9f), new(half * 0.5f, -1.7f)];
            for (var i = 0; i < outline.Length; i++)
            {
                // The remainder closes the outline, joining corner 5 to corner 0.
                var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
                m.Triangle(Up(Vector2.Zero, 0.14f), Up(a, 0), Up(b, 0), s_lidLight, Vector3.UnitY);
                // The sum of two neighbouring corners points away from the middle, since the
                // outline surrounds the origin, and so serves as the direction of the side. For
                // the first side it is (-8.4, 0), straight to the left.
                m.Quad(Up(a, 0), Up(b, 0), Up(b, -0.8f), Up(a, -0.8f), s_lidDark, new((a + b).X, 0, (a + b).Y));
                // A smaller panel over the first. At 80 percent of the way out the wood below is
                // 0.028 high and the panel 0.06, so it stays on top everywhere.
                m.Triangle(Up(Vector2.Zero, 0.2f), Up(a * 0.8f, 0.06f), Up(b * 0.8f, 0.06f), s_lid, Vector3.UnitY);
            }

            // Brass skis, crossed.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // Tail and bend lie on opposite sides of the middle, and side swaps them, which
                // makes the skis cross. 0.22 is just above the panel's peak of 0.2.
                Vector3 tail = new(-2.3f, 0.22f, -0.8f * side), bend = new(1.9f, 0.22f, 0.66f * side);
                m.Limb(tail, bend, 0.14f, 0.14f, Sun, 4);
                m.Limb(bend, bend + new Vector3(0.7f, 0.4f, 0.3f * side), 0.14f, 0.06f, Sun, 4);
            }

            static Vector3 Up(Vector2 place, float height) => new(place.X, height, place.Y);
        }, s_pale);
        // Tilts only the wood. The edge belongs to the lid itself and stays level for the rider.
        wood.LocalEulerAngles = new(-20, 0, 0);
        return lid;
    }

    /// <summary>Puts down lids at equal distances, with mud between them.</summary>
    static Slope Lids(this Slope slope, float from, int count, float gap = 17)
    {
        // From 30 with a count of 3 the lids are put at 30, 47 and 64. An edge is 10.7 long, so
        // the default gap leaves 6.3 units of mud to clear.
        for (var i = 0; i < count; i++) slope.Put(from + i * gap, Scenery + "lid");
        return slope;
    }

    /// <summary>A tree root to ride on. It ends in the air.</summary>
    [Asset(Scenery + "root")]
    static SceneObject Root() => Rails.New("root", Kinds.Rail, "Effects/splinters",
        [(0, 1.05f), (7, 1.1f), (14, 1.3f), (20, 1.9f), (25, 2.1f), (30, 2.6f), (34, 4)], s_pale, (m, line) =>
    {
        for (var i = 1; i < line.Length; i++)
        {
            // The root thins by 0.12 from point to point, from 0.95 down to 0.23 at the last of
            // the seven. From i = 8 on the radius would be negative, so a longer root needs a
            // smaller step.
            float from = 0.95f - 0.12f * (i - 1), to = 0.95f - 0.12f * i;
            // Sinks the centre by the radius, so that the top of the wood runs along the line that
            // skis follow.
            Vector3 a = new(line[i - 1].X, line[i - 1].Y - from, 0), b = new(line[i].X, line[i].Y - to, 0);
            m.Limb(a, b, from, to, i % 2 == 0 ? s_barkLight : Colour.Hex("#5E4C88"), 8);

            // Moss on the root's side, where no skis have worn it away.
            m.Limb(a + new Vector3(0, 0.3f * from, -0.5f * from), b + new Vector3(0, 0.3f * to, -0.5f * to), 0.62f * from, 0.62f * to, s_mossy, 6);
            // The last point takes b.Y away again, so each side root ends at -2, below the ground,
            // however high up it branches off.
            m.Curve(b, b + new Vector3(0.6f, -0.4f, -1.2f), b + new Vector3(2, -1.2f, -1.4f), b + new Vector3(2.6f, -b.Y - 2, -1.1f), 0.34f, 0.12f, s_barkLight,
                4);
        }
        m.Boulder(new(-0.4f, 0, 0), new(1.9f, 1.3f, 1.5f), Colour.Hex("#5E4C88"), 3, 5, 8, 0.14f);
        // Three mushrooms on the viewer's side of the root: the stems end at 0.6, and the caps
        // below are centred at 0.7 to cover them.
        for (var i = 0; i < 3; i++) m.Cone(new(9 + 0.9f * i, 0.1f, -1.3f), 0.12f, 0.5f, Cream, 5, 0, 0.12f);
        for (var i = 0; i < 3; i++) m.Boulder(new(9 + 0.9f * i, 0.7f, -1.3f), new(0.44f, 0.24f, 0.44f), i == 1 ? s_slime : Coat, i, 4, 8, 0);
    });

    // ---- what to hop over ----

    /// <summary>The grave of somebody who was buried with everything but the skis.</summary>
    [Asset(Scenery + "skis")]
    static SceneObject Skis() => Make.Template("skis", Layers.Hazard)
        .With<Hazard_Rect>(hazard => (hazard.category, hazard.width, hazard.height, hazard.hitEffect) =
            ("gravestone", 2.2f, 4.6f, AssetStore.Load<SceneObject>("Effects/rubble")))
        .Haunted().AddHurdle("gravestone", 2).CarriedOff("Effects/rubble", new(0, 1, 0), body => body.Node("stone", new(0, -1, 0)).Mesh(m =>
        {
            // The stone node's -1 cancels the 1 given to CarriedOff, so the heights here count
            // from the hazard's own origin.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                var colour = Colour.Hex(side < 0 ? "#E2374A" : "#B42C48");
                // side mirrors the skis, so they cross at about 1.5, above the top of the stone at
                // 0.9. Their z is 0.1 and 0.3, which lets one pass in front of the other, and both
                // behind the stone.
                Vector3 tail = new(-1.3f * side, -0.6f, 0.2f + 0.1f * side), bend = new(0.7f * side, 2.6f, tail.Z);
                m.Limb(tail, bend, 0.14f, 0.14f, colour, 4);
                m.Curve(bend, bend + new Vector3(0.16f * side, 0.26f, 0), bend + new Vector3(0.3f * side, 0.42f, 0), bend + new Vector3(0.62f * side, 0.46f, 0),
                    0.14f, 0.05f, colour, 4);
            }
            m.Prism([new(-0.62f, -1), new(0.62f, -1), new(0.62f, 0.6f), new(0.36f, 0.9f), new(-0.36f, 0.9f), new(-0.62f, 0.6f)], 0.4f, s_bone, -0.3f);
            for (var i = 0; i < 2; i++) m.Box(new(0, 0.56f - 0.24f * i, -0.53f), new(0.8f - 0.2f * i, 0.1f, 0.06f), s_stoneShade);
            // A mound that hides the foot of the stone, which goes down to -1.
            m.Boulder(new(0, -0.3f, 0), new(1.5f, 0.36f, 0.9f), s_bark, 3, 4, 7, 0.2f);
            m.Boulder(new(-0.45f, 0.8f, -0.3f), new(0.3f, 0.18f, 0.3f), s_mossy, 2, 4, 7, 0.15f);
        }, s_bright));

    /// <summary>
    /// The category "pumpkin" is what PumpkinSmashed names for its stunt. If one of them changes,
    /// the other has to follow.
    /// </summary>
    [Asset(Scenery + "pumpkin")]
    static SceneObject Pumpkin() => Make.Template("pumpkin", Layers.Hazard)
        .With<Hazard_Circle>(hazard => (hazard.category, hazard.radius, hazard.hitEffect) =
            ("pumpkin", 1.7f, AssetStore.Load<SceneObject>("Effects/pumpkin_bits")))
        .AddHurdle("pumpkin", 2).CarriedOff("Effects/pumpkin_bits", new(0, 1, 0), body =>
        {
            body.Node("shell", new(0, -1, 0)).Mesh(m => DrawPumpkin(m, Vector3.Zero, 1.1f), s_glowing);
            // The three looks are children of one node, from which RandomChild picks. They share
            // foot and size with the shell above; with other values a face would float before the
            // pumpkin or sink into it. A new face only needs the same parameters and a place in
            // this list.
            var face = body.Node("face", new(0, -1, 0)).With<RandomChild>();
            foreach (var draw in (ReadOnlySpan<Action<FacetMesh, Vector3, float>>)[DrawGrin, DrawFright, DrawWink])
                face.Node("look", Vector3.Zero).Mesh(m => draw(m, Vector3.Zero, 1.1f), Make.Shining);
        });

    /// <summary>
    /// Has the category of spikes and, unlike the grave and the pumpkin, calls no AddHurdle.
    /// </summary>
    [Asset(Scenery + "thorns")]
    static SceneObject Thorns() => Make.Template("thorns", Layers.Hazard)
        .With<Hazard_Rect>(hazard => (hazard.category, hazard.width, hazard.height, hazard.hitEffect) =
            (Kinds.Spikes, 3.4f, 3.8f, AssetStore.Load<SceneObject>("Effects/splinters")))
        .CarriedOff("Effects/splinters", new(0, 0.6f, 0), body => body.Mesh(m =>
        {
            Colour dark = Colour.Hex("#4E8A4E"), light = Colour.Hex("#8CCC62");
            for (var i = 0; i < 4; i++)
            {
                // Gives -1, 1, -1, 1, so the shoots bend to alternate sides.
                var way = i % 2 * 2 - 1;
                Vector3 from = new(-1.5f + 0.9f * i, -1, 0.3f * way), to = from + new Vector3(0.9f * way, 0.3f, -0.2f);
                // The second handle rises by 0.3 with each shoot, which makes the later arches
                // taller.
                m.Curve(from, from + new Vector3(-0.9f * way, 1.6f, 0), to + new Vector3(0.4f, 2 + 0.3f * i, 0), to, 0.22f, 0.1f, i % 2 == 0 ? dark : light, 7);
                for (var k = 0; k < 4; k++)
                {
                    // Four thorns between about 40 and 135 degrees of an ellipse that roughly
                    // follows the arch. They aren't read from the curve, so a new shape above
                    // needs new numbers here.
                    var (sin, cos) = MathF.SinCos(0.7f + k * 0.55f);
                    Vector3 root = from + new Vector3(0.45f * way - 0.8f * cos * way, 0.3f + 1.3f * sin, -0.1f);
                    m.Limb(root, root + new Vector3(-0.5f * cos * way, 0.5f * sin, -0.25f), 0.1f, 0.01f, Cream, 4);
                }
            }
            m.Boulder(new(0.3f, 1.1f, -0.3f), new(0.32f, 0.3f, 0.3f), Colour.Hex("#FF6AB4"), 2, 4, 7, 0.1f);
        }, s_bright));

    /// <summary>
    /// Pumpkin loads this by its path as the hit effect. It has the colours of the ribs, so the
    /// bits match what broke.
    /// </summary>
    [Asset("Effects/pumpkin_bits")]
    static SceneObject PumpkinBits() => SnowEffects.Burst("pumpkin_bits", s_orange, s_orangeShade, 0.7f, 34).Breaks("squash");

    /// <summary>
    /// A falling tone with a burst of noise for the blow, and a higher noise that comes in a little
    /// later, at 0.08, for the splash.
    /// </summary>
    [Asset("Sounds/squash")]
    static Sound Squash() => Track.Cook("squash", 0.5f, -16, t => t.Tone(0, 0.2f, 180, 70, 0.8f, fall: 6).Noise(0, 0.26f, 900, 420, 0.8f, 0.3f, 0.002f, 5)
        .Noise(0.08f, 0.3f, 1900, 900, 0.4f, 0.5f, 0.02f, 5));

    /// <summary>
    /// The second argument is the key of a row in Texts.
    /// </summary>
    [Asset("Stunts/smash_pumpkin")]
    static Stunt_SmashHazard.HazardDescriptor PumpkinSmashed() => StuntTemplates.Smash("pumpkin", "STUNT_SMASH_PUMPKIN");
}
