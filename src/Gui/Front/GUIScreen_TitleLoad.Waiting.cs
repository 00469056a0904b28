namespace Vornhale.Gui;

// What has to be settled before the title opens.
public sealed partial class GUIScreen_TitleLoad
{
    partial void OpenConflict(ref bool isOpening) => isOpening = Conflicts.OpenScreen();
}
