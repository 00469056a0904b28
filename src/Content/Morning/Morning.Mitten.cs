using System.Numerics;
using static Vornhale.Gui.GUIScreen_Tutorials;

namespace Vornhale.Content;

// Whoever lets a question pass is shown what there is to choose from, and whoever looks at his name, where it goes on.
static partial class Morning
{
    static void AddMitten(SceneObject stage, GUIScreen_Tutorials screen)
    {
        GiftSigns.Add();
        var hand = Painted(stage, "Mitten", Vector3.Zero);
        hand.AddSprite("gift mitten", 0, 0, 270, 270);
        stage.With<Pointing>(pointing => (pointing.screen, pointing.hand) = (screen, hand));
    }

    /// <summary>Down at the one, then at the other, until there is an answer. It stays with the one that the player is about to choose.</summary>
    sealed class Pointing : Component
    {
        /// <summary>Seconds for each of them.</summary>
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

            // Above the mugs stand their names.
            var side = screen.CurrentState == State.ChoosingDifficulty ? -1 : 1;
            var way = Time.RealNow / Turn % 2;
            var share = MathUtils.Ease(0, 1, EaseKind.QuintInOut, MathF.Min(way % 1 * 2.5f, 1), 1);
            var place = Vector3.Lerp(At(way < 1 ? second! : first!, side), At(way < 1 ? first! : second!, side), share);
            hand.Position = place + new Vector3(0, side * (1.1f + 0.5f * MathF.Abs(MathF.Sin(Time.RealNow * 4))), -1.5f);
            hand.LocalEulerAngles = new Vector3(0, 0, side < 0 ? 180 : 0);
        }

        /// <summary>By keys one of them is always selected; the mouse has to lie on it.</summary>
        static bool IsMeant(GUIButton? answer) =>
            answer is { IsFocused: true } && (UiInput.Scheme == ControlScheme.Controller || UiInput.Hovered == answer.Object);

        /// <summary>The upper or lower end of what can be touched; of a bed, where the quilt ends.</summary>
        static Vector3 At(GUIButton answer, int side)
        {
            var box = answer.Object.Get<TouchArea>()!.LocalRect;
            var height = answer.Object.Get<Dreamer>() is null ? box.Height : 0.72f * box.Height;
            return answer.Object.TransformPoint(new Vector3(box.Centre.X, box.Y + (side > 0 ? height : 0), 0));
        }
    }
}
