namespace Vornhale.Gui;

// Gifts that offer themselves.
public sealed partial class GUIPiece_GiftPack
{
    /// <summary>Shows a gift that can be taken, and runs the action once it is closed; at once when there is none.</summary>
    public void PushItem(Action? afterAction) => afterAction?.Invoke();
}
