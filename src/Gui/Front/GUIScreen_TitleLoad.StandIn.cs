namespace Vornhale.Gui;

// What happens if the profile was damaged, or could not be read when the game began. Players are told before they are asked anything. The profile and the
// settings come back once they can be read.
public sealed partial class GUIScreen_TitleLoad
{
    const float TimeBetweenLooks = 0.5f, LooksApart = 10;

    static bool s_hasToldOfStandIn, s_hasToldOfDamage;
    static float s_nextLook;

    /// <summary>Whether a run is about to begin from here. The profile must not be exchanged then.</summary>
    static bool IsOnTheWay => IsInMatch || Mission.Instance is { StartAutomatically: true };

    /// <summary>Tells the player if something is wrong with the profile. Returns true while the notice is being read.</summary>
    static bool TellOfProfile()
    {
        if (IsOnTheWay) return false;
        if (SaveGameManager.WasDamaged) return Tell(ref s_hasToldOfDamage, "SAVE_DAMAGED");
        if (!SaveGameManager.IsStandIn) return false;
        var isTelling = Tell(ref s_hasToldOfStandIn, "SAVE_OUT_OF_REACH");
        if (s_hasToldOfStandIn) LookForProfile();
        return isTelling;
    }

    static bool Tell(ref bool hasTold, string text)
    {
        if (hasTold) return GUIScreenManager.TopDialog is not null;
        FadeIn();
        if (ScreenTransitionManager.Instance is { IsRunning: true }) return true;
        hasTold = true;
        GameTools.PopWindows(text + "_TITLE", text, null);
        return true;
    }

    /// <summary>
    /// Checks whether the profile or the settings can be read again. If so, covers the screen and returns to this one, which then uses them. Meant to be called
    /// in every frame in which this change of screens would disturb nobody.
    /// </summary>
    internal static void LookForProfile()
    {
        if (!SaveGameManager.IsStandIn && !Preferences.IsOutOfReach) return;
        if (Time.RealNow < s_nextLook || ScreenTransitionManager.Instance is not { IsRunning: false } cover) return;
        var start = Environment.TickCount64;
        if (SaveGameManager.IsStandIn) SaveGameManager.Save();
        if (SaveGameManager.CanTakeBack) cover.FadeOut(BeginAgain, "");

        // Some disks take seconds to fail, and the screen is frozen meanwhile, so the pause between two attempts has to be much longer than an attempt.
        var taken = (Environment.TickCount64 - start) / 1000f;
        s_nextLook = Time.RealNow + taken + MathF.Max(TimeBetweenLooks, LooksApart * taken);
    }

    static void BeginAgain()
    {
        GUIPiece.Get<GUIPiece_Tip>()?.SnapHide();
        if (GUIScreenManager.CurrentScreen is GUIScreen_TitleLoad front) front.Begin();
        else if (GUIScreenManager.Instance is { } manager) Screens.Insist(manager, GUIScreenManager.SetScreen<GUIScreen_TitleLoad>);
    }
}
