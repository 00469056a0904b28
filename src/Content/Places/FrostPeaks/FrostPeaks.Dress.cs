/*
 * Fills the mountain's wardrobe and builds the props that only its dresses use. The dress methods
 * return spawn rules for loose stones, stones on the glacier and things beside the track.
 * Dresses() hands back a delegate that puts these rules, the ground colours, the cabins and the
 * lift into the Wardrobe it is given, so nothing is loaded until that delegate runs. The rules
 * name their props by asset path, which has to match the path in the Asset attribute of the method
 * that builds the prop.
 */
using System.Numerics;
using static Vornhale.Content.Palette;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

// The mountain dresses up with the player: plain, for the new year, and as a football ground.
static partial class FrostPeaks
{
    static SpawnParams Stones(string name, params string[] stones) => OneOf("rock", 5, 40, stones).Room(8, 36).Upright().From(300).Slope(5, 34).NotOn(Glacier())
        .Called(name);

    /// <summary>
    /// Takes the same start and slope range as Stones but OnlyOn the glacier where Stones is NotOn
    /// it, so the two sets of rules share the mountain without overlapping. Change the limits in
    /// both together.
    /// </summary>
    static SpawnParams IceStones(string name, string stone) => Danger(stone, 180, 420).From(300).Slope(5, 34).OnlyOn(Glacier()).Called(name);

    /// <summary>For things beside the track, out of everybody's reach.</summary>
    static SpawnParams Roadside(string name, params string[] things) => OneOf("tree", 60, 180, things).Room(1, 1).Upright().With(r =>
    {
        r.depthOffset = new FloatRange(9, 12);
        // The props stand 9 to 12 deep, so their height comes from the slope surface around that
        // depth, less 0.4 to sink the foot into the snow.
        r.terrainHeightOffset = SlopeSurface.Climb(10, 0.2f) - 0.4f;
    }).Called(name);

    // In each of these lists, the first rule is for plain days. The others put things on the course equally often, so that in a match a player in a suit rides
    // the same course as everybody else.
    static SpawnParams[] StoneDress() =>
    [
        Stones("stones", "Props/rock", "Props/rock", "Props/rock_high", "Props/rock_long"),
            Stones("stones newyear", Scenery + "present", Scenery + "present", "Props/rock"),
        Stones("stones football", Scenery + "ball"),
    ];

    static SpawnParams[] IceDress() => [IceStones("ice", "Props/rock_ice"), IceStones("ice newyear", Scenery + "present"),
        IceStones("ice football", Scenery + "ball")];

    static SpawnParams[] RoadsideDress() =>
    [
        Roadside("trees", "Course/broad_spruce", "Course/young_spruce"), Roadside("trees newyear", Scenery + "festive_spruce"),
        Roadside("trees football", Scenery + "corner_flag", Scenery + "corner_flag", Scenery + "goal"),
    ];

    static Place.Wardrobe Dresses() => dress =>
    {
        // The three colours stand in the same order as the rules: plain, new year, football. A new
        // dress needs an entry here and in the three lists below.
        dress.materialColorModifiers = [new() { material = s_ground, m_colors = [Colour.White, Colour.Hex("#FFE9D2"), Colour.Hex("#9ADB7C")] }];
        (dress.trees, dress.rocks_01.m_rocks, dress.rocks_02.m_rocks) = (RoadsideDress(), StoneDress(), IceDress());
        dress.cabin = [.. new[] { "Course/cabin", "Course/far_cabin", "Props/hut" }.Select(path => AssetStore.Load<SceneObject>(path)!)];
        dress.liftPylonModifier.m_lanternObj = AssetStore.Load<SceneObject>(Scenery + "lift");
    };

    // ---- new year ----

    [Asset(Scenery + "present")]
    static SceneObject Present() => CourseProps.Rock("present", 1, 1.05f, m =>
    {
        NatureProps.DrawStone(m, new Vector3(1.5f, 1.3f, 1.25f), 3);
        m.Boulder(new(0, 0.62f, 0), new(1.72f, 1.45f, 1.42f), Coat, 3, 5, 7, 0.2f);
        m.Ring(new(0, 0.7f, 0), 1.72f, 1.72f, 0.34f, Sun, 9);
        // Mirrors the bow. Its halves sit 0.55 to either side with a radius of 0.55, so they just
        // meet at x = 0, where the knot drawn afterwards hides the joint.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Boulder(new(side * 0.55f, 2.15f, 0), new(0.55f, 0.34f, 0.26f), Sun, 2, 5, 8, 0);
            m.Limb(new(side * 0.1f, 2, -0.2f), new(side * 0.8f, 1.4f, -1.1f), 0.14f, 0.1f, Amber, 4);
        }
        m.Boulder(new(0, 2.08f, 0), new(0.24f), Amber, 1, 5, 7, 0);
    });

    [Asset(Scenery + "festive_spruce")]
    static SceneObject FestiveSpruce() => Make.Template("festive_spruce").Mesh(m => Trees.AddSpruce(m, Vector3.Zero, 1.2f, 1.35f, 0))
        .Child("lights", Vector3.Zero, o => o.Mesh(m =>
    {
        for (var i = 0; i < 22; i++)
        {
            // The lights wind up a cone that narrows like the tree: the first has radius 2.4 at
            // height 1.9, the last (i = 21) radius 0.3 at about 8. A step of 2.1 radians is almost
            // a third of a turn, so with three colours in rotation each colour climbs in a nearly
            // straight line.
            float up = i / 22f, radius = 2.2f * (1 - up) + 0.2f;
            var (sin, cos) = MathF.SinCos(i * 2.1f);
            m.Boulder(new(cos * radius, 1.9f + 6.4f * up, sin * radius - 0.15f), new(0.2f), (i % 3) switch { 0 => Coat, 1 => Flame, _ => Palette.TokenLight },
                i, 4, 6, 0);
        }
        m.Boulder(new(0, 9.4f, 0), new(0.55f), Flame, 1, 4, 5, 0.3f);
    }, Make.Shining)).With<RandomScale>(r => r.scale = new FloatRange(0.7f, 1.1f));

    // ---- football ----

    [Asset(Scenery + "ball")]
    static SceneObject Ball() => CourseProps.Rock("ball", 1, 1.15f, m => Dressed.Ball(m, new(0, 1.2f, 0), 1.62f));

    [Asset(Scenery + "corner_flag")]
    static SceneObject CornerFlag() => Make.Template("corner_flag").Mesh(m =>
    {
        m.Limb(new(0, -1, 0), new(0, 5.4f, 0), 0.12f, 0.1f, Cream, 6);
        // Two triangles with opposite normals, so that the flag can be seen from both sides.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Triangle(new(0, 5.3f, 0), new(0, 3.6f, 0), new(-2.4f, 4.5f, 0.3f), Coat, side * Vector3.UnitZ);
    });

    /// <summary>A football goal without its keeper.</summary>
    [Asset(Scenery + "goal")]
    static SceneObject Goal() => Make.Template("goal").Mesh(m =>
    {
        const float half = 5, height = 4.6f;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The posts reach 3 below the origin so that they still meet the ground on a steep
            // slope.
            m.Limb(new(side * half, -3, 0), new(side * half, height, 0), 0.22f, 0.22f, Snow, 7);
            m.Limb(new(side * half, height, 0), new(side * half, 0, 2.6f), 0.08f, 0.08f, SnowShade, 4);
        }
        m.Limb(new(-half, height, 0), new(half, height, 0), 0.22f, 0.22f, Snow, 7);
        for (var i = 1; i < 10; i++) m.Limb(new(-half + i, height, 0), new(-half + i, -0.5f, 2.6f), 0.04f, 0.04f, SnowShade, 3);
        // Cross strands at heights 3.6, 2.6, 1.6 and 0.6. Going back 0.55 for each unit down keeps
        // them close to the slant of the side stays, which go back 2.6 over a drop of 4.6.
        for (var i = 1; i < 5; i++) m.Limb(new(-half, height - i, 0.55f * i), new(half, height - i, 0.55f * i), 0.04f, 0.04f, SnowShade, 3);
    });
}
