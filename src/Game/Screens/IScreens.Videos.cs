namespace Vornhale.Game;

// What comes of videos.
public partial interface IScreens
{
    /// <summary>Tells whoever asked for the video.</summary>
    /// <param name="purpose">What it was watched for.</param>
    /// <param name="finished">Watched to its end.</param>
    /// <param name="hasFailed">Closed before, or never shown.</param>
    void FinishVideo(OrvikSDKManager.VideoStatus purpose, bool finished, bool hasFailed) { }

    /// <summary>Why there is no video now.</summary>
    void ExplainVideo(string term) { }

    /// <summary>Free coins for one that was watched.</summary>
    void ShowVideoReward(int coins) { }
}
