/*
 * Builds the scene templates for the lessons on the flip, on tricks and on the wind, with the
 * sprites, texts, sounds and ground texture that go with them. The methods marked as assets are
 * the entry points. Flip, Trick and Wind first call AddSprites, because they then ask for sprites
 * by name, and end by returning the root of a piece whose fields they have filled with nodes,
 * widgets and sounds. Trick and Wind share Window and Rider, while AddSigns and AddSwipe attach a
 * DeviceSigns component that later switches between their nodes.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>Signs for the lessons on the first mountain. They use hardly any words, and show the device that was used last.</summary>
static class LessonPieces
{
    /// <summary>
    /// The distance from the middle of the arc to the knob, in canvas units. The size of the arc's
    /// sprites is derived from it and the piece gets the same number, so knob, ring and piece stay
    /// in agreement.
    /// </summary>
    const float ArcRadius = 300;

    static readonly Colour s_warm = Colour.Hex("#FFF6E2"), s_glow = Colour.Hex("#FFC39A");

    // ---- the flip ----

    [Asset("Pieces/OrvikTutorialHand")]
    static SceneObject Flip()
    {
        // Has to come before the first sprite is added, as the names used below are put into the
        // atlas there.
        AddSprites();
        var piece = Piece<GUIPiece_OrvikTutorialHand>("GUIPiece_OrvikTutorialHand", depth: 38);
        (piece.freezeSound, piece.doneSound, piece.arcRadius) = (SoundTemplates.Load("breath_in"), SoundTemplates.Load("flip_learnt"), ArcRadius);
        // The arc hangs from a group of its own, so the fade applies to the arc but not to the key
        // in the corner, which slides instead.
        var fade = piece.Object.AddGroup("Around him").Object;
        Fade(fade, 0.15f);
        var arc = piece.arcNode = fade.AddNode("Arc").With<GUIMirrorFlip>();
        // The ring is drawn with a radius of 42 in AddSprites, and 0.42 here goes with it: 300 /
        // 0.42 gives sprites about 714 units wide, whose ring passes through the knob 300 units
        // from the middle. If one of these numbers changes, the others have to follow.
        arc.AddSprite("arc ground", 0, 0, ArcRadius / 0.42f, ArcRadius / 0.42f);
        piece.arc = arc.AddSprite("arc", 0, 0, ArcRadius / 0.42f, ArcRadius / 0.42f);
        (piece.arc.fill, piece.arc.flipX, piece.arc.fillAmount, piece.arc.depth) = (FillMode.Radial, true, 0, 1);
        // The knob starts at the top of the ring. As a child of the arc's node, it turns with that
        // node. Its depth of 2 keeps it in front of the fill, which has 1.
        piece.knob = arc.AddSprite("arc knob", 0, ArcRadius, 84, 84).Object;
        piece.knob.Get<Sprite>()!.depth = 2;

        // The key is to the right of the combo, and below the score.
        var corner = Corner(piece.Object, 0, 0, 935, 270);
        var place = corner.AddGroup("Key", 0, 0, 900, 300).Object;
        // The offset has to carry even the penguin out of view: its top is at 245 + 330 / 2 = 410
        // above this place, and 270 - 700 + 410 = -20 is just below the lower edge.
        Slide(place, 0, -700);
        place.AddBox("key well", 0, -14, 1030, 300, name: "Well");
        piece.key = place.AddNode("Cap");
        AddSigns(piece.key, 960, 230, 300);
        piece.holder = piece.key.AddSprite("lesson penguin", 330, 245, 330, 330).Object;
        Term(place, "LESSON_HOLD", 170, 560, 0, Pivot.Left).Fit(760, 230).Outline(30);
        return piece.Object;
    }

    /// <summary>Adds signs for a key, the mouse, and the game pad's lowest button. Only one of them shows.</summary>
    static void AddSigns(SceneObject parent, float width, float height, float size)
    {
        // The component sits on the parent and not on one of the three nodes, because it switches
        // those off and has to go on running itself. Adapt uses the three fields without a null
        // check, so they must all be filled here.
        var signs = parent.Add<DeviceSigns>();
        signs.mouse = parent.AddNode("Mouse");
        Sheet(signs.mouse, 0, 0, width, height, "panel small");
        signs.mouse.AddSprite("icon mouse", 0, 6, size * 0.66f, size * 0.66f, Ink).depth = 1;
        (signs.key, signs.pad) = (parent.AddNode("Keyboard"), parent.AddNode("Pad"));
        Sheet(signs.key, 0, 0, width, height, "panel small");
        signs.key.AddSprite("icon space", 0, 6, size, size, Ink).depth = 1;
        Sheet(signs.pad, 0, 0, width, height, "panel small");
        // Places four discs in a diamond: even numbers go below and above the middle, odd ones to
        // its left and right. With a size of 300, the step is 60, which gives (0, -54), (-60, 6),
        // (0, 66) and (60, 6). Disc 0 is the lowest, and the one that stands out in colour.
        for (var i = 0; i < 4; i++)
            signs.pad.AddSprite("disc", i % 2 == 0 ? 0 : (i - 2) * size * 0.2f, 6 + (i % 2 == 1 ? 0 : (i - 1) * size * 0.2f), size * 0.22f, size * 0.22f, i == 0
                ? Ember : Quiet.WithAlpha(0.5f)).depth = 1;
    }

    /// <summary>Adds a sign that shows how to hold and pull the mouse. For keys and game pad, the arrows are enough.</summary>
    static void AddSwipe(SceneObject parent)
    {
        // The nodes for keyboard and pad stay empty, but must exist, as DeviceSigns switches all
        // three.
        var signs = parent.Add<DeviceSigns>();
        (signs.mouse, signs.key, signs.pad) = (parent.AddNode("Mouse"), parent.AddNode("Keyboard"), parent.AddNode("Pad"));
        // Kept in a variable because the ribbon below takes its place in the drawing order from
        // this sheet.
        var sheet = Sheet(signs.mouse, 100, 0, 390, 230, "panel small");
        var way = signs.mouse.AddSprite("icon arrow", 225, 6, 90, 90, Quiet);
        way.depth = 1;
        var hand = signs.mouse.AddNode("Hand");
        hand.AddSprite("icon mouse", 0, 6, 150, 150, Ink).depth = 2;

        // A ribbon behind the mouse while it pulls. It is switched on later, so that there is none while the whole sign is coming in.
        var ribbon = hand.AddNode("Ribbon", -44, 6);
        signs.mouse.With<DelayedEnableRealTime>(later => (later.delay, later.objects) = (1, [ribbon]));
        ribbon.With<FXTrailOrvikTutorial>(trail =>
        {
            (trail.maxSegments, trail.startColor, trail.endColor) = (18, Ember, Sun.WithAlpha(0));
            trail.material = new Material("Pull", Shading.Plain) { IsTransparent = true, IsTwoSided = true };
        }).With<SetUIRenderQueue>(queue => queue.m_target = sheet);
        // One round: the hand rests until 0.4 s, pulls 105 units to the right until 0.65 s, waits,
        // and is back at 1.5 s, where it started, so the loop has no jump. The ribbon's width is
        // down to 0 at 0.9 s, before the hand turns back at 1.2 s, so the way back leaves no trail
        // and can't be taken for a second pull. The name "Ribbon" must match the child node above.
        hand.Plays(new Clip("pull", 1.5f, loops: true).Move("", (0, Vector3.Zero), (0.4f, Vector3.Zero), (0.65f, new(105, 0, 0)), (1.2f, new(105, 0, 0)),
            (1.5f, Vector3.Zero)).Field<FXTrailOrvikTutorial>("Ribbon", static (trail, width) => trail.StartWidth = width,
                (0, 0), (0.42f, 0), (0.48f, 70), (0.65f, 70), (0.9f, 0), (1.5f, 0)));
        // Plays has to come first, as the player is expected to exist here. Real time keeps the
        // hand's pace independent of the speed of the game.
        hand.Get<ClipPlayer>()!.realTime = true;
        Term(signs.mouse, "LESSON_SWIPE", 100, 335, 0, Pivot.Left).Fit(820, 130).Outline(18);
    }

    /// <summary>Shows the sign of the device in use, and changes it along with the device.</summary>
    sealed class DeviceSigns : Adaptive
    {
        /// <summary>
        /// Filled by AddSigns and AddSwipe while the template is being built. None may be left
        /// null.
        /// </summary>
        public SceneObject key = null!, mouse = null!, pad = null!;

        protected override void Adapt()
        {
            // Exactly one of the three is active afterwards. Any scheme other than Controller
            // counts as the mouse. Within Controller, the pad wins if it is in use, and the
            // keyboard is what remains: it has no scheme of its own here.
            var isMouse = UiInput.Scheme != ControlScheme.Controller;
            var isPad = !isMouse && Input.Pad.IsInUse;
            mouse.SetActive(isMouse);
            pad.SetActive(isPad);
            key.SetActive(!isMouse && !isPad);
        }
    }

    // ---- tricks ----

    [Asset("Pieces/OrvikTutorialTrick")]
    static SceneObject Trick()
    {
        AddSprites();
        var piece = Piece<GUIPiece_OrvikTutorialTrick>("GUIPiece_OrvikTutorialTrick", depth: 45);
        var window = Window(piece.Object, "LESSON_TRICK", out piece.backgroundTexture);
        // The arrow sprite points right when it isn't turned, so 180 is left, 90 is up and -90 is
        // down. The caps are 150 wide and 400 from the middle, so their inner edges are at 325,
        // just outside the ground, whose radius is 310.
        foreach (var (x, y, degrees) in (ReadOnlySpan<(float, float, float)>)[(-400, 0, 180), (400, 0, 0), (0, 400, 90), (0, -400, -90)])
        {
            var cap = window.AddNode("Arrow", x, y);
            Sheet(cap, 0, 0, 150, 150, "panel small");
            // The turn is applied to this sprite and not to the cap, so the panel behind it stays
            // upright.
            var sign = cap.AddSprite("icon arrow", 0, 6, 84, 84, Ink);
            (sign.depth, sign.Object.LocalRotation) = (1, Rotations.AboutZ(degrees));
        }
        AddSwipe(window.AddNode("Device", 690, -20));
        // One node serves as both skier and board, since a single model shows the two.
        piece.skier = piece.boardNode = Rider(window, piece.backgroundTexture);
        // In each round of 1.5 s, the clip calls StartTrick at 0.5 s. The handler that has this
        // method is therefore added to the same object.
        piece.skier.Plays(new Clip("show it", 1.5f, loops: true).At(0.5f, nameof(OrvikTutorialAnimatorEventHandler.StartTrick)))
            .With<OrvikTutorialAnimatorEventHandler>();
        piece.skier.Get<ClipPlayer>()!.realTime = true;
        return piece.Object;
    }

    // ---- the wind ----

    [Asset("Pieces/OrvikTutorialWind")]
    static SceneObject Wind()
    {
        AddSprites();
        var piece = Piece<GUIPiece_OrvikTutorialWind>("GUIPiece_OrvikTutorialWind", depth: 45);
        var window = Window(piece.Object, "LESSON_WIND", out piece.backgroundTexture);
        piece.skier = piece.boardNode = Rider(window, piece.backgroundTexture);
        // Two streams at different heights, with larger streaks in the upper one.
        piece.circleParticle = Streaks(window, piece.backgroundTexture, -80, 6);
        piece.ellipParticle = Streaks(window, piece.backgroundTexture, 40, 9);
        return piece.Object;
    }

    /// <summary>
    /// Adds particles that start to the right of the window's middle and fly left, across the
    /// rider. The ground determines where they come in the drawing order.
    /// </summary>
    static SceneObject Streaks(SceneObject window, Widget ground, float y, float size)
    {
        var streaks = window.AddNode("Streaks", 230, y);
        streaks.LocalScale = new(12);
        streaks.With<ParticleSystem>(p =>
        {
            // The particles live on the canvas, whose units are small.
            p.worldSpace = false; p.stretch = 0.12f;
            // At 16 a second and at most 0.5 s each, about 8 particles are alive at once, so the
            // limit of 20 isn't reached.
            p.realTime = true; p.rate = 16; p.maxParticles = 20; p.lifetime = (0.3f, 0.5f);
            // The size is in the particles' own units, and the node enlarges them by 12: for a
            // size of 6 that is 0.48 to 0.84, or about 6 to 10 on the canvas.
            p.size = (size * 0.08f, size * 0.14f); p.scale = (0.3f, 1, 0);
            p.direction = -Vector3.UnitX; p.spread = 2; p.speed = (60, 90);
            (p.startColour, p.endColour) = (Colour.White, Colour.Hex("#A9C4F4")); p.box = new Vector3(1, 14, 1);
        }).With<SetUIRenderQueue>(queue => queue.m_target = ground);
        return streaks;
    }

    // ---- what the lessons on tricks and wind share ----

    /// <summary>Adds a round window with somebody who shows how it is done. It stays clear of the hunter's sign, the score and the combo.</summary>
    static SceneObject Window(SceneObject root, string term, out Picture ground)
    {
        // The scale has a node of its own, above the one that slides. Measures inside the window
        // are therefore shrunk to three quarters, including the slide: 1200 becomes 900 on the
        // canvas.
        var place = Corner(root, 0, 0, 1060, 400).AddNode("Size");
        place.LocalScale = new Vector3(0.75f);
        var window = place.AddGroup("Window", 0, 0, 900, 900).Object;
        Slide(window, 0, -1200);
        // Handed back to the caller, which passes it on to Rider or Streaks so that these are
        // drawn in relation to it.
        ground = window.AddNode("Ground").Add<Picture>();
        (ground.width, ground.height) = (620, 620);
        Term(window, term, 170, 530, -250, Pivot.Left).Fit(1150, 230).Outline(28);
        return window;
    }

    /// <summary>Adds the rider in the window: players see themselves, in their own clothes and on their own boards.</summary>
    static SceneObject Rider(SceneObject window, Widget ground)
    {
        var stand = window.AddNode("Rider", 0, -190);
        // AddNode takes just x and y, so the z that sets the model off from the flat window is
        // added afterwards, leaving the other two as they are.
        stand.LocalPosition = stand.LocalPosition with { Z = -300 };
        stand.LocalEulerAngles = new(0, 24, 0);
        stand.With<ModelRenderer>(rider => (rider.model, rider.scale) = (Worn.Rider, 112));
        // The model isn't a widget and has no depth to set, so its drawing order is tied to the
        // ground's.
        stand.With<SetUIRenderQueue>(queue => queue.m_target = ground);
        return stand;
    }

    /// <summary>
    /// Adds the sprites that the lessons share. Each lesson calls this, as any of them may be the
    /// first to be built.
    /// </summary>
    static void AddSprites()
    {
        // One name stands for the whole set, so a second call adds nothing. A new sprite belongs
        // below this line, and "arc" has to remain part of the set.
        if (SpriteAtlas.Has("arc")) return;
        // The same ring as "arc", but 3.1 wide instead of 2, so a dark rim stays visible on both
        // sides of the filled part.
        SpriteAtlas.Add("arc ground", new SpriteDrawing().Paint(Shape.Path("O0 0 42 42", 3.1f), DarkInk.WithAlpha(0.7f), DarkInk.WithAlpha(0.7f)));
        SpriteAtlas.Add("arc", new SpriteDrawing().Paint(Shape.Path("O0 0 42 42", 2), Sun, Colour.Hex("#FFB428")));
        SpriteAtlas.Add("arc knob", new SpriteDrawing().Paint(Shape.Circle(0, 0, 38), Colour.White, s_warm, 11, DarkInk));
        SpriteAtlas.Add("key well", new SpriteDrawing(300, 300).Box(95, DarkInk.WithAlpha(0.9f), DarkInk.WithAlpha(0.9f)));
        SpriteAtlas.Add("lesson penguin", Likeness.Of("lesson penguin", () => AssetStore.MakeAnother<SceneObject>("Figures/shop_penguin")!, 256, 55));
        RunSprites.Add();
    }

    /// <summary>The ground behind the rider who shows how it is done.</summary>
    [Asset("Texture/gui_window_orvik_tutorial")]
    static Texture Ground() => new Painting(256, 256, s_glow.WithAlpha(0)).Paint(Shape.Circle(128, 128, 126), DarkInk, DarkInk)
        .Paint(Shape.Circle(128, 128, 117), s_warm, s_glow).Texture("gui_window_orvik_tutorial");

    /// <summary>
    /// In each line, the term comes first and then its texts, with the languages in the same order
    /// throughout. A new line needs all six texts in that order.
    /// </summary>
    [Asset("Texts/lessons")]
    static TextTable Texts() => new("""
        TUTORIAL_CLICK_TO_JUMP | Jump. Any time now. | Spring. Irgendwann heute. | Saute. Quand tu veux. | Salta. Quando ti va. | Salta. Cuando quieras. | 跳吧。今天之内就行。
        LESSON_HOLD | Hold! | Halten! | Reste appuyé ! | Tieni premuto! | ¡Mantén pulsado! | 按住！
        LESSON_TRICK | Any of them! | Egal welche! | N’importe laquelle ! | Una qualsiasi! | ¡Cualquiera! | 随便哪个！
        LESSON_SWIPE | Hold and drag | Halten und ziehen | Clique et glisse | Tieni e trascina | Mantén y arrastra | 按住并拖动
        LESSON_WIND | Tap: glide | Kurz drücken: gleiten | Appuie : plane | Premi: plana | Pulsa: planea | 轻按：滑翔
        """);

    /// <summary>Everything holds its breath.</summary>
    [Asset("Sounds/breath_in")]
    static Sound Breath() => Track.Cook("breath_in", 0.5f, -20, t => t.Noise(0, 0.42f, 500, 2400, 0.5f, 0.5f, 0.25f, 2)
        .Tone(0.3f, 0.2f, 58, 46, 0.7f, Wave.Sine, 0.01f, 4));

    /// <summary>The breath is let out again: the flip has worked.</summary>
    [Asset("Sounds/flip_learnt")]
    static Sound Learnt() => Track.Cook("flip_learnt", 1.1f, -17, t =>
        t.Note(0, 0.9f, Scale.Pitch(14), 0.4f, Wave.Pluck).Note(0.04f, 0.9f, Scale.Pitch(16), 0.4f, Wave.Pluck)
            .Note(0.08f, 0.9f, Scale.Pitch(18), 0.4f, Wave.Pluck).Note(0.12f, 0.9f, Scale.Pitch(21), 0.45f, Wave.Pluck)
            .Noise(0, 0.35f, 2200, 500, 0.25f, 0.5f, 0.02f, 2));
}
