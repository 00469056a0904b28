namespace Vornhale.Gui;

/// <summary>A face that says how the player liked a mission.</summary>
public class MissionRating
{
    public int value;
    public GUIButton? button;
    public GUITransition? speechTransition;
    public Sound? selectSound;

    /// <summary>Selects the face that was chosen for a mission, and makes it speak.</summary>
    internal static void Show(IEnumerable<MissionRating> ratings, Mission mission)
    {
        var chosen = SaveGameManager.GetMissionRating(mission.MissionId);
        foreach (var rating in ratings)
        {
            if (rating.button is not null) rating.button.IsSelected = rating.value == chosen;
            rating.speechTransition?.SetVisible(rating.value == chosen, snap: false);
        }
    }

    internal static void Choose(IEnumerable<MissionRating> ratings, GUIButton button, Mission mission)
    {
        if (ratings.FirstOrDefault(one => one.button == button) is not { } rating) return;
        SoundManager.Instance?.PlaySound(rating.selectSound, SoundGroup.UI);
        SaveGameManager.SetMissionRating(mission.MissionId, rating.value);
        Show(ratings, mission);
    }
}
