namespace Vornhale.Game;

/// <summary>Tells the server how the player likes a mission.</summary>
public sealed class OnlineTask_SubmitMissionRating(string missionId, int rating) : OnlineTask
{
    public string MissionId { get; } = missionId;

    public int Rating { get; set; } = rating;
}
