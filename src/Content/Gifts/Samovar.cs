/*
 * Builds the counter that offers four hot drinks: its cup pictures, its window, the samovar model,
 * the gurgling sound and the texts. AddCups registers an empty and a full sprite for each entry of
 * s_cups, and Build goes through the same list to lay out the cups and hand their sprites and
 * steam to GUIPiece_OrvikVideo. A cup's name therefore links its sprites, its slot in the piece's
 * buffs and its text. When the piece raises Served, Gurgles shakes the model that Figure makes and
 * plays the sound that Gurgle makes, while Steam moves the wisps above a cup by the clock.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The samovar that pours the drinks of a run: mint, cocoa, chilli, and one that nobody asks about.</summary>
static class Samovar
{
    /// <summary>
    /// The order is the order of piece.buffs and of the places on the counter, so moving an entry
    /// moves its cup in both. The name "blue" gives the sprites "cup blue" and "cup blue_active"
    /// and the text key BUFF_BLUE.
    /// </summary>
    static readonly (string Name, Colour Tea)[] s_cups = [("blue", Colour.Hex("#5FD6B4")), ("coin", Colour.Hex("#8C5436")), ("score", Colour.Hex("#F0523C")),
        ("max", Colour.Hex("#8E62DC"))];

    /// <summary>Keeps the cups from replacing other pictures of the same name: "coin" is also the picture of a coin.</summary>
    const string Prefix = "cup ";

    /// <summary>Adds a picture of each cup, empty and full.</summary>
    internal static void AddCups()
    {
        // Cup makes a new drawing on each call, and Paint changes the drawing it is called on. The
        // eye therefore ends up only on the full "max" cup, and the empty one gives nothing away.
        foreach (var (name, tea) in s_cups)
        {
            SpriteAtlas.Add(Prefix + name, Cup(null));
            var full = Cup(tea);

            // An eye: whatever is in this cup, it has noticed you.
            if (name == "max") full.Paint(Shape.Circle(0, 14, 8), Colour.White, Colour.White).Paint(Shape.Circle(2, 13, 4), DarkInk, DarkInk);
            SpriteAtlas.Add(Prefix + name + "_active", full);
        }

        // This cup is also the picture of a higher combo among the gifts of the next rank.
        SpriteAtlas.AddName("max_active", Prefix + "max_active");
        SpriteAtlas.Add("icon_back", new SpriteDrawing().Paint(Shape.Circle(0, 0, 46), Colour.Hex("#C9CCE8"), Colour.Hex("#B4B8DC")));
        SpriteAtlas.Add("icon_back_active", new SpriteDrawing().Paint(Shape.Circle(0, 0, 46), Colour.Hex("#FFE6A6"), Colour.Hex("#FFC25A")));
    }

    /// <summary>
    /// Paints from back to front: the handle, then the body over the handle's ends, then the band
    /// of tea. Null stands for an empty cup, whose band is a greyish blue instead of a tea colour.
    /// </summary>
    static SpriteDrawing Cup(Colour? tea)
    {
        Colour china = Colour.Hex("#FFFDF8"), shade = Colour.Hex("#CFD2EC");
        var cup = new SpriteDrawing()
            .Paint(Shape.Path("M22 4C40 8 40 -18 18 -20", 5), china, shade, 4, DarkInk)
            .Paint(Shape.Corners(7, -28, 14, 28, 14, 19, -26, -19, -26), china, shade, 4, DarkInk);
        return cup.Paint(Shape.Box(0, 13, 50, 9, 4), tea ?? Colour.Hex("#9CA1CC"), tea ?? Colour.Hex("#9CA1CC"));
    }

    // ---- the counter ----

    [Asset("Pieces/OrvikVideo")]
    static SceneObject Build()
    {
        GiftSigns.Add();
        var piece = Piece<GUIPiece_OrvikVideo>("GUIPiece_OrvikVideo", depth: 70);
        var root = piece.Object;
        Veil(root, 0.6f);
        var window = root.AddGroup("Counter", 0, 0, 2260, 1400).Object;
        piece.m_transition = PopWithFigure(window);
        var sheet = Sheet(window, 0, 0, 2260, 1400);
        // The sheet lies at -10 and the samovar's shadow at -9, so the shadow falls on the paper
        // and stays behind what has a higher depth.
        sheet.depth = -10;
        Term(window, "BUFF_TITLE", 120, 0, 565, colour: Ink).Fit(1880, 150);
        piece.atlasPrefix = Prefix;

        var ground = window.AddSprite("glow", -640, -385, 900, 200, Ink.WithAlpha(0.22f), "Shadow");
        ground.depth = -9;
        // Gurgles looks for the piece among the objects above it, so this node has to stay
        // somewhere below piece.Object. The model is about 3.24 units tall, so at a scale of 205
        // it rises some 660 units from its foot at -395.
        var pot = window.Node("Samovar", new(-640, -395, -300)).With<Gurgles>();
        (pot.LocalEulerAngles, pot.LocalScale) = (new(-8, 0, 0), new(205));
        pot.Place("Figures/samovar", Vector3.Zero, 24);
        // The pot is a mesh and has no sprite depth of its own, so it is given the shadow sprite
        // as the target for its place in the drawing order.
        pot.With<SetUIRenderQueue>(order => order.m_target = ground);

        piece.buffs = new GUIPiece_OrvikVideo.Buff[s_cups.Length];
        for (var i = 0; i < s_cups.Length; i++)
        {
            // Two cups to a row, with whole division choosing the row: cup 1 stands at (830, 300),
            // and cup 2 starts the second row at (270, -105). A fifth cup would open a third row
            // at -510, beside the buttons.
            var cup = window.AddNode("Cup", 270 + i % 2 * 560, 300 - i / 2 * 405);
            var buff = piece.buffs[i] = new()
            {
                cup = cup, back = cup.AddSprite("icon_back", 0, 30, 250, 250, name: "Saucer"),
                icon = cup.AddSprite(Prefix + s_cups[i].Name, 0, 40, 200, 200, name: "Cup")
            };
            buff.icon!.depth = 3;
            // Steam treats every child of this node as a wisp and needs a Sprite on it, so nothing
            // else should be added below. The spacing of 42 is repeated in Steam, which overwrites
            // these positions and alphas. Depth 4 puts the wisps in front of the cup's 3 and
            // behind the text's 5. The node starts switched off and is handed to the piece as
            // buff.effect.
            buff.effect = cup.AddNode("Steam", 0, 150).With<Steam>();
            for (var wisp = 0; wisp < 3; wisp++) buff.effect.AddSprite("glow", (wisp - 1) * 42, 0, 70, 130, Colour.White.WithAlpha(0.8f), "Wisp").depth = 4;
            buff.effect.SetActive(false);

            // The cup's text is in front of the steam from the cup below.
            Term(cup, "BUFF_" + s_cups[i].Name.ToUpperInvariant(), 76, 0, -170, colour: Quiet).Fit(530, 165).depth = 5;
        }

        var buy = piece.m_AndroidGoinButton = Button<GUIButton>(window, "buy", -640, -555, 860, 210, name: "Buy");
        piece.m_AndroidSprite = buy.sprite;
        piece.m_AndroidPriceRow = buy.content!.AddNode("Price");
        piece.m_AndroidGoinSprite = piece.m_AndroidPriceRow.AddSprite("gui_icon_coin", -110, 8, 118, 118, name: "Money");
        piece.m_AndroidGoinLabel = piece.m_AndroidPriceRow.AddLabel("", 130, 70, 8, name: "Amount").Fit(280, 150);
        // This label covers the same part of the button as the price row, so the two are readable
        // only one at a time.
        piece.m_AndroidCoinDescribe2 = buy.content!.AddLabel("", 66, 0, 8, name: "Why not").Fit(780, 150);
        buy.navigation.priority = 1;
        piece.m_GOButton = TextButton(window, "go", "GO", 550, -535, 860, 250);
        piece.m_GOButton.navigation.priority = 3;
        piece.closeButton = IconButton(window, "usual", "icon cross", 1060, 640, 200, isRound: true);
        piece.closeButton.soundType = ButtonSoundType.Back;
        piece.closeButton.navigation.priority = -1;
        return root;
    }

    /// <summary>Makes the samovar gurgle and shake whenever it serves a drink.</summary>
    sealed class Gurgles : Component
    {
        const float Length = 0.7f;

        GUIPiece_OrvikVideo? m_piece;
        float m_left;

        /// <summary>
        /// Subscribing here and unsubscribing in OnDisabled keeps exactly one subscription while
        /// the samovar is enabled. Without the second half, opening the counter again would make
        /// one drink gurgle twice. The piece is looked up once and kept; if none is found, the
        /// samovar simply stands still.
        /// </summary>
        protected override void OnEnabled()
        {
            m_piece ??= Object.GetAbove<GUIPiece_OrvikVideo>();
            if (m_piece is not null) m_piece.Served += Shake;
        }

        protected override void OnDisabled()
        {
            if (m_piece is not null) m_piece.Served -= Shake;
        }

        /// <summary>
        /// Sets the time left rather than adding to it, so a second drink during a shake starts the
        /// shake afresh. Without a SoundManager the samovar still shakes, only silently.
        /// </summary>
        void Shake()
        {
            m_left = Length;
            SoundManager.Instance?.PlaySound(SoundTemplates.Load("samovar"), SoundGroup.UI);
        }

        protected override void OnFrame()
        {
            // The swing fades with the time left: at most 5 degrees at the start, at most 2.5 with
            // 0.35 seconds to go. At zero both factors are zero, so it comes to rest exactly
            // upright. The tilt of -8 is written again in each frame and has to match the one set
            // in Build.
            m_left = MathF.Max(0, m_left - Time.RealDelta);
            Object.LocalEulerAngles = new(-8, 0, 5 * MathF.Sin(m_left * 60) * m_left / Length);
        }
    }

    sealed class Steam : Component
    {
        protected override void OnFrame()
        {
            for (var i = 0; i < Object.ChildCount; i++)
            {
                // Runs from 0 to 1 in about 1.67 seconds, with each wisp 0.37 of a round ahead of
                // the one before. A wisp rises from -20 to 70 and then jumps back down, but its
                // alpha follows half a sine wave and is zero at both ends, so the jump is not
                // seen. Halfway up, at 25, it is at its full 0.8.
                var share = (Time.RealNow * 0.6f + i * 0.37f) % 1;
                Object[i].LocalPosition = new((i - 1) * 42 + 12 * MathF.Sin(share * 6), share * 90 - 20, 0);
                Object[i].Get<Sprite>()!.Alpha = 0.8f * MathF.Sin(share * MathF.PI);
            }
        }
    }

    /// <summary>The samovar. It has been dropped, more than once, and has carried on.</summary>
    [Asset("Figures/samovar")]
    static SceneObject Figure() => Make.Template("samovar").Mesh(m =>
    {
        Colour copper = Colour.Hex("#E89A4C"), light = Colour.Hex("#FFC074"), dark = Colour.Hex("#A85E3A"), china = Colour.Hex("#F6F0FF");
        m.Limb(Vector3.Zero, new(0, 0.16f, 0), 0.9f, 0.8f, dark, 14);
        m.Limb(new(0, 0.16f, 0), new(0, 0.5f, 0), 0.5f, 0.44f, copper, 14);
        m.Limb(new(0, 0.5f, 0), new(0, 0.92f, 0), 0.62f, 0.96f, light, 14);
        m.Boulder(new(0, 1.36f, 0), new(1.04f, 0.78f, 1.04f), copper, 8, 8, 14, 0.05f);
        // The belt's radius of 1.07 is just more than the belly's 1.04. Any narrower than the
        // belly and it would vanish inside it.
        m.Limb(new(0, 1.3f, 0), new(0, 1.42f, 0), 1.07f, 1.07f, dark, 14);
        m.Limb(new(0, 2, 0), new(0, 2.18f, 0), 0.76f, 0.62f, light, 14);
        m.Limb(new(0, 2.18f, 0), new(0, 2.52f, 0), 0.34f, 0.3f, dark, 10);

        // The pot on its head, and a dent that nobody admits to.
        m.Boulder(new(0, 2.78f, 0), new(0.46f, 0.34f, 0.46f), china, 2, 6, 11, 0);
        m.Limb(new(0.36f, 2.72f, 0), new(0.72f, 3.02f, 0), 0.11f, 0.07f, china, 7);
        m.Boulder(new(0, 3.14f, 0), new(0.1f), Palette.Coat, 1, 5, 8, 0);
        // The dent is no hollow but a flat dark lump, centred almost exactly on the surface of the
        // belly. If the belly changes its size or place, this has to move along with it.
        m.Boulder(new(-0.52f, 1.62f, -0.82f), new(0.3f, 0.24f, 0.1f), dark, 4, 5, 8, 0.05f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Limb(new(side * 0.98f, 1.66f, 0), new(side * 1.36f, 1.78f, 0), 0.08f, 0.08f, dark, 6);
            m.Limb(new(side * 1.36f, 1.78f, 0), new(side * 1.34f, 1.3f, 0), 0.1f, 0.1f, Palette.Dark, 6);
        }

        // The tap, and a cup below it.
        m.Limb(new(0, 0.94f, -0.84f), new(0, 0.94f, -1.34f), 0.09f, 0.09f, Palette.Dark, 6);
        m.Limb(new(0, 1.1f, -1.3f), new(0, 0.76f, -1.3f), 0.1f, 0.1f, Palette.Dark, 6);
        m.Box(new(0, 1.16f, -1.3f), new(0.56f, 0.12f, 0.12f), Palette.Coat);
        m.Limb(new(0, 0, -1.3f), new(0, 0.04f, -1.3f), 0.36f, 0.4f, china, 12);
        m.Limb(new(0, 0.04f, -1.3f), new(0, 0.34f, -1.3f), 0.17f, 0.27f, china, 12);
        // The drink is a thin disc that ends 0.01 above the rim, as it would be hidden inside the
        // solid cup otherwise.
        m.Limb(new(0, 0.34f, -1.3f), new(0, 0.35f, -1.3f), 0.22f, 0.22f, dark, 12);
    });

    [Asset("Sounds/samovar")]
    static Sound Gurgle() => Track.Cook("samovar", 1.1f, -21, t =>
    {
        // Nine rising bubbles start about 0.07 seconds apart, with their start and pitch varied by
        // a hash of their number. The hiss overlaps the last of them and ends at 1.0, inside the
        // track's 1.1 seconds.
        for (var i = 0; i < 9; i++)
            t.Tone(i * 0.07f + 0.02f * FacetMesh.Hash(i), 0.09f, 210 + 60 * FacetMesh.Hash(i, 2), 430 + 90 * FacetMesh.Hash(i, 3), 0.4f, Wave.Sine, 0.004f, 5);
        t.Noise(0.5f, 0.5f, 2600, 4200, 0.14f, 0.4f, 0.1f, 3);
    });

    /// <summary>
    /// Build forms the keys from the names in s_cups with ToUpperInvariant, so a new cup needs a
    /// row here. The invariant form matters for "coin": under Turkish rules its i would become a
    /// dotted capital, and BUFF_COIN would not be found.
    /// </summary>
    [Asset("Texts/samovar")]
    static TextTable Texts() => new("""
        BUFF_TITLE | A hot surprise before you go? | Eine heiße Überraschung vor der Fahrt? | Une surprise bien chaude avant de partir ? | Una sorpresa calda prima di partire? | ¿Una sorpresa calentita antes de salir? | 出发前来杯惊喜热饮？
        BUFF_BLUE | Mint: blue flames | Minze: blaue Flammen | Menthe : flammes bleues | Menta: fiamme blu | Menta: llamas azules | 薄荷：蓝色火焰
        BUFF_COIN | Cocoa: double coins | Kakao: doppelte Münzen | Cacao : pièces doublées | Cacao: monete doppie | Cacao: monedas dobles | 可可：双倍金币
        BUFF_SCORE | Chilli: more points | Chili: mehr Punkte | Piment : points en plus | Peperoncino: più punti | Picante: más puntos | 辣椒：更多得分
        BUFF_MAX | Do not ask. | Frag nicht. | Ne demande pas. | Non chiedere. | No preguntes. | 别问。
        BUFF_ALL | That is all there is | Mehr gibt es nicht | Il n’y a rien d’autre | Non c’è altro | No hay nada más | 已拥有全部效果
        BUFF_VIDEO | One for a film | Eine für einen Film | Une contre un film | Una per un filmato | Una por un vídeo | 获得免费祝福
        BUFF_VIDEO_NONE | No films left | Kein Film mehr da | Plus de film | Niente più filmati | No quedan vídeos | 现在没有了
        BUFF_VIDEO_AGAIN | Another one | Noch eine | Encore une | Un’altra | Otra más | 再来一次
        MAP_AD_LOADING | All four cups are full. | Alle vier Tassen sind voll. | Les quatre tasses sont pleines. | Tutte e quattro le tazze sono piene. | Las cuatro tazas están llenas. | 四个杯子都满了。
        NOVIDEO_TIP_BUFF | The projector is frozen. | Der Projektor ist eingefroren. | Le projecteur a gelé. | Il proiettore è congelato. | El proyector se ha congelado. | 放映机冻住了。
        """);
}
