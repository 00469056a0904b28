/*
 * Gives the goat one remark for each of a handful of items, tied to the event that sets it off. Of
 * picks the event type, the face and any special conditions by the item's name, and On turns them
 * into a comment on a template of its own. The item's name also makes the text key, so each case
 * in Of needs a row in Texts. An item that is not listed gets an empty list, not null, so callers
 * can go through the result without a check.
 */
using static Vornhale.Game.CommentExpression;

namespace Vornhale.Content;

/// <summary>What the goat says about some of the funnier clothes, skis and boards. Each of them has one line, for the moment that suits it best.</summary>
static class ClothesRemarks
{
    /// <summary>Finds remarks by the name of the item.</summary>
    public static List<Comment> Of(string item) => item switch
    {
        "Item_Costume_Chicken" => [On<Comment_Backflip>(item, Blank_Wide)],
        "Item_Costume_Snowman" => [On<Comment_Burn>(item, Talk_Half, c => c.chance = 1)],
        "Item_Costume_Box" => [On<Comment_HardLanding>(item, Blank_Half, c => c.chance = 1)],
        "Item_Costume_Pots" => [On<Comment_HitHazard>(item, Talk_Wide, c => (c.minCount, c.chance) = (0, 1))],
        "Item_Costume_Sunday" => [On<Comment_TakeDamage>(item, Talk_Half, c => (c.previousPlayerCategories, c.chance) = ([Kinds.Skier], 1))],
        "Item_Costume_Bank" => [On<Comment_HardLanding>(item, Blank_Wide, c => c.chance = 1)],
        "Item_Costume_Chilli" => [On<Comment_Burn>(item, Grrr_Half, c => c.chance = 1)],
        "Item_Equipment_Ski_Bread" => [On<Comment_Burn>(item, Talk_Half, c => c.chance = 1)],
        "Item_Equipment_Snowboard_Iron" => [On<Comment_HardLanding>(item, Talk_Half, c => c.chance = 1)],
        "Item_Scarf_Sausage" => [On<Comment_TakeDamage>(item, Blank_Blink, c => (c.previousPlayerCategories, c.chance) = ([Kinds.Skier], 1))],
        _ => [],
    };

    /// <summary>
    /// The type parameter decides which event the remark answers. Nothing is kept between calls:
    /// each one makes a new template and a new comment, so callers should hold on to the list
    /// instead of asking again.
    /// </summary>
    static Comment On<T>(string item, CommentExpression face, Action<T>? tune = null) where T : Comment, new()
    {
        var comment = Make.Template("Comment_" + item).Add<T>();
        comment.messageChains = [new() { messages = [new() { text = "GOAT_" + item.ToUpperInvariant(), expression = face }] }];
        (comment.minRunsForReplay, comment.maxRunsForReplay, comment.maxLevel) = (8, 20, -1);
        // Runs after the shared defaults, so that an item can override them. The chicken passes no
        // tune and keeps the chance that Comment_Backflip comes with, while the others set theirs
        // to 1.
        tune?.Invoke(comment);
        return comment;
    }

    /// <summary>
    /// The keys are GOAT_ and the item's full name in capitals. Renaming an item in Of without
    /// renaming its row here would part the remark from its text.
    /// </summary>
    [Asset("Texts/goat_clothes")]
    static TextTable Texts() => new("""
        GOAT_ITEM_COSTUME_CHICKEN | It turns by itself. No skewer needed. | Dreht sich von allein. Ganz ohne Spieß. | Il tourne tout seul. Même pas de broche. | Gira da solo. Senza spiedo. | Da vueltas solo. Y sin asador. | 自己会转，连烤架都省了。
        GOAT_ITEM_COSTUME_SNOWMAN | Mind the puddle. That was you. | Vorsicht, Pfütze. Das warst mal du. | Attention, une flaque. C’était toi. | Occhio alla pozzanghera. Eri tu. | Cuidado con el charco. Eras tú. | 小心那滩水，那是你。
        GOAT_ITEM_COSTUME_BOX | “This way up.” It says so on your back. | „Hier oben.“ Steht auf deinem Rücken. | « Haut. » C’est pourtant écrit sur ton dos. | “Alto.” Ce l’hai scritto sulla schiena. | «Este lado arriba». Lo dice tu espalda. | “此面朝上”，你背后写着呢。
        GOAT_ITEM_COSTUME_POTS | Was that the dinner bell? | War das der Gong zum Essen? | C’était la cloche du dîner ? | Era la campana della cena? | ¿Eso era la campana de la cena? | 敲锅了？开饭了？
        GOAT_ITEM_COSTUME_SUNDAY | The monocle stayed in. That is breeding. | Das Monokel sitzt noch. Das ist Haltung. | Le monocle a tenu. Quelle éducation. | Il monocolo ha tenuto. Che classe. | El monóculo sigue en su sitio. Qué clase. | 单片眼镜没掉，真有教养。
        GOAT_ITEM_COSTUME_BANK | You rattle. How much is in there? | Du klimperst. Wie viel ist da drin? | Ça tinte. Il y a combien, là-dedans ? | Tintinni. Quanto c’è lì dentro? | Tintineas. ¿Cuánto hay ahí dentro? | 叮当响，里面有多少？
        GOAT_ITEM_COSTUME_CHILLI | I ordered mild. | Ich hatte mild bestellt. | J’avais demandé doux. | Io l’avevo chiesto dolce. | Yo lo pedí suave. | 我点的是微辣。
        GOAT_ITEM_EQUIPMENT_SKI_BREAD | Golden brown. Now the other side. | Goldbraun. Jetzt die andere Seite. | Bien doré. L’autre côté, maintenant. | Ben dorato. Ora l’altro lato. | Bien dorado. Ahora por el otro lado. | 烤得金黄，该翻面了。
        GOAT_ITEM_EQUIPMENT_SNOWBOARD_IRON | There was a crease in the ground. Was. | Da war eine Falte im Boden. War. | Il y avait un pli dans le sol. Avant. | C’era una piega nel terreno. C’era. | Había una arruga en el suelo. Había. | 地上那道褶子，没了。
        GOAT_ITEM_SCARF_SAUSAGE | One sausage fewer. I saw nothing. | Eine Wurst weniger. Ich hab nichts gesehen. | Une saucisse de moins. Je n’ai rien vu. | Una salsiccia in meno. Non ho visto niente. | Una salchicha menos. Yo no he visto nada. | 少了一根香肠，我什么都没看见。
        """);
}
