namespace Vornhale.Game;

/// <summary>Tells the server the player's name, rank and looks.</summary>
public sealed class OnlineTask_UpdateProfile : OnlineTask
{
    public OnlinePlayer? UpdatedPlayer { get; set; }
}
