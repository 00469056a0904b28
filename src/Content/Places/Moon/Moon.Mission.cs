/*
 * Sets up the Moon's mission: its goals, medals, physics, coin chains and texts. Mission builds
 * the object with Escape, whose goals refer to the rows of Texts by key, then fetches the
 * Mission_Escape on it and adds modifiers and chains. FineDust, one of those modifiers, cuts the
 * drag of the ground for skiers. Numbers are split between code and texts, so a change to a goal
 * may need a look at its row.
 */
using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

static partial class Moon
{
    /// <summary>
    /// The path is built from the class name, so renaming the class renames this asset too.
    /// </summary>
    [Asset("Missions/Main_" + nameof(Moon))]
    static SceneObject Mission()
    {
        // Goals are listed from easy to hard: the plain ones first, then those worth 2 stars,
        // mixed with a few plain ones, and at the end three worth 3 stars, which are also the ones
        // with mirrorMode. The calls after the closing bracket, from HuntedFrom to Earns, apply to
        // the whole mission. Two trick goals share one text key and differ by their number, 3 and
        // 6. The flips goal is different: its text has a fixed 3, so consecutiveCount must not
        // change without the table.
        var o = Escape(nameof(Moon), Name, "icon mountain snow", "Music/" + Id,
            Goal<Challenge_Trick>("Challenge_MoonTricks", "CHAL_MIS_MAIN_MOON_TRICKS", goal =>
                (goal.trickRequirements.consecutiveCount, goal.hideRepeatProgress) = (3, true)),
            Goal<Challenge_Mount>("Challenge_MoonBuggy", "CHAL_MIS_MAIN_MOON_BUGGY", goal =>
                goal.mountRequirements.playerCategory = Buggy.Name).Brings(Buggy.Name, 2),
            Goal<Challenge_Mount>("Challenge_MoonAstronauts", "CHAL_MIS_MAIN_MOON_ASTRONAUTS", goal =>
            {
                (goal.mountRequirements.playerCategory, goal.mountRequirements.mode) = ("astronaut", Challenge_Mount.Mode.Attach);
                // The mode set above asks for astronauts who are attached to the player, not for
                // mounting one.
                goal.countRequirements = Altogether(3);
            }),
            Goal<Challenge_Height>("Challenge_MoonHigh", "CHAL_MIS_MAIN_MOON_HIGH", goal =>
                (goal.heightRequirements.height, goal.hideRepeatProgress) = (60, true)),
            Goal<Challenge_Trick>("Challenge_MoonBuggyTricks", "CHAL_MIS_MAIN_MOON_BUGGYTRICKS", goal =>
            {
                (goal.trickRequirements.playerCategory, goal.rewardStars) = (Buggy.Name, 2);
                // The same total as for burning in the air, but worth 2 stars, and tricks count
                // for the buggy's category.
                goal.countRequirements = Altogether(25);
            }).Brings(Buggy.Name, 2),
            Goal<Challenge_TravelTime>("Challenge_MoonBurningBuggy", "CHAL_MIS_MAIN_MOON_BURNINGBUGGY", goal =>
            {
                (goal.playerCategory, goal.minIgnitionLevel) = (Buggy.Name, FlamePowerup.Level.Yellow);
                (goal.timeRequirements.time, goal.timeRequirements.persistentMode) = (10, Challenge_Time.PersistentMode.MultipleRuns);
                (goal.resetOnCategoryMismatch, goal.rewardStars) = (false, 2);
            }).ToldOn(Buggy.Name).Brings(Buggy.Name, 2),
            Goal<Challenge_Photo>("Challenge_MoonPhoto", "CHAL_MIS_MAIN_MOON_PHOTO", _ => { }),
            Goal<Challenge_Ignite>("Challenge_MoonIgnite", "CHAL_MIS_MAIN_MOON_IGNITE", goal =>
                (goal.igniteRequirements.airOnly, goal.igniteRequirements.ignitionLevel, goal.countRequirements) =
                    (true, FlamePowerup.Level.Yellow, Altogether(25))),
            Goal<Challenge_Backflip>("Challenge_MoonFlips", "CHAL_MIS_MAIN_MOON_FLIPS", goal => (goal.backflipRequirements.consecutiveCount, goal.rewardStars) =
                (3, 2)),
            Goal<Challenge_Transfer>("Challenge_MoonTransfer", "CHAL_MIS_MAIN_MOON_TRANSFER", goal =>
            {
                // Two categories, and the count below is 2 to match: one for the buggy and one for
                // the rocket. A third vehicle would need a higher count and another text.
                goal.transferRequirements.playerCategories = [Buggy.Name, Rocket.Name];
                (goal.countRequirements.count, goal.rewardStars) = (2, 2);
            }).ToldAtOnce().Brings(Buggy.Name, 5).Brings("launcher", 5),
            Goal<Challenge_Photo>("Challenge_MoonUpsideDown", "CHAL_MIS_MAIN_MOON_UPSIDEDOWN", goal => (goal.photoRequirements.isUpsideDown, goal.rewardStars) =
                (true, 2)),
            Goal<Challenge_Trick>("Challenge_MoonManyTricks", "CHAL_MIS_MAIN_MOON_TRICKS", goal =>
                (goal.trickRequirements.consecutiveCount, goal.hideRepeatProgress, goal.rewardStars, goal.mirrorMode) = (6, true, 3, true)),
            Goal<Challenge_Distance>("Challenge_MoonFlight", "CHAL_MIS_MAIN_MOON_FLIGHT", goal =>
            {
                // Replaces the whole requirements object, so whatever is not named here falls back
                // to its default. The travel mode limits the 500 to flight.
                goal.distanceRequirements = new() { distance = 500, travelMode = Challenge_Distance.TravelMode.Air };
                (goal.hideRepeatProgress, goal.rewardStars, goal.mirrorMode) = (true, 3, true);
            }),
            Goal<Challenge_Backflip>("Challenge_MoonEarlyFlips", "CHAL_MIS_MAIN_MOON_EARLYFLIPS", goal =>
            {
                (goal.countRequirements, goal.backflipRequirements.maxDistance) = (Altogether(15), 1000);
                (goal.rewardStars, goal.mirrorMode) = (3, true);
            })).HuntedFrom(600).HardBy(2).AddMedals(200_000, 700_000, 1_500_000).Earns((Buggy.Name, 5));
        // The modifiers and chains below belong to this component, so Escape has to run first and
        // must have put it on the object.
        var ride = o.Get<Mission_Escape>()!;

        // Hopping all the time must not be faster than skiing: the air brakes at least as much as the ground, and only lips send riders on real flights.
        ride.modifiers = [.. Gliding(push: 14, drag: 0.25f), SceneObject.NewTemplate("dust").Add<FineDust>(), SceneObject.NewTemplate("suit")
            .With<Modifier_PlayerJump>(suit => suit.jumpImpulseToAdd = -5).Get<Modifier>()!];
        // The spread runs the query at once, so the chains are loaded while the mission is built.
        // Each name needs an asset under "Chains/"; the exclamation mark merely quiets the
        // compiler and checks nothing.
        ride.collectableChains = [.. new[] { "coins_moon_low", "coins_moon_high", "coins_moon_hoop", "tokens", "easter_eggs" }.Select(name =>
            AssetStore.Load<CollectableChain>("Chains/" + name)!)];
        // The same object that Escape made, now with its component filled in.
        return o;
    }

    /// <summary>Lowers the drag of the ground. Hardly any weight presses the skis into it here, so they run on as easily as they fly.</summary>
    public sealed class FineDust : Modifier_PlayerValue
    {
        /// <summary>Share of the ground's usual drag that is left here.</summary>
        public float dragMultiplier = 0.2f;

        /// <summary>
        /// Runs for switching on and off alike, with isOn passed through, so the same test decides
        /// both and what was hooked can be unhooked. A player whose actor is no Actor_Skier is left
        /// alone.
        /// </summary>
        protected override void Hook(Player player, bool isOn)
        {
            // A rider who tumbles is slowed by the dust as much as by any other ground.
            if (player is not Player_Tumble && player.Actor is Actor_Skier skier) HookMultiply(skier.groundPhysics.drag, Modify, isOn);
        }

        /// <summary>
        /// Changes the value in place and by a factor, so the order among several multiplying
        /// modifiers does not matter: 0.5 becomes 0.1 with the share of 0.2.
        /// </summary>
        void Modify(ref float value) => value *= dragMultiplier;
    }

    /// <summary>
    /// One row per key, with columns for English, German, French, Italian, Spanish and Chinese in
    /// this order, split by upright bars. A new row needs each column, and {0} must stay in each
    /// language where the goal supplies a number. Two rows spell out numbers that the code also
    /// holds: MOON_FLIPS says 3, and MOON_EARLYFLIPS says 1,000 metres, which is maxDistance in
    /// Mission. Change them on both sides, and mind that thousands are written differently from
    /// language to language.
    /// </summary>
    [Asset("Texts/" + Id)]
    static TextTable Texts() => new("""
        MISSION_MAIN_MOON_DESC | Dust, gardens under glass, and nobody to hear you land. | Staub, Gärten unter Glas und niemand, der dich landen hört. | Poussière, jardins sous verre, et personne pour t’entendre. | Polvere, giardini sotto vetro e nessuno che ti senta atterrare. | Polvo, jardines bajo cristal y nadie que te oiga aterrizar. | 月尘、玻璃下的花园，没人听得见你落地。
        MISSION_MAIN_MOON_NAME | Moon | Mond | Lune | Luna | Luna | 月球
        CHAL_MIS_MAIN_MOON_TRICKS | Do {0} tricks in one jump | Mach {0} Tricks in einem Sprung | Fais {0} figures en un saut | Fai {0} trick in un salto | Haz {0} trucos en un salto | 一跳做 {0} 个特技
        CHAL_MIS_MAIN_MOON_BUGGY | Drive a moon buggy | Fahr ein Mondauto | Conduis un buggy | Guida un buggy | Conduce un todoterreno lunar | 驾驶月球车
        CHAL_MIS_MAIN_MOON_HIGH | Fly {0} metres high | Flieg {0} Meter hoch | Vole à {0} mètres de haut | Vola a {0} metri d’altezza | Vuela a {0} metros de altura | 飞到 {0} 米高
        CHAL_MIS_MAIN_MOON_IGNITE | Burn in mid-air {0} times | Brenn {0}-mal in der Luft | Brûle {0} fois en plein vol | Brucia {0} volte in volo | Arde {0} veces en el aire | 在空中燃烧 {0} 次
        CHAL_MIS_MAIN_MOON_ASTRONAUTS | Take {0} astronauts along | Nimm {0} Astronauten mit | Emmène {0} astronautes | Porta con te {0} astronauti | Llévate a {0} astronautas | 带上 {0} 名宇航员
        CHAL_MIS_MAIN_MOON_PHOTO | Take a photo on the Moon | Mach ein Foto auf dem Mond | Prends une photo sur la Lune | Scatta una foto sulla Luna | Haz una foto en la Luna | 在月球上拍一张照片
        CHAL_MIS_MAIN_MOON_FLIPS | Land 3 flips in one jump | Lande 3 Saltos in einem Sprung | Pose 3 saltos en un saut | Completa 3 salti mortali in un balzo | Clava 3 mortales en un salto | 一跳完成 3 次空翻
        CHAL_MIS_MAIN_MOON_UPSIDEDOWN | Take a photo upside down | Mach ein Foto kopfüber | Prends une photo la tête en bas | Scatta una foto a testa in giù | Haz una foto boca abajo | 头朝下拍一张照片
        CHAL_MIS_MAIN_MOON_BUGGYTRICKS | Do {0} tricks in a buggy | Mach {0} Tricks im Mondauto | Fais {0} figures en buggy | Fai {0} trick in buggy | Haz {0} trucos en el todoterreno | 在月球车里做 {0} 个特技
        CHAL_MIS_MAIN_MOON_TRANSFER | From a buggy onto a rocket, without touching the ground | Vom Mondauto auf eine Rakete, ohne den Boden zu berühren | D’un buggy à une fusée sans toucher le sol | Da un buggy a un razzo senza toccare terra | De un todoterreno a un cohete sin tocar el suelo | 不落地从月球车跳上火箭
        CHAL_MIS_MAIN_MOON_BURNINGBUGGY | Burn in a buggy for {0} seconds | Brenn {0} Sekunden im Mondauto | Brûle {0} secondes en buggy | Brucia {0} secondi in buggy | Arde {0} segundos en el todoterreno | 在月球车里燃烧 {0} 秒
        CHAL_MIS_MAIN_MOON_FLIGHT | Fly {0} metres at a stretch | Flieg {0} Meter am Stück | Vole {0} mètres d’une traite | Vola {0} metri di fila | Vuela {0} metros seguidos | 一口气飞 {0} 米
        CHAL_MIS_MAIN_MOON_EARLYFLIPS | Land {0} flips in the first 1,000 metres | Lande {0} Saltos auf den ersten 1.000 Metern | Pose {0} saltos dans les 1 000 premiers mètres | Completa {0} salti mortali nei primi 1.000 metri | Clava {0} mortales en los primeros 1.000 metros | 在前 1,000 米完成 {0} 次空翻
        """);
}
