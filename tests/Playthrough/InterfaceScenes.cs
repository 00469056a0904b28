using System.Numerics;
using Vornhale.Desktop;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Playthrough;

public sealed class InterfaceScenes : SceneTest
{
    [Scene]
    public void Dialogs_show_their_texts_in_the_players_language()
    {
        var piece = Showcase.Place("Pieces/Tip")!;
        Showcase.Open(piece);
        var confirmed = false;
        GameTools.PopWindows("GO", "Warm, loud, and never late. The slope is longer than it looks, and the snow behind you has somewhere to be.", () => confirmed = true, null, GUIPiece_Tip.ETipType.doubleButton);
        Stage.Step(1);
        Picture("question");

        var tip = piece.Get<GUIPiece_Tip>()!;
        Assert.Equal("Yes", tip.SureButton!.contentLabels[0]!.text);
        LocManager.SetLanguage("German");
        GameTools.PopWindows("GO", "BACK", null);
        Stage.Step(0.1);
        Picture("notice");
        Assert.Equal("Los!", tip.titleLabel!.text);
        Assert.False(tip.SureButton.Object.IsActive);
        tip.ClickSure(tip.SureButton);
        Assert.False(confirmed);
        Stage.Step(1);
        Assert.False(piece.IsActive);
    }
}
