/*
 * Checks the life of scene objects and components: creation, copying, enabling, destruction,
 * messages, routines and world poses. Most tests build small trees, often as templates, and
 * compare the order in which hooks wrote into one shared static log. Frames have to be advanced
 * for starts, delayed calls and the end of destroyed objects to take effect.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Engine.Tests;

public sealed class SceneTests : EngineTest
{
    /// <summary>
    /// Static so that the nested components can reach it. xUnit makes a new instance for each test,
    /// and the constructor then begins an empty log.
    /// </summary>
    static List<string> s_log = [];

    /// <summary>
    /// Early comes first and Late last; Middle is not listed, and is expected between them.
    /// </summary>
    public SceneTests() : base(new RuntimeOptions { ScriptOrder = new Dictionary<Type, int> { [typeof(Late)] = 5, [typeof(Early)] = -5 } }) => s_log = [];

    class Writer : Component
    {
        public string word = "";
        public SceneObject? partner;
        public Writer? other;
        public int[] numbers = [];
        public List<Writer> friends = [];
        public Settings settings = new();
        public Mesh? mesh;

        public event Action? Heard;

        /// <summary>
        /// An event without handlers is null, which counts as 0.
        /// </summary>
        public int Listeners => Heard?.GetInvocationList().Length ?? 0;

        protected override void OnCreated() => s_log.Add(word + " created");

        protected override void OnEnabled() => s_log.Add(word + " enabled");

        protected override void OnStarted() => s_log.Add(word + " started");

        protected override void OnDisabled() => s_log.Add(word + " disabled");

        protected override void OnDestroyed() => s_log.Add(word + " destroyed");

        /// <summary>
        /// An ordinary private method, not an override: only a message sent by its name reaches it.
        /// </summary>
        void OnDespawn() => s_log.Add(word + " despawned");

        void Take(int value) => s_log.Add(word + " " + value);
    }

    sealed class Settings
    {
        public float speed = 1;
        public SceneObject? node;
    }

    class Early : Component
    {
        /// <summary>
        /// Late inherits this hook, and the runtime type makes it log its own name.
        /// </summary>
        protected override void OnFrame() => s_log.Add(GetType().Name);
    }

    sealed class Late : Early;

    sealed class Middle : Component
    {
        protected override void OnFrame() => s_log.Add("Middle");
    }

    /// <summary>Puts a thing of its own into the tree, as figures do with their parts.</summary>
    sealed class Grower : Component
    {
        /// <summary>
        /// Copies a template into its own object while that is being created, which tests hooks
        /// that change the tree they run in.
        /// </summary>
        protected override void OnCreated() => Make("grown", template: true).Object.Copy(Object);
    }

    static Writer Make(string word, SceneObject? parent = null, bool template = false)
    {
        var o = template ? SceneObject.NewTemplate(word) : new SceneObject(word, parent);
        if (template && parent is not null) o.SetParent(parent);
        var writer = o.Add<Writer>();
        // Set only after Add, so hooks that run during Add would log an empty word. Tests that
        // need the name copy a template, which carries the word along.
        writer.word = word;
        return writer;
    }

    [Fact]
    public void What_is_prepared_rests_until_it_is_used_and_so_does_all_that_it_grows()
    {
        var template = SceneObject.NewTemplate("grower");
        template.Add<Grower>();
        var copy = template.Copy(new SceneObject("pool"), active: false);
        // Creates without enabling. What Grower adds meanwhile must wait as well, so "grown
        // enabled" appears only after activation.
        copy.Prepare();
        Assert.Equal(["grown created"], s_log);
        copy.SetActive(true);
        Assert.Equal(["grown created", "grown enabled"], s_log);
    }

    [Fact]
    public void Templates_built_beside_the_game_share_no_number_with_anything()
    {
        var numbers = new int[4][];
        // Four ranges of 50,000 may run on different threads, and all 200,000 numbers must differ.
        Parallel.For(0, numbers.Length, i => numbers[i] = [.. Enumerable.Range(0, 50_000).Select(_ => SceneObject.NewTemplate("").Id)]);
        Assert.Equal(200_000, numbers.SelectMany(own => own).Distinct().Count());
    }

    [Fact]
    public void A_copied_tree_is_created_before_it_is_enabled_and_started_in_its_first_frame()
    {
        var root = Make("a", template: true);
        Make("b", root.Object);
        Assert.Empty(s_log);

        var copy = root.Object.Copy();
        Assert.Equal(["a created", "b created", "a enabled", "b enabled"], s_log);
        s_log.Clear();
        // The second frame shows that a start is not repeated.
        Frames(2);
        Assert.Equal(["a started", "b started"], s_log);
        s_log.Clear();

        copy.SetActive(false);
        copy.SetActive(true);
        copy.Destroy();
        // Destruction waits for the frame. Afterwards the reference still exists but compares
        // equal to null, while OrNull gives a real null.
        Assert.False(copy == null);
        Frames(1);
        Assert.True(copy == null);
        Assert.Null(copy.OrNull());
        Assert.Equal(["a disabled", "b disabled", "a enabled", "b enabled", "a disabled", "b disabled", "a destroyed", "b destroyed"], s_log);
    }

    sealed class Guest : Component
    {
        public static int frames;

        protected override void OnFrame() => frames++;
    }

    sealed class Host : Component
    {
        /// <summary>
        /// Runs while the tree is ending and hangs a new object under its root; that guest must end
        /// too, before its first frame.
        /// </summary>
        protected override void OnDisabled() => new SceneObject("guest", Object.Root).Add<Guest>();
    }

    [Fact]
    public void Whoever_is_let_go_by_the_end_of_a_tree_ends_with_it()
    {
        var tree = new SceneObject("tree");
        new SceneObject("host", tree).Add<Host>();
        tree.Destroy();
        Frames(3);
        Assert.Equal(0, Guest.frames);
    }

    [Fact]
    public void An_inactive_copy_is_created_when_first_activated()
    {
        var copy = Make("a", template: true).Object.Copy(active: false);
        Assert.Empty(s_log);
        copy.SetActive(true);
        Assert.Equal(["a created", "a enabled"], s_log);
    }

    [Fact]
    public void A_copy_shares_nothing_with_its_original_but_assets_and_other_templates()
    {
        var elsewhere = SceneObject.NewTemplate("elsewhere");
        var root = Make("root", template: true);
        var child = Make("child", root.Object);
        // References within the tree, direct, in a list and inside a settings object, must lead to
        // the copied partners; those to assets and other templates stay as they are.
        root.partner = child.Object;
        root.other = child;
        root.numbers = [1, 2];
        root.friends = [child, root];
        root.settings.node = child.Object;
        root.mesh = new Mesh("shared");
        root.Heard += () => { };
        child.partner = elsewhere;

        var copy = root.Object.Copy().Get<Writer>()!;
        var copiedChild = copy.Object[0].Get<Writer>()!;
        Assert.Equal("root", copy.Name);
        Assert.Same(copiedChild.Object, copy.partner);
        Assert.Same(copiedChild, copy.other);
        Assert.Equal([copiedChild, copy], copy.friends);
        Assert.Same(copiedChild.Object, copy.settings.node);
        Assert.Same(root.mesh, copy.mesh);
        Assert.Same(elsewhere, copiedChild.partner);
        // Handlers are not copied, or the copy would call back into whoever listens to the
        // original.
        Assert.Equal(0, copy.Listeners);
        copy.numbers[0] = 9;
        copy.settings.speed = 9;
        Assert.Equal(1, root.numbers[0]);
        Assert.Equal(1, root.settings.speed);
        Assert.NotEqual(root.Id, copy.Id);
    }

    [Fact]
    public void Hooks_run_in_script_order_then_in_order_of_enabling()
    {
        var o = new SceneObject("o");
        // Added against the expected order, so that only the script order can produce the right
        // result.
        o.Add<Late>();
        o.Add<Middle>();
        o.Add<Early>();
        Frames(1);
        Assert.Equal(["Early", "Middle", "Late"], s_log);
    }

    [Fact]
    public void Messages_reach_private_methods_by_name()
    {
        var a = Make("a");
        Make("b", a.Object);
        s_log.Clear();
        a.Object.Send("OnDespawn");
        // Send stays with the one object, Broadcast also reaches its children. A name that nobody
        // has is passed over silently.
        a.Object.Broadcast("Take", 7);
        a.Object.Send("Nobody");
        Assert.Equal(["a despawned", "a 7", "b 7"], s_log);
    }

    IEnumerator Steps()
    {
        // Runs within StartRoutine itself, up to the first yield.
        s_log.Add("first");
        yield return null;
        s_log.Add("next frame");
        yield return new WaitSeconds(0.5f);
        s_log.Add("later");
        yield return WaitEndOfFrame.Instance;
        s_log.Add("end");
    }

    [Fact]
    public void Routines_and_delayed_calls_follow_game_time_and_their_owner()
    {
        var owner = new SceneObject("owner").Add<Middle>();
        // Keeps Middle's own frame hook out of the log; routines and delayed calls run on a
        // disabled component all the same.
        owner.Enabled = false;
        var routine = owner.StartRoutine(Steps());
        owner.CallLater(Call, 0.5f);
        Assert.Equal(["first"], s_log);

        Time.Scale = 0;
        owner.CallLater(AtOnce, 0);
        // With time standing still, a wait for the next frame and a delay of 0 still end, but
        // those of half a second do not.
        Frames(60);
        Assert.Equal(["first", "next frame", "at once"], s_log);
        Time.Scale = 1;
        // 32 frames are about 0.53 seconds, just beyond both waits; "end" follows at the close of
        // the same frame.
        Frames(32);
        Assert.Equal(["first", "next frame", "at once", "later", "call", "end"], s_log);
        Assert.True(routine.IsDone);

        var stopped = owner.StartRoutine(Steps());
        owner.CallLater(Call, 0.1f);
        s_log.Clear();
        // Switching the object off ends its routines but not its delayed calls, so "call" still
        // arrives.
        owner.Object.SetActive(false);
        Assert.True(stopped.IsDone);
        Frames(10);
        Assert.Equal(["call"], s_log);
        owner.CallLater(Call, 0.1f);
        owner.Object.SetActive(true);
        stopped = owner.StartRoutine(Steps());
        s_log.Clear();
        // Takes effect with the next frame, so the routine gets one more step. After that, neither
        // the routine nor the delayed call may go on.
        owner.Destroy();
        Frames(60);
        Assert.Equal(["next frame"], s_log);
        Assert.True(stopped.IsDone);

        static void Call() => s_log.Add("call");
        static void AtOnce() => s_log.Add("at once");
    }

    [Fact]
    public void A_change_of_parent_keeps_the_world_pose_under_turned_and_mirrored_parents()
    {
        // The negative scale mirrors the parent, which makes the conversion between local and
        // world pose harder than turning alone.
        var parent = new SceneObject("parent") { LocalPosition = new Vector3(5, 1, 0), LocalScale = new Vector3(-2, 2, 2) };
        parent.EulerAngles = new Vector3(10, 20, 30);
        Assert.True(Vector3.Distance(new Vector3(10, 20, 30), parent.EulerAngles) < 0.01f);
        var o = new SceneObject("o") { Position = new Vector3(3, 4, 5) };
        o.SetParent(parent);
        Assert.True(Vector3.Distance(new Vector3(3, 4, 5), o.Position) < 1e-4f);
        parent.Position += new Vector3(10, 0, 0);
        Assert.True(Vector3.Distance(new Vector3(13, 4, 5), o.Position) < 1e-4f);
        Assert.True(Vector3.Distance(o.Position, parent.TransformPoint(parent.InverseTransformPoint(o.Position))) < 1e-4f);
    }

    sealed class Listener : Component
    {
        protected override void OnPaused(bool paused) => s_log.Add("paused");
    }

    [Fact]
    public void Nothing_of_what_is_gone_stays_in_the_memory()
    {
        // Live runs in a method that is not inlined, so that no local variable here keeps the
        // components alive. One has been destroyed, the other ended with the runtime, and both
        // must be collected.
        var (gone, ended) = Live();
        GC.Collect();
        Assert.False(gone.IsAlive || ended.IsAlive);

        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        static (WeakReference, WeakReference) Live()
        {
            var (gone, ended) = (new SceneObject("gone").Add<Listener>(), new SceneObject("ended").Add<Listener>());
            gone.Object.Destroy();
            Frames(1);
            Runtime.Stop();
            return (new WeakReference(gone), new WeakReference(ended));
        }
    }
}
