namespace Vornhale.Gui;

/// <summary>The part of <see cref="GameTools"/> that talks to the player; the rules have no dialogs.</summary>
public static class Dialogs
{
    extension(GameTools)
    {
        public static void PopWindows(string title, string des, Action? CallSure) => PopWindows(title, des, CallSure, null, GUIPiece_Tip.ETipType.singleButton);

        /// <param name="title">A term.</param>
        /// <param name="des">A term.</param>
        /// <param name="CallSure">When the player confirms.</param>
        /// <param name="CallCancel">When the player does not.</param>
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

            // Another question has to stand before it takes answers, too.
            tip.SnapHide();
            tip.Show();
            tip.ShowTip(title, des, CallSure, CallCancel, type);
        }
    }
}
