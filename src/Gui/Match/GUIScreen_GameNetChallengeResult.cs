namespace Vornhale.Gui;

/// <summary>Shows how the players did in the dare, one player after the other.</summary>
public sealed class GUIScreen_GameNetChallengeResult : GUIScreen
{
    public enum State { SlowTime = 0, ShowPoints = 1 }

    public float showPointsDelay = 0.4f, showPointsDuration = 1, finalWaitDuration = 2, timeTransitionDuration = 0.5f;

    readonly SimpleStateMachine<State> m_state = new();
    readonly SlowingTime m_time = new("mp_challenge_result");

    static GUIPiece_GameNetChallenge? Panel => GUIPiece.Get<GUIPiece_GameNetChallenge>();

    static GUIPiece_GameNetPoints? Strip => GUIPiece.Get<GUIPiece_GameNetPoints>();

    public float TotalShowDuration => showPointsDelay + showPointsDuration + finalWaitDuration;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_state.StateUpdated = OnStateUpdated;
    }

    /// <summary>No button is selected, as players who still hold the jump key must not press one.</summary>
    public override bool AutoSelectButtons => false;

    public override void OnOpening()
    {
        base.OnOpening();
        Panel?.ShowAttention();
        Strip?.ShowNames();
        GUIPiece.Get<GUIPiece_GamePowerup>()?.Hide();
        m_state.SetState(State.SlowTime, false);
        m_time.Begin();
    }

    public override void OnUpdate()
    {
        m_time.Slow(TimeSinceOpen / timeTransitionDuration);
        m_state.UpdateState();
    }

    void OnStateUpdated(State state, float realTime, float gameTime)
    {
        if (state == State.SlowTime)
        {
            if (realTime >= showPointsDelay) m_state.SetState(State.ShowPoints, false);
            return;
        }
        if (Strip?.playerPointsList is not { } rows) return;
        for (var i = 0; i < rows.ElementCount; i++)
            if (realTime >= showPointsDuration * i / rows.ElementCount) rows.GetElementAt<GUIElement_GameNetPlayerPoints>(i)?.ShowChallengePlacement();
    }

    public override void OnClosing()
    {
        base.OnClosing();
        for (var i = 0; i < Strip?.playerPointsList?.ElementCount; i++)
            Strip.playerPointsList.GetElementAt<GUIElement_GameNetPlayerPoints>(i)?.HideChallengePlacement();

        // If another dare follows at once, its panel and the names stay in sight.
        if (GUIScreenManager.CurrentScreen is not GUIScreen_GameNetChallengeIntro)
        {
            Panel?.HideAttention();
            Strip?.HideNames();
        }
        RunDisplay_Multiplayer.ShowSlot();
    }

    public override void OnClosed()
    {
        base.OnClosed();
        m_time.End();
    }

    /// <summary>Asks for a pause, which begins once this screen has been read.</summary>
    public override bool OnBack()
    {
        Mission.Instance?.Pause();
        return true;
    }
}
