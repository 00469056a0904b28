namespace Vornhale.Engine;

/// <summary>
/// Texts of the game, one term a line: TERM | English | German | French | Italian | Spanish | Chinese. Columns at the end may be left out; those languages then
/// show the English text. "\n" breaks a line. Register tables under "Texts/...": they are read when first needed.
/// </summary>
public sealed class TextTable(string rows) : Asset("Texts")
{
    public static readonly (string Name, string Code)[] Languages =
    [
        ("English (United States)", "en"), ("German", "de"), ("French", "fr"), ("Italian", "it"), ("Spanish", "es"), ("Chinese (PRC)", "zh"),
    ];

    internal void Read()
    {
        foreach (var line in rows.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var cells = line.Split('|', StringSplitOptions.TrimEntries);
            if (cells.Length < 2 || cells.Length > Languages.Length + 1) throw new FormatException($"Not a line of texts: {line}");
            for (var i = 1; i < cells.Length; i++) Localisation.AddTerm(cells[0], Languages[i - 1].Name, cells[i].Replace("\\n", "\n"));
        }
    }
}
