using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// The question of who rides. Both sleepers lie foot to foot, and the sun rises between them.
static partial class Morning
{
    const float BedX = 4.75f;

    /// <summary>Where the quilt ends, at the feet.</summary>
    const float FootEnd = 1.72f;

    static readonly Colour s_wood = Colour.Hex("#B4705A"), s_post = Colour.Hex("#8A5450"), s_sheet = Colour.Hex("#FFFDF8");

    static void AddBeds(SceneObject stage, GUIScreen_Tutorials screen, MorningScene scene)
    {
        screen.chooseCostumeTransition = Question(stage, "Who", 0.2f, 0.5f);
        var ember = AddBed(stage, scene, -1, new Costume(), AssetStore.Load<ModelMesh>("Figures/skier")!,
            [Colour.Hex("#5A78E6"), Sun, Cream, Colour.Hex("#8FB4FF")]);
        var moss = AddBed(stage, scene, 1, new MossPoncho(), RiderFigures.OnFeet(new MossPoncho()).Get<ModelMesh>()!,
            [Colour.Hex("#5AB07A"), Colour.Hex("#E2733C"), Cream, Sun]);
        (ember.other, moss.other) = (moss, ember);
        (screen.maleButton, screen.maleModel, screen.maleCostume, screen.maleAvatar) =
            (ember.button, ember.rider, AssetStore.Load<Item>("Items/costume/skier"), Avatar("avatar_skier"));
        (screen.femaleButton, screen.femaleModel, screen.femaleCostume, screen.femaleAvatar) =
            (moss.button, moss.rider, AssetStore.Load<Item>("Items/costume/poncho"), Avatar("avatar_poncho"));
    }

    static Item? Avatar(string name) => AssetStore.Load<ItemSet>("ItemSets/avatar")!.itemsList.Find(item => item.Name == name);

    static Dreamer AddBed(SceneObject stage, MorningScene scene, int side, Costume costume, ModelMesh figure, Colour[] patches)
    {
        var bed = stage.Node(side < 0 ? "Ember" : "Moss", new(side * BedX, 0, Depth)).Scaled(Size);
        var dreamer = bed.Add<Dreamer>();
        (dreamer.scene, dreamer.side) = (scene, side);

        // The area to click reaches up to the bobble of a sleeper who is peeping out.
        dreamer.button = Touchable(bed, new(side * 0.1f, 1.7f), new(4.2f, 3.4f));

        // The same bed twice. The right one is turned round, so that both heads are on the outside.
        var turned = bed.Node("Turned", Vector3.Zero);
        turned.LocalEulerAngles = new(0, side < 0 ? 0 : 180, 0);
        turned.Node("Bedstead", Vector3.Zero).Mesh(Bedstead);
        dreamer.rider = turned.Node("Sleeper", new(0.1f, -0.03f, 0)).With<ModelRenderer>(rider =>
        {
            (rider.model, rider.initialBooleans, rider.initialEvents) =
                (new Model("dreamer", figure), [new() { name = Bed.Asleep, value = true }], [new() { name = Stance.OnFoot }]);
        }).Get<ModelRenderer>()!;

        // A sleeve or a braid shows who is lying there.
        var signX = side < 0 ? -0.75f : -1.25f;
        dreamer.sign = turned.Node("Sign", new(signX, side < 0 ? 1.1f : 0.98f, side * (side < 0 ? 0.9f : 1.08f)));
        if (side < 0) Sleeve(dreamer.sign, costume);
        else dreamer.sign.Mesh(static m => MossPoncho.Braid(m, Vector3.Zero, -Vector3.UnitY));

        dreamer.quilt = turned.Node("Quilt", new(FootEnd, 0.55f, 0));
        dreamer.smooth = dreamer.quilt.Node("Smooth", Vector3.Zero).Mesh(m => Quilt(m, patches));
        dreamer.folded = dreamer.quilt.Node("Folded", Vector3.Zero).Mesh(m => Quilt(m, patches, side, signX - FootEnd));
        dreamer.turnedDown = dreamer.quilt.Node("Turned down", Vector3.Zero).Mesh(m => Quilt(m, patches, isTurnedDown: true));
        dreamer.lids = bed.Node("Lids", Vector3.Zero).Mesh(Squint);
        dreamer.lids.SetActive(false);
        dreamer.letters = Snores.Add(bed, new(side * 0.9f, 2.6f, -0.6f)).Object;
        dreamer.letters.LocalScale = new(0.34f);
        return dreamer;
    }

    static void Bedstead(FacetMesh m)
    {
        foreach (var side in Sides)
            foreach (var x in (ReadOnlySpan<float>)[-1.9f, 1.8f])
            {
                m.Box(new(x, 0.85f, side * 0.95f), new(0.2f, x < 0 ? 1.7f : 1.4f, 0.2f), s_post);
                m.Boulder(new(x, x < 0 ? 1.95f : 1.62f, side * 0.95f), new(0.17f), Sun, 1, 5, 7, 0);
            }
        m.Box(new(-1.92f, 1.25f, 0), new(0.14f, 1, 1.8f), s_wood);
        m.Box(new(1.82f, 1, 0), new(0.14f, 0.72f, 1.8f), s_wood);
        m.Box(new(-0.05f, 0.6f, 0), new(3.6f, 0.42f, 1.96f), s_wood);
        m.Box(new(-0.05f, 0.9f, 0), new(3.5f, 0.3f, 1.75f), s_sheet);
        m.Boulder(new(-1.35f, 1.28f, 0), new(0.5f, 0.28f, 0.8f), s_sheet, 3, 6, 9, 0.03f);
    }

    /// <summary>
    /// Draws the quilt, which reaches from the feet up over the head. Its origin is at the feet, so that it can be pulled back towards them. It rises and sinks
    /// with each breath.
    /// </summary>
    /// <param name="side">The side, along z, on which the hem is pulled up in a fold, because an arm or a braid has slipped out there. 0 for none.</param>
    /// <param name="fold">Where that is, along x.</param>
    /// <param name="isTurnedDown">Whether it only reaches up to the chest, with its lining on show.</param>
    static void Quilt(FacetMesh m, Colour[] patches, int side = 0, float fold = 0, bool isTurnedDown = false)
    {
        const int across = 6, fine = 4, width = across * fine;
        const float patch = 0.4375f, hanging = 1f / across;
        var length = (isTurnedDown ? 5 : 8) * fine;
        for (var i = 0; i < length; i++)
        {
            for (var k = 0; k < width; k++) Cover(i, k, 0, patches[(i / fine + k / fine * 2) % patches.Length]);
            foreach (var k in (ReadOnlySpan<int>)[0, width]) Roll(At(i, k), At(i + 1, k), 0.05f, patches[0]);
        }
        for (var k = 0; k < width; k++)
        {
            Roll(At(0, k), At(0, k + 1), 0.05f, patches[0]);
            if (!isTurnedDown) continue;
            const float thick = 0.07f;
            for (var i = 0; i < fine; i++) Cover(i, k, thick, s_sheet);
            Roll(At(fine, k, thick / 2), At(fine, k + 1, thick / 2), thick, s_sheet);
        }

        // Each piece reaches a little into the next, so that bends have no gaps.
        void Roll(Vector3 from, Vector3 to, float radius, Colour colour) => m.Limb(from, to + (to - from) * 0.25f, radius, radius, colour, 6);

        void Cover(int i, int k, float above, Colour colour) => m.Quad(At(i, k, above), At(i + 1, k, above), At(i + 1, k + 1, above), At(i, k + 1, above),
            colour, new(0, 1, k < fine ? -1 : k >= width - fine ? 1 : 0));

        Vector3 At(int i, int k, float above = 0)
        {
            float x = (i - length) * patch / fine, t = (float)k / width, over = Math.Clamp((t - hanging) / (1 - 2 * hanging), 0, 1);
            var body = isTurnedDown ? 0.5f + 0.5f * MathUtils.Ease(0, 1, EaseKind.SineInOut, MathUtils.Clamp01(-x - 0.3f), 1)
                : 0.5f + 0.85f * MathF.Exp(-MathF.Pow((x + 2.5f) / 0.9f, 2));
            var edge = MathF.Min(1, MathF.Min(t, 1 - t) / hanging);
            var height = edge < 1 ? edge * 0.52f : 0.52f + body * MathF.Sqrt(MathF.Max(0, MathF.Sin(over * MathF.PI)));
            var z = over * 2 - 1;

            // Each patch is a little cushion.
            height += 0.05f * edge * MathF.Abs(MathF.Sin(i * MathF.PI / fine) * MathF.Sin(k * MathF.PI / fine)) + above * edge;
            var pulled = MathF.Exp(-MathF.Pow((x - fold) / 0.34f, 2)) * MathUtils.Clamp01(side * z * 2 - 1);
            return new(x, height + pulled * (1 - edge) * 0.46f, z * (1.04f + above) + side * pulled * (0.34f - 0.12f * edge));
        }
    }

    static void Sleeve(SceneObject sign, Costume costume)
    {
        sign.LocalScale = new(0.9f);
        sign.LocalEulerAngles = new(24, 0, -16);
        sign.Node("arm", Vector3.Zero).Mesh(m => costume.UpperArm(m, -1));
        var elbow = sign.Node("elbow", new(0, -0.5f, 0)).Mesh(m => costume.Forearm(m, -1));
        elbow.LocalEulerAngles = new(-20, 0, 62);
        elbow.Node("hand", new(0, -0.56f, 0)).Mesh(m =>
        {
            // A mitten that rests on the snow, thumb up.
            costume.Hand(m, -1);
            m.Boulder(new(0, -0.19f, 0), new(0.18f, 0.25f, 0.14f), Trousers, 2, 6, 8, 0);
            m.Boulder(new(0.19f, -0.06f, -0.04f), new(0.17f, 0.09f, 0.09f), Trousers, 3, 6, 7, 0);
        }).LocalEulerAngles = new(0, 0, 34);
    }

    /// <summary>One eye shut, the other one nearly. Goggles hide both.</summary>
    static void Squint(FacetMesh m)
    {
        foreach (var side in Sides)
        {
            var isShut = side < 0;
            m.Boulder(new(0.61f, isShut ? 0.56f : 0.63f, side * 0.23f), new(0.11f, isShut ? 0.15f : 0.11f, 0.12f), Skin, 1, 6, 8, 0);
            m.Box(new(0.71f, isShut ? 0.53f : 0.57f, side * 0.23f), new(0.03f, 0.035f, 0.17f), Dark);
        }
    }

    // ---- their names ----

    static void AddName(SceneObject stage, GUIScreen_Tutorials screen, MorningScene scene)
    {
        // The name is burnt into the long side of the bed.
        var board = stage.Node("Name", new(-BedX, 0.62f * Size, Depth - 1.04f * Size));
        var name = Painted(board, "Letters", Vector3.Zero);
        name.Get<Panel>()!.alpha = 0;
        var transition = ScreenKit.Hidden(ScreenKit.Fade(name, 0.25f));
        screen.PlayerNameTransition = transition;

        var line = name.AddGroup("Line", -60, 0, 620, 110);
        line.Object.Add<TouchArea>();
        var label = line.Object.AddLabel("", 82, 0, 0, colour: Colour.Hex("#FFE3A0"), name: "Burnt").Fit(600, 100).Outline(16);
        var input = line.Object.Add<TextInput>();
        (input.label, input.maxLength) = (label, NameEditor.Letters);
        line.Object.Add<GUINameInputValidator>();
        var editor = name.Add<GUIPlayerName>();
        editor.nameInput = input;
        screen.playerName = editor;
        screen.SureEditName = ScreenKit.IconButton(name, "go", "icon check", 335, 0, 160, isRound: true);

        // Keys select this button first, and not a bed, where a press chooses who rides.
        screen.SureEditName.navigation.priority = 3;

        var smoke = board.Node("Smoke", new(2.4f, 0.1f, -0.1f)).With<ParticleSystem>(p =>
        {
            p.shape = ParticleShape.Lump;
            p.playOnEnable = false; p.rate = 9; p.maxParticles = 24; p.lifetime = (0.8f, 1.6f); p.size = (0.12f, 0.35f); p.scale = (0.3f, 1, 0);
            p.direction = Vector3.UnitY; p.spread = 16; p.speed = (0.6f, 1.5f);
            (p.startColour, p.endColour) = (Colour.Hex("#FFFFFF"), Colour.Hex("#C9C4E4"));
        });
        stage.With<BurntName>(burnt => (burnt.scene, burnt.board, burnt.smoke) = (scene, board, smoke.Get<ParticleSystem>()!));
    }

    /// <summary>Puts the name on the bed of whoever got up.</summary>
    sealed class BurntName : Component
    {
        public MorningScene scene = null!;
        public SceneObject board = null!;
        public ParticleSystem smoke = null!;

        protected override void OnFrame()
        {
            if (scene.Hero is not { } hero) return;

            // The tick is at the right end of the name. At the right bed, the rider stands there; at the left bed, there is a bedpost. Neither must hide the
            // tick.
            board.LocalPosition = board.LocalPosition with { X = hero.side < 0 ? -BedX - 0.25f : BedX - 0.9f };
            smoke.Emission = scene.State == GUIScreen_Tutorials.State.PlayName;
        }
    }
}
