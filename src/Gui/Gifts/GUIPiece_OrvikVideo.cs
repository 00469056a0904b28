namespace Vornhale.Gui;

/// <summary>Extras to be had before a run. It begins the run itself.</summary>
public sealed partial class GUIPiece_OrvikVideo : GUIDialog
{
    Action? m_start, m_bringBack;

    /// <summary>False when nothing is on offer, and the run may begin at once.</summary>
    /// <param name="start">Begins the run.</param>
    /// <param name="bringBack">Nobody rides after all: what gave way to the offer comes back.</param>
    public static bool Offer(Action start, Action? bringBack = null)
    {
        if (!OrvikSDKManager.IsOpenLuckyView || Get<GUIPiece_OrvikVideo>() is not { } counter) return false;
        (counter.m_start, counter.m_bringBack) = (start, bringBack);
        counter.Show();
        return true;
    }

    public static float GetScoreBuffer() => RunBonuses.ScoreFactor;

    public static int GetCoinBuffer() => RunBonuses.MoreCoins;

    public void ActiveBuffEffect(int type, bool active) { }

    /// <summary>A video for an extra is over.</summary>
    public void CallbackVedioReward(bool finished) { }

    public void ResetVideoValue()
    {
        for (var i = 0; i < RunBonuses.Count; i++) ActiveBuffEffect(i, false);
    }
}
