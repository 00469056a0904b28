namespace Vornhale.Gui;

// A second chance for a video.
public sealed partial class GUIScreen_GameDead
{
    /// <param name="finished">Watched to its end.</param>
    /// <param name="hasFailed">Closed before, or never shown.</param>
    public void CallbackVedioReward(bool finished, bool hasFailed) { }
}
