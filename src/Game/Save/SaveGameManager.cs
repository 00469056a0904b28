using System.Security.Cryptography;
using System.Text;

namespace Vornhale.Game;

/// <summary>
/// The only way to the player's profile: all other code reads and changes it here, and calls <see cref="Save"/> after important changes. The profile is also
/// saved when the window loses focus, is minimised or is closed.
/// </summary>
public sealed partial class SaveGameManager : Component
{
    /// <summary>With a temporary profile, <see cref="SetProfileString"/> ignores texts, and the item sets are not loaded.</summary>
    public enum ProfileMode { Persistent = 0, Temporary = 1 }

    public const string DefaultPlayerName = "skier";
    const string LocalPlayerNameKey = "local_player_name";
    const string LocalPlayerAvatarKey = "local_player_avatar";
    const string AccountKey = "wechatPath";
    const string FileEnding = ".savegame";

    static string? s_saveGamePath;
    static SaveGame? s_saveGame;

    /// <summary>Raised when another copy of the save game has been merged with this one.</summary>
    public static event Action? Synchronised;

    /// <summary>Raised after each call of <see cref="CoinBuyItem"/> or <see cref="TokenBuyItem"/>, with the item's name and its cost.</summary>
    public static event Action<string, int>? ItemBought;

    /// <summary>Would be raised with the local copy and the downloaded one, if they could not be merged.</summary>
#pragma warning disable CS0067 // Two copies of the save game can always be merged.
    public static event Action<SaveGame, SaveGame>? Conflicted;
#pragma warning restore CS0067

    public static bool IsInstantiated => s_saveGame is not null;

    /// <summary>The save game in use. It is empty until the file has been read.</summary>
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

    /// <summary>Names the file after the account. An account's name could be a path, so only harmless names are used as they are.</summary>
    static string GetFileName(string account)
    {
        if (account.Length == 0) return "default" + FileEnding;
        foreach (var c in account)
            if (!char.IsAsciiLetterOrDigit(c) && c is not ('-' or '_'))
                return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(account))) + FileEnding;
        return account + FileEnding;
    }

    public static void Synchronise(bool forceDownload) => Save();

    /// <summary>Writes the profile and the small settings beside it, each only if it has changed.</summary>
    public static void Save()
    {
        if (s_saveGamePath is not null && CurrentSaveGame.Save(s_saveGamePath)) s_requireUploadSaveGame = true;
        Preferences.Save();
    }

    /// <summary>Whether the player's own profile could not be read, so that another one is used in its place. The player has to be told.</summary>
    public static bool IsStandIn => CurrentSaveGame.IsStandIn;

    /// <summary>
    /// Whether it is time to go back to the player's own profile or settings, which could not be read for a while. <see cref="TakeBack"/> can then be called,
    /// at a moment when everything on screen may change.
    /// </summary>
    public static bool CanTakeBack => (CurrentSaveGame.IsSaved && CurrentSaveGame.IsOver) || Preferences.CanTakeBack;

    /// <summary>
    /// Whether the player's profile was damaged, so that they go on with its backup, or with what could still be read. They have to be told that, too.
    /// </summary>
    public static bool WasDamaged => CurrentSaveGame.WasDamaged;

    /// <summary>
    /// Goes back to the player's own settings and profile, and adds what was earned while others were used in their place. Does nothing while the player's own
    /// cannot be read.
    /// </summary>
    public static void TakeBack()
    {
        var hasSettings = Preferences.TakeBack();
        if (TakeProfileBack() || hasSettings) LoadManagers();
    }

    static bool TakeProfileBack()
    {
        if (s_saveGamePath is null || !CurrentSaveGame.IsOver) return false;

        // Saves even if nothing has changed: a folder that was unavailable for a while does not hold what was saved meanwhile.
        AddExternalModification();
        Save();
        if (!CurrentSaveGame.IsKept) return false;
        s_saveGame = new SaveGame();
        s_saveGame.Load(s_saveGamePath);
        Save();
        return true;
    }

    /// <summary>Reloads the managers that depend on the profile or the settings, after these have been replaced.</summary>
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

    /// <summary>Deletes all save games with their backups. Call it before one is loaded.</summary>
    public static void DeleteFiles()
    {
        foreach (var name in DataFolder.Names)
            if (name.Contains(FileEnding)) DataFolder.Delete(name);
    }

    public static void AddExternalModification() => CurrentSaveGame.AddExternalModification();

    public static void canSave() => CurrentSaveGame.canSave();

    // ---- a save file for each linked account ----

    /// <summary>
    /// Remembers the account. Its own save file is used from the next start on, or at once if <see cref="OrvikSDKManager.isSupportWechat"/> allows that.
    /// </summary>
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

    /// <summary>Makes the managers forget what they know of the old profile.</summary>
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

    /// <summary>The chosen avatar. If none was chosen, or if it no longer exists, the default one.</summary>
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

    /// <summary>Keeps a small text beside the save game, such as what is equipped.</summary>
    public static void SetProfileString(string key, string value, bool isChosen = false)
    {
        // While another profile stands in for the player's own, nothing that the player chose earlier may be overwritten.
        if (CurrentProfileMode == ProfileMode.Persistent && !(IsStandIn && Preferences.Has(key))) Preferences.SetText(key, value, isChosen && !IsStandIn);
    }

    public static string GetProfileString(string key) => Preferences.GetText(key);
}
