namespace Vornhale.Content;

/// <summary>How sounds are grouped, and the manager that plays them.</summary>
static class SoundTemplates
{
    const string World = Mixer.WorldGroup, Interface = "UI";

    /// <summary>For sounds that are heard from the place where they are made.</summary>
    [Asset("Sounds/settings_place")]
    public static AudioSourceSettings Place() => new("place") { audioMixerGroup = World };

    /// <summary>For sounds that are equally loud wherever the camera is, such as the rider's own.</summary>
    [Asset("Sounds/settings_rider")]
    public static AudioSourceSettings Rider() => new("rider") { audioMixerGroup = World, use3DAttenuation = false };

    public static Sound Load(string name) => AssetStore.Load<Sound>("Sounds/" + name) ?? throw new ArgumentException($"There is no sound \"{name}\".");

    public static Sound[] Load(params ReadOnlySpan<string> names)
    {
        var sounds = new Sound[names.Length];
        for (var i = 0; i < sounds.Length; i++) sounds[i] = Load(names[i]);
        return sounds;
    }

    /// <summary>Gives the object a sound. Unless told otherwise, it plays as soon as the object appears.</summary>
    public static SceneObject Sounds(this SceneObject o, string name, bool loop = false, bool isPlaced = false, bool playsAtOnce = true, float volume = 1) =>
        o.With<SoundEffect>(effect =>
    {
        effect.audioSourceSettings = AssetStore.Load<AudioSourceSettings>(isPlaced ? "Sounds/settings_place" : "Sounds/settings_rider");
        effect.sound = Load(name);
        (effect.loop, effect.startAtRandomPos, effect.playOnAwake, effect.volume) = (loop, loop, playsAtOnce, volume);
    });

    /// <summary>
    /// For things that break in stacks and rows. Only one of them starts this sound in each frame, and the others follow in the next frames, so that the sounds
    /// do not pile up.
    /// </summary>
    public static SceneObject Breaks(this SceneObject effect, string sound)
    {
        effect.Sounds(sound, isPlaced: true).Get<SoundEffect>()!.frameUniqueGroup = sound;
        return effect;
    }

    /// <summary>Gives a figure a voice.</summary>
    public static SceneObject Speaks(this SceneObject figure, Action<VOSource.VOEventMap> say) => figure.With<VOSource>(voice =>
    {
        voice.defaultAudioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_place");
        say(voice.voEvents);
    });

    [Asset("Managers/SoundManager")]
    static SceneObject Manager()
    {
        var o = Make.Template("SoundManager");
        var manager = o.Add<SoundManager>();
        manager.allAudioSourceSettings =
        [
            Shared(SoundGroup.World, World), Shared(SoundGroup.World_2D, World), Shared(SoundGroup.World_NPCActorEffects, World),
                Shared(SoundGroup.UI, Interface),
        ];
        manager.duckGroupConfigs = [new() { duckGroup = DuckGroup.World, volumeParameter = "WorldVolume" },
            new() { duckGroup = DuckGroup.UI, volumeParameter = "InterfaceVolume" }, new() { duckGroup = DuckGroup.Music, volumeParameter = "MusicVolume" }];
        manager.duckDuration = 0.4f;
        manager.musicVolume = 0.75f;
        manager.enableSfxSound = Load("sound_on");
        manager.buttonSounds =
        [
            new() { type = ButtonSoundType.Normal, onPress = Load("press"), onRelease = Load("release") },
            new() { type = ButtonSoundType.Back, onPress = Load("back_press"), onRelease = Load("back") },
            new() { type = ButtonSoundType.Subtle, onPress = Load("subtle_press"), onRelease = Load("subtle_release") },
            new() { type = ButtonSoundType.Switch, onPress = Load("knob_press"), onRelease = Load("knob") },
        ];
        manager.transitionSounds = [new() { type = TransitionSoundType.Normal, onShow = Load("show"), onHide = Load("hide") }];

        manager.caveReverb = o.Add<CaveReverb>();

        var layer = Make.Template("MusicLayer").With<AudioSource>(source => source.group = Mixer.MusicGroup);
        manager.layerPrefab = layer.Add<MusicLayer>();

        var coins = new Sound[12];
        for (var i = 0; i < coins.Length; i++) coins[i] = i == 0 ? Load("coin") : InterfaceSounds.Coin(i);
        o.With<CoinChime>(chime => chime.sounds = coins);
        o.With<BoostSound>(boost => boost.sound = Load("boost"));
        return o.With<Kitchen>(kitchen => kitchen.sounds =
            [.. Load("press", "release", "run_start", "music_run", "snow_slide", "jump", "land_1", "land_2", "land_3", "avalanche"), .. coins]);
    }

    static AudioSourceSettings Shared(SoundGroup group, string mixerGroup) =>
        new(group.ToString()) { soundGroup = group, audioMixerGroup = mixerGroup, use3DAttenuation = false };

    /// <summary>
    /// Cooks the sounds for the first seconds of a run in advance, in the background. Waits until the place has loaded, as some of these sounds come with it,
    /// and as loading needs the processor for itself.
    /// </summary>
    sealed class Kitchen : Component
    {
        public Sound[] sounds = [];

        bool m_isAsked;

        protected override void OnEnabled() => Location.Loaded += Ask;

        protected override void OnDisabled() => Location.Loaded -= Ask;

        void Ask() => m_isAsked = true;

        protected override void OnFrame()
        {
            if (!m_isAsked || GUIScreenManager.CurrentScreen is GUIScreen_Launcher or GUIScreen_TitleLoad) return;
            m_isAsked = false;
            Cook();
        }

        void Cook()
        {
            SoundClip?[] clips = [.. sounds.Select(sound => sound.clip), .. sounds.SelectMany(sound => sound.others)];
            Task.Run(async () =>
            {
                foreach (var clip in clips)
                    if (clip is not null) await clip.Prepare().ConfigureAwait(false);
            });
        }
    }
}
