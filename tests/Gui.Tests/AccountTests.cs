/*
 * Runs the linking of an account against a server that is answered in memory. The constructor
 * builds the managers, one stored account and the conflict screen, then starts the online manager;
 * requests go through Answer, whose replies depend on m_isTaken. The tests read the outcome from
 * State, the m_linked log and the online player. One of them stands apart and covers the agreement
 * tip of the login piece.
 */
using System.Text;

namespace Vornhale.Gui.Tests;

/// <summary>A made-up account on its way to the server, and what the player says when it belongs to somebody else.</summary>
public sealed class AccountTests : GameTest
{
    /// <summary>
    /// The acc_toy fields of Other carry the same id and name that the constructor stores for the
    /// account, so this player is the one who already holds it.
    /// </summary>
    const string Mine = """{"player_id":"me","player_name":"Me","player_stars":3}""",
        Other = """{"player_id":"other","player_name":"Other","acc_toy_id":"7","acc_toy_name":"Toy"}""";

    sealed class Home : GUIScreen;

    readonly OnlineManager m_online;
    readonly OnlineAccount_Test m_account;
    readonly GUIScreen_AccountLinkConflict m_question;
    readonly List<string> m_linked = [];
    /// <summary>
    /// Read by Answer at each request, so a test may still set it after the constructor, as long as
    /// the link request has not gone out.
    /// </summary>
    bool m_isTaken;

    public AccountTests()
    {
        OnlineClient.ChosenServer = "https://example.org";
        Platform.Network.Server = request => Answer(new Uri(request.Address).AbsolutePath["/api".Length..], Encoding.UTF8.GetString(request.Body ?? []));
        Make<SaveGameManager>();
        Make<OnlineClient>();
        m_online = Make<OnlineManager>();
        m_account = Make<OnlineAccount_Test>("toy");
        m_account.accountType = "TOY";
        Preferences.SetText(m_account.PlayerIdKey, "7");
        Preferences.SetText(m_account.PlayerNameKey, "Toy");
        OnlineAccount.Linked += account => m_linked.Add("+");
        OnlineAccount.Unlinked += account => m_linked.Add("-");

        Canvas.MakeCamera(new SceneObject("Canvas"));
        var manager = new SceneObject("Screens") { Layer = Canvas.Layer }.Add<GUIScreenManager>();
        manager.initialScreen = SceneObject.NewTemplate("Home").Add<Home>();
        var question = SceneObject.NewTemplate("Whose").Add<GUIScreen_AccountLinkConflict>();
        (question.mainTransition, question.confirmLinkAccountTransition, question.confirmSwitchProfileTransition, question.loadingTransition) =
            (View("main"), View("link"), View("switch"), View("loading"));
        (question.player, question.otherPlayer) = (Card("mine"), Card("other"));
        question.dontLinkButton = Button("no");
        (question.confirmLinkAccountButton, question.confirmSwitchProfileButton) = (Button("yes, link"), Button("yes, switch"));
        // The tests push and click this instance, not the template filled in above.
        m_question = (GUIScreen_AccountLinkConflict)GUIScreenManager.GetScreenInstance(question)!;
        m_online.Init();
        Seconds(1);

        GUITransition View(string name)
        {
            var view = question.Object.AddNode(name).Add<GUITransition>();
            (view.autoShow, view.showDuration, view.hideDuration) = (false, 0, 0);
            return view;
        }

        GUIButton Button(string name) => question.Object.AddNode(name).Add<GUIButton>();

        GUILinkConflictPlayer Card(string name)
        {
            var card = question.Object.AddNode(name).Add<GUILinkConflictPlayer>();
            (card.button, card.nameLabel) = (card.Object.Add<GUIButton>(), card.Object.AddLabel("", 50));
            return card;
        }
    }

    HttpAnswer Answer(string path, string body)
    {
        // Both ways to settle a conflict contain resolve_use, so either one gets past the first
        // /linkaccount arm; resolve_use_other then brings back the other player, the remaining one
        // Mine. The two arms must keep this order, or a taken account would be answered with
        // success.
        var answer = path switch
        {
            "/login" => $$"""{"player":{{Mine}}}""",
            "/linkaccount" when m_isTaken && !body.Contains("resolve_use") => $$"""{"error":"taken","player":{{Mine}},"other_player":{{Other}}}""",
            "/linkaccount" => $$"""{"player":{{(body.Contains("resolve_use_other") ? Other : Mine)}}}""",
            "/players/lookupacc" => "[]",
            _ => "{}",
        };
        return new() { Status = 200, Body = Encoding.UTF8.GetBytes($"{{\"result\":{answer}}}") };
    }

    static void Click(GUIButton? button)
    {
        button!.OnPress(true);
        button.OnPress(false);
        Seconds(2);
    }

    /// <summary>
    /// Being linked outranks processing, and processing outranks an error, so a failure reads as
    /// its reason only once nothing is under way.
    /// </summary>
    string State => m_account.IsLinked ? "linked" : m_account.IsProcessing ? "processing" : m_account.HasError ? m_account.LastAuthFailReason : "apart";

    [Fact]
    public void Who_wants_in_again_without_the_tick_reads_what_is_missing()
    {
        var again = Make<GUIPiece_ReLogin>();
        var tip = again.AgreementTips = again.Object.AddNode("Tip").Add<AgreementTipsCtrl>();
        tip._group = tip.Object.AddSprite("", 0, 0, 10, 10);
        Frames(2);
        again.Show();
        // Hidden first, so the full opacity checked below has to come from pressing start without
        // consent.
        tip.Hide();
        again.OnStartButtonDelegate();
        Seconds(1.4f);
        Assert.Equal(1, tip._group.Alpha);
        again.OnPolicyToggleValueChange(true);
        Assert.False(tip.Object.ActiveSelf);
    }

    [Fact]
    public void An_account_links_itself_stays_away_when_told_and_says_what_is_wrong()
    {
        Seconds(4);
        Assert.Equal(("linked", "+"), (State, string.Concat(m_linked)));
        m_account.ManualUnlink();
        Assert.Equal(("apart", false), (State, m_account.IsAuthenticated));
        m_online.TestLogout(0);
        // The same four seconds were enough for the account to link itself at the start; now the
        // manual unlinking has to outlast them.
        Seconds(4);
        Assert.Equal("apart", State);

        m_account.testAuthorisationFailed = true;
        m_account.ManualLink();
        Assert.Equal("processing", State);
        Seconds(3);
        Assert.Equal("Test fail", State);
        m_account.ClearError();
        // Without a stored id the next attempt has to fail at once: no time passes before the
        // check, whereas the refusal above showed only after some processing.
        Preferences.Delete(m_account.PlayerIdKey);
        m_account.ManualLink();
        Assert.Equal("No account id", State);
    }

    [Theory]
    [InlineData("mine", "linked", "me")]
    [InlineData("other", "linked", "other")]
    [InlineData("no", "apart", "me")]
    [InlineData("back", "apart", "me")]
    public void What_belongs_to_somebody_else_waits_for_a_choice(string choice, string state, string playerId)
    {
        m_isTaken = true;
        Seconds(4);
        Assert.True(GUIScreen_AccountLinkConflict.ShouldShow);
        var isAsked = false;
        // A task added while the question is open has to wait. Its callback may run only after the
        // choice, which the last tuple checks for all four choices, refusals included.
        m_online.AddTask(new OnlineTask_LoadEvents(), _ => isAsked = true);
        Seconds(1);
        Assert.False(isAsked);
        GUIScreenManager.PushScreen(m_question);
        Seconds(1);
        Assert.Equal(("Me", "Other"), (m_question.player!.nameLabel!.text, m_question.otherPlayer!.nameLabel!.text));
        switch (choice)
        {
            case "mine":
                Click(m_question.player.button);
                Click(m_question.confirmLinkAccountButton);
                break;
            case "other":
                Click(m_question.otherPlayer.button);
                Click(m_question.confirmSwitchProfileButton);
                break;
            case "no":
                Click(m_question.dontLinkButton);
                break;
            default:
                GUIScreenManager.Instance!.OnBack();
                break;
        }
        Seconds(2);
        // Only "other" changes who is playing; the remaining choices keep "me", and each one ends
        // on the Home screen.
        Assert.Equal((state, playerId, "Home", true), (State, m_online.Player.id, GUIScreenManager.CurrentScreen?.Name, isAsked));
        // For an account left apart this compares OK with itself, so the last result counts only
        // in the linked cases.
        Assert.Equal(OnlineClient.Result.OK, state == "linked" ? m_account.LastResult : OnlineClient.Result.OK);
    }
}
