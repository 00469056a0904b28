namespace Vornhale.Content;

/// <summary>
/// How much larger riders and things are drawn than their bodies are, as a run shows a wide view. You see the rider first and dangers from afar, and a near
/// miss is a miss.
/// </summary>
static class DrawnSize
{
    public const float Figure = 1.7f, Thing = 1.4f;
}
