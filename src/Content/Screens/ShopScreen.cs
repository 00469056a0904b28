using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The shop: tabs and a list at the left, and beside them the tiny stage with what is chosen.</summary>
static partial class ShopScreen
{
    /// <summary>Width of the left part; the stage has the rest.</summary>
    public const float ListSide = 1150;

    const float RowStep = 218, RowWidth = 800, HeadingHeight = 110;

    [Asset("Screens/HubShop")]
    static SceneObject Shop()
    {
        ShopSprites.Add();
        var screen = Screen<GUIScreen_HubShop>("GUIScreen_HubShop", depth: 10);
        screen.cameraTargetSettings = Cabin.View;
        screen.music = SoundTemplates.Load("music_shop");
        screen.commentBag = Remarks.Bag("SHOP", CommentExpression.Talk_Half, silences: 6, lines: 6);
        screen.pieces = [AssetStore.Load<GUIPiece>("Pieces/HubCoinCount")];
        screen.tabs = screen.tabs_item = screen.tabs_product = Tabs();
        (screen.tabShowDuration, screen.tabHideDuration) = (0.22f, 0.22f);

        // Leaves room for three rows above the selected one.
        screen.scrollToSelectedItemOffset = 3.5f * RowStep;
        var root = screen.Object;

        screen.commentatorPosition = root.AddNode("Goat");
        screen.commentatorPosition.With<OffTheStage>(place => place.screen = screen);

        // The stage is drawn by a camera of its own, behind everything that belongs to the interface.
        AddStage(root, screen);
        AddPanel(root, screen.itemPedestal!);
        AddTabs(root, screen);
        AddList(root, screen);

        var head = Corner(root, 0, 1, 145, -160, "Head").AddNode("Pull");
        var back = IconButton<GUIButton_Back>(head, "usual", "icon back", 0, 0, 210, isRound: true);
        back.soundType = ButtonSoundType.Back;
        Term(head, screen.titleText, 150, 165, 0, Pivot.Left).Outline(12).Fit(600, 190);
        Slide(head, 0, 450);
        return root;
    }

    /// <summary>Puts the goat beside the upper part of the stage or, in a tall window, below the stage.</summary>
    sealed class OffTheStage : Adaptive
    {
        public GUIScreen_HubShop screen = null!;

        protected override void Adapt()
        {
            screen.commentatorRoom = Canvas.Width - ListSide;
            screen.commentatorLift = IsTall ? 0 : 75;
            Object.LocalPosition = new Vector3(0, IsTall ? 640 - Canvas.Height / 2 : 330, 0);
        }
    }

    static GUIScreen_HubShop.Tab[] Tabs() =>
    [
        Tab("icon jacket", "costume"), Tab("icon scarf", "scarf"), Tab("icon ski", "equipment"), Tab("icon sledge", "vehicle"),
        Tab("icon product suits", "collection"), Tab("icon jar", "booster", "challenge_star", "product"),
    ];

    /// <summary>Creates a tab. The cheapest thing for sale is the first to be selected there.</summary>
    static GUIScreen_HubShop.Tab Tab(string icon, params string[] sets) => new()
    {
        iconName = icon, itemSetNames = sets,
        defaultItem = sets.SelectMany(set => AssetStore.LoadAll<Item>($"Items/{set}/")).Where(item => item.ownValueData?.CoinCost > 0)
            .MinBy(item => item.ownValueData!.CoinCost),
    };

    // ---- tabs and list ----

    static void AddTabs(SceneObject root, GUIScreen_HubShop screen)
    {
        var column = Corner(root, 0, 1, 145, -400, "Tabs").AddNode("Column");
        screen.tabList = column.AddList("Elements/ShopTab", GUIElementList.Alignment.Top, RowStep, 6);
        screen.tabListTransition = Hidden(Slide(column, -500, 0));
    }

    [Asset("Elements/ShopTab")]
    static SceneObject TabButton()
    {
        var root = ListTemplates.Root("ShopTab");
        var tab = root.Add<GUIElement_ShopTab>();
        tab.button = Button<GUIButton>(root, "usual", 0, 0, 206, 206);
        (tab.button.Theme, tab.button.toggleMode) = (SwitchTheme("usual", "go"), GUIButton.ToggleMode.StickyToggle);
        tab.iconSprite = tab.button.content!.AddSprite("", 0, 8, 128, 128, name: "Icon");
        tab.hotSprite = root.AddSprite("burst", 82, 82, 74, 74, Colour.Hex("#FF5A4A"), "Hot");
        tab.hotSprite.depth = 5;
        return root;
    }

    static void AddList(SceneObject root, GUIScreen_HubShop screen)
    {
        // The list fades in and out, as rows sliding under a resting pointer would look selected.
        var side = Corner(root, 0, 1, 695, 0, "List").AddGroup("Fade").Object;
        var ground = side.AddGroup("Ground", 0, -1500, RowWidth, 2400).Object;
        ground.Add<TouchArea>();

        // The scroll view's parent stands in the middle of the visible part of the list: a row that is selected with keys or a game pad goes there.
        var content = side.AddNode("Middle").With<ListWindow>().AddNode("Scroll");
        var panel = content.Add<Panel>();
        (panel.depth, panel.clips, panel.clipSoftness) = (1, true, new Vector2(0, 24));
        screen.itemListScrollView = content.Add<ScrollView>();
        ground.Add<DragScrollView>().scrollView = screen.itemListScrollView;
        screen.itemSetList = content.AddNode("Sets").AddList("Elements/ShopSet", GUIElementList.Alignment.Top, count: 3);
        screen.itemListTransition = Hidden(Fade(side, 0.18f));
    }

    /// <summary>Makes the list reach down to the lower edge of the window, however tall that is.</summary>
    sealed class ListWindow : Adaptive
    {
        const float Top = 272;

        float m_height;

        protected override void Adapt()
        {
            var height = Canvas.Height - Top + 20;
            if (height == m_height) return;
            var growth = m_height > 0 ? height - m_height : 0;
            m_height = height;
            Object.LocalPosition = new Vector3(0, -Top - height / 2, 0);
            var list = Object.GetBelow<ScrollView>(includeInactive: true)!;
            list.Panel.clipSize = new Vector2(RowWidth + 90, height);

            // The topmost row in view stays where it is.
            list.MoveBy(new Vector2(0, growth / 2));
            list.RestrictWithinBounds(instant: true);
        }
    }

    [Asset("Elements/ShopSet")]
    static SceneObject Set()
    {
        var root = ListTemplates.Root("ShopSet");
        root.Add<GUIElement_ShopItemSet>().categoryList = root.AddNode("Categories")
            .AddList("Elements/ShopCategory", GUIElementList.Alignment.Top, HeadingHeight, 1);
        return root;
    }

    [Asset("Elements/ShopCategory")]
    static SceneObject Category()
    {
        var root = ListTemplates.Root("ShopCategory");
        var category = root.Add<GUIElement_ShopItemSetCategory>();
        category.defaultHeaderObject = root.AddNode("Heading", 0, -HeadingHeight / 2);
        category.defaultHeaderNameLabel = category.defaultHeaderObject.AddLabel("", 74, 12 - RowWidth / 2, 0, Pivot.Left, name: "Name").Outline(14)
            .Fit(RowWidth - 24, HeadingHeight);
        category.itemList = root.AddNode("Items", 0, -HeadingHeight - RowStep / 2).AddList("Elements/ShopItem", GUIElementList.Alignment.Top, RowStep, 6);
        return root;
    }

    static GUIButtonTheme RowTheme() => new("shop row")
    {
        pressedContentOffset = Vector2.Zero,
        normalSpriteName = "shop row",
        normalFocusedSpriteName = "shop row focused",
        pressedSpriteName = "shop row chosen",
        pressedFocusedSpriteName = "shop row chosen focused",
    };

    [Asset("Elements/ShopItem")]
    static SceneObject Row()
    {
        var root = ListTemplates.Root("ShopItem");
        var row = root.Add<GUIElement_ShopItem>();
        var paper = root.AddBox("shop row", 0, 0, RowWidth, 200, name: "Paper");
        paper.Object.Add<TouchArea>();
        row.dragScrollView = paper.Object.Add<DragScrollView>();
        row.button = paper.Object.Add<GUIButton>();
        row.button.sprite = paper;
        (row.button.navigation.priority, row.button.navigation.ignoreRepeatHorizontal) = (1, true);
        row.button.content = root.AddNode("Left", -295, 6).AddNode("Picture");
        row.button.content.AddBox("round box", 0, 0, 156, 156, Colour.Hex("#DCE4FA"), "Ground").depth = 1;
        row.iconSprite = row.button.content.AddSprite("", 0, 0, 150, 150, name: "Icon");
        row.iconSprite.depth = 2;
        row.unlockedButtonTheme = row.equippedButtonTheme = row.lockedButtonTheme = RowTheme();
        row.lockedIconAlpha = 1;
        row.nameLabel = Text(72, -195, 46, 490, Ink, "Name");
        row.priceSprite = root.AddSprite("", -166, -42, 60, 60, name: "Money");
        row.priceLabel = Text(60, -124, -42, 424, Quiet, "Price");
        row.priceSprite.depth = 2;
        row.equippedWidget = root.AddSprite("icon check", 340, 4, 76, 76, Colour.Hex("#3FB56B"), "Worn");
        row.equippedWidget.depth = 2;

        // A lock for things that coins cannot buy, or not yet. It is beside the line that says what is needed, as there may be a badge above.
        row.lockTipSprite = root.AddSprite("icon lock", 340, -42, 70, 70, Quiet, "Earned");
        row.lockTipSprite.depth = 2;

        // Shown only after a run that has put the thing on sale.
        row.lockSprite = root.AddSprite("", 340, 4, 110, 110, Colour.Hex("#3FB56B"), "Unlocked");
        row.lockSprite.depth = 2;
        row.newObject = Badge("burst", "!", "#FF9D2E");
        row.discountedObject = Badge("burst", "%", "#E44A4A");
        return root;

        Label Text(float size, float x, float y, float width, Colour colour, string name)
        {
            var text = root.AddLabel("", size, x, y, Pivot.Left, colour, name).Fit(width, size * 1.3f);
            text.depth = 2;
            return text;
        }

        SceneObject Badge(string sprite, string sign, string colour)
        {
            var badge = root.AddSprite(sprite, 372, 57, 86, 86, Colour.Hex(colour), sign);
            badge.depth = 3;
            badge.Object.AddLabel(sign, 56, 0, 0).depth = 4;
            return badge.Object;
        }
    }
}
