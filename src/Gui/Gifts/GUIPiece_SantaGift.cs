using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// Shows what was in the sleigh driver's parcel: it bursts over the rider, and the name of the prize flies from the driver to the counter. The run goes on
/// meanwhile, so the texts are prepared in advance.
/// </summary>
public sealed class GUIPiece_SantaGift : GUIPiece
{
    public SceneObject? addedCoinsPivot, addedCoinsContainer;

    /// <summary>Where the prize starts, relative to the driver. A positive x is ahead of him, in whichever direction the ride goes.</summary>
    public Vector3 addedCoinsStartOffset = new(0, 150, 0);

    /// <summary>The prize starts at least this far below the window's upper edge, so that it begins on screen however high the rider is.</summary>
    public float addedCoinsLeastFromTop;
    public float addedCoinsContainerAngleMax = 20;
    public Label? addedCoinCountText;
    public float addedCoinsScaleUpDuration = 0.2f, addedCoinsEndScale = 0.5f, addedCoinsEndAlpha = 0.25f, addedCoinsShowDuration = 5;
    public EaseKind addedCoinsShowEaseType = EaseKind.QuintIn;
    public SceneObject? giftEffect;

    /// <summary>The possible prizes: the name of an item, "coin" or "token", and how many.</summary>
    public (string Item, int Count)[] reward = [("coin", 100), ("token", 5), ("Item_Booster_SuperBlueBoost", 1), ("Item_Booster_PocketRocket", 1)];

    // A random generator of its own, as catching the sleigh driver must not change the course that a seed gives.
    readonly Random m_chance = new();
    string[] m_texts = [];
    Vector3 m_start;
    float m_time = float.MaxValue;

    protected override void OnCreated()
    {
        base.OnCreated();
        Actor_Follower.Caught += ShowAddedGift;
    }

    protected override void OnDestroyed()
    {
        Actor_Follower.Caught -= ShowAddedGift;
        base.OnDestroyed();
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        m_time = float.MaxValue;
        addedCoinsContainer?.SetActive(false);

        // Prepares the texts in the current language, before they are needed.
        m_texts = Array.ConvertAll(reward, static prize =>
            $"{GUIUtils.GetTermTranslation(Money.Find(prize.Item)?.Term ?? prize.Item.ToUpperInvariant() + "_NAME")} ×{prize.Count}");
    }

    public void ShowAddedGift(Vector3 worldPosition)
    {
        Effect();
        Prize();
        if (addedCoinsContainer is not { } label || addedCoinsPivot is not { } pivot) return;
        var ahead = MainCamera.Instance is { FlipHorizontal: true } ? -1 : 1;
        m_start = GUIUtils.WorldToLocalPosition(worldPosition, pivot) + addedCoinsStartOffset * new Vector3(ahead, 1, 1);
        var top = pivot.InverseTransformPoint(Canvas.Centre + new Vector3(0, Canvas.Height / 2, 0)).Y;
        m_start.Y = MathF.Min(m_start.Y, top - addedCoinsLeastFromTop);
        label.LocalEulerAngles = new Vector3(0, 0, (m_chance.NextSingle() * 2 - 1) * addedCoinsContainerAngleMax);
        m_time = 0;
        Fly();
        label.SetActive(true);
        OrvikSDKManager.EventWithJson("CATCH_SANTA_YETI", "");
    }

    public void Effect()
    {
        if (giftEffect is not null && Player.Instance?.Actor is { } rider) Pool.Spawn(giftEffect, rider.Object.Position, Quaternion.Identity);
    }

    public void Prize()
    {
        var drawn = m_chance.Next(reward.Length);
        var (item, count) = reward[drawn];
        ShopValueManager.AddItem(item, count);
        if (addedCoinCountText is { } text && drawn < m_texts.Length) text.text = m_texts[drawn];

        // The counter also includes the coins that this run has brought so far.
        if (item == "coin") Get<GUIPiece_GameCoinCount>()?.SetCoinCount(SaveGameManager.Coins + (Mission.Instance?.PendingCoinCount ?? 0));
        if (item is not ("coin" or "token")) Get<GUIPiece_GameProp>()?.Refresh();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_time >= addedCoinsShowDuration) return;
        m_time += Time.RealDelta;
        if (m_time < addedCoinsShowDuration) Fly();
        else addedCoinsContainer?.SetActive(false);
    }

    /// <summary>Lets the prize pop up, then shrink and fade on its way.</summary>
    void Fly()
    {
        if (addedCoinsContainer is not { } label) return;
        var way = MathUtils.Ease(0, 1, addedCoinsShowEaseType, m_time, addedCoinsShowDuration);
        label.LocalPosition = m_start * (1 - way);
        var isRising = m_time < addedCoinsScaleUpDuration;
        var after = MathUtils.Ease(0, 1, addedCoinsShowEaseType, m_time - addedCoinsScaleUpDuration, addedCoinsShowDuration - addedCoinsScaleUpDuration);
        label.LocalScale = new Vector3(isRising ? MathUtils.Ease(0, 1, EaseKind.BackOut, m_time, addedCoinsScaleUpDuration)
            : 1 + (addedCoinsEndScale - 1) * after);
        if (addedCoinCountText is { } text) text.Alpha = isRising ? 1 : 1 + (addedCoinsEndAlpha - 1) * after;
    }
}
