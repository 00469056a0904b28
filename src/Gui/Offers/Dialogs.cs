namespace Vornhale.Gui;

/// <summary>The part of <see cref="GameTools"/> that opens dialogs. It is here because the rules know nothing about dialogs.</summary>
public static class Dialogs
{
    extension(GameTools)
    {
        public static void PopWindows(string title, string des, Action? CallSure) => PopWindows(title, des, CallSure, null, GUIPiece_Tip.ETipType.singleButton);

        /// <param name="title">A term.</param>
        /// <param name="des">A term, or the text itself.</param>
        /// <param name="CallSure">Called when the player confirms.</param>
        /// <param name="CallCancel">Called when the player cancels.</param>
        /// <param name="type">Which buttons there are.</param>
        public static void PopWindows(string title, string des, Action? CallSure, Action? CallCancel, GUIPiece_Tip.ETipType type)
        {
            if (title is GameConst.Tip.COIN_NOT_ENOUGH or GameConst.Tip.TOKEN_NOT_ENOUGH)
            {
                GUIScreen.Get<GUIScreen_HubMainMissions>()?.ShowGetCoins(null);
                GUIPiece.Get<GUIPiece_HubGetCoins>()?.ShowCoinOrToken(title == GameConst.Tip.TOKEN_NOT_ENOUGH, null);
                return;
            }
            if (GUIPiece.Get<GUIPiece_Tip>() is not { } tip) return;

            // Hidden and shown again, so that a follow-up question also ignores presses until it has stopped moving.
            tip.SnapHide();
            tip.Show();
            tip.ShowTip(title, des, CallSure, CallCancel, type);
        }
    }
}
