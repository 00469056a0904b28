using System.Reflection;
using System.Runtime.InteropServices;
using Vornhale.Content;
using Vornhale.Engine;
using Vornhale.Engine.Desktop;
using Vornhale.Game;

namespace Vornhale.Desktop;

/// <summary>
/// The running engine in its window. The game runs on it, and so do the options for looking at single pieces of content, such as <c>--show</c>, and the tests
/// that need a window.
/// </summary>
public sealed class Stage : IDisposable
{
    const double FrameLength = 1 / 60.0;

    readonly bool m_isUnattended;
    readonly float[] m_samples = new float[Mixer.SampleRate / 60 * 2];
    readonly List<float> m_heard = [];

    /// <param name="ahead">Content that is built while the window opens.</param>
    public Stage(DesktopOptions options, params string[] ahead)
    {
        m_isUnattended = options.IsUnattended;
        var content = Task.Run(() =>
        {
            AssetStore.Register(Assembly.Load("Vornhale.Content"));
            Canvas.DrawSigns();
            Parallel.ForEach(ahead, path => AssetStore.Load<SceneObject>(path));
        });
        Platform = new DesktopPlatform(options);
        Hands = NewHands();
        content.GetAwaiter().GetResult();
        StartEngine();
        if (!m_isUnattended) Platform.Graphics.SmoothsEdges = Drawing.SmoothsEdges;
    }

    public DesktopPlatform Platform { get; }

    /// <summary>Keys and pointer of unattended runs.</summary>
    public Hands Hands { get; private set; }

    /// <summary>Makes unattended runs record all that is heard from now on, for <see cref="SaveSound"/>.</summary>
    public bool KeepsSound { get; set; }

    void StartEngine()
    {
        Runtime.Start(Platform, ScriptOrder.Options);
        if (!m_isUnattended) return;

        // Asks for samples at once: without a listener, sounds go on unheard, and a recording would miss the beginning of short ones.
        Mixer.Mix([]);

        // The same ride each time, so that pictures of two versions can be compared, and a test that fails will fail again.
        Rng.State = 1;
    }

    Hands NewHands() => new(Platform.Devices, () => Platform.Height);

    /// <summary>Ends the game and begins a new one in the same window. Call <see cref="StaticState.Keep"/> before the first game.</summary>
    public void Restart()
    {
        Runtime.Stop();
        m_heard.Clear();
        Array.Clear(Platform.Devices.keys);
        Platform.Devices.leftButton = false;
        Hands = NewHands();
        StartEngine();
    }

    /// <summary>Runs until the player closes the window or the game ends, or until the given condition is true.</summary>
    public void Run(Func<bool>? until = null)
    {
        // Closes the game when the process is ended, by Ctrl+C or by logging out, so that progress is saved then, too.
        void Close(PosixSignalContext signal)
        {
            signal.Cancel = true;
            Platform.Close();
        }
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
        Platform.SessionEnding = () =>
        {
            Platform.Close();
            Runtime.Frame(0);
            DataFolder.Finish();
        };

        var seconds = FrameLength;
        while (!Runtime.IsQuitting && until?.Invoke() != true)
        {
            Runtime.Frame(seconds);
            seconds = Platform.Present();
        }
    }

    /// <summary>Lets this many seconds pass, in frames of equal length.</summary>
    public void Step(double seconds)
    {
        for (var frames = Math.Max(1, (int)Math.Round(seconds / FrameLength)); frames > 0; frames--)
        {
            RunFrame();
            Platform.Present();
        }
    }

    void RunFrame()
    {
        Hands.Step(FrameLength);
        Runtime.Frame(FrameLength);
        if (!m_isUnattended) return;
        Mixer.Mix(m_samples);
        if (KeepsSound) m_heard.AddRange(m_samples);
    }

    /// <summary>Runs one frame and returns what it shows.</summary>
    public Image TakePicture(string? caption = null)
    {
        Platform.IsWatched = true;
        RunFrame();
        if (caption is not null) Platform.Caption(caption, Platform.Height / 18);
        var image = new Image(Platform.Width, Platform.Height, Platform.Graphics.ReadPixels(null, 0, 0, Platform.Width, Platform.Height));
        Platform.Present();
        if (m_isUnattended) Platform.IsWatched = false;
        return image;
    }

    /// <summary>Moves the rider down the course until something with this name is ahead of him. False if nothing has turned up after a long way.</summary>
    public bool Meet(string name)
    {
        const int longest = 300;
        ThingToMeet.Sought = name;
        for (var i = 0; i < longest && ThingToMeet.Sought is not null; i++) Step(0.25);
        return ThingToMeet.Sought is null;
    }

    /// <summary>Takes pictures at evenly spaced moments, and arranges them in rows.</summary>
    public Image TakeStrip(int moments, double seconds)
    {
        var images = new List<Image>();
        for (var i = 0; i < moments; i++)
        {
            Step(seconds / moments);
            images.Add(TakePicture());
        }
        return Image.Tile(images, (int)Math.Ceiling(Math.Sqrt(moments * 0.75)));
    }

    /// <summary>Small pictures of whatever these paths have to show, each with its name. What fails is logged and left out.</summary>
    public Image TakeSheet(IEnumerable<string> paths, double seconds, string? place = null)
    {
        var images = new List<Image>();

        // Whole games come last: they leave more behind than can be cleared away.
        foreach (var path in paths.SelectMany(CourseStrip.Parts).OrderBy(path => path.StartsWith("Scenes/", StringComparison.Ordinal)))
        {
            var others = new HashSet<SceneObject>(SceneRoots.All);
            try
            {
                if (Showcase.Place(path) is not { } subject || !Showcase.IsVisible(subject)) continue;
                Showcase.Open(subject, turn: subject.Get<CourseStrip>() is null ? 25 : 0, place: place);
                Step(seconds);
                images.Add(TakePicture(path).Half());
            }
            catch (Exception e)
            {
                Log.Error($"{path}: {e.Message}");
            }
            finally
            {
                // Some content brings other objects along, even a whole game: these must not be in the next picture.
                foreach (var root in SceneRoots.All.Where(root => !others.Contains(root)).ToList()) root.DestroyNow();
            }
        }
        return images.Count == 0 ? new Image(1, 1, [0]) : Image.Tile(images, (int)Math.Ceiling(Math.Sqrt(images.Count)));
    }

    /// <summary>Writes what has been recorded as a WAV file: see <see cref="KeepsSound"/>.</summary>
    public void SaveSound(string file)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        using var wav = new BinaryWriter(File.Create(file));
        var bytes = m_heard.Count * 2;
        wav.Write("RIFF"u8);
        wav.Write(36 + bytes);
        wav.Write("WAVEfmt "u8);
        wav.Write(16);
        wav.Write((short)1);
        wav.Write((short)2);
        wav.Write(Mixer.SampleRate);
        wav.Write(Mixer.SampleRate * 4);
        wav.Write((short)4);
        wav.Write((short)16);
        wav.Write("data"u8);
        wav.Write(bytes);
        foreach (var sample in m_heard) wav.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }

    public void Dispose()
    {
        Runtime.Stop();
        Platform.Dispose();
    }
}
