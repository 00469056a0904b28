/*
 * Makes the advertising for the suits: the slogans, a poster texture for each of four costumes,
 * and the screen that shows them. The textures share one path, in which Of() has Likeness.Poster
 * draw a figure that Posing() has set up. Screen() builds the layout only and stores its labels,
 * picture, list and button in the fields of GUIScreen_Promo, which needs them to fill in a suit.
 * Part() is the template for the list of the suit's items, found by its path "Elements/Sprite".
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The posters that advertise each suit in its months, as if a circus were coming.</summary>
static class Posters
{
    [Asset("Texts/posters")]
    static TextTable Texts() => new("""
        PROMO_ONLY_NOW | Only until the paste gives way! | Nur bis der Kleister nachgibt! | Tant que la colle tient ! | Finché tiene la colla! | ¡Solo mientras aguante el engrudo! | 浆糊撑到几时就演到几时！
        PROMO_BUTTON | Let me see! | Zeig her! | Fais voir ! | Fammi vedere! | ¡A ver! | 让我看看！
        PROMO_PARTY | Came as a parcel. Stayed as the host. | Kam als Paket. Blieb als Gastgeber. | Arrivé en colis. Resté comme hôte. | Arrivato come pacco. Rimasto come padrone di casa. | Llegó como paquete. Se quedó de anfitrión. | 来时是包裹，后来成了主人。
        PROMO_MATCH | Ninety minutes, downhill, without half-time. | Neunzig Minuten bergab, ohne Halbzeit. | Quatre-vingt-dix minutes de descente, sans mi-temps. | Novanta minuti in discesa, senza intervallo. | Noventa minutos cuesta abajo, sin descanso. | 九十分钟一路下坡，没有中场休息。
        PROMO_FESTIVAL | The only outfit with its own lighting. | Das einzige Gewand mit eigener Beleuchtung. | La seule tenue avec éclairage intégré. | L’unico abito con luce propria. | El único traje con luz propia. | 唯一自带照明的礼服。
        PROMO_MONEY | He has been saving all his life for this ride. | Er hat sein Leben lang auf diese Fahrt gespart. | Il a économisé toute sa vie pour cette descente. | Ha risparmiato una vita per questa discesa. | Ha ahorrado toda la vida para esta bajada. | 为了滑这一趟，他攒了一辈子。
        """);

    [Asset("Common/Textures/gui_promo_party")]
    static Texture Party() => Of<RobotCostume>("party", "#5A78E6", "#8FB4FF");

    [Asset("Common/Textures/gui_promo_match")]
    static Texture Match() => Of<FootballCostume>("match", "#3FA86B", "#8FE08A");

    [Asset("Common/Textures/gui_promo_festival")]
    static Texture Festival() => Of<SilkCostume>("festival", "#1F7F8C", "#6CC9BE");

    [Asset("Common/Textures/gui_promo_money")]
    static Texture Money() => Of<PiggyBank>("money", "#7A4A9E", "#C79AF0");

    /// <summary>
    /// The figure is passed as a function, so the costume is only built if Poster asks for it. The
    /// new() constraint is what lets each poster name its costume as a type alone.
    /// </summary>
    static Texture Of<T>(string name, string ground, string rays) where T : Costume, new() =>
        Likeness.Poster("promo " + name, () => Posing(new T()), Colour.Hex(ground), Colour.Hex(rays));

    /// <summary>He has planted his poles beside him.</summary>
    static SceneObject Posing(Costume costume)
    {
        var figure = RiderFigures.OnFeet(costume);
        // The sign mirrors the upper arms, 40 degrees for the left and -40 for the right, while
        // both elbows bend by the same 90. The names must exist in the rider's figure, as a
        // missing one ends in a null reference.
        foreach (var (end, side) in (ReadOnlySpan<(string, int)>)[("l", -1), ("r", 1)])
        {
            figure.FindBelow("arm_" + end)!.LocalEulerAngles = new(side * -40, 0, 0);
            figure.FindBelow("elbow_" + end)!.LocalEulerAngles = new(0, 0, 90);
        }

        // He stands on straight legs, which would otherwise reach out below his boots.
        figure.FindBelow("hips")!.LocalPosition += new Vector3(0, 0.2f, 0);
        return figure;
    }

    [Asset("Screens/Promo")]
    static SceneObject Screen()
    {
        const float width = 1500, height = 1660;
        var screen = Screen<GUIScreen_Promo>("GUIScreen_Promo", depth: 10);
        var root = screen.Object;
        BackButton(root);

        // Everything but the back button is on the sheet, which comes down from above.
        var sheet = root.AddGroup("Poster", 0, 0, width, height).Object;
        // The slide's 2100 exceeds the sheet's height of 1660. Even the sheet's lower edge then
        // starts 1270 above the middle.
        screen.mainTransitions = [Hidden(Slide(sheet, 0, 2100))];
        Sheet(sheet, 0, 0, width, height);
        sheet.AddBox("round box", 0, 8, width - 70, height - 90, Colour.Hex("#D8402E"), "Border");
        // This box is 40 smaller each way than the red one, which leaves a border of 20 all round.
        // Depths rise from here: paper 1, headline and picture 2, text 3, icons and burst 4, the
        // word on the burst 5.
        sheet.AddBox("round box", 0, 8, width - 110, height - 130, Colour.Hex("#FFF3D8"), "Paper").depth = 1;
        Term(sheet, "PROMO_ONLY_NOW", 66, 0, 715, colour: Colour.Hex("#A83226")).Fit(width - 260, 90).depth = 2;
        // The rows are fitted closely from top to bottom: the name takes 490 to 680, the picture
        // -275 to 485, the praise -393 to -283, the items about -546 to -390 and the button -728
        // to -568. Whoever enlarges one has to move its neighbours.
        screen.collectionNameLabel = Text(170, 585, 190, DarkInk, "Name");
        var picture = sheet.AddNode("Picture", 0, 105).Add<Picture>();
        (picture.width, picture.height, picture.depth) = (760, 760, 2);
        // The picture gets no texture here; the loader sits on the same object and is handed to
        // the screen for that.
        screen.textureResourceLoader = picture.Object.Add<TextureResourceLoader>();
        screen.descriptionLabel = Text(74, -338, 110, DarkInk, "Praise");
        // Items are 156 wide and 170 apart, so 14 stay free between them.
        screen.collectionItemList = sheet.AddNode("Parts", 0, -468).AddList("Elements/Sprite", GUIElementList.Alignment.CentreHorizontal, 170, 4);
        screen.collectionIconSprite = sheet.AddSprite("", -560, 400, 190, 190, name: "Icon");
        screen.collectionIconSprite.depth = 4;
        // Burst and word hang on one node, so they tilt together and the screen can switch them
        // with one field. The burst's left edge is at 385, just clear of the picture's at 380.
        var reduced = screen.collectionDiscountedObject = sheet.AddNode("Reduced", 545, 325);
        reduced.LocalEulerAngles = new(0, 0, -12);
        reduced.AddSprite("burst", 0, 0, 320, 320, Colour.Hex("#3FB56B")).depth = 4;
        Term(reduced, "CABIN_SALE", 72, 0, 4).Fit(196, 90).depth = 5;
        var before = sheet.AddGroup("Button").Object;
        before.Add<Panel>().depth = 1;
        screen.collectionButton = TextButton(before, "go", "PROMO_BUTTON", 0, -648, 820, 160);
        screen.collectionButton.navigation.startSelected = true;
        return root;

        // Labels start empty because the screen writes them later. Each gets a box 1260 wide and
        // as high as room.
        Label Text(float size, float y, float room, Colour colour, string name)
        {
            var label = sheet.AddLabel("", size, 0, y, colour: colour, name: name).Fit(width - 240, room);
            label.depth = 3;
            return label;
        }
    }

    /// <summary>A picture in a row of others.</summary>
    [Asset("Elements/Sprite")]
    static SceneObject Part()
    {
        var root = ListTemplates.Root("Sprite");
        var part = root.Add<GUIElement_Sprite>();
        part.sprite = root.AddSprite("", 0, 0, 156, 156, name: "Picture");
        part.sprite.depth = 4;
        return root;
    }
}
