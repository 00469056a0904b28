using System.Diagnostics;
using System.Runtime.InteropServices;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>Real processes that save without a pause and are killed in the middle of it.</summary>
public sealed class KilledWhileSavingTests
{
    const int Players = 8, KillsEach = 25;

    [Fact]
    public void Every_start_after_a_kill_loads_the_whole_profile()
    {
        var folder = Directory.CreateTempSubdirectory("vornhale-killed-").FullName;
        try
        {
            Parallel.For(0, Players, new ParallelOptions { MaxDegreeOfParallelism = Players }, player =>
                Play(Path.Combine(folder, player.ToString()), new Random(player)));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    static void Play(string folder, Random chance)
    {
        var saved = 0;
        for (var kill = 0; kill <= KillsEach; kill++)
        {
            using var game = Process.Start(new ProcessStartInfo(DotNet,
                ["exec", typeof(KilledWhileSavingTests).Assembly.Location, folder])
            { RedirectStandardOutput = true })!;
            var loaded = int.Parse(game.StandardOutput.ReadLine() ?? "-1");
            Assert.True(loaded >= saved, $"{loaded} coins after kill {kill}, but {saved} had been saved.");

            // Anywhere within a save or two, once one has been told.
            Hear(game.StandardOutput.ReadLine());
            Thread.Sleep(chance.Next(25));
            game.Kill();
            while (Hear(game.StandardOutput.ReadLine())) { }
            game.WaitForExit();
        }
        Assert.True(saved > KillsEach);
        Assert.Empty(Directory.GetFiles(folder, "*.damaged*"));

        // The last line may be cut off.
        bool Hear(string? line)
        {
            if (line?.EndsWith('.') == true) saved = int.Parse(line.TrimEnd('.'));
            return line is not null;
        }
    }

    static string DotNet => Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "../../..", OperatingSystem.IsWindows() ? "dotnet.exe"
        : "dotnet"));
}

/// <summary>The game that is killed: tells how many coins it has found, then earns and saves one after another.</summary>
static class SavingGame
{
    static void Main(string[] args)
    {
        Runtime.Start(new HeadlessPlatform { DataPath = args[0] }, ScriptOrder.Options);
        new SceneObject("save game").Add<SaveGameManager>();

        // Half a profile would not hold together.
        var coins = SaveGameManager.Coins;
        Console.WriteLine(SaveGameManager.GetItem("medal").Count == coins ? coins : -1);
        while (true)
        {
            SaveGameManager.AddRewardItem("medal", 1);
            SaveGameManager.AddCoins(1);
            SaveGameManager.Save();

            // Whoever asks for the file waits for it.
            DataFolder.Exists("default.savegame");
            Console.WriteLine($"{++coins}.");
        }
    }
}
