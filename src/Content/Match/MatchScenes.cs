/*
 * Sets up single screens of a match without real opponents, so that each can be looked at by
 * loading its scene. FromTitle.Scene gets a name and an action that brings up the wanted state,
 * mostly by filling the blackboard through MadeUpMatch and then showing a screen or piece. Two
 * components keep a scene going with CallLater: Luck plays endless rounds of points and dares, and
 * Guests lets players join a lobby. The data has to be in place before the screen that reads it is
 * shown or updated.
 */
namespace Vornhale.Content;

/// <summary>The screens of a match, one at a time, with made-up players.</summary>
static class MatchScenes
{
    [Asset("Scenes/Match/search")]
    static SceneObject Search() => FromTitle.Scene("Search", Open);

    [Asset("Scenes/Match/lobby")]
    static SceneObject Lobby() => FromTitle.Scene("Lobby", static () =>
    {
        // The server is set up before the screen opens, and the guests come last, as they join the
        // match of that server.
        NetServer.Instance!.Init<MadeUpMatch.NobodyElse>();
        Open();
        new SceneObject("Guests").Add<Guests>();
    });

    /// <summary>Only the strip with the players' points. Every four seconds, some players gain and others lose.</summary>
    [Asset("Scenes/Match/strip")]
    static SceneObject Strip() => FromTitle.Scene("Strip", static () => new SceneObject("Luck").Add<Luck>());

    /// <summary>All dares of a place, one after another. Half of the players manage each of them.</summary>
    [Asset("Scenes/Match/slate")]
    static SceneObject Slate() => FromTitle.Scene("Slate", static () => new SceneObject("Luck").Add<Luck>()
        .dares = AssetStore.Load<Mission_MultiplayerChallengeAttack>(Played)!.challenges);

    /// <summary>
    /// Gives the slate its dares, and Luck the mission from which the strip reads its goal.
    /// </summary>
    const string Played = "Missions/Multiplayer_FrostPeaks";

    sealed class Luck : Component
    {
        /// <summary>
        /// Seconds for one round: the first half shows the dare, the second half its result.
        /// </summary>
        const float Pace = 4;

        /// <summary>
        /// If this stays empty, the rounds go on without a slate, as in the scene of the strip.
        /// </summary>
        public List<Challenge> dares = [];

        int m_count;

        protected override void OnStarted()
        {
            // There has to be a mission, as the strip reads from it how many points are needed to win.
            AssetStore.Load<Mission>(Played)!.Object.Copy(Object).Get<Mission>()!.OnInstantiated();
            GUIPiece.SnapHideAll();
            Turn();
        }

        /// <summary>
        /// Starts a round and books both its result and the next round, so it runs for as long as
        /// the component does. The remainder starts the dares over: with three of them, the fourth
        /// round shows the first again.
        /// </summary>
        void Turn()
        {
            var strip = GUIPiece.Get<GUIPiece_GameNetPoints>()!;
            var dare = dares.Count > 0 ? dares[m_count % dares.Count] : null;
            m_count++;
            Tell(strip, dare, BlackboardPlayer.ChallengeStatus.None);
            strip.Show();
            if (dare is not null) GUIPiece.Get<GUIPiece_GameNetChallenge>()!.ShowChallenge(dare);
            CallLater(Pay, Pace / 2);
            CallLater(Turn, Pace);
        }

        void Pay()
        {
            var strip = GUIPiece.Get<GUIPiece_GameNetPoints>()!;
            // Turn has already counted on, so the dare of the current round is at m_count - 1. The
            // status changes with each round, beginning with Failed, so the other half of the
            // players wins next time.
            Tell(strip, dares.Count > 0 ? dares[(m_count - 1) % dares.Count] : null, m_count % 2 == 0 ? BlackboardPlayer.ChallengeStatus.Successful
                : BlackboardPlayer.ChallengeStatus.Failed);
            strip.playerPointsList!.ForEachElement<GUIElement_GameNetPlayerPoints>(static seat => seat!.ShowChallengePlacement());
            // Hides the results 1.7 seconds after they appear, which leaves 0.3 seconds before the
            // next round.
            CallLater(() => strip.playerPointsList.ForEachElement<GUIElement_GameNetPlayerPoints>(static seat => seat!.HideChallengePlacement()),
                Pace / 2 - 0.3f);
        }

        /// <summary>
        /// Writes the round into the blackboard first and updates the strip afterwards, as the
        /// strip would otherwise show the old points. With the status None, no player is changed.
        /// </summary>
        static void Tell(GUIPiece_GameNetPoints strip, Challenge? dare, BlackboardPlayer.ChallengeStatus status)
        {
            MadeUpMatch.Fill(host =>
            {
                if (dare is not null) host.SetChallenge(dare.Name, Pace, false, false);
                for (var i = 0; status != BlackboardPlayer.ChallengeStatus.None && i < host.Players.Count; i++)
                {
                    // Compares two truths: with Successful, players 0, 2 and so on are lucky, with
                    // Failed players 1, 3 and so on. The lucky ones get a point and first place,
                    // the others lose one and come fourth.
                    var isLucky = i % 2 == 0 == (status == BlackboardPlayer.ChallengeStatus.Successful);
                    (host.Players[i].challengeStatus, host.Players[i].challengePoints, host.Players[i].challengePlacement) =
                        (isLucky ? BlackboardPlayer.ChallengeStatus.Successful : BlackboardPlayer.ChallengeStatus.Failed, isLucky ? 1 : -1, isLucky ? 1 : 4);
                }
            });
            strip.UpdatePoints();
        }
    }

    /// <summary>The end of a match that nobody has played.</summary>
    [Asset("Scenes/Match/podium")]
    static SceneObject Podium() => FromTitle.Scene("Podium", static () =>
    {
        // The placements are worked out before the podium opens.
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
        // The mode is chosen before the transition, so the screen opens with it.
        GUIScreen.Get<GUIScreen_HubVersus>()!.SetInitialMode(GUIScreen_HubVersus.DiscoverMode.Choose);
        GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubVersus>(), "versus");
    }

    /// <summary>Two guests who join one after another. Each of them says something as they arrive.</summary>
    sealed class Guests : Component
    {
        const float ComeEvery = 1.2f;
        const int Seats = 2;

        int m_count;

        /// <summary>
        /// The first guest comes after 2.4 seconds, the second 1.2 seconds later.
        /// </summary>
        protected override void OnStarted() => CallLater(Come, ComeEvery * 2);

        void Come()
        {
            // If the match is no longer hosted, nobody joins and no further visit is booked.
            if (NetServer.Instance is not { IsHosting: true } server) return;
            var match = server.ServerBlackboard;
            // Join gets the number before it is raised, and the greeting the one after: guest 0
            // says CHATTER_JOIN_1, guest 1 CHATTER_JOIN_2.
            var uid = MadeUpMatch.Join(match, m_count++);
            match.SetPlayerState(uid, BlackboardPlayer.State.Ready);
            match.HandleSpeech(uid, 0, $"CHATTER_JOIN_{m_count}", "");
            if (m_count < Seats) CallLater(Come, ComeEvery);
        }
    }
}
