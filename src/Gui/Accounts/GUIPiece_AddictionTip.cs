namespace Vornhale.Gui;

/// <summary>Tells a child how long it may still play.</summary>
public sealed class GUIPiece_AddictionTip : GUIPiece
{
    public enum AddictionStatus { nullStatus = -1, stopPlay = 1, remainingTime = 2, overPlayChild = 3, overPlayTP = 4, stopPlayTP = 5 }
}
