/*
 * Shows dialogs, gifts, a reward popup, world labels and a clipped list, and reads back texts,
 * flags and pixels. The dialog scene opens one tip twice with a change of language between, so the
 * second opening has to replace what the first left behind. The gift scene queues its presents
 * first and then pages through them with OnBack until the finished event fires. The list scene
 * sets a world camera beside the interface camera and judges the fade by the red of single pixels.
 */
using System.Numerics;
using Vornhale.Desktop;

namespace Vornhale.Playthrough;

public sealed class InterfaceScenes : SceneTest
{
    [Scene]
    public void Dialogs_show_their_texts_in_the_players_language()
    {
        var piece = Showcase.Place("Pieces/Tip")!;
        Showcase.Open(piece);
        var confirmed = false;
        GameTools.PopWindows("GO", "Warm, loud, and never late. The slope is longer than it looks, and the snow behind you has somewhere to be.", () =>
            confirmed = true, null, GUIPiece_Tip.ETipType.doubleButton);
        Stage.Step(1);
        Picture("question");

        var tip = piece.Get<GUIPiece_Tip>()!;
        Assert.Equal("Yes", tip.SureButton!.contentLabels[0]!.text);
        LocManager.SetLanguage("German");
        // The same tip is used again, now without a callback. The text keys are looked up in
        // German this time, so GO becomes "Los!".
        GameTools.PopWindows("GO", "BACK", null);
        Stage.Step(0.1);
        Picture("notice");
        Assert.Equal("Los!", tip.titleLabel!.text);
        Assert.False(tip.SureButton.Object.IsActive);
        // Called directly, since the button is inactive by now. The first dialog's callback must
        // be gone: were it kept, confirmed would turn true here.
        tip.ClickSure(tip.SureButton);
        Assert.False(confirmed);
        Stage.Step(1);
        Assert.False(piece.IsActive);
    }

    [Scene]
    public void Parcels_come_one_after_another()
    {
        var screens = new SceneObject("Screens").Add<GUIScreenManager>();
        var reward = Showcase.Place("Pieces/Reward")!;
        Showcase.Open(reward);
        reward.Get<GUIPiece_Reward>()!.SnapHide();
        var gift = AssetStore.Load<SceneObject>("Pieces/Gift")!.Copy(screens.Object).Get<GUIPiece_Gift>()!;
        var finished = 0;
        // Counts instead of setting a flag, so that an event fired twice fails the check for
        // exactly 1 below.
        gift.FinishedShowingGifts += () => finished++;
        Stage.Step(0.1);

        // Money, a feat, two ranks with a helper, and a new way to set out. What one rank brings comes in one parcel.
        var ranks = AssetStore.Load<SceneObject>("Managers/RankManager")!.Get<RankManager>()!;
        var mount = AssetStore.Load<SceneObject>("Missions/Main_FrostPeaks")!.GetBelow<MissionStartingMount>(includeInactive: true)!;
        Reward[] presents = [new SceneObject("coins").Add<Reward_Coins>(), new SceneObject("combo").Add<Reward_MaxCombo>(), .. ranks.GetRewardsForRank(5)!,
            .. ranks.GetRewardsForRank(6)!, mount];
        foreach (var present in presents) gift.Give(present, "", "Jump over three rocks in one flight, and land on your feet");
        gift.ShowNext();
        // One round per present is the upper limit. Fewer are needed where a rank's presents share
        // a parcel, so the loop also ends as soon as the event has come.
        for (var i = 0; i < presents.Length && finished == 0; i++)
        {
            Stage.Step(1.5);
            if (i == 0) PictureInEveryWindow("parcel");
            // Each round goes back twice: once from the closed parcel to its content, once from
            // the content to whatever is next.
            GUIScreenManager.Instance!.OnBack();
            Stage.Step(1.5);
            PictureInEveryWindow("present " + i);
            GUIScreenManager.Instance.OnBack();
        }
        Stage.Step(2);
        Assert.Equal((1, false), (finished, gift.IsShowing));

        var popup = reward.Get<GUIPiece_Reward>()!;
        popup.changeMessageText("A million!");
        popup.setCoins(1000000);
        popup.setToken(1000000);
        popup.spriteIconShow();
        popup.Show();
        Stage.Step(1);
        PictureInEveryWindow("million");
    }

    [Scene]
    public void Lists_fade_at_their_ends_and_labels_stand_in_the_world()
    {
        var eye = new SceneObject("Eye").Add<Camera>();
        eye.Object.Position = new Vector3(0, 0, -30);
        eye.clearColour = Colour.Hex("#5870CE");
        // All layers but the canvas's: on layer 5, for example, bit 5 would be cleared. Otherwise
        // this camera would draw the list as well.
        eye.mask = new LayerMask(~(1u << Canvas.Layer));
        Canvas.MakeCamera(new SceneObject("Canvas"));

        // A sign behind a wall, and one before it.
        var wall = new SceneObject("Wall").Add<MeshRenderer>();
        wall.mesh = new Mesh("wall") { positions = [new(-3, -3, 0), new(-3, 3, 0), new(0, 3, 0), new(0, -3, 0)], triangles = [0, 1, 2, 0, 2, 3] };
        wall.mesh.RecalculateBounds();
        wall.SharedMaterial = new Material("wall", Shading.Plain) { IsTwoSided = true, Colour = Colour.Hex("#FFBE32") };
        // The eye is at z -30 and the wall at 0, so z 2 is behind it and -2 before it. The same
        // number serves as height, which keeps the two signs apart.
        foreach (var z in new[] { 2f, -2f })
        {
            var sign = new SceneObject("Sign");
            sign.Position = new Vector3(0, z, z);
            sign.LocalScale = new Vector3(0.02f);
            sign.AddLabel("1,000 m", 100).Outline(10);
        }

        var list = new SceneObject("List") { Layer = Canvas.Layer };
        list.Position = new Vector3(-900, 0, 0);
        var panel = list.Add<Panel>();
        panel.clips = true;
        panel.clipSize = new Vector2(1000, 1000);
        panel.clipSoftness = new Vector2(0, 120);
        // Rows are 210 apart and 180 high, which leaves gaps of 30. They run from 700 down to
        // -1190, far more than the 1000 the panel lets through.
        for (var i = 0; i < 10; i++)
            list.AddBox("panel small", 0, 700 - i * 210, 900, 180).Object.AddLabel("Glacier Suit " + i, 80, 0, 6, colour: Colour.Hex("#2B3268"));
        Stage.Step(0.1);
        var image = Picture("list");

        static int Red(uint pixel) => (int)(pixel & 255);
        // The background #5870CE has a red of 88, so a value below 120 means that no row is drawn
        // here, while one above 200 means a row in full.
        var above = Red(image[280, 140]);
        Assert.True(Red(image[280, 300]) > 200 && above < 120, "The list ends where its area ends.");
        // In the soft strip a row is mixed with the background: the red must lie between the two,
        // neither cut off hard nor at full strength.
        Assert.InRange(Red(image[100, 182]), 100, 240);
    }
}
