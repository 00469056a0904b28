using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The tag from the sleigh driver's parcel. It flies to where the purse is shown, above rider and slope, and is soon gone.</summary>
static class SleighPresent
{
    [Asset("Pieces/SantaGift")]
    static SceneObject Build()
    {
        var piece = Piece<GUIPiece_SantaGift>("GUIPiece_SantaGift", depth: 47);
        var counter = piece.Object.AddSlot(Spot.Purse);
        piece.addedCoinsPivot = counter;
        var tag = piece.addedCoinsContainer = counter.AddNode("Tag");
        tag.AddBox("panel small", 0, 0, 820, 190, name: "Paper");
        tag.AddSprite("disc", -350, 8, 44, 44, Colour.Hex("#F08A3A"), "Hole").depth = 1;
        piece.addedCoinCountText = tag.AddLabel("", 96, 24, 8, colour: Ink, name: "What").Fit(660, 150);
        piece.addedCoinCountText.depth = 2;
        tag.SetActive(false);
        (piece.addedCoinsStartOffset, piece.addedCoinsContainerAngleMax, piece.addedCoinsShowDuration) = (new(330, 560, 0), 9, 2);
        (piece.addedCoinsEndAlpha, piece.addedCoinsLeastFromTop) = (0.6f, 150);
        piece.giftEffect = AssetStore.Load<SceneObject>("Effects/parcel");
        return piece.Object;
    }
}
