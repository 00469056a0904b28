namespace Vornhale.Content;

/// <summary>Names of bodies and things, as the rules know them. Use these constants, as the names must match exactly.</summary>
static partial class Kinds
{
    public const string Skier = "skier", Penguin = "penguin", Yeti = "yeti", Reindeer = "reindeer", Vehicle = "vehicle", Ball = "snowball";
}
