namespace Vornhale.Gui;

// What the jump key means while something is being taught.
public sealed partial class GUIScreen_Game
{
    /// <summary>Seconds in which a tap does not count as an answer: whoever taps on as before has not seen the sign yet.</summary>
    const float ReadingTime = 1;

    bool m_wasJumpHeld, m_isJumpSpent, m_hasTrickBegun;
    float m_signTime = -1;

    /// <summary>The lesson of the flip is on, whatever else may have shown up beside it.</summary>
    static bool IsFlipShown => GUIPiece.Get<GUIPiece_OrvikTutorialHand>() is { IsShowing: true };

    /// <summary>Takes the jump key to the lesson that is on. Answers whether the rider hears of the key, too.</summary>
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
                lessons.RelaseAndHideTutorialMessage();
                break;
        }
        m_signTime = -1;
        return isHeld && !m_isJumpSpent;
    }

    /// <summary>The lesson of the flip: while the key is held he turns, and time goes on; let go, and both stand.</summary>
    void ShowTutorialMessage(OrvikTutorialManager lessons, Player player, float jumpInput)
    {
        // Whoever comes down early may hold on as well: on the snow there is nothing to turn, nor on a jetpack after he was caught.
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

    // The lesson of the tricks. Any direction does. Whoever only taps gets a trick as well, or he would be stuck; and after a pause time stands again, without
    // the boosters that came back with it.
    void TeachTrick(OrvikTutorialManager lessons, Player player, bool isHeld, bool isFresh)
    {
        lessons.ShowTutorialMessage("", 100, true);
        if (m_signTime < 0) (m_signTime, m_hasTrickBegun) = (Time.RealNow, false);
        if (isFresh && Time.RealNow - m_signTime >= ReadingTime) m_hasTrickBegun = true;
        if (!isHeld && m_hasTrickBegun) StartTrick(player, Player.TrickDirection.Up);
    }
}
