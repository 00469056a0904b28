namespace Vornhale.Content;

/// <summary>Words of the screens around a run.</summary>
static class RunTexts
{
    [Asset("Texts/run")]
    static TextTable Run() => new("""
        MISSION_MAIN_FROSTPEAKS_NAME | Frost Peaks | Frostgipfel | Pics du Givre | Cime Gelate | Picos Helados | 霜峰
        METRE | metre | Meter | mètre | metro | metro | 米
        METRES | metres | Meter | mètres | metri | metros | 米
        POINT | point | Punkt | point | punto | punto | 分
        POINTS | points | Punkte | points | punti | puntos | 分
        SECOND | second | Sekunde | seconde | secondo | segundo | 秒
        SECONDS | seconds | Sekunden | secondes | secondi | segundos | 秒
        MISSION_PRESENT_ADDCOIN | +{0} | +{0} | +{0} | +{0} | +{0} | +{0}
        PAUSE_TITLE | Pause | Pause | Pause | Pausa | Pausa | 暂停
        RESUME | Keep going | Weiter | Continuer | Avanti | Seguir | 继续
        GAME_DEAD_TITLE | Snowed under! | Eingeschneit! | Enseveli ! | Sommerso! | ¡Sepultado! | 被雪埋了！
        GAME_DEAD_NORMAL_SCORE | Only {0} points short of your best | Nur {0} Punkte fehlen zur Bestmarke | Plus que {0} points jusqu’au record | Solo {0} punti al tuo record | A solo {0} puntos de tu récord | 离最高分只差 {0} 分
        GAME_DEAD_BEST_SCORE | Your best run so far. Don’t stop now! | Deine beste Fahrt. Jetzt nicht aufhören! | Ta meilleure descente. Continue ! | La tua discesa migliore. Non fermarti! | Tu mejor bajada. ¡No pares ahora! | 这是你最好的一次，别停下！
        REVIVE | Dig me out! | Grabt mich aus! | Sortez-moi de là ! | Tiratemi fuori! | ¡Sácame de aquí! | 救我出来！
        COIN2_NOT_ENOUGH | Not enough tokens for that. | Dafür reichen die Marken nicht. | Pas assez de jetons. | Gettoni insufficienti. | No tienes fichas suficientes. | 代币不足。
        ORVIK_TIP_BACK_TITLE | Already leaving? | Schon gehen? | Tu pars déjà ? | Vai già via? | ¿Ya te vas? | 现在离开？
        ORVIK_TIP_BACK_HOME_DES | This run ends here, and its score is lost. | Diese Fahrt endet hier, und ihre Punkte sind verloren. | La descente s’arrête ici et ses points sont perdus. | La discesa finisce qui e i punti vanno persi. | La bajada termina aquí y se pierden los puntos. | 本次滑行将结束，分数不会保留。
        ORVIK_TIP_BACK_RESTART_DES | Start again from the top? The score of this run is lost. | Noch einmal von oben? Die Punkte dieser Fahrt sind verloren. | Repartir d’en haut ? Les points de cette descente sont perdus. | Ripartire dalla cima? I punti vanno persi. | ¿Empezar de nuevo? Se pierden los puntos de esta bajada. | 从头再来？本次分数不会保留。
        GAMEOVER_TITLE | Caught! | Erwischt! | Rattrapé ! | Preso! | ¡Atrapado! | 被追上了！
        GAMEOVER_BEST | Best {0} | Bestwert {0} | Record {0} | Record {0} | Récord {0} | 最高分 {0}
        GAMEOVER_NEW_BEST | New best! | Neuer Rekord! | Nouveau record ! | Nuovo record! | ¡Nuevo récord! | 新纪录！
        CHAL_MIS_MAIN_FROSTPEAKS_RIDE | Ride {0} metres in one run | Fahre {0} Meter in einer Fahrt | Parcours {0} mètres d’une traite | Percorri {0} metri in una discesa | Recorre {0} metros en una bajada | 单次滑行{0}米
        CHAL_MIS_MAIN_FROSTPEAKS_SKI | Stay on your skis for {0} seconds | Bleib {0} Sekunden auf den Skiern | Reste {0} secondes sur tes skis | Resta sugli sci per {0} secondi | Aguanta {0} segundos sobre los esquís | 用双板坚持{0}秒
        CHAL_MIS_MAIN_FROSTPEAKS_HIGH | Fly {0} metres high | Fliege {0} Meter hoch | Vole à {0} mètres de haut | Vola a {0} metri d’altezza | Vuela a {0} metros de altura | 飞到{0}米高
        RANK_1 | Snowflake | Schneeflocke | Flocon | Fiocco di neve | Copo de nieve | 雪花
        RANK_2 | Snowball | Schneeball | Boule de neige | Palla di neve | Bola de nieve | 雪球
        RANK_3 | Avalanche bait | Lawinenköder | Appât à avalanche | Esca da valanga | Carnada de aludes | 雪崩诱饵
        SUBMIT | Onto the list! | Auf die Liste! | Au tableau ! | In classifica! | ¡A la lista! | 上榜！
        """);
}
