/*
 * Builds the terrain pieces of the Frost Peaks by handing slope profiles, written as chains of To,
 * Lip and End, to SlopeBaker. Start, All and Forest bake on first read, pass the result through
 * SlopeBaker.Finished and keep it in a static field, so later reads return the same objects. Big
 * air also pulls in LongLanding, which stands in neither array. The asset methods at the end show
 * the first variant of chosen pieces; three of them find their piece by its place in the array, so
 * the order of All and Forest matters to them.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The pieces of the Frost Peaks. Distances along and up count from node to node.</summary>
static class FrostPeaksSlopes
{
    /// <summary>
    /// Both stay null until their property is first read; ??= then bakes once and keeps the piece.
    /// LongLanding is listed in neither All nor Forest, so a loop over those two does not meet it:
    /// it is reached through the nextChunks of big air.
    /// </summary>
    static TerrainChunk? s_start, s_landing;
    /// <summary>
    /// Callers get these very arrays, so a change to an element is seen by whoever reads All or
    /// Forest later. The explicit type argument of Finished is needed because a collection
    /// expression has no type of its own to infer from.
    /// </summary>
    static TerrainChunk[]? s_chunks, s_forest;

    /// <summary>Before the huts, where runs begin: it ends at x = 0.</summary>
    public static TerrainChunk Start => s_start ??= SlopeBaker.Finished(SlopeBaker.Bake("start", new SlopeLine()
        .To(80, -30, -0.3f).To(80, -18, -0.15f).End(60, -16), trees: 18, setUp: s => s.preventSpawning = true));

    /// <summary>Room to come down after the biggest jumps.</summary>
    static TerrainChunk LongLanding => s_landing ??= SlopeBaker.Bake("long landing", new SlopeLine().To(60, -46, -0.78f).End(70, -40))
        .Or(new SlopeLine().To(50, -38, -0.78f).To(50, -30, -0.5f).End(40, -18));

    /// <summary>In the order in which the player gets to know them.</summary>
    public static TerrainChunk[] All => s_chunks ??= SlopeBaker.Finished<TerrainChunk[]>(
    [
        SlopeBaker.Bake("straight", new SlopeLine().To(60, -25, -0.38f).End(60, -25), setUp: s => s.occurances = 3)
            .Or(new SlopeLine().To(50, -24, -0.5f).To(40, -17, -0.36f).End(50, -22)),
        SlopeBaker.Bake("rollers", new SlopeLine()
            .To(30, -10, -0.1f).To(20, -8, -0.7f).To(20, -8, -0.1f).To(20, -8, -0.7f).To(20, -8, -0.1f).End(30, -11), setUp: s => s.occurances = 2)
            .Or(new SlopeLine().To(30, -11, -0.16f).To(26, -12, -0.72f).To(28, -10, -0.12f).To(24, -11, -0.7f).End(32, -12)),
        SlopeBaker.Bake("steep", new SlopeLine().To(40, -22, -0.75f).To(60, -45, -0.75f).End(60, -34), setUp: s => s.occurances = 2)
            .Or(new SlopeLine().To(44, -26, -0.8f).To(36, -24, -0.56f).To(40, -28, -0.8f).End(60, -35)),
        SlopeBaker.Bake("meadow", new SlopeLine().To(44, -11, -0.05f).To(50, -2.5f, -0.05f).End(46, -13), trees: 12)
            .Or(new SlopeLine().To(50, -13, -0.08f).To(36, -3, -0.08f).End(54, -18), trees: 9),
        SlopeBaker.Bake("kicker", new SlopeLine()
            .To(50, -27, -0.6f).To(30, -11, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.8f).To(54, -36, -0.6f).End(40, -20), setUp: s => s.occurances = 2)
            .Or(new SlopeLine().To(44, -24, -0.6f).To(26, -9, -0.05f).Lip(10, 0.5f, 0.14f, -1.1f).To(16, -14, -0.75f).To(44, -28, -0.58f).End(40, -19)),
        SlopeBaker.Bake("ledge", new SlopeLine().To(50, -18, -0.3f).Lip(20, -5, -0.2f, -7).Lip(2, -14, -7, -0.5f).To(48, -30, -0.65f).End(60, -32), setUp: s =>
        {
            // The cliff comes from the two Lips in a row: the second goes 14 down over 2 along, a
            // slope of -7, which is also the number the first Lip ends on. The other shape does
            // the same with 11 over 2 and -6. Change these numbers together, or the edge and the
            // wall no longer fit.
            s.requiredDistance = 400;
            s.startSpawnAvoidanceRadius = 20;
        })
            .Or(new SlopeLine().To(40, -19, -0.4f).Lip(24, -4, -0.04f, -6).Lip(2, -11, -6, -0.6f).To(44, -31, -0.7f).End(50, -25)),
        SlopeBaker.Bake("hollow", new SlopeLine().To(50, -34, -0.7f).To(50, -22, 0.1f).To(30, 4, 0.12f).To(40, -6, -0.45f).End(50, -22), setUp: s => s.requiredDistance = 300)
            .Or(new SlopeLine().To(44, -30, -0.7f).To(56, -22, 0.05f).To(50, -8, -0.4f).End(40, -17)),
        SlopeBaker.Bake("icy dip", new SlopeLine().To(40, -26, -0.7f).To(40, -16, -0.05f).To(30, -4, -0.3f).End(40, -18), isIcy: true, setUp: s => s.requiredDistance = 600)
            .Or(new SlopeLine().To(50, -30, -0.65f).To(50, -18, -0.05f).End(50, -17), isIcy: true),
        Playground.Make(),
        SlopeBaker.Bake("double jump", new SlopeLine()
            .To(40, -20, -0.5f).To(24, -7, 0.05f).Lip(10, 1.5f, 0.22f, -1.2f).To(16, -15, -0.8f).To(40, -27, -0.55f)
            .To(24, -7, 0.05f).Lip(10, 1.5f, 0.22f, -1.2f).To(16, -15, -0.8f).To(60, -40, -0.6f).End(40, -20), setUp: s => s.requiredDistance = 800)
            .Or(new SlopeLine()
            .To(44, -25, -0.6f).To(20, -6, 0).Lip(8, 0.8f, 0.16f, -1).To(14, -12, -0.75f).To(50, -34, -0.6f)
            .To(30, -10, 0).Lip(12, 2, 0.28f, -1.3f).To(18, -19, -0.9f).To(70, -49, -0.62f).End(40, -20)),
        SlopeBaker.Bake("long steep", new SlopeLine().To(60, -36, -0.85f).To(140, -120, -0.85f).End(80, -48), setUp: s => s.requiredDistance = 1200)
            .Or(new SlopeLine().To(70, -45, -0.9f).To(50, -37, -0.6f).To(80, -62, -0.9f).To(50, -38, -0.6f).End(40, -20)),
        SlopeBaker.Bake("big air", new SlopeLine()
            .To(80, -56, -0.8f).To(50, -24, 0).Lip(18, 3, 0.35f, -1.5f).To(22, -27, -1).End(40, -29), setUp: s =>
        {
            // The jump climbs 3 over 18 along, then the ground falls 27 over the next 22, and just
            // 40 along remain before the piece ends. That is short for such a height, hence the
            // landing piece below.
            s.requiredDistance = 1500;
            // Reading LongLanding here bakes it if that has not happened yet. Its first shape adds
            // 130 along and 86 down, its second 140 along and the same 86 down.
            s.nextChunks = [LongLanding];
        })
            .Or(new SlopeLine().To(70, -50, -0.8f).To(46, -20, 0).Lip(16, 2.5f, 0.3f, -1.5f).To(22, -26, -1).End(40, -28)),

        // For those who thought that they had seen everything: three steps, each higher than the last, or two for giants.
        SlopeBaker.Bake("giant stairs", new SlopeLine()
            .To(60, -40, -0.7f).To(30, -9, 0).Lip(14, 2, 0.3f, -1.4f).To(16, -18, -0.9f).To(50, -36, -0.6f)
            .To(30, -9, 0).Lip(16, 3, 0.36f, -1.5f).To(18, -22, -1).To(60, -48, -0.65f)
            .To(30, -9, 0).Lip(18, 4, 0.42f, -1.6f).To(22, -29, -1.1f).To(120, -104, -0.75f).End(80, -42), trees: 14, setUp: s =>
        {
            // By its nodes the first shape is 564 along and 357 down, with lips that rise 2, 3 and
            // 4; the second is 524 along and 355 down, with lips of 3.5 and 4.5. Keep this piece
            // last in the array, because Stairs takes All[^1].
            s.requiredDistance = 12000;
            s.occurances = 3;
        })
            .Or(new SlopeLine()
            .To(80, -58, -0.8f).To(36, -12, 0).Lip(18, 3.5f, 0.38f, -1.5f).To(20, -25, -1.1f).To(80, -68, -0.7f)
            .To(36, -11, 0).Lip(20, 4.5f, 0.45f, -1.6f).To(24, -32, -1.1f).To(130, -114, -0.78f).End(80, -43), trees: 14),
    ]);

    /// <summary>Calmer ground between dense trees: where one catches one's breath after the open slope.</summary>
    public static TerrainChunk[] Forest => s_forest ??= SlopeBaker.Finished<TerrainChunk[]>(
    [
        SlopeBaker.Bake("forest path", new SlopeLine().To(50, -18, -0.3f).To(40, -19, -0.55f).End(50, -22), trees: 58, setUp: s => s.occurances = 2)
            .Or(new SlopeLine().To(40, -21, -0.56f).To(44, -15, -0.28f).End(46, -20), trees: 62),
        SlopeBaker.Bake("forest waves", new SlopeLine().To(34, -11, -0.12f).To(26, -12, -0.7f).To(34, -12, -0.12f).End(46, -24), trees: 58, setUp: s => s.occurances = 2)
            .Or(new SlopeLine().To(28, -9, -0.14f).To(22, -10, -0.68f).To(26, -9, -0.14f).To(22, -10, -0.68f).To(26, -9, -0.14f).End(36, -17), trees: 54),
        SlopeBaker.Bake("forest drop", new SlopeLine().To(40, -26, -0.75f).To(70, -50, -0.7f).End(50, -27), trees: 54)
            .Or(new SlopeLine().To(44, -30, -0.82f).To(30, -16, -0.45f).To(40, -29, -0.8f).End(50, -29), trees: 58),
        SlopeBaker.Bake("forest jump", new SlopeLine()
            .To(46, -24, -0.55f).To(28, -10, 0).Lip(12, 1, 0.22f, -1.3f).To(16, -16, -0.8f).To(58, -38, -0.6f).End(40, -20), trees: 50, setUp: s => s.occurances = 2)
            .Or(new SlopeLine().To(40, -20, -0.5f).To(24, -8, -0.04f).Lip(10, 0.6f, 0.16f, -1.1f).To(16, -14, -0.75f).To(50, -32, -0.58f).End(40, -19), trees: 54),
    ]);

    /// <summary>All pieces in a row, to look at.</summary>
    [Asset("Courses/frost_peaks")]
    static SceneObject Strip()
    {
        // A template of its own to collect the copies, so the baked pieces themselves are not
        // moved about.
        var strip = SceneObject.NewTemplate("frost_peaks");
        // The strip begins at zero, so Start lies to the right of the origin here, whereas in a
        // run it ends there.
        var position = Vector3.Zero;
        // The cast gives the collection expression a type. Reading the three properties bakes
        // whatever has not been baked yet, so the first call can do the work for the whole place.
        foreach (var chunk in (ReadOnlySpan<TerrainChunk>)[Start, .. All, .. Forest])
        {
            // One shape per piece is enough to look at; the alternatives added with Or do not
            // appear in the strip.
            var variant = chunk.variants[0];
            variant.mesh!.Copy(position, Quaternion.Identity, strip);
            // Moves on after the copy, so that the next piece starts where this one ends. The
            // nodes of Start add up to 220 along and 64 down, so straight begins at (220, -64)
            // and, being 120 long and 50 deep, hands over at (340, -114).
            position += new Vector3(variant.length, variant.heightDelta, 0);
        }
        return strip;
    }

    /// <summary>
    /// Index 1 is forest waves. The baked mesh itself is returned, not a copy as in Strip.
    /// </summary>
    [Asset("Courses/frost_peaks/forest")]
    static SceneObject Woods() => Forest[1].variants[0].mesh!;

    /// <summary>
    /// Counts from the end, so pieces can be added in the middle of All but not after giant stairs.
    /// </summary>
    [Asset("Courses/frost_peaks/stairs")]
    static SceneObject Stairs() => All[^1].variants[0].mesh!;

    /// <summary>
    /// Looks the piece up by name, so reordering All does no harm, but the text must match the name
    /// given to Bake: Find returns null when nothing fits.
    /// </summary>
    [Asset("Courses/frost_peaks/ice")]
    static SceneObject IcyDip() => Array.Find(All, chunk => chunk.Name == "icy dip")!.variants[0].mesh!;

    /// <summary>
    /// Index 4 is kicker, after straight, rollers, steep and meadow. A piece put in before it
    /// shifts the index.
    /// </summary>
    [Asset("Courses/frost_peaks/kicker")]
    static SceneObject Kicker() => All[4].variants[0].mesh!;
}
