namespace Vornhale.Game;

/// <summary>A swipe, or a direction of keys and pad that no button took.</summary>
public enum GUIGesture { SwipeLeft = 0, SwipeRight = 1, SwipeUp = 2, SwipeDown = 3 }
