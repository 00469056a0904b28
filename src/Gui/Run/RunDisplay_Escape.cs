namespace Vornhale.Gui;

/// <summary>Clears the picture for the offer of a second chance.</summary>
public sealed class RunDisplay_Escape : RunDisplay_Singleplayer
{
    protected override void OnGameDeadScreenOpening(GUIScreen screen)
    {
        base.OnGameDeadScreenOpening(screen);
        GUIPiece.Get<GUIPiece_GameScore>()?.FinishCounting();
        GUIPiece.Get<GUIPiece_GameBooster>()?.Hide();
        GUIPiece.Get<GUIPiece_GameNotification>()?.Hide();
    }
}
