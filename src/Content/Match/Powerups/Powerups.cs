using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The powerups of a match. The files beside this one make them, with their looks and sounds. They are found by the folder of their assets, and the devices of
/// a match refer to them by name.
/// </summary>
static class Powerups
{
    public const string Folder = "Powerups/";

    /// <param name="name">The template is called "Powerup_" and this name. The powerup's lines are the texts CHATTER_NAME_1 and so on.</param>
    /// <param name="sound">Played on the device of the player who uses the powerup.</param>
    public static SceneObject New<T>(string name, string icon, PowerupTarget target, string sound, Action<T>? tune = null) where T : Powerup, new()
    {
        var o = Make.Template("Powerup_" + name);
        var powerup = o.Add<T>();
        var word = name.ToUpperInvariant();
        (powerup.displayName, powerup.iconName, powerup.target) = ("POWERUP_" + word, icon, target);
        powerup.soundOnUse = SoundTemplates.Load(sound);
        powerup.speechOnApply = Chatter.Bag(o, word);
        tune?.Invoke(powerup);
        return o;
    }

    /// <summary>Adds the victim's answers to a hit and to a miss. They always come, so that the sender learns which it was.</summary>
    public static void Answers(this Powerup powerup) =>
        (powerup.speechOnHit, powerup.speechOnDenied) = (Chatter.Bag(powerup.Object, "HIT"), Chatter.Bag(powerup.Object, "MISSED"));

    /// <summary>Makes an icon that shows the thing itself. Returns the icon's name.</summary>
    public static string Icon(string name, Func<SceneObject> figure, float turn = 35)
    {
        var icon = "gui_powerup_" + name;
        SpriteAtlas.Add(icon, Likeness.Of(icon, figure, turn: turn));
        return icon;
    }

    /// <summary>
    /// Adds a rider to an icon. He faces the viewer with his arms in the air, and is simple enough to be recognised when he is twenty pixels high.
    /// </summary>
    /// <param name="turn">Degrees by which he is turned clockwise around his feet.</param>
    public static void AddRider(this SceneObject icon, Vector3 feet, float turn = 0, float size = 1)
    {
        var rider = icon.Node("rider", feet).Scaled(size).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(side * 0.34f, 0, 0), new(side * 0.3f, 1, 0), 0.27f, 0.3f, Colour.Hex("#6C8CF0"), 8);
                m.Limb(new(side * 0.45f, 1.55f, 0), new(side * 1.25f, 1.95f, -0.1f), 0.27f, 0.24f, Palette.Coat, 8);
                m.Boulder(new(side * 1.42f, 2.05f, -0.1f), new(0.3f), Palette.Sun, 1, 5, 8, 0);
            }
            m.Limb(new(0, 0.8f, 0), new(0, 1.8f, 0), 0.66f, 0.52f, Palette.Coat, 10);
            m.Limb(new(0, 1.7f, 0), new(0, 2, 0), 0.64f, 0.6f, Palette.Sun, 10);
            m.Boulder(new(0, 2.6f, 0), new(0.78f, 0.74f, 0.7f), Palette.Skin, 1, 8, 12, 0);
            m.Box(new(0, 2.66f, -0.6f), new(1.2f, 0.4f, 0.3f), Palette.Dark);
            m.Limb(new(0, 2.85f, 0), new(0, 3.4f, 0), 0.84f, 0.5f, Palette.Coat, 12);
            m.Boulder(new(0, 3.6f, 0), new(0.32f), Palette.FreshSnow, 1, 6, 9, 0);
        });
        rider.LocalEulerAngles = new(0, 0, -turn);
    }

    /// <summary>All powerups, as they look in the slot.</summary>
    [Asset("Sheets/powerups")]
    static SceneObject Sheet()
    {
        var sheet = SceneObject.NewTemplate("Powerups");
        sheet.Add<Panel>();
        var all = AssetStore.LoadAll<Powerup>(Folder);
        for (var i = 0; i < all.Count; i++)
        {
            var place = sheet.AddNode(all[i].Name, -1100 + i % 5 * 550, 330 - i / 5 * 660);
            place.AddSprite("disc", 0, 0, 400, 400, ScreenKit.Sun);
            place.AddSprite("disc", 0, 0, 350, 350, ScreenKit.DarkInk).depth = 1;
            place.AddSprite(all[i].iconName, 0, 0, 260, 260).depth = 2;
            ScreenKit.Term(place, all[i].displayName, 66, 0, -265).Outline(14);
        }
        return sheet;
    }

    [Asset("Texts/powerups")]
    static TextTable Names() => new("""
        POWERUP_SNOWBALL | Snowball | Schneeball | Boule de neige | Palla di neve | Bola de nieve | 雪球
        POWERUP_OBELISK | Monument | Denkmal | Monument | Monumento | Monumento | 雕像
        POWERUP_SLAP | Wet Fish | Nasser Fisch | Poisson mouillé | Pesce bagnato | Pescado mojado | 湿鱼
        POWERUP_REVERSECONTROLS | Crossed Wires | Kabelsalat | Fils croisés | Fili incrociati | Cables cruzados | 线接反了
        POWERUP_BEDTIME | Bedtime | Schlafenszeit | Au lit | A nanna | A dormir | 睡觉时间
        POWERUP_COLDFEET | Cold Feet | Kalte Füße | Pieds froids | Piedi freddi | Pies fríos | 脚冷
        POWERUP_FLIP | Upside Down | Kopfüber | La tête en bas | Sottosopra | Cabeza abajo | 天翻地覆
        POWERUP_MAGNET | Spoon Magnet | Löffelmagnet | Aimant à cuillères | Calamita da cucchiai | Imán de cucharas | 吸勺磁铁
        POWERUP_SUPERBLUEBOOST | Blue Flame | Blaue Flamme | Flamme bleue | Fiamma blu | Llama azul | 蓝色火焰
        POWERUP_ROCKET | Rucksack Rocket | Taschenrakete | Fusée de poche | Razzo tascabile | Cohete de bolsillo | 口袋火箭
        """);
}
