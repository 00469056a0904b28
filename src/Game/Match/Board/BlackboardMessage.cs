namespace Vornhale.Game;

/// <summary>A word of the host to one player, or the same one to several.</summary>
public sealed class BlackboardMessage(int id)
{
    static int nextId = 1;

    public BlackboardMessageType type;

    /// <summary>A powerup, a line to say, or a mission.</summary>
    public string dataString = "";

    /// <summary>Whom or what the line is about.</summary>
    public string extraDataString = "";

    /// <summary>UID of the player who has caused it.</summary>
    public int dataInt;

    /// <summary>This device has read it. It stays in the list until the host has heard so.</summary>
    public bool isRead;

    internal bool isReferenced;

    public BlackboardMessage() : this(nextId++) { }

    public int Id => id;

    public void Serialise(NetWriter writer)
    {
        writer.Write((byte)type);
        writer.Write(dataString);
        writer.Write(extraDataString);
        writer.Write(dataInt);
    }

    public void Deserialise(NetReader reader)
    {
        type = (BlackboardMessageType)reader.ReadByte();
        dataString = reader.ReadString();
        extraDataString = reader.ReadString();
        dataInt = reader.ReadInt();
    }

    public void Reset()
    {
        type = BlackboardMessageType.None;
        dataString = extraDataString = "";
        dataInt = 0;
        isRead = isReferenced = false;
    }
}
