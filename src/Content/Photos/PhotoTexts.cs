namespace Vornhale.Content;

/// <summary>Words around photos.</summary>
static class PhotoTexts
{
    [Asset("Texts/photos")]
    static TextTable Photos() => new("""
        PHOTO_LOST | The photo could not be kept. | Das Foto konnte nicht gespeichert werden. | La photo n’a pas pu être conservée. | Non è stato possibile salvare la foto. | No se pudo guardar la foto. | 照片未能保存。
        PHOTO_TURN | Turn | Drehen | Tourner | Gira | Girar | 旋转
        PHOTO_SHIFT | Move | Verschieben | Déplacer | Sposta | Mover | 移动
        PHOTO_ZOOM | Nearer, further | Näher, weiter | Plus près, plus loin | Più vicino, più lontano | Más cerca, más lejos | 拉近、拉远
        STUNT_TRICK_SHOT | Say snow! | Bitte lächeln! | Souriez ! | Sorridi! | ¡Sonríe! | 看镜头！
        """);
}
