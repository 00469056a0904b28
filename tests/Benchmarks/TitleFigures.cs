/*
 * Opens the game at its title, then goes through the panels and afterwards the tabs of the radio,
 * printing the longest frame of each step. Each row leaves its panel by OnBack before the next
 * begins, so the rows depend on their order. The radio comes last, because it leaves the title.
 */
namespace Vornhale.Benchmarks;

/// <summary>The longest frame while a column or panel of the title opens and closes, the same for the radio, and what each costs at rest.</summary>
static class TitleFigures
{
    public static void Run()
    {
        using var game = WholeGame.AtTitle(2);
        Figure.PrintRest("title");

        var title = GUIScreen.Get<GUIScreen_Title>()!;
        foreach (var (name, head, panel) in new[]
        {
            ("general", title.settingsButton, title.generalSettings.button), ("languages", title.settingsButton, title.languages.button),
                ("info", title.settingsButton, title.info.button),
            ("progress", title.profileButton, title.progress.button), ("scores", title.profileButton, title.leaderboard.button),
                ("versus", title.profileButton, title.versus.button), ("goals", title.challengeButton, title.challenges.button),
                ("goals.again", title.challengeButton, title.challenges.button),
        })
        {
            // A head that is selected already has its column open, so such a row prints no figure
            // for the column, only for its panel.
            if (!head!.IsSelected) Figure.Print($"title.{name}.column.longest", Figure.Longest(head, 60), "ms");
            Figure.Print($"title.{name}.open.longest", Figure.Longest(panel!, 60), "ms");
            Figure.PrintRest("title." + name);
            title.OnBack();
            // No button is passed here: OnBack has already started the closing, and only the
            // frames after it are measured.
            Figure.Print($"title.{name}.close.longest", Figure.Longest(60), "ms");
        }

        var radio = GUIScreen.Get<GUIScreen_HubSettings>()!;
        GUIScreen_HubScreenTransition.TransitionTo(radio, "settings");
        Figure.Print("radio.open.longest", Figure.Longest(120), "ms");
        // The cast gives the array its element type; the other two tabs convert to it.
        foreach (var (name, tab) in new[] { ("general", (GUIScreen_HubSettings.Tab)radio.generalSettingsTab), ("you", radio.onlineSettingsTab),
            ("languages", radio.languageSettingsTab) })
        {
            Figure.Print($"radio.{name}.longest", Figure.Longest(tab.tabButton!, 60), "ms");
        }
        Figure.PrintRest("radio");
    }
}
