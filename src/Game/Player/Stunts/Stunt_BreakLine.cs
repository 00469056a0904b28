/*
 * Turns an aborted collision into points by two lookups: the handler's category selects the line,
 * then the player's model category selects the text and score within it. A line that is not listed
 * reports nothing.
 */
namespace Vornhale.Game;

/// <summary>Going right through a line instead of landing on it.</summary>
public sealed class Stunt_BreakLine : Stunt
{
    public sealed class MountDescriptor
    {
        public string modelCategory = "";
        public string description = "Slide!";
        public int score = 50;
    }

    public sealed class LineDescriptor
    {
        public string colliderCategory = "";
        public MountDescriptor[] mountDescriptors = [];
        public MountDescriptor defaultDescriptor = new();
    }

    public LineDescriptor[] lineDescriptors = [];

    protected override void OnEnabled() => Player.AbortedCollision += OnAbortedCollision;

    protected override void OnDisabled() => Player.AbortedCollision -= OnAbortedCollision;

    void OnAbortedCollision(Player player, CollisionHandler handler)
    {
        if (Find(lineDescriptors, handler.category, static d => d.colliderCategory) is not { } match) return;
        // An unlisted model category still scores, through the line's default entry: 50 points
        // unless configured otherwise.
        var descriptor = Find(match.mountDescriptors, player.ModelCategory, static d => d.modelCategory) ?? match.defaultDescriptor;
        Report(descriptor.score, descriptor.description);
    }
}
