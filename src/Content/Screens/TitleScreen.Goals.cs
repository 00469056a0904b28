/*
 * Builds the page of goals and hands its parts to the Challenges object of the title screen.
 * AddGoals lays out two halves on one sheet: the list of goals on the left, with the texts from
 * AddReasons in the same half, and a scrolling list on the right. The lists are set up here
 * without rows, and whoever holds the Challenges object fills them. GoalTexts supplies words for
 * the page.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The page that opens from the column above the star: on the left the goals of this place, on the right the places and things where other stars are waiting.
static partial class TitleScreen
{
    static void AddGoals(SceneObject root, GUIScreen_Title screen)
    {
        // Both halves are laid out at full size around their own middle and then shrunk. The right
        // list is 1340 wide, so it takes 1340 * 0.84 = 1126 and reaches from about -3 to 1123,
        // inside the sheet's edge at 1150. A change to one of these numbers needs this sum again.
        const float width = 2300, height = 1400, scale = 0.84f, middle = 560;
        var goals = screen.challenges;
        var dialog = BesideBack(root, width, height).AddGroup("Goals", 0, 0, width, height).Object;
        goals.transition = Hidden(Pop(dialog));
        Sheet(dialog, 0, 0, width, height);

        var left = dialog.AddNode("Here", -middle, 0);
        left.LocalScale = new Vector3(scale);
        Term(left, "TITLE_GOALS", 120, 0, 660, colour: Ink).Fit(1200, 150);
        goals.challengeList = left.AddNode("Goals", 0, 435).AddList("Elements/Goal", GUIElementList.Alignment.Top, 196, 5);
        AddReasons(left, goals);

        var right = dialog.AddNode("Elsewhere", middle, 0);
        right.LocalScale = new Vector3(scale);
        Term(right, "PROFILE_STARS", 120, -300, 660, colour: Ink).Fit(640, 150);
        goals.itemListStarRef = ListTemplates.Put(right, "Elements/StarCountOnPaper", 230, 660);

        // The list can be longer than the sheet, so it scrolls. This is the height of the visible part.
        const float listHeight = 1290;
        // The outer node holds the place of the window, so the inner one can start at 0 and be
        // moved by scrolling.
        var content = right.AddNode("Window", 0, -110).AddNode("Scroll");
        var panel = content.Add<Panel>();
        (panel.depth, panel.clips, panel.clipSize, panel.clipSoftness) = (1, true, new Vector2(1340, listHeight), new Vector2(0, 20));
        var scroll = content.Add<ScrollView>();
        content.Add<FollowsKeys>();
        // The ground lies still behind the list and has the size and place of the clipped part, so
        // a drag that starts between two rows also reaches the scroll view.
        var ground = right.AddGroup("Ground", 0, -110, 1340, listHeight).Object;
        ground.Add<TouchArea>();
        ground.Add<DragScrollView>().scrollView = scroll;
        // The list starts at 1290 / 2 - 110 = 535, which is 110 below the upper edge of the
        // visible part.
        goals.itemList = content.AddNode("Things", 0, listHeight / 2 - 110).AddList("Elements/Progress", GUIElementList.Alignment.Top, 205, 8);
    }

    /// <summary>Adds the texts that say why there are no goals to list.</summary>
    static void AddReasons(SceneObject side, GUIScreen_Title.Challenges goals)
    {
        // The three reasons stand in the same place, so showing two at once would print them over
        // each other.
        goals.allChallengesCompleteObject = Term(side, "PROFILE_ALL_RANKS", 84, 0, 260, colour: Quiet).Fit(1100, 300).Object;
        goals.noChallengesObject = Term(side, "PROFILE_NO_GOALS", 84, 0, 260, colour: Quiet).Fit(1100, 300).Object;
        // The text and the map button hang on one node, so switching that node shows or hides
        // both.
        var other = goals.toggleMirrorModeObject = side.AddNode("Other way");
        Term(other, "GOALS_OTHER_WAY", 84, 0, 260, colour: Quiet).Fit(1100, 300);
        var map = goals.worldMapButton = Button<GUIButton>(other, "go", 0, -40, 700, 250, name: "Map");
        goals.worldMapMissionIconSprite = map.content!.AddSprite("icon mountain", -130, 10, 180, 180, name: "Place");
        goals.mirrorModeSprite = map.content!.AddSprite("icon arrow", 130, 10, 140, 140, name: "Way");
    }

    [Asset("Texts/title_goals")]
    static TextTable GoalTexts() => new("""
        GOALS_NONE_HERE | No goals left here for now. Another mountain, or other clothes, may bring more. | Hier ist gerade kein Ziel mehr offen. Ein anderer Berg oder andere Klamotten bringen vielleicht neue. | Plus d’objectif ici pour l’instant. Sur une autre montagne, ou avec d’autres habits, peut-être. | Qui per ora non restano obiettivi. Su un’altra montagna, o con altri vestiti, forse sì. | Aquí no quedan retos por ahora. En otra montaña, o con otra ropa, quizá sí. | 这里暂时没有目标了。换座山或换身衣服，也许还有。
        GOALS_OTHER_WAY | The rest are waiting in the other direction. On the map, turn the mountain round. | Den Rest gibt es andersherum. Dreh auf der Karte den Berg um. | Le reste attend dans l’autre sens. Retourne la montagne sur la carte. | Il resto è nell’altra direzione. Sulla mappa giri la montagna. | El resto espera en la otra dirección. En el mapa puedes girar la montaña. | 剩下的在另一个方向，在地图上可以把山转过来。
        """);
}
