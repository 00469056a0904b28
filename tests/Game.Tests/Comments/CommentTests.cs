/*
 * Checks when the commentator speaks and when he keeps quiet. Goat stands in for both the screens
 * and the commentator and writes down each message text, so the tests read the outcome from its
 * list. Comments made by Template are added to the manager and take part once SyncComments has
 * run; after that, spawned bodies, passing time and counted runs decide what is said.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class CommentTests : RideTest
{
    sealed class Goat : ICommentator, IScreens
    {
        public readonly List<string> said = [];

        public ICommentator? Commentator => this;

        public bool IsShowing { get; set; }

        public void UpdatePosition() { }

        public void ShowMessage(CommentMessage message, float showDuration, bool setColer, bool isInvited) => said.Add(message.text);

        public void ClearMessage() { }

        public float Show(string from) => 0;

        public float Hide() => 0;
    }

    readonly Goat m_goat = new();
    readonly CommentManager m_manager = Make<CommentManager>();

    public CommentTests() => Screens.Current = m_goat;

    /// <summary>
    /// The text is the name of the comment's type, so the list of what was said tells which comment
    /// spoke. Tuning happens before the manager gets to see it.
    /// </summary>
    T Template<T>(Action<T>? tune = null) where T : Comment, new()
    {
        var comment = SceneObject.NewTemplate(typeof(T).Name).Add<T>();
        comment.messageChains = [new() { messages = [new() { text = typeof(T).Name }] }];
        tune?.Invoke(comment);
        m_manager.commonComments.Add(comment);
        return comment;
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Who_is_bored_in_a_pause_does_not_wait_for_its_end(bool speaksInPause)
    {
        // Equal bounds fix the delay at 1 second. The checks at 0.9 and 1.1 seconds lie on both
        // sides of it while scaled time stands still, so only a bag that speaks in the pause may
        // finish.
        var bag = Make<SpeechBag>();
        (bag.minDelayTime, bag.maxDelayTime, bag.speaksInPause) = (1, 1, speaksInPause);
        Time.Scale = 0;
        bag.Speak(0);
        Seconds(0.9f);
        Assert.True(bag.IsSpeaking);
        Seconds(0.2f);
        Assert.Equal(!speaksInPause, bag.IsSpeaking);
    }

    [Fact]
    public void A_remark_rests_for_as_many_runs_as_were_drawn_and_waits_while_he_speaks()
    {
        Template<Comment_Die>(c => c.minRunsForReplay = c.maxRunsForReplay = 3);
        var dead = Template<Player_Dead, Actor_Skier>("dead");
        m_manager.SyncComments();
        // Syncing twice must not make the remark speak twice, which the first count of 1 below
        // confirms.
        m_manager.SyncComments();
        m_goat.IsShowing = true;
        Spawn(dead);
        m_goat.IsShowing = false;
        Assert.Empty(m_goat.said);

        // The remark swallowed while he was speaking did not use up its rest, so run 0 is heard.
        // Runs 1 and 2 are silent, and run 3 speaks again, three increments later.
        var heard = new List<int>();
        for (var run = 0; run < 5; run++)
        {
            Frames(1);
            Become(dead);
            heard.Add(m_goat.said.Count);
            m_manager.IncrementRuns();
        }
        Assert.Equal([1, 1, 1, 2, 2], heard);
    }

    [Fact]
    public void Nobody_learns_to_jump_from_animals()
    {
        Ground(_ => 0);
        Template<Comment_TapToJump>(c => c.showAfterTime = 2);
        m_manager.SyncComments();
        Spawn(Skier());
        Frames(4);
        Tell<Mission>(nameof(Mission.MissionStarted), (object?)null);
        // The beast lifts after 1 second, before the 2 seconds are up. The hint still comes by 2.5
        // seconds, so its jump is not taken for the player's.
        var beast = Pool.Spawn(Skier("beast").Object)!.Get<Actor_Skier>()!;
        Seconds(1);
        beast.LiftInput = 1;
        Seconds(1.5f);
        Assert.Equal(["Comment_TapToJump"], m_goat.said);
    }

    [Fact]
    public void A_bag_never_repeats_itself_at_once()
    {
        var bag = SceneObject.NewTemplate("bag").Add<CommentMessageBag>();
        bag.chains = [.. "abcde".Select(letter => new CommentMessageBag.MessageChain { messages = [new() { text = letter.ToString() }] })];
        // Free draws from five letters would get through 30 rounds without a repeat only about
        // once in 650 tries.
        for (var i = 0; i < 30; i++) bag.Speak(false);
        Assert.DoesNotContain(m_goat.said.Zip(m_goat.said.Skip(1)), pair => pair.First == pair.Second);
    }
}
