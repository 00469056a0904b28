namespace Vornhale.Server;

/// <summary>The folder in which the server keeps all that it knows.</summary>
sealed class DataFiles(string folder)
{
    /// <summary>Null when there is none.</summary>
    public byte[]? Read(string name)
    {
        var path = Path.Combine(folder, name);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }
}
