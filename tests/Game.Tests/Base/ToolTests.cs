/*
 * Checks the helpers around the game's data: turning records and components into tables and back,
 * storing files with a backup, keeping logs, and converting names, colours and numbers. The tests
 * share the data folder and the static logs, so each writes what it later expects to find. Several
 * checks are about bad input, which must give null, an empty result or the caller's default.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ToolTests : GameTest
{
    /// <summary>
    /// Has one field for each kind of value that must survive the way through a table, including a
    /// list of its own type.
    /// </summary>
    public sealed class Record
    {
        public int number;
        public float part;
        public string? text;
        public LeaderboardUnits units;
        public List<Record> children = [];
        public int[] numbers = [];
        public Asset? asset;
    }

    [Fact]
    public void Records_come_back_from_tables()
    {
        Make<SerialisationManager>();
        var wind = new Sound("wind");
        var record = new Record
        {
            number = 3, part = 2.5f, text = "x", units = LeaderboardUnits.Metre, numbers = [1, 2], asset = wind,
            children = [new Record { number = 7 }]
        };
        // Goes through JSON text, so the values come back in the types the parser gives and must
        // be converted to those of the fields.
        var written = Json.Parse(Json.Write(SerialisationUtils.Serialise(record)));
        var read = (Record)SerialisationUtils.Deserialise(typeof(Record), written, null)!;
        Assert.Equal((3, 2.5f, "x", LeaderboardUnits.Metre, 7), (read.number, read.part, read.text, read.units, read.children[0].number));
        Assert.Equal([1, 2], read.numbers);
        // An asset is referred to, not copied: reading must find the very same object.
        Assert.Same(wind, read.asset);
    }

    [Fact]
    public void Data_names_components_of_the_game_and_nothing_else()
    {
        var o = new SceneObject("o");
        Assert.Null(SerialisationUtils.DeserialiseComponent(new() { ["_type"] = "System.Diagnostics.Process" }, o, null));
        // Being a type of the game is not enough; it must also be a component.
        Assert.Null(SerialisationUtils.DeserialiseComponent(new() { ["_type"] = typeof(GameConst).FullName }, o, null));
        var shadow = SerialisationUtils.DeserialiseComponent(new() { ["_type"] = typeof(FXCameraShake).FullName, ["magnitude"] = 4.0 }, o, null);
        Assert.Equal(4, Assert.IsType<FXCameraShake>(shadow).magnitude);
    }

    [Fact]
    public void Files_have_a_second_copy_and_a_folder_of_their_own()
    {
        // Lies in the data folder but outside that of the file manager, to show that
        // DeleteAllFiles leaves it alone.
        DataFolder.Write("default.savegame", "precious"u8);
        var files = Make<FileManager_Local>();
        files.BackupDocumentsPath = "Backup";
        var date = DateTime.MinValue;
        Assert.True(files.WriteAllBytes("a.txt", [1, 2], true, ref date, out var inCloud));
        Assert.False(inCloud);
        // Removes the main copy behind the manager's back, so that the next read has to use the
        // backup.
        DataFolder.Open("Files").Delete("a.txt");
        Assert.Equal([1, 2], files.ReadAllBytes("a.txt", false, out _, out _));
        files.RestoreBackupFiles();
        Assert.Equal("a.txt", Assert.Single(files.GetFileList("*.txt")).Path);
        Assert.Empty(files.GetFileList("*.jpg"));
        files.DeleteAllFiles();
        // Null here means that the backup is gone as well, since a read would fall back on it.
        Assert.Null(files.ReadAllBytes("a.txt", false, out _, out _));
        Assert.True(DataFolder.Exists("default.savegame"));
        // A path that climbs out of the data folder is refused when it is set, before any file is
        // touched.
        Assert.Throws<ArgumentException>(() => files.LocalDocumentsPath = "..");
    }

    [Fact]
    public void The_log_keeps_its_latest_thousand_lines()
    {
        LogManager.Initialise();
        Vornhale.Game.Quennet.Logger.Initialise();
        // Writes 1001 lines, w0 to w1000, so exactly the oldest, w0, falls out.
        for (var i = 0; i <= 1000; i++) Log.Warning("w" + i);
        Log.Info("plain");
        // The last line is still w1000: this log does not take the plain message, while the other
        // one below does.
        Assert.Equal((1000, "w1", "w1000"), (LogManager.Logs.Count, LogManager.Logs[0], LogManager.Logs[^1]));
        Assert.Equal("plain", Vornhale.Game.Quennet.Logger.Logs[^1]);
    }

    [Fact]
    public void Names_and_colours()
    {
        // Half of 255 is 127.5, which is rounded up to 128, or 80 in hexadecimal.
        Assert.Equal("[FF8000]x[-]", GameTools.SetEncodeColor("x", new Colour(1, 0.5f, 0)));
        Assert.Equal(("", "Item_Collection_Moon"), (GameTools.GetGiftBagByMissionName(null), GameTools.GetGiftBagByMissionName("x")));
        // Names are compared with regard to case, so "metre" is unknown and the default comes
        // back.
        Assert.Equal(LeaderboardUnits.Point, GameTools.GetEnum("metre", LeaderboardUnits.Point));
        Assert.Equal(LeaderboardUnits.Metre, GameTools.GetEnum("Metre", LeaderboardUnits.Point));
        // The first number is larger than an int can hold and gives the default, 5, instead of an
        // exception.
        Assert.Equal((5, 7), (GameUtils.StringToInt("99999999999", 5), GameUtils.StringToInt("7", 5)));
        Assert.Empty(GameTools.ReadFile("Config/none.txt", out var size));
        Assert.Equal(0, size);
    }
}
