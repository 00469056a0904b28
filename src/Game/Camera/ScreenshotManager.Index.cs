using System.Globalization;
using System.Text;

namespace Vornhale.Game;

// The list of all photos: a line for each, after one with the names of the columns.
public sealed partial class ScreenshotManager
{
    const string IndexName = "index.dat", DamagedIndexName = "index.damaged.dat", Prefix = "vornhale_screenshot_", ImageEnding = ".jpg",
        ThumbnailEnding = "_thumb.jpg";
    static readonly string[] s_columns =
        ["screenshot_id", "image_name", "image_width", "image_height", "thumbnail_name", "thumbnail_width", "thumbnail_height", "mission", "costume", "score",
            "view_count"];

    static string ImageNameOf(int id) => Prefix + ((uint)id).ToString("D10") + ImageEnding;

    static string ThumbnailNameOf(int id) => Prefix + ((uint)id).ToString("D10") + ThumbnailEnding;

    // It exists and could not be read, or lies in a folder that may be away. Where and when the photos were taken stands nowhere else: until it can be
    // read, it is left alone.
    bool m_isIndexOutOfReach;

    void LoadIndex()
    {
        Screenshots.Clear();
        var names = new HashSet<string>(DataFolder.Names);
        if (DataFolder.Read(IndexName, out m_isIndexOutOfReach) is { } bytes && !ReadIndex(bytes))
        {
            Log.Warning("The list of photos is damaged. It is rebuilt from the pictures.");
            DataFolder.Rename(IndexName, DamagedIndexName, replace: true);
        }

        // Deleted by hand, or the list could not be written since. A folder that tells of nothing could not be read.
        if (names.Contains(IndexName)) Screenshots.RemoveAll(photo => !names.Contains(photo.imageName));
        else m_isIndexOutOfReach = true;
        AddUnlisted(names);
    }

    /// <summary>False when it was cut off or is no such list.</summary>
    bool ReadIndex(byte[] bytes)
    {
        var text = Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
        var lines = text.Split('\n');
        for (var i = 1; i < lines.Length; i++)
        {
            var fields = lines[i].Split(',');
            string Field(int column) => column < fields.Length ? fields[column].Trim(' ', '"', '\r') : "";
            int Number(int column) => int.TryParse(Field(column), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
            var id = Number(0);
            if (id == 0 || Find(id) is not null) continue;

            // Names are made from the number and never read: one that leads elsewhere would be deleted with the photo.
            Screenshots.Add(new()
            {
                screenshotId = id, imageName = ImageNameOf(id), imageWidth = Number(2), imageHeight = Number(3),
                thumbnailName = ThumbnailNameOf(id), thumbnailWidth = Number(5), thumbnailHeight = Number(6),
                mission = Field(7), costume = Field(8), score = Number(9), viewCount = Number(10),
            });
        }
        return text.StartsWith("screenshot_id", StringComparison.Ordinal) && text.EndsWith('\n');
    }

    /// <summary>Takes up pictures that no line tells of: their list was lost, or the game ended before it was written.</summary>
    void AddUnlisted(IEnumerable<string> names)
    {
        var known = new HashSet<int>(Screenshots.Select(photo => photo.screenshotId));
        var count = Screenshots.Count;
        foreach (var name in names)
        {
            if (!name.StartsWith(Prefix, StringComparison.Ordinal) || !name.EndsWith(ImageEnding, StringComparison.Ordinal)) continue;
            if (!uint.TryParse(name.AsSpan(Prefix.Length, name.Length - Prefix.Length - ImageEnding.Length), NumberStyles.None, CultureInfo.InvariantCulture,
                out var second)) continue;
            var id = (int)second;
            if (id != 0 && name == ImageNameOf(id) && known.Add(id))
                Screenshots.Add(new() { screenshotId = id, imageName = name, thumbnailName = ThumbnailNameOf(id) });
        }
        if (Screenshots.Count == count) return;
        SortScreenshots();
        SaveIndex();
    }

    void SortScreenshots() => Screenshots.Sort((a, b) => ((uint)a.screenshotId).CompareTo((uint)b.screenshotId));

    /// <summary>Tells the photos that were found without the list what it knows of them.</summary>
    void TakeIndexBack()
    {
        if (!m_isIndexOutOfReach || DataFolder.IsOutOfReach(IndexName)) return;
        List<Screenshot> photos = [.. Screenshots];
        Screenshots.Clear();
        if (DataFolder.Read(IndexName, out m_isIndexOutOfReach) is { } bytes) ReadIndex(bytes);
        foreach (var photo in photos)
        {
            if (Find(photo.screenshotId) is not { } listed) continue;
            (photo.imageWidth, photo.imageHeight, photo.thumbnailWidth, photo.thumbnailHeight) =
                (listed.imageWidth, listed.imageHeight, listed.thumbnailWidth, listed.thumbnailHeight);
            (photo.mission, photo.costume, photo.score, photo.viewCount) =
                (listed.mission, listed.costume, listed.score, Math.Max(photo.viewCount, listed.viewCount));
        }

        // Of a folder that was away as a whole the game has seen none.
        var names = new HashSet<string>(DataFolder.Names);
        Screenshots.RemoveAll(listed => !names.Contains(listed.imageName) || photos.Exists(photo => photo.screenshotId == listed.screenshotId));
        Screenshots.AddRange(photos);
        SortScreenshots();
    }

    FileWriting SaveIndex()
    {
        TakeIndexBack();
        if (m_isIndexOutOfReach) return DataFolder.Later(IndexName, static () => true);
        var index = new CSVWriter(IndexName, s_columns);
        using (index)
            foreach (var photo in Screenshots)
            {
                index.WriteInt(photo.screenshotId);
                WritePicture(photo.imageName, photo.imageWidth, photo.imageHeight);
                WritePicture(photo.thumbnailName, photo.thumbnailWidth, photo.thumbnailHeight);
                index.WriteString(photo.mission);
                index.WriteString(photo.costume);
                index.WriteInt(photo.score);
                index.WriteInt(photo.viewCount);
                index.EndRow();
            }
        return index.Writing!;

        void WritePicture(string name, int width, int height)
        {
            index.WriteString(name);
            index.WriteInt(width);
            index.WriteInt(height);
        }
    }
}
