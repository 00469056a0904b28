namespace Vornhale.Gui;

// Twice the coins for a video.
public sealed partial class GUIScreen_GameOver
{
    public void CallbackVedioReward(bool finished) { }
}
