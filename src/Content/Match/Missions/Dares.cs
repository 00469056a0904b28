using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

/// <summary>
/// The dares of a match: things to do before anybody else, or on no account. Players have between one and two seconds to read each one. Many of them put plenty
/// of what they are about on the course. None is also a goal of a mountain, as a dare would delete that goal's progress.
/// </summary>
static class Dares
{
    /// <summary>Seconds that dares last: those to do first, those to hold out, and the one that ends the match.</summary>
    const float First = 20, HoldOut = 12, Last = 40;

    public static List<Challenge> FrostPeaks() =>
    [
        Do<Challenge_Backflip>("Backflips", dare => dare.countRequirements.count = 2).Springs(),
        Do<Challenge_Collect>("TenCoins", dare => (dare.collectRequirements.collectableCategory, dare.countRequirements.count) = (Kinds.Coin, 10))
            .Hangs("Chains/coins_crowd"),
        Do<Challenge_Ignite>("Fire", _ => { }).Brings(Kinds.Boost, 8).Brings(Kinds.Campfire, 6),
        Do<Challenge_Mount>("Penguin", dare => (dare.mountRequirements.playerCategory, dare.mountRequirements.mode) =
            (Kinds.Penguin, Challenge_Mount.Mode.Attach)).Brings("chick", 8),
        Do<Challenge_Mount>("Yeti", dare => dare.mountRequirements.playerCategory = Kinds.Yeti).Brings(Kinds.Yeti, 14),
        Do<Challenge_Tumble>("Fall", dare => dare.countsHeadFirst = true),
        Do<Challenge_Piledrive>("HeadFirst", _ => { }),
        Do<Challenge_Detach>("LosePenguin", dare => dare.detachRequirements.attachmentCategory = Kinds.Penguin).Brings("chick", 10),
        Bump("Rock", Kinds.Rock).Brings(Kinds.Rock, 6),
        Never<Challenge_Jump>("NoJump", _ => { }).Brings(Kinds.Rock, 6),
        NoCoins(),
        Never<Challenge_Mount>("NoPenguins", dare => (dare.mountRequirements.playerCategory, dare.mountRequirements.mode) =
            (Kinds.Penguin, Challenge_Mount.Mode.MountOrAttach)).Brings("chick", 14),
        NotCaught(),
    ];

    public static List<Challenge> BeastMountain() =>
    [
        Do<Challenge_Mount>("Wolf", dare => dare.mountRequirements.playerCategory = Wolf.Name).Brings(Wolf.Name, 10),
        Do<Challenge_Mount>("Bat", dare => (dare.mountRequirements.playerCategory, dare.mountRequirements.mode) = ("bat", Challenge_Mount.Mode.Attach))
            .Brings("bat", 8),
        Do<Challenge_TriggerEffect>("Owl", dare => dare.triggerEffectRequirements.effectCategory = "owl").Brings("owl", 10),
        Do<Challenge_Backflip>("Backflips", dare => dare.countRequirements.count = 2).Springs(),
        Do<Challenge_Tumble>("Fall", dare => dare.countsHeadFirst = true),
        Do<Challenge_Piledrive>("Mud", _ => { }),
        Bump("Grave", "gravestone").Brings(Kinds.Rock, 3),
        Never<Challenge_Jump>("NoJump", _ => { }),
        Never<Challenge_TriggerEffect>("NoOwls", dare => dare.triggerEffectRequirements.effectCategory = "owl").Brings("owl", 8),
        Never<Challenge_Mount>("NoBats", dare => (dare.mountRequirements.playerCategory, dare.mountRequirements.mode) = ("bat", Challenge_Mount.Mode.Attach))
            .Brings("bat", 12),
        NotCaught(),
    ];

    public static List<Challenge> Moon() =>
    [
        Do<Challenge_Mount>("Buggy", dare => dare.mountRequirements.playerCategory = Buggy.Name).Brings(Buggy.Name, 10),
        Do<Challenge_Mount>("Astronaut", dare => (dare.mountRequirements.playerCategory, dare.mountRequirements.mode) =
            ("astronaut", Challenge_Mount.Mode.Attach)).Brings("astronaut", 8),
        Do<Challenge_AirTime>("Air", dare => dare.timeRequirements.time = 5),
        Do<Challenge_Backflip>("Backflips", dare => dare.countRequirements.count = 2),
        Do<Challenge_Trick>("Tricks", dare => dare.trickRequirements.consecutiveCount = 3),
        Do<Challenge_Tumble>("Fall", dare => dare.countsHeadFirst = true),
        Bump("Stone", Kinds.Rock),
        Never<Challenge_Jump>("NoJump", _ => { }),
        NoCoins(),
        Never<Challenge_Mount>("NoAstronauts", dare => (dare.mountRequirements.playerCategory, dare.mountRequirements.mode) =
            ("astronaut", Challenge_Mount.Mode.Attach)).Brings("astronaut", 12),
        NotCaught(),
    ];

    /// <summary>The manager that counts stars. It also has the lines for the first player to do a dare.</summary>
    [Asset("Managers/ChallengeManager")]
    static SceneObject Manager()
    {
        var o = Make.Template(nameof(ChallengeManager));
        o.Add<ChallengeManager>().speechOnFirstToComplete = Chatter.Bag(o, "FIRST");
        return o;
    }

    /// <summary>A dare to do something. The first player to do it gains a point. If only one player does not do it, they lose one.</summary>
    static T Do<T>(string name, Action<T> tune) where T : Challenge, new() => New(name, First, false, tune);

    /// <summary>A dare not to do something. Everybody who holds out gains a point.</summary>
    static T Never<T>(string name, Action<T> tune) where T : Challenge, new() => New(name, HoldOut, true, tune);

    static T New<T>(string name, float seconds, bool isForbidden, Action<T> tune) where T : Challenge, new() =>
        Goal<T>("Challenge_Versus" + name, "VERSUS_" + name.ToUpperInvariant(), dare =>
    {
        // Nobody is praised: anyone who has done it may have lost by it.
        (dare.rewardStars, dare.completionMessages) = (0, []);
        (dare.multiplayerRequirements.activeDuration, dare.multiplayerRequirements.failOnComplete) = (seconds, isForbidden);
        tune(dare);
    });

    static Challenge_HitHazard Bump(string name, string hazard) =>
        Do<Challenge_HitHazard>(name, dare => (dare.hitHazardRequirements.hazardCategory, dare.hitHazardRequirements.playerChanged) = (hazard, true));

    static Challenge NoCoins() => Never<Challenge_Collect>("NoCoins", dare => dare.collectRequirements.collectableCategory = Kinds.Coin)
        .Hangs("Chains/coins_crowd", true);

    static Challenge NotCaught() => New<Challenge_Die>("NotCaught", Last, true, _ => { });

    /// <summary>
    /// Gives everybody springs below their skis while the dare is open, for places where the air is thick, and a hop is too short for a somersault.
    /// </summary>
    static T Springs<T>(this T dare) where T : Challenge
    {
        dare.modifiers.Add(Make.Template("springs").With<Modifier_PlayerJump>(springs => springs.jumpImpulseToAdd = 17).Get<Modifier>()!);
        return dare;
    }

    /// <summary>
    /// While the dare is open, this chain hangs along the way in addition to the usual rows. It can also replace them, if they are too long to jump over.
    /// </summary>
    static T Hangs<T>(this T dare, string chain, bool isOnlyOne = false) where T : Challenge
    {
        dare.modifiers.Add(Make.Template("more on the way")
            .With<Modifier_CollectableChain>(more => (more.chain, more.isOnlyOne) = (AssetStore.Load<CollectableChain>(chain), isOnlyOne)).Get<Modifier>()!);
        return dare;
    }

    [Asset("Texts/versus_dares")]
    static TextTable Words() => new("""
        VERSUS_BACKFLIPS | Two backflips. | Zwei Rückwärtssaltos. | Deux saltos arrière. | Due salti mortali. | Dos mortales atrás. | 后空翻两次。
        VERSUS_TENCOINS | Ten coins. | Zehn Münzen. | Dix pièces. | Dieci monete. | Diez monedas. | 十枚金币。
        VERSUS_FIRE | Catch fire. | Fang Feuer. | Prends feu. | Prendi fuoco. | Enciéndete. | 烧起来。
        VERSUS_PENGUIN | Take a young penguin along. | Nimm ein Küken mit. | Emmène un petit manchot. | Prendi un pinguinetto. | Llévate un pingüinito. | 带上一只小企鹅。
        VERSUS_YETI | Jump on a yeti. | Spring auf einen Yeti. | Saute sur un yéti. | Salta su uno yeti. | Súbete a un yeti. | 跳上一只雪怪。
        VERSUS_FALL | Fall on your face. | Fall auf die Nase. | Tombe sur le nez. | Cadi di faccia. | Cáete de bruces. | 摔个嘴啃泥。
        VERSUS_HEADFIRST | Head first into the snow. | Kopfüber in den Schnee. | La tête dans la neige. | A testa in giù nella neve. | De cabeza a la nieve. | 一头栽进雪里。
        VERSUS_LOSEPENGUIN | Lose your penguin. | Verlier deinen Pinguin. | Perds ton manchot. | Perdi il tuo pinguino. | Pierde tu pingüino. | 把企鹅弄丢。
        VERSUS_ROCK | Stop a rock with your head. | Halt einen Felsen mit dem Kopf auf. | Arrête un rocher avec la tête. | Ferma una roccia con la testa. | Para una roca con la cabeza. | 用头挡住石头。
        VERSUS_NOJUMP | Do not jump! | Nicht springen! | Ne saute pas ! | Non saltare! | ¡No saltes! | 不许跳！
        VERSUS_NOCOINS | Not one coin! | Keine einzige Münze! | Pas une seule pièce ! | Neanche una moneta! | ¡Ni una moneda! | 一枚金币都别碰！
        VERSUS_NOPENGUINS | Hands off the penguins! | Finger weg von den Pinguinen! | Pas touche aux manchots ! | Giù le mani dai pinguini! | ¡Los pingüinos, ni tocarlos! | 别碰企鹅！
        VERSUS_NOTCAUGHT | Do not get caught! | Lass dich nicht erwischen! | Ne te fais pas attraper ! | Non farti prendere! | ¡Que no te pillen! | 别被抓住！
        VERSUS_WOLF | Jump on a wolf. | Spring auf einen Wolf. | Saute sur un loup. | Salta su un lupo. | Súbete a un lobo. | 跳上一匹狼。
        VERSUS_BAT | Take a bat along. | Nimm eine Fledermaus mit. | Emmène une chauve-souris. | Porta con te un pipistrello. | Llévate un murciélago. | 带上一只蝙蝠。
        VERSUS_OWL | Wake an owl. | Weck eine Eule. | Réveille une chouette. | Sveglia un gufo. | Despierta a un búho. | 吵醒一只猫头鹰。
        VERSUS_MUD | Head first into the ground. | Kopfüber in den Boden. | La tête dans le sol. | A testa in giù nel terreno. | De cabeza al suelo. | 一头栽进地里。
        VERSUS_GRAVE | Headbutt a gravestone. | Gib einem Grabstein eine Kopfnuss. | Donne un coup de boule à une tombe. | Dai una testata a una lapide. | Dale un cabezazo a una lápida. | 用头撞墓碑。
        VERSUS_NOOWLS | Hush! Let the owls sleep! | Pst! Lass die Eulen schlafen! | Chut ! Laisse dormir les chouettes ! | Sst! Lascia dormire i gufi! | ¡Chis! ¡Deja dormir a los búhos! | 嘘！别吵醒猫头鹰！
        VERSUS_NOBATS | Hands off the bats! | Finger weg von den Fledermäusen! | Pas touche aux chauves-souris ! | Giù le mani dai pipistrelli! | ¡Los murciélagos, ni tocarlos! | 别碰蝙蝠！
        VERSUS_BUGGY | Jump into a buggy. | Spring in ein Mondauto. | Saute dans un buggy. | Salta su un buggy. | Salta a un todoterreno lunar. | 跳上一辆月球车。
        VERSUS_ASTRONAUT | Take an astronaut along. | Nimm einen Astronauten mit. | Emmène un astronaute. | Porta con te un astronauta. | Llévate a un astronauta. | 带上一名宇航员。
        VERSUS_AIR | Five seconds in the air. | Fünf Sekunden in der Luft. | Cinq secondes en l’air. | Cinque secondi in aria. | Cinco segundos en el aire. | 滞空五秒。
        VERSUS_TRICKS | Three tricks in one jump. | Drei Tricks in einem Sprung. | Trois figures en un saut. | Tre trick in un salto. | Tres trucos en un salto. | 一跳三个特技。
        VERSUS_STONE | Test your helmet on a stone. | Prüf deinen Helm an einem Stein. | Teste ton casque sur un rocher. | Prova il casco su un sasso. | Prueba el casco en una piedra. | 用石头试试头盔。
        VERSUS_NOASTRONAUTS | Leave the astronauts alone! | Lass die Astronauten in Ruhe! | Laisse les astronautes tranquilles ! | Lascia stare gli astronauti! | ¡Deja en paz a los astronautas! | 别打扰宇航员！
        """);
}
