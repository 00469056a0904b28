namespace Vornhale.Game;

/// <summary>Buys the star of a goal that is too hard.</summary>
public sealed class Item_ChallengeStar : Item
{
    public Challenge? Challenge { get; set; }

    public override string Description => Challenge?.Description ?? "";

    public override bool IsAvailable => base.IsAvailable && Challenge is { IsComplete: false };

    public override bool Unlocked => true;
}
