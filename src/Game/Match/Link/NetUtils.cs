namespace Vornhale.Game;

public static class NetUtils
{
    /// <summary>Messages that wait for the main thread.</summary>
    public sealed class PacketQueue
    {
        readonly Lock m_lock = new();
        List<byte[]> m_queue = [], m_drained = [];

        public void Add(byte[] bytes)
        {
            if (bytes.Length == 0) return;
            lock (m_lock) m_queue.Add(bytes);
        }

        /// <summary>Hands on what has come until now, in its order.</summary>
        public void Drain(Action<byte[]> handle)
        {
            List<byte[]> packets;
            lock (m_lock)
            {
                if (m_queue.Count == 0) return;
                packets = m_queue;
                (m_queue, m_drained) = (m_drained, packets);
            }
            try
            {
                foreach (var packet in packets) handle(packet);
            }
            finally
            {
                packets.Clear();
            }
        }

        public void Clear()
        {
            lock (m_lock) m_queue.Clear();
        }
    }

    /// <summary>Reads one message and calls whoever answers it. One that makes no sense is dropped, and the next counts again.</summary>
    public static void RouteRawPacket(object target, NetMsgRouter router, ReadOnlyMemory<byte> bytes)
    {
        try
        {
            var reader = new NetReader(bytes);
            router.Route(target, (NetMessageType)reader.ReadByte(), reader.ReadArguments());
        }
        catch (FormatException)
        {
            // Anybody in the room can send anything; it is not worth a line.
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
