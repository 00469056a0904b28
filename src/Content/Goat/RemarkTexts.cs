/*
 * Holds what the goat says during a run and on the screens around it, as tables sorted by kind of
 * occasion. A term is made of GOAT, the occasion and a number, and the numbers of an occasion
 * start at 1 and have no gaps; most occasions have three lines, a few have more. Each method
 * builds a new table from its literal when called, and its path in the Asset attribute tells the
 * tables apart. There is no choosing here and no shared state, so whoever wants a line has to name
 * its full term. The lines for reached goals, GOAT_DONE among them, belong to PraiseTexts.
 */
namespace Vornhale.Content;

/// <summary>
/// The goat's own words. Each language has jokes of its own: what counts is the occasion, not the wording. Two short lines at most, dry, and never mean.
/// </summary>
static class RemarkTexts
{
    /// <summary>
    /// These lines have to teach as well as amuse, so each must name the action on its own, in
    /// every language, for a player who may see only that one. JUMP asks for one press, FLIPHINT
    /// for a press that is held in the air, and GETUP for many quick ones; a joke that drops the
    /// verb or blurs press and hold would teach the wrong thing. POWERUP spreads its hint over
    /// three lines: where the thing is, that it should be used, and that it does not last. FLIPHINT
    /// is the lesson, while GOAT_FLIP in the Praise table is for a flip that has been done.
    /// </summary>
    [Asset("Texts/goat_lessons")]
    static TextTable Lessons() => new("""
        GOAT_JUMP_1 | Tap to jump. The rocks insist. | Drücken heißt springen. Die Felsen bestehen darauf. | Appuie pour sauter. Les rochers insistent. | Premi per saltare. Le rocce ci tengono. | Pulsa para saltar. Las rocas insisten. | 按一下就能跳。石头可不让路。
        GOAT_JUMP_2 | It is crowded down there. One tap, and you have the sky. | Unten ist es voll. Drück mal, oben ist Platz. | En bas, c’est complet. Appuie : il reste du ciel. | Giù è tutto occupato. Premi: lassù c’è posto. | Abajo está lleno. Pulsa: arriba hay sitio. | 地上太挤了。按一下，天上空着。
        GOAT_JUMP_3 | I have seen trees jump more. Press something. | Sogar Bäume springen öfter. Drück irgendwas. | Même les sapins sautent plus. Appuie donc ! | Persino gli abeti saltano di più. Premi! | Hasta los abetos saltan más. Pulsa algo. | 树都比你会跳。随便按一下吧。
        GOAT_FLIPHINT_1 | Jump, and keep holding. I dare you. | In der Luft gedrückt halten. Traust dich eh nicht. | Reste appuyé en l’air. Chiche ! | Tieni premuto in aria. Se hai coraggio. | Mantén pulsado en el aire. A que no. | 在空中按住不放。你敢吗？
        GOAT_FLIPHINT_2 | Up there, keep holding. The world turns, not you. | Im Flug gedrückt halten, dann dreht sich die Welt. | En l’air, ne lâche pas. C’est le monde qui tourne. | In volo tieni premuto. È il mondo che gira. | En el aire no sueltes. Gira el mundo, no tú. | 跳起来别松手。转的是世界。
        GOAT_FLIPHINT_3 | My grandmother did flips. Jump, then hold. | Meine Oma konnte Saltos. Springen, Taste halten. | Mamie faisait des saltos. Saute, reste appuyé. | Mia nonna faceva capriole. Salta e tieni premuto. | Mi abuela daba volteretas. Salta y no sueltes. | 我奶奶都会空翻。跳，然后按住。
        GOAT_GETUP_1 | Tap fast. It is not slowing down. | Schnell drücken. Das da hinten bremst nicht. | Tapote vite. Derrière, ça ne freine pas. | Premi a raffica. Quello dietro non frena. | Pulsa rápido. Lo de atrás no frena. | 快按！后面那个可不减速。
        GOAT_GETUP_2 | Up! Tap, tap, tap. Lie down later. | Auf, auf! Drücken! Liegen kannst du später. | Debout ! Tape, tape. Tu dormiras après. | Su! Premi, premi. Dormirai dopo. | ¡Arriba! Pulsa, pulsa. Ya dormirás. | 起来！连按！躺平以后再说。
        GOAT_GETUP_3 | Comfortable? Tap, or stay for good. | Bequem? Drücken, sonst bleibst du für immer. | Bien installé ? Tape, ou tu y restes. | Comodo? Premi, o resti lì per sempre. | ¿Cómodo? Pulsa, o ahí te quedas. | 舒服吗？不按就永远躺着吧。
        GOAT_POWERUP_1 | That thing in the corner? It does things. | Das Ding in der Ecke? Das kann was. | Le truc dans le coin ? Il sert à quelque chose. | Quella cosa nell’angolo? Fa delle cose. | ¿Eso de la esquina? Hace cosas. | 角落里那玩意儿？有用的。
        GOAT_POWERUP_2 | You carry it like a souvenir. Use it. | Das ist kein Andenken. Benutz es. | Ce n’est pas un souvenir. Sers-t’en. | Non è un souvenir. Usalo. | No es un recuerdo. Úsalo. | 那不是纪念品，用啊。
        GOAT_POWERUP_3 | It goes off, you know. | Das wird schlecht, weißt du. | Ça se périme, tu sais. | Guarda che scade. | Que caduca, ¿eh? | 那东西会过期的。
        """);

    /// <summary>
    /// For mishaps, so the tone matters most here: the goat teases but does not blame. FIRE speaks
    /// to the player, who is burning, while SINGED and FROZEN speak about somebody else, in the
    /// third person; keep that apart when adding lines, or the goat seems to address the wrong one.
    /// The three lines of an occasion all fit the same event and can stand in for each other.
    /// FIRE_3 shows how freely the texts may be adapted: over the fire there are marshmallows in
    /// English, bread on a stick in German, chestnuts in French, Italian and Spanish, and sweet
    /// potatoes in Chinese.
    /// </summary>
    [Asset("Texts/goat_woe")]
    static TextTable Woe() => new("""
        GOAT_CAUGHT_1 | It only wanted a hug. | Es wollte nur kuscheln. | C’était juste pour un câlin. | Voleva solo un abbraccio. | Solo quería un abrazo. | 它只是想抱抱你。
        GOAT_CAUGHT_2 | I would have turned left. | Ich wäre links abgebogen. | Moi, j’aurais tourné à gauche. | Io avrei girato a sinistra. | Yo habría girado a la izquierda. | 换我就左转了。
        GOAT_CAUGHT_3 | Same time tomorrow? | Morgen um die gleiche Zeit? | Demain, même heure ? | Domani alla stessa ora? | ¿Mañana a la misma hora? | 明天老时间？
        GOAT_CRASH_1 | Feet go at the bottom. | Die Füße gehören nach unten. | Les pieds, c’est en dessous. | I piedi vanno sotto. | Los pies van abajo. | 脚应该在下面。
        GOAT_CRASH_2 | The ground sends its regards. | Schöne Grüße vom Boden. | Le sol te salue bien. | Saluti dal suolo. | El suelo te manda saludos. | 地面向你问好。
        GOAT_CRASH_3 | Nobody saw. Except everybody. | Hat keiner gesehen. Außer allen. | Personne n’a rien vu. Sauf tout le monde. | Non l’ha visto nessuno. Tranne tutti. | No lo ha visto nadie. Solo todos. | 没人看见。除了所有人。
        GOAT_STUCK_1 | Nice boots. | Schöne Stiefel. | Jolies bottes. | Begli scarponi. | Bonitas botas. | 靴子不错。
        GOAT_STUCK_2 | Somebody has planted a tourist. | Da hat wer einen Touristen gepflanzt. | Tiens, on a planté un touriste. | Qualcuno ha piantato un turista. | Han plantado un turista. | 有人种了个游客。
        GOAT_STUCK_3 | What is it like in there? | Und, wie ist es da drin? | Alors, c’est comment là-dedans ? | Com’è lì dentro? | ¿Qué tal ahí dentro? | 里面怎么样？
        GOAT_ROCK_1 | Same rock? | Derselbe Felsen? | Encore ce rocher ? | Di nuovo quella roccia? | ¿La misma roca? | 又是那块石头？
        GOAT_ROCK_2 | It was here first. By a million years. | Der war zuerst da. Um eine Million Jahre. | Il était là avant. D’un million d’années. | C’era prima lei. Da un milione di anni. | Estaba antes. Un millón de años antes. | 它先来的。早了一百万年。
        GOAT_ROCK_3 | You two should meet for coffee. | Trefft euch doch mal auf einen Kaffee. | Prenez donc un café ensemble. | Dovreste prendervi un caffè. | Deberíais quedar para un café. | 你俩干脆喝杯咖啡吧。
        GOAT_LANDING_1 | The mountain felt that. | Das hat der Berg gespürt. | La montagne l’a senti passer. | L’ha sentita tutta la montagna. | Eso lo ha notado la montaña. | 整座山都感觉到了。
        GOAT_LANDING_2 | The idea is to arrive in one piece. | Gemeint war: in einem Stück. | L’idée, c’est d’arriver entier. | L’idea è arrivare tutti interi. | La idea es llegar entero. | 落地的意思是完整地落地。
        GOAT_LANDING_3 | Knees. They bend. | Knie. Die kann man beugen. | Les genoux, ça se plie. | Le ginocchia si piegano. | Las rodillas se doblan. | 膝盖是可以弯的。
        GOAT_FIRE_1 | You are the campfire now. | Jetzt bist du das Lagerfeuer. | Le feu de camp, c’est toi. | Adesso il falò sei tu. | Ahora la hoguera eres tú. | 现在你就是篝火。
        GOAT_FIRE_2 | Smells of wool and regret. | Riecht nach Wolle und Reue. | Ça sent la laine et le regret. | Odore di lana e pentimento. | Huele a lana y a error. | 一股羊毛和后悔的味道。
        GOAT_FIRE_3 | Hold still. I have a marshmallow. | Halt still. Ich hab Stockbrot dabei. | Bouge pas. J’ai des châtaignes. | Fermo. Ho le castagne. | Quieto. Tengo castañas. | 别动，我带了红薯。
        GOAT_SINGED_1 | He was cold anyway. | Ihm war sowieso kalt. | Il avait froid, de toute façon. | Tanto aveva freddo. | Total, tenía frío. | 反正它也冷。
        GOAT_SINGED_2 | Central heating, passing by. | Fernwärme, kurz vorbeigekommen. | Le chauffage passe à domicile. | Riscaldamento a domicilio. | Calefacción a domicilio. | 流动暖气，上门服务。
        GOAT_SINGED_3 | New haircut. No charge. | Neue Frisur. Geht aufs Haus. | Nouvelle coupe. Offerte. | Taglio nuovo. Offre la casa. | Corte nuevo. Invita la casa. | 新发型，免费。
        GOAT_FROZEN_1 | Finally, he listens. | Endlich hört er mal zu. | Enfin, il écoute. | Finalmente ascolta. | Por fin escucha. | 终于肯听我说话了。
        GOAT_FROZEN_2 | Best before next spring. | Haltbar bis März. | À conserver au frais. Voilà. | Da consumarsi entro marzo. | Conservar en frío. Hecho. | 保质期到明年春天。
        GOAT_FROZEN_3 | Do not lick him. I tried. | Nicht dran lecken. Hab’s probiert. | Ne le léchez pas. J’ai essayé. | Non leccatelo. Ho provato. | No lo lamáis. Ya lo intenté. | 别舔他，我试过。
        """);

    /// <summary>
    /// For things that went well during a run, not for reached goals; those are in PraiseTexts,
    /// whose path is Texts/praise, while this one is Texts/goat_praise. FLIP and FLIPS differ by
    /// one letter and are two occasions: the first speaks of a single turn, sky, ground and sky
    /// again, the second of so many that the goat gets dizzy. A line put under the wrong one would
    /// not fit what has just been seen. GLIDE_3 imitates airline staff, so German, French, Italian
    /// and Spanish are formal there, unlike the familiar tone of the lines around it.
    /// </summary>
    [Asset("Texts/goat_praise")]
    static TextTable Praise() => new("""
        GOAT_FLIP_1 | Sky, ground, sky. Correct order. | Himmel, Boden, Himmel. Reihenfolge stimmt. | Ciel, sol, ciel. Dans le bon ordre. | Cielo, terra, cielo. L’ordine è giusto. | Cielo, suelo, cielo. Orden correcto. | 天、地、天。顺序没错。
        GOAT_FLIP_2 | You dropped nothing. I checked. | Nichts verloren. Ich hab nachgesehen. | Rien n’est tombé. J’ai vérifié. | Non ti è caduto niente. Ho controllato. | No se te ha caído nada. Lo he mirado. | 什么都没掉。我查过了。
        GOAT_FLIP_3 | And breakfast stayed where it was. | Und das Frühstück ist dringeblieben. | Et le petit-déj’ est resté en place. | E la colazione è rimasta giù. | Y el desayuno sigue en su sitio. | 早饭居然还在肚子里。
        GOAT_FLIPS_1 | I got dizzy for you. | Mir ist schon für dich schwindlig. | J’ai le tournis à ta place. | Mi gira la testa al posto tuo. | Me he mareado por ti. | 我都替你晕了。
        GOAT_FLIPS_2 | My washing machine does that. It is cheaper. | Macht meine Waschmaschine auch. Mit Schleudern. | Ma machine à laver fait ça. Avec essorage. | Lo fa anche la mia lavatrice. Con centrifuga. | Eso lo hace mi lavadora. Y centrifuga. | 洗衣机也会，还能甩干。
        GOAT_FLIPS_3 | Stop. My coffee is turning, too. | Hör auf. Mein Kaffee dreht sich mit. | Arrête. Mon café tourne aussi. | Basta. Gira anche il mio caffè. | Para. Mi café también gira. | 停。我的咖啡也跟着转了。
        GOAT_GLIDE_1 | Gravity is on a break. | Die Schwerkraft macht Pause. | La gravité est en pause. | La gravità è in pausa. | La gravedad está de descanso. | 重力正在休息。
        GOAT_GLIDE_2 | Very smooth. Did the geese teach you? | Elegant. Bei Gänsen gelernt? | Très fluide. Formé par des oies ? | Che stile. Lezioni dalle oche? | Qué suave. ¿Te enseñaron los gansos? | 真顺滑。跟大雁学的？
        GOAT_GLIDE_3 | Boarding pass, please. | Ihre Bordkarte, bitte. | Votre carte d’embarquement, s’il vous plaît. | Carta d’imbarco, prego. | Su tarjeta de embarque, por favor. | 请出示登机牌。
        GOAT_HIGH_1 | Bring me a cloud. | Bring mir eine Wolke mit. | Rapporte-moi un nuage. | Portami una nuvola. | Tráeme una nube. | 帮我带朵云。
        GOAT_HIGH_2 | From down here you look quite good. | Von hier unten siehst du richtig gut aus. | D’ici, tu as presque l’air doué. | Da quaggiù sembri quasi bravo. | Desde aquí abajo pareces bueno. | 从这儿看，你像个高手。
        GOAT_HIGH_3 | Say hello to the geese. | Grüß mir die Gänse. | Salue les oies pour moi. | Salutami le oche. | Saluda a los gansos. | 替我问候大雁。
        GOAT_ROOF_1 | Somebody was having soup. | Da drin hat jemand Suppe gegessen. | Quelqu’un mangeait sa soupe. | Lì sotto mangiavano la minestra. | Ahí alguien tomaba sopa. | 屋里有人正喝汤呢。
        GOAT_ROOF_2 | The chimney would have been quicker. | Durch den Kamin geht’s schneller. | La cheminée, c’est plus rapide. | Dal camino si fa prima. | Por la chimenea es más rápido. | 走烟囱更快。
        GOAT_ROOF_3 | They had only just mended that. | Das war frisch gedeckt. | Le toit était tout neuf. | Il tetto era appena rifatto. | Acababan de arreglar el tejado. | 屋顶刚修好的。
        """);

    /// <summary>
    /// For those the player meets or carries along. SLEIGH and PARCEL tell one story in two steps:
    /// first somebody has lost his sleigh and runs off with a parcel, then the parcel is there and
    /// he may go home on foot. A change in the first should be checked against the second. PARCEL_2
    /// promises coins, so the text depends on what the parcel really holds. PENGUINS talks about
    /// passengers and TIRED about the one who carries somebody, who would like his home and a tip;
    /// the two must not be swapped. PARCEL_1 is polite in French, Italian and Spanish, as a courier
    /// would be.
    /// </summary>
    [Asset("Texts/goat_company")]
    static TextTable Company() => new("""
        GOAT_YETI_1 | He thinks you are a hat. | Er hält dich für eine Mütze. | Il te prend pour un bonnet. | Ti crede un berretto. | Cree que eres un gorro. | 他以为你是顶帽子。
        GOAT_YETI_2 | Do not mention his feet. | Sag nichts über seine Füße. | Pas un mot sur ses pieds. | Non parlargli dei piedi. | Ni una palabra sobre sus pies. | 千万别提他的脚。
        GOAT_YETI_3 | Last bath: the ice age. | Zuletzt gebadet: Eiszeit. | Dernier bain : l’ère glaciaire. | Ultimo bagno: era glaciale. | Último baño: la era glacial. | 上次洗澡是冰河期。
        GOAT_PENGUINS_1 | Did they pay? | Haben die bezahlt? | Ils ont payé ? | Hanno pagato? | ¿Han pagado? | 它们买票了吗？
        GOAT_PENGUINS_2 | That is a back, not a bus. | Das ist ein Rücken, kein Bus. | C’est un dos, pas un bus. | È una schiena, non un autobus. | Es una espalda, no un autobús. | 那是后背，不是公交车。
        GOAT_PENGUINS_3 | They will want a story later. | Die wollen nachher noch eine Geschichte. | Après, ils voudront une histoire. | Poi vorranno la favola. | Luego querrán un cuento. | 它们待会儿还要听故事呢。
        GOAT_TIRED_1 | He has a home, you know. | Der hat auch ein Zuhause. | Il a une maison, tu sais. | Anche lui ha una casa, sai. | También tiene casa, ¿sabes? | 人家也有家的。
        GOAT_TIRED_2 | Last stop. Everybody off. | Endstation. Alles aussteigen. | Terminus. Tout le monde descend. | Capolinea. Si scende. | Última parada. Todos abajo. | 终点站，请下车。
        GOAT_TIRED_3 | Tip your driver. | Trinkgeld nicht vergessen. | N’oublie pas le pourboire. | Non scordare la mancia. | No olvides la propina. | 别忘了给小费。
        GOAT_REINDEER_1 | All legs, no brakes. | Viel Bein, keine Bremse. | Que des pattes, pas de freins. | Tutte zampe, niente freni. | Todo patas, nada de frenos. | 全是腿，没刹车。
        GOAT_REINDEER_2 | They usually work one night a year. | Sonst arbeiten die eine Nacht im Jahr. | D’habitude, ils bossent une nuit par an. | Di solito lavorano una notte l’anno. | Suelen trabajar una noche al año. | 它们一年只上一晚班。
        GOAT_REINDEER_3 | Hold the rope. Hold it. Hold it! | Leine festhalten. Fest. Fester! | Tiens la corde. Tiens-la. Tiens ! | Tieni la corda. Tienila. Tieni! | Agarra la cuerda. Agárrala. ¡Agarra! | 抓住绳子。抓住。抓住！
        GOAT_GHOST_1 | Do not look. You looked. | Nicht hinsehen. Du hast hingesehen. | Ne regarde pas. Trop tard. | Non guardare. Hai guardato. | No mires. Has mirado. | 别看。你看了。
        GOAT_GHOST_2 | He is new here. Three hundred years. | Der ist neu hier. Erst dreihundert Jahre. | Il est nouveau. Trois cents ans à peine. | È nuovo. Solo trecento anni. | Es nuevo. Solo trescientos años. | 它是新来的。才三百年。
        GOAT_GHOST_3 | I see nothing. I see nothing. | Ich seh nichts. Ich seh nichts. | Je ne vois rien. Je ne vois rien. | Non vedo niente. Non vedo niente. | No veo nada. No veo nada. | 我什么都没看见。没看见。
        GOAT_SLEIGH_1 | He has lost his sleigh. Do not ask. | Schlitten weg. Frag ihn lieber nicht. | Il a perdu son traîneau. Chut. | Ha perso la slitta. Non chiedere. | Ha perdido el trineo. No preguntes. | 他把雪橇弄丢了。别问。
        GOAT_SLEIGH_2 | After him! He has a parcel and no plan. | Hinterher! Er hat ein Paket und keinen Plan. | Rattrape-le ! Il a un paquet et pas de plan. | Prendilo! Ha un pacco e nessun piano. | ¡A por él! Lleva un paquete y ningún plan. | 快追！他有包裹，没计划。
        GOAT_SLEIGH_3 | Somebody ordered that months ago. | Das hat jemand vor Monaten bestellt. | Quelqu’un attend ce colis depuis des mois. | Qualcuno lo aspetta da mesi. | Alguien lo pidió hace meses. | 那是几个月前下的单。
        GOAT_PARCEL_1 | Sign here. Never mind. | Hier unterschreiben. Ach, egal. | Signez ici. Bon, laissez. | Firmi qui. Lasci stare. | Firme aquí. Da igual. | 请签收。算了。
        GOAT_PARCEL_2 | Socks. It is always socks. Oh. Coins! | Socken. Immer Socken. Oh, Münzen! | Des chaussettes. Ah non, des pièces ! | Calzini, come sempre. Ah no, monete! | Calcetines, como siempre. ¡Ah, monedas! | 又是袜子吧。哦，金币！
        GOAT_PARCEL_3 | Now he can go home. On foot. | Jetzt darf er heim. Zu Fuß. | Il peut rentrer. À pied. | Ora può tornare a casa. A piedi. | Ya puede irse a casa. A pie. | 他可以回家了。走路。
        """);

    /// <summary>
    /// FLOAT and FALL are a pair, and two of their lines answer each other by number: "Down is
    /// closed" in FLOAT_1 becomes "Down has reopened" in FALL_1, and the tea that leaves in FLOAT_2
    /// comes back in FALL_2. Renumbering or rewording one side breaks the echo. FALL_3 starts a
    /// proverb and stops halfway, so each language needs a saying that its readers can finish by
    /// themselves. SILENT is written for a game without sound and makes sense only when read. There
    /// the goat is female in French, Italian and Spanish ("toute seule", "sola"), which new lines
    /// in those languages should respect.
    /// </summary>
    [Asset("Texts/goat_things")]
    static TextTable Things() => new("""
        GOAT_TOKEN_1 | Finders keepers. | Wer’s findet, dem gehört’s. | Trouvé, c’est gagné. | Chi trova, tiene. | Quien lo encuentra se lo queda. | 谁捡到归谁。
        GOAT_TOKEN_2 | I dropped that. Years ago. | Die hab ich verloren. Vor Jahren. | C’est à moi. Perdu il y a des années. | È mio. Perso anni fa. | Eso es mío. Lo perdí hace años. | 那是我掉的。好多年前。
        GOAT_TOKEN_3 | Do not eat it. Trust me. | Nicht essen. Glaub mir. | Ne le mange pas. Crois-moi. | Non mangiarlo. Fidati. | No te lo comas. Hazme caso. | 别吃。相信我。
        GOAT_HAT_1 | He had one hat. | Er hatte nur den einen Hut. | Il n’avait qu’un chapeau. | Aveva un solo cappello. | Solo tenía un sombrero. | 他就那一顶帽子。
        GOAT_HAT_2 | Now his ears are cold. He has no ears. | Jetzt friert er an den Ohren. Er hat keine. | Il a froid aux oreilles. Il n’en a pas. | Ora ha freddo alle orecchie. Non ne ha. | Ahora se le hielan las orejas. No tiene. | 他耳朵冷了。可他没耳朵。
        GOAT_HAT_3 | It suited him better. | Ihm stand er besser. | Il lui allait mieux. | A lui stava meglio. | A él le quedaba mejor. | 他戴着比你好看。
        GOAT_FLOAT_1 | Down is closed. | Unten ist geschlossen. | En bas, c’est fermé. | Sotto è chiuso. | Abajo está cerrado. | 地面暂停营业。
        GOAT_FLOAT_2 | My tea is leaving. | Mein Tee geht gerade. | Mon thé s’en va. | Il mio tè se ne va. | Mi té se marcha. | 我的茶飘走了。
        GOAT_FLOAT_3 | Quick, get on the scales. | Schnell, auf die Waage! | Vite, monte sur la balance. | Presto, sulla bilancia. | Rápido, súbete a la báscula. | 赶紧称体重！
        GOAT_FALL_1 | Down has reopened. | Unten hat wieder offen. | En bas, c’est rouvert. | Sotto ha riaperto. | Abajo ha vuelto a abrir. | 地面恢复营业。
        GOAT_FALL_2 | The tea is back. On me. | Der Tee ist wieder da. Auf mir. | Le thé est revenu. Sur moi. | Il tè è tornato. Addosso a me. | El té ha vuelto. Encima de mí. | 茶回来了，洒我身上。
        GOAT_FALL_3 | What goes up. You know the rest. | Wer hoch steigt … du weißt schon. | Tout ce qui monte… tu connais. | Tutto ciò che sale… lo sai. | Todo lo que sube… ya sabes. | 有上就有下，你懂的。
        GOAT_BOOSTER_1 | That is cheating. Again! | Das ist geschummelt. Noch mal! | C’est de la triche. Encore ! | Questo è barare. Ancora! | Eso es trampa. ¡Otra vez! | 这是作弊。再来！
        GOAT_BOOSTER_2 | In my day we had hooves. | Zu meiner Zeit gab’s Hufe. | De mon temps, on avait des sabots. | Ai miei tempi bastavano gli zoccoli. | En mis tiempos había pezuñas. | 我们那会儿只有蹄子。
        GOAT_BOOSTER_3 | Did you read the manual? Nobody did. | Anleitung gelesen? Hat keiner. | Tu as lu la notice ? Personne ne la lit. | Letto le istruzioni? Nemmeno gli altri. | ¿Leíste el manual? Nadie lo lee. | 看说明书了吗？没人看。
        GOAT_PHOTO_1 | Hold still. In the air, if you can. | Stillhalten. In der Luft, wenn’s geht. | Ne bouge plus. En l’air, si possible. | Fermo così. Per aria, se riesci. | Quieto. En el aire, si puedes. | 别动。最好在空中别动。
        GOAT_PHOTO_2 | Your best side? From far away. | Deine beste Seite? Von Weitem. | Ton meilleur profil ? De loin. | Il tuo lato migliore? Da lontano. | ¿Tu mejor perfil? De lejos. | 你最上镜的角度？离远点。
        GOAT_PHOTO_3 | Do a trick, or it is a postcard. | Mach einen Trick, sonst wird’s eine Postkarte. | Fais une figure, sinon c’est une carte postale. | Fai un trick, o è una cartolina. | Haz un truco, o será una postal. | 来个特技，不然就是张明信片。
        GOAT_SILENT_1 | Fine. I will talk to myself. | Dann red ich eben mit mir. | Bon, je parle toute seule. | Allora parlo da sola. | Pues hablo sola. | 那我就说给自己听。
        GOAT_SILENT_2 | Sound off. A pity, I was good today. | Ton aus. Schade, ich war heute gut. | Son coupé. Dommage, j’étais en voix. | Audio spento. Peccato, ero in voce. | Sin sonido. Lástima, hoy estaba fina. | 静音了。可惜，我今天状态好。
        GOAT_SILENT_3 | Read my lips. They are chewing. | Lies von den Lippen. Die kauen. | Lis sur mes lèvres. Elles mâchent. | Leggi le labbra. Masticano. | Lee mis labios. Están masticando. | 看口型吧。我在嚼草。
        """);

    /// <summary>
    /// For moments without a ride, when there is time to read. TITLE and SHOP have six lines each,
    /// the other occasions three, so the count has to be looked up for each occasion and cannot be
    /// taken as 3; a number beyond the last row has no text. GOOD and BAD judge a run that is over,
    /// and BAD stays kind by joking about how short it was. TITLE_2 points to a big button and
    /// TITLE_6 and CREDITS_3 say that nothing is chasing the player, so these lines are true only
    /// as long as the screens look and behave that way.
    /// </summary>
    [Asset("Texts/goat_screens")]
    static TextTable OnScreens() => new("""
        GOAT_GOOD_1 | I nearly stopped chewing. | Fast hätte ich aufgehört zu kauen. | J’ai failli arrêter de mâcher. | Ho quasi smesso di masticare. | Casi dejo de masticar. | 我差点忘了嚼。
        GOAT_GOOD_2 | I told everyone I trained you. | Ich erzähle allen, ich hab dich trainiert. | Je dis partout que je t’ai entraîné. | Dico a tutti che ti ho allenato io. | Diré a todos que te entrené yo. | 我跟大家说你是我教的。
        GOAT_GOOD_3 | Careful. Now they expect things. | Vorsicht. Jetzt erwarten die Leute was. | Attention, on va en attendre plus. | Attento, ora si aspettano qualcosa. | Cuidado, ahora esperarán cosas. | 小心，大家要有期待了。
        GOAT_BAD_1 | I blinked. Was that it? | Ich hab geblinzelt. War’s das? | J’ai cligné des yeux. C’était tout ? | Ho battuto le palpebre. Era tutto lì? | He parpadeado. ¿Ya está? | 我眨了下眼，就完了？
        GOAT_BAD_2 | Short, but loud. | Kurz, aber laut. | Court, mais bruyant. | Breve, ma rumorosa. | Corto, pero ruidoso. | 滑得不远，动静不小。
        GOAT_BAD_3 | Was that the rehearsal? | War das die Generalprobe? | C’était la répétition ? | Era la prova generale? | ¿Era el ensayo? | 刚才是彩排吧？
        GOAT_TITLE_1 | Still here? So is the mountain. | Noch da? Der Berg auch. | Toujours là ? La montagne aussi. | Ancora qui? Anche la montagna. | ¿Sigues ahí? La montaña también. | 还在啊？山也还在。
        GOAT_TITLE_2 | It is the big button. | Es ist der große Knopf. | C’est le gros bouton. | È il pulsante grande. | Es el botón grande. | 就是那个大按钮。
        GOAT_TITLE_3 | I can wait. I have four stomachs. | Ich kann warten. Ich hab vier Mägen. | J’ai le temps. Et quatre estomacs. | Posso aspettare. Ho quattro stomaci. | Puedo esperar. Tengo cuatro estómagos. | 我能等。我有四个胃。
        GOAT_TITLE_4 | It is all downhill from here. | Ab hier geht’s nur noch bergab. | D’ici, ça ne fait que descendre. | Da qui in poi è tutta discesa. | A partir de aquí, todo es cuesta abajo. | 从这儿起，一路走下坡。
        GOAT_TITLE_5 | I would go myself. My knees would not. | Ich würd ja fahren. Meine Knie nicht. | Moi, j’irais. Mes genoux, non. | Io ci andrei. Le mie ginocchia no. | Yo iría. Mis rodillas, no. | 我倒想去，膝盖不肯。
        GOAT_TITLE_6 | Nothing is chasing you. Shame. | Keiner jagt dich. Schade. | Personne ne te poursuit. Dommage. | Non ti insegue nessuno. Peccato. | No te persigue nadie. Qué pena. | 后面没东西追你，可惜。
        GOAT_SHOP_1 | Looking is free. For now. | Gucken kostet nichts. Noch. | Regarder, c’est gratuit. Pour l’instant. | Guardare è gratis. Per ora. | Mirar es gratis. De momento. | 看看不要钱。暂时。
        GOAT_SHOP_2 | I ate one of those once. | So was hab ich mal gegessen. | J’en ai mangé un, une fois. | Una volta ne ho mangiato uno. | Una vez me comí uno de esos. | 那个我吃过一次。
        GOAT_SHOP_3 | It makes you faster. On the inside. | Macht schneller. Gefühlt. | Ça rend plus rapide. Dans la tête. | Ti rende più veloce. Nell’anima. | Te hace más rápido. Por dentro. | 穿上更快。心理上。
        GOAT_SHOP_4 | No refunds. I ate the receipt. | Kein Umtausch. Ich hab den Bon gefressen. | Pas d’échange. J’ai mangé le ticket. | Niente resi. Ho mangiato lo scontrino. | No hay devoluciones. Me comí el recibo. | 概不退换，小票我吃了。
        GOAT_SHOP_5 | Go on. The mirror has seen worse. | Nur zu. Der Spiegel kennt Schlimmeres. | Vas-y. Le miroir a vu pire. | Dai. Lo specchio ha visto di peggio. | Anda. El espejo ha visto cosas peores. | 买吧，镜子见过更糟的。
        GOAT_SHOP_6 | The price alone keeps you warm. | Bei dem Preis wird einem schon warm. | Rien que le prix, ça réchauffe. | Solo a leggere il prezzo si suda. | Con ese precio ya entras en calor. | 看一眼价钱，身上就热了。
        GOAT_CREDITS_1 | Every one of them has fallen, too. | Hingefallen sind die alle mal. | Ils sont tous tombés un jour. | Sono caduti tutti, prima o poi. | Todos se han caído alguna vez. | 他们每个人都摔过。
        GOAT_CREDITS_2 | I was in there somewhere. Probably. | Irgendwo stand ich auch. Wahrscheinlich. | J’y étais, quelque part. Sans doute. | C’ero anch’io, da qualche parte. Forse. | Yo también salía. Creo. | 里面应该也有我。大概吧。
        GOAT_CREDITS_3 | No hurry. Nothing is behind you. | Keine Eile. Hinter dir ist nichts. | Prends ton temps. Rien ne te suit. | Con calma. Dietro non c’è niente. | Sin prisa. Detrás no hay nada. | 别急，后面没东西追你。
        GOAT_BORED_1 | How many people does one mountain need? | Wie viele Leute braucht so ein Berg? | Il faut tant de monde pour une montagne ? | Quanta gente serve per una montagna? | ¿Cuánta gente hace falta para una montaña? | 一座山要用这么多人？
        GOAT_BORED_2 | The balloons are real. I paid for the string. | Die Ballons sind echt. Die Schnur ist von mir. | Les ballons sont vrais. La ficelle est à moi. | I palloncini sono veri. Lo spago è mio. | Los globos son de verdad. El hilo es mío. | 气球是真的，绳子是我买的。
        GOAT_BORED_3 | I counted the snowflakes. Twice. | Ich hab die Flocken gezählt. Zweimal. | J’ai compté les flocons. Deux fois. | Ho contato i fiocchi. Due volte. | He contado los copos. Dos veces. | 雪花我都数了两遍。
        """);

    /// <summary>
    /// Unlike the other tables, the lines of one occasion are not interchangeable: in a place, each
    /// number speaks of a different thing. In Frost Peaks, 1 is about something that rolls after
    /// the player, 2 about a cheap and quick ride that takes fish, and 3 about a rope used as a
    /// washing line. Keep each number with its subject, and give a new subject the next free
    /// number; to put the rows in another order would give the right place the wrong joke. North
    /// Pole has five lines, the other places three. The names match those in the goal terms of
    /// PraiseTexts, but the two sets share no row.
    /// </summary>
    [Asset("Texts/goat_places")]
    static TextTable Places() => new("""
        GOAT_FROSTPEAKS_1 | It has been following you since breakfast. | Die rollt dir seit dem Frühstück nach. | Elle te suit depuis le petit-déj’. | Ti segue da colazione. | Te sigue desde el desayuno. | 它从早饭就跟着你了。
        GOAT_FROSTPEAKS_2 | Cheap, quick, takes fish. | Billig, schnell, nimmt auch Fisch. | Pas cher, rapide, accepte le poisson. | Economico, veloce, accetta acciughe. | Barato, rápido, acepta pescado. | 便宜、快，还收鱼。
        GOAT_FROSTPEAKS_3 | That was my washing line. | Das war meine Wäscheleine. | C’était ma corde à linge. | Quello era il mio filo del bucato. | Ese era mi tendedero. | 那是我的晾衣绳。
        GOAT_FOSSILVALLEY_1 | Warm feet at last. | Endlich warme Füße. | Enfin les pieds au chaud. | Finalmente i piedi caldi. | Por fin, pies calientes. | 脚终于暖和了。
        GOAT_FOSSILVALLEY_2 | He does not do left. Or right. | Der kann nur geradeaus. | Lui, il ne sait aller que tout droit. | Lui sa andare solo dritto. | Este solo sabe ir recto. | 它只会走直线。
        GOAT_FOSSILVALLEY_3 | Extinct, they said. | Ausgestorben, hieß es. | Disparu, qu’ils disaient. | Estinto, dicevano. | Extinto, decían. | 书上说它灭绝了。
        GOAT_STORMCANYON_1 | It took the cow, too. | Die Kuh hat er auch mitgenommen. | Elle a pris la vache aussi. | Si è portata via anche la mucca. | También se llevó la vaca. | 连牛都被它卷走了。
        GOAT_STORMCANYON_2 | The brake is a rumour. | Die Bremse ist ein Gerücht. | Le frein est une rumeur. | Il freno è una leggenda. | El freno es un rumor. | 刹车只是个传说。
        GOAT_STORMCANYON_3 | He once dropped my cousin. | Meinen Vetter hat er mal fallen lassen. | Il a lâché mon cousin, une fois. | Una volta ha mollato mio cugino. | Una vez soltó a mi primo. | 它摔过我表哥。
        GOAT_BEASTMOUNTAIN_1 | He chews with his mouth open. | Der kaut mit offenem Mund. | Il mâche la bouche ouverte. | Mastica a bocca aperta. | Mastica con la boca abierta. | 它嚼东西不闭嘴。
        GOAT_BEASTMOUNTAIN_2 | Do not tell him I am a goat. | Sag ihm nicht, dass ich eine Ziege bin. | Ne lui dis pas que je suis une chèvre. | Non dirgli che sono una capra. | No le digas que soy una cabra. | 别告诉它我是山羊。
        GOAT_BEASTMOUNTAIN_3 | Usually booked one way. | Wird meist nur einfach gebucht. | D’habitude, c’est un aller simple. | Di solito è solo andata. | Suele ser solo ida. | 那个一般只卖单程票。
        GOAT_NORTHPOLE_1 | You should have brought a towel. | Handtuch vergessen? | Il fallait prendre une serviette. | Dovevi portare l’asciugamano. | Haber traído una toalla. | 早该带条毛巾。
        GOAT_NORTHPOLE_2 | Mind the moustache. | Vorsicht, der Schnurrbart. | Attention à la moustache. | Attento ai baffi. | Cuidado con el bigote. | 小心它的胡子。
        GOAT_NORTHPOLE_3 | Next stop: fish. | Nächster Halt: Fisch. | Prochain arrêt : poisson. | Prossima fermata: pesce. | Próxima parada: pescado. | 下一站：鱼。
        GOAT_NORTHPOLE_4 | Show-off. The fish applaud. | Angeber. Die Fische klatschen. | Frimeur. Les poissons applaudissent. | Esibizionista. I pesci applaudono. | Presumido. Los peces aplauden. | 爱显摆。鱼都在鼓掌。
        GOAT_NORTHPOLE_5 | Flotsam. Thaw before use. | Strandgut. Vor Gebrauch auftauen. | Épave. Décongeler avant usage. | Relitto. Scongelare prima dell’uso. | Lo trajo el mar. Hay que descongelarlo. | 海上漂来的，解冻后使用。
        GOAT_MOON_1 | They only want to ask questions. | Die wollen nur ein paar Fragen stellen. | Ils veulent juste poser des questions. | Vogliono solo fare domande. | Solo quieren hacer preguntas. | 他们只是想问几个问题。
        GOAT_MOON_2 | No speed limit. No air, either. | Kein Tempolimit. Auch keine Luft. | Pas de limitation. Pas d’air non plus. | Nessun limite di velocità. E niente aria. | Sin límite de velocidad. Ni aire. | 不限速。也没空气。
        GOAT_MOON_3 | Wave. Everybody you know is down there. | Wink mal. Da unten sind alle. | Fais coucou. Tout le monde est en bas. | Saluta. Sono tutti laggiù. | Saluda. Todos están ahí abajo. | 挥挥手，你认识的人都在下面。
        """);
}
