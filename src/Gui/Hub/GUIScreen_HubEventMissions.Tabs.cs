namespace Vornhale.Gui;

// What it tells about an event.
public sealed partial class GUIScreen_HubEventMissions
{
    public abstract class Tab
    {
        public GUIButton? button;
        public GUITransition? transition;
        public Action? Selected;
    }

    public sealed class InfoTab : Tab
    {
        public Label? descriptionLabel, timeRemainingLabel;
        public string timeRemainingWeeksText = "TIME_REMAINING_WEEKS", timeRemainingWeekText = "TIME_REMAINING_WEEK";
        public string timeRemainingDaysText = "TIME_REMAINING_DAYS", timeRemainingDayText = "TIME_REMAINING_DAY";
        public string timeRemainingHoursText = "TIME_REMAINING_HOURS", timeRemainingClosingText = "TIME_REMAINING_CLOSING";
        public Colour timeRemainingNormalColor = Colour.White, timeRemainingUrgentColor = Colour.White;
        public GUIElementList? objectiveList;
    }

    public sealed class RatingTab : Tab
    {
        public List<Rating> ratings = [];
    }

    public sealed class Rating
    {
        public int value;
        public GUIButton? button;
        public GUITransition? speechTransition;
        public Sound? selectSound;
    }

    public sealed class LeaderboardsTab : Tab
    {
        public PrefabReference? leaderboardRef;
    }
}
