/*
 * Builds the strip of seats at the top of the screen, with the score, name, placement and speech
 * bubble of each player. Strip makes the rope and a list that is filled from the MatchSeat
 * template, and MatchSeat in turn holds a list of Lamp. The templates hand their parts to the row
 * and piece components, which set the contents during a match. Small components do the rest on
 * each frame by looking at the live pieces: they centre the seats, show the aiming keys, fade the
 * names, flicker and place the bubbles. The winner's effect is a template of its own, moved by
 * Sparks.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The players hang from the lift's rope along the upper edge of the screen, each in their own seat. Anyone who knows the bench in the lobby understands this at
// once.
static partial class MatchPieces
{
    /// <summary>
    /// The cable and the list of seats both use RopeBelowEdge, so the seats stay on the rope if it
    /// is moved.
    /// </summary>
    const float RopeBelowEdge = 24, LampStep = 45;

    /// <summary>
    /// These names have to match the ones that AddCups puts into the atlas, in the order of the
    /// places from first to last.
    /// </summary>
    public static readonly List<string> Cups = ["cup 1", "cup 2", "cup 3", "cup 4"];

    /// <summary>
    /// MatchSeat and Lamp both call this, as either may be built first. MatchSprites.Add comes
    /// before the check because it has a check of its own, and the seat needs its crown, hat and
    /// connection sign. After the first call, "lift seat" is in the atlas and the rest is skipped.
    /// </summary>
    public static void AddStripSprites()
    {
        MatchSprites.Add();
        if (SpriteAtlas.Has("lift seat")) return;
        Colour iron = Colour.Hex("#4E3B58"), plank = Colour.Hex("#B8694C"), plankLight = Colour.Hex("#E0A070");
        var back = new SpriteDrawing(240, 250).Paint(Shape.Path("M-104 -112L-104 42L-62 108L62 108L104 42L104 -112", 9), iron, iron)
            .Paint(Shape.Path("M0 108L0 128", 11), iron, iron);
        // Three planks, 44 high and 54 apart, which leaves gaps of 10 between them for the frame
        // to show through.
        foreach (var y in (ReadOnlySpan<float>)[36, -18, -72]) back.Paint(Shape.Box(0, y, 186, 44, 7), plankLight, plank, 4, iron);
        SpriteAtlas.Add("lift seat", back);
        SpriteAtlas.Add("lift seat front", new SpriteDrawing(264, 46)
            .Paint(Shape.Box(0, 0, 256, 40, 12), Colour.Hex("#F0B484"), Colour.Hex("#C67C50"), 5, iron));
        SpriteAtlas.Add("lamp socket", new SpriteDrawing().Paint(Shape.Circle(0, 0, 44), DarkInk, DarkInk)
            .Paint(Shape.Circle(0, 0, 33), Colour.Hex("#4A57A8"), Colour.Hex("#38438C")));
        // Plain white, so that the colour comes from the sprite that draws it, as Lamp does with
        // Sun.
        SpriteAtlas.Add("lamp lit", new SpriteDrawing().Paint(Shape.Circle(0, 0, 35), Colour.White, Colour.White));
        AddCups();
    }

    /// <summary>Adds a cup for each of the four places.</summary>
    static void AddCups()
    {
        // Has no check for sprites that exist already: it relies on the one in AddStripSprites,
        // its caller.
        Colour gold = Colour.Hex("#FFD257"), goldLow = Colour.Hex("#F09628"), rim = Colour.Hex("#B86A1A"), tin = Colour.Hex("#E4E8FA"),
            tinLow = Colour.Hex("#A7AFDA"), tinRim = Colour.Hex("#6C74AC");
        SpriteAtlas.Add("cup 1", new SpriteDrawing().Paint(Shape.Path("M-24 26A-28 10 17 16 60 300M24 26A28 10 17 16 -120 120", 5), goldLow, goldLow, 3, rim)
            .Paint(Shape.Filled("M-27 36L27 36C27 4 14 -8 6 -12L6 -24L20 -30L20 -38L-20 -38L-20 -30L-6 -24L-6 -12C-14 -8 -27 4 -27 36", 3), gold, goldLow, 4,
                rim));

        // A mug, an egg cup and a thimble. Their numbers say that they are prizes.
        SpriteAtlas.Add("cup 2", new SpriteDrawing().Paint(Shape.Path("A22 0 18 17 -90 90", 6), Colour.Hex("#5A78E6"), Colour.Hex("#5A78E6"), 4, Ink)
            .Paint(Shape.Box(-8, 0, 60, 68, 9), Colour.Hex("#8FB4FF"), Colour.Hex("#5A78E6"), 4, Ink).Paint(Shape.Box(-8, 0, 60, 44), Paper, Paper)
            .Paint(Shape.Path("M-18 8C-17 20 3 19 2 7C1 -1 -14 -8 -18 -15L3 -15", 4.5f), Ink, Ink));
        SpriteAtlas.Add("cup 3", new SpriteDrawing()
            .Paint(Shape.Filled("M-30 40L30 40C31 4 14 -12 5 -15L5 -28L20 -38L-20 -38L-5 -28L-5 -15C-14 -12 -31 4 -30 40", 3), tin, tinLow, 4, tinRim)
            .Paint(Shape.Path("M-10 32L10 32L-1 19C15 20 13 0 -1 1C-6 1 -9 3 -11 6", 4.5f), Ink, Ink));
        SpriteAtlas.Add("cup 4", new SpriteDrawing().Paint(Shape.Polygon(5, new(-18, 31), new(18, 31), new(25, -31), new(-25, -31)), tin, tinLow, 4, tinRim)
            .Paint(Shape.Path("M3 24L-12 1L14 1M6 11L6 -11", 4.5f), Ink, Ink).Paint(Shape.Path("M-24 -24L24 -24", 2), tinRim, tinRim));
    }

    [Asset("Pieces/GameNetPoints")]
    static SceneObject Strip()
    {
        // The panels inside the seats count from this depth: the placement has 45 and the speech
        // bubble 46, so both lie in front of the seats, including those of the neighbours.
        var piece = Piece<GUIPiece_GameNetPoints>("GUIPiece_GameNetPoints", depth: 44);
        var top = Corner(piece.Object, 0.5f, 1, 0, 0, "Top");
        var rope = top.AddGroup("Rope").Object;
        Slide(rope, 0, 520);
        rope.AddBox("pill", 0, -RopeBelowEdge, 6000, 17, Colour.Hex("#3A2C50"), "Cable");
        piece.nameTransition = Hidden(Fade(rope.AddGroup("Names").Object));
        piece.playerPointsList = rope.AddNode("Seats", 0, -RopeBelowEdge)
            .AddList("Elements/MatchSeat", GUIElementList.Alignment.Custom, count: Blackboard.MAX_PLAYERS);
        // With custom alignment, the distance between seats is this offset. InTheMiddle reads it
        // back to work out the width of the row, so a change here keeps the seats centred.
        piece.playerPointsList.elementOffset = new(piece.playerSpacingNormal, 0, 0);
        piece.playerPointsList.Object.With<InTheMiddle>();
        return piece.Object;
    }

    /// <summary>Centres the seats, however many there are; in a narrow window a little to the left, as the pause button needs room at the right.</summary>
    sealed class InTheMiddle : Component
    {
        /// <summary>From this width on, the pause button has room beside the centred seats.</summary>
        const float Roomy = 3070;

        /// <summary>
        /// Runs on each frame, since both the number of seats and the width of the window can
        /// change.
        /// </summary>
        protected override void OnAfterFrame()
        {
            // An empty list is left alone: with a count of 0, the sum below would move it by half
            // a step to the wrong side.
            if (Object.Get<GUIElementList>() is not { ElementCount: > 0 } list) return;
            var middle = Canvas.Width < Roomy ? -120 : 0;
            // The list starts at its first seat, so it moves left by half the distance between
            // first and last. With four seats 300 apart, that is 450, and the seats are at -450,
            // -150, 150 and 450 from the middle. Y is kept, as it holds the list on the rope.
            Object.LocalPosition = Object.LocalPosition with { X = middle - list.elementOffset.X * (list.ElementCount - 1) / 2 };
        }
    }

    [Asset("Elements/MatchSeat")]
    static SceneObject MatchSeat()
    {
        // Strip does not add these sprites, so the templates that draw with them do it themselves.
        AddStripSprites();
        var root = ListTemplates.Root("MatchSeat");
        var row = root.Add<GUIElement_GameNetPlayerPoints>();
        var seat = root.AddGroup("Seat", 0, 0, 264, 330).Object;
        // The layers make the player sit in the seat: the back is behind, the face has depth 2,
        // the crown 3, and the front plank at 4 covers the lower edge of the face.
        seat.AddSprite("lift seat", 0, -140, 240, 250, name: "Back");
        row.winEffectParent = seat.AddGroup("Glory", 0, -140);
        row.costumeSprite = seat.AddSprite("", 0, -142, 172, 172, name: "Face");
        row.costumeSprite.depth = 2;
        var crown = seat.AddSprite("paper crown", 0, -52, 130, 88, name: "Crown");
        (row.winWidget, crown.depth) = (crown, 3);
        seat.AddSprite("lift seat front", 0, -244, 264, 46, name: "Front").depth = 4;

        var key = seat.AddNode("Key", 106, -236);
        key.AddSprite("disc", 0, -4, 88, 88, DarkInk).depth = 5;
        key.AddSprite("disc", 0, 0, 78, 78, Paper).depth = 6;
        var number = key.AddLabel("", 58, 0, 2, colour: Ink, name: "Number");
        number.depth = 7;
        // Aimable needs both before its first frame, as it uses them without checking for null.
        root.With<Aimable>(aim => (aim.key, aim.number) = (key, number));

        // Lamps and hat bar have almost the same place, at -292 and -300. They are two ways to
        // show a score, and would cover each other if both were on.
        row.pointList = seat.AddNode("Lamps", 0, -292).AddList("Elements/Lamp", GUIElementList.Alignment.CentreHorizontal, LampStep, 6);
        row.progressBarRoot = seat.AddNode("Hats", 0, -300);
        row.progressBarRoot.AddBox("pill", 28, 0, 216, 50, DarkInk, "Ground").depth = 1;
        // It is 14 smaller than its ground both ways, so a dark border of 7 stays visible even
        // when the bar is full.
        row.progressBarFill = row.progressBarRoot.AddBox("pill", 28, 0, 202, 36, Sun, "Fill");
        (row.progressBarFill.fill, row.progressBarFill.depth) = (FillMode.Horizontal, 2);
        row.progressBarRoot.AddSprite("woolly hat", -112, 8, 88, 88, name: "Hat").depth = 5;

        // To aim at a player, press the number shown on their seat, or click the seat.
        var touch = seat.AddGroup("Touch", 0, -160, 270, 300).Object;
        touch.Add<TouchArea>();
        // The button gets an empty node as its content, so what it does to its content on a press
        // leaves the drawn seat as it is.
        row.button = touch.Add<GUIButton>();
        (row.button.content, row.button.soundType, row.button.navigation.priority) = (touch.AddNode("Content"), ButtonSoundType.Subtle, -3);
        row.powerupTargetIndicator = seat.AddSprite("powerup target", 0, -142, 230, 230, Colour.Hex("#FF6A55"), "Target");
        row.powerupTargetIndicator.depth = 6;
        row.powerupReceivedSprite = seat.AddSprite("powerup parcel", 0, -142, 172, 172, name: "Received");
        row.powerupReceivedSprite.depth = 7;
        row.receivePowerupSound = SoundTemplates.Load("powerup_flies");

        row.tickSprite = Result("icon check", Colour.Hex("#5CC66A"));
        row.crossSprite = Result("icon cross", Colour.Hex("#E44A4A"));
        // Has to stay a direct child of the seat, because Flickers changes the group of its
        // parent. The flickering lasts as long as this object is switched on.
        var bolt = seat.AddSprite("bad connection", 108, -70, 84, 84, name: "Bad connection");
        (row.pingWarningRoot, bolt.depth) = (bolt.Object.With<Flickers>(), 6);

        // Hangs from the root and not from the seat, so the name stays steady while a bad
        // connection makes the seat flicker.
        var plate = root.AddGroup("Plate", 0, -366).Object;
        plate.AddBox("chip", 0, 0, 330, 92, name: "Ground");
        row.nameLabel = plate.AddLabel("", 62, 0, 3, name: "Name").Fit(290, 80);
        row.nameLabel.depth = 1;
        (row.localNameLabelTheme, row.remoteNameLabelTheme, row.disconnectedNameLabelTheme) = (s_me, s_others, s_gone);
        plate.With<WithNames>();

        AddPlacement(root, row);
        (row.winEffect, row.addedPointsVO, row.removedPointsVO) =
            (AssetStore.Load<SceneObject>("Effects/match_won"), SoundTemplates.Load("lamp_on"), SoundTemplates.Load("lamp_off"));
        var bubble = SpeechBubble.Add(root, 0, 0).Object;
        bubble.LocalScale = new(0.78f);
        bubble.Add<Panel>().depth = 46;
        // Goes on the bubble itself, whose parent is the root of this seat: BelowSeat measures
        // from there.
        bubble.With<BelowSeat>();
        return root;

        // Builds a round badge at the left of the face, opposite the connection sign. Depths
        // decide what is in front, so the icon with 7 is drawn over its discs with 5 and 6 even
        // though it is on their parent.
        Sprite Result(string icon, Colour colour)
        {
            var sign = seat.AddNode(icon, -104, -70);
            sign.AddSprite("disc", 0, 0, 96, 96, Paper).depth = 5;
            sign.AddSprite("disc", 0, 0, 82, 82, colour).depth = 6;

            // The icon is on the parent of its discs, as it is the parent that is switched on and off to show the result.
            var result = sign.Add<Sprite>();
            (result.spriteName, result.width, result.height, result.depth) = (icon, 56, 56, 7);
            return result;
        }
    }

    /// <summary>While the player has a powerup for a single opponent, shows on each opponent's seat which key aims at it.</summary>
    sealed class Aimable : Component
    {
        static readonly string[] s_numbers = ["1", "2", "3", "4"];

        public SceneObject? key;
        public Label? number;

        protected override void OnAfterFrame()
        {
            // The number keys are of no use with a pad in hand, and nobody aims at themselves. The
            // pattern also fails if the powerup piece or its current powerup is null, so the sign
            // is then hidden.
            var canAim = !Input.Pad.IsInUse && Object.Get<GUIElement_GameNetPlayerPoints>() is { IsLocalPlayer: false }
                && GUIPiece.Get<GUIPiece_GamePowerup>() is
                {
                    IsShowing: true, CurrentState: GUIPiece_GamePowerup.PowerupState.Selected,
                    CurrentPowerup.target: PowerupTarget.SingleOther
                };
            key!.SetActive(canAim);
            if (!canAim || GUIPiece.Get<GUIPiece_GameNetPoints>()?.playerPointsList is not { } seats) return;
            // A seat does not know its own position, so it looks for itself in the list. The local
            // player's seat counts too: if that is the second one, the opponents show 1, 3 and 4.
            // The smaller of the two counts keeps the index within both lists.
            for (var i = 0; i < Math.Min(seats.ElementCount, s_numbers.Length); i++)
                if (seats.GetElementAt<GUIElement_Base>(i)?.Object == Object) number!.text = s_numbers[i];
        }
    }

    /// <summary>
    /// All seats share these three themes, so changing a colour in one of them changes it on every
    /// seat that uses it.
    /// </summary>
    static readonly GUILabelTheme s_me = new("me") { color = Sun }, s_others = new("others") { color = Colour.White }, s_gone = new("gone") { color = Quiet };

    /// <summary>Shows what the last dare has brought the player: beside their face, never in front of it.</summary>
    static void AddPlacement(SceneObject root, GUIElement_GameNetPlayerPoints row)
    {
        var place = root.AddGroup("Placement", 232, -150).Object;
        // A panel of its own, one above the strip: the placement is beside the seat and may reach
        // over the next one.
        place.Add<Panel>().depth = 45;
        row.placementTransition = Hidden(Pop(place));
        row.addedPointsLabel = place.AddLabel("", 136, 0, -10, name: "Points").Outline(20);
        // The two themes differ only in colour. Their outline of 20 is the same as that of the
        // label, so its weight does not change when points are lost.
        row.addedPointsLabelTheme = Points("gained", Sun);
        row.removedPointsLabelTheme = Points("lost", Colour.Hex("#FF8470"));
        row.placementSprite = place.AddSprite("", 0, -112, 112, 112, name: "Cup");
        row.placementSpriteNames = Cups;
        row.placementLabel = Term(place, "MATCH_FIRST", 66, 0, 84, colour: Paper).Fit(240, 80).Outline(14);

        static GUILabelTheme Points(string name, Colour colour) =>
            new(name) { color = colour, effectStyle = LabelEffect.Outline, effectDistance = new(20), effectColor = DarkInk };
    }

    /// <summary>Shows a bad connection: the whole seat flickers, lamps and all.</summary>
    sealed class Flickers : Component
    {
        /// <summary>
        /// The sum of two waves of different speeds lies between -2 and 2, and passes 0.9 at uneven
        /// intervals. A sum of 1.2 dims the seat to 0.45, a sum of 0.5 leaves it at 1. A single
        /// wave would blink evenly.
        /// </summary>
        protected override void OnFrame() => SetAlpha(MathF.Sin(Time.RealNow * 23) + MathF.Sin(Time.RealNow * 7.3f) > 0.9f ? 0.45f : 1);

        /// <summary>
        /// Without this, a seat whose warning goes away in a dim moment would stay dim.
        /// </summary>
        protected override void OnDisabled() => SetAlpha(1);

        void SetAlpha(float alpha)
        {
            if (Object.Parent?.Get<Group>() is { } seat) seat.Alpha = alpha;
        }
    }

    /// <summary>Shows and hides the name together with those of the other players.</summary>
    sealed class WithNames : Component
    {
        Group? m_plate;

        protected override void OnCreated() => m_plate = Object.Get<Group>();

        /// <summary>
        /// The plates are in the seats and not under the "Names" group, so its fade does not reach
        /// them by itself. They copy its alpha instead, and are invisible while the names are
        /// hidden or there is no strip.
        /// </summary>
        protected override void OnAfterFrame() =>
            m_plate!.Alpha = GUIPiece.Get<GUIPiece_GameNetPoints>()?.nameTransition is { IsHidden: false } names ? names.Object.Get<Group>()!.Alpha : 0;
    }

    /// <summary>
    /// Puts the player's speech bubble below their seat, where there is room. Near the right edge of the window, the bubble goes to the left.
    /// </summary>
    sealed class BelowSeat : Component
    {
        const float HalfWidth = 195, Aside = 115, Below = -372, Pause = 290;

        protected override void OnAfterFrame()
        {
            var x = Object.Parent!.Position.X - Canvas.Centre.X;
            // Adds up how far a bubble on the right would reach, and compares that with the edge
            // less the room for the pause button. In a window 2560 wide, the limit is 1280 - 290 =
            // 990, so a seat up to 680 right of the centre keeps its bubble on the right, and one
            // beyond that has it on the left.
            var isLeft = x + Aside + HalfWidth > Canvas.Width / 2 - Pause;
            SpeechBubble.Place(Object, isLeft, Aside, Below, isBelow: true);
        }
    }

    // ---- the winner ----

    /// <summary>A glow and sparks behind the winner's seat.</summary>
    [Asset("Effects/match_won")]
    static SceneObject Won()
    {
        var o = ListTemplates.Root("match_won");
        // Must be the first child: Sparks takes child 0 for the glow and all later ones for
        // sparks. The negative depths put both behind the seat.
        o.AddSprite("glow", 0, 0, 560, 560, Sun.WithAlpha(0.7f), "Glow").depth = -2;
        for (var i = 0; i < 9; i++) o.AddSprite("star", 0, 0, 62, 62, name: "Spark").depth = -1;
        return o.With<Sparks>().Sounds("match_won");
    }

    sealed class Sparks : Component
    {
        float m_since;

        /// <summary>
        /// Starts the sparks from the same point each time the effect is switched on.
        /// </summary>
        protected override void OnEnabled() => m_since = 0;

        protected override void OnFrame()
        {
            m_since += Time.RealDelta;
            // The glow swells and shrinks between 0.94 and 1.06 of its size.
            Object[0].LocalScale = new(1 + 0.06f * MathF.Sin(m_since * 5));
            for (var i = 1; i < Object.ChildCount; i++)
            {
                // The sparks fly one after the other, over and over while the winner triumphs.
                var age = (m_since + i * 0.17f) % 1.5f / 1.5f;
                // Steps of 2.4 radians, about 137 degrees, scatter the sparks around the circle,
                // so neighbours in time do not fly side by side.
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                // Age runs from 0 to 1, and the root makes a spark fast at first and slow later,
                // from 110 out to 300. At the start, spark 1 has an age of 0.17 / 1.5 = 0.11 and
                // is at about 174.
                Object[i].LocalPosition = new Vector3(cos, sin, 0) * (110 + 190 * MathF.Sqrt(age));
                Object[i].LocalScale = new(0.4f + 0.6f * (1 - age));
                // Reaches 0 just as the age starts again, so the jump back to the middle is not
                // seen.
                Object[i].Get<Sprite>()!.Alpha = 1 - age * age;
            }
        }
    }

    [Asset("Elements/Lamp")]
    static SceneObject Lamp()
    {
        AddStripSprites();
        var root = ListTemplates.Root("Lamp");
        var lamp = root.Add<GUIElement_CommonToggleSprite>();
        root.AddSprite("lamp socket", 0, 0, 46, 46, name: "Socket");
        // Only the light is handed to the toggle. The socket is not, so it remains as the sign of
        // a point still to be won.
        lamp.activeSprite = root.AddSprite("lamp lit", 0, 0, 46, 46, Sun, "Light");
        lamp.activeSprite.depth = 1;
        (lamp.normalColour, lamp.hideColour, lamp.flashFadeOpacity, lamp.flashDuration) = (Sun, Colour.Hex("#FF8470"), 0.15f, 0.12f);
        return root;
    }
}
