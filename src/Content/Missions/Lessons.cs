using System.Numerics;

namespace Vornhale.Content;

/// <summary>Lessons for new players: when the slopes for them are laid, and the eagle that comes for the last lesson.</summary>
static class Lessons
{
    /// <summary>Names of the slopes for the first lessons. Once players have learnt to flip, slopes with these names are left out.</summary>
    public const string Flip = "first flip", Trick = "first trick", Rocks = "first rocks";

    [Asset("Managers/Lessons")]
    static SceneObject Manager() => Make.Template("Lessons").With<OrvikTutorialManager>().With<FirstSlope>().Child("left out", Vector3.Zero, o =>
    {
        o.With<Modifier_TerrainChunk>(without => (without.chunkCategories, without.occurancesMultiplier) = ([Flip, Trick, Rocks], 0));
        o.SetActive(false);
    });

    /// <summary>
    /// Decides, before each course is laid, whether it gets the slopes for the first lessons. Also sends an eagle for the last lesson, as eagles live on
    /// another mountain.
    /// </summary>
    sealed class FirstSlope : Component
    {
        const float EagleAt = 400, EagleHeight = 3, Ahead = 76;

        bool m_isEagleDue;

        static bool IsFlipOpen => OrvikTutorialManager.Step < OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_RotateDone;

        protected override void OnCreated()
        {
            Location.Loaded += Choose;
            Mission.Stopped += Choose;
            Mission.PlayerSpawned += OnPlayerSpawned;
        }

        protected override void OnDestroyed()
        {
            Location.Loaded -= Choose;
            Mission.Stopped -= Choose;
            Mission.PlayerSpawned -= OnPlayerSpawned;
        }

        // In a match, newcomers ride the same course as the others, which has none of these slopes.
        void Choose() => Object.Children[0].SetActive(!IsFlipOpen || Mission.Instance is { IsMultiplayer: true });

        // Called once a run, as it begins.
        void OnPlayerSpawned(Player player)
        {
            if (Mission.Instance is { CurrentDistance: 0 }) m_isEagleDue = Mission.OverallRunCount > 0;
        }

        /// <summary>The eagle sets off as he comes near, just beyond the edge of the screen.</summary>
        protected override void OnFrame()
        {
            if (!m_isEagleDue || Player.Instance is not { } player || Mission.Instance is not { } run) return;
            var x = player.Object.Position.X + Ahead;
            if (x < run.StartPos.X + EagleAt) return;

            // No lesson is given while the gauge of a booster or a mount is on screen. The eagle comes as soon as the gauge has gone.
            var isLessonOpen = OrvikTutorialManager.Step == OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLE;
            if (isLessonOpen && Screens.Current.IsBoosterShown) return;
            m_isEagleDue = false;
            if (!isLessonOpen || OrvikTutorialManager.Instance?.ifShowOrvikTutorial() != true) return;
            if (AssetStore.Load<SceneObject>("Creatures/eagle_low") is { } eagle && PhysicsManager.Instance?.GetGroundHeight(x, out var ground) == true)
                Pool.Spawn(eagle, new Vector3(x, ground + EagleHeight, 0), Quaternion.Identity);
        }
    }
}
