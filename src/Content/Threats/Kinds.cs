/*
 * Names the avalanche kind once, as a constant that attributes can use, too.
 */
namespace Vornhale.Content;

static partial class Kinds
{
    public const string Avalanche = "avalanche";
}
