namespace Vornhale.Content;

/// <summary>Words of the title and its settings.</summary>
static class FrontTexts
{
    [Asset("Texts/front")]
    static TextTable Front() => new("""
        SETTINGS_SOUND | Music and sounds | Musik und Geräusche | Musique et sons | Musica e suoni | Música y sonido | 音乐与音效
        SETTINGS_MUSIC | Music | Musik | Musique | Musica | Música | 音乐
        SETTINGS_SFX | Sounds | Geräusche | Sons | Suoni | Sonidos | 音效
        SETTINGS_LANGUAGE | Language | Sprache | Langue | Lingua | Idioma | 语言
        QUIT_TITLE | Leave the mountain? | Den Berg verlassen? | Quitter la montagne ? | Lasci la montagna? | ¿Dejas la montaña? | 要下山了吗？
        QUIT | Quit | Beenden | Quitter | Esci | Salir | 退出
        STAY | Stay | Bleiben | Rester | Resta | Quedarse | 留下
        """);
}
