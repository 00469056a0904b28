/*
 * Checks the title as it goes from its covered to its normal model, hides, and is covered again
 * after a longer rest.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class TitleTests : GameTest
{
    [Fact]
    public void The_name_is_uncovered_once_and_then_left_alone_for_a_while()
    {
        var template = SceneObject.NewTemplate("Title");
        var title = template.Add<Title>();
        SceneObject Part(string name) => new(name, template);
        (title.pivot, title.normalModel, title.coveredModel, title.revealEffects) = (Part("pivot"), Part("normal"), Part("covered"), Part("burst"));
        // The test goes on with an activated copy of the template, and Looks reads that copy too
        // because it shares the variable.
        title = template.Copy().Get<Title>()!;
        title.Object.SetActive(true);

        Title.Show(true);
        Assert.Equal((true, false), Looks());
        Seconds(1.9f);
        Assert.Equal((true, false), Looks());
        // The change therefore falls between 1.9 and 2.2 seconds after showing.
        Seconds(0.3f);
        Assert.Equal((false, true), Looks());
        Assert.True(title.revealEffects!.IsActive);

        Title.Hide();
        Seconds(0.6f);
        // Hiding shrinks the pivot; the models' active flags are not what tells.
        Assert.True(title.pivot!.LocalScale.X < 0.01f);
        Title.Show(false);
        Assert.Equal((false, true), Looks());
        Title.Hide();
        Seconds(21);
        Title.Show(true);
        Assert.Equal((true, false), Looks());

        (bool Covered, bool Normal) Looks() => (title.coveredModel!.IsActive, title.normalModel!.IsActive);
    }
}
