using System.Numerics;

namespace Vornhale.Content;

/// <summary>Icons for gifts. Some have names that other code asks for.</summary>
static class GiftSigns
{
    /// <summary>For buttons with no look of their own, except for a ring that shows that they are selected.</summary>
    public static readonly GUIButtonTheme Bare = WithRing("ring around"), BareDoor = WithRing("ring around door");

    static GUIButtonTheme WithRing(string ring) =>
        new("bare") { normalFocusedSpriteName = ring, pressedFocusedSpriteName = ring, pressedContentOffset = Vector2.Zero };

    /// <summary>Call this before using these pictures.</summary>
    public static void Add()
    {
        if (SpriteAtlas.Has("gift ears")) return;
        ShopSprites.Add();
        Samovar.AddCups();
        SpriteAtlas.Add("gift ears", Ears(0));
        SpriteAtlas.Add("gift ears low", Ears(50));
        SpriteAtlas.Add("icon_giftbag_LuxuryGiftBag", Likeness.Of("parcel", Parcel.Figure, 320, 28, 9));
        SpriteAtlas.Add("icon_giftbag_asleep", Likeness.Of("sleeping parcel", static () => Parcel.Build(Parcel.Spent()), 320, 28, 9));

        // As gifts, coins and tokens are shown by the pictures of the packs that the shop sells.
        AssetStore.LoadAll<Item>("Items/product/");
        SpriteAtlas.AddName("gui_item_coin", "ware_coin_pack");
        SpriteAtlas.AddName("gui_item_token", "ware_token_pack");

        // The index finger is at the side of the hand, next to the thumb, or it would be taken for the middle finger.
        var hand = Shape.Box(-17, -15, 18, 60, 9).And(Shape.Box(5, 17, 62, 30, 12)).And(Shape.Box(0, 3, 16, 26, 8)).And(Shape.Box(14, 6, 16, 24, 8))
            .And(Shape.Box(28, 9, 16, 22, 8)).And(Shape.Path("M-16 24L-38 14", 7.5f));
        SpriteAtlas.Add("gift mitten", new SpriteDrawing()
            .Paint(Held(hand), Colour.Hex("#FFF6E8"), Colour.Hex("#E8D6F0"), 6, ScreenKit.DarkInk)
            .Paint(Held(Shape.Path("M-8 -2L-8 12M7 -2L7 12M21 2L21 13", 1.5f)), ScreenKit.DarkInk, ScreenKit.DarkInk)
            .Paint(Held(Shape.Box(5, 37, 50, 14, 6)), Colour.Hex("#E0384A"), Colour.Hex("#C02C40"), 5, ScreenKit.DarkInk));
        SpriteAtlas.Add("ring around", new SpriteDrawing().Paint(Ring(45, 45), Colour.White, Colour.White, 2, ScreenKit.DarkInk));
        SpriteAtlas.Add("ring around door", new SpriteDrawing().Paint(Ring(32, 45, 3), Colour.White, Colour.White, 2, ScreenKit.DarkInk));
        SpriteAtlas.Add("gift stamp", new SpriteDrawing().Paint(Ring(46, 19, 3), Colour.White, Colour.White));
        SpriteAtlas.Add("bg_yellow", new SpriteDrawing(300, 62).Box(20, Colour.Hex("#FFC94A"), Colour.Hex("#F5A52C")));

        // Two knitted stitches. In each, two strands meet in a point.
        SpriteAtlas.Add("stitch", new SpriteDrawing(100, 100)
            .Paint(Shape.Path("M-34 34L0 8M34 34L0 8", 13), Colour.Hex("#FFDD7A"), Colour.Hex("#F2A02A"))
            .Paint(Shape.Path("M-34 -8L0 -34M34 -8L0 -34", 13), Colour.Hex("#FFD668"), Colour.Hex("#EE9824")));
    }

    /// <summary>Tilts the mitten, so that the tip of its finger is in the middle.</summary>
    static Shape Held(Shape part) => part.Scale(0.9f).Turn(20);

    /// <param name="hang">How far the ears hang, in degrees; 0 for ears that listen.</param>
    static Texture Ears(float hang) => Likeness.Of("ears " + hang, () =>
    {
        var ears = Make.Template("ears");
        Parcel.AddBow(ears, hang);
        return ears;
    }, 300, 0, 4);

    /// <summary>The outline of a rounded box, with nothing in it. Drawn as a path, as a box only has a rim where it is filled.</summary>
    static Shape Ring(int x, int y, float thickness = 4.5f)
    {
        const int Corner = 12, Bend = 5;
        int a = x - Corner, b = y - Corner, c = x - Bend, d = y - Bend;
        return Shape.Path($"M{-a} {-y}L{a} {-y}C{c} {-y} {x} {-d} {x} {-b}L{x} {b}C{x} {d} {c} {y} {a} {y}" +
            $"L{-a} {y}C{-c} {y} {-x} {d} {-x} {b}L{-x} {-b}C{-x} {-d} {-c} {-y} {-a} {-y}", thickness);
    }
}
