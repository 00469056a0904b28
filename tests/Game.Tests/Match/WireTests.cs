/*
 * Checks the bytes of network messages, which of them reach a handler, and how a client's
 * blackboard follows the host's. Write encodes a message; Owner feeds raw bytes to a router that
 * calls its attributed methods, and these note their arguments in a list for comparison. The
 * blackboard test skips the router and passes the host's serialised state straight to the copy,
 * again and again, to see what is kept between two updates.
 */
namespace Vornhale.Game.Tests;

public sealed class WireTests : GameTest
{
    sealed class Owner
    {
        public readonly NetMsgRouter router = new();
        /// <summary>
        /// One entry per call. A handler without arguments adds an empty array, so even that call
        /// can be counted.
        /// </summary>
        public readonly List<object?[]> calls = [];

        /// <summary>
        /// The router learns the handlers from this object, which has to happen before the first
        /// packet is heard.
        /// </summary>
        public Owner() => router.InitNetMsgHandlers(this);

        public void Hear(params byte[] bytes) => NetUtils.RouteRawPacket(this, router, bytes);

        [NetMsgHandler(NetMessageType.SetPlayerState)]
        void State(int uid, BlackboardPlayer.State state) => calls.Add([uid, state]);

        [NetMsgHandler(NetMessageType.SetMission)]
        void Mission(int uid, string name) => calls.Add([uid, name]);

        [NetMsgHandler(NetMessageType.PingRequest)]
        void Ping(float time) => calls.Add([time]);

        [NetMsgHandler(NetMessageType.ServerQuitting)]
        void Quit() => calls.Add([]);
    }

    static byte[] Write(NetMessageType type, params object?[] args)
    {
        var writer = new NetWriter();
        writer.WriteMessage(type, args);
        return writer.ToArray();
    }

    [Fact]
    public void Messages_have_the_form_that_all_devices_know()
    {
        Assert.Equal([202, 0], Write(NetMessageType.ServerQuitting));
        // After the message type come the number of arguments and, for each, a tag and its value.
        // Here the tag 4 announces an int, lowest byte first: 1234567 is 0x12D687, so 87 D6 12 00.
        Assert.Equal([0xC8, 1, 4, 0x87, 0xD6, 0x12, 0], Write(NetMessageType.AcceptConnection, 1234567));
        Assert.Equal([0xDC, 1, 6, 0, 0, 0x20, 0x40], Write(NetMessageType.PingRequest, 2.5f));
        // Lengths up to 254 take one byte. From 255 on, 0xFF stands in front and the length
        // follows as an int, here FF 00 00 00.
        Assert.Equal([210, 1, 102, 0xFF, 0xFF, 0, 0, 0], Write(NetMessageType.BlackboardUpdate, new byte[255])[..8]);
        Assert.Equal([210, 1, 102, 0xFE], Write(NetMessageType.BlackboardUpdate, new byte[254])[..4]);

        // 130 bytes in 65 letters.
        Assert.Equal([119, 2, 0, 7, 0x82, 1, 0xC3, 0xA4], Write(NetMessageType.SetMission, null, new string('ä', 65))[..8]);
    }

    [Fact]
    public void Only_what_fits_its_handler_arrives()
    {
        var owner = new Owner();
        // The handler asks for an enum, and the byte 2 is turned into Ready on the way.
        owner.Hear(Write(NetMessageType.SetPlayerState, 7, (byte)2));
        owner.Hear(Write(NetMessageType.SetMission, 7, null));
        // NaN must reach the handler as 0, so that it cannot spread through later sums.
        owner.Hear(Write(NetMessageType.PingRequest, float.NaN));
        // Bytes behind the last argument do no harm; the call still goes through.
        owner.Hear([.. Write(NetMessageType.ServerQuitting), 1, 2, 3]);
        Assert.Equal([[7, BlackboardPlayer.State.Ready], [7, null], [0f], []], owner.calls);

        owner.calls.Clear();
        // From here on nothing may reach a handler and nothing may throw: arguments in the wrong
        // order, one too few, and a type that Owner does not handle.
        owner.Hear(Write(NetMessageType.SetPlayerState, (byte)2, 7));
        owner.Hear(Write(NetMessageType.SetMission, 7));
        owner.Hear(Write(NetMessageType.AddPoints, 7, 1));
        // The string claims a length with all 32 bits set, and no text follows. The next packets
        // break off after their first bytes, and the last one is empty.
        owner.Hear([119, 2, 4, 7, 0, 0, 0, 7, 0xFF, 0xFF, 0xFF, 0xFF, 0x0F]);
        owner.Hear([119, 0xFF, 0xFF, 0xFF, 0xFF, 0x7F]);
        owner.Hear([119, 2, 66]);
        owner.Hear();
        Assert.Empty(owner.calls);
    }

    [Fact]
    public void A_copy_keeps_what_it_knows_and_forgets_who_has_gone()
    {
        var (host, copy) = (Make<ServerBlackboard>(), Make<ClientBlackboard>());
        // The garbage is a tail of zero bytes, which the copy has to leave unread.
        void Send(int garbage = 0)
        {
            var writer = new NetWriter();
            host.Serialise(writer);
            copy.Deserialise(new NetReader((byte[])[.. writer.Written, .. new byte[garbage]]));
        }
        foreach (var uid in new[] { 5, 6 }) host.AddPlayer(uid);
        var ida = host.FindPlayerByUID(5)!;
        (ida.displayName, ida.isWinner, ida.pingState, ida.gamePoints) = ("Ida Grünspan", true, BlackboardPlayer.PingState.High, 4);
        host.SendPlayerMessage(5, new BlackboardMessage { type = BlackboardMessageType.Speech, dataString = "Catch!", dataInt = 6 });
        Send(garbage: 40);
        var known = copy.FindPlayerByUID(5)!;
        Assert.Equal(("Ida Grünspan", true, BlackboardPlayer.PingState.High, 4), (known.displayName, known.isWinner, known.pingState, known.gamePoints));
        var line = known.messages[^1];
        Assert.Equal(("Catch!", 6), (line.dataString, line.dataInt));
        // Set on the copy alone. The next update comes from a host that knows nothing of it and
        // must not undo it.
        line.isRead = true;

        host.AddPlayer(7);
        host.SetPlayerConnectionState(6, BlackboardPlayer.ConnectionState.ManualQuit);
        host.RemovePlayer(6);
        Send();
        Assert.Equal([5, 7], copy.Players.Select(player => player.uid));
        // Known players and messages are updated in place, so references held elsewhere stay good
        // after an update.
        Assert.Same(known, copy.Players[0]);
        Assert.Same(line, known.messages[^1]);
        Assert.True(line.isRead);
        // The id from the copy's message also finds the host's, and removal there must carry over.
        host.RemovePlayerMessage(5, line.Id);
        Send();
        Assert.DoesNotContain(line, known.messages);

        // Cut short anywhere, it ends there and reserves nothing.
        var whole = new NetWriter();
        host.Serialise(whole);
        // Tries each shorter length from 0 up to one byte less than the whole, which would be
        // valid.
        for (var length = 0; length < whole.Written.Length; length++)
        {
            var part = whole.Written[..length].ToArray();
            Assert.Throws<FormatException>(() => copy.Deserialise(new NetReader(part)));
        }
    }
}
