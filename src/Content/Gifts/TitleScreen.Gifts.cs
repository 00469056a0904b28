using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// What hangs in its corners.
static partial class TitleScreen
{
    static void AddGifts(SceneObject root, GUIScreen_Title screen)
    {
        GiftSigns.Add();
        var badge = screen.GradeAwardButton = Button<GUIButton>(Corner(root, 1, 1, -190, -180), "usual", 0, 0, 200, 200, isRound: true, name: "Next rank");
        badge.content!.AddSprite("icon_giftbag_LuxuryGiftBag", 0, 10, 140, 140);
        badge.navigation.priority = -1;

        // An open column keeps it away, so it does not come by itself.
        Slide(badge.Object, 0, 500).autoShow = false;
    }
}
