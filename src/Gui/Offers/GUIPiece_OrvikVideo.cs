namespace Vornhale.Gui;

/// <summary>Extras earned before a run. None are on offer.</summary>
public sealed class GUIPiece_OrvikVideo : GUIPiece
{
    public static int GetScoreBuffer() => 1;

    public static int GetCoinBuffer() => 0;

    public void SetBoosterBuffer() { }

    public void ActiveBuffEffect(int index, bool on) { }

    public void ResetVideoValue() { }
}
