/*
 * Starts programs as processes of their own and judges them by their output, exit code and the
 * files they leave. One test runs the built game with an old OpenGL version; the others run the
 * shell scripts against small scripts that pose as dotnet. Those work in new folders, deleted at
 * the end even on failure, whose names hold spaces and an apostrophe, so that bad quoting in a
 * script shows.
 */
using System.Diagnostics;

namespace Vornhale.Playthrough;

/// <summary>The game as it is started, from outside.</summary>
public sealed class StartTests
{
    [Fact]
    public async Task Without_a_graphics_driver_the_game_says_so_and_does_not_crash()
    {
        if (!OperatingSystem.IsLinux()) return;
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Vornhale"), ["--first-frame"]) { RedirectStandardError = true };

        // Mesa pretends to be an old card.
        (start.Environment["__GLX_VENDOR_LIBRARY_NAME"], start.Environment["MESA_GL_VERSION_OVERRIDE"]) = ("mesa", "2.1");
        using var game = Process.Start(start)!;
        // Standard error is read to its end before the wait for the exit, as a program whose pipe
        // is full would never finish.
        var reason = await game.StandardError.ReadToEndAsync().WaitAsync(TimeSpan.FromSeconds(60));
        await game.WaitForExitAsync();
        Assert.Contains("OpenGL 3.3", reason);
        Assert.Equal(3, game.ExitCode);
    }

    /// <summary>Makes a new folder for programs. It is beside the tests, as some systems start nothing from /tmp.</summary>
    static string MakeFolder(string name) => Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, name + Path.GetRandomFileName())).FullName;

    /// <summary>
    /// The places are tried in the order PATH, DOTNET_ROOT, home. In the second row the root wins
    /// with 10.0.100 although home has the newer 10.0.401. In the last row neither 11.0.100 nor
    /// 8.0.404 nor the release candidate will do, so nothing is found.
    /// </summary>
    [Theory]
    [InlineData("10.0.401", "8.0.404", "", "path")]
    [InlineData("8.0.404", "10.0.100", "10.0.401", "root")]
    [InlineData("8.0.404", "", "10.0.401", "home/.dotnet")]
    [InlineData("11.0.100", "8.0.404", "10.0.100-rc.2.25502.107", "")]
    public async Task Of_several_installations_the_first_with_the_right_sdk_is_taken(string inPath, string atRoot, string atHome, string expected)
    {
        if (OperatingSystem.IsWindows()) return;
        var folder = MakeFolder("Tom's .NET ");
        try
        {
            // Install returns the .dotnet folder itself, while HOME has to be the folder above it.
            var (path, root, home) = (Install("path", inPath), Install("root", atRoot), Install("home/.dotnet", atHome));
            // The path is printed only if find_sdk succeeds, so a failed search gives empty
            // output, which is what the last row expects.
            var start = new ProcessStartInfo("/bin/sh", ["-c", ". ./setup.sh; find_sdk && printf %s \"$DOTNET_ROOT\""])
            {
                WorkingDirectory = Path.Combine(AppContext.BaseDirectory, "../../../../../tools"),
                RedirectStandardOutput = true,
            };
            (start.Environment["PATH"], start.Environment["DOTNET_ROOT"], start.Environment["HOME"]) = (path + ":/usr/bin:/bin", root, Path.GetDirectoryName(home));
            using var shell = Process.Start(start)!;
            var found = await shell.StandardOutput.ReadToEndAsync().WaitAsync(TimeSpan.FromSeconds(60));
            Assert.Equal(expected.Length > 0 ? Path.Combine(folder, expected) : "", found);
        }
        finally { Directory.Delete(folder, recursive: true); }

        // Without a version the folder stays empty, as if nothing were installed there. Otherwise
        // its dotnet answers any call with one line in the form of --list-sdks. It must be made
        // executable, as a newly written file is not.
        string Install(string name, string version)
        {
            var at = Directory.CreateDirectory(Path.Combine(folder, name)).FullName;
            if (version.Length == 0) return at;
            var program = Path.Combine(at, "dotnet");
            File.WriteAllText(program, $"#!/bin/sh\necho \"{version} [{at}/sdk]\"\n");
            File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
            return at;
        }
    }

    /// <summary>A true build takes a minute, so this SDK only pretends.</summary>
    [Fact]
    public async Task Whoever_only_looks_takes_the_build_that_is_there_while_nothing_is_newer()
    {
        if (OperatingSystem.IsWindows()) return;
        var folder = MakeFolder("Tom's mountain ");
        try
        {
            foreach (var name in (string[])["tools/setup.sh", "src/Desktop/Program.cs", "Directory.Build.props", "global.json", "play"])
            {
                Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, name))!);
                File.Copy(Path.Combine(AppContext.BaseDirectory, "../../../../..", name), Path.Combine(folder, name));
            }
            var sdk = Path.Combine(folder, "dotnet");
            // Calls other than --list-sdks add their first argument to the file builds, which is
            // the record the test reads. Each leaves a game that does nothing and succeeds:
            // publish under Ahead, the rest under Release.
            File.WriteAllText(sdk, """
                #!/bin/sh
                [ "$1" != --list-sdks ] || exec echo "10.0.100 [$(dirname "$0")/sdk]"
                echo "$1" >>builds
                [ "$1" = publish ] && game=src/Desktop/bin/Ahead/net10.0 || game=src/Desktop/bin/Release/net10.0
                mkdir -p $game && echo "#!/bin/sh" >$game/Vornhale && chmod +x $game/Vornhale
                """);
            File.SetUnixFileMode(sdk, UnixFileMode.UserRead | UnixFileMode.UserExecute);
            await Play("--mute");
            await Play("--help");
            // The first start found no build and published one; the second took it.
            Assert.Equal(["publish"], File.ReadLines(Path.Combine(folder, "builds")));
            // A source newer than the build calls for one new build. Of the two starts that
            // follow, only the first may add a line.
            File.SetLastWriteTimeUtc(Path.Combine(folder, "src/Desktop/Program.cs"), DateTime.UtcNow);
            for (var i = 0; i < 2; i++) await Play("--help");
            Assert.Equal(["publish", "build"], File.ReadLines(Path.Combine(folder, "builds")));
        }
        finally { Directory.Delete(folder, recursive: true); }

        async Task Play(string option)
        {
            // Starting from the root folder shows that play finds its own place: builds is written
            // to the current folder, yet is read from the copied one.
            var start = new ProcessStartInfo(Path.Combine(folder, "play"), [option]) { WorkingDirectory = "/" };
            start.Environment["PATH"] = folder + ":/usr/bin:/bin";
            using var shell = Process.Start(start)!;
            await shell.WaitForExitAsync().WaitAsync(TimeSpan.FromSeconds(60));
            Assert.Equal(0, shell.ExitCode);
        }
    }
}
