/*
 * Compares the count reported by Stunt_Backflip.OnBackflipLanded with a minimum: if 2 are
 * required, a landing with 1 is ignored, while 2 or 3 bring the remark.
 */
namespace Vornhale.Game;

/// <summary>A remark on the backflips of a jump.</summary>
public sealed class Comment_Backflip : Comment
{
    public int requiredConsecutiveCount = 1;

    protected override void OnEnabled() => Stunt_Backflip.OnBackflipLanded += OnLanded;

    protected override void OnDisabled() => Stunt_Backflip.OnBackflipLanded -= OnLanded;

    void OnLanded(int consecutiveCount, string mountCategory)
    {
        if (consecutiveCount >= requiredConsecutiveCount) ShowMessagesAndComplete();
    }
}
