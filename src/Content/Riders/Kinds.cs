namespace Vornhale.Content;

/// <summary>
/// Words by which the rules know bodies and things. They are compared letter by letter, so they are written here only: each family has such a
/// file in its folder.
/// </summary>
static partial class Kinds
{
    public const string Skier = "skier", Penguin = "penguin", Yeti = "yeti", Reindeer = "reindeer", Vehicle = "vehicle", Ball = "snowball";
}
