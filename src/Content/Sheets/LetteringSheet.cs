/*
 * Shows the lettering of the game on two templates, so that missing or ugly letters can be spotted
 * by eye. Build mixes outlined titles, a coloured mark, rows of plain characters and short
 * sentences, while Names is about accented letters and other scripts. Both put their rows on a
 * panel by counting down from a first height, so a further row needs free space below the last
 * one.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>Letters in various sizes and styles, to be looked at.</summary>
static class LetteringSheet
{
    [Asset("Sheets/lettering")]
    static SceneObject Build()
    {
        var sheet = SceneObject.NewTemplate("Lettering");
        sheet.Add<Panel>();
        var title = sheet.AddLabel("Vornhale", 320, -1450, 660, Pivot.Left).Outline(26);
        title.Object.LocalRotation = Rotations.AboutZ(4);
        sheet.AddLabel("Frost Peaks", 90, -1430, 420, Pivot.Left, Sun).Outline(16);
        sheet.AddLabel("48,260", 200, 1450, 700, Pivot.Right).Outline(20);
        // The marks in square brackets colour only the ×3, and are read because colourMarks is
        // left as it is here.
        sheet.AddLabel("Backflip +200 [FF9D6E]×3[-]", 110, 1450, 500, Pivot.Right, Sun).Outline(18);

        var paper = sheet.AddBox("panel", 0, -260, 2950, 1180).Object;
        string[] rows =
        [
            "ABCDEFGHIJKLMNOPQRSTUVWXYZ",
            "abcdefghijklmnopqrstuvwxyzß",
            "0123456789 .,:;!?¿¡ +-×÷=% € £ $ & @ #",
            "ÀÂÄÇÈÉÊËÎÏÑÖÔÙÛÜŸÆŒ àâäáçèéêëîïìñòóôöùûüÿæœ",
            "(a) [b] {c} <d> “e” ‘f’ „g“ «h» – — … ' \" / \\ | * ^ ~ _ ` ° ·",
        ];
        for (var i = 0; i < rows.Length; i++)
        {
            // The two alphabets get 125, the long row of accented capitals and small letters 92,
            // and the others 98. Rows are 148 apart, from 470 down to -122.
            var row = paper.AddLabel(rows[i], i < 2 ? 125 : i == 3 ? 92 : 98, -1390, 470 - i * 148, Pivot.Left, Ink);
            // The last row contains [b], and its brackets have to appear as typed instead of being
            // read as a mark.
            row.colourMarks = false;
        }
        string[] texts =
        [
            "Fußgänger flüchten über Gletscher: Größe!",
            "Où est passée la forêt ? Cœur léger !",
            "¡Señor, el pingüino! ¿Qué pasó mañana?",
            "Perché no? Così è più veloce, però…",
        ];
        // Even entries go to the left column and odd ones to the right, and i / 2 drops the
        // remainder, so pairs share a line: 0 and 1 at -300, 2 and 3 at -395. The two labels after
        // the loop form the next line, at -500.
        for (var i = 0; i < texts.Length; i++) paper.AddLabel(texts[i], 60, i % 2 == 0 ? -1390 : 130, -300 - i / 2 * 95, Pivot.Left, i % 2 == 0 ? Ink : Quiet);
        paper.AddLabel("Warm, loud, and never late.", 60, -1390, -500, Pivot.Left, Quiet);
        paper.AddLabel("快跑，雪崩来了！继续 设置 金币", 60, 130, -500, Pivot.Left, Ink);
        return sheet;
    }

    /// <summary>Letters for names in many languages, large, and as small as in lists.</summary>
    [Asset("Sheets/names")]
    static SceneObject Names()
    {
        var sheet = SceneObject.NewTemplate("Names");
        sheet.Add<Panel>();
        var paper = sheet.AddBox("panel", 0, 0, 3100, 1760).Object;
        string[] rows =
        [
            "ÉÇ ĄĆĘŁŃŚŹŻ ąćęłńśźż ČĎĚŇŘŠŤŮŽ čďěňřšťůž",
            "ĹĽŔ ĺľŕ ŐŰ őű ĂȘȚŢ ășțţ ĞŞİ ğşı ƏƏ ə ĐŽđž éç",
            "ĀĒĢĪĶĻŅŌŖŪ āēģīķļņōŗū ĖĮŲ ėįų ÐÞ ðþ ĊĠĦ ċġħ",
            "ŴŶẀẂẄỲ ŵŷẁẃẅỳ ĈĜĤĴŜŬ ĉĝĥĵŝŭ ŊŦ ŋŧ ẞß Ǿǿ",
            "ǤǦǨƷǮ ǥǧǩʒǯ ĲĿ ĳŀ ŉĸſ ĔĬŎĨŨ ĕĭŏĩũ ªºµ ḰǴ ḱǵ",
            "ḂḊḞṀṖṠṪ ḃḋḟṁṗṡṫ ǍǏǑǓ ǎǐǒǔ",
        ];
        // Six rows, 175 apart, end at -125 and leave the lower part of the panel to the names,
        // which begin at -290.
        for (var i = 0; i < rows.Length; i++) paper.AddLabel(rows[i], 110, -1470, 750 - i * 175, Pivot.Left, Ink);
        string[] names =
        [
            "Łukasz Świątek, Zażółć gęślą jaźń, Grażyna Dąbrowska", "Jiří Dvořák, Kateřina Šťastná, Růžena, Loďka, Ťapka, Vaľko, Ľuboš, Hĺbka, Győző Szűcs",
            "Çağrı Işık, Gökçe Şahin, İbrahim, Səbinə, Þórður Guðmundsson", "Ionuț Știrbei, Đorđe Šarić, Ģirts Ķēniņš, Šarūnas, Eglė, Ħamrun, Gŵyn, Ĝoja, Máŋga",
            "Γιώργος Παπαδόπουλος, Юлия Щукина, Їжак, Ђорђе 2Б, Iя", "Άννα, Ελευθερία, Ўладзімір, Ґанна, Ѓорѓи, Հայկ, გიორგი, Nguyễn",
        ];
        // Sizes take turns, 80 and 54, so each line is seen in one size only. To see a name in the
        // other size, move it to a neighbouring line.
        for (var i = 0; i < names.Length; i++) paper.AddLabel(names[i], i % 2 == 0 ? 80 : 54, -1470, -290 - i * 98, Pivot.Left, i % 2 == 0 ? Ink : Quiet);
        return sheet;
    }
}
