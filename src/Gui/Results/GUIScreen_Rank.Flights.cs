namespace Vornhale.Gui;

// Stars fly into the rank, and a full rank gives way to the next.
public sealed partial class GUIScreen_Rank
{
    public SceneObject? addStarPreDetachEffect, addStarDetachEffect, addStarHoverEffect, addStarSpinEffect, addStarLandEffect;
    public SceneObject? giftSwapEffect, rankUpStarLandEffect, changeRankEffect;
    public Sound? addStarMoveSound, rewardMoveSound, changeRankSound, changeRankCheerSound;
}
