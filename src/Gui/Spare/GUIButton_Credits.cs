namespace Vornhale.Gui;

/// <summary>Begins the ride past the names of those who made all this.</summary>
public sealed class GUIButton_Credits : GUIButton
{
    protected override void DoClick()
    {
        if (MissionManager.Instance is { creditsMission: { } credits } missions) missions.StartTemporaryMission(credits);
    }
}
