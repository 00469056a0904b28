using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// The editor for the player's name and face: a portrait, and beside it a strip of wood with the name burnt into it. Names used before hang on hooks below the
/// strip.
/// </summary>
static class NameEditor
{
    /// <summary>Maximum number of letters in a name, so that names fit into the lists.</summary>
    public const int Letters = 24;

    public const float Width = 1340;
    const float StripWidth = 1080, TagWidth = 820, TagStep = 150;

    /// <summary>
    /// Navigation priority of the pen, the portrait, and the names and faces in the lists. These lists drop down over buttons of the page. From a list, keys
    /// must lead to the pen and the portrait, and no further.
    /// </summary>
    const int InFront = 5;

    static readonly Colour s_burnt = Colour.Hex("#4F2C1A"), s_wood = Colour.Hex("#EBB678"), s_woodLow = Colour.Hex("#CF8F52"), s_edge = Colour.Hex("#7A4A2C");

    /// <summary>Look of the buttons for names used before: planks, into which the names are burnt.</summary>
    static readonly GUIButtonTheme s_plank = new("plank")
    {
        normalSpriteName = "plank", normalFocusedSpriteName = "plank focused", pressedSpriteName = "plank focused", pressedFocusedSpriteName = "plank focused",
        normalDisabledSpriteName = "plank", pressedDisabledSpriteName = "plank",
    };

    /// <summary>Adds an editor. Its position is the middle of the portrait and the strip, which are at the same height.</summary>
    public static GUIPlayerName Add(SceneObject parent, float x, float y)
    {
        AddSprites();
        var root = parent.AddNode("Name", x, y);

        // A touch anywhere else ends the editing, so the editor is in front of the rest of the screen.
        root.Add<Panel>().depth = 20;
        var editor = root.Add<GUIPlayerName>();
        var overlay = root.AddGroup("Elsewhere", 0, 0, 9000, 9000);
        overlay.depth = -10;
        overlay.Object.Add<TouchArea>();
        editor.overlay = overlay.Object;
        editor.overlayButton = overlay.Object.Add<GUIButton>();
        editor.overlayButton.navigation.priority = -2;

        AddName(root, editor);
        AddFace(root, editor);
        return editor;
    }

    static void AddName(SceneObject root, GUIPlayerName editor)
    {
        const float middle = Width / 2 - StripWidth / 2;
        var strip = root.AddGroup("Strip", middle, 0, StripWidth, 190).Object;
        editor.nameInput = AddStrip(strip, StripWidth, StripWidth - 200);

        editor.nameEditButton = IconButton(strip, "usual", "icon pen", StripWidth / 2 - 100, 2, 150, isRound: true);
        (editor.nameEditButton.Theme, editor.nameEditButton.toggleMode) = (SwitchTheme("usual", "go", isRound: true), GUIButton.ToggleMode.Toggle);

        var used = root.AddGroup("Used before", middle, -95, TagWidth, 200);
        used.pivot = Pivot.Top;
        used.Object.Add<Panel>().depth = 2;
        used.Object.Add<TouchArea>();
        editor.recentNamesBackground = used;
        editor.recentNamesTransition = Hidden(Fade(used.Object, 0.12f));
        editor.recentNamesBaseHeight = 10;
        editor.recentNamesList = used.Object.AddNode("Names", 0, -95).AddList("Elements/UsedName", GUIElementList.Alignment.Top, TagStep, 4);
    }

    /// <summary>Adds a strip of wood on which a name can be typed. The letters look burnt in.</summary>
    /// <param name="room">Width for the letters, from the strip's left end.</param>
    public static TextInput AddStrip(SceneObject strip, float width, float room)
    {
        AddSprites();
        strip.AddBox("plank", 0, 0, width, 180, name: "Wood");
        foreach (var (y, share) in (ReadOnlySpan<(float, float)>)[(46, 0.65f), (-20, 0.8f), (-58, 0.52f)])
            strip.AddBox("pill", y * 2, y, width * share, 5, s_edge.WithAlpha(0.22f), "Grain").depth = 1;
        var line = strip.AddGroup("Line", (room - width) / 2 + 40, 0, room, 170);
        line.Object.Add<TouchArea>();
        var label = line.Object.AddLabel("", 96, 20 - room / 2, 2, Pivot.Left, s_burnt, "Letters").Fit(room - 40, 130);
        label.depth = 3;
        var input = line.Object.Add<TextInput>();
        (input.label, input.maxLength) = (label, Letters);
        line.Object.Add<GUINameInputValidator>();
        return input;
    }

    static void AddFace(SceneObject root, GUIPlayerName editor)
    {
        var face = editor.avatarEditButton = Button<GUIButton>(root, "usual", -Width / 2 + 105, 0, 230, 230, isRound: true, name: "Face");
        (face.Theme, face.toggleMode) = (SwitchTheme("usual", "go", isRound: true), GUIButton.ToggleMode.Toggle);
        editor.avatarSprite = face.content!.AddSprite("", 0, 8, 196, 196, name: "Portrait");

        // Left and right are set by hand. Otherwise, keys would lead to a wide button below, whose middle is nearer than the other end of the strip.
        (face.navigation.right, editor.nameEditButton!.navigation.left) = (editor.nameEditButton.Object, face.Object);
        foreach (var button in new[] { face, editor.nameEditButton }) (button.navigation.priority, button.navigation.isNeverFirst) = (InFront, true);

        // Seven faces in a row, as wide as the editor.
        var sheet = root.AddGroup("Faces", 0, -460, Width + 100, 640).Object;
        sheet.Add<Panel>().depth = 2;
        editor.avatarEditTransition = Hidden(Pop(sheet));
        Sheet(sheet, 0, 0, Width + 100, 640).Object.Add<TouchArea>();
        editor.avatarGrid = sheet.AddNode("Grid").Add<Grid>();
        (editor.avatarGrid.cellWidth, editor.avatarGrid.cellHeight, editor.avatarGrid.maxPerLine, editor.avatarGrid.pivot) = (194, 194, 7, Pivot.Centre);
        editor.avatarPrefab = AssetStore.Load<GUIElement_HubPlayerAvatar>("Elements/Avatar");
    }

    [Asset("Elements/Avatar")]
    static SceneObject Avatar()
    {
        var root = ListTemplates.Root("Avatar");
        var element = root.Add<GUIElement_HubPlayerAvatar>();
        element.button = Button<GUIButton>(root, "usual", 0, 0, 186, 186, isRound: true);
        (element.button.Theme, element.button.toggleMode) = (SwitchTheme("usual", "go", isRound: true), GUIButton.ToggleMode.StickyToggle);
        element.sprite = element.button.content!.AddSprite("", 0, 6, 158, 158, name: "Face");
        element.disabledSpriteColour = new Colour(0.36f, 0.38f, 0.56f);
        return root;
    }

    [Asset("Elements/UsedName")]
    static SceneObject UsedName()
    {
        AddSprites();
        var root = ListTemplates.Root("UsedName");
        var tag = root.Add<GUIElement_RecentPlayer>();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) root.AddBox("pill", side * 300, 66, 12, 56, Colour.Hex("#8B93C4"), "Hook").depth = 3;
        tag.button = Button<GUIButton>(root, "usual", 0, 0, TagWidth, 128);
        tag.button.Theme = s_plank;
        (tag.button.navigation.priority, tag.button.navigation.lockToPriority) = (InFront, true);
        var face = tag.button.content!;
        tag.iconSprite = face.AddSprite("", -345, 0, 76, 76, s_burnt, "Sign");
        tag.nameLabel = face.AddLabel("", 76, -280, 2, Pivot.Left, s_burnt, "Name").Fit(650, 104);
        (tag.defaultIconName, tag.customIconName, tag.customNameTerm) = ("icon person", "icon pen", "NAME_NEW");
        return root;
    }

    static void AddSprites()
    {
        if (SpriteAtlas.Has("plank")) return;
        SpriteAtlas.Add("icon pen", Shape.Filled("M-32 -24L-38 -44L-18 -38L18 -2L4 12", 4)
            .And(Shape.Filled("M14 22L28 8L38 18C41 21 41 24 38 27L33 32C30 35 27 35 24 32", 4)));
        SpriteAtlas.Add("plank focused", Plank(new SpriteDrawing(300, 190).Box(62, DarkInk, DarkInk, left: -21, above: -21, right: -21, below: -21)
            .Box(55, Colour.White, Colour.White, left: -14, above: -14, right: -14, below: -14)));
        SpriteAtlas.Add("plank", Plank(new SpriteDrawing(300, 190)));

        static SpriteDrawing Plank(SpriteDrawing plank) => plank.Box(42, s_edge, s_edge).Box(36, s_wood, s_woodLow, left: 6, above: 6, right: 6, below: 16);
    }

    [Asset("Texts/name")]
    static TextTable Texts() => new("""
        NAME_NEW | Somebody new | Jemand Neues | Quelqu’un d’autre | Qualcun altro | Alguien nuevo | 换个新名字
        """);

    /// <summary>The editor by itself, for developers to look at.</summary>
    [Asset("Sheets/name")]
    static SceneObject Alone()
    {
        var sheet = SceneObject.NewTemplate("Name");
        sheet.Add<Panel>();
        sheet.AddBox("box", 0, 0, 6000, 2400, Colour.Hex("#A9B6E8")).depth = -30;
        sheet.AddNode("Items").Add<ItemManager>().itemSets = [.. AssetStore.LoadAll<ItemSet>("ItemSets/")];
        Add(sheet, 0, 500);
        return sheet;
    }
}
