/*
 * Puts together the missions that can be played in a match, in two kinds: dares, and a race for
 * hats. Each asset method only picks a name and a place; Dared() or Hatted() adds the rules of its
 * kind, after New() has built what they share from the main mission of that place. New() also puts
 * a row of tokens at the start of the course, which Eager pulls towards riders. Names tie it
 * together: the place finds the main mission, and the name, in capitals, matches the keys in
 * Names().
 */
using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

/// <summary>
/// The missions for matches: what is played for, and where. Each takes its slopes, music, coins and modifiers from the main mission of its place, and is open
/// as soon as one of the players has that mission.
/// </summary>
static class VersusMissions
{
    /// <summary>
    /// Constant, as attributes accept nothing else. With nameof, renaming a place's class also
    /// changes the path here and the main mission that New() looks for.
    /// </summary>
    const string Folder = "Missions/Multiplayer_";

    [Asset(Folder + nameof(FrostPeaks), Order = 0)]
    static SceneObject Peaks() => Dared(nameof(FrostPeaks), Dares.FrostPeaks());

    [Asset(Folder + nameof(BeastMountain), Order = 1)]
    static SceneObject Beasts() => Dared(nameof(BeastMountain), Dares.BeastMountain());

    [Asset(Folder + nameof(Moon), Order = 2)]
    static SceneObject Moonlit() => Dared(nameof(Moon), Dares.Moon());

    /// <summary>
    /// The only hat mission whose name is not its place: "Multiplayer_FrostPeaks" is already taken
    /// by the dares.
    /// </summary>
    [Asset(Folder + "Hats", Order = 3)]
    static SceneObject PeakHats() => Hatted("Hats", nameof(FrostPeaks));

    [Asset(Folder + nameof(FossilValley), Order = 4)]
    static SceneObject ValleyHats() => Hatted(nameof(FossilValley), nameof(FossilValley));

    [Asset(Folder + nameof(StormCanyon), Order = 5)]
    static SceneObject CanyonHats() => Hatted(nameof(StormCanyon), nameof(StormCanyon), "Match/hats_more");

    [Asset(Folder + nameof(NorthPole), Order = 6)]
    static SceneObject PolarHats() => Hatted(nameof(NorthPole), nameof(NorthPole), "Match/hats_more");

    static SceneObject Dared(string place, List<Challenge> dares)
    {
        var o = New<Mission_MultiplayerChallengeAttack, RunDisplay_MultiplayerChallengeAttack>(place, place);
        // The last dare in the list is also the final one. All three lists end with NotCaught(),
        // so new dares belong before it. An empty list would throw here.
        var mission = o.Get<Mission_MultiplayerChallengeAttack>()!;
        (mission.challenges, mission.finalChallenge) = (dares, dares[^1]);
        return o;
    }

    /// <summary>
    /// Without further rows, more is an empty array, and the mission gets just the low and high
    /// ones.
    /// </summary>
    static SceneObject Hatted(string name, string place, params string[] more)
    {
        var o = New<Mission_MultiplayerPointRush, RunDisplay_Multiplayer>(name, place);
        // The goal of 30 is also written out in Names(), in every language.
        var mission = o.Get<Mission_MultiplayerPointRush>()!;
        (mission.startingPoints, mission.maxPoints, mission.losePointsEffect) = (0, 30, AssetStore.Load<SceneObject>("Effects/hats_lost"));
        string[] rows = ["Match/hats_low", "Match/hats_high", .. more];
        // The hats go in front of the chains that New() took from the main mission, and those stay
        // in.
        mission.collectableChains = [.. rows.Select(static row => AssetStore.Load<CollectableChain>(row)!), .. mission.collectableChains];
        return o;
    }

    static SceneObject New<TMission, TDisplay>(string name, string place) where TMission : Mission_Multiplayer, new() where TDisplay : RunDisplay, new()
    {
        // The main mission has to exist: the exclamation mark only quiets the compiler, and a null
        // would throw in the next statement.
        var main = AssetStore.Load<Mission>("Missions/Main_" + place)!;
        var o = Ride<TMission, TDisplay>("Mission_Multiplayer_" + name, main.locationName, main.iconName, "Music/" + main.mapCameraNode);
        // The chains are spread into a new collection, so the main mission keeps its own list.
        var mission = o.Get<TMission>()!;
        (mission.musicTracks, mission.modifiers, mission.collectableChains) = (main.musicTracks, main.modifiers, [.. main.collectableChains]);
        mission.requirements.item = main;
        mission.collectableChainsPowerups = [AssetStore.Load<CollectableChain>("Match/parcels")!];
        mission.speechOnPause = Chatter.Bag(o, "PAUSE");
        // The row in Tokens() is built with a height of 0, so it is this offset that lifts it off
        // the ground.
        mission.firstThing = Rules.Thing("Match/tokens", 0, 0).Room(2, 14).Slope(-10, 45).With(row => row.terrainHeightOffset = 1.8f);
        return o;
    }

    /// <summary>The first thing on the course: three tokens, one to pay for the next match and two to spare.</summary>
    [Asset("Match/tokens")]
    static SceneObject Tokens()
    {
        // The gaps are 0 because the row is not repeated along the way: New() sets it as the first
        // thing.
        var row = CoinChains.Line("first_tokens", 3, 0, 0, 0, "Course/token");
        row.radius = 5;
        // Has to sit on the row itself, as it looks for tokens below its own object.
        row.Object.With<Eager>();
        return Make.Template("first tokens").With<CollectableChainSpawner>(tokens => (tokens.prefab, tokens.spawnChance) = (row, 1));
    }

    /// <summary>
    /// Makes the tokens fly to any rider near them, so that nobody can miss them by jumping over them: a player who has no tokens left after a match is sent
    /// home.
    /// </summary>
    sealed class Eager : Component
    {
        /// <summary>
        /// Measured along X only, so a rider high above counts as near.
        /// </summary>
        const float Reach = 16;

        readonly List<Collectable> m_tokens = [];

        protected override void OnFrame()
        {
            // For a row at X 200, this starts at 184. There is no upper limit, so tokens still
            // follow a rider who has already passed them.
            if (Player.Instance is not { } rider || rider.Object.Position.X < Object.Position.X - Reach) return;
            // The list is reused in each frame, so it is emptied first, or tokens from earlier
            // frames would linger.
            m_tokens.Clear();
            Object.GetAllBelow(m_tokens, includeInactive: false);
            // This runs every frame, so tokens already on their way are left alone.
            foreach (var token in m_tokens)
                if (!token.IsAttractedToPlayer) token.AttractToPlayer();
        }
    }

    /// <summary>
    /// A new mission needs two rows here, _NAME and _DESC. The five hats that a fall costs match
    /// the five that Hats.Lost() throws.
    /// </summary>
    [Asset("Texts/versus_missions")]
    static TextTable Names() => new("""
        MISSION_MULTIPLAYER_FROSTPEAKS_NAME | Dares on the Peaks | Mutproben am Gipfel | Défis sur les pics | Sfide sulle cime | Desafíos en las cumbres | 霜峰大冒险
        MISSION_MULTIPLAYER_FROSTPEAKS_DESC | Be the first to do something silly. Or don’t. | Mach als Erster Unsinn. Oder lass es ganz bleiben. | Fais une bêtise en premier. Ou surtout pas. | Fai una sciocchezza per primo. O non farla affatto. | Haz una tontería el primero. O ni se te ocurra. | 抢先干傻事，或者千万别干。
        MISSION_MULTIPLAYER_BEASTMOUNTAIN_NAME | Dares by Night | Mutproben bei Nacht | Défis de nuit | Sfide di notte | Desafíos nocturnos | 暗夜大冒险
        MISSION_MULTIPLAYER_BEASTMOUNTAIN_DESC | Wolves, graves, and friends. | Wölfe, Gräber und Freunde. | Des loups, des tombes et des amis. | Lupi, lapidi e amici. | Lobos, tumbas y amigos. | 狼、墓碑，还有朋友。
        MISSION_MULTIPLAYER_MOON_NAME | Dares on the Moon | Mutproben auf dem Mond | Défis sur la Lune | Sfide sulla Luna | Desafíos en la Luna | 月球大冒险
        MISSION_MULTIPLAYER_MOON_DESC | Nobody hears you laugh. | Niemand hört dich lachen. | Personne ne t’entend rire. | Nessuno ti sente ridere. | Nadie te oye reír. | 没人听得见你笑。
        MISSION_MULTIPLAYER_HATS_NAME | Hat Rush | Mützenjagd | Chasse aux bonnets | Caccia ai berretti | A por los gorros | 抢帽子
        MISSION_MULTIPLAYER_HATS_DESC | First to 30 hats wins. Each fall costs five. | Wer 30 Mützen hat, gewinnt. Wer fällt, verliert fünf. | Le premier à 30 bonnets gagne. Une chute en coûte cinq. | Vince chi arriva a 30 berretti. Chi cade ne perde cinque. | Gana quien reúna 30 gorros. Quien cae pierde cinco. | 先抢到 30 顶的赢，摔一次丢五顶。
        MISSION_MULTIPLAYER_FOSSILVALLEY_NAME | Hats in the Valley | Mützen im Tal | Bonnets dans la vallée | Berretti nella valle | Gorros en el valle | 谷中抢帽
        MISSION_MULTIPLAYER_FOSSILVALLEY_DESC | First to 30 hats wins. It is far too warm for them. | Wer 30 Mützen hat, gewinnt. Dabei ist es viel zu warm. | Le premier à 30 bonnets gagne. Il fait bien trop chaud. | Vince chi arriva a 30 berretti. Fa fin troppo caldo. | Gana quien reúna 30 gorros. Y con este calor. | 先抢到 30 顶的赢，虽然太热了。
        MISSION_MULTIPLAYER_STORMCANYON_NAME | Hats in the Wind | Mützen im Wind | Bonnets au vent | Berretti al vento | Gorros al viento | 风中抢帽
        MISSION_MULTIPLAYER_STORMCANYON_DESC | First to 30 hats wins. Hold on to yours. | Wer 30 Mützen hat, gewinnt. Halt deine fest. | Le premier à 30 bonnets gagne. Tiens bien le tien. | Vince chi arriva a 30 berretti. Tieni stretto il tuo. | Gana quien reúna 30 gorros. Sujeta el tuyo. | 先抢到 30 顶的赢，抓牢你自己的。
        MISSION_MULTIPLAYER_NORTHPOLE_NAME | Hats at the Pole | Mützen am Pol | Bonnets au pôle | Berretti al polo | Gorros en el polo | 极地抢帽
        MISSION_MULTIPLAYER_NORTHPOLE_DESC | First to 30 hats wins. Here you need them. | Wer 30 Mützen hat, gewinnt. Hier braucht man sie. | Le premier à 30 bonnets gagne. Ici, ils servent. | Vince chi arriva a 30 berretti. Qui servono davvero. | Gana quien reúna 30 gorros. Aquí hacen falta. | 先抢到 30 顶的赢，这里用得上。
        """);
}
