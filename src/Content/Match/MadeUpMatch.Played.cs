/*
 * Runs a match on this device by hosting a server whose messages go nowhere. Crowd copies the
 * start scene into itself and then, frame by frame, takes the next step that is possible: it hosts
 * once the title screen is at rest, seats the others and starts the mission once the client is
 * connected, and from then on acts for the others. What they do is written to the server's
 * blackboard. m_hasBegun separates the last two steps and is never reset, so one Crowd starts one
 * match.
 */
using static Vornhale.Game.BlackboardPlayer;

namespace Vornhale.Content;

// A whole match without a network. The other three players do not really ride: now and then one of them is said to have done a dare, found some hats or thrown
// something.
static partial class MadeUpMatch
{
    /// <summary>A scene for each match mission: "Scenes/Match/Hats" starts "Missions/Multiplayer_Hats", and so on.</summary>
    [AssetForEach("Scenes/Match/", new[] { "Missions/Multiplayer_" })]
    static SceneObject Played(string name) => Make.Template("Match").With<Crowd>(crowd => crowd.mission = name);

    sealed class Crowd : Component
    {
        public string mission = "";

        /// <summary>
        /// Seconds until each of the others acts, by the same index as s_others, so both need the
        /// same length.
        /// </summary>
        readonly float[] m_next = [9, 14, 19];
        bool m_hasBegun;

        protected override void OnCreated()
        {
            GUIScreen_Tutorials.SkipIntro();
            AssetStore.Load<SceneObject>("Scenes/Start")!.Copy(Object);
            SaveGameManager.AddTokens(5);
        }

        protected override void OnFrame()
        {
            if (NetServer.Instance is not { } server) return;
            if (!server.IsHosting)
            {
                // The test of m_hasBegun keeps a match that is over from being hosted again.
                if (GUIScreenManager.CurrentScreen is GUIScreen_Title { IsTransitioning: false } && !GUIScreenManager.IsBlocked && !m_hasBegun
                    && server.Init<NobodyElse>()) server.ServerBlackboard.SetEnablePowerups(true);
                return;
            }
            if (!m_hasBegun) Begin(server.ServerBlackboard);
            else Play(server.ServerBlackboard);
        }

        void Begin(ServerBlackboard host)
        {
            // Leaving before m_hasBegun is set means that the next frame tries again.
            if (NetClient.Instance is not { IsConnected: true } || AssetStore.Load<Mission_Multiplayer>("Missions/Multiplayer_" + mission) is not { } match)
                return;
            m_hasBegun = true;
            // The others join first, so that the loading state set for all players below reaches
            // them too.
            for (var i = 0; i < s_others.Length; i++) Join(host, i);
            host.PrepareForNewGame(match);
            host.SetScreenState(BlackboardScreenState.Loading);
            host.SetAllPlayerStates(State.Loading);
            MissionManager.Instance!.StartMultiplayerMission(match.Name);
        }

        void Play(ServerBlackboard host)
        {
            for (var i = 0; i < s_others.Length; i++)
            {
                var uid = s_others[i].Uid;
                if (host.FindPlayerByUID(uid) is not { IsConnected: true } other) continue;
                if (host.ScreenState == BlackboardScreenState.Loading && other.state != State.Loaded) host.SetPlayerState(uid, State.Loaded);
                // The screen state is tested before the subtraction, so the time spent loading
                // does not count towards the wait.
                if (host.ScreenState != BlackboardScreenState.Game || (m_next[i] -= Time.Delta) > 0) continue;
                m_next[i] = Rng.Range(5f, 16f);
                // A draw below 0.4 sends a powerup. Otherwise, or if there is none to pick, a dare
                // that is set gets done, and without one a point rush brings 3 points. In any
                // other case the turn passes with nothing done.
                if (Rng.Value < 0.4f && PowerupManager.Instance?.PowerupList is { Count: > 0 } powerups)
                {
                    host.GivePowerupToPlayer(uid, powerups[Rng.Range(0, powerups.Count)].Name);
                    host.ApplyPlayerPowerup(uid, 0);
                }
                else if (host.HasChallenge)
                {
                    host.SetPlayerChallengeComplete(uid, host.ChallengeName);
                }
                else if (Mission.Instance is Mission_MultiplayerPointRush)
                {
                    host.AddPoints(uid, 3);
                }
            }
        }
    }

    internal sealed class NobodyElse : NetServerImpl
    {
        public override string GameCode => "279";

        public override NetCommType CommType => NetCommType.WiFi;

        public override bool Init() => true;

        public override void Shutdown() { }

        /// <summary>
        /// Reports success and drops the message, so the caller carries on as if it had been
        /// delivered.
        /// </summary>
        public override bool Send(NetMessageType messageType, NetMessageRecipient recipients, params object?[] args) => true;
    }
}
