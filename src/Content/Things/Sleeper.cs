using System.Numerics;

namespace Vornhale.Content;

/// <summary>The rider asleep beside the start, before a run. He stirs when an animal passes, and is gone as soon as he rides.</summary>
static class Sleeper
{
    [Asset("Course/sleeper")]
    static SceneObject Build()
    {
        var sleeper = Make.Template("sleeper", Layers.Trigger_Actor).Circle(3, isTrigger: true, at: new(0, 1));
        var bed = AddFigure(sleeper, "bed", Vector3.Zero, Worn.ModelOf("Figures/bed"));
        var rider = AddFigure(sleeper, "rider", new Vector3(0.1f, -0.03f, 0) * DrawnSize.Figure, Worn.Rider);
        rider.initialBooleans = [new() { name = Bed.Asleep, value = true }];
        rider.initialEvents = [new() { name = Stance.OnFoot }];

        // Small enough to rise beside the name of the game.
        var breath = Snores.Add(sleeper, new(-2.8f, 3.6f, -3));
        breath.Object.LocalScale = new(0.8f);
        var snore = breath.Object.Get<SoundEffect>()!;
        snore.volume = 0.35f;

        // Who passes may remark on it.
        sleeper.With<VOTrigger>(pass => pass.voEvent = VOEvent.TitleChatter);
        return sleeper.With<SleepingTrigger>(sleep => (sleep.model, sleep.stirAnimationBool, sleep.stirDuration, sleep.particles, sleep.sounds) =
            (rider, Bed.Stirring, 0.7f, [breath], [snore])).With<OneOfHim>(one => (one.bed, one.rider, one.snores) = (bed.Object, rider, breath.Object));
    }

    /// <summary>While he sits in his cabin, stands on a page, or on the heap of snow where his stars are counted, he is not out here, and before the first ride
    /// nobody knows yet who he is.</summary>
    sealed class OneOfHim : Component
    {
        public SceneObject bed = null!, snores = null!;
        public ModelRenderer rider = null!;

        // Last of all, so that not a single picture shows him both here and on what he sets out on.
        protected override void OnAfterFrame()
        {
            var isNew = MorningScene.IsThere || !GUIScreen_Tutorials.HasShownIntro;
            if (bed.ActiveSelf == isNew) bed.SetActive(!isNew);
            var isElsewhere = GUIScreen.Get<GUIScreen_Hub>() is { IsOpen: true } || GUIScreen.Get<GUIScreen_Rank>() is { IsOpen: true }
                || (GUIScreen_Launcher.LauncherDone && MainCamera.Instance is { IsDrawingEnabled: false }) || Player.Instance is not null || isNew;
            rider.Object.SetActive(!isElsewhere);
            snores.SetActive(!isElsewhere);

            // Whoever sits up does not snore.
            var isAsleep = !rider.GetBool(Bed.Stirring);
            for (var i = 0; i < snores.ChildCount; i++) snores[i].SetActive(isAsleep);
        }
    }

    static ModelRenderer AddFigure(SceneObject sleeper, string name, Vector3 at, Model model)
    {
        var figure = sleeper.Node(name, at).Add<ModelRenderer>();
        (figure.model, figure.scale) = (model, DrawnSize.Figure);
        return figure;
    }
}
