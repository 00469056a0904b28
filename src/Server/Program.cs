using System.Net;

namespace Vornhale.Server;

/// <summary>The small server at which friends meet: it knows who they are, their best scores, and what stands in the paper.</summary>
static class Program
{
    static async Task<int> Main(string[] args)
    {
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
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, options.port));
        var app = builder.Build();
        var data = new DataFiles(options.data);
        var almanac = new Almanac(data.Read, static () => DateTime.Now, Console.Error.WriteLine);
        app.Map("/api/{**path}", (HttpContext context) => almanac.Answer(context.Request.Path.Value![4..] + context.Request.QueryString) is { } answer ? Results.Content(answer, "application/json") : Results.NotFound());
        await app.RunAsync();
        return 0;
    }
}
