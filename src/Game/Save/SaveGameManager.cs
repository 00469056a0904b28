using System.Security.Cryptography;
using System.Text;

namespace Vornhale.Game;

/// <summary>The one way to the player's profile: everything reads and changes it here. Callers save at their milestones; the window's events save
/// too.</summary>
public sealed partial class SaveGameManager : Component
{
    /// <summary>Whether the small texts of the profile are kept.</summary>
    public enum ProfileMode { Persistent = 0, Temporary = 1 }

    public const string DefaultPlayerName = "skier";
    const string LocalPlayerNameKey = "local_player_name";
    const string LocalPlayerAvatarKey = "local_player_avatar";
    const string AccountKey = "wechatPath";
    const string FileEnding = ".savegame";

    static string? s_saveGamePath;
    static SaveGame? s_saveGame;

    /// <summary>Another copy of the save game has been folded into this one.</summary>
    public static event Action? Synchronised;

    /// <summary>The item's name and its cost, after every purchase call.</summary>
    public static event Action<string, int>? ItemBought;

    /// <summary>Two copies that cannot be folded together: the local one and the one downloaded.</summary>
#pragma warning disable CS0067 // Two copies of the save game can always be folded together.
    public static event Action<SaveGame, SaveGame>? Conflicted;
#pragma warning restore CS0067

    public static bool IsInstantiated => s_saveGame is not null;

    /// <summary>An empty one until the file is read.</summary>
    public static SaveGame CurrentSaveGame => s_saveGame ??= new SaveGame();

    public static bool IsModified => CurrentSaveGame.IsModified;

    protected override void OnCreated()
    {
        s_saveGamePath = GetFileName(Preferences.GetText(AccountKey));
        s_saveGame = new SaveGame();
        s_saveGame.Load(s_saveGamePath);
    }

    protected override void OnStarted()
    {
        if (OnlineManager.Instance is { } online) online.LoggedIn += () => CurrentSaveGame.SubmitMissionRatings();
        if (GameManager.Instance is { } game) game.SubmitHighScores = () => CurrentSaveGame.SubmitHighScores();
    }

    protected override void OnPaused(bool paused)
    {
        if (paused) Synchronise(false);
    }

    protected override void OnQuitting()
    {
        if (s_saveGamePath is not null) CurrentSaveGame.EndRecord(s_saveGamePath);
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (!focused) Save();
    }

    /// <summary>An account's name could be a path, so only harmless ones name the file as they are.</summary>
    static string GetFileName(string account)
    {
        if (account.Length == 0) return "default" + FileEnding;
        foreach (var c in account)
            if (!char.IsAsciiLetterOrDigit(c) && c is not ('-' or '_'))
                return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(account))) + FileEnding;
        return account + FileEnding;
    }

    public static void Synchronise(bool forceDownload) => Save();

    /// <summary>Writes the profile and the small settings beside it, each when it has changed.</summary>
    public static void Save()
    {
        if (s_saveGamePath is not null && CurrentSaveGame.Save(s_saveGamePath)) s_requireUploadSaveGame = true;
        Preferences.Save();
    }

    /// <summary>The player's own profile could not be read, and another one is played in its place. He has to know.</summary>
    public static bool IsStandIn => CurrentSaveGame.IsStandIn;

    /// <summary>His profile or his settings can be read by now, and what was earned meanwhile has been saved: whoever may change everything that is shown
    /// calls <see cref="TakeBack"/>.</summary>
    public static bool CanTakeBack => (CurrentSaveGame.IsSaved && CurrentSaveGame.IsOver) || Preferences.CanTakeBack;

    /// <summary>His profile was damaged, and he goes on with the one before it. He has to know that, too.</summary>
    public static bool WasDamaged => CurrentSaveGame.WasDamaged;

    /// <summary>Goes on with the player's own settings and profile, and what was earned meanwhile comes on top. Nothing happens while they cannot be
    /// read.</summary>
    public static void TakeBack()
    {
        var hasSettings = Preferences.TakeBack();
        if (TakeProfileBack() || hasSettings) LoadManagers();
    }

    static bool TakeProfileBack()
    {
        if (s_saveGamePath is null || !CurrentSaveGame.IsOver) return false;

        // Even if all has been saved already: a folder that was away for a while does not have it.
        AddExternalModification();
        Save();
        if (!CurrentSaveGame.IsKept) return false;
        s_saveGame = new SaveGame();
        s_saveGame.Load(s_saveGamePath);
        Save();
        return true;
    }

    /// <summary>Another profile, or other settings, have taken the place of the old ones.</summary>
    static void LoadManagers()
    {
        RankManager.Instance?.Load();
        ItemManager.Instance?.Load(true);
        ItemManager.Instance?.RefreshCurrentCosts();
        MissionManager.Instance?.Load();
        Mission.Instance?.ReadChoices();
        LeaderboardManager.Instance?.ClearCachedData();
    }

    public static void DeleteAll()
    {
        CurrentSaveGame.ClearAll();
        CurrentSaveGame.AddExternalModification();
        s_saveGameToken = "";
        Save();
    }

    public static void AddExternalModification() => CurrentSaveGame.AddExternalModification();

    public static void canSave() => CurrentSaveGame.canSave();

    // ---- a save file for each linked account ----

    /// <summary>The account's file is used from the next start on.</summary>
    public static void setGamePath(string account)
    {
        if (OrvikSDKManager.isSupportWechat()) s_saveGamePath = GetFileName(account);
        Preferences.SetText(AccountKey, account);
    }

    public static void LoadGame()
    {
        if (OrvikSDKManager.isSupportWechat() && s_saveGamePath is not null) CurrentSaveGame.Load(s_saveGamePath);
    }

    public static void ClearSave()
    {
        if (!OrvikSDKManager.isSupportWechat()) return;
        CurrentSaveGame.ClearAll();
        ResetManagers();
    }

    /// <summary>Lets everybody forget what they knew of the old profile.</summary>
    internal static void ResetManagers()
    {
        ItemManager.Instance?.EquipDefaults();
        MissionManager.Instance?.InitMissionData();
        TutorialManager.Instance?.ResetViewedPageSets();
        CommentManager.Instance?.SyncComments();
        RankManager.Instance?.Load();
        LeaderboardManager.Instance?.ClearCachedData();
    }

    // ---- who plays ----

    public static string LocalPlayerName
    {
        get => Preferences.GetText(LocalPlayerNameKey) is { Length: > 0 } name ? name : DefaultPlayerName;
        set
        {
            value = StringUtils.StripUnicodeSurrogates(value);
            if (value != Preferences.GetText(LocalPlayerNameKey)) Preferences.SetText(LocalPlayerNameKey, value, isChosen: true);
        }
    }

    public static string LocalPlayerAvatarName
    {
        get => Preferences.GetText(LocalPlayerAvatarKey);
        set => SetProfileString(LocalPlayerAvatarKey, value, isChosen: true);
    }

    /// <summary>The avatar set's default when the stored one no longer exists.</summary>
    public static Item? LocalPlayerAvatar
    {
        get
        {
            if (ItemManager.Instance?.GetItemSet("avatar") is not { } avatars) return null;
            return ListUtils.FindByName(avatars.itemsList, LocalPlayerAvatarName) ?? avatars.DefaultItem;
        }
        set => LocalPlayerAvatarName = value.OrNull()?.Name ?? "";
    }

    public static ProfileMode CurrentProfileMode { get; set; }

    /// <summary>Small texts beside the save game, such as what is equipped.</summary>
    public static void SetProfileString(string key, string value, bool isChosen = false)
    {
        // Who plays in another's place changes nothing that he has chosen.
        if (CurrentProfileMode == ProfileMode.Persistent && !(IsStandIn && Preferences.Has(key))) Preferences.SetText(key, value, isChosen && !IsStandIn);
    }

    public static string GetProfileString(string key) => Preferences.GetText(key);
}
