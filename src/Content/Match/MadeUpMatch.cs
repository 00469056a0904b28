namespace Vornhale.Content;

/// <summary>
/// A match with nobody to play against. This device is told about four players and how they are doing, and everything that shows a match believes it.
/// </summary>
static partial class MadeUpMatch
{
    static readonly (int Uid, string Name, string Face, int Points)[] s_others = [(11, "Mo", "avatar_hen", 2), (12, "Ida", "avatar_yeti", 5),
        (13, "Wilhelmina", "avatar_goat", 4)];

    /// <summary>Tells this device what a host would have sent about four players. The first of them is the local player.</summary>
    /// <param name="tell">Adds whatever else has happened in the match.</param>
    public static void Fill(Action<ServerBlackboard>? tell = null)
    {
        if (NetClient.Instance is not { } client) return;
        var host = new SceneObject("made-up host").Add<ServerBlackboard>();
        Sit(host, NetManager.LocalPlayerUID, "Pia", NetManager.LocalPlayerAvatar?.Name ?? "", 4);
        foreach (var (uid, name, face, points) in s_others) Sit(host, uid, name, face, points);
        host.SetScreenState(BlackboardScreenState.Game);
        host.SetEnablePowerups(true);
        tell?.Invoke(host);
        var writer = new NetWriter();
        host.Serialise(writer);
        client.ClientBlackboard.Deserialise(new NetReader(writer.ToArray()));
        host.Object.Destroy();
    }

    /// <summary>Adds one of the other players, and returns the number by which the match knows them.</summary>
    public static int Join(ServerBlackboard host, int other)
    {
        var (uid, name, face, _) = s_others[other];
        Sit(host, uid, name, face);
        return uid;
    }

    static void Sit(ServerBlackboard host, int uid, string name, string face, int points = 0)
    {
        host.AddPlayer(uid);
        host.SetPlayerConnectionState(uid, BlackboardPlayer.ConnectionState.Connected);
        host.SetPlayerDisplayName(uid, name);
        host.SetPlayerAvatarName(uid, face);
        host.FindPlayerByUID(uid)!.gamePoints = points;
    }

    /// <summary>
    /// A scene for each powerup, with the same name. The player rides, and the powerup strikes the rider every few seconds, or at once if P is pressed.
    /// </summary>
    [AssetForEach("Scenes/Match/", new[] { Powerups.Folder })]
    static SceneObject Struck(string name) => Make.Template("Match").With<Bully>(bully => bully.powerup = name);

    sealed class Bully : Ride
    {
        public string powerup = "";

        protected override void OnNext(Player rider) =>
            PowerupManager.Instance?.OnClientBlackboardMessage(new BlackboardMessage
            {
                type = BlackboardMessageType.ApplyPowerup, dataString = powerup,
                dataInt = s_others[0].Uid
            });
    }

    /// <summary>A scene in which the rider finds a parcel every few seconds, and may use what is in it.</summary>
    [Asset("Scenes/Match/Slot")]
    static SceneObject Lucky() => Make.Template("Match").With<Finder>();

    sealed class Finder : Ride
    {
        protected override void OnNext(Player rider)
        {
            if (GUIPiece.Get<GUIPiece_GamePowerup>() is not { } slot) return;
            slot.Show();
            slot.OnPickUpPowerup(rider.Object);
        }
    }

    abstract class Ride : Component
    {
        const float Pause = 6;

        float m_next = 3;

        protected abstract void OnNext(Player rider);

        protected override void OnCreated() => AssetStore.Load<SceneObject>("Scenes/Ride/Main_FrostPeaks")!.Copy(Object);

        protected override void OnFrame()
        {
            if (GUIScreenManager.CurrentScreen is not GUIScreen_Game || Player.Instance is not { } rider) return;
            m_next -= Time.Delta;
            if (m_next > 0 && !Input.WasPressed(Key.P)) return;
            m_next = Pause;
            Fill();
            GUIPiece.Get<GUIPiece_GameNetPowerupLabels>()?.Show();
            OnNext(rider);
        }
    }
}
