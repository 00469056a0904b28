/*
 * Rewards each picture taken by TrickShotManager with fixed points and, unless ignitionLevel is
 * None, with flames.
 */
namespace Vornhale.Game;

/// <summary>Somebody took a picture of the trick.</summary>
public sealed class Stunt_TrickShot : Stunt
{
    public string description = "Trick shot!";
    public int points = 1000;
    public FlamePowerup.Level ignitionLevel = FlamePowerup.Level.Blue;

    protected override void OnEnabled() => TrickShotManager.TrickShotTaken += OnTrickShotTaken;

    protected override void OnDisabled() => TrickShotManager.TrickShotTaken -= OnTrickShotTaken;

    void OnTrickShotTaken()
    {
        // The flames are lit before the report; without a player, this step is skipped and the
        // points are still reported.
        if (ignitionLevel != FlamePowerup.Level.None) Player.Instance?.Ignite(ignitionLevel);
        Report(points, description, ignited: true);
    }
}
