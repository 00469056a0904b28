/*
 * Turns the command line into the settings that the server runs with. Parse goes through the
 * arguments from left to right and overwrites the defaults in the fields, so a repeated option
 * keeps its last value. Whatever it cannot use ends in a FormatException, whose message the
 * program prints above the help.
 */
using System.Globalization;
using System.Net;

namespace Vornhale.Server;

/// <summary>The options on the command line.</summary>
sealed class Options
{
    public const string Help = """
        vornhale-server [options]
          --port 5180            where it listens
          --address 192.168.0.5  lets other computers in: this one's address, or "any". Without it, nobody else can reach the server
          --certificate FILE     for https, which friends outside your home need: a PEM file with the certificate and its key, or a PFX file
                                 without a password. After renewing it, start the server again
          --data FOLDER          its files. README.txt there tells how to fill the newspaper and answer letters
        """;

    public int port = 5180;
    public IPAddress address = IPAddress.Loopback;
    public string? certificate;
    /// <summary>
    /// Without DoNotVerify, a folder that does not exist yet would give an empty path, and the data
    /// would land below the working directory.
    /// </summary>
    public string data = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "vornhale-server");
    public bool help;

    /// <summary>For tests: clients can tell the server how to misbehave, and it ends when its standard input is closed.</summary>
    public bool faults;

    public static Options Parse(string[] args)
    {
        var o = new Options();
        for (var i = 0; i < args.Length; i++)
        {
            var name = args[i];
            // Moves i on to the value, so that the loop does not take it for an option; call it
            // once per option. It takes whatever follows: "--data --help" sets the folder to
            // "--help".
            string Value() => i + 1 < args.Length ? args[++i] : throw new FormatException($"{name} needs a value.");
            switch (name)
            {
                case "--port":
                    // 70000 is a number but fails the range, and so ends in the same message as
                    // "abc". 0 is accepted.
                    o.port = int.TryParse(Value(), CultureInfo.InvariantCulture, out var port) && port is >= 0 and <= 65535 ? port
                        : throw new FormatException("--port needs a number up to 65535.");
                    break;
                case "--address":
                    var text = Value();
                    o.address = text == "any" ? IPAddress.Any : IPAddress.TryParse(text, out var address) ? address
                        : throw new FormatException("--address needs an address like 192.168.0.5, or \"any\".");
                    break;
                case "--certificate": o.certificate = Value(); break;
                case "--data": o.data = Value(); break;
                case "--faults": o.faults = true; break;
                case "--help" or "-h": o.help = true; break;
                default: throw new FormatException($"Unknown option: {name}");
            }
        }
        return o;
    }
}
