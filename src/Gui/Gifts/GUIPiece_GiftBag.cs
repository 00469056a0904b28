namespace Vornhale.Gui;

/// <summary>The kinds of gifts and offers that can have a button.</summary>
public static class GUIPiece_GiftBag
{
    public enum GiftType { videoAd = 0, QGiftBag = 1, LuxuryGiftBag = 2, DayGiftBag = 3, SuperGiftBag = 4, WorldCupSoccerGift = 5 }
}
