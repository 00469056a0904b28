/*
 * Holds the settings of the intro scene, such as bundles, background fade, model, sounds and
 * timings, and reports through IsDone whether the scene has ended.
 */
using System.Collections;

namespace Vornhale.Game;

/// <summary>The short scene that plays while the game gets ready behind it.</summary>
public sealed class LauncherScene : Component
{
    public Bundle[] bundles = [];
    public Camera? sceneCamera;
    /// <summary>
    /// Both ends default to white, so the two colours differ only once one of them is set.
    /// </summary>
    public Colour backgroundColorStart = Colour.White;
    public Colour backgroundColourEnd = Colour.White;
    public float backgroundFadeDuration = 0.5f;
    /// <summary>
    /// The default is given by number, so reordering the members of EaseKind would change the curve
    /// without any compile error here.
    /// </summary>
    public EaseKind backgroundFadeEaseType = (EaseKind)3;
    public ModelRenderer? model;
    public bool enableModelLookAt;
    public float modelAnimSpeed = 0.6f;
    public SoundEffect[] loopingSoundEffects = [];
    public float maxLoopingSoundEffectVolume = 0.6f;
    public SoundEffect? introSoundEffect;
    public Sound[] introSounds = [];
    public float introSoundDelay;
    public Sound[] frontFootstepSounds = [];
    public Sound[] backFootstepSounds = [];
    public SceneObject? animatedNode;
    public float animatedNodeMoveSpeed = 10;
    public ModelRenderer[] harnessedModels = [];
    public float soundFadeDuration = 0.5f;
    public float totalDuration = 2;
    public SceneObject? Yeti_YuanBao;
    public AudioSource? audioSource;
    public Timeline? m_Director;

    float m_timer;
    bool m_isDone;
    SceneObject?[] m_harnessNodes = [];

    /// <summary>
    /// Outside code can read the flag but not set it; it starts as false.
    /// </summary>
    public bool IsDone => m_isDone;

    public void StartAnimating() { }

    public void FadeOut() { }

    public void PlayIntroSound() { }

    public void OnFootstepped(int footstepType) { }

    public IEnumerator Run(SceneObject Animated_Node, bool fadeout) { yield break; }
}
