/*
 * Defines the valley's mission and the texts that go with it. Mission hands Escape a list of
 * goals, each with a challenge type, a name, a text key and a lambda that fills in its
 * requirements. Texts holds a row for each of those keys, and the two are joined only by the
 * spelling of the key. The numbers stand in the goals, while the texts mark their place with {0},
 * so a change of amount needs no new translation.
 */
using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

static partial class FossilValley
{
    /// <summary>
    /// Each lambda sets only what its goal needs and leaves the rest as Goal hands it over. Goals
    /// that add up single events take Altogether, such as five drums or forty jumps. Goals that ask
    /// for an unbroken chain, such as the ribs, set just the count and hide the progress of
    /// repeats. Brings names what a goal depends on, for example the drums that are to be bounced
    /// off, so a goal for another kind of thing needs its Brings changed as well.
    /// </summary>
    [Asset("Missions/Main_" + nameof(FossilValley))]
    static SceneObject Mission() => Escape(nameof(FossilValley), Name, "icon mountain snow", "Music/" + Id,
        Goal<Challenge_CollectChain>("Challenge_FossilValleyLine", "CHAL_MIS_MAIN_FOSSILVALLEY_LINE", goal =>
            goal.collectChainRequirements.collectableCategory = Kinds.Coin),
        Goal<Challenge_Mount>("Challenge_FossilValleyHornback", "CHAL_MIS_MAIN_FOSSILVALLEY_HORNBACK", goal =>
            goal.mountRequirements.playerCategory = Hornback.Name),

        // Players have up to three goals at a time. This one takes a few runs and fills one of the three places meanwhile, so fewer of the quick goals turn up
        // at once.
        Goal<Challenge_Dismount>("Challenge_FossilValleyFlappers", "CHAL_MIS_MAIN_FOSSILVALLEY_FLAPPERS", goal =>
            (goal.dismountRequirements.playerCategory, goal.countRequirements, goal.rewardStars) = (Flapper.Name, Altogether(5), 2)).Brings(Flapper.Name, 2),
        Goal<Challenge_Distance>("Challenge_FossilValleyThief", "CHAL_MIS_MAIN_FOSSILVALLEY_THIEF", goal =>
        {
            (goal.distanceRequirements.distance, goal.distanceRequirements.attachmentCategory) = (500, "egg_thief");
            (goal.hideRepeatProgress, goal.rewardStars) = (true, 2);
        }),
        Goal<Challenge_TouchCollision>("Challenge_FossilValleyDrums", "CHAL_MIS_MAIN_FOSSILVALLEY_DRUMS", goal =>
            (goal.physicsMaterial, goal.countRequirements) = (JumpPads.DrumHide, Altogether(5))).Brings(JumpPads.Kind, 3),
        Goal<Challenge_Distance>("Challenge_FossilValleyFlight", "CHAL_MIS_MAIN_FOSSILVALLEY_FLIGHT", goal =>
        {
            // Replaces the whole set of requirements, where the egg thief's goal changes two
            // fields of the existing one. Whatever is not listed here therefore has the default of
            // a new object. The distance counts in the air, on a flapper and within a single run,
            // which is what the text promises with "in one run"; another persistentMode would make
            // that text wrong.
            goal.distanceRequirements = new()
            {
                distance = 500, travelMode = Challenge_Distance.TravelMode.Air, playerCategory = Flapper.Name,
                persistentMode = Challenge_Distance.PersistentMode.SingleRun
            };
            // The stars belong to the goal and not to its distance requirements, so they are set
            // apart from the object above. Goals that do not mention them, such as the drums and
            // the jumps, keep the number that Goal gave them.
            goal.rewardStars = 2;
        }).Brings(Flapper.Name, 3.5f),
        Goal<Challenge_TriggerTumble>("Challenge_FossilValleyBowl", "CHAL_MIS_MAIN_FOSSILVALLEY_BOWL", goal => goal.countRequirements = Altogether(3)),
        Goal<Challenge_InteractRopeNPC>("Challenge_FossilValleyBirds", "CHAL_MIS_MAIN_FOSSILVALLEY_BIRDS", goal => goal.countRequirements = Altogether(5))
            .Brings("rope_bridge", 1.5f),
        Goal<Challenge_Jump>("Challenge_FossilValleyJumps", "CHAL_MIS_MAIN_FOSSILVALLEY_JUMPS", goal => goal.countRequirements = Altogether(40)),
        Goal<Challenge_IgniteFromGlide>("Challenge_FossilValleyGlide", "CHAL_MIS_MAIN_FOSSILVALLEY_GLIDE", goal => (goal.countRequirements, goal.rewardStars) =
            (Altogether(2), 2)),
        Goal<Challenge_LineContact>("Challenge_FossilValleyRibs", "CHAL_MIS_MAIN_FOSSILVALLEY_RIBS", goal =>
        {
            (goal.lineContactRequirements.lineColliderCategory, goal.lineContactRequirements.resetOnLand) = (Bone, true);
            (goal.countRequirements.count, goal.hideRepeatProgress, goal.rewardStars) = (3, true, 2);
        }).Brings("tusk", 3),

        // Goals for mirrored runs, in which the rider heads left: first an easy one, then harder ones, which earn more stars.
        Goal<Challenge_Distance>("Challenge_FossilValleyRodeo", "CHAL_MIS_MAIN_FOSSILVALLEY_RODEO", goal =>
        {
            // Unlike the flight, this distance adds up over several runs, so 800 metres need not
            // be ridden in one go, and the text says nothing of a single run. No travelMode is
            // given, so the default of the new object applies. The category limits the count to
            // hornbacks, the same animal that Brings names below.
            goal.distanceRequirements = new()
            {
                distance = 800, playerCategory = Hornback.Name,
                persistentMode = Challenge_Distance.PersistentMode.MultipleRuns
            };
            (goal.rewardStars, goal.mirrorMode) = (2, true);
        }).Brings(Hornback.Name, 2),
        Goal<Challenge_Transfer>("Challenge_FossilValleyTransfer", "CHAL_MIS_MAIN_FOSSILVALLEY_TRANSFER", goal =>
        {
            // The order matters: hornback, flapper, and a hornback again. The count of 3 set below
            // equals the length of this list, so the two change together. The text has no {0} but
            // spells out the three mounts, so another sequence also needs new words in each
            // language. Both kinds of animal are named in Brings, because the chain cannot be
            // finished if either is missing.
            goal.transferRequirements.playerCategories = [Hornback.Name, Flapper.Name, Hornback.Name];
            (goal.countRequirements.count, goal.hideRepeatProgress, goal.rewardStars, goal.mirrorMode) = (3, true, 3, true);
        }).ToldAtOnce().Brings(Hornback.Name, 3).Brings(Flapper.Name, 3),
        Goal<Challenge_Burn>("Challenge_FossilValleyFires", "CHAL_MIS_MAIN_FOSSILVALLEY_FIRES", goal =>
        {
            // After each landing, he has this many seconds to reach the next fire.
            (goal.burnRequirements.chain, goal.burnRequirements.breakChainOnGroundTime) = (true, 4);
            (goal.countRequirements.count, goal.hideRepeatProgress, goal.rewardStars, goal.mirrorMode) = (3, true, 3, true);
        }).Brings(Kinds.Campfire, 5),
        Goal<Challenge_BreakLine>("Challenge_FossilValleyRopes", "CHAL_MIS_MAIN_FOSSILVALLEY_ROPES", goal =>
        {
            // The category picks the colliders that count as ropes, and two breaks are enough in
            // all. Brings after this lambda is the last call on the goal. The bracket that follows
            // closes the list of Escape, so HuntedFrom, HardBy, the three rising medal scores and
            // Earns apply to the mission as a whole.
            goal.breakLineRequirements.lineColliderCategory = Kinds.Wire;
            (goal.countRequirements, goal.rewardStars, goal.mirrorMode) = (Altogether(2), 3, true);
        }).Brings("rope_bridge", 4)).HuntedFrom(375).HardBy(2).AddMedals(35_000, 230_000, 300_000).Earns((Hornback.Name, 2), (Roller.Name, 5));

    /// <summary>
    /// One row per key, with bars between the columns: the key, then English, German, French,
    /// Italian, Spanish and Chinese. A text cannot contain a bar itself, and a row that lacks a
    /// column would shift the languages after it. The order of the rows need not follow the goals.
    /// With a count of 5, the row for the drums reads "Bounce off 5 drums". Each line has to be
    /// indented at least as far as the closing quotes, or the code does not compile.
    /// </summary>
    [Asset("Texts/" + Id)]
    static TextTable Texts() => new("""
        MISSION_MAIN_FOSSILVALLEY_DESC | Ribs, palms, and a mountain with a temper. | Rippen, Palmen und ein Berg mit schlechter Laune. | Des côtes, des palmiers et une montagne au sang chaud. | Costole, palme e una montagna irascibile. | Costillas, palmeras y una montaña con mal genio. | 肋骨、棕榈，还有一座坏脾气的山。
        MISSION_MAIN_FOSSILVALLEY_NAME | Fossil Valley | Fossiliental | Vallée des Fossiles | Valle dei Fossili | Valle Fósil | 化石山谷
        CHAL_MIS_MAIN_FOSSILVALLEY_HORNBACK | Ride a hornback | Reite auf einem Hornrücken | Monte sur un cornedos | Cavalca un dorsocorno | Monta en un cuernolomo | 骑上一头角背兽
        CHAL_MIS_MAIN_FOSSILVALLEY_LINE | Collect a whole line of coins | Sammle eine ganze Reihe Münzen | Ramasse toute une rangée de pièces | Raccogli un’intera fila di monete | Recoge una hilera entera de monedas | 收集一整排金币
        CHAL_MIS_MAIN_FOSSILVALLEY_DRUMS | Bounce off {0} drums | Spring von {0} Trommeln ab | Rebondis sur {0} tambours | Rimbalza su {0} tamburi | Rebota en {0} tambores | 在 {0} 面鼓上弹起
        CHAL_MIS_MAIN_FOSSILVALLEY_JUMPS | Jump {0} times | Spring {0}-mal | Saute {0} fois | Salta {0} volte | Salta {0} veces | 跳跃 {0} 次
        CHAL_MIS_MAIN_FOSSILVALLEY_BOWL | On a hornback, bowl over {0} animals | Kegle auf einem Hornrücken {0} Tiere um | Renverse {0} animaux à dos de cornedos | Travolgi {0} animali con un dorsocorno | Derriba {0} animales con un cuernolomo | 骑角背兽撞翻 {0} 只动物
        CHAL_MIS_MAIN_FOSSILVALLEY_GLIDE | Catch fire {0} times by gliding | Fang {0}-mal beim Gleiten Feuer | Prends feu {0} fois en planant | Prendi fuoco {0} volte planando | Enciéndete {0} veces planeando | 滑翔时燃起火焰 {0} 次
        CHAL_MIS_MAIN_FOSSILVALLEY_THIEF | Carry an egg thief for {0} metres | Trag einen Eierdieb {0} Meter weit | Porte un voleur d’œufs sur {0} mètres | Porta un ladro d’uova per {0} metri | Lleva a un ladrón de huevos {0} metros | 带着偷蛋贼滑行 {0} 米
        CHAL_MIS_MAIN_FOSSILVALLEY_BIRDS | Startle {0} birds that sit on ropes | Scheuch {0} Vögel von den Seilen | Fais fuir {0} oiseaux perchés sur les cordes | Spaventa {0} uccelli posati sulle corde | Espanta a {0} pájaros posados en las cuerdas | 惊飞 {0} 只停在绳上的鸟
        CHAL_MIS_MAIN_FOSSILVALLEY_RIBS | Slide on {0} bones, with no sand in between | Rutsch über {0} Knochen, ohne Sand dazwischen | Glisse sur {0} os, sans toucher le sable | Scivola su {0} ossa senza toccare la sabbia | Deslízate por {0} huesos sin tocar la arena | 不落沙地连滑 {0} 根骨头
        CHAL_MIS_MAIN_FOSSILVALLEY_FLAPPERS | Hop off {0} pterosaurs | Steig von {0} Flugsauriern ab | Descends de {0} ptérosaures | Smonta da {0} pterosauri | Bájate de {0} pterosaurios | 从 {0} 只翼龙背上下来
        CHAL_MIS_MAIN_FOSSILVALLEY_FLIGHT | Fly {0} metres on pterosaurs in one run | Flieg in einer Fahrt {0} Meter auf Flugsauriern | Vole {0} mètres en ptérosaure en une descente | Vola {0} metri su pterosauri in una discesa | Vuela {0} metros en pterosaurio en una bajada | 单次滑行骑翼龙飞行 {0} 米
        CHAL_MIS_MAIN_FOSSILVALLEY_RODEO | Ride {0} metres on hornbacks | Reite {0} Meter auf Hornrücken | Parcours {0} mètres à dos de cornedos | Percorri {0} metri sui dorsocorni | Recorre {0} metros en cuernolomos | 骑角背兽行进 {0} 米
        CHAL_MIS_MAIN_FOSSILVALLEY_TRANSFER | Hornback, pterosaur, hornback, no ground in between | Hornrücken, Flugsaurier, Hornrücken, ohne Boden dazwischen | Cornedos, ptérosaure, cornedos, sans toucher le sol | Dorsocorno, pterosauro, dorsocorno, senza toccare terra | Cuernolomo, pterosaurio, cuernolomo, sin tocar el suelo | 角背兽、翼龙、角背兽，中途不落地
        CHAL_MIS_MAIN_FOSSILVALLEY_FIRES | Ride through {0} campfires without a break | Fahr ohne Pause durch {0} Lagerfeuer | Traverse {0} feux de camp sans répit | Attraversa {0} falò senza sosta | Cruza {0} hogueras sin descanso | 一口气穿过 {0} 堆篝火
        CHAL_MIS_MAIN_FOSSILVALLEY_ROPES | Snap {0} ropes | Zerreiß {0} Seile | Casse {0} cordes | Spezza {0} corde | Rompe {0} cuerdas | 撞断 {0} 根绳子
        """);
}
