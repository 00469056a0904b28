using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vornhale.Content.Tests;

/// <summary>The steps of the way from the title through a run, the same with and without a window.</summary>
static class Road
{
    const int FramesPerSecond = 60;

    [ModuleInitializer]
    internal static void Prepare() => GameTest.WaitForCover = static () => ScreenTransitionManager.Instance?.WaitForWork();

    static void Frame() => GameTest.Frame();

    /// <summary>The yeti's drawings on the way are looked through, unless it is they that one waits for.</summary>
    public static void WaitFor<T>(float seconds) where T : GUIScreen
    {
        for (var i = 0; i < seconds * FramesPerSecond && GUIScreenManager.CurrentScreen is not T { IsTransitioning: false }; i++)
        {
            if (typeof(T) != typeof(GUIScreen_Tutorials)
                && GUIScreenManager.CurrentScreen is GUIScreen_Tutorials { CurrentState: GUIScreen_Tutorials.State.ShowingPage } drawings) Press(drawings.continueButton);
            Frame();
        }
        Assert.IsType<T>(GUIScreenManager.CurrentScreen);
    }

    /// <summary>The mission whose turn it is in the arcade cabinet.</summary>
    public static string EventOfTheWeek => HashtableUtils.GetString((Dictionary<string, object?>)AlmanacOfTheGame.Events[0]!, "id", "");

    public static void OpenGame()
    {
        GUIScreen_Tutorials.SkipIntro();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        WaitFor<GUIScreen_Title>(6);
    }

    /// <summary>Of the rides for a look, which need no title.</summary>
    public static void OpenRide(string name)
    {
        AssetStore.Load<SceneObject>("Scenes/Ride/" + name)!.Copy();
        WaitFor<GUIScreen_Game>(10);
        MoveAFinger();
    }

    /// <summary>Whoever saves up for another mountain is shown it after each run; here nobody does.</summary>
    public static void WantNoOtherPlace() => MissionManager.Instance!.mainMissions.RemoveAll(place => !place.Unlocked);

    /// <summary>Twice at once, as impatient people do.</summary>
    public static void Press(GUIButton? button)
    {
        for (var i = 0; i < 2; i++) Click(button);
    }

    public static void Click(GUIButton? button)
    {
        button!.OnPress(true);
        button.OnPress(false);
    }

    public static void Go()
    {
        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);

        // Whoever has money is offered something hot first, once a day.
        if (GUIPiece.Get<GUIPiece_OrvikVideo>() is { IsShowing: true } samovar)
        {
            for (var i = 0; i < FramesPerSecond; i++) Frame();
            Press(samovar.m_GOButton);
        }
        WaitFor<GUIScreen_Game>(8);
        MoveAFinger();
        for (var i = 0; i < 2 * FramesPerSecond; i++) Frame();
    }

    /// <summary>On the snow nothing comes of it, but a sleeper's ride would not count.</summary>
    public static void MoveAFinger() => GUIScreen.Get<GUIScreen_Game>()!.OnGesture(GUIGestureType.SwipeUp);

    /// <summary>Until all stars have landed and all gifts are taken.</summary>
    public static void SeeResults()
    {
        WaitFor<GUIScreen_Rank>(2);
        var results = GUIScreen.Get<GUIScreen_Rank>()!;
        for (var i = 0; i < 60 * FramesPerSecond && results.restartButtonTransition is not { IsShown: true }
            && results.homeButtonTransition is not { IsShown: true }; i++)
        {
            if (GUIPiece.Get<GUIPiece_Gift>()?.NextButton is { } gift) Press(gift);

            // A postcard from a place in reach.
            if (results.continueButtonTransition is { IsShown: true }) Press(results.continueButton);
            Frame();
        }

        // Under a pointer that stays where it was the page rests for a moment.
        for (var i = 0; i < 1.5f * FramesPerSecond; i++) Frame();
    }

    /// <summary>Holds the rider until the avalanche is there.</summary>
    public static void LetYourselfBeCaught()
    {
        var rider = Player.Instance!.Object;
        rider.Get<Body>()!.Simulated = false;
        PutOnSnow(rider, rider.Position.X);
        PutOnSnow(Threat.Instance!.Object, rider.Position.X - 30);
        for (var i = 0; i < 20 * FramesPerSecond && GUIScreenManager.CurrentScreen is GUIScreen_Game; i++)
        {
            Frame();

            // Below a lip it may leap over him: then he rides into it.
            if (Threat.Instance.Object.Position.X > rider.Position.X + 5) rider.Get<Body>()!.Simulated = true;
        }
    }

    /// <summary>As it happens far out: the rider is back at the beginning of all numbers.</summary>
    public static void ShiftWorld() => GameTest.Recentre(Location.Instance!, MainCamera.Instance!.Object.Position);

    static void PutOnSnow(SceneObject o, float x)
    {
        PhysicsManager.Instance!.GetGroundHeight(x, out var ground);
        o.Position = new Vector3(x, ground + 1, 0);
    }
}
