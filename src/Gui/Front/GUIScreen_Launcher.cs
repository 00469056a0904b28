using System.Collections;

namespace Vornhale.Gui;

/// <summary>The first screen: two logos to look at while the game gets ready behind them.</summary>
public sealed class GUIScreen_Launcher : GUIScreen
{
    public const int DefaultFramesPerSecond = 60;
    public const float DefaultFixedTimeStep = 0.033333335f;

    public LauncherScene? scene;
    public SceneObject? logo, logoOrvik;

    /// <summary>Seconds from the start of the intro until the developer's logo disappears.</summary>
    public float logoDisableTime = 1.8f;
    public Action? PauseYanhuaAudio, ResetYanhuaAudio;

    /// <summary>Whether the title has taken over; from then on the game may make music.</summary>
    public static bool LauncherDone { get; private set; }

    public override bool ShouldLookAtUICamera => true;

    // The main camera draws nothing yet, but is already at the start of the course. The ridge in the intro follows it, like all distant mountains, and would
    // slide if the camera moved there later.
    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget) =>
        GUIScreen_TitleLoad.FrameStart(currentTarget);

    protected override void OnCreated()
    {
        base.OnCreated();
        Time.Scale = 1;
        Time.TargetFrameRate = DefaultFramesPerSecond;
        Time.FixedDelta = DefaultFixedTimeStep;
    }

    public override void OnOpening()
    {
        base.OnOpening();
        Show(logoOrvik, "Common/Textures/gui_splash_orvik");
        Show(logo, "Common/Textures/gui_logo_quennet");
        PauseYanhuaAudio?.Invoke();
        StartRoutine(Process());
    }

    public override void OnClosed()
    {
        base.OnClosed();
        ResetYanhuaAudio?.Invoke();
    }

    static void Show(SceneObject? mark, string path)
    {
        if (mark.OrNull()?.Get<Picture>() is { } picture) picture.texture = AssetStore.Load<Texture>(path);
    }

    IEnumerator Process()
    {
        // Shows the dawn while the first mountain is made, as that takes longest.
        scene?.Object.SetActive(true);
        yield return null;

        if (scene is not null)
        {
            // For newcomers, the game's name drops in later, as everybody is still asleep now.
            if (GUIScreen_Tutorials.IsFirstStart) scene.LeaveOutTitle();
            scene.StartAnimating();
        }
        CallLater(DisableLogo, logoDisableTime);
        OnlineManager.Instance?.Init();
        RankManager.Instance?.Load();
        ItemManager.Instance?.Load(false);
        GUIScreen_Rating.RegionMissonStarted();
        MissionManager.Instance?.Load();

        // Spreads the work over several frames.
        yield return null;
        Canvas.PrepareSigns();
        while (scene is { IsDone: false }) yield return null;

        yield return Screens.Insist(this, GUIScreenManager.SetScreen<GUIScreen_TitleLoad>);
        LauncherDone = true;
        if (MainCamera.Instance is not { } camera) yield break;
        camera.IsDrawingEnabled = true;
        camera.IsAudioListenerEnabled = true;
    }

    public void DisableLogo()
    {
        logo?.SetActive(false);
        CallLater(DisableLogoOrvik, 0.3f);
    }

    public void DisableLogoOrvik()
    {
        logoOrvik?.SetActive(false);
        if (logo?.Get<Picture>() is { } own) own.texture = null;
        if (logoOrvik?.Get<Picture>() is { } splash) splash.texture = null;
    }
}
