/*
 * Starts the program and chooses between its kinds of run: listing names, drawing a first frame,
 * taking a sheet, playing in a window, or recording a picture or sound unattended. Main parses the
 * options and turns exceptions into messages; Run goes through the kinds in order, and each one
 * returns as soon as it is done. The order matters, as the data folder must be settled and locked
 * before the stage is built, and everything after that needs the stage. Exit codes are 0 for done,
 * 1 for something not found, 2 for a bad command line, 3 for no window and 4 for a folder in use.
 */
using System.Globalization;
using System.Reflection;
using Vornhale.Content;
using Vornhale.Engine;
using Vornhale.Engine.Desktop;
using Vornhale.Game;

namespace Vornhale.Desktop;

static class Program
{
    const string StartScene = "Scenes/Start";
    const int NoWindow = 3;

    [STAThread]
    static int Main(string[] args)
    {
        // Numbers are read and written the same way on every computer, with a point for decimals.
        // The defaults cover threads that start later, the other two this one.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture =
            CultureInfo.InvariantCulture;
        Terminal.Open();
        try
        {
            var options = Options.Parse(args);
            if (options.help)
            {
                Console.WriteLine(Options.Help);
                return 0;
            }
            return Run(options);
        }
        catch (FormatException e)
        {
            // Also reached from within Run: a plan for --do is only parsed there, and throws the
            // same exception if it is malformed.
            Terminal.Tell(e.Message + "\n\n" + Options.Help);
            return 2;
        }
        catch (PlatformNotSupportedException e)
        {
            // MatchWindows.Seat throws this too, if an address for one of the windows is missing.
            Terminal.Tell(e.Message);
            return NoWindow;
        }
    }

    static int Run(Options options)
    {
        // Handled before the folder is locked or a stage exists, so names can be listed while the
        // game is running.
        if (options.list is { } word)
        {
            // No stage is built on this path, so the content is registered here, before Matching
            // looks through the paths.
            AssetStore.Register(Assembly.Load("Vornhale.Content"));
            var paths = Matching(word);
            if (paths.Count == 0)
            {
                Terminal.Tell($"Nothing has \"{word}\" in its name.");
                return 1;
            }
            // The longest path sets the width of the first column. Max would throw on an empty
            // list, which has been dealt with above.
            var width = paths.Max(static path => path.Length);
            foreach (var path in paths)
            {
                var remark = IsFilledByPlaces(path) ? "  (each place has its own)" : "";
                foreach (var (file, line) in AssetStore.Sources(path))
                    Console.WriteLine($"{path.PadRight(width)}  {Path.GetRelativePath(Environment.CurrentDirectory, file)}:{line}{remark}");
            }
            return 0;
        }

        // Has to come before the data path is looked up, as it replaces options.data with the
        // folder of this seat. Otherwise all windows of a match would compete for one lock.
        if (options.match > 0) MatchWindows.Seat(options);

        // Two games with the same folder would overwrite each other's progress. This is checked first, so that no window opens just to close again.
        var data = DesktopPlatform.FindDataPath(options.data);
        // Unattended runs and --first-frame do not take the lock, so they can run beside an open
        // game. An owner of 0 is left out of the message.
        if (!options.IsUnattended && !options.firstFrame && !DataFolder.TryLock(data, out var owner))
        {
            Terminal.Tell($"Vornhale is already running{(owner > 0 ? $", as process {owner}" : "")}, with the saves in {data}. To start a second one beside it, add --data FOLDER.");
            return 4;
        }
        // Without a size, an unattended run gets 1280 x 720, or 640 x 360 for each picture of a
        // sheet; a window gets the 0 passed on. The stage is disposed on every return below, but
        // not when GiveUp ends the process through Environment.Exit.
        using var stage = new Stage(new DesktopOptions
        {
            Icon = options.IsUnattended ? null : Icon.Make(),
            DataPath = options.data,
            Address = options.match > 0 ? SystemNetwork.AddressOf(options.seat) : null,
            Place = (options.seat, options.match),
            Width = options.width > 0 || !options.IsUnattended ? options.width : options.sheet is null ? 1280 : 640,
            Height = options.height > 0 || !options.IsUnattended ? options.height : options.sheet is null ? 720 : 360,
            HasSound = !options.mute,
            IsUnattended = options.IsUnattended,
            GiveUp = static reason =>
            {
                Terminal.Tell(reason);
                Environment.Exit(NoWindow);
            },
        }, options.IsWholeGame ? [LastPlace(data), StartScene] : []);
        if (options.firstFrame)
        {
            Runtime.Frame(0);
            stage.Platform.Present();
            Console.WriteLine("first frame");
            return 0;
        }

        // Each trial begins without stars, as the title would first show those that the last one has won.
        if (options.isTrial) SaveGameManager.DeleteFiles();
        OnlineClient.ChosenServer = options.server;
        var seconds = options.seconds ?? 0.5;
        if (options.sheet is not null)
        {
            stage.TakeSheet(Matching(options.word), seconds, options.light).Save(options.sheet);
            return 0;
        }

        if (options.show is { } name)
        {
            // Null means that nothing could be placed under this name. Sounds that the places fill
            // in get a message of their own, with the --list command that finds the recordings.
            if (Showcase.Place(name) is not { } subject)
            {
                Terminal.Tell(IsFilledByPlaces(name)
                    ? $"\"{name}\" has no sound of its own, as each place brings one. --list {name[name.LastIndexOf('/')..]} shows them."
                    : $"Nothing is called \"{name}\". --list shows all names.");
                return 1;
            }
            // An explicit --seconds wins over the length of the clip.
            if (options.seconds is null && subject.Get<AudioSource>()?.clip is { } clip) seconds = clip.Length;

            // Some scenes bring their own camera.
            if (Camera.Main.OrNull() is null) Showcase.Open(subject, options.turn, options.zoom, options.IsUnattended ? 0 : 40, options.light);
        }
        else
        {
            // A match, or a wait for the title, would otherwise have to get past the intro first.
            if (options.until == "Title" || options.match > 0) GUIScreen_Tutorials.SkipIntro();
            Showcase.Place(AndroidLaunch.IsNeeded ? "Scenes/Launch" : StartScene);
            if (options.match > 0)
            {
                // With --hands, the seat is marked as alone in every window, since the first one
                // passes the option on to the others.
                var seat = new SceneObject("Seat").Add<MatchSeat>();
                (seat.number, seat.isAlone) = (options.seat, options.hands);
            }
        }

        if (options.until is { } screen)
        {
            // Run also returns if the player closes the window, so IsQuitting tells afterwards
            // which of the two happened. The exit code is 0 either way.
            stage.Run(() => GUIScreen.Find("GUIScreen_" + screen) is { IsOpen: true });
            Console.WriteLine(Runtime.IsQuitting ? $"closed before {screen} opened" : screen);
            return 0;
        }
        // From here on, only --picture and --sound are left: sheets returned earlier, and a run
        // with a window ends in this block. That is why --meet, --do and --strip have no effect in
        // a window.
        if (!options.IsUnattended)
        {
            new SceneObject("Tidying").Add<Tidying>();
            stage.Run();
            return 0;
        }
        // Set before the game is moved on below, as SaveSound can only write what was kept by
        // then.
        stage.KeepsSound = options.sound is not null;
        if (options.meet is not null && !stage.Meet(options.meet))
        {
            Terminal.Tell($"There was no \"{options.meet}\" on the way.");
            return 1;
        }
        // Comes after Meet, so that the times in the plan count from the meeting and not from the
        // start.
        if (options.plan is not null) stage.Hands.Plan(options.plan);
        // Taken even if only --sound was given, because this is the step that lets the seconds
        // pass; the picture is then dropped.
        var picture = stage.TakeStrip(options.strip, seconds);
        if (options.picture is not null) picture.Save(options.picture);
        if (options.sound is not null) stage.SaveSound(options.sound);
        return 0;
    }

    /// <summary>Path of the place that the title screen shows, according to the settings. If they are out of date, the game finds the place itself.</summary>
    static string LastPlace(string data) =>
        Preferences.Glance(data, Location.LastLocationKey) is { Length: > 0 } last ? "Common/Locations/" + last : "Common/Locations/location_frost_peaks";

    /// <summary>Whether this is a sound without a recording of its own, such as the wind: places bring their own.</summary>
    static bool IsFilledByPlaces(string path) => path.StartsWith("Sounds/", StringComparison.Ordinal) && AssetStore.Load<Game.Sound>(path) is { clip: null };

    /// <summary>
    /// Finds the word anywhere in a path, in upper or lower case. The ordinal order keeps lists and
    /// sheets the same from run to run.
    /// </summary>
    static List<string> Matching(string word)
    {
        var paths = AssetStore.Paths.Where(path => path.Contains(word, StringComparison.OrdinalIgnoreCase)).ToList();
        paths.Sort(StringComparer.Ordinal);
        return paths;
    }
}
