/*
 * Holds the colours, labels, sprites, timings and sounds for one player's row of results, as plain
 * settings without behaviour.
 */
namespace Vornhale.Gui;

/// <summary>How one player's points change after a dare: only the measures of it.</summary>
public sealed class GUIElement_GameNetPlayerChallengeResult : GUIElement_Base
{
    public const string LocalPlayerDisplayName = "You";

    /// <summary>
    /// Colour parts run from 0 to 1, so three equal parts of 0.63 make a grey, while the local
    /// player's colour is a warm yellow.
    /// </summary>
    public Colour colorLocalPlayer = new(1, 0.78f, 0), colorRemotePlayer = Colour.White, colorDisconnectedPlayer = new(0.63f, 0.63f, 0.63f);
    public Colour colorAddPoints = new(0.25f, 1, 0), colorSamePoints = Colour.White, colorRemovePoints = new(1, 0.15f, 0);
    public Label? nameLabel, addedPointsLabel;
    public Sprite? costumeSprite, tickSprite, crossSprite;
    public float showAddedPointsDuration = 0.4f, applyAddedPointsDuration = 0.8f, applyAddedPointsScale = 2.5f, hideAddedPointsDuration = 0.25f;
    public Sound? showAddedPointsSound, applyAddedPointsSound, applyZeroPointsSound;
}
