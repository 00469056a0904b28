/*
 * Supplies the words that players read around a match, as four tables split by moment: finding or
 * opening one, the ways it can fail, the end of a run with the mending of a lost connection, and
 * the time spent with others in the room. Each method takes no input, shares no state with the
 * rest, and builds its table from one raw string; the path in its Asset attribute names the table.
 * A row is a key, then English, German, French, Italian, Spanish and Chinese. Only the position
 * tells the languages apart, so a cell left out would shift those after it.
 */
namespace Vornhale.Content;

/// <summary>How players find each other, why they sometimes do not, and other words of a match. The host's own error messages are terms, too.</summary>
static class MatchTexts
{
    /// <summary>
    /// A key has to match what the game asks for letter by letter, so a text can be reworded
    /// freely, but its key cannot. As the first row shows, a key may also be a plain English
    /// phrase. MATCH_HELP spells out both ports in every language, and the row "Could not start
    /// game server" in Ends() names the TCP port again: a new TCP port means editing twelve cells,
    /// six here and six there. No text contains a bar, as bars part the cells. The closing quotes
    /// set the indentation that is cut from each row; a row starting further left does not compile.
    /// </summary>
    [Asset("Texts/match")]
    static TextTable Finding() => new("""
        Versus Games | Versus Games | Alle gegen alle | Tous contre tous | Tutti contro tutti | Todos contra todos | 多人对战
        MATCH_HOST | Sit down | Hinsetzen | S’asseoir | Siediti | Sentarse | 坐下等人
        MATCH_HOST_HINT | The others will find you. | Die anderen finden dich schon. | Les autres te trouveront. | Gli altri ti troveranno. | Los demás te encontrarán. | 别人会找到你的。
        MATCH_CODE | Type a code | Code eintippen | Taper un code | Scrivi un codice | Escribir código | 输入号码
        MATCH_CODE_TITLE | Somebody shouts a number. Which one? | Jemand ruft eine Zahl. Welche? | Quelqu’un crie un numéro. Lequel ? | Qualcuno grida un numero. Quale? | Alguien grita un número. ¿Cuál? | 有人在喊号码，是多少？
        MATCH_JOIN | Hop on | Mitfahren | Monter | Sali su | Subirse | 一起坐
        MATCH_SEARCHING | Is anybody sitting there already? | Sitzt da schon jemand? | Il y a déjà quelqu’un ? | C’è già seduto qualcuno? | ¿Hay alguien ya sentado? | 已经有人坐那儿了吗？
        MATCH_KNOCKING | Knocking … | Klopf, klopf … | Toc toc… | Toc toc… | Toc, toc… | 正在敲门……
        MATCH_OKAY | Oh well | Na gut | Tant pis | Pazienza | Qué se le va a hacer | 好吧
        MATCH_ADDRESSES | You can find this computer at | Dieser Computer ist zu finden unter | Cet ordinateur est à l’adresse | Indirizzo di questo computer | Este ordenador está en | 本机地址
        MP_COULD_NOT_DETECT_WIFI_SSID | The network keeps its name to itself. | Das Netz verrät seinen Namen nicht. | Le réseau tait son nom. | La rete non dice il suo nome. | La red se calla su nombre. | 网络不肯说自己的名字。
        MATCH_HELP_TITLE | Nobody there? | Keiner da? | Personne ? | Non c’è nessuno? | ¿No hay nadie? | 没有人？
        MATCH_HELP_PAGE | Read more | Mehr dazu | En savoir plus | Leggi di più | Leer más | 了解更多
        MATCH_HELP | All of you have to be on the same network, but not the guest network: guests never meet. A firewall has to let TCP 5129 and UDP 5130 through. And the code always works, if you shout it loudly enough. | Alle müssen im selben Netz sein, und nicht in einem für Gäste: Gäste treffen sich nie. Eine Firewall muss TCP 5129 und UDP 5130 durchlassen. Und der Code geht immer, wenn man ihn laut genug ruft. | Tout le monde doit être sur le même réseau, et pas sur celui des invités : les invités ne se croisent jamais. Un pare-feu doit laisser passer TCP 5129 et UDP 5130. Et le code marche toujours, si on le crie assez fort. | Dovete essere tutti nella stessa rete, e non in quella degli ospiti: gli ospiti non si incontrano mai. Un firewall deve far passare TCP 5129 e UDP 5130. E il codice funziona sempre, se lo gridi abbastanza forte. | Todos tenéis que estar en la misma red, y no en la de invitados: los invitados nunca se ven. El cortafuegos debe dejar pasar TCP 5129 y UDP 5130. Y el código siempre funciona, si se grita bien fuerte. | 所有人要在同一个网络里，而且不能是访客网络：访客彼此见不到。防火墙要放行 TCP 5129 和 UDP 5130。号码总是管用的，只要喊得够响。
        """);

    /// <summary>
    /// Most reasons come in pairs: a key for the headline, and the same key with _HINT for the
    /// advice. Headlines have no full stop, while hints bring their own end mark, and this fits
    /// MATCH_WHY, which puts the stop between its two parts. With MATCH_FULL and its hint, it gives
    /// "All four seats are taken. Bring cocoa, then somebody may move over." Chinese uses its own
    /// full stop there, without a space. The last four rows have error messages as keys and a whole
    /// sentence as text, without a hint. Two of them share their wording, so edit both together.
    /// </summary>
    [Asset("Texts/match_ends")]
    static TextTable Ends() => new("""
        MATCH_LOST | The rope snapped | Das Seil ist gerissen | Le câble a lâché | Si è spezzata la fune | Se ha roto la cuerda | 缆绳断了
        MATCH_LOST_HINT | The others have gone quiet. Is the network still there? | Von den anderen ist nichts mehr zu hören. Ist das Netz noch da? | On n’entend plus les autres. Le réseau est encore là ? | Gli altri non si sentono più. La rete c’è ancora? | Ya no se oye a los demás. ¿Sigue ahí la red? | 听不见别人了。网络还在吗？
        MATCH_HOST_GONE | The host has gone home | Der Gastgeber ist heimgefahren | L’hôte est rentré chez lui | Chi ospitava è andato a casa | El anfitrión se ha ido a casa | 房主回家了
        MATCH_HOST_GONE_HINT | And taken the lift with them. | Und den Lift hat er mitgenommen. | Et il a emporté le télésiège. | E si è portato via la seggiovia. | Y se ha llevado el telesilla. | 还把缆车也带走了。
        MATCH_FULL | All four seats are taken | Alle vier Plätze sind besetzt | Les quatre places sont prises | I quattro posti sono occupati | Las cuatro plazas están ocupadas | 四个座位都坐满了
        MATCH_FULL_HINT | Bring cocoa, then somebody may move over. | Bring Kakao mit, dann rückt vielleicht jemand. | Apporte du chocolat, quelqu’un se poussera peut-être. | Porta della cioccolata: magari qualcuno si sposta. | Trae chocolate y quizá alguien se aparte. | 带杯可可来，也许有人会挪挪。
        MATCH_VERSION | One of you is from yesterday | Einer von euch ist von gestern | L’un de vous date d’hier | Uno di voi è di ieri | Uno de vosotros es de ayer | 你们中有一位来自昨天
        MATCH_VERSION_HINT | All of you need the same version of the game. | Ihr braucht alle dieselbe Version des Spiels. | Il vous faut la même version du jeu. | Vi serve la stessa versione del gioco. | Necesitáis todos la misma versión del juego. | 所有人的游戏版本必须相同。
        MATCH_KICKED | You are sitting there already | Du sitzt schon da | Tu es déjà assis là | Ci sei già seduto | Ya estás sentado ahí | 你已经坐在那儿了
        MATCH_KICKED_HINT | Your old connection is still sitting in your seat. It leaves in a few seconds: then try again. | Deine alte Verbindung sitzt noch auf deinem Platz. In ein paar Sekunden ist sie weg, dann klappt es. | Ton ancienne connexion est encore assise à ta place. Elle part dans quelques secondes : réessaie. | La vecchia connessione è ancora seduta al tuo posto. Tra qualche secondo se ne va: riprova. | Tu conexión anterior sigue sentada en tu sitio. Se va en unos segundos: prueba otra vez. | 你的旧连接还占着座位，过几秒就走，到时再试。
        MATCH_NO_TOKEN | No token left | Keine Marke mehr | Plus de jeton | Neanche un gettone | Ni una ficha | 没有代币了
        MATCH_NO_TOKEN_HINT | Every match costs one. There are some on every slope: come back with a few. | Jedes Match kostet eine. Auf allen Pisten liegen welche: Komm mit ein paar wieder. | Chaque match en coûte un. Il y en a sur toutes les pistes : reviens avec quelques-uns. | Ogni partita ne costa uno. Ce ne sono su tutte le piste: fanne scorta. | Cada partida cuesta una. Las hay en todas las pistas: vuelve con unas cuantas. | 每场对战要一枚，各条雪道上都有，捡几枚再来。
        MATCH_WHY | {0}. {1} | {0}. {1} | {0}. {1} | {0}. {1} | {0}. {1} | {0}。{1}
        MATCH_NOT_HOSTED | The lift is not running | Der Lift steht | Le télésiège est à l’arrêt | La seggiovia è ferma | El telesilla está parado | 缆车停着
        MATCH_NOT_HOSTED_HINT | Nobody could join you here. | Hier könnte keiner zu dir kommen. | Personne ne pourrait te rejoindre ici. | Qui nessuno potrebbe raggiungerti. | Aquí nadie podría unirse a ti. | 别人没法来找你。
        MATCH_NOT_JOINED | Nobody answers | Keiner macht auf | Personne n’ouvre | Nessuno apre | Nadie abre | 没人开门
        MATCH_NOT_JOINED_HINT | Is it the right number, and the same network? Or does the host’s firewall let nobody in? | Stimmt die Zahl, und ist es dasselbe Netz? Oder sperrt die Firewall des Gastgebers alle aus? | Bon numéro, et même réseau ? Ou le pare-feu de l’hôte ne laisse-t-il entrer personne ? | Il numero è giusto? E la rete è la stessa? O il firewall di chi ospita non fa entrare nessuno? | ¿Es ese el número, y la misma red? ¿O el cortafuegos del anfitrión no deja entrar a nadie? | 号码对吗？是同一个网络吗？还是房主的防火墙谁也不让进？
        No local address | This computer is not on any network. | Dieser Computer ist in keinem Netz. | Cet ordinateur n’est sur aucun réseau. | Questo computer non è in nessuna rete. | Este ordenador no está en ninguna red. | 这台电脑没有连上网络。
        Could not start advertising server | Nobody would hear you calling: the network refuses. | Keiner würde dich rufen hören: Das Netz will nicht. | Personne ne t’entendrait appeler : le réseau refuse. | Nessuno ti sentirebbe chiamare: la rete si rifiuta. | Nadie te oiría llamar: la red se niega. | 没人听得见你喊：网络拒绝了。
        Exception starting advertising | Nobody would hear you calling: the network refuses. | Keiner würde dich rufen hören: Das Netz will nicht. | Personne ne t’entendrait appeler : le réseau refuse. | Nessuno ti sentirebbe chiamare: la rete si rifiuta. | Nadie te oiría llamar: la red se niega. | 没人听得见你喊：网络拒绝了。
        Could not start game server | Another program is sitting on port 5129. Is the game open twice? | Auf Port 5129 sitzt schon ein anderes Programm. Ist das Spiel zweimal offen? | Un autre programme occupe le port 5129. Le jeu est ouvert deux fois ? | Un altro programma occupa la porta 5129. Il gioco è aperto due volte? | Otro programa ocupa el puerto 5129. ¿Está el juego abierto dos veces? | 5129 端口被别的程序占了。游戏开了两个吗？
        """);

    /// <summary>
    /// The rows from MATCH_RETRY to MATCH_HOLDS carry on the image that MATCH_LOST in Ends()
    /// begins: the rope has snapped, so players tie a knot, pull, and see that it holds, or they
    /// walk home. Each language tells this little story in its own words, so whoever changes the
    /// image in one table has to change it in the other, or "Tie a knot" makes no sense. The texts
    /// have no placeholders and can be shown as they are. They are also very short, between one and
    /// three words in English, and a longer translation would stand out.
    /// </summary>
    [Asset("Texts/match_played")]
    static TextTable Played() => new("""
        MATCH_FIRST | First! | Erster! | Premier ! | Primo! | ¡Primero! | 第一！
        MATCH_ONCE_MORE | Once more! | Noch mal! | On remet ça ! | Ancora una! | ¡Otra vez! | 再来一局！
        MATCH_RETRY | Tie a knot | Knoten rein | Faire un nœud | Fai un nodo | Hacer un nudo | 打个结
        MATCH_GIVE_UP | Walk home | Heimlaufen | Rentrer à pied | Torna a piedi | Volver a pie | 走回家
        MATCH_CONNECTING | Pulling … | Ziehen … | On tire… | Tira… | Tensando… | 正在拉……
        MATCH_HOLDS | It holds! | Er hält! | Ça tient ! | Tiene! | ¡Aguanta! | 接好了！
        """);

    /// <summary>
    /// The string is not interpolated, so {0} stays in the text until a name is filled in. Only
    /// MP_MISSION_IS_LOCKED and MATCH_PAUSED_BY have it, and each of their translations must keep
    /// it, or the name is lost in that language. Its place is free: the locked mission comes first
    /// in English and German, after a colon in French, Italian and Spanish, and last in Chinese.
    /// That spares the sentence from having to agree with the gender of a name. The GOAT_ keys form
    /// two series numbered from 1 to 3, each with an answer of its own per number.
    /// </summary>
    [Asset("Texts/match_room")]
    static TextTable Room() => new("""
        MP_MISSION_IS_LOCKED | {0}: none of you has it yet. | {0}: hat noch keiner von euch. | Il vous manque encore : {0}. | Vi manca ancora: {0}. | Aún os falta: {0}. | 你们还没有人拥有{0}。
        MP_NOT_ENOUGH_PLAYERS | On your own you would always win. Wait for somebody. | Allein gewinnst du immer. Warte auf jemanden. | Seul, tu gagnerais toujours. Attends quelqu’un. | Da soli si vince sempre. Aspetta qualcuno. | Sin rivales ganarías siempre. Espera a alguien. | 一个人总是赢，等等别人吧。
        MP_NOT_ALL_READY | Somebody is still looking for their gloves. | Da sucht noch einer seine Handschuhe. | Quelqu’un cherche encore ses gants. | Qualcuno cerca ancora i guanti. | Alguien aún busca los guantes. | 有人还在找手套。
        MATCH_PAUSED_BY | {0} has to tie a shoelace. | {0} muss sich den Schuh binden. | {0} refait ses lacets. | {0} si allaccia una scarpa. | {0} se está atando un zapato. | {0}要系鞋带。
        MATCH_PAUSED_ALONE | Somebody got cold waiting. The run goes on. Yours, too. | Jemandem wurde beim Warten kalt. Die Fahrt geht weiter, auch deine. | Quelqu’un a pris froid en attendant. La descente continue, la tienne aussi. | Qualcuno gelava ad aspettare. La discesa continua, anche la tua. | Alguien se enfrió esperando. La bajada sigue, también la tuya. | 有人等冷了。滑行没停，你也还在滑。
        ORVIK_TIP_BACK_HOME_DES_PVP | Go home in the middle of it? The others will notice. | Mittendrin heimgehen? Das merken die anderen. | Rentrer en plein milieu ? Les autres vont le voir. | A casa proprio adesso? Gli altri se ne accorgono. | ¿A casa ahora mismo? Los demás lo notarán. | 半路回家？别人会发现的。
        GOAT_KNOCK_1 | Knock louder. | Klopf lauter. | Frappe plus fort. | Bussa più forte. | Llama más fuerte. | 敲大声点。
        GOAT_KNOCK_2 | Perhaps they are eating. | Vielleicht essen sie gerade. | Ils sont peut-être à table. | Forse stanno mangiando. | Quizá están comiendo. | 他们也许在吃饭。
        GOAT_KNOCK_3 | I would pretend to be out, too. | Ich würde auch so tun, als wär ich weg. | Moi aussi, je ferais la morte. | Anch’io fingerei di non esserci. | Yo también fingiría no estar. | 换我也装不在家。
        GOAT_POKES_1 | They felt it the first time. | Das hat man schon beim ersten Mal gemerkt. | On l’avait senti la première fois. | L’avevano sentito già la prima volta. | Ya lo notaron a la primera. | 第一下人家就感觉到了。
        GOAT_POKES_2 | Sit on your hands. | Setz dich auf deine Hände. | Assieds-toi sur tes mains. | Siediti sulle mani. | Siéntate encima de las manos. | 把手压在屁股底下。
        GOAT_POKES_3 | That is a person, not a doorbell. | Das ist ein Mensch und keine Klingel. | C’est quelqu’un, pas une sonnette. | È una persona, non un campanello. | Es una persona, no un timbre. | 那是人，不是门铃。
        """);
}
