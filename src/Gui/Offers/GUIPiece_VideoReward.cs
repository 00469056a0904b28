namespace Vornhale.Gui;

/// <summary>Coins for a video that was watched to its end.</summary>
public sealed class GUIPiece_VideoReward : GUIPiece
{
    /// <summary>Closed again.</summary>
    public event Action? A_close;

    public void SetValue(int amount) { }

    public void OnCloseDelegate(GUIButton button) => A_close?.Invoke();
}
