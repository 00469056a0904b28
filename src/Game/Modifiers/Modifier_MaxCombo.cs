namespace Vornhale.Game;

/// <summary>Caps the combo at the same level for everybody, whatever they have earned, so that medals mean the same to all.</summary>
public sealed class Modifier_MaxCombo : Modifier
{
    public int maxCombo = 12;

    protected override void OnEnabled() => StuntManager.Instance?.SetTemporaryMaxCombo(maxCombo);

    protected override void OnDisabled() => StuntManager.Instance?.ClearTemporaryMaxCombo();
}
