/*
 * Checks term lookup, language choice and the reading of text tables in Localisation. The first
 * test adds languages and terms by hand and reads them back through the chosen language. The
 * second lets eight threads ask at once, while the asset store builds a table through Slow.
 */
namespace Vornhale.Engine.Tests;

public sealed class LocalisationTests : EngineTest
{
    [Fact]
    public void Terms_are_found_in_the_language_that_is_chosen()
    {
        Localisation.AddLanguage("English (United States)", "en");
        Localisation.AddLanguage("German", "de");
        Localisation.AddTerm("TEST_GO", "English (United States)", "Go!");
        Localisation.AddTerm("TEST_GO", "German", "Los!");
        Localisation.AddTerm("TEST_EMPTY", "German", "");
        Localisation.AddTerm("TEST_ENGLISH", "English (United States)", "Only here");

        // The region and the case are ignored, so this picks the added German. The unknown Klingon
        // after it must leave that choice alone.
        Localisation.Language = "german (Austria)";
        Localisation.Language = "Klingon";
        Assert.Equal(("German", "de"), (Localisation.Language, Localisation.LanguageCode));
        Assert.True(Localisation.TryGet("TEST_GO", out var go) && go == "Los!");
        // An empty term counts as found and stays empty. Only a term that German lacks falls back
        // to English.
        Assert.True(Localisation.TryGet("TEST_EMPTY", out var empty) && empty == "");
        Assert.True(Localisation.TryGet("TEST_ENGLISH", out var english) && english == "Only here");
        Assert.False(Localisation.TryGet("TEST_NOTHING", out _));

        var score = new SceneObject("score").Add<Label>();
        // Numbers follow the chosen language: German groups thousands with a dot and puts a
        // no-break space before the percent sign.
        score.Write($"{19318:N0}, {0.83:P0}");
        Assert.Equal("19.318, 83\u00A0%", score.text);

        Assert.True(Localisation.IsSameLanguage("Chinese (PRC)", "chinese"));
        Assert.False(Localisation.IsSameLanguage("Chinese", "Japanese"));
        Platform.LanguageCode = "de";
        Assert.Equal("German", Localisation.SystemLanguage);

        // No font here knows it.
        Localisation.AddLanguage("Chinese (PRC)", "zh");
        Localisation.AddTerm("TEST_GO", "Chinese (PRC)", "继续");
        Platform.LanguageCode = "zh";
        Assert.Null(Localisation.SystemLanguage);
    }

    [Asset("Texts/slow")]
    static TextTable Slow()
    {
        // A table may ask, too.
        Localisation.TryGet("TEST_SLOW", out _);
        // Keeps the table unfinished long enough for other threads to ask meanwhile.
        Thread.Sleep(100);
        return new("TEST_SLOW | At last");
    }

    [Fact]
    public void Whoever_asks_while_texts_are_being_read_waits_for_them()
    {
        AssetStore.Register(typeof(LocalisationTests).Assembly);
        AssetStore.Unload("Texts/slow");
        Localisation.MarkStale();
        var found = 0;
        var threads = Enumerable.Range(0, 8).Select(_ => new Thread(() =>
        {
            if (Localisation.TryGet("TEST_SLOW", out var text) && text == "At last") Interlocked.Increment(ref found);
        })).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        Assert.Equal(8, found);
    }
}
