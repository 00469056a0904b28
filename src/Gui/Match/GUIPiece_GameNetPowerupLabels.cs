using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Signs over what others have sent.</summary>
public sealed class GUIPiece_GameNetPowerupLabels : GUIPiece
{
    public GUIWorldSpaceLabel? AddLabel(string costumeIconName, string text, string powerupIconName, SceneObject followObject, Vector3 followPosOffset) => null;

    public void Reset() { }
}
