namespace Vornhale.Game;

/// <summary>Buys the star of a goal that is too hard.</summary>
public sealed class Item_ChallengeStar : Item
{
    /// <summary>The goal whose star is for sale. The shop sets it when it opens.</summary>
    public Challenge? Challenge { get; set; }

    public override string Description => Challenge?.Description ?? "";

    public override bool IsAvailable => base.IsAvailable && Challenge.OrNull() is { IsDone: false };

    public override bool Unlocked => true;

    protected override bool CanBeBoughtAgain => true;

    protected override void OnSold() => Challenge!.Complete();
}
