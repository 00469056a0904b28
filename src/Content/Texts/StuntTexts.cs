namespace Vornhale.Content;

/// <summary>Names of stunts, shouted at the player while he rides: short ones.</summary>
static class StuntTexts
{
    [Asset("Texts/stunts")]
    static TextTable Stunts() => new("""
        TRICK_STAR | Star jump! | Sternsprung! | Saut de l’étoile ! | Salto a stella! | ¡Estrella! | 星形跳！
        TRICK_TUCK | Cannonball! | Paketsprung! | La bombe ! | A bomba! | ¡Bomba! | 抱膝跳！
        TRICK_TWIST | Corkscrew! | Korkenzieher! | Tire-bouchon ! | Cavatappi! | ¡Sacacorchos! | 螺旋转体！
        TRICK_SWAN | Swan dive! | Schwanensprung! | Saut de l’ange ! | Volo d’angelo! | ¡Salto del ángel! | 燕式飞跃！
        STUNT_BACKFLIP_1 | Backflip! | Rückwärtssalto! | Salto arrière ! | Salto mortale! | ¡Mortal atrás! | 后空翻！
        STUNT_BACKFLIP_2 | Double backflip! | Doppelsalto! | Double salto ! | Doppio salto! | ¡Doble mortal! | 两周后空翻！
        STUNT_BACKFLIP_3 | Triple backflip! | Dreifachsalto! | Triple salto ! | Triplo salto! | ¡Triple mortal! | 三周后空翻！
        STUNT_BACKFLIP_MANY | Human wheel! | Menschenrad! | Roue humaine ! | Ruota umana! | ¡Rueda humana! | 人肉车轮！
        STUNT_GLIDE_1 | Warming up! | Warmgeflogen! | Ça chauffe ! | Si scalda! | ¡Se calienta! | 热身完毕！
        STUNT_GLIDE_2 | Red hot! | Glühend heiß! | Brûlant ! | Rovente! | ¡Al rojo vivo! | 炽热！
        STUNT_GLIDE_3 | Shooting star! | Sternschnuppe! | Étoile filante ! | Stella cadente! | ¡Estrella fugaz! | 流星！
        STUNT_MOUNT | All aboard! | Aufgesessen! | En selle ! | In sella! | ¡A bordo! | 上车！
        STUNT_MOUNT_TRANSFER | Change here! | Umsteigen! | Correspondance ! | Si cambia! | ¡Transbordo! | 换乘！
        STUNT_MOUNT_AIR | Flying start! | Fliegend aufgesessen! | Au vol ! | Al volo! | ¡Al vuelo! | 凌空上车！
        STUNT_MOUNT_AIR_TRANSFER | Sky shuttle! | Luftanschluss! | Navette aérienne ! | Navetta aerea! | ¡Puente aéreo! | 空中换乘！
        STUNT_PASSENGER | Stowaway! | Blinder Passagier! | Passager clandestin ! | Clandestino! | ¡Polizón! | 偷渡客！
        STUNT_TAXI | Taxi! | Taxi! | Taxi ! | Taxi! | ¡Taxi! | 出租车！
        STUNT_TEAM_1 | Hitched! | Eingespannt! | Attelé ! | Agganciato! | ¡Enganchado! | 套上了！
        STUNT_TEAM_2 | Two in harness! | Zweispänner! | À deux ! | Tiro a due! | ¡Tiro de dos! | 双驾！
        STUNT_TEAM_3 | Full team! | Volles Gespann! | Attelage complet ! | Tiro completo! | ¡Tiro completo! | 全员到齐！
        STUNT_COINS | Clean sweep! | Abgeräumt! | Rafle ! | Piazza pulita! | ¡Todo tuyo! | 一扫而空！
        STUNT_SNOWMAN | Pardon me! | Verzeihung! | Pardon ! | Permesso! | ¡Con permiso! | 借过！
        STUNT_SMASH_ROCK | Rock breaker! | Steinbrecher! | Casse-cailloux ! | Spaccapietre! | ¡Rompepiedras! | 碎石！
        STUNT_SMASH_TREE | Timber! | Baum fällt! | Gare à l’arbre ! | Albero che cade! | ¡Árbol va! | 树倒啦！
        STUNT_SMASH_FENCE | No fences! | Ohne Grenzen! | Sans barrières ! | Senza confini! | ¡Sin barreras! | 势不可挡！
        STUNT_DOOR | Just passing! | Nur auf der Durchreise! | Je ne fais que passer ! | Solo di passaggio! | ¡Solo paso! | 路过而已！
        STUNT_DOOR_SMASHED | Sorry, no key! | Schlüssel vergessen! | Pas de clé ! | Senza chiavi! | ¡Sin llave! | 没带钥匙！
        STUNT_HAT | Hats off! | Hut ab! | Chapeau ! | Giù il cappello! | ¡Chapó! | 脱帽致意！
        STUNT_SIGN | Which way? | Wohin jetzt? | Par où ? | Da che parte? | ¿Por dónde? | 往哪边？
        STUNT_OWL | Good morning! | Guten Morgen! | Debout ! | Sveglia! | ¡Buenos días! | 早上好！
        STUNT_GRIND | Grind! | Geschliffen! | Grind ! | Grind! | ¡Grind! | 滑杆！
        STUNT_ROOF | Roof runner! | Dachläufer! | Sur les toits ! | Sui tetti! | ¡Tejador! | 飞檐走壁！
        STUNT_WIRE | Tightrope! | Drahtseilakt! | Funambule ! | Funambolo! | ¡Funambulista! | 走钢丝！
        STUNT_CLOUD | Cloud nine! | Wolke sieben! | Au septième ciel ! | Al settimo cielo! | ¡En las nubes! | 腾云驾雾！
        STUNT_WIRE_BROKEN | Cut off! | Gekappt! | Coupé ! | Tagliato! | ¡Cortado! | 断线！
        STUNT_ICE_BROKEN | Ice breaker! | Eisbrecher! | Brise-glace ! | Rompighiaccio! | ¡Rompehielos! | 破冰！
        STUNT_DODGE | Not today! | Heute nicht! | Pas aujourd’hui ! | Oggi no! | ¡Hoy no! | 今天不行！
        STUNT_STRIKE | Strike! | Alle neune! | Strike ! | Strike! | ¡Pleno! | 全中！
        STUNT_NARROWESCAPE_AVALANCHE | Cold breath! | Kalter Hauch! | Souffle glacé ! | Fiato gelido! | ¡Aliento helado! | 寒气逼人！
        STUNT_TRICKSHOT | Say cheese! | Bitte lächeln! | Souriez ! | Sorridi! | ¡Sonríe! | 茄子！
        """);
}
