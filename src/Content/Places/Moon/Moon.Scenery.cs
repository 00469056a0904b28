/*
 * Builds the things buried in the Moon's cut face and the dark shapes that rush past in front of
 * the course. Every builder hands Relief.New or Silhouette.New a callback that fills a mesh with
 * simple solids. The result is found by its asset path, the Scenery constant plus a name, and
 * s_plain lists the same paths under Buried and InFront, so a renamed path has to change in both
 * places. Smaller Z is nearer to the viewer, which is why surface details have negative Z.
 */
using System.Numerics;

namespace Vornhale.Content;

// What lies below the dust, and what rushes past close to the camera.
static partial class Moon
{
    /// <summary>The place's own folder, which is unloaded with it.</summary>
    const string Scenery = Name + "/";

    // ---- in the cut face ----

    [Asset(Scenery + "cheese")]
    static SceneObject Cheese() => Relief.New("cheese", 1.3f, -12, m =>
    {
        Colour rind = Colour.Hex("#C99A54"), inside = Colour.Hex("#E2C078"), hole = Colour.Hex("#A67C48"), fur = Colour.Hex("#A9B2D2");
        m.Prism([new(-4, -1.6f), new(-4, 1.2f), new(4, 1.9f), new(4, -1.6f)], 1, inside, 0);
        // The rind follows the sloping top of the cheese but starts 0.1 below it, at 1.1 against
        // 1.2 on the left, so that no gap opens between the two.
        m.Prism([new(-4.2f, 1.1f), new(-4.2f, 1.6f), new(4.1f, 2.3f), new(4.1f, 1.8f)], 1.2f, rind, 0);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-2.6f, 0.1f, 0.6f), (-0.6f, -0.8f, 0.42f), (1.1f, 0.5f, 0.72f),
            (2.9f, -0.7f, 0.5f)]) m.Boulder(new(x, y, -1), new(size, size, 0.3f), hole, 1, 6, 10, 0);

        // A mouse found the cheese a while ago.
        m.Boulder(new(1.1f, 0.45f, -3), new(0.55f, 0.5f, 0.4f), fur, 2, 6, 9, 0.02f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(1.1f + 0.42f * side, 0.95f, -3), new(0.3f, 0.32f, 0.2f), fur, 3, 5, 8, 0);
        // The eyes need a lower Z than the head at -3, or the fur would cover them. Mirroring
        // about 1.1 puts them at 0.92 and 1.28.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(1.1f + 0.18f * side, 0.55f, -5), new(0.08f, 0.1f, 0.1f), s_night, 1, 4, 6, 0);
        m.Boulder(new(1.1f, 0.35f, -6), new(0.09f), Colour.Hex("#FF8FA8"), 1, 4, 6, 0);
    });

    [Asset(Scenery + "robot")]
    static SceneObject Robot() => Relief.New("robot", 1.25f, 18, m =>
    {
        Colour metal = Colour.Hex("#8A96C4"), dark = Colour.Hex("#4A5488"), lamp = Colour.Hex("#D8A05A");
        m.Box(new(0, 0, 0), new(2.6f, 2.8f, 1), metal);
        m.Box(new(0.1f, 0.3f, -1), new(1.5f, 1.1f, 0.2f), dark);
        m.Box(new(0, 2.5f, 0), new(2, 1.4f, 1), metal);
        m.Limb(new(0.3f, 3.2f, 0), new(0.7f, 4.3f, 0), 0.09f, 0.09f, dark, 5);
        m.Boulder(new(0.75f, 4.4f, 0), new(0.24f), lamp, 1, 5, 8, 0);
        // Only X is multiplied by side, so one set of numbers gives both halves. Arms start at
        // 1.3, half the body's width, and legs at -1.4, half its height: resize the body and these
        // have to follow.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Box(new(side * 0.45f, 2.6f, -2), new(0.5f, 0.1f, 0.2f), s_night);
            m.Curve(new(side * 1.3f, 0.9f, 0), new(side * 2.6f, 0.6f, 0), new(side * 2.4f, -1, 0), new(side * 1.8f, -1.4f, 0), 0.24f, 0.22f, dark, 6);
            m.Limb(new(side * 0.7f, -1.4f, 0), new(side * 0.9f, -2.8f, 0), 0.34f, 0.4f, dark, 7);
        }
        for (var i = 0; i < 3; i++) m.Box(new(-0.4f + 0.4f * i, -0.8f, -1), new(0.22f, 0.22f, 0.2f), i == 1 ? lamp : dark);
    });

    [Asset(Scenery + "glove")]
    static SceneObject Glove() => Relief.New("glove", 1.4f, -20, m =>
    {
        Colour cloth = Colour.Hex("#C6CCE4"), shade = Colour.Hex("#98A2CC");
        m.Limb(new(0, -2.6f, 0), new(0, -0.8f, 0), 0.95f, 0.85f, shade, 9);
        m.Ring(new(0, -1.1f, 0), 0.95f, 0.95f, 0.3f, Colour.Hex("#B4604C"), 9);
        m.Boulder(Vector3.Zero, new(1.05f, 1.2f, 0.6f), cloth, 2, 6, 9, 0.02f);
        // Fingers fan out because their tips are 0.72 apart and their roots only 0.48. The
        // distance from 1.5 shortens the outer ones: tips end at 2.02, 2.14, 2.14 and 2.02.
        for (var i = 0; i < 4; i++)
            m.Limb(new(-0.72f + 0.48f * i, 0.7f, 0), new(-1.1f + 0.72f * i, 2.2f - 0.12f * MathF.Abs(i - 1.5f), 0), 0.27f, 0.24f, i % 2 == 0 ? cloth : shade,
                7);
        m.Limb(new(0.8f, 0, 0), new(1.8f, 0.9f, 0), 0.3f, 0.25f, cloth, 7);
    });

    [Asset(Scenery + "monolith")]
    static SceneObject Monolith() => Relief.New("monolith", 1.6f, 7, m =>
    {
        m.Box(Vector3.Zero, new(1.9f, 4.3f, 0.8f), Colour.Hex("#12152C"));
        m.Box(new(-0.78f, 0, -1), new(0.1f, 4, 0.2f), Colour.Hex("#5A6390"));
        m.Box(new(0.5f, 1.2f, -1), new(0.8f, 0.6f, 0.2f), Colour.Hex("#D8C27A"), -0.1f);
        for (var i = 0; i < 2; i++) m.Box(new(0.5f, 1.32f - 0.2f * i, -2), new(0.5f, 0.07f, 0.2f), s_night, -0.1f);
    });

    // ---- close to the viewer, in front of the course ----

    static readonly Colour s_black = Colour.Hex("#141830");

    /// <summary>Stones, low enough not to hide what is buried behind them.</summary>
    [Asset(Scenery + "near_stones")]
    static SceneObject NearStones() => Silhouette.New("near_stones", s_black, 0.55f, m =>
    {
        // Each centre lies 13 below top and the stone's upward size is 13 too, so top stays the
        // peak only while both numbers agree. Colour and the whole number after it (4, 10 and 17)
        // come from x, so moving a stone also changes its looks.
        foreach (var (x, top, width) in (ReadOnlySpan<(float, float, float)>)[(-8, -15, 5), (-1.5f, -12, 5.6f), (5.5f, -14.5f, 5)])
            m.Boulder(new(x, top - 13, 0), new(width, 13, 4), Colour.Lerp(s_shade, s_grey, FacetMesh.Hash(x, 2)), (int)(x + 12), 7, 8, 0.16f);
    });

    /// <summary>A mast, so thin and fast that little but its lamp can be seen.</summary>
    [Asset(Scenery + "near_mast")]
    static SceneObject NearMast() => Silhouette.New("near_mast", s_black, 0.5f, m =>
    {
        m.Limb(new(0, Silhouette.Foot, 0), new(0, -6, 0), 0.42f, 0.16f, s_shade, 5);
        // The bars climb from -13 to -7.8 while their half width shrinks from 1.5 to 0.9, in
        // keeping with the tapering shaft.
        for (var i = 0; i < 3; i++) m.Limb(new(-1.5f + 0.3f * i, -13 + 2.6f * i, 0), new(1.5f - 0.3f * i, -13 + 2.6f * i, 0), 0.12f, 0.12f, s_grey, 4);
        // Cleared only after shaft and bars are in, so that the lamp alone goes without haze and
        // keeps its full red.
        m.Haze = default;
        m.Boulder(new(0, -5.6f, 0), new(0.5f), s_red, 1, 5, 7, 0);
    });
}
