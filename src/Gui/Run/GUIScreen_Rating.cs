/*
 * Counts started missions in the saved game, up to a minimum taken from online parameters, and
 * records how the player answers a request for a rating. RegionMissonStarted hooks the counter to
 * Mission.MissionStarted. The buttons write the same two saved properties that the counter reads,
 * so an answer decides whether counting goes on.
 */
using System.Globalization;

namespace Vornhale.Gui;

/// <summary>Asks for a rating in the store. This edition never shows it, but counts the runs.</summary>
public sealed class GUIScreen_Rating : GUIScreen
{
    const string RunsKey = "runs_until_next_rating", VersionKey = "last_rated_version";

    public const int currentVersion = 1;

    public GUIButton? okayButton, notNowButton, noThanksButton;

    public static int MinRunsSinceLastRating { get; private set; } = 2;

    public static bool ShouldShow => false;

    /// <summary>Begins to count runs. Called before the missions are loaded.</summary>
    public static void RegionMissonStarted()
    {
        // Taking the handler off first keeps a repeated call from counting each run twice.
        Mission.MissionStarted -= OnMissionStarted;
        Mission.MissionStarted += OnMissionStarted;
        var text = OrvikSDKManager.GetOnlineParams(OnlineSwitchConfig.RATING_MinRunsSinceLastRating);
        MinRunsSinceLastRating = int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var runs) ? runs : 2;
    }

    public static void OnMissionStarted(Mission mission)
    {
        var runs = SaveGameManager.GetProperty(RunsKey);
        // With a minimum of 2, a count of 0 goes to 1, then 2, and stays there. Once the current
        // version is recorded, it no longer rises.
        if (runs < MinRunsSinceLastRating && SaveGameManager.GetProperty(VersionKey) < currentVersion) SaveGameManager.SetProperty(RunsKey, runs + 1);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var button in new[] { okayButton, notNowButton, noThanksButton }) GUIUtils.Listen(button, OnButtonClicked);
    }

    /// <summary>
    /// "Not now" only resets the count, so counting starts over. "No thanks" only records the
    /// version, which ends the counting. Okay does both.
    /// </summary>
    void OnButtonClicked(GUIButton button)
    {
        if (button == okayButton) OrvikSDKManager.ShowRate();
        if (button != notNowButton) SaveGameManager.SetProperty(VersionKey, currentVersion);
        if (button != noThanksButton) SaveGameManager.SetProperty(RunsKey, 0);
        SaveGameManager.Save();
        Leave();
    }
}
