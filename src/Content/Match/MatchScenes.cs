namespace Vornhale.Content;

/// <summary>Each screen of a match alone, with players whom nobody has invited.</summary>
static class MatchScenes
{
    static readonly (int Uid, string Name, string Avatar)[] s_guests = [(11, "Karl", "avatar_yeti"), (12, "Mo", "avatar_hen"), (13, "Wilhelmina", "avatar_goat")];

    [Asset("Scenes/Match/search")]
    static SceneObject Search() => FromTitle.Scene("Search", Open);

    [Asset("Scenes/Match/lobby")]
    static SceneObject Lobby() => FromTitle.Scene("Lobby", static () =>
    {
        NetServer.Instance!.Init<MadeUpMatch.NobodyElse>();
        Open();
        new SceneObject("Guests").Add<Guests>();
    });

    /// <summary>The end of a match that nobody has played.</summary>
    [Asset("Scenes/Match/podium")]
    static SceneObject Podium() => FromTitle.Scene("Podium", static () =>
    {
        MadeUpMatch.Fill(static host => host.CalculateGamePlacements());
        GUIScreenManager.SetScreen<GUIScreen_GameNetPodium>();
    });

    /// <summary>Nobody can be reached: each try fails.</summary>
    [Asset("Scenes/Match/lost")]
    static SceneObject Lost() => FromTitle.Scene("Lost", static () => GUIScreenManager.SetScreen<GUIScreen_GameNetReconnect>());

    [Asset("Scenes/Match/over")]
    static SceneObject Over() => FromTitle.Scene("Over", static () =>
    {
        GUIScreenManager.SetScreen<GUIScreen_GameNetDisconnected>();
        GUIScreen.Get<GUIScreen_GameNetDisconnected>()!.Setup("MATCH_HOST_GONE", "MATCH_HOST_GONE_HINT", "", GUIScreen.Get<GUIScreen_Title>());
    });

    static void Open()
    {
        GUIScreen.Get<GUIScreen_HubVersus>()!.SetInitialMode(GUIScreen_HubVersus.DiscoverMode.Choose);
        GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubVersus>(), "versus");
    }

    /// <summary>They drop in one after the other, and say something now and then.</summary>
    sealed class Guests : Component
    {
        const float ComeEvery = 1.2f;

        int m_count;

        protected override void OnStarted() => CallLater(Come, ComeEvery * 2);

        void Come()
        {
            if (NetServer.Instance is not { IsHosting: true } server) return;
            var match = server.ServerBlackboard;
            var (uid, name, avatar) = s_guests[m_count++];
            match.AddPlayer(uid);
            match.SetPlayerConnectionState(uid, BlackboardPlayer.ConnectionState.Connected);
            match.SetPlayerDisplayName(uid, name);
            match.SetPlayerAvatarName(uid, avatar);
            match.SetPlayerState(uid, BlackboardPlayer.State.Ready);
            match.HandleSpeech(uid, 0, $"CHATTER_JOIN_{m_count}", "");
            if (m_count < s_guests.Length - 1) CallLater(Come, ComeEvery);
        }
    }
}
