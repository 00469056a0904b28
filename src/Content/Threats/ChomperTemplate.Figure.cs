using System.Numerics;

namespace Vornhale.Content;

// The chomper's figure: a ball that is cut open from ear to ear. Everything above and behind the cut is the head. Below it hangs the jaw, a bowl that turns
// about the middle of the ball. These parts are drawn for a ball of radius 1.
static partial class ChomperTemplate
{
    /// <summary>
    /// Angles upwards from straight ahead, in radians: the upper lip, the lower lip when the mouth is open, and the end of the jaw's fur below the ball.
    /// </summary>
    const float UpperLip = 0.62f, LowerLip = -0.7f, Chin = -1.8f;

    /// <summary>Degrees by which the jaw is lifted when it is closed, and when somebody is between the teeth.</summary>
    const float Closed = 62, Full = 22;

    /// <summary>Seconds from one bite to the next.</summary>
    const float Snap = 0.28f;

    static readonly Colour s_fur = Colour.Hex("#DCCBF8"), s_shade = Colour.Hex("#A88FDC"), s_tip = Colour.Hex("#FBF4FF"), s_lip = Colour.Hex("#6E4AA8"),
        s_gum = Colour.Hex("#A83A68"), s_throat = Colour.Hex("#4A1440"),
        s_tongue = Colour.Hex("#FF7A9C"), s_tooth = Colour.Hex("#FFF8E0"), s_eyeball = Colour.Hex("#F6FFD0"), s_iris = Colour.Hex("#B6F04A");

    /// <summary>The fur is pale at night; the eyes and teeth are paler.</summary>
    static readonly Material s_coat = new("Chomper") { Emission = 0.4f }, s_bright = new("Chomper face") { Emission = 0.6f };

    static void AddFigure(Chomper chomper)
    {
        // The figure is further back than the chomper's body, or its nose would be past a rider whom it has not caught yet.
        var figure = chomper.Object.Node("figure", new(-3.6f, 0.6f - Radius, 0));
        var bounce = figure.Node("bounce", Vector3.Zero);
        var pivot = chomper.rotationPivot = bounce.Node("pivot", new(0, Ball * 1.16f, 0));
        var head = pivot.Node("head", Vector3.Zero).Mesh(m => AddFur(m, UpperLip, MathF.Tau + Chin + 0.45f), s_coat).Scaled(Ball);
        head.LocalEulerAngles = new(0, 22, -9);
        head.Node("face", Vector3.Zero).Mesh(AddFace, s_bright);
        var jaw = head.Node("jaw", Vector3.Zero).Mesh(m => AddFur(m, Chin, LowerLip, 0.95f), s_coat);
        jaw.Node("gums", Vector3.Zero).Mesh(AddJaw, s_bright);
        chomper.mouth = pivot.Node("mouth", new(Ball * 1.42f, -0.5f, -2.2f));
        chomper.mouth.LocalEulerAngles = new(0, 22, 84);

        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            bounce.Node(side < 0 ? "foot_l" : "foot_r", new Vector3(0.1f, 0.5f, side * 0.36f) * Ball).Mesh(AddFoot, s_coat).Scaled(Ball);
        figure.Sounds(Thump, playsAtOnce: false).Get<SoundEffect>()!.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_hunter");
        figure.With<Animator>(a => a.rules = Rules());
        chomper.animator = figure.Get<Animator>();
    }

    static AnimatorRules Rules()
    {
        // It lands with a thump: flat at first, then stretched.
        var bound = new Clip("bound", Bound, loops: true).Ease(EaseKind.SineInOut).At(0, nameof(SoundEffect.PlaySound))
            .Move("bounce", (0, Vector3.Zero), (Bound * 0.5f, new(0, 1.7f, 0)), (Bound, Vector3.Zero))
            .Scale("bounce", (0, new(1.1f, 0.84f, 1.1f)), (Bound * 0.25f, new(0.95f, 1.07f, 0.95f)), (Bound * 0.5f, Vector3.One),
                (Bound * 0.8f, new(0.96f, 1.05f, 0.96f)), (Bound, new(1.1f, 0.84f, 1.1f)))
            .Turn("foot_l", (0, 25), (Bound * 0.3f, -55), (Bound * 0.8f, 40), (Bound, 25))
                .Turn("foot_r", (0, 10), (Bound * 0.35f, -70), (Bound * 0.85f, 30), (Bound, 10));
        var panting = new Clip("panting", Bound, loops: true).Ease(EaseKind.SineInOut)
            .Turn("jaw", (0, 16), (Bound * 0.6f, -6), (Bound, 16));
        var snapping = new Clip("snapping", Snap, loops: true).Ease(EaseKind.SineInOut).Turn("jaw", (0, Closed - 6), (Snap * 0.55f, -8), (Snap, Closed - 6));
        var chewing = new Clip("chewing", 0.5f, loops: true).Ease(EaseKind.SineInOut).Turn("jaw", (0, Full), (0.25f, Full + 9), (0.5f, Full));
        return new AnimatorRules(Kind).State("bound", bound)
            .AddLayer().State("panting", panting).State("snapping", snapping).State("chewing", chewing)
            .Go(null, "chewing", "holds_player", 0.08f).Go("chewing", "panting", "!holds_player", 0.2f).Go("panting", "snapping", "near_player", 0.12f)
                .Go("snapping", "panting", "!near_player", 0.2f);
    }

    /// <summary>A point on the ball, given by two angles: up from straight ahead, and sideways towards an ear.</summary>
    static Vector3 At(float up, float aside, float reach = 1)
    {
        var (sin, cos) = MathF.SinCos(aside);
        return new Vector3(MathF.Cos(up) * cos, MathF.Sin(up) * cos, sin) * reach;
    }

    /// <summary>Adds a slice of the ball, like a segment of an orange, with tufts of fur that are combed back.</summary>
    static void AddFur(FacetMesh m, float from, float to, float reach = 1)
    {
        const int rows = 12;
        var columns = (int)MathF.Ceiling((to - from) / 0.32f);
        for (var i = 0; i < columns * rows; i++)
        {
            float a = MathUtils.Lerp(from, to, i / rows / (float)columns), b = MathUtils.Lerp(from, to, (i / rows + 1) / (float)columns),
                low = (i % rows / (float)rows - 0.5f) * MathF.PI, high = low + MathF.PI / rows;
            m.Quad(At(a, low, reach * 0.94f), At(b, low, reach * 0.94f), At(b, high, reach * 0.94f), At(a, high, reach * 0.94f), s_shade,
                At((a + b) / 2, (low + high) / 2));
        }
        const int tufts = 430;
        for (var i = 0; i < tufts; i++)
        {
            var z = 1 - 2 * (i + 0.5f) / tufts;
            var up = from + (i * 2.39996f - from) % MathF.Tau;
            if (up < from + 0.06f || up > to - 0.1f) continue;
            var outward = At(up, MathF.Asin(z));
            if (IsEye(outward)) continue;
            var back = Vector3.Normalize(new Vector3(-0.85f, 0.1f, 0) + outward * 0.66f);
            var root = outward * reach * 0.93f;
            var half = Vector3.Normalize(Vector3.Cross(outward, back)) * 0.155f;
            var tip = root + outward * 0.1f + back * (0.27f + 0.15f * FacetMesh.Hash(i, 2));
            var colour = Colour.Lerp(Colour.Lerp(s_shade, s_fur, 0.5f + 0.5f * outward.Y), s_tip, 0.5f * FacetMesh.Hash(i, 4));
            var crest = root + outward * 0.06f + back * 0.06f;
            m.Triangle(root - half, crest, tip, colour, outward - half);
            m.Triangle(root + half, crest, tip, Colour.Lerp(colour, s_shade, 0.3f), outward + half);
        }
    }

    static readonly Vector3 s_eye = new(0.52f, 0.86f, 0.31f);

    static bool IsEye(Vector3 outward) => Vector3.Distance(outward, Vector3.Normalize(s_eye with { Z = MathF.CopySign(s_eye.Z, outward.Z) })) < 0.3f;

    static void AddFace(FacetMesh m)
    {
        AddLip(m, UpperLip, 1);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The eyes look ahead, and a little towards the viewer.
            var at = s_eye * new Vector3(1, 1, side);
            m.Boulder(at, new(0.25f, 0.26f, 0.24f), s_eyeball, 1, 8, 12, 0);
            m.Boulder(at + new Vector3(0.13f, -0.03f, -0.09f), new(0.145f, 0.16f, 0.14f), s_iris, 1, 7, 10, 0);
            m.Boulder(at + new Vector3(0.215f, -0.05f, -0.145f), new(0.065f, 0.09f, 0.065f), Palette.Dark, 1, 6, 8, 0);
            m.Limb(new(0.76f, 1.02f, side * 0.08f), new(0.5f, 1.24f, side * 0.56f), 0.09f, 0.05f, s_lip, 6);
        }
    }

    static void AddJaw(FacetMesh m)
    {
        AddLip(m, LowerLip, -1);

        // The tongue lies flat behind the teeth.
        m.Limb(new(0.05f, -0.06f, 0), new(0.5f, -0.34f, 0), 0.08f, 0.12f, s_tongue, 8, depth: 3);
        m.Boulder(new(0.5f, -0.34f, 0), new(0.12f, 0.12f, 0.36f), s_tongue, 1, 6, 10, 0);
    }

    /// <summary>Adds a lip from ear to ear, with gums behind it and teeth in them.</summary>
    /// <param name="side">1 above the mouth, -1 below it.</param>
    static void AddLip(FacetMesh m, float up, int side)
    {
        const int parts = 14, teeth = 9;
        for (var i = 0; i < parts; i++)
        {
            float a = (i / (float)parts - 0.5f) * MathF.PI, b = ((i + 1f) / parts - 0.5f) * MathF.PI;
            m.Triangle(At(up, a, 0.94f), At(up, b, 0.94f), new(-0.1f, 0, 0), s_gum, new(0, -side, 0));
            m.Triangle(At(up - 0.02f * side, a, 0.6f), At(up - 0.02f * side, b, 0.6f), new(-0.1f, -0.02f * side, 0), s_throat, new(0, -side, 0));
            m.Limb(At(up, a, 0.95f), At(up, b, 0.95f), 0.085f, 0.085f, s_lip, 6);
        }
        for (var i = 0; i < teeth; i++)
        {
            // The lower teeth stand between the upper ones.
            var aside = ((i + (side < 0 ? 0.5f : 0)) / (teeth - 0.5f) - 0.5f) * 2.5f;
            var length = i % 2 == 0 ? 0.52f : 0.32f;
            var root = At(up + 0.03f * side, aside, 0.88f);
            m.Limb(root, root + Vector3.Normalize(new Vector3(0.1f, -side, 0)) * length, 0.13f, 0.01f, s_tooth, 5);
        }
    }

    /// <summary>A foot, which hangs from the hip and has its claws on the ground.</summary>
    static void AddFoot(FacetMesh m)
    {
        m.Limb(Vector3.Zero, new(-0.1f, -0.32f, 0), 0.2f, 0.15f, s_shade, 8);
        m.Limb(new(-0.14f, -0.4f, 0), new(0.24f, -0.44f, 0), 0.13f, 0.15f, s_lip, 8);
        for (var k = -1; k <= 1; k++) m.Limb(new(0.3f, -0.46f, k * 0.1f), new(0.48f, -0.52f, k * 0.13f), 0.055f, 0.01f, s_tooth, 5);
    }
}
