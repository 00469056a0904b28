namespace Vornhale.Game;

public static class NetUtils
{
    /// <summary>Messages that have arrived and wait to be handled.</summary>
    public sealed class PacketQueue
    {
        readonly Lock m_lock = new();
        List<byte[]> m_queue = [], m_drained = [];

        public void Add(byte[] bytes)
        {
            if (bytes.Length == 0) return;
            lock (m_lock) m_queue.Add(bytes);
        }

        /// <summary>Passes on all messages that have arrived so far, in order, and removes them from the queue.</summary>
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

    /// <summary>Reads one message and calls its handler. A message that makes no sense is dropped, and the next one is handled as usual.</summary>
    public static void RouteRawPacket(object target, NetMsgRouter router, ReadOnlyMemory<byte> bytes)
    {
        try
        {
            var reader = new NetReader(bytes);
            router.Route(target, (NetMessageType)reader.ReadByte(), reader.ReadArguments());
        }
        catch (FormatException)
        {
            // Anybody in the room can send anything, so this is not worth a line in the log.
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
