/*
 * Turns the command line into one object that the rest of the program reads. Parse walks through
 * the arguments once, fills the fields and throws a FormatException for anything it cannot use.
 * Fields that stay null, or 0 for the size and the match, mean that the option was not given, and
 * the reader picks the default. Two properties then sum up the kind of run: whether it ends by
 * itself, and whether it is the whole game or a trial of one part.
 */
using System.Globalization;

namespace Vornhale.Desktop;

/// <summary>The options on the command line.</summary>
public sealed class Options
{
    public const string Help = """
        vornhale [options]
          --data FOLDER        keep saves, photos and settings there
          --size 1280x720      size of the window
          --mute               play without sound
          --match 3            open this many windows, which play together; F9 unplugs the one you are in
            --hands            let all of them ride by themselves
          --server ADDRESS     the server where friends meet, like http://192.168.0.5:5180

        For developers:
          --list [WORD]        names of everything that can be shown, and where each is made
          --show NAME          open one template, screen, model, picture or sound on its own
            --seconds 1        let this much time pass first
            --picture FILE     save a picture (PNG) and exit
            --strip 6          ... with this many moments side by side
            --sound FILE       save what was heard (WAV) and exit; a single sound is played to its end
            --do "1 click 640 360; 2 hold Space 0.5"   press keys and buttons: a time in seconds, then key, hold, pad, point,
                               click, drag, wheel or type
            --meet cornice     in "Scenes/Ride/Main_...": skip ahead to the next one; --do, --seconds and --strip count from there
            --turn 30          turned by this many degrees
            --zoom 2           this many times closer
            --light frost_peaks   in the light of this place
          --first-frame        draw one frame of an empty scene, say so, and exit
          --until SCREEN       play until this screen is open, say so, and exit
          --sheet FILE [WORD]  one picture of everything, or of everything with this word in its name
        """;

    /// <summary>
    /// The seat is set by the window that opens the others: it starts them with --seat 2 and up,
    /// and keeps 1 itself.
    /// </summary>
    public string? data, meet, show, picture, sound, sheet, list, plan, until, light, server;
    public string word = "";
    public int width, height, strip = 1, match, seat = 1;
    /// <summary>
    /// Null differs from any number here: without --seconds, a single sound is played for the
    /// length of its clip, and anything else for half a second.
    /// </summary>
    public double? seconds;
    public float turn, zoom = 1;
    public bool mute, help, firstFrame, hands;

    /// <summary>Whether the data folder is the temporary one, where nothing that was won is kept.</summary>
    public bool isTrial;

    /// <summary>Whether nobody is watching: the game then works as fast as it can, and ends by itself.</summary>
    public bool IsUnattended => picture is not null || sound is not null || sheet is not null;

    /// <summary>
    /// A picture or sound without --show still counts as the whole game, and so uses the usual data
    /// folder rather than the temporary one.
    /// </summary>
    public bool IsWholeGame => show is null && sheet is null && !firstFrame;

    public static Options Parse(ReadOnlySpan<string> args)
    {
        var o = new Options();
        for (var i = 0; i < args.Length; i++)
        {
            var name = args[i];
            // Only two dashes mark the next option, so a negative number still counts as a value:
            // "--turn -30" works, while "--data --mute" leaves --data without one.
            var next = i + 1 < args.Length && !args[i + 1].StartsWith("--", StringComparison.Ordinal) ? args[i + 1] : null;
            // Checked only when an option asks for its value, so switches and --list can do
            // without.
            string Value() => next ?? throw new FormatException($"{name} needs a value.");
            double Number() => double.TryParse(Value(), CultureInfo.InvariantCulture, out var n) ? n : throw new FormatException($"{name} needs a number.");
            switch (name)
            {
                case "--data": o.data = Value(); break;
                case "--show": o.show = Value(); break;
                case "--picture": o.picture = Value(); break;
                case "--sound": o.sound = Value(); break;
                case "--sheet": o.sheet = Value(); break;
                case "--meet": o.meet = Value(); break;
                case "--do": o.plan = Value(); break;
                case "--light": o.light = Value(); break;
                case "--server": o.server = Value(); break;
                case "--until": o.until = Value(); break;
                // The value may be missing, but the field must not stay null, as that would mean
                // that no list was asked for.
                case "--list": o.list = next ?? ""; break;
                case "--seconds": o.seconds = Number(); break;
                // Fractions are cut off before the limits apply: 6.9 gives 6, and 40 gives 24.
                case "--strip": o.strip = Math.Clamp((int)Number(), 1, 24); break;
                case "--turn": o.turn = (float)Number(); break;
                case "--zoom": o.zoom = (float)Math.Max(0.01, Number()); break;
                case "--match": o.match = Math.Clamp((int)Number(), 1, 4); break;
                case "--seat": o.seat = Math.Clamp((int)Number(), 1, 4); break;
                // Switches continue past the step at the end of the loop, so they do not swallow
                // the next argument: in "--sheet a.png --mute frost", "frost" is still read as the
                // word.
                case "--hands": o.hands = true; continue;
                case "--first-frame": o.firstFrame = true; continue;
                case "--mute": o.mute = true; continue;
                case "--help" or "-h": o.help = true; continue;
                case "--size":
                    var parts = Value().Split('x');
                    // TryParse writes straight into the fields. "1280" fails for want of a second
                    // part, and "1280x" because that part is not a number.
                    if (parts.Length != 2 || !int.TryParse(parts[0], out o.width) || !int.TryParse(parts[1], out o.height))
                        throw new FormatException("--size needs something like 1280x720.");
                    break;
                default:
                    // A loose word is accepted only after --sheet and its file, so the order
                    // matters. If there are several, the last one counts.
                    if (name.StartsWith('-') || o.sheet is null) throw new FormatException($"Unknown option: {name}");
                    o.word = name;
                    continue;
            }
            // Steps over the value that was just used. A --list without a word has no value to
            // step over.
            if (next is not null) i++;
        }

        // By default, anything but the whole game keeps its files in a temporary folder, so that it does not change the player's progress.
        if (!o.IsWholeGame && o.data is null) (o.data, o.isTrial) = (Path.Combine(Path.GetTempPath(), "vornhale-trials"), true);
        return o;
    }
}
