using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// The screen on which a parcel is opened. Evening falls, the parcel drops in, and somebody opens it. In a wide window, the parcel then steps aside, and the
/// words about the gift appear beside it; in other windows, they appear below it.
/// </summary>
static class Reveal
{
    /// <summary>Distance from the middle to the place of an open parcel.</summary>
    const float Aside = 560;

    /// <summary>
    /// The area to click. It covers the places of both the closed and the open parcel, so that players who hammer one spot get through all parcels.
    /// </summary>
    const float TouchX = -Aside / 2, TouchY = 300, TouchWidth = 900 + Aside, TouchHeight = 900;

    static readonly Colour s_evening = Colour.Hex("#1E2264"), s_snow = Colour.Hex("#343D92"), s_warm = Colour.Hex("#F08A3A"), s_bright = Colour.Hex("#FFC25A");

    [Asset("Pieces/Gift")]
    static SceneObject Build()
    {
        var piece = Piece<GUIPiece_Gift>("Gift", depth: 80);
        var root = piece.Object;
        var all = root.AddGroup("All").Object;
        all.Add<Panel>();
        piece.rootTransition = Hidden(Fade(all, 0.2f));
        var veil = Ground(all, 1);
        (veil.colour, veil.depth) = (s_evening.WithAlpha(0.84f), -100);
        veil.Object.Add<TouchArea>();

        // The slope on which the parcel sits.
        var hill = all.AddNode("Ground").With<Placed>(place => place.narrow = new(0, 270, 0)).AddSprite("disc", 0, -2160, 9000, 3800, s_snow, "Hill");
        hill.depth = -90;

        var stage = all.AddNode("Stage").With<Placed>(AtParcel);

        // The shreds are not part of what leaves with the last parcel, as they are still falling then.
        piece.giftEffectWidget = root.AddNode("Air").With<Placed>(AtParcel).AddGroup("Burst", 0, 250);
        piece.giftEffectWidget.Object.Add<Panel>().depth = 1;
        piece.openParcel = stage.AddGroup("Touch", TouchX, TouchY, TouchWidth, TouchHeight).Object.With<TouchArea>().Add<GUIDragProxy>();
        AddWrapped(stage, piece);
        AddThing(stage.AddNode("Open").With<StepsAside>(open => open.closed = piece.rewardGiftTransition!), piece);
        AddWords(all, piece);
        return root;
    }

    static void AtParcel(Placed place) => (place.wide, place.narrow, place.narrowScale) = (new(0, -330, 0), new(0, -60, 0), 0.82f);

    /// <summary>Keeps a part of the screen where the window has room for it.</summary>
    internal sealed class Placed : Adaptive
    {
        const float RoomyWidth = 2900, Largest = 1.45f;

        public Vector3 wide, narrow;
        public float narrowScale = 1;

        /// <summary>Whether the part grows with the height of a narrow window. Switched off for a part of something that already grows.</summary>
        public bool grows = true;

        public static bool IsNarrow => Canvas.Width < RoomyWidth;

        protected override void Adapt()
        {
            var isNarrow = IsNarrow;
            var growth = grows && isNarrow ? Math.Clamp(Canvas.Height / Canvas.LeastHeight, 1, Largest) : 1;
            Object.LocalPosition = (isNarrow ? narrow : wide) * growth;
            Object.LocalScale = new((isNarrow ? narrowScale : 1) * growth);
        }
    }

    /// <summary>Moves the open parcel from the place of the closed one to the side, to make room for the words.</summary>
    sealed class StepsAside : Component
    {
        const float Seconds = 0.4f;

        public GUITransition closed = null!;

        float m_time;

        // A gift that comes without a parcel is at the side from the start.
        protected override void OnEnabled() => m_time = Seconds;

        // Runs after the routine that shows and opens the parcel.
        protected override void OnAfterFrame()
        {
            m_time = closed.IsShowing ? 0 : MathF.Min(Seconds, m_time + Time.RealDelta);
            Object.LocalPosition = Placed.IsNarrow ? Vector3.Zero : new(MathUtils.Ease(0, -Aside, EaseKind.CubicInOut, m_time / Seconds, 1), 0, 0);
        }
    }

    /// <summary>Puts a figure in front of a widget.</summary>
    static SceneObject InFront(this SceneObject figure, Widget widget, int offset = 1) =>
        figure.With<SetUIRenderQueue>(order => (order.m_target, order.offset) = (widget, offset));

    // ---- wrapped ----

    static void AddWrapped(SceneObject stage, GUIPiece_Gift piece)
    {
        var wrapped = stage.AddGroup("Wrapped").Object;
        piece.rewardGiftTransition = Hidden(Fade(wrapped, 0.05f));
        var glow = wrapped.AddSprite("glow", 0, 210, 1500, 1300, s_warm.WithAlpha(0.28f), "Glow");
        glow.depth = 1;
        var shadow = wrapped.AddSprite("glow", 0, -10, 900, 170, Colour.Hex("#141850").WithAlpha(0.7f), "Shadow");
        shadow.depth = 2;

        var button = piece.giftButton = Button<GUIButton>(wrapped, "go", TouchX, TouchY, TouchWidth, TouchHeight, name: "Parcel");
        button.Theme = s_bare;
        button.soundType = ButtonSoundType.Subtle;

        var figure = wrapped.AddNode("Figure").With<LeansToPointer>();
        figure.LocalPosition = new(0, 0, -300);
        var parcel = figure.Node("Turned", Vector3.Zero);
        (parcel.LocalEulerAngles, parcel.LocalScale) = (new(-9, 28, 0), new(270));
        var body = Parcel.Figure();
        body.SetParent(parcel);
        (body.LocalPosition, body.LocalRotation, body.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        TransformUtils.SetLayerRecursively(parcel, Canvas.Layer);
        piece.giftAnimation = body.With<Parcel.Knocks>().Add<ClipPlayer>();
        (piece.giftAnimation.clips, piece.giftAnimation.realTime) = (Parcel.Clips, true);
        parcel.InFront(shadow);

        // A tag, tied to the ribbon.
        var tag = wrapped.AddGroup("Tag", 430, 560, 560, 170).Object;
        piece.reasonTransition = Hidden(Pop(tag, 0.2f));
        tag.LocalRotation = Rotations.AboutZ(-7);
        var thread = tag.AddBox("pill", -310, -110, 270, 14, Parcel.Ribbon, "String");
        (thread.depth, thread.Object.LocalRotation) = (22, Rotations.AboutZ(58));
        tag.AddBox("panel small", 0, 0, 560, 170, name: "Paper").depth = 20;
        tag.AddSprite("disc", -240, 6, 34, 34, s_warm, "Hole").depth = 21;
        piece.reasonLabel = tag.AddLabel("", 66, 18, 8, colour: Ink, name: "Reason").Fit(450, 130);
        piece.reasonLabel.depth = 22;

        // A mitten that points at the parcel, as nothing else on this screen says that it can be opened.
        GiftSigns.Add();
        var hand = wrapped.AddNode("Hand", 0, 980).With<Beckons>().AddSprite("gift mitten", 0, 0, 250, 250);
        hand.depth = 23;
        hand.Object.SetActive(false);
        piece.giftShowSounds = [SoundTemplates.Load("show")];
    }

    /// <summary>Points at the parcel if the player has not opened it after a few seconds.</summary>
    sealed class Beckons : Component
    {
        const float Patience = 3;

        float m_waited;

        protected override void OnEnabled()
        {
            m_waited = 0;
            Object[0].SetActive(false);
        }

        protected override void OnFrame()
        {
            m_waited += Time.RealDelta;
            Object[0].SetActive(m_waited > Patience);
            Object[0].LocalPosition = new(0, 50 * MathF.Abs(MathF.Sin(m_waited * 4)), 0);
        }
    }

    /// <summary>A theme that shows nothing: the parcel itself reacts to the pointer.</summary>
    static readonly GUIButtonTheme s_bare = new("parcel");

    /// <summary>The parcel leans towards the pointer: it would like to be picked.</summary>
    sealed class LeansToPointer : Component
    {
        const float Reach = 900, Most = 9, Speed = 8;

        float m_lean;

        protected override void OnFrame()
        {
            var wanted = 0f;
            if (UiInput.Scheme == ControlScheme.Mouse && Canvas.Camera.OrNull() is { } eye)
            {
                var away = eye.ScreenToWorld(new(Input.MousePosition, 0)).X - Object.Position.X;
                wanted = -Most * Math.Clamp(away / Reach, -1, 1);
            }
            m_lean += (wanted - m_lean) * MathF.Min(1, Speed * Time.RealDelta);
            Object.LocalEulerAngles = new(0, 0, m_lean);
        }
    }

    // ---- what comes out ----

    static void AddThing(SceneObject stage, GUIPiece_Gift piece)
    {
        var thing = stage.AddGroup("Thing").Object;
        piece.rewardModelTransition = Hidden(Slide(thing, -300, 1500));
        (piece.rewardModelTransition.showDuration, piece.rewardModelTransition.easeType) = (0.25f, EaseKind.CubicIn);
        var outer = thing.AddSprite("glow", 0, 260, 2300, 2000, s_warm.WithAlpha(0.75f), "Warmth");
        outer.depth = 1;
        var inner = thing.AddSprite("glow", 0, 230, 1250, 1150, s_bright, "Light");
        inner.depth = 3;

        // Keeps the rays in front of the rider, who may be on the screen behind this one. Otherwise he and his heap of snow would hide part of them. The gift
        // is drawn later, so the rays do not cover it.
        thing.Node("Rays", new(0, 230, -1500)).Mesh(Rays(), new Material("rays", Shading.Plain) { IsTransparent = true, IsTwoSided = true })
            .With<Turning>(turn => turn.degreesASecond = new(0, 0, 9)).With<GoesOut>().InFront(outer);

        var torn = thing.Node("Torn", new(0, 0, -300));
        (torn.LocalEulerAngles, torn.LocalScale) = (new(-9, 28, 0), new(270));
        torn.Place("Figures/parcel_torn", Vector3.Zero);
        torn.InFront(inner);

        var grows = thing.Node("Grows", new(0, 60, -300)).With<GrowsOut>();
        grows.LocalEulerAngles = new(-9, 0, 0);
        piece.rewardModelNode = grows.Node("Model", Vector3.Zero);
        piece.rewardEars = grows.Node("Ears", Vector3.Zero);
        Parcel.AddBow(piece.rewardEars.Scaled(250));
        piece.rewardModelWidget = inner;
        piece.rewardEars.InFront(inner);
        piece.rewardShadowScaleNode = thing.AddNode("Shadow");
        piece.giftOpenEffect = AssetStore.Load<SceneObject>("Effects/gift_burst");
        piece.lastResortModel = AssetStore.Load<GUIModel>("Stands/sock");
        piece.dressingPuff = AddPuff(thing);
        piece.dressingSound = SoundTemplates.Load("hide");
    }

    /// <summary>Switches off the rays as soon as the gift begins to leave, as they cannot fade with the rest.</summary>
    sealed class GoesOut : Component
    {
        protected override void OnFrame() => Object.LocalScale = new(Object.GetAbove<GUITransition>() is { IsShowing: true } ? 1 : 0);
    }

    /// <summary>Makes the gift grow out of the light, with a spin and a little hop.</summary>
    sealed class GrowsOut : Component
    {
        const float Time = 0.5f;

        float m_time;
        Vector3 m_rest;
        bool m_hasRest;

        protected override void OnEnabled()
        {
            if (!m_hasRest) (m_rest, m_hasRest) = (Object.LocalPosition, true);
            m_time = 0;
            Pose();
        }

        protected override void OnFrame()
        {
            // If the parcel is already open when it drops in, the gift has its full size from the start.
            if (Object.GetAbove<GUITransition>() is { IsShowing: true, IsShown: false }) m_time = Time;
            m_time += Engine.Time.RealDelta;
            Pose();
        }

        void Pose()
        {
            var share = MathF.Min(1, m_time / Time);
            var size = MathUtils.Ease(0.05f, 1, EaseKind.BackOut, share, 1);
            Object.LocalScale = new(size);
            Object.LocalPosition = m_rest + new Vector3(0, 60 * MathF.Sin(share * MathF.PI), 0);
            Object.LocalEulerAngles = new(-9, MathUtils.Ease(-300, 0, EaseKind.CubicOut, share, 1) + 5 * MathF.Sin(m_time * 1.3f), 0);
        }
    }

    static ParticleSystem AddPuff(SceneObject thing)
    {
        ParticleSystem? puff = null;
        thing.Particles("Puff", new(0, 350, -700), p =>
        {
            puff = p;
            p.shape = ParticleShape.Lump; p.realTime = true; p.playOnEnable = false; p.rate = 0;
            p.burst = p.maxParticles = 26; p.duration = 0.1f; p.lifetime = (0.3f, 0.6f);
            p.size = (90, 220); p.scale = (0.4f, 1, 0); p.speed = (200, 900); p.spread = 180; p.drag = 3; p.spin = 120; p.box = new(240, 300, 10);
            (p.startColour, p.endColour) = (Colour.Hex("#FFF6E8"), Colour.Hex("#FFDDB0"));
        }, new Material("puff", Shading.Plain));
        puff!.Object.Layer = Canvas.Layer;
        puff.Object.InFront(thing.AddSprite("box", 0, 0, 10, 10, Colour.White.WithAlpha(0), "Before"), 30);
        return puff;
    }

    /// <summary>Rays of light that are bright at the parcel, and fade out towards their ends.</summary>
    static Mesh Rays()
    {
        const int Count = 17;
        var mesh = new Mesh("rays")
        {
            positions = new Vector3[Count * 3], colours = new uint[Count * 3], normals = new Vector3[Count * 3],
            triangles = new int[Count * 3]
        };
        Array.Fill(mesh.normals, -Vector3.UnitZ);
        for (var i = 0; i < Count; i++)
        {
            float angle = (i + 0.6f * FacetMesh.Hash(i, 1)) * MathF.Tau / Count, half = 0.05f + 0.07f * FacetMesh.Hash(i, 2),
                length = 1250 + 500 * FacetMesh.Hash(i, 3);
            mesh.positions[i * 3] = Vector3.Zero;
            mesh.positions[i * 3 + 1] = new(MathF.Cos(angle - half) * length, MathF.Sin(angle - half) * length, 0);
            mesh.positions[i * 3 + 2] = new(MathF.Cos(angle + half) * length, MathF.Sin(angle + half) * length, 0);
            mesh.colours[i * 3] = Colour.Hex("#FFE0A0").WithAlpha(0.6f).ToRgba32();
            mesh.colours[i * 3 + 1] = mesh.colours[i * 3 + 2] = s_warm.WithAlpha(0).ToRgba32();
            (mesh.triangles[i * 3], mesh.triangles[i * 3 + 1], mesh.triangles[i * 3 + 2]) = (i * 3, i * 3 + 1, i * 3 + 2);
        }
        mesh.RecalculateBounds();
        return mesh;
    }

    // ---- what is said of it ----

    static void AddWords(SceneObject all, GUIPiece_Gift piece)
    {
        var words = all.AddGroup("Words").Object;
        words.Add<Panel>().depth = 2;
        piece.rewardDetailsTransition = Hidden(Fade(words, 0.2f));
        piece.countSounds = [.. Enumerable.Range(0, 10).Select(InterfaceSounds.Coin)];
        piece.hoppers = [.. Enumerable.Range(0, 10).Select(_ =>
        {
            var coin = words.AddSprite("coin", 0, 0, 130, 130, name: "Coin");
            coin.depth = 60;
            coin.Object.SetActive(false);
            return coin;
        })];
        var side = words.AddNode("Side").With<Placed>(place => (place.wide, place.narrow, place.narrowScale) = (new(810, 40, 0), new(0, -420, 0), 0.6f));
        piece.unlockedLabel = Over(side.AddLabel("", 110, 0, 330, colour: Colour.Hex("#FFE2A8"), name: "Yours").Fit(1100, 150), 20);
        piece.rewardCoinsObject = Counted("Coins", "ITEM_CATEGORY_COINS", out piece.rewardCoinCountLabel);
        piece.rewardTokensObject = Counted("Tokens", "ITEM_CATEGORY_TOKENS", out piece.rewardTokenCountLabel);

        var booster = piece.rewardBoosterObject = side.AddNode("Booster");
        piece.rewardBoosterCountLabel = Over(booster.AddLabel("", 400, 90, 30, colour: Sun, name: "Count").Fit(800, 440), 40);
        piece.rewardBoosterSprite = booster.AddSprite("", -330, 30, 230, 230, name: "Picture");
        piece.rewardBoosterNameLabel = Over(booster.AddLabel("", 150, 0, -250, name: "Name").Fit(1150, 200), 26);

        piece.rewardMountObject = Named("Mount", out piece.rewardMountTitleLabel);
        piece.rewardMaxComboObject = Named("Combo", out piece.rewardMaxComboLabel);
        piece.rewardMaxComboLabel!.Fit(1250, 320).Object.LocalPosition = new Vector3(0, 110, 0);
        RunPieces.AddHighestCombo(piece.rewardMaxComboObject, 0, -215).LocalScale = new Vector3(1.15f);
        piece.rewardKeyObject = Named("Key", out piece.rewardKeyTitleLabel);
        piece.rewardItemObject = Named("Item", out piece.rewardItemNameLabel);

        // The button that puts the gift on. Players who hammer the key do not press it by mistake, as the button that goes on is selected.
        var dress = piece.rewardItemObject.AddNode("Dress")
            .With<Placed>(place => (place.wide, place.narrow, place.narrowScale, place.grows) = (new(0, -265, 0), new(0, -270, 0), 1.1f, false));
        piece.rewardItemSelectObject = dress.AddNode("Put on");
        piece.rewardItemSelectButton = TextButton(piece.rewardItemSelectObject, "usual", "SHOP_WEAR", 0, 0, 620, 200);
        piece.rewardItemSelectedObject = dress.AddNode("Worn");
        piece.rewardItemSelectedObject.AddBox("chip", 0, 0, 460, 150);
        piece.rewardItemSelectedObject.AddSprite("icon check", -130, 0, 90, 90, Colour.Hex("#8FE08A"));
        Term(piece.rewardItemSelectedObject, "SHOP_WORN", 84, 50, 2).Fit(260, 120);

        // The shreds fall behind this button.
        var way = all.AddNode("Way").With<Placed>(place => (place.wide, place.narrow, place.narrowScale) = (new(810, -560, 0), new(0, -765, 0), 0.82f));
        way.Add<Panel>().depth = 2;
        piece.continueButton = TextButton(way, "go", "GIFT_GO_ON", 0, 0, 760, 240);
        piece.continueButton.navigation.priority = 3;
        piece.continueButtonTransition = Hidden(Pop(piece.continueButton.Object));
        piece.continueButtonTransition.showDuration = 0.12f;

        SceneObject Counted(string name, string term, out Label? count)
        {
            var part = side.AddNode(name);
            count = Over(part.AddLabel("", 480, 0, 20, colour: Sun, name: "Count").Fit(1200, 520), 44);
            Over(Term(part, term, 170, 0, -270).Fit(1100, 200), 28);
            return part;
        }

        SceneObject Named(string name, out Label? text)
        {
            var part = side.AddNode(name);
            text = Over(part.AddLabel("", 200, 0, 60, name: "Name").Fit(1250, 430), 32);
            return part;
        }

        static Label Over(Label label, float edge)
        {
            label.depth = 50;
            return label.Outline(edge);
        }
    }

    // ---- what has no look of its own ----

    /// <summary>A sock, for rewards that have no figure of their own.</summary>
    [Asset("Stands/sock")]
    static SceneObject Sock() => Make.Template("sock").With<GUIModel>(model => model.localBounds = new Bounds(new(-1, 0, -0.6f), new(1.3f, 2.6f, 0.6f)))
        .Child("knitted", Vector3.Zero, sock => sock.Mesh(m =>
    {
        Colour wool = Colour.Hex("#7A9CF0"), stripe = Colour.Hex("#FFF2DC");
        for (var i = 0; i < 7; i++) m.Limb(new(0, 2.5f - i * 0.26f, 0), new(0, 2.2f - i * 0.26f, 0), 0.52f, 0.5f, i % 2 == 0 ? stripe : wool, 10);
        m.Boulder(new(0.05f, 0.5f, 0), new(0.6f, 0.5f, 0.52f), stripe, 2, 6, 10, 0.02f);
        m.Limb(new(0.1f, 0.46f, 0), new(0.95f, 0.4f, 0), 0.5f, 0.42f, wool, 10);
        m.Boulder(new(1, 0.4f, 0), new(0.4f, 0.4f, 0.42f), stripe, 3, 6, 10, 0.02f);
    }));

    [Asset("Texts/reveal")]
    static TextTable Texts() => new("""
        GIFT_GO_ON | Go on | Weiter | Continuer | Avanti | Seguir | 继续
        GIFT_OF_LESSONS | Lessons learnt | Alles gelernt | Leçons apprises | Lezioni imparate | Lecciones aprendidas | 全都学会了
        GIFT_OF_RANK | Rank {0} | Rang {0} | Rang {0} | Grado {0} | Rango {0} | 等级 {0}
        ITEM_CATEGORY_COINS | Coins | Münzen | Pièces | Monete | Monedas | 金币
        ITEM_CATEGORY_TOKENS | Tokens | Marken | Jetons | Gettoni | Fichas | 代币
        """);
}
