namespace Vornhale.Gui;

// The controls while a powerup has reversed them: the jump key counts as held while it is not, and tricks go the other way round.
public sealed partial class GUIScreen_Game
{
    void StartTrick(Player player, Player.TrickDirection direction)
    {
        HasSteered = true;
        player.StartTrick(Player.ReverseControls ? Opposite(direction) : direction);
    }

    static Player.TrickDirection Opposite(Player.TrickDirection direction) => direction switch
    {
        Player.TrickDirection.Left => Player.TrickDirection.Right,
        Player.TrickDirection.Right => Player.TrickDirection.Left,
        Player.TrickDirection.Up => Player.TrickDirection.Down,
        _ => Player.TrickDirection.Up,
    };
}
