/*
 * Runs the single-player escape and turns what the player does into points. Starting the mission
 * picks the rate per metre and fills the list of goals with instances made from the chosen
 * templates. Each update then scores the distance gained since the previous one, and coins score
 * as they are counted, both multiplied by the current combo. Spawning the player also places the
 * threat behind the start. Stopping destroys the goal instances and empties the list, which the
 * next start relies on.
 */
namespace Vornhale.Game;

/// <summary>The main mode: flee until caught. Metres, coins and stunts earn points, and a combo multiplies them.</summary>
public sealed partial class Mission_Escape : Mission_Singleplayer
{
    public const int MaxActiveChallenges = 3;

    /// <summary>
    /// Added to the X of the start, so a negative value puts the threat behind the player.
    /// </summary>
    public float threatStartDistance = -200;

    /// <summary>How much further back the threat starts while the player has the first rank: a beginner's first fall must not be the end.</summary>
    public float beginnersHeadStart;
    public int scorePerDistance = 1, scorePerDistanceHard = 4;
    public int scorePerCollectable = 10;
    public ParticleSystem? challengeIncrementEffectPrefab;
    public float challengeIncrementEffectDuration = 0.75f;

    /// <summary>
    /// The rate is set once per start; the distance is the part of the run that has been scored
    /// already.
    /// </summary>
    float m_currentScorePerDistance, m_lastDistance;
    readonly List<Challenge> m_activeChallenges = [];
    ParticleSystem? m_incrementEffect;

    public override bool ShowDistanceSigns => true;

    public override bool ShowBestDistanceSign => true;

    public override bool AllowSecondChanceItem => true;

    public override bool AllowItemChallenges => true;

    public override bool AllowStuntPoints => true;

    /// <summary>
    /// At least 1, so that a missing manager or a combo of zero leaves points as they are instead
    /// of wiping them out.
    /// </summary>
    static int Combo => Math.Max(1, StuntManager.Instance?.Combo ?? 1);

    public override void OnInstantiated()
    {
        base.OnInstantiated();
        m_incrementEffect = TransformUtils.Instantiate(challengeIncrementEffectPrefab, Object);
        DisableChallengeIncrementEffect();
    }

    protected override void OnStartMission()
    {
        base.OnStartMission();
        // Without a rank manager the comparison fails, so the hard rate applies.
        m_currentScorePerDistance = RankManager.Instance?.CurrentDifficulty == Difficulty.Easy ? scorePerDistance : scorePerDistanceHard;
        m_lastDistance = 0;
        PopulateActiveChallenges();
    }

    /// <summary>
    /// Appends without clearing, so a second call before the mission stops would list the goals
    /// twice and exceed the maximum.
    /// </summary>
    public void PopulateActiveChallenges()
    {
        foreach (var template in GenerateChallengeList()) m_activeChallenges.Add(InstantiateChallenge(template, true));
    }

    protected override void OnStopMission(StopMissionResult result)
    {
        foreach (var challenge in m_activeChallenges) DestroyChallenge(challenge);
        m_activeChallenges.Clear();
        base.OnStopMission(result);
    }

    protected override void OnUpdateMission()
    {
        if (m_currentScorePerDistance <= 0) return;
        // Only the new metres get the present combo: going from 120 to 120.5 at rate 4 with combo
        // 3 adds 0.5 * 4 * 3 = 6.
        AddScoreFloat((CurrentDistance - m_lastDistance) * m_currentScorePerDistance * Combo);
        m_lastDistance = CurrentDistance;
    }

    protected override void OnIncrementCoinCount(int count)
    {
        if (scorePerCollectable > 0) AddScore(count * scorePerCollectable * Combo, false);
    }

    public override void InvokeSpawnPlayer()
    {
        base.InvokeSpawnPlayer();
        // With a start at X 0, an offset of -200 and a head start of 50, the threat begins at -250
        // for rank 1 and at -200 otherwise.
        Location.Instance?.SpawnThreat(StartPos.X + threatStartDistance - (RankManager.Instance is { CurrentRank: 1 } ? beginnersHeadStart : 0));
    }

    // ---- challenges ----

    /// <summary>The goals of this run.</summary>
    public List<Challenge> ActiveChallenges => m_activeChallenges;

    /// <summary>
    /// Compares names because the list holds instances, not the templates they were made from.
    /// </summary>
    public bool IsChallengeActive(Challenge challenge) => m_activeChallenges.Exists(active => active.Name == challenge.Name);

    /// <summary>
    /// Chooses the goals of a run: first one from each equipped item and one from the mission, then more from both, and finally those of the mission's goals
    /// whose requirements are not met yet.
    /// </summary>
    public override List<Challenge> GenerateChallengeList()
    {
        var chosen = new List<Challenge>();
        var equipped = ItemManager.Instance?.itemSets.Select(set => set.EquippedItem).OfType<Item>().ToList() ?? [];
        foreach (var item in equipped) Take(item.challenges, 1, challenge => challenge.HasBasicRequirements);
        Take(challenges, 1, IsForThisDirection);
        foreach (var item in equipped) Take(item.challenges, MaxActiveChallenges, challenge => challenge.HasBasicRequirements);
        Take(challenges, MaxActiveChallenges, IsForThisDirection);
        // Fills slots that are still free, this time whatever the goal's mirror mode.
        Take(challenges, MaxActiveChallenges, challenge => !challenge.HasBasicRequirements);
        return chosen;

        bool IsForThisDirection(Challenge challenge) => challenge.mirrorMode == MirrorMode && challenge.HasBasicRequirements;

        void Take(List<Challenge> from, int most, Func<Challenge, bool> fits)
        {
            foreach (var challenge in from)
            {
                if (most == 0 || chosen.Count == MaxActiveChallenges) return;
                // Goals passed over here do not use up the allowance of this call.
                if (chosen.Contains(challenge) || challenge.IsDone || !challenge.CheckUnlockChallenge() || !fits(challenge)) continue;
                chosen.Add(challenge);
                most--;
            }
        }
    }

    protected override void OnChallengeComplete(Challenge challenge)
    {
        base.OnChallengeComplete(challenge);
        OrvikSDKManager.EventWithSwitchScreenAndType(challenge.Name.ToUpperInvariant(), OrvikSDKManager.EventKind.NONE, "");
    }

    protected override void OnChallengeIncrement(Challenge challenge)
    {
        base.OnChallengeIncrement(challenge);
        if (Player.Instance is not { } player || m_incrementEffect is null) return;
        m_incrementEffect.Clear();
        m_incrementEffect.Object.Position = player.Object.Position;
        m_incrementEffect.Emission = true;
        // Drops the pending switch-off, so a second step 0.5 seconds after the first keeps the
        // effect on until 1.25 seconds, not 0.75.
        CancelCall(DisableChallengeIncrementEffect);
        CallLater(DisableChallengeIncrementEffect, challengeIncrementEffectDuration);
    }

    public void DisableChallengeIncrementEffect()
    {
        if (m_incrementEffect is not null) m_incrementEffect.Emission = false;
    }
}
