/*
 * Builds the slot in which the player sees and fires a powerup, and the sounds of the draw that
 * fills it. Slot puts the tree of objects together and hands its parts to GUIPiece_GamePowerup,
 * which drives them afterwards. AddKey is public so that other screens can put the same key sign
 * on a booster. The Sign component on that key then swaps letter and pad picture by itself, so
 * callers have nothing to update.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The slot at the lower left, with the powerup that the player has, and the key that uses it.
static partial class MatchPieces
{
    const float Size = 290;

    [Asset("Pieces/GamePowerup")]
    static SceneObject Slot()
    {
        var piece = Piece<GUIPiece_GamePowerup>("GUIPiece_GamePowerup", depth: 42);
        // Both sprites go into the atlas before the slot draws them by name. MatchSeat draws with
        // the same two names, so a new name has to be changed there as well.
        SpriteAtlas.Add("powerup parcel", Likeness.Of("powerup parcel", BrownParcel.Figure, turn: 20));
        // A ring between radius 30 and 40 with a dot in it. The bars are centred at 38 and 26
        // long, so they reach from 25 to 51 and cross the ring.
        SpriteAtlas.Add("powerup target", Shape.Circle(0, 0, 40).Without(Shape.Circle(0, 0, 30)).And(Shape.Box(0, 38, 7, 26)).And(Shape.Box(0, -38, 7, 26))
            .And(Shape.Box(38, 0, 26, 7)).And(Shape.Box(-38, 0, 26, 7)).And(Shape.Circle(0, 0, 7)));
        var corner = Corner(piece.Object, 0, 0, 225, 230);
        var slot = corner.AddGroup("Slot", 0, 0, Size, Size).Object;
        piece.transition = Hidden(Slide(slot, -600, 0));
        var button = piece.powerupButton = slot.AddGroup("Button", 0, 0, Size, Size).Object.With<TouchArea>().Add<GUIButton>();
        button.soundType = ButtonSoundType.Subtle;
        button.navigation.priority = -2;
        var content = button.content = button.Object.AddNode("Content");
        content.AddSprite("disc", 0, 0, Size, Size, Sun);
        // It is 44 smaller than the disc behind it, which leaves a yellow rim 22 wide.
        content.AddSprite("disc", 0, 0, Size - 44, Size - 44, DarkInk).depth = 1;
        piece.powerupIcon = content.AddSprite("powerup parcel", 0, 0, 190, 190, name: "Icon");
        piece.powerupIcon.depth = 2;
        piece.targetIndicator = content.AddSprite("powerup target", 98, 98, 120, 120, Colour.Hex("#FF6A55"), "Target");
        piece.targetIndicator.depth = 3;

        AddKey(content, 112, -104);

        // The name is above the middle of the slot, as the lesson on jumping is beside it.
        piece.nameTransition = Hidden(Fade(corner.AddGroup("Name", 190, 78).Object));
        piece.nameLabel = piece.nameTransition.Object.AddLabel("", 88, 0, 0, Pivot.Left).Fit(900, 110).Outline(16);

        piece.pivot = corner.AddNode("Pivot");
        piece.uiAnimSprite = piece.Object.AddSprite("powerup parcel", 0, 0, 230, 230, name: "Flying");
        piece.uiAnimSprite.depth = 10;
        piece.uiPickupEffect = piece.uiLandedEffect = AssetStore.Load<SceneObject>("Effects/sparks");
        piece.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");
        (piece.rouletteActiveSound, piece.rouletteEndSound) = (SoundTemplates.Load("roulette"), SoundTemplates.Load("roulette_stop"));
        return piece.Object;
    }

    /// <summary>Adds the sign of the key that uses a booster or, in a match, a powerup.</summary>
    public static SceneObject AddKey(SceneObject parent, float x, float y)
    {
        var key = parent.AddNode("Key", x, y);
        // Larger and 5 lower than the paper disc, so 11 of it shows below and 1 above: the key
        // looks raised.
        key.AddSprite("disc", 0, -5, 122, 122, DarkInk).depth = 3;
        key.AddSprite("disc", 0, 0, 110, 110, Paper).depth = 4;
        var letter = key.AddLabel(Controls.Booster.MainKey.ToString(), 74, 0, 2, colour: Ink);
        letter.depth = 5;

        // The left one of a pad's four buttons, whatever is printed on it.
        var pad = key.AddNode("Pad");
        // Goes round from the bottom: i = 0 is at (0, -27), 1 at (-27, 0), 2 at (0, 27) and 3 at
        // (27, 0). So i == 1 is the left button, which is lit.
        for (var i = 0; i < 4; i++)
            pad.AddSprite("disc", i % 2 == 0 ? 0 : (i - 2) * 27, i % 2 == 1 ? 0 : (i - 1) * 27, 28, 28, i == 1 ? Ember : Quiet).depth = 5;
        return key.With<Sign>(sign => (sign.letter, sign.pad) = (letter.Object, pad));
    }

    /// <summary>
    /// Checks the input on each frame, so the sign changes as soon as the player picks up or puts
    /// down a pad.
    /// </summary>
    sealed class Sign : Component
    {
        public SceneObject? letter, pad;

        protected override void OnFrame()
        {
            letter!.SetActive(!Input.Pad.IsInUse);
            pad!.SetActive(Input.Pad.IsInUse);
        }
    }

    /// <summary>Sounds as if things were tumbling about in a box.</summary>
    [Asset("Sounds/roulette")]
    static Sound Roulette() => Track.Cook("roulette", 0.4f, -20, t =>
    {
        // Hits at 0, 0.1, 0.2 and 0.3 seconds, alternating between two pitches. The last note ends
        // at 0.38, within the 0.4 of the track.
        for (var i = 0; i < 4; i++)
            t.Noise(i * 0.1f, 0.04f, 2200 + i % 2 * 500, 1200, 0.6f, 0.6f, 0.001f, 7)
                .Note(i * 0.1f, 0.08f, Scale.Pitch(14 + i % 2 * 2), 0.4f, Wave.Pluck, 0.001f, 6);
    });

    [Asset("Sounds/roulette_stop")]
    static Sound RouletteStops() => Track.Cook("roulette_stop", 0.6f, -16, t => t.Note(0, 0.4f, Scale.Pitch(14), 0.4f, Wave.Bell, 0.002f, 5)
        .Note(0.09f, 0.5f, Scale.Pitch(18), 0.5f, Wave.Bell, 0.002f, 4));
}
