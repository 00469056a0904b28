namespace Vornhale.Game;

/// <summary>One goal after another, each against the clock.</summary>
public sealed class Mission_ChallengeAttack : Mission_Singleplayer
{
    public enum State { Starting = 0, ChallengeActive = 1, ChallengeFinished = 2, ChallengeHiding = 3 }

    public float startDelay = 3;
    public float challengeFinishDuration = 3, challengeHideDuration = 0.5f;
    public int scorePerChallenge = 100;

    /// <summary>Seconds that must be left for a bonus.</summary>
    public float minTimeForBonus = 5;
    public FloatRange timeBonusScoreRange = new(100, 1000);

    /// <summary>Raised when a goal begins to count. <see cref="ChallengeLeft"/> is raised when it makes room for the next one.</summary>
    public static event Action<Challenge>? ChallengeBegan;
    public static event Action? ChallengeLeft;

    /// <summary>Raised with the points for a goal that was reached; there is no event for those that failed.</summary>
    public static event Action<int>? ChallengeScored;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    int m_challengeIndex;
    Challenge? m_challenge;

    /// <summary>How much of the time for the current goal is left, from 1 down to 0.</summary>
    public float TimeLeft { get; private set; }

    public override bool ShowDistanceSigns => true;

    public override bool ShowBestDistanceSign => false;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateEntered = OnStateEntered;
        m_stateMachine.StateUpdated = OnStateUpdated;
    }

    protected override void OnStartMission()
    {
        base.OnStartMission();
        (m_challengeIndex, m_challenge, TimeLeft) = (0, null, 1);
        m_stateMachine.SetState(State.Starting, true);
    }

    protected override void OnUpdateMission() => m_stateMachine.UpdateState();

    protected override void OnStopMission(StopMissionResult result)
    {
        DestroyChallenge(m_challenge);
        m_challenge = null;
        base.OnStopMission(result);
    }

    // The next goal is inactive until it is shown: nobody should reach a goal that they have not read.
    void PrepareNext()
    {
        m_challenge = m_challengeIndex < challenges.Count ? InstantiateChallenge(challenges[m_challengeIndex++], useSaveGameState: false) : null;
        m_challenge?.Object.SetActive(false);
    }

    void Go(State state) => m_stateMachine.SetState(state, false);

    void OnStateEntered(State state)
    {
        switch (state)
        {
            case State.ChallengeActive:
                m_challenge!.Object.SetActive(true);
                TimeLeft = 1;
                ChallengeBegan?.Invoke(m_challenge);
                break;
            case State.ChallengeHiding:
                ChallengeLeft?.Invoke();
                DestroyChallenge(m_challenge);
                PrepareNext();
                break;
        }
    }

    void OnStateUpdated(State state, float realTime, float t)
    {
        switch (state)
        {
            case State.Starting when t >= startDelay:
                PrepareNext();
                GoOn();
                break;
            case State.ChallengeActive:
                UpdateActive(t, m_challenge!.multiplayerRequirements.activeDuration);
                break;
            case State.ChallengeFinished when t >= challengeFinishDuration:
                Go(State.ChallengeHiding);
                break;
            case State.ChallengeHiding when t >= challengeHideDuration:
                GoOn();
                break;
        }
    }

    void GoOn()
    {
        if (m_challenge is null) Finish();
        else Go(State.ChallengeActive);
    }

    void UpdateActive(float t, float duration)
    {
        TimeLeft = MathF.Max(0, 1 - t / duration);
        if (t >= duration)
        {
            m_challenge!.Object.SetActive(false);
            Go(State.ChallengeFinished);
        }
        else if (m_challenge!.CompletionRatio >= 1)
        {
            var points = scorePerChallenge + BonusFor(duration - t, duration);
            ChallengeScored?.Invoke(points);
            AddScore(points, true);
            Go(State.ChallengeFinished);
        }
    }

    /// <summary>Extra points for a goal reached early, in whole tens: the sooner it is reached, the more there are.</summary>
    public int BonusFor(float remaining, float duration) => remaining < minTimeForBonus || duration <= minTimeForBonus ? 0
        : 10 * (int)MathF.Ceiling(timeBonusScoreRange.GetValue((remaining - minTimeForBonus) / (duration - minTimeForBonus)) / 10 - 0.001f);
}
