namespace Vornhale.Content;

/// <summary>Words of the title and its settings.</summary>
static class FrontTexts
{
    [Asset("Texts/front")]
    static TextTable Front() => new("""
        SETTINGS_GENERAL | Sound and picture | Ton und Bild | Son et image | Suono e immagine | Sonido e imagen | 声音与画面
        SETTINGS_MUSIC | Music | Musik | Musique | Musica | Música | 音乐
        SETTINGS_SFX | Sounds | Geräusche | Sons | Suoni | Sonidos | 音效
        SETTINGS_EDGES | Smooth edges | Glatte Kanten | Bords lisses | Bordi morbidi | Bordes suaves | 平滑边缘
        SETTINGS_LANGUAGE | Language | Sprache | Langue | Lingua | Idioma | 语言
        QUIT_TITLE | Leave the mountain? | Den Berg verlassen? | Quitter la montagne ? | Lasci la montagna? | ¿Dejas la montaña? | 要下山了吗？
        QUIT | Quit | Beenden | Quitter | Esci | Salir | 退出
        STAY | Stay | Bleiben | Rester | Resta | Quedarse | 留下
        """);
}
