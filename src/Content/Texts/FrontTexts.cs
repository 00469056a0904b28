/*
 * Supplies the texts of the settings, the title's buttons, the question before quitting and the
 * warnings about saved progress. They form one table, in which a row begins with its key and goes
 * on with English, German, French, Italian, Spanish and Chinese. A cell's language follows from
 * its place alone, so a word that is the same in two languages, such as "Calendario", is written
 * out twice. Texts for a dialog come in groups of keys: QUIT_TITLE asks, and QUIT and STAY are the
 * answers.
 */
namespace Vornhale.Content;

/// <summary>Words of the title and its settings.</summary>
static class FrontTexts
{
    /// <summary>
    /// The three warnings about saving promise different things, so their keys must not be swapped.
    /// SAVE_FAILED says that new winnings vanish on quitting, SAVE_DAMAGED that play goes on with
    /// what was rescued and the latest winnings may be missing, and SAVE_OUT_OF_REACH that nothing
    /// is lost and that winnings made meanwhile will be added. Whoever changes how progress is
    /// loaded or stored should check that these sentences still hold, in all six languages. Each
    /// has a heading under the same key with _TITLE at the end.
    /// </summary>
    [Asset("Texts/front")]
    static TextTable Front() => new("""
        SETTINGS_GENERAL | Settings | Einstellungen | Réglages | Impostazioni | Ajustes | 设置
        SETTINGS_MUSIC | Music | Musik | Musique | Musica | Música | 音乐
        SETTINGS_SFX | Sounds | Geräusche | Sons | Suoni | Sonidos | 音效
        SETTINGS_EDGES | Smooth edges | Kantenglättung | Lissage des bords | Bordi più lisci | Suavizar bordes | 平滑边缘
        SETTINGS_LANGUAGE | Language | Sprache | Langue | Lingua | Idioma | 语言
        TITLE_INFO | About | Über das Spiel | À propos | Info | Acerca de | 关于
        TITLE_NEWS | Newspaper | Zeitung | Journal | Giornale | Periódico | 报纸
        TITLE_GOALS | Goals | Ziele | Objectifs | Obiettivi | Retos | 目标
        TITLE_CALENDAR | Calendar | Kalender | Calendrier | Calendario | Calendario | 日历
        TITLE_PROGRESS | Progress | Fortschritt | Progrès | Progressi | Progreso | 进度
        TITLE_PHOTOS | Photos | Fotos | Photos | Foto | Fotos | 照片
        TITLE_SCORES | Scores | Rekorde | Records | Record | Récords | 成绩
        TITLE_VERSUS | Together | Zusammen | À plusieurs | Insieme | Juntos | 一起玩
        QUIT_TITLE | Leave the mountain? | Den Berg verlassen? | Quitter la montagne ? | Lasci la montagna? | ¿Dejas la montaña? | 要下山了吗？
        QUIT | Quit | Beenden | Quitter | Esci | Salir | 退出
        STAY | Stay | Bleiben | Rester | Resta | Quedarse | 留下
        SAVE_FAILED_TITLE | Nothing can be saved | Nichts wird gespeichert | Rien n’est enregistré | Non si può salvare | No se puede guardar | 无法保存
        SAVE_FAILED | The disk is full, or the game’s folder is locked. What you win now is gone when you quit. | Der Speicher ist voll oder der Ordner des Spiels gesperrt. Was du jetzt gewinnst, ist beim Beenden weg. | Le disque est plein, ou le dossier du jeu est verrouillé. Tes gains à venir seront perdus à la sortie. | Il disco è pieno o la cartella del gioco è bloccata. Ciò che vinci ora andrà perso all’uscita. | El disco está lleno o la carpeta del juego está bloqueada. Lo que ganes ahora se perderá al salir. | 磁盘已满或文件夹被锁定。现在赢得的一切会在退出后丢失。
        SAVE_DAMAGED_TITLE | Your progress was damaged | Dein Spielstand war beschädigt | Ta sauvegarde était endommagée | Il salvataggio era danneggiato | Tu partida estaba dañada | 你的存档损坏了
        SAVE_DAMAGED | The file could not be read to the end. You go on with what could be rescued, so your latest winnings may be missing. | Die Datei ließ sich nicht bis zum Ende lesen. Du spielst mit dem weiter, was zu retten war. Was du zuletzt gewonnen hast, kann fehlen. | Impossible de lire le fichier jusqu’au bout. Tu repars avec ce qui a pu être sauvé : tes derniers gains peuvent manquer. | Il file non si leggeva fino in fondo. Riparti con ciò che si è potuto salvare: le ultime vincite potrebbero mancare. | No se pudo leer el archivo hasta el final. Sigues con lo que se pudo rescatar: puede faltar lo que ganaste al final. | 文件没能完整读出来。游戏会用抢救回来的内容继续，最近赢得的东西可能会缺一些。
        SAVE_OUT_OF_REACH_TITLE | Your progress cannot be read | Dein Spielstand lässt sich nicht lesen | Impossible de lire ta sauvegarde | Il salvataggio non si può leggere | No se puede leer tu partida | 暂时读不到你的存档
        SAVE_OUT_OF_REACH | Perhaps another program is using the file. Nothing is lost: once it is free, everything is back, with all that you win until then. | Vielleicht benutzt ein anderes Programm die Datei. Verloren ist nichts: Sobald sie frei ist, ist alles wieder da, und was du bis dahin gewinnst, auch. | Un autre programme utilise peut-être le fichier. Rien n’est perdu : dès qu’il sera libre, tout reviendra, avec ce que tu auras gagné entre-temps. | Forse un altro programma sta usando il file. Non hai perso nulla: appena sarà libero tornerà tutto, con ciò che avrai vinto nel frattempo. | Quizá otro programa esté usando el archivo. No se ha perdido nada: en cuanto quede libre volverá todo, con lo que ganes hasta entonces. | 可能有其他程序正在使用这个文件。什么都没丢：文件一空出来，进度就会回来，这期间赢得的也都算上。
        """);
}
