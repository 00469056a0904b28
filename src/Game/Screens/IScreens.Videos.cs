namespace Vornhale.Game;

// What happens after a video, or if there is none.
public partial interface IScreens
{
    /// <summary>Tells the part of the interface that asked for the video how it ended.</summary>
    /// <param name="purpose">What the player wanted to get for the video.</param>
    /// <param name="finished">Whether the video was watched to its end.</param>
    /// <param name="hasFailed">
    /// Whether the video was closed early, or could not be shown. False if it could not even be loaded: the player has already been told.
    /// </param>
    void FinishVideo(OrvikSDKManager.VideoStatus purpose, bool finished, bool hasFailed) { }

    /// <summary>Says why there is no video now, or that it has failed.</summary>
    void ExplainVideo(string term) { }

    /// <summary>Shows the free coins for a video that was watched.</summary>
    void ShowVideoReward(int coins) { }
}
