namespace Vornhale.Content;

/// <summary>A mountain as it looks to a player who wears a certain suit: <c>./play --show Scenes/Dress/newyear/Moon</c>.</summary>
static class DressScenes
{
    [AssetForEach("Scenes/Dress/newyear/", new[] { "Missions/Main_" })]
    static SceneObject NewYear(string place) => In(place, SuitManager.SuitType.NewYear);

    [AssetForEach("Scenes/Dress/football/", new[] { "Missions/Main_" })]
    static SceneObject Football(string place) => In(place, SuitManager.SuitType.Football);

    static SceneObject In(string place, SuitManager.SuitType suit) => Make.Template("dress")
        .With<Dresser>(dresser => (dresser.place, dresser.suit) = (place, suit));

    sealed class Dresser : Component
    {
        public string place = "";
        public SuitManager.SuitType suit;

        bool m_isDressed;

        protected override void OnCreated() => AssetStore.Load<SceneObject>("Scenes/Ride/Main_" + place)!.Copy(Object);

        // Waits until the items that the player wore last have been read.
        protected override void OnFrame()
        {
            if (m_isDressed || ItemManager.Instance is not { IsLoaded: true } items
                || SuitManager.Instance?.Suits.Find(other => other.SuitType == suit) is not { } wanted) return;
            m_isDressed = true;
            foreach (var item in wanted.RequiredItems.Concat(wanted.OneLeastItems.Select(one => one.OneLeastItems[0]))) items.EquipItem(item);
            MissionEnvironmentModifier.Reload(suit);
        }
    }
}
