namespace Vornhale.Gui;

/// <summary>One suit at a time, as if a circus were coming to town.</summary>
public sealed class GUIScreen_Promo : GUIScreen
{
    public const string ViewedKeyBase = "promo_viewed_";

    public int minRankToShow = 3;
    public GUITransition[] mainTransitions = [];
    public TextureResourceLoader? textureResourceLoader;
    public Label? descriptionLabel, collectionNameLabel;
    public GUIElementList? collectionItemList;
    public GUIButton? collectionButton;
    public Sprite? collectionIconSprite;
    public SceneObject? collectionDiscountedObject;

    public bool ShouldShow => false;
}
