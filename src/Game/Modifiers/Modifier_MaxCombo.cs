namespace Vornhale.Game;

/// <summary>The same highest combo for everybody, whatever he has earned: where medals shall mean the same to all.</summary>
public sealed class Modifier_MaxCombo : Modifier
{
    public int maxCombo = 12;

    protected override void OnEnabled() => StuntManager.Instance?.SetTemporaryMaxCombo(maxCombo);

    protected override void OnDisabled() => StuntManager.Instance?.ClearTemporaryMaxCombo();
}
