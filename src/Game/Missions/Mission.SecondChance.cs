using System.Numerics;

namespace Vornhale.Game;

// Caught, and perhaps revived.
public abstract partial class Mission
{
    // Nobody pays these: whoever is caught pays what Rescue says. They are for a row of boosters on the same screen, which it does not have.
    static readonly int[] s_secondChanceCosts = [10, 30, 80, 150];

    /// <summary>The catch is over.</summary>
    public static event Action? PlayerKilled;

    /// <summary>The caught rider goes on with the help of this booster.</summary>
    public static event Action<Item_Booster>? SecondChanceUsed;

    /// <summary>The first carries off whoever takes his second chance. Rides without any, such as the events, offer none.</summary>
    public List<Item_Booster> secondChanceBoosters = [];

    /// <summary>Seconds in which a rider to whom nothing is offered any more is seen to fall before the run ends.</summary>
    public float lastFallDuration;

    /// <summary>Second chances of that row in this run; sets its next price.</summary>
    public int secondChanceCount;

    bool m_hasUsedSecondChance;

    public bool HasUsedAdvertRevice { get; set; }

    void Catch(Player player)
    {
        if (Location.Instance?.GetDeadPlayerPrefab() is not { } deadPlayer)
        {
            PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
            OnDeadScreenFinished();
            return;
        }
        var oldLookAtPos = player.LookAtPos;
        var rider = player.Dismount(false, false, false);
        var caught = PlayerManager.ReplacePlayer(rider, deadPlayer, rider.Object.Position, rider.Object.Rotation, rider.Actor?.Velocity ?? Vector2.Zero,
            FlamePowerup.Level.None);
        Player.HandOverCamera(caught, oldLookAtPos);
        if (AllowSecondChanceItem)
        {
            StuntManager.Instance?.BreakCombo();

            // While a photo is being taken, the catch waits: the photographer calls the rest once his camera is put away.
            if (TrickShotManager.Instance is { } photographer && photographer.DelaysCatch()) return;
        }
        AfterCatch();
    }

    /// <summary>A second chance for the rider who was just caught, if there is anything that could carry him off, or the end of the run.</summary>
    public void AfterCatch()
    {
        if (AllowSecondChanceItem && secondChanceBoosters.Count > 0 && Screens.Current.OfferSecondChance()) return;
        if (lastFallDuration > 0) CallLater(EndLastFall, lastFallDuration);
        else OnDeadScreenFinished();
    }

    void EndLastFall()
    {
        // The run may have been left from the pause meanwhile.
        if (IsRunning && Player.Instance is Player_Dead) OnDeadScreenFinished();
    }

    public void OnDeadScreenFinished()
    {
        PlayerKilled?.Invoke();
        OnPlayerKilled();
    }

    public int GetSecondchanceCost() => secondChanceCount is >= 0 and < 4 ? s_secondChanceCosts[secondChanceCount] : s_secondChanceCosts[^1];

    public void OnTokenChanceUsed(Item_Booster booster)
    {
        SendSecondChance(booster);
        var cost = GetSecondchanceCost();
        OrvikSDKManager.EventWithJson("RELIVE_COUNT", cost.ToString());
        SaveGameManager.RemoveTokens(cost);
        booster.FreeUse();
        m_hasUsedSecondChance = secondChanceCount > 2;
        secondChanceCount++;
        SecondChanceUsed?.Invoke(booster);
        OrvikSDKManager.EventWithSwitchScreenAndType("RELIVE_COUNT" + secondChanceCount, OrvikSDKManager.EventKind.NONE, "");
    }

    public void OnAnroidChanceUsed(Item_Booster booster)
    {
        SendSecondChance(booster);
        booster.FreeUse();
        SecondChanceUsed?.Invoke(booster);
    }

    public void OnAdvertReviceUsed(Item_Booster booster)
    {
        booster.FreeUse();
        HasUsedAdvertRevice = secondChanceCount > 2;
        secondChanceCount++;
        SecondChanceUsed?.Invoke(booster);
    }

    static void SendSecondChance(Item_Booster booster) => AnalyticsManager.SendEvent("booster_use", "name", booster.Name, "mode", "second_chance");
}
