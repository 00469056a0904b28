namespace Vornhale.Gui;

/// <summary>The part of <see cref="GiftManager"/> that shows something on screen, and therefore cannot be among the rules.</summary>
public static class Gifts
{
    extension(GiftManager)
    {
        /// <summary>Shows what is in a collection, and runs the callback once the player has seen everything.</summary>
        public static void ShowCollection(Item_Collection collection, Action<bool> callback)
        {
            if (GUIPiece.Get<GUIPiece_Gift>() is not { } gifts) return;
            gifts.FinishedShowingGifts += Finish;
            gifts.ShowCollection(collection);

            void Finish()
            {
                gifts.FinishedShowingGifts -= Finish;
                callback(true);
            }
        }
    }
}
