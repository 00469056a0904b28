using System.Numerics;

namespace Vornhale.Game;

// How the rider is caught, and perhaps revived.
public abstract partial class Mission
{
    // Prices for a row of boosters from which a caught player could choose. The screen that offers a second chance does not have this row, so nobody pays them.
    // The class Rescue decides what a caught player really pays.
    static readonly int[] s_secondChanceCosts = [10, 30, 80, 150];

    /// <summary>Raised when the player has been caught and is not revived.</summary>
    public static event Action? PlayerKilled;

    /// <summary>Raised when a caught rider gets a second chance, with the booster that carries him off.</summary>
    public static event Action<Item_Booster>? SecondChanceUsed;

    /// <summary>
    /// The first of these carries off a rider who takes his second chance. Missions without any boosters here, such as the events, offer no second chance.
    /// </summary>
    public List<Item_Booster> secondChanceBoosters = [];

    /// <summary>Seconds until the run of a caught rider ends, if he is offered no second chance.</summary>
    public float lastFallDuration;

    /// <summary>
    /// How many second chances the player took in this run by watching a video or paying for a booster. Those from a <see cref="Rescue"/> do not count. Decides
    /// what the next booster costs.
    /// </summary>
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
        var rider = player.Dismount(false, false, false);
        var oldLookAtPos = rider.LookAtPos;
        var caught = PlayerManager.ReplacePlayer(rider, deadPlayer, rider.Object.Position, rider.Object.Rotation, rider.Actor?.Velocity ?? Vector2.Zero,
            FlamePowerup.Level.None);
        Player.HandOverCamera(caught, oldLookAtPos);
        if (AllowSecondChanceItem)
        {
            StuntManager.Instance?.BreakCombo();

            // If a photo is being offered or taken, what follows has to wait: the photographer calls AfterCatch when he is done.
            if (TrickShotManager.Instance is { } photographer && photographer.DelaysCatch()) return;
        }
        AfterCatch();
    }

    /// <summary>Offers the caught rider a second chance, if there is one. Otherwise ends the run.</summary>
    public void AfterCatch()
    {
        if (AllowSecondChanceItem && secondChanceBoosters.Count > 0 && Screens.Current.OfferSecondChance()) return;
        if (lastFallDuration > 0) CallLater(EndLastFall, lastFallDuration);
        else OnDeadScreenFinished();
    }

    void EndLastFall()
    {
        // The player may have left the run from the pause screen meanwhile.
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
