namespace Vornhale.Gui;

/// <summary>The score and the warning of the threat, for as long as somebody rides.</summary>
public class RunDisplay_Singleplayer : RunDisplay
{
    protected override void OnCreated()
    {
        base.OnCreated();
        if (StuntManager.Instance is { } stunts) stunts.ComboBroken += OnComboBroken;
    }

    protected override void OnDestroyed()
    {
        if (StuntManager.Instance is { } stunts) stunts.ComboBroken -= OnComboBroken;
        base.OnDestroyed();
    }

    static void OnComboBroken() => GUIPiece.Get<GUIPiece_GameScore>()?.BreakCombo();

    protected override void OnGameScreenOpening(GUIScreen screen)
    {
        base.OnGameScreenOpening(screen);
        GUIPiece.Get<GUIPiece_GameScore>()?.Show();
        GUIPiece.Get<GUIPiece_GameNotification>()?.ShowForGame();
    }

    protected override void OnRunStopped()
    {
        base.OnRunStopped();
        GUIPiece.Get<GUIPiece_GameScore>()?.Hide();
        GUIPiece.Get<GUIPiece_GameNotification>()?.Hide();
    }
}
