namespace Vornhale.Gui.Tests;

public sealed class CommentatorTests : GameTest
{
    readonly GUIScreenManager m_screens;

    public CommentatorTests()
    {
        Canvas.MakeCamera(new SceneObject("Canvas"));
        Make<SaveGameManager>();
        m_screens = Make<GUIScreenManager>();
    }

    [Fact]
    public void Lines_wait_for_each_other_and_on_the_result_only_the_screen_itself_lets_him_speak()
    {
        var piece = MakeCommentator();
        piece.messageShowDuration = 1;
        foreach (var line in new[] { "one", "two", "three" }) Say(line);
        var heard = new List<string>();
        for (var i = 0; i < 4 * 60; i++)
        {
            if (piece.IsShowing && (heard.Count == 0 || heard[^1] != piece.messageText!.text)) heard.Add(piece.messageText!.text);
            Frames(1);
        }
        Assert.Equal(["one", "two", "three"], heard);
        Assert.False(piece.IsShowing);

        var result = new SceneObject("Result", m_screens.Object).Add<GUIScreen_GameOver>();
        Frames(1);
        result.OnOpening();
        Say("unasked");
        Assert.False(piece.IsShowing);
        Say("asked", isInvited: true);
        Assert.True(piece.IsShowing);

        void Say(string line, bool isInvited = false) => piece.ShowMessage(new() { text = line, expression = CommentExpression.None }, 0, false, isInvited);
    }

    [Fact]
    public void A_short_line_goes_once_it_has_been_read_and_a_long_one_stays_no_longer_than_usual()
    {
        var piece = MakeCommentator();
        Assert.InRange(SecondsOf("Ouch."), 0.8f, 1.3f);
        Assert.InRange(SecondsOf(new string('x', 400)), 2.9f, 3.1f);

        float SecondsOf(string line)
        {
            piece.ShowMessage(new() { text = line, expression = CommentExpression.None }, 0, false);
            var frames = 0;
            for (; piece.IsShowing && frames < 600; frames++) Frames(1);
            return frames / 60f;
        }
    }

    GUIPiece_Commentator MakeCommentator()
    {
        var o = new SceneObject("Commentator", m_screens.Object);
        o.SetActive(false);
        var piece = o.Add<GUIPiece_Commentator>();
        piece.messageText = o.AddLabel("", 60);
        piece.speechBubbleRoot = o.AddGroup("Bubble").Object;
        o.SetActive(true);
        Frames(2);
        return piece;
    }
}
