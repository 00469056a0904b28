/*
 * Sets out what each mode of play decides, for the rest of the mission to ask or call. Concrete
 * modes must answer the abstract members, while the virtual ones default to a points leaderboard
 * with restarts and photos allowed.
 */
namespace Vornhale.Game;

// What each mode of play decides.
public abstract partial class Mission
{
    public virtual bool HasLeaderboard => true;
    public abstract bool IsMultiplayer { get; }
    public abstract bool EnablePowerups { get; }
    public abstract bool ShowDistanceSigns { get; }
    public abstract bool ShowBestDistanceSign { get; }
    public virtual int Score => 0;
    public virtual LeaderboardUnits Units => LeaderboardUnits.Point;
    /// <summary>
    /// Descending means that the higher score wins: IsBetter turns its comparison round for other
    /// values.
    /// </summary>
    public virtual LeaderboardSorting Sorting => LeaderboardSorting.Descending;
    public virtual bool AllowRestart => true;
    public virtual bool AllowPhotos => true;
    public virtual bool AllowSecondChanceItem => false;
    public virtual bool AllowItemChallenges => false;

    protected abstract void OnStartMission();

    protected abstract void OnUpdateMission();

    protected abstract void OnPauseMission();

    protected abstract void OnResumeMission();

    protected abstract void OnGameLoaded();

    protected abstract void OnPlayerSpawned();

    protected abstract void OnPlayerKilled();

    /// <summary>
    /// Receives the plain count from AddCoins, before any factor.
    /// </summary>
    protected virtual void OnIncrementCoinCount(int count) { }
}
