namespace Vornhale.Game;

public enum GUIGestureType { SwipeLeft, SwipeRight, SwipeUp, SwipeDown }
