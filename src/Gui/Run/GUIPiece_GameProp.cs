namespace Vornhale.Gui;

/// <summary>The boosters that can be used during a run.</summary>
public sealed class GUIPiece_GameProp : GUIPiece
{
    public void ReSetTargetUesd() { }

    public void Refresh() { }
}
