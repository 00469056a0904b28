using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The badge in the upper right corner of the title, which leads to the gifts of the next rank.
static partial class TitleScreen
{
    static void AddGifts(SceneObject root, GUIScreen_Title screen)
    {
        GiftSigns.Add();
        var badge = screen.GradeAwardButton = Button<GUIButton>(Corner(root, 1, 1, -190, -180), "usual", 0, 0, 200, 200, isRound: true, name: "Next rank");
        badge.content!.AddSprite("icon_giftbag_LuxuryGiftBag", 0, 10, 140, 140);
        badge.navigation.priority = -1;

        // The badge does not appear by itself, as it has to stay hidden while one of the title's columns is open.
        Slide(badge.Object, 0, 500).autoShow = false;
    }
}
