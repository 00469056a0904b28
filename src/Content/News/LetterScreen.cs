/*
 * Builds the page for writing to the newspaper and brings it to life. Letter makes a group for the
 * stamps, the sheet, the flight, the delivery and the return, and hands their transitions to
 * GUIScreen_HubSupport, which keeps the state of the page. Stamp is the recipe for the elements of
 * the stamp list; TwoByTwo places them and Postage dresses them. Flight derives its pose from the
 * time since it was enabled, while Postman turns the state of the page into sounds and signals to
 * the goat on the porch. The names of the categories tie keys, texts and sprites together.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>Letters to the editor: a stamp says what a letter is about, the sheet becomes a paper dart, and the night takes care of the rest.</summary>
static class LetterScreen
{
    /// <summary>
    /// The sheet on the desk and the one folded in the flight share this size, so one can replace
    /// the other unseen. It is ten times the "letter" drawing of 136 by 94, which keeps the
    /// proportions.
    /// </summary>
    const float SheetWidth = 1360, SheetHeight = 940;

    /// <summary>
    /// Category builds the keys of the stamps from their names, so such a key can only be renamed
    /// together with its category.
    /// </summary>
    [Asset("Texts/letters")]
    static TextTable Texts() => new("""
        LETTER_TITLE | Letters to the editor | Leserbriefe | Courrier des lecteurs | Lettere al direttore | Cartas al director | 读者来信
        LETTER_PRAISE | Praise | Lob | Compliment | Complimenti | Elogio | 表扬
        LETTER_FAULT | Something broke | Etwas ist kaputt | Quelque chose est cassé | Si è rotto qualcosa | Algo se ha roto | 有东西坏了
        LETTER_IDEA | An idea | Eine Idee | Une idée | Un’idea | Una idea | 一个点子
        LETTER_GOAT | About the goat | Über die Ziege | À propos de la chèvre | A proposito della capra | Sobre la cabra | 关于山羊
        LETTER_PROMPT | Dear editor, … | Liebe Zeitung, … | Chère Gazette, … | Caro direttore, … | Querido periódico: … | 编辑你好：……
        LETTER_SEND | Send | Abschicken | Envoyer | Spedisci | Enviar | 寄出
        LETTER_SENDING | There it goes. | Da fliegt er. | La voilà partie. | Eccola che vola. | Allá va. | 它飞走了。
        LETTER_SENT | Delivered. Somebody is chewing. | Zugestellt. Jemand kaut. | Livrée. Quelqu’un mâche. | Consegnata. Qualcuno mastica. | Entregada. Alguien mastica. | 已送达，有人在嚼。
        LETTER_BACK | It came back. | Er kam zurück. | Elle est revenue. | È tornata indietro. | Ha vuelto. | 它又飞回来了。
        LETTER_AGAIN | Try again | Noch mal | Réessayer | Riprova | Otra vez | 再试一次
        LETTER_LEAVE | Let it be | Lass gut sein | Laisse tomber | Lascia stare | Déjalo | 算了
        """);

    [Asset("Screens/HubSupport")]
    static SceneObject Letter()
    {
        NewsScreen.AddSprites();
        AddSprites();
        var screen = Screen<GUIScreen_HubSupport>("GUIScreen_HubSupport", depth: 10);
        var root = screen.Object;
        screen.titleText = "LETTER_TITLE";
        screen.pieces = [AssetStore.Load<GUIPiece>("Pieces/HubScreenTitle")];
        screen.categories = [Category("praise"), Category("fault"), Category("idea"), Category("goat")];
        AddStamps(root, screen);
        AddSheet(root, screen);
        AddFlight(root, screen);
        AddReturn(root, screen);
        root.With<Postman>(postman => postman.page = screen);
        return root;

        // "praise" becomes LETTER_PRAISE. The invariant culture matters: by Turkish rules the i
        // would turn into a dotted capital, and the key would no longer match.
        static GUIScreen_HubSupport.Category Category(string name) => new() { name = name, text = "LETTER_" + name.ToUpperInvariant() };
    }

    static void AddSprites()
    {
        // Both Letter and Stamp call this, in whichever order they are loaded. "postage" is the
        // first sprite added below, so its presence stands for the whole set.
        if (SpriteAtlas.Has("postage")) return;
        Colour red = Engraving.Red, ink = Engraving.Ink;

        // The paper of a stamp, torn off along its holes.
        var paper = new Shape(p =>
        {
            // q is how far p lies beyond the edges of a box of 92 by 108. At (50, 0) it is (4,
            // -54) and the distance is 4; in the middle the distance is -46, and negative means
            // paper.
            var q = Vector2.Abs(p) - new Vector2(46, 54);
            var box = Vector2.Max(q, Vector2.Zero).Length() + Math.Min(Math.Max(q.X, q.Y), 0);
            // Holes of radius 2.9 are centred on the edges, and the larger value cuts them out. At
            // (0, 54) the box gives 0 but the hole 2.9, so there is no paper.
            return Math.Max(box, 2.9f - Math.Min(Hole(p.X, 46 - MathF.Abs(p.Y) + 8, 9.2f), Hole(p.Y, 46 - MathF.Abs(p.X), 9)));

            // Distance to the nearest hole of a row. The steps fit the sides: 46 is 5 times 9.2
            // and 54 is 6 times 9, so both rows meet in a hole at each corner.
            static float Hole(float along, float inwards, float step) => new Vector2(along - MathF.Round(along / step) * step, inwards).Length();
        }, new Rect(-46, -54, 92, 108));
        SpriteAtlas.Add("postage", new SpriteDrawing(100, 116).Paint(paper, Colour.Hex("#FFFBF2"), Colour.Hex("#E6DEF0")));
        // The box behind the paper is larger than the paper, so it shows as a rim and through the
        // holes.
        SpriteAtlas.Add("postage focused", new SpriteDrawing(100, 116).Paint(Shape.Box(0, 0, 102, 118, 6), Sun, Ember)
            .Paint(paper, Colour.Hex("#FFFBF2"), Colour.Hex("#F2EAF6")));
        SpriteAtlas.Add("postage praise", new SpriteDrawing()
            .Paint(Shape.Filled("M0 -34C-52 2 -38 40 -14 34C-4 31 0 24 0 20C0 24 4 31 14 34C38 40 52 2 0 -34", 3), red, red));
        SpriteAtlas.Add("postage fault", new SpriteDrawing().Paint(Shape.Path("M-38 -30L-6 -2L-10 10L4 4M6 12L34 36C40 42 34 48 28 42", 6), ink, ink)
            .Paint(Shape.Path("M-8 26L-16 36M16 -10L26 -18M6 -18L8 -30", 3), red, red));
        SpriteAtlas.Add("postage idea", new SpriteDrawing().Paint(Shape.Circle(0, 8, 26).And(Shape.Box(0, -20, 24, 16, 4)), Sun, Ember, 4, ink)
            .Paint(Shape.Path("M-8 -34L8 -34", 4), ink, ink).Paint(Shape.Path("M-42 14L-34 12M42 14L34 12M-28 42L-24 36M28 42L24 36", 3), red, red));
        SpriteAtlas.Add("letter", new SpriteDrawing(136, 94)
            .Paint(Shape.Corners(0.6f, -68, 47, 50, 47, 68, 30, 68, -47, -68, -47), Colour.Hex("#FBF0EE"), Colour.Hex("#DCD4EE"))
            .Paint(Shape.Corners(0.6f, 50, 47, 48, 28, 68, 30), Colour.Hex("#B6A4DC"), Colour.Hex("#A896D4")));
        // The nose is at (48, 0), so an unturned dart points to the right. Flight relies on this
        // when it turns the dart along its path.
        SpriteAtlas.Add("dart", new SpriteDrawing()
            .Paint(Shape.Corners(0.5f, -46, 26, 48, 0, -30, 4), Colour.Hex("#FFFBF6"), Colour.Hex("#EDE2F4"))
            .Paint(Shape.Corners(0.5f, -30, 4, 48, 0, -36, -26), Colour.Hex("#D6CAEC"), Colour.Hex("#BCAEE0"))
            .Paint(Shape.Corners(0.5f, -30, 4, 48, 0, -24, -10), Colour.Hex("#9E8ECC"), Colour.Hex("#8E7EC0")));
        SpriteAtlas.Add("crumpled", new SpriteDrawing(130, 90)
            .Paint(Shape.Corners(1, -62, 30, -40, 42, -8, 38, 22, 43, 50, 34, 64, 14, 58, -14, 62, -34, 34, -42, 4, -37, -30, -43, -60, -30, -55, -6),
                Colour.Hex("#FBF0EE"), Colour.Hex("#D8CEEC"))
            .Paint(Shape.Path("M-62 30L-30 14L-40 42M-30 14L-55 -6M22 43L30 22L64 14M30 22L50 34M-60 -30L-34 -24L-30 -43M62 -34L38 -22L34 -42M38 -22L58 -14",
                0.9f), Colour.Hex("#A99BD0"), Colour.Hex("#A99BD0")));
    }

    // ---- stamps ----

    static void AddStamps(SceneObject root, GUIScreen_HubSupport screen)
    {
        var row = root.AddGroup("Stamps", 0, -40).Object;
        screen.categoryTransition = Hidden(Fade(row, 0.2f));
        screen.categoryList = row.AddNode("Row").AddList("Elements/SupportCategory", GUIElementList.Alignment.CentreHorizontal, 560);
        screen.categoryList.Object.With<TwoByTwo>();
    }

    /// <summary>Puts the stamps in two rows of two if a row of four would be too wide.</summary>
    sealed class TwoByTwo : Component
    {
        protected override void OnFrame()
        {
            var isNarrow = Canvas.Width < 2700;
            var list = Object.Get<GUIElementList>()!;
            // In two rows, stamp 3 lands at 560 - 380 = 180 and 330 - 640 = -310. In one row, the
            // stamps stand at -977.5, -452.5, 72.5 and 597.5. The 1.5 is the middle of the indices
            // 0 to 3 and depends on there being four categories.
            for (var i = 0; i < list.ElementCount; i++)
                list.GetElementAt<GUIElement_HubSupportCategory>(i)!.Object.LocalPosition = isNarrow ? new(i % 2 * 560 - 380, 330 - i / 2 * 640, 0)
                    : new((i - 1.5f) * 525 - 190, 0, 0);
        }
    }

    [Asset("Elements/SupportCategory")]
    static SceneObject Stamp()
    {
        AddSprites();
        var root = ListTemplates.Root("SupportCategory");
        var stamp = root.Add<GUIElement_HubSupportCategory>();
        var button = stamp.button = Button<GUIButton>(root, "usual", 0, 0, 500, 580, name: "Stamp");
        // 500 by 580 is five times the drawing of 100 by 116, so the stamp can be scaled as a
        // whole and its holes stay round.
        button.sprite!.sliced = false;
        button.Theme = new GUIButtonTheme("postage")
        {
            normalSpriteName = "postage", pressedSpriteName = "postage", normalFocusedSpriteName = "postage focused",
            pressedFocusedSpriteName = "postage focused"
        };
        button.navigation.priority = 1;
        // No sprite is named yet, because one recipe serves all stamps; Postage fills it in from
        // the name of the stamp.
        var picture = button.content!.AddSprite("", 0, 60, 330, 330, name: "Picture");
        stamp.nameLabel = button.content!.AddLabel("", 64, 0, -178, colour: Engraving.Ink, name: "About").Fit(390, 130);
        root.With<Postage>(postage => postage.picture = picture);
        return root;
    }

    /// <summary>Gives each stamp its picture, and turns it a little: none was stuck on straight.</summary>
    sealed class Postage : Component
    {
        public Sprite picture = null!;

        string m_name = "";

        protected override void OnFrame()
        {
            // Dresses the stamp once per name. Without this check, the goat would be moved again
            // and get two more layers on each frame.
            if (m_name == Name) return;
            m_name = Name;
            // The turn comes from the length and first letter of the name and not from chance, so
            // a stamp is stuck on the same way each time.
            Object.LocalRotation = Rotations.AboutZ(5 * (FacetMesh.Hash(m_name.Length, m_name[0]) - 0.5f));
            picture.spriteName = m_name == "goat" ? "goat" : "postage " + m_name;
            if (m_name != "goat") return;

            // The goat never fits into anything, so he is drawn smaller.
            (picture.width, picture.height) = (286, 286);
            picture.Object.LocalPosition += new Vector3(-46, 10, 0);
            foreach (var part in (ReadOnlySpan<string>)["goat blank", "goat half"])
                picture.Object.AddSprite(part, 0, 0, picture.width, picture.height).depth = picture.depth + 1;
        }
    }

    // ---- the sheet ----

    static void AddSheet(SceneObject root, GUIScreen_HubSupport screen)
    {
        var desk = root.AddGroup("Desk").Object;
        screen.composeTransition = Hidden(Fade(desk, 0.2f));
        // Flight begins with the same place and turn: -60, 70 and 4 degrees. Change them together,
        // or the letter jumps when it is sent.
        var sheet = desk.AddNode("Sheet", -60, 70);
        sheet.LocalRotation = Rotations.AboutZ(4);
        sheet.AddBox("shadow", 10, -24, SheetWidth + 70, SheetHeight + 70, Colour.White.WithAlpha(0.5f), "Shadow");
        var paper = sheet.AddSprite("letter", 0, 0, SheetWidth, SheetHeight, name: "Paper");
        paper.depth = 1;
        paper.Object.Add<TouchArea>();
        // With 110 free on the left and 90 at the top, the fitted size leaves 130 on the right and
        // 100 at the bottom.
        var text = sheet.AddLabel("", 84, -SheetWidth / 2 + 110, SheetHeight / 2 - 90, Pivot.TopLeft, Engraving.Ink, "Letter");
        text.Fit(SheetWidth - 240, SheetHeight - 190);
        (text.breaksWords, text.depth) = (true, 2);
        var input = screen.bodyInput = paper.Object.Add<TextInput>();
        (input.label, input.maxLength, input.maxLines) = (text, 600, 16);
        // Size, place and pivot are those of the letter, so the first words typed stand where the
        // prompt stood.
        var prompt = Term(sheet, "LETTER_PROMPT", 84, -SheetWidth / 2 + 110, SheetHeight / 2 - 90, Pivot.TopLeft, Quiet);
        prompt.depth = 2;
        screen.bodyTypePromptObject = prompt.Object;

        var send = screen.sendButton = TextButton(desk, "go", "LETTER_SEND", -60, -610, 860, 240);
        (screen.sendButtonEnabledTheme, screen.sendButtonDisabledTheme) =
            (Theme("go"), new GUIButtonTheme("not yet")
            {
                normalSpriteName = "button off", pressedSpriteName = "button off",
                normalFocusedSpriteName = "button off", pressedFocusedSpriteName = "button off"
            });
        (send.navigation.up, send.navigation.priority) = (paper.Object, 1);
    }

    // ---- the flight ----

    static void AddFlight(SceneObject root, GUIScreen_HubSupport screen)
    {
        var sky = root.AddGroup("Flight").Object;
        screen.sendingTransition = Hidden(Fade(sky, 0.1f));
        var sheet = sky.AddSprite("letter", -60, 70, SheetWidth, SheetHeight, name: "Sheet");
        var dart = sky.AddSprite("dart", 0, 0, 620, 620, name: "Dart");
        sky.With<Flight>(flight => (flight.sheet, flight.dart) = (sheet.Object, dart.Object));
        Term(sky, "LETTER_SENDING", 100, -60, -560).Outline(20).Fit(1500, 160);

        var read = root.AddGroup("Delivered", -60, 0).Object;
        screen.sentTransition = Hidden(Pop(read));
        Term(read, "LETTER_SENT", 120).Outline(24).Fit(1400, 420);
    }

    /// <summary>
    /// Folds the sheet twice. As a dart, it flies one loop over the boards, then out between post and roof, where somebody is waiting with his mouth open.
    /// </summary>
    sealed class Flight : Component
    {
        /// <summary>
        /// FoldTime is for one fold, so the dart sets off after 0.34 seconds and arrives after
        /// 1.84.
        /// </summary>
        const float FoldTime = 0.17f, Seconds = 1.5f;

        public SceneObject sheet = null!, dart = null!;

        float m_start;

        /// <summary>
        /// Enabling starts the flight over for the next letter. Pose(0) comes at once, as the sheet
        /// and the dart would otherwise stand as the last flight left them until the next frame.
        /// </summary>
        protected override void OnEnabled()
        {
            m_start = Time.RealNow;
            Pose(0);
        }

        protected override void OnFrame() => Pose(Time.RealNow - m_start);

        void Pose(float time)
        {
            // The first fold halves the height, the second one the width.
            var (first, second) = (MathUtils.Clamp01(time / FoldTime), MathUtils.Clamp01(time / FoldTime - 1));
            // After 0.255 seconds, first is 1 and second 0.5: the sheet has 0.725 of its width,
            // half its height and a turn of -2 degrees. Once the second fold is done, scale 0
            // hides it.
            sheet.LocalScale = second < 1 ? new Vector3(1 - 0.55f * second, 1 - 0.5f * first, 1) : Vector3.Zero;
            sheet.LocalRotation = Rotations.AboutZ(4 - 12 * second);
            // Negative while the sheet is being folded and above 1 after the arrival; the dart has
            // scale 0 in both cases.
            var share = (time - 2 * FoldTime) / Seconds;
            // The point a little further on gives the direction. Where Way clamps both to the same
            // point the angle is 0, but the dart is hidden then.
            var (here, next) = (Way(share), Way(share + 0.02f));
            dart.LocalPosition = new(here, 0);
            dart.LocalRotation = Rotations.AboutZ(MathF.Atan2(next.Y - here.Y, next.X - here.X) * 180 / MathF.PI);
            dart.LocalScale = new Vector3(share is > 0 and < 1 ? MathUtils.Lerp(1.15f, 0.22f, share) : 0);
        }

        static Vector2 Way(float share)
        {
            var t = MathUtils.Clamp01(share);
            // The mouth moves with the canvas: x is 1075 at widths from 3200 up and 865 from 2400
            // down, and y sinks by a quarter of the height beyond LeastHeight.
            var mouth = new Vector2(1075 - Math.Clamp((3200 - Canvas.Width) / 800, 0, 1) * 210, -235 - (Canvas.Height - Canvas.LeastHeight) / 4);
            var (sin, cos) = MathF.SinCos(t * MathF.Tau);
            // One full circle whose radius shrinks from 230 to 0. It adds nothing at either end,
            // so the dart arrives exactly at the mouth; halfway it is 230 above the direct path.
            var loop = new Vector2(-sin, 1 - cos) * 230 * (1 - t);
            return Vector2.Lerp(new(-100, 40), mouth, t * t * (3 - 2 * t)) + loop;
        }
    }

    static void AddReturn(SceneObject root, GUIScreen_HubSupport screen)
    {
        var back = root.AddGroup("Back again", -60, 0).Object;
        screen.failedTransition = Hidden(Pop(back));
        var sheet = back.AddNode("Sheet", 0, 130);
        sheet.LocalRotation = Rotations.AboutZ(-3);
        sheet.AddSprite("crumpled", 0, 0, 1360, 900, name: "Paper");
        Term(sheet, "LETTER_BACK", 116, 0, 150, colour: Engraving.Ink).Fit(1000, 170).depth = 2;
        screen.failedReasonLabel = sheet.AddLabel("", 70, 0, -70, colour: Engraving.Ink, name: "Why").Fit(980, 260);
        screen.failedReasonLabel.depth = 2;
        screen.failedRetryButton = TextButton(back, "go", "LETTER_AGAIN", -390, -570, 740);
        screen.failedRetryButton.navigation.priority = 2;
        screen.failedCancelButton = TextButton(back, "usual", "LETTER_LEAVE", 390, -570, 740);
    }

    /// <summary>Delivers all letters to the goat. All that is heard of them is a hiss and, later, a bleat, or a rustle if a letter could not be sent.</summary>
    sealed class Postman : Component
    {
        public GUIScreen_HubSupport page = null!;

        GUIScreen_HubSupport.State m_state;

        protected override void OnFrame()
        {
            var state = page.CurrentState;
            // Sounds belong to a change of state, so each is played once and not on each frame.
            // States without a sound give null.
            if (state != m_state)
            {
                m_state = state;
                var sound = state switch
                {
                    GUIScreen_HubSupport.State.Sending => "dart",
                    GUIScreen_HubSupport.State.Sent => "far_bleat",
                    GUIScreen_HubSupport.State.Failed => "newspaper",
                    _ => null,
                };
                if (sound is not null) SoundManager.Instance?.PlaySound(SoundTemplates.Load(sound), SoundGroup.UI);
            }
            // The sounds come before this, so they are heard even if there is no porch.
            if (PorchView.Instance is not { } porch) return;
            // Set on each frame and not just on a change, so a porch that appears later gets the
            // current values too.
            porch.goat.IsWanted = page.IsOpen;
            porch.goat.IsThrilled = state is GUIScreen_HubSupport.State.Sending or GUIScreen_HubSupport.State.Sent;
            porch.Focus = new Vector2(0, state == GUIScreen_HubSupport.State.Composing ? 300 : 0);
        }
    }
}
