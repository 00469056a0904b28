namespace Vornhale.Gui;

/// <summary>The kinds of buttons for gifts and offers.</summary>
public static class GUIPiece_GiftBag
{
    public enum GiftType { videoAd = 0, QGiftBag = 1, LuxuryGiftBag = 2, DayGiftBag = 3, SuperGiftBag = 4, WorldCupSoccerGift = 5 }
}
