/*
 * Exercises the engine's storage, mostly against real files under Platform.DataPath: named files,
 * preferences, JSON, packed bytes and the lock on the folder. The classes under test are called
 * statically and keep state between calls, so the order of steps within a test matters. Faults
 * come from the hooks FileFolder.Changing and FileFolder.Reading, which throw in place of a
 * failing disk, or from obstacles that a test lays in the folder with plain System.IO calls.
 * NextGame stops and starts the engine, so what is asked after it has to survive a restart.
 */
using System.Text;

namespace Vornhale.Engine.Tests;

public sealed class StorageTests : EngineTest
{
    [Fact]
    public void A_file_is_kept_replaced_renamed_and_deleted()
    {
        // A missing file is read as null, which sets it apart from an empty one.
        Assert.Null(DataFolder.Read("notes"));
        Assert.True(DataFolder.Write("notes", "one"u8));
        Assert.True(DataFolder.Write("notes", "two"u8));
        Assert.Equal("two"u8.ToArray(), DataFolder.Read("notes"));
        Assert.Equal(["notes"], DataFolder.Names);

        Assert.True(DataFolder.Write("taken", "x"u8));
        // Renaming never replaces: the name is taken, so the call returns false and "notes" is
        // still there for the next line to rename.
        Assert.False(DataFolder.Rename("notes", "taken"));
        Assert.True(DataFolder.Rename("notes", "old"));
        Assert.False(DataFolder.Exists("notes"));
        Assert.True(DataFolder.Delete("old"));
        Assert.False(DataFolder.Exists("old"));

        // The same name in a subfolder is another file. Names lists neither that file nor the
        // folder "Photos" itself, so only "taken" is left.
        Assert.True(DataFolder.Open("Photos").Write("notes", "three"u8));
        Assert.Equal(["taken"], DataFolder.Names);
    }

    [Fact]
    public void New_names_reach_the_disk()
    {
        if (OperatingSystem.IsWindows()) return;
        // The name has a letter outside ASCII, so the path must keep its encoding on the way to
        // the system. A folder that does not exist gives false, not an exception.
        Assert.True(Disk.KeepNames(Directory.CreateDirectory(Path.Combine(Platform.DataPath, "Jörg")).FullName));
        Assert.False(Disk.KeepNames(Path.Combine(Platform.DataPath, "none")));
    }

    [Fact]
    public void A_link_to_a_device_ends()
    {
        if (OperatingSystem.IsWindows()) return;
        Directory.CreateDirectory(Platform.DataPath);
        // A device that never reports an end would keep a read-to-the-end loop running for good.
        // The link counts as an existing file, hence an empty result and not null.
        File.CreateSymbolicLink(Path.Combine(Platform.DataPath, "endless"), "/dev/zero");
        Assert.Empty(DataFolder.Read("endless")!);
    }

    [Fact]
    public void A_single_file_that_somebody_holds_is_no_full_disk()
    {
        // A directory of the same name stands where the file should go, so this one write fails.
        // CannotWrite speaks for the disk as a whole and must stay false, since other names could
        // still be written.
        Directory.CreateDirectory(Path.Combine(Platform.DataPath, "held"));
        Assert.False(DataFolder.Write("held", "x"u8));
        Assert.False(DataFolder.CannotWrite);
    }

    [Fact]
    public void A_file_that_cannot_be_written_leaves_the_old_one_and_one_line_in_the_log()
    {
        var lines = 0;
        // Counts the lines of the log. Three writes fail below, yet only the first may report it,
        // or a full disk would flood the log.
        Log.Line += (_, _) => lines++;
        DataFolder.Write("notes", "one"u8);
        FillDisk();
        var console = Console.Error;
        // The error console fails as well now, and that exception must not escape from Write,
        // which has to return false. The console belongs to the whole process, so the finally
        // block puts the old one back even when an assertion fails.
        Console.SetError(new FullConsole());
        try
        {
            for (var i = 0; i < 3; i++) Assert.False(DataFolder.Write("notes", "two"u8));
        }
        finally { Console.SetError(console); }
        Assert.Equal("one"u8.ToArray(), DataFolder.Read("notes"));
        Assert.Equal(1, lines);
    }

    /// <summary>Names still find room there, but no bytes.</summary>
    static void FillDisk()
    {
        var steps = 0;
        // Calls 1, 3 and 5 pass, calls 2, 4 and 6 throw. This relies on a write calling the hook
        // in pairs, first for the name and then for the bytes; one more call per write would shift
        // the faults to the wrong step.
        FileFolder.Changing = () => { if (++steps % 2 == 0) throw new IOException("No room."); };
    }

    /// <summary>What goes there goes into a file on the same disk.</summary>
    sealed class FullConsole : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No room.");
    }

    [Fact]
    public void A_disk_that_was_full_while_settings_changed_leaves_neither_a_warning_nor_a_file()
    {
        Preferences.SetInt("music", 0);
        FillDisk();
        // Finish comes before the look at CannotWrite, because writing can go on beside the game
        // and its outcome is known only once it has ended.
        Preferences.Save();
        DataFolder.Finish();
        Assert.True(DataFolder.CannotWrite);
        FileFolder.Changing = null;
        // Nothing has been set since the failed save, so this one writes only if the preferences
        // still count as unsaved. Success clears CannotWrite, and the single file found shows that
        // no half-written helper file stayed behind.
        Preferences.Save();
        DataFolder.Finish();
        Assert.False(DataFolder.CannotWrite);
        Assert.Equal("preferences.json", Path.GetFileName(Assert.Single(Directory.GetFiles(Platform.DataPath))));
    }

    [Fact]
    public void Files_are_written_beside_the_game_and_whoever_asks_for_one_waits()
    {
        var order = new List<int>();
        var photos = DataFolder.Open("Photos");
        // Even numbers go to photo0, odd ones to photo1. ToList starts the five writings here and
        // once; a lazy Select would start them anew at every enumeration.
        var writings = Enumerable.Range(0, 5).Select(i => photos.WriteLater("photo" + i % 2, () =>
        {
            Thread.Sleep(20);
            order.Add(i);
            return [(byte)i];
        })).ToList();
        // Five writings of 20 ms each take about 100 ms in turn, so the last cannot be done yet.
        // Reading waits for the latest writing of that name: 3 for photo1, 4 for photo0. After the
        // second read the whole row has run, and the list needs no lock because the writings
        // follow one another.
        Assert.False(writings[^1].IsDone);
        Assert.Equal([3], photos.Read("photo1")!);
        Assert.Equal([4], photos.Read("photo0")!);
        Assert.Equal([0, 1, 2, 3, 4], order);
        Assert.True(writings.TrueForAll(writing => writing.HasWorked));

        // One that fails neither stops the next nor damages the old file.
        var failed = photos.WriteLater("photo0", () => throw new InvalidOperationException("no picture"));
        photos.WriteLater("last", () => [7]);
        // Stopping the engine waits for outstanding writings, which is why the files can be read
        // directly with System.IO afterwards.
        Runtime.Stop();
        Assert.True(failed.HasFailed);
        Assert.Equal([4], File.ReadAllBytes(Path.Combine(Platform.DataPath, "Photos", "photo0")));
        Assert.Equal([7], File.ReadAllBytes(Path.Combine(Platform.DataPath, "Photos", "last")));
    }

    [Theory]
    [InlineData("../notes"), InlineData("/etc/notes"), InlineData("a/b"), InlineData("a\\b"), InlineData("c:notes"), InlineData(".."), InlineData("")]
    public void Names_cannot_leave_the_folder(string name)
    {
        Assert.Throws<ArgumentException>(() => DataFolder.Write(name, "x"u8));
        Assert.Throws<ArgumentException>(() => DataFolder.Open(name));
    }

    [Fact]
    public void Packaged_files_stay_inside_the_package()
    {
        // A file that is merely missing gives null, while a path that leads out of the package
        // throws, so the two cannot be confused.
        Assert.Null(PackagedFiles.Read("Config/none.json"));
        Assert.Throws<ArgumentException>(() => PackagedFiles.Read("../secret"));
        Assert.Throws<ArgumentException>(() => PackagedFiles.Read("/etc/passwd"));
    }

    [Fact]
    public void Preferences_last_from_one_game_to_the_next()
    {
        Preferences.SetInt("level", 3);
        Preferences.SetText("name", "Jörg \"der Blitz\" 😀");
        // The bounds shape the answer and not the stored value: 3 is cut to 2 by max and raised to
        // 4 by min, yet it is still 3 after the restart. The missing "none" gives its default, 7.
        Assert.Equal((7, 2, 4), (Preferences.GetInt("none", 7), Preferences.GetInt("level", max: 2), Preferences.GetInt("level", min: 4)));
        // Save is not called here. One frame with the window minimised, followed by the stop in
        // NextGame, has to bring the values to the disk.
        Platform.IsMinimised = true;
        Frames(1);
        NextGame();

        Assert.Equal(3, Preferences.GetInt("level"));
        Assert.Equal("Jörg \"der Blitz\" 😀", Preferences.GetText("name"));
        Preferences.Delete("level");
        Assert.False(Preferences.Has("level"));
        Preferences.DeleteAll();
        Preferences.Save();
        NextGame();
        Assert.False(Preferences.Has("name"));
    }

    sealed class Leaver : Component
    {
        protected override void OnQuitting() => Preferences.SetText("last", "word");
    }

    [Fact]
    public void What_is_set_while_the_game_ends_is_kept()
    {
        new SceneObject("leaver").Add<Leaver>();
        Preferences.SetInt("level", 3);
        // The frame with the close request runs OnQuitting, which sets a value very late, so the
        // last save has to come after the components have been told. The request is withdrawn
        // before NextGame, or the new game would find it still standing.
        Platform.CloseRequested = true;
        Frames(1);
        Platform.CloseRequested = false;
        NextGame();
        Assert.Equal("word", Preferences.GetText("last"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Broken_preferences_count_as_empty_and_are_kept(bool isBadSpot)
    {
        DataFolder.Write("preferences.json", "{\"level\": 3"u8);
        // Only existing files fail, so looking for a missing one goes on as usual. With false, the
        // text itself is at fault, as its closing brace is missing.
        if (isBadSpot) FileFolder.Reading = static path => { if (File.Exists(path)) throw new IOException("A bad spot.", FileFolder.DiskError); };
        Assert.False(Preferences.Has("level"));
        FileFolder.Reading = null;
        Preferences.SetInt("level", 1);
        Preferences.Save();
        NextGame();
        // Both cases end alike: the new value is in a fresh file, and the old bytes lie unchanged
        // under the name ending in ".damaged".
        Assert.Equal((1, "{\"level\": 3"), (Preferences.GetInt("level"), Encoding.UTF8.GetString(DataFolder.Read("preferences.json.damaged")!)));
    }

    [Theory, InlineData(FileFolder.DiskError), InlineData(59)]
    public void A_disk_or_a_network_that_stumbles_is_asked_again(int fault)
    {
        DataFolder.Write("notes", "one"u8);
        var faults = 2;
        // The first two reads throw and the third passes, so Read has to try at least three times.
        // The fault is handed over as the HResult of the exception, by which a passing trouble can
        // be told from a lasting one.
        FileFolder.Reading = _ => { if (faults-- > 0) throw new IOException("Later.", fault); };
        Assert.Equal("one"u8.ToArray(), DataFolder.Read("notes"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Preferences_that_somebody_holds_come_back(bool isHeldToTheEnd)
    {
        Preferences.SetText("name", "Eve");
        Preferences.SetText("language", "German");
        Preferences.SetInt("music", 0);
        Preferences.Save();
        NextGame();
        var returns = 0;
        Preferences.Returned += () => returns++;
        // FileShare.None keeps the engine from opening the file, so it begins with empty
        // preferences although Eve's are on the disk.
        using (new FileStream(Path.Combine(Platform.DataPath, "preferences.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.False(Preferences.Has("name"));
            Preferences.SetText("name", "stranger");
            Preferences.SetInt("level", 3);

            // What he changes himself stays, but not what he is asked as a stranger.
            Preferences.SetInt("music", 1, isChosen: true);
            Preferences.IsAskingStranger = true;
            Preferences.SetText("language", "French", isChosen: true);
            Preferences.Save();

            // For longer than one game, even.
            if (isHeldToTheEnd)
            {
                NextGame();
                // Subscribed again, because handlers do not outlast the restart.
                Preferences.Returned += () => returns++;
            }
            Assert.Equal(1, Preferences.GetInt("music"));
        }
        Preferences.Save();
        Assert.Equal((0, 1), (returns, Preferences.GetInt("music")));
        // Nothing returns by itself when the file is free again; TakeBack does it, raises Returned
        // once, and has nothing left to do the second time.
        Assert.Equal((true, false), (Preferences.TakeBack(), Preferences.TakeBack()));
        Assert.Equal((1, "Eve"), (returns, Preferences.GetText("name")));
        Preferences.Save();
        NextGame();
        // The stored "Eve" and "German" win over what was set meanwhile, and the chosen music 1
        // wins over the stored 0. Level was set but not chosen: it is kept within the same game,
        // but lost, and so 0, when a restart came between.
        Assert.Equal(("Eve", isHeldToTheEnd ? 0 : 3, "German", 1), (Preferences.GetText("name"), Preferences.GetInt("level"),
            Preferences.GetText("language"), Preferences.GetInt("music")));
        Assert.DoesNotContain(DataFolder.Names, static name => name.Contains("meanwhile"));
    }

    [Fact]
    public void Preferences_that_cannot_be_replaced_are_there_at_the_next_start()
    {
        Preferences.SetInt("music", 0);
        Preferences.Save();
        NextGame();
        // A directory blocks the name under which the new preferences would be written. It is
        // removed only after the restart, so neither Save nor the stop can get past it, and the
        // value 1 has to come back by another way. Delete without recursion also demands that the
        // directory is still empty.
        var obstacle = Directory.CreateDirectory(Path.Combine(Platform.DataPath, "preferences.json.new"));
        Preferences.SetInt("music", 1);
        Preferences.Save();
        NextGame();
        obstacle.Delete();
        Assert.Equal(1, Preferences.GetInt("music"));
    }

    /// <summary>
    /// Starts again on the same platform and so in the same data folder. The minimised state is
    /// reset, as one test leaves it set.
    /// </summary>
    void NextGame()
    {
        Runtime.Stop();
        Platform.IsMinimised = false;
        Runtime.Start(Platform);
    }

    [Fact]
    public void Json_comes_back_as_tables_lists_and_doubles()
    {
        var table = new Dictionary<string, object?>
        {
            ["text"] = "a\"b\\c\n\u00e4 \ud83d\ude00", ["number"] = 5, ["part"] = 2.5f, ["yes"] = true, ["nothing"] = null,
            ["list"] = new List<object?> { 1, "x", new Dictionary<string, object?>() }, ["infinite"] = double.PositiveInfinity,
        };
        var read = Assert.IsType<Dictionary<string, object?>>(Json.Parse(Json.Write(table)));
        Assert.Equal(table["text"], read["text"]);
        // Every number comes back as a double, whether it went in as int or float. JSON has no
        // infinity, so that is written as null.
        Assert.Equal(5.0, read["number"]);
        Assert.Equal(2.5, read["part"]);
        Assert.Equal(true, read["yes"]);
        Assert.Null(read["nothing"]);
        Assert.Null(read["infinite"]);
        Assert.Equal([1.0, "x", new Dictionary<string, object?>()], Assert.IsType<List<object?>>(read["list"]));

        // Half a character must not keep a whole save game from being written.
        Assert.IsType<string>(Json.Parse(Json.Write("x\ud83d")));
        Assert.Throws<FormatException>(() => Json.Parse("{\"a\":"));
        Assert.Throws<FormatException>(() => Json.Parse(""));
        // Reading is stricter than writing: an escaped half character is refused in values and in
        // keys alike, with the same FormatException as text that is cut off or empty.
        Assert.Throws<FormatException>(() => Json.Parse("[\"\\ud83d\"]"));
        Assert.Throws<FormatException>(() => Json.Parse("{\"\\ud83d\":1}"));
    }

    [Fact]
    public void Packed_bytes_are_whole_or_refused()
    {
        var bytes = Encoding.UTF8.GetBytes(string.Concat(Enumerable.Range(0, 2000)));
        var packed = Gzip.Pack(bytes);
        Assert.Equal(bytes, Gzip.Unpack(packed));
        // Zeros after the end, as padding leaves them, are tolerated.
        Assert.Equal(bytes, Gzip.Unpack([.. packed, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0]));
        Assert.Empty(Gzip.Unpack(Gzip.Pack([])));

        // A gzip stream ends with 8 bytes, a checksum and the length, 4 each. The cuts fall in the
        // middle, just before these 8, between the two and within the length, so a missing trailer
        // must be noticed even when all the data came out.
        foreach (var length in (int[])[packed.Length / 2, packed.Length - 9, packed.Length - 4, packed.Length - 1])
            Assert.Throws<InvalidDataException>(() => Gzip.Unpack(packed.AsSpan(0, length)));
        // Turns over a single bit. The array is damaged from here on, so this has to follow the
        // checks that need it whole.
        packed[packed.Length / 2] ^= 1;
        Assert.Throws<InvalidDataException>(() => Gzip.Unpack(packed));
        Assert.Throws<InvalidDataException>(() => Gzip.Unpack("no packed data at all"u8));

        // 80 kB that would fill the memory.
        Assert.Throws<InvalidDataException>(() => Gzip.Unpack(Gzip.Pack(new byte[80_000_000])));
    }

    [Fact]
    public void A_data_folder_belongs_to_one_game()
    {
        Directory.CreateDirectory(Platform.DataPath);
        // Lock opens the file as a second game would. While it is held TryLock gives false; once
        // TryLock has succeeded it keeps the file, so Lock throws. Asking again from the same
        // process still gives true.
        using (Lock()) Assert.False(DataFolder.TryLock(Platform.DataPath, out _));
        Assert.True(DataFolder.TryLock(Platform.DataPath, out _));
        Assert.True(DataFolder.TryLock(Platform.DataPath, out _));
        Assert.ThrowsAny<IOException>(Lock);

        FileStream Lock() => new(Path.Combine(Platform.DataPath, "game.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
    }
}
