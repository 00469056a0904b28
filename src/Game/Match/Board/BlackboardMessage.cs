namespace Vornhale.Game;

/// <summary>A message from the host to one or more players.</summary>
public sealed class BlackboardMessage(int id)
{
    static int nextId = 1;

    public BlackboardMessageType type;

    /// <summary>Name of a powerup or mission, or the line that somebody says.</summary>
    public string dataString = "";

    /// <summary>Name of the player whom the line is about, if any.</summary>
    public string extraDataString = "";

    /// <summary>UID of the player who speaks, or who has used the powerup; 0 in other messages.</summary>
    public int dataInt;

    /// <summary>Whether this device has read the message. It stays in the list until the host has removed it.</summary>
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
