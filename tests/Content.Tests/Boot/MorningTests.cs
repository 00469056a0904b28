namespace Vornhale.Content.Tests;

/// <summary>The very first start, up to the slope.</summary>
public sealed class MorningTests : GameTest
{
    public MorningTests() => AssetStore.Register(System.Reflection.Assembly.Load("Vornhale.Content"));

    static GUIScreen_Tutorials Screen => GUIScreen.Get<GUIScreen_Tutorials>()!;

    static void Open() => AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();

    void Strike(Key key)
    {
        Platform.Devices.keys[(int)key] = true;
        Frames(3);
        Platform.Devices.keys[(int)key] = false;
        Frames(3);
    }

    [Fact]
    public void Nothing_but_Return_leads_onto_the_slope()
    {
        Open();
        var seconds = 0f;
        for (; seconds < 10 && GUIScreenManager.CurrentScreen is not GUIScreen_Game; seconds += 0.5f)
        {
            Strike(Key.Return);
            Seconds(0.4f);
        }
        Assert.True(seconds < 10, $"Still at {GUIScreenManager.CurrentScreen}, {Screen.CurrentState}, {UiInput.Selected?.Name}");
    }
}
