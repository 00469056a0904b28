using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>Feeds the mixer's samples to the sound device. Without a device, the sounds go on unheard.</summary>
sealed unsafe class DesktopSound : IDisposable
{
    const int SamplesAtOnce = 512;

    // Except on Linux, a device is given up after this many seconds without a request for samples. After five, the library gives up by itself, and closing the
    // device at that moment can take for ever.
    const float Patience = 10;

    readonly Thread? m_thread;
    readonly ManualResetEventSlim m_end = new();
    volatile bool m_isPaused;

    /// <summary>Opens the device on another thread, as that can take long. Meanwhile, the first frame is drawn.</summary>
    public DesktopSound(bool useDevice)
    {
        if (!useDevice) return;

        // Asks for 40 ms of latency, unless players have chosen a value themselves. With the 10 ms that Raylib asks for, the sound has gaps while other
        // programs are busy. This is not done on the sound thread, as code that reads the environment at the same time could crash.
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

    /// <summary>
    /// Whether a device stays silent for good once the computer has slept or the device was unplugged, so that it has to be opened anew. On Linux, a sound
    /// server sees to that.
    /// </summary>
    static bool LosesDevices => !OperatingSystem.IsLinux();

    // Environment.SetEnvironmentVariable does not reach the sound library, as it only changes .NET's own copy.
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

    /// <summary>Feeds the device until the game ends or the device is lost.</summary>
    void RunDevice()
    {
        // Fades the sound in, as everything may be in full swing when a device is found again. If the window is minimised, it stays silent.
        (s_volume, s_isFading) = (0, m_isPaused);

        // Tells the mixer that somebody is listening from now on.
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

            // Lets the sound fade out before the pause, as it would click if it were cut off.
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
        // An exception must not get any further: the caller is the sound library, and the process would end.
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
