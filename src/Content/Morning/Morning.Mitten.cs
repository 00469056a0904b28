using System.Numerics;
using static Vornhale.Gui.GUIScreen_Tutorials;

namespace Vornhale.Content;

// A mitten that helps players who hesitate. If a question stays unanswered, it shows what there is to choose from. If they only look at their name, it shows
// how to go on.
static partial class Morning
{
    static void AddMitten(SceneObject stage, GUIScreen_Tutorials screen)
    {
        GiftSigns.Add();
        var hand = Painted(stage, "Mitten", Vector3.Zero);
        hand.AddSprite("gift mitten", 0, 0, 270, 270);
        stage.With<Pointing>(pointing => (pointing.screen, pointing.hand) = (screen, hand));
    }

    /// <summary>The mitten points at one answer, then at the other, until one is given. It stays at the answer that the player is about to choose.</summary>
    sealed class Pointing : Component
    {
        /// <summary>Seconds for which the mitten points at each answer.</summary>
        const float Turn = 1.6f;

        public GUIScreen_Tutorials screen = null!;
        public SceneObject hand = null!;

        protected override void OnFrame()
        {
            var (first, second) = screen.CurrentState switch
            {
                State.ChoosingCostume => (screen.maleButton, screen.femaleButton),
                State.ChoosingEquipment => (screen.skisButton, screen.snowboardButton),
                State.ChoosingDifficulty => (screen.easyButton, screen.hardButton),
                State.PlayName when IsMeant(screen.maleButton) => (screen.maleButton, screen.maleButton),
                State.PlayName when IsMeant(screen.femaleButton) => (screen.femaleButton, screen.femaleButton),
                State.PlayName => (screen.SureEditName, screen.SureEditName),
                _ => (null, null),
            };
            if (IsMeant(first)) second = first;
            else if (IsMeant(second)) first = second;
            hand.SetActive(screen.IsHesitating && first is not null && second is not null);
            if (!hand.IsActive) return;

            // The names are above the mugs, so the mitten points from below.
            var side = screen.CurrentState == State.ChoosingDifficulty ? -1 : 1;
            var way = Time.RealNow / Turn % 2;
            var share = MathUtils.Ease(0, 1, EaseKind.QuintInOut, MathF.Min(way % 1 * 2.5f, 1), 1);
            var place = Vector3.Lerp(At(way < 1 ? second! : first!, side), At(way < 1 ? first! : second!, side), share);
            hand.Position = place + new Vector3(0, side * (1.1f + 0.5f * MathF.Abs(MathF.Sin(Time.RealNow * 4))), -1.5f);
            hand.LocalEulerAngles = new Vector3(0, 0, side < 0 ? 180 : 0);
        }

        /// <summary>
        /// Whether the player is about to choose this answer. With keys, one answer is always selected; with the mouse, the pointer has to be on it.
        /// </summary>
        static bool IsMeant(GUIButton? answer) =>
            answer is { IsFocused: true } && (UiInput.Scheme == ControlScheme.Controller || UiInput.Hovered == answer.Object);

        /// <summary>The upper or lower end of the area that can be clicked. For a bed, the upper end is that of the quilt.</summary>
        static Vector3 At(GUIButton answer, int side)
        {
            var box = answer.Object.Get<TouchArea>()!.LocalRect;
            var height = answer.Object.Get<Dreamer>() is null ? box.Height : 0.72f * box.Height;
            return answer.Object.TransformPoint(new Vector3(box.Centre.X, box.Y + (side > 0 ? height : 0), 0));
        }
    }
}
