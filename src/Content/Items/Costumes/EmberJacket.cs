namespace Vornhale.Content;

/// <summary>The red jacket, one of the two costumes to choose from on the first morning.</summary>
static class EmberJacket
{
    [Asset("Items/costume/skier", Order = -1)]
    static SceneObject Item() => Goods.Costume<Costume>("Item_Costume_Skier", 0, "gui_costume_ember_jacket");

    [Asset("Common/Textures/gui_costume_ember_jacket")]
    static Texture Portrait() => Goods.Portrait<Costume>();

    [Asset("Texts/costume_skier")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_SKIER_NAME | Ember | Ember | Ember | Ember | Ember | 小焰
        ITEM_COSTUME_SKIER_DESC | Red, so they can find you. | Rot, damit man dich findet. | Rouge, pour qu’on te retrouve. | Rossa, così ti ritrovano. | Roja, para que te encuentren. | 红色，好找。
        ITEM_COSTUME_SKIER_FLAVOUR | Survived eleven winters and one wash. | Hat elf Winter überlebt und eine Wäsche. | A survécu à onze hivers et à un lavage. | Sopravvissuta a undici inverni e a un lavaggio. | Ha sobrevivido a once inviernos y a un lavado. | 熬过十一个冬天和一次水洗。
        """);
}
