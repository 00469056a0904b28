namespace Vornhale.Gui;

// A profile that could not be read when the game began. The player is told before anybody asks him anything, and has it back as soon as it can be read.
public sealed partial class GUIScreen_TitleLoad
{
    const float TimeBetweenLooks = 0.5f;

    static bool s_hasToldOfStandIn;
    static float s_nextLook;

    /// <summary>A run that begins from here is not taken from under the rider.</summary>
    static bool IsOnTheWay => IsInMatch || Mission.Instance is { StartAutomatically: true };

    /// <summary>True as long as the notice is read.</summary>
    static bool TellOfStandIn()
    {
        if (!SaveGameManager.IsStandIn || IsOnTheWay) return false;
        if (!s_hasToldOfStandIn)
        {
            FadeIn();
            if (ScreenTransitionManager.Instance is { IsRunning: true }) return true;
            s_hasToldOfStandIn = true;
            GameTools.PopWindows("SAVE_OUT_OF_REACH_TITLE", "SAVE_OUT_OF_REACH", null);
        }
        LookForProfile();
        return GUIScreenManager.TopDialog is not null;
    }

    /// <summary>Covers the picture and begins again from the front once the profile can be read. For each frame in which that disturbs nobody.</summary>
    internal static void LookForProfile()
    {
        if (!SaveGameManager.IsStandIn || Time.RealNow < s_nextLook || ScreenTransitionManager.Instance is not { IsRunning: false } cover) return;
        s_nextLook = Time.RealNow + TimeBetweenLooks;
        if (SaveGameManager.CanTakeBack) cover.FadeOut(BeginAgain, "");
    }

    static void BeginAgain()
    {
        GUIPiece.Get<GUIPiece_Tip>()?.SnapHide();
        if (GUIScreenManager.CurrentScreen is GUIScreen_TitleLoad front) front.Begin();
        else if (GUIScreenManager.Instance is { } manager) Screens.Insist(manager, GUIScreenManager.SetScreen<GUIScreen_TitleLoad>);
    }
}
