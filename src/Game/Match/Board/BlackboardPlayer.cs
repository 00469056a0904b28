namespace Vornhale.Game;

/// <summary>One player of a match.</summary>
public sealed class BlackboardPlayer
{
    public enum State { NotReady = 1, Ready = 2, Loading = 3, Loaded = 4, InGame = 5 }

    public int uid;
    public string displayName = "";
    public State state = State.NotReady;
    public int gamePoints;

    public string GetAvatarIconName() => "";
}
