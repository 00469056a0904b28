using System.Globalization;

namespace Vornhale.Server;

/// <summary>What stands on the command line.</summary>
sealed class Options
{
    public const string Help = """
        vornhale-server [options]
          --port 5180          where it listens
          --data FOLDER        its files: what stands in the paper, and who has been here
        """;

    public int port = 5180;
    public string data = "server-data";
    public bool help;

    public static Options Parse(string[] args)
    {
        var o = new Options();
        for (var i = 0; i < args.Length; i++)
        {
            string Value() => i + 1 < args.Length ? args[++i] : throw new FormatException($"{args[i]} wants a value.");
            switch (args[i])
            {
                case "--port": o.port = int.TryParse(Value(), CultureInfo.InvariantCulture, out var port) ? port : throw new FormatException("--port wants a number."); break;
                case "--data": o.data = Value(); break;
                case "--help" or "-h": o.help = true; break;
                default: throw new FormatException($"Unknown: {args[i]}");
            }
        }
        return o;
    }
}
