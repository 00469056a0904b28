/*
 * Lists the rewards of the rank after the player's current one, rebuilt whenever the dialog is
 * about to show. The heading and the rows both take their rank from NextRank, so they agree.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A luggage label with what the next rank brings.</summary>
public sealed class GUIPiece_GradeAward : GUIDialog
{
    public GUIButton? closeButton;
    public Label? LevelLabel;
    public Table? table;
    public Widget? widget;
    public GUIElement_GradeAwardItem? gradeAwardItem;

    protected override GUIButton? SafeAnswer => closeButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(closeButton, OnClose);
    }

    protected override void OnShowing()
    {
        showAward();
        GUIUtils.SetTerm(LevelLabel, "GRANDEAWARD_CURRENTRANK", NextRank);
        base.OnShowing();
    }

    /// <summary>
    /// Without a RankManager the current rank counts as 0, which gives 1.
    /// </summary>
    static int NextRank => (RankManager.Instance?.CurrentRank ?? 0) + 1;

    public void OnClose(GUIButton button)
    {
        Hide();

        // The second half of a double press would open the label again.
        UiInput.Selected?.Get<GUIButton>()?.SkipSecondPress();
    }

    void showAward()
    {
        if (table is not { } list) return;
        list.Object.DestroyChildrenNow();
        // Spreading into a new array keeps the swap below from reordering the manager's own list.
        Reward[] rewards = [.. RankManager.Instance?.GetRewardsForRank(NextRank) ?? []];

        // Puts the coins last, as they are what everybody expects.
        var coins = Array.FindIndex(rewards, static reward => reward is Reward_Coins);
        // This swaps instead of shifting: coins, A, B becomes B, A, coins. An empty array gives -1
        // and is left alone.
        if (coins >= 0) (rewards[coins], rewards[^1]) = (rewards[^1], rewards[coins]);
        var names = new List<Label>();
        foreach (var reward in rewards)
        {
            if (GUIUtils.Instantiate(gradeAwardItem, widget) is not { } row) continue;
            // The row is created under the widget and then moved, so its scale and rotation are
            // set afresh.
            row.Object.SetParent(list.Object);
            (row.Object.LocalScale, row.Object.LocalRotation) = (Vector3.One, Quaternion.Identity);
            row.Init(reward);
            if (row.NameLabel is { } name) names.Add(name);
        }
        // Has to wait until all rows exist, as the names are shrunk together, starting from the
        // template's size.
        if (gradeAwardItem?.NameLabel is { } usual) GUIUtils.ShrinkAlike(usual.size, names);
        list.Reposition();
    }
}
