using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The cabin beside the start, and what hangs on its walls.</summary>
public sealed class GUIWorldHub : Singleton<GUIWorldHub>
{
    public sealed class PhotoThumbnail
    {
        public Material? material;

        /// <summary>0: none.</summary>
        public int ScreenshotId { get; set; }
    }

    public SceneObject? hubButton, root;
    public Vector3 rootPositonOffset;
    public Panel? labelPanel;
    public float labelFadeInDuration = 0.5f, labelFadeOutDelay = 1, labelFadeOutDuration = 0.5f;
    public TextureResourceLoader? mapTextureLoader;
    public GUITransition? worldMapNewTransition, worldMapDiscountedTransition;
    public Label? rankLabel;
    public TextureResourceLoader? profileTextureLoader;
    public SceneObject? easyDifficultyObject, hardDifficultyObject;

    public Panel? shopItemContainer;
    public Sprite? shopItemSprite;
    public Picture? shopItemTexture;
    public TextureResourceLoader? shopItemTextureLoader;
    public float shopItemBoosterChance = 0.2f;
    public float shopItemCycleDuration = 3;
    public float shopItemTransitionOffset = 150, shopItemTransitionDuration = 0.4f;
    public EaseKind shopItemTransitionEaseInType = EaseKind.QuintOut, shopItemTransitionEaseOutType = EaseKind.QuintIn;
    public GUITransition? shopItemSaleTransition, shopItemNewTransition;
    public Label? coinCountLabel;

    /// <summary>The latest photo first.</summary>
    public List<PhotoThumbnail> photos = [];
    public Label? newsCountLabel;
    public SceneObject? giftPivot;
    public GUIButton? giftButton;
    public SceneObject? giftNotAllowedObject;

    /// <summary>For this frame.</summary>
    public void KeepLabelsVisible() { }
}
