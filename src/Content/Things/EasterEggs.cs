using System.Numerics;

namespace Vornhale.Content;

/// <summary>Painted eggs, which lie among the coins in the fortnight up to Easter Monday. Another one lies on the map.</summary>
static class EasterEggs
{
    const string Flag = "easter", Kind = "easter_egg";

    static readonly (string Ground, string Paint)[] s_colours = [("#FF8470", "#FFFDF8"), ("#FFD257", "#E8483A"), ("#8FE08A", "#2F6A78"), ("#8FB4FF", "#FFFDF8"),
        ("#C89AF0", "#FFE69A"), ("#FFFDF8", "#5A78E6")];

    [Asset("Texts/easter")]
    static TextTable Texts() => new("""
        STUNT_EASTER_EGGS | Whole nest! | Ganzes Nest! | Tout le nid ! | Nido completo! | ¡El nido entero! | 一窝端！
        """);

    [Asset("Stunts/collect_easter_egg")]
    static Stunt_Collect.ChainScore WholeNest() => new() { category = Kind, description = "STUNT_EASTER_EGGS", score = 300 };

    [Asset("Chains/easter_eggs")]
    static SceneObject Row() => CoinChains.Line("easter_eggs", 5, 1, 260, 520, "Course/easter_egg").Object;

    [Asset("Course/easter_egg")]
    static SceneObject Egg()
    {
        var egg = Make.Template(Kind, Layers.Trigger_Player).Circle(1.6f, isTrigger: true);
        egg.Node("shell", Vector3.Zero).With<Rotator>(turn => (turn.speed, turn.lead) = (70, 9)).Mesh(Shell(0), Make.Painted)
            .With<Painted>(painted => painted.shells = [.. s_colours.Select((_, i) => Shell(i))]);
        return egg.With<Collectable_EasterEgg>(found => (found.category, found.requiredOnlineFlag, found.attractSpeed, found.collectEffect) =
            (Kind, Flag, 45, AssetStore.Load<SceneObject>("Effects/coin_glitter")));
    }

    /// <summary>
    /// Paints the eggs in different ways. Their position decides how: with random numbers, the same seed would lay a different course in spring.
    /// </summary>
    sealed class Painted : Component
    {
        public Mesh[] shells = [];

        protected override void OnEnabled() => Object.Get<MeshRenderer>()!.mesh =
            shells[(int)(FacetMesh.Hash(MathF.Floor(Object.Position.X), 5) * shells.Length)];
    }

    static Mesh Shell(int pattern)
    {
        const int Rings = 10, Sides = 14;
        var (ground, paint) = (Colour.Hex(s_colours[pattern].Ground), Colour.Hex(s_colours[pattern].Paint));
        var m = new FacetMesh();
        for (var ring = 0; ring < Rings; ring++)
            for (var side = 0; side < Sides; side++)
            {
                var isPainted = pattern switch
                {
                    0 => ring % 3 == 1,
                    1 => (ring + side % 2) % 4 == 1,
                    2 => ring % 2 == 1 && side % 2 == ring / 2 % 2,
                    3 => (ring + side) % 4 < 2 && ring is > 1 and < 8,
                    4 => (2 * ring + side) % 7 < 2,
                    _ => ring is 4 or 5 || (ring is 2 or 7 && side % 3 == 0),
                };
                Vector3 a = Point(ring, side), b = Point(ring, side + 1), c = Point(ring + 1, side + 1), d = Point(ring + 1, side);
                m.Sheet(a, b, c, d, isPainted ? paint : ground, a + b + c + d);
            }
        return m.Build("easter egg " + pattern);

        // A point on the shell. The egg is broader at the bottom.
        static Vector3 Point(int ring, int side)
        {
            var (sin, cos) = MathF.SinCos(ring * MathF.PI / Rings);
            var (across, along) = MathF.SinCos(side * MathF.Tau / Sides);
            var wide = sin * (0.78f - 0.14f * cos);
            return new Vector3(along * wide, cos * 1.04f, across * wide);
        }
    }

    // ---- on the map ----

    /// <summary>Puts an egg beside the worlds, where it is in sight as soon as the map opens, and clear of their names and buttons.</summary>
    public static void HideOnMap(SceneObject screen, ModelRenderer map)
    {
        if (!SpriteAtlas.Has("easter egg"))
            SpriteAtlas.Add("easter egg", Likeness.Of("easter egg", () => Make.Template("egg").Mesh(Shell(4), Make.Painted), turn: 20, tilt: -6));
        var place = screen.AddNode("Hiding place").With<HidingPlace>(hiding => hiding.map = map);
        var face = place.AddSprite("easter egg", 0, 0, 105, 105, name: "Egg");
        face.Object.Add<TouchArea>();
        var egg = face.Object.Add<GUIButton_MapEasterEgg>();
        (egg.sprite, egg.navigation.priority, egg.onlineFlag) = (face, -1, Flag);
        egg.collectEffect = AssetStore.Load<SceneObject>("Effects/egg_found");
    }

    /// <summary>Sparks like those around the purse when coins come in, but they fly where the egg was.</summary>
    [Asset("Effects/egg_found")]
    static SceneObject Found()
    {
        var glint = AssetStore.MakeAnother<SceneObject>("Effects/purse_coins")!;
        glint[0].LocalPosition = Vector3.Zero;
        glint[0].Get<ParticleSystem>()!.box = new(80, 100, 1);
        return glint;
    }

    sealed class HidingPlace : Component
    {
        static readonly Vector3 s_place = new(4.95f, 0.6f, 8.57f);

        public ModelRenderer map = null!;

        protected override void OnAfterFrame()
        {
            if (map.FindNode("camera_offset", true)?.Get<Camera>() is { } eye && map.Mesh is { } table)
                Object.LocalPosition = GUIUtils.WorldToLocalPosition(eye, table.Object.TransformPoint(s_place), Object.Parent!);
        }
    }
}
