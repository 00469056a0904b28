namespace Vornhale.Gui;

/// <summary>The goals of a run: first all of them, then each one on which the player makes progress.</summary>
public sealed class GUIPiece_GameChallengeList : GUIPiece
{
    public new enum State { Hidden = 0, ShowingList = 1, HidingList = 2, ShowingProgress = 3, HidingProgress = 4, Task_Finsh = 5, Task_Hide = 6 }

    sealed class ChallengeInfo(Challenge challenge)
    {
        public readonly Challenge challenge = challenge;
        public float lastCompletionRatio = Steps(challenge, challenge.CompletionRatio);
        public bool shouldShow;
    }

    public GUIElementList? list;
    public Widget? listWindow;
    public int listWindowHeightPadding = 75;
    public GUITransition? listTransition;
    public float listShowDuration = 4;
    public GUITransition? pauseTransition;
    public GUIElement_GameChallenge? progress;
    public GUITransition? progressTransition;
    public float progressShowDuration = 2;

    /// <summary>Sounds for the progress towards a goal: one for each part of the way, from the first to the last.</summary>
    public Sound[] progressSounds = [];

    readonly SimpleStateMachine<State> m_stateMachine = new();
    readonly List<ChallengeInfo> m_infos = [];
    ChallengeInfo? m_shown;
    bool m_hasShownList;
    float m_progressHideTime;

    public bool IsShowingList => m_stateMachine.State == State.ShowingList;

    public bool IsShowingProgress => m_stateMachine.State is State.ShowingProgress or State.Task_Finsh;

    /// <summary>A goal's progress, as far as it is news: metres and seconds grow in every frame, so only each quarter is shown.</summary>
    static float Steps(Challenge challenge, float ratio) => challenge is Challenge_Count ? ratio : MathF.Floor(ratio * 4) / 4;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateEntered = OnStateEntered;
        m_stateMachine.StateExited = OnStateExited;
        m_stateMachine.StateUpdated = OnStateUpdated;
    }

    void Go(State state, bool allowReEntry = false) => m_stateMachine.SetState(state, allowReEntry);

    public void SetChallenges(List<Challenge> challenges, bool autoShow)
    {
        // Hides the list at once: after a restart from the pause screen, it is still where that screen put it.
        listTransition?.SnapHide();
        if (challenges.Count == 0)
        {
            list?.ClearElements();
            m_infos.Clear();

            // Says that there are no goals, except in an event, which shows its own rule in the same place.
            Go(Mission.Instance is { tokensToPlay: > 0 } ? State.Hidden : State.Task_Finsh);
            return;
        }
        list?.RemoveAllElements<GUIElement_GameChallenge>(row => row?.Challenge is not { } known || !challenges.Contains(known));
        m_infos.RemoveAll(info => !challenges.Contains(info.challenge));
        foreach (var challenge in challenges)
        {
            if (m_infos.Exists(info => info.challenge == challenge)) continue;
            if (list?.AddElement<GUIElement_GameChallenge>() is { } row) row.Challenge = challenge;
            m_infos.Add(new ChallengeInfo(challenge));
        }
        list?.UpdateElementPositions();
        ShrinkAlike();
        if (listWindow is not null && list is not null)
            listWindow.height = (int)(listWindowHeightPadding + list.ElementCount * MathF.Abs(list.elementOffset.Y));
        m_hasShownList = !autoShow;
        m_shown = null;
        Go(State.Hidden);
    }

    void ShrinkAlike()
    {
        var labels = new List<Label>();
        for (var i = 0; i < (list?.ElementCount ?? 0); i++)
            if (list!.GetElementAt<GUIElement_GameChallenge>(i)?.descriptionLabel is { } label) labels.Add(label);
        if (progress?.descriptionLabel is { } usual) GUIUtils.ShrinkAlike(usual.size, labels);
    }

    protected override void OnUpdate()
    {
        foreach (var info in m_infos)
        {
            var ratio = Steps(info.challenge, info.challenge.CompletionRatio);
            if (ratio == info.lastCompletionRatio) continue;
            info.lastCompletionRatio = ratio;
            if (info.challenge.hideRepeatProgress && info.challenge.CompletionRatio < info.challenge.BestCompletionRatio) continue;

            // The very first run only shows goals that have been reached, as there is enough else to look at.
            if (ratio < 1 && Mission.OverallRunCount < 1) continue;
            info.shouldShow = true;
            if (ratio is > 0 and < 1 && progressSounds.Length > 0)
                SoundManager.Instance?.PlaySound(progressSounds[Math.Min(progressSounds.Length - 1, (int)(ratio * progressSounds.Length))], SoundGroup.UI);
        }
        if (GUIScreen.Get<GUIScreen_GamePhoto>() is { IsOpen: true }) Go(State.Hidden);
        m_stateMachine.UpdateState();
    }

    void OnStateUpdated(State state, float realTime, float t)
    {
        switch (state)
        {
            case State.Hidden:
                if (!m_hasShownList && list is { ElementCount: > 0 })
                {
                    m_hasShownList = true;
                    Go(State.ShowingList, allowReEntry: true);
                }
                else if ((m_shown = m_infos.Find(static info => info.shouldShow)) is not null)
                {
                    Go(State.ShowingProgress);
                }
                break;
            case State.ShowingList:
                if (t >= listShowDuration) Go(State.HidingList);
                break;
            case State.HidingList:
                if (listTransition is null or { IsHidden: true }) Go(State.Hidden);
                break;
            case State.ShowingProgress:
                UpdateProgress(t);
                break;
            case State.HidingProgress:
                if (progressTransition is null or { IsHidden: true }) Go(State.Hidden);
                break;
            case State.Task_Finsh:
                if (IsInterrupted) Go(State.Task_Hide);

                // The note that there are no goals has been read, and makes way for the coins.
                else if (t >= listShowDuration) HideProgress();
                break;
            case State.Task_Hide:
                if (!IsInterrupted) Go(State.Task_Finsh);
                break;
        }
    }

    static bool IsInterrupted => GUIScreen.Get<GUIScreen_GamePause>() is { IsOpen: true } || GUIScreen.Get<GUIScreen_GamePhoto>() is { IsOpen: true };

    void UpdateProgress(float t)
    {
        if (m_shown is not { } shown) return;
        if (shown.shouldShow)
        {
            m_progressHideTime = t + progressShowDuration;
            shown.shouldShow = false;
        }
        var isOvertaken = false;
        foreach (var other in m_infos) isOvertaken |= other.shouldShow && other.lastCompletionRatio > shown.lastCompletionRatio;
        if (t < m_progressHideTime && !isOvertaken) return;

        // Moves the goal to the end of the queue, so that all others have their turn before it comes again.
        m_infos.Remove(shown);
        m_infos.Add(shown);
        Go(State.HidingProgress);
    }

    void OnStateEntered(State state)
    {
        switch (state)
        {
            case State.ShowingList:
                listTransition?.Show();
                BlockCoins(true);
                break;
            case State.ShowingProgress:
                if (progress is not null) progress.Challenge = m_shown?.challenge;
                progressTransition?.Show();
                BlockCoins(true);
                break;
            case State.Task_Finsh:
                progress?.ChallengeFinish(ChallengeManager.Instance is { TotalMaxStars: > 0, HasAllStars: true } ? "PROFILE_ALL_RANKS" : "TASK_NONE");
                progressTransition?.Show();
                BlockCoins(true);
                break;
        }
    }

    void OnStateExited(State state, State next)
    {
        if (state == State.ShowingList)
        {
            listTransition?.Hide();
            BlockCoins(false);
        }
        else if (state is State.ShowingProgress or State.Task_Finsh)
        {
            HideProgress();
        }
    }

    void HideProgress()
    {
        progressTransition?.Hide();
        BlockCoins(false);
    }

    static void BlockCoins(bool isBlocked)
    {
        if (Get<GUIPiece_GameCoinCount>() is { } coins) coins.BlockAutoShow = isBlocked;
    }

    public void ShowForGame()
    {
        if (m_stateMachine.State == State.Task_Finsh) Show();
        else if (!IsShowing && m_infos.Count > 0) Show();
        else if (IsShowingList) Go(State.HidingList);
        pauseTransition?.Hide();
    }

    public void ShowForPause()
    {
        if (!IsShowing) Show();
        if (list is { ElementCount: > 0 }) Go(State.ShowingList);
        pauseTransition?.Show();
    }

    public void SetHide() { }

    /// <summary>
    /// Closes the list. After a photo, or after the rider was caught, it does not open again by itself, as the player has already read the goals.
    /// </summary>
    protected override void OnHiding() => Go(State.Hidden, allowReEntry: true);
}
