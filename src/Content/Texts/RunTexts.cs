/*
 * Supplies the texts shown around a run: units, hints for the controls, the offer of a rescue, the
 * warnings before a run is given up, and the results. They form one table, with the key first and
 * then English, German, French, Italian, Spanish and Chinese. Units have separate keys for one and
 * for many, even where a language uses the same word for both, as German does with "Meter". Where
 * a text has a {0}, its place varies with the grammar: "Better than {0} of all penguins" has it in
 * the middle, the Italian at the end.
 */
namespace Vornhale.Content;

/// <summary>Words of the screens around a run.</summary>
static class RunTexts
{
    /// <summary>
    /// A raw string leaves \n as a backslash and an n, so a line break in these texts exists only
    /// once the two characters have been replaced. The warnings before giving up come in six: HOME
    /// or RESTART, each for an ordinary score, a new best (_BEST) and a new best with a medal
    /// (_MEDAL). ORVIK_TIP_BACK_RESTART_DRINK is no sentence of its own: "So is the drink you paid
    /// for." has to follow a RESTART text that ends by saying what is lost. Rewording those endings
    /// can break it, in each language separately.
    /// </summary>
    [Asset("Texts/run")]
    static TextTable Run() => new("""
        METRE | metre | Meter | mètre | metro | metro | 米
        METRES | metres | Meter | mètres | metri | metros | 米
        POINT | point | Punkt | point | punto | punto | 分
        POINTS | points | Punkte | points | punti | puntos | 分
        SECOND | second | Sekunde | seconde | secondo | segundo | 秒
        SECONDS | seconds | Sekunden | secondes | secondi | segundos | 秒
        MISSION_PRESENT_ADDCOIN | +{0} | +{0} | +{0} | +{0} | +{0} | +{0}
        PAUSE_TITLE | Pause | Pause | Pause | Pausa | Pausa | 暂停
        RESUME | Keep going | Weiter | Continuer | Continua | Seguir | 继续
        HINT_JUMP | Jump | Springen | Sauter | Salta | Saltar | 跳跃
        HINT_GET_UP | Tap fast: get up | Schnell drücken: aufstehen | Tapote vite : debout | Premi a raffica: in piedi | Pulsa rápido: arriba | 快速连按：起身
        HINT_BREAK_FREE | Tap fast: break free | Schnell drücken: befreien | Tapote vite : libère-toi | Premi a raffica: liberati | Pulsa rápido: libérate | 快速连按：挣脱
        HINT_CLIMB | Hold: climb | Halten: steigen | Reste appuyé : monte | Tieni premuto: sali | Mantén: subir | 按住：上升
        GAME_DEAD_NORMAL_SCORE | {0} short of your best run | Noch {0} bis zu deinem Rekord | À {0} de ton record | Ancora {0} per il tuo record | A {0} de tu récord | 离纪录还差 {0} 分
        GAME_DEAD_BEST_SCORE | Your best run so far.\nDon’t stop now! | Deine beste Fahrt.\nJetzt nicht aufhören! | Ta meilleure descente.\nNe t’arrête pas ! | La tua discesa migliore.\nNon fermarti! | Tu mejor bajada.\n¡No pares ahora! | 这是你最好的一次，\n别停下！
        GAME_DEAD_BEST_END | Your best run yet. | Deine beste Fahrt. | Ta meilleure descente. | La tua discesa migliore. | Tu mejor bajada. | 这是你最好的一次。
        GAME_DEAD_TOO_FAR | Once you have {0} points, nobody comes to get you out. | Ab {0} Punkten holt dich keiner mehr raus. | À partir de {0} points, plus personne ne vient te sortir de là. | Da {0} punti in poi nessuno viene più a tirarti fuori. | A partir de {0} puntos ya nadie viene a sacarte. | 到了 {0} 分，就没人来救你了。
        RESTART_FREE | free | gratis | gratuit | gratis | gratis | 免费
        REVIVE | Get me out! | Holt mich raus! | Sortez-moi de là ! | Tiratemi fuori! | ¡Sácame de aquí! | 救我出来！
        COIN2_NOT_ENOUGH | You offer a button. They want tokens. | Du bietest einen Knopf. Die wollen Marken. | Tu proposes un bouton. Ils veulent des jetons. | Offri un bottone. Vogliono gettoni. | Ofreces un botón. Quieren fichas. | 你递上一颗纽扣，人家要的是代币。
        ORVIK_TIP_BACK_TITLE | Give up this run? | Diese Fahrt aufgeben? | Abandonner la descente ? | Abbandoni la discesa? | ¿Abandonar la bajada? | 放弃这次滑行？
        ORVIK_TIP_BACK_HOME_DES | It ends here, and its score is lost. | Sie endet hier, und ihre Punkte sind verloren. | Elle s’arrête ici, et ses points sont perdus. | Finisce qui, e i suoi punti vanno persi. | Termina aquí y se pierden sus puntos. | 滑行将在此结束，\n分数不会保留。
        ORVIK_TIP_BACK_RESTART_DES | You start again from the top, and this score is lost. | Du fängst oben neu an, und die Punkte sind verloren. | Tu repars d’en haut, et les points sont perdus. | Riparti dalla cima, e i punti vanno persi. | Vuelves a la salida y pierdes los puntos. | 你将从山顶重新出发，\n分数不会保留。
        ORVIK_TIP_BACK_HOME_DES_BEST | It ends here, and your new best score is lost. | Sie endet hier, und dein neuer Rekord ist verloren. | Elle s’arrête ici, et ton nouveau record est perdu. | Finisce qui, e il tuo nuovo record va perso. | Termina aquí y pierdes tu nuevo récord. | 滑行将在此结束，\n新纪录不会保留。
        ORVIK_TIP_BACK_RESTART_DES_BEST | You start again from the top, and your new best score is lost. | Du fängst oben neu an, und dein neuer Rekord ist verloren. | Tu repars d’en haut, et ton nouveau record est perdu. | Riparti dalla cima, e il tuo nuovo record va perso. | Vuelves a la salida y pierdes tu nuevo récord. | 你将从山顶重新出发，\n新纪录不会保留。
        ORVIK_TIP_BACK_HOME_DES_MEDAL | It ends here. Your new best and its medal are lost. | Sie endet hier. Neuer Rekord und Medaille sind verloren. | Elle s’arrête ici. Nouveau record et médaille sont perdus. | Finisce qui. Nuovo record e medaglia vanno persi. | Termina aquí y pierdes el nuevo récord y su medalla. | 滑行将在此结束，\n新纪录和奖牌都不会保留。
        ORVIK_TIP_BACK_RESTART_DES_MEDAL | You start again from the top. Your new best and its medal are lost. | Du fängst oben neu an. Neuer Rekord und Medaille sind verloren. | Tu repars d’en haut. Nouveau record et médaille sont perdus. | Riparti dalla cima. Nuovo record e medaglia vanno persi. | Vuelves a la salida y pierdes el nuevo récord y su medalla. | 你将从山顶重新出发，\n新纪录和奖牌都不会保留。
        ORVIK_TIP_BACK_RESTART_DRINK | So is the drink you paid for. | Dein bezahltes Getränk auch. | Ta boisson payée aussi. | Anche la bevanda pagata. | También la bebida pagada. | 买来的饮料也就白喝了。
        GAMEOVER_TITLE | Caught! | Erwischt! | Rattrapé ! | Preso! | ¡Atrapado! | 被追上了！
        GAMEOVER_BEST | Best {0} | Rekord {0} | Record {0} | Record {0} | Récord {0} | 纪录 {0}
        GAMEOVER_NEW_BEST | New best! | Neuer Rekord! | Nouveau record ! | Nuovo record! | ¡Nuevo récord! | 新纪录！
        GAMEOVER_EQUAL_BEST | Best equalled! | Rekord eingestellt! | Record égalé ! | Record eguagliato! | ¡Récord igualado! | 追平纪录！
        GAMEOVER_ASLEEP_TITLE | Good morning! | Guten Morgen! | Bonjour ! | Buongiorno! | ¡Buenos días! | 早上好！
        GAMEOVER_ASLEEP | You never lifted a finger.\nThe mountain keeps the points. | Du hast keinen Finger gerührt.\nDie Punkte behält der Berg. | Tu n’as pas levé le petit doigt.\nLa montagne garde les points. | Non hai mosso un dito.\nI punti se li tiene la montagna. | No has movido ni un dedo.\nLos puntos se los queda la montaña. | 你一根手指都没动，\n分数归山所有。
        Beyond_Player | Better than {0} of all penguins | Besser als {0} aller Pinguine | Mieux que {0} des manchots | Pinguini battuti: {0} | Mejor que el {0} de los pingüinos | 超过了 {0} 的企鹅
        PLAYER_UNNAMED | You | Du | Toi | Tu | Tú | 你
        SUBMIT | Onto the list! | Auf die Liste! | Au classement ! | In classifica! | ¡A la lista! | 上榜！
        """);
}
