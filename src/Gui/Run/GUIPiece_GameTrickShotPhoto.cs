namespace Vornhale.Gui;

/// <summary>The photo of a trick, which flies in as a card and is put away.</summary>
public sealed class GUIPiece_GameTrickShotPhoto : GUIPiece
{
    /// <summary>Moves, grows and spins the card.</summary>
    public SceneObject? photoPivot;

    /// <summary>Rocks the card gently while it is switched on.</summary>
    public Component? photoHover;
    public Picture? photo;

    /// <summary>Where the card stands, small and large, and where it goes.</summary>
    public SceneObject? photoShowNodeSmall, photoShowNodeLarge, photoHideNode;
    public float photoShowTransitionDuration = 0.5f, photoShowHoldDurationSmall = 1, photoHideTransitionDuration = 0.5f;
    public float photoShowScaleSmall = 0.35f, photoShowScaleLarge = 0.8f, photoHideScale = 0.1f;

    /// <summary>Degrees a second.</summary>
    public FloatRange photoSpinSpeed;
    public Sound? photoHideSound;

    public void ShowPhoto(int screenshotId, bool isLargePhoto) { }

    public void HidePhoto() { }
}
