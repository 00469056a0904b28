namespace Vornhale.Gui;

// A swipe of mouse or finger begins with the press that makes the rider jump. A quick one is over before he has left the snow, so it waits until he is in the
// air.
public sealed partial class GUIScreen_Game
{
    /// <summary>The longest a swipe waits for the rider to leave the snow, in seconds.</summary>
    const float SwipePatience = 0.35f;

    Player.TrickDirection m_swipe;
    float m_swipeEnd;

    void Swipe(Player player, Player.TrickDirection direction)
    {
        if (GUIScreenManager.FallThroughPressCount > 0 && player.Actor is { OnGround: true })
            (m_swipe, m_swipeEnd) = (direction, Time.Now + SwipePatience);
        else
            StartTrick(player, direction);
    }

    void FinishSwipe(Player player)
    {
        if (m_swipeEnd <= 0 || player.Actor is { OnGround: true } && Time.Now < m_swipeEnd) return;
        if (Time.Now < m_swipeEnd) StartTrick(player, m_swipe);
        m_swipeEnd = 0;
    }
}
