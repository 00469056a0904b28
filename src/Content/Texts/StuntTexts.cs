/*
 * Supplies the names shouted for stunts, one row per key, in English, German, French, Italian,
 * Spanish and Chinese. The keys are built in families: a stem for the stunt, then a suffix for a
 * count, a level or a circumstance. Words for smashing a barrel, a bench or a cactus are not in
 * this table but in small ones beside those things, under keys of the same STUNT_SMASH_ form, so a
 * key has to be unique across the tables and not just within this one.
 */
namespace Vornhale.Content;

/// <summary>Names of stunts. Short, as they are shouted at the player during the ride.</summary>
static class StuntTexts
{
    /// <summary>
    /// Numbered rows form a scale and their wording depends on the number: STUNT_BACKFLIP_2 says
    /// "double", and STUNT_BACKFLIP_MULTI names no number, so it can stand for longer series.
    /// Glides climb from warm to red hot to a shooting star, so a level put in between shifts the
    /// later ones. Mount keys combine parts in a fixed order, the yeti first and then AIR, TRANSFER
    /// or AIRTRANSFER: a change of mount in the air onto a yeti is STUNT_MOUNT_YETI_AIRTRANSFER. A
    /// new kind of mount with its own words needs all four forms to match.
    /// </summary>
    [Asset("Texts/stunts")]
    static TextTable Stunts() => new("""
        STUNT_TRICK_STAR | Star jump! | Sternsprung! | Saut en étoile ! | Salto a stella! | ¡Estrella! | 星形跳！
        STUNT_TRICK_TUCK | Cannonball! | Paketsprung! | La bombe ! | A bomba! | ¡Bomba! | 抱膝跳！
        STUNT_TRICK_TWIST | Corkscrew! | Korkenzieher! | Tire-bouchon ! | Cavatappi! | ¡Sacacorchos! | 螺旋转体！
        STUNT_TRICK_SWAN | Swan dive! | Schwalbensprung! | Saut de l’ange ! | Volo d’angelo! | ¡Salto del ángel! | 燕式飞跃！
        STUNT_TRICK_ROAR | Mighty roar! | Urschrei! | Cri primal ! | Gran ruggito! | ¡Gran rugido! | 震天怒吼！
        STUNT_TRICK_ROLL | Barrel roll! | Fassrolle! | Tonneau ! | Tonneau! | ¡Tonel! | 桶滚！
        STUNT_TRICK_PRANCE | Flying deer! | Flugwild! | Cerf-volant ! | Cervo volante! | ¡Ciervo volador! | 飞鹿！
        STUNT_BACKFLIP_1 | Backflip! | Rückwärtssalto! | Salto arrière ! | Salto mortale! | ¡Mortal atrás! | 后空翻！
        STUNT_BACKFLIP_2 | Double backflip! | Doppelsalto! | Double salto ! | Doppio mortale! | ¡Doble mortal! | 后空翻两周！
        STUNT_BACKFLIP_3 | Triple backflip! | Dreifachsalto! | Triple salto ! | Triplo mortale! | ¡Triple mortal! | 后空翻三周！
        STUNT_BACKFLIP_4 | Quadruple backflip! | Vierfachsalto! | Quadruple salto ! | Quadruplo mortale! | ¡Cuádruple mortal! | 后空翻四周！
        STUNT_BACKFLIP_MULTI | Human wheel! | Menschenrad! | Roue humaine ! | Ruota umana! | ¡Rueda humana! | 人肉车轮！
        STUNT_GLIDE_1 | Warming up! | Warmgeflogen! | Ça chauffe ! | Si scalda! | ¡Calentando! | 热身完毕！
        STUNT_GLIDE_2 | Red hot! | Glühend heiß! | Brûlant ! | Rovente! | ¡Al rojo vivo! | 炽热！
        STUNT_GLIDE_3 | Shooting star! | Sternschnuppe! | Étoile filante ! | Stella cadente! | ¡Estrella fugaz! | 流星！
        STUNT_MOUNT | All aboard! | Aufgesessen! | En selle ! | In sella! | ¡A bordo! | 上车！
        STUNT_MOUNT_TRANSFER | Change here! | Umsteigen! | Correspondance ! | Si cambia! | ¡Transbordo! | 换乘！
        STUNT_MOUNT_AIR | Flying start! | Fliegender Start! | Au vol ! | Al volo! | ¡Al vuelo! | 凌空上车！
        STUNT_MOUNT_AIRTRANSFER | Sky shuttle! | Luftanschluss! | Navette aérienne ! | Navetta aerea! | ¡Puente aéreo! | 空中换乘！
        STUNT_MOUNT_YETI | Piggyback! | Huckepack! | À dos de yéti ! | A cavalluccio! | ¡A caballito! | 骑上雪怪！
        STUNT_MOUNT_YETI_TRANSFER | Upgrade! | Hochgestuft! | Surclassé ! | Promosso! | ¡Ascenso! | 升舱！
        STUNT_MOUNT_YETI_AIR | Surprise, big guy! | Überraschung, Dicker! | Surprise, mon gros ! | Sorpresa, bestione! | ¡Sorpresa, grandullón! | 大个子，惊喜！
        STUNT_MOUNT_YETI_AIRTRANSFER | To the penthouse! | Ab ins Penthouse! | Au dernier étage ! | All’attico! | ¡Al ático! | 直达顶层！
        STUNT_ATTACH_PENGUIN | Stowaway! | Blinder Passagier! | Passager clandestin ! | Clandestino a bordo! | ¡Polizón! | 逃票乘客！
        STUNT_TEAM_1 | Hitched! | Eingespannt! | Attelé ! | Agganciato! | ¡Enganchado! | 套上了！
        STUNT_TEAM_2 | Two in harness! | Zweispänner! | À deux ! | Tiro a due! | ¡Tiro de dos! | 双驾！
        STUNT_TEAM_3 | Full team! | Volles Gespann! | Attelage complet ! | Tiro completo! | ¡Tiro completo! | 全员到齐！
        STUNT_COLLECT_COIN | Clean sweep! | Abgeräumt! | Carton plein ! | Piazza pulita! | ¡Todo tuyo! | 一扫而空！
        STUNT_PASS_SNOWMAN | Pardon me! | Verzeihung! | Pardon ! | Permesso! | ¡Con permiso! | 借过！
        STUNT_SMASH_ROCK | Rock breaker! | Steinbrecher! | Casse-cailloux ! | Spaccapietre! | ¡Rompepiedras! | 碎石！
        STUNT_BREAK_FENCE | No fences! | Ohne Grenzen! | Sans barrières ! | Senza confini! | ¡Sin barreras! | 势不可挡！
        STUNT_HAT | Hats off! | Hut ab! | Chapeau ! | Giù il cappello! | ¡Chapó! | 脱帽致意！
        STUNT_GRIND_RAIL | Grind! | Balkenritt! | Grind ! | Grind! | ¡Grind! | 滑杆！
        STUNT_SLIDE_ROOF | Roof runner! | Dachläufer! | Sur les toits ! | Sui tetti! | ¡Por los tejados! | 飞檐走壁！
        STUNT_WIRE | Tightrope! | Drahtseilakt! | Funambule ! | Funambolo! | ¡Funambulista! | 走钢丝！
        STUNT_WIRE_BROKEN | Cut off! | Gekappt! | Coupé ! | Tagliato! | ¡Cortado! | 断线！
        STUNT_BYPASS_YETI | Not today! | Heute nicht! | Pas aujourd’hui ! | Oggi no! | ¡Hoy no! | 今天不行！
        """);
}
