/*
 * Chooses and plays the spoken lines of a figure. An event is looked up in the figure's own table,
 * passes a chance roll, and yields a set of sounds, of which one is played. Lines go through a
 * single audio source created with the component, so a new line either replaces the current one or
 * is dropped; nothing is queued. Menus bypass that source and play the same sounds through
 * SoundManager.
 */
namespace Vornhale.Game;

/// <summary>Moments in which a figure may say something.</summary>
public enum VOEvent
{
    Select = 0, Initial = 1, Chatter = 2, AttachmentChatter = 3, TitleChatter = 4, Collide = 5, Ignite = 6, AttachmentIgnite = 7,
    Jump = 8, Land = 9, BadLand = 10, Attach = 11, Detach = 12, Mount = 13, DismountWarning = 14, AutoDismount = 15, AddAttachment = 16,
    TumbleTap = 17, TumbleRecover = 18, Piledrive = 19, PiledriveTap = 20, PiledriveRecover = 21, Burn = 22, KnockOver = 23,
}

/// <summary>
/// The voice of a figure. It says one line at a time, but important lines interrupt others. Only the short sounds that a fallen rider makes at each tap of the
/// key are played on top of a line.
/// </summary>
public sealed class VOSource : Component
{
    public sealed class VOEventData
    {
        public Sound[] sounds = [];
        /// <summary>
        /// Compared with a random number from 0 up to but not including 1: 0.25 lets about one
        /// event in four through, and 1 lets all through.
        /// </summary>
        public float chance = 1;
    }

    /// <summary>One entry for each event, in the order of <see cref="VOEvent"/>.</summary>
    public sealed class VOEventMap
    {
        public VOEventData select = new(), initial = new(), chatter = new(), attachmentChatter = new(), titleChatter = new(), collide = new();
        public VOEventData ignite = new(), attachmentIgnite = new(), jump = new(), land = new(), badLand = new(), attach = new(), detach = new();
        public VOEventData mount = new(), dismountWarning = new(), autoDismount = new(), addAttachment = new(), tumbleTap = new(), tumbleRecover = new();
        public VOEventData piledrive = new(), piledriveTap = new(), piledriveRecover = new(), burn = new(), knockOver = new();

        /// <summary>
        /// A new event needs a field and an arm here. Without the arm it yields null, which Draw
        /// and HasVO treat like an empty set, so the figure stays silent without any error.
        /// </summary>
        public VOEventData? GetVOEventData(VOEvent ev) => ev switch
        {
            VOEvent.Select => select,
            VOEvent.Initial => initial,
            VOEvent.Chatter => chatter,
            VOEvent.AttachmentChatter => attachmentChatter,
            VOEvent.TitleChatter => titleChatter,
            VOEvent.Collide => collide,
            VOEvent.Ignite => ignite,
            VOEvent.AttachmentIgnite => attachmentIgnite,
            VOEvent.Jump => jump,
            VOEvent.Land => land,
            VOEvent.BadLand => badLand,
            VOEvent.Attach => attach,
            VOEvent.Detach => detach,
            VOEvent.Mount => mount,
            VOEvent.DismountWarning => dismountWarning,
            VOEvent.AutoDismount => autoDismount,
            VOEvent.AddAttachment => addAttachment,
            VOEvent.TumbleTap => tumbleTap,
            VOEvent.TumbleRecover => tumbleRecover,
            VOEvent.Piledrive => piledrive,
            VOEvent.PiledriveTap => piledriveTap,
            VOEvent.PiledriveRecover => piledriveRecover,
            VOEvent.Burn => burn,
            VOEvent.KnockOver => knockOver,
            _ => null,
        };
    }

    /// <summary>
    /// Read only in OnCreated. If it is null then, no source exists and PlayVO does nothing, though
    /// HandleVOEvent2D still works.
    /// </summary>
    public AudioSourceSettings? defaultAudioSourceSettings;
    public VOEventMap voEvents = new();

    AudioSource? m_audio;

    /// <summary>The line that the figure is saying now.</summary>
    public SoundClip? Line => m_audio is { IsPlaying: true } ? m_audio.clip : null;

    protected override void OnCreated()
    {
        if (defaultAudioSourceSettings is null) return;
        m_audio = defaultAudioSourceSettings.CreateSource(new SceneObject("VOSource", Object));

        // Subscribed for good: figures come and go all the time, and each subscription allocates.
        SoundManager.StopSFX += m_audio.Stop;
    }

    protected override void OnDestroyed()
    {
        // Matches the subscription made in OnCreated, because delegates to the same method of the
        // same source compare equal. Left in place, it would keep the source referenced by the
        // event.
        if (m_audio is not null) SoundManager.StopSFX -= m_audio.Stop;
    }

    protected override void OnDisabled() => m_audio?.Stop();

    /// <summary>
    /// The sounds and the chance come from this figure, but a given target speaks them through its
    /// own source, and it is the target's current line that may be interrupted.
    /// </summary>
    public void HandleVOEvent(VOEvent ev, VOSource? target = null)
    {
        if (Draw(ev, false) is { } sounds) (target.OrNull() ?? this).PlayVO(sounds, IsInterruptingVO(ev), IsOneShotVO(ev));
    }

    /// <summary>Says a line as a sound of the interface, for figures in menus.</summary>
    public void HandleVOEvent2D(VOEvent ev, bool ignoreChance)
    {
        if (Draw(ev, ignoreChance) is { } sounds) SoundManager.Instance?.PlayRandomSound(sounds, SoundGroup.UI);
    }

    Sound[]? Draw(VOEvent ev, bool ignoreChance) =>
        voEvents.GetVOEventData(ev) is { sounds.Length: > 0 } data && (ignoreChance || Random.Shared.NextSingle() <= data.chance) ? data.sounds : null;

    /// <summary>
    /// Ignores the chance, so an event for which this is true may still pass in silence.
    /// </summary>
    public bool HasVO(VOEvent ev) => voEvents.GetVOEventData(ev) is { sounds.Length: > 0 };

    public static bool IsInterruptingVO(VOEvent ev) => ev is VOEvent.Collide or VOEvent.BadLand or VOEvent.Attach or VOEvent.Detach or VOEvent.Mount
        or VOEvent.DismountWarning or VOEvent.TumbleRecover or VOEvent.Piledrive or VOEvent.PiledriveRecover or VOEvent.Burn or VOEvent.KnockOver;

    public static bool IsOneShotVO(VOEvent ev) => ev is VOEvent.TumbleTap or VOEvent.PiledriveTap;

    public void PlayVO(Sound[] sounds, bool interruptExistingVO, bool playOneShot)
    {
        if (m_audio is null || SoundManager.Instance is { SFXEnabled: false }) return;
        // A line that may not interrupt is lost if another is playing. One-shots skip this test,
        // which is why the tap events need no place in IsInterruptingVO.
        if (!playOneShot && !interruptExistingVO && m_audio.IsPlaying) return;
        // Picked before the source is touched, so a set without a usable clip leaves the current
        // line playing.
        if (SoundUtils.Pick(sounds)?.AnyClip is not { } clip) return;
        if (playOneShot)
        {
            m_audio.PlayOnce(clip);
            return;
        }
        m_audio.clip = clip;
        // A looping line would keep IsPlaying true and so block later lines that do not interrupt.
        m_audio.loop = false;
        m_audio.Play();
    }

    public void PlayOneShotVO(Sound[] sounds) => PlayVO(sounds, false, true);

    public void UpdateAudioSourceSettings(AudioSourceSettings settings)
    {
        if (m_audio is not null) settings.ApplySettings(m_audio);
    }
}
