using System.Numerics;

namespace Vornhale.Content;

/// <summary>The rider asleep beside the start, before a run. He stirs when an animal passes, and is gone as soon as he rides.</summary>
static class Sleeper
{
    [Asset("Course/sleeper")]
    static SceneObject Build()
    {
        var sleeper = Make.Template("sleeper", Layers.Trigger_Actor).Circle(3, isTrigger: true, at: new(0, 1));
        var rider = AddFigure(sleeper, "rider", new Vector3(0.1f, -0.03f, 0) * DrawnSize.Figure, Worn.Rider);
        rider.initialBooleans = [new() { name = Bed.Asleep, value = true }];
        rider.initialEvents = [new() { name = Stance.OnFoot }];

        // The snores are small enough to rise beside the name of the game.
        var breath = Snores.Add(sleeper, new(-2.8f, 3.6f, -3));
        breath.Object.LocalScale = new(0.8f);
        var snore = breath.Object.Get<SoundEffect>()!;
        snore.volume = 0.35f;

        // Animals that pass may make a remark.
        sleeper.With<VOTrigger>(pass => pass.voEvent = VOEvent.TitleChatter);
        return sleeper.With<SleepingTrigger>(sleep => (sleep.model, sleep.stirAnimationBool, sleep.stirDuration, sleep.particles, sleep.sounds) =
            (rider, Bed.Stirring, 0.7f, [breath], [snore])).With<OneOfHim>(one => (one.rider, one.snores) = (rider, breath.Object));
    }

    /// <summary>Adds his bed to the yard. It stays there, empty, when he sets out, unless he rides in it.</summary>
    public static void AddBed(SceneObject place) =>
        place.With<HisBed>(his => his.bed = AddFigure(place, "bed", Vector3.Zero, Worn.ModelOf("Figures/bed")).Object);

    /// <summary>Whether it is the first morning: players have not met him yet, and two other beds stand here.</summary>
    static bool IsFirstMorning => MorningScene.IsThere || !GUIScreen_Tutorials.HasShownIntro;

    /// <summary>Hides the bed on the first morning, and when he rides in it.</summary>
    sealed class HisBed : Component
    {
        public SceneObject bed = null!;

        bool m_hasSetOut;

        protected override void OnEnabled()
        {
            m_hasSetOut = false;
            Mission.PlayerSpawned += OnPlayerSpawned;
        }

        protected override void OnDisabled() => Mission.PlayerSpawned -= OnPlayerSpawned;

        void OnPlayerSpawned(Player player)
        {
            m_hasSetOut = true;
            if (player.Category == Bed.Name) bed.SetActive(false);
        }

        protected override void OnAfterFrame()
        {
            if (!m_hasSetOut) bed.SetActive(!IsFirstMorning);
        }
    }

    /// <summary>
    /// Hides him on the first morning, and while he is elsewhere: on his way downhill, in his cabin, on a page that covers the mountain, or on the heap of snow
    /// where his stars are counted.
    /// </summary>
    sealed class OneOfHim : Component
    {
        public SceneObject snores = null!;
        public ModelRenderer rider = null!;

        // Checked at the very end of the frame, so that he is never seen both here and on the mount he sets out on.
        protected override void OnAfterFrame()
        {
            var isElsewhere = GUIScreen.Get<GUIScreen_Hub>() is { IsOpen: true } || GUIScreen.Get<GUIScreen_Rank>() is { IsOpen: true }
                || (GUIScreen_Launcher.LauncherDone && MainCamera.Instance is { IsDrawingEnabled: false }) || Player.Instance is not null || IsFirstMorning;
            rider.Object.SetActive(!isElsewhere);
            snores.SetActive(!isElsewhere);

            // He does not snore while he sits up. Once he lies down, the letters start from the beginning, and so does the sawing.
            var isAsleep = !rider.GetBool(Bed.Stirring);
            if (!isAsleep) snores.Get<ClipPlayer>()!.Play();
            for (var i = 0; i < snores.ChildCount; i++) snores[i].SetActive(isAsleep);
        }
    }

    static ModelRenderer AddFigure(SceneObject place, string name, Vector3 at, Model model)
    {
        var figure = place.Node(name, at).Add<ModelRenderer>();
        (figure.model, figure.scale) = (model, DrawnSize.Figure);
        return figure;
    }
}
