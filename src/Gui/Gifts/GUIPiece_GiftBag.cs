namespace Vornhale.Gui;

/// <summary>What kinds of gifts and offers there are buttons for.</summary>
public static class GUIPiece_GiftBag
{
    public enum GiftType { videoAd = 0, QGiftBag = 1, LuxuryGiftBag = 2, DayGiftBag = 3, SuperGiftBag = 4, WorldCupSoccerGift = 5 }
}
