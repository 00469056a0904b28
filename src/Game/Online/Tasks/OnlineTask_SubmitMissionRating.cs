namespace Vornhale.Game;

/// <summary>Tells the server how the player likes a mission.</summary>
public sealed class OnlineTask_SubmitMissionRating(string missionId, int rating) : OnlineTask
{
    public string MissionId { get; set; } = missionId;

    /// <summary>The rating can still be changed while the task is waiting.</summary>
    public int Rating { get; set; } = rating;

    public override OnlineTaskPriority Priority => OnlineTaskPriority.SubmitRating;

    public override string Url => "/ratings/submit";

    public override Dictionary<string, object?> GetPostData() => new() { ["category"] = MissionId, ["rating"] = Rating };

    protected override void Read() => SaveGameManager.SetMissionRatingSubmitted(MissionId, Rating);

    public override string ToString() => $"{base.ToString()} - {MissionId}, {Rating}";
}
