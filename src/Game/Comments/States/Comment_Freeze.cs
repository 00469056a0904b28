/*
 * Shows its messages and completes on Player.Frozen while enabled, with neither chance nor
 * category to restrict it.
 */
namespace Vornhale.Game;

/// <summary>A remark on a frozen rider.</summary>
public sealed class Comment_Freeze : Comment
{
    protected override void OnEnabled() => Player.Frozen += OnFrozen;

    protected override void OnDisabled() => Player.Frozen -= OnFrozen;

    void OnFrozen(Player previous, Player frozen) => ShowMessagesAndComplete();
}
