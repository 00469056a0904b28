/*
 * Builds the scene's whole tree by hand in Build: texts, cameras and keys first, then the post
 * with its sheet, buttons and pop-ups. AndroidLaunch sits on the top object, and Build fills its
 * fields with the parts that the helpers return, while the read button gets the agreement sheet.
 * The pop-ups are panels of rising depth under the same root, so they cover the post and what was
 * made before them. Once the scene runs, Easel makes the interface's camera, and Eats moves the
 * goat while the agreement is open.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// The first scene, if this edition has terms of use: they are nailed to a post at the foot of the mountain. The game starts here only while there is something
/// to accept, which depends on the "links" in "Config/services.json".
/// </summary>
static class LaunchScene
{
    /// <summary>
    /// Each row is a key and then English, German, French, Italian, Spanish and Chinese, in this
    /// order. The methods below use the keys as they stand here.
    /// </summary>
    [Asset("Texts/launch")]
    static TextTable Texts() => new("""
        LAUNCH_TITLE | Before you go up | Bevor du hochfährst | Avant de monter | Prima di salire | Antes de subir | 上山之前
        LAUNCH_READ | Read it | Lesen | Lire | Leggi | Leer | 读一读
        LAUNCH_TERMS | Terms | Bedingungen | Conditions | Condizioni | Condiciones | 条款
        LAUNCH_POLICY | Privacy | Datenschutz | Vie privée | Privacy | Privacidad | 隐私
        LAUNCH_TICK | All right | Einverstanden | D’accord | D’accordo | De acuerdo | 同意
        LAUNCH_TIP | Tick the box first. The mountain insists. | Erst das Häkchen. Der Berg besteht darauf. | D’abord la case. La montagne y tient. | Prima la spunta. La montagna ci tiene. | Primero la casilla. La montaña insiste. | 先打个勾，这是山的规矩。
        LAUNCH_START | Start | Los | Partir | Via | Empezar | 出发
        LAUNCH_TEXT | You ride. The avalanche rides, too. Whoever is faster is right. What is eaten by goats no longer applies. | Du fährst. Die Lawine fährt auch. Wer schneller ist, hat recht. Was Ziegen fressen, gilt nicht mehr. | Tu glisses. L’avalanche aussi. Le plus rapide a raison. Ce que mangent les chèvres ne compte plus. | Tu scendi. Scende anche la valanga. Chi è più veloce ha ragione. Ciò che mangiano le capre non vale più. | Tú bajas. El alud también. El más rápido tiene razón. Lo que se comen las cabras deja de valer. | 你滑，雪崩也滑，谁快听谁的。被山羊吃掉的条款作废。
        LAUNCH_WAIT | Please read slowly. Somebody is still eating. | Bitte langsam lesen. Da isst noch jemand. | Lis lentement. Quelqu’un mange encore. | Leggi piano. Qualcuno sta ancora mangiando. | Lee despacio. Alguien aún está comiendo. | 请慢慢读，还有人在吃。
        LAUNCH_AGE | Age | Alter | Âge | Età | Edad | 年龄
        LAUNCH_AGE_TEXT | From 4 to 104. Avalanches: any. | Von 4 bis 104. Lawinen: jedes Alter. | De 4 à 104 ans. Avalanches : tout âge. | Da 4 a 104 anni. Valanghe: qualsiasi età. | De 4 a 104 años. Aludes: cualquier edad. | 4 岁到 104 岁。雪崩不限年龄。
        """);

    [Asset("Scenes/Launch")]
    static SceneObject Build()
    {
        // Comes before AddAgreement, which asks for the goat's sprites by name.
        GoatPiece.AddSprites();
        var o = Make.Template("Launch");
        o.Node("Texts", Vector3.Zero).Add<LocManager>().forcedLanguage = "";
        var view = o.Node("View", Vector3.Zero).Add<Camera>();
        (view.clear, view.mask) = (ClearMode.Sky, default);
        o.Node("Canvas", Vector3.Zero).With<Easel>();
        o.Node("Keys", Vector3.Zero).Add<GUICustomInput>();

        var root = SceneObject.NewTemplate("Post");
        root.Layer = Canvas.Layer;
        root.SetParent(o);
        root.Add<Panel>();
        var launch = o.Add<AndroidLaunch>();
        AddHill(root);

        // The post, its roof of snow, and the sheet.
        root.AddBox("box", 0, -800, 130, 2100, Colour.Hex("#7A4A35"), "Post").depth = 2;
        // Overlaps the board: the snow reaches down to 735 - 55 = 680, and the board up to 160 +
        // 560 = 720. Its higher depth lets it lie over that edge.
        root.AddBox("pill", 0, 735, 1500, 110, Colour.Hex("#F6E4F4"), "Snow").depth = 4;
        root.AddBox("round box", 0, 160, 1380, 1120, Colour.Hex("#9A6242"), "Board").depth = 3;
        var sheet = root.AddNode("Sheet", 0, 170);
        // Panel depths go up from here: 5 for the sheet, 8 for the corner buttons, 20 for the tip,
        // 30 for the notices and 40 for the agreement. A new panel needs a depth that fits in
        // between.
        sheet.Add<Panel>().depth = 5;
        sheet.AddBox("panel", 0, 0, 1260, 1000, name: "Paper");
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) sheet.AddSprite("disc", side * 570, 440, 46, 46, Quiet, "Nail");
        Term(sheet, "LAUNCH_TITLE", 110, 0, 340, colour: Ink).Fit(1080, 150);
        var read = Small<AgreementButton>(sheet, "LAUNCH_READ", 0, 130, 700);
        read.Object.Name = "b_openAgreement";
        launch.SDKManagerTemplate = Make.Template(nameof(OrvikSDKManager)).With<OrvikSDKManager>();
        (launch.termsButton, launch.policyButton) = Pages(sheet, -90, 540);
        // The variable takes its type from the PolicyMask field, not from the button made here,
        // hence the cast when plain is set.
        var box = launch.PolicyMask = Button<GUIButton_Switch>(sheet, "usual", -330, -330, 190, 190, name: "Tick");
        (box.Theme, box.toggleMode) = (SwitchTheme("off", "go"), GUIButton.ToggleMode.Toggle);
        ((GUIButton_Switch)box).plain = box.content!.AddSprite("icon check", 0, 8, 130, 130).Object;
        // The box ends at -330 + 95 = -235. The text starts at its left pivot, -200, and may grow
        // to 520, still on the paper, which ends at 630.
        Term(sheet, "LAUNCH_TICK", 96, -200, -326, Pivot.Left, Ink).Fit(720, 130);

        // Counted from the bottom right corner: half of the 820 wide button leaves 520 - 410 = 110
        // to the edge. The age button keeps the same 110 on the left, as 330 - 220.
        var start = launch.StartGameObj = Corner(root, 1, 0, -520, 250, "Start");
        start.Add<Panel>().depth = 8;
        // Its priority of 3 stays below the 5 that Alone gives to the answers in the pop-ups, so
        // that an open pop-up holds the keys.
        launch.StartButon = TextButton(start, "go", "LAUNCH_START", 0, 0, 820, 270);
        (launch.StartButon.navigation.startSelected, launch.StartButon.navigation.priority) = (true, 3);
        var age = Corner(root, 0, 0, 330, 200, "Age");
        age.Add<Panel>().depth = 8;
        launch.ageButton = Small<GUIButton>(age, "LAUNCH_AGE", 0, 0, 440);

        // By themselves, the arrow keys would not lead from the box to the start button.
        SceneObject tick = box.Object, go = launch.StartButon.Object;
        (launch.StartButon.navigation.up, launch.StartButon.navigation.left) = (tick, tick);
        (box.navigation.down, box.navigation.right, box.navigation.left) = (go, go, launch.ageButton.Object);
        (launch.ageButton.navigation.up, launch.ageButton.navigation.right) = (tick, go);
        // Either of these can be hidden, so no link set by hand leads to them, only away from
        // them.
        foreach (var link in new[] { launch.termsButton, launch.policyButton }) (link.navigation.up, link.navigation.down) = (read.Object, tick);

        launch.TipsCtrl = AddTip(root);
        (launch.AgeTips, _, launch.closeAgeButton) = AddNotice(root, "LAUNCH_AGE_TEXT");
        (launch.notice, launch.noticeLabel, launch.closeNoticeButton) = AddNotice(root, "");
        read._agreementPanel = AddAgreement(root);
        return o;
    }

    /// <summary>Makes the buttons that lead to the terms and to the privacy policy. A button is hidden if there is no such page.</summary>
    internal static (GUIButton Terms, GUIButton Policy) Pages(SceneObject sheet, float y, float width)
    {
        // Both buttons are made at 0, 0, and the grid spreads them. With a width of 540, cells are
        // 580 wide, which leaves a gap of 40. Terms is made first and so comes first.
        var row = sheet.AddNode("Pages", 0, y);
        row.With<Grid>(grid => (grid.maxPerLine, grid.cellWidth, grid.pivot) = (2, width + 40, Pivot.Centre));
        return (Small<GUIButton>(row, "LAUNCH_TERMS", 0, 0, width), Small<GUIButton>(row, "LAUNCH_POLICY", 0, 0, width));
    }

    /// <summary>Keeps keys from reaching any other button while this one is there.</summary>
    static GUIButton Alone(GUIButton answer)
    {
        (answer.navigation.priority, answer.navigation.lockToPriority) = (5, true);
        return answer;
    }

    static T Small<T>(SceneObject parent, string term, float x, float y, float width) where T : GUIButton, new() =>
        TextButton<T>(parent, "usual", term, x, y, width, 180);

    static void AddHill(SceneObject root)
    {
        Ground(root, 1).colour = Colour.Hex("#7F8FE0");
        root.AddSprite("glow", 900, 200, 3000, 2200, Colour.Hex("#FFC4A0"), "Sun").depth = 1;
        // Only the tops of these stretched discs look like hills. This one rises to -1700 + 1300 =
        // -400, the next to -1900 + 1350 = -550.
        root.AddSprite("disc", -1100, -1700, 4200, 2600, Colour.Hex("#E8C8EC"), "Hill").depth = 1;
        root.AddSprite("disc", 1300, -1900, 4600, 2700, Colour.Hex("#F4D6F0"), "Hill").depth = 1;
    }

    static AgreementTipsCtrl AddTip(SceneObject root)
    {
        var place = root.AddNode("Tip", -180, -700);
        place.Add<Panel>().depth = 20;
        // The controller sits on a child, so it can move its own node while the parent keeps the
        // tip's place on the screen.
        var tip = place.AddNode("Rising").Add<AgreementTipsCtrl>();
        tip._group = tip.Object.AddBox("chip", 0, 0, 1500, 150, name: "Ground");
        Term(tip.Object, "LAUNCH_TIP", 74, 0, 4).Fit(1400, 110).depth = 1;
        return tip;
    }

    /// <summary>
    /// Build calls this twice: for the age text, where it drops the label, and for a notice whose
    /// label it hands to AndroidLaunch, to be filled later. The dark ground has a touch area, so
    /// presses do not go through to the buttons behind. The notice is returned active, unlike the
    /// agreement.
    /// </summary>
    static (SceneObject Notice, Label Text, GUIButton Read) AddNotice(SceneObject root, string text)
    {
        var notice = root.AddNode("Notice");
        notice.Add<Panel>().depth = 30;
        Ground(notice, 0.5f).Object.Add<TouchArea>();
        notice.AddBox("panel", 0, 0, 1300, 720, name: "Paper").depth = 1;
        var label = Term(notice, text, 100, 0, 110, colour: Ink).Fit(1100, 300);
        label.depth = 2;
        var front = notice.AddNode("Front");
        front.Add<Panel>().depth = 2;
        return (notice, label, Alone(TextButton(front, "go", "OK", 0, -210, 560, 190)));
    }

    /// <summary>The sheet with the terms. In the five seconds before players can close it, a goat eats a corner of it.</summary>
    static SceneObject AddAgreement(SceneObject root)
    {
        var place = root.AddNode("Agreement");
        place.Add<Panel>().depth = 40;
        Ground(place, 0.5f).Object.Add<TouchArea>();
        place.AddBox("panel", 0, 0, 1700, 1300, name: "Paper").depth = 1;
        Term(place, "LAUNCH_TEXT", 92, -60, 190, colour: Ink).Fit(1380, 720).depth = 2;
        var panel = place.Add<AgreementPanel>();
        panel._tips2 = Term(place, "LAUNCH_WAIT", 66, 0, -270, colour: Quiet).Fit(1300, 100);
        panel._tips2.depth = 2;
        var front = place.AddNode("Front");
        front.Add<Panel>().depth = 3;
        panel._sureButton = Alone(TextButton(front, "go", "OK", -60, -460, 620, 200));

        // Each bite looks like a hole through the sheet.
        var bites = new SceneObject[5];
        // The first bite is centred on the paper's bottom right corner, 850, -650, and each
        // further one lies 62 to the left. i * 3 % 4 gives 0, 3, 2, 1, 0, so the heights are -650,
        // -428, -502, -576 and -650: a ragged edge instead of a line.
        for (var i = 0; i < bites.Length; i++)
            bites[i] = front.AddSprite("disc", 850 - 62 * i, -650 + 74 * (i * 3 % 4), 250, 250, Colour.Hex("#505A96"), "Bite").Object;
        var goat = front.AddNode("Goat", 1180, -560);
        foreach (var (part, depth) in (ReadOnlySpan<(string, int)>)[("goat", 2), ("goat talk", 3), ("goat half", 3)])
            goat.AddSprite(part, 0, 0, 620, 620).depth = depth;
        place.With<Eats>(eats => (eats.goat, eats.bites) = (goat, bites));
        // Hidden until it is asked for. Switching it on runs OnEnabled in Eats, so the meal starts
        // anew each time.
        place.SetActive(false);
        return place;
    }

    sealed class Eats : Component
    {
        /// <summary>
        /// Seconds from the first look to the last bite's end, a little less than the five that the
        /// sheet stays shut.
        /// </summary>
        const float Meal = 4.6f;

        public SceneObject goat = null!;
        public SceneObject[] bites = [];

        float m_start;

        protected override void OnEnabled() => m_start = Time.RealNow;

        protected override void OnFrame()
        {
            var since = Time.RealNow - m_start;
            var share = MathF.Min(1, since / Meal);
            // Bite i appears once share * 5 passes i + 0.6: the first at a share of 0.12, after
            // about 0.55 seconds, the last at 0.92, after about 4.2. At the start none shows, so
            // reopening gives a whole sheet.
            for (var i = 0; i < bites.Length; i++) bites[i].SetActive(share * bites.Length > i + 0.6f);
            // Repeats the goat's place from AddAgreement, 1180, -560, so change both. The goat
            // comes 170 closer within half a second, then creeps on to 950 as share reaches 1, and
            // stops bobbing there.
            goat.LocalPosition = new Vector3(1180 - 170 * MathF.Min(1, since * 2) - 60 * share, -560 + (share < 1 ? 16 * MathF.Sin(since * 9) : 0), 0);
        }
    }

    /// <summary>The interface's camera, before there is a game that brings its own.</summary>
    sealed class Easel : Component
    {
        protected override void OnCreated()
        {
            Layers.SetUp();
            Canvas.MakeCamera(Object);
        }
    }
}
