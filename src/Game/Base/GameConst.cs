/*
 * Gathers fixed texts, numbers and positions in nested static classes, so that code elsewhere can
 * share one spelling of each. It keeps no changing state and needs no order of calls. The texts
 * and numbers are const, so the compiler copies them into the code that uses them, and another
 * assembly keeps the old value until it is rebuilt. The positions are static readonly instead,
 * because a Vector3 cannot be const.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Names and numbers for the whole game: languages, layers, terms and more.</summary>
public static class GameConst
{
    /// <summary>
    /// The texts do not share one form: English and Chinese carry a region in brackets, the others
    /// are bare names. Compare with the whole text, as "English" alone does not equal the constant.
    /// </summary>
    public static class LANGUAGE
    {
        public const string English = "English (United States)";
        public const string French = "French";
        public const string Italian = "Italian";
        public const string German = "German";
        public const string Spanish = "Spanish";
        public const string Chinese = "Chinese (PRC)";
    }

    public static class PATH
    {
        /// <summary>
        /// The endings cover only CN and EN, while LANGUAGE lists six languages, so a path cannot
        /// be formed for each language by swapping the ending.
        /// </summary>
        public static class TITLE_MODEL
        {
            public const string title_model_CN = "Title_Model/title_model_CN";
            public const string title_model_EN = "Title_Model/title_model_EN";
            public const string title_model_Main_CN = "Title_Model/title_model_Main_CN";
            public const string title_model_Main_EN = "Title_Model/title_model_Main_EN";
        }

        public static class ADVERT_REVIVE
        {
            public const string GUIElement_Advert_Revive = "OrvikExtend/GUIElement_Advert_Revive";
            public const string GUIElement_Token_Revive = "OrvikExtend/GUIElement_Token_Revive";
        }
    }

    /// <summary>Names of the physics and drawing layers. The spaces at the end of some are part of the name.</summary>
    public static class LAYERS
    {
        /// <summary>
        /// This name is also the beginning of Actor_PlayerTumble and Actor_PlayerRail, so a test by
        /// prefix would mix up the three layers.
        /// </summary>
        public const string Actor_Player = "Actor_Player";
        public const string Actor_NPC = "Actor_NPC";
        public const string Actor_PlayerTumble = "Actor_PlayerTumble";
        public const string Actor_PlayerRail = "Actor_PlayerRail";
        /// <summary>
        /// With its final space the name has 15 characters, not 14. Trimming it, here or in a
        /// lookup, gives a different name.
        /// </summary>
        public const string Trigger_Player = "Trigger_Player ";
        public const string Trigger_NPC = "Trigger_NPC";
        public const string Trigger_Actor = "Trigger_Actor";
        public const string Hazard = "Hazard";
        public const string Platform_Player = "Platform_Player";
        public const string Platform_PlayerRail = "Platform_PlayerRail";
        public const string Platform_Actor = "Platform_Actor ";
        public const string Terrain = "Terrain";
        public const string Cave = "Cave";
        public const string CoinMagnet = "CoinMagnet";
        public const string Bridge = "Bridge";
        public const string CameraHeightTest = "CameraHeightTest";
        public const string Vexo = "Vexo";
        public const string Vexo_Background = "Vexo_Background";
        public const string GUI_Scene = "GUI_Scene";
        public const string Postcard = "Postcard";
        public const string Sky = "Sky";
    }

    public static class RewardCount
    {
        public const int TutorialReward = 18;
    }

    public static class LEADERBOARD
    {
        public const int StartIndex = 0;
        /// <summary>
        /// Counted from StartIndex, 20 entries span the indexes 0 to 19.
        /// </summary>
        public const int LeaderBoardCount = 20;
    }

    public static class ITEMBOOSTER
    {
        /// <summary>
        /// The common beginning of the names below, which repeat it in full: "Item_Booster_" +
        /// "CoinMagnet" equals Item_Booster_CoinMagnet. A change here does not reach them.
        /// </summary>
        public const string ItemBooster = "Item_Booster_";
        public const string Item_Booster_PocketRocket = "Item_Booster_PocketRocket";
        public const string Item_Booster_CoinMagnet = "Item_Booster_CoinMagnet";
        public const string Item_Booster_SuperBlueBoost = "Item_Booster_SuperBlueBoost";
    }

    /// <summary>Terms for dialogs and the shop.</summary>
    public static class Tip
    {
        /// <summary>
        /// The value differs from the constant's name, and only the 2 separates it from
        /// COIN_NOT_ENOUGH. Search for the value when looking for the term's text.
        /// </summary>
        public const string TOKEN_NOT_ENOUGH = "COIN2_NOT_ENOUGH";
        public const string COIN_NOT_ENOUGH = "COIN_NOT_ENOUGH";
        public const string TIP_BUY_SHOP = "TIP_BUY_SHOP";
        public const string TIP_SURE = "SURE";
        public const string TIP_BUY = "BUY";
        public const string GIFT_FAIL = "GIFT_FAIL";
        public const string GIFT_FAIL_DES = "GIFT_FAIL_DES";
        public const string ITEM_LOCK_TIP = "ITEM_LOCK_TIP";
        public const string ITEM_LOCK_TIP_STAR = "ITEM_LOCK_TIP_STAR";
        public const string ITEM_LOCK_TIP_ITEM = "ITEM_LOCK_TIP_ITEM";
    }

    /// <summary>Positions for models of the game's name. Has no effect: the location decides where the name stands.</summary>
    public static class POSISSION
    {
        /// <summary>
        /// Vector3 is a struct, so callers get a copy, and changing that copy leaves this value as
        /// it is.
        /// </summary>
        public static readonly Vector3 Title_Model = new(35, 231, 1273);
        public static readonly Vector3 Title_Model_Main = new(-1.53f, -0.1f, 5.58f);
    }
}
