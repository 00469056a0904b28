/*
 * Drives the news and support screens through the online classes while the network is answered
 * from a table. The request handler set in the constructor looks up each path in m_answers, so a
 * test changes what the server says by writing there before it triggers a load or a click. Seconds
 * then lets answers arrive and transitions run, after which the tests read the screens. The same
 * handler logs the paths and the letter bodies, which shows what was sent and in which order.
 */
using System.Text;

namespace Vornhale.Gui.Tests;

/// <summary>Paper and letters against a made-up server.</summary>
public sealed class NewsTests : GameTest
{
    readonly Dictionary<string, string> m_answers = [];
    readonly List<string> m_letters = [], m_asked = [];
    readonly OnlineManager m_online;
    readonly GUIScreen_HubNews m_paper;
    readonly GUIScreen_HubSupport m_letter;

    public NewsTests()
    {
        OnlineClient.ChosenServer = "https://example.org";
        Platform.Network.Server = request =>
        {
            // The lookup key is the path without its prefix: /api/news/combined becomes
            // /news/combined. Four characters are cut unchecked, so the handler relies on requests
            // that go below /api.
            var path = new Uri(request.Address).AbsolutePath["/api".Length..];
            // Noted in order of arrival. The letter test compares the third and second entries
            // from the end, so one more request is expected after the letter.
            m_asked.Add(path);
            if (path == "/support/submit") m_letters.Add(Encoding.UTF8.GetString(request.Body ?? []));
            var answer = m_answers.GetValueOrDefault(path, "{}");
            // A bare number is taken as a status without a body, so "500" plays a failing server.
            // Other answers are wrapped as JSON: "[]" becomes {"result":[]} with status 200.
            return int.TryParse(answer, out var status) ? new() { Status = status }
                : new() { Status = 200, Body = Encoding.UTF8.GetBytes($"{{\"result\":{answer}}}") };
        };
        Make<SaveGameManager>();
        Make<OnlineClient>();
        m_online = Make<OnlineManager>();
        Make<GameManager>();
        m_online.Init();
        Canvas.MakeCamera(new SceneObject("Canvas"));
        var manager = new SceneObject("Screens") { Layer = Canvas.Layer }.Add<GUIScreenManager>();
        // An empty screen at the bottom of the stack, so that closing the paper or the letter has
        // somewhere to lead; the letter test recognises it by its name.
        manager.initialScreen = SceneObject.NewTemplate("Home").Add<Home>();

        var paper = SceneObject.NewTemplate("Paper").Add<GUIScreen_HubNews>();
        paper.newsItemList = paper.Object.AddNode("Items").Add<GUIElementList>();
        (paper.newsItemList.alignment, paper.newsItemList.elementPrefab) = (GUIElementList.Alignment.Top, Row());
        (paper.newsTransition, paper.loadingTransition, paper.errorTransition, paper.noNewsTransition) =
            (View(paper, "list"), View(paper, "loading"), View(paper, "error"), View(paper, "nothing"));
        // The template has to be filled before this call. From here on the tests use the instance
        // that the manager hands out.
        m_paper = (GUIScreen_HubNews)GUIScreenManager.GetScreenInstance(paper)!;

        var letter = SceneObject.NewTemplate("Letter").Add<GUIScreen_HubSupport>();
        letter.categories = [new() { name = "praise" }, new() { name = "fault" }];
        (letter.composeTransition, letter.sendingTransition, letter.sentTransition, letter.failedTransition) =
            (View(letter, "sheet"), View(letter, "sending"), View(letter, "sent"), View(letter, "failed"));
        letter.bodyInput = letter.Object.AddNode("Body").Add<TextInput>();
        (letter.sendButton, letter.failedRetryButton) = (letter.Object.AddNode("Send").Add<GUIButton>(), letter.Object.AddNode("Again").Add<GUIButton>());
        m_letter = (GUIScreen_HubSupport)GUIScreenManager.GetScreenInstance(letter)!;
        Seconds(1);
    }

    sealed class Home : GUIScreen;

    /// <summary>
    /// The views start hidden and change without any duration, so that IsShown tells which one the
    /// screen has chosen and not how far a fade has come.
    /// </summary>
    static GUITransition View(GUIScreen screen, string name)
    {
        var view = screen.Object.AddNode(name).Add<GUITransition>();
        (view.autoShow, view.showDuration, view.hideDuration) = (false, 0, 0);
        return view;
    }

    static GUIElement_HubNewsItem Row()
    {
        var row = SceneObject.NewTemplate("Row").Add<GUIElement_HubNewsItem>();
        (row.titleLabel, row.messageLabel) = (row.Object.AddLabel("", 100), row.Object.AddLabel("", 50));
        (row.linkButton, row.hiddenButton) = (row.Object.AddNode("Go").Add<GUIButton>(), row.Object.AddNode("Rest").Add<GUIButton>());
        return row;
    }

    /// <summary>Oldest first, as servers send them.</summary>
    void Publish(params string[] ids) => m_answers["/news/combined"] =
        $"[{string.Join(',', ids.Select(id => $$"""{"news_id":"{{id}}","title":"{{id}}","link_url":"{{(id == "web" ? "https://example.org" : id == "rate" ? "store://rate" : "")}}"}"""))}]";

    /// <summary>
    /// Gives the ids from the top row down, each followed by a space, or one word for the view that
    /// is up. "loading" is what remains when none of the other three is shown; the loading view
    /// itself is not asked.
    /// </summary>
    string Shown() => m_paper.newsTransition!.IsShown
        ? string.Concat(Enumerable.Range(0, m_paper.newsItemList!.ElementCount)
        .Select(i => m_paper.newsItemList.GetElementAt<GUIElement_HubNewsItem>(i)!.NewsItem!.Id + " "))
        : m_paper.errorTransition!.IsShown ? "error" : m_paper.noNewsTransition!.IsShown ? "nothing" : "loading";

    [Fact]
    public void The_paper_shows_what_there_is_and_remembers_what_was_seen()
    {
        Publish("c", "rate", "web");
        m_online.LoadNews(true);
        Seconds(1);
        // Loading alone makes the three items count as new. Opening the paper marks them as seen,
        // which is why the count is 0 after the push.
        Assert.Equal(3, GUIScreen_HubNews.NewNewsCount);
        GUIScreenManager.PushScreen(m_paper);
        Seconds(2);
        Assert.Equal(("web rate c ", 0), (Shown(), GUIScreen_HubNews.NewNewsCount));

        // A button only where it leads somewhere.
        var rows = Enumerable.Range(0, 3).Select(i => m_paper.newsItemList!.GetElementAt<GUIElement_HubNewsItem>(i)!).ToList();
        // The rows are web, rate and c, newest first. Only web has a web address; the store link
        // of rate and the empty link of c must not bring up the link button.
        Assert.Equal([true, false, false], rows.Select(row => row.Button == row.linkButton));

        Click(rows[0].linkButton);
        Assert.Equal("https://example.org/", Platform.OpenedPage);

        // What stays keeps its row; what has gone, goes.
        Publish("rate", "web", "new");
        m_online.LoadNews(true);
        Seconds(1);
        Assert.Equal("new web rate ", Shown());
        // web stood at index 0 and now stands at 1 below the newcomer, so its row has to be found
        // again by the item and not by its place.
        Assert.Same(rows[0], m_paper.newsItemList!.GetElementAt<GUIElement_HubNewsItem>(1));

        // No news and no answer must stay apart: the first is a good reply with an empty list, the
        // second a status of 500.
        foreach (var (answer, shown) in new[] { ("[]", "nothing"), ("500", "error") })
        {
            m_answers["/news/combined"] = answer;
            m_online.LoadNews(true);
            Seconds(1);
            Assert.Equal(shown, Shown());
        }
    }

    /// <summary>There are two papers, and neither makes the other one new again.</summary>
    [Fact]
    public void An_evening_without_the_server_leaves_its_paper_read()
    {
        Platform.PackagePath = Platform.DataPath;
        Directory.CreateDirectory(Path.Combine(Platform.PackagePath, "Config/Server"));
        // With no server set, the load falls back to this file in the package folder. Its single
        // item is the one new entry of the first evening offline.
        File.WriteAllText(Path.Combine(Platform.PackagePath, "Config/Server/news.json"), """[{ "news_id": "own", "posted_date": "2026-01-01" }]""");
        var server = Platform.Network.Server;
        Publish("c", "d");
        Assert.Equal((2, 0), Read());
        Platform.Network.Server = null;
        Assert.Equal((1, 0), Read());
        Platform.Network.Server = server;
        Publish("c", "d", "e");
        // Of c, d and e only e is unread. Had reading "own" in between replaced the list of seen
        // ids, the count would be 3.
        Assert.Equal((1, 0), Read());
        Platform.Network.Server = null;
        Assert.Equal((0, 0), Read());

        (int Before, int After) Read()
        {
            OnlineClient.Instance!.ClearStaleCache();
            m_online.LoadNews(true);
            Seconds(1);
            // Taken after the load but before the push, since opening the paper brings the count
            // down to 0.
            var before = GUIScreen_HubNews.NewNewsCount;
            GUIScreenManager.PushScreen(m_paper);
            Seconds(2);
            GUIScreenManager.PopScreen();
            Seconds(1);
            return (before, GUIScreen_HubNews.NewNewsCount);
        }
    }

    [Theory]
    [InlineData(true, "a ")]
    [InlineData(false, "error")]
    public void A_login_that_has_run_out_is_waited_for(bool returns, string shown)
    {
        m_answers["/news/combined"] = "401";
        if (!returns) m_answers["/login"] = "500";
        // Only a login that succeeds swaps the 401 for a paper with one item, so "a " can appear
        // only if the screen loads again afterwards. When the login answers 500, the wait must end
        // in the error view.
        m_online.LoggedIn += () => Publish("a");
        GUIScreenManager.PushScreen(m_paper);
        Seconds(3);
        Assert.Equal(shown, Shown());
    }

    [Fact]
    public void A_letter_comes_back_with_a_reason_and_arrives_the_second_time()
    {
        GUIScreenManager.PushScreen(m_letter);
        Seconds(1);
        GUIScreenManager.PopScreen();
        Seconds(1);
        // The letter has been opened and closed once before, so the link must choose its category
        // on a used screen too. "fault" is looked for in the sent text below.
        GUIScreen_HubSupport.ShowForLink("fault");
        Seconds(1);
        // Blank space counts as no text: the click sends nothing, the screen stays in Composing
        // and the field is emptied.
        m_letter.bodyInput!.Value = " \n ";
        Click(m_letter.sendButton);
        Assert.Equal((GUIScreen_HubSupport.State.Composing, ""), (m_letter.CurrentState, m_letter.bodyInput.Value));

        m_answers["/support/submit"] = "400";
        m_letter.bodyInput.Value = "The sky\nfell.";
        Click(m_letter.sendButton);
        Seconds(1);
        // One second after the click the letter is still under way and OnBack refuses to leave;
        // three seconds after it the refusal must be on show.
        Assert.Equal((GUIScreen_HubSupport.State.Sending, false), (m_letter.CurrentState, m_letter.OnBack()));
        Seconds(2);
        Assert.Equal(GUIScreen_HubSupport.State.Failed, m_letter.CurrentState);
        m_answers.Remove("/support/submit");
        Seconds(61);
        Click(m_letter.failedRetryButton);
        Seconds(3);
        Assert.Equal(GUIScreen_HubSupport.State.Sent, m_letter.CurrentState);
        // The handler notes a letter before it picks the answer, so the refused one is at index 0
        // and the retry at 1. Equal texts prove that nothing was lost in between.
        Assert.Equal(m_letters[0], m_letters[1]);
        Assert.Contains("\"category\":\"fault\"", m_letters[0]);
        Assert.Contains("The sky\\nfell.", m_letters[0]);

        // The server signs with the name that it was told last.
        Assert.Equal(["/profile/update", "/support/submit"], m_asked[^3..^1]);
        // Nobody clicks here: the sent letter has to close by itself and uncover Home.
        Seconds(4);
        Assert.Equal("Home", GUIScreenManager.CurrentScreen?.Name);
    }
}
