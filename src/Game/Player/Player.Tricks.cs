/*
 * Runs a trick from input to end, with m_currentTrick as the shared state: null means none is
 * running. StartTrick looks up the trick, sets its flags on the figure, spawns its modifier and
 * starts the countdown, which UpdateTrick advances from OnFrame. Timeout, a crash and disabling
 * all end in StopTrick, which reports the result, undoes the flags and modifier, and calls
 * ResetTrick.
 */
using System.Numerics;

namespace Vornhale.Game;

// Tricks: one at a time, only in the air.
public partial class Player
{
    public enum TrickDirection { Left = 0, Right = 1, Up = 2, Down = 3 }

    [Flags]
    public enum TrickDirectionMask
    {
        /// <summary>
        /// Each bit is 1 shifted by the TrickDirection value, so Down = 3 gives 8.
        /// </summary>
        Left = 1, Right = 2, Up = 4, Down = 8,
        LeftRight = 3,
        UpDown = 12,
        Any = -1,
    }

    public sealed class Trick
    {
        public TrickDirection direction;
        public float score = 50;
        public string description = "";

        /// <summary>Name of the figure's flag that is set while the trick runs.</summary>
        public string boolean = "";

        /// <summary>Seconds; 0 if the trick has no time limit.</summary>
        public float duration;
        public FloatRange trickShotDelay = new(0.4f, 0.6f);
        /// <summary>
        /// While such a trick runs, ShouldPass also lets the body through thin things it would land
        /// on.
        /// </summary>
        public bool crashOnGround;
        public bool allowGlide;
        public bool applyToAttachments;
        public bool spin;
        public Vector3 spinAxis;
        public Modifier? modifier;
        /// <summary>
        /// Instant mounts of these categories are bypassed during the trick; other mounts that are
        /// not instant are bypassed whatever their category.
        /// </summary>
        public string[] ignoreInstantMountCategories = [];
    }

    Trick? m_currentTrick;
    Modifier? m_currentTrickModifier;
    float m_currentTrickTimer;

    public bool IsPerformingTrick => m_currentTrick is not null;

    public Trick? CurrentTrick => m_currentTrick;

    void ResetTrick()
    {
        m_currentTrick = null;
        m_currentTrickModifier = null;
        m_currentTrickTimer = 0;
        if (model is not null) model.Object.LocalRotation = m_initialModelRotation;
    }

    public void StartTrick(TrickDirection direction)
    {
        // A body without an Actor passes this test.
        if (IsPerformingTrick || Actor is { InAir: false }) return;
        m_currentTrick = FindTrick(direction);
        if (m_currentTrick is { } trick)
        {
            SetTrickBools(trick, true);
            if (trick.modifier is not null) m_currentTrickModifier = Pool.Spawn(trick.modifier);
            m_currentTrickTimer = trick.duration;
            TrickStarted?.Invoke(this, trick);
        }
        // Reached even if no trick matches the direction.
        if (OrvikTutorialManager.Step != OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right) return;
        OrvikTutorialManager.Instance?.RelaseAndHideTutorialMessage();
        OrvikTutorialManager.Instance?.NextStep();
    }

    public Trick? FindTrick(TrickDirection direction)
    {
        foreach (var trick in tricks)
            if (trick.direction == direction) return trick;
        return null;
    }

    public void StopTrick(bool success)
    {
        if (m_currentTrick is not { } trick) return;
        // Raised before the reset, so listeners still see the trick as CurrentTrick.
        TrickFinished?.Invoke(this, trick, success);
        SetTrickBools(trick, false);
        if (m_currentTrickModifier.OrNull() is { } modifier) Pool.Despawn(modifier);
        ResetTrick();
    }

    /// <summary>Ends a trick that needs air below it. Called when the body touches ground or water.</summary>
    void CrashTrick()
    {
        if (!IsDisabling && m_currentTrick is { crashOnGround: true }) StopTrick(false);
    }

    void SetTrickBools(Trick trick, bool value)
    {
        SetModelBool("trick", value, trick.applyToAttachments);
        if (trick.boolean.Length > 0) SetModelBool(trick.boolean, value, trick.applyToAttachments);
    }

    void UpdateTrick()
    {
        // A trick with duration 0 stops here in each frame, so only a StopTrick call from
        // elsewhere ends it.
        if (m_currentTrick is not { } trick || m_currentTrickTimer <= 0) return;
        m_currentTrickTimer -= Time.Delta;
        if (m_currentTrickTimer <= 0)
        {
            StopTrick(true);
        }
        else if (trick.spin && model is not null)
        {
            // The spin starts fast and eases out: after a third of the duration, sin(30°) = 0.5
            // gives half a turn. It ends on a full turn, so ResetTrick causes no visible jump.
            var turned = MathF.Sin((trick.duration - m_currentTrickTimer) / trick.duration * MathF.PI / 2);
            model.Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(trick.spinAxis), turned * MathF.Tau) * m_initialModelRotation;
        }
    }
}
