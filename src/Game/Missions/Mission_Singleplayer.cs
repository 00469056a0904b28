namespace Vornhale.Game;

/// <summary>Base of all modes for one player, except the credits: keeps the score, and opens the screens of a run.</summary>
public abstract partial class Mission_Singleplayer : Mission
{
    /// <summary>Modifiers that apply only on hard difficulty.</summary>
    public List<Modifier> hardModeModifiers = [];

    /// <summary>
    /// Points, and the factor for them, are counted in thousandths: if each metre's point were rounded on its own, a bonus of a few per cent would be lost.
    /// </summary>
    const int Thousand = 1000;

    long m_thousandths;
    float m_scoreToAdd;
    readonly List<Modifier> m_modifiers = [];
    Action<int, int>? m_addCountedPoints;

    /// <summary>Raised with the score, and whether the player should notice the change.</summary>
    public static event Action<int, bool>? ScoreChanged;

    /// <summary>Whether stunts add to the score.</summary>
    public virtual bool AllowStuntPoints => false;

    public override bool IsMultiplayer => false;

    public override bool EnablePowerups => false;

    public override int Score => (int)(m_thousandths / Thousand);

    /// <summary>
    /// Factor for new points, in thousandths. What the rider wears and drinks raises it, but only for points: seconds and metres are what they are.
    /// </summary>
    int Factor => Units == LeaderboardUnits.Point ? (int)MathF.Round(Thousand * (Instance?.ratio_Score ?? 1)) : Thousand;

    public void AddScore(float scoreToAdd, bool highlight)
    {
        m_thousandths += (long)((double)scoreToAdd * Factor);
        ScoreChanged?.Invoke(Score, highlight);
    }

    /// <summary>Adds to the score. Fractions wait until they make a whole point.</summary>
    public void AddScoreFloat(float scoreToAdd)
    {
        m_scoreToAdd += scoreToAdd;
        var whole = MathF.Floor(m_scoreToAdd);
        if (whole <= 0) return;
        m_scoreToAdd -= whole;
        AddScore(whole, false);
    }

    public void AddStuntPoints(int points, int combo, string description, bool ignited)
    {
        Screens.Current.CountStunt(points, combo, description, ignited, m_addCountedPoints ??= AddCountedPoints);
    }

    void AddCountedPoints(int points, int combo) => AddScore(points * Math.Max(1, combo), true);

    protected override void OnStartMission()
    {
        m_thousandths = 0;
        m_scoreToAdd = 0;
        AnalyticsManager.SendEvent("mission_started", "id", MissionId);
        ScoreChanged?.Invoke(0, false);
        if (AllowStuntPoints) FollowStunts(true);
        if (RankManager.Instance?.CurrentDifficulty != Difficulty.Hard) return;
        foreach (var modifier in hardModeModifiers) m_modifiers.Add(modifier.Object.Copy(Object).Get<Modifier>()!);
    }

    void FollowStunts(bool follow)
    {
        if (StuntManager.Instance is not { } stunts) return;
        stunts.PointsAdded -= AddStuntPoints;
        if (follow) stunts.PointsAdded += AddStuntPoints;
    }

    protected override void OnStopMission(StopMissionResult result)
    {
        ForgetSlips();
        if (AllowStuntPoints)
        {
            // Points that are still being counted up belong to this run.
            Screens.Current.FinishCounting();
            FollowStunts(false);
        }
        OrvikSDKManager.EventWithJson("MISSION_COIN", (SaveGameManager.CurrentMissionTotalCoins / 100).ToString());
        OrvikSDKManager.EventWithJson("MISSION_TOKEN", SaveGameManager.CurrentMissionTotalTokens.ToString());
        base.OnStopMission(result);
    }

    protected override void OnDestroyed()
    {
        FollowStunts(false);
        base.OnDestroyed();
    }

    protected override void OnGameLoaded()
    {
        InvokeSpawnPlayer();
    }

    protected override void OnPlayerSpawned() => GoTo(Station.Riding);

    protected override void OnPlayerKilled() => Finish();

    protected override void OnPauseMission()
    {
        // The pause is refused while screens are changing. If the window has lost the focus, the screen of the run asks again until the game is paused.
        if (Screens.Current.IsAt(Station.Riding)) Screens.Current.GoTo(Station.Paused);
    }

    protected override void OnResumeMission()
    {
        if (IsPaused) Screens.Current.GoTo(Station.Riding);
    }

    protected override void OnReadyToRestart()
    {
        foreach (var modifier in m_modifiers) modifier.OrNull()?.Object.Destroy();
        m_modifiers.Clear();
        base.OnReadyToRestart();
    }
}
