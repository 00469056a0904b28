namespace Vornhale.Gui;

// What the jump key means while something is being taught.
public sealed partial class GUIScreen_Game
{
    /// <summary>
    /// Seconds that it takes to read the sign of a lesson. An earlier tap may have been meant for something else, so it does not count as an answer to the trick
    /// lesson, and does not close the sign of the wind lesson.
    /// </summary>
    internal const float ReadingTime = 1;

    bool m_wasJumpHeld, m_isJumpSpent, m_hasTrickBegun;
    float m_signTime = -1;

    /// <summary>Whether the sign of the flip lesson is showing.</summary>
    static bool IsFlipShown => GUIPiece.Get<GUIPiece_OrvikTutorialHand>() is { IsShowing: true };

    /// <summary>Passes the jump key on to the current lesson. Returns whether the key also counts as held for the rider.</summary>
    bool Teach(Player player, bool isHeld)
    {
        var isFresh = isHeld && !m_wasJumpHeld;
        m_wasJumpHeld = isHeld;

        // The press that has finished the flip turns him no further.
        m_isJumpSpent &= isHeld;
        if (OrvikTutorialManager.Instance is not { } lessons) return isHeld;
        switch (OrvikTutorialManager.Step)
        {
            case OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Rotating when IsFlipShown:
                ShowTutorialMessage(lessons, player, isHeld ? 1 : 0);
                break;
            case OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_RotateDone when IsFlipShown:
                lessons.RelaseAndHideTutorialMessage();
                break;
            case OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right:
                TeachTrick(lessons, player, isHeld, isFresh);
                return false;
            case OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLE_ING when isFresh:
                lessons.NextStep();
                break;
        }
        m_signTime = -1;
        return isHeld && !m_isJumpSpent;
    }

    /// <summary>The flip lesson. While the key is held, the rider turns and time goes on; when it is let go, both stop.</summary>
    void ShowTutorialMessage(OrvikTutorialManager lessons, Player player, float jumpInput)
    {
        // The lesson also ends if the rider lands early, even with the key held: he cannot turn on the snow, nor on a jetpack after he was caught.
        if (OrvikTutorialManager.Total_Rotate >= OrvikTutorialManager.FlipDone || player is not Player_Skier { Actor.OnGround: false })
        {
            m_isJumpSpent = jumpInput > 0;
            lessons.NextStep();
        }
        else if (jumpInput > 0)
        {
            lessons.ReleaseScreen();
        }
        else if (player.Actor is not { HeightAboveGround: > OrvikTutorialManager.TooLow })
        {
            lessons.NextStep();
        }
        else
        {
            lessons.ShowTutorialMessage("", 100, true);
        }
    }

    // The trick lesson. Any direction will do, and so will a mere tap, or some players would be stuck. Shows the sign again in each frame, as this also hides
    // the boosters, which come back on screen after a pause.
    void TeachTrick(OrvikTutorialManager lessons, Player player, bool isHeld, bool isFresh)
    {
        lessons.ShowTutorialMessage("", 100, true);
        if (m_signTime < 0) (m_signTime, m_hasTrickBegun) = (Time.RealNow, false);
        if (isFresh && Time.RealNow - m_signTime >= ReadingTime) m_hasTrickBegun = true;
        if (!isHeld && m_hasTrickBegun) StartTrick(player, Player.TrickDirection.Up);
    }
}
