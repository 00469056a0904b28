namespace Vornhale.Content;

/// <summary>
/// The picture of a run is wide. What counts in it is drawn larger than its body: the rider is the first thing one sees, dangers are seen from
/// far, and a near miss is a miss.
/// </summary>
static class DrawnSize
{
    public const float Figure = 1.7f, Thing = 1.4f;
}
