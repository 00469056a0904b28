using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A parcel in the list: who sent it, and whether it still waits.</summary>
public sealed class GiftListEntry : Component
{
    /// <summary>Where a part stands in the first entry, which has more room.</summary>
    public sealed class Place
    {
        public SceneObject? part;
        public Vector3 at;
        public float scale = 1;
    }

    const string Folder = "Texture/SaleGift/", Pictures = Folder + "ANDROID/";

    public GUIButton? BuyTokenButton, pictureButton, DailyButton;
    public TextureResourceLoader? FirstTexture, BackgroundTexture, ContentTexture;
    public SceneObject? finishSprite;
    public Label? labelDes, singlePrice, TimeLabel, DescriLabel, tokenPriceLabel;
    public Sprite? iconSprite, corner_bar, corner_logo;

    /// <summary>The picture for a gift that was taken. If it is empty, the gift keeps its own.</summary>
    public string takenTextureName = "";
    public Place[] firstPlaces = [];
    public GUIButtonTheme? firstTheme;

    /// <summary>Shown only while there is something to take. The parcel wiggles as long as this is visible.</summary>
    public SceneObject? liveliness;

    Item_Product? m_gift;
    Routine? m_countdown;

    public Item_Product? Gift => m_gift;

    public string BuyTextureName { get; private set; } = "";

    public void init(Item_Product? gift)
    {
        if (gift is null) return;
        m_gift = gift;
        ShowRibbon(gift.Name);
        SetPicture(FirstTexture, Folder + "SaleGift_bakgroundYellow");
        SetPicture(BackgroundTexture, Folder + "SaleGift_bakground");
        SetPicture(ContentTexture, Pictures + gift.TextureName);
        if (!AssetStore.Exists("Common/Textures/" + Pictures + gift.TextureName)) Log.Warning($"{gift.Name} has no picture \"{gift.TextureName}\".");
        FirstTexture?.Object.SetActive(false);
        BuyTextureName = Pictures + gift.BuyTextureName;
        GUIUtils.SetTerm(labelDes, gift.DisplayName + "_AND");
        showSinglePrice(gift.valueData?.OrgPrice == -1);
        foreach (var part in new[] { finishSprite, TimeLabel?.Object, DescriLabel?.Object, BuyTokenButton?.Object }) part?.SetActive(false);
        DailyButton?.Object.SetActive(gift.IsReceiveFree);
        liveliness?.SetActive(gift.IsReceiveFree);
        if (gift.TokenCost > 0) setTokenButton();
        if (!GiftManager.Instance.IsDue(gift) && !(gift.Name == "Item_Gift_Daily" && GiftManager.Instance.GetDailyGiftStatus())) finishPurchase();
    }

    static void SetPicture(TextureResourceLoader? picture, string name)
    {
        if (picture is not null) picture.TextureName = name;
    }

    /// <summary>
    /// Puts a ribbon on a gift that is named in the online settings. They have a list for each kind of ribbon; if several lists name the gift, the last one
    /// wins.
    /// </summary>
    void ShowRibbon(string gift)
    {
        corner_bar?.Object.SetActive(false);
        corner_logo?.Object.SetActive(false);
        foreach (var (list, picture) in (ReadOnlySpan<(string, string)>)[("GIFT_CORNER_BAR_3", "gift_corner_bar3"), ("GIFT_CORNER_BAR_1", "gift_corner_bar1"),
            ("GIFT_CORNER_BAR_SPRING", "gift_corner_bar_spring")])
        {
            if (!OrvikSDKManager.GetOnlineParams(list).Split(',').Contains(gift)) continue;
            corner_bar?.Object.SetActive(true);
            GUIUtils.SetSprite(corner_bar, picture);
            corner_logo?.Object.SetActive(list == "GIFT_CORNER_BAR_SPRING");
        }
    }

    public void showSinglePrice(bool show)
    {
        singlePrice?.Object.SetActive(show);
        if (!show || m_gift is not { } gift) return;
        GUIUtils.SetTerm(singlePrice, gift.orignalText);
        GUIUtils.SetSprite(iconSprite, gift.orignalTextIconName, gift.orignalTextIconName.Length > 0);
    }

    public void setTokenButton()
    {
        HideButtons();
        BuyTokenButton?.Object.SetActive(true);
        if (tokenPriceLabel is not null) tokenPriceLabel.text = m_gift?.TokenCost.ToString() ?? "";
        TimeLabel?.Object.SetActive(false);
        DescriLabel?.Object.SetActive(false);
    }

    public void setFirstTexture()
    {
        BackgroundTexture?.Object.SetActive(false);
        FirstTexture?.Object.SetActive(true);
        if (DailyButton is not null) DailyButton.Theme = firstTheme;
        foreach (var place in firstPlaces)
            if (place.part is { } part) (part.LocalPosition, part.LocalScale) = (place.at, new Vector3(place.scale));
    }

    void HideButtons()
    {
        BuyTokenButton?.Object.SetActive(false);
        DailyButton?.Object.SetActive(false);
        liveliness?.SetActive(false);
    }

    /// <summary>Shows that the gift was taken and, if it comes again, when.</summary>
    public void finishPurchase()
    {
        HideButtons();
        SetPicture(FirstTexture, Folder + "SaleGift_bakground");
        if (takenTextureName.Length > 0) SetPicture(ContentTexture, Pictures + takenTextureName);
        var comesAgain = m_gift is { BuyMultiTimes: true, IsShowCountDown: true };
        finishSprite?.SetActive(!comesAgain);
        TimeLabel?.Object.SetActive(comesAgain);
        DescriLabel?.Object.SetActive(comesAgain);
        StopRoutine(m_countdown);
        if (comesAgain && TimeLabel is { } label) m_countdown = StartRoutine(GiftManager.Instance.DoCountDown(label, GiftManager.SecondsToMidnight));
    }
}
