using System.Globalization;
using System.Text;

namespace Vornhale.Game;

// The file that lists all photos: a line with the names of the columns, then a line for each photo.
public sealed partial class ScreenshotManager
{
    const string IndexName = "index.dat", DamagedIndexName = "index.damaged.dat", Prefix = "vornhale_screenshot_", ImageEnding = ".jpg",
        ThumbnailEnding = "_thumb.jpg";
    static readonly string[] s_columns =
        ["screenshot_id", "image_name", "image_width", "image_height", "thumbnail_name", "thumbnail_width", "thumbnail_height", "mission", "costume", "score",
            "view_count"];

    static string ImageNameOf(int id) => Prefix + ((uint)id).ToString("D10") + ImageEnding;

    static string ThumbnailNameOf(int id) => Prefix + ((uint)id).ToString("D10") + ThumbnailEnding;

    // Whether the list exists but could not be read, or is in a folder that may be unavailable for now. Nothing else says where the photos were taken, or what
    // the rider wore, so the list is left alone until it can be read.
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

        // Removes photos that have no file: they were deleted by hand, or the list could not be written when they were deleted. If not even the list is in the
        // folder, the folder itself may have been unreadable, so the list counts as out of reach for now.
        if (names.Contains(IndexName)) Screenshots.RemoveAll(photo => !names.Contains(photo.imageName));
        else m_isIndexOutOfReach = true;
        AddUnlisted(names);
    }

    /// <summary>Returns false if the list was cut off, or is no list of photos.</summary>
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

            // File names are made from the photo's number, and never read from the list: a wrong name in it could lead to another file, which would then be
            // deleted with the photo.
            Screenshots.Add(new()
            {
                screenshotId = id, imageName = ImageNameOf(id), imageWidth = Number(2), imageHeight = Number(3),
                thumbnailName = ThumbnailNameOf(id), thumbnailWidth = Number(5), thumbnailHeight = Number(6),
                mission = Field(7), costume = Field(8), score = Number(9), viewCount = Number(10),
            });
        }
        return text.StartsWith("screenshot_id", StringComparison.Ordinal) && text.EndsWith('\n');
    }

    /// <summary>
    /// Adds photos that are in the folder but not in the list, for example because the list was lost or the game ended before it was written.
    /// </summary>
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

    /// <summary>Once the list can be read again, fills in what it says about photos that were found without it.</summary>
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

        // Photos that the game had not found before are kept if they are in the list and have a file: the whole folder may have been unavailable.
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
