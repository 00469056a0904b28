/*
 * Shows three columns of buttons, for discovery, client and server, above a view of the log.
 * OnCreated builds the page and only then calls Listen, since the event handlers add buttons to
 * m_page. Finding, losing, connecting or dropping a peer goes through Change, which updates one of
 * two lists of names and rebuilds the peer buttons from both. Client events only store a word,
 * which OnFrame puts into the client's label. OnFrame also copies the lines of Logger into the log
 * label when their date has changed. OnDestroyed has to undo what Listen did.
 */
using System.Numerics;
using System.Text;
using Vornhale.Game.Quennet;

namespace Vornhale.Content;

/// <summary>
/// A page for trying out what a system offers for devices nearby: find them, connect to them, and send them something. The name and the fun fact that are typed
/// in are remembered.
/// </summary>
public sealed class MultipeerTestGUI : Component
{
    public const string DisplayNameKey = "display_name", FunFactKey = "fun_fact";
    public const int MaxLogStringLength = 5000;

    const float Row = 120, ColumnWidth = 780, ColumnStep = 800;

    public static readonly string[] DefaultFunFacts = ["Likes kittens", "Watches daytime TV", "Giggles incessantly", "Has a pet condor",
        "Makes games occasionally"];

    /// <summary>
    /// These two lists hold the truth about peers. The buttons in m_peers are only a picture of
    /// them, thrown away and made anew on a change, so nothing should be read back from the
    /// buttons.
    /// </summary>
    readonly List<string> m_discovered = [], m_connected = [];
    readonly List<GUIButton> m_peers = [];
    SceneObject m_page = null!;
    Label m_clientLabel = null!, m_logLabel = null!;
    ScrollView m_logView = null!;
    GUIButton m_snapButton = null!;
    /// <summary>
    /// The name and the fun fact are kept here as well as in Preferences, because the server's
    /// start button reads them from here. The client's state stays empty until the first client
    /// event, so the label reads just "Client " at first.
    /// </summary>
    string m_displayName = "", m_funFact = "", m_clientState = "";
    DateTime m_lastLogTime;

    [Asset("Scenes/Match/Nearby")]
    static SceneObject Build() => Make.Template("Nearby").With<MultipeerTestGUI>().With<MultipeerManager>();

    protected override void OnCreated()
    {
        Logger.Initialise();
        m_displayName = Remembered(DisplayNameKey, static () => "skier");
        m_funFact = Remembered(FunFactKey, static () => DefaultFunFacts[Random.Shared.Next(DefaultFunFacts.Length)]);
        Canvas.MakeCamera(Object.Node("Canvas", Vector3.Zero));
        m_page = Object.Node("Page", Vector3.Zero);
        m_page.Layer = Canvas.Layer;
        m_page.Add<Panel>();
        var top = ScreenKit.Corner(m_page, 0.5f, 1, 0, -80);
        AddDiscovery(top.AddNode("Discovery", -ColumnStep));
        AddClient(top.AddNode("Client"));
        AddServer(top.AddNode("Server", ColumnStep));
        AddLog(ScreenKit.Corner(m_page, 0.5f, 0, 0, 60));
        Listen();
    }

    /// <summary>
    /// Returns the stored text, or stores and returns the usual one if there is none. An empty text
    /// counts as none, so a name that was cleared comes back as "skier" the next time the page is
    /// made. Storing the choice at once matters for the fun fact, which would otherwise be drawn
    /// anew on each visit.
    /// </summary>
    static string Remembered(string key, Func<string> usual)
    {
        if (Preferences.GetText(key) is { Length: > 0 } known) return known;
        var text = usual();
        Preferences.SetText(key, text);
        return text;
    }

    /// <summary>
    /// The events belong to the classes and not to this page, so they would keep a destroyed page
    /// alive and call into it. A handler that is added here needs its counterpart in OnDestroyed.
    /// </summary>
    void Listen()
    {
        MultipeerDiscovery.PeerFound += OnPeerFound;
        MultipeerDiscovery.PeerLost += OnPeerLost;
        MultipeerServer.PeerConnected += OnPeerConnected;
        MultipeerServer.PeerDisconnected += OnPeerDisconnected;
        MultipeerClient.Connecting += OnConnecting;
        MultipeerClient.Connected += OnConnected;
        MultipeerClient.Disconnected += OnDisconnected;
    }

    protected override void OnDestroyed()
    {
        MultipeerDiscovery.PeerFound -= OnPeerFound;
        MultipeerDiscovery.PeerLost -= OnPeerLost;
        MultipeerServer.PeerConnected -= OnPeerConnected;
        MultipeerServer.PeerDisconnected -= OnPeerDisconnected;
        MultipeerClient.Connecting -= OnConnecting;
        MultipeerClient.Connected -= OnConnected;
        MultipeerClient.Disconnected -= OnDisconnected;
    }

    void OnPeerFound(string peer, Dictionary<string, object?> info) => Change(m_discovered, peer, true);

    void OnPeerLost(string peer) => Change(m_discovered, peer, false);

    void OnPeerConnected(string peer) => Change(m_connected, peer, true);

    void OnPeerDisconnected(string peer) => Change(m_connected, peer, false);

    void OnConnecting(string peer) => m_clientState = "Connecting";

    void OnConnected(string peer) => m_clientState = "Connected";

    void OnDisconnected(string peer) => m_clientState = "Not connected";

    void Change(List<string> peers, string peer, bool isThere)
    {
        // Removing the name first keeps it from being listed twice when a peer is reported again;
        // such a peer moves to the end. For a name that is not in the list, Remove does nothing.
        peers.Remove(peer);
        if (isThere) peers.Add(peer);
        foreach (var button in m_peers) button.Object.Destroy();
        m_peers.Clear();
        // The rows start right below the headings that AddDiscovery and AddServer put in rows 5
        // and 7. With two discovered peers, the buttons take rows 6 and 7 of the left column. A
        // further button in either column has to move these numbers too.
        for (var i = 0; i < m_discovered.Count; i++) AddPeer(-ColumnStep, 6 + i, "Connect: ", m_discovered[i], static peer => MultipeerClient.Connect(peer));
        for (var i = 0; i < m_connected.Count; i++) AddPeer(ColumnStep, 8 + i, "Drop: ", m_connected[i], MultipeerServer.DropPeer);
    }

    void AddPeer(float x, int row, string verb, string peer, Action<string> press) =>
        m_peers.Add(AddButton(ScreenKit.Corner(m_page, 0.5f, 1, x, -80), row, verb + peer, () => press(peer)));

    // ---- columns ----

    static void AddDiscovery(SceneObject column)
    {
        // The getters' answers are dropped here, so these buttons put nothing on the page by
        // themselves.
        AddButton(column, 0, "Get local peer", static () => _ = MultipeerManager.GetLocalPeer());
        AddHeading(column, 1, "Discovery");
        AddButton(column, 2, "Discovery Start", static () => MultipeerDiscovery.Start());
        AddButton(column, 3, "Discovery Stop", MultipeerDiscovery.Stop);
        AddButton(column, 4, "Discovery get peers", static () => _ = MultipeerDiscovery.GetPeers());
        AddHeading(column, 5, "Discovered peers");
    }

    void AddClient(SceneObject column)
    {
        m_clientLabel = AddHeading(column, 0, "Client ");
        AddButton(column, 1, "Client disconnect", MultipeerClient.Disconnect);
        AddButton(column, 2, "Client get state", static () => _ = MultipeerClient.GetState());
        AddButton(column, 3, "Client send Data", static () => MultipeerClient.SendData(Encoding.UTF8.GetBytes("Hello world from the puny client!")));
    }

    void AddServer(SceneObject column)
    {
        AddHeading(column, 0, "Server");
        // An edit goes to the field and to Preferences in one step, so the two stay equal.
        AddField(column, 1, "Name:", m_displayName, text => Preferences.SetText(DisplayNameKey, m_displayName = text));
        AddField(column, 2, "Fun fact:", m_funFact, text => Preferences.SetText(FunFactKey, m_funFact = text));
        // The dictionary is made at the press, from the fields as they are then. A name edited
        // later reaches the server only with another start.
        AddButton(column, 3, "Server Start", () => MultipeerServer.Start(new() { [DisplayNameKey] = m_displayName, [FunFactKey] = m_funFact }));
        AddButton(column, 4, "Server Stop", MultipeerServer.Stop);
        AddButton(column, 5, "Server get connected peers", static () => _ = MultipeerServer.GetConnectedPeers());
        AddButton(column, 6, "Server send Data", static () =>
            MultipeerServer.SendDataToAllPeers(Encoding.UTF8.GetBytes("Hello world from the magnificent server!")));
        AddHeading(column, 7, "Connected peers");
    }

    static Label AddHeading(SceneObject column, int row, string text) => column.AddLabel(text, 62, 0, -Row * row, name: text).Outline(10).Fit(ColumnWidth, Row);

    static GUIButton AddButton(SceneObject column, int row, string text, Action press)
    {
        var button = ScreenKit.Button<GUIButton>(column, "usual", 0, -Row * row, ColumnWidth, Row - 12, name: text);
        button.content!.AddLabel(text, 52, 0, 6).Fit(ColumnWidth - 60, Row - 40);
        GUIUtils.Listen(button, _ => press());
        return button;
    }

    static void AddField(SceneObject column, int row, string name, string text, Action<string> edited)
    {
        column.AddLabel(name, 50, -ColumnWidth / 2 + 20, -Row * row, Pivot.Left).Outline(9);
        var line = column.AddGroup(name, 140, -Row * row, ColumnWidth - 300, Row - 12).Object;
        line.AddBox("input", 0, 0, ColumnWidth - 300, Row - 12);
        line.Add<TouchArea>();
        var label = line.AddLabel("", 50, 0, 0, colour: ScreenKit.Ink).Fit(ColumnWidth - 360, Row - 30);
        label.depth = 1;
        var input = line.Add<TextInput>();
        (input.label, input.maxLength, input.Value) = (label, 40, text);
        // The handler is attached after the first text has been set, so filling in the remembered
        // value cannot be taken for an edit.
        input.Changed += () => edited(input.Value);
    }

    // ---- the log ----

    void AddLog(SceneObject foot)
    {
        const float height = 560;
        AddButton(foot.AddNode("Clear", -ColumnStep, height + 70), 0, "Clear", ClearLog);
        AddHeading(foot.AddNode("Heading", 0, height + 70), 0, "Log");
        // Pressing needs no action of its own: the button is a switch, on at the start, and
        // OnFrame asks for its state when new lines arrive.
        m_snapButton = AddButton(foot.AddNode("Snap", ColumnStep, height + 70), 0, "Snap to bottom", static () => { });
        (m_snapButton.toggleMode, m_snapButton.Theme, m_snapButton.IsSelected) = (GUIButton.ToggleMode.Toggle, ScreenKit.SwitchTheme("off", "usual"), true);
        var view = foot.AddGroup("View", 0, height / 2, ColumnStep * 3, height).Object;
        var panel = view.Add<Panel>();
        (panel.clips, panel.clipSize) = (true, new(ColumnStep * 3, height));
        view.Add<TouchArea>();
        m_logView = view.Add<ScrollView>();
        m_logLabel = view.AddLabel("", 40, -ColumnStep * 1.5f + 20, height / 2, Pivot.TopLeft, name: "Lines");
        (m_logLabel.wrapWidth, m_logLabel.colourMarks) = (ColumnStep * 3 - 40, false);
    }

    void ClearLog()
    {
        // The lock is on the list itself, the same object that OnFrame locks while it reads.
        // Taking over the date afterwards keeps OnFrame from filling the label again until
        // something new is logged.
        lock (Logger.Logs) Logger.Logs.Clear();
        m_logLabel.text = "";
        m_lastLogTime = Logger.LastLogDate;
    }

    protected override void OnFrame()
    {
        m_clientLabel.text = "Client " + m_clientState;
        if (Logger.LastLogDate == m_lastLogTime) return;
        // The date is noted before the lines are read, so a date that changes during the reading
        // still differs on the next frame and brings another pass.
        m_lastLogTime = Logger.LastLogDate;
        string text;
        lock (Logger.Logs) text = string.Concat(Logger.Logs.Select(static line => line + "\n"));
        // Only the end of the text is shown: of 5200 characters the first 200 are cut off, even in
        // the middle of a line.
        m_logLabel.text = text.Length > MaxLogStringLength ? text[^MaxLogStringLength..] : text;
        if (!m_snapButton.IsSelected) return;
        // Goes 250000 units down, which would cover 5000 lines of 50 units, and lets the next call
        // pull the view back to its bounds. That way the height of the text need not be known.
        m_logView.MoveBy(new(0, MaxLogStringLength * 50));
        m_logView.RestrictWithinBounds(true);
    }
}
