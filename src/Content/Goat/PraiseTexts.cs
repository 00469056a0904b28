/*
 * Picks the goat's line for a goal that has been reached, and holds the texts it picks from. For
 * turns the goal's description into one or two terms, asks Localisation whether they exist, and
 * puts the first that fits into a CommentMessage; the message carries the term, not the wording.
 * The other methods build the tables, one with general and shared lines and one for each place,
 * and For reaches none of them directly. The spelling of a term is therefore the only link between
 * a goal and its joke: a misspelt row still compiles, and the goal falls back to a general line.
 * No state is kept between calls.
 */
namespace Vornhale.Content;

/// <summary>
/// What the goat says when a goal is reached. The term of a line is that of the goal's description, with _DONE at the end. For a goal without a line of its
/// own, he uses one of the general ones.
/// </summary>
static class PraiseTexts
{
    /// <summary>
    /// Has to equal the number of GOAT_DONE rows in General, which are numbered from 1 without a
    /// gap. The remainder of a length divided by 3 is 0, 1 or 2, and adding 1 gives the suffixes 1
    /// to 3. If this became 4 with no new row, a goal name of three characters would ask for
    /// GOAT_DONE_4, a term the table does not have. Fewer would leave the last row out of reach.
    /// Any change here also deals the general lines out anew, since the same length then leaves
    /// another remainder.
    /// </summary>
    const int GeneralLines = 3;

    /// <summary>
    /// Always returns the same line for the same goal. If many goals share a description, there is a second line, which about half of them use.
    /// </summary>
    public static CommentMessage For(string goal, string description)
    {
        // Both terms come from the description, not from the goal's name, so goals with the same
        // description share the same one or two candidates. CHAL_BOARD_RIDE, for example, gives
        // CHAL_BOARD_RIDE_DONE and CHAL_BOARD_RIDE_DONE_2. The second is built on the first, so
        // _DONE has to come before _2 in the tables as well. A null description counts as empty
        // text when strings are joined: it throws nothing here and simply leads to the term _DONE.
        // The goal's name must not be null, because its length is read below.
        string own = description + "_DONE", other = own + "_2";
        // The length of the goal's name decides, which needs no random number and no memory, so
        // the choice survives a restart. An even length tries the second line first and drops to
        // the first if there is none; an odd length goes straight to the first. Without either,
        // the length picks a general line: 7 characters give 7 % 3 + 1 = 2, so GOAT_DONE_2, and an
        // empty name gives GOAT_DONE_1. Odd and even lengths can both reach all three general
        // lines. Renaming a goal to another length may change what is said, and two names of equal
        // length with one description get the same line.
        return new()
        {
            text = goal.Length % 2 == 0 && Localisation.TryGet(other, out _) ? other
                : Localisation.TryGet(own, out _) ? own : "GOAT_DONE_" + (goal.Length % GeneralLines + 1),
            expression = CommentExpression.Blank_Half
        };
    }

    /// <summary>
    /// Holds the fallback lines and those for descriptions that several goals may share, which is
    /// why only this table has _DONE_2 rows. A row is the term and then six texts, split by bars:
    /// English, German, French, Italian, Spanish, Chinese. The order of the columns is the only
    /// sign of the language, so a new text must go into its own column, and a bar cannot be part of
    /// a wording. In the raw string literal a backslash is an ordinary character, and the
    /// indentation of the closing quotes is cut from each row; a row indented less than that does
    /// not compile.
    /// </summary>
    [Asset("Texts/praise")]
    static TextTable General() => new("""
        GOAT_DONE_1 | Done. You may look pleased. | Geschafft. Du darfst zufrieden gucken. | C’est fait. Tu peux avoir l’air content. | Fatto. Puoi anche sorridere. | Hecho. Puedes poner cara de contento. | 搞定，可以得意一下。
        GOAT_DONE_2 | I will write it down. In pencil. | Ich schreib es auf. Mit Bleistift. | Je le note. Au crayon. | Me lo segno. A matita. | Lo apunto. A lápiz. | 我记下了，用铅笔。
        GOAT_DONE_3 | One more star. One less excuse. | Ein Stern mehr. Eine Ausrede weniger. | Une étoile de plus. Une excuse de moins. | Una stella in più. Una scusa in meno. | Una estrella más. Una excusa menos. | 多一颗星，少一个借口。
        CHAL_COSTUME_TRICKS_DONE | It was the outfit. But you were in it. | Das war das Kostüm. Aber du warst drin. | C’est la tenue. Mais tu étais dedans. | Merito del vestito. Ma dentro c’eri tu. | Ha sido el traje. Pero tú ibas dentro. | 功劳是衣服的，不过你在里面。
        CHAL_COSTUME_TRICKS_DONE_2 | The buttons held. I had money on it. | Die Knöpfe haben gehalten. Ich hatte gewettet. | Les boutons ont tenu. J’avais parié. | I bottoni hanno tenuto. Avevo scommesso. | Los botones han aguantado. Yo había apostado. | 扣子没掉，我还下了注呢。
        CHAL_COSTUME_RIDE_DONE | All that way, and not one seam split. | So weit, und keine Naht ist gerissen. | Tout ce chemin, et pas une couture de lâchée. | Tanta strada, e nemmeno una cucitura saltata. | Tanto camino, y ni una costura rota. | 这么远，一条缝都没开线。
        CHAL_COSTUME_RIDE_DONE_2 | Now it needs a wash. So do you. | Jetzt muss es in die Wäsche. Du auch. | Maintenant, il faut le laver. Toi aussi. | Ora va lavato. Anche tu. | Ahora hay que lavarlo. Y a ti también. | 衣服该洗了，你也是。
        CHAL_BOARD_TRICKS_DONE | I would have dropped it. | Mir wär das runtergefallen. | Moi, je l’aurais lâché. | A me cadrebbe di zampa. | A mí se me habría caído. | 换我早就掉了。
        CHAL_BOARD_TRICKS_DONE_2 | It was built for one of those. At most. | Gebaut für einen davon. Höchstens. | C’était conçu pour une seule. Au plus. | Doveva reggerne uno. Al massimo. | Estaba hecho para uno. Como mucho. | 它本来最多只能做一个。
        CHAL_BOARD_RIDE_DONE | Give it some wax. It has earned it. | Etwas Wachs drauf. Das ist verdient. | Un peu de fart. C’est mérité. | Un po’ di sciolina. Se l’è meritata. | Ponle cera. Se la ha ganado. | 给它打点蜡，应得的。
        CHAL_BOARD_RIDE_DONE_2 | The shop said it would last a week. | Im Laden hieß es, das hält eine Woche. | Au magasin, on m’avait dit une semaine. | In negozio dicevano che durava una settimana. | En la tienda dijeron que duraría una semana. | 店里说它只能撑一周。
        """);

    /// <summary>
    /// Goals whose description starts with CHAL_MIS_MAIN_FROSTPEAKS find their lines here. The
    /// description CHAL_MIS_MAIN_FROSTPEAKS_BALL becomes CHAL_MIS_MAIN_FROSTPEAKS_BALL_DONE, the
    /// last row. There are no _DONE_2 rows, so a goal with a name of even length looks for one in
    /// vain and then takes the same line as an odd one. Adding such a row would at once move the
    /// goals with even lengths over to it. Some wordings work only beside their goal: "Your best
    /// ride so far" is dry because it belongs to HANDSOFF, so a line must not be moved to another
    /// term without reading it again.
    /// </summary>
    [Asset("Texts/praise_frost_peaks")]
    static TextTable FrostPeaks() => new("""
        CHAL_MIS_MAIN_FROSTPEAKS_RIDE_DONE | Half a kilometre. The bus takes a minute. | Ein halber Kilometer. Der Bus braucht eine Minute. | Un demi-kilomètre. Le bus met une minute. | Mezzo chilometro. L’autobus ci mette un minuto. | Medio kilómetro. El autobús tarda un minuto. | 半公里，坐车只要一分钟。
        CHAL_MIS_MAIN_FROSTPEAKS_BACKFLIP_DONE | Once round. The mountain is still there. | Einmal rum. Der Berg steht noch. | Un tour complet. La montagne n’a pas bougé. | Un giro intero. La montagna è ancora lì. | Una vuelta entera. La montaña sigue ahí. | 转了一圈，山还在。
        CHAL_MIS_MAIN_FROSTPEAKS_HATS_DONE | So many hats. One head. | So viele Hüte. Ein Kopf. | Tant de chapeaux. Une seule tête. | Tanti cappelli. Una testa sola. | Tantos sombreros. Una sola cabeza. | 帽子这么多，头只有一个。
        CHAL_MIS_MAIN_FROSTPEAKS_PENGUIN_DONE | He says you owe him a fish. | Er sagt, du schuldest ihm einen Fisch. | Il dit que tu lui dois un poisson. | Dice che gli devi un pesce. | Dice que le debes un pescado. | 它说你欠它一条鱼。
        CHAL_MIS_MAIN_FROSTPEAKS_TRICKS_DONE | Gravity did most of it. | Das meiste war die Schwerkraft. | La gravité a fait le plus gros. | Il grosso l’ha fatto la gravità. | Casi todo lo ha hecho la gravedad. | 主要是重力的功劳。
        CHAL_MIS_MAIN_FROSTPEAKS_HIGH_DONE | Lovely view. You had your eyes shut. | Schöne Aussicht. Du hattest die Augen zu. | Belle vue. Tu avais les yeux fermés. | Bella vista. Avevi gli occhi chiusi. | Bonitas vistas. Ibas con los ojos cerrados. | 风景不错，可你闭着眼。
        CHAL_MIS_MAIN_FROSTPEAKS_HANDSOFF_DONE | Your best ride so far. | Bisher deine beste Fahrt. | Ta meilleure descente à ce jour. | La tua discesa migliore, finora. | Tu mejor bajada hasta ahora. | 这是你目前滑得最好的一次。
        CHAL_MIS_MAIN_FROSTPEAKS_SKI_DONE | On your own feet. I shall tell your mother. | Auf eigenen Füßen. Das sag ich deiner Mutter. | Sur tes propres pieds. Je le dirai à ta mère. | Con le tue gambe. Lo dirò a tua madre. | Por tu propio pie. Se lo diré a tu madre. | 全靠自己的脚，我要告诉你妈。
        CHAL_MIS_MAIN_FROSTPEAKS_ROPES_DONE | Most people hang up washing there. | Andere hängen da Wäsche auf. | D’habitude, on y étend du linge. | Di solito ci si stende il bucato. | La gente suele tender ahí la ropa. | 别人都在那儿晾衣服。
        CHAL_MIS_MAIN_FROSTPEAKS_SMASHROCKS_DONE | Those had just been sorted by size. | Die waren gerade nach Größe sortiert. | On venait de les trier par taille. | Erano appena state ordinate per grandezza. | Acababan de ordenarlas por tamaño. | 刚按大小排好的。
        CHAL_MIS_MAIN_FROSTPEAKS_CATCHPENGUININAIR_DONE | Now he tells everybody that he can fly. | Jetzt erzählt er allen, dass er fliegen kann. | Maintenant, il raconte qu’il sait voler. | Ora racconta a tutti che sa volare. | Ahora va diciendo que sabe volar. | 现在它逢人就说自己会飞。
        CHAL_MIS_MAIN_FROSTPEAKS_RUNSLIDEYETI_DONE | The roof was insured. The yeti was not. | Das Dach war versichert. Der Yeti nicht. | Le toit était assuré. Pas le yéti. | Il tetto era assicurato. Lo yeti no. | El tejado tenía seguro. El yeti, no. | 屋顶有保险，雪怪没有。
        CHAL_MIS_MAIN_FROSTPEAKS_REINDEER_DONE | Somebody will miss them in December. | Im Dezember wird sie jemand vermissen. | Ils vont manquer à quelqu’un en décembre. | A dicembre qualcuno le cercherà. | En diciembre alguien los echará de menos. | 到十二月会有人找它们的。
        CHAL_MIS_MAIN_FROSTPEAKS_AVALANCHE_DONE | Public transport at last. | Endlich öffentlicher Nahverkehr. | Enfin des transports en commun. | Finalmente i mezzi pubblici. | Por fin, transporte público. | 山上终于通公交了。
        CHAL_MIS_MAIN_FROSTPEAKS_BALL_DONE | Now it only wants a carrot. | Jetzt fehlt nur noch die Karotte. | Il ne manque que la carotte. | Manca solo la carota. | Solo falta la zanahoria. | 就差一根胡萝卜了。
        """);

    /// <summary>
    /// ROPES stands here and among the Frost Peaks lines, with a different joke in each; the place
    /// inside the term is what keeps them apart, so it may not be shortened away. Several lines
    /// leave out the noun they speak of. LINE says only "none", and the German, French, Italian and
    /// Spanish texts use a feminine form for it, so these have to be read again if the thing to
    /// collect in that goal changes. BOWL uses what players of each country shout, such as
    /// "Strike", "Alle neune" or "Pleno", and should not be translated word for word.
    /// </summary>
    [Asset("Texts/praise_fossil_valley")]
    static TextTable FossilValley() => new("""
        CHAL_MIS_MAIN_FOSSILVALLEY_LINE_DONE | And none for the goat. | Und keine für die Ziege. | Et pas une pour la chèvre. | E neanche una per la capra. | Y ni una para la cabra. | 一枚都没给山羊留。
        CHAL_MIS_MAIN_FOSSILVALLEY_HORNBACK_DONE | It takes you for a bird. Do not explain. | Er hält dich für einen Vogel. Lass ihn. | Il te prend pour un oiseau. Laisse-le croire. | Ti scambia per un uccellino. Non dirgli niente. | Te toma por un pájaro. No se lo expliques. | 它以为你是只鸟，别解释。
        CHAL_MIS_MAIN_FOSSILVALLEY_FLAPPERS_DONE | They sleep better without you. | Ohne dich schlafen die besser. | Sans toi, ils dorment mieux. | Senza di te dormono meglio. | Sin ti duermen mejor. | 没有你，它们睡得更香。
        CHAL_MIS_MAIN_FOSSILVALLEY_JUMPS_DONE | Gravity has asked for a day off. | Die Schwerkraft hat Urlaub beantragt. | La gravité a posé un congé. | La gravità ha chiesto le ferie. | La gravedad ha pedido vacaciones. | 重力申请休假了。
        CHAL_MIS_MAIN_FOSSILVALLEY_DRUMS_DONE | The neighbours have complained. They are extinct. | Die Nachbarn beschweren sich. Dabei sind die ausgestorben. | Les voisins se plaignent. L’espèce est éteinte. | I vicini protestano. E sono estinti. | Los vecinos se quejan. Y están extinguidos. | 邻居投诉了，虽说早灭绝了。
        CHAL_MIS_MAIN_FOSSILVALLEY_BOWL_DONE | Strike. They only came to watch. | Alle neune. Die wollten nur zugucken. | Carton plein. Ils venaient juste regarder. | Strike. Erano lì solo a guardare. | Pleno. Solo venían a mirar. | 全中，它们只是来看热闹的。
        CHAL_MIS_MAIN_FOSSILVALLEY_BIRDS_DONE | They had that rope booked until noon. | Die hatten das Seil bis Mittag gebucht. | Ils avaient la corde jusqu’à midi. | Avevano prenotato la corda fino a mezzogiorno. | Tenían la cuerda reservada hasta mediodía. | 那根绳子它们订到中午呢。
        CHAL_MIS_MAIN_FOSSILVALLEY_GLIDE_DONE | You smell of toast. | Du riechst nach Toast. | Tu sens le pain grillé. | Sai di pane tostato. | Hueles a tostada. | 你闻起来像烤面包。
        CHAL_MIS_MAIN_FOSSILVALLEY_RIBS_DONE | He was not using them any more. | Er braucht sie ja nicht mehr. | Il ne s’en servait plus. | Tanto non gli servivano più. | Total, ya no los usaba. | 反正它也用不着了。
        CHAL_MIS_MAIN_FOSSILVALLEY_THIEF_DONE | That makes you an accomplice. | Damit bist du Komplize. | Te voilà complice. | Adesso sei suo complice. | Eso te convierte en cómplice. | 这下你成同伙了。
        CHAL_MIS_MAIN_FOSSILVALLEY_FLIGHT_DONE | It charges by the wingbeat. | Er rechnet nach Flügelschlägen ab. | Il facture au coup d’aile. | Si fa pagare a battito d’ala. | Cobra por aletazo. | 它按扇翅膀的次数收费。
        CHAL_MIS_MAIN_FOSSILVALLEY_TRANSFER_DONE | Two changes, no delay. Unheard of. | Zweimal umgestiegen, pünktlich. Unerhört. | Deux correspondances, aucun retard. Du jamais vu. | Due cambi, nessun ritardo. Mai visto. | Dos transbordos y sin retraso. Inaudito. | 换乘两次还没晚点，闻所未闻。
        CHAL_MIS_MAIN_FOSSILVALLEY_FIRES_DONE | Somebody was cooking on those. | Auf denen stand das Essen. | Quelqu’un y faisait la cuisine. | Qualcuno ci stava cucinando. | Alguien estaba cocinando ahí. | 有人正在上面做饭呢。
        CHAL_MIS_MAIN_FOSSILVALLEY_RODEO_DONE | He has a name for you now. It is not a nice one. | Er hat jetzt einen Namen für dich. Keinen netten. | Il t’a trouvé un surnom. Pas très gentil. | Ora ha un nome per te. Non è carino. | Ya te ha puesto nombre. No es bonito. | 它给你起了外号，不太好听。
        CHAL_MIS_MAIN_FOSSILVALLEY_ROPES_DONE | That was the way home. | Das war der Heimweg. | C’était le chemin du retour. | Era la strada di casa. | Era el camino a casa. | 那可是回家的路。
        """);

    /// <summary>
    /// MINE, MINECART and MINER begin alike but are three separate goals. For joins the whole
    /// description with its ending and does not search for a beginning, so each needs its own full
    /// row, and none can stand in for another. The texts may differ where a language needs more
    /// help: the nine points of SHOW are "neuf sur dix" in French, which names the scale, while the
    /// others give only the number. What the joke rests on stays the same throughout, such as
    /// Thursday in MINECART and the open arms in NOCACTUS, so change such a detail in all six
    /// columns together.
    /// </summary>
    [Asset("Texts/praise_storm_canyon")]
    static TextTable StormCanyon() => new("""
        CHAL_MIS_MAIN_STORMCANYON_SALOON_DONE | And you ordered nothing. | Und nichts bestellt. | Et sans rien commander. | E senza ordinare niente. | Y sin pedir nada. | 你什么都没点。
        CHAL_MIS_MAIN_STORMCANYON_MINECART_DONE | The next one leaves on Thursday. | Die nächste fährt am Donnerstag. | Le prochain part jeudi. | Il prossimo parte giovedì. | La próxima sale el jueves. | 下一班星期四发车。
        CHAL_MIS_MAIN_STORMCANYON_FENCES_DONE | The horses took notes. | Die Pferde haben mitgeschrieben. | Les chevaux ont pris des notes. | I cavalli hanno preso appunti. | Los caballos han tomado apuntes. | 马都在做笔记。
        CHAL_MIS_MAIN_STORMCANYON_MINE_DONE | There is something black on your nose. | Du hast da was Schwarzes auf der Nase. | Tu as du noir sur le nez. | Hai del nero sul naso. | Tienes algo negro en la nariz. | 你鼻子上黑了一块。
        CHAL_MIS_MAIN_STORMCANYON_FALLS_DONE | I knew you could do it. | Ich wusste, dass du das kannst. | Je savais que tu en étais capable. | Sapevo che ce l’avresti fatta. | Sabía que podías. | 我就知道你行。
        CHAL_MIS_MAIN_STORMCANYON_GATES_DONE | Now the cows know the way out. | Jetzt kennen die Kühe den Weg raus. | Les vaches connaissent la sortie, maintenant. | Adesso le mucche sanno da dove uscire. | Ahora las vacas saben por dónde salir. | 现在牛都知道怎么出去了。
        CHAL_MIS_MAIN_STORMCANYON_PASTHORSES_DONE | They are a little offended. | Sie sind ein bisschen gekränkt. | Ils sont un peu vexés. | Ci sono rimasti un po’ male. | Están un poco dolidos. | 它们有点伤心。
        CHAL_MIS_MAIN_STORMCANYON_POWER_DONE | You could light a whole village. | Mit dir könnte man ein Dorf beleuchten. | On pourrait éclairer un village avec toi. | Con te si illumina un paese. | Contigo se alumbra un pueblo. | 你都能给一个村子供电了。
        CHAL_MIS_MAIN_STORMCANYON_NOCACTUS_DONE | And they had their arms wide open. | Dabei hatten sie die Arme schon offen. | Ils avaient pourtant les bras ouverts. | E dire che ti aspettavano a braccia aperte. | Y eso que te esperaban con los brazos abiertos. | 人家都张开双臂了。
        CHAL_MIS_MAIN_STORMCANYON_GETUP_DONE | You stood up. On nothing. | Aufgestanden. Auf nichts. | Debout. Sur rien. | In piedi. Sul nulla. | De pie. Sobre nada. | 站起来了，脚下什么都没有。
        CHAL_MIS_MAIN_STORMCANYON_EAGLE_DONE | It is asking about your luggage. | Er fragt nach deinem Gepäck. | Il demande où sont tes bagages. | Chiede dei tuoi bagagli. | Pregunta por tu equipaje. | 它在问你的行李。
        CHAL_MIS_MAIN_STORMCANYON_PYLONS_DONE | Your hair is looking at me. | Deine Haare schauen mich an. | Tes cheveux me regardent. | I tuoi capelli mi fissano. | Tu pelo me está mirando. | 你的头发在看我。
        CHAL_MIS_MAIN_STORMCANYON_SHOW_DONE | The fence gives you a nine. | Der Zaun gibt dir neun Punkte. | La clôture te met neuf sur dix. | Lo steccato ti dà un nove. | La valla te pone un nueve. | 栅栏给你打九分。
        CHAL_MIS_MAIN_STORMCANYON_POST_DONE | The horse wants half of the star. | Das Pferd will den halben Stern. | Le cheval réclame la moitié de l’étoile. | Il cavallo vuole mezza stella. | El caballo quiere media estrella. | 马说，星星要分它一半。
        CHAL_MIS_MAIN_STORMCANYON_MINER_DONE | You ought to pay rent in there. | Du solltest da drin Miete zahlen. | Tu devrais y payer un loyer. | Lì dentro dovresti pagare l’affitto. | Deberías pagar alquiler ahí dentro. | 你该在里面交房租了。
        """);

    /// <summary>
    /// Two pairs build on each other and should be edited side by side: PACK and WHOLEPACK, GHOST
    /// and GHOSTPHOTO. OWLS and QUIET are opposites, the first about owls that were disturbed and
    /// the second about owls that noticed nothing, so swapping their texts would contradict the
    /// goal. The Chinese column says openly what others only hint at: in EATEN it is your taste
    /// that gets better, and in STUCK he eats the feet first. That is wanted, as each language may
    /// find its own way to the point, but the eight hundred years of TOWERS are the same in all of
    /// them.
    /// </summary>
    [Asset("Texts/praise_beast_mountain")]
    static TextTable BeastMountain() => new("""
        CHAL_MIS_MAIN_BEASTMOUNTAIN_WOLF_DONE | He tells the pack that he carried you off. | Dem Rudel erzählt er, er hat dich entführt. | À la meute, il dira qu’il t’a enlevé. | Al branco dirà di averti rapito. | A la manada le dirá que te raptó. | 它会跟狼群说是它把你叼走的。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_EATEN_DONE | He says that you are getting better. | Er sagt, du wirst immer besser. | Il trouve que tu t’améliores. | Dice che stai migliorando. | Dice que vas mejorando. | 它说你的味道越来越好了。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_OWLS_DONE | They work nights, you know. | Die haben Nachtschicht. | Elles travaillent de nuit, tu sais. | Fanno il turno di notte, sai. | Trabajan de noche, ¿sabes? | 人家上的是夜班。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GRAVES_DONE | The tenants are awake. | Die Mieter sind jetzt wach. | Les locataires sont réveillés. | Gli inquilini sono svegli. | Los inquilinos se han despertado. | 住户们都醒了。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_MUD_DONE | Good for the skin. | Gut für die Haut. | Excellent pour la peau. | Fa bene alla pelle. | Es bueno para el cutis. | 对皮肤好。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOST_DONE | He only wants to know the time. | Er will nur wissen, wie spät es ist. | Il veut juste savoir l’heure. | Vuole solo sapere che ore sono. | Solo quiere saber qué hora es. | 它只是想问几点了。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_PACK_DONE | The last one had just sat down. | Der letzte hatte sich gerade hingesetzt. | Le dernier venait de s’asseoir. | L’ultimo si era appena seduto. | El último acababa de sentarse. | 最后那只刚坐下。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_TOWERS_DONE | They had stood for eight hundred years. | Achthundert Jahre standen die. | Elles tenaient depuis huit cents ans. | Erano in piedi da ottocento anni. | Llevaban ochocientos años en pie. | 它们立了八百年。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_TUMBLE_DONE | And the scarf is still in place. | Und der Schal sitzt noch. | Et l’écharpe tient toujours. | E la sciarpa è ancora a posto. | Y la bufanda, en su sitio. | 围巾居然还好好的。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOSTPHOTO_DONE | He blinked. | Er hat geblinzelt. | Il a cligné des yeux. | Ha chiuso gli occhi. | Ha salido con los ojos cerrados. | 它眨眼了。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_BURNING_DONE | They have never had warm paws before. | So warme Pfoten hatten die noch nie. | Ils n’avaient jamais eu les pattes au chaud. | Mai avute le zampe così calde. | Nunca habían tenido las patas tan calentitas. | 它们的爪子从没这么暖和过。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_STUCK_DONE | Feet first. He has manners. | Füße zuerst. Er hat Manieren. | Les pieds d’abord. Il a des manières. | Prima i piedi. Ha buone maniere. | Primero los pies. Tiene modales. | 先吃脚，还挺讲究。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_QUIET_DONE | No owl noticed. I nearly dozed off, too. | Keine Eule hat es gemerkt. Ich bin auch fast eingeschlafen. | Aucune chouette n’a bronché. J’ai failli m’endormir aussi. | Nessun gufo se n’è accorto. Quasi dormivo anch’io. | Ningún búho se ha enterado. Casi me duermo yo. | 猫头鹰没醒，我也差点睡着。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_WHOLEPACK_DONE | You lead them now. They want dinner. | Du führst sie jetzt an. Sie wollen Abendessen. | Te voilà chef de meute. Ils veulent dîner. | Il capobranco sei tu. Vogliono la cena. | Ahora mandas tú. Quieren cenar. | 你现在是头狼了，它们要开饭。
        """);

    /// <summary>
    /// BUS and FULLBUS speak like a driver to a crowd, so French and Spanish use the polite or
    /// plural form there ("Avancez", "Pasen"), although the goat is otherwise on familiar terms
    /// with the player. Making them match the rest would lose the joke. BACKFLIPS has an S that the
    /// BACKFLIP of Frost Peaks lacks; the ending has to follow the goal's description letter by
    /// letter, or the lookup fails and a general line is used. CHANNELS and MANYCHANNELS, like
    /// FREEZE and FROZENFLIGHT, are goals of their own with a joke each, not two lines for one
    /// goal.
    /// </summary>
    [Asset("Texts/praise_north_pole")]
    static TextTable NorthPole() => new("""
        CHAL_MIS_MAIN_NORTHPOLE_WALRUS_DONE | A sofa with opinions. | Ein Sofa mit eigener Meinung. | Un canapé qui a des opinions. | Un divano con le sue opinioni. | Un sofá con opinión propia. | 一张有主见的沙发。
        CHAL_MIS_MAIN_NORTHPOLE_CHANNELS_DONE | Dry feet. Almost a pity. | Trockene Füße. Fast schade. | Les pieds au sec. Presque dommage. | Piedi asciutti. Quasi un peccato. | Pies secos. Casi una pena. | 脚是干的，有点可惜。
        CHAL_MIS_MAIN_NORTHPOLE_COINS_DONE | Count them again. I will wait. | Zähl noch mal nach. Ich warte. | Recompte-les. J’attends. | Contale di nuovo. Aspetto. | Cuéntalas otra vez. Yo espero. | 再数一遍，我等着。
        CHAL_MIS_MAIN_NORTHPOLE_FREEZE_DONE | He will keep until spring. | Hält sich bis zum Frühling. | Se conserve jusqu’au printemps. | Si conserva fino a primavera. | Se conserva hasta la primavera. | 能保鲜到春天。
        CHAL_MIS_MAIN_NORTHPOLE_DIVE_DONE | My mug must still be down there. | Da unten muss noch mein Becher liegen. | Ma tasse doit encore être au fond. | Laggiù dev’esserci ancora la mia tazza. | Mi taza debe de seguir ahí abajo. | 我的杯子应该还在下面。
        CHAL_MIS_MAIN_NORTHPOLE_DISMOUNT_DONE | None of them has written since. | Geschrieben hat seitdem keines. | Aucun n’a écrit depuis. | Nessuno si è più fatto vivo. | Ninguna ha vuelto a escribir. | 后来它们一封信也没写。
        CHAL_MIS_MAIN_NORTHPOLE_BUS_DONE | Move along inside, please. | Bitte nach hinten durchgehen. | Avancez vers le fond, merci. | Avanti, c’è posto. | Pasen al fondo, por favor. | 请往里走。
        CHAL_MIS_MAIN_NORTHPOLE_LOST_DONE | We shall put up posters. | Wir hängen Zettel auf. | On va coller des affiches. | Metteremo dei manifesti. | Pondremos carteles. | 我们去贴启事吧。
        CHAL_MIS_MAIN_NORTHPOLE_ICEBLOCK_DONE | Tidier than when you steer. | Sauberer, als wenn du lenkst. | Plus propre que quand tu conduis. | Più pulito di quando guidi tu. | Más fino que cuando conduces tú. | 比你自己掌舵稳多了。
        CHAL_MIS_MAIN_NORTHPOLE_BACKFLIPS_DONE | I get dizzy just watching. | Mir wird schon vom Zugucken schlecht. | J’ai le tournis rien qu’à regarder. | Mi gira la testa solo a guardare. | Me mareo solo de mirar. | 我光看着都晕。
        CHAL_MIS_MAIN_NORTHPOLE_POOR_DONE | Money is not everything. You are the proof. | Geld ist nicht alles. Du bist der Beweis. | L’argent n’est pas tout. Tu en es la preuve. | I soldi non sono tutto. Ne sei la prova. | El dinero no lo es todo. Eres la prueba. | 钱不是一切，你就是证明。
        CHAL_MIS_MAIN_NORTHPOLE_FULLBUS_DONE | Standing room only. | Nur noch Stehplätze. | Complet. Même debout. | Solo posti in piedi. | Solo quedan plazas de pie. | 只剩站票了。
        CHAL_MIS_MAIN_NORTHPOLE_FROZENFLIGHT_DONE | Somebody will want that in their drink. | Den will gleich jemand im Glas haben. | Quelqu’un le voudra dans son verre. | Qualcuno lo vorrà nel bicchiere. | Alguien lo querrá en su vaso. | 会有人想拿你冰饮料。
        CHAL_MIS_MAIN_NORTHPOLE_MANYCHANNELS_DONE | There is a ferry, by the way. | Es gibt übrigens eine Fähre. | Il y a un ferry, au fait. | Comunque c’è il traghetto. | Por cierto, hay un ferri. | 对了，其实有渡轮。
        """);

    /// <summary>
    /// The same rule for the terms holds here, and it shows what a slip costs: with the row for
    /// CHAL_MIS_MAIN_MOON_FLIPS misspelt, a goal with a name of 9 characters would get 9 % 3 + 1 =
    /// 1, so GOAT_DONE_1, with no error to point at the typing mistake. FLIPS and EARLYFLIPS are
    /// easily mixed up, as are BUGGY, BUGGYTRICKS and BURNINGBUGGY. TRANSFER also exists in Fossil
    /// Valley, where the joke is about changing trains; here it is about an engine left running.
    /// IGNITE is longer in Chinese, which adds what the goat does not want to be asked about.
    /// </summary>
    [Asset("Texts/praise_moon")]
    static TextTable Moon() => new("""
        CHAL_MIS_MAIN_MOON_TRICKS_DONE | Nobody saw it. There is nobody here. | Hat keiner gesehen. Hier ist ja keiner. | Personne n’a rien vu. Il n’y a personne. | Non l’ha visto nessuno. Qui non c’è nessuno. | No lo ha visto nadie. Aquí no hay nadie. | 没人看见，这儿本来就没人。
        CHAL_MIS_MAIN_MOON_BUGGY_DONE | Parked since 1971. Nobody will mind. | Seit 1971 geparkt. Merkt keiner. | Garé depuis 1971. Personne ne dira rien. | Parcheggiato dal 1971. Nessuno protesta. | Aparcado desde 1971. Nadie se enfadará. | 从 1971 年停到现在，没人介意。
        CHAL_MIS_MAIN_MOON_HIGH_DONE | I can see my house. The blue one. | Ich sehe mein Haus. Das blaue da. | Je vois ma maison. La bleue, là-bas. | Vedo casa mia. Quella blu. | Veo mi casa. La azul. | 我看见我家了，蓝色那个。
        CHAL_MIS_MAIN_MOON_IGNITE_DONE | There is no air. Do not ask me. | Hier gibt es keine Luft. Frag mich nicht. | Il n’y a pas d’air. Ne me demande rien. | Qui non c’è aria. Non chiedere a me. | Aquí no hay aire. A mí no me preguntes. | 这儿没有空气，别问我怎么烧起来的。
        CHAL_MIS_MAIN_MOON_ASTRONAUTS_DONE | They only wanted to ask the way. | Die wollten nur nach dem Weg fragen. | Ils voulaient juste demander leur chemin. | Volevano solo chiedere la strada. | Solo querían preguntar el camino. | 他们只是想问路。
        CHAL_MIS_MAIN_MOON_PHOTO_DONE | Your thumb is in it. | Da ist dein Daumen drauf. | On voit ton pouce. | C’è dentro il tuo pollice. | Sale tu pulgar. | 拍到你的拇指了。
        CHAL_MIS_MAIN_MOON_FLIPS_DONE | Houston has stopped counting. | Houston zählt nicht mehr mit. | Houston ne compte plus. | Houston ha smesso di contare. | Houston ha dejado de contar. | 休斯敦已经不数了。
        CHAL_MIS_MAIN_MOON_UPSIDEDOWN_DONE | Just hang it upside down. | Häng es einfach andersrum auf. | Accroche-la dans l’autre sens. | Appendila al contrario. | Cuélgala al revés. | 挂的时候倒过来就行。
        CHAL_MIS_MAIN_MOON_BUGGYTRICKS_DONE | The rental people have called. Twice. | Der Autoverleih hat angerufen. Zweimal. | Le loueur a appelé. Deux fois. | Ha chiamato l’autonoleggio. Due volte. | Han llamado de la agencia de alquiler. Dos veces. | 租车公司来过电话，两次。
        CHAL_MIS_MAIN_MOON_TRANSFER_DONE | You left the engine running. | Du hast den Motor laufen lassen. | Tu as laissé le moteur tourner. | Hai lasciato il motore acceso. | Te has dejado el motor en marcha. | 你忘了熄火。
        CHAL_MIS_MAIN_MOON_BURNINGBUGGY_DONE | So the heating works. | Die Heizung geht also. | Donc le chauffage marche. | Allora il riscaldamento funziona. | Pues la calefacción funciona. | 看来暖气是好的。
        CHAL_MIS_MAIN_MOON_FLIGHT_DONE | Others would call that an orbit. | Andere nennen das eine Umlaufbahn. | D’autres appelleraient ça une orbite. | Altri la chiamerebbero orbita. | Otros lo llamarían órbita. | 别人管这叫绕月飞行。
        CHAL_MIS_MAIN_MOON_EARLYFLIPS_DONE | No hurry. The Moon is not leaving. | Nur keine Eile. Der Mond läuft nicht weg. | Rien ne presse. La Lune ne part pas. | Con calma. La Luna non scappa. | Sin prisa. La Luna no se va. | 别急，月亮又不会跑。
        """);
}
