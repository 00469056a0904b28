namespace Vornhale.Gui;

// A profile that was damaged, or could not be read when the game began. The player is told before anybody asks him anything; what could not be read,
// settings too, he has back as soon as it can be.
public sealed partial class GUIScreen_TitleLoad
{
    const float TimeBetweenLooks = 0.5f, LooksApart = 10;

    static bool s_hasToldOfStandIn, s_hasToldOfDamage;
    static float s_nextLook;

    /// <summary>A run that begins from here is not taken from under the rider.</summary>
    static bool IsOnTheWay => IsInMatch || Mission.Instance is { StartAutomatically: true };

    /// <summary>True as long as a notice is read.</summary>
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

    /// <summary>Covers the picture and begins again from the front once profile or settings can be read. For each frame in which that disturbs
    /// nobody.</summary>
    internal static void LookForProfile()
    {
        if (!SaveGameManager.IsStandIn && !Preferences.IsOutOfReach) return;
        if (Time.RealNow < s_nextLook || ScreenTransitionManager.Instance is not { IsRunning: false } cover) return;
        var start = Environment.TickCount64;
        if (SaveGameManager.IsStandIn) SaveGameManager.Save();
        if (SaveGameManager.CanTakeBack) cover.FadeOut(BeginAgain, "");

        // Some disks take seconds to fail, and the picture stands still meanwhile: most of the time has to be the player's.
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
