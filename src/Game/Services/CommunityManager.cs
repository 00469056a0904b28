/*
 * Gives callers one shared component to reach, while both requests to show something return at
 * once without effect.
 */
namespace Vornhale.Game;

/// <summary>The publisher's community pages. There are none, so nothing is shown.</summary>
public sealed class CommunityManager : Component
{
    /// <summary>What such a page could link to.</summary>
    public static class DeepLinkName
    {
        public const string Share = "share", PVP = "pvp", Shop = "shop", Coin = "shoptoken", Token1 = "shoptoken1", Token2 = "shoptoken2",
            Token5 = "shoptoken5";
        public const string GiftNobility = "Gift_30", GiftFresh = "Gift_1", ToHalloween = "Map_Halloween", ShowGiftList = "PushGiftView",
            ShowMapGift = "Item_Product_Map_Gift";
        public const string ShowHalloweenGift = "Item_Collection_Halloween", ShowXmasGift = "Item_Collection_Xmas",
            ShowNewYearGift = "Item_Product_NewYear_gift", Weixin = "weixin";
    }

    /// <summary>
    /// Null until OnCreated has run, so callers must allow for that. If a second component is
    /// created, it takes the place of the first.
    /// </summary>
    public static CommunityManager? Instance { get; private set; }

    protected override void OnCreated() => Instance = this;

    public static void ShowCommunityAd() { }

    public static void ShowCommunity() { }
}
