/*
 * Fills the window of goals for the next run and reveals it step by step. ShowNextObjectives,
 * started by AnimateCompletedObjectives once the reached goals have been shown, hides the window,
 * lets SetupNextObjectives choose the rows and at most one note below them, then fades the rows in
 * with sounds. A press cuts this short through ShowAllAtOnce. SetupNextObjectives relies on
 * nonChallenge having been set to true beforehand, and may change pushMissin, which decides where
 * the map button leads.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

// What to try in the next run.
public sealed partial class GUIScreen_Rank
{
    /// <summary>
    /// The delay runs from the start of one row to the start of the next. As the fade is shorter,
    /// each row is fully visible 0.1 seconds before the next one begins.
    /// </summary>
    const float DelayBetweenGoals = 0.3f, GoalFadeTime = 0.2f, HintTime = 0.5f;
    const int MoreChallengeWindowHeight = 500;

    IEnumerator ShowNextObjectives()
    {
        // The rows are exchanged only once the window has gone, so the old goals do not change in
        // plain sight. Without a transition the wait is zero.
        yield return new WaitForRealtimeSeconds(objectivesWindowTransition?.Hide() ?? 0);
        if (!SetupNextObjectives() || objectiveList is not { } list) yield break;
        var start = objectivesWindowTransition?.Show() ?? 0;
        // ShowRows has just made these rows opaque, so they are set back to 0 here. With a start
        // of 0.5, three rows begin at 0.5, 0.8 and 1.1, and the last is done at 1.3.
        for (var i = 0; i < list.ElementCount; i++)
        {
            if (list.GetElementAt<GUIElement_RankUpObjective>(i)?.fadeWidget is not { } row) continue;
            row.Alpha = 0;
            Tween.Alpha(row, 1, GoalFadeTime).Ease(EaseKind.QuintOut).Delay(start + i * DelayBetweenGoals);
        }
        var end = start + Math.Max(0, list.ElementCount - 1) * DelayBetweenGoals + GoalFadeTime;
        // ActiveSelf tells whether SetupNextObjectives chose the hint, as it switches the hint off
        // first and only ShowHint brings it back.
        var hint = moreObjectivesHintObject is { ActiveSelf: true } shown ? shown : null;
        if (hint is not null)
        {
            // The hint unfolds from a height of zero, one delay after the last row began. In the
            // example with three rows that is from 1.4 to 1.9.
            hint.LocalScale = new Vector3(1, 0, 1);
            Tween.Scale(hint, Vector3.One, HintTime).Ease(EaseKind.BackOut).Delay(start + list.ElementCount * DelayBetweenGoals);
            end = start + list.ElementCount * DelayBetweenGoals + HintTime;
            RestOnHint(end);
        }
        else
        {
            SoundManager.Instance?.PlaySound(showNextObjectivesWindowSound, SoundGroup.UI);
        }
        // The list can be empty although there is something to show, such as the note that all
        // stars are won. Nothing is left to animate then, so the window simply stays open.
        if (list.ElementCount == 0 && hint is null) yield break;

        var nextSound = start;
        var heard = 0;
        for (var time = 0f; time < end; time += Time.RealDelta)
        {
            if (time >= nextSound)
            {
                // When there are more steps than sounds, the last sound repeats. An empty array
                // plays nothing, and without this check the index would be -1.
                if (showNextObjectiveSounds.Length > 0)
                    SoundManager.Instance?.PlaySound(showNextObjectiveSounds[Math.Min(heard, showNextObjectiveSounds.Length - 1)], SoundGroup.UI);
                heard++;
                nextSound += DelayBetweenGoals;
            }
            if (GUICustomInput.IsJumpPressed)
            {
                ShowAllAtOnce(list, hint);
                yield break;
            }
            yield return null;
        }
    }

    /// <summary>Makes the hint's buttons ignore presses for this long.</summary>
    void RestOnHint(float seconds)
    {
        // A later call replaces the earlier moment and can bring it forward. If the rest was to
        // last until 1.9 and a press at 0.6 shows everything at once, the buttons answer again
        // from 1.1.
        shopButton?.restsUntil = Time.RealNow + seconds;
        switchDirectionButton?.restsUntil = Time.RealNow + seconds;
    }

    void ShowAllAtOnce(GUIElementList list, SceneObject? hint)
    {
        for (var i = 0; i < list.ElementCount; i++)
        {
            if (list.GetElementAt<GUIElement_RankUpObjective>(i)?.fadeWidget is not { } row) continue;
            // Tweens that are running or still waiting for their delay must end first, or they
            // would overwrite the final value on a later frame.
            Tween.StopAll(row);
            row.Alpha = 1;
        }
        if (hint is null) return;
        Tween.StopAll(hint);
        hint.LocalScale = Vector3.One;

        // Ignores presses for a moment: players who are still hammering the button do not mean them as an answer.
        RestOnHint(HintTime);
    }

    /// <summary>Fills the window with the next goals. Returns false if there is nothing to show.</summary>
    bool SetupNextObjectives()
    {
        // All three notes go off first, and each path below switches on one at most, so none
        // remains from an earlier call.
        moreObjectivesHintObject?.SetActive(false);
        allChallengesCompleteObject?.SetActive(false);
        moreChallengeObj?.SetActive(false);
        if (objectiveList is not { } list) return false;
        list.ClearElements();
        var mission = Mission.Instance;
        if (mission is not null)
        {
            foreach (var challenge in mission.GenerateChallengeList())
            {
                // This is only ever set to false here; AnimateCompletedObjectives sets it to true
                // before each showing. A medal alone leaves it true, so the note about a finished
                // mission can appear above a list that still holds a medal.
                nonChallenge = false;
                list.AddElement<GUIElement_RankUpObjective>()!.Setup(challenge);
            }
            if (mission.GetNextTargetMedal() is { } medal) list.AddElement<GUIElement_RankUpObjective>()!.Setup(medal);
        }
        // Must come before the scaling below, as it sets the scale of the list back to one. By
        // default three rows need 516 of the 535 units and keep their size, while five need 860
        // and shrink to about 0.62.
        ShowRows(list);

        // The list must not cover the buttons below it.
        list.Object.LocalScale = new Vector3(Math.Min(1, nextObjectivesHeight / Math.Max(1, list.ElementCount * objectivesWindowItemSize)));
        // The cases are tried in order of weight, and the first that fits decides the note and the
        // height of the window. This one comes before the check for events, so it also shows
        // there.
        if (ChallengeManager.Instance is { TotalMaxStars: > 0, HasAllStars: true })
        {
            ShowBelow(list, allChallengesCompleteObject);
            SetWindowHeight(allChallengsCompleteWindowHeight);
            SoundManager.Instance?.PlaySound(allChallengesCompleteSound, SoundGroup.UI);
            return true;
        }

        // Events bring no stars of their own, so the hints about further goals are left out.
        if (mission is { tokensToPlay: > 0 }) return list.ElementCount > 0;
        if (nonChallenge && MissionManager.Instance?.GetDefaultLockMission() is { } locked)
        {
            // Set before TellOfEnd, which replaces it with the current mission if the other
            // direction still has goals.
            pushMissin = locked;
            TellOfEnd(mission);
            ShowBelow(list, moreChallengeObj);
            ShowButton(buyMapButton, buttonTransition);
            SetWindowHeight(MoreChallengeWindowHeight);
            return true;
        }
        // Hints only fill up a short list: by default they appear with no goal or one, and two
        // goals are enough to leave them out.
        if (list.ElementCount > minObjectivesForMoreHints || mission is null) return list.ElementCount > 0;
        // ShowHint stands on the left so that it runs even if the list has rows. With a row
        // present the result is true whether or not a hint was found.
        return ShowHint(mission, list) || list.ElementCount > 0;
    }

    /// <summary>
    /// Says that no goal is left for riding the mountain in this direction, and how many are left for the other direction. If there are any, the map button
    /// leads to this mountain.
    /// </summary>
    void TellOfEnd(Mission? mission)
    {
        var place = GUIUtils.GetTermTranslation(mission?.DisplayName);
        var waiting = mission?.challenges.Count(goal => goal.mirrorMode != mission.MirrorMode && !goal.IsDone && goal.CheckUnlockChallenge()
            && goal.HasBasicRequirements) ?? 0;
        // A missing mission also ends here, as its count falls back to 0. The code after this can
        // therefore rely on having one.
        if (waiting == 0)
        {
            GUIUtils.SetTerm(moreChallengeLabel, "FINISH_MISSION_DETAIL", place);
            return;
        }
        GUIUtils.SetTerm(moreChallengeLabel, "FINISH_MISSION_OTHER_WAY", place, GUIUtils.GetTermTranslation(OtherWay(mission!)), waiting);

        // The map knows the mission's template, not the copy that is being played.
        pushMissin = MissionManager.Instance?.CurrentMainMission;
    }

    /// <summary>
    /// Returns a term, not finished text. TellOfEnd translates it to put it into a sentence, while
    /// ShowHint hands it to SetTerm.
    /// </summary>
    string OtherWay(Mission mission) => mission.MirrorMode ? normalDirectionTerm : mirrorDirectionTerm;

    bool ShowHint(Mission mission, GUIElementList list)
    {
        // Both parts start hidden, so only the one chosen below is seen.
        switchDirectionObject?.SetActive(false);
        equipItemsObject?.SetActive(false);
        int doneHere = 0, doneThere = 0, totalThere = 0;
        foreach (var challenge in mission.challenges)
        {
            var isHere = challenge.mirrorMode == mission.MirrorMode;
            if (!isHere) totalThere += challenge.RewardStars;
            if (!challenge.IsDone) continue;
            if (isHere) doneHere += challenge.RewardStars;
            else doneThere += challenge.RewardStars;
        }
        var height = objectivesWindowBaseHeight + objectivesWindowItemSize * list.ElementCount;
        // Turning round is suggested only if the other direction lags behind and still has stars
        // to give. With 6 stars won here and 2 of 9 there it is; with 2 won on each side it is
        // not, and the items get their chance.
        if (doneThere < doneHere && doneThere < totalThere)
        {
            GUIUtils.SetTerm(switchDirectionDescriptionLabel, switchDirectionDescriptionTerm, GUIUtils.GetTermTranslation(mission.DisplayName));
            Flip(currentDirectionSprite, mission.MirrorMode);
            Flip(switchedDirectionSprite, !mission.MirrorMode);
            GUIUtils.SetTerm(switchedDirectionLabel, OtherWay(mission));
            switchDirectionStarRef?.GetInstance<GUIElement_CommonStar>()?.Setup(doneThere, totalThere);
            switchDirectionObject?.SetActive(true);
            height += switchDirectionWindowIncrease;
        }
        else if (mission.AllowItemChallenges)
        {
            equipItemsObject?.SetActive(true);
            height += equipItemsWindowIncrease;
        }
        else
        {
            return false;
        }
        // Replaces the height that ShowRows set for the rows alone. With one row, 226 + 172 gives
        // 398, and the hint about the direction makes it 946. If no hint fits, the method has
        // returned already and the height from ShowRows stays.
        SetWindowHeight(height);
        ShowBelow(list, moreObjectivesHintObject);
        return true;
    }

    void ShowBelow(GUIElementList list, SceneObject? note)
    {
        if (note is null) return;
        note.SetActive(true);
        note.LocalPosition = list.Object.LocalPosition + new Vector3(0, list.AccumulatedSizeOffset.Y + moreObjectivesHintListOffset, 0);
    }

    static void Flip(Sprite? arrow, bool isMirrored)
    {
        if (arrow is not null) arrow.Object.LocalScale = new Vector3(isMirrored ? -1 : 1, 1, 1);
    }

    /// <summary>
    /// Also used for the list of reached goals, so it undoes what a reveal may have left: running
    /// fades, transparent rows and a list scaled down to fit.
    /// </summary>
    void ShowRows(GUIElementList list)
    {
        for (var i = 0; i < list.ElementCount; i++)
            if (list.GetElementAt<GUIElement_RankUpObjective>(i)?.fadeWidget is { } row)
            {
                Tween.StopAll(row);
                row.Alpha = 1;
            }
        list.Object.LocalScale = Vector3.One;
        list.UpdateElementPositions();
        SetWindowHeight(objectivesWindowBaseHeight + objectivesWindowItemSize * list.ElementCount);
    }

    void SetWindowHeight(int height)
    {
        if (objectivesWindow is not null) objectivesWindow.height = height;
    }
}
