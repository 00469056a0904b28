/*
 * Plays the ceremony in which finished goals pay out. AnimateObjectiveCompletion finalises and
 * saves a goal, then flies its star into the rank or its reward to the middle of the screen. A
 * star that fills the rank leads on to AnimateRankUp, once for each rank gained, and TellOfGifts
 * shows the collected gifts afterwards. The coroutines share m_isHurried, which cuts short the
 * part being shown, and m_pace, which speeds up the flights. Effects live in lists until Clear
 * returns them to the pool.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

// Stars fly into the rank, and a full rank gives way to the next.
public sealed partial class GUIScreen_Rank
{
    public SceneObject? addStarPreDetachEffect, addStarDetachEffect, addStarHoverEffect, addStarSpinEffect, addStarLandEffect;
    public SceneObject? giftSwapEffect, rankUpStarLandEffect, changeRankEffect;
    public Sound? addStarMoveSound, rewardMoveSound, changeRankSound, changeRankCheerSound;

    /// <summary>Each star that lands rings one note higher, until the last note repeats.</summary>
    public Sound?[] addStarLandSounds = [];

    /// <summary>
    /// RankUpTime is the sum of the fixed waits in AnimateRankUp, 1 + 0.35 + 0.5 + 1, without the
    /// BlowTime for each star. Whoever changes those waits must change it too, or FindPace will
    /// estimate wrongly.
    /// </summary>
    const float GlowTime = 0.5f, FlightTime = 0.6f, BlowTime = 0.25f, RankUpTime = 2.85f, LongestCeremony = 7;

    readonly List<SceneObject> m_activeMainWindowEffects = [], m_activeRankUpEffects = [];
    bool m_finishedShowingGifts;
    /// <summary>
    /// Chooses the note for the next star; ClearEffects starts the scale again.
    /// </summary>
    int m_starsLanded;

    void OnFinishedShowingGifts() => m_finishedShowingGifts = true;

    void ClearEffects()
    {
        Clear(m_activeMainWindowEffects);
        Clear(m_activeRankUpEffects);
        m_starsLanded = 0;
    }

    static void Clear(List<SceneObject> effects)
    {
        foreach (var effect in effects) Pool.Despawn(effect);
        effects.Clear();
    }

    /// <summary>
    /// The owner list decides how long the effect lives, as clearing it despawns the effect.
    /// Returns null, and adds nothing, if the template or the place is missing.
    /// </summary>
    static SceneObject? AddEffect(SceneObject? template, Widget? at, List<SceneObject> owner)
    {
        if (template is null || at is null || GUIUtils.Instantiate(template, at) is not { } effect) return null;
        owner.Add(effect);
        return effect;
    }

    /// <summary>Returns how many times faster than usual the stars fly: a good ride should not mean a long wait for the next ride.</summary>
    float FindPace()
    {
        if (RankManager.Instance is not { } ranks || ChallengeManager.Instance?.GetAllUnfinalisedObjectives() is not { Count: > 0 } pending) return 1;

        // Some things are never faster: the windows that come and go for each page of goals, and after each new rank.
        var pages = (pending.Count + maxObjectives - 1) / maxObjectives;
        var (windows, flights) = (pages * 1f, pages * PauseBeforeGoals + pending.Count * (GlowTime + FlightTime + PauseAfterGoal));
        var stars = ranks.StarsForCurrentRank + pending.Sum(static goal => goal.RewardStars);
        // Plays the coming ranks through in numbers. Ranks count from 1, hence the index rank - 1,
        // and the last rank is left out because none follows it. With 2 stars held and 4 pending,
        // a rank that needs 5 is filled and 1 star is carried over to the next.
        for (var rank = ranks.CurrentRank; rank < ranks.rankDescriptors.Length; rank++)
        {
            var needed = ranks.rankDescriptors[rank - 1].starsToComplete;
            if (stars < needed) break;
            stars -= needed;
            windows += 0.5f;
            flights += RankUpTime + needed * BlowTime;
        }
        // The flights must fit into what the windows leave of LongestCeremony. With 2 seconds of
        // windows and 10 of flights the pace is 10 / (7 - 2) = 2. The inner limit of 1 prevents a
        // division by zero or less, the outer one a pace slower than usual.
        return MathF.Max(1, flights / MathF.Max(1, LongestCeremony - windows));
    }

    /// <summary>Shows what a goal has brought. The goal counts before anything is shown, so that nothing is lost if the game is closed meanwhile.</summary>
    IEnumerator AnimateObjectiveCompletion(GUIElement_RankUpObjective row)
    {
        if (row.Objective is not { } objective) yield break;
        // A press that hurried the previous goal must not skip this one as well.
        m_isHurried = false;
        objective.IsFinalised = true;
        SaveGameManager.Save();
        if (objective.RewardStars >= 1) yield return AnimateObjectiveStar(row);
        else if (objective.Reward is not null) yield return AnimateObjectiveReward(row, objective);
    }

    // ---- a star ----

    IEnumerator AnimateObjectiveStar(GUIElement_RankUpObjective row)
    {
        if (row.starSprite is not { } star || currentStarsList is not { ElementCount: > 0 } places || RankManager.Instance is not { } ranks) yield break;
        // These effects end when the star lands. The trail goes into the window's list instead,
        // because it has to outlast the star.
        var effects = new List<SceneObject>();
        AddEffect(addStarPreDetachEffect, star, effects);
        if (row.starGlowSprite is { } glow)
        {
            (glow.Enabled, glow.Alpha) = (true, 0);
            Tween.Alpha(glow, 1, GlowTime).Ease(EaseKind.QuintOut);
        }
        yield return WaitForSecondsOrInteraction(GlowTime);

        star.Object.SetParent(places.Object);
        star.depth = 100;
        AddEffect(addStarDetachEffect, star, effects);
        var trail = AddEffect(addStarHoverEffect, star, m_activeMainWindowEffects);
        if (row.starBackgroundSprite is not null) row.starBackgroundSprite.Enabled = false;
        if (row.starGlowSprite is not null) row.starGlowSprite.Enabled = false;
        SoundManager.Instance?.PlaySound(addStarMoveSound, SoundGroup.UI);

        // The count in ranks does not yet include this star, so it is also the index of the first
        // empty place: with 2 stars held, the star flies to index 2 and 3 are then shown. The
        // clamp keeps a full rank within the list.
        var slot = Math.Clamp(ranks.StarsForCurrentRank, 0, places.ElementCount - 1);
        var target = places.GetElementAt<GUIElement_CommonStar>(slot)!;
        AddEffect(addStarSpinEffect, star, effects);
        yield return Fly(star.Object, target.Object.Position);

        UpdateStarDisplay(places.ElementCount, slot + 1);
        AddEffect(addStarLandEffect, target.filledSprite, m_activeMainWindowEffects);
        Tween.Scale(target.Object, target.Object.LocalScale * 1.35f, 0.25f).Ease(EaseKind.Punch);
        // With 5 sounds, the seventh star has index 6 and plays index 4, the last one.
        if (addStarLandSounds.Length > 0)
            SoundManager.Instance?.PlaySound(addStarLandSounds[Math.Min(m_starsLanded++, addStarLandSounds.Length - 1)], SoundGroup.UI);

        // The star's trail still glows for a moment.
        trail?.SetParent(target.Object);
        trail?.GetBelow<ParticleSystem>()?.Stop();
        // Comes after the trail has moved to the target, so that the trail is not switched off
        // together with the star.
        star.Object.SetActive(false);
        Clear(effects);

        // The rank on screen is still the old one. It goes up one rank at a time.
        var shown = ranks.CurrentRank;
        // The old rank is noted before loading brings in the new count. Going from 3 to 5, the
        // loop shows rank 4 and then rank 5.
        ranks.Load();
        while (shown < ranks.CurrentRank)
        {
            OrvikSDKManager.EventWithJson("USER_LEVEL", shown.ToString());
            OrvikDataAnalytics.TrackAccountLevel(++shown);
            yield return AnimateRankUp(shown);
        }
        UpdateStarDisplay(ranks.CurrentRankDescriptor?.starsToComplete ?? 0, ranks.StarsForCurrentRank);
    }

    /// <summary>Flies a star to the rank, in an arc to the right, while it turns once and ends upright.</summary>
    IEnumerator Fly(SceneObject star, Vector3 to)
    {
        var (from, size, tilt) = (star.Position, star.LocalScale, Rng.Range(-15f, 15f));
        // The arc bulges by a quarter of the distance, but by at least 120: 200 for a distance of
        // 800.
        var side = new Vector3(MathF.Max(120, Vector3.Distance(from, to) * 0.25f), 0, 0);
        // The pace stretches the clock, so at pace 2 the flight lasts 0.3 seconds. A hurried
        // flight leaves the loop early, and the lines after it still put the star upright on its
        // target.
        for (var time = 0f; time < FlightTime && !m_isHurried; time += Time.RealDelta * m_pace)
        {
            var share = time / FlightTime;
            // Squaring makes the star start slowly and speed up. At half time it has covered a
            // quarter of the way and turned by 90 degrees, and is at its largest, 1.8 times its
            // size.
            var way = share * share;
            star.Position = Vector3.Lerp(from, to, way) + side * MathF.Sin(way * MathF.PI);
            star.LocalEulerAngles = new Vector3(0, 0, tilt * (1 - share) * (1 - share) - 360 * way);
            star.LocalScale = size * (1 + 0.8f * MathF.Sin(share * MathF.PI));
            yield return null;
        }
        star.Position = to;
        star.LocalRotation = Quaternion.Identity;
    }

    // ---- a gift ----

    IEnumerator AnimateObjectiveReward(GUIElement_RankUpObjective row, IObjective objective)
    {
        // The gift is handed over before anything moves, so it does not depend on the animation or
        // on the row having an icon.
        GUIPiece.Get<GUIPiece_Gift>()?.Give(objective.Reward!, objective.UniqueId, objective switch
        {
            MissionMedal medal => GUIUtils.GetTermTranslation(medal.Description),
            MissionStartingMount mount => GUIUtils.GetTermTranslation(mount.mission?.DisplayName),
            _ => objective.Description,
        });
        if (row.rewardIconSprite is { } icon)
        {
            AddEffect(addStarPreDetachEffect, icon, m_activeMainWindowEffects);
            yield return WaitForSecondsOrInteraction(0.6f);
            // Under the screen's own object, the local zero used below is the screen's origin and
            // no longer a place in the row.
            icon.Object.SetParent(Object);
            SoundManager.Instance?.PlaySound(rewardMoveSound, SoundGroup.UI);
            yield return null;
            if (row.rewardIconBackgroundSprite is not null) row.rewardIconBackgroundSprite.Enabled = false;
            icon.Object.LocalScale = Vector3.One;
            AddEffect(addStarDetachEffect, icon, m_activeMainWindowEffects);
            Tween.LocalPosition(icon.Object, Vector3.Zero, 0.5f).Ease(EaseKind.CubicOut);
            Tween.Scale(icon.Object, new Vector3(1.5f), 0.4f).Ease(EaseKind.CubicOut);
            yield return WaitForSecondsOrInteraction(0.5f);
            // Shrinking takes 0.4 seconds, and the waits of 0.3 and 0.1 add up to that, so the
            // swap effect starts just before the picture is gone.
            Tween.Scale(icon.Object, new Vector3(0.01f), 0.4f).Ease(EaseKind.BackIn);
            yield return WaitForSecondsOrInteraction(0.3f);
            AddEffect(giftSwapEffect, icon, m_activeMainWindowEffects);
            yield return WaitForSecondsOrInteraction(0.1f);
            // Hurried waits can end before the tweens do.
            Tween.StopAll(icon.Object);
            icon.Object.SetActive(false);
        }
    }

    /// <summary>
    /// Shows all gifts that goals and ranks have brought, once no star is flying any more. Gifts that were left wrapped earlier do not start this by
    /// themselves.
    /// </summary>
    IEnumerator TellOfGifts(bool hasReachedGoals)
    {
        if (GUIPiece.Get<GUIPiece_Gift>() is not { IsAnythingLeft: true } gifts || !(hasReachedGoals || gifts.IsAnythingNew)) yield break;
        mainWindowTransition?.Hide();
        // Must be reset before ShowNext, or a report that the gifts are finished could be
        // overwritten and lost.
        m_finishedShowingGifts = false;
        gifts.ShowNext();
        while (!m_finishedShowingGifts && gifts.IsShowing) yield return null;
    }

    // ---- the next rank ----

    IEnumerator AnimateRankUp(int rank)
    {
        if (RankManager.Instance is not { } ranks) yield break;
        Clear(m_activeRankUpEffects);
        m_isHurried = false;
        yield return WaitForSecondsOrInteraction(1);

        // Clears the effects of the stars, which are used again for the next rank and would sparkle once more.
        Clear(m_activeMainWindowEffects);
        // Blows the stars into the rank's number one after another. A press ends the loop, and the
        // stars that remain are removed with the list below.
        for (var i = 0; !m_isHurried && currentStarsList is { } places && i < places.ElementCount; i++)
        {
            var star = places.GetElementAt<GUIElement_CommonStar>(i)!.Object;
            if (rankNumberLabel is not null) Tween.Position(star, rankNumberLabel.Object.Position, BlowTime / m_pace).Ease(EaseKind.QuintIn);
            Tween.LocalRotation(star, new Vector3(0, 0, Rng.Range(-45, 45)), BlowTime / m_pace).Ease(EaseKind.QuintIn);
            yield return WaitForSecondsOrInteraction(BlowTime);
            AddEffect(rankUpStarLandEffect, rankNumberLabel, m_activeRankUpEffects);
            Tween.StopAll(star);
            star.SetActive(false);
            SoundManager.Instance?.PlaySound(changeRankSound, SoundGroup.UI);
            // The name takes on the highlight colour in equal steps: with 5 stars it is 0.2 of the
            // way after the first and fully there after the last.
            if (rankNameLabel is not null) rankNameLabel.colour = Colour.Lerp(rankNameNormalColour, rankNameHighlightColour, (i + 1f) / places.ElementCount);
            Jolt();
        }
        currentStarsList?.ClearElements();
        if (rankWidget is { } header)
        {
            Tween.Alpha(header, 0, 0.35f).Ease(EaseKind.CubicOut);
            yield return WaitForSecondsOrInteraction(0.35f);
            // The last jolt may still be running, so it is stopped and the header put back at rest
            // before the new rank appears. If no star has jolted it, it keeps its position.
            Tween.StopAllOf(header);
            (header.Object.LocalPosition, header.Object.LocalRotation) = (m_restOfRank ?? header.Object.LocalPosition, Quaternion.Identity);
        }

        // The new number must be on show before another press may hurry things on.
        m_isHurried = false;
        var descriptor = ranks.GetRankDescriptor(rank);
        // A rank that is only passed through is shown full, so that its stars can blow in at the
        // next call. Going from 3 to 5 with 1 star left over, rank 4 appears full and rank 5 with
        // 1 star.
        ShowRank(rank, rank < ranks.CurrentRank ? descriptor?.starsToComplete ?? 0 : ranks.StarsForCurrentRank);
        AddEffect(changeRankEffect, rankNumberLabel, m_activeRankUpEffects);
        SoundManager.Instance?.PlaySound(descriptor?.rankUpSound, SoundGroup.UI);
        if (rankWidget is { } next)
        {
            next.Object.LocalScale = new Vector3(1.25f);
            Tween.Scale(next.Object, Vector3.One, 0.5f).Ease(EaseKind.CubicOut);
            Tween.Alpha(next, 1, 0.5f).Ease(EaseKind.CubicOut);
        }
        yield return WaitForSecondsOrInteraction(0.5f);
        SoundManager.Instance?.PlaySound(changeRankCheerSound, SoundGroup.UI);
        objectivesWindowTransition?.Hide();
        AnalyticsManager.SendEvent("rank_up", "rank", $"Rank{rank:00}");
        yield return WaitForSecondsOrInteraction(1);

        if (GUIPiece.Get<GUIPiece_Gift>() is not { } gifts || ranks.GetRewardsForRank(rank) is not { } rewards) yield break;
        // The index is part of the id, which tells several rewards of one rank apart.
        for (var i = 0; i < rewards.Length; i++) gifts.Give(rewards[i], RankManager.GetRewardId(rank, i), GUIUtils.GetTermTranslation("GIFT_OF_RANK", rank));
    }

    /// <summary>
    /// Where the rank rests, noted at the first jolt and kept. Reading it anew each time could
    /// catch the header in mid-jolt and let it drift.
    /// </summary>
    Vector3? m_restOfRank;

    /// <summary>Jolts the rank. Called for each star that lands in it.</summary>
    void Jolt()
    {
        if (rankWidget?.Object is not { } header) return;
        // A jolt lasts 0.25 seconds, and at a higher pace the next star can land sooner. The old
        // tweens are therefore stopped and the pose reset, so that jolts do not add up.
        Tween.StopAll(header);
        m_restOfRank ??= header.LocalPosition;
        (header.LocalPosition, header.LocalRotation, header.LocalScale) = (m_restOfRank.Value, Quaternion.Identity, Vector3.One);
        Tween.LocalMove(header, new Vector3(Rng.Range(-50, 50), Rng.Range(-50, 50), 0), 0.25f).Ease(EaseKind.Punch);
        Tween.LocalRotation(header, new Vector3(0, 0, Rng.Range(-10, 10)), 0.25f).Ease(EaseKind.Punch);
        Tween.Scale(header, new Vector3(1.1f), 0.25f).Ease(EaseKind.Punch);
    }
}
