namespace Vornhale.Game;

/// <summary>A word of the host to one player.</summary>
public sealed class BlackboardMessage
{
    public BlackboardMessageType type;
    public string dataString = "";
    public int dataInt;
}
