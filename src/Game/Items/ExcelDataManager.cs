using System.Text;

namespace Vornhale.Game;

/// <summary>The table of prices as text. Rows are found by their first cell, and cells by their column.</summary>
public sealed class ExcelDataManager
{
    public readonly record struct ItemCellInfo(string key, string value);

    public sealed class RowInfo
    {
        public string key = "";
        public List<ItemCellInfo> cellList = [];
    }

    public sealed class ExcelInfo
    {
        public List<RowInfo> rowList = [];
    }

    const string TableFile = "Config/shopvalue.txt";

    static ExcelDataManager? s_instance;

    public readonly List<ExcelInfo> mExcalInfoList = [];

    internal ExcelDataManager(string text) => mExcalInfoList.Add(Read(SplitQuoted(text)));

    public static ExcelDataManager instance => s_instance ??= new ExcelDataManager(ReadInfo());

    static string ReadInfo()
    {
        if (PackagedFiles.Read(TableFile) is { } bytes) return StringUtils.FromBytes(bytes);
        Log.Warning($"{TableFile} is missing; everything is free.");
        return "";
    }

    /// <summary>The text of a cell, or "0" if there is no such cell.</summary>
    public string GetCellInfo(string rowKey, string valueKey)
    {
        foreach (var row in mExcalInfoList[0].rowList)
        {
            if (row.key != rowKey) continue;
            foreach (var cell in row.cellList)
                if (cell.key == valueKey) return cell.value;
            break;
        }
        return "0";
    }

    /// <summary>Hands each row to the shop.</summary>
    internal void LoadShopValueData(ShopValueManager shop)
    {
        foreach (var sheet in mExcalInfoList)
            foreach (var row in sheet.rowList) shop.LoadData(new ShopValueData(row));
    }

    /// <summary>The first line is a heading, the second names the columns.</summary>
    static ExcelInfo Read(List<List<string>> rows)
    {
        var sheet = new ExcelInfo();
        for (var i = 2; i < rows.Count; i++)
        {
            var row = new RowInfo { key = rows[i][0] };
            for (var column = 0; column < Math.Min(rows[i].Count, rows[1].Count); column++) row.cellList.Add(new(rows[1][column], rows[i][column]));
            sheet.rowList.Add(row);
        }
        return sheet;
    }

    /// <summary>Splits the text into rows of cells. A cell in quotation marks may contain commas; two quotation marks inside it stand for one.</summary>
    static List<List<string>> SplitQuoted(string text)
    {
        var rows = new List<List<string>>();
        var row = new List<string>();
        var cell = new StringBuilder();
        var isQuoted = false;
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (c == '"' && isQuoted && i + 1 < text.Length && text[i + 1] == '"') cell.Append(text[++i]);
            else if (c == '"') isQuoted = !isQuoted;
            else if (isQuoted || c is not (',' or '\n' or '\r')) cell.Append(c);
            else if (c == ',') EndCell();
            else if (c == '\n') EndRow();
        }
        if (cell.Length > 0 || row.Count > 0) EndRow();
        return rows;

        void EndCell()
        {
            row.Add(cell.ToString());
            cell.Clear();
        }

        void EndRow()
        {
            EndCell();
            rows.Add(row);
            row = [];
        }
    }
}
