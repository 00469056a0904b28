using System.Globalization;
using System.Reflection;
using Vornhale.Engine;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
StaticState.Keep(typeof(Runtime).Assembly);

// Every class named …Figures with a static Run() is a group of figures; arguments pick groups by name.
foreach (var group in Assembly.GetExecutingAssembly().GetTypes().Where(t => t.Name.EndsWith("Figures", StringComparison.Ordinal)).OrderBy(t => t.Name))
{
    if (args.Length > 0 && !args.Any(a => group.Name.Contains(a, StringComparison.OrdinalIgnoreCase))) continue;
    group.GetMethod("Run", BindingFlags.Static | BindingFlags.Public)!.CreateDelegate<Action>()();
}

namespace Vornhale.Benchmarks
{
    /// <summary>Takes times and prints one line a figure: name, value, unit, separated by tabs.</summary>
    static class Figure
    {
        /// <summary>What was asked for as "name=value" behind the names of the groups.</summary>
        public static string? Option(string name) =>
            Array.Find(Environment.GetCommandLineArgs(), argument => argument.StartsWith(name + "=", StringComparison.Ordinal))?[(name.Length + 1)..];

        public static void Print(string name, double value, string unit) => Console.WriteLine($"{name}\t{value:0.####}\t{unit}");

        public static void Press(GUIButton button)
        {
            button.OnPress(true);
            button.OnPress(false);
        }

        /// <summary>What the press itself costs, or the longest frame after it.</summary>
        public static double Longest(GUIButton pressed, int frames)
        {
            var start = System.Diagnostics.Stopwatch.StartNew();
            Press(pressed);
            return Math.Max(start.Elapsed.TotalMilliseconds, Longest(frames));
        }

        /// <summary>The longest of these frames, at the pace of a screen: what is built beside the game takes its time, too.</summary>
        public static double Longest(int frames)
        {
            var longest = 0.0;
            for (var i = 0; i < frames; i++)
            {
                var start = System.Diagnostics.Stopwatch.StartNew();
                Runtime.Frame(1 / 60.0);
                var time = start.Elapsed;
                longest = Math.Max(longest, time.TotalMilliseconds);
                var rest = TimeSpan.FromSeconds(1 / 60.0) - time;
                if (rest > TimeSpan.Zero) Thread.Sleep(rest);
            }
            return longest;
        }

        /// <summary>What a frame allocates while nothing happens.</summary>
        public static void PrintRest(string name)
        {
            for (var i = 0; i < 200; i++) Runtime.Frame(1 / 60.0);
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 200; i++) Runtime.Frame(1 / 60.0);
            Print(name + ".rest.allocated", (GC.GetAllocatedBytesForCurrentThread() - before) / 200.0, "bytes");
        }

        /// <summary>Milliseconds of each call, sorted.</summary>
        public static double[] Measure(int warmUp, int calls, Action action)
        {
            for (var i = 0; i < warmUp; i++) action();
            var times = new double[calls];
            for (var i = 0; i < calls; i++)
            {
                var start = System.Diagnostics.Stopwatch.GetTimestamp();
                action();
                times[i] = System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            Array.Sort(times);
            return times;
        }
    }
}
