/*
 * Builds the page that shows what is in a parcel, and the template for one row of its list. Build
 * hands the nodes it makes to the fields of GUIPiece_GiftPack and loads the template made by Row
 * through the AssetStore. Beside the list it prepares a stage with the picture of the parcel and
 * two stands for figures. When a figure is put below a stand, DressesUp notices the new child and
 * has it drawn in front of the painted snow.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// The page for a look inside a parcel: what is in it on the left, and on the right a figure who wears it, or the parcel itself if there is nothing to wear.
/// </summary>
static class GiftPack
{
    const float High = 1240;

    [Asset("Pieces/GiftPack")]
    static SceneObject Build()
    {
        GiftSigns.Add();
        var piece = Piece<GUIPiece_GiftPack>("GUIPiece_GiftPack", depth: 75);
        var root = piece.Object;
        Veil(root, 0.6f);
        var window = root.AddGroup("Window", 0, 0, 2200, High).Object;
        piece.transition = PopWithFigure(window);
        piece.contentObj = window.AddNode("Content");
        piece.m_commonContent = window.AddNode("Common");
        piece.backgroundObj = Sheet(window, 0, 0, 2140, High);
        // Depths on this page rise from the sheet at -10 to the rim, sky and snow at -6, -5 and
        // -4. With a greater depth, the sheet would cover the round window.
        piece.backgroundObj.depth = -10;
        (piece.widthForOne, piece.widthForTwo, piece.contentBesideTwo) = (2140, 2300, new(-80, 0, 0));

        var content = piece.contentObj;
        piece.titleLable = content.AddLabel("", Heading, 0, 470, colour: Ink, name: "Title").Fit(1900, 170);
        // One cell per line makes a single column. A name ends 200 + 740 = 940 from the left edge
        // of its row, which is at -20 here, clear of the window's rim, which begins at 530 - 430 =
        // 100.
        piece.grid = content.AddNode("Rows", -960, 330).Add<Grid>();
        (piece.grid.cellWidth, piece.grid.cellHeight, piece.grid.maxPerLine) = (1000, 155, 1);
        piece.elementItem = AssetStore.Load<GUIElement_GiftPackItem>("Elements/GiftPackItem");
        piece.DailyButton = TextButton(content, "go", "GIFT_TAKE", -330, -440, 760, 230);
        piece.DailyButton.navigation.priority = 3;
        piece.CloseButton = IconButton(content, "usual", "icon cross", 1030, 560, 200, isRound: true);
        piece.CloseButton.soundType = ButtonSoundType.Back;

        // A round window with a figure who wears what is in the parcel, or with the parcel itself.
        var big = piece.Bigsize_giftPack;
        var stage = content.AddNode("Stage", 530, -20);
        stage.AddSprite("disc", 0, 0, 860, 860, Colour.Hex("#B9BDE2"), "Rim").depth = -6;
        var sky = stage.AddSprite("disc", 0, 0, 820, 820, Colour.Hex("#8FA4F4"), "Sky");
        sky.depth = -5;
        var snow = stage.AddSprite("disc", 0, -230, 560, 200, Colour.Hex("#E6DCF6"), "Snow");
        snow.depth = -4;
        big.giftIcon = stage.AddSprite("icon_giftbag_LuxuryGiftBag", 0, 30, 620, 620, name: "Parcel").Object;
        big.model = Place(stage, snow, "Figure", 0);
        big.modelSpare = Place(stage, snow, "Second figure", 330);
        big.label = content.AddLabel("", 70, 580, -480, colour: Quiet, name: "What it is").Fit(840, 130);
        big.labelSpare = content.AddLabel("", 70, 950, -480, colour: Quiet, name: "And that").Fit(500, 130);
        piece.mainModel = piece.spareModel = AssetStore.Load<GUIModel>("Stands/costume");
        piece.pushItemData = [.. new[] { "newbie", "daily" }.Select(name =>
            new GUIPiece_GiftPack.PushItemsData { item = AssetStore.Load<Item>("Items/gift/" + name) })];
        return root;

        static SceneObject Place(SceneObject stage, Widget ground, string name, float x)
        {
            var place = stage.Node(name, new(x, -262, -300));
            (place.LocalScale, place.LocalEulerAngles) = (new(152), new(-6, 0, 0));
            // The snow is the widget against which DressesUp sorts the figure, so both components
            // have to be on the stand itself.
            place.With<SetUIRenderQueue>(order => order.m_target = ground).With<DressesUp>();
            return place;
        }
    }

    /// <summary>Draws each new figure in front of the round window.</summary>
    sealed class DressesUp : Component
    {
        int m_children;

        protected override void OnFrame()
        {
            if (Object.ChildCount == m_children) return;
            // Remembered even when the stand has just been emptied, so that the next figure counts
            // as a change from 0 to 1.
            m_children = Object.ChildCount;
            // The newest child is the last: when the count goes from 1 to 2, child 1 is put in
            // front.
            if (m_children > 0 && Object.Get<SetUIRenderQueue>() is { m_target: { } target })
                GUIUtils.SetRenderQueue(Object[m_children - 1], target, isInFront: true);
        }
    }

    [Asset("Elements/GiftPackItem")]
    static SceneObject Row()
    {
        var root = ListTemplates.Root("GiftPackItem");
        var row = root.Add<GUIElement_GiftPackItem>();
        row.icon = root.AddSprite("", 90, -75, 150, 150, name: "Icon");
        row.name = root.AddLabel("", 84, 200, -75, Pivot.Left, Ink, "Name").Fit(740, 140);
        return root;
    }
}
