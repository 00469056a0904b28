/*
 * Checks when the commentator speaks, for how long, and how his text breaks into lines.
 * MakeCommentator builds the speech bubble by hand under the screen manager; the tests hand lines
 * to ShowMessage and read the bubble back, stepping frame by frame where time matters. Times are
 * counted at 60 frames to the second.
 */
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
            // A line counts as heard only while the bubble is fully opaque, and just once while it
            // stays the same, so the list gives the order of the lines that could be read.
            var canBeRead = piece.speechBubbleRoot!.Get<Widget>()!.Alpha == 1;
            if (canBeRead && (heard.Count == 0 || heard[^1] != piece.messageText!.text)) heard.Add(piece.messageText!.text);
            Frames(1);
        }
        Assert.Equal(["one", "two", "three"], heard);
        Assert.False(piece.IsShowing);

        var result = new SceneObject("Result", m_screens.Object).Add<GUIScreen_GameOver>();
        Frames(1);
        // Called by hand because the screen is not opened through the manager here. After it only
        // a line flagged as invited gets through.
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
            // The limit of 600 frames, ten seconds, ends the loop for a bubble that does not
            // close; the range check then fails.
            for (; piece.IsShowing && frames < 600; frames++) Frames(1);
            return frames / 60f;
        }
    }

    [Theory]
    [InlineData("Parked since 1971. Nobody will mind.", "Nobody will mind.")]
    [InlineData("The horses scribbled enthusiastically.", "scribbled enthusiastically.")]
    [InlineData("Alone\nby intention.", "by intention.")]
    [InlineData("My tea is leaving.", "My tea is leaving.")]
    public void No_last_word_stands_alone(string line, string last)
    {
        var piece = MakeCommentator();
        piece.ShowMessage(new() { text = line, expression = CommentExpression.None }, 0, false);
        // start is where the last line has to begin: in the first case 36 - 17 = 19, so positions
        // 36 and 20 share a height while 18 lies on the line above. With 0 the whole text stands
        // on one line.
        var (text, start) = (piece.messageText!, line.Length - last.Length);
        Assert.InRange(text.LineCount, 1, 2);

        // A caret before the first letter of a line still stands at the end of the one above.
        Assert.Equal(text.PlaceOf(line.Length).Y, text.PlaceOf(start + 1).Y);
        if (start > 0) Assert.NotEqual(text.PlaceOf(line.Length).Y, text.PlaceOf(start - 1).Y);
    }

    GUIPiece_Commentator MakeCommentator()
    {
        var o = new SceneObject("Commentator", m_screens.Object);
        // Inactive until the fields are filled, so the piece starts with its label and bubble in
        // place.
        o.SetActive(false);
        var piece = o.Add<GUIPiece_Commentator>();
        piece.messageText = o.AddLabel("", 60);
        piece.messageText.wrapWidth = 900;
        piece.speechBubbleRoot = o.AddGroup("Bubble").Object;
        piece.bubbleBackground = o.AddBox("", 0, 0, 800, 190);
        o.SetActive(true);
        Frames(2);
        return piece;
    }
}
