/*
 * Builds the purse in the corner of the hub, the dialog for an empty purse, and the effects and
 * texts that go with them. Purse and Empty are reached by their asset paths; they create the
 * objects and fill the fields of a GUIPiece component, which gets the labels, sounds and effects
 * to work with. Purse loads the glints by path, too, so these paths must match the attributes
 * further down. Counter is open to other classes, and Moth is the one part here that moves by
 * itself, frame by frame. Sprites have to be in the atlas before anything names them.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The purse, and what it says when it is empty.</summary>
static class ShopPieces
{
    /// <summary>A dark button, with a ring while it is selected. The ring is one of the <see cref="ShopSprites"/>.</summary>
    public static readonly GUIButtonTheme Chip = new("chip")
    {
        pressedContentOffset = Vector2.Zero,
        normalSpriteName = "chip", pressedSpriteName = "chip", normalFocusedSpriteName = "chip focused", pressedFocusedSpriteName = "chip focused",
    };

    /// <summary>One row at the upper right: coins, tokens, stars. Each of the three opens the shop.</summary>
    [Asset("Pieces/HubCoinCount")]
    static SceneObject Purse()
    {
        // Comes before the counters, since their theme names a ring that is one of these sprites.
        ShopSprites.Add();
        var piece = Piece<GUIPiece_HubCoinCount>("HubCoinCount");
        // The chips are placed by their middles and run to the left from the corner. Coins cover
        // -1020 to -640, tokens -625 to -325 and stars -310 to -20, which leaves gaps of 15. A
        // wider chip needs its neighbours moved.
        var row = Corner(piece.Object, 1, 1, -40, -95, "Purse").AddNode("Row");
        Slide(row, 0, 300);
        (piece.button, piece.coinCountLabel, piece.outOfCoinsPunchPivot) = Counter(row, "gui_icon_coin", -830, 380);
        (piece.tokenButton, piece.tokenCountLabel, piece.outOfTokensPunchPivot) = Counter(row, "gui_icon_token", -475, 300);
        (piece.starCountButton, piece.starCountLabel, _) = Counter(row, "star", -165, 290);
        (piece.defaultCoinPack, piece.defaultTokenPack, piece.defaultStarPack) =
            (AssetStore.Load<Item>("Items/product/coins"), AssetStore.Load<Item>("Items/product/tokens"), AssetStore.Load<Item>("Items/challenge_star/1"));
        // Hangs on the punch nodes that the counters have just returned, so the order matters. For
        // stars that node is dropped, and they get neither sparks nor a gain label.
        piece.coinRainParticles = Sparks(piece.outOfCoinsPunchPivot, "#FFF0B0", "#FFBE34");
        piece.tokenRainParticles = Sparks(piece.outOfTokensPunchPivot, "#F2FCFF", "#6FD3E8");
        (piece.effectWidget, piece.tokenEffectWidget) = (piece.coinCountLabel, piece.tokenCountLabel);
        (piece.coinCountIncreaseEffect, piece.tokenCountIncreaseEffect) =
            (AssetStore.Load<FXEmissionController>("Effects/purse_coins"), AssetStore.Load<FXEmissionController>("Effects/purse_tokens"));
        piece.outOfCoinsSound = piece.outOfTokensSound = SoundTemplates.Load("back");
        piece.coinCountIncreaseSound = piece.tokenCountIncreaseSound = SoundTemplates.Load("chain");
        (piece.addedCoinsLabel, piece.addedCoinsMoveOffsetPivot, piece.addedCoinsPunchPivot) = Gain(piece.outOfCoinsPunchPivot);
        (piece.addedTokensLabel, piece.addedTokensMoveOffsetPivot, piece.addedTokensPunchPivot) = Gain(piece.outOfTokensPunchPivot);
        (piece.addedCoinsLabelOffset, piece.addedTokensLabelOffset) = (new(-150, -130), new(-150, -130));
        (piece.addedCoinsMoveOffset, piece.addedTokensMoveOffset) = (new(0, -40), new(0, -40));
        return piece.Object;

        // Sparks fall out of a counter while money is leaving it.
        static ParticleSystem Sparks(SceneObject counter, string from, string to)
        {
            // The particle system is only within reach inside the callback, so this local carries
            // it out. That rests on Particles running the callback before it returns.
            ParticleSystem? sparks = null;
            counter.Particles("Sparks", new(0, -40, 0), p =>
            {
                // Emission starts switched off, and the system is handed to the piece. At 24 a
                // second and at most 0.9 seconds of life, about 22 sparks are alive at once, so
                // the limit of 30 is not reached.
                p.shape = ParticleShape.Lump; p.realTime = true; p.rate = 24; p.maxParticles = 30; p.lifetime = (0.4f, 0.9f); p.Emission = false;
                p.size = (10, 26); p.scale = (1, 1, 0); p.box = new(240, 20, 1);
                p.direction = -Vector3.UnitY; p.spread = 40; p.speed = (60, 260); p.gravity = 700; p.spin = 300;
                (p.startColour, p.endColour) = (Colour.Hex(from), Colour.Hex(to));
                sparks = p;
            });
            return sparks!;
        }

        // "+200" drifts out below the balance.
        static (Label Label, SceneObject Way, SceneObject Punch) Gain(SceneObject counter)
        {
            // Two nodes, one to drift and one to punch, so that the two movements do not overwrite
            // each other.
            var way = counter.AddNode("Gain");
            var punch = way.AddNode("Punch");
            return (punch.AddLabel("", 84, 0, 0, Pivot.Left, Sun, "Added").Outline(16), way, punch);
        }
    }

    /// <summary>Adds a number that opens the shop when clicked. With keys or a game pad it is never selected first, only on purpose.</summary>
    internal static (GUIButton Button, Label Count, SceneObject Punch) Counter(SceneObject row, string icon, float x, float width)
    {
        // The chip sits at zero inside a node that carries the position, so a punch scales it
        // about its own middle.
        var punch = row.AddNode(icon, x, 0);
        var chip = punch.AddBox("chip", 0, 0, width, 118, name: "Chip");
        chip.Object.Add<TouchArea>();
        var button = chip.Object.Add<GUIButton>();
        button.navigation.priority = -1;
        (button.sprite, button.Theme) = (chip, Chip);
        button.content = chip.Object.AddNode("Content");
        // Everything is measured from the left edge. On a chip 380 wide the icon covers -176 to
        // -80, and the number starts at -68 and may reach 162, which is 28 short of the right
        // edge.
        button.content.AddSprite(icon, -width / 2 + 62, 0, 96, 96);
        return (button, chip.Object.AddLabel("", 70, -width / 2 + 122, 0, Pivot.Left, name: "Count").Fit(width - 150, 96), punch);
    }

    /// <summary>Sparks around the purse when coins have come in.</summary>
    [Asset("Effects/purse_coins")]
    static SceneObject MoreCoins() => Glint("purse_coins", "#FFF0B0", "#FFBE34");

    [Asset("Effects/purse_tokens")]
    static SceneObject MoreTokens() => Glint("purse_tokens", "#F2FCFF", "#6FD3E8");

    /// <summary>
    /// Both glints are the same apart from name and colours, and the colours are those of the
    /// sparks in the purse.
    /// </summary>
    static SceneObject Glint(string name, string from, string to) => Make.Template(name, Canvas.Layer)
        .With<FXEmissionController>(glint => glint.autoDisableDelay = 0.15f).Particles("glint", new(90, 0, 0), p =>
    {
        // Here the limit sets the amount: at 160 a second, 30 sparks are out after about 0.19
        // seconds, before the first can die at 0.3. After that, new ones have to wait for old ones
        // to go.
        p.shape = ParticleShape.Lump; p.realTime = true; p.rate = 160; p.maxParticles = 30; p.lifetime = (0.3f, 0.7f);
        p.size = (12, 32); p.scale = (1, 1, 0); p.box = new(240, 60, 1); p.spread = 180; p.speed = (80, 420); p.drag = 1.5f; p.spin = 300;
        (p.startColour, p.endColour) = (Colour.Hex(from), Colour.Hex(to));
    });

    // ---- not enough money ----

    [Asset("Pieces/HubGetCoins")]
    static SceneObject Empty()
    {
        // Draws "empty purse" and "moth wing", which are named below.
        AddEmptyPurse();
        var piece = Piece<GUIPiece_HubGetCoins>("HubGetCoins", depth: 90);
        var root = piece.Object;
        // The veil belongs to the root and Pop gets only the dialog, so the veil takes no part in
        // the dialog's movement.
        Veil(root);
        var dialog = root.AddGroup("Dialog", 0, -60, 1400, 900).Object;
        Pop(dialog);
        Sheet(dialog, 0, 0, 1400, 900);
        // Reaches from 170 to 690, while the sheet ends at 450, so the purse stands out 240 above
        // it.
        dialog.AddSprite("empty purse", 0, 430, 520, 520, name: "Purse").depth = 1;
        // The node has its place before the component is added, because Moth takes that place as
        // its home.
        var moth = dialog.AddNode("Moth", 60, 560).With<Moth>();
        // Left before right, and both before the body: Moth flaps its children 0 and 1 and mirrors
        // the first. A node added ahead of them would flap in place of a wing.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var wing = moth.AddNode(side < 0 ? "Left" : "Right");
            wing.AddSprite("moth wing", 0, 0, 130, 130).depth = 4;
            wing.LocalScale = new(side, 1, 1);
        }
        moth.AddSprite("pill", 0, 4, 20, 74, Colour.Hex("#8A7466"), "Body").depth = 5;
        piece.messageLabel = dialog.AddLabel("", 92, 0, 95, colour: Ink, name: "Message").Fit(1200, 150);
        piece.hintLabel = dialog.AddLabel("", 70, 0, -50, colour: Quiet, name: "Hint").Fit(1200, 150);
        piece.cancelButton = TextButton(dialog, "go", "SHOP_BE_BACK", 0, -275, 860);
        piece.showSounds = [SoundTemplates.Load("purse_empty")];
        return root;
    }

    /// <summary>The moth that flies out of the empty purse.</summary>
    sealed class Moth : Component
    {
        /// <summary>
        /// Seconds in the air. With the 0.7 seconds of waiting, the moth has arrived after 5.2.
        /// </summary>
        const float Flight = 4.5f;

        Vector3 m_home;
        float m_time;

        /// <summary>
        /// Read only once. In OnEnabled it would be wrong, as the moth may still be where the last
        /// flight ended.
        /// </summary>
        protected override void OnCreated() => m_home = Object.LocalPosition;

        /// <summary>
        /// Starts the flight anew whenever the dialog is shown again.
        /// </summary>
        protected override void OnEnabled() => m_time = 0;

        protected override void OnFrame()
        {
            m_time += Time.RealDelta;

            // First the moth wonders what the light is.
            var t = Math.Clamp((m_time - 0.7f) / Flight, 0, 1);
            // In the air the wings beat about five times a second, between 0.1 and 1; before and
            // after they only breathe, between 0.7 and 0.9. The value stays above zero, so a wing
            // never turns inside out.
            var flap = t is > 0 and < 1 ? 0.55f + 0.45f * MathF.Sin(m_time * 34) : 0.8f + 0.1f * MathF.Sin(m_time * 5);
            for (var i = 0; i < 2; i++) Object[i].LocalScale = new(i == 0 ? -flap : flap, 1, 1);
            // Height grows evenly and the way to the right with the square, so the moth first
            // rises and then drifts off. The wobble is multiplied by t, so there is no jump at the
            // start. Halfway, the moth is about (435, 469) from home, and at the end about (1356,
            // 969).
            Object.LocalPosition = m_home + new Vector3(1500 * t * t + 150 * t * MathF.Sin(t * 17), 900 * t + 90 * t * MathF.Sin(t * 26), 0);
            Object.LocalEulerAngles = new(0, 0, -25 * t + 12 * MathF.Sin(m_time * 3));
        }
    }

    /// <summary>Draws an empty purse, wide open, and a wing of the moth that flies out of it.</summary>
    static void AddEmptyPurse()
    {
        // The purse answers for the wing as well, as both are added together.
        if (SpriteAtlas.Has("empty purse")) return;
        Colour leather = Colour.Hex("#C87E54"), shade = Colour.Hex("#94524A"), gold = Colour.Hex("#FFC24A"), ember = Colour.Hex("#E0902A"),
            inside = Colour.Hex("#4A2440"), deep = Colour.Hex("#1E1230");

        // The two halves of the frame: the one at the back is bent upwards, the one in front downwards.
        const string frame = "A0 1.4 36.6 36.6 163 17A0 57 57 57 -52 -128";
        // Painted from back to front: leather, folds, the dark inside, then the metal. The inside
        // and the metal use the same frame path, so that they always meet.
        SpriteAtlas.Add("empty purse", new SpriteDrawing()
            .Paint(Shape.Filled("A0 -11 45 31 137 403", 2), leather, shade, 3, ScreenKit.DarkInk)
            .Paint(Shape.Path("M-20 -10C-25 -15 -27 -21 -27 -27M-7 -13C-9 -19 -9 -25 -9 -31M7 -13C9 -19 9 -25 9 -31M20 -10C25 -15 27 -21 27 -27", 1.2f),
                shade, shade)
            .Paint(Shape.Filled(frame, 2), deep, inside)
            .Paint(Shape.Path(frame + "L-35 12", 3.2f), gold, ember, 2.5f, ScreenKit.DarkInk)
            .Paint(Shape.Circle(-5, 43, 5), gold, ember, 2.5f, ScreenKit.DarkInk).Paint(Shape.Circle(5, 3, 5), gold, ember, 2.5f, ScreenKit.DarkInk));
        // Lies right of zero, with its root at the middle. That is why scaling x folds the wing
        // towards the body, and a negative scale makes the left one.
        SpriteAtlas.Add("moth wing", new SpriteDrawing()
            .Paint(Shape.Filled("M0 -4C10 30 44 40 46 22C48 8 24 -2 0 -4", 2).And(Shape.Filled("M0 -4C20 -2 34 -14 26 -28C18 -36 4 -22 0 -4", 2)),
                Colour.Hex("#F6E6C8"), Colour.Hex("#D8B894"), 2.5f, ScreenKit.DarkInk)
            .Paint(Shape.Circle(30, 20, 6), Colour.Hex("#B48A6C"), Colour.Hex("#B48A6C")));
    }

    /// <summary>
    /// The first column is the key; then come English, German, French, Italian, Spanish and
    /// Chinese, the order of the languages in SettingRows. {0} is filled in later and has to stay
    /// in each language.
    /// </summary>
    [Asset("Texts/purse")]
    static TextTable Texts() => new("""
        COIN_NOT_ENOUGH | You don’t have enough coins. | Du hast nicht genug Münzen. | Tu n’as pas assez de pièces. | Non hai abbastanza monete. | No tienes monedas suficientes. | 金币不足。
        COINS_MISSING | Coins still needed: {0} | Fehlende Münzen: {0} | Pièces manquantes : {0} | Monete mancanti: {0} | Monedas que faltan: {0} | 还差 {0} 枚金币。
        TOKENS_MISSING | Tokens still needed: {0} | Fehlende Marken: {0} | Jetons manquants : {0} | Gettoni mancanti: {0} | Fichas que faltan: {0} | 还差 {0} 枚代币。
        SHOP_ONLY_A_MOTH | And now the moth has left, too. | Und jetzt ist auch noch die Motte weg. | Et maintenant, même la mite est partie. | E adesso se n’è andata anche la tarma. | Y ahora se ha ido hasta la polilla. | 现在连飞蛾也走了。
        COINS_FOR_TOKENS | The shop sells coins for tokens. | Im Laden gibt es Münzen für Marken. | La boutique vend des pièces contre des jetons. | Il negozio vende monete in cambio di gettoni. | En la tienda hay monedas a cambio de fichas. | 商店里可以用代币换金币。
        SHOP_BE_BACK | I’ll be back | Ich komme wieder | Je reviendrai | Tornerò | Volveré | 我会回来的
        """);
}
