/*
 * Keeps one audio source in step with the launcher, the shop and the setting for sound effects. On
 * start it applies the current state, then adds its handlers to SoundManager.SFXUpdate and to the
 * pause and reset delegates of both screens; on destruction it takes the same handlers off again.
 * Resuming goes only through UpdateSoundAudio, so a reset from a screen stays silent while effects
 * are disabled or the launcher is not done.
 */
namespace Vornhale.Gui;

/// <summary>The sound of fireworks far off. It pauses while the intro runs or the shop is open, then goes on where it stopped.</summary>
public sealed class Fireware : Component
{
    public AudioSource? audioSource;

    protected override void OnStarted()
    {
        UpdateSoundAudio();
        SoundManager.SFXUpdate += UpdateSoundAudio;
        if (GUIScreen.Get<GUIScreen_HubShop>() is { } shop)
            (shop.PauseYanhuaAudio, shop.ResetYanhuaAudio) = (shop.PauseYanhuaAudio + PauseAudio, shop.ResetYanhuaAudio + ResetAudio);
        if (GUIScreen.Get<GUIScreen_Launcher>() is { } intro)
            (intro.PauseYanhuaAudio, intro.ResetYanhuaAudio) = (intro.PauseYanhuaAudio + PauseAudio, intro.ResetYanhuaAudio + ResetAudio);
    }

    protected override void OnDestroyed()
    {
        // These removals must mirror OnStarted, or the delegates would keep calling a destroyed
        // component.
        SoundManager.SFXUpdate -= UpdateSoundAudio;
        if (GUIScreen.Get<GUIScreen_HubShop>() is { } shop)
            (shop.PauseYanhuaAudio, shop.ResetYanhuaAudio) = (shop.PauseYanhuaAudio - PauseAudio, shop.ResetYanhuaAudio - ResetAudio);
        if (GUIScreen.Get<GUIScreen_Launcher>() is { } intro)
            (intro.PauseYanhuaAudio, intro.ResetYanhuaAudio) = (intro.PauseYanhuaAudio - PauseAudio, intro.ResetYanhuaAudio - ResetAudio);
    }

    public void UpdateSoundAudio()
    {
        if (GUIScreen_Launcher.LauncherDone && Preferences.GetInt("SFXDisabled") != 1) audioSource.OrNull()?.Resume();
        else PauseAudio();
    }

    public void PauseAudio() => audioSource.OrNull()?.Pause();

    public void ResetAudio() => UpdateSoundAudio();
}
