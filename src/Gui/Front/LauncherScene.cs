/*
 * Plays a short timeline while the main camera neither draws nor listens, then covers the window
 * and reports through IsDone. StartAnimating starts the timeline and schedules FadeOut for its
 * end; FadeOut sets IsDone once the cover calls back. LeaveOutTitle has to run before
 * PlayIntroSound, since it works by taking away what that method plays. Disabling the component
 * gives drawing and sound back to the main camera. Run moves a node and fades colour and sound by
 * itself, frame by frame.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The short scene that plays while the game gets ready behind it.</summary>
public sealed class LauncherScene : Component
{
    public Camera? sceneCamera;
    public Colour backgroundColorStart = Colour.White;
    public Colour backgroundColourEnd = Colour.White;
    public float backgroundFadeDuration = 0.5f;
    public EaseKind backgroundFadeEaseType = EaseKind.SineInOut;
    public bool enableModelLookAt;
    public SoundEffect[] loopingSoundEffects = [];
    public float maxLoopingSoundEffectVolume = 0.6f;
    public SoundEffect? introSoundEffect;
    public Sound[] introSounds = [];
    public float introSoundDelay;
    public float animatedNodeMoveSpeed = 10;
    public ModelRenderer[] harnessedModels = [];
    public float soundFadeDuration = 0.5f;
    public float totalDuration = 2;
    public AudioSource? audioSource;
    public Timeline? m_Director;

    /// <summary>The name of the game, which drops in.</summary>
    public SceneObject? title;

    /// <summary>Whether the scene is over, and the window covered.</summary>
    public bool IsDone { get; private set; }

    protected override void OnCreated()
    {
        if (sceneCamera is not null) sceneCamera.clearColour = backgroundColorStart;
    }

    protected override void OnStarted() => SetMainCamera(false);

    /// <summary>
    /// Undoes OnStarted even if the scene is cut short, or the main camera would stay dark and
    /// deaf.
    /// </summary>
    protected override void OnDisabled()
    {
        StopAllRoutines();
        SetMainCamera(true);
        if (MainCamera.Instance is { } camera) camera.EnableModelLookAt = false;
    }

    static void SetMainCamera(bool on)
    {
        if (MainCamera.Instance is not { } camera) return;
        camera.IsDrawingEnabled = on;
        camera.IsAudioListenerEnabled = on;
    }

    /// <summary>
    /// Empties the sound fields besides hiding the title, so a later PlayIntroSound finds nothing
    /// to play. The timeline still runs.
    /// </summary>
    public void LeaveOutTitle()
    {
        title?.SetActive(false);
        (introSounds, introSoundEffect, audioSource) = ([], null, null);
    }

    public void StartAnimating()
    {
        // Without a SoundManager the pattern does not match, so the source stays audible.
        if (audioSource is not null) audioSource.mute = SoundManager.Instance is { SFXEnabled: false };
        m_Director?.Play();
        // Without a timeline the delay is 0, so the fade does not wait for anything.
        CallLater(FadeOut, m_Director?.duration ?? 0);
    }

    public void FadeOut()
    {
        // With a cover, IsDone waits for its callback; without one nothing would ever call back,
        // so it is set at once.
        if (ScreenTransitionManager.Instance is { } cover) cover.FadeOut(() => IsDone = true, "");
        else IsDone = true;
    }

    public void PlayIntroSound()
    {
        if (introSounds.Length > 0) introSoundEffect?.PlayRandomSound(introSounds);
        else introSoundEffect?.PlaySound();
        audioSource?.Play();
    }

    /// <summary>Another way to play the scene, without its timeline. Nothing calls it.</summary>
    public IEnumerator Run(SceneObject Animated_Node, bool fadeout)
    {
        yield return null;
        SetMainCamera(false);
        if (MainCamera.Instance is { } camera) camera.EnableModelLookAt = enableModelLookAt;
        Animated_Node.LocalPosition = Vector3.Zero;
        // A missing SoundManager counts as sound being on.
        if (SoundManager.Instance is not { SFXEnabled: false })
        {
            CallLater(PlayIntroSound, introSoundDelay);
            foreach (var sound in loopingSoundEffects)
            {
                // Silenced before it starts, as the loop below raises the volume from zero.
                SetVolume(sound, 0);
                sound.PlaySound();
            }
        }
        var harnessNodes = Array.ConvertAll(harnessedModels, m => m.FindNode("harness", false));

        for (var timer = 0f; timer < backgroundFadeDuration; timer += Time.Delta)
        {
            SetBackground(Colour.Lerp(Colour.White, backgroundColourEnd, MathUtils.GetEaseRatio(backgroundFadeEaseType, timer, backgroundFadeDuration)));
            yield return null;
        }
        // The loop ends before its ratio reaches 1, so the exact end colour is set here. This also
        // covers a duration of zero.
        SetBackground(backgroundColourEnd);

        for (var timer = 0f; timer < totalDuration; timer += Time.Delta)
        {
            // Rises, holds at 1 and falls again. With a fade of 0.5 and a total of 2, the swell is
            // 0.5 at 0.25 s, 1 at 1 s and 0.5 at 1.75 s, where a maximum of 0.6 gives a volume of
            // 0.3.
            var swell = Math.Min(1, timer < soundFadeDuration ? timer / soundFadeDuration : (totalDuration - timer) / soundFadeDuration);
            foreach (var sound in loopingSoundEffects) SetVolume(sound, maxLoopingSoundEffectVolume * swell);
            // Moves along the node's own X axis at a speed that does not depend on the frame rate:
            // 10 units a second for 2 seconds make about 20.
            Animated_Node.LocalPosition += Vector3.Transform(Vector3.UnitX, Animated_Node.LocalRotation) * (animatedNodeMoveSpeed * Time.Delta);
            // Runs after the move in each frame. The last node has no next one and is not
            // stretched.
            for (var i = 0; i + 1 < harnessNodes.Length; i++) Stretch(harnessNodes[i], harnessNodes[i + 1]);
            yield return null;
        }
        Animated_Node.SetActive(false);
        // Without fadeout, Run ends here and leaves IsDone as it is.
        if (!fadeout) yield break;
        FadeOut();
        if (MainCamera.Instance is { } main) main.EnableModelLookAt = false;
    }

    void SetBackground(Colour colour)
    {
        if (sceneCamera is not null) sceneCamera.clearColour = colour;
    }

    static void SetVolume(SoundEffect sound, float volume)
    {
        if (sound.AudioSource is { } source) source.volume = volume;
    }

    /// <summary>Stretches a node into a line to the next one.</summary>
    static void Stretch(SceneObject? node, SceneObject? next)
    {
        if (node is null || next is null) return;
        var way = next.Position - node.Position;
        // Nodes closer than 0.00001 units give no usable direction to turn to, so the node keeps
        // its last pose.
        if (way.LengthSquared() < 1e-10f) return;
        node.LocalScale = node.LocalScale with { Z = way.Length() };
        node.Rotation = Rotations.LookAlong(way, Vector3.UnitY);
    }
}
