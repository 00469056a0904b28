using System.Numerics;

namespace Vornhale.Gui;

// What stands beside the item: its name, its price, and all that one may want to know.
public sealed partial class GUIShopItemPedestal
{
    public GUITransition? descriptionTransition;
    public SceneObject? descriptionContainer;
    public Widget? descriptionBackground;
    public int descriptionBackgroundTopPadding = 100, baseDescriptionOffset = 100, descriptionHeaderHeight = 140;
    public Label? nameLabel, LabelCount;
    public Vector3 buleVec = new(271, -137, 0), rocketVec = new(228, -137, 0);
    public int nameLabelDescriptionOffset;
    public SceneObject? positiveStatObject;
    public Label? descriptionLabel;
    public int descriptionLabelMaxHeight = 160;

    public SceneObject? buyContainer;
    public Label? costLabel;
    public Sprite? costSprite;
    public GUIButton? buyButton;
    public SceneObject? buyDiscountedContainer;
    public Label? costDiscountedLabel, costNormalLabel;
    public Sprite? costDiscountedSprite;
    public GUIButton? buyDiscountedButton;
    public SceneObject? selectContainer;
    public GUIButton? selectButton;
    public SceneObject? selectedContainer;
    public SceneObject? lockedContainer, lockedRankContainer, lockedItemContainer;
    public GUIButton? lockedButton;
    public Label? itemLockTipLabel;
    public SceneObject? unlockStarTip;
    public Label? unlockStarTipLabel;
    public float unlockStarTipHeight;
    public GUIButton? starUnlockButton;
    public Widget? boosterCountContainer;
    public SceneObject? boosterFullContainer, productUnlockedContainer;

    public GUIButton? infoButton;
    public Sprite? infoButtonDirectionSprite;
    public string infoButtonExpandSpriteName = "gui_icon_bw_tab_up", infoButtonCollapseSpriteName = "gui_icon_bw_tab_down";
    public int infoButtonLabelOffset = 75;
    public GUITransition? infoTransition;
    public Widget? infoWindow;
    public Sprite? infoWindowBgSprite;
    public int infoWindowMaxHeight = 900, infoWindowElementPadding = 10, infoWindowTopPadding = 20;
    public float infoExpandDuration = 0.3f, infoContractDuration = 0.3f;
    public EaseKind infoExpandContractEaseType = EaseKind.QuintOut;

    public SceneObject? starCountContainer;
    public int starCountHeight = 120;
    public PrefabReference? starRef;
    public SceneObject? statDetailsContainer;
    public int statDetailsContainerPadding = 20;
    public GUIElementList? statDetailsList;
    public SceneObject? flavourTextContainer;
    public Label? flavourTextLabel;
    public int minFlavourTextHeight = 200;
    public SceneObject? collectionInfoContainer;
    public int collectionContainerBaseHeight = 300;
    public Label? collectionContentsLabel;
    public int collectionContentsLabelMaxHeight = 350;
    public Label? collectionValueLabel;
    public Sprite? collectionCoinSprite;
    public SceneObject? objCollectionValue;
    public SceneObject? collectionContainer;
    public int collectionContainerHeight = 200;
    public GUIButton? collectionButton;
    public Sprite? collectionIconSprite;
    public Label? collectionNameLabel;
    public SceneObject? collectionDiscountedObject;

    public void SetupItemDetails() { }

    /// <summary>The one button that does something with the item now.</summary>
    public SceneObject? GetActiveButton() => null;

    public void ShowLockTip() { }

    public void UpdateDescriptionAnchors() { }
}
