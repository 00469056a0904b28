using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// Shows how long the booster in use will last, or whatever else the rider has only for a while, such as a mount that tires. Can move to make room for the
/// goals or the coin counter.
/// </summary>
public sealed class GUIPiece_GameBooster : GUIPiece
{
    public Sprite? iconSprite, barSprite;
    public SceneObject? offsetNode;
    public float defaultOffset = 200;
    public float offsetPadding = 60;
    public float challengeListProgressOffset = 150;
    public float coinCountOffset = 150;

    /// <summary>Whether the panel makes room for the whole list of goals. Otherwise, it only moves by <see cref="challengeListProgressOffset"/>.</summary>
    public bool isBelowList = true;

    float m_targetOffset;

    public bool ShouldShow => Item_Booster.Instance is { CurrentProgress: > 0 } || Player.Instance is { HasTimeToLive: true };

    protected override void OnCreated()
    {
        base.OnCreated();
        Mission.PlayerSpawned += OnPlayerSpawned;
        Mission.SecondChanceUsed += OnSecondChanceUsed;
        Player.Mounted += OnPlayerMounted;
    }

    protected override void OnDestroyed()
    {
        Mission.PlayerSpawned -= OnPlayerSpawned;
        Mission.SecondChanceUsed -= OnSecondChanceUsed;
        Player.Mounted -= OnPlayerMounted;
        base.OnDestroyed();
    }

    void OnPlayerSpawned(Player player) => ShowIfNeeded();

    void OnSecondChanceUsed(Item_Booster booster) => Show();

    void OnPlayerMounted(Player previous, Player player, Actor? source, bool wasDamageDone)
    {
        if (Mission.Instance is { IsRunning: true }) ShowIfNeeded();
    }

    public void ShowIfNeeded()
    {
        if (ShouldShow) Show();
    }

    protected override void OnShowing()
    {
        if (Item_Booster.Instance is { } booster) SetIcon(booster.IconName);
        else if (Player.Instance is { HasTimeToLive: true } player) SetIcon(player.ModelIconName);
        offsetPadding = 180;
        m_targetOffset = FindOffset();
        if (offsetNode is null) return;
        Tween.StopAll(offsetNode);
        offsetNode.LocalPosition = new Vector3(0, m_targetOffset, 0);
    }

    protected override void OnUpdate()
    {
        // Hides the panel when the run ends. A match only ends after the podium, so the panel is hidden there, too.
        if (Mission.Instance is { IsRunning: false } || GUIScreen.Get<GUIScreen_GameNetPodium>() is { IsOpen: true }) Hide();
        else if (Item_Booster.Instance is { } booster) Fill(booster.CurrentProgress, booster.IconName);
        else if (Player.Instance is { HasTimeToLive: true } player) Fill(player.TimeToLiveRatio, player.ModelIconName);
        else Hide();
        UpdateOffset();
    }

    void Fill(float amount, string icon)
    {
        if (barSprite is not null)
        {
            barSprite.fillAmount = amount;

            // The last eighth flickers, however long it lasts.
            barSprite.colour = barSprite.colour.WithAlpha(amount < 0.13f ? 0.6f + 0.4f * MathF.Cos(Time.Now * 20) : 1);
        }
        SetIcon(icon);
    }

    void SetIcon(string icon)
    {
        if (iconSprite is not null) iconSprite.spriteName = icon;
    }

    /// <summary>The panel's offset, which leaves room for the goals or the coin counter.</summary>
    float FindOffset()
    {
        var goals = Get<GUIPiece_GameChallengeList>();
        if (goals is { IsShowingList: true, listWindow: { } window } && isBelowList) return defaultOffset + (int)window.height + offsetPadding;
        if (goals is { IsShowingList: true } or { IsShowingProgress: true }) return defaultOffset + challengeListProgressOffset;
        return defaultOffset + (Get<GUIPiece_GameCoinCount>() is { IsShowingCoinsOrTokens: true } ? coinCountOffset : 0);
    }

    void UpdateOffset()
    {
        var offset = FindOffset();
        if (offset == m_targetOffset || offsetNode is null) return;
        m_targetOffset = offset;
        Tween.StopAll(offsetNode);
        Tween.LocalPosition(offsetNode, new Vector3(0, offset, 0), 0.5f).Ease(EaseKind.QuintOut);
    }
}
