/*
 * Holds short hints for goals in six places as text tables, one static method per place, each
 * building a new TextTable from a raw string literal. A row is one tip: its term, then the same
 * hint in English, German, French, Italian, Spanish and Chinese, with a bar between cells. The
 * methods take no arguments, share no state and do not call each other, so a place can be edited
 * on its own. What joins them is convention: the path in the Asset attribute, the order of the
 * languages and the form of the terms.
 */
namespace Vornhale.Content;

/// <summary>
/// What the goat knows about goals that need explaining, for players who get nowhere with them. The term of a tip is that of the goal's description, with _TIP
/// at the end. Tips that are about an item are in the item's own file.
/// </summary>
static class TipTexts
{
    /// <summary>
    /// Each row has seven cells and so six bars. A bar inside a text could not be told from a
    /// separator, and a language left out would move the later ones one cell to the left, so
    /// Italian would stand where French belongs. The closing quotes set the margin: C# strips that
    /// much indentation from each row, so the string starts directly with CHAL_, and a row indented
    /// less than the quotes does not compile. The line breaks next to the opening and closing
    /// quotes are not part of the string.
    /// </summary>
    [Asset("Texts/tips_frost_peaks")]
    static TextTable FrostPeaks() => new("""
        CHAL_MIS_MAIN_FROSTPEAKS_SMASHROCKS_TIP | First the glowing arrows. Then the rocks. | Erst die Leuchtpfeile. Dann die Felsen. | Les flèches lumineuses, puis les rochers. | Prima le frecce luminose. Poi le rocce. | Primero las flechas luminosas. Luego las rocas. | 先踩发光箭头，再撞石头。
        CHAL_MIS_MAIN_FROSTPEAKS_RUNSLIDEYETI_TIP | Yeti, hut, roof. In that order. | Yeti, Hütte, Dach. In der Reihenfolge. | Yéti, cabane, toit. Dans cet ordre. | Yeti, baita, tetto. In quest’ordine. | Yeti, cabaña, tejado. En ese orden. | 雪怪、小屋、屋顶，按这个顺序。
        CHAL_MIS_MAIN_FROSTPEAKS_REINDEER_TIP | Catch one. The others hate to be left out. | Schnapp dir eins. Die anderen wollen mit. | Attrapes-en un. Les autres suivront, vexés. | Prendine una. Le altre si offendono e seguono. | Atrapa uno. Los demás no quieren perdérselo. | 抓住一只，别的怕落下，都会跟来。
        CHAL_MIS_MAIN_FROSTPEAKS_AVALANCHE_TIP | Let it come close. Then leave. | Lass sie nah ran. Dann geh. | Laisse-la approcher. Puis file. | Lasciala avvicinare. Poi vattene. | Deja que se acerque. Y lárgate. | 让它靠近，然后溜走。
        CHAL_MIS_MAIN_FROSTPEAKS_BALL_TIP | Ride under overhanging snow. Then roll. | Fahr unter eine Schneewechte. Dann roll. | Passe sous une corniche. Et roule. | Sotto una cornice di neve. Poi rotola. | Pasa bajo una cornisa. Y a rodar. | 从雪檐下经过，然后滚就行了。
        """);

    /// <summary>
    /// The terms are written out by hand and must match the goal's description letter for letter:
    /// the tip for CHAL_MIS_MAIN_FOSSILVALLEY_BOWL is CHAL_MIS_MAIN_FOSSILVALLEY_BOWL_TIP. The
    /// animal in the BOWL and TRANSFER rows has a made-up name in each language, such as
    /// Hornrücken, cornedos or dorsocorno. Change it in both rows together, or players will take it
    /// for two animals. The hints are retold rather than translated word for word, so a change in
    /// the English does not show what the other five cells need.
    /// </summary>
    [Asset("Texts/tips_fossil_valley")]
    static TextTable FossilValley() => new("""
        CHAL_MIS_MAIN_FOSSILVALLEY_DRUMS_TIP | The round things with tusks. Hit the middle. | Die runden Dinger mit Stoßzähnen. Mittendrauf. | Les machins ronds à défenses. Au milieu. | Quei cosi tondi con le zanne. Mira al centro. | Esas cosas redondas con colmillos. Apunta al centro. | 两边有象牙的圆东西，落在正中。
        CHAL_MIS_MAIN_FOSSILVALLEY_BOWL_TIP | Get on a hornback. It does the bowling. | Steig auf einen Hornrücken. Kegeln kann der. | Monte sur un cornedos. Il fait le reste. | Sali su un dorsocorno. Ci pensa lui. | Súbete a un cuernolomo. Él juega a los bolos. | 骑上角背兽，它会打保龄球。
        CHAL_MIS_MAIN_FOSSILVALLEY_BIRDS_TIP | Slide along their rope. They have no tickets. | Rutsch über ihr Seil. Die sitzen schwarz. | Glisse sur leur corde. Ils n’ont pas de ticket. | Scivola sulla corda. Sono senza biglietto. | Deslízate por su cuerda. No pagaron asiento. | 沿它们的绳子滑过去，它们没买票。
        CHAL_MIS_MAIN_FOSSILVALLEY_GLIDE_TIP | Point your nose where you fly. Then wait. | Halt die Nase in Flugrichtung. Dann warte. | Le nez dans le sens du vol. Puis attends. | Naso in direzione del volo. Poi aspetta. | La nariz hacia donde vuelas. Y espera. | 鼻子对准飞行方向，然后等着。
        CHAL_MIS_MAIN_FOSSILVALLEY_THIEF_TIP | Small, quick, with an egg. Ride into him. | Klein, flink, mit Ei. Fahr in ihn rein. | Petit, vif, avec un œuf. Fonce dessus. | Piccolo, svelto, con un uovo. Vagli addosso. | Pequeño y rápido, abrazado a un huevo. Choca con él. | 又小又快、抱着蛋的那个，撞上去。
        CHAL_MIS_MAIN_FOSSILVALLEY_TRANSFER_TIP | Hornbacks sulk mid-air, too. Have a pterosaur handy. | Hornrücken bocken auch im Flug. Nimm den Flugsaurier. | Un cornedos boude aussi en vol. Vise une aile. | Dorsocorno offeso in volo? Prendi lo pterosauro. | ¿El cuernolomo se enfada en el aire? Al pterosaurio. | 角背兽在空中也会生气，那时换乘翼龙。
        CHAL_MIS_MAIN_FOSSILVALLEY_ROPES_TIP | Land on them in the middle of a trick. They hate that. | Mitten im Trick drauflanden. Das halten sie nicht aus. | Tombe dessus pendant une figure. Elles cèdent. | Cadici sopra nel mezzo di un trick. Cedono. | Cae encima en pleno truco. No lo aguantan. | 特技做到一半时落在绳上，它们受不了。
        """);

    /// <summary>
    /// The place is spelled in two ways. The asset path has it in lower case with an underscore,
    /// storm_canyon, while the terms have STORMCANYON in one word, which is also what Remarks gets
    /// from nameof(StormCanyon).ToUpperInvariant() for its own terms, such as GOAT_STORMCANYON_2.
    /// Some hints lean on the goal they belong to: the English PASTHORSES text says only "its back"
    /// and never names the horse, so it makes sense only beside the goal.
    /// </summary>
    [Asset("Texts/tips_storm_canyon")]
    static TextTable StormCanyon() => new("""
        CHAL_MIS_MAIN_STORMCANYON_MINECART_TIP | Look in the mine. They park on the rails. | Schau in der Mine nach. Die parken auf den Schienen. | Cherche dans la mine. Ils sont garés sur les rails. | Guarda in miniera. Parcheggiano sui binari. | Mira en la mina. Aparcan en las vías. | 去矿洞看看，它们就停在铁轨上。
        CHAL_MIS_MAIN_STORMCANYON_PASTHORSES_TIP | Do a trick over its back. Then it lets you pass. | Ein Trick über seinem Rücken, und es lässt dich vorbei. | Fais une figure au-dessus de lui. Il te laissera filer. | Fai un trick sopra la sua groppa. Ti lascerà passare. | Haz un truco sobre su lomo. Te dejará en paz. | 在马背上空做个特技，它就放你走。
        CHAL_MIS_MAIN_STORMCANYON_POWER_TIP | Linger where it sparks. I did not say that. | Bleib, wo es funkt. Von mir hast du das nicht. | Traîne où ça crépite. Je n’ai rien dit. | Resta dove fa scintille. Io non ho detto niente. | Quédate donde hay chispas. Yo no he dicho nada. | 在冒火花的地方多待会儿。这可不是我说的。
        CHAL_MIS_MAIN_STORMCANYON_GETUP_TIP | Stumble up high. Be up before you are down. | Stolper hoch oben. Steh auf, ehe der Boden kommt. | Trébuche tout en haut. Relève-toi avant le sol. | Inciampa in alto. Rialzati prima di atterrare. | Tropieza en lo alto. Levántate antes de aterrizar. | 在高处绊倒，落地前站起来。
        CHAL_MIS_MAIN_STORMCANYON_PYLONS_TIP | Do not land between them. Ask an eagle. | Dazwischen nicht landen. Frag einen Adler. | Ne te pose pas entre deux. Demande à un aigle. | Non atterrare nel mezzo. Chiedi a un’aquila. | No aterrices entre medias. Pregunta a un águila. | 中途别落地。问问老鹰。
        """);

    /// <summary>
    /// GHOST and GHOSTPHOTO are separate goals whose terms begin alike, so only the whole term with
    /// its ending tells CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOST_TIP from
    /// CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOSTPHOTO_TIP. Their hints share the first step, breaking the
    /// stone, and the second adds the pause and the photo. If the way to call the ghost changes,
    /// both rows need new words in six languages. Colons, commas and full stops may be used freely
    /// inside a cell, as the German GHOSTPHOTO text does, because the bar alone divides the row.
    /// </summary>
    [Asset("Texts/tips_beast_mountain")]
    static TextTable BeastMountain() => new("""
        CHAL_MIS_MAIN_BEASTMOUNTAIN_OWLS_TIP | Pass close below her branch. Good morning! | Dicht unter ihrem Ast durch. Guten Morgen! | Passe juste sous sa branche. Debout ! | Passa appena sotto il ramo. Buongiorno! | Pasa justo bajo su rama. ¡Buenos días! | 从它的树枝下擦过。早上好！
        CHAL_MIS_MAIN_BEASTMOUNTAIN_MUD_TIP | Flip too far. You have done it before. | Überdreh den Salto. Kannst du doch sonst auch. | Rate ton salto. Tu sais faire. | Gira troppo. Di solito ti riesce. | Pásate de vueltas. Ya sabes cómo. | 空翻转过头，你以前就干过。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOST_TIP | Break his stone. He will come to complain. | Zerbrich seinen Stein. Er kommt sich beschweren. | Casse sa pierre. Il viendra se plaindre. | Rompi la sua lapide. Verrà a lamentarsi. | Rompe su lápida. Vendrá a quejarse. | 撞碎它的墓碑，它会来投诉。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_TOWERS_TIP | You are too light. Bring a wolf. | Du bist zu leicht. Bring einen Wolf mit. | Tu es trop léger. Prends un loup. | Sei troppo leggero. Porta un lupo. | Pesas muy poco. Trae un lobo. | 你太轻了，骑匹狼来。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOSTPHOTO_TIP | Break his stone. If he howls, pause. The camera sees him. | Zerbrich seinen Stein. Heult er: Pause, dann ein Foto. | Brise sa pierre. S’il hurle, mets en pause. L’appareil le voit. | Rompi la lapide. Se ulula, pausa. La fotocamera lo vede. | Rompe su lápida. Si aúlla, pausa. La cámara lo ve. | 撞碎墓碑。听到哀号就暂停，相机看得见它。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_BURNING_TIP | First the wolf. Then the fire. | Erst der Wolf. Dann das Feuer. | D’abord le loup. Ensuite le feu. | Prima il lupo. Poi il fuoco. | Primero el lobo. Luego el fuego. | 先骑狼，再过火。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_STUCK_TIP | Head in the ground. Then wait for his dinner. | Kopf in den Boden. Dann ist angerichtet. | Tête dans le sol. Puis attends son dîner. | Testa sotto terra. Poi aspetta la sua cena. | Cabeza en el suelo. Y espera su cena. | 头扎进地里，等它开饭。
        """);

    /// <summary>
    /// The FULLBUS hint states rules of its goal as plain words: five seats, with a chick and a
    /// seal pup among the riders. Nothing here reads the number from the goal, so if it became six,
    /// the word would have to be changed by hand in six cells, from "Five" to 五.
    /// </summary>
    [Asset("Texts/tips_north_pole")]
    static TextTable NorthPole() => new("""
        CHAL_MIS_MAIN_NORTHPOLE_FREEZE_TIP | Fall in. The sea does the rest. | Fall rein. Den Rest macht das Meer. | Tombe dedans. La mer fait le reste. | Cascaci dentro. Il resto lo fa il mare. | Cáete al agua. El mar hace el resto. | 掉进去，剩下的交给大海。
        CHAL_MIS_MAIN_NORTHPOLE_BUS_TIP | Pick up the small ones. They have the fare. | Sammle die Kleinen ein. Die haben Fahrgeld. | Cueille les petits. Ils ont l’appoint. | Raccogli i piccoli. Hanno il biglietto. | Recoge a los pequeños. Llevan suelto. | 去接小家伙们，它们带了车费。
        CHAL_MIS_MAIN_NORTHPOLE_LOST_TIP | Hit something. They take it personally. | Fahr wo dagegen. Die nehmen das persönlich. | Cogne-toi. Ils le prendront mal. | Sbatti contro qualcosa. Se la prendono. | Choca con algo. Se lo toman a mal. | 撞点什么，它们会往心里去。
        CHAL_MIS_MAIN_NORTHPOLE_FROZENFLIGHT_TIP | Freeze at full speed. Ice flies quite well. | Frier bei vollem Tempo ein. Eis fliegt ganz gut. | Gèle à pleine vitesse. La glace vole bien. | Congelati in piena corsa. Il ghiaccio vola bene. | Congélate a toda velocidad. El hielo vuela bien. | 全速时冻住，冰块飞得不错。
        CHAL_MIS_MAIN_NORTHPOLE_FULLBUS_TIP | Five seats. A chick and a seal pup insist. | Fünf Plätze. Küken und Robbe bestehen drauf. | Cinq places. Manchot et phoque obligatoires. | Cinque posti. Pinguinetto e foca ci tengono. | Cinco plazas. Pingüinito y foca insisten. | 五个座位，小企鹅和小海豹都要坐。
        """);

    /// <summary>
    /// TRANSFER is a goal in the fossil valley as well, and only the MOON part of the term keeps
    /// the two rows apart, so a row copied from another table needs its place changed too. The
    /// glowing arrows of the BURNINGBUGGY row are also in the SMASHROCKS row for the frost peaks,
    /// with the same words in each language, for example Leuchtpfeile and 发光箭头. Keep both rows
    /// alike, so that players recognise the thing.
    /// </summary>
    [Asset("Texts/tips_moon")]
    static TextTable Moon() => new("""
        CHAL_MIS_MAIN_MOON_IGNITE_TIP | First catch fire. Then keep hopping. | Erst Feuer fangen. Dann weiterhüpfen. | D’abord, prends feu. Ensuite, sautille. | Prima prendi fuoco. Poi saltella. | Primero, enciéndete. Luego, a dar brincos. | 先烧起来，再接着蹦。
        CHAL_MIS_MAIN_MOON_PHOTO_TIP | Catch the winged camera. | Fang die geflügelte Kamera. | Attrape l’appareil photo ailé. | Prendi la fotocamera con le ali. | Atrapa la cámara alada. | 抓住带翅膀的相机。
        CHAL_MIS_MAIN_MOON_UPSIDEDOWN_TIP | Pause halfway through a flip. Then press the camera. | Mach mitten im Salto Pause. Dann drück auf die Kamera. | Mets en pause en plein salto, puis appuie sur l’appareil. | Pausa a metà salto mortale, poi premi la fotocamera. | Pausa en pleno mortal y pulsa la cámara. | 翻到一半时暂停，再按相机。
        CHAL_MIS_MAIN_MOON_TRANSFER_TIP | The cannon sends a rocket. Meet it in the air. | Die Kanone schickt eine Rakete. Fang sie im Flug. | Le canon t’envoie une fusée. Rejoins-la en vol. | Il cannone spara un razzo. Prendilo al volo. | El cañón lanza un cohete. Píllalo en el aire. | 大炮会射出火箭，在空中接住它。
        CHAL_MIS_MAIN_MOON_BURNINGBUGGY_TIP | Drive it over the glowing arrows. | Fahr damit über die Leuchtpfeile. | Roule sur les flèches lumineuses. | Passa sulle frecce luminose. | Pasa por las flechas luminosas. | 开过发光箭头。
        """);
}
