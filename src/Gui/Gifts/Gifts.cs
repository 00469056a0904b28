namespace Vornhale.Gui;

/// <summary>The part of <see cref="GiftManager"/> that shows something.</summary>
public static class Gifts
{
    extension(GiftManager)
    {
        /// <summary>Shows what is in it; the answer comes when all has been seen.</summary>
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
