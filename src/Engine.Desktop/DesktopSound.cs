using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>Feeds the mixer's samples to the sound device. Where there is none, the mixer lets the sounds pass unheard.</summary>
sealed unsafe class DesktopSound : IDisposable
{
    const int SamplesAtOnce = 512;

    // Seconds without a request until a device is given up. After five the library gives up by itself, and closing the device at that moment can take for ever.
    const float Patience = 10;

    readonly Thread? m_thread;
    readonly ManualResetEventSlim m_end = new();
    volatile bool m_isPaused;

    /// <summary>Opening a device can take long, so a thread does it while the first picture is made.</summary>
    public DesktopSound(bool useDevice)
    {
        if (!useDevice) return;

        // With the 10 ms that Raylib asks for, sound has holes while other programs are busy. What the player has set himself stays. Here, and not beside
        // the game: whoever reads the environment meanwhile could crash.
        if (OperatingSystem.IsLinux()) setenv("PULSE_LATENCY_MSEC", "40", overwrite: 0);
        m_thread = new Thread(Run) { IsBackground = true, Name = "sound" };
        m_thread.Start();
    }

    public void Pause(bool pause) => m_isPaused = pause;

    void Run()
    {
        QuietenSystem();
        for (var isFirst = true; !m_end.IsSet; isFirst = false)
        {
            Raylib.InitAudioDevice();
            if (Raylib.IsAudioDeviceReady())
            {
                RunDevice();
                continue;
            }
            if (isFirst) Log.Warning("No sound device found: the game plays without sound.");
            if (!LosesDevices) return;
            m_end.Wait(5000);
        }
    }

    /// <summary>After a sleep, or unplugged, a device is silent for good, and has to be opened anew. On Linux a sound server sees to that.</summary>
    static bool LosesDevices => !OperatingSystem.IsLinux();

    // .NET's own call does not reach the sound library.
    [DllImport("libc")] static extern int setenv(string name, string value, int overwrite);

    /// <summary>Linux's sound library fills the console with its own search for a device; one line of ours says it better.</summary>
    static void QuietenSystem()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }

    /// <summary>Until the game ends or the device is lost.</summary>
    void RunDevice()
    {
        // Found again it comes up softly, for all is in full swing. Or not at all, if the window is minimised.
        (s_volume, s_isFading) = (0, m_isPaused);

        // From now on somebody listens.
        Mix([]);
        Raylib.SetAudioStreamBufferSizeDefault(SamplesAtOnce);
        var stream = Raylib.LoadAudioStream(Mixer.SampleRate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        var isPaused = false;
        while (!m_end.Wait(20) && !(LosesDevices && Mixer.Unheard > Patience))
        {
            if (m_isPaused == isPaused) continue;
            isPaused = s_isFading = m_isPaused;

            // Cut off in the middle it would click.
            if (!isPaused) Raylib.ResumeAudioStream(stream);
            else if (!m_end.Wait(40)) Raylib.PauseAudioStream(stream);
        }
        s_isFading = true;
        Thread.Sleep(30);
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames)
    {
        var stereo = new Span<float>(buffer, (int)frames * 2);
        Mix(stereo);
        var goal = s_isFading ? 0f : 1f;
        if (s_volume == goal && goal == 1) return;
        var step = (goal - s_volume) / stereo.Length;
        for (var i = 0; i < stereo.Length; i++) stereo[i] *= s_volume + step * i;
        s_volume = goal;
    }

    static void Mix(Span<float> stereo)
    {
        // A fault here would end the process: the caller is not ours.
        try { Mixer.Mix(stereo); }
        catch (Exception e)
        {
            stereo.Clear();
            if (!s_hasFailed) Log.Error("Mixing sounds failed: " + e);
            s_hasFailed = true;
        }
    }

    static bool s_hasFailed;
    static volatile bool s_isFading;
    static float s_volume = 1;

    public void Dispose()
    {
        m_end.Set();
        m_thread?.Join(2000);
    }
}
