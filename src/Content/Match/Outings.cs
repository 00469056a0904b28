/*
 * Defines the missions for several players, in two kinds: Dares, won by points from challenges,
 * and Hats, won by collecting. A short asset method names the mission, its music and its mountain,
 * and passes them to one of the two, which sets the rules of its kind. Both get their object from
 * New, which borrows the place and icon of the mountain's main mission and makes that mission the
 * requirement. The names and descriptions are in the table at the end.
 */
namespace Vornhale.Content;

/// <summary>Where and how one rides against others.</summary>
static partial class Outings
{
    /// <summary>
    /// The three texts go separate ways in New: here they give the object
    /// "Mission_Multiplayer_FrostPeaks", the music "Music/frost_peaks" and the home mission
    /// "Missions/Main_FrostPeaks".
    /// </summary>
    [Asset("Missions/Multiplayer_FrostPeaks", Order = 1)]
    static SceneObject FrostPeaks() => Dares("FrostPeaks", "frost_peaks", "FrostPeaks");

    [Asset("Missions/Multiplayer_BeastMountain", Order = 2)]
    static SceneObject BeastMountain() => Dares("BeastMountain", "beast_mountain", "BeastMountain");

    [Asset("Missions/Multiplayer_Moon", Order = 3)]
    static SceneObject Moon() => Dares("Moon", "moon", "Moon");

    /// <summary>
    /// Shares mountain and music with FrostPeaks above, so only the first text tells the two
    /// missions apart. It has to stay different, or both objects would bear the same name.
    /// </summary>
    [Asset("Missions/Multiplayer_Hats", Order = 4)]
    static SceneObject InFrostPeaks() => Hats("Hats", "frost_peaks", "FrostPeaks");

    [Asset("Missions/Multiplayer_FossilValley", Order = 5)]
    static SceneObject FossilValley() => Hats("FossilValley", "fossil_valley", "FossilValley");

    /// <summary>
    /// The music is "storm_valley" although the mountain is "StormCanyon". The two texts are used
    /// for different paths and need not match.
    /// </summary>
    [Asset("Missions/Multiplayer_StormCanyon", Order = 6)]
    static SceneObject StormCanyon() => Hats("StormCanyon", "storm_valley", "StormCanyon");

    [Asset("Missions/Multiplayer_NorthPole", Order = 7)]
    static SceneObject NorthPole() => Hats("NorthPole", "north_pole", "NorthPole");

    /// <summary>One dare after another: three points at the start, six win.</summary>
    static SceneObject Dares(string name, string place, string owner)
    {
        // The type parameters choose the rules and the display that go with them. The winning
        // score of six is also spelled out in the descriptions in Texts, in each language, so a
        // change of maxPoints has to be made there too.
        var o = New<Mission_MultiplayerChallengeAttack, RunDisplay_MultiplayerChallengeAttack>(name, place, owner);
        var match = o.Get<Mission_MultiplayerChallengeAttack>()!;
        (match.startingPoints, match.maxPoints, match.gameDuration) = (3, 6, 120);
        return o;
    }

    /// <summary>Woolly hats hang along the way, and a fall costs five of them.</summary>
    static SceneObject Hats(string name, string place, string owner)
    {
        // Unlike Dares, this leaves gameDuration as the mission type has it. The thirty that win
        // are written out in the descriptions, as the six are for the dares.
        var o = New<Mission_MultiplayerPointRush, RunDisplay_Multiplayer>(name, place, owner);
        var match = o.Get<Mission_MultiplayerPointRush>()!;
        (match.startingPoints, match.maxPoints, match.pointsLostOnTumble) = (0, 30, 5);
        return o;
    }

    /// <param name="owner">The mountain that at least one of the players has to have.</param>
    static SceneObject New<TMission, TDisplay>(string name, string place, string owner) where TMission : Mission_Multiplayer, new() where TDisplay : RunDisplay, new()
    {
        // Loads the home mission while this one is being made. An owner without a "Missions/Main_"
        // asset would leave nothing to take the place and icon from, and the making would fail in
        // the next step.
        var home = AssetStore.Load<Mission>("Missions/Main_" + owner)!;
        var o = MissionTemplates.Ride<TMission, TDisplay>("Mission_Multiplayer_" + name, home.locationName, home.iconName, "Music/" + place);
        var match = o.Get<TMission>()!;
        // The loaded mission itself is the requirement, so place, icon and condition come from one
        // object.
        match.requirements.item = home;
        match.speechOnPause = Chatter.Bag(o, "PAUSE");
        return o;
    }

    /// <summary>
    /// The keys are the mission's name in upper case, with _NAME or _DESC: "FossilValley" gives
    /// MISSION_MULTIPLAYER_FOSSILVALLEY_NAME. A row holds English, German, French, Italian, Spanish
    /// and Chinese, in this order, so a new mission needs two rows with six texts each. FrostPeaks
    /// and Hats have the same visible name, and only their descriptions differ.
    /// </summary>
    [Asset("Texts/outings")]
    static TextTable Texts() => new("""
        MISSION_MULTIPLAYER_FROSTPEAKS_NAME | Frost Peaks | Frostgipfel | Pics du Givre | Cime Gelate | Picos Helados | 霜峰
        MISSION_MULTIPLAYER_BEASTMOUNTAIN_NAME | Beast Mountain | Bestienberg | Mont aux Bêtes | Monte delle Bestie | Monte de las Bestias | 鬼怪老山
        MISSION_MULTIPLAYER_MOON_NAME | Moon | Mond | Lune | Luna | Luna | 月球
        MISSION_MULTIPLAYER_HATS_NAME | Frost Peaks | Frostgipfel | Pics du Givre | Cime Gelate | Picos Helados | 霜峰
        MISSION_MULTIPLAYER_FOSSILVALLEY_NAME | Fossil Valley | Fossiliental | Vallée des Fossiles | Valle dei Fossili | Valle Fósil | 化石山谷
        MISSION_MULTIPLAYER_STORMCANYON_NAME | Storm Canyon | Sturmcanyon | Canyon des Tempêtes | Canyon delle Tempeste | Cañón Tormenta | 风暴峡谷
        MISSION_MULTIPLAYER_NORTHPOLE_NAME | North Pole | Nordpol | Pôle Nord | Polo Nord | Polo Norte | 北极
        MISSION_MULTIPLAYER_FROSTPEAKS_DESC | Silly dares. Six points win. | Alberne Mutproben. Sechs Punkte gewinnen. | Des défis idiots. Six points gagnent. | Sfide sciocche. Vincono sei punti. | Retos tontos. Ganan seis puntos. | 傻乎乎的挑战，六分获胜。
        MISSION_MULTIPLAYER_BEASTMOUNTAIN_DESC | Silly dares, and wolves. Six points win. | Alberne Mutproben, und Wölfe. Sechs Punkte gewinnen. | Des défis idiots, et des loups. Six points gagnent. | Sfide sciocche, e lupi. Vincono sei punti. | Retos tontos, y lobos. Ganan seis puntos. | 傻挑战加狼群，六分获胜。
        MISSION_MULTIPLAYER_MOON_DESC | Silly dares without weight. Six points win. | Alberne Mutproben, schwerelos. Sechs Punkte gewinnen. | Des défis idiots en apesanteur. Six points gagnent. | Sfide sciocche senza peso. Vincono sei punti. | Retos tontos sin gravedad. Ganan seis puntos. | 失重傻挑战，六分获胜。
        MISSION_MULTIPLAYER_HATS_DESC | Thirty woolly hats win. Stay on your feet. | Dreißig Mützen gewinnen. Fall nicht hin. | Trente bonnets gagnent. Reste debout. | Vincono trenta berretti. Resta in piedi. | Ganan treinta gorros. No te caigas. | 三十顶毛线帽获胜，别摔倒。
        MISSION_MULTIPLAYER_FOSSILVALLEY_DESC | Thirty woolly hats win. The owner is extinct. | Dreißig Mützen gewinnen. Der Besitzer ist ausgestorben. | Trente bonnets gagnent. Leur maître a disparu. | Vincono trenta berretti. Il padrone è estinto. | Ganan treinta gorros. Su dueño se extinguió. | 三十顶帽子获胜，主人已经灭绝。
        MISSION_MULTIPLAYER_STORMCANYON_DESC | Thirty woolly hats win. Hold on to yours. | Dreißig Mützen gewinnen. Halt deine fest. | Trente bonnets gagnent. Tiens bien le tien. | Vincono trenta berretti. Tieni stretto il tuo. | Ganan treinta gorros. Agarra el tuyo. | 三十顶帽子获胜，抓牢自己的。
        MISSION_MULTIPLAYER_NORTHPOLE_DESC | Thirty woolly hats win. You will need one. | Dreißig Mützen gewinnen. Du wirst eine brauchen. | Trente bonnets gagnent. Il t’en faudra un. | Vincono trenta berretti. Te ne servirà uno. | Ganan treinta gorros. Te hará falta uno. | 三十顶帽子获胜，你也用得上。
        """);
}
