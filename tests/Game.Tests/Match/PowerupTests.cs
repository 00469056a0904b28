/*
 * Checks powerups that one player sends to another, from the server message to the effect on the
 * rider and the answer to the sender. The constructor starts the managers and the server and
 * enters the sender as a connected player. Add lists a powerup template with the manager, Strike
 * asks for it by name through the server blackboard, and the frames run afterwards carry it out.
 * The delivery tests then look for the answer among the sender's own messages on that blackboard,
 * so a template has to be listed before anything names it.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class PowerupTests : RideTest
{
    const int Sender = 7;

    readonly PowerupManager m_powerups;

    public PowerupTests()
    {
        Make<SaveGameManager>();
        Make<TimeScaleManager>();
        Make<NetClient>();
        Assert.True(Make<NetServer>().Init());
        m_powerups = Make<PowerupManager>();
        Frames(5);
        // The sender must exist on the server, because the tests look up this player by id and
        // read the answers from the messages kept there.
        NetServer.Instance!.ServerBlackboard.AddPlayer(Sender);
        NetServer.Instance.ServerBlackboard.SetPlayerConnectionState(Sender, BlackboardPlayer.ConnectionState.Connected);
        Frames(2);
        Ground(_ => 0);
    }

    /// <summary>
    /// The name comes from the count before adding, so the first one is "Powerup_0". The snowball
    /// and the monument refer to that name, so their powerup must be the first to be added in a
    /// test.
    /// </summary>
    T Add<T>(Action<T>? tune = null) where T : Powerup, new()
    {
        var powerup = SceneObject.NewTemplate("Powerup_" + m_powerups.PowerupList.Count).Add<T>();
        tune?.Invoke(powerup);
        m_powerups.PowerupList = [.. m_powerups.PowerupList, powerup];
        return powerup;
    }

    /// <summary>As the host would have it.</summary>
    void Strike(Powerup powerup)
    {
        // The message is addressed to the local player, and dataInt says who sent it. The two
        // frames after it let the message arrive, so callers can check the effect at once.
        NetServer.Instance!.ServerBlackboard.SendPlayerMessage(NetManager.LocalPlayerUID,
            new BlackboardMessage { type = BlackboardMessageType.ApplyPowerup, dataString = powerup.Name, dataInt = Sender });
        Frames(2);
    }

    [Fact]
    public void Overlapping_blows_are_one_and_none_outlives_the_run()
    {
        var wires = Add<Powerup_ReverseControls>();
        Strike(wires);
        Seconds(2);
        Strike(wires);
        // This is about 6 seconds after the first blow and 4 after the second. The effect has to
        // end by 5.2 seconds after the second, so a new blow renews the time and does not add a
        // full second helping.
        Seconds(4);
        Assert.True(Player.ReverseControls);
        Seconds(1.2f);
        Assert.False(Player.ReverseControls);

        Strike(wires);
        Assert.True(Player.ReverseControls);
        // The end of the mission must clear the effect early and also leave no child object under
        // the manager.
        Tell<Mission>(nameof(Mission.Stopped));
        Frames(2);
        Assert.Equal((false, 0), (Player.ReverseControls, m_powerups.Object.ChildCount));
    }

    SceneObject Snowball()
    {
        var ball = SceneObject.NewTemplate("ball");
        ball.Add<PowerupOwner>();
        ball.Add<Hazard>().onHit = Hazard.OnHitBehaviour.Despawn;
        var missile = ball.Add<MissileBehaviour>();
        (missile.warningDuration, missile.collisionLayerMask, missile.powerupPrefabName) = (1, Layers.Players, "Powerup_0");
        ball.LocalPosition = new Vector3(120, 40, 0);
        return ball;
    }

    /// <summary>
    /// With a single line in the bag there is nothing to choose between, so the text of the answer
    /// is known beforehand.
    /// </summary>
    static SpeechBag Say(string line)
    {
        var bag = SceneObject.NewTemplate(line).Add<SpeechBag>();
        bag.speechLines = [line];
        return bag;
    }

    // Whoever is faster than the ball is found all the same. It waits for flames to go out, and what they melt in the end has missed.
    [Theory]
    [InlineData(20, false, "hit")]
    [InlineData(70, false, "hit")]
    [InlineData(20, true, "missed")]
    public void A_snowball_arrives_and_its_sender_hears_the_truth(float speed, bool isProtected, string answer)
    {
        Add<Powerup_Missile>(missile => (missile.prefab, missile.speechOnHit, missile.speechOnDenied) = (Snowball(), Say("hit"), Say("missed")));
        var rider = Skier();
        rider.Object.Layer = Layers.Actor_Player;
        // A hit turns the rider into this tumbling player, which is how the test tells a hit from
        // a miss further down.
        rider.playerPrefabs.collision = Template<Player_Tumble, Actor_Skier>("tumble");
        // Without this the protection after spawning could swallow the blow in the cases that
        // expect a hit.
        rider.invulnerabilitySettings.initialInvulnerabilityTime = 0;
        rider.invulnerabilitySettings.alwaysInvulnerable = isProtected;
        if (isProtected) rider.invulnerabilitySettings.ignitionLevelOverride = FlamePowerup.Level.Red;
        rider.Object.Get<Actor_Skier>()!.groundPhysics.minSpeed = speed;
        Spawn(rider, y: 0.8f);
        Strike(m_powerups.PowerupList[0]);
        // Real time is measured because the game's own pace drops while the ball is close.
        var (slowest, began) = (1f, Time.RealNow);
        // Ends when no active missile is left, and after 1800 frames at the latest, so a ball that
        // never lands cannot hang the test.
        for (var frame = 0; frame < 60 * 30 && All<MissileBehaviour>(includeInactive: false).Count > 0; frame++)
        {
            Frames(1);
            slowest = MathF.Min(slowest, Time.Scale);
        }
        Frames(3);
        // The pace bottoms out at about 0.1 although SlowMotionAt goes down to 0, and it must be
        // back at 1 in the end. Only with the protected rider does the ball take more than 6 real
        // seconds.
        Assert.Equal((0.1f, 1f, isProtected), (MathF.Round(slowest, 1), Time.Scale, Time.RealNow - began > 6));
        Assert.Equal(isProtected, Player.Instance is not Player_Tumble);
        Assert.Contains(answer, NetServer.Instance!.ServerBlackboard.FindPlayerByUID(Sender)!.messages.Select(message => message.dataString));
    }

    /// <summary>
    /// Between 30 and 6 units the pace falls evenly: at 18 it is (18 - 6) / (30 - 6) = 0.5. It is
    /// still 0 at 5.5, then climbs again as the ball comes closer, to a half at 4 and to full pace
    /// at 2.
    /// </summary>
    [Theory]
    [InlineData(30, 1)]
    [InlineData(18, 0.5f)]
    [InlineData(6, 0)]
    [InlineData(5.5f, 0)]
    [InlineData(4, 0.5f)]
    [InlineData(2, 1)]
    public void Time_stands_still_when_it_is_close(float distance, float pace) => Assert.Equal(pace, Make<MissileBehaviour>().SlowMotionAt(distance), 3);

    [Fact]
    public void A_monument_tells_once_how_it_went()
    {
        Add<Powerup_Obelisk>(monument => (monument.speechOnHit, monument.speechOnDenied) = (Say("hit"), Say("missed")));
        Spawn(Skier(), y: 0.8f);
        var o = new SceneObject("monument");
        // Kept inactive until hazard, owner and powerup name are all in place, so that nothing
        // starts half set up.
        o.SetActive(false);
        o.Add<PowerupOwner>();
        var hazard = o.Add<Hazard>();
        o.Add<ObeliskBehaviour>().powerupPrefabName = "Powerup_0";
        o.Position = new Vector3(-7, 0, 0);
        o.SetActive(true);
        o.Get<PowerupOwner>()!.OwnerPlayerUID = Sender;
        Frames(4);
        Assert.Empty(Answers());
        // At -7 the matter was still open; at -20 the monument counts as missed.
        o.Position = new Vector3(-20, 0, 0);
        Frames(8);
        // A hit after the verdict must not bring a second answer.
        hazard.OnHit(true);
        Frames(4);
        Assert.Equal(["missed"], Answers());

        static IEnumerable<string> Answers() => NetServer.Instance!.ServerBlackboard.FindPlayerByUID(Sender)!.messages.Where(message =>
            message.type == BlackboardMessageType.Speech).Select(message => message.dataString);
    }
}
