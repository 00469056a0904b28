using System.Numerics;
using Vornhale.Engine;
using Vornhale.Engine.Desktop;

namespace Vornhale.Desktop;

/// <summary>
/// The running engine in its window. The game runs on it; so does everything that looks at one piece of content alone,
/// by hand (<c>--show</c>) or unattended in the tests.
/// </summary>
public sealed class Stage : IDisposable
{
    const double FrameLength = 1 / 60.0;

    public Stage(DesktopOptions options)
    {
        Platform = new DesktopPlatform(options);
        Runtime.Start(Platform);
    }

    public DesktopPlatform Platform { get; }

    /// <summary>Runs until the player closes the window or the game ends.</summary>
    public void Run()
    {
        var seconds = FrameLength;
        while (!Runtime.IsQuitting)
        {
            Runtime.Frame(seconds);
            seconds = Platform.Present();
        }
    }

    /// <summary>Lets time pass in even frames, as fast as the machine can.</summary>
    public void Step(double seconds)
    {
        for (var frames = Math.Max(1, (int)Math.Round(seconds / FrameLength)); frames > 0; frames--) Step();
    }

    public void Step()
    {
        Runtime.Frame(FrameLength);
        Platform.Present();
    }

    /// <summary>What the window shows.</summary>
    public Image TakePicture()
    {
        // Shown pictures may be gone from the card's memory, so the frame is drawn before it is read.
        Runtime.Frame(0);
        return new Image(Platform.Width, Platform.Height, Platform.Graphics.ReadPixels(null, 0, 0, Platform.Width, Platform.Height));
    }

    /// <summary>Pictures of evenly spaced moments, in rows.</summary>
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

    public void Dispose()
    {
        Runtime.Stop();
        Platform.Dispose();
    }
}
