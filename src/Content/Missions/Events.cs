/*
 * Builds rides for the arcade as mission templates, and draws their pictures. A ride's method
 * calls New for what the rides share, such as price, picture, music and medals. Then it adds what
 * sets the ride apart: challenges to meet, slips that end the run, or modifiers that change the
 * course or the start. The name of a ride ties its parts together: it occurs in the asset path, in
 * the call of New, in the switch of Picture and, in capitals, in the text table.
 */
using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

/// <summary>
/// The rides of the arcade cabinet. Each is open for a week, and has a rule of its own and medals that earn coins. Some places add an event of their own.
/// </summary>
static class Events
{
    const int Price = 3;

    /// <summary>
    /// Used for the imageName that New sets and for the path under which Picture makes its
    /// textures. Sharing it keeps the two in step: the ride "Show" has the picture gui_ride_Show.
    /// </summary>
    const string Pictures = "gui_ride_";

    /// <summary>
    /// Coins for the medals, matched by index with those given to New. As New reads one prize for
    /// each medal, a ride with a fourth medal needs a fourth prize here.
    /// </summary>
    static readonly int[] s_prizes = [100, 300, 800];

    /// <summary>
    /// Puts many more things of these kinds on the course, from the first metre on, so that anyone who does nothing does not get far. For rides that have no
    /// goals to fill their course.
    /// </summary>
    internal static Modifier Crowded(params ReadOnlySpan<string> kinds)
    {
        // For each kind, two modifiers go on one template. The first lifts the distance that has
        // to be covered before the kind appears, and the second cuts the gaps to 0.35, so a gap of
        // 100 becomes 35. The method returns one of these components, and the others sit on the
        // same object. It needs at least one kind, as otherwise there is no modifier to return.
        var o = SceneObject.NewTemplate("crowded");
        foreach (var kind in kinds)
        {
            o.With<Modifier_SpawnParamsIgnoreRequiredDistance>(early => early.category = kind)
                .With<Modifier_SpawnParamsSeparationMultiplier>(more => (more.category, more.separationMultiplier, more.spawnLayer) =
                    (kind, 0.35f, SpawnLayer.Game));
        }
        return o.Get<Modifier>()!;
    }

    /// <summary>Caps the combo at the same level for all ranks, for events whose medals depend on points.</summary>
    internal static Modifier SameCombo() => SceneObject.NewTemplate("same combo").Add<Modifier_MaxCombo>();

    internal static SceneObject New<TMission, TDisplay>(string name, string place, string icon, int[] medals) where TMission : Mission, new()
        where TDisplay : RunDisplay, new()
    {
        // The place is used twice, for the name of the location and for the music, so both have to
        // exist for it. For "moon" they are location_moon and Music/moon.
        var o = Ride<TMission, TDisplay>("Mission_Event_" + name, "location_" + place, icon, "Music/" + place);
        var mission = o.Get<TMission>()!;
        (mission.tokensToPlay, mission.imageName) = (Price, Pictures + name);
        // Has to come before the loop below, which changes the entries of mission.medals. The
        // medals are given from the lowest up, as the first one sets the limit for a free restart:
        // a third of it in whole numbers, so 2800 gives 933.
        o.AddMedals(medals);

        // Anyone who stays far below the first medal may try again for free.
        mission.maxScoreForTokenFreeRestart = medals[0] / 3;

        // These medals earn coins, and no stars.
        for (var i = 0; i < medals.Length; i++)
            (mission.medals[i].rewardStars, mission.medals[i].reward) = (0, Ranks.Coins(s_prizes[i]));
        return o;
    }

    /// <summary>What the cabinet's screen shows of each ride: somebody or something that the ride is about.</summary>
    [AssetForEach("Common/Textures/" + Pictures, new[] { "Missions/Event_" })]
    static Texture Picture(string ride)
    {
        // The switch runs when the likeness asks for its figure. A ride without a case here ends
        // in an exception that names it, so a new ride needs a figure as well.
        return Likeness.Of("picture of " + ride, () => ride switch
        {
            "Dares" => Figure("goat"),
            "DustStorm" => Figure("cow"),
            "Minute" => Figure("booster_flame"),
            "OneFall" => Figure("hornback"),
            "Pauper" => Figure("gift_sack"),
            "PoliceChase" => PoliceTemplate.AddCar(Make.Template("patrol")),
            "Show" => Figure("minecart"),
            _ => throw new ArgumentException($"The cabinet has no picture for the ride \"{ride}\"."),
        }, 256);

        static SceneObject Figure(string name) => AssetStore.MakeAnother<SceneObject>("Figures/" + name)!;
    }

    [Asset("Missions/Event_Dares")]
    static SceneObject Dares()
    {
        // The description in the text table says in words that there are eight dares of 20 seconds
        // each. Whoever adds a dare or changes the time has to change those texts too, in all the
        // languages.
        var o = New<Mission_ChallengeAttack, RunDisplay_ChallengeAttack>("Dares", "frost_peaks", "icon flag", [2800, 3300, 4000]);
        o.Get<Mission_ChallengeAttack>()!.challenges =
        [
            Dare<Challenge_Trick>("TRICKS", dare => dare.countRequirements.count = 2),
            Dare<Challenge_Backflip>("BACKFLIP", _ => { }),
            Dare<Challenge_Jump>("JUMPS", dare => dare.countRequirements.count = 3),
            Dare<Challenge_TriggerPass>("SNOWMEN", dare => (dare.triggerPassRequirements.interactionCategory, dare.countRequirements.count) =
                (Kinds.Snowman, 3)),
            Dare<Challenge_CollectChain>("COINS", dare => dare.collectChainRequirements.collectableCategory = Kinds.Coin),
            Dare<Challenge_Distance>("AIR", dare => dare.distanceRequirements = new() { distance = 80, travelMode = Challenge_Distance.TravelMode.Air }),
            Dare<Challenge_Mount>("PASSENGER", dare => (dare.mountRequirements.playerCategory, dare.mountRequirements.mode) =
                (Kinds.Penguin, Challenge_Mount.Mode.Attach)),
            Dare<Challenge_Backflip>("FLIPS", dare => dare.backflipRequirements.consecutiveCount = 2),
        ];
        return o;

        // One word gives both names: "TRICKS" becomes Challenge_DareTricks for the object and
        // DARE_TRICKS for the text. The word has to be in capitals to match the table.
        static Challenge Dare<T>(string word, Action<T> tune) where T : Challenge, new() =>
            Goal<T>("Challenge_Dare" + word[0] + word[1..].ToLowerInvariant(), "DARE_" + word, dare =>
        {
            (dare.rewardStars, dare.completionMessages, dare.multiplayerRequirements.activeDuration) = (0, [], 20);
            // Runs last, so that a dare can override the defaults above.
            tune(dare);
        });
    }

    [Asset("Missions/Event_OneFall")]
    static SceneObject OneFall()
    {
        var o = New<Mission_TimeChallenge, RunDisplay_Singleplayer>("OneFall", "fossil_valley", "icon heart", [45_000, 120_000, 170_000]);
        var mission = o.Get<Mission_TimeChallenge>()!;
        // Here a challenge works the other way round: meeting it means losing. It ends the run,
        // and so Slip gives it neither stars nor messages.
        mission.failChallenges = [Slip<Challenge_Tumble>("Challenge_OneFall", slip => slip.countsHeadFirst = true)];

        // The slope with the first geyser has no stone, skull or eggs of its own here, as the geyser might drop him onto them. The hunter starts far enough
        // behind him to leave time for more than that geyser.
        mission.threatStartDistance = -425;
        var swept = SceneObject.NewTemplate("swept");
        foreach (var kind in (ReadOnlySpan<string>)["stone", "skull", "eggs"])
            swept.With<Modifier_SpawnParamsPreventSpawning>(gone => gone.category = kind);
        // One component is handed over for a template that holds three of them, one for each kind,
        // as in Crowded.
        mission.modifiers = [swept.Get<Modifier>()!];
        return o;
    }

    [Asset("Missions/Event_Minute")]
    static SceneObject Minute()
    {
        var o = New<Mission_TimeTrial, RunDisplay_Timed>("Minute", "frost_peaks", "icon clock", [2250, 2400, 2580]);
        // The two modifiers come from separate templates. One fills the course with fences and
        // rocks, and the other sets the rider alight at the blue level, which is the start in
        // flames that the description promises.
        o.Get<Mission_TimeTrial>()!.modifiers = [Crowded(Kinds.Fence, Kinds.Rock), SceneObject.NewTemplate("hot_start")
            .With<Modifier_Ignition>(fire => fire.ignitionLevel = FlamePowerup.Level.Blue).Get<Modifier>()!];
        return o;
    }

    [Asset("Missions/Event_Pauper")]
    static SceneObject Pauper()
    {
        var o = New<Mission_DistanceChallenge, RunDisplay_Singleplayer>("Pauper", "moon", "coin", [2000, 3000, 4500]);
        var mission = o.Get<Mission_DistanceChallenge>()!;
        // The same kind of goal that asks for coins elsewhere ends this run. The ride also gets a
        // single chain of its own, and hung chains are switched off, so the layout of the coins is
        // decided by the next line.
        mission.failChallenges = [Slip<Challenge_Collect>("Challenge_Pauper", slip => slip.collectRequirements.collectableCategory = Kinds.Coin)];
        (mission.collectableChains, mission.hasHungChains) = ([AssetStore.Load<CollectableChain>("Chains/coins_alone")!], false);

        // Coins are the obstacles here. Stones are rare, so that they hardly ever hide a coin, or throw him into one.
        var empty = SceneObject.NewTemplate("empty");
        // The counterpart of Crowded, with the same modifier but a multiplier above 1: a gap of 10
        // becomes 200. Rocks and spikes are thinned out in this way, not removed.
        foreach (var kind in (ReadOnlySpan<string>)[Kinds.Rock, Kinds.Spikes])
            empty.With<Modifier_SpawnParamsSeparationMultiplier>(fewer => (fewer.category, fewer.separationMultiplier, fewer.spawnLayer) =
                (kind, 20, SpawnLayer.Game));
        mission.modifiers = [empty.Get<Modifier>()!];
        return o;
    }

    [Asset("Missions/Event_Show")]
    static SceneObject Show()
    {
        var o = New<Mission_StuntAttack, RunDisplay_Timed>("Show", "frost_peaks", "icon star", [64_000, 75_000, 95_000]);

        // Rails and coins come along by themselves. Tricks take courage, so they pay better.
        var applause = SceneObject.NewTemplate("applause").Add<Modifier_PlayerTrickMultiplier>();

        // A star makes an entrance: he sets out in a minecart.
        var entrance = SceneObject.NewTemplate("entrance").With<LaysRails>()
            .With<Modifier_Mount>(cart => (cart.playerReferenceName, cart.startIgnited) = (Minecart.Name, false));
        // The applause is a component already, because Add returns what it has added. The entrance
        // is a template, because With returns the object, so its modifier has to be fetched with
        // Get.
        o.Get<Mission_StuntAttack>()!.modifiers = [applause, entrance.Get<Modifier>()!];
        return o;
    }

    /// <summary>A slip that ends the run. It earns neither a star nor praise.</summary>
    static Challenge Slip<T>(string name, Action<T> tune) where T : Challenge, new() => Goal<T>(name, "", slip =>
    {
        (slip.rewardStars, slip.completionMessages) = (0, []);
        // Comes after the defaults, so a caller can change them as well as set what counts as the
        // slip.
        tune(slip);
    });

    /// <summary>
    /// A ride has three rows here: _NAME, _DESC and _OVER. Most numbers in the dares are written as
    /// {0}, but some are part of the sentence: DARE_FLIPS says "twice", which has to agree with its
    /// consecutiveCount of 2, and the descriptions of The Minute and The Show speak of 60 seconds.
    /// Changing such a number in the code does not change the text.
    /// </summary>
    [Asset("Texts/event_rides")]
    static TextTable Texts() => new("""
        MISSION_EVENT_DARES_NAME | Dares | Mutproben | Défis | Sfide | Desafíos | 大冒险
        MISSION_EVENT_DARES_DESC | Eight dares, 20 seconds each. The sooner, the better. | Acht Mutproben, je 20 Sekunden. Je eher, desto besser. | Huit défis de 20 secondes. Plus c’est rapide, mieux c’est. | Otto sfide da 20 secondi. Prima è, meglio è. | Ocho desafíos de 20 segundos. Cuanto antes, mejor. | 八个挑战，各 20 秒，越快越好。
        MISSION_EVENT_ONEFALL_NAME | One Fall | Ein Sturz | Une seule chute | Una sola caduta | Una sola caída | 一摔就完
        MISSION_EVENT_ONEFALL_DESC | Stay upright. One fall ends it, and something is behind you. | Bleib auf den Beinen. Beim ersten Sturz ist Schluss, und hinter dir ist etwas. | Reste debout. La première chute met fin à tout, et quelque chose te suit. | Resta in piedi. La prima caduta chiude la discesa, e hai qualcosa alle spalle. | Aguanta en pie. A la primera caída se acaba, y algo te sigue. | 别倒下。第一次摔倒就结束，身后还有东西在追。
        MISSION_EVENT_MINUTE_NAME | The Minute | Die Minute | La minute | Il minuto | El minuto | 一分钟
        MISSION_EVENT_MINUTE_DESC | How far can you get in 60 seconds? You start in flames. | Wie weit kommst du in 60 Sekunden? Du startest in Flammen. | Le plus loin possible en 60 secondes, avec un départ en flammes. | Il più lontano possibile in 60 secondi, e si parte in fiamme. | Llega lo más lejos posible en 60 segundos. Sales en llamas. | 60 秒能滑多远？起步就带着火焰。
        MISSION_EVENT_PAUPER_NAME | Pauper | Armer Schlucker | Fauché | Squattrinato | Sin blanca | 穷光蛋
        MISSION_EVENT_PAUPER_DESC | The first coin ends it. They are everywhere. | Bei der ersten Münze ist Schluss. Sie hängen überall. | La première pièce met fin à tout. Il y en a partout. | La prima moneta chiude la discesa. Sono dappertutto. | Con la primera moneda se acaba. Cuelgan por todas partes. | 碰到第一枚金币就结束，而它们到处都是。
        MISSION_EVENT_SHOW_NAME | The Show | Die Show | Le spectacle | Lo spettacolo | El espectáculo | 表演时间
        MISSION_EVENT_SHOW_DESC | 60 seconds, and only stunts count. | 60 Sekunden, und nur Stunts zählen. | 60 secondes, et seules les figures comptent. | 60 secondi, e contano solo le acrobazie. | 60 segundos, y solo cuentan las acrobacias. | 60 秒，只有特技才算分。
        MISSION_EVENT_DARES_OVER | Dared and done! | Mut genug! | Même pas peur ! | Detto, fatto! | ¡Dicho y hecho! | 说到做到！
        MISSION_EVENT_ONEFALL_OVER | Down you go! | Und da liegst du! | Patatras ! | Giù per terra! | ¡Al suelo! | 扑通！
        MISSION_EVENT_MINUTE_OVER | Time’s up! | Zeit um! | Terminé ! | Tempo scaduto! | ¡Se acabó! | 时间到！
        MISSION_EVENT_PAUPER_OVER | Filthy rich! | Stinkreich! | Riche à crever ! | Ricco sfondato! | ¡Podrido de dinero! | 暴富了！
        MISSION_EVENT_SHOW_OVER | Curtain! | Vorhang! | Rideau ! | Sipario! | ¡Telón! | 谢幕！
        DARE_TRICKS | Do {0} tricks | Mach {0} Tricks | Fais {0} figures | Fai {0} trick | Haz {0} trucos | 做 {0} 个特技
        DARE_BACKFLIP | Land a backflip | Lande einen Rückwärtssalto | Pose un salto arrière | Completa un salto mortale | Clava un mortal atrás | 完成一次后空翻
        DARE_JUMPS | Jump {0} times | Spring {0}-mal | Saute {0} fois | Salta {0} volte | Salta {0} veces | 跳跃 {0} 次
        DARE_SNOWMEN | Ride through {0} snowmen | Fahr durch {0} Schneemänner | Traverse {0} bonshommes de neige | Attraversa {0} pupazzi di neve | Atraviesa {0} muñecos de nieve | 撞穿 {0} 个雪人
        DARE_COINS | Collect a whole line of coins | Sammle eine ganze Reihe Münzen | Ramasse toute une rangée de pièces | Raccogli un’intera fila di monete | Recoge una hilera entera de monedas | 收集一整排金币
        DARE_AIR | Fly {0} metres | Flieg {0} Meter weit | Vole sur {0} mètres | Vola per {0} metri | Vuela {0} metros | 飞行 {0} 米
        DARE_PASSENGER | Take a young penguin along | Nimm ein Küken mit | Emmène un petit manchot | Prendi un pinguinetto | Llévate un pingüinito | 带上一只小企鹅
        DARE_FLIPS | Flip twice in one jump | Mach zwei Saltos in einem Sprung | Fais deux saltos en un saut | Fai due salti mortali in un balzo | Da dos vueltas en un salto | 一次跳跃空翻两周
        """);
}
