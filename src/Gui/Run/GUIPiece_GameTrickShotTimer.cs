namespace Vornhale.Gui;

/// <summary>The ring that closes round the rider while a photo is on offer.</summary>
public sealed class GUIPiece_GameTrickShotTimer : GUIPiece
{
    public Sprite? timerFillSprite;
    public SceneObject? followPlayerPivot;
    public Widget? alphaWidget;
    public float maxAlpha = 0.25f;
    public EaseKind alphaEaseType = EaseKind.QuadOut;
    public SceneObject? scaleNode;
    public float startScale = 2;
    public EaseKind scaleEaseType = EaseKind.QuadOut;
    public Widget? effectWidget;
    public List<Sound> showSounds = [];
    public float showSoundDelay = 0.5f;
    public SceneObject? uiPickupEffect;
}
