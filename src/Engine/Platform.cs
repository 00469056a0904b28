using System.Net;
using System.Numerics;

namespace Vornhale.Engine;

// Everything that the engine wants of a platform.

public interface IPlatform
{
    IWindow Window { get; }
    IGraphics Graphics { get; }
    IInputSource Input { get; }
    ISystem System { get; }
    INetwork Network { get; }
}

public interface IWindow
{
    /// <summary>Size of the picture in pixels.</summary>
    int Width { get; }
    int Height { get; }

    /// <summary>0 when unknown.</summary>
    float DotsPerInch { get; }

    /// <summary>True until a window that had the focus lost it.</summary>
    bool IsFocused { get; }
    bool IsMinimised { get; }

    /// <summary>Nobody touches keys or mouse who plays by pad: without this the screen would darken and lock itself.</summary>
    bool KeepsScreenOn { get; set; }

    /// <summary>The pointer is a hand: what lies under it can be pressed.</summary>
    bool ShowsHand { get; set; }

    /// <summary>The player asked to close the window.</summary>
    bool CloseRequested { get; }
}

public interface IGraphics
{
    /// <summary>There is no graphics card: the processor draws.</summary>
    bool IsSoftware { get; }

    /// <summary>Several samples a pixel in the window, from the next frame on.</summary>
    bool SmoothsEdges { get; set; }

    void BeginFrame();

    /// <summary>Draws sorted items as one camera sees them.</summary>
    void Draw(in CameraView view, ReadOnlySpan<DrawItem> items);

    /// <summary>Reads a rectangle of the finished picture, or of a target; one <see cref="Colour.ToRgba32"/> a pixel, top row first.</summary>
    uint[] ReadPixels(RenderTexture? source, int x, int y, int width, int height);

    /// <summary>Makes its copy of a picture now: whoever first draws a large one would have to wait for that.</summary>
    void Prepare(Texture texture);

    /// <summary>Frees what the platform holds for an asset that nobody uses any more.</summary>
    void Release(Asset asset);

    void EndFrame();
}

/// <summary>Raw state of the devices, read once a frame.</summary>
public interface IInputSource
{
    void Read(InputState state);
}

/// <summary>What the devices say in one frame. Positions are pixels from the lower left corner.</summary>
public sealed class InputState
{
    public readonly bool[] keys = new bool[Enum.GetValues<Key>().Length];
    public Vector2 mouse;
    public bool leftButton, rightButton;
    public float wheel;
    public readonly List<Touch> touches = [];
    public readonly List<char> typed = [];

    /// <summary>Its upper left corner on the screen, in the system's own units.</summary>
    public Vector2 windowPlace;

    public bool padConnected;
    public Vector2 padStick;
    public readonly bool[] padButtons = new bool[Enum.GetValues<PadButton>().Length];
}

public interface ISystem
{
    /// <summary>The folder for saves and photos; may turn out to be read-only.</summary>
    string DataPath { get; }

    /// <summary>The folder with the files that come with the game.</summary>
    string PackagePath { get; }

    /// <summary>Opens a page in the system's browser; the caller has checked the address.</summary>
    void OpenWebPage(string address);

    /// <summary>Two letters, or empty.</summary>
    string LanguageCode { get; }

    /// <summary>From here on stand the signs of Chinese and its neighbours; before it, letters of all others.</summary>
    const int FirstChineseSign = 0x2E80;

    /// <summary>A character that the game's own alphabet lacks, as a font of the system draws it in lines of this many pixels. Null when none has it.</summary>
    GlyphPicture? DrawGlyph(int character, int lineHeight) => null;
}

/// <summary>How much of each pixel a character covers, 0 to 255, top row first; measured from the upper left corner of its line.</summary>
public sealed record GlyphPicture(int Width, int Height, byte[] Coverage, int Left, int Top, int Advance);

/// <summary>What a platform offers for talking to other computers. Nothing here ever waits.</summary>
public interface INetwork
{
    /// <summary>The answer comes once, perhaps on another thread, and never inside this call. Cancel the token to give up.</summary>
    void Send(HttpRequest request, Action<HttpAnswer> answered, CancellationToken cancel = default);

    /// <summary>Null when the text is no address.</summary>
    INetStream? Connect(string address, int port);

    /// <summary>Null when the port is taken.</summary>
    INetListener? Listen(int port);

    /// <summary>A socket for datagrams; several games of one computer may share a port. Null when it cannot be had.</summary>
    /// <param name="port">0: any free one.</param>
    /// <param name="through">What is sent leaves through the card with this address. Null: through whichever the system likes.</param>
    IDatagrams? OpenDatagrams(int port, IPAddress? through = null);

    /// <summary>The network cards that are up, in the system's order.</summary>
    IReadOnlyList<NetworkCard> Cards { get; }

    /// <summary>The IPv4 addresses to which this computer's own name leads, as far as that is known by now.</summary>
    IReadOnlyList<IPAddress> Addresses { get; }

    /// <summary>Name of the wireless network; empty when unknown.</summary>
    string NetworkName { get; }
}

/// <param name="HasGateway">It leads on to other networks; virtual ones mostly do not.</param>
/// <param name="HasHardwareAddress">A tunnel into somebody else's network has none.</param>
/// <param name="Addresses">Its IPv4 addresses, each with the one that reaches all its neighbours.</param>
public sealed record NetworkCard(bool HasGateway, bool HasHardwareAddress, IReadOnlyList<(IPAddress Own, IPAddress Everybody)> Addresses);

public enum NetStreamState { Connecting, Open, Closed }

public interface INetStream
{
    NetStreamState State { get; }

    IPAddress Address { get; }

    /// <summary>Why it was closed.</summary>
    string Fault { get; }

    /// <summary>How many bytes were read; 0 when none are there.</summary>
    int Read(Span<byte> buffer);

    /// <summary>How many bytes were taken; 0 when there is no room now.</summary>
    int Write(ReadOnlySpan<byte> bytes);

    void Close();
}

public interface INetListener
{
    /// <summary>The next one who has come, or null.</summary>
    INetStream? Accept();

    void Close();
}

public interface IDatagrams
{
    /// <summary>To an address, or to everybody with <see cref="IPAddress.Broadcast"/>. False when it could not be sent.</summary>
    bool Send(ReadOnlySpan<byte> bytes, IPAddress to, int port);

    /// <summary>The next datagram that has come, or null.</summary>
    byte[]? Receive(out IPAddress sender);

    void Close();
}

/// <summary>No window, no sound, no keys: for tests, benchmarks and servers. Its values can be set.</summary>
public sealed class HeadlessPlatform : IPlatform, IWindow, IGraphics, IInputSource, ISystem
{
    public IWindow Window => this;
    public IGraphics Graphics => this;
    IInputSource IPlatform.Input => this;
    ISystem IPlatform.System => this;
    INetwork IPlatform.Network => OtherNetwork ?? Network;

    /// <summary>Reaches nobody outside this process.</summary>
    public MemoryNetwork Network { get; set; } = new();

    /// <summary>Takes its place, to try the real one.</summary>
    public INetwork? OtherNetwork { get; set; }

    public int Width { get; set; } = 1280;
    public int Height { get; set; } = 720;
    public float DotsPerInch => 0;
    public bool IsFocused { get; set; } = true;
    public bool IsMinimised { get; set; }
    public bool KeepsScreenOn { get; set; }
    public bool ShowsHand { get; set; }
    public bool CloseRequested { get; set; }

    /// <summary>What <see cref="Read"/> hands on.</summary>
    public InputState Devices { get; } = new();

    public string DataPath { get; set; } = Path.Combine(Path.GetTempPath(), "vornhale-" + Environment.ProcessId);
    public string PackagePath { get; set; } = AppContext.BaseDirectory;
    public string LanguageCode { get; set; } = "en";
    public string? OpenedPage { get; private set; }

    public bool IsSoftware => false;
    public bool SmoothsEdges { get; set; } = true;
    public void BeginFrame() => Network.Deliver();
    public void Draw(in CameraView view, ReadOnlySpan<DrawItem> items) { }
    public uint[] ReadPixels(RenderTexture? source, int x, int y, int width, int height) => new uint[width * height];
    public void Prepare(Texture texture) { }
    public void Release(Asset asset) { }
    public void EndFrame() { }
    public void OpenWebPage(string address) => OpenedPage = address;

    public void Read(InputState state)
    {
        Devices.keys.CopyTo(state.keys, 0);
        Devices.padButtons.CopyTo(state.padButtons, 0);
        state.mouse = Devices.mouse;
        state.leftButton = Devices.leftButton;
        state.rightButton = Devices.rightButton;
        state.wheel = Devices.wheel;
        state.windowPlace = Devices.windowPlace;
        state.touches.AddRange(Devices.touches);
        state.typed.AddRange(Devices.typed);
        state.padConnected = Devices.padConnected;
        state.padStick = Devices.padStick;
    }
}
