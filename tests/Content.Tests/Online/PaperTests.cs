namespace Vornhale.Content.Tests;

/// <summary>The newspaper that comes with the game. Some clippings only appear after months, so nobody would notice a mistake in them until then.</summary>
public sealed class PaperTests : GameTest
{
    [Fact]
    public void Every_monday_of_a_year_brings_a_clipping_whose_picture_and_link_work()
    {
        OpenGame();
        var monday = new DateTime(2027, 1, 4);
        Time.Clock = () => monday;
        for (; monday.Year == 2027; monday = monday.AddDays(7))
        {
            var row = (Dictionary<string, object?>)AlmanacOfTheGame.News[^1]!;
            var item = new OnlineNewsItem(row);
            Assert.Equal((true, monday.AddHours(10)), (item.IsValid, HashtableUtils.GetDate(row, "posted_date")));
            Assert.True(AssetStore.Load<Texture>("Common/Textures/" + item.ImageResourceName) is not null, $"{item.Id} has no picture.");
            Assert.True(row.ContainsKey("link_url") == item.Link is not null, $"The link of {item.Id} leads nowhere.");
        }
    }
}
