/*
 * Supplies one table of player messages about login, playing time for minors, reward videos and
 * shared photos. Each row is a key followed by the same message in English, German, French,
 * Italian, Spanish and Chinese, with pipes between the columns. There is no logic here: the hours
 * and limits are only wording, so a change to them alters what a player reads and not what the
 * game allows. The table is offered under its asset path, and a message is picked by its key, so
 * the keys are the fixed part and the wording beside them can change.
 */
namespace Vornhale.Content;

/// <summary>What the publisher's services have to say: accounts, hours of play, videos, shared photos. This edition has none of them.</summary>
static class ServiceTexts
{
    /// <summary>
    /// The literal is raw, so apostrophes and quotes need no escapes, and the indentation of its
    /// closing quotes is stripped from each row. It is not interpolated: {0} in PLAY_TIME_LEFT
    /// stays in the text as a format item, and each language has to keep it, so that 12 can give
    /// "Minutes left: 12". A new row needs all six languages in the same order, and a pipe within a
    /// text would look like one more column. Keys differ in style, as Time_Interval_Text_ANDROID
    /// shows, so copy them letter by letter.
    /// </summary>
    [Asset("Texts/services")]
    static TextTable Texts() => new("""
        NOTICE | Notice | Hinweis | Information | Avviso | Aviso | 提示
        LOGIN_NO_NETWORK | There is no network. Please switch it on and start the game again. | Kein Netz. Bitte einschalten und das Spiel neu starten. | Pas de réseau. Active-le et relance le jeu. | Non c’è rete. Accendila e riavvia il gioco. | No hay red. Actívala y vuelve a abrir el juego. | 没有网络连接，请打开网络后重新启动游戏。
        LOGIN_FAILED | The login failed. Please try again. | Die Anmeldung ging schief. Bitte noch einmal. | La connexion a échoué. Réessaie. | Accesso non riuscito. Riprova. | No se ha podido entrar. Inténtalo otra vez. | 登录失败，请重新登录
        LOGOUT_FAILED | The logout failed. Please try again. | Die Abmeldung ging schief. Bitte noch einmal. | La déconnexion a échoué. Réessaie. | Uscita non riuscita. Riprova. | No se ha podido salir. Inténtalo otra vez. | 注销失败，请重新尝试
        PLAY_TIME_CLOSED | Minors may play only on Fridays, weekends and holidays, from eight to nine in the evening. | Minderjährige dürfen nur freitags, am Wochenende und an Feiertagen spielen, von 20 bis 21 Uhr. | Les mineurs ne peuvent jouer que le vendredi, le week-end et les jours fériés, de 20 h à 21 h. | I minori possono giocare solo il venerdì, nel fine settimana e nei giorni festivi, dalle 20 alle 21. | Los menores solo pueden jugar los viernes, fines de semana y festivos, de 20 a 21 h. | 根据《国家新闻出版署通知》，非周五、周六、周日和法定节假日20时至21时的时段，未成年人账号，不得进行游戏
        PLAY_TIME_ERROR_TITLE | Error | Fehler | Erreur | Errore | Error | 错误
        PLAY_TIME_ERROR | The hours of play cannot be checked. | Die Spielzeit lässt sich nicht prüfen. | Impossible de vérifier le temps de jeu. | Impossibile verificare il tempo di gioco. | No se puede comprobar el tiempo de juego. | 防沉迷系统错误
        PLAY_TIME_NIGHT | Minors may not log in between ten in the evening and eight in the morning. | Minderjährige dürfen sich von 22 bis 8 Uhr nicht anmelden. | Les mineurs ne peuvent pas se connecter entre 22 h et 8 h. | I minori non possono accedere dalle 22 alle 8. | Los menores no pueden entrar entre las 22 y las 8 h. | 根据国家相关规定，每日22：00至次日8：00未成年人不可登录游戏。
        PLAY_TIME_LIMIT | Minors may play for an hour and a half a day. | Minderjährige dürfen anderthalb Stunden am Tag spielen. | Les mineurs peuvent jouer une heure et demie par jour. | I minori possono giocare un’ora e mezza al giorno. | Los menores pueden jugar hora y media al día. | 尊敬的玩家您好，根据国家相关规定，未成年玩家每日游戏时间不得超过1.5小时。
        PLAY_TIME_OVER | That was all for today. The mountain will be there tomorrow. | Das war’s für heute. Der Berg steht morgen noch. | C’est tout pour aujourd’hui. Demain, la montagne sera encore là. | Per oggi basta. Domani la montagna c’è ancora. | Eso es todo por hoy. Mañana la montaña sigue ahí. | 今日时长已耗尽，明天将会恢复，请好好休息吧！
        PLAY_TIME_NO_TRIAL | No trial today. | Heute kein Probespiel. | Pas d’essai aujourd’hui. | Oggi niente prova. | Hoy no hay prueba. | 禁止试玩！
        PLAY_TIME_LEFT | Minutes left: {0} | Restliche Minuten: {0} | Minutes restantes : {0} | Minuti rimasti: {0} | Minutos restantes: {0} | 剩余时间：{0}分钟
        NO_VIDEO_NOW | There is no video now. Try again later. | Gerade gibt es kein Video. Versuch es später. | Pas de vidéo pour l’instant. Réessaie plus tard. | Ora non ci sono video. Riprova più tardi. | Ahora no hay vídeo. Prueba más tarde. | 暂无广告，稍候再试
        REWARD_VIDEO_FAIL | The video failed. Nothing was lost. | Das Video ging schief. Verloren ist nichts. | La vidéo a échoué. Rien n’est perdu. | Il video non è partito. Non hai perso nulla. | El vídeo ha fallado. No has perdido nada. | 视频播放失败，什么也没有丢。
        REWARD_VIDEO_SUCCESS | Thank you! This is for you. | Danke! Das ist für dich. | Merci ! Voilà pour toi. | Grazie! Questo è per te. | ¡Gracias! Esto es para ti. | 谢谢！这个归你了。
        EARN_COINS | Watch for coins | Gucken und kassieren | Regarder et encaisser | Guarda e incassa | Mira y cobra | 看视频拿金币
        NONE_VIDEO_ANDROID | That was the last one for today. | Das war das letzte für heute. | C’était la dernière pour aujourd’hui. | Era l’ultimo per oggi. | Era el último de hoy. | 今天的视频已经看完了。
        Time_Interval_Text_ANDROID | One moment, the next one is not ready yet. | Moment, das nächste ist noch nicht so weit. | Un instant, la prochaine n’est pas prête. | Un attimo, il prossimo non è ancora pronto. | Un momento, el siguiente aún no está listo. | 稍等，下一个视频还没准备好。
        SHARE_PHOTO_TITLE | Greetings from the mountain | Grüße vom Berg | Bons baisers de la montagne | Saluti dalla montagna | Saludos desde la montaña | 来自雪山的问候
        SHARE_PHOTO_TEXT | This was on purpose. #Vornhale | Das war Absicht. #Vornhale | C’était voulu. #Vornhale | L’ho fatto apposta. #Vornhale | Fue a propósito. #Vornhale | 我是故意的。#Vornhale
        SHARE_PHOTO_NATIVEPROMPT | Show it to whom? | Wem zeigen? | À qui la montrer ? | A chi la mostri? | ¿A quién se la enseñas? | 给谁看？
        """);
}
