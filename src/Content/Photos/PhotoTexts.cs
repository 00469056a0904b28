/*
 * Holds the wording for the camera, the album and the trick shot, one row to a message, each found
 * by the key at its left.
 */
namespace Vornhale.Content;

/// <summary>Words around photos.</summary>
static class PhotoTexts
{
    /// <summary>
    /// After the key come English, German, French, Italian, Spanish and Chinese. Nothing but the
    /// order ties a text to its language, so a new row needs all six in this order. WingedCamera
    /// names STUNT_TRICK_SHOT as a string, so that key must change in both places.
    /// </summary>
    [Asset("Texts/photos")]
    static TextTable Photos() => new("""
        PHOTO_LOST | The photo could not be saved. | Das Foto konnte nicht gespeichert werden. | La photo n’a pas pu être conservée. | Non è stato possibile salvare la foto. | No se pudo guardar la foto. | 照片未能保存。
        PHOTOS_TITLE | Photos | Fotos | Photos | Foto | Fotos | 照片
        PHOTOS_NONE | A camera flies over the slopes. Jump into it, or press the camera button as you ride. | Über den Hängen fliegt eine Kamera. Fang sie, oder drück unterwegs den Kameraknopf. | Un appareil photo survole les pentes. Attrape-le, ou appuie sur le bouton photo. | Sopra i pendii vola una fotocamera. Saltale addosso, o premi il pulsante foto mentre scendi. | Una cámara vuela sobre las pistas. Salta hacia ella, o pulsa el botón de foto al bajar. | 山坡上空飞着一台相机。跳起来撞它，或者滑行时按相机按钮。
        PHOTO_DELETE | Throw this photo away? | Dieses Foto wegwerfen? | Jeter cette photo ? | Buttare via questa foto? | ¿Tirar esta foto? | 要扔掉这张照片吗？
        PHOTO_DELETE_SURE | Away with it | Weg damit | À la poubelle | Buttala | A la basura | 扔掉
        STUNT_TRICK_SHOT | Say goat cheese! | Bitte lächeln! | Souriez ! | Sorridi! | ¡Sonríe! | 看镜头！
        """);
}
