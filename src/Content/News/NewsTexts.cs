/*
 * Supplies the words around the news, and a sentence for each listed way a request can fail, as
 * two text tables in six languages. Texts is written out in full, one key to a row. The failures
 * are stored the other way round, several names sharing one sentence, and Failures spreads them
 * into one row per name when the table is built. Both tables put the key first, then English,
 * German, French, Italian, Spanish and Chinese, parted by upright bars. No heading names the
 * languages, so their order alone tells them apart and has to be kept.
 */
namespace Vornhale.Content;

/// <summary>Words around the news. What the news itself says is in "Config/Server/news.json".</summary>
static class NewsTexts
{
    /// <summary>
    /// A row needs seven cells, its key and six texts; with one left out, the languages after it
    /// would each slip one place forward. Bars part the cells and line breaks part the rows, so
    /// neither belongs inside a text. The first row is not a heading: News is a key like the
    /// others, with the name of the paper as its text. The raw string drops the indentation of its
    /// closing quotes, so a row begins directly with its key. NewsScreen asks for NEWS_COMING,
    /// NEWS_NONE, NEWS_FAILED and NEWS_PERSONAL by name, so a key renamed here must be renamed
    /// there.
    /// </summary>
    [Asset("Texts/news")]
    static TextTable Texts() => new("""
        News | The Downhill Post | Der Talbote | La Gazette des pentes | Il Corriere di valle | El Correo Cuesta Abajo | 下坡邮报
        NEWS_COMING | The pigeon is on its way. | Die Taube ist unterwegs. | Le pigeon est en route. | Il piccione è in viaggio. | La paloma está en camino. | 鸽子正在路上。
        NEWS_NONE | Nothing happened. Enjoy it. | Es ist nichts passiert. Genieß es. | Il ne s’est rien passé. Profites-en. | Non è successo niente. Goditelo. | No ha pasado nada. Disfrútalo. | 什么也没发生，尽情享受吧。
        NEWS_FAILED | The pigeon came back without a paper. | Die Taube kam ohne Zeitung zurück. | Le pigeon est revenu sans journal. | Il piccione è tornato senza giornale. | La paloma ha vuelto sin periódico. | 鸽子空着爪子回来了。
        NEWS_PERSONAL | For you | Für dich | Pour toi | Per te | Para ti | 给你的
        NEWS_BUTTON_OPEN | Have a look | Ansehen | Va voir | Dai un’occhiata | Échale un ojo | 去看看
        NEWS_BUTTON_OPEN_EVENT | This week | Diese Woche | Cette semaine | Questa settimana | Esta semana | 去本周挑战
        NEWS_BUTTON_GIFT_CLAIM | Unwrap | Auspacken | Déballer | Scarta | Abrir | 拆开
        NEWS_BUTTON_GIFT_CLAIMED | Unwrapped | Ausgepackt | Déballé | Scartato | Abierto | 已拆开
        NEWS_BUTTON_REPLY | Write back | Antworten | Répondre | Rispondi | Responder | 回信
        TITLE_SHOP | Show me | Zeig her | Montre-moi | Fammi vedere | Enséñamelo | 带我去看看
        STORE_BUTTON_UPDATE | Update | Aktualisieren | Mettre à jour | Aggiorna | Actualizar | 更新
        STORE_BUTTON_RATE | Rate | Bewerten | Noter | Valuta | Valorar | 评分
        STORE_BUTTON_OPEN | To the store | Zum Store | Vers la boutique | Allo store | A la tienda | 前往商店
        SUPPORT_WEBSITE | Read on | Weiterlesen | Lire la suite | Continua a leggere | Seguir leyendo | 继续阅读
        """);

    /// <summary>What went wrong, and what helps. Most failures share a sentence, as players want to ride, not to repair.</summary>
    static readonly (string Failures, string Sentence)[] s_failures =
    [
        ("OK", "All is well. | Es ist alles gut. | Tout va bien. | Va tutto bene. | Todo va bien. | 一切正常。"),
        ("DNSERROR COULDNOTCONNECT",
            "The server cannot be reached. Is it on? | Der Server ist nicht zu erreichen. Läuft er? | Le serveur est injoignable. Est-il allumé ? | Il server non risponde. È acceso? | No se llega al servidor. ¿Está encendido? | 连不上服务器，它开着吗？"),
        ("CONNECTIONCLOSED EMPTYRESPONSE UNEXPECTEDRESPONSE SENDERROR RECEIVEERROR OTHERWEBEXCEPTION",
            "The connection broke. Try again. | Die Verbindung ist abgerissen. Versuch es noch mal. | La ligne a été coupée. Réessaie. | È caduta la linea. Riprova. | Se ha cortado la línea. Inténtalo otra vez. | 线路断了，再试一次。"),
        ("REQUESTCANCELED ABORTED", "It was called off. | Es wurde abgeblasen. | C’est annulé. | È stato annullato. | Se ha cancelado. | 已取消。"),
        ("SERVERNOTTRUSTED SERVERNOTSECURE",
            "This server cannot prove who it is. Nothing was sent. | Dieser Server kann sich nicht ausweisen. Es wurde nichts gesendet. | Ce serveur ne peut pas prouver qui il est. Rien n’a été envoyé. | Questo server non sa dimostrare chi è. Non è stato inviato nulla. | Este servidor no puede demostrar quién es. No se ha enviado nada. | 这个服务器无法证明自己的身份，什么都没有发送。"),
        ("WEBCLIENTPENDING INPROGRESS",
            "Something else is still under way. One moment. | Da ist noch etwas anderes unterwegs. Moment. | Autre chose est encore en route. Un instant. | C’è ancora altro in viaggio. Un attimo. | Aún hay otra cosa en camino. Un momento. | 还有别的事在进行，稍等。"),
        ("SERVERERROR MAINTENANCE SERVERBLOCKED",
            "The server needs a break. Try again in a minute. | Der Server braucht eine Pause. Versuch es in einer Minute. | Le serveur fait une pause. Réessaie dans une minute. | Il server fa una pausa. Riprova tra un minuto. | El servidor necesita un descanso. Prueba dentro de un minuto. | 服务器要歇一歇，一分钟后再试。"),
        ("BADREQUEST NOTFOUND FORBIDDEN ILLEGALOPERATION VALIDATIONFAILED GAMECODEEXCEPTION UNKNOWN",
            "The server did not understand. It is not your fault. | Der Server hat das nicht verstanden. Du kannst nichts dafür. | Le serveur n’a pas compris. Tu n’y es pour rien. | Il server non ha capito. Non è colpa tua. | El servidor no lo ha entendido. No es culpa tuya. | 服务器没听懂，这不怪你。"),
        ("PLAYERNOTFOUND ACCOUNTNOTFOUND MISSIONNOTFOUND LEADERBOARDNOTFOUND LEADERBOARDCLOSED DATAUNAVAILABLE",
            "That is no longer there. | Das gibt es nicht mehr. | Ça n’existe plus. | Non c’è più. | Eso ya no existe. | 它已经不在了。"),
        ("ALREADYEXISTS DATACONFLICT NOEFFECT",
            "That has been done already. | Das war schon erledigt. | C’était déjà fait. | Era già fatto. | Eso ya estaba hecho. | 这件事已经做过了。"),
        ("NOTLOGGEDIN ACCOUNTLOGINAGAIN",
            "The server no longer knows you. It will, in a minute. | Der Server kennt dich nicht mehr. Gleich wieder. | Le serveur ne te reconnaît plus. Ça va revenir. | Il server non ti riconosce più. Tra un minuto sì. | El servidor ya no te conoce. Enseguida se acuerda. | 服务器不认得你了，一会儿就想起来。"),
        ("GAMEUPDATEFORLOGIN GAMEUPDATEFORSCORES",
            "The server wants a newer game than this one. | Der Server will ein neueres Spiel als dieses. | Le serveur veut un jeu plus récent que celui-ci. | Il server vuole un gioco più nuovo di questo. | El servidor quiere un juego más nuevo que este. | 服务器要用更高版本的游戏。"),
        ("RESOLVELINKCONFLICT ACCOUNTBLOCKED ACCOUNTUPDATESSO ACCOUNTNOPERMISSION ACCOUNTAUTHORISEAPP PROVIDERFAILURE",
            "This account says no. Its own page says why. | Dieses Konto sagt Nein. Warum, steht auf seiner eigenen Seite. | Ce compte dit non. Sa propre page dit pourquoi. | Questo account dice di no. Il perché è sulla sua pagina. | Esta cuenta dice que no. En su propia página pone por qué. | 这个账号拒绝了，原因在它自己的页面上。"),
    ];

    /// <summary>
    /// Splits the names of a row at the spaces and writes a line for each, with the same sentences
    /// behind it. DNSERROR COULDNOTCONNECT becomes ONLINE_ERROR_DNSERROR and
    /// ONLINE_ERROR_COULDNOTCONNECT, both followed by the six texts about a server that cannot be
    /// reached. The names need exactly one space between them, as a second one would yield an empty
    /// name and a row with the bare key ONLINE_ERROR_. A name belongs in one row only, or its key
    /// would turn up twice. Join puts line breaks between the lines and none after the last, so no
    /// empty row follows.
    /// </summary>
    [Asset("Texts/online_errors")]
    static TextTable Failures() => new(string.Join('\n',
        s_failures.SelectMany(row => row.Failures.Split(' '), (row, failure) => $"ONLINE_ERROR_{failure} | {row.Sentence}")));
}
