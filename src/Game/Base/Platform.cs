namespace Vornhale.Game;

/// <summary>The platforms for which content can be packed differently.</summary>
public enum Platform { None = 0, iOS = 1, GooglePlay = 2, Amazon = 3, Nook = 4, tvOS = 5, OrvikAndroid = 6 }
