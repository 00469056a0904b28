/*
 * Handles the tabs of the shown event. A click goes through SelectTab, and the Selected callbacks
 * set in OnCreated read m_currentEvent to fill the ratings or the leaderboard. Without an event
 * that has a mission, they do nothing.
 */
namespace Vornhale.Gui;

// What the screen shows about an event.
public sealed partial class GUIScreen_HubEventMissions
{
    public abstract class Tab : MissionTab;

    public sealed class InfoTab : Tab
    {
        public Label? descriptionLabel, timeRemainingLabel;
        public EventTime timeRemaining = new();
        public GUIElementList? objectiveList;
    }

    public sealed class RatingTab : Tab
    {
        public List<Rating> ratings = [];
    }

    public sealed class Rating : MissionRating;

    public sealed class LeaderboardsTab : Tab
    {
        public PrefabReference? leaderboardRef;
    }

    Tab[] m_tabs = [];
    Tab? m_currentTab;
    bool m_isLeaderboardSet;

    void OnTabButtonClicked(GUIButton button)
    {
        if (Array.Find(m_tabs, tab => tab.button == button) is not { } tab) return;
        // A button that is not selected after the click passes null in place of its tab.
        SelectTab(button.IsSelected ? tab : null, force: false);
    }

    void SelectTab(Tab? tab, bool force) => MissionTab.Select(ref m_currentTab, tab, force);

    void OnRatingTabSelected()
    {
        if (m_currentEvent?.Mission is { } mission) MissionRating.Show(ratingTab.ratings, mission);
    }

    void OnRatingButtonClicked(GUIButton button)
    {
        if (m_currentEvent?.Mission is { } mission) MissionRating.Choose(ratingTab.ratings, button, mission);
    }

    void OnLeaderboardsTabSelected()
    {
        if (m_isLeaderboardSet || m_currentEvent?.Mission is not { } mission || leaderboardsTab.leaderboardRef?.GetInstance<GUILeaderboard>() is not { } board)
            return;
        // Set only once a board was found, so a failed attempt is repeated at the next selection.
        // ShowEvent clears it for each event it fills in.
        m_isLeaderboardSet = true;
        board.Setup(LeaderboardManager.Instance?.GetLeaderboardGroup(mission.MissionId), board.LeaderboardScope, null);
    }
}
