using System.Numerics;

namespace Vornhale.Content;

// Where newcomers learn to fly: the first slope is laid for them, and is gone as soon as they have turned over.
static partial class FrostPeaks
{
    const string FlipPiece = "first flip", TrickPiece = "first trick", RockPiece = "first rocks";

    /// <summary>Whoever taps on it, and whoever touches nothing, is high enough after five seconds, with time to turn and to land.</summary>
    static Slope FirstFlip() => new Slope(FlipPiece).With(s => s.preventSpawning = true)
        .To(60, -36, -0.7f).To(30, -10, 0).Lip(16, 4, 0.5f, -1.5f).To(26, -40, -1.2f).End(60, -50).CoinsOver(106)
        .Then(FirstTrick());

    /// <summary>Without a ramp, but with room.</summary>
    static Slope FirstTrick() => new Slope(TrickPiece).With(s => s.preventSpawning = true)
        .To(90, -50, -0.6f).To(26, -13, -0.45f).Lip(12, -4, -0.3f, -2).To(20, -28, -0.9f).To(50, -34, -0.5f).End(80, -36).PutOneOf(252, "Props/rock")
        .Then(FirstRocks());

    /// <summary>What one jumps for, with room between: whoever does nothing gets no further.</summary>
    static Slope FirstRocks() => new Slope(RockPiece).With(s => s.preventSpawning = true)
        .To(60, -30, -0.45f).To(80, -34, -0.4f).End(60, -24).PutOneOf(70, "Props/rock").PutOneOf(160, "Props/fence");

    [Asset("Managers/Lessons")]
    static SceneObject Lessons() => Make.Template("Lessons").With<OrvikTutorialManager>().With<FirstSlope>().Child("left out", Vector3.Zero, o =>
    {
        o.With<Modifier_TerrainChunk>(without => (without.chunkCategories, without.occurancesMultiplier) = ([FlipPiece, TrickPiece, RockPiece], 0));
        o.SetActive(false);
    });

    /// <summary>Decides before each course is laid, and sends an eagle for the last lesson: its home is another mountain.</summary>
    sealed class FirstSlope : Component
    {
        const float EagleAt = 400, EagleHeight = 3, Ahead = 76;

        bool m_isEagleDue;

        static bool IsFlipOpen => OrvikTutorialManager.Step < OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_RotateDone;

        protected override void OnCreated()
        {
            Game.Location.Loaded += Choose;
            Game.Mission.Stopped += Choose;
            Game.Mission.PlayerSpawned += OnPlayerSpawned;
        }

        protected override void OnDestroyed()
        {
            Game.Location.Loaded -= Choose;
            Game.Mission.Stopped -= Choose;
            Game.Mission.PlayerSpawned -= OnPlayerSpawned;
        }

        void Choose() => Object.Children[0].SetActive(!IsFlipOpen);

        // Each run begins with one rider, and goes on with many.
        void OnPlayerSpawned(Player player)
        {
            if (Game.Mission.Instance is { CurrentDistance: 0 }) m_isEagleDue = Game.Mission.OverallRunCount > 0;
        }

        /// <summary>It sets off as he comes near, just beyond the edge of the picture.</summary>
        protected override void OnFrame()
        {
            if (!m_isEagleDue || Player.Instance is not { } player || Game.Mission.Instance is not { } run) return;
            var x = player.Object.Position.X + Ahead;
            if (x < run.StartPos.X + EagleAt) return;
            m_isEagleDue = false;
            if (OrvikTutorialManager.Step != OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLE
                || OrvikTutorialManager.Instance?.ifShowOrvikTutorial() != true) return;
            if (AssetStore.Load<SceneObject>("Creatures/eagle_low") is { } eagle && PhysicsManager.Instance?.GetGroundHeight(x, out var ground) == true)
                Pool.Spawn(eagle, new Vector3(x, ground + EagleHeight, 0), Quaternion.Identity);
        }
    }
}
