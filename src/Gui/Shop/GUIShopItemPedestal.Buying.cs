using System.Collections;

namespace Vornhale.Gui;

// Coins rain into the ice until it bursts.
public sealed partial class GUIShopItemPedestal
{
    /// <summary>The prices between which everything grows.</summary>
    public FloatRange buyCoinRainCountRange = new(200, 10000);
    public FloatRange buyCoinRainDurationRange = new(2, 6);
    public FloatRange buyModelScaleIncreaseRange = new(1.1f, 1.2f);

    /// <summary>Degrees.</summary>
    public Vector3Range buyModelShakeRange = new(-3, -3, -3, 3, 3, 3);
    public FloatRange buyIceCubeCutoffRange = new(1, 0.1f);
    public SceneObject? buyEffect;
    public AudioSourceSettings? audioSourceSettings;
    public Sound? coinRainLoop, coinRainCompleteSound;
    public Sound?[] iceHitSounds = [];
    public FloatRange iceHitSoundVolume = new(0.6f, 1), iceHitSoundInterval = new(0.15f, 0.25f);

    public event Action<Item>? ItemPurchased;

    /// <summary>The new one and the one before it.</summary>
    public event Action<Item, Item?>? ItemEquipped;

    public event Action? NeedMoreCoins, NeedRank;

    public event Action<Item, Item_Collection?>? NeedItem;

    /// <summary>While something is being bought, the shop keeps still.</summary>
    public bool LockUserInput => false;

    public IEnumerator AnimateBuyItem(Item item, bool showRain)
    {
        yield break;
    }
}
