namespace Vornhale.Game;

/// <summary>A link to a mountain on the map, or to an item on the shop's stage. If both have the same name, it leads to the mountain.</summary>
public sealed class DeepLink_Shop : DeepLink
{
    public const string Protocol = "shop://";

    readonly Item? m_item;
    readonly Mission? m_mission;

    public DeepLink_Shop(string url) : base(url)
    {
        var name = url[Protocol.Length..];
        m_item = ItemManager.Instance?.GetItem(name);
        m_mission = MissionManager.Instance?.mainMissions.Find(mission => mission.Name == name);
    }

    public override string Text => "TITLE_SHOP";

    public override bool IsValid => m_item is not null || m_mission is not null;

    public override void Open()
    {
        if (m_mission is not null) Screens.Current.ShowMission(m_mission);
        else if (m_item is not null) Screens.Current.ShowItem(m_item);
    }

    public static string GenerateURL(Item item) => Protocol + item.Name;
}
