/*
 * Checks how MatchNames.Write fits a name to a label of fixed width: an ordinary name stays whole,
 * a very wide one is cut while its letters are still above 0.6 of their size.
 */
namespace Vornhale.Gui.Tests;

public sealed class MatchNamesTests : GameTest
{
    /// <summary>On the plate of a seat, as wide as in the lobby.</summary>
    [Theory]
    [InlineData("Wilhelmina", "Wilhelmina")]
    [InlineData("WWWWWWWWWWWWWWWWWWWWWWWW", "WWWW")]
    public void Names_of_wide_letters_lose_their_end_before_they_are_too_small_to_read(string name, string begins)
    {
        var label = new SceneObject("name").Add<Label>();
        (label.size, label.overflow, label.width, label.height) = (68, LabelOverflow.Shrink, 290, 90);
        MatchNames.Write(label, name, isLocal: false);
        Assert.StartsWith(begins, label.text);
        // Ten letters must stay whole and twenty-four must end in an ellipsis; 20 merely tells the
        // two rows apart.
        Assert.Equal(name.Length > 20, label.text.EndsWith('…'));
        Assert.True(label.ShrunkTo > 0.6f);
    }
}
