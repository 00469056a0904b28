namespace Vornhale.Content;

/// <summary>
/// What the goat knows about goals with which somebody gets nowhere. A line is called like the words of its goal, with _TIP at the end; those of items lie
/// beside their items.
/// </summary>
static class TipTexts
{
    [Asset("Texts/tips_frost_peaks")]
    static TextTable FrostPeaks() => new("""
        CHAL_MIS_MAIN_FROSTPEAKS_BACKFLIP_TIP | Jump off something high. Then hold. | Spring irgendwo runter. Dann gedrückt halten. | Saute de haut. Puis reste appuyé. | Salta da in alto. Poi tieni premuto. | Salta desde lo alto. Y mantén pulsado. | 从高处跳下，然后按住。
        CHAL_MIS_MAIN_FROSTPEAKS_PENGUIN_TIP | Just ride into one. That is how they hug. | Fahr einfach in einen rein. So umarmen die. | Fonce dedans. C’est leur façon de câliner. | Vagli addosso. Si abbracciano così. | Choca con uno. Así abrazan ellos. | 直接撞上去，企鹅就这么拥抱。
        CHAL_MIS_MAIN_FROSTPEAKS_TRICKS_TIP | There are other keys. Press them up there. | Es gibt noch andere Tasten. Drück sie da oben. | Il y a d’autres touches. Essaie-les en l’air. | Ci sono altri tasti. Provali lassù. | Hay más teclas. Púlsalas allá arriba. | 还有别的键，到空中再按。
        CHAL_MIS_MAIN_FROSTPEAKS_HATS_TIP | Lower. He wears it on his head. | Tiefer. Er trägt ihn auf dem Kopf. | Plus bas. Il le porte sur la tête. | Più basso. Ce l’ha in testa. | Más bajo. Lo lleva en la cabeza. | 低一点，帽子戴在头上。
        CHAL_MIS_MAIN_FROSTPEAKS_SMASHROCKS_TIP | First the glowing arrows. Then the rocks. | Erst die Leuchtpfeile. Dann die Felsen. | D’abord les flèches. Ensuite les rochers. | Prima le frecce. Poi le rocce. | Primero las flechas. Luego las rocas. | 先踩发光箭头，再撞石头。
        CHAL_MIS_MAIN_FROSTPEAKS_CATCHPENGUININAIR_TIP | Jump before him, not after him. | Spring vor ihm ab, nicht nach ihm. | Saute avant lui, pas après. | Salta prima di lui, non dopo. | Salta antes que él, no después. | 在它前面起跳，别等过了头。
        CHAL_MIS_MAIN_FROSTPEAKS_RUNSLIDEYETI_TIP | Yeti, hut, roof. In that order. | Yeti, Hütte, Dach. In der Reihenfolge. | Yéti, cabane, toit. Dans cet ordre. | Yeti, baita, tetto. In quest’ordine. | Yeti, cabaña, tejado. En ese orden. | 雪怪、小屋、屋顶，按这个顺序。
        CHAL_MIS_MAIN_FROSTPEAKS_REINDEER_TIP | Catch one. The others hate to be left out. | Schnapp dir eins. Die anderen wollen mit. | Attrapes-en un. Les autres suivront, vexés. | Prendine una. Le altre si offendono e seguono. | Atrapa uno. Los demás no quieren perdérselo. | 抓住一只，别的怕落下，都会跟来。
        CHAL_MIS_MAIN_FROSTPEAKS_AVALANCHE_TIP | Let it come close. Then leave. | Lass sie nah ran. Dann geh. | Laisse-la approcher. Puis file. | Lasciala avvicinare. Poi vattene. | Deja que se acerque. Y lárgate. | 让它靠近，然后溜走。
        CHAL_MIS_MAIN_FROSTPEAKS_BALL_TIP | Ride below a lip of snow. Then just roll. | Fahr unter eine Schneewechte. Dann roll. | Passe sous une corniche. Et roule. | Passa sotto una cornice. Poi rotola. | Pasa bajo una cornisa. Y a rodar. | 从雪檐下经过，然后滚就行了。
        """);

    [Asset("Texts/tips_fossil_valley")]
    static TextTable FossilValley() => new("""
        CHAL_MIS_MAIN_FOSSILVALLEY_LINE_TIP | All of them. The last one too. | Alle. Auch die letzte. | Toutes. La dernière aussi. | Tutte. Anche l’ultima. | Todas. La última también. | 全部，包括最后一枚。
        CHAL_MIS_MAIN_FOSSILVALLEY_HORNBACK_TIP | Three horns. Sit behind them. | Drei Hörner. Setz dich dahinter. | Trois cornes. Assieds-toi derrière. | Tre corna. Siediti dietro. | Tres cuernos. Siéntate detrás. | 三只角，坐在角后面。
        CHAL_MIS_MAIN_FOSSILVALLEY_DRUMS_TIP | The round things with tusks. In the middle. | Die runden Dinger mit Stoßzähnen. Mittendrauf. | Les machins ronds à défenses. Au milieu. | Quei cosi tondi con le zanne. Nel mezzo. | Esas cosas redondas con colmillos. En medio. | 两边有象牙的圆东西，落在正中。
        CHAL_MIS_MAIN_FOSSILVALLEY_BOWL_TIP | Get on a hornback. It does the bowling. | Steig auf einen Hornrücken. Kegeln kann der. | Monte sur un cornedos. Il fait le reste. | Sali su un dorsocorno. Ci pensa lui. | Súbete a un cuernolomo. Él hace los bolos. | 骑上角背兽，它会打保龄球。
        CHAL_MIS_MAIN_FOSSILVALLEY_BIRDS_TIP | Slide along their rope. They have no tickets. | Rutsch über ihr Seil. Die sitzen schwarz. | Glisse sur leur corde. Ils n’ont pas de ticket. | Scivola sulla corda. Sono senza biglietto. | Deslízate por su cuerda. No pagaron asiento. | 沿它们的绳子滑过去，它们没买票。
        CHAL_MIS_MAIN_FOSSILVALLEY_GLIDE_TIP | Point your skis where you fly. Then wait. | Halt die Ski in Flugrichtung. Dann warte. | Skis dans le sens du vol. Puis attends. | Sci in direzione del volo. Poi aspetta. | Esquís hacia donde vuelas. Y espera. | 雪板对准飞行方向，然后等着。
        CHAL_MIS_MAIN_FOSSILVALLEY_RIBS_TIP | Hop from bone to bone. Sand does not count. | Hüpf von Knochen zu Knochen. Sand gilt nicht. | Saute d’os en os. Le sable ne compte pas. | Salta di osso in osso. La sabbia non vale. | Salta de hueso en hueso. La arena no vale. | 从骨头跳到骨头，碰沙子不算。
        CHAL_MIS_MAIN_FOSSILVALLEY_FLAPPERS_TIP | Five wingbeats, and it lets go by itself. | Nach fünf Flügelschlägen lässt er von selbst los. | Cinq coups d’aile, et il te lâche. | Cinque battiti d’ala e ti molla. | Cinco aletazos y te suelta solo. | 扇五下翅膀，它自己就放手了。
        CHAL_MIS_MAIN_FOSSILVALLEY_THIEF_TIP | Small, quick, with an egg. Ride into him. | Klein, flink, mit Ei. Fahr in ihn rein. | Petit, vif, avec un œuf. Fonce dessus. | Piccolo, svelto, con un uovo. Vagli addosso. | Pequeño, rápido, con un huevo. Choca con él. | 又小又快、抱着蛋的那个，撞上去。
        CHAL_MIS_MAIN_FOSSILVALLEY_FLIGHT_TIP | One tap, one wingbeat. Save some. | Einmal drücken, ein Flügelschlag. Spar welche auf. | Un appui, un coup d’aile. Économise. | Un tocco, un battito. Risparmiane. | Un toque, un aletazo. Ahorra alguno. | 按一下扇一下，省着点用。
        CHAL_MIS_MAIN_FOSSILVALLEY_TRANSFER_TIP | Hornbacks sulk in mid-air, too. Be near a wing. | Hornrücken schmollen auch im Flug. Such einen Flügel. | Un cornedos boude aussi en vol. Vise une aile. | Il dorsocorno si offende anche in volo. Cerca un’ala. | El cuernolomo se enfada hasta volando. Busca un ala. | 角背兽在空中也会生气，那时抓住翅膀。
        CHAL_MIS_MAIN_FOSSILVALLEY_FIRES_TIP | Do not stop to warm your hands. | Nicht anhalten und Hände wärmen. | Ne t’arrête pas pour te chauffer les mains. | Non fermarti a scaldarti le mani. | No pares a calentarte las manos. | 别停下来烤手。
        CHAL_MIS_MAIN_FOSSILVALLEY_ROPES_TIP | Land on them in the middle of a trick. They hate that. | Mitten im Trick drauflanden. Das halten sie nicht aus. | Tombe dessus en pleine figure. Elles cèdent. | Cadici sopra nel mezzo di un trick. Cedono. | Cae encima en pleno truco. No lo aguantan. | 特技做到一半时落在绳上，它们受不了。
        """);

    [Asset("Texts/tips_storm_canyon")]
    static TextTable StormCanyon() => new("""
        CHAL_MIS_MAIN_STORMCANYON_SALOON_TIP | Use the door. It is what doors are for. | Nimm die Tür. Dafür ist sie da. | Prends la porte. Elle sert à ça. | Usa la porta. È lì per quello. | Usa la puerta. Está para eso. | 走门。门就是干这个的。
        CHAL_MIS_MAIN_STORMCANYON_MINECART_TIP | Look in the mine. They park on the rails. | Schau in der Mine nach. Die parken auf den Schienen. | Cherche dans la mine. Ils sont garés sur les rails. | Guarda in miniera. Parcheggiano sui binari. | Mira en la mina. Aparcan en las vías. | 去矿洞看看，它们就停在铁轨上。
        CHAL_MIS_MAIN_STORMCANYON_FENCES_TIP | Over it. Through it does not count. | Drüber. Mittendurch zählt nicht. | Par-dessus. Au travers, ça ne compte pas. | Di sopra. Attraverso non vale. | Por encima. Atravesarla no cuenta. | 要从上面过，撞穿不算。
        CHAL_MIS_MAIN_STORMCANYON_MINE_TIP | Do not jump at the edge. You are good at that. | Spring an der Kante nicht. Das kannst du doch. | Ne saute pas au bord. Ça, tu sais faire. | Non saltare sul bordo. In questo sei bravo. | No saltes en el borde. Eso se te da bien. | 到边上别跳。这个你在行。
        CHAL_MIS_MAIN_STORMCANYON_FALLS_TIP | Just ride as always. | Fahr einfach wie immer. | Fais comme d’habitude. | Fai come al solito. | Haz lo de siempre. | 照你平时那样滑就行。
        CHAL_MIS_MAIN_STORMCANYON_GATES_TIP | It says keep out. It cannot read you. | Da steht: Betreten verboten. Fahren steht da nicht. | Défense d’entrer. Pas de foncer. | Vietato entrare. Sfondare, non dice. | Prohibido entrar. De romper no dice nada. | 上面写着禁止入内，没写禁止撞。
        CHAL_MIS_MAIN_STORMCANYON_PASTHORSES_TIP | Jump over the horse. It is tired of you. | Spring über das Pferd. Es hat genug von dir. | Saute le cheval. Il en a assez de toi. | Salta il cavallo. È stufo di te. | Salta el caballo. Está harto de ti. | 从马头上跳过去，它受够你了。
        CHAL_MIS_MAIN_STORMCANYON_POWER_TIP | Linger where it sparks. I did not say that. | Bleib, wo es funkt. Von mir hast du das nicht. | Traîne où ça crépite. Je n’ai rien dit. | Resta dove fa scintille. Io non ho detto niente. | Quédate donde chispea. Yo no he dicho nada. | 在冒火花的地方多待会儿。这可不是我说的。
        CHAL_MIS_MAIN_STORMCANYON_NOCACTUS_TIP | The green ones. With the arms up. | Die Grünen. Mit den Armen oben. | Les verts. Bras en l’air. | Quelli verdi. Con le braccia in su. | Los verdes. Con los brazos en alto. | 绿的，举着胳膊的那种。
        CHAL_MIS_MAIN_STORMCANYON_GETUP_TIP | Fall off something high, and be quick. | Fall von weit oben, und beeil dich. | Tombe de haut, et dépêche-toi. | Cadi dall’alto, e sbrigati. | Cáete de muy alto, y date prisa. | 从高处摔下来，动作要快。
        CHAL_MIS_MAIN_STORMCANYON_EAGLE_TIP | Stay low. Heights make it nervous. | Bleib tief. Höhe macht ihn nervös. | Reste bas. L’altitude le rend nerveux. | Vola basso. L’altezza lo innervosisce. | Vuela bajo. La altura la pone nerviosa. | 飞低点，它恐高。
        CHAL_MIS_MAIN_STORMCANYON_PYLONS_TIP | Do not land between them. Ask an eagle. | Dazwischen nicht landen. Frag einen Adler. | Ne te pose pas entre deux. Demande à un aigle. | Non atterrare nel mezzo. Chiedi a un’aquila. | No aterrices entre medias. Pregunta a un águila. | 中途别落地。问问老鹰。
        CHAL_MIS_MAIN_STORMCANYON_SHOW_TIP | The trick goes above the fence, not after it. | Der Trick gehört über den Zaun, nicht dahinter. | La figure, c’est au-dessus, pas après. | Il trick va sopra, non dopo. | El truco va encima, no después. | 特技要在栅栏上空做，不是过了再做。
        """);

    [Asset("Texts/tips_beast_mountain")]
    static TextTable BeastMountain() => new("""
        CHAL_MIS_MAIN_BEASTMOUNTAIN_WOLF_TIP | They only bite what runs away. Sit down. | Die beißen nur, was wegläuft. Setz dich. | Ils ne mordent que les fuyards. Assieds-toi. | Mordono solo chi scappa. Siediti. | Solo muerden a quien huye. Siéntate. | 它们只咬逃跑的，坐上去吧。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_OWLS_TIP | Pass close below her branch. Good morning! | Dicht unter ihrem Ast durch. Guten Morgen! | Passe juste sous sa branche. Debout ! | Passa appena sotto il ramo. Buongiorno! | Pasa justo bajo su rama. ¡Buenos días! | 从它的树枝下擦过。早上好！
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GRAVES_TIP | Knock with your skis. Nobody is using them. | Klopf mit den Skiern an. Wohnt eh keiner. | Frappe avec tes skis. Personne n’y habite. | Bussa con gli sci. Non ci vive nessuno. | Llama con los esquís. No vive nadie. | 用雪板敲门，里面没人住。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_MUD_TIP | Flip too far. You have done it before. | Überdreh den Salto. Kannst du doch sonst auch. | Rate ton salto. Tu sais faire. | Gira troppo. Di solito ti riesce. | Pásate de vuelta. Ya sabes cómo. | 空翻转过头，你以前就干过。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_EATEN_TIP | Stop running. He does the rest. | Bleib stehen. Den Rest macht er. | Arrête de fuir. Il fait le reste. | Smetti di scappare. Il resto lo fa lui. | Deja de huir. Él hace el resto. | 别跑了，剩下的交给它。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOST_TIP | Break his stone. He will come to complain. | Zerbrich seinen Stein. Er kommt sich beschweren. | Casse sa pierre. Il viendra se plaindre. | Rompi la sua lapide. Verrà a lamentarsi. | Rompe su lápida. Vendrá a quejarse. | 撞碎他的墓碑，他会来投诉。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_PACK_TIP | Jump off one, land on the next. | Vom einen abspringen, auf dem nächsten landen. | Saute de l’un, atterris sur l’autre. | Salta da uno, atterra sul prossimo. | Salta de uno y cae en el siguiente. | 从一只跳起，落在下一只背上。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_WHOLEPACK_TIP | Like the four. Then six more. | Wie bei den vieren. Dann noch sechs. | Comme les quatre. Puis encore six. | Come i quattro. Poi altri sei. | Como los cuatro. Y seis más. | 跟那四只一样，再来六只。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_TOWERS_TIP | You are too light. Bring a wolf. | Du bist zu leicht. Bring einen Wolf mit. | Tu es trop léger. Prends un loup. | Sei troppo leggero. Porta un lupo. | Pesas muy poco. Trae un lobo. | 你太轻了，骑头狼来。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_TUMBLE_TIP | Fall over. Then do not get up. | Fall hin. Und steh nicht auf. | Tombe. Et ne te relève pas. | Cadi. E non rialzarti. | Cáete. Y no te levantes. | 摔倒，然后别起来。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOSTPHOTO_TIP | Wake him first. Then catch the winged camera. | Erst wecken. Dann die fliegende Kamera fangen. | Réveille-le, puis attrape l’appareil ailé. | Prima sveglialo. Poi prendi la macchina alata. | Despiértalo. Luego atrapa la cámara con alas. | 先叫醒他，再抓住带翅膀的相机。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_BURNING_TIP | First the wolf. Then the fire. | Erst der Wolf. Dann das Feuer. | D’abord le loup. Ensuite le feu. | Prima il lupo. Poi il fuoco. | Primero el lobo. Luego el fuego. | 先骑狼，再过火。
        CHAL_MIS_MAIN_BEASTMOUNTAIN_STUCK_TIP | Head in the ground. Then wait for his dinner. | Kopf in den Boden. Dann auf sein Essen warten. | Tête dans le sol. Puis attends son dîner. | Testa a terra. Poi aspetta la sua cena. | Cabeza en el suelo. Y espera su cena. | 头扎进地里，等它开饭。
        """);

    [Asset("Texts/tips_north_pole")]
    static TextTable NorthPole() => new("""
        CHAL_MIS_MAIN_NORTHPOLE_WALRUS_TIP | The sofa with teeth. Take a seat. | Das Sofa mit Zähnen. Nimm Platz. | Le canapé à dents. Prends place. | Il divano coi denti. Accomodati. | El sofá con dientes. Toma asiento. | 那个长牙的沙发，请坐。
        CHAL_MIS_MAIN_NORTHPOLE_CHANNELS_TIP | Jump before the water, not after it. | Spring vor dem Wasser, nicht danach. | Saute avant l’eau, pas après. | Salta prima dell’acqua, non dopo. | Salta antes del agua, no después. | 在水前起跳，不是在水后。
        CHAL_MIS_MAIN_NORTHPOLE_MANYCHANNELS_TIP | Jump before the water, not after it. | Spring vor dem Wasser, nicht danach. | Saute avant l’eau, pas après. | Salta prima dell’acqua, non dopo. | Salta antes del agua, no después. | 在水前起跳，不是在水后。
        CHAL_MIS_MAIN_NORTHPOLE_FREEZE_TIP | Fall in. The sea does the rest. | Fall rein. Den Rest macht das Meer. | Tombe dedans. La mer fait le reste. | Cascaci dentro. Il resto lo fa il mare. | Cáete dentro. El mar hace el resto. | 掉进去，剩下的交给大海。
        CHAL_MIS_MAIN_NORTHPOLE_DIVE_TIP | From high up, and do not ask how cold. | Von weit oben. Frag nicht, wie kalt. | De très haut. Ne demande pas le froid. | Da molto in alto. Non chiedere quanto è fredda. | Desde muy alto. No preguntes cuánto frío hace. | 从高处跳，别问水有多冷。
        CHAL_MIS_MAIN_NORTHPOLE_DISMOUNT_TIP | First you need an animal. | Dazu brauchst du erst mal ein Tier. | Il te faut d’abord un animal. | Prima ti serve un animale. | Primero necesitas un animal. | 你得先有一只动物。
        CHAL_MIS_MAIN_NORTHPOLE_BUS_TIP | Slow down for the small ones. They have the fare. | Halt für die Kleinen. Die haben Fahrgeld. | Cueille les petits. Ils ont l’appoint. | Raccogli i piccoli. Hanno il biglietto. | Recoge a los pequeños. Llevan suelto. | 去接小家伙们，他们带了车费。
        CHAL_MIS_MAIN_NORTHPOLE_LOST_TIP | Hit something. They take it personally. | Fahr wo dagegen. Die nehmen das persönlich. | Cogne-toi. Ils le prendront mal. | Sbatti contro qualcosa. Se la prendono. | Choca con algo. Se lo toman a mal. | 撞点什么，他们会往心里去。
        CHAL_MIS_MAIN_NORTHPOLE_ICEBLOCK_TIP | Freeze first. Then refuse to melt. | Erst einfrieren. Dann nicht auftauen. | Gèle d’abord. Puis refuse de fondre. | Prima congelati. Poi non scioglierti. | Congélate. Y niégate a derretirte. | 先冻住，然后拒绝融化。
        CHAL_MIS_MAIN_NORTHPOLE_FROZENFLIGHT_TIP | Freeze at full speed. Ice flies quite well. | Frier bei vollem Tempo ein. Eis fliegt ganz gut. | Gèle à pleine vitesse. La glace vole bien. | Congelati in piena corsa. Il ghiaccio vola bene. | Congélate a toda velocidad. El hielo vuela bien. | 全速时冻住，冰块飞得不错。
        CHAL_MIS_MAIN_NORTHPOLE_BACKFLIPS_TIP | Jump off something high. Then hold. | Spring irgendwo runter. Dann gedrückt halten. | Saute de haut. Puis reste appuyé. | Salta da in alto. Poi tieni premuto. | Salta desde lo alto. Y mantén pulsado. | 从高处跳下，然后按住。
        CHAL_MIS_MAIN_NORTHPOLE_FULLBUS_TIP | Five seats. A chick and a seal pup insist. | Fünf Plätze. Küken und Robbe bestehen drauf. | Cinq places. Poussin et phoque y tiennent. | Cinque posti. Pulcino e foca ci tengono. | Cinco plazas. Pollito y foca insisten. | 五个座位，小企鹅和小海豹都要坐。
        """);

    [Asset("Texts/tips_moon")]
    static TextTable Moon() => new("""
        CHAL_MIS_MAIN_MOON_TRICKS_TIP | You have time up there. Use it. | Du hast Zeit da oben. Nutz sie. | Tu as le temps, là-haut. Profites-en. | Lassù hai tempo. Usalo. | Ahí arriba hay tiempo. Aprovéchalo. | 上面时间多的是，别浪费。
        CHAL_MIS_MAIN_MOON_BUGGY_TIP | Parked since 1971. Nobody will mind. | Seit 1971 geparkt. Merkt keiner. | Garée depuis 1971. Personne ne dira rien. | Parcheggiata dal 1971. Nessuno protesta. | Aparcado desde 1971. Nadie se enfadará. | 从 1971 年停到现在，没人介意。
        CHAL_MIS_MAIN_MOON_IGNITE_TIP | Point your skis where you fly. Then wait. | Halt die Ski in Flugrichtung. Dann warte. | Skis dans le sens du vol. Puis attends. | Sci in direzione del volo. Poi aspetta. | Esquís hacia donde vuelas. Y espera. | 雪板对准飞行方向，然后等着。
        CHAL_MIS_MAIN_MOON_ASTRONAUTS_TIP | Ride into them. They come in peace. | Fahr in sie rein. Sie kommen in Frieden. | Fonce dedans. Ils viennent en paix. | Vagli addosso. Vengono in pace. | Choca con ellos. Vienen en son de paz. | 撞上去，他们为和平而来。
        CHAL_MIS_MAIN_MOON_PHOTO_TIP | Catch the camera with the wings. | Fang die Kamera mit den Flügeln. | Attrape l’appareil ailé. | Prendi la macchina con le ali. | Atrapa la cámara con alas. | 抓住带翅膀的相机。
        CHAL_MIS_MAIN_MOON_FLIPS_TIP | Down is far away. Keep turning. | Unten ist weit weg. Dreh weiter. | Le sol est loin. Continue. | Il suolo è lontano. Continua a girare. | El suelo está lejos. Sigue girando. | 地面还远着呢，接着翻。
        CHAL_MIS_MAIN_MOON_UPSIDEDOWN_TIP | Catch the camera, then stand on your head. | Fang die Kamera, dann mach Kopfstand. | Attrape l’appareil, puis mets-toi à l’envers. | Prendi la macchina, poi mettiti a testa in giù. | Atrapa la cámara y ponte cabeza abajo. | 抓住相机，然后倒立。
        CHAL_MIS_MAIN_MOON_BUGGYTRICKS_TIP | Jump with it. The warranty is over. | Spring damit. Die Garantie ist abgelaufen. | Saute avec. La garantie est finie. | Saltaci. La garanzia è scaduta. | Salta con él. La garantía ya venció. | 开着它跳，保修早过了。
        CHAL_MIS_MAIN_MOON_TRANSFER_TIP | The cannon sends a rocket. Meet it in the air. | Die Kanone schickt eine Rakete. Triff sie im Flug. | Le canon t’envoie une fusée. Rejoins-la en vol. | Il cannone spara un razzo. Prendilo al volo. | El cañón lanza un cohete. Píllalo en el aire. | 大炮会射出火箭，在空中接住它。
        CHAL_MIS_MAIN_MOON_BURNINGBUGGY_TIP | Drive it over the glowing arrows. | Fahr damit über die Leuchtpfeile. | Roule sur les flèches lumineuses. | Passa sulle frecce luminose. | Pasa por las flechas luminosas. | 开过发光箭头。
        CHAL_MIS_MAIN_MOON_EARLYFLIPS_TIP | Start turning before you start thinking. | Erst drehen, dann denken. | Tourne d’abord, réfléchis après. | Prima gira, poi pensa. | Primero gira, luego piensa. | 先翻，再想。
        """);
}
