using System.Net;

namespace Vornhale.Engine;

/// <summary>What a platform offers for talking to other computers. Nothing here ever waits.</summary>
public interface INetwork
{
    /// <summary>The answer comes once, perhaps on another thread, and never inside this call. Cancel the token to give up.</summary>
    void Send(HttpRequest request, Action<HttpAnswer> answered, CancellationToken cancel = default);

    /// <summary>Null when the text is no address.</summary>
    INetStream? Connect(string address, int port);

    /// <summary>Null when the port is taken.</summary>
    INetListener? Listen(int port);

    /// <summary>A socket for datagrams; several games of one computer may share a port. Port 0 is any free one. Null when it cannot be had.</summary>
    IDatagrams? OpenDatagrams(int port);

    /// <summary>The IPv4 addresses of this computer, those of its network cards first.</summary>
    IReadOnlyList<IPAddress> Addresses { get; }

    /// <summary>Name of the wireless network; empty when unknown.</summary>
    string NetworkName { get; }
}

public enum NetStreamState { Connecting, Open, Closed }

public interface INetStream
{
    NetStreamState State { get; }

    IPAddress Address { get; }

    /// <summary>Why it was closed.</summary>
    string Fault { get; }

    /// <summary>How many bytes were read; 0 when none are there.</summary>
    int Read(Span<byte> buffer);

    /// <summary>How many bytes were taken; 0 when there is no room now.</summary>
    int Write(ReadOnlySpan<byte> bytes);

    void Close();
}

public interface INetListener
{
    /// <summary>The next one who has come, or null.</summary>
    INetStream? Accept();

    void Close();
}

public interface IDatagrams
{
    /// <summary>To an address, or to everybody with <see cref="IPAddress.Broadcast"/>. False when it could not be sent.</summary>
    bool Send(ReadOnlySpan<byte> bytes, IPAddress to, int port);

    /// <summary>The next datagram that has come, or null.</summary>
    byte[]? Receive(out IPAddress sender);

    void Close();
}
