using System.Globalization;
using Vornhale.Engine;
using Vornhale.Engine.Desktop;

namespace Vornhale.Desktop;

static class Program
{
    [STAThread]
    static int Main(string[] args)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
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
            Console.Error.WriteLine(e.Message + "\n\n" + Options.Help);
            return 2;
        }
        catch (PlatformNotSupportedException e)
        {
            Console.Error.WriteLine(e.Message);
            return 3;
        }
    }

    static int Run(Options options)
    {
        using var stage = new Stage(new DesktopOptions
        {
            DataPath = options.data,
            Width = options.width,
            Height = options.height,
            HasSound = !options.mute && !options.IsUnattended,
            IsUnattended = options.IsUnattended,
        });
        Showcase.Open(Figure.Make(), options.turn, options.zoom, options.IsUnattended ? 0 : 40);
        if (options.picture is not null)
        {
            stage.TakeStrip(options.strip, options.seconds).Save(options.picture);
            return 0;
        }
        stage.Run();
        return 0;
    }
}
