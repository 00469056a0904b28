/*
 * Runs the server and returns 0 after the help or a normal end, 2 for a bad command line, 1 for a
 * fault of files, network or certificate.
 */
using System.Net.Sockets;
using System.Security.Cryptography;
using Vornhale.Server;

Options options;
try { options = Options.Parse(args); }
catch (FormatException e)
{
    Console.Error.WriteLine(e.Message + "\n\n" + Options.Help);
    return 2;
}
if (options.help)
{
    Console.WriteLine(Options.Help);
    return 0;
}
try
{
    await using var server = new GameServer(options);
    await server.Run();
    return 0;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException or SocketException or CryptographicException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
