namespace Vornhale.Content;

/// <summary>Words around photos.</summary>
static class PhotoTexts
{
    [Asset("Texts/photos")]
    static TextTable Photos() => new("""
        PHOTO_LOST | The photo could not be kept. | Das Foto konnte nicht gespeichert werden. | La photo n’a pas pu être conservée. | Non è stato possibile salvare la foto. | No se pudo guardar la foto. | 照片未能保存。
        PHOTOS_TITLE | Photos | Fotos | Photos | Foto | Fotos | 照片
        PHOTOS_NONE | Go and fall off something. Somebody will take a picture. | Geh und fall irgendwo runter. Jemand wird schon ein Foto machen. | Va donc tomber de quelque chose. Quelqu’un prendra bien une photo. | Vai a cadere da qualche parte. Qualcuno farà una foto. | Ve y cáete de algo. Alguien hará una foto. | 去哪儿摔一跤吧，总会有人拍照的。
        PHOTO_DELETE | Throw this photo away? | Dieses Foto wegwerfen? | Jeter cette photo ? | Buttare via questa foto? | ¿Tirar esta foto? | 要扔掉这张照片吗？
        PHOTO_DELETE_SURE | Away with it | Weg damit | À la poubelle | Buttala | A la basura | 扔掉
        STUNT_TRICK_SHOT | Say snow! | Bitte lächeln! | Souriez ! | Sorridi! | ¡Sonríe! | 看镜头！
        """);
}
