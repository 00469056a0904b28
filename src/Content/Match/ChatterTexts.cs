/*
 * Supplies the lines that players say in a match, as two text tables: one for what happens around
 * the ride, such as joining, waiting, pausing or leaving, and one for powerups and the replies to
 * them. No code here picks a line; the keys are the only link to the bags. Chatter.Bag builds keys
 * from a bag's name and the numbers from 1 up, and stops at the first one that Localisation can't
 * find. The numbers of a bag must therefore run on without a gap, and a renamed key silently
 * shortens or empties its bag.
 */
namespace Vornhale.Content;

/// <summary>The words of <see cref="Chatter"/>. A bubble has room for two short lines.</summary>
static class ChatterTexts
{
    /// <summary>
    /// Each row is a key and then the same line in English, German, French, Italian, Spanish and
    /// Chinese; nothing in a row names its language, so the order of the columns must stay. JOIN
    /// has rows 1 to 5, so its bag gets five lines: the search ends at 6. Without row 2 it would
    /// get just one, although 3 to 5 still exist. POKE and POKE_SELF don't mix, as the number
    /// follows the whole name: CHATTER_POKE_1 is never CHATTER_POKE_SELF_1. The POKE rows hold {0}
    /// in all six languages, and a translation that drops it would lose the value put there.
    /// </summary>
    [Asset("Texts/chatter")]
    static TextTable Lines() => new("""
        CHATTER_JOIN_1 | I only came for the soup. | Ich bin nur wegen der Suppe da. | Je viens juste pour la soupe. | Sono qui solo per la zuppa. | Solo vengo por la sopa. | 我是来喝汤的。
        CHATTER_JOIN_2 | Is this seat dry? | Ist der Sitz trocken? | C’est sec, ici ? | È asciutto qui? | ¿Está seco esto? | 这座位是干的吗？
        CHATTER_JOIN_3 | Move over. My hat needs room. | Rück mal. Mein Hut braucht Platz. | Pousse-toi, il y a mon chapeau. | Spostati, c’è il mio cappello. | Hazte allá, va mi gorro. | 挪挪，我帽子要坐。
        CHATTER_JOIN_4 | My seat remembers me. | Mein Sitz kennt mich noch. | Mon siège se souvient de moi. | Il sedile si ricorda di me. | El asiento se acuerda de mí. | 座位还记得我。
        CHATTER_JOIN_5 | Who left the crumbs? | Wer hat hier Krümel gemacht? | Qui a mis des miettes ? | Chi ha lasciato le briciole? | ¿Quién ha dejado migas? | 谁掉的饼干渣？
        CHATTER_BORED_1 | My boots froze to the bench. | Meine Stiefel sind festgefroren. | Mes bottes ont gelé sur le banc. | Gli scarponi si sono ghiacciati. | Se me han helado las botas. | 靴子冻在凳子上了。
        CHATTER_BORED_2 | I’ve counted the snow. Twice. | Ich hab den Schnee gezählt. Zweimal. | J’ai compté les flocons. Deux fois. | Ho contato i fiocchi. Due volte. | He contado los copos. Dos veces. | 雪花我数了两遍。
        CHATTER_BORED_3 | A penguin has overtaken us. | Uns hat ein Pinguin überholt. | Un manchot nous a doublés. | Ci ha superati un pinguino. | Nos ha adelantado un pingüino. | 企鹅都超过我们了。
        CHATTER_START_1 | Last one makes cocoa. | Der Letzte kocht Kakao. | Le dernier fait le chocolat. | L’ultimo fa la cioccolata. | El último hace el chocolate. | 最后一名煮可可。
        CHATTER_START_2 | Mind my scarf. | Vorsicht, mein Schal. | Gare à mon écharpe. | Occhio alla sciarpa. | Cuidado con mi bufanda. | 小心我的围巾。
        CHATTER_START_3 | Which way is down? | Wo geht’s hier runter? | C’est par où, en bas ? | Da che parte si scende? | ¿Por dónde se baja? | 往哪儿是下坡？
        CHATTER_CANCEL_1 | Wait. My boots. | Halt. Meine Stiefel. | Attendez. Mes bottes. | Un attimo. Gli scarponi. | Un momento. Mis botas. | 等等，我的靴子。
        CHATTER_CANCEL_2 | I have to go again. | Ich muss noch mal. | Faut que j’y retourne. | Devo andare. Di nuovo. | Otra vez al baño. | 我又想上厕所了。
        CHATTER_CANCEL_3 | Not with this hat. | Nicht mit diesem Hut. | Pas avec ce bonnet. | Non con questo cappello. | Con este gorro, no. | 戴这顶帽子不行。
        CHATTER_STOPPED_1 | Who was that? | Wer war das? | C’était qui ? | Chi è stato? | ¿Quién ha sido? | 谁干的？
        CHATTER_STOPPED_2 | I was so nearly brave. | Ich war schon fast mutig. | Le courage me venait enfin. | Mi stava venendo il coraggio. | Ya casi era valiente. | 我刚鼓起勇气。
        CHATTER_STOPPED_3 | Again? My soup is getting cold. | Schon wieder? Die Suppe wird kalt. | Encore ? La soupe refroidit. | Ancora? Si fredda la zuppa. | ¿Otra vez? Se enfría la sopa. | 又来？汤要凉了。
        CHATTER_POKE_SELF_1 | Still here. | Noch da. | Toujours là. | Ancora qui. | Sigo aquí. | 还在呢。
        CHATTER_POKE_SELF_2 | Ow. | Aua. | Aïe. | Ahi. | Ay. | 哎哟。
        CHATTER_POKE_SELF_3 | Yes, that’s me. | Ja, das bin ich. | Oui, c’est bien moi. | Sì, sono proprio io. | Sí, soy yo. | 对，是我。
        CHATTER_POKE_1 | {0} is awake now. | {0} ist jetzt wach. | {0} ne dort plus. | {0} non dorme più. | {0} ya no duerme. | {0}醒了。
        CHATTER_POKE_2 | {0} squeaks. | {0} quietscht. | {0} fait pouic. | {0} fa squit. | {0} hace pío. | {0}吱了一声。
        CHATTER_POKE_3 | {0} has a nose full of snow. | {0} hat Schnee in der Nase. | {0} a de la neige dans le nez. | {0} ha la neve nel naso. | {0} tiene nieve en la nariz. | {0}鼻子里有雪。
        CHATTER_FIRST_1 | Done. What kept you? | Fertig. Was ist mit euch? | Fini. Et vous ? | Fatto. E voi? | Listo. ¿Y vosotros? | 我好了，你们呢？
        CHATTER_FIRST_2 | I even waved. | Ich hab sogar gewinkt. | J’ai même fait coucou. | Ho pure salutato. | Hasta he saludado. | 我还挥了挥手。
        CHATTER_FIRST_3 | With my eyes shut. | Mit geschlossenen Augen. | Les yeux fermés. | A occhi chiusi. | Con los ojos cerrados. | 闭着眼都行。
        CHATTER_PAUSE_1 | The soup is boiling over. | Die Suppe kocht über. | La soupe déborde. | Trabocca la zuppa. | Se sale la sopa. | 汤溢出来了。
        CHATTER_PAUSE_2 | Somebody is at the door. | Es klingelt. | On sonne. | Suonano alla porta. | Llaman a la puerta. | 有人敲门。
        CHATTER_PAUSE_3 | My nose. One moment. | Moment. Nase. | Mon nez. Une minute. | Il naso. Un momento. | La nariz. Un momento. | 等下，擤鼻涕。
        CHATTER_PAUSE_BORED_1 | Hello? Anybody? | Hallo? Jemand da? | Allô ? Il y a quelqu’un ? | Ehi? C’è nessuno? | ¿Hola? ¿Hay alguien? | 喂？有人吗？
        CHATTER_PAUSE_BORED_2 | I’m hanging sideways here. | Ich hänge hier schief. | Moi, je reste de travers. | Io sto qui di traverso. | Aquí sigo, de lado. | 我还斜着呢。
        CHATTER_PAUSE_BORED_3 | Even the goat is yawning. | Sogar die Ziege gähnt. | Même la chèvre bâille. | Sbadiglia pure la capra. | Hasta la cabra bosteza. | 山羊都打哈欠了。
        CHATTER_LEAVE_1 | I left the oven on. | Der Herd ist noch an. | J’ai laissé le four allumé. | Ho lasciato il forno acceso. | Dejé el horno encendido. | 炉子忘关了。
        CHATTER_LEAVE_2 | You win. Somebody has to. | Ihr gewinnt. Einer muss ja. | Gagnez. Il en faut un. | Vincete pure. A qualcuno tocca. | Ganáis. A alguien le toca. | 你们赢吧，总得有人赢。
        CHATTER_LEAVE_3 | My toes have gone ahead. | Meine Zehen sind schon weg. | Mes orteils sont déjà partis. | Le dita sono già andate. | Mis dedos ya se han ido. | 脚趾头先走了。
        """);

    /// <summary>What players say when they use a powerup, and what they get in reply.</summary>
    [Asset("Texts/chatter_powerups")]
    static TextTable Throwing() => new("""
        CHATTER_SNOWBALL_1 | Catch! | Fang! | Attrape ! | Prendi! | ¡Ahí va! | 接着！
        CHATTER_SNOWBALL_2 | It has your name on it. | Da steht dein Name drauf. | Il y a ton nom dessus. | C’è scritto il tuo nome. | Lleva tu nombre. | 上面写着你名字。
        CHATTER_SNOWBALL_3 | Don’t look now. | Schau nicht nach rechts. | Ne regarde pas à droite. | Non guardare a destra. | No mires a la derecha. | 别看右边。
        CHATTER_OBELISK_1 | For you. It’s me. | Für dich. Das bin ich. | Pour toi. C’est moi. | Per te. Sono io. | Para ti. Soy yo. | 送你的，是我。
        CHATTER_OBELISK_2 | I made you something. | Ich hab was gebastelt. | J’ai bricolé un truc. | Ho fatto una cosetta. | He hecho una cosita. | 我做了点手工。
        CHATTER_SLAP_1 | Fresh today. | Heute frisch. | Pêché ce matin. | Pescato stamattina. | Fresco de hoy. | 今早刚捞的。
        CHATTER_SLAP_2 | The sea says hello. | Grüße vom Meer. | La mer t’embrasse. | Baci dal mare. | Besos del mar. | 大海的问候。
        CHATTER_REVERSECONTROLS_1 | Red goes to blue, right? | Rot kommt an Blau, oder? | Le rouge sur le bleu, non ? | Il rosso va nel blu, no? | El rojo va al azul, ¿no? | 红线接蓝线，对吧？
        CHATTER_REVERSECONTROLS_2 | I fixed your wiring. | Ich hab dich neu verkabelt. | J’ai refait ton câblage. | Ti ho rifatto i cavi. | Te he arreglado los cables. | 你的线路修好了。
        CHATTER_BEDTIME_1 | Sleep tight. | Schlaft schön. | Faites de beaux rêves. | Sogni d’oro. | Felices sueños. | 晚安，各位。
        CHATTER_BEDTIME_2 | You looked tired. | Ihr saht müde aus. | Vous bâilliez, non ? | Avevate l’aria stanca. | Teníais cara de sueño. | 看你们都困了。
        CHATTER_COLDFEET_1 | Stay cool. | Bleib cool. | Reste cool. | Stai fresco. | Que te dé el fresco. | 冷静一下。
        CHATTER_COLDFEET_2 | With ice? | Einmal auf Eis, bitte. | Avec glaçons ? | Con ghiaccio? | ¿Con hielo? | 加冰吗？
        CHATTER_FLIP_1 | Hold on to your soup! | Haltet die Suppe fest! | Tenez bien la soupe ! | Tenete la zuppa! | ¡Agarrad la sopa! | 端稳汤碗！
        CHATTER_FLIP_2 | Australia says hello. | Grüße aus Australien. | L’Australie vous salue. | Saluti dall’Australia. | Saludos de Australia. | 澳大利亚问你们好。
        CHATTER_MAGNET_1 | Hide the spoons. | Versteckt die Löffel. | Cachez les cuillères. | Nascondete i cucchiai. | Esconded las cucharas. | 藏好勺子。
        CHATTER_MAGNET_2 | A present for all. Mostly. | Für alle was. Fast. | Cadeau pour tous. Enfin… | Un regalo per tutti. Quasi. | Regalo para todos. Casi. | 人人有份，差不多吧。
        CHATTER_SUPERBLUEBOOST_1 | Excuse me. | Gestatten. | Pardon, pardon. | Permesso. | Con permiso. | 借过。
        CHATTER_SUPERBLUEBOOST_2 | Do you smell burning? | Riecht’s hier verbrannt? | Ça sent le brûlé, non ? | Puzza di bruciato? | ¿Huele a quemado? | 有股糊味？
        CHATTER_ROCKET_1 | Don’t wait for me. | Wartet nicht auf mich. | Ne m’attendez pas. | Non aspettatemi. | No me esperéis. | 别等我。
        CHATTER_ROCKET_2 | How do you stop this? | Wie bremst man? | On freine comment ? | Come si frena? | ¿Cómo se frena? | 怎么刹车？
        CHATTER_HIT_1 | My tooth! | Mein Zahn! | Ma dent ! | Il mio dente! | ¡Mi diente! | 我的牙！
        CHATTER_HIT_2 | I shall remember that. | Das merk ich mir. | Je m’en souviendrai. | Me lo segno. | Esto me lo apunto. | 我记住你了。
        CHATTER_HIT_3 | I was winning! | Ich lag grad vorn! | Je gagnais, là ! | Stavo vincendo! | ¡Iba ganando! | 我正赢着呢！
        CHATTER_MISSED_1 | You throw like a penguin. | Du wirfst wie ein Pinguin. | Tu vises comme un manchot. | Tiri come un pinguino. | Lanzas como un pingüino. | 你扔得像只企鹅。
        CHATTER_MISSED_2 | Was that for me? | War das für mich? | C’était pour moi ? | Era per me? | ¿Era para mí? | 给我的？
        CHATTER_MISSED_3 | Keep trying. It’s sweet. | Üb weiter. Ist süß. | Continue, c’est mignon. | Riprova. Che tenerezza. | Sigue. Es tierno. | 继续努力，挺可爱。
        """);
}
