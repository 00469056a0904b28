namespace Vornhale.Game;

/// <summary>The small dialog of the game.</summary>
public sealed class GUIPiece_Tip : GUIPiece
{
    public enum ETipType { singleButton = 0, doubleButton = 1, buyButton = 2 }

    public void ShowTip(string title, string des, Action? CallSure, Action? CallCancel, ETipType type) { }
}
