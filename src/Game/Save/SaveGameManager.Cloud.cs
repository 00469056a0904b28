/*
 * Queues uploads of the save game and of the player's profile, and takes in the results when the
 * tasks finish. A finished download either merges with the local copy or overwrites it, and both
 * ways end in Replace, which changes the save game in use. The token and the upload flag are
 * shared with the rest of the class: Save sets the flag, and DeleteAll clears the token.
 */
namespace Vornhale.Game;

// Keeps a copy of the save game on the game's server. Nothing in this edition asks for that: a save game stays on its computer.
public sealed partial class SaveGameManager
{
    /// <summary>
    /// Goes out with each upload and is replaced by the token of the last upload or download that
    /// succeeded.
    /// </summary>
    static string s_saveGameToken = "";
    static bool s_requireUploadSaveGame;

    /// <summary>Whether a copy has been downloaded since the game started.</summary>
    public static bool s_DownloadSaveGame { get; private set; }

    /// <summary>Whether something has been saved since the last upload.</summary>
    internal static bool RequiresUpload => s_requireUploadSaveGame;

    public static void DownloadSaveGame() { }

    public static void UploadSaveGame()
    {
        if (OnlineManager.Instance is not { } online || online.FindTask<OnlineTask_UploadSaveGame>() is not null) return;
        // Cleared before the task is queued, so that a save made during the upload sets it again
        // and is not forgotten.
        s_requireUploadSaveGame = false;
        online.AddTask(new OnlineTask_UploadSaveGame(s_saveGameToken), OnUploadSaveGameTaskFinished);
    }

    public static void OnUploadSaveGameTaskFinished(OnlineTask task)
    {
        if (task.LastResult != OnlineClient.Result.OK)
        {
            s_requireUploadSaveGame = true;
            if (task.LastResult == OnlineClient.Result.DataConflict) DownloadSaveGame();
            return;
        }
        s_saveGameToken = ((OnlineTask_UploadSaveGame)task).Token;
        UpdateProfile();
    }

    public static void UpdateProfile()
    {
        if (ItemManager.Instance is not { IsLoaded: true }) return;
        if (OnlineManager.Instance is not { } online || online.FindTask<OnlineTask_UpdateProfile>() is not null) return;
        online.AddTask(new OnlineTask_UpdateProfile(), OnUpdateProfileTaskFinished);
    }

    public static void OnUpdateProfileTaskFinished(OnlineTask task)
    {
        if (task.LastResult == OnlineClient.Result.OK && ((OnlineTask_UpdateProfile)task).UpdatedPlayer is { } player)
            OnlineManager.Instance?.SetPlayer(player);
    }

    public static void OnDownloadSaveGameTaskFinished(OnlineTask finished)
    {
        if (finished.LastResult != OnlineClient.Result.OK) return;
        s_DownloadSaveGame = true;
        var task = (OnlineTask_DownloadSaveGame)finished;
        var downloaded = task.SaveGame;
        // Has to happen before the copies are exchanged, while CurrentSaveGame is still the local
        // one. The local id is preferred to that of the online player.
        if (downloaded.Id.Length == 0)
            downloaded.SetId(CurrentSaveGame.Id.Length > 0 ? CurrentSaveGame.Id : OnlineManager.Instance?.Player.id ?? "");
        if (task.MergeMode == SaveGameMergeMode.Overwrite) OverwriteLocalWithDownloadedSaveGame(task);
        else MergeLocalWithDownloadedSaveGame(task);
    }

    public static void MergeLocalWithDownloadedSaveGame(OnlineTask_DownloadSaveGame task)
    {
        var local = CurrentSaveGame;
        var downloaded = task.SaveGame;
        // With the flag cleared first, IsModified tells afterwards whether the local copy had
        // anything to add to the downloaded one.
        downloaded.ClearIsModified();
        downloaded.ApplyLocalChanges(local);
        var hasChanges = downloaded.IsModified;
        var hadNoId = local.Id.Length == 0;
        // These three values stay those of this device. They are copied after hasChanges was read,
        // so they alone cause no upload.
        downloaded.IsFristShare = local.IsFristShare;
        downloaded.CurrentLogin = local.CurrentLogin;
        downloaded.CanAppendingReward = local.CanAppendingReward;
        Replace(task);
        // The downloaded copy is in use by now either way. If the local one had an id and added
        // nothing, there is nothing to send back, and the managers are not reloaded.
        if (!hadNoId && !hasChanges) return;

        UploadSaveGame();
        RankManager.Instance?.Load();
        var mission = Mission.Instance.OrNull();
        if (ItemManager.Instance is { IsLoaded: true } items)
        {
            items.Load(false);
            items.RefreshCurrentCosts();
            // Equipment is left alone while a mission is running or stopped.
            if (mission is not { IsRunningOrStopped: true }) items.UnequipLockedItems();
        }
        if (mission is { IsRunningOrStopped: false }) MissionManager.Instance?.Load();
        Synchronised?.Invoke();
    }

    public static void OverwriteLocalWithDownloadedSaveGame(OnlineTask_DownloadSaveGame task)
    {
        Replace(task);
        OnlineManager.Instance?.RemoveAllTasks<OnlineTask>();
        LoadManagers();
        if (MissionManager.Instance is { } missions) Screens.Insist(missions, () => Screens.Current.GoTo(Station.Hub));
    }

    static void Replace(OnlineTask_DownloadSaveGame task)
    {
        // The old save game has to be handed over before s_saveGame points to the new one, since
        // CurrentSaveGame reads that field.
        task.SaveGame.TakePlaceOf(CurrentSaveGame);
        s_saveGame = task.SaveGame;
        s_saveGame.AddExternalModification();
        Save();
        s_saveGameToken = task.Token;
    }
}
