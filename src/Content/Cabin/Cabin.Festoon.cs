using System.Numerics;

namespace Vornhale.Content;

// Some suits decorate the whole mountain while the player wears them. Then the house is decorated to match.
static partial class Cabin
{
    static void AddFestoon(SceneObject hub, SceneObject front)
    {
        var (newYear, football) = (front.Node("newyear", Vector3.Zero), front.Node("football", Vector3.Zero));
        foreach (var side in Sides)
        {
            // The decorations follow the edge of the roof, so that the sign at the door can be read.
            Vector3 eave = new(side * 8.6f, 3.75f, -1.5f), ridge = new(0, Ridge, -1.5f);
            newYear.Garland(eave, ridge, 8, sag: 0.2f);
            football.Part("scarves", Vector3.Zero, m =>
            {
                for (var i = 1; i < 8; i++) Dressed.Scarf(m, Vector3.Lerp(eave, ridge, i / 8f), i < 5 ? 2 : 3, 0.72f);
            });
        }
        foreach (var lanterns in newYear.Children) lanterns.SetActive(true);
        hub.With<Festoon>(house => house.kinds = [null, newYear, football]);
    }

    sealed class Festoon : Component
    {
        /// <summary>The decorations for each way to dress a place: plain, for the new year, for a football match.</summary>
        public SceneObject?[] kinds = [];

        protected override void OnEnabled()
        {
            Location.Loaded += Show;
            Show();
        }

        protected override void OnDisabled() => Location.Loaded -= Show;

        void Show()
        {
            var worn = MissionEnvironmentModifier.SwitchSuitType(SuitManager.Instance?.GetPackageSuit() ?? SuitManager.SuitType.None);
            for (var i = 0; i < kinds.Length; i++) kinds[i]?.SetActive(i == worn);
        }
    }
}
