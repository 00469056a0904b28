namespace Vornhale.Game;

/// <summary>A given time in which only stunts count.</summary>
public sealed class Mission_StuntAttack : Mission_Singleplayer
{
    public float gameDuration = 60;
    public int maxCombo = 12;

    public override bool ShowDistanceSigns => false;

    public override bool ShowBestDistanceSign => false;

    protected override void OnUpdateMission() { }
}
