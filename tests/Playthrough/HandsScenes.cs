/*
 * Feeds planned clicks and a held key to a button on the canvas and counts what arrives.
 */
namespace Vornhale.Playthrough;

public sealed class HandsScenes : SceneTest
{
    sealed class Button : Component, IUiEvents
    {
        public int clicks;

        public void OnClick() => clicks++;
    }

    [Scene]
    public void A_plan_presses_keys_and_buttons()
    {
        Canvas.MakeCamera(new SceneObject("Canvas"));
        var go = new SceneObject("Go") { Layer = Canvas.Layer };
        go.AddBox("button go", 0, 0, 400, 200);
        go[0].Add<TouchArea>();
        var button = go[0].Add<Button>();
        go[0].Name = "GoButton";

        // Three clicks but only two count, as 20 20 lies off the box; Space goes down at 1.2 for
        // 0.3, so it is up at 1.6.
        Stage.Hands.Plan("0.2 click GoButton; 0.6 click 640 360; 1 click 20 20; 1.2 hold Space 0.3");
        Stage.Step(1.3);
        Picture("button");
        Assert.Equal(2, button.clicks);
        Assert.True(Input.IsHeld(Key.Space));
        Stage.Step(0.3);
        Assert.False(Input.IsHeld(Key.Space));
    }
}
