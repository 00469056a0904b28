using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// Two of the round buttons show one thing after another. If a thing is new or on sale, a word says so.
static partial class TitleScreen
{
    static void AddCycler(GUIButton button, GUIScreen_Title.ItemCycler cycler, string icon)
    {
        cycler.showPos = new(0, 8, 0);
        cycler.iconSprite = button.content!.AddSprite(icon, 0, 8, 142, 142, name: "Shown");
        cycler.newTransition = Mark("CABIN_NEW", Colour.Hex("#E8483A"));
        cycler.saleTransition = Mark("CABIN_SALE", Colour.Hex("#3FB56B"));

        GUITransition Mark(string term, Colour colour)
        {
            var mark = button.content!.AddGroup(term, 66, 84).Object;
            mark.LocalEulerAngles = new(0, 0, -8);
            mark.AddBox("pill", 0, 0, 180, 70, colour, "Ground").depth = 2;
            Term(mark, term, 46, 0, 2).Fit(150, 60).depth = 3;
            return Hidden(Pop(mark));
        }
    }
}
