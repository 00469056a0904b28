using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The button with the parcel, on all screens that have one.</summary>
static class GiftRow
{
    /// <summary>Where the row begins: all its buttons are placed relative to this point.</summary>
    static readonly Vector3 s_origin = new(-58, 10, 0);

    [Asset("Pieces/GiftBagButton")]
    static SceneObject Build()
    {
        GiftSigns.Add();
        var piece = Piece<GUIPiece_GiftBagButton>("GUIPiece_GiftBagButton", depth: 48);
        var row = Corner(piece.Object, 1, 0).AddNode("Place").With<BesideGo>().AddGroup("Row").Object;
        piece.transition = Slide(row, 0, -560, 0.08f);
        (piece.buttonSrc, piece.origin) = (AssetStore.Load<Title_Button>("Elements/GiftButton"), s_origin);
        return piece.Object;
    }

    /// <summary>Puts the row left of the big button, or above it in a narrow window where the button has neighbours already.</summary>
    sealed class BesideGo : Adaptive
    {
        const float RoomyWidth = 2700;

        protected override void Adapt()
        {
            // In the cabin, nothing else is beside the big button.
            var isFree = GUIPiece.Get<GUIPiece_GiftBagButton>() is { ScreenUI: GUIScreen_Hub };
            Object.LocalPosition = Canvas.Width < RoomyWidth && !isFree ? new(-270, 575, 0) : new(-1130, 250, 0);
        }
    }

    /// <summary>The button for parcels, which is a parcel.</summary>
    [Asset("Elements/GiftButton")]
    static SceneObject GiftButton() => AddButton(ListTemplates.Root("GiftButton"), 300).Object;

    /// <summary>Adds the button with the parcel. Screens that have a place of their own for it also use this.</summary>
    internal static Title_Button AddButton(SceneObject o, float size)
    {
        GiftSigns.Add();
        var face = o.AddBox("", 0, 0, size, size, name: "Face");
        face.Object.Add<TouchArea>();
        var button = face.Object.Add<Title_Button>();
        (button.sprite, button.content, button.Theme, button.navigation.priority) = (face, face.Object.AddNode("Content"), GiftSigns.Bare, -1);
        button.Contain = button.content.AddNode("Parcel");
        button.Contain.AddSprite("glow", 0, -size * 0.36f, size * 0.9f, size * 0.24f, DarkInk.WithAlpha(0.5f), "Shadow").depth = -1;
        button.icon = button.Contain.AddSprite("", 0, 0, size * 0.94f, size * 0.94f, name: "Icon");
        button.headIcon = button.Contain.AddNode("Hand", size * 0.26f, size * 0.62f);
        button.headIcon.With<Points>().AddSprite("gift mitten", 0, 0, size * 0.42f, size * 0.42f).depth = 4;
        button.headIcon.SetActive(false);
        return button;
    }

    /// <summary>Makes the mitten above the parcel point down at it, again and again.</summary>
    sealed class Points : Component
    {
        Vector3? m_rest;

        protected override void OnFrame()
        {
            m_rest ??= Object.LocalPosition;
            Object.LocalPosition = m_rest.Value + new Vector3(0, 16 * MathF.Abs(MathF.Sin(Time.RealNow * 4)), 0);
        }
    }

    /// <summary>Gold dust around the parcel in the row, while there is something to take.</summary>
    [Asset("FX/FX_Burst_Ring")]
    static SceneObject Glitter() => Make.Template("FX_Burst_Ring", Canvas.Layer).With<ParticleSystem>(p =>
    {
        p.SharedMaterial = new Material("glitter", Shading.Plain);
        p.shape = ParticleShape.Lump; p.realTime = true; p.worldSpace = false; p.rate = 7; p.maxParticles = 14; p.lifetime = (0.6f, 1.3f);
        p.size = (9, 20); p.scale = (0.2f, 1, 0); p.speed = (20, 70); p.spread = 180; p.box = new(230, 210, 10); p.spin = 180;
        (p.startColour, p.endColour) = (Colour.Hex("#FFF4CF"), Colour.Hex("#FFC94A"));
    });

    [Asset("Texts/gift_row")]
    static TextTable Texts() => new("""
        MISSION_MAIN_FOSSILVALLEY_GIFTNAME | Not an Egg | Kein Ei | Pas un œuf | Non è un uovo | No es un huevo | 不是蛋
        MISSION_MAIN_STORMCANYON_GIFTNAME | By train | Per Bahn | Par le train | In treno | En tren | 火车送来的
        MISSION_MAIN_BEASTMOUNTAIN_GIFTNAME | Bitten | Angebissen | Mordu | Morso | Mordido | 被咬过
        MISSION_MAIN_NORTHPOLE_GIFTNAME | Frozen | Gefroren | Gelé | Surgelato | Congelado | 冻住了
        MISSION_MAIN_MOON_GIFTNAME | Airmail | Luftpost | Par avion | Posta aerea | Correo aéreo | 航空件
        ITEM_GIFT_NEWBIE_GIFTPACK | It itches a little. That is love. | Er kratzt ein bisschen. Das ist Liebe. | Elle gratte un peu. C’est l’amour. | Punge un po’. È l’affetto. | Pica un poco. Es el cariño. | 有点扎，那是爱。
        ITEM_COLLECTION_PARTY_GIFTPACK | He is the present. | Er ist das Geschenk. | C’est lui, le cadeau. | Il regalo è lui. | El regalo es él. | 他就是礼物。
        ITEM_COLLECTION_MATCH_GIFTPACK | The whole team, in one piece. | Die ganze Mannschaft, in einem Stück. | Toute l’équipe, d’une seule pièce. | Tutta la squadra, in un pezzo. | Todo el equipo, de una pieza. | 整支球队，一人扛。
        ITEM_COLLECTION_FESTIVAL_GIFTPACK | Please keep away from candles. | Bitte von Kerzen fernhalten. | Tenir loin des bougies. | Tenere lontano dalle candele. | Mantener lejos de las velas. | 请远离蜡烛。
        ITEM_COLLECTION_MONEY_GIFTPACK | He jingles when he laughs. | Er klimpert, wenn er lacht. | Il tinte quand il rit. | Quando ride, tintinna. | Tintinea cuando se ríe. | 他一笑就叮当响。
        """);
}
