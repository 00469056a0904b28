namespace Vornhale.Gui;

/// <summary>Frames a second, measured in three ways.</summary>
public sealed class GUIPiece_DebugProfiling : GUIPiece
{
    public Label? accumulationLabel, instantLabel, lowpassLabel;
    public float accumulationInterval = 0.5f;
    public float lowpassSamples = 15;
}
