/*
 * Opens the session bus's Unix socket, logs in, and sends method calls whose arguments are all
 * strings. Open finds the socket, and the constructor connects and says Hello before anyone else
 * can use Call. Each Call builds the body and the message in two Writers and sends them as one
 * array; answers are never read.
 */
using System.Buffers.Binary;
using System.Net.Sockets;
using System.Text;

namespace Vornhale.Engine.Desktop;

/// <summary>A connection to the other programs of a Linux desktop. It only sends, as nothing that the game asks for there needs an answer.</summary>
sealed class SessionBus : IDisposable
{
    const string Bus = "org.freedesktop.DBus";
    const byte Path = 1, Interface = 2, Member = 3, Destination = 6, Signature = 8, NoReply = 1;

    readonly Socket m_line;
    uint m_serial;

    SessionBus(string socket)
    {
        // The timeout, in milliseconds, makes a send that cannot proceed end in a SocketException
        // instead of holding up the game.
        m_line = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified) { SendTimeout = 200 };
        try
        {
            m_line.Connect(new UnixDomainSocketEndPoint(socket));

            // No password is needed: the system itself vouches for whose connection this is.
            m_line.Send("\0AUTH EXTERNAL\r\nDATA\r\nBEGIN\r\n"u8);
            // The bus wants Hello before any other call, so it goes out here, with serial 1.
            Call(Bus, "/org/freedesktop/DBus", "Hello");
        }
        catch (SocketException)
        {
            // The caller gets no object to dispose of when a constructor throws, so the socket is
            // closed here.
            m_line.Dispose();
            throw;
        }
    }

    /// <summary>Null if there is no session bus.</summary>
    public static SessionBus? Open() => FindSocket(Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") ?? "") is { } socket ? new SessionBus(socket)
        : null;

    /// <summary>
    /// The first usable Unix address wins: "unix:path=/tmp/a,guid=1" gives "/tmp/a". Without one,
    /// the usual socket in the runtime folder is tried.
    /// </summary>
    static string? FindSocket(string addresses)
    {
        foreach (var address in addresses.Split(';'))
        {
            if (!address.StartsWith("unix:", StringComparison.Ordinal)) continue;
            foreach (var part in address[5..].Split(','))
            {
                if (part.StartsWith("path=", StringComparison.Ordinal)) return Uri.UnescapeDataString(part[5..]);
                // A leading zero character marks a name in Linux's abstract namespace, which has
                // no file.
                if (part.StartsWith("abstract=", StringComparison.Ordinal)) return "\0" + Uri.UnescapeDataString(part[9..]);
            }
        }
        return Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { Length: > 0 } folder && File.Exists(folder + "/bus") ? folder + "/bus" : null;
    }

    /// <param name="service">Name of the service to call. Its interface has the same name.</param>
    public void Call(string service, string path, string member, params ReadOnlySpan<string> texts)
    {
        var body = new Writer();
        foreach (var text in texts) body.Text(text);

        var message = new Writer();
        message.Bytes((byte)'l', 1, NoReply, 1);
        message.Number(body.Length);
        // Raised before use, as the protocol forbids serial 0.
        message.Number((int)++m_serial);
        // Holds the place of the field list's length, which is known only after the fields are
        // written.
        message.Number(0);
        var start = message.Length;
        message.Field(Path, 'o', path);
        message.Field(Interface, 's', service);
        message.Field(Member, 's', member);
        message.Field(Destination, 's', service);
        if (texts.Length > 0)
        {
            message.Align(8);
            message.Bytes(Signature, 1, (byte)'g', 0, (byte)texts.Length);
            foreach (var _ in texts) message.Bytes((byte)'s');
            message.Bytes(0);
        }
        // The length leaves out the padding that follows, so it must be set before the next Align.
        message.Set(start - 4, message.Length - start);
        message.Align(8);
        // The body was aligned from its own start, which still holds here because it begins at a
        // multiple of eight.
        message.Bytes(body.ToArray());
        m_line.Send(message.ToArray());
    }

    public void Dispose() => m_line.Dispose();

    /// <summary>Writes messages in the format of the bus: numbers begin at multiples of four bytes, fields at multiples of eight.</summary>
    sealed class Writer
    {
        readonly List<byte> m_bytes = [];

        public int Length => m_bytes.Count;

        public byte[] ToArray() => [.. m_bytes];

        public void Bytes(params ReadOnlySpan<byte> bytes) => m_bytes.AddRange(bytes);

        public void Align(int size)
        {
            while (Length % size != 0) m_bytes.Add(0);
        }

        public void Number(int value)
        {
            Align(4);
            Bytes(0, 0, 0, 0);
            Set(Length - 4, value);
        }

        /// <summary>
        /// Overwrites four bytes that must already exist; it does not lengthen the list.
        /// </summary>
        public void Set(int at, int value) => BinaryPrimitives.WriteInt32LittleEndian(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_bytes)[at..],
            value);

        public void Text(string text)
        {
            // The length counts UTF-8 bytes without the closing zero: "Hello" is written as 5, but
            // takes 4 + 5 + 1 bytes.
            Number(Encoding.UTF8.GetByteCount(text));
            Bytes(Encoding.UTF8.GetBytes(text));
            Bytes(0);
        }

        public void Field(byte code, char type, string value)
        {
            Align(8);
            Bytes(code, 1, (byte)type, 0);
            Text(value);
        }
    }
}
