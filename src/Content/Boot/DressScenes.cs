namespace Vornhale.Content;

/// <summary>Frost Peaks as somebody finds it who wears the suit: <c>./play --show Scenes/Dress/newyear</c>.</summary>
static class DressScenes
{
    [Asset("Scenes/Dress/newyear")]
    static SceneObject NewYear() => In(SuitManager.SuitType.NewYear);

    [Asset("Scenes/Dress/football")]
    static SceneObject Football() => In(SuitManager.SuitType.Football);

    static SceneObject In(SuitManager.SuitType suit) => Make.Template("dress").With<Dresser>(dresser => dresser.suit = suit);

    sealed class Dresser : Component
    {
        public SuitManager.SuitType suit;

        bool m_isDressed;

        protected override void OnCreated() => AssetStore.Load<SceneObject>("Scenes/Ride/Main_FrostPeaks")!.Copy(Object);

        // What he wore last is read first.
        protected override void OnFrame()
        {
            if (m_isDressed || ItemManager.Instance is not { IsLoaded: true } items || SuitManager.Instance?.Suits.Find(other => other.SuitType == suit) is not { } wanted) return;
            m_isDressed = true;
            foreach (var item in wanted.RequiredItems.Concat(wanted.OneLeastItems.Select(one => one.OneLeastItems[0]))) items.EquipItem(item);
            MissionEnvironmentModifier.Reload(suit);
        }
    }
}
