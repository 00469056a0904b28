namespace Vornhale.Content;

/// <summary>
/// How much larger riders and things are drawn than their bodies are. This way, players see the rider first in the wide view of a run, and dangers from afar.
/// The smaller bodies make sure that a near miss is a miss.
/// </summary>
static class DrawnSize
{
    public const float Figure = 1.7f, Thing = 1.4f;
}
