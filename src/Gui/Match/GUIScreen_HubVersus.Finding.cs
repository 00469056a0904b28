using System.Globalization;

namespace Vornhale.Gui;

// Finding a host: in the list, by the code that the host calls across the table, or by reading why neither works.
public sealed partial class GUIScreen_HubVersus
{
    public string wifiSpriteName = "gui_icon_bw_wifi", multiPeerSpriteName = "gui_icon_bw_multipeer";

    /// <summary>The panel that offers to host a match.</summary>
    public GUITransition? chooseGameTransition;

    /// <summary>Button on <see cref="chooseGameTransition"/>: hosts a match, as opening the screen in mode <see cref="DiscoverMode.Host"/> does.</summary>
    public GUIButton? hostGameButton;
    public GUITransition? serverListTransition;
    public GUIElementList? serverList;

    /// <summary>
    /// The buttons for the game code and for the help page. If the screen joins the first host it finds, they only appear once it is clear that no host
    /// answers.
    /// </summary>
    public GUITransition? otherWaysTransition;
    public GUIButton? helpButton, enterGameCodeButton;

    /// <summary>Seconds after opening the screen until <see cref="otherWaysTransition"/> is shown, at the latest.</summary>
    public float otherWaysDelay = 4;

    public GUITransition? gameCodeTransition;
    public GUIButton? gameCodeEditButton, gameCodeJoinButton;
    public TextInput? gameCodeInput;

    /// <summary>The help page, which also shows the name of the network. Its text is set on the template.</summary>
    public GUITransition[] helpTransitions = [];
    public Label? helpLabel, wifiSsidLabel;
    public GUIButton? helpShowWebsiteButton;

    /// <summary>Address of the help page on the web, with a placeholder for the language's code. Empty if there is no such page.</summary>
    public string wifiSupportWebsiteURL = "";
    public GUIElementList? netAddressList;
    public string disconnectedWifiText = "MP_COULD_NOT_DETECT_WIFI_SSID";

    void ListenToFinding()
    {
        GUIUtils.Listen(hostGameButton, OnHostGameButtonClicked);
        GUIUtils.Listen(helpButton, OnHelpButtonClicked);
        GUIUtils.Listen(enterGameCodeButton, OnEnterGameCodeButtonClicked);
        GUIUtils.Listen(gameCodeEditButton, OnGameCodeButtonClicked);
        GUIUtils.Listen(gameCodeJoinButton, OnGameCodeButtonClicked);
        GUIUtils.Listen(helpShowWebsiteButton, OnShowWebsiteButtonClicked);
        if (gameCodeInput is not null) gameCodeInput.Submitted += JoinRoomWithCode;
    }

    void OnHostGameButtonClicked(GUIButton button)
    {
        if (m_stateMachine.State == State.Discovering && CanEnterMultiplayerGame()) Host();
    }

    void OnHelpButtonClicked(GUIButton button)
    {
        if (m_stateMachine.State == State.Discovering) Go(State.ShowingHelp);
    }

    void OnEnterGameCodeButtonClicked(GUIButton button)
    {
        if (m_stateMachine.State == State.Discovering) Go(State.EnteringGameCode);
    }

    // ---- the list ----

    void UpdateServerList()
    {
        var canEnter = CanEnterMultiplayerGame();
        if (enterGameCodeButton is not null) enterGameCodeButton.IsDisabled = !canEnter;
        if (hostGameButton is not null) hostGameButton.IsDisabled = !canEnter;
        if (!canEnter || NetDiscovery.Instance?.ServerList is not { } servers) return;
        if (m_discoverMode == DiscoverMode.AutoJoin)
        {
            if (servers.Count > 0) Client!.Connect(servers[0].Address, servers[0].CommType);
            return;
        }
        if (serverList is not { } list) return;
        var wasEmpty = list.ElementCount == 0;
        var hasChanged = false;
        for (var i = 0; i < servers.Count; i++)
        {
            if (HasEntry(list, servers[i].Address) || list.AddElement<GUIElement_HubNetLobbyServer>() is not { } entry) continue;
            GUIUtils.Listen(entry.button, OnServerClicked);
            entry.Setup(servers[i]);
            hasChanged = true;
        }
        for (var i = 0; i < list.ElementCount; i++)
        {
            var entry = list.GetElementAt<GUIElement_HubNetLobbyServer>(i)!;
            if (entry.button is not null) entry.button.IsDisabled = false;
            if (IsKnown(servers, entry.Address)) continue;
            list.RemoveElementAt(i--);
            hasChanged = true;
        }
        if (list.ElementCount == 0)
        {
            serverListTransition?.SnapHide();
            searchingServerListOffsetTransition?.Hide();
            return;
        }
        if (hasChanged) list.UpdateElementPositions();
        serverListTransition?.Show();
        searchingServerListOffsetTransition?.Show();
        if (wasEmpty) Select(list.GetElementAt<GUIElement_HubNetLobbyServer>(0)?.button);
    }

    static bool HasEntry(GUIElementList list, string address)
    {
        for (var i = 0; i < list.ElementCount; i++)
            if (list.GetElementAt<GUIElement_HubNetLobbyServer>(i)!.Address == address) return true;
        return false;
    }

    static bool IsKnown(List<NetDiscoveryServer> servers, string address)
    {
        for (var i = 0; i < servers.Count; i++)
            if (servers[i].Address == address) return true;
        return false;
    }

    void OnServerClicked(GUIButton button)
    {
        if (!CanEnterMultiplayerGame() || serverList?.FindElement<GUIElement_HubNetLobbyServer>(entry => entry.button == button) is not { } clicked) return;
        if (NetDiscovery.Instance?.ServerList.Find(server => server.Address == clicked.Address) is { } host) Client!.Connect(host.Address, host.CommType);
    }

    // ---- the code ----

    void OnGameCodeButtonClicked(GUIButton button)
    {
        if (m_stateMachine.State != State.EnteringGameCode) return;
        if (button == gameCodeJoinButton) JoinRoomWithCode();
        else gameCodeInput?.Select();
    }

    void JoinRoomWithCode()
    {
        if (m_stateMachine.State != State.EnteringGameCode || gameCodeInput is not { Value: { Length: > 0 } typed } || !CanEnterMultiplayerGame()) return;
        if (!int.TryParse(typed, CultureInfo.InvariantCulture, out var code)) return;
        if (NetUtilsWiFi.LookupGameCode(code.ToString(CultureInfo.InvariantCulture)) is { } address) Client!.Connect(address.ToString(), NetCommType.WiFi);
    }

    // ---- help ----

    void UpdateWifiHelpStatus()
    {
        if (netAddressList is { } list)
        {
            list.ClearElements();
            foreach (var info in NetUtilsWiFi.LocalAddresses)
                if (list.AddElement<GUIElement_NetAddress>() is { } entry) entry.IP = info.address;
            list.UpdateElementPositions();
        }
        var network = NetManager.GetWiFiSSID();
        if (wifiSsidLabel is not null) wifiSsidLabel.text = network.Length > 0 ? network : GUIUtils.GetTermTranslation(disconnectedWifiText);
        helpShowWebsiteButton?.Object.SetActive(wifiSupportWebsiteURL.Length > 0);
    }

    void OnShowWebsiteButtonClicked(GUIButton button)
    {
        if (wifiSupportWebsiteURL.Length > 0)
            Runtime.Platform.System.OpenWebPage(string.Format(CultureInfo.InvariantCulture, wifiSupportWebsiteURL, Localisation.LanguageCode));
    }
}
