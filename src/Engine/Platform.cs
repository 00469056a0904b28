using System.Net;
using System.Numerics;

namespace Vornhale.Engine;

// Everything that the engine needs from a platform.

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
    /// <summary>Size in pixels of what the window shows.</summary>
    int Width { get; }
    int Height { get; }

    /// <summary>0 when unknown.</summary>
    float DotsPerInch { get; }

    /// <summary>Whether the window counts as having the focus. This can be true for a window that has never had the focus.</summary>
    bool IsFocused { get; }
    bool IsMinimised { get; }

    /// <summary>Keeps the system from darkening or locking the screen, as players with a pad touch neither keys nor mouse.</summary>
    bool KeepsScreenOn { get; set; }

    /// <summary>Whether the pointer is a hand, to show that what lies under it can be pressed.</summary>
    bool ShowsHand { get; set; }

    /// <summary>Whether the game should end, as the player has closed the window or the system has asked for it.</summary>
    bool CloseRequested { get; }
}

public interface IGraphics
{
    /// <summary>Whether the processor draws, in place of a graphics card.</summary>
    bool IsSoftware { get; }

    /// <summary>Whether the window should be drawn with several samples per pixel. A change applies from the next <see cref="BeginFrame"/> on.</summary>
    bool SmoothsEdges { get; set; }

    void BeginFrame();

    /// <summary>Draws sorted items as one camera sees them.</summary>
    void Draw(in CameraView view, ReadOnlySpan<DrawItem> items);

    /// <summary>
    /// Reads a rectangle of the window, or of a render texture, once it has been drawn: one <see cref="Colour.ToRgba32"/> per pixel, top row first.
    /// </summary>
    uint[] ReadPixels(RenderTexture? source, int x, int y, int width, int height);

    /// <summary>Makes the platform's copy of a texture ahead of time, so that the first frame that shows a large one does not have to wait for it.</summary>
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

/// <summary>What the devices report in one frame. Positions in the window are in pixels, from its lower left corner.</summary>
public sealed class InputState
{
    public readonly bool[] keys = new bool[Enum.GetValues<Key>().Length];
    public Vector2 mouse;
    public bool leftButton, rightButton;
    public float wheel;
    public readonly List<Touch> touches = [];
    public readonly List<char> typed = [];

    /// <summary>The window's upper left corner on the screen, in the system's own units.</summary>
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

    /// <summary>Opens a web page in the system's browser.</summary>
    void OpenWebPage(string address);

    /// <summary>Two letters, or empty.</summary>
    string LanguageCode { get; }

    /// <summary>Nearly all Chinese, Japanese and Korean characters have numbers from here on. The letters of most other languages have lower ones.</summary>
    const int FirstChineseSign = 0x2E80;

    /// <summary>
    /// Draws a character with a font of the system, for lines this many pixels high. Used where the game's own alphabet lacks a character. Null if no font has
    /// it.
    /// </summary>
    GlyphPicture? DrawGlyph(int character, int lineHeight) => null;
}

/// <summary>
/// A character's picture: how much of each pixel it covers, from 0 to 255, top row first. Left and Top are measured from the upper left corner of its line.
/// </summary>
public sealed record GlyphPicture(int Width, int Height, byte[] Coverage, int Left, int Top, int Advance);

/// <summary>What a platform offers for talking to other computers. No call waits for an answer.</summary>
public interface INetwork
{
    /// <summary>The answer comes once, perhaps on another thread, and never inside this call. Cancel the token to give up.</summary>
    void Send(HttpRequest request, Action<HttpAnswer> answered, CancellationToken cancel = default);

    /// <summary>Null when the text is not an address.</summary>
    INetStream? Connect(string address, int port);

    /// <summary>Null if the port cannot be opened, for example because it is taken.</summary>
    INetListener? Listen(int port);

    /// <summary>Opens a socket for datagrams. Several games on one computer may share a port. Null if it cannot be opened.</summary>
    /// <param name="port">0: any free one.</param>
    /// <param name="through">Address of the network card to send through, if the port is 0. Null if it does not matter which.</param>
    IDatagrams? OpenDatagrams(int port, IPAddress? through = null);

    /// <summary>The network cards that are up, in the system's order.</summary>
    IReadOnlyList<NetworkCard> Cards { get; }

    /// <summary>The IPv4 addresses that this computer's host name resolves to. Empty until they are known.</summary>
    IReadOnlyList<IPAddress> Addresses { get; }

    /// <summary>Name of the wireless network; empty when unknown.</summary>
    string NetworkName { get; }
}

/// <param name="HasGateway">Whether the card leads on to other networks. Virtual cards mostly do not.</param>
/// <param name="HasHardwareAddress">False for most VPNs, as they have no hardware of their own.</param>
/// <param name="Addresses">The card's IPv4 addresses, each with the broadcast address that reaches all its neighbours.</param>
public sealed record NetworkCard(bool HasGateway, bool HasHardwareAddress, IReadOnlyList<(IPAddress Own, IPAddress Everybody)> Addresses);

public enum NetStreamState { Connecting, Open, Closed }

public interface INetStream
{
    NetStreamState State { get; }

    IPAddress Address { get; }

    /// <summary>Why the connection was closed.</summary>
    string Fault { get; }

    /// <summary>Returns how many bytes were read; 0 if none have arrived.</summary>
    int Read(Span<byte> buffer);

    /// <summary>Returns how many of the bytes were accepted; 0 if there is no room at the moment.</summary>
    int Write(ReadOnlySpan<byte> bytes);

    void Close();
}

public interface INetListener
{
    /// <summary>The next connection that has come in, or null.</summary>
    INetStream? Accept();

    void Close();
}

public interface IDatagrams
{
    /// <summary>Sends to an address, or to everybody with <see cref="IPAddress.Broadcast"/>. False when it could not be sent.</summary>
    bool Send(ReadOnlySpan<byte> bytes, IPAddress to, int port);

    /// <summary>The next datagram that has arrived, or null.</summary>
    byte[]? Receive(out IPAddress sender);

    void Close();
}

/// <summary>A platform without window, sound or keys, mainly for tests and benchmarks. Most of what it reports can be set.</summary>
public sealed class HeadlessPlatform : IPlatform, IWindow, IGraphics, IInputSource, ISystem
{
    public IWindow Window => this;
    public IGraphics Graphics => this;
    IInputSource IPlatform.Input => this;
    ISystem IPlatform.System => this;
    INetwork IPlatform.Network => OtherNetwork ?? Network;

    /// <summary>Reaches nobody outside this process.</summary>
    public MemoryNetwork Network { get; set; } = new();

    /// <summary>Used instead of <see cref="Network"/> if set, for tests that need a real network.</summary>
    public INetwork? OtherNetwork { get; set; }

    public int Width { get; set; } = 1280;
    public int Height { get; set; } = 720;
    public float DotsPerInch => 0;
    public bool IsFocused { get; set; } = true;
    public bool IsMinimised { get; set; }
    public bool KeepsScreenOn { get; set; }
    public bool ShowsHand { get; set; }
    public bool CloseRequested { get; set; }

    /// <summary>The state that <see cref="Read"/> passes on.</summary>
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
