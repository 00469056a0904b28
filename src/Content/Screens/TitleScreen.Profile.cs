/*
 * Builds the progress, scores and versus pages and stores their labels, buttons and transitions in
 * the matching parts of the title screen. Progress and versus start from Dialog, which gives them
 * a sheet, a title and a place clear of the back button. Scores makes its own sheet, because a
 * heading with the name of a place stands where the title would be. Labels that start empty get
 * their text later, through the fields set here.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The pages that open from the column above the player's face.
static partial class TitleScreen
{
    static void AddProfile(SceneObject root, GUIScreen_Title screen)
    {
        AddProgressPanel(root, screen.progress);
        AddScoresPanel(root, screen.leaderboard);
        AddVersusPanel(root, screen.versus);
    }

    /// <summary>
    /// Fills the sheet in two parts: rank, coins, medals and difficulty on the left, the best combo
    /// with its gauge on the right.
    /// </summary>
    static void AddProgressPanel(SceneObject root, GUIScreen_Title.Progress progress)
    {
        RunSprites.Add();
        var dialog = Dialog(root, "TITLE_PROGRESS", 1960, 1320, out var transition);
        progress.transition = transition;

        // Rays, disc and number share the middle of this node. The depths 1 and 2 keep the disc
        // over the rays and the number over the disc.
        var badge = dialog.AddNode("Badge", -760, 270);
        badge.AddSprite("burst", 0, 0, 340, 340, Sun, "Rays").Object.Add<Turning>().degreesASecond = new(0, 0, 7);
        badge.AddSprite("disc", 0, 0, 224, 224, Ink, "Disc").depth = 1;
        progress.rankLabel = badge.AddLabel("", 146, 0, 4, name: "Number").Fit(190, 170);
        progress.rankLabel.depth = 2;
        progress.rankNameLabel = dialog.AddLabel("", 110, -560, 320, Pivot.Left, Ink, "Rank").Fit(880, 140);
        var stars = ListTemplates.Put(dialog, "Elements/StarCountOnPaper", -500, 205);
        progress.starCountRef = stars;

        dialog.AddBox("pill", -300, 70, 1240, 10, Quiet.WithAlpha(0.2f), "Line");
        dialog.AddSprite("coin", -830, -60, 130, 130);
        progress.coinCountLabel = dialog.AddLabel("", 110, -735, -60, Pivot.Left, Ink, "Coins").Fit(700, 140);
        (progress.goldMedalName, progress.silverMedalName, progress.bronzeMedalName) = ("medal_3", "medal_2", "medal_1");
        // The names must be set before these calls, as Medal reads them back for its sprites. The
        // columns are 410 apart, which just fits: the first label starts at -740 and may be 250
        // wide, so it ends at -490, where the next medal begins (-420 - 70).
        progress.goldMedalsLabel = Medal(progress.goldMedalName, -830);
        progress.silverMedalsLabel = Medal(progress.silverMedalName, -420);
        progress.bronzeMedalsLabel = Medal(progress.bronzeMedalName, -10);
        (progress.difficultyButton, progress.difficultyWidget) = SettingRows.Difficulty(dialog, -300, -490, 1100);

        Term(dialog, "PROFILE_COMBO", 72, 470, 140, colour: Quiet).Fit(360, 180);
        progress.comboMaxLabel = dialog.AddLabel("", 200, 470, -60, colour: Ink, name: "Most").Fit(340, 240);
        // The gauge is built once for both difficulties. The screen gets the textures for easy and
        // hard, and the flames as a separate object.
        var gauge = ComboGauge.Build(dialog, 770, -130, 760);
        (progress.comboFillRenderers, progress.hardComboAddonObject) = (gauge.Steps, gauge.Flames);
        (progress.easyComboFillTexture, progress.hardComboFillTexture) = (ComboGauge.Easy, ComboGauge.Hard);

        Label Medal(string name, float x)
        {
            dialog.AddSprite(name, x, -245, 140, 140);
            return dialog.AddLabel("", 92, x + 90, -245, Pivot.Left, Ink, name).Fit(250, 120);
        }
    }

    /// <summary>
    /// The paper is shorter than the group and moved down by 58, so it reaches from -640 to 524.
    /// Its lower edge meets that of the group, and 116 stay free above it.
    /// </summary>
    static void AddScoresPanel(SceneObject root, GUIScreen_Title.Leaderboard scores)
    {
        var dialog = root.AddGroup("Scores", 0, 0, 1460, 1280).Object;
        scores.transition = Hidden(Pop(dialog));
        var paper = Sheet(dialog, 0, -58, 1460, 1164);

        // Shows the scores of one place at a time. Players go through the places with the arrows, or with keys while the place's name is selected.
        var heading = dialog.AddNode("Heading", 0, 364);
        // The place button and both arrows are children of the heading, so they stay together when
        // the heading is moved.
        dialog.With<ListTemplates.RoomForFriends>(room => (room.paper, room.heading) = (paper, heading));
        var place = scores.missionButton = Button<GUIButton>(heading, "usual", 0, 0, 900, 200, name: "Place");
        place.navigation.ignoreRepeatHorizontal = true;
        scores.missionIconSprite = place.content!.AddSprite("icon mountain", -340, 8, 140, 140, name: "Icon");
        scores.missionNameLabel = place.content!.AddLabel("", 92, 60, 10, name: "Name").Fit(640, 150);
        scores.leftButton = Arrow(-575, 180);
        scores.rightButton = Arrow(575, 0);
        scores.leaderboardRef = ListTemplates.Put(dialog, "Elements/Leaderboard", 0, -172, 1.05f);

        // One arrow serves both sides, turned by 180 on the left. The place button reaches to 450
        // on either side, so the arrows at 575 stand clear of it.
        GUIButton Arrow(float x, float turn)
        {
            var arrow = ArrowButton(heading.AddNode("Arrow", x, 0), turn);
            arrow.navigation.priority = -2;
            return arrow;
        }
    }

    static void AddVersusPanel(SceneObject root, GUIScreen_Title.Versus versus)
    {
        var dialog = Dialog(root, "TITLE_VERSUS", 1700, 1400, out var transition);
        versus.transition = transition;

        // The order of these calls matters: the first one also decides which sign becomes the
        // versus.contentSprite, if that is still empty.
        versus.hostGameButton = Choice("VERSUS_HOST", "go", 70, "icon home");
        versus.joinGameButton = Choice("VERSUS_JOIN", "usual", -190, "icon ski");
        versus.chooseGameButton = Choice("VERSUS_CHOOSE", "usual", -450, "icon eye");
        versus.playerName = NameEditor.Add(dialog, 0, 330);
        // Needs both the host button and the name editor, so it comes after them. Going up from
        // the topmost choice leads to the button for editing the name.
        versus.hostGameButton.navigation.up = versus.playerName.nameEditButton!.Object;

        // The term is the button's name as well as its text. The label is centred at 50 and up to
        // 1020 wide, so it starts at -460 at the earliest, 20 to the right of the sign.
        GUIButton Choice(string term, string kind, float y, string icon)
        {
            var button = Button<GUIButton>(dialog, kind, 0, y, 1340, 220, name: term);
            var sign = button.content!.AddSprite(icon, -545, 8, 130, 130, name: "Sign");
            versus.contentSprite ??= sign;
            button.contentLabels = [Term(button.content!, term, 84, 50, 10).Fit(1020, 160)];
            return button;
        }
    }

    [Asset("Texts/title_profile")]
    static TextTable ProfileTexts() => new("""
        VERSUS_HOST | Call everybody together | Alle zusammenrufen | Appeler tout le monde | Chiama tutti | Llamar a todos | 叫大家一起来
        VERSUS_JOIN | Join whoever is nearest | Beim Nächsten mitfahren | Rejoindre le plus proche | Unisciti al più vicino | Ir con el más cercano | 加入附近的一局
        VERSUS_CHOOSE | See who is there | Schauen, wer da ist | Voir qui est là | Guarda chi c’è | Ver quién está | 看看都有谁
        """);
}
